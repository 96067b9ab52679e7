import type { Handler } from '#engine';
import type { Child } from '#jsx/jsx-runtime';
import {
  Box,
  Footer,
  HBox,
  ItemCost,
  MainButton,
  Panel,
  Pic,
  RedDot,
  SecondButton,
  Section,
  Steps,
  Txt,
  times,
  whole,
} from '#theme';

/** How wide the attributes are. */
export const RIGHT = 340;
/** Where whoever grows stands, at the left of them. */
export const LEFT = { left: 0, right: RIGHT + 12, top: 0, bottom: 62 } as const;

export interface StepPageProps {
  name?: string;
  /** The page's component. */
  view: Child;
  /** Over the attributes. */
  title: string;
  /** On the button. */
  action: string;
  rise: Handler;
  /** Beside the title is a button for them. */
  rules?: Handler;
  /** Below the attributes, so high. */
  note?: Child;
  noteHeight?: number;
  /** Before the items that a step costs: what else it may cost. */
  price?: Child;
  /** Items that a step may cost. */
  costs?: number;
  /** After them. */
  status?: Child;
  children?: Child;
}

/** A page on which something grows: at the right what the next step brings, below what it costs. */
export const StepPage = ({
  name,
  view,
  title,
  action,
  rise,
  rules,
  note,
  noteHeight = 42,
  price,
  costs = 3,
  status,
  children,
}: StepPageProps) => (
  <Box name={name} {...whole}>
    {view}
    {children}
    <Panel right={0} top={0} bottom={62} width={RIGHT}>
      {/* Where nothing is noted, few attributes leave half of the panel free. */}
      {!note && <Pic frame="scenery/branch" width={250} height={145} right={2} bottom={2} opacity={150} />}
      <Section text={title} left={14} top={14} width={RIGHT - (rules ? 120 : 28)} />
      {rules && <SecondButton text="规则" small width={76} right={10} top={8} click={rules} />}
      <Steps
        name="attributes"
        width={RIGHT - 16}
        left={8}
        right={8}
        top={54}
        bottom={note ? noteHeight + 12 : 12}
      />
      {note}
    </Panel>
    <Footer name="step" left={0} right={0} bottom={0}>
      <HBox left={0} gap={20}>
        {price}
        {times(costs, (i) => (
          <ItemCost name={`cost${i}`} />
        ))}
        {status}
      </HBox>
      <MainButton name="btnRise" text={action} click={rise}>
        <RedDot />
      </MainButton>
    </Footer>
    <Txt name="imgMax" as="headline" text="已达最高等级" bottom={8} />
  </Box>
);
