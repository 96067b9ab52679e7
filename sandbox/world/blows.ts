/** Blows and their results, whoever strikes whom. */
import { Attack_Result, BUFFTAG } from '#src/data/const/combat';
import type { Plain } from '#src/net/message';
import { MsgId } from '#src/net/proto/MsgId';
import type { ReleaseSkillResp, Actor as Struck } from '#src/net/proto/messages';
import { reply } from '../codec';
import type { Fighter } from './Fighter';

/** Origins of a result: a cast, which is shown, or what goes on afterwards. */
const Source = { cast: 0, lasting: 1 } as const;
/** Takes half of every blow. */
export const SHIELD = '45104';
export const BERSERK = '45020';

/** How often blows are critical, as a share; things make it more. */
export const USUAL_CRITS = 0.12;

/** How blows end, in percent besides what fighters add, and what they take then; all others are ordinary ones. */
const LUCK = [
  { result: Attack_Result.MISS, chance: 4, power: 0 },
  { result: Attack_Result.CRIT, chance: 0, power: 2 },
  { result: Attack_Result.LUCKY, chance: 3, power: 1.5 },
  { result: Attack_Result.ZHUOYUE, chance: 3, power: 2.5 },
] as const;

const FATAL = { result: Attack_Result.Attack_BSYJ, power: 4 } as const;

/** Nobody feels nothing. */
const MOST_RELIEF = 0.75;

/** Of the most that an attribute can do: half of it with 2000. */
export const share = (value: number) => value / (value + 2000);

/** What else makes a blow harder or softer. */
type Force = (damage: number, by: Fighter, target: Fighter) => number;
const forces: Force[] = [];
export const forceBy = (force: Force): void => void forces.push(force);
/** What else happens to whoever was struck and lives. */
type Echo = (target: Fighter, by: Fighter) => void;
const echoes: Echo[] = [];
export const afterBlow = (echo: Echo): void => void echoes.push(echo);

/**
 * One blow of `power` times the usual strength, but at `least` a share of life, and critical by so many percent more often.
 * Gives what its message tells of it.
 */
export function strike(by: Fighter, target: Fighter, power = 1, least = 0, crits = 0): Plain<Struck> {
  const { world } = by.map;
  let luck = world.random(100) + world.random(10) / 10;
  const { MISS, CRIT, LUCKY } = Attack_Result;
  const { hit, luck: charm, crits: keen, rage, fatal, harm } = by.senses;
  const { dodge, calm, relief } = target.senses;
  const more = (result: number) => {
    if (result === MISS) return 10 * share(dodge) - 4 * share(hit);
    if (result === CRIT) return crits + 100 * (keen - calm);
    return result === LUCKY ? Math.min(charm, 10) / 3 : 0;
  };
  const special =
    world.random(1000) < 1000 * fatal
      ? FATAL
      : LUCK.find(({ result, chance }) => (luck -= chance + more(result)) < 0);
  if (special?.result === Attack_Result.MISS) {
    target.onStruck(by, 0);
    return unchanged(target, Attack_Result.MISS);
  }
  const [low, high] = by.attack;
  const strength = low + world.random(high - low + 1);
  const blow = strength * power * (special?.power ?? 1) * (special?.result === CRIT ? 1 + rage : 1);
  // Armour as strong as the blow takes half of it.
  const felt = Math.max(blow ** 2 / (blow + target.defence), target.maxHp * least);
  const spared = (target.bears(SHIELD) ? 0.5 : 1) * (1 - Math.min(relief, MOST_RELIEF));
  const damage = forces.reduce((sum, force) => force(sum, by, target), felt * (1 + harm) * spared);
  const result = hurt(target, Math.max(1, Math.round(damage)), by);
  if (!target.isDead) for (const echo of echoes) echo(target, by);
  return { ...result, status: 1, attackResult: special?.result ?? Attack_Result.SUCCESS };
}

/** Less than 0 heals. Whoever has no life left dies. */
export function hurt(target: Fighter, damage: number, by: Fighter): Plain<Struck> {
  const wasAlive = !target.isDead;
  if (wasAlive) {
    const before = target.hp;
    target.hp = Math.min(target.maxHp, Math.max(0, before - target.feel(damage, by)));
    if (damage > 0) target.onStruck(by, before - target.hp);
    if (target.hp <= 0) target.onDeath(by);
  }
  const { hp: curHp, power: neili, isDead } = target;
  return { ...unchanged(target, Attack_Result.SUCCESS), curHp, neili, death: isDead ? 1 : 0 };
}

export const unchanged = ({ id }: Fighter, attackResult: number): Plain<Struck> => ({
  id,
  attackResult,
  curHp: -1,
  neili: -1,
});

/** Shows a cast with its results to all around. */
export function showCast(by: Fighter, cast: Plain<ReleaseSkillResp>): void {
  by.announce(reply(MsgId.S2C_371, { id: by.id, source: Source.cast, ...cast }));
}

/**
 * What harms or heals for some time: so many percent of the bearer's life every second, but no more harm than a third of a
 * good blow does.
 */
export function lasting(by: Fighter, target: Fighter, buff: string, seconds: number, percent: number): void {
  target.bear(buff, seconds, () => {
    const life = (target.maxHp * percent) / 100;
    const most = by.attack[1] / 3;
    const actors = [hurt(target, Math.round(Math.min(life, most)) || 1, by)];
    target.announce(reply(MsgId.S2C_371, { id: by.id, source: Source.lasting, actors }));
  });
}

export function heal(target: Fighter, life: number): void {
  const actors = [hurt(target, -Math.round(life), target)];
  target.announce(reply(MsgId.S2C_371, { id: target.id, source: Source.lasting, actors }));
}

export const canAct = (fighter: Fighter): boolean => !fighter.isDead && !fighter.cannot(BUFFTAG.ATTACK);
