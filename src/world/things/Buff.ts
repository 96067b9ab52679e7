import type { DataFileName } from '../../data/config/DataFileName';
import type { RowOf } from '../../data/config/rows';

/** A buff that an actor has. The server ends it; the times are for display. */
export interface Buff {
  readonly uuid: string;
  model: RowOf<typeof DataFileName.BuffData> | null;
  /** Layers. */
  count: number;
  counter: number;
  /** Milliseconds, as are all times here. */
  lastTime: number;
  addTime: number;
  buffEnd: number;
  lock: number;
  lockEnd: number;
}
