/*
 * Shows three counts, one below the other, in a tracker panel.
 */
import { HaidaoTrack } from '#src/bosses/trackers/HaidaoTrack';
import { VBox } from '#theme';
import { Count, TrackerPanel } from '../../pieces/trackerPanel';

/**
 * The position in this array makes the name: the first label gets txt_count0, the last txt_count2.
 */
const COUNTS = ['剩余宝箱', '剩余首领', '剩余主宰'];

export default () => (
  <TrackerPanel timeless height={130}>
    <HaidaoTrack />
    <VBox left={14} top={14} gap={12}>
      {COUNTS.map((label, i) => (
        <Count label={label} name={`txt_count${i}`} />
      ))}
    </VBox>
  </TrackerPanel>
);
