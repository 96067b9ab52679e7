import { NET_ATT } from '#src/data/attr/NetAtt';
import type { RowOf } from '#src/data/config/rows/index';
import { BUFFTAG } from '#src/data/const/combat';
import { MsgId } from '#src/net/proto/MsgId';
import { monsterPath, reply } from '../codec';
import { grownTo } from '../grown';
import { row as rowOf } from '../tables';
import { newId, type Shown } from './Actor';
import { BERSERK, canAct, showCast, strike } from './blows';
import { Drop, isInSeason } from './Drop';
import { did } from './deeds';
import { Fighter } from './Fighter';
import { direction, distance, type Spot } from './Ground';
import { Role } from './Role';
import { rightOf } from './rights';

/** Milliseconds of a step. */
const STEP = 480;
/** Cells around its home in which it wanders, in which it notices players, and up to which it gives chase. */
const ROAM = 4;
const NOTICE = 4;
const CHASE = 12;
/** So near a team shares. */
const SHARES = 15;
/** So many notice the same player; whom he strikes comes, too. */
const PACK = 3;

/** `mainType` of `MonsterData`. */
export const BOSS = 2;
/** The mightiest of a guild's map. */
const CHIEF = 10_029;
/** Milliseconds after the last blow it took, until it has recovered. */
const REST = 5000;
/** Milliseconds between two blows, and after its death until it is taken away. */
const PACE = 1600;
export const CORPSE = 3000;
/** Its blows look like the first job's usual attack. */
const BLOW = 10_000_001;
/** Whose it is what it leaves, a `dropRule`: by the harm done to it. With all others it is his who strikes last. */
const DropRule = { shared: 1, guild: 3, single: 8 } as const;
const byHarm: readonly (number | null)[] = Object.values(DropRule);

export const isBoss = ({ mainType }: RowOf<'MonsterData'>): boolean =>
  mainType === BOSS || mainType === CHIEF;

/** Who shares in what the killer has brought down: he, and those of his team who are near. */
function partyOf(killer: Role): readonly Role[] {
  const { teamId } = killer.main;
  const isNear = (other: Role) => other.main.teamId === teamId && distance(other, killer) <= SHARES;
  return teamId && killer.session ? [...killer.map.players].filter(isNear) : [killer];
}

/** Weapons fall in the kind that their finder can hold, by his job. */
export function fitting(id: string, job: number): string {
  const other = id.replace(/\d$/, String(1 + job));
  return (rowOf('EquipsData', id)?.needJob ?? job) !== job && rowOf('EquipsData', other) ? other : id;
}

/** Wanders about its home, gives chase to whom it notices and strikes him, and goes home when he got away. */
export class Monster extends Fighter {
  readonly id = newId();
  x = 0;
  y = 0;
  hp: number;
  /** Whom it is after. */
  prey: Role | null = null;
  /** The cells that it has still to walk; it is on its way to the first one. */
  #way: Spot[] = [];
  /** Since its last cast. */
  #hasWalked = false;
  #stepEnd = 0;
  /** Until then it stands about. */
  #restEnd = 0;
  #struckAt = 0;
  #nextBlow = 0;
  /** How much of its life each player has taken. */
  readonly #damage = new Map<Role, number>();
  /** For whom, by his last blow: himself, or whom he helps. */
  readonly #sides = new Map<Role, Role>();

  /** Cells from its home up to which it gives chase. */
  protected readonly range: number = CHASE;
  /**
   * Experience for each of its levels, which counts for the more the higher it is, and at least such a part of what the next
   * level takes.
   */
  protected readonly worth: readonly [each: number, part: number] = [20, 1 / 200];
  /** In so many cases it leaves one piece of its equipment. */
  protected readonly wornOdds: number = 8;

  constructor(
    readonly row: RowOf<'MonsterData'>,
    readonly home: Spot,
  ) {
    super();
    this.hp = row.maxHp;
  }

  get isBoss(): boolean {
    return isBoss(this.row);
  }
  get maxHp(): number {
    return this.row.maxHp;
  }
  /** How many times as hard it strikes as common ones of its level. */
  protected get might(): number {
    return this.row.might ?? 1;
  }
  get attack(): readonly [number, number] {
    const blow = this.might * grownTo(this.row.lv).blow;
    return [Math.round(0.8 * blow), Math.round(1.2 * blow)];
  }
  /** Who has hurt it, and how much; the worst first. */
  get harm(): [by: Role, damage: number][] {
    return [...this.#damage].sort(([, a], [, b]) => b - a);
  }
  /** Who has done most to it so far, with those who help him. */
  get owner(): Role | null {
    return this.#most((by) => this.#sides.get(by)!);
  }
  /** Who has helped its owner. */
  get helpers(): Role[] {
    const { owner } = this;
    return [...this.#sides].flatMap(([by, side]) => (side === owner && by !== owner ? [by] : []));
  }
  /** The guild that has done most to it. */
  get guild(): string {
    return this.#most(({ main }) => main.bpId) ?? '';
  }
  #most<T>(sideOf: (by: Role) => T): T | null {
    const sums = new Map<T, number>();
    for (const [by, damage] of this.#damage) sums.set(sideOf(by), (sums.get(sideOf(by)) ?? 0) + damage);
    const [most] = [...sums].sort(([, a], [, b]) => b - a);
    return most?.[0] ?? null;
  }
  /** Who gets something of what it leaves: its owner first, and where they share whoever has taken a tenth of its life. */
  #heirs(party: readonly Role[]): readonly Role[] {
    const { owner, row, map } = this;
    if (!owner || !byHarm.includes(row.dropRule)) return [map.world.pick(party)];
    const others = this.harm.flatMap(([by, damage]) => (damage * 10 >= this.maxHp ? [by] : []));
    return row.dropRule === DropRule.shared ? [...new Set([owner, ...others])] : [owner];
  }

  show(): Shown {
    const { id, x, y, dir, hp, row } = this;
    const life = { curHp: hp, maxHp: row.maxHp, death: hp > 0 ? 0 : 1 };
    const { buffers } = this;
    return [24, { id, templateId: row.id, x, y, dir, moveSpeed: 100, ...life, buffers, list: this.#way }];
  }

  override act(): void {
    const { now } = this.map.world;
    if (this.isDead || now < this.#stepEnd || this.cannot(BUFFTAG.MOVE)) return;
    const next = this.#way.shift();
    if (next) Object.assign(this, next);
    this.decide();
    // The time that is left of a step belongs to the next one, unless it has stood still meanwhile.
    const isLate = !next || now - this.#stepEnd >= STEP;
    if (this.prey || this.#way.length) this.#stepEnd = (isLate ? now : this.#stepEnd) + STEP;
  }

  /** Whenever it has ended a step, or stands. */
  protected decide(): void {
    if (!this.isWithinReach(this.prey)) {
      if ((this.prey || this.#damage.size) && this.isOver && !this.#isAwaiting) this.calm();
      this.prey = this.notice();
    }
    if (this.prey) this.fight(this.prey);
    else if (this.map.world.now >= this.#restEnd) this.#wander();
  }

  /** Nobody heals between two blows that come out of a safe place. */
  protected get isOver(): boolean {
    return this.map.world.now >= this.#struckAt + REST;
  }

  get #isAwaiting(): boolean {
    return [...this.#damage.keys()].some(({ isAwaited, map }) => isAwaited && map === this.map);
  }

  override bear(...buff: Parameters<Fighter['bear']>): void {
    super.bear(...buff);
    if (this.cannot(BUFFTAG.MOVE)) this.#walk([]);
  }

  /** A blow throws it to a cell. */
  hurl(to: Spot): void {
    this.#walk([]);
    Object.assign(this, { x: to.x, y: to.y });
  }

  // ---- fighting ----

  /** Goes there, and strikes as soon as it can. */
  protected fight(foe: Fighter): void {
    const { now } = this.map.world;
    if (distance(this, foe) !== 1) this.chase(foe);
    else if (now >= this.#nextBlow && this.isFree) {
      this.#nextBlow = now + PACE;
      this.blow(foe);
    }
  }
  protected blow(foe: Fighter): void {
    this.cast(BLOW, foe, [foe]);
  }

  override feel(damage: number, by: Fighter): number {
    return damage > 0 && by.bears(BERSERK) ? Math.round(1.1 * damage) : damage;
  }

  /** Characters within so many cells, the nearest first. */
  protected foes(reach: number): Role[] {
    const near = [...this.map.actors.values()].filter(
      (actor): actor is Role => actor instanceof Role && !actor.isSpared && distance(actor, this) <= reach,
    );
    return near.sort((a, b) => distance(a, this) - distance(b, this));
  }

  /** It stands and can do something. */
  protected get isFree(): boolean {
    return !this.#way.length && canAct(this);
  }

  /** From where it is, also on a slow or hidden screen that would still show it on its way. */
  protected cast(skillId: number, { x, y }: Spot, struck: readonly Fighter[], power = 1, share = 0): void {
    if (this.#hasWalked) this.tell(monsterPath(this.id, [[this.x, this.y]]));
    this.#hasWalked = false;
    this.#way = [];
    this.dir = direction(this, { x, y });
    const actors = struck.map((fighter) => strike(this, fighter, power, share));
    showCast(this, { skillId, dir: this.dir, targetX: x, targetY: y, actors });
  }

  override onStruck(by: Fighter, damage: number): void {
    const player = by instanceof Monster ? by.master : by;
    if (!(player instanceof Role)) return;
    this.#struckAt = this.map.world.now;
    this.prey = this.choose(player);
    const { name } = this.belongs();
    this.#damage.set(player, (this.#damage.get(player) ?? 0) + damage);
    this.#sides.set(player, player.helps ?? player);
    if (this.belongs().name !== name) this.tell(reply(MsgId.S2C_388, this.belongs()));
  }

  /** Whom it is after once that one has struck it. */
  protected choose(by: Role): Role {
    return by;
  }

  /** The experience that it brings. */
  get #worth(): number {
    const { lv } = this.row;
    const level = rowOf('PlayerLvData', String(lv))?.exp ?? 0;
    const [each, part] = this.worth;
    return Math.max(lv * Math.max(each, lv), Math.round(level * part));
  }

  /** Players may strike it. */
  isPreyOf(_role: Role): boolean {
    return !this.master;
  }

  /** What players are told of its owner: nobody has a name before the last blow where that one counts. */
  belongs(): { id: string; name: string; type: number } {
    const { dropRule } = this.row;
    const owner = dropRule === DropRule.guild ? this.#most(({ main }) => main.bpName) : this.owner?.main.name;
    return { id: this.id, name: (byHarm.includes(dropRule) && owner) || '', type: 0 };
  }

  override onDeath(by: Fighter): void {
    const { map, row } = this;
    map.world.after(CORPSE, () => map.remove(this));
    const killer = by instanceof Monster ? by.master : by;
    if (!(killer instanceof Role)) return;
    did(killer, 'kill', row.id);
    const party = partyOf(killer);
    for (const one of party) one.earn({ exp: Math.round(this.#worth * (1 + one.insight)) });
    const heirs = this.#heirs(party);
    for (const [i, [itemId, count]] of (row.rewards ?? []).entries()) {
      const isWorn = !!rowOf('EquipsData', itemId!);
      const odds = isWorn ? this.wornOdds : 2;
      // Whoever has the right to more has a second chance.
      const luck = isWorn ? rightOf(killer, 'equipLootBuff') + (killer.bears(BERSERK) ? 50 : 0) : 0;
      const isLucky = luck > 0 && map.world.random(100 * (odds - 1)) < luck;
      if (map.world.random(odds) !== 1 && !isLucky) continue;
      const heir = heirs[i % heirs.length]!;
      if (!isInSeason(heir, itemId!)) continue;
      const id = fitting(itemId!, heir.main.vocation);
      const owner = row.dropRule === DropRule.guild ? this.guild : heir.id;
      const origin = { mapIdString: map.id, monsterNameString: row.name, playerNameString: killer.main.name };
      new Drop(map, this, id, Number(count), owner, rowOf('EquipsData', id) ? origin : null);
    }
  }

  /** Its prey got away or is dead: it goes home, and is as it was before. */
  protected calm(): void {
    this.#restEnd = 0;
    this.#damage.clear();
    this.#sides.clear();
    this.hp = this.maxHp;
    this.tellLife();
    this.tell(reply(MsgId.S2C_388, this.belongs()));
  }

  protected tellLife(): void {
    this.tell(reply(MsgId.S2C_379, { id: this.id, list: [{ intValue: NET_ATT.net_hp, strValue: this.hp }] }));
  }

  // ---- finding and following ----

  protected isWithinReach(player: Role | null): player is Role {
    const isThere = player !== null && !player.isSpared && this.map.actors.has(player.id);
    return isThere && distance(player, this.home) <= this.range && !this.#isSafe(player);
  }

  /** Where players do not fight each other monsters do not come either, but for those that live there. */
  #isSafe(player: Role): boolean {
    const { ground } = this.map;
    return !ground.isArena(player) && ground.isArena(this.home);
  }

  /** The smallest ones leave everybody in peace. Who comes back from a chase looks at nobody until he is home. */
  protected notice(): Role | null {
    if (this.row.quality === 0 || distance(this, this.home) > ROAM) return null;
    const near = [...this.map.players].filter((player) => distance(player, this) <= NOTICE);
    return near.find((player) => this.isWithinReach(player) && !this.#isHunted(player)) ?? null;
  }

  #isHunted(player: Role): boolean {
    const actors = [...this.map.actors.values()];
    return actors.filter((other) => other instanceof Monster && other.prey === player).length >= PACK;
  }

  /** To a cell beside somebody to which no other monster goes. */
  protected chase(prey: Spot): void {
    if (distance(this.#goal, prey) === 1) return;
    const { actors, ground } = this.map;
    const goals = [...actors.values()].map((other) =>
      other instanceof Monster && other !== this ? other.#goal : null,
    );
    const isTaken = (spot: Spot) => goals.some((goal) => goal && distance(goal, spot) === 0);
    this.#walk(ground.way(this, (spot) => distance(spot, prey) === 1 && !isTaken(spot), 2 * CHASE));
  }

  #wander(): void {
    const { world } = this.map;
    this.#restEnd = world.now + 3000 + world.random(8000);
    this.walkTo(this.map.near(this.home, ROAM));
  }

  protected walkTo(goal: Spot): void {
    this.#walk(this.map.ground.way(this, (spot) => distance(spot, goal) === 0, 4 * CHASE));
  }

  get #goal(): Spot {
    return this.#way.at(-1) ?? this;
  }

  #walk(way: Spot[]): void {
    if (!way.length && !this.#way.length) return;
    this.#way = way;
    this.#hasWalked = true;
    const points = [this, ...way].map(({ x, y }) => [x, y] as const);
    this.tell(monsterPath(this.id, points));
  }
}
