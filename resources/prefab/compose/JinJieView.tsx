/*
 * Lays out the advancement page: tabs on top, a menu on the left and a list of equipment in the
 * middle. Every row carries its item, requirements, chance, cost and button.
 */
import { on } from '#engine';
import { AdvanceRow, JinJieView } from '#src/workshop/JinJieView';
import {
  Box,
  HBox,
  Item,
  ItemCost,
  MainButton,
  MoneyCost,
  RedDot,
  Rich,
  Row,
  Scroll,
  Txt,
  VBox,
  whole,
} from '#theme';
import { List, TipsComp, UIEffectComp } from '#ui';
import { ListMenu, ListTabs } from '../../pieces/workshop';

const LEFT = 180;

/**
 * The click goes to the row component instead of the view, so a row acts on its own item. The tips
 * components make the requirement texts able to explain themselves. The cost column stops 164 from
 * the right edge to leave room for the button.
 */
export default () => (
  <Box {...whole}>
    <JinJieView />
    <ListTabs name="listTop" left={0} right={0} top={0} />
    <ListMenu name="listLeft" left={0} top={54} bottom={0} width={LEFT} />
    <Scroll name="listmiddle" left={LEFT + 12} right={14} top={54} bottom={0} gap={7} columns={1}>
      <List />
      <Row height={104}>
        <AdvanceRow />
        <Item name="ItemCell" left={16}>
          <Box name="node_effcc">
            <UIEffectComp />
          </Box>
        </Item>
        <VBox left={96} gap={4}>
          <Txt name="name" as="strong" size={18} />
          <Rich name="equipneed">
            <TipsComp />
          </Rich>
          <Rich name="cailiaoneed">
            <TipsComp />
          </Rich>
        </VBox>
        <VBox right={164} gap={0} across="end">
          <Txt name="successlv" as="note" />
          <HBox gap={0}>
            <MoneyCost name="MoneyConsume" />
            <ItemCost name="ItemConsume" />
          </HBox>
        </VBox>
        <MainButton name="getBtn" text="进阶" right={16} click={on(AdvanceRow, 'onAdvance')}>
          <RedDot />
        </MainButton>
      </Row>
    </Scroll>
  </Box>
);
