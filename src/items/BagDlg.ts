/*
 * Shows the bag's contents and lets the player use, move, recycle or donate them. Events from the
 * recycling and donating windows set the mode, and the mode decides what a click does, what can be
 * dragged and how a cell is marked. Changes of items or mode end in refreshList, which gives the
 * list new data; the list then calls #draw for its cells. The selection is shared between the
 * modes and is read by other windows, so it has to be up to date before the cells are drawn.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { BAG_RIGHT_TYPE, ItemIndex, ItemType } from '../data/const/items';
import { VipPermission } from '../data/const/vip';
import { DialogName } from '../data/DialogName';
import { equipRow, isEquipment } from '../data/itemRows';
import { GlobalConfig } from '../data/player/GlobalConfig';
import { GlobalData } from '../data/player/GlobalData';
import { Button, Label, type Node, ScrollView } from '../engine';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { format } from '../kit/format';
import { formatNum } from '../kit/numbers';
import { rooms } from '../kit/rooms';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import type { ItemMsg } from '../net/proto/messages';
import { PlatformManager } from '../platform/PlatformManager';
import { SetManager } from '../settings/SetManager';
import { BaseDialog } from '../ui/BaseDialog';
import { CmdUtils } from '../ui/CmdUtils';
import { DragGroup } from '../ui/DragBase';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { MsgManager } from '../ui/messages/MsgManager';
import { placePair } from '../ui/placePair';
import { PopManager } from '../ui/pop/PopManager';
import { Tab } from '../ui/Tab';
import { TimerComp } from '../ui/TimerComp';
import { TipsComp } from '../ui/tips/TipsComp';
import { TipsManager } from '../ui/tips/TipsManager';
import { DragCell, type SlotContent } from './DragCell';
import { ItemManager } from './ItemManager';
import { ItemMenusDlg } from './ItemMenusDlg';
import type { StorageDlg } from './StorageDlg';
import { restAfterTidying } from './tidying';

const { packge: BAG, storage: STORE, xingxiuEquip } = ItemIndex;
/** Slots that are shown, open or not, and the least of the other lists. */
const ALL = 144;
const SOME = 48;
/** Buttons in tooltips on a phone: use, wear, part with it. */
const OF_BAG = 1;
/**
 * Checked before adding: the sixteenth piece is still accepted, the seventeenth is refused.
 */
const MOST_DONATIONS = 16;
const STORAGE_NPC = '1001011';
const STORAGE = '成为<color=#00ff00>%s</color>可激活随身仓库';

type Mode = typeof BAG_RIGHT_TYPE.BAG | typeof BAG_RIGHT_TYPE.RECYLE | typeof BAG_RIGHT_TYPE.DONATE;
const windows = () => LayerManager.instance;

/** The bag; beside the windows for recycling and donating it is where the player chooses. */
export class BagDlg extends BaseDialog<{ readonly tab?: number } | null> {
  readonly #ui = this.refs({
    txtBagNum: Label,
    ScrollView: List,
    btnZhengli: Button,
    txtMoney: Label,
    txtGold: Label,
    iconMoney: TipsComp,
    iconGold: TipsComp,
    ToggleGroup: Tab,
    txtTimer: TimerComp,
  });
  /**
   * 0 shows the slots in their places, 1 only equipment, and other values the remaining items.
   */
  #tab = 0;
  #mode: Mode = BAG_RIGHT_TYPE.BAG;
  /**
   * By realId, so that two pieces with the same item id are told apart. While recycling it is
   * rebuilt on each refresh; while donating it changes piece by piece.
   */
  readonly #selected = new Map<string, ItemMsg>();
  /** What the player himself has ticked or not, for as long as he recycles. */
  readonly #byHand = new Map<string, boolean>();

  override onLoad(): void {
    super.onLoad();
    const { ScrollView: list, ToggleGroup: tabs, iconMoney, iconGold } = this.#ui;
    iconMoney.setData({ content: 'money' });
    iconGold.setData({ content: 'gold' });
    // Set before refresh supplies data, since cells get their contents and handlers only through
    // it.
    list.renderCallback = (node, i, data: SlotContent) => this.#draw(node.getComponent(DragCell)!, i, data);
    tabs.bindSelectHandler((tab) => {
      this.#tab = tab;
      this.refreshList();
    });
    this.hear(EventType.ITEM_CHANGE, this.refreshList);
    this.hear(EventType.PACKAGE_EXPAND, this.refreshList);
    this.watch([NET_ATT.attr_money, NET_ATT.attr_bind_money], this.#showMoney);
    this.watch([NET_ATT.attr_gold, NET_ATT.attr_bind_gold], this.#showMoney);
    const scroll = list.getComponent(ScrollView)!;
    this.hear(EventType.SCROLL_DISABLE, () => {
      scroll.vertical = false;
    });
    this.hear(EventType.SCROLL_ENABLE, () => {
      scroll.vertical = true;
    });
    this.hear(EventType.RECYCLE_EQUIP_OPEN, () => this.#enter(BAG_RIGHT_TYPE.RECYLE));
    // The rules for this item id have changed, so ticks made by hand on its pieces are dropped and
    // the rules decide about them again. Without an id the ticks stay.
    this.hear(EventType.RECYCLE_SELECTED_CHANGE, (itemId) => {
      for (const { realId } of (itemId && ItemManager.getAllItemInfoById(itemId)) || [])
        this.#byHand.delete(realId);
      this.#enter(BAG_RIGHT_TYPE.RECYLE);
    });
    this.hear(EventType.RECYCLE_EQUIP_CLOSE, () => this.#enter(BAG_RIGHT_TYPE.BAG));
    // With an item only that piece leaves the selection, without one all do. The mode is set
    // before the refresh because #draw reads it.
    this.hear(EventType.DONATE_EQUIP_CANCLE, ({ item, isExit }) => {
      if (item) this.#selected.delete(item.realId);
      else this.#selected.clear();
      if (isExit) this.#mode = BAG_RIGHT_TYPE.BAG;
      this.refreshList();
    });
    // Dropping a piece on the donation window takes the same path as clicking its cell, with the
    // same checks.
    this.hear(EventType.DONATE_EQUIP_DROP, ({ data, cell }) => this.#onClick(data, cell as DragCell));
  }

  override refresh(params: { readonly tab?: number } | null): void {
    const { ToggleGroup: tabs } = this.#ui;
    // The donation window may have been opened before the bag, in which case the mode is taken
    // from it here.
    if (windows().isOpened(DialogName.JuanxianDlg)) this.#mode = BAG_RIGHT_TYPE.DONATE;
    const tab = Number(params?.tab ?? 0);
    // Choosing the tab that is already chosen is no change, so the list is refreshed directly;
    // otherwise the select handler does it.
    if (tabs.selectIndex === tab) this.refreshList();
    else tabs.selectIndex = tab;
    this.#showMoney();
    this.refreshPanelPos();
  }

  /**
   * The storage, recycling and donation windows work on the bag's items and close together with
   * it.
   */
  override preClose(): void {
    const partners = [DialogName.StorageDlg, DialogName.RecyleDlg, DialogName.JuanxianDlg];
    for (const name of partners) if (windows().isOpened(name)) windows().closeDlg(name);
  }

  /**
   * This is the live map, not a copy: it changes with later clicks and refreshes, so a caller who
   * needs a fixed set must copy it.
   */
  getSelectedItems(): ReadonlyMap<string, ItemMsg> {
    return this.#selected;
  }
  clearSelectedItems(): void {
    this.#selected.clear();
    this.refreshList();
  }

  /** Beside the window with which it is used. */
  refreshPanelPos(): void {
    for (const name of [DialogName.RoleDlg, DialogName.JuanxianDlg, DialogName.StorageDlg]) {
      const partner = windows().isOpened(name) ? windows().getDialogByName(name) : null;
      if (partner) placePair(partner.node, this.node);
    }
  }

  refreshList(): void {
    // While the bag is hidden nothing is computed; refresh catches up when it is shown again.
    if (!this.node.activeInTree) return;
    // Before the list gets its data, because the cells look up their marks in the selection.
    if (this.#mode === BAG_RIGHT_TYPE.RECYLE) this.#selectByRules();
    const { txtBagNum, ScrollView: list } = this.#ui;
    const most = ItemManager.getBagMaxCount();
    txtBagNum.string = `${ItemManager.getItemCountByIndex()}/${most}`;
    if (this.#tab === 0) {
      const slots = ItemManager.getItemsInfo() ?? [];
      // With 60 open slots, empty places 0 to 59 become null and 60 to 143 become locks. An item
      // lying in a place is shown whatever the limit says.
      list.setData(Array.from({ length: ALL }, (_, i) => slots[i] ?? (i < most ? null : 'lock')));
    } else {
      const type = this.#tab === 1 ? ItemType.Equip : ItemType.Item;
      list.setData(ItemManager.getItemsByItemType(type), SOME);
    }
  }

  #enter(mode: Mode): void {
    // Entering recycling or donating a second time keeps the selection and the ticks, so a changed
    // setting does not undo what the player decided about other items. Going back to the plain bag
    // clears both, even if it was the mode already.
    if (mode !== this.#mode || mode === BAG_RIGHT_TYPE.BAG) {
      this.#byHand.clear();
      this.#selected.clear();
    }
    this.#mode = mode;
    this.refreshList();
  }

  /** What the settings would recycle, but for what the player has decided himself. */
  #selectByRules(): void {
    this.#selected.clear();
    for (const item of ItemManager.getRealItems()) {
      const isUseful = () => isEquipment(item.id) && ItemManager.testBetterWearEquip(item);
      // A tick made by hand wins, also when it is false, since only a missing entry falls through
      // to the rules. A piece the settings would recycle but the player has unticked thus stays
      // out. The comparison with worn equipment is a function so that it runs only when no such
      // decision exists.
      const isOn =
        this.#byHand.get(item.realId) ?? (!isUseful() && SetManager.checkNeedRecyle(item.id, true)[1]);
      if (isOn) this.#selected.set(item.realId, item);
    }
    // Sent once after the loop, so that listeners who ask for the selection see all of it.
    EventCenter.instance.emit(EventType.RECYCLE_EQUIP_CHANGE);
  }

  #showMoney(): void {
    const { allMoney, allGold } = GlobalData.playerData;
    this.#ui.txtMoney.string = formatNum(allMoney);
    this.#ui.txtGold.string = formatNum(allGold);
  }

  #draw(cell: DragCell, index: number, data: SlotContent): void {
    const item = data && data !== 'lock' ? data : null;
    // In the shorter lists a cell stands for its item's slot, an empty one for any.
    const currentIndexY = this.#tab === 0 ? index : (item?.currentIndexY ?? -1);
    // A finger that marks things does not ask what they are.
    const tipsButtons = this.#mode === BAG_RIGHT_TYPE.BAG || !PlatformManager.isMobileGame ? OF_BAG : null;
    // Options go in before init, which reads the drag group and the tooltip setting from them.
    cell.setOption({ currentIndexX: BAG, currentIndexY, dragGroup: DragGroup.Bag, tipsButtons });
    cell.init(data);
    // An arrow of the guide finds it by its name.
    cell.node.name = item?.id ?? 'cell';
    // Registered again on each draw, so that the handlers refer to the contents the cell has now
    // and not to those it had before.
    cell.registerHandler(
      () => this.#onClick(data, cell),
      () => this.#onDoubleClick(data, cell),
    );
    const isSelected = !!item && this.#selected.has(item.realId);
    // The mark is withheld in the plain bag even if something is still selected.
    cell.setSelected(isSelected && this.#mode !== BAG_RIGHT_TYPE.BAG);
    // Only donating restricts this: what is not equipment marked for donation is greyed out. In
    // the other modes every item passes.
    const mayGo = !!item && (this.#mode !== BAG_RIGHT_TYPE.DONATE || !!equipRow(item.id)?.donate);
    // After init, which makes a newly filled cell draggable; the other way round this decision
    // would be overwritten.
    cell.isDragAble = mayGo && !isSelected && this.#mode !== BAG_RIGHT_TYPE.RECYLE;
    cell.item.setGrey(!!item && !mayGo);
  }

  #onClick(data: SlotContent, cell: DragCell): void {
    if (!data) return;
    if (data === 'lock') {
      MsgManager.showErrorText('请使用背包扩充符开启');
      return;
    }
    // The order of these checks is their priority: quick storing comes before the mode, the mode
    // before the Ctrl key that puts the item into the chat, and the menu or tooltip is what
    // remains.
    if (storage()?.isQuick) ItemManager.movePosition(data, STORE);
    else if (this.#mode === BAG_RIGHT_TYPE.RECYLE) this.#toggleRecycling(data);
    else if (this.#mode === BAG_RIGHT_TYPE.DONATE) this.#toggleDonation(data, cell);
    else if (GlobalConfig.isCtrlDown) {
      const { id, realId } = data;
      EventCenter.instance.emit(EventType.CHAT_SEND_MSG, { type: 1, id, realId });
    } else showItem(data, cell, this.node);
  }

  #onDoubleClick(data: SlotContent, cell: DragCell): void {
    if (!data) return;
    // A lock answers as it does to a single click. An open storage takes the item here even
    // without its quick setting, and while recycling a double click does nothing more.
    if (data === 'lock') this.#onClick(data, cell);
    else if (storage()) ItemManager.movePosition(data, STORE);
    else if (this.#mode === BAG_RIGHT_TYPE.DONATE) this.#toggleDonation(data, cell);
    else if (this.#mode === BAG_RIGHT_TYPE.BAG) useOrWear(data);
  }

  #toggleRecycling(item: ItemMsg): void {
    const isOn = this.#selected.has(item.realId);
    // Only ticking is checked, so a ticked piece can be unticked at any time. The first value of
    // the pair says whether recycling is possible, the second, used by #selectByRules, whether the
    // settings want it.
    if (!isOn && !SetManager.checkNeedRecyle(item.id, true)[0]) {
      MsgManager.showErrorText('此物品不可以回收');
      return;
    }
    // The tick is recorded, not the selection: the refresh rebuilds the selection from it.
    this.#byHand.set(item.realId, !isOn);
    this.refreshList();
  }

  #toggleDonation(item: ItemMsg, cell: DragCell): void {
    if (!isEquipment(item.id)) MsgManager.showErrorText('物品不可以捐献');
    else if (!equipRow(item.id)?.donate) MsgManager.showErrorText('此装备不可以捐献');
    else if (this.#selected.delete(item.realId)) {
      // Deleting succeeded, so the piece was selected and this click takes it back. Cell and
      // donation window are updated singly, without a refresh of the list.
      cell.setSelected(false);
      cell.isDragAble = true;
      EventCenter.instance.emit(EventType.DONATE_EQUIP_REMOVE, item);
    } else if (this.#selected.size >= MOST_DONATIONS) MsgManager.showErrorText('当前捐献栏已满');
    else {
      this.#selected.set(item.realId, item);
      cell.setSelected(true);
      cell.isDragAble = false;
      EventCenter.instance.emit(EventType.DONATE_EQUIP_ADD, item);
    }
  }

  // ---- buttons ----

  onDecompose(): void {
    windows().showOrHideDlg(DialogName.ComposeDlg, 1);
  }

  onStorage(): void {
    const { recharge, world } = rooms;
    // Who lacks the permission is offered two ways instead: the confirming button opens the VIP
    // window, the other one travels to the storage keeper.
    if (recharge.checkPermission(VipPermission.Storage)) {
      windows().showDlg(DialogName.StorageDlg);
      return;
    }
    PopManager.showPop(
      format(STORAGE, recharge.getPermissionWithMinLv(VipPermission.Storage)),
      () => windows().showDlg(DialogName.VipDlg, 0),
      () => world.fly2Npc(STORAGE_NPC),
      { okStr: '成为会员', cancelStr: '传送', showClose: true },
    );
  }

  onTidy(): void {
    const { btnZhengli, txtTimer } = this.#ui;
    NetClient.sendMsg(MsgId.C2S_314, { intValue: BAG });
    restAfterTidying(btnZhengli, txtTimer);
  }

  onRecycle(): void {
    CmdUtils.openRecycleDlg();
  }
}

/**
 * Null unless the window is open, so callers can test for the storage and use it in one step.
 */
const storage = (): StorageDlg | null =>
  windows().isOpened(DialogName.StorageDlg) ? windows().getDialogByName(DialogName.StorageDlg) : null;

/** What can be done with it: a menu beside the pointer, or the tooltip with its buttons. */
function showItem(item: ItemMsg, cell: DragCell, parentNode: Node): void {
  // The cell's origin in world coordinates, since tooltip and menu do not lie inside the cell. The
  // menu is shifted by 15 on both axes.
  const { x, y } = cell.node.toWorld({ x: 0, y: 0 });
  if (PlatformManager.isMobileGame) TipsManager.showTips(cell.item.node, { x, y }, item);
  else {
    const type = isEquipment(item.id) ? 1 : 0;
    ItemMenusDlg.showMenus({ type, pos: { x: x + 15, y: y - 15 }, itemInfo: item, parentNode });
  }
}

function useOrWear(item: ItemMsg): void {
  const row = equipRow(item.id);
  // Three ways: what is not equipment is used, equipment of one index with quality 0 opens a
  // window of its own, and the rest is put on. A missing index becomes NaN, which equals nothing,
  // so such a piece is simply worn.
  if (!isEquipment(item.id)) ItemManager.try2UseItem(item);
  else if (Number(row?.otherIndex?.[0]) === xingxiuEquip && row?.quality === 0)
    windows().showOrHideDlg(DialogName.XingXiuPopDlgUI, { type: 2, itemInfo: item });
  else ItemManager.putOnEquip(item);
}
