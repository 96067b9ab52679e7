import { on } from '#engine';
import { ShopBuyDlg } from '#src/trade/ShopBuyDlg';
import {
  color,
  HBox,
  Item,
  MainButton,
  money,
  Panel,
  Pic,
  type Place,
  Popup,
  SecondButton,
  Stepper,
  Txt,
} from '#theme';
import { DialogLayer, NumberStepper } from '#ui';

const Sum = ({ label, name, icon, ...place }: Place & { label: string; name: string; icon: string }) => (
  <HBox gap={6} {...place}>
    <Txt text={label} color={color.second} />
    <Pic name={icon} frame={money.yuanbao} size={26} />
    <Txt name={name} as="strong" size={18} />
  </HBox>
);

export default () => (
  <Popup title="购买" width={440} grows gap={16}>
    <ShopBuyDlg level={DialogLayer.PopDlg} />
    <Panel width={392} height={92}>
      <Item name="cell" left={14} />
      <Txt name="txtName" as="strong" size={18} left={94} top={16} />
      <Sum label="单价" name="txtPrice" icon="money0" left={94} bottom={14} />
    </Panel>
    <Stepper name="NumberStepper" max>
      <NumberStepper showMax={1} />
    </Stepper>
    <Sum label="总价" name="txtTotal" icon="money1" />
    <HBox gap={28}>
      <SecondButton text="取消" width={150} click={on(ShopBuyDlg, 'onClickCloseBtn')} />
      <MainButton name="btnBuy" text="购买" width={150} click={on(ShopBuyDlg, 'onBuy')} />
    </HBox>
  </Popup>
);
