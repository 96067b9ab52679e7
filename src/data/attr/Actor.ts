import type { AttValue, NetData } from './NetData';

export interface AttChange {
  readonly newValue: AttValue;
  /** 0 when there was none. */
  readonly oldValue: AttValue;
}
/** What an update changed, by attribute id in ascending order. */
export type AttChanges = ReadonlyMap<number, AttChange>;

/** Anything that stands on the map, as far as the floor speaks to it. */
export interface Actor {
  readonly id: string;
  getData(): NetData;
  /** Stores a value and shows it. */
  setAttValue(id: number, value: AttValue): void;
  /** Shows a value that is stored already. */
  updateAttValue(id: number, newValue?: AttValue, oldValue?: AttValue): void;
  updateAttData(changes: AttChanges): void;
  addEffect(name: string, effectId: number, zIndex?: number, count?: number, time?: number): unknown;
  notifyRelive(): void;
}
