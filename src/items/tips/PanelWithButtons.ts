/*
 * Gives tooltips on the phone a row of buttons that act on the item shown. Subclasses call
 * `showButtons` when they have drawn the item; it turns on the buttons whose entry in `acts` fits
 * both `showBtnsType` and the item. Clicking a button closes the tooltip and runs its entry, while
 * a press elsewhere only closes it. Buttons are matched to `acts` by node name, so renaming a node
 * cuts it off from its action.
 */
import { ConfigManager } from '../../data/config/ConfigManager';
import { DataFileName } from '../../data/config/DataFileName';
import { ItemIndex } from '../../data/const/items';
import { DialogName } from '../../data/DialogName';
import { containsScreen, Node, type PointerInput } from '../../engine';
import { EventCenter } from '../../kit/EventCenter';
import { EventType } from '../../kit/EventType';
import type { ItemMsg } from '../../net/proto/messages';
import { PlatformManager } from '../../platform/PlatformManager';
import { BaseView } from '../../ui/BaseView';
import { LayerManager } from '../../ui/LayerManager';
import { TipsManager } from '../../ui/tips/TipsManager';
import { ItemManager } from '../ItemManager';
import type { Described } from './describe';

/** Whose item it is: one of the bag, one that is worn, one of the treasure store. */
const BAG = 1;
const WORN = 2;
const STORE = 3;

interface Act {
  readonly from: number;
  /**
   * When left out, the button suits every item from that source.
   */
  readonly suits?: (item: ItemMsg) => boolean;
  readonly do: (item: ItemMsg) => void;
}

/**
 * Such a piece can be identified but not worn, so `btnWear` and `btnIdentify` exclude each other.
 * An id without an equipment row does not count as unknown.
 */
const isUnknown = ({ id }: ItemMsg) => {
  const row = ItemManager.getEquipConfigById(id);
  return Number(row?.otherIndex?.[0]) === ItemIndex.xingxiuEquip && row?.quality === 0;
};
const windows = () => LayerManager.instance;

/** By the names of the buttons. */
const acts: Readonly<Record<string, Act>> = {
  btnUse: {
    from: BAG,
    suits: ({ id }) => ItemManager.isUsable(id),
    do: (item) => ItemManager.try2UseItem(item),
  },
  btnWear: { from: BAG, suits: (item) => !isUnknown(item), do: ItemManager.putOnEquip },
  btnDecompose: {
    from: BAG,
    suits: ({ id }) => !!ConfigManager.getData(DataFileName.DecomposeData, id),
    do: ({ id: itemId }) => windows().showDlg(DialogName.ComposeDlg, { tab: 1, itemId }),
  },
  btnIdentify: {
    from: BAG,
    suits: isUnknown,
    do: (itemInfo) => windows().showOrHideDlg(DialogName.XingXiuPopDlgUI, { type: 2, itemInfo }),
  },
  btnDrop: {
    from: BAG,
    // `currentIndexX` is the number of the container, not a column in the bag.
    do: ({ currentIndexX: posX, currentIndexY: posY, id: itemId, realId }) =>
      ItemManager.dropDelete({ posX, posY, itemId, realId }),
  },
  btnTakeOff: { from: WORN, do: ItemManager.takeOffEquip },
  btnTakeOut: {
    from: STORE,
    do: (item) => EventCenter.instance.emit(EventType.XUNBAO_QUCHUCANGKU, item),
  },
};

/** A tooltip which on the phone has buttons for what the player owns. A press beside these closes it. */
export abstract class PanelWithButtons extends BaseView<Described> {
  /**
   * 0 fits no entry of `acts`, so there are no buttons until this is set to one of the three
   * sources.
   */
  showBtnsType = 0;
  readonly #ui = this.refs({ btnNode: Node });

  override onLoad(): void {
    super.onLoad();
    if (!PlatformManager.isMobileGame) return;
    this.hear(EventType.MOUSE_DOWN_GLOBAL, (_uiPos, screenPos) => {
      // A press inside `btnNode` is left alone here, since `onClick` closes the tooltip itself and
      // still needs the item.
      if (this.node.activeInTree && !containsScreen(this.#ui.btnNode, screenPos)) this.#hide();
    });
  }

  protected showButtons(): void {
    const buttons = this.#ui.btnNode;
    const item = this.dataSource as ItemMsg;
    const isOwn = PlatformManager.isMobileGame && this.showBtnsType > 0 && !!item.realId;
    for (const button of buttons.children) {
      const act = acts[button.name];
      if (act) button.active = isOwn && act.from === this.showBtnsType && (act.suits?.(item) ?? true);
    }
    // Has to come after the loop: the row is hidden when none of its buttons is left on.
    buttons.active = isOwn && buttons.children.some(({ active }) => active);
  }

  onClick({ target }: PointerInput): void {
    // Read before closing, so that the action does not depend on what closing does to
    // `dataSource`.
    const item = this.dataSource as ItemMsg;
    this.#hide();
    acts[target.name]?.do(item);
  }

  #hide(): void {
    // Each panel lies in a holder that has its window's name.
    TipsManager.unShowTips(null, this.node.parent?.name);
  }
}
