/*
 * Lets up to two gains float upwards and closes the dialog when they arrive. Each refresh sets
 * both texts and starts both boxes again from the heights read at loading.
 */
import { Label, Node, stopTweens, tween } from '../../engine';
import { BaseDialog } from '../../ui/BaseDialog';

/** Points and seconds of the way up. */
const [HEIGHT, TIME] = [150, 1.5];

interface Gains {
  readonly money: number;
  readonly itemCount: number;
}

/** What the player has just gained rises and is gone. */
export class JqzdRewardDlg extends BaseDialog<Gains> {
  readonly #ui = this.refs({ money: Node, 'money/txt': Label, item: Node, 'item/txt': Label });
  #start = [0, 0];

  override onLoad(): void {
    super.onLoad();
    const { money, item } = this.#ui;
    // Read before any tween has moved the boxes; later their y is no longer the start.
    this.#start = [money.y, item.y];
  }

  override refresh(gains: Gains | null): void {
    const { money, item, 'money/txt': txtMoney, 'item/txt': txtItem } = this.#ui;
    txtMoney.string = `+${gains?.money ?? 0}`;
    txtItem.string = `+${gains?.itemCount ?? 0}`;
    this.#rise(money, this.#start[0]!, gains?.money);
    this.#rise(item, this.#start[1]!, gains?.itemCount);
  }

  #rise(box: Node, y: number, count = 0): void {
    // A rise still under way would otherwise go on and close the dialog too early for the new
    // gain.
    stopTweens({ target: box });
    box.y = y;
    box.active = count > 0;
    if (!box.active) return;
    tween(box, this)
      .to(TIME, { y: y + HEIGHT })
      .call(() => this.onClickCloseBtn())
      .start();
  }
}
