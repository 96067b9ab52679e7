/*
 * Lays out one popup for both putting goods up for sale and taking them back. "sellBox" and
 * "btnSell" belong to the first, "takeBox" and "btnTake" to the second, and `AuctionShangjiaDlg`
 * on the root receives `onSell` or `onTake`.
 */
import { on } from '#engine';
import { AuctionShangjiaDlg } from '#src/trade/AuctionShangjiaDlg';
import {
  Field,
  HBox,
  Input,
  Item,
  MainButton,
  Panel,
  Popup,
  SecondButton,
  Stepper,
  TopTabs,
  Txt,
  VBox,
} from '#theme';
import { DialogLayer, NumberStepper } from '#ui';

/**
 * All parts of both uses are active in this layout, and the popup grows with its content, so
 * hiding the boxes of the other use also sets the height. Both prices take digits only, twelve at
 * most.
 */
export default () => (
  <Popup title="上架" width={440} grows>
    <AuctionShangjiaDlg level={DialogLayer.PopDlg} />
    <Panel width={392} height={88}>
      <Item name="cell" left={14} />
      <Txt name="txtName" as="strong" size={18} left={94} />
    </Panel>
    <VBox name="sellBox" gap={10}>
      <Field label="数量" room={72}>
        <Stepper name="NumberStepper" max>
          <NumberStepper showMax={1} />
        </Stepper>
      </Field>
      <Field label="货币" room={72}>
        <TopTabs name="currency" tabs={['元宝', '钻石']} />
      </Field>
      <Field label="竞拍价" money="money0" room={72}>
        <Input name="editBid" width={160} digitsOnly maxLength={12} />
      </Field>
      <Field label="一口价" money="money1" room={72}>
        <Input name="editNow" width={160} digitsOnly maxLength={12} />
      </Field>
    </VBox>
    <Field name="takeBox" label="取回背包，数量" value="txtCount" />
    <HBox gap={28}>
      <SecondButton text="取消" width={150} click={on(AuctionShangjiaDlg, 'onClickCloseBtn')} />
      <MainButton name="btnSell" text="上架" width={150} click={on(AuctionShangjiaDlg, 'onSell')} />
      <MainButton name="btnTake" text="下架" width={150} click={on(AuctionShangjiaDlg, 'onTake')} />
    </HBox>
  </Popup>
);
