import { NET_ATT } from '#src/data/attr/NetAtt';
import { create } from '#src/net/message';
import { Int2Str2Msg, type LoginRes3 } from '#src/net/proto/messages';
import { grownTo } from '../grown';
import { canAct, showCast, strike } from './blows';
import type { Fighter } from './Fighter';
import { direction, distance, type Spot } from './Ground';
import { Role } from './Role';

/** Cells in which it notices an enemy of its guild, and up to which it follows one. */
export const NOTICE = 8;
const CHASE = 14;
/** The most steps that it plans. */
const FAR = 100;
/** Milliseconds between two blows, and after its death until it comes back. */
const PACE = 1500;
export const REST = 12_000;
/** The same before it looks again for a way to somebody who is surrounded. */
const CROWDED = 500;
/** How far each job strikes. */
const REACH = [1, 6, 6];
/** Where others read how hard each job strikes. */
const POWERS = [
  [NET_ATT.minPAttack, NET_ATT.maxPAttack],
  [NET_ATT.minMAttack, NET_ATT.maxMAttack],
  [NET_ATT.minDAttack, NET_ATT.maxDAttack],
] as const;

export interface Plan {
  readonly mapId: string;
  readonly name: string;
  readonly job: number;
  readonly sex: number;
  readonly lv: number;
  readonly guild: string;
  readonly weapon: string;
  readonly clothes: string;
  readonly titles: readonly string[];
  /** Levels of its mount, wings and the like. */
  readonly looks?: Partial<LoginRes3>;
  /** Its rank of nobility. */
  readonly rank?: number;
  /** The guild with which its own one is at war. */
  readonly enemies?: string;
  /** Above 0 its name is red. */
  readonly pkValue?: number;
  /** The places between which it walks, as x and y. */
  readonly stops: readonly (readonly [x: number, y: number])[];
}

/** A player without anybody in front of the screen. It strikes back, and fights the enemies of its guild. */
export class Bot extends Role {
  override readonly isPlayed = false;
  /** The cells that it has still to walk. */
  #way: Spot[] = [];
  #foe: Fighter | null = null;

  constructor(readonly plan: Plan) {
    super(plan.name, plan.job, plan.sex);
    const { lv, guild, titles, pkValue = 0, rank = 0 } = plan;
    Object.assign(this.main, { lv, bpId: guild, bpName: guild, fenghaolv: rank });
    this.main.playerAttribute!.pkValue = pkValue;
    Object.assign(this.appearance, plan.looks);
    this.main.chengHao = titles.map((strValue, slot) =>
      create(Int2Str2Msg, { strValue, intValue: 1, intValue2: slot }),
    );
    this.wear(plan.weapon);
    this.wear(plan.clothes);
    this.strengthen();
    this.refill();
  }

  /** As strong as whoever has come to its level by playing. */
  protected get isGrown(): boolean {
    return true;
  }
  protected override get strength() {
    const strength = super.strength;
    if (!this.isGrown) return strength;
    const { force, life, armour } = grownTo(this.main.lv);
    const [least, most] = POWERS[this.main.vocation]!;
    const values = [
      [life, NET_ATT.net_maxhp],
      [0.6 * force, NET_ATT.attr_MinAtk, least],
      [force, NET_ATT.attr_MaxAtk, most],
      [armour, NET_ATT.attr_MinDef],
      [1.5 * armour, NET_ATT.attr_MaxDef],
    ] as const;
    for (const [value, ...ids] of values)
      for (const id of ids) strength.attributes.set(id, Math.round(value));
    return strength;
  }

  override act(): void {
    const { world } = this.map;
    if (this.isDead || world.now < this.stepEnd) return;
    if (!this.#isWithinReach(this.#foe)) this.#foe = this.notice();
    if (this.#foe) this.#fight(this.#foe);
    else this.#walk();
  }

  #walk(): void {
    const { world } = this.map;
    const [next, afterNext] = this.#way;
    if (!next) {
      const goal = this.choose();
      this.#way = this.map.ground.way(this, (spot) => distance(spot, goal) === 0, FAR);
      this.stepEnd = world.now + this.rest();
      return;
    }
    const dir = direction(this, next);
    const length = afterNext && direction(next, afterNext) === dir ? 2 : 1;
    this.#way.splice(0, length);
    this.step(dir, length);
  }

  /** Where it walks next when there is nobody to fight. */
  protected choose(): Spot {
    const [x, y] = this.map.world.pick(this.plan.stops);
    return { x, y };
  }
  /** Milliseconds for which it stands there first. */
  protected rest(): number {
    return 2000 + this.map.world.random(6000);
  }

  #isWithinReach(foe: Fighter | null): foe is Fighter {
    const isThere = foe !== null && !foe.isDead && this.map.actors.has(foe.id);
    return isThere && distance(foe, this) <= this.range && this.mayFight(foe);
  }
  /** Cells up to which it follows a foe, and how many times the usual blow it strikes. */
  protected readonly range: number = CHASE;
  protected readonly force: number = 1;
  protected forceAgainst(_foe: Fighter): number {
    return this.force;
  }
  protected mayFight(_foe: Fighter): boolean {
    return true;
  }

  protected notice(): Fighter | null {
    const { enemies } = this.plan;
    if (!enemies) return null;
    const isEnemy = (actor: unknown): actor is Bot => actor instanceof Bot && actor.plan.guild === enemies;
    const near = [...this.map.actors.values()].filter(isEnemy);
    return near.find((bot) => !bot.isDead && distance(bot, this) <= NOTICE) ?? null;
  }

  #fight(foe: Fighter): void {
    const { vocation: job } = this.main;
    const reach = REACH[job]!;
    if (distance(this, foe) > reach || distance(this, foe) === 0) {
      const places = new Set([...this.map.actors.values()].map(({ x, y }) => `${x},${y}`));
      const isGood = (spot: Spot) => distance(spot, foe) === reach && !places.has(`${spot.x},${spot.y}`);
      this.#way = this.map.ground.way(this, isGood, 2 * this.range);
      if (this.#way.length) {
        this.#walk();
        return;
      }
      this.#foe = null;
      this.stepEnd = this.map.world.now + CROWDED;
    } else if (canAct(this)) {
      this.#way = [];
      this.stepEnd = this.map.world.now + PACE;
      this.dir = direction(this, foe);
      const { x: targetX, y: targetY } = foe;
      const skillId = 10_000_001 + 1_000_000 * job;
      showCast(this, {
        skillId,
        dir: this.dir,
        targetX,
        targetY,
        actors: [strike(this, foe, this.forceAgainst(foe))],
      });
    }
  }

  override onStruck(by: Fighter): void {
    if (by instanceof Role && !this.#foe) this.#foe = by;
  }

  /** Milliseconds until it is back. */
  protected get absence(): number {
    return REST;
  }
  override onDeath(by: Fighter): void {
    super.onDeath(by);
    this.#foe = null;
    this.#way = [];
    this.map.world.after(this.absence, () => {
      if (!this.map.actors.has(this.id)) return;
      const [x, y] = this.plan.stops[0]!;
      this.map.add(this, { x, y });
      this.revive();
    });
  }
}
