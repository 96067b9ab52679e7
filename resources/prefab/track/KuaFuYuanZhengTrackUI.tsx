/*
 * Shows two counts above two lists of lairs.
 */
import { KuaFuYuanZhengTrack } from '#src/sieges/KuaFuYuanZhengTrack';
import { HBox } from '#theme';
import { Count, Lairs, lairsHeight, TrackerPanel } from '../../pieces/trackerPanel';

/**
 * lairsHeight(2) sets the height of the lower list and, with the 2 below it, the end of the upper
 * one.
 */
export default () => (
  <TrackerPanel timeless>
    <KuaFuYuanZhengTrack />
    <HBox left={14} top={6} gap={18}>
      <Count label="剩余首领" name="txtBosses" />
      <Count label="剩余魁首" name="txtKings" />
    </HBox>
    <Lairs name="listBoss" top={32} bottom={lairsHeight(2) + 2} />
    <Lairs name="listTimed" bottom={2} height={lairsHeight(2)} />
  </TrackerPanel>
);
