/*
 * Pages through the warehouse of the treasure hunt and lets the player take out, tidy, empty or
 * recycle what lies there. Pages change through `#turn`, which sets the labels, asks the server
 * and fills `#items` and `#count` from the reply. The actions on the whole store go through
 * `#change` and start again at the first page once they are answered, while taking out a single
 * item just blanks its cell. The dialog at the end hosts the same view in a window.
 */
import { XUNBAOBAG_COLOR } from '../../data/const/colours';
import { ItemIndex } from '../../data/const/items';
import { DialogName } from '../../data/DialogName';
import { LanguageConst } from '../../data/text/LanguageConst';
import { Button, isValid, Label, Node } from '../../engine';
import { ItemMenusDlg } from '../../items/ItemMenusDlg';
import { EventType } from '../../kit/EventType';
import type { Reply, RequestValues } from '../../net/MessageProto';
import { NetClient } from '../../net/NetClient';
import { MsgId } from '../../net/proto/MsgId';
import type { ItemMsg } from '../../net/proto/messages';
import { PlatformManager } from '../../platform/PlatformManager';
import { SetManager } from '../../settings/SetManager';
import { UserConfigConst } from '../../settings/UserConfigConst';
import { BaseDialog } from '../../ui/BaseDialog';
import { BaseView } from '../../ui/BaseView';
import { DropDown } from '../../ui/DropDown';
import { ItemCell } from '../../ui/ItemCell';
import { List } from '../../ui/List';
import { MsgManager } from '../../ui/messages/MsgManager';

/**
 * Together they make the 1000 places that the count is shown against.
 */
const [PAGES, CELLS] = [20, 50];
const STORE = ItemIndex.xunBaoStoreIndex;
/** Rebirth levels up to which equipment is recycled. */
const LEVELS = [25, 30, 35, 40] as const;
/** In tooltips and in the menu: what can be done is to take it out. */
const OF_STORE = 3;

/** Where the finds of the treasure hunt are kept. Every page is asked for anew. */
export class XunBaoCangKuView extends BaseView {
  readonly #ui = this.refs({
    listcangku: List,
    list_grade: DropDown,
    list_recycle_grade: DropDown,
    txt_grade1: Label,
    txt_num: Label,
    btn_zhengli: Button,
    btn_recycle: Button,
    btn_bag: Button,
  });
  /**
   * Counted from 0; the labels show one more.
   */
  #page = 0;
  /**
   * The page on show, with null for each free cell.
   */
  #items: (ItemMsg | null)[] = [];
  /** On all pages. */
  #count = 0;

  override onLoad(): void {
    super.onLoad();
    const { listcangku, list_grade, list_recycle_grade } = this.#ui;
    listcangku.renderCallback = (row, _index, item: ItemMsg | null) => this.#draw(row, item);
    list_grade.options = Array.from({ length: PAGES }, (_, i) => `第${i + 1}页`);
    // The menu names a page, `#turn` wants a distance: choosing index 4 while on index 1 turns by
    // 3.
    list_grade.onSelect = (page) => this.#turn(page - this.#page);
    list_recycle_grade.colours = XUNBAOBAG_COLOR;
    list_recycle_grade.options = LanguageConst.xunbao_recycle_grade;
    list_recycle_grade.onSelect = (grade) => {
      // Saved at once; `refresh` selects the same grade again, or the first one if nothing was
      // saved.
      SetManager.setConfig(UserConfigConst.XunBaoRecycle, grade);
      SetManager.save();
    };
    this.hear(EventType.XUNBAO_QUCHUCANGKU, (item) => this.running && this.#takeOut(item));
  }

  override refresh(): void {
    this.#ui.list_recycle_grade.selected = SetManager.getConfigVal(UserConfigConst.XunBaoRecycle, 0);
    this.#first();
  }
  override renew(): void {
    // A turn by 0 asks for the same page again and leaves the player there, whereas `refresh` goes
    // back to the first.
    this.#turn(0);
  }

  // ---- pages ----

  #first(): void {
    // From index 7 this gives 7 - 7 = 0. On the first page it still sends the request.
    this.#turn(-this.#page);
  }
  onPrevious(): void {
    this.#turn(-1);
  }
  onNext(): void {
    this.#turn(1);
  }

  /** After the last page comes the first. */
  #turn(by: number): void {
    // `%` keeps the sign in JavaScript, so PAGES is added first: one back from 0 gives (0 - 1 +
    // 20) % 20 = 19, and one on from 19 gives 40 % 20 = 0. This holds for steps down to -20.
    const page = (this.#page + by + PAGES) % PAGES;
    // Set before asking, because the reply is compared with it.
    this.#page = page;
    const { txt_grade1, txt_num, list_grade } = this.#ui;
    txt_grade1.string = `${page + 1}/${PAGES}`;
    list_grade.selected = page;
    this.ask(MsgId.C2S_322, { intValue: STORE, intValue2: page, intValue3: CELLS }, ({ weidu, itemList }) => {
      // The player may have turned on.
      if (this.#page !== page) return;
      this.#count = weidu;
      txt_num.string = `${weidu}/${PAGES * CELLS}`;
      // Padded to fifty, so that a page with 3 items still has 47 free cells to draw. Should more
      // than fifty come, they are all kept.
      this.#items = Array.from({ length: Math.max(CELLS, itemList.length) }, (_, i) => itemList[i] ?? null);
      this.#ui.listcangku.setData(this.#items, -1, true);
    });
  }

  #draw(row: Node, itemInfo: ItemMsg | null): void {
    const cell = row.getChild('ItemCell', ItemCell)!;
    cell.node.active = itemInfo !== null;
    if (!itemInfo) return;
    // On a phone the tooltip of the cell carries the buttons. Elsewhere a click opens the item
    // menu, a little off the corner of the row.
    const isPhone = PlatformManager.isMobileGame;
    cell.tipsCom.showBtnsType = isPhone ? OF_STORE : 0;
    cell.init(itemInfo);
    if (isPhone) return;
    cell.registerHandler(() => {
      const { x, y } = row.toWorld({ x: 0, y: 0 });
      ItemMenusDlg.showMenus({
        type: OF_STORE,
        pos: { x: x + 15, y: y - 15 },
        itemInfo,
        parentNode: this.node,
      });
    });
  }

  // ---- what can be done with the finds ----

  #takeOut({ realId, currentIndexX, currentIndexY }: ItemMsg): void {
    const place = { strValue: realId, intValue: currentIndexX, intValue2: currentIndexY };
    // Window and tab may both be open: one of them asks.
    NetClient.sendOnce(MsgId.C2S_2332, place, (_reply, code) => {
      // A refusal leaves the cell as it is, and the view may be gone before the answer comes.
      if (code !== 0 || !isValid(this)) return;
      // Blanked in place: the other items keep their cells and the page is not asked for again. If
      // the item lies on another page, nothing here changes.
      this.#items = this.#items.map((item) => (item?.realId === realId ? null : item));
      this.#ui.listcangku.setData(this.#items);
    });
  }

  /** Tidied, emptied or recycled: what lies where is another matter then. */
  #change<Id extends 314 | 2333 | 2335>(
    id: Id,
    values: RequestValues<Id> | null,
    button: Button,
    then: (reply: Reply<Id>) => void = () => {},
  ): void {
    // The count covers all pages, so an empty page does not stop an action while others hold
    // something. Before the first reply it is 0, and the actions are refused until then.
    if (!this.#count) {
      MsgManager.showErrorText('仓库中没有物品');
      return;
    }
    // Runs when the server has answered, and leads back to the first page from wherever the player
    // was.
    const changed = (reply: Reply<Id>) => {
      this.#first();
      then(reply);
    };
    this.ask(id, values, changed, button);
  }
  onTidy(): void {
    const tidied = () => MsgManager.showSuccess('整理完成');
    this.#change(MsgId.C2S_314, { intValue: STORE }, this.#ui.btn_zhengli, tidied);
  }
  onBag(): void {
    this.#change(MsgId.C2S_2333, null, this.#ui.btn_bag);
  }
  onRecycle(): void {
    // The menu gives an index: 2 recycles up to level 35. An index outside the list falls back to
    // 25.
    const level = LEVELS[this.#ui.list_recycle_grade.selected] ?? LEVELS[0];
    this.#change(
      MsgId.C2S_2335,
      { intValue: level },
      this.#ui.btn_recycle,
      ({ index, index2, index3, items }) => {
        // Three zeros and an empty list mean that nothing was recycled; otherwise no message is
        // shown here.
        if (!(index || index2 || index3 || items.length)) MsgManager.showErrorText('没有可回收的装备');
      },
    );
  }
}

/** The same in a window of its own. */
export class XunBaoCangkuDlg extends BaseDialog {
  readonly #ui = this.refs({ subNode: Node });

  override refresh(): void {
    // The tab may show the view at the same time. Each has its own page and items.
    this.showSubView(DialogName.XunBaoCangKuView, this.#ui.subNode, 1);
  }
}
