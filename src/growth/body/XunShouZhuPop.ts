/*
 * Shows one kind of pearl with a count to choose, the experience it yields and the price of the
 * multiplied way. The opening item is looked up in a global setting, which supplies the factor and
 * the price for one pearl. Each change of the count recalculates gain and price, and either button
 * sends pearl, way and count in one message.
 */
import { ConfigManager } from '../../data/config/ConfigManager';
import { greenIf } from '../../data/const/colours';
import { GlobalData } from '../../data/player/GlobalData';
import { Button, isValid, Label } from '../../engine';
import { ItemManager } from '../../items/ItemManager';
import { NetClient } from '../../net/NetClient';
import { MsgId } from '../../net/proto/MsgId';
import type { ItemMsg } from '../../net/proto/messages';
import { BaseDialog } from '../../ui/BaseDialog';
import { ItemCell } from '../../ui/ItemCell';
import { MsgManager } from '../../ui/messages/MsgManager';
import { NumberStepper } from '../../ui/NumberStepper';

/**
 * The way of turning in, sent as intValue.
 */
const [FREE, MULTIPLIED] = [0, 1];

/** Turns pearls into what taming holy beasts costs: for nothing, or for diamonds several times as much. */
export class XunShouZhuPop extends BaseDialog<ItemMsg> {
  readonly #ui = this.refs({
    cell: ItemCell,
    NumberStepper,
    txtHeld: Label,
    txtGain: Label,
    txtPrice: Label,
    btnFree: Button,
    btnMultiplied: Button,
    'btnMultiplied/txt': Label,
  });
  #pearl = '';
  #price = 0;

  override onLoad(): void {
    super.onLoad();
    this.#ui.NumberStepper.resgiterCallBack(this.#onCount, this);
  }

  override refresh(item: ItemMsg | null): void {
    const offers = (ConfigManager.getGlobalPars('shengshouExpConsume') ?? '').split(';');
    // Offers are split by semicolons, their fields by commas: '370101,3,50' gives the pearl, a
    // factor of 3 and 50 diamonds apiece. An item without an offer leaves pearl undefined, and the
    // dialog closes.
    const [pearl, times, price] =
      offers.map((offer) => offer.split(',')).find(([id]) => id === item?.id) ?? [];
    if (!item || !pearl) {
      this.onClickCloseBtn();
      return;
    }
    // Pearl and price are stored before #onCount runs, because it reads both.
    this.#pearl = pearl;
    this.#price = Number(price);
    const { cell, NumberStepper: stepper, txtHeld, 'btnMultiplied/txt': caption } = this.#ui;
    cell.init({ id: pearl, count: 1 });
    txtHeld.string = String(item.count);
    caption.string = `${times}倍领取`;
    stepper.init(item.count);
    stepper.value = item.count;
    this.#onCount();
  }

  get #count(): number {
    // A stepper value below 1 counts as 1, in the texts as well as in the request.
    return Math.max(this.#ui.NumberStepper.value, 1);
  }

  #onCount(): void {
    const { txtGain, txtPrice } = this.#ui;
    const exp = ItemManager.getItemConfigById(this.#pearl)?.needExp;
    if (exp) txtGain.string = String(this.#count * exp);
    // For 4 pearls at 50 each this is 200. The colour only shows whether the diamonds suffice; it
    // doesn't block the button.
    const price = this.#count * this.#price;
    txtPrice.string = `共需${price}钻石`;
    txtPrice.color = greenIf(GlobalData.playerData.allGold >= price);
  }

  onFree(): void {
    this.#use(FREE);
  }
  onMultiplied(): void {
    this.#use(MULTIPLIED);
  }

  /** Neither button takes a press until the answer. */
  #use(way: number): void {
    const { btnFree, btnMultiplied } = this.#ui;
    // Kept from the time of the press, since refresh may replace #pearl before the answer comes.
    const pearl = this.#pearl;
    const done = () => {
      MsgManager.showSuccess('领取成功');
      // It may show another kind by now.
      if (isValid(this) && this.#pearl === pearl) this.onClickCloseBtn();
    };
    NetClient.ask(
      MsgId.C2S_2503,
      { strValue: pearl, intValue: way, intValue2: this.#count },
      done,
      btnFree,
      btnMultiplied,
    );
  }
}
