/*
 * Shows a small menu of actions for an item at a given point and runs the one that is chosen.
 * `showMenus` picks a fixed list by type and keeps the actions that suit the item, while
 * `showMenusLieMing` takes ready actions; both hand captions and callbacks to the single instance.
 * That instance registers itself in `onLoad`, and until then a call only logs an error. Opening
 * fills and places the entries, and a click hides the menu before its action runs.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { ItemIndex } from '../data/const/items';
import { DialogName } from '../data/DialogName';
import { clone, containsScreen, isValid, Label, Node, type Point, screen } from '../engine';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { MyLog } from '../kit/MyLog';
import type { ItemMsg } from '../net/proto/messages';
import { LayerManager } from '../ui/LayerManager';
import { MyComponent } from '../ui/MyComponent';
import { UiUtils } from '../ui/UiUtils';
import { ItemManager } from './ItemManager';

interface Act {
  readonly text: string;
  /** Whether it applies to the item. */
  readonly suits?: (item: ItemMsg) => boolean;
  readonly do: (item: ItemMsg) => void;
}

const windows = () => LayerManager.instance;
const rowOf = ({ id }: ItemMsg) => ItemManager.getCfgById(id);

const use: Act = {
  text: '使用',
  suits: ({ id }) => ItemManager.isUsable(id),
  do: (item) => ItemManager.try2UseItem(item),
};
const split: Act = {
  text: '拆分',
  // Only a count of exactly 1 hides the entry.
  suits: ({ count }) => count !== 1,
  do: (item) => windows().showDlg(DialogName.ItemSplitDlg, item),
};
const drop: Act = {
  text: '丢弃',
  do: ({ id: itemId, realId, currentIndexX: posX, currentIndexY: posY }) =>
    ItemManager.dropDelete({ posX, posY, itemId, realId }),
};
/**
 * Unlike the arrow functions above, this reads ItemManager while the module loads, so that class
 * must be ready by then. The same holds for `takeOff`.
 */
const wear: Act = { text: '穿戴', do: ItemManager.putOnEquip };
const decompose: Act = {
  text: '分解',
  suits: ({ id }) => !!ConfigManager.getData(DataFileName.DecomposeData, id),
  do: ({ id: itemId }) => windows().showDlg(DialogName.ComposeDlg, { tab: 1, itemId }),
};
const takeOff: Act = { text: '卸下', do: ItemManager.takeOffEquip };
const identify: Act = {
  text: '鉴定',
  // `otherIndex` is looked for first because not every row has it. Without a row or a container
  // the number is NaN, which equals nothing, so the entry is left out.
  suits(item) {
    const row = rowOf(item);
    const containers: readonly unknown[] = (row && 'otherIndex' in row && row.otherIndex) || [];
    return Number(containers[0]) === ItemIndex.xingxiuEquip && row?.quality === 0;
  },
  do: (itemInfo) => windows().showOrHideDlg(DialogName.XingXiuPopDlgUI, { type: 2, itemInfo }),
};
const takeOut: Act = {
  text: '取出',
  do: (item) => EventCenter.instance.emit(EventType.XUNBAO_QUCHUCANGKU, item),
};

/** For a thing in the bag, equipment in the bag, what is worn, and a find in the treasure store. */
const menus = [[use, split, drop], [wear, drop, decompose, identify], [takeOff], [takeOut]] as const;

export interface MenuAction {
  /** The caption. */
  readonly type: string;
  /**
   * Without `clickUse` the entry still shows, and choosing it just closes the menu.
   */
  readonly params: { readonly clickUse?: () => void };
}

interface MenuOptions {
  readonly type: number;
  /** In world space. */
  readonly pos: Point;
  readonly itemInfo: ItemMsg;
  readonly parentNode: Node;
}

/** What can be done with an item, beside the pointer. There is one in the game, above all windows. */
export class ItemMenusDlg extends MyComponent {
  static _instance: ItemMenusDlg | null = null;
  readonly #ui = this.refs({ layout: Node, entries: Node });
  #opener: Node | null = null;
  /**
   * In the order of the entries: the action at index 2 belongs to the third entry.
   */
  #acts: readonly (() => void)[] = [];

  static showMenus(options: MenuOptions): void {
    const { type, pos, itemInfo, parentNode } = options;
    // `type` is an index into `menus`, 0 to 3; any other number finds no list and ends here.
    if (!menus[type] || !pos || !itemInfo || !parentNode)
      MyLog.error('ItemMenusDlg error params ==', options);
    else {
      // The fallback applies only to actions without `suits`; a false from `suits` stays false.
      const acts = menus[type].filter((act: Act) => act.suits?.(itemInfo) ?? true);
      const rows = acts.map((act) => ({ text: act.text, act: () => act.do(itemInfo) }));
      ItemMenusDlg.#show(rows, pos, parentNode);
    }
  }

  /** With the caller's own actions. */
  static showMenusLieMing(options: { pos: Point; actions: readonly MenuAction[]; parentNode: Node }): void {
    const rows = options.actions.map(({ type, params }) => ({ text: type, act: () => params.clickUse?.() }));
    ItemMenusDlg.#show(rows, options.pos, options.parentNode);
  }

  static #show(rows: readonly { text: string; act: () => void }[], pos: Point, parent: Node): void {
    if (ItemMenusDlg._instance) ItemMenusDlg._instance.#open(rows, pos, parent);
    else MyLog.error('ItemMenusDlg no init');
  }

  override onLoad(): void {
    ItemMenusDlg._instance = this;
    const { layout } = this.#ui;
    // A press inside must leave the menu open, or the entry would be hidden before its click
    // arrives.
    this.hear(EventType.MOUSE_DOWN_GLOBAL, (_uiPos, screenPos) => {
      if (layout.active && !containsScreen(layout, screenPos)) layout.active = false;
    });
    // The menu lies outside the window that opened it, so it has to go by itself once its opener
    // is destroyed or hidden.
    this.hear(EventType.CLOSE_DIALOG, () => {
      if (!isValid(this.#opener) || !this.#opener.activeInTree) layout.active = false;
    });
  }
  override onDestroy(): void {
    // A newer instance may have registered already and must not be cleared by the older one.
    if (ItemMenusDlg._instance === this) ItemMenusDlg._instance = null;
  }

  #open(rows: readonly { text: string; act: () => void }[], pos: Point, parent: Node): void {
    const { layout, entries } = this.#ui;
    this.#opener = parent;
    this.#acts = rows.map(({ act }) => act);
    // Entries are only added, by copying the first, so at least one must exist in the layout. Four
    // rows with three entries make one copy.
    while (entries.children.length < rows.length) clone(entries.children[0]!).parent = entries;
    entries.children.forEach((entry, i) => {
      // Surplus entries are hidden and kept for a longer menu later.
      entry.active = i < rows.length;
      if (!rows[i]) return;
      entry.getChild('txt', Label)!.string = rows[i].text;
      // The handler holds the index, not the action, so `#acts` at the time of the click decides.
      UiUtils.onAddEvent(entry, () => this.#choose(i));
    });
    layout.active = rows.length > 0;
    // With a half width of 500 and a menu 120 wide, an x of 450 becomes 380. With a half height of
    // 300 and a height of 200, a y of -250 becomes -100.
    const { x, y } = this.node.toLocal(pos);
    // Never over the edge of the screen.
    layout.setPosition(
      Math.min(x, screen.halfWidth - layout.width),
      Math.max(y, layout.height - screen.halfHeight),
    );
  }

  #choose(index: number): void {
    const act = this.#acts[index];
    // Hidden before the action runs, since an action that opens this menu again would otherwise
    // see it closed at once.
    this.#ui.layout.active = false;
    act?.();
  }
}
