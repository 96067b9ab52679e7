import { row } from '../tables';
import { GameMap } from './GameMap';
import type { Spot } from './Ground';
import type { Role } from './Role';
import { settle } from './settle';
import { Timers } from './Timers';

/** Milliseconds between two steps. */
export const TICK = 50;
/** Where whoever would stand nowhere wakes up. */
const HOME = '1001';

/** All maps, and their one clock. It moves only by `step`, and the same steps lead to the same world. */
export class World {
  /** Milliseconds since the beginning. */
  now = 0;
  readonly #maps = new Map<string, GameMap>();
  #seed = 1;
  readonly #later = new Timers();

  /** A whole number below the limit. */
  random(limit: number): number {
    this.#seed = (this.#seed * 48_271) % 0x7fff_ffff;
    return this.#seed % limit;
  }

  pick<T>(list: readonly T[]): T {
    return list[this.random(list.length)]!;
  }

  /** Made and settled when it is first asked for. Undefined when there is none. */
  map(id: string): GameMap | undefined {
    const known = this.#maps.get(id);
    const data = known ? undefined : row('MapData', id);
    if (!data) return known;
    const map = new GameMap(this, data);
    this.#maps.set(id, map);
    settle(map);
    return map;
  }

  /** Those that somebody has been on. */
  get maps(): Iterable<GameMap> {
    return this.#maps.values();
  }

  /** Takes a player to a map: to a place on it, or to where those arrive who come from his last one. */
  enter(role: Role, mapId: string, place?: Spot): void {
    const map = this.map(mapId) ?? this.map(HOME)!;
    role.map?.remove(role);
    role.map?.guests.delete(role);
    map.add(role, place ?? map.entrance(role.main.mapId));
    role.main.mapId = map.id;
  }

  /** In so many milliseconds. */
  after(ms: number, run: () => void): void {
    this.#later.add(this.now + ms, run);
  }

  /** A fault on one map is thrown when all others have moved, too. */
  step(ms = TICK): void {
    this.now += ms;
    this.#later.pass(this.now);
    const faults: unknown[] = [];
    for (const map of this.#maps.values()) {
      try {
        map.step();
      } catch (error) {
        faults.push(error);
      }
    }
    if (faults.length) throw faults[0];
  }
}
