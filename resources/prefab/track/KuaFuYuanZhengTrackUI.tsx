import { KuaFuYuanZhengTrack } from '#src/sieges/KuaFuYuanZhengTrack';
import { HBox } from '#theme';
import { Count, Lairs, TrackerPanel } from '../../pieces/trackerPanel';

export default () => (
  <TrackerPanel timeless>
    <KuaFuYuanZhengTrack />
    <HBox left={14} top={8} gap={18}>
      <Count label="剩余首领" name="txtBosses" />
      <Count label="剩余魁首" name="txtKings" />
    </HBox>
    <Lairs name="listBoss" top={36} bottom={68} />
    <Lairs name="listTimed" bottom={4} height={62} />
  </TrackerPanel>
);
