/*
 * Opens the panel that fits an item inside a window and listens to presses anywhere. refresh picks
 * the panel and, once it has arrived, notes which of its nodes counts as its area. Later presses
 * are measured against that area, and one outside it closes the window.
 */
import { DialogName } from '../../data/DialogName';
import { containsScreen, type Node, type Point } from '../../engine';
import { EventProxy } from '../../kit/EventProxy';
import { EventType } from '../../kit/EventType';
import { PlatformManager } from '../../platform/PlatformManager';
import { BaseDialog } from '../BaseDialog';
import { touchScale } from '../TouchSize';
import { itemPanel } from './itemPanel';

/** An item's panel as a window. A press beside it closes it. */
export class TipsDlg extends BaseDialog {
  #area: Node | null = null;

  override onLoad(): void {
    super.onLoad();
    EventProxy.create(this.node).addEvent(EventType.MOUSE_DOWN_GLOBAL, this.#onPress, this);
  }

  override refresh(item: { readonly id: string } | null): void {
    const name = item && itemPanel(item.id, true);
    // No item, or an unknown one: the window closes itself again.
    if (!name) {
      this.onClickCloseBtn();
      return;
    }
    this.showSubView(name, this.node, 1, item, ({ uiPane }) => {
      if (PlatformManager.isMobileGame) this.#enlarge(uiPane!.node);
      this.#area = uiPane!.node.getChild(name === DialogName.ItemTips ? 'node' : 'boxContent');
    });
  }

  #enlarge(panel: Node): void {
    const grow = () => {
      this.node.scale = touchScale(1.5, panel.width, panel.height);
    };
    // The panel may change its size later, so the scale is worked out anew each time.
    panel.on('size-changed', grow, this);
    grow();
  }

  #onPress(_uiPos: Point, screenPos: Point): void {
    // Without its panel, which may have failed to load, the window would only cover the game.
    const isBeside = this.#area ? !containsScreen(this.#area, screenPos) : !this._subViewMap.size;
    if (isBeside) this.onClickCloseBtn();
  }
}
