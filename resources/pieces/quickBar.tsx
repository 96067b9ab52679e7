/** For fingers: what may lie on the quick bar, above the slots into which it is dragged. */
import type { Handler } from '#engine';
import type { Child } from '#jsx/jsx-runtime';
import { CellType } from '#src/data/const/quickBar';
import { SetCell } from '#src/skills/SetCell';
import {
  Box,
  color,
  Footer,
  HBox,
  Panel,
  Pic,
  type Place,
  Row,
  Scroll,
  SecondButton,
  Txt,
  times,
  whole,
} from '#theme';
import { List, TipsComp } from '#ui';

/**
 * Serves both halves of QuickSetPage. Without `index` it is the picture in a list row; with one it
 * is a slot of the bar, and SetCell gets that number. `place` is spread last, so a width or height
 * in it would win over `size`. The icon starts hidden.
 */
const Cell = ({
  type,
  index,
  size = 60,
  ...place
}: Place & { type: CellType; index?: number; size?: number }) => (
  <Box width={size} height={size} {...place}>
    <SetCell type={type} index={index} />
    <TipsComp />
    <Pic frame="common/cell" {...whole} />
    <Pic name="add" frame="common/plus-sign" size={26} opacity={130} />
    <Pic name="icon" left={3} right={3} top={3} bottom={3} active={false} />
  </Box>
);

interface QuickSetPageProps {
  view: Child;
  /**
   * Goes to the list's cell and to each slot alike, and picks the word in the hint: SKILL_CELL
   * gives 技能, whatever else gives 道具.
   */
  type: CellType;
  /**
   * Indexes on the whole bar, not within the page: from 6 with count 3 makes cells 6, 7 and 8.
   */
  slots: { readonly from: number; readonly count: number };
  reset: Handler;
  /** Stands before the slots. */
  children?: Child;
}

/**
 * The heights depend on each other. The panel starts at 62 and is 96 high, so it ends at 158, and
 * the list stops at 170 to leave 12 between them. A higher panel needs a larger `bottom` on the
 * Scroll.
 */
export const QuickSetPage = ({ view, type, slots, reset, children }: QuickSetPageProps) => (
  <Box {...whole}>
    {view}
    <Scroll name="list" left={0} right={14} top={0} bottom={170} columns={3} gap={8}>
      <List />
      <Row height={76}>
        <Cell name="cell" type={type} left={10} />
        <Txt name="txtName" left={82} color={color.second} />
      </Row>
    </Scroll>
    <Panel left={0} right={0} bottom={62} height={96}>
      <HBox gap={14}>
        {children}
        {times(slots.count, (i) => (
          <Cell type={type} index={slots.from + i} size={64} />
        ))}
      </HBox>
    </Panel>
    <Footer left={0} right={0} bottom={0}>
      <Txt
        as="note"
        color={color.muted}
        left={0}
        text={`按住${type === CellType.SKILL_CELL ? '技能' : '道具'}，拖到下面的格子里`}
      />
      <SecondButton name="btnReset" text="重置" click={reset} />
    </Footer>
  </Box>
);
