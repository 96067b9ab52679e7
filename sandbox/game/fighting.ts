/** What players cast, at whom, and what comes of it. */
import type { RowOf } from '#src/data/config/rows/index';
import { BUFFTAG } from '#src/data/const/combat';
import { DEFAULT_SKILL } from '#src/data/const/skills';
import { CELL_STEPS } from '#src/data/const/ThingConst';
import type { Plain } from '#src/net/message';
import type { Actor as Struck } from '#src/net/proto/messages';
import { Refusal, type Replies } from '../game';
import { row } from '../tables';
import { perRole, type Role } from '../world';
import type { Fighter } from '../world/Fighter';
import { distance, type Spot } from '../world/Ground';
import { Monster } from '../world/Monster';
import { canAct, lasting, SHIELD, showCast, strike } from './blows';
import { Helper, helpersOf } from './helpers';
import { practise } from './skills';

/** Cells by which whoever is aimed at may have moved on, and milliseconds by which a cast may come early. */
const SLACK = 4;
const EARLY = 500;
/** Says nothing: the client knows what it asked for. */
const REFUSED = -1;
const THROWN = 3;

/** What a skill does besides its blows. */
interface Spell {
  /** Of an ordinary blow; 0 strikes nobody. */
  readonly power?: number;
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
}
/** Row of `BuffData`, seconds, and percent of life that it takes every second. */
type Lasting = readonly [buff: string, seconds: number, harm?: number];

const [STUN, STONE, FROST, POISON, HEALING] = ['45101', '45102', '45103', '45105', '45106'] as const;

/** By base id. */
const spells: Readonly<Record<string, Spell>> = {
  10010: { power: 1.6 },
  10020: { power: 1.1 },
  10030: { power: 1.2, hurls: 2, leaps: true },
  10040: { power: 0.8, curse: [STUN, 3] },
  11010: { power: 0.9, curse: [FROST, 2] },
  11020: { power: 2 },
  11030: { power: 1.4 },
  11040: { power: 0, blessing: [SHIELD, 20] },
  12010: { power: 1.2, curse: [POISON, 6, 2] },
  12020: { power: 0, blessing: [HEALING, 6, -5] },
  12030: { power: 0.6, curse: [STONE, 4] },
  13080: { power: 0, summons: true },
  14001: { power: 0, refreshes: true },
  14002: { power: 0, blessing: [HEALING, 10, -5] },
  14003: { power: 3 },
};

/** When each skill is ready again, by its base id. */
const readiness = perRole(() => new Map<string, number>());

function begin(role: Role, skillId: string): RowOf<'SkillData'> {
  const skill = row('SkillData', skillId);
  const { now } = role.map.world;
  const isReady = skill && (readiness(role).get(skill.id) ?? 0) <= now + EARLY;
  const isLearnt = role.main.skills.some(({ id }) => id === skillId);
  if (!skill || !isReady || !isLearnt || !canAct(role)) throw new Refusal(REFUSED);
  if (!DEFAULT_SKILL.includes(skill.id) && role.cannot(BUFFTAG.SKILL)) throw new Refusal(REFUSED);
  readiness(role).set(skill.id, now + skill.cd);
  return skill;
}

/** Wild monsters within reach. */
function victims(role: Role, ids: readonly string[], reach: number): Monster[] {
  const actors = [...new Set(ids)].map((id) => role.map.actors.get(id));
  return actors.filter(
    (actor): actor is Monster =>
      actor instanceof Monster && !actor.master && !actor.isDead && distance(role, actor) <= reach,
  );
}

export default {
  371: ({ skillId, dir, targetX, targetY, targetId, targetList }, { role }) => {
    const skill = begin(role, skillId);
    const spell = spells[skill.id] ?? {};
    const { power = 1 } = spell;
    const goal = { x: targetX, y: targetY };
    if (spell.leaps && distance(role, goal) <= skill.distance && role.map.ground.isFree(goal)) {
      Object.assign(role, goal);
    }
    const ids = targetList.length ? targetList : [targetId];
    const struck = power ? victims(role, ids, skill.distance + SLACK) : [];
    const strength = power * (1 + 0.15 * (skill.lv - 1));
    const actors = struck.map((monster) => hit(role, monster, spell, strength, dir));
    showCast(role, { skillId: Number(skillId), dir, targetX, targetY, actors });

    if (spell.blessing) last(role, role, spell.blessing);
    if (spell.refreshes) {
      readiness(role).clear();
      role.session?.push(380, { type: 2 });
    }
    for (const helper of helpersOf(role)) {
      if (spell.summons) helper.map.remove(helper);
      else helper.quarry = struck[0] ?? helper.quarry;
    }
    if (spell.summons) new Helper(role);
    practise(role, skill);
  },
} satisfies Replies;

function hit(role: Role, monster: Monster, spell: Spell, power: number, dir: number): Plain<Struck> {
  const result = strike(role, monster, power);
  if (monster.isDead || !result.status) return result;
  if (spell.curse) last(role, monster, spell.curse);
  const to = monster.row.mainType === 1 && behind(monster, dir, spell.hurls ?? 0);
  if (!to) return result;
  monster.hurl(to);
  return { ...result, disp: THROWN, dispX: to.x, dispY: to.y };
}

function last(by: Fighter, target: Fighter, [buff, seconds, harm = 0]: Lasting): void {
  if (harm) lasting(by, target, buff, seconds, harm);
  else target.bear(buff, seconds);
}

/** The farthest cell to which nothing is in the way. */
function behind({ map, x, y }: Monster, dir: number, cells: number): Spot | undefined {
  const [dx, dy] = CELL_STEPS[dir] ?? [0, 0];
  const line = Array.from({ length: cells }, (_, i) => ({ x: x + dx * (i + 1), y: y + dy * (i + 1) }));
  const wall = line.findIndex((cell) => !map.ground.isFree(cell));
  return line.slice(0, wall < 0 ? cells : wall).at(-1);
}
