import { NET_ATT } from '#src/data/attr/NetAtt';
import { MsgId } from '#src/net/proto/MsgId';
import { Cell } from '#src/world/map/grid';
import { Refusal } from '../Refusal';
import { row } from '../tables';
import { REST } from '../world/Bot';
import { current, eventOf, eventOn } from '../world/battlefields';
import type { Fighter } from '../world/Fighter';
import type { GameMap } from '../world/GameMap';
import { distance, type Spot } from '../world/Ground';
import { Role } from '../world/Role';
import { type Side, Soldier } from '../world/Soldier';
import { report } from './battles';
import { award, type Prize } from './mail';
import { goHome } from './maps';

const SECOND = 1000;
const MINUTE = 60 * SECOND;
/** So long such events last elsewhere: what their rules count in minutes shrinks with a shorter one. */
const USUAL = 45 * MINUTE;
/** In the camp, before the barrier falls. */
const READY = 60 * SECOND;
/** Afterwards, before the players are taken home. */
const FAREWELL = 10 * SECOND;
/** The side of all by then. */
const TRUCE = 'truce';
/** Guilds that always come, with so many soldiers; whoever else comes has some at his side. */
const HOUSES: readonly Side[] = [
  { id: '凌霄阁', name: '凌霄阁' },
  { id: '血煞盟', name: '血煞盟' },
];
const [TROOP, ESCORT] = [9, 5];

/** Minutes of the rules that one must have been here for a prize. */
const ATTENDANCE = 5;

/** A row of `MsgData`. */
const OVER = 34;
/** Rows of `ErrorData`. */
const [NO_GUILD, ENDED] = [906, 3001];

const guildSide = ({ main }: Role): Side | null => (main.bpId ? { id: main.bpId, name: main.bpName } : null);

/**
 * An event on a map: sides gather in a camp, a barrier falls, they fight, and the end brings rewards. What they fight for
 * is a class of its own in a feature's file, which counts in `pulse`, tells the players and rewards them in `finish`. The
 * file names its battlefield: `battlefields.set('hd006', { mapId: '6022', Event: Siege, call: 21 })`.
 */
export abstract class MapEvent {
  /** By the clock of the world. */
  begins = 0;
  ends: number;
  isRunning = false;
  /** Where all arrive and come back to life. */
  protected abstract readonly camp: Spot;
  /** Where they do so, unless the steward of the camp stands there. */
  protected readonly havens: readonly Spot[] = [];
  /** Which ways are closed before it begins; 0: it begins at once. */
  protected readonly barrier: number = Cell.Barrier1;
  /** Milliseconds that each player has been here. */
  readonly #stays = new Map<Role, number>();
  readonly #soldiers: Soldier[] = [];
  #seconds = 0;

  constructor(
    readonly map: GameMap,
    public length: number,
  ) {
    this.ends = map.world.now + length;
  }

  /** What players get to know at once, and whoever comes later. */
  abstract tell(role: Role): void;
  /** Every second while it runs. */
  protected abstract pulse(seconds: number): void;
  /** It is over: says who has won, and rewards whoever deserves it. */
  protected abstract finish(): void;
  /** Where a soldier goes when he sees no enemy. */
  protected abstract aim(soldier: Soldier): Spot;

  /** Puts on the map what there is to fight for. */
  protected prepare(): void {}

  // ---- its course ----

  open(): void {
    eventOn(this.map)?.close();
    current.set(this.map, this);
    this.map.ground.barrier = this.barrier;
    this.map.havens = this.havens;
    this.begins = this.map.world.now + (this.barrier && Math.min(READY, this.length / 4));
    for (const house of HOUSES) this.#muster(house, TROOP);
    this.prepare();
    this.#beat();
  }

  #beat(): void {
    const { map, begins, ends } = this;
    const { world } = map;
    if (current.get(map) !== this) return;
    for (const player of map.players) this.#attend(player);
    if (!this.isRunning && world.now >= begins) {
      this.isRunning = true;
      map.ground.barrier = 0;
      this.tellAll();
    }
    if (world.now >= ends) {
      this.isRunning = false;
      // What players have won stays theirs until some have fought for it again.
      if (this.#stays.size) this.finish();
      for (const fighter of map.actors.values()) {
        if (fighter instanceof Role) fighter.set(NET_ATT.net_group, TRUCE);
      }
      this.#tellGains();
      world.after(FAREWELL, () => this.close());
      return;
    }
    if (this.isRunning) this.pulse(++this.#seconds);
    world.after(SECOND, () => this.#beat());
  }

  /** Whoever has taken part learns what it has brought him, or why nothing. */
  #tellGains(): void {
    for (const player of this.#stays.keys()) {
      const gain = this.gainOf(player);
      if (this.map.players.has(player)) {
        player.session!.push(MsgId.S2C_103, { id: OVER, strs: [this.name, gain, `${FAREWELL / SECOND}`] });
      } else if (this.isGone(player)) report(player, this.name, gain);
    }
  }
  /** Not only to another floor. */
  protected isGone(_player: Role): boolean {
    return true;
  }

  /** Everybody goes home, also who is out of the game. */
  close(): void {
    const { map } = this;
    if (current.get(map) !== this) return;
    current.delete(map);
    map.ground.barrier = 0;
    map.havens = [];
    for (const soldier of this.#soldiers) map.remove(soldier);
    for (const player of [...map.guests]) goHome(player);
  }

  /** As players know it. */
  get name(): string {
    return row('ActivityData', eventOf(this.map.id)!)!.name;
  }
  get left(): number {
    return Math.max(0, this.ends - this.map.world.now);
  }
  get untilStart(): number {
    return Math.max(0, this.begins - this.map.world.now);
  }
  /** What the rules call so many minutes. */
  minutes(count: number): number {
    return (count * MINUTE * this.length) / USUAL;
  }

  // ---- who takes part ----

  /** With whom somebody fights: his guild, where events know nothing else. */
  sideOf(role: Role): Side | null {
    return guildSide(role);
  }

  /** Refuses who may not take part. */
  admit(role: Role): void {
    if (!this.sideOf(role)) throw new Refusal(NO_GUILD);
  }

  /** He may have come just now, or changed his guild. */
  #attend(player: Role): void {
    if (!this.#stays.has(player)) for (const soldier of this.#soldiers) soldier.match(player);
    this.#stays.set(player, this.stayOf(player) + SECOND);
    player.set(NET_ATT.net_group, this.sideOf(player)?.id ?? '');
    for (const guild of this.guildsWith(player)) {
      if (!HOUSES.some(({ id }) => id === guild.id)) this.#muster(guild, ESCORT);
    }
  }

  /** Those that come because he does. */
  protected guildsWith(player: Role): Side[] {
    const guild = guildSide(player);
    return guild ? [guild] : [];
  }

  stayOf(role: Role): number {
    return this.#stays.get(role) ?? 0;
  }
  /** All players who have been here for long enough, or for at least so many minutes of the rules. */
  protected attendants(minutes = ATTENDANCE): Role[] {
    const least = this.minutes(minutes);
    return [...this.#stays].flatMap(([role, stay]) => (stay >= least ? role : []));
  }

  /** What those hear who have been here for long enough, and get nothing. */
  protected readonly noGain: string = '没有奖励';
  readonly #gains = new Map<Role, string>();
  /** By letters. */
  protected reward(player: Role, ...prizes: readonly Prize[]): void {
    this.#gains.set(player, award(player, this.name, ...prizes) ? '奖励已寄到邮箱' : '今日奖励已满');
  }
  protected gainOf(player: Role): string {
    const isEarly = this.stayOf(player) < this.minutes(ATTENDANCE);
    return this.#gains.get(player) ?? (isEarly ? '停留时间太短，没有奖励' : this.noGain);
  }

  #muster(guild: Side, count: number): void {
    const there = this.#soldiers.filter(({ main }) => main.bpId === guild.id).length;
    for (let i = there; i < count; i++) {
      const soldier = new Soldier(this, guild, this.camp, this.#soldiers.length);
      for (const player of this.#stays.keys()) soldier.match(player);
      this.#soldiers.push(soldier);
      this.map.add(soldier, this.map.near(this.camp, 5));
    }
  }

  /** Players and soldiers who are alive. */
  protected get fighters(): Role[] {
    return [...this.map.actors.values()].filter(
      (actor): actor is Role => actor instanceof Role && !actor.isDead,
    );
  }

  /** Who has been killed by whom since the last `pulse`. */
  protected get falls(): { fallen: Role; killer: Role }[] {
    const { actors, world } = this.map;
    return [...actors.values()].flatMap((fallen) => {
      const isNew = fallen instanceof Role && fallen.isDead && fallen.diedAt >= world.now - SECOND;
      return isNew && fallen.killer instanceof Role ? { fallen, killer: fallen.killer } : [];
    });
  }

  /** One that he bears here for as long as he keeps it. */
  titleOf(_role: Role): string {
    return '';
  }

  protected tellAll(): void {
    for (const player of this.map.players) this.tell(player);
  }

  /** A row of `MsgData`, to those who are here. */
  protected call(id: number, ...values: readonly (string | number)[]): void {
    this.map.push(MsgId.S2C_103, { id, strs: values.map(String) });
  }

  // ---- orders ----

  goalOf(soldier: Soldier): Spot {
    return this.isRunning ? this.aim(soldier) : this.map.near(this.camp, 5);
  }

  /** Milliseconds from a soldier's death until he is back. */
  absenceOf(_soldier: Soldier): number {
    return REST;
  }

  /** Enemies meet outside of the camp. */
  areEnemies(one: Role, other: Fighter): boolean {
    const { ground } = this.map;
    if (!(other instanceof Role) || !ground.isArena(one) || !ground.isArena(other)) return false;
    return this.sideOf(one)?.id !== this.sideOf(other)?.id;
  }

  nearestEnemy(soldier: Soldier, steps: number): Fighter | null {
    const near = [...this.map.actors.values()].filter(
      (actor): actor is Role =>
        actor instanceof Role &&
        !actor.isDead &&
        distance(actor, soldier) <= steps &&
        this.areEnemies(soldier, actor),
    );
    return near.sort((a, b) => distance(a, soldier) - distance(b, soldier))[0] ?? null;
  }
}

/** The event of this kind in which he takes part. Its windows may be open still when it is over. */
export function eventFor<E extends MapEvent>(role: Role, kind: abstract new (...args: never[]) => E): E {
  const event = eventOn(role.map);
  if (!(event instanceof kind)) throw new Refusal(ENDED);
  return event;
}
