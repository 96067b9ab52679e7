import type { MapEvent } from '../game/MapEvent';
import type { GameMap } from './GameMap';

type Kind = new (map: GameMap, length: number) => MapEvent;
interface Battlefield {
  readonly mapId: string;
  readonly Event: Kind;
  /** Maps on which it goes on. */
  readonly floors?: readonly string[];
  /** The row of `MsgData` that calls everybody there. */
  readonly call: number;
}
/** `subType` of what an event puts on its map to be gathered. */
export const OF_EVENT = 99_301;

/** What is fought out on a map, and where, by the row of `ActivityData`. */
export const battlefields = new Map<string, Battlefield>();

/** The row of `ActivityData` of what is fought out on a map. */
export const eventOf = (map: string): string | undefined =>
  [...battlefields].find(([, { mapId, floors }]) => mapId === map || floors?.includes(map))?.[0];

export const current = new WeakMap<GameMap, MapEvent>();
/** What takes place on a map just now. */
export const eventOn = (map: GameMap): MapEvent | undefined => current.get(map);
