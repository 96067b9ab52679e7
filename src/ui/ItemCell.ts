import { itemIcon, itemRow } from '../data/itemRows';
import { Label, Sprite } from '../engine';
import { BaseView } from './BaseView';

interface ItemCount {
  readonly id: string;
  readonly count: number;
}

/** An item as players know it: its picture in the frame of its quality, and how many there are. */
export class ItemCell extends BaseView<ItemCount> {
  static override type = 'ItemCell';
  readonly #ui = this.refs({ bg: Sprite, icon: Sprite, txtNum: Label });

  init({ id, count }: ItemCount): void {
    const { bg, icon, txtNum } = this.#ui;
    bg.frame = `common/cell-${itemRow(id)?.quality ?? 0}`;
    txtNum.string = count > 1 ? count : '';
    this.loadRemoteImg(itemIcon(id), icon);
  }

  /** Back in the pool it keeps no picture. */
  unuse(): void {
    this.loadTextureEnd('', null, this.#ui.icon, null);
  }
}
