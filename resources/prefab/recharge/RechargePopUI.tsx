/*
 * Asks for confirmation of a recharge, showing a description and an item cost. The two buttons
 * carry no text here, so their labels must be set by code.
 */
import { on } from '#engine';
import { RechargePopDlg } from '#src/commerce/RechargePopDlg';
import { HBox, ItemCost, MainButton, Popup, Rich, SecondButton } from '#theme';
import { DialogLayer } from '#ui';

export default () => (
  <Popup title="充值" width={540} grows>
    <RechargePopDlg level={DialogLayer.PopDlg} />
    <Rich name="txt_desc" width={470} align="center" />
    <ItemCost name="itemConsume" />
    <HBox gap={24}>
      <SecondButton name="btn_cancel" width={160} click={on(RechargePopDlg, 'onCancel')} />
      <MainButton name="btn_ok" width={160} click={on(RechargePopDlg, 'onRecharge')} />
    </HBox>
  </Popup>
);
