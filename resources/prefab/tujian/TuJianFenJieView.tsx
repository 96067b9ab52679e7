/*
 * Lays out a bag grid on the left and the chosen cards on the right, with the yield and the owned
 * amount below them. The footer has a grade select and buttons that call onHelp, onFill and
 * onSubmit of TuJianFenJieView.
 */
import { on } from '#engine';
import { TuJianFenJieView } from '#src/cards/TuJianFenJieView';
import {
  Box,
  Footer,
  HBox,
  Item,
  ItemGrid,
  MainButton,
  Panel,
  Scroll,
  SecondButton,
  Section,
  Select,
  Txt,
  VBox,
  whole,
} from '#theme';
import { List } from '#ui';

/**
 * Width of the right part. The bag ends at RIGHT + 16 = 416 from the right edge, which leaves a
 * gap of 16.
 */
const RIGHT = 400;

/**
 * The index ties the columns together: 0 gives essence0 with txtYield, 1 gives essence1 with
 * txtOwned. A third caption would need a third text name.
 */
export default () => (
  <Box {...whole}>
    <TuJianFenJieView />
    <Section text="背包中的图鉴" left={0} top={4} width={430} />
    <ItemGrid name="bag" left={0} right={RIGHT + 16} top={34} bottom={62}>
      <Item />
    </ItemGrid>
    <Section text="放入的图鉴" right={0} top={4} width={RIGHT} />
    <Panel right={0} top={34} bottom={62} width={RIGHT}>
      <Scroll name="slots" left={18} right={14} top={18} height={212} flow="grid" gap={8} bar={null}>
        <List />
        <Item />
      </Scroll>
      <HBox bottom={24} gap={40}>
        {['可获得', '已拥有'].map((text, i) => (
          <VBox gap={4} across="center">
            <Txt text={text} as="note" />
            <Item name={`essence${i}`} size={56} />
            <Txt name={['txtYield', 'txtOwned'][i]} as="strong" />
          </VBox>
        ))}
      </HBox>
    </Panel>
    <Footer left={0} right={0} bottom={0}>
      <HBox left={0} gap={10}>
        <SecondButton text="规则" small click={on(TuJianFenJieView, 'onHelp')} />
        <Select name="grade" width={150} />
      </HBox>
      <SecondButton text="一键放入" click={on(TuJianFenJieView, 'onFill')} />
      <MainButton name="btnSubmit" text="分解" click={on(TuJianFenJieView, 'onSubmit')} />
    </Footer>
  </Box>
);
