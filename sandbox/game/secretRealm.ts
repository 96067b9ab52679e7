/** The secret realm: bosses stage by stage, chests, and honour for what they bring. */
import { MsgId } from '#src/net/proto/MsgId';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { rows } from '../tables';
import type { Role } from '../world';
import { whenFallen } from '../world/Boss';
import { battlefields, eventOn } from '../world/battlefields';
import { Collectable } from '../world/Collectable';
import type { Fighter } from '../world/Fighter';
import { distance, type Spot } from '../world/Ground';
import type { Lair } from '../world/Lair';
import { Monster } from '../world/Monster';
import type { Soldier } from '../world/Soldier';
import { yields } from './gathering';
import { eventFor, MapEvent } from './MapEvent';

/**
 * Runs an event on one map, where each stage calls its bosses once those of the stage before have
 * fallen. Fallen bosses and opened chests add points to an account kept for each role, and
 * `exchange` turns points into honour at rates that sink with the total. The calls near the end
 * connect it to the rest: the event table starts a `Realm`, the hook for fallen monsters and the
 * yield of chests lead into it, and the replies read or exchange an account. Each change of points
 * is pushed to its player at once.
 */
const MAP = '6301';
/**
 * Both the row from which `#fill` makes chests and the key under which their yield is registered.
 */
const CHEST = '6301101';
/** Chests that a player may open, and minutes until there are new ones. */
const [CHESTS, REFILL] = [10, 5];
/** Minutes before the end at which those with points are told that they lose them: a row of `MsgData`. */
const [LATE, LAST_CALL] = [5, 40];
/** Up to which number of their ids the bosses of each stage go, and points for whoever fought one. */
const STAGES = [
  { last: 'B630104', points: 400 },
  { last: 'B630108', points: 900 },
  { last: 'B630109', points: 3000 },
] as const;
/** For whoever did most to it. */
const [OWNER, CHEST_POINTS] = [2, 150];
/** Honour for a point, up to so many points. */
const RATES = [
  [5000, 1],
  [15_000, 0.5],
  [Number.POSITIVE_INFINITY, 0.2],
] as const;
const LOOT = [
  ['243004', 1],
  ['251401', 2],
  ['280601', 80],
  ['310002', 1],
] as const;
const HAVENS: readonly Spot[] = [
  { x: 12, y: 40 },
  { x: 7, y: 19 },
  { x: 53, y: 7 },
  { x: 59, y: 41 },
];
/** Rows of `ErrorData`. */
const [NO_CHESTS, NO_POINTS] = [422, 423];

/**
 * Sent as text in `stateFor`, so the numbers are part of the protocol.
 */
const State = { absent: 0, there: 1, fallen: 2 } as const;

class Realm extends MapEvent {
  protected readonly camp = HAVENS[0]!;
  protected override readonly havens = HAVENS;
  protected override readonly barrier = 0;
  /**
   * `points` can still be exchanged, `spent` is the total already exchanged and sets the rate,
   * `honour` is what that has brought.
   */
  readonly #gains = new Map<Role, { points: number; spent: number; honour: number; chests: number }>();
  readonly #fallen = new Set<Lair>();
  #chests: Collectable[] = [];
  #stage = 0;
  #isLate = false;

  /**
   * Everything is sent away first, so that bosses of later stages are not there from the start.
   */
  protected override prepare(): void {
    this.#sendAway();
    this.#callStage();
    this.#fill();
  }
  override close(): void {
    this.#sendAway();
    for (const chest of this.#chests) this.map.remove(chest);
    super.close();
  }

  get #lairs(): Lair[] {
    const before = STAGES[this.#stage - 1]?.last ?? '';
    // Compared as text, which works because the ids are equally long. In stage 1, B630105 to
    // B630108 are above B630104 and not above B630108.
    return this.map.lairs.filter(({ row: { id } }) => id > before && id <= STAGES[this.#stage]!.last);
  }
  #sendAway(): void {
    for (const lair of this.map.lairs) lair.banish();
  }
  #callStage(): void {
    for (const lair of this.#lairs) lair.call();
  }
  #fill(): void {
    const row = rows('CollectData').find(({ id }) => id === CHEST)!;
    // Chests left over go first, or each refill would put new ones on top of them.
    for (const chest of this.#chests) this.map.remove(chest);
    this.#chests = row.mapPoints!.map(([x, y]) => {
      const chest = new Collectable(row);
      this.map.add(chest, { x: Number(x), y: Number(y) });
      return chest;
    });
  }

  /**
   * Opens an account at the first question and returns the stored object itself, so callers change
   * it in place.
   */
  accountOf(role: Role) {
    const gain = this.#gains.get(role) ?? { points: 0, spent: 0, honour: 0, chests: 0 };
    this.#gains.set(role, gain);
    return gain;
  }
  #earn(role: Role, points: number): void {
    this.accountOf(role).points += points;
    this.tell(role);
  }

  onFallen(boss: Monster): void {
    const lair = this.map.lairs.find((one) => one.boss === boss);
    if (!lair || !this.isRunning) return;
    this.#fallen.add(lair);
    // It comes back with the next event only.
    lair.isAbsent = true;
    const { points } = STAGES[this.#stage]!;
    // Whoever is in the list of harm earns: in the first stage 400, and the owner 800.
    for (const [role] of boss.harm) this.#earn(role, points * (role === boss.owner ? OWNER : 1));
    // The last stage is never left, so `STAGES[this.#stage]` stays defined. The lairs are still
    // those of the old stage here; after the increment `#callStage` reads the new ones.
    if (this.#stage + 1 < STAGES.length && this.#lairs.every((one) => this.#fallen.has(one))) {
      this.#stage++;
      this.#callStage();
    }
    this.tellAll();
  }

  openChest(role: Role): void {
    const gain = this.accountOf(role);
    if (gain.chests >= CHESTS) throw new Refusal(NO_CHESTS);
    // Room is asked for before anything is given or counted. The count rises before `#earn`, which
    // already sends the chests that remain.
    role.needRoom(LOOT, 1);
    role.earn([this.map.world.pick(LOOT)]);
    gain.chests++;
    this.#earn(role, CHEST_POINTS);
  }

  exchange(role: Role) {
    const gain = this.accountOf(role);
    if (!gain.points) throw new Refusal(NO_POINTS);
    let from = gain.spent;
    gain.spent += gain.points;
    let honour = 0;
    // Walks the total through the brackets. With 4000 spent and 12,000 points, the way from 4000
    // to 16,000 gives 1000 at 1, 10,000 at 0.5 and 1000 at 0.2: 6200 honour. A bracket already
    // passed gives 0, and `from` does not go back.
    for (const [limit, rate] of RATES) {
      const to = Math.min(limit, gain.spent);
      honour += Math.max(0, to - from) * rate;
      from = Math.max(from, to);
    }
    role.earn({ honour: Math.round(honour) });
    gain.points = 0;
    gain.honour += Math.round(honour);
    this.tell(role);
    return gain;
  }

  tell(role: Role): void {
    role.session?.push(MsgId.S2C_1568, this.stateFor(role));
  }
  stateFor(role: Role) {
    const { points, chests } = this.accountOf(role);
    const stateOf = (lair: Lair) =>
      this.#fallen.has(lair) ? State.fallen : lair.isAwake ? State.there : State.absent;
    const list = this.#lairs.map((lair) => ({ strValue: lair.row.id, strValue2: String(stateOf(lair)) }));
    return { time: this.left, counter: CHESTS - chests, score: points, list };
  }

  protected pulse(seconds: number): void {
    // Five minutes of 60,000 ms make 300, so new chests come at every multiple of 300 seconds.
    if (seconds % Math.round(this.minutes(REFILL) / 1000) === 0) this.#fill();
    if (this.#isLate || this.left > this.minutes(LATE)) return;
    // Set before the messages go out, so the warning is given once.
    this.#isLate = true;
    for (const player of this.map.players) {
      if (this.accountOf(player).points) player.session?.push(MsgId.S2C_103, { id: LAST_CALL });
    }
  }
  protected aim(soldier: Soldier): Spot {
    const awake = this.#lairs.filter(({ isAwake }) => isAwake);
    // Soldiers gather near the home of an awake boss; while none is awake they stay around their
    // own place.
    return this.map.near(awake.length ? this.map.world.pick(awake).home : soldier, 4);
  }
  override areEnemies(one: Role, other: Fighter): boolean {
    return other instanceof Monster ? other.isBoss : super.areEnemies(one, other);
  }
  override nearestEnemy(soldier: Soldier, steps: number): Fighter | null {
    // An awake boss within reach goes before whomever the general rule would choose.
    const boss = this.#lairs.find((lair) => lair.isAwake && distance(lair.boss, soldier) <= steps)?.boss;
    return boss ?? super.nearestEnemy(soldier, steps);
  }
  /** Nobody dies any more. What was not exchanged is lost; everything else they have already. */
  protected finish(): void {
    this.#sendAway();
    this.tellAll();
  }
  protected override gainOf(player: Role): string {
    const { points, honour } = this.accountOf(player);
    return `本场共兑换${honour}荣誉${points ? `，未兑换的${points}积分已清空` : ''}`;
  }
}
battlefields.set('hd_kfmijing', { mapId: MAP, Event: Realm, call: 28 });

whenFallen((boss) => {
  const event = eventOn(boss.map);
  // The hook hears of bosses on other maps too; they have another event or none and are passed
  // over.
  if (event instanceof Realm) event.onFallen(boss);
});

const realm = (role: Role) => eventFor(role, Realm);
yields.set(CHEST, (role) => realm(role).openChest(role));

const told = ({ points, honour }: ReturnType<Realm['accountOf']>) => ({
  intValue: points,
  intValue2: honour,
});

export default {
  1568: (_request, { role }) => realm(role).stateFor(role),
  1569: (_request, { role }) => told(realm(role).accountOf(role)),
  // The new state is pushed during the exchange, ahead of this answer, which shows 0 points and
  // the honour of the whole event.
  1570: (_request, { role }) => told(realm(role).exchange(role)),
} satisfies Replies;
