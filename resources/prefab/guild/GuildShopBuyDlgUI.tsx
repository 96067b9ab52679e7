/*
 * Lays out the popup for buying a guild shop item: the item with its unit price, a quantity
 * stepper, the total, then cancel and buy.
 */
import { on } from '#engine';
import { GuildShopBuyDlg } from '#src/guild/GuildShopBuyDlg';
import { Field, HBox, Item, MainButton, Panel, Popup, SecondButton, Stepper, Txt } from '#theme';
import { DialogLayer, NumberStepper } from '#ui';

/**
 * The quantity control is the NumberStepper component placed inside the Stepper piece, and its
 * showMax is passed as the number 1 and not as a boolean. Unit price and total are separate text
 * nodes, so a change of quantity has to refresh txtTotal.
 */
export default () => (
  <Popup title="兑换" width={440} grows gap={16}>
    <GuildShopBuyDlg level={DialogLayer.PopDlg} />
    <Panel width={392} height={92}>
      <Item name="cell" left={14} />
      <Txt name="txtName" as="strong" size={18} left={94} top={16} />
      <Field label="单价（贡献）" value="txtPrice" left={94} bottom={14} />
    </Panel>
    <Stepper name="stepper" max>
      <NumberStepper showMax={1} />
    </Stepper>
    <Field label="总价（贡献）" value="txtTotal" />
    <HBox gap={28}>
      <SecondButton name="btnCancel" text="取消" width={150} click={on(GuildShopBuyDlg, 'onClickCloseBtn')} />
      <MainButton name="btnBuy" text="购买" width={150} click={on(GuildShopBuyDlg, 'onBuyClick')} />
    </HBox>
  </Popup>
);
