import { on } from '#engine';
import { HangHuiBossTrack } from '#src/bosses/trackers/HangHuiBossTrack';
import { Count, Lairs, rowsHeight, TrackerButton, TrackerPanel, trackerRow } from '../../pieces/trackerPanel';

export default () => (
  <TrackerPanel
    height={rowsHeight()}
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
    <Lairs name="listBoss" top={34} bottom={trackerRow() + 6} />
    <Lairs name="listChief" bottom={4} height={trackerRow()} />
  </TrackerPanel>
);
