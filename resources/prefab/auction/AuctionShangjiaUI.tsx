import { on } from '#engine';
import { AuctionShangjiaDlg } from '#src/trade/AuctionShangjiaDlg';
import {
  color,
  HBox,
  Input,
  Item,
  MainButton,
  money,
  Panel,
  Pic,
  Popup,
  SecondButton,
  Stepper,
  TopTabs,
  Txt,
  VBox,
} from '#theme';
import { DialogLayer, NumberStepper, Tab } from '#ui';

const Label = ({ text }: { text: string }) => <Txt text={text} color={color.second} width={72} />;

export default () => (
  <Popup title="上架" width={440} grows>
    <AuctionShangjiaDlg level={DialogLayer.PopDlg} />
    <Panel width={392} height={88}>
      <Item name="cell" left={14} />
      <Txt name="txtName" as="strong" size={18} left={94} />
    </Panel>
    <VBox name="sellBox" gap={10}>
      <HBox>
        <Label text="数量" />
        <Stepper name="NumberStepper" max>
          <NumberStepper showMax={1} />
        </Stepper>
      </HBox>
      <HBox>
        <Label text="货币" />
        <TopTabs name="currency" tabs={['元宝', '钻石']}>
          <Tab />
        </TopTabs>
      </HBox>
      <HBox>
        <Label text="竞拍价" />
        <Pic name="money0" frame={money.yuanbao} size={26} />
        <Input name="editBid" width={160} digitsOnly maxLength={12} />
      </HBox>
      <HBox>
        <Label text="一口价" />
        <Pic name="money1" frame={money.yuanbao} size={26} />
        <Input name="editNow" width={160} digitsOnly maxLength={12} />
      </HBox>
    </VBox>
    <HBox name="takeBox">
      <Txt text="取回背包，数量" color={color.second} />
      <Txt name="txtCount" as="strong" />
    </HBox>
    <HBox gap={28}>
      <SecondButton text="取消" width={150} click={on(AuctionShangjiaDlg, 'onClickCloseBtn')} />
      <MainButton name="btnSell" text="上架" width={150} click={on(AuctionShangjiaDlg, 'onSell')} />
      <MainButton name="btnTake" text="下架" width={150} click={on(AuctionShangjiaDlg, 'onTake')} />
    </HBox>
  </Popup>
);
