/*
 * Takes an amount in yuan, typed or from a button. Both ways end in `rechargeRyMoney`, which
 * orders the row `ANY_AMOUNT` with that amount and closes the window.
 */
import { EditBox } from '../engine';
import { BaseDialog } from '../ui/BaseDialog';
import { MsgManager } from '../ui/messages/MsgManager';
import { ANY_AMOUNT } from './payRoads';
import { RechargeManager } from './RechargeManager';

/** Yuan on the buttons. */
export const AMOUNTS = [10, 50, 100, 500, 1000, 5000, 10_000, 50_000] as const;

/** The player says how much he wants to recharge. */
export class RechargeDaiBiPopDlg extends BaseDialog {
  readonly #ui = this.refs({ inputPrice: EditBox });

  onEnded(): void {
    const { inputPrice } = this.#ui;
    inputPrice.string = String(Number(inputPrice.string));
  }
  onOk(): void {
    this.rechargeRyMoney(Number(this.#ui.inputPrice.string));
  }
  onAmount(_event: unknown, yuan: number): void {
    this.rechargeRyMoney(yuan);
  }

  rechargeRyMoney(yuan: number): void {
    // An empty field becomes 0 and letters become NaN, so both are refused here, as are 12.5 and
    // -5.
    if (!Number.isSafeInteger(yuan) || yuan <= 0) {
      MsgManager.showErrorText('请输入正确金额！');
      return;
    }
    RechargeManager.sendRechargeMsg(ANY_AMOUNT, yuan);
    this.onClickCloseBtn();
  }
}
