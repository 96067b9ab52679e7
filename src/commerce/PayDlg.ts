import { EventType } from '../kit/EventType';
import { BaseDialog } from '../ui/BaseDialog';

/** Stays until the player closes it, or the server tells that this very purchase is paid. */
export abstract class PayDlg<Params> extends BaseDialog<Params> {
  /** What is being bought; nothing without a gift. */
  protected giftId: number | string | undefined;
  protected productId: number | string | undefined;

  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.RECHARGE_SUCCESS, ({ intValue, strValue }) => {
      const isIt = String(intValue) === String(this.giftId) && strValue === String(this.productId);
      if (isIt) this.onClickCloseBtn();
    });
  }
}
