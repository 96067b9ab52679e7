/*
 * Shows bosses in one scrolling column of a popup, each row with a name, a level and a timed
 * state.
 */
import { BaguaBossInfoDlg, TrigramBossRow } from '#src/bosses/trackers/BaguaBossInfoDlg';
import { color, Popup, Row, Scroll, Txt } from '#theme';
import { List, TimerComp } from '#ui';

/**
 * Taking 66 and 20 from the height of 380 leaves 294, just enough for five rows of 54 with four
 * gaps of 6.
 */
export default () => (
  <Popup title="首领信息" width={440} height={380} fits>
    <BaguaBossInfoDlg />
    <Scroll name="list" left={20} right={30} top={66} bottom={20} columns={1} gap={6} empty="本层暂无首领">
      <List />
      <Row height={54} selectable>
        <TrigramBossRow />
        <Txt name="txtName" as="strong" left={16} />
        <Txt name="txtLv" color={color.second} left={180} />
        <Txt name="txtState" as="strong" right={16}>
          <TimerComp />
        </Txt>
      </Row>
    </Scroll>
  </Popup>
);
