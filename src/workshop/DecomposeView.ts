/*
 * Shows the things of the bag that can be taken apart, by category, and sends one heap or the
 * whole list to the server. `refresh` fills the tabs, `#heaps` derives the list from the selected
 * tab, and `#show` draws the details of the selected heap. Bag changes, decompose events and the
 * replies to both requests lead to `#redraw`, which rebuilds the list from fresh heaps. `#shown`
 * remembers the heap last drawn, so that a redraw does not disturb the number that the player has
 * entered.
 */
import { VipPermission } from '../data/const/vip';
import { DialogName } from '../data/DialogName';
import { itemRow } from '../data/itemRows';
import { rightsFrom } from '../data/player/sponsors';
import { Button, Label, Node, RichText } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { EventType } from '../kit/EventType';
import { numAccMul } from '../kit/numbers';
import { rooms } from '../kit/rooms';
import { MsgId } from '../net/proto/MsgId';
import { PlatformManager } from '../platform/PlatformManager';
import { BaseView } from '../ui/BaseView';
import { fillCells } from '../ui/cells';
import { ItemCell } from '../ui/ItemCell';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { MsgManager } from '../ui/messages/MsgManager';
import { NumberStepper } from '../ui/NumberStepper';
import { PopManager } from '../ui/pop/PopManager';
import { type Category, decomposeCategories, type Heap, heapsOf, spareOf } from './decomposing';

const PRIVILEGES = 2;
/** The quality from which on a thing is not given up without a question; so many of them are named. */
const DEAR = 4;
const LISTED = 6;
/**
 * Shared by the cells for yields and for what is held: the count is asked for in every case, the
 * bound mark is not.
 */
const COUNTED = { showBinded: false, forceShowCount: true };
const NO_ROOM = '背包空间不足，无法分解';

export class HeapRow extends ListItem<Heap> {
  readonly #ui = this.refs({ name: Label, thing: ItemCell, yields: [ItemCell] });

  override updateByDataSource(): void {
    const { itemId, itemCount, items, wearData } = this.dataSource!;
    const { name, thing, yields } = this.#ui;
    name.string = ItemManager.getItemName(itemId);
    name.color = ItemManager.getItemColor(itemId);
    thing.init({ ...wearData, count: itemCount });
    // The configuration gives the yield of one unit, the row shows that of the whole heap: 2 per
    // unit in a heap of 5 appears as 10.
    const all = items.map(({ id, count }) => ({ id, count: numAccMul(count, itemCount) }));
    fillCells(yields, all, COUNTED);
  }
}

/** One question for all that is of high quality. */
function askForDear(heaps: readonly Heap[], go: () => void): void {
  // A thing without a row counts as quality 0 and so never raises the question.
  const dear = heaps.filter(({ itemId }) => (itemRow(itemId)?.quality ?? 0) >= DEAR);
  const names = dear.slice(0, LISTED).map(({ itemId }) => ItemManager.getItemRichName(itemId));
  // The total is added only when names were cut off: of 8 dear kinds six are named, followed by
  // 等8种.
  const rest = dear.length > LISTED ? `等${dear.length}种` : '';
  // With nothing dear in the list the request goes out at once, without a popup.
  if (dear.length) PopManager.showPop(`以下珍贵物品将被分解，确定吗？<br/>${names.join('、')}${rest}`, go);
  else go();
}

/** Takes things of the bag apart: one kind or all that is listed. */
export class DecomposeView extends BaseView<string | null> {
  readonly #ui = this.refs({
    tabs: List,
    itemList: List,
    side: Node,
    detail: Node,
    noTips: Node,
    txtChoose: Node,
    decomposeItem: ItemCell,
    txtItem: Label,
    decomposeTarget: [ItemCell],
    hasDecomposeTarget: [ItemCell],
    allDecomposeTips: Label,
    NumberStepper,
    decomposeBtn: Button,
    allDecomposeBtn: Button,
    buyRight: RichText,
  });
  /**
   * Id of the heap that `#show` drew last, null when none was selected. It tells a new choice from
   * a redraw of the same heap.
   */
  #shown: string | null = null;

  override onLoad(): void {
    super.onLoad();
    const { tabs, itemList } = this.#ui;
    tabs.keyOf = ({ sortIndex }: Category) => sortIndex;
    tabs.selectedCallBack = () => {
      // Another tab means another list, so the old selection is dropped with -1 before the first
      // heap is chosen.
      itemList.setData(this.#heaps, -1, true);
      itemList.selectedId = 0;
      this.#show();
    };
    itemList.keyOf = ({ itemId }: Heap) => itemId;
    itemList.selectedCallBack = () => this.#show();
    this.hear(EventType.ITEM_CHANGE, this.#redraw);
    this.hear(EventType.DECOMPOSE_ITEMS, this.#redraw);
    this.watch(rightsFrom, this.#showPrivilege);
    const privilege = PlatformManager.isKavoRenGame() ? '战帝特权' : '王者特权';
    this.#ui.buyRight.string = `<color=#FF0000>需激活<u><color=#00b03e>${privilege}</color></u></color>`;
    this.#showPrivilege();
  }

  /** With the id of an item of the bag. */
  override refresh(itemId: string | null): void {
    const { tabs, itemList } = this.#ui;
    const categories = decomposeCategories();
    tabs.setData(categories);
    const asked = categories.findIndex(({ rows }) => rows.some(({ id }) => id === itemId));
    // With an item its category wins, or the first tab if no category has it. Without one the
    // current tab stays: `asked` is -1, so with tab 2 open max(-1, 2, 0) gives 2.
    tabs.selectedId = Math.max(asked, itemId ? -1 : tabs.selectedId, 0);
    // Must follow the choice of the tab, because `#heaps` reads the selected category.
    if (itemId) itemList.selectedId = this.#heaps.findIndex((heap) => heap.itemId === itemId);
    this.#show();
  }

  get #heaps(): readonly Heap[] {
    const category: Category | null = this.#ui.tabs.selectedData;
    return category ? heapsOf(category) : [];
  }

  /** What is chosen stays chosen; when nothing is left of it, the player chooses anew. */
  #redraw(): void {
    this.#ui.itemList.setData(this.#heaps);
    this.#show();
  }

  #show(): void {
    const {
      itemList,
      detail,
      noTips,
      txtChoose,
      decomposeBtn,
      allDecomposeBtn,
      NumberStepper: stepper,
    } = this.#ui;
    const heap: Heap | null = itemList.selectedData;
    noTips.active = !itemList.numItems;
    this.#ui.side.active = itemList.numItems > 0;
    allDecomposeBtn.interactable = itemList.numItems > 0;
    detail.active = decomposeBtn.interactable = heap !== null;
    txtChoose.active = !heap && itemList.numItems > 0;
    // Compared before `#shown` is overwritten in the next step; the other way round every heap
    // would pass for the same one.
    const isSame = heap?.itemId === this.#shown;
    this.#shown = heap?.itemId ?? null;
    if (!heap) return;

    const { decomposeItem, txtItem, decomposeTarget, hasDecomposeTarget, allDecomposeTips } = this.#ui;
    const { itemId, itemCount, wearData } = heap;
    decomposeItem.init({ ...wearData, count: itemCount });
    txtItem.string = ItemManager.getItemName(itemId);
    txtItem.color = ItemManager.getItemColor(itemId);
    // No more yields than there are cells; the held counts and the text below use the same
    // shortened list, so the three agree.
    const items = heap.items.slice(0, decomposeTarget.length);
    const held = items.map(({ id }) => ({ id, count: ItemManager.getAllItemCountById(id) }));
    fillCells(decomposeTarget, items, COUNTED);
    fillCells(hasDecomposeTarget, held, COUNTED);
    allDecomposeTips.string = `分解可获得：${items.map(({ id }) => ItemManager.getItemName(id)).join('、')}`;
    // While nothing has changed the player may be typing.
    if (isSame && itemCount === stepper.maxValue) return;
    // The entered number is read before `init` sets the stepper up again. If 8 were entered and
    // the heap shrinks from 10 to 6, 6 remains; a newly chosen heap starts at 1.
    const units = isSame ? Math.min(stepper.value, itemCount) : 1;
    stepper.init(itemCount, 1);
    stepper.setText(units);
  }

  #showPrivilege(): void {
    // The hint to activate the privilege shows only while the permission is lacking. `onLoad`
    // watches the attributes behind it, so it goes as soon as the permission arrives.
    this.#ui.buyRight.node.active = !rooms.recharge.checkPermission(VipPermission.AutoDecompose);
  }

  onDecompose(): void {
    const { itemList, decomposeBtn, NumberStepper: stepper } = this.#ui;
    const heap: Heap | null = itemList.selectedData;
    if (!heap) return;
    // One free place is enough to send a single kind, whatever the number of units.
    if (ItemManager.getLeftBagNum() <= 0) MsgManager.showErrorText(NO_ROOM);
    else
      this.ask(MsgId.C2S_683, { intValue: stepper.value, strValue: heap.itemId }, this.#redraw, decomposeBtn);
  }

  /**
   * Works on the list of the current tab, reduced by `spareOf`. It wants one free place for each
   * heap, so 5 heaps with 4 places free are refused before any question is asked.
   */
  onDecomposeAll(): void {
    const { itemList, allDecomposeBtn } = this.#ui;
    const heaps = spareOf(itemList.dataList);
    if (!heaps.length) MsgManager.showErrorText('列出的物品都还用得上，不会分解');
    else if (ItemManager.getLeftBagNum() < heaps.length) MsgManager.showErrorText(NO_ROOM);
    else
      askForDear(heaps, () => {
        // Taken from the heaps that the question was about, not from the list as it may stand when
        // the player agrees.
        const list = heaps.map(({ itemId, itemCount }) => ({ strValue: itemId, intValue: itemCount }));
        this.ask(MsgId.C2S_694, { list }, this.#redraw, allDecomposeBtn);
      });
  }

  onAutomatic(): void {
    const { AutoDecompose } = VipPermission;
    const { recharge } = rooms;
    if (recharge.checkPermission(AutoDecompose))
      LayerManager.instance.showOrHideDlg(DialogName.AutoDecomposeSettingsDlg);
    else MsgManager.showErrorText(`激活${recharge.getPermissionWithMinLv(AutoDecompose)}可开启自动分解`);
  }

  onPrivilege(): void {
    LayerManager.instance.showDlg(DialogName.VipDlg, PRIVILEGES);
  }
}
