/*
 * Shows a wheel of prizes and lets the server decide where it stops. refresh asks for the turn
 * count and the prizes and fills the cells; onStart asks for a turn and #turn moves the pointer to
 * the sector in the reply. The prize is registered with ItemManager as a delayed item until the
 * wheel stops or the window closes, and #revealed remembers it in between. The cost and the start
 * button follow from #count alone.
 */
import { ConfigManager } from '../../data/config/ConfigManager';
import { DataFileName } from '../../data/config/DataFileName';
import { COST_MONEY_TYPE } from '../../data/const/money';
import { Button, Node } from '../../engine';
import { ItemManager } from '../../items/ItemManager';
import { MsgId } from '../../net/proto/MsgId';
import type { Int2StrMsg } from '../../net/proto/messages';
import { SetManager } from '../../settings/SetManager';
import { UserConfigConst } from '../../settings/UserConfigConst';
import { BaseDialog } from '../../ui/BaseDialog';
import { ItemCell } from '../../ui/ItemCell';
import { MoneyConsume } from '../../ui/MoneyConsume';
import { WheelControl } from '../../ui/WheelControl';

const SECTORS = 8;
/**
 * 45 degrees for each of the 8 sectors.
 */
const SECTOR = 360 / SECTORS;

type Prize = Pick<Int2StrMsg, 'strValue' | 'intValue' | 'intValue2'>;

/** Eight prizes, each to be won once: the wheel on the fiftieth floor of the tower of gems. */
export class BaoShiTaZhuanPanDlg extends BaseDialog {
  readonly #ui = this.refs({
    pointer: Node,
    light: Node,
    cell: [ItemCell],
    btnStart: Button,
    cost: MoneyConsume,
    finished: Node,
  });
  #wheel!: WheelControl;
  /** The number of the next turn. */
  #count = 0;
  /**
   * Runs parallel to the cells: the sector sent by the server is an index into both.
   */
  #prizes: readonly Prize[] = [];
  /** Won already, but not yet shown. */
  #revealed: Prize | null = null;

  override onLoad(): void {
    super.onLoad();
    const { pointer, light } = this.#ui;
    this.#wheel = new WheelControl(pointer, SECTORS);
    // Into the middle of a sector: the first begins at the top.
    this.#wheel.setOffsetRotation(-SECTOR / 2);
    this.#wheel.setArrowCtrl((angle) => {
      // The light jumps from sector to sector while the pointer glides: at -100 degrees, 100 / 45
      // rounds down to 2, so the light stands at -90.
      light.angle = -SECTOR * Math.floor(-angle / SECTOR);
    });
  }
  update(dt: number): void {
    this.#wheel.updateWheel(dt);
  }

  override refresh(): void {
    this.ask(MsgId.C2S_2186, null, ({ count, list }) => {
      this.#count = count;
      // Goes by the cells and not by the reply, so a short list still leaves a prize in each of
      // them.
      this.#prizes = this.#ui.cell.map((_, i) => list[i] ?? usual(i));
      for (const [i, cell] of this.#ui.cell.entries()) {
        const { strValue: id, intValue, intValue2: isWon } = this.#prizes[i]!;
        cell.init({ id, count: intValue, isBinded: 0 }, { showBG: false });
        cell.setGrey(isWon === 1);
      }
      this.#showCost();
    });
  }

  #showCost(): void {
    const { cost, finished, btnStart } = this.#ui;
    // The count names the next turn, so 8 is still the last one to be had and 9 means that all are
    // done.
    const isOver = this.#count > SECTORS;
    const price = ConfigManager.getData(DataFileName.BaoShiZhuanPanData, String(this.#count));
    finished.active = isOver;
    btnStart.interactable = !isOver;
    // A turn without a price shows no cost. Where a row has both kinds, money goes before gold.
    cost.node.active = !isOver && !!(price?.money || price?.gold);
    if (price?.money) cost.init(price.money, COST_MONEY_TYPE.MONEY_ALL);
    else if (price?.gold) cost.init(price.gold, COST_MONEY_TYPE.GOLD_ALL);
  }

  /** The middle of the wheel may be pressed, too. */
  onStart(): void {
    const { btnStart } = this.#ui;
    // The button's own state is tested because the press can come from elsewhere, and #turn
    // disables the button while the wheel runs.
    if (btnStart.isOn) this.ask(MsgId.C2S_2187, null, ({ intValue: sector }) => this.#turn(sector), btnStart);
  }

  /** The prize is in the bag by now; the player hears of it when the pointer stands. */
  #turn(sector: number): void {
    const prize = this.#prizes[sector]!;
    // Remembered and registered before the pointer moves, so that closing the window during the
    // turn can still release the item.
    this.#revealed = prize;
    ItemManager.getInstance().addDelayUseItem(prize.strValue, prize.intValue);
    // Raised now so that #showCost, called by stop, already reads the price of the following turn.
    // After the eighth turn it is 9 and the button stays off.
    this.#count++;
    this.#ui.light.active = true;
    this.#ui.btnStart.interactable = false;
    // Does the same work with and without the animation; #showCost is also what enables the button
    // again.
    const stop = () => {
      this.#ui.cell[sector]!.setGrey(true);
      this.#showCost();
      this.#reveal();
    };
    // With this setting on, the pointer is put on its sector and the result shown in the same
    // step.
    if (SetManager.getConfigVal(UserConfigConst.baoshiJumpAnimation, 0)) {
      this.#wheel.rollTarget(sector);
      stop();
    } else this.#wheel.rollWheel(sector, stop);
  }

  #reveal(): void {
    const prize = this.#revealed;
    // Emptied first, so a second call does nothing: preClose after a finished turn does not remove
    // the item twice.
    this.#revealed = null;
    if (prize) ItemManager.getInstance().removeDelayUseItem(prize.strValue, prize.intValue);
  }
  override preClose(): void {
    this.#reveal();
  }
}

/**
 * Stands in for a prize the reply lacks: sector 0 gives one of 250101, sector 7 gives eight of
 * 250108.
 */
const usual = (sector: number): Prize => ({
  strValue: `25010${sector + 1}`,
  intValue: sector + 1,
  intValue2: 0,
});
