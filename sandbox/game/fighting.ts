/** What players cast, at whom, and what comes of it. */
import type { RowOf } from '#src/data/config/rows/index';
import { Attack_Result, BUFFTAG } from '#src/data/const/combat';
import { FAKE_ITEM } from '#src/data/const/items';
import { DEFAULT_SKILL } from '#src/data/const/skills';
import { CELL_STEPS } from '#src/data/const/ThingConst';
import type { Plain } from '#src/net/message';
import { MsgId } from '#src/net/proto/MsgId';
import type { SkillMsg, Actor as Struck } from '#src/net/proto/messages';
import { TALENT_LEVELS } from '#src/skills/talents';
import { reply } from '../codec';
import type { Replies } from '../game';
import { Refusal, SILENT } from '../Refusal';
import { row } from '../tables';
import { powerOf } from '../tables/SkillData';
import { perRole, Role } from '../world';
import { BERSERK, canAct, hurt, lasting, SHIELD, showCast, strike, unchanged } from '../world/blows';
import { did, witness } from '../world/deeds';
import { Fighter } from '../world/Fighter';
import { distance, type Spot } from '../world/Ground';
import { Monster } from '../world/Monster';
import { strengthenWhile } from '../world/strength';
import { mayStrike } from './attackMode';
import { needSlot } from './cards';
import { assault } from './feuds';
import { Helper, helpersOf } from './helpers';
import { send } from './mail';
import { inform } from './people';
import { practise } from './skills';
import { needSystem } from './systems';

/** Cells by which whoever is aimed at may have moved on, and milliseconds by which a cast may come early. */
const SLACK = 4;
const EARLY = 500;
const THROWN = 3;
/** A row of `ErrorData`. */
const FAILED = 1;
/** Seconds. */
const FOR_EVER = 400 * 86_400;
/** From this might on monsters give blows back. */
const PROUD = 1.7;
/** A row of `MsgData`. */
const QUELLED = 101;
const priceOfBerserk = () => Number(row('GlobalParsData', 'jiHuoKbzlCost')!.value.split(':')[1]);
/** Whoever takes it from another player earns what that one has paid: two friends would live on any more. */
witness((role, deed, id) => {
  const victim = deed === 'quell' && role.map.actors.get(id);
  if (!(victim instanceof Role)) return;
  inform(victim, QUELLED, role.main.name);
  if (!role.isPlayed) return;
  const prize = priceOfBerserk();
  send(role, 'berserk', [victim.main.name.slice(3), prize], { items: [[FAKE_ITEM.GOLD_BIND, prize]] });
});
strengthenWhile(BERSERK, [
  ['publicAttackValue', 'hpRate', 'baoJiRate', 'baoJiShangHaiRate'],
  ['1000', '.2', '.1', '.1'],
]);
const [STARLIT, SAINTLY, HALLOWED] = ['45107', '45108', '45109'] as const;
strengthenWhile(STARLIT, [['attackRate'], ['.3']]);
strengthenWhile(SAINTLY, [['attackRate'], ['.1']]);
strengthenWhile(HALLOWED, [['attackRate'], ['.2']]);

/** What a skill does besides its blows. */
interface Spell {
  /** Throws those whom it strikes back by so many cells. */
  readonly hurls?: number;
  /** Takes the caster to the cell at which it was aimed. */
  readonly leaps?: true;
  /** On everybody whom it strikes, or on the caster. */
  readonly curse?: Lasting;
  readonly blessing?: Lasting;
  readonly summons?: true;
  /** All other skills are ready at once. */
  readonly refreshes?: true;
  /** Ends the life of those who have hardly any left. */
  readonly seizes?: true;
}
/** Row of `BuffData`, seconds, and percent of life that it takes every second. */
type Lasting = readonly [buff: string, seconds: number, harm?: number];

const [STUN, STONE, FROST, POISON, HEALING] = ['45101', '45102', '45103', '45105', '45106'] as const;

/** By base id, or by the key of a level that does something else. */
const spells: Readonly<Record<string, Spell>> = {
  10030: { hurls: 2, leaps: true },
  10040: { curse: [STUN, 3] },
  11010: { curse: [FROST, 2] },
  11040: { blessing: [SHIELD, 8] },
  12010: { curse: [POISON, 6, 1.5] },
  12020: { blessing: [HEALING, 6, -2.5] },
  12030: { curse: [STONE, 3] },
  13080: { summons: true },
  14001: { refreshes: true, blessing: [STARLIT, 20] },
  14002: { blessing: [SAINTLY, 20] },
  14002002: { blessing: [HALLOWED, 20] },
  14023: { curse: [STUN, 2] },
  14033: { blessing: [SHIELD, 8] },
  15001: { seizes: true },
};

/** When each skill is ready again, by its key: a new level is ready at once. */
const readiness = perRole(() => new Map<string, number>());

/** As a login tells of them: `time` is for how many seconds each still rests. */
export function skillsOf(role: Role): SkillMsg[] {
  const { now } = role.map.world;
  const rest = (key: string) => Math.max((readiness(role).get(key) ?? 0) - now, 0);
  return role.main.skills.map((skill) => ({ ...skill, time: rest(skill.id) / 1000 }));
}

function begin(role: Role, skillId: string): RowOf<'SkillData'> {
  const skill = row('SkillData', skillId);
  const { now } = role.map.world;
  const isReady = skill && (readiness(role).get(skillId) ?? 0) <= now + EARLY;
  const isLearnt = role.main.skills.some(({ id }) => id === skillId);
  if (!skill || !isReady || !isLearnt || !canAct(role)) throw new Refusal(SILENT);
  if (!DEFAULT_SKILL.includes(skill.id) && role.cannot(BUFFTAG.SKILL)) throw new Refusal(SILENT);
  readiness(role).set(skillId, now + skill.cd);
  return skill;
}

/** Wild monsters within reach, and the players whom its attack mode allows. */
function victims(role: Role, ids: readonly string[], reach: number): Fighter[] {
  const actors = [...new Set(ids)].map((id) => role.map.actors.get(id));
  const isPrey = (fighter: Fighter) =>
    fighter instanceof Monster ? fighter.isPreyOf(role) : fighter instanceof Role && mayStrike(role, fighter);
  return actors.filter(
    (actor): actor is Fighter =>
      actor instanceof Fighter && !actor.isDead && isPrey(actor) && distance(role, actor) <= reach,
  );
}

export default {
  371: ({ skillId, dir, targetX, targetY, targetId, targetList }, { role }) => {
    const skill = begin(role, skillId);
    const spell = spells[skillId] ?? spells[skill.id] ?? {};
    const strength = powerOf(skill.id, skill.lv);
    const goal = { x: targetX, y: targetY };
    if (spell.leaps && distance(role, goal) <= skill.distance && role.map.ground.isFree(goal)) {
      Object.assign(role, goal);
    }
    const ids = targetList.length ? targetList : [targetId];
    const struck = strength ? victims(role, ids, skill.distance + SLACK) : [];
    // Its talents: critical blows, and harder ones on bosses.
    const crits = skill.desc1 && skill.lv >= TALENT_LEVELS[0] ? 5 : 0;
    const onBosses = skill.desc2 && skill.lv >= TALENT_LEVELS[1] ? 1.1 : 1;
    const actors = struck.map((victim) => {
      const isBoss = victim instanceof Monster && victim.isBoss;
      return hit(role, victim, spell, strength * (isBoss ? onBosses : 1), dir, crits);
    });
    showCast(role, { skillId: Number(skillId), dir, targetX, targetY, actors });

    if (spell.blessing) last(role, role, spell.blessing);
    if (spell.refreshes) {
      const others = role.main.skills.filter(({ id }) => id !== skillId);
      for (const { id } of others) readiness(role).delete(id);
      role.session?.push(MsgId.S2C_380, { list: others.map(({ id }) => id.slice(0, -3)) });
    }
    for (const helper of helpersOf(role)) {
      if (spell.summons) helper.map.remove(helper);
      else helper.quarry = struck[0] ?? helper.quarry;
    }
    if (spell.summons) new Helper(role);
    practise(role, skill);
  },

  /** Whose a monster is. */
  388: ({ strValue: id }, { role }) => {
    const monster = role.map.actors.get(id);
    return monster instanceof Monster ? monster.belongs() : { id, name: '', type: 0 };
  },

  /** Berserk power, for as long as no player kills the one who has it. */
  2251: (_request, { role }) => {
    needSystem(role, 'so_kuangbao');
    if (role.isDead || role.bears(BERSERK)) throw new Refusal(FAILED);
    role.pay({ freeGold: priceOfBerserk() });
    role.bear(BERSERK, FOR_EVER);
    return null;
  },
} satisfies Replies;

function hit(
  role: Role,
  victim: Fighter,
  spell: Spell,
  power: number,
  dir: number,
  crits: number,
): Plain<Struck> {
  if (spell.seizes) {
    const isWeak = victim instanceof Monster && victim.row.isshehun && victim.hp <= victim.maxHp / 5;
    if (!isWeak) return unchanged(victim, Attack_Result.MISS);
    needSlot(role);
    did(role, 'seize', victim.row.id);
    return { ...hurt(victim, victim.hp, role), status: 1 };
  }
  if (victim instanceof Role) assault(role, victim);
  const before = victim.hp;
  const result = strike(role, victim, power, 0, crits);
  if (victim instanceof Monster && (victim.row.might ?? 0) >= PROUD)
    giveBack(victim, role, before - victim.hp);
  if (victim.isDead || !result.status) return result;
  if (spell.curse) last(role, victim, spell.curse);
  if (!(victim instanceof Monster) || victim.isBoss) return result;
  const to = behind(victim, dir, spell.hurls ?? 0);
  if (!to) return result;
  victim.hurl(to);
  return { ...result, disp: THROWN, dispX: to.x, dispY: to.y };
}

function last(by: Fighter, target: Fighter, [buff, seconds, harm = 0]: Lasting): void {
  if (harm) lasting(by, target, buff, seconds, harm);
  else target.bear(buff, seconds);
  // Whatever it was about to do ends.
  if (!canAct(target)) target.tell(reply(MsgId.S2C_372, { strValue: target.id }));
}

/** A share of the blow falls on who struck it. */
function giveBack(victim: Fighter, by: Role, damage: number): void {
  const share = Math.round(damage / 50);
  if (share <= 0 || by.isDead) return;
  const actors = [hurt(by, share, victim)];
  by.announce(reply(MsgId.S2C_376, { strValue2: by.id, strValue3: String(share) }));
  by.announce(reply(MsgId.S2C_371, { id: victim.id, source: 1, actors }));
}

/** The farthest cell to which nothing is in the way. */
function behind({ map, x, y }: Monster, dir: number, cells: number): Spot | undefined {
  const [dx, dy] = CELL_STEPS[dir] ?? [0, 0];
  const line = Array.from({ length: cells }, (_, i) => ({ x: x + dx * (i + 1), y: y + dy * (i + 1) }));
  const wall = line.findIndex((cell) => !map.ground.isFree(cell));
  return line.slice(0, wall < 0 ? cells : wall).at(-1);
}
