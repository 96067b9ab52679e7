/*
 * Lays out the purchase popup: item and unit price, a quantity stepper, the total, and buttons to
 * cancel or buy through ShopBuyDlg.
 */
import { on } from '#engine';
import { ShopBuyDlg } from '#src/trade/ShopBuyDlg';
import { Field, HBox, Item, MainButton, Panel, Popup, SecondButton, Stepper, Txt } from '#theme';
import { DialogLayer, NumberStepper } from '#ui';

/**
 * Each Field is given node names for its amount and money icon, money0 for the unit price and
 * money1 for the total, so the two stay distinct.
 */
export default () => (
  <Popup title="购买" width={440} grows gap={16}>
    <ShopBuyDlg level={DialogLayer.PopDlg} />
    <Panel width={392} height={92}>
      <Item name="cell" left={14} />
      <Txt name="txtName" as="strong" size={18} left={94} top={16} />
      <Field label="单价" value="txtPrice" money="money0" left={94} bottom={14} />
    </Panel>
    <Stepper name="NumberStepper" max>
      <NumberStepper showMax={1} />
    </Stepper>
    <Field label="总价" value="txtTotal" money="money1" />
    <HBox gap={28}>
      <SecondButton text="取消" width={150} click={on(ShopBuyDlg, 'onClickCloseBtn')} />
      <MainButton name="btnBuy" text="购买" width={150} click={on(ShopBuyDlg, 'onBuy')} />
    </HBox>
  </Popup>
);
