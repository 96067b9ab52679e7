import type { Handler } from '#engine';
import type { Child } from '#jsx/jsx-runtime';
import {
  Box,
  Footer,
  HBox,
  ItemCost,
  MainButton,
  Panel,
  RedDot,
  Section,
  Stage,
  Stars,
  Steps,
  Txt,
  times,
  whole,
} from '#theme';
import { UIEffectComp } from '#ui';

const RIGHT = 340;

interface LadderPageProps {
  /** Over the attributes. */
  title: string;
  /** On the button. */
  action: string;
  rise: Handler;
  stars?: number;
  /** Below the attributes. */
  note?: Child;
  noteHeight?: number;
  /** Before the items that a step costs: what else it may cost. */
  price?: Child;
  /** The page's `LadderView`, and what stands on its stage. */
  view: Child;
  children?: Child;
}

/** A page for a `LadderView`: who grows stands on a stage, beside it what the next step brings, below what it costs. */
export const LadderPage = ({
  title,
  action,
  rise,
  stars,
  note,
  noteHeight = 42,
  price,
  view,
  children,
}: LadderPageProps) => (
  <Box {...whole}>
    {view}
    <Stage left={0} right={RIGHT + 12} top={0} bottom={62}>
      {children}
      {stars !== undefined && <Stars name="stars" count={stars} top={62} />}
      <Box name="effect" y={-20}>
        <UIEffectComp />
      </Box>
    </Stage>
    <Panel right={0} top={0} bottom={62} width={RIGHT}>
      <Section text={title} left={14} top={12} width={RIGHT - 28} />
      <Steps
        name="attributes"
        width={RIGHT - 16}
        left={8}
        right={8}
        top={46}
        bottom={note ? noteHeight + 12 : 12}
      />
      {note}
    </Panel>
    <Footer name="step" left={0} right={0} bottom={0}>
      <HBox left={0} gap={20}>
        {price}
        {times(3, (i) => (
          <ItemCost name={`cost${i}`} />
        ))}
      </HBox>
      <MainButton name="btnRise" text={action} click={rise}>
        <RedDot />
      </MainButton>
    </Footer>
    <Txt name="imgMax" as="headline" text="已达最高等级" bottom={8} />
  </Box>
);
