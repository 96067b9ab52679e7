/*
 * Offers the timed gifts one at a time: a list to choose from, and beside it the chosen gift with
 * its countdown, contents and price. New data enters through the list step, which keeps or picks a
 * selection; the selection then leads to the drawing step, which reads the gift back from the
 * list. The list is therefore the one place where the choice is kept. A press looks the gift up
 * again and goes to a payment, to the sponsors' window or to a request for the gift, depending on
 * how its row is paid.
 */
import { DialogName } from '../data/DialogName';
import { DownLoadUtils, IMG_URL_TYPE } from '../data/files/DownLoadUtils';
import { Button, Label, Node, Sprite } from '../engine';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { TimeDisplay } from '../kit/TimeDisplay';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { BaseDialog } from '../ui/BaseDialog';
import { itemsOf } from '../ui/cells';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { TimerComp } from '../ui/TimerComp';
import { RechargeManager } from './RechargeManager';
import { canTakeGift, giftRow, leftOf, type TimedGift, timedGifts, Way } from './timedGifts';

const SPONSORS = 2;
const picture = (name: string) => DownLoadUtils.getImgUrl(name, 'png', IMG_URL_TYPE.KFHUIMG_NAME);

/** Gifts for a short time. With 1 the window has opened by itself, and asks for no new list. */
export class XianShiJingXiDlg extends BaseDialog {
  readonly #ui = this.refs({
    listBtn: List,
    img_ad: Sprite,
    cz_label: Label,
    txt_time: TimerComp,
    listItem: List,
    btn_buy: Button,
    btn_buy_label: Label,
    'btn_buy/redpoint': Node,
  });

  override onLoad(): void {
    super.onLoad();
    const { listBtn } = this.#ui;
    // The id and not the position tells the list which gift is which, so a choice can be followed
    // when new data puts it elsewhere.
    listBtn.keyOf = ({ giftId }: TimedGift) => giftId;
    listBtn.selectedCallBack = () => this.#draw();
    this.hear(EventType.EVENT_XIANSHIJINGXI, this.#list);
    // Touches the rows and the dot without a new #draw, so the chosen gift's countdown is not
    // started again.
    this.hear(EventType.EVENT_XIANSHIJINGXI_REDNODE, () => {
      listBtn.updateAll();
      this.#drawDot();
    });
  }

  override refresh(type: number | null): void {
    // Number(null) is 0, so an opening without a type asks as well. The window doesn't wait for
    // the answer: it first shows the gifts already known.
    if (Number(type) !== 1) NetClient.sendMsg(MsgId.C2S_2061);
    this.#list();
  }

  override preClose(): void {
    // The countdown holds a callback that changes the button and the dot, so it is cleared before
    // the window goes.
    this.#ui.txt_time.clear();
  }

  /** What the player has chosen stays chosen while it is there: the next press may buy it. */
  #list(): void {
    const { listBtn } = this.#ui;
    const gifts = timedGifts();
    // Has to be read before setData, which may change the selection. A choice from before that is
    // still there afterwards is kept and drawn anew; otherwise a default is picked below.
    const isFirst = listBtn.selectedId < 0;
    listBtn.setData(gifts);
    // A single gift leaves nothing to choose, so the list is hidden though it still holds the
    // selection.
    listBtn.node.active = gifts.length > 1;
    if (!gifts.length) return;
    if (!isFirst && listBtn.selectedId >= 0) {
      this.#draw();
      return;
    }
    // The last marked gift wins: marks 0, 1, 0, 1 give index 3. Without a mark the result is -1,
    // which Math.max turns into the first gift.
    const marked = gifts.findLastIndex(({ select }) => select === 1);
    // There is no call of #draw on this path: the list's selectedCallBack does it.
    listBtn.selectedId = Math.max(marked, 0);
    if (marked > 4) listBtn.scrollTo(marked);
  }

  #draw(): void {
    const gift: TimedGift | null = this.#ui.listBtn.selectedData;
    const row = gift && giftRow(gift);
    if (!row) return;
    const { img_ad, cz_label, txt_time, listItem, btn_buy, btn_buy_label } = this.#ui;
    // Runs when the countdown ends, so that a window left open stops selling at that moment
    // without news from the server.
    const over = () => {
      btn_buy.interactable = false;
      this.#drawDot();
    };
    // A gift may be over already when it is drawn; the button must not wait for the timer to say
    // so.
    btn_buy.interactable = leftOf(gift) > 0;
    txt_time.init('{0}', '00:00:00', TimeDisplay.Display_2, null, over);
    txt_time.startTimer(leftOf(gift));
    this.loadRemoteImg(picture(row.img2), img_ad);
    listItem.setData(itemsOf(row.itemMsgs));
    // The count is of use only with gifts earned by recharging, and there a condPars of 1 hides
    // it.
    cz_label.node.active = row.cond === Way.recharged && Number(row.condPars) !== 1;
    cz_label.string = String(gift.count);
    // The four texts are built before one is picked, so getPrice also runs for gifts that aren't
    // paid with real money. A cond outside the table gives an empty label.
    btn_buy_label.string =
      {
        [Way.recharged]: gift.status === 1 ? '领取' : '前往充值',
        [Way.money]: `${row.condPars}元宝`,
        [Way.diamonds]: `${row.condPars}钻石`,
        [Way.realMoney]: `${RechargeManager.getPrice(row.condPars)}元`,
      }[row.cond] ?? '';
    // Tells the button what a press on it stands for. When another gift slips under the pointer
    // the id changes, and a press that follows too quickly is not taken for the new gift.
    btn_buy.meaning = row.id;
    this.#drawDot();
  }

  #drawDot(): void {
    const gift: TimedGift | null = this.#ui.listBtn.selectedData;
    this.#ui['btn_buy/redpoint'].active = !!gift && canTakeGift(gift);
  }

  onBuy(): void {
    const { listBtn, btn_buy } = this.#ui;
    const gift: TimedGift | null = listBtn.selectedData;
    const row = gift && giftRow(gift);
    if (!row) return;
    if (row.cond === Way.realMoney) {
      RechargeManager.sendRechargeById(row.condPars, { id: row.id, subid: row.id });
    } else if (row.cond === Way.recharged && gift.status !== 1) {
      // The goal isn't reached yet, so the press leads to where the player can pay, and this
      // window makes room.
      LayerManager.instance.showDlg(DialogName.VipDlg, SPONSORS);
      this.onClickCloseBtn();
    } else {
      // With the last gift the icon goes, and the window with it. What is left may be told before the answer.
      const isLast = listBtn.numItems === 1;
      // Counted before the request. With two gifts, news of the remaining one could arrive first;
      // counting then would give 1 and close the window on a gift still to be had.
      const taken = () => isLast && EventCenter.instance.emit(EventType.EVENT_XIANSHIJINGXI);
      NetClient.ask(MsgId.C2S_2062, { strValue: row.id }, taken, btn_buy);
    }
  }
}

/**
 * One row of the list, with a countdown of its own beside that of the window. The dot is set at
 * once and again when the time ends, since a gift that is over may no longer be taken.
 */
export class TimedGiftRow extends ListItem<TimedGift> {
  readonly #ui = this.refs({ img_btn: Sprite, txt_time: TimerComp, redpoint: Node });

  override updateByDataSource(): void {
    const gift = this.dataSource!;
    const { img_btn, txt_time, redpoint } = this.#ui;
    const row = giftRow(gift);
    if (row) this.loadRemoteImg(picture(row.img1), img_btn);
    const drawDot = () => {
      redpoint.active = canTakeGift(gift);
    };
    txt_time.init('{0}', '已结束', TimeDisplay.Display_2, null, drawDot);
    txt_time.startTimer(leftOf(gift));
    drawDot();
  }
}
