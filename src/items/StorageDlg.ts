/*
 * Shows the storage one page at a time beside the bag window and turns clicks into requests to the
 * server. A change of tab, of items or of the storage's size redraws the whole current page from
 * what ItemManager holds. The window is tied to the bag: it opens the bag when that is missing,
 * and closes when the bag closes.
 */
import { ItemIndex } from '../data/const/items';
import { DialogName } from '../data/DialogName';
import { Button, Label, ScrollView } from '../engine';
import { EventType } from '../kit/EventType';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { BaseDialog } from '../ui/BaseDialog';
import { DragGroup } from '../ui/DragBase';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { MsgManager } from '../ui/messages/MsgManager';
import { Tab } from '../ui/Tab';
import { TimerComp } from '../ui/TimerComp';
import { MuteGroup } from '../ui/windowConst';
import { DragCell, type SlotContent } from './DragCell';
import { ItemManager } from './ItemManager';
import { restAfterTidying } from './tidying';

const STORE = ItemIndex.storage;
/**
 * Cells on a page, and the stride from page to slot: cell 5 of page 2 is slot 48 * 2 + 5 = 101.
 */
const PAGE = 48;
const windows = () => LayerManager.instance;

/** The storage, page by page beside the bag. In quick mode one click brings a thing across. */
export class StorageDlg extends BaseDialog<{ readonly tab?: number } | null> {
  override muteGroup: MuteGroup = MuteGroup.Bag;
  isQuick = false;
  readonly #ui = this.refs({
    txtBagNum: Label,
    ScrollView: List,
    tab: Tab,
    btnZhengli: Button,
    btnTxt: Label,
    txtTimer: TimerComp,
  });
  /**
   * Counted from 0. It is set by the tab's select handler, and tidying sends it along.
   */
  #page = 0;

  override onLoad(): void {
    super.onLoad();
    const { ScrollView: list, tab } = this.#ui;
    list.renderCallback = (node, i, data: SlotContent) => this.#draw(node.getComponent(DragCell)!, i, data);
    tab.bindSelectHandler((page) => {
      this.#page = page;
      this.#showPage();
    });
    this.hear(EventType.ITEM_CHANGE, this.#showPage);
    this.hear(EventType.STORE_EXPAND, this.#showPage);
    const scroll = list.getComponent(ScrollView)!;
    this.hear(EventType.SCROLL_DISABLE, () => {
      scroll.vertical = false;
    });
    this.hear(EventType.SCROLL_ENABLE, () => {
      scroll.vertical = true;
    });
    // A bag that refresh had to open first can be placed only once it reports itself open.
    this.hear(EventType.OPEN_DIALOG, (name) => {
      if (name === DialogName.BagDlg) this.#placeBesideBag();
    });
    this.hear(EventType.CLOSE_DIALOG, (name) => {
      if (name === DialogName.BagDlg) this.onClickCloseBtn();
    });
  }

  override refresh(params: { readonly tab?: number } | null): void {
    if (windows().isOpened(DialogName.BagDlg)) this.#placeBesideBag();
    else windows().showDlg(DialogName.BagDlg);
    const page = Number(params?.tab ?? 0);
    // The selected page is drawn directly; another one goes through the select handler, which sets
    // #page before drawing.
    if (this.#ui.tab.selectIndex === page) this.#showPage();
    else this.#ui.tab.selectIndex = page;
  }

  onQuick(): void {
    this.isQuick = !this.isQuick;
    this.#ui.btnTxt.string = this.isQuick ? '取  消' : '快速存取';
  }

  onTidy(): void {
    const { btnZhengli, txtTimer } = this.#ui;
    NetClient.sendMsg(MsgId.C2S_314, { intValue: STORE, intValue2: this.#page });
    restAfterTidying(btnZhengli, txtTimer);
  }

  /** What the treasure hunt has brought lies there, whether it is on or not. */
  onFinds(): void {
    windows().showDlg(DialogName.XunBaoCangKuDlg);
  }

  #placeBesideBag(): void {
    windows().getDialogByName(DialogName.BagDlg)?.refreshPanelPos();
  }

  #showPage(): void {
    const most = ItemManager.getStorageMax();
    const slots = ItemManager.getItemsInfo(STORE) ?? [];
    const { txtBagNum, ScrollView: list } = this.#ui;
    txtBagNum.string = `${ItemManager.getItemCountByIndex(STORE)}/${most}`;
    const first = PAGE * this.#page;
    // With 60 slots open, page 1 starts at 48: cells 0 to 11 show an item or null, the other 36
    // are 'lock'.
    list.setData(
      Array.from({ length: PAGE }, (_, i) => slots[first + i] ?? (first + i < most ? null : 'lock')),
    );
  }

  /**
   * The slot number counts through all pages, so it must be derived from #page, not from the
   * cell's index alone.
   */
  #draw(cell: DragCell, index: number, data: SlotContent): void {
    const currentIndexY = PAGE * this.#page + index;
    cell.setOption({ currentIndexX: STORE, currentIndexY, dragGroup: DragGroup.Storage });
    cell.init(data);
    const take = () => {
      if (data === 'lock') MsgManager.showErrorText('请使用仓库扩充符开启');
      else if (data) ItemManager.movePosition(data, ItemIndex.packge, -1, true);
    };
    // The first handler acts only in quick mode or on a locked slot, the second in either mode; an
    // empty slot does nothing.
    cell.registerHandler(() => (this.isQuick || data === 'lock') && take(), take);
  }
}
