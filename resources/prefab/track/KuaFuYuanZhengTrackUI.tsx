import { KuaFuYuanZhengTrack } from '#src/sieges/KuaFuYuanZhengTrack';
import { HBox } from '#theme';
import { Count, Lairs, rowsHeight, TrackerPanel, trackerRow } from '../../pieces/trackerPanel';

export default () => (
  <TrackerPanel height={rowsHeight()} timeless>
    <KuaFuYuanZhengTrack />
    <HBox left={14} top={6} gap={18}>
      <Count label="剩余首领" name="txtBosses" />
      <Count label="剩余魁首" name="txtKings" />
    </HBox>
    <Lairs name="listBoss" top={32} bottom={2 * trackerRow() + 4} />
    <Lairs name="listTimed" bottom={2} height={2 * trackerRow()} />
  </TrackerPanel>
);
