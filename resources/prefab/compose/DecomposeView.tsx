/*
 * Lays out the decompose page: a list of items with their yields, a side panel for the selected
 * one, and buttons to decompose one choice, everything or automatically. The panel holds both a
 * hint to choose something and the detail box in the same space, so the view must show them in
 * turn.
 */
import { Button, on } from '#engine';
import { DecomposeView, HeapRow } from '#src/workshop/DecomposeView';
import {
  Box,
  color,
  Empty,
  Footer,
  HBox,
  Item,
  MainButton,
  Panel,
  Pic,
  Rich,
  Row,
  Scroll,
  SecondButton,
  Section,
  Stepper,
  Txt,
  times,
  whole,
} from '#theme';
import { List, NumberStepper } from '#ui';
import { ListTabs } from '../../pieces/workshop';

/**
 * The list keeps 26 more than this free on its right, for the gap to the panel.
 */
const RIGHT = 330;

/**
 * Rows have three yield cells, yields0 to yields2, while the panel has two for the yield and two
 * for what is already owned. Code that fills them must stay within those counts and hide the spare
 * ones. The button component inside buyRight makes that text itself pressable. The panel ends 62
 * above the bottom, where the footer lies.
 */
export default () => (
  <Box {...whole}>
    <DecomposeView />
    <ListTabs name="tabs" left={0} right={0} top={0} />
    <Scroll name="itemList" left={0} right={RIGHT + 26} top={54} bottom={62} gap={7} columns={1}>
      <List />
      <Row height={84} selectable>
        <HeapRow />
        <Item name="thing" left={12} />
        <Txt name="name" as="strong" outline left={90} />
        <HBox right={14} gap={10}>
          <Pic frame="common/chevron" color={color.gilt} />
          {times(3, (i) => (
            <Item name={`yields${i}`} size={52} />
          ))}
        </HBox>
      </Row>
    </Scroll>
    <Empty name="noTips" text="没有可以分解的物品" />
    <Panel name="side" right={0} top={54} bottom={62} width={RIGHT}>
      <Txt name="txtChoose" color={color.muted} text="请选择要分解的物品" />
      <Box name="detail" {...whole}>
        <Item name="decomposeItem" left={20} top={14} />
        <Txt name="txtItem" as="strong" size={18} left={98} top={34} />
        <Section text="每个可分解出" left={20} top={88} width={RIGHT - 40} />
        <HBox left={20} top={118} gap={12}>
          {times(2, (i) => (
            <Item name={`decomposeTarget${i}`} size={56} />
          ))}
        </HBox>
        <Section text="已拥有" left={20} top={180} width={RIGHT - 40} />
        <HBox left={20} top={210} gap={12}>
          {times(2, (i) => (
            <Item name={`hasDecomposeTarget${i}`} size={56} />
          ))}
        </HBox>
        <Txt name="allDecomposeTips" as="note" align="left" left={20} right={20} top={274} />
        <Stepper name="NumberStepper" bottom={20} max>
          <NumberStepper showMax={1} />
        </Stepper>
      </Box>
    </Panel>
    <Footer left={0} right={0} bottom={0}>
      <HBox left={0}>
        <SecondButton name="autoBtn" text="自动分解" click={on(DecomposeView, 'onAutomatic')} />
        <Rich name="buyRight" as="note">
          <Button click={on(DecomposeView, 'onPrivilege')} />
        </Rich>
      </HBox>
      <SecondButton name="allDecomposeBtn" text="全部分解" click={on(DecomposeView, 'onDecomposeAll')} />
      <MainButton name="decomposeBtn" text="分解" click={on(DecomposeView, 'onDecompose')} />
    </Footer>
  </Box>
);
