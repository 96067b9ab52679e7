/*
 * Lays out the page that converts one card into another. The bag of cards is on the left; the
 * panel on the right shows the source, an arrow and the target, with the amount and the price
 * below. A second panel named box covers that whole panel and lists the possible targets.
 * Choosing, closing the box, help and submitting all go to TuJianZhuanHuaView, while each target
 * line carries a TargetRow.
 */
import { on } from '#engine';
import { TargetRow, TuJianZhuanHuaView } from '#src/cards/TuJianZhuanHuaView';
import {
  Badge,
  Box,
  color,
  Footer,
  HBox,
  Item,
  ItemGrid,
  MainButton,
  MoneyCost,
  Panel,
  Pic,
  Row,
  Scroll,
  SecondButton,
  Section,
  Shine,
  Stepper,
  Txt,
  VBox,
  whole,
} from '#theme';
import { List, NumberStepper } from '#ui';

/**
 * Width of the conversion panel. The bag ends at 420 + 16 = 436 from the right, so 16 remain
 * between them.
 */
const RIGHT = 420;

/**
 * Source and target use boxes of the same size with the cell at y 20, which keeps them level; with
 * the arrow the row takes 130 + 26 + 34 + 26 + 130 = 346 of the 420. The card back named random
 * lies in the same spot as the target item. The box comes last in the panel, so it lies over its
 * siblings, and blockInput keeps presses from reaching them. Its confirm button calls onCloseBox,
 * so the conversion itself starts only from onSubmit in the footer.
 */
export default () => (
  <Box {...whole}>
    <TuJianZhuanHuaView />
    <Section text="背包中的图鉴" left={0} top={4} width={420} />
    <ItemGrid name="bag" left={0} right={RIGHT + 16} top={34} bottom={62}>
      <Item />
    </ItemGrid>
    <Panel right={0} top={34} bottom={62} width={RIGHT}>
      <HBox y={70} gap={26}>
        <Box width={130} height={140}>
          <Pic frame="common/cell" size={84} y={20} />
          <Item name="source" size={84} y={20} />
          <Txt name="txtSource" as="note" bottom={10} />
        </Box>
        <Pic frame="common/chevron" color={color.gilt} size={34} y={20} />
        <Box width={130} height={140}>
          <Shine size={200} y={20} />
          <Pic frame="common/cell" size={84} y={20} />
          <Item name="target" size={84} y={20} />
          <Pic name="random" frame="cards/back" width={52} height={73} y={20} />
          <Badge name="locked" text="未激活" tone="violet" y={62} />
          <Txt name="txtTarget" as="note" bottom={10} />
        </Box>
      </HBox>
      <SecondButton name="btnChoose" text="选择目标" y={-60} click={on(TuJianZhuanHuaView, 'onChoose')} />
      <VBox name="payment" y={-80} gap={10} across="center">
        <Stepper name="stepper" max>
          <NumberStepper showMax={1} />
        </Stepper>
        <MoneyCost name="price" kind="zuanshi" />
      </VBox>
      <Panel name="box" {...whole} blockInput>
        <Scroll name="targets" left={12} right={22} top={12} bottom={64} columns={1} gap={6}>
          <List />
          <Row height={72} selectable>
            <TargetRow />
            <Item name="cell" size={56} left={12} />
            <Pic name="random" frame="cards/back" width={40} height={56} left={20} />
            <Txt name="txtName" as="strong" left={84} />
            <Txt name="txtLevel" as="note" right={16} />
          </Row>
        </Scroll>
        <MainButton
          name="btnSettle"
          text="确定"
          small
          right={12}
          bottom={12}
          click={on(TuJianZhuanHuaView, 'onCloseBox')}
        />
      </Panel>
    </Panel>
    <Footer left={0} right={0} bottom={0}>
      <HBox left={0}>
        <SecondButton text="规则" small click={on(TuJianZhuanHuaView, 'onHelp')} />
      </HBox>
      <MainButton name="btnSubmit" text="转化" click={on(TuJianZhuanHuaView, 'onSubmit')} />
    </Footer>
  </Box>
);
