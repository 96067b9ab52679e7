/** Blows and their results, whoever strikes whom. */
import { Attack_Result, BUFFTAG } from '#src/data/const/combat';
import type { Plain } from '#src/net/message';
import type { ReleaseSkillResp, Actor as Struck } from '#src/net/proto/messages';
import type { Fighter } from '../world/Fighter';
import { reply } from './codec';

/** Origins of a result: a cast, which is shown, or what goes on afterwards. */
const Source = { cast: 0, lasting: 1 } as const;
/** Takes half of every blow. */
export const SHIELD = '45104';
/** Whoever bears it strikes more often critically, and harder then: both by so many percent. */
export const BERSERK = '45020';
const FURY = 10;

/** How blows end, in percent, and what they take then; all others are ordinary ones. */
const LUCK = [
  { result: Attack_Result.MISS, chance: 4, power: 0 },
  { result: Attack_Result.CRIT, chance: 12, power: 2 },
  { result: Attack_Result.LUCKY, chance: 3, power: 1.5 },
  { result: Attack_Result.ZHUOYUE, chance: 3, power: 2.5 },
] as const;

const FATAL = { result: Attack_Result.Attack_BSYJ, power: 4 } as const;

/** Of the most that an attribute can do: half of it with 2000. */
const share = (value: number) => value / (value + 2000);

/** What else makes a blow harder or softer. */
type Force = (damage: number, by: Fighter, target: Fighter) => number;
const forces: Force[] = [];
export const forceBy = (force: Force): void => void forces.push(force);
/** What else happens to whoever was struck and lives. */
const echoes: ((target: Fighter) => void)[] = [];
export const afterBlow = (echo: (target: Fighter) => void): void => void echoes.push(echo);

/**
 * One blow of `power` times the usual strength, but at `least` a share of life, and critical by so many percent more often.
 * Gives what its message tells of it.
 */
export function strike(by: Fighter, target: Fighter, power = 1, least = 0, crits = 0): Plain<Struck> {
  const { world } = by.map;
  let luck = world.random(100) + world.random(10) / 10;
  const fury = by.bears(BERSERK) ? FURY : 0;
  const { MISS, CRIT, LUCKY } = Attack_Result;
  const { hit, luck: charm, keenness, fierceness } = by.senses;
  const { dodge, toughness } = target.senses;
  const more = (result: number) => {
    if (result === MISS) return 10 * share(dodge) - 4 * share(hit);
    if (result === CRIT) return fury + crits + 16 * share(keenness) - 8 * share(toughness);
    return result === LUCKY ? Math.min(charm, 10) / 3 : 0;
  };
  const special =
    world.random(1000) < 10 * by.fatal
      ? FATAL
      : LUCK.find(({ result, chance }) => (luck -= chance + more(result)) < 0);
  if (special?.result === Attack_Result.MISS) {
    target.onStruck(by, 0);
    return unchanged(target, Attack_Result.MISS);
  }
  const [low, high] = by.attack;
  const strength = low + world.random(high - low + 1);
  const blow =
    strength *
    power *
    (special?.power ?? 1) *
    (special?.result === CRIT ? 1 + fury / 100 + share(fierceness) : 1);
  // Armour takes off what it can, up to three quarters.
  const felt = Math.max(blow / 4, blow - target.defence / 2, target.maxHp * least);
  const spared = (target.bears(SHIELD) ? 0.5 : 1) * (1 - target.relief / 100);
  const damage = forces.reduce((sum, force) => force(sum, by, target), felt * spared);
  const result = hurt(target, Math.max(1, Math.round(damage)), by);
  if (!target.isDead) for (const echo of echoes) echo(target);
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
  return { ...unchanged(target, Attack_Result.SUCCESS), curHp: target.hp, death: target.isDead ? 1 : 0 };
}

export const unchanged = ({ id }: Fighter, attackResult: number): Plain<Struck> => ({
  id,
  attackResult,
  curHp: -1,
  neili: -1,
});

/** Shows a cast with its results to all around. */
export function showCast(by: Fighter, cast: Plain<ReleaseSkillResp>): void {
  by.announce(reply(371, { id: by.id, source: Source.cast, ...cast }));
}

/**
 * What harms or heals for some time: so many percent of the bearer's life every second, but no more harm than half of a
 * good blow does.
 */
export function lasting(by: Fighter, target: Fighter, buff: string, seconds: number, percent: number): void {
  target.bear(buff, seconds, () => {
    const share = (target.maxHp * percent) / 100;
    const most = by.attack[1] / 2;
    const actors = [hurt(target, Math.round(Math.min(share, most)) || 1, by)];
    target.announce(reply(371, { id: by.id, source: Source.lasting, actors }));
  });
}

export function heal(target: Fighter, life: number): void {
  const actors = [hurt(target, -Math.round(life), target)];
  target.announce(reply(371, { id: target.id, source: Source.lasting, actors }));
}

export const canAct = (fighter: Fighter): boolean => !fighter.isDead && !fighter.cannot(BUFFTAG.ATTACK);
