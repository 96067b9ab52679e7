/** The tower of six floors: whoever has killed enough goes up, and on top there are three titles to fight for. */
import { MsgId } from '#src/net/proto/MsgId';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { row, rows } from '../tables';
import { perDay, perWorld, type Role, type World } from '../world';
import { battlefields, eventOn } from '../world/battlefields';
import { Collectable } from '../world/Collectable';
import type { GameMap } from '../world/GameMap';
import type { Spot } from '../world/Ground';
import type { Side } from '../world/Soldier';
import { yields } from './gathering';
import { standing } from './guild';
import { eventFor, MapEvent } from './MapEvent';
import { travel } from './maps';
import { announce } from './people';
import { addTitle, dropTitle } from './wardrobe';

/**
 * The order is that of the climb: a floor's number, its next floor, its kills and its honour all
 * come from the position in this list.
 */
const FLOORS = ['6071', '6072', '6073', '6074', '6075', '6076'];
const TOP = FLOORS.length;
/** Kills that each floor asks for, and honour that it brings every so many seconds. */
const KILLS = [1, 2, 2, 3, 3, 0];
const HONOUR = [20, 30, 40, 50, 60, 80];
const PACE = 10;
/** Minutes between two settlements. */
const SETTLEMENT = 4;
/**
 * Free titles are given in this order, and the same order pairs them with the leaders of the
 * standing guilds before there are other champions.
 */
const TITLES = ['ldlh02', 'ldlh03', 'ldlh01'];
/** The statue of the god of war, and what it gives to each once a day. */
const [STATUE, BLESSING] = ['6071101', 1000];
const visits = perDay(() => ({ isBlessed: false }));
/** Rows of `ErrorData` and of `MsgData`. */
const [FAILED, FROM_BELOW, TAKEN] = [1, 421, 164];
const [CORONATION, NOBODY] = [30, 45];

const Mode = { climb: 0, titles: 1 } as const;

/** Everybody for himself. */
class Floor extends MapEvent {
  protected readonly camp = { x: 26, y: 43 };
  protected override readonly havens = [this.camp];
  /**
   * Belongs to this floor alone, as each floor is its own event; kills made below do not count
   * further up.
   */
  readonly #kills = new Map<Role, number>();
  readonly #holders = new Map<string, Role>();
  /** Of each player, on all floors. */
  readonly #honour: Map<Role, number>;

  constructor(
    map: GameMap,
    length: number,
    readonly first: Floor | null = null,
  ) {
    super(map, length);
    // All floors write into the map of the first one, so a player's sum goes on growing as he
    // climbs.
    this.#honour = first ? first.#honour : new Map();
  }

  get #number(): number {
    // Counts from 1: '6071' gives 1. Hence `number - 1` finds this floor's entry in `KILLS` and
    // `HONOUR`, while `FLOORS[number]` is already the floor above.
    return FLOORS.indexOf(this.map.id) + 1;
  }
  get #period(): number {
    // Whole seconds, because `pulse` tests for a remainder of exactly zero.
    return Math.round(this.minutes(SETTLEMENT) / 1000);
  }

  protected override prepare(): void {
    // The lowest floor opens the other five and hands itself to them as `first`. They stop here,
    // so they neither open floors again nor raise a statue.
    if (this.first) return;
    const { world } = this.map;
    for (const id of FLOORS.slice(1)) new Floor(world.map(id)!, this.length, this).open();
    this.#raiseStatue();
  }
  /** It stays, whoever has been there. */
  #raiseStatue(): void {
    const kind = rows('CollectData').find(({ id }) => id === STATUE)!;
    const [x, y] = kind.mapPoints![0]!.map(Number) as [number, number];
    const statue = new Collectable(kind);
    // Puts up a new statue in place of the one that went, but only while this event is still the
    // one on the map; afterwards nothing comes back.
    statue.onGone = () => eventOn(this.map) === this && this.#raiseStatue();
    this.map.add(statue, { x, y });
  }
  override close(): void {
    super.close();
    for (const actor of this.map.actors.values()) if (actor instanceof Collectable) this.map.remove(actor);
  }

  override sideOf({ id, main }: Role): Side {
    // The side is the player's own id, so no two players share one.
    return { id, name: main.name };
  }
  override admit(role: Role): void {
    if (this.first) throw new Refusal(FROM_BELOW);
    super.admit(role);
  }

  tell(role: Role): void {
    role.session?.push(MsgId.S2C_1553, this.stateFor(role));
  }
  stateFor(role: Role) {
    const number = this.#number;
    const isTop = number === TOP;
    return {
      time: this.left,
      readyTime: this.untilStart,
      leaveTime: isTop ? 0 : this.untilStart + 1000 * (this.#period - (this.#seconds % this.#period)),
      type: isTop ? Mode.titles : Mode.climb,
      layer: number,
      count: this.fighters.length,
      killCount: this.#kills.get(role) ?? 0,
      maxKillCount: KILLS[number - 1]!,
      score: HONOUR[number - 1]!,
      sumScore: this.#honour.get(role) ?? 0,
      titleList: isTop
        ? TITLES.map((title) => {
            const holder = this.#holders.get(title);
            return { strValue: holder?.main.name ?? '', strValue2: holder?.id ?? '', strValue3: title };
          })
        : [],
    };
  }
  holderOf(title: string): Role | undefined {
    return this.#holders.get(title);
  }
  override titleOf(role: Role): string {
    return [...this.#holders].find(([, holder]) => holder === role)?.[0] ?? '';
  }

  #seconds = 0;
  protected pulse(seconds: number): void {
    // Stored before anybody is told, because `stateFor` works out `leaveTime` from it.
    this.#seconds = seconds;
    const { falls } = this;
    for (const { killer } of falls) this.#kills.set(killer, (this.#kills.get(killer) ?? 0) + 1);
    // Titles change hands before `tellAll`, so that the news of a fall already names the new
    // holder.
    if (this.#number === TOP) this.#contest(falls);
    if (seconds % PACE === 0) {
      for (const player of this.map.players) {
        const honour = HONOUR[this.#number - 1]!;
        player.earn({ honour });
        this.#honour.set(player, (this.#honour.get(player) ?? 0) + honour);
      }
    }
    if (falls.length || seconds % PACE === 0) this.tellAll();
    // Comes last: when both fall on the same second, players get the honour of the floor they are
    // about to leave, and the kills of this second still count for going up.
    if (seconds % this.#period === 0) this.#settle();
  }

  #settle(): void {
    const next = FLOORS[this.#number];
    if (!next) return;
    // Goes through a copy, since `travel` takes players off this map during the loop.
    for (const player of [...this.map.players]) {
      // Whoever is dead or short of kills stays and keeps his count for the next settlement. The
      // fourth floor, for example, asks for 3.
      if (player.isDead || (this.#kills.get(player) ?? 0) < KILLS[this.#number - 1]!) continue;
      this.#kills.delete(player);
      travel(player, next);
    }
    this.tellAll();
  }

  /** A title goes to whoever strikes down its holder; one that nobody here has, to the next who kills. */
  #contest(falls: MapEvent['falls']): void {
    // An award enters the title again at the end of the map, so this loop meets it once more; a
    // new holder who is alive and on this floor passes the check and keeps it.
    for (const [title, holder] of this.#holders) {
      const killer = falls.find(({ fallen }) => fallen === holder)?.killer;
      if (holder.map === this.map && !holder.isDead) continue;
      this.#holders.delete(title);
      if (killer) this.#award(title, killer);
    }
    for (const { killer } of falls) {
      // Looked up anew for each fall, as the award before may have taken the title. If the killer
      // already has one, it stays free for the next killer.
      const free = TITLES.find((title) => !this.#isHeld(title));
      if (free) this.#award(free, killer);
    }
  }
  #isHeld(title: string): boolean {
    const holder = this.#holders.get(title);
    // A holder who is not among the actors here still blocks his title while `isAwaited` is true.
    return !!holder && (this.map.actors.has(holder.id) || holder.isAwaited);
  }
  #award(title: string, role: Role): void {
    const hasOne = [...this.#holders.values()].includes(role);
    // One title for each player, and none for the dead; otherwise the title simply stays without a
    // holder.
    if (!hasOne && !role.isDead) this.#holders.set(title, role);
  }

  protected override gainOf(player: Role): string {
    return `本场共得${this.#honour.get(player) ?? 0}荣誉`;
  }
  protected override isGone(player: Role): boolean {
    // For any player just one floor says yes: the one he is on, or the first when he is on none of
    // them. So somebody who climbed from the second to the third floor is not counted by the
    // second.
    return player.map === this.map || (!this.first && !FLOORS.includes(player.map.id));
  }

  protected aim(): Spot {
    return this.map.near({ x: 26, y: 24 }, 9);
  }

  /** The first floor speaks for all: nobody may have come to the top. */
  protected finish(): void {
    // The upper floors leave the end to the first. It reads the holders from the event on the top
    // map, so that event must still be there.
    if (this.first) return;
    const { world } = this.map;
    const top = eventOn(world.map(FLOORS.at(-1)!)!) as Floor;
    if (!top.#holders.size) for (const id of FLOORS) (eventOn(world.map(id)!) as Floor).call(NOBODY);
    for (const [title, holder] of top.#holders) {
      const before = champions(world).get(title);
      // The old champion loses the title before the new one gets it. In the other order somebody
      // who defends his title would end up without it.
      if (before) dropTitle(before, title);
      addTitle(holder, title);
      champions(world).set(title, holder);
      announce(world, CORONATION, holder.main.name, row('TitleData', title)!.name);
    }
  }
}
battlefields.set('hd020', { mapId: FLOORS[0]!, floors: FLOORS.slice(1), Event: Floor, call: 29 });

/** Who has the titles from one event to the next. */
const champions = perWorld(
  (world: World) => new Map(standing(world).map(({ leader }, i) => [TITLES[i]!, leader] as const)),
);

const floor = (role: Role) => eventFor(role, Floor);
yields.set(STATUE, (role) => {
  const visit = visits(role);
  if (visit.isBlessed) throw new Refusal(TAKEN);
  // Marked before the honour is given, so a second visit on the same day ends in the refusal
  // above.
  visit.isBlessed = true;
  role.earn({ honour: BLESSING });
});

export default {
  1551: (_request, { role }) => ({
    list: [...champions(role.map.world)].map(([titleId, holder]) => ({
      ...(holder.show()[1] as object),
      titleId,
    })),
  }),

  1552: ({ strValue: title }, { role }) => {
    const holder = floor(role).holderOf(title);
    if (!holder) throw new Refusal(FAILED);
    return { intValue: holder.x, intValue2: holder.y };
  },

  1553: (_request, { role }) => floor(role).stateFor(role),
} satisfies Replies;
