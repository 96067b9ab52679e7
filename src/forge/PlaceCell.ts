import { Label, Node } from '../engine';
import type { ItemMsg } from '../net/proto/messages';
import { PlatformManager } from '../platform/PlatformManager';
import { ItemCell } from '../ui/ItemCell';
import { MyComponent } from '../ui/MyComponent';

interface PlaceLook {
  readonly hint: string;
  readonly item: ItemMsg | null;
  /** In the upper corner, and on the badge below. */
  readonly mark: string;
  readonly badge: string;
  readonly isReady: boolean;
  readonly isChosen: boolean;
}

/** A place on a page of the forge: what is worn there, and how far the place has grown. */
export class PlaceCell extends MyComponent {
  readonly #ui = this.refs({
    item: ItemCell,
    txtHint: Label,
    txtLv: Label,
    badge: Node,
    'badge/txt': Label,
    chosen: Node,
    redpoint: Node,
  });

  show({ hint, item, mark, badge, isReady, isChosen }: PlaceLook): void {
    const ui = this.#ui;
    ui.item.node.active = !!item;
    // A finger chooses the place; what lies there tells of itself on the anvil.
    ui.item.init(item, { isAuto: !PlatformManager.isMobileGame, showBinded: false });
    ui.txtHint.string = item ? '' : hint;
    ui.txtLv.string = mark;
    ui.badge.active = badge !== '';
    ui['badge/txt'].string = badge;
    ui.redpoint.active = isReady;
    ui.chosen.active = isChosen;
  }
}
