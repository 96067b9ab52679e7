import { on } from '#engine';
import type { Child } from '#jsx/jsx-runtime';
import { RewardRow } from '#src/ui/RewardRow';
import {
  Box,
  ClaimButton,
  color,
  HBox,
  Item,
  Panel,
  Pic,
  type Place,
  Rich,
  Row,
  Scroll,
  Txt,
  VBox,
  whole,
} from '#theme';
import { List, TimerComp } from '#ui';

/** Its figures rise into the title of the window. */
const BANNER = 152;
const RISE = 32;
const LINE = 44;

interface RewardsPageProps {
  /** The page's `RewardsView`. */
  view: Child;
  /** Without it what it is about stands over the list at once. */
  banner?: boolean;
  /** More in the line over the list, at its right. */
  actions?: Child;
  /** What stands below that line, with a `List` "list" in it; else rows with text, things and a `ClaimButton`. */
  children?: Child;
}

/** Progress and time left above rewards: `showHead`, `countDown` and `showRewards` of `RewardsView` fill it. */
export const RewardsPage = ({
  view,
  banner = true,
  actions,
  children = <RewardList {...whole} />,
}: RewardsPageProps) => {
  const top = banner ? BANNER + 6 : 0;
  return (
    <Box {...whole}>
      {view}
      <Box left={0} right={0} top={0} height={BANNER} active={banner}>
        <Panel {...whole} />
        <Txt name="txtName" as="title" left={34} top={38} />
        <Pic name="banner" left={0} right={0} top={-RISE} bottom={0} />
      </Box>
      <HBox name="time" left={banner ? 34 : 4} top={banner ? 112 : 10} gap={10}>
        <Txt as="note" text="剩余时间" outline={banner} />
        <Txt name="timer" as="strong" color={color.good} outline={banner}>
          <TimerComp />
        </Txt>
      </HBox>
      <HBox left={banner ? 4 : 300} top={top} height={LINE}>
        <Rich name="txtInfo" width={540} />
      </HBox>
      <HBox right={4} top={top} height={LINE} gap={16}>
        <Rich name="txtTotal" />
        {actions}
      </HBox>
      <Box left={0} right={0} top={top + LINE + 6} bottom={0}>
        {children}
      </Box>
    </Box>
  );
};

/** Rows of `RewardRow`, or of another make. */
export const RewardList = ({ name = 'list', children = <RewardLine />, ...place }: Place) => (
  <Scroll name={name} columns={1} gap={7} {...place} right={(place.right ?? 0) + 14}>
    <List />
    {children}
  </Scroll>
);

/** A list goes on below: between the things of its last row and their button. */
export const More = (place: Place) => (
  <Box width={46} height={26} x={226} bottom={2} {...place}>
    <Pic frame="common/hud" {...whole} />
    <Pic frame="common/chevron" angle={-90} size={16} />
  </Box>
);

const RewardLine = () => (
  <Row height={84}>
    <RewardRow />
    <Pic name="lit" frame="common/row-on" {...whole} active={false} />
    <VBox left={18} gap={2} width={290}>
      <Rich name="txtText" width={290} />
      <Txt name="txtNote" as="note" color={color.second} />
    </VBox>
    <HBox name="cells" left={322} gap={6}>
      <Item name="cell0" size={60} />
    </HBox>
    <ClaimButton name="claim" right={16} click={on(RewardRow, 'onTake')} />
  </Row>
);

/** The same for half of a page: the text stands beside the things. */
export const NarrowReward = () => (
  <Row height={84}>
    <RewardRow />
    <Pic name="lit" frame="common/row-on" {...whole} active={false} />
    <HBox left={14} gap={12}>
      <HBox name="cells" gap={6}>
        <Item name="cell0" size={60} />
      </HBox>
      <VBox gap={2} width={170}>
        <Rich name="txtText" width={170} />
        <Txt name="txtNote" as="note" color={color.second} />
      </VBox>
    </HBox>
    <ClaimButton name="claim" small width={118} right={12} click={on(RewardRow, 'onTake')} />
  </Row>
);
