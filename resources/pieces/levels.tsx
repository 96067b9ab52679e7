/*
 * Builds one page from what the caller hands in: a view, a foot and, if wanted, an aside and a
 * link. The two scrolls each hold one pattern row with a row component of its own. The claim
 * button is bound to `LevelsView`, so `view` has to be one for the click to arrive.
 */
import { on } from '#engine';
import type { Child } from '#jsx/jsx-runtime';
import { LevelRow, LevelsView, RightRow } from '#src/commerce/LevelsView';
import {
  Box,
  HBox,
  Item,
  MainButton,
  Panel,
  Pic,
  RedDot,
  Rich,
  Row,
  Scroll,
  Section,
  Shine,
  Txt,
  whole,
} from '#theme';
import { List } from '#ui';

/**
 * Width of the list. Both panels start at LIST + 20, which is 210, so widening the list moves them
 * along.
 */
const LIST = 190;

interface LevelsPageProps {
  /** The page's `LevelsView`. */
  view: Child;
  /** What stands beside the rights, so wide. */
  aside?: Child;
  /**
   * Right inset of the upper panel alone; it does not size `aside`, so give both together.
   */
  asideWidth?: number;
  /** Below the gift, so high. */
  /** Of the rights. */
  columns?: number;
  /**
   * Its panel runs to the right edge, whatever `asideWidth` is.
   */
  foot: Child;
  /**
   * With 120 the upper panel ends 130 above the bottom, which leaves a gap of 10.
   */
  footHeight: number;
  /** More over the rights, such as a way to more of them. */
  link?: Child;
}

/** Levels at the left; rights and gift of the chosen one. */
export const LevelsPage = ({
  view,
  aside,
  asideWidth = 0,
  columns = 1,
  foot,
  footHeight,
  link,
}: LevelsPageProps) => (
  <Box {...whole}>
    {view}
    <Scroll name="leftList" left={0} top={0} bottom={0} width={LIST} gap={5} columns={1} bar={6}>
      <List />
      <Box height={56}>
        <LevelRow />
        <Row {...whole} height={undefined} />
        <Pic name="selectedFlag" frame="common/row-on" {...whole} active={false} />
        <HBox left={8} gap={6}>
          <Pic name="icon" frame="vip/level-1" width={60} height={48} />
          <Txt name="txt" as="tab" />
        </HBox>
        <RedDot right={6} top={6} />
      </Box>
    </Scroll>
    <Panel left={LIST + 20} right={asideWidth} top={0} bottom={footHeight + 10}>
      <Shine size={150} left={-2} top={-18} />
      <Pic name="emblem" frame="vip/level-1" width={117} height={93} left={14} top={10} />
      <Txt name="txtLevel" as="headline" left={146} top={40} />
      {link}
      <Scroll name="descList" left={20} right={20} top={114} bottom={110} columns={columns} gap={2} bar={12}>
        <List />
        <Box height={26}>
          <RightRow />
          <Rich name="rich" left={0} />
        </Box>
      </Scroll>
      <Section text="等级礼包" left={20} bottom={82} width={300} />
      <HBox name="giftLayout" left={20} bottom={14} gap={8}>
        <Item name="cell0" size={60} />
      </HBox>
      <MainButton
        name="getPrizesBtn"
        text="领取礼包"
        right={18}
        bottom={20}
        click={on(LevelsView, 'onClaim')}
      >
        <RedDot />
      </MainButton>
    </Panel>
    {aside}
    <Panel left={LIST + 20} right={0} bottom={0} height={footHeight}>
      {foot}
    </Panel>
  </Box>
);
