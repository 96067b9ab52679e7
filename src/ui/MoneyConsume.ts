/*
 * Shows a price beside the amount the player owns, with an icon and a tooltip for the kind of
 * money. `init` stores amount and type, starts watching the purses once and draws; `setNeedMoney`
 * changes just the amount. All of them end in `#draw`, which reads the stored fields afresh.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { COST_MONEY_TYPE } from '../data/const/money';
import { GameUtils } from '../data/GameUtils';
import { RichText, Sprite } from '../engine';
import { formatNum } from '../kit/numbers';
import { BaseView } from './BaseView';
import { costText } from './ItemConsume';
import { TipsComp } from './tips/TipsComp';

const { MONEY_ALL, MONEY, GOLD_ALL, GOLD } = COST_MONEY_TYPE;
const ingots = [NET_ATT.attr_money, NET_ATT.attr_bind_money];
const diamonds = [NET_ATT.attr_gold, NET_ATT.attr_bind_gold];

/** Of which the tooltip tells. */
const purses: { readonly [type in COST_MONEY_TYPE]?: string } = {
  [MONEY_ALL]: 'money',
  [MONEY]: 'money',
  [GOLD_ALL]: 'gold',
  [GOLD]: 'gold',
};

/** What money something costs, against what the player has. Of ingots and diamonds it follows the purse by itself. */
export class MoneyConsume extends BaseView {
  consumType: COST_MONEY_TYPE = MONEY_ALL;
  readonly #ui = this.refs({ img_icon: Sprite, icon_btn: TipsComp, item_num: RichText });
  #need = 0;
  /**
   * `init` may run again for another price, and must not add the watchers a second time.
   */
  #listens = false;

  init(need: number | string, type: COST_MONEY_TYPE = this.consumType): void {
    this.#need = Number(need);
    this.consumType = type;
    // On an inactive node the values are kept, but nothing is drawn or watched until a later
    // `init` finds it active.
    if (!this.node.active) return;
    if (!this.#listens) {
      this.#listens = true;
      this.watch(ingots, () => this.#follow(MONEY_ALL, MONEY));
      this.watch(diamonds, () => this.#follow(GOLD_ALL, GOLD));
    }
    this.#draw();
  }

  setNeedMoney(need: number): void {
    if (need < 0) return;
    this.#need = need;
    this.#draw();
  }

  /**
   * Compares with the type of this moment, so a later `init` with another type needs no new
   * watcher.
   */
  #follow(...types: COST_MONEY_TYPE[]): void {
    if (types.includes(this.consumType)) this.#draw();
  }

  #draw(): void {
    const frame = GameUtils.getMoneyImg(this.consumType);
    this.#ui.img_icon.frame = frame ? `common/${frame}` : null;
    const content = purses[this.consumType];
    if (content) this.#ui.icon_btn.setData({ content });
    else this.#ui.icon_btn.unRegisterTips();
    const owned = GameUtils.getOwnerMoney(this.consumType);
    // Owning exactly the price is enough: 500 of 500 passes, 499 does not.
    this.#ui.item_num.string = costText(formatNum(owned), `/ ${formatNum(this.#need)}`, owned >= this.#need);
  }
}
