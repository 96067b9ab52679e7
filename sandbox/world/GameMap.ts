import type { RowOf } from '#src/data/config/rows/index';
import type { ReplyValues } from '#src/net/MessageProto';
import { MsgId } from '#src/net/proto/MsgId';
import { reply } from '../codec';
import { rows } from '../tables';
import type { Actor } from './Actor';
import { Fighter } from './Fighter';
import { distance, Ground, type Spot } from './Ground';
import type { Lair } from './Lair';
import { Role } from './Role';
import type { World } from './World';

/** Cells from which on one sees nothing. A wide screen shows 14 to each side, and more at the map's edge. */
const SIGHT = 20;
/** On maps of events many arrive at once: they spread over so many cells. */
const CROWD = 2;

/** The messages that tell of what comes into view, each with its list. */
const news = {
  23: (playerList: object[]) => ({ playerList }),
  24: (monsterMsgList: object[]) => ({ monsterMsgList }),
  25: (itemList: object[]) => ({ itemList }),
  27: (trapList: object[]) => ({ trapList }),
  28: (petList: object[]) => ({ petList }),
  // Only with this result clients ask whose drops they are.
  301: (list: object[]) => ({ list, result: 1 }),
};

/** What goes on all the time on the maps with this tracker: once a second, whether somebody is there or not. */
export const everySecond = new Map<string, (map: GameMap) => void>();

/** A map and all that is on it. */
export class GameMap {
  readonly ground: Ground;
  readonly actors = new Map<string, Actor>();
  /** Those with somebody in front of the screen. */
  readonly players = new Set<Role>();
  /** Those whose place is here, also while they are out of the game. */
  readonly guests = new Set<Role>();
  readonly lairs: Lair[] = [];
  /** Where an event lets travellers arrive. */
  havens: readonly Spot[] = [];
  #nextSecond = 0;

  constructor(
    readonly world: World,
    readonly row: RowOf<'MapData'>,
  ) {
    this.ground = Ground.ofMap(row.resId);
  }

  get id(): string {
    return this.row.id;
  }

  /** Puts it on the free cell that is nearest. */
  add(actor: Actor, at: Spot): void {
    const { x, y } = this.ground.nearest(at);
    Object.assign(actor, { map: this, x, y });
    this.actors.set(actor.id, actor);
    if (!(actor instanceof Role)) return;
    if (actor.isPlayed) this.guests.add(actor);
    if (actor.session) this.players.add(actor);
    if (!actor.pet) return;
    // Those who have seen it elsewhere are told.
    this.remove(actor.pet);
    this.add(actor.pet, actor);
  }

  /** Those who see it are told that it has left, or what else has become of it. */
  remove(actor: Actor, frame = reply(MsgId.S2C_189, { strValue: actor.id })): void {
    if (!this.actors.delete(actor.id)) return;
    actor.tell(frame);
    for (const { seen } of this.players) seen.delete(actor);
    if (actor instanceof Role) {
      actor.seen.clear();
      if (actor.pet) this.remove(actor.pet);
      this.players.delete(actor);
    }
    actor.onGone();
  }

  /** An unasked message, to all who play here. */
  push<Id extends number>(id: Id, values: ReplyValues<Id>): void {
    for (const { session } of this.players) session?.push(id, values);
  }

  /** Some free cell nearby, in the open if there is one. */
  near(place: Spot, steps: number): Spot {
    const cells = this.ground.around(place, steps);
    const open = cells.filter((cell) => !this.ground.isHidden(cell));
    return this.world.pick(open.length ? open : cells);
  }

  /** Where travellers arrive: before the way back, else by the first of the people or the first passage. */
  entrance(from = ''): Spot {
    if (this.havens.length) return this.near(this.world.pick(this.havens), CROWD);
    const isHere = ({ mapId }: { mapId: string }) => mapId === this.id;
    const passages = rows('MapTransferData').filter(isHere);
    const back = passages.filter(({ targetId }) => targetId === from);
    const people = rows('NpcData').filter(isHere);
    const { columns, rows: height } = this.ground.grid;
    const [{ x, y }] = [
      ...back.map(({ currX: x, currY: y }) => ({ x, y })),
      ...people.map(({ initX: x, initY: y }) => ({ x, y })),
      ...passages.map(({ currX: x, currY: y }) => ({ x, y })),
      { x: columns >> 1, y: height >> 1 },
    ] as [Spot];
    // On the side on which the map goes on.
    const door = { x: x < columns / 2 ? x + 2 : x - 2, y };
    return this.row.isSpecial ? this.near(door, CROWD) : door;
  }

  step(): void {
    const { now } = this.world;
    if (now >= this.#nextSecond) {
      this.#nextSecond = now + 1000;
      everySecond.get(this.row.trackId)?.(this);
    }
    // First: whoever has just come gets to know who strikes him.
    for (const player of this.players) this.#lookAround(player);
    for (const actor of this.actors.values()) {
      if (actor instanceof Fighter) actor.endure();
      actor.act();
    }
  }

  /** Tells a player who has left his view and who has come into it. */
  #lookAround(player: Role): void {
    const { seen, session } = player;
    const isSeen = (actor: Actor) => actor !== player && distance(player, actor) <= SIGHT;

    const gone = [...seen].filter((actor) => !isSeen(actor));
    for (const actor of gone) seen.delete(actor);
    if (gone.length) session?.push(MsgId.S2C_194, { list: gone.map(({ id }) => id) });

    const come = new Map<keyof typeof news, object[]>();
    for (const actor of this.actors.values()) {
      if (seen.has(actor) || !isSeen(actor)) continue;
      seen.add(actor);
      const [id, entry] = actor.show();
      come.set(id, [...(come.get(id) ?? []), entry]);
    }
    for (const [id, list] of come) session?.push(id, news[id](list));
  }
}
