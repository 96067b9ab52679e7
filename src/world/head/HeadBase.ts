import type { AttValue, NetData } from '../../data/attr/NetData';
import { MyComponent } from '../../ui/MyComponent';

/** The plate above an actor. It comes from a pool and goes back there. */
export abstract class HeadBase extends MyComponent<NetData> {
  _isSelected = false;

  get data(): NetData | null {
    return this.dataSource;
  }

  /** Every change of the actor comes here first. */
  updateAttValue(_id: number, _newValue?: AttValue | null, _oldValue?: AttValue | null): void {}

  setPos(x: number, y: number): void {
    this.node.setPosition(x, y);
  }

  doSelected(selected: boolean): void {
    this._isSelected = selected;
  }

  /** Back in the pool: the next actor may have the same record. */
  unuse(): void {
    this.dataSource = null;
    this._isSelected = false;
  }
}
