/*
 * Shows a map level above two lists of lairs, with side buttons that call onRewards and onRules of
 * HangHuiBossTrack.
 */
import { on } from '#engine';
import { HangHuiBossTrack } from '#src/bosses/trackers/HangHuiBossTrack';
import { Count, Lairs, lairsHeight, TrackerButton, TrackerPanel } from '../../pieces/trackerPanel';

/**
 * The lower list is one lair high and starts at 4, so the upper one ends at lairsHeight(1) + 4,
 * where it stops.
 */
export default () => (
  <TrackerPanel
    timeless
    actions={
      <>
        <TrackerButton icon="trophy" text="奖励" click={on(HangHuiBossTrack, 'onRewards')} />
        <TrackerButton icon="icons/menu-help" text="规则" click={on(HangHuiBossTrack, 'onRules')} />
      </>
    }
  >
    <HangHuiBossTrack />
    <Count label="地图等级" name="txtLevel" text="1" left={12} top={6} />
    <Lairs name="listBoss" top={34} bottom={lairsHeight(1) + 4} />
    <Lairs name="listChief" bottom={4} height={lairsHeight(1)} />
  </TrackerPanel>
);
