/*
 * Lays out the list of current states, one row each with icon, name, description and time. The
 * timer sits inside the row, so each row has its own.
 */
import { BuffDlg, BuffRow } from '#src/skills/BuffDlg';
import { color, Pic, Rich, Row, Scroll, Txt, VBox, Window, whole } from '#theme';
import { List, TimerComp } from '#ui';

/**
 * The row is as wide as the list: 560 - 24 - 38 = 498. Change these numbers together.
 */
export default () => (
  <Window title="状态" width={560} height={520} fits>
    <BuffDlg />
    <Scroll name="list" left={24} right={38} top={86} bottom={24} gap={7}>
      <List />
      <Row width={498} height={86}>
        <BuffRow />
        <Pic name="iconBg" frame="common/cell" size={52} left={12}>
          <Pic name="icon" {...whole} />
        </Pic>
        <VBox left={78} gap={1}>
          <Txt name="txt_name" as="strong" size={17} />
          <Rich name="txt_desc" as="note" width={290} align="left" color={color.second} />
        </VBox>
        <Txt name="txt_time" as="note" color={color.notice} right={14}>
          <TimerComp />
        </Txt>
      </Row>
    </Scroll>
  </Window>
);
