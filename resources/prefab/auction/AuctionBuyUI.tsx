import { on } from '#engine';
import type { Child } from '#jsx/jsx-runtime';
import { AuctionBuyDlg } from '#src/trade/AuctionBuyDlg';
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
  Txt,
  VBox,
} from '#theme';
import { DialogLayer } from '#ui';

const Line = ({ label, icon, children }: { label: string; icon: string; children: Child }) => (
  <HBox gap={8} height={40}>
    <Txt text={label} color={color.second} width={84} />
    <Pic name={icon} frame={money.yuanbao} size={26} />
    {children}
  </HBox>
);

export default () => (
  <Popup title="竞拍" width={440} grows>
    <AuctionBuyDlg level={DialogLayer.PopDlg} />
    <Panel width={392} height={88}>
      <Item name="cell" left={14} />
      <Txt name="txtName" as="strong" size={18} left={94} />
    </Panel>
    <VBox name="bidBox" gap={4}>
      <Line label="当前竞价" icon="money0">
        <Txt name="txtBid" as="strong" size={18} />
      </Line>
      <Line label="我的出价" icon="money1">
        <Input name="editBid" width={160} digitsOnly maxLength={12} />
      </Line>
    </VBox>
    <VBox name="buyBox">
      <Line label="一口价" icon="money2">
        <Txt name="txtTotal" as="strong" size={18} />
      </Line>
    </VBox>
    <HBox gap={28}>
      <SecondButton text="取消" width={150} click={on(AuctionBuyDlg, 'onClickCloseBtn')} />
      <MainButton name="btnOk" text="确定" width={150} click={on(AuctionBuyDlg, 'onOk')} />
    </HBox>
  </Popup>
);
