/*
 * Lays out the popup for buying a lot, either by a bid or at its fixed price. `AuctionBuyDlg` sits
 * on the root, reaches "bidBox" and "buyBox" by name, and gets both ways of buying through the
 * same `onOk`. The bid is typed as digits, twelve at most, while the fixed price is only shown.
 */
import { on } from '#engine';
import { AuctionBuyDlg } from '#src/trade/AuctionBuyDlg';
import { Field, HBox, Input, Item, MainButton, Panel, Popup, SecondButton, Txt, VBox } from '#theme';
import { DialogLayer } from '#ui';

export default () => (
  <Popup title="竞拍" width={440} grows>
    <AuctionBuyDlg level={DialogLayer.PopDlg} />
    <Panel width={392} height={88}>
      <Item name="cell" left={14} />
      <Txt name="txtName" as="strong" size={18} left={94} />
    </Panel>
    <VBox name="bidBox" gap={4}>
      <Field label="当前竞价" money="money0" value="txtBid" room={84} height={40} />
      <Field label="我的出价" money="money1" room={84} height={40}>
        <Input name="editBid" width={160} digitsOnly maxLength={12} />
      </Field>
    </VBox>
    <VBox name="buyBox">
      <Field label="一口价" money="money2" value="txtTotal" room={84} height={40} />
    </VBox>
    <HBox gap={28}>
      <SecondButton text="取消" width={150} click={on(AuctionBuyDlg, 'onClickCloseBtn')} />
      <MainButton name="btnOk" text="确定" width={150} click={on(AuctionBuyDlg, 'onOk')} />
    </HBox>
  </Popup>
);
