/*
 * Lets the player pick how many exchanges to make and asks for them at the plain or the triple
 * rate. A refresh fills in the experience owned and the exchanges left, gives the latter to the
 * stepper, and reckons the price, which each change of the stepper reckons again. The request
 * changes nothing here by itself; the event about the new count closes the dialog.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import { greenIf } from '../data/const/colours';
import { GlobalData } from '../data/player/GlobalData';
import { Button, Label } from '../engine';
import { EventType } from '../kit/EventType';
import { MsgId } from '../net/proto/MsgId';
import { BaseDialog } from '../ui/BaseDialog';
import { ItemCell } from '../ui/ItemCell';
import { NumberStepper } from '../ui/NumberStepper';
import { MingJie } from './MingJie';

/** Stands for the experience. */
const EXPERIENCE = '227001';
const [PLAIN, TRIPLE] = [1, 3];

/** Exchanges for experience of the underworld, some each day; three times as much for diamonds. */
export class MingJieXiuWeiPop extends BaseDialog {
  readonly #ui = this.refs({
    cell: ItemCell,
    txtOwned: Label,
    txtLeft: Label,
    stepper: NumberStepper,
    txtPrice: Label,
    btnPlain: Button,
    btnTriple: Button,
  });

  override onLoad(): void {
    super.onLoad();
    // The object goes along as a second argument, because a method handed over by itself loses its
    // this.
    this.#ui.stepper.resgiterCallBack(this.#drawPrice, this);
    this.hear(EventType.MING_JIE_DUICOUNT_CHANGE, this.onClickCloseBtn);
    // The answer may have been lost with the line.
    this.hear(EventType.CAME_BACK, this.refresh);
  }

  override refresh(): void {
    const { cell, txtOwned, txtLeft, stepper } = this.#ui;
    const left = MingJie.exchangesLeft;
    cell.init({ id: EXPERIENCE, count: 1, isBinded: 0 });
    txtOwned.string = GlobalData.playerData.mingJieExp;
    txtLeft.string = left;
    txtLeft.color = greenIf(left > 0);
    stepper.init(left);
    // Must follow the stepper's init, since the price is reckoned from its value.
    this.#drawPrice();
  }

  #drawPrice(): void {
    const { stepper, txtPrice } = this.#ui;
    // A value of 0 is priced like 1, so the text never offers something for nothing: at a cost of
    // 20, both 0 and 1 show 20, and 3 shows 60.
    const price = Math.max(stepper.value, 1) * ConfigManager.getGlobalInt('mingJieXiuWeiExchangeCost');
    txtPrice.string = `共需${price}钻石`;
    txtPrice.color = greenIf(GlobalData.playerData.allGold >= price);
  }

  onPlain(): void {
    this.#exchange(PLAIN);
  }
  onTriple(): void {
    this.#exchange(TRIPLE);
  }
  #exchange(intValue: number): void {
    const { stepper, btnPlain, btnTriple } = this.#ui;
    // The first number is the rate, 1 or 3, and the second how many exchanges. The callback is
    // empty because the outcome arrives as an event.
    this.ask(MsgId.C2S_2292, { intValue, intValue2: stepper.value }, () => {}, btnPlain, btnTriple);
  }
}
