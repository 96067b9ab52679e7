/*
 * Lays out the page for selling back single pieces: a menu on the left, and on the right a
 * countdown above a list of pieces with their worth and a button handled by PieceRow.
 */
import { on } from '#engine';
import { DanjianView, PieceRow } from '#src/workshop/DanjianView';
import { Box, color, HBox, Item, MainButton, RedDot, Row, Scroll, Stamp, Txt, whole } from '#theme';
import { List, TimerComp } from '#ui';
import { Worth } from '../../pieces/buyBack';
import { ListMenu } from '../../pieces/workshop';

/**
 * The list starts at LEFT + 12 = 192, clear of the menu.
 */
const LEFT = 180;

/**
 * The buy-back button and the received stamp occupy the same end of the row, so one should replace
 * the other. The red dot is a child of the button and goes with it.
 */
export default () => (
  <Box {...whole}>
    <DanjianView />
    <ListMenu name="leftList" left={0} top={0} bottom={0} width={LEFT} />
    <Txt name="leftTime" as="strong" right={16} top={4}>
      <TimerComp />
    </Txt>
    <Scroll name="rightList" left={LEFT + 12} right={14} top={36} bottom={0} gap={7} columns={1}>
      <List />
      <Row height={84}>
        <PieceRow />
        <Item name="ItemCell" left={14} />
        <Txt name="name" as="strong" size={18} left={94} y={14} />
        <HBox left={94} y={-14} gap={6}>
          <Txt as="note" text="剩余" color={color.muted} />
          <Txt name="count" as="note" />
        </HBox>
        <Worth right={190} />
        <MainButton name="buyBackBtn" text="回收" right={16} click={on(PieceRow, 'onBuyBack')}>
          <RedDot />
        </MainButton>
        <Stamp name="received" right={26} />
      </Row>
    </Scroll>
  </Box>
);
