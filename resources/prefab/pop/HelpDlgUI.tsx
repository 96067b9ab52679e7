/*
 * Explains how to get an item through three stacked blocks: box_show describes it, box_buy sells
 * it with a quantity stepper, and box_get lists the places that give it. The blocks are named so
 * that HelpDlg can address them separately, and the popup grows with its content. Buying goes to
 * HelpDlg.onBuy.
 */
import { on } from '#engine';
import { HelpDlg } from '#src/ui/pop/HelpDlg';
import {
  color,
  Item,
  MainButton,
  Panel,
  Pic,
  Popup,
  Rich,
  Row,
  Scroll,
  Section,
  Stepper,
  Txt,
  VBox,
} from '#theme';
import { List, NumberStepper } from '#ui';

/**
 * Shared by the blocks, leaving 24 on either side of the 500 wide popup.
 */
const WIDTH = 452;

/**
 * The list height of 103 is two rows of 48 plus one gap of 7.
 */
export default () => (
  <Popup title="获取途径" width={500} grows gap={12}>
    <HelpDlg />
    <Panel name="box_show" width={WIDTH} height={92}>
      <Item name="show_cell" left={14} />
      <Rich name="txt_name" as="strong" size={18} left={94} top={14} />
      <Txt name="txt_desc" as="note" color={color.muted} align="left" left={94} right={14} top={42} />
    </Panel>
    <Panel name="box_buy" width={WIDTH} height={128}>
      <Item name="buy_cell" left={14} top={14} />
      <Rich name="item_name" as="strong" size={18} left={94} top={16} />
      <Pic name="money_icon" frame="common/pub_yuanbao_small" left={92} top={46} />
      <Rich name="price" as="strong" size={18} left={124} top={47} />
      <Stepper name="NumberStepper" left={92} bottom={10}>
        <NumberStepper />
      </Stepper>
      <MainButton name="btn_buy" text="购买" right={14} bottom={14} click={on(HelpDlg, 'onBuy')} />
    </Panel>
    <VBox name="box_get">
      <Section text="前往获取" width={WIDTH} />
      <Scroll name="listWay" width={WIDTH} height={103} gap={7} bar={null}>
        <List />
        <Row width={WIDTH} height={48} selectable={false}>
          <Txt name="txt_desc" left={16} />
          <Txt name="txt_goto" as="strong" color={color.good} right={40} />
          <Pic name="arrow" frame="common/chevron" right={16} />
        </Row>
      </Scroll>
    </VBox>
  </Popup>
);
