/*
 * Lays out timed gifts: a column of offers on the left, and the chosen offer's banner, items and
 * buy button on the right. Timers sit both on the offers in the column and on the banner, so a
 * countdown can run in either place. The buy button reports to the dialog, not to a row.
 */
import { on, Sprite } from '#engine';
import { TimedGiftRow, XianShiJingXiDlg } from '#src/commerce/XianShiJingXiDlg';
import {
  Body,
  Box,
  color,
  HBox,
  Item,
  MainButton,
  Painting,
  Panel,
  Pic,
  RedDot,
  Scroll,
  Section,
  Txt,
  Window,
  whole,
} from '#theme';
import { List, TimerComp } from '#ui';

/**
 * The name txt_time occurs in the row and again under node_time, so look it up from the right
 * parent. The selection frame starts inactive and has to be switched on for the chosen row. The
 * right side begins at 206, the list's 190 plus a gap of 16.
 */
export default () => (
  <Window title="限时惊喜" width={840} height={560}>
    <XianShiJingXiDlg />
    <Body footer={false}>
      <Scroll name="listBtn" left={0} top={0} bottom={0} width={190} columns={1} gap={8} bar={null}>
        <List />
        <Box height={84}>
          <TimedGiftRow />
          <Sprite frame="common/row" />
          <Pic name="img_btn" left={4} right={4} top={4} bottom={4} />
          <Pic name="selectedFlag" frame="common/cell-selected" {...whole} active={false} />
          <Txt name="txt_time" as="count" color={color.good} outline bottom={6}>
            <TimerComp />
          </Txt>
          <RedDot right={4} top={4} />
        </Box>
      </Scroll>
      <Painting name="img_ad" left={206} right={0} top={0} height={200}>
        <HBox name="node_time" left={20} bottom={12} gap={8}>
          <Txt as="note" text="剩余时间" outline />
          <Txt name="txt_time" as="strong" size={18} color={color.good} outline>
            <TimerComp />
          </Txt>
        </HBox>
        <Txt name="cz_label" as="headline" right={24} bottom={10} outline />
      </Painting>
      <Panel left={206} right={0} top={212} bottom={62}>
        <Section text="礼包内容" left={18} top={12} width={400} />
        <Scroll name="listItem" left={18} right={18} top={48} bottom={10} flow="grid" gap={10} bar={null}>
          <List />
          <Item size={76} />
        </Scroll>
      </Panel>
      <MainButton
        name="btn_buy"
        caption="btn_buy_label"
        width={180}
        right={0}
        bottom={0}
        click={on(XianShiJingXiDlg, 'onBuy')}
      >
        <RedDot />
      </MainButton>
    </Body>
  </Window>
);
