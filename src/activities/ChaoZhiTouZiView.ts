/*
 * Draws an investment that is bought once and then gives its rewards in two lists. `requestRes`
 * fetches the plan, copies the status of each reward into `ActiveManager` and keeps the reply in
 * `#plan`; `draw` joins the ids of the plan with their config rows. Statuses are read back from
 * the manager, so a claim updates them there and draws again without a new request. A purchase
 * changes nothing locally and asks for the plan anew.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { RowOf } from '../data/config/rows';
import { POP_CHECK_CONST } from '../data/const/messages';
import { SERVER_DOWN_TYPE } from '../data/const/scenes';
import { ACTIVE_STATUS } from '../data/const/systems';
import { getDownSeverImgUrl } from '../data/GameUtils.names';
import { isValid, Node } from '../engine';
import type { Reply } from '../net/MessageProto';
import { MsgId } from '../net/proto/MsgId';
import { Claim } from '../ui/Claim';
import { itemsOf } from '../ui/cells';
import { List } from '../ui/List';
import { MsgManager } from '../ui/messages/MsgManager';
import type { Reward } from '../ui/RewardRow';
import { claimableFirst } from '../ui/RewardsView';
import { ActiveManager } from './ActiveManager';
import { ActivityView } from './ActivityView';
import { buy, Currency, canPay, type Price, priceLabel } from './price';
import type { ActivityRow } from './schedule';

type ReturnRow = RowOf<'TouziIdData'>;

const { Active_NotGet, Active_CanGet, Active_HasGet } = ACTIVE_STATUS;
/** From this `index` on a reward stands in the right list. */
const RIGHT = 100;
/** Sent for a reward that waits for nothing but the purchase. */
const OPEN = -1;

const manager = () => ActiveManager.instance;

/** Pays once, and comes back in many parts. */
export class ChaoZhiTouZiView extends ActivityView {
  readonly #ui = this.refs({
    btn_buy: Claim,
    txt_condiation: Node,
    giftListLeft: List,
    giftListRight: List,
  });
  /** Null until the server has told. */
  #plan: Reply<1115> | null = null;

  get #row() {
    return ConfigManager.getData(DataFileName.TouziAllData, this.data.id);
  }

  protected override banner(data: ActivityRow): string {
    const { img } = ConfigManager.getData(DataFileName.TouziAllData, data.id) ?? {};
    return img ? getDownSeverImgUrl(SERVER_DOWN_TYPE.KFHUIMG_NAME, img) : super.banner(data);
  }

  /**
   * `refresh` calls this before it draws another activity; a plan left here would be drawn under
   * the new name until the answer comes.
   */
  protected override forget(): void {
    super.forget();
    this.#plan = null;
  }

  protected override requestRes(): void {
    const { id } = this.data;
    // The statuses belong to the `id` of the request, so they are stored even if the panel is gone
    // or shows another activity by then. Only what follows the `isValid` check touches the panel.
    manager().sendGetZqeTzMsg(id, (reply, code) => {
      if (code !== 0 || !reply) return;
      for (const { strValue, intValue } of reply.list)
        manager().updateSubActiveStatus(id, strValue, intValue, false);
      manager().recheck(id);
      if (!isValid(this) || this.data.id !== id) return;
      this.#plan = reply;
      this.draw();
    });
  }

  protected override draw(): void {
    const { btn_buy, txt_condiation, giftListLeft, giftListRight } = this.#ui;
    const plan = this.#plan;
    const row = this.#row;
    const isBought = !!plan && plan.touziStatus !== 0;
    const left = manager().leftOf(this.data) ?? 0;
    // The time left matters only to someone who can still buy, so it disappears with the purchase.
    this.countDown(plan && !isBought && left > 0 ? left : null);
    txt_condiation.active = !!plan && !!row?.cmd && !isBought;
    btn_buy.node.active = !!plan && !!row;
    if (isBought) btn_buy.offer('已投资', false);
    else if (row) {
      // An empty label means there is no price to show, and the button is then not offered. It is
      // never lit for `Currency.rmb`, whatever `canPay` would say.
      const label = priceLabel(this.#price);
      btn_buy.offer(label, label !== '', row.consumeType !== Currency.rmb && canPay(this.#price));
    }
    // An id without a config row yields an empty array and so drops out. `flatMap` makes a new
    // array, which leaves the list of the plan in its order when this one is sorted.
    const rewards = (plan?.list ?? [])
      .flatMap(({ strValue }) => ConfigManager.getData(DataFileName.TouziIdData, strValue) ?? [])
      .sort((a, b) => a.index - b.index);
    for (const [list, isRight] of [
      [giftListLeft, false],
      [giftListRight, true],
    ] as const) {
      // `>` binds before `===`, so each reward lands in exactly one list: index 100 goes left, 101
      // goes right.
      const rows = rewards.filter(({ index }) => index > RIGHT === isRight);
      list.setData(
        claimableFirst(rows, (one) => this.#statusOf(one)).map((one) => this.#rewardOf(one, isBought)),
      );
    }
  }

  get #price(): Price {
    const { consumeType = 0, consume = '' } = this.#row ?? {};
    return [consumeType, String(consume)];
  }

  #statusOf({ towId }: ReturnRow): number {
    return manager().getSubActiveStatus(this.data.id, towId);
  }

  /**
   * Before the purchase each reward is passed as not yet claimable, whatever its real status, and
   * a press only explains why. The real status then decides just whether the row looks dull.
   */
  #rewardOf(row: ReturnRow, isBought: boolean): Reward {
    const status = this.#statusOf(row);
    const items = itemsOf([row.awardMagicPars ?? []]);
    const reward = { text: row.desc, items, status: isBought ? status : Active_NotGet };
    if (!isBought) {
      const explain = () => MsgManager.showError('e_touzi5');
      return { ...reward, price: '领取', isDull: status !== OPEN, take: explain };
    }
    const take = () => this.#claim(row);
    return status === Active_NotGet
      ? { ...reward, price: '条件不足', isOffered: false, take }
      : { ...reward, take };
  }

  #claim(row: ReturnRow): void {
    // The status is read again at the press, since the row may have been drawn before it changed.
    if (this.#statusOf(row) !== Active_CanGet) return;
    const { id } = this.data;
    // Kept for the callback, because `forget` clears the field when the panel turns to another
    // activity.
    const plan = this.#plan;
    manager().sendZqeTzMsgReward(id, row.towId, (_reply, code) => {
      if (code === 0) {
        manager().updateSubActiveStatus(id, row.towId, Active_HasGet, true);
        const isTaken = ({ strValue }: { readonly strValue: string }) =>
          manager().getSubActiveStatus(id, strValue) === Active_HasGet;
        // A plan that has given all of it leaves the window.
        if (plan?.list.every(isTaken)) manager().getZqeTouZiStatus();
      }
      if (!isValid(this) || this.data.id !== id) return;
      if (code === 0) this.draw();
      else this.requestRes();
    });
  }

  onBuy(): void {
    // Also returns while the plan is unknown, since undefined is not 0.
    if (this.#plan?.touziStatus !== 0) return;
    const { id } = this.data;
    const look = () => this.data.id === id && this.requestRes();
    const spend = () => this.ask(MsgId.C2S_1117, { strValue: id }, look, this.#ui.btn_buy.button);
    buy(this.#price, { id }, spend, POP_CHECK_CONST.KAIFUHUODONG_TOUZIGIFT);
  }
}
