/*
 * Shows fighters with a rank and a score below them, and a side button that calls onRewards of
 * ShenmoTrack.
 */
import { on } from '#engine';
import { ShenmoTrack } from '#src/bosses/trackers/ShenmoTrack';
import { HBox } from '#theme';
import { Count, Fighters, TrackerButton, TrackerPanel } from '../../pieces/trackerPanel';

/**
 * Fighters gets no bottom here and relies on its own default.
 */
export default () => (
  <TrackerPanel actions={<TrackerButton icon="trophy" text="奖励" click={on(ShenmoTrack, 'onRewards')} />}>
    <ShenmoTrack />
    <Fighters />
    <HBox left={10} bottom={8} gap={14}>
      <Count label="排名" name="txtRank" />
      <Count label="积分" name="txtScore" />
    </HBox>
  </TrackerPanel>
);
