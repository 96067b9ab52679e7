import type { RowOf } from '#src/data/config/rows/index';
import { Actor, newId, type Shown } from './Actor';

/** Something that players gather. */
export class Collectable extends Actor {
  readonly id = newId();
  x = 0;
  y = 0;

  constructor(readonly row: RowOf<'CollectData'>) {
    super();
  }

  /** Milliseconds that it takes; 0 when it is taken at once by whoever stands on it. */
  get time(): number {
    return Number(this.row.chantTime?.[0] ?? 0);
  }

  show(): Shown {
    const { id, x, y, dir, row } = this;
    return [24, { id, templateId: row.id, x, y, dir, moveSpeed: 100, curHp: 1, maxHp: 1 }];
  }
}
