/*
 * Shows a fixed title and one life count in a low tracker panel without side buttons.
 */
import { ChunJieNianShouTrack } from '#src/activities/draws/ChunJieNianShouTrack';
import { color, Txt } from '#theme';
import { Count, TrackerPanel, trackerText } from '../../pieces/trackerPanel';

/**
 * The count starts with an empty text, so it shows no value until one is set.
 */
export default () => (
  <TrackerPanel height={84}>
    <ChunJieNianShouTrack />
    <Txt
      name="txt_title"
      as="strong"
      text="年兽来袭"
      size={trackerText() + 1}
      color={color.section}
      left={14}
      top={10}
    />
    <Count label="年兽生命" name="xueliang" text="" left={14} bottom={12} />
  </TrackerPanel>
);
