import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { isEquipment } from '../data/itemRows';
import { GlobalData } from '../data/player/GlobalData';
import { Label } from '../engine';
import { EventType } from '../kit/EventType';
import { TimeDisplay } from '../kit/TimeDisplay';
import type { ItemMsg } from '../net/proto/messages';
import { BaseDialog } from '../ui/BaseDialog';
import { ItemCell } from '../ui/ItemCell';
import { TimerComp } from '../ui/TimerComp';
import { ItemManager } from './ItemManager';

/** Up to this level equipment is put on by itself, after so many milliseconds. */
const HELPED = 80;
const HELP = 5000;

/** Offers what has just come: to wear it, or to use it. Without an answer some of it is done by itself. */
export class NewItemDlg extends BaseDialog<ItemMsg> {
  readonly #ui = this.refs({
    txtTitle: Label,
    txtName: Label,
    cell: ItemCell,
    txtBtn: Label,
    btnUse: TimerComp,
  });
  #item: ItemMsg | null = null;
  #useCount = 1;

  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.ITEM_QUICKUSE_REFRESH, this.#recount);
    // It may have been worn or used out of the bag.
    this.hear(EventType.ITEM_CHANGE, () => {
      if (this.#item && !ItemManager.getItemInfoByRealId(this.#item.realId)) this.#next();
    });
  }

  override refresh(item: ItemMsg | null): void {
    this.#item = item;
    if (!item?.realId) {
      this.#next();
      return;
    }
    const { txtTitle, txtName, cell } = this.#ui;
    const isEquip = isEquipment(item.id);
    txtTitle.string = isEquip ? '快捷装备' : '快捷使用';
    txtName.string = ItemManager.getItemName(item.id);
    txtName.color = ItemManager.getItemColor(item.id);
    cell.init(item);
    this.btnClose!.active = true;
    this.#ui.btnUse.stop();
    const isBetter = cell.showBetterIcon(isEquip);
    if (isEquip && !isBetter) this.#next();
    else if (isEquip) this.#wait('装备', GlobalData.playerData.level <= HELPED ? HELP : 0);
    else {
      this.#recount();
      const seconds = Number(this.#row?.autoUse);
      this.btnClose!.active = !seconds;
      this.#wait('使用', seconds * 1000);
    }
  }

  /** The button, or the end of its countdown. */
  onAct(): void {
    const item = this.#item && ItemManager.getItemInfoByRealId(this.#item.realId);
    if (item && !isEquipment(item.id)) ItemManager.useItem(item, Math.min(this.#useCount, item.count));
    else if (item && ItemManager.testBetterWearEquip(item)) ItemManager.putOnEquip(item);
    this.#next();
  }

  /** Only this one is left out. */
  override onClickCloseBtn(): void {
    this.#next();
  }

  get #row() {
    return this.#item && ConfigManager.getData(DataFileName.ItemUseData, this.#item.id);
  }

  #wait(caption: string, milliseconds: number): void {
    this.#ui.txtBtn.string = caption;
    if (!milliseconds) return;
    this.#ui.btnUse.init(`${caption}({0}S)`, caption, TimeDisplay.Display_9, null, () => this.onAct());
    this.#ui.btnUse.startTimer(milliseconds);
  }

  /** More of it has come; a countdown goes on. */
  #recount(): void {
    const item = this.#item && ItemManager.getItemInfoByRealId(this.#item.realId);
    if (!item) {
      this.#next();
      return;
    }
    this.#item = item;
    this.#ui.cell.init(item);
    const most = this.#row?.defaultUseCount;
    this.#useCount = most && most !== -1 ? Math.min(most, item.count) : item.count;
  }

  #next(): void {
    super.onClickCloseBtn();
    ItemManager.getInstance().showNext2UseItemOrEquip();
  }
}
