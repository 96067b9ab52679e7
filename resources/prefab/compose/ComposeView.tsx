/*
 * Lays out the compose page: recipe groups on the left, and on the right the product, joined by
 * lines to its materials, with an amount stepper and the cost below. Line drawings for one to five
 * materials are all built in advance and hidden, so the view has to activate the one that fits the
 * recipe.
 */
import { on } from '#engine';
import { ComposeView } from '#src/workshop/ComposeView';
import {
  Box,
  color,
  Footer,
  Groups,
  HBox,
  Item,
  MainButton,
  MoneyCost,
  Panel,
  Pic,
  RedDot,
  Shine,
  Stepper,
  Txt,
  times,
  whole,
} from '#theme';
import { NumberStepper } from '#ui';
import { ListTabs } from '../../pieces/workshop';

const LEFT = 230;
/**
 * Shared by the material cells and the line spacing, so the two stay aligned.
 */
const CELL = 64;
/** Recipes take at most so many different things. */
const MOST = 5;

const Line = (place: { width: number; height: number; x?: number; y?: number }) => (
  <Pic frame="common/white" color={color.gilt} opacity={150} {...place} />
);

/** From the product down to so many materials. */
function Lines({ count }: { count: number }) {
  // Distance between neighbouring centres: 64 + 35 = 99, matching the row's gap of 35. Two
  // materials stand 309 apart, which fits only if the row's gap is then 245.
  const step = CELL + (count === 2 ? 245 : 35);
  // Three materials give 198, with drops at -99, 0 and 99. One gives 0, so the crossbar is left
  // out.
  const span = step * (count - 1);
  return (
    <Box active={false}>
      <Line width={2} height={24} y={12} />
      {span > 0 && <Line width={span + 2} height={2} />}
      {times(count, (i) => (
        <Line width={2} height={20} x={i * step - span / 2} y={-10} />
      ))}
    </Box>
  );
}

export default () => (
  <Box {...whole}>
    <ComposeView />
    <ListTabs name="tabs" left={0} right={0} top={0} />
    <Groups name="recipes" left={0} top={54} bottom={0} width={LEFT}>
      <RedDot right={8} top={6} />
    </Groups>
    <Box name="rightNode" left={LEFT + 12} right={0} top={54} bottom={0}>
      <Panel left={0} right={0} top={0} bottom={62}>
        <Shine size={230} y={122} />
        <Item name="composeTarget" size={84} y={122} />
        <Txt name="txtTarget" as="strong" size={18} outline y={60} />
        <Box name="lineNode" y={20}>
          {times(MOST, (i) => (
            <Lines count={i + 1} />
          ))}
        </Box>
        <HBox name="itemCellLayout" y={-34} gap={35}>
          {times(MOST, (i) => (
            <Item name={`material${i}`} size={CELL} />
          ))}
        </HBox>
        <Stepper name="NumberStepper" y={-128} max>
          <NumberStepper showMax={1} />
        </Stepper>
      </Panel>
      <Footer left={0} right={0} bottom={0}>
        <MoneyCost name="MoneyConsume" label="消耗" left={0} />
        <MainButton name="composeBtn" text="合成" click={on(ComposeView, 'onCompose')} />
      </Footer>
    </Box>
  </Box>
);
