/*
 * Shows a reward multiple and two running sums, with a side button that calls onRules of
 * JiQingZhanDianTrack.
 */
import { on } from '#engine';
import { JiQingZhanDianTrack } from '#src/bosses/trackers/JiQingZhanDianTrack';
import { VBox } from '#theme';
import { Count, TrackerButton, TrackerPanel } from '../../pieces/trackerPanel';

/**
 * The multiple starts at 1, while the sums start with whatever Count shows by default.
 */
export default () => (
  <TrackerPanel
    height={140}
    actions={<TrackerButton icon="icons/menu-help" text="规则" click={on(JiQingZhanDianTrack, 'onRules')} />}
  >
    <JiQingZhanDianTrack />
    <VBox left={14} top={16} gap={16}>
      <Count label="奖励倍数" name="txtLevel" text="1" />
      <Count label="累计元宝" name="txtMoney" />
      <Count label="累计混沌神石" name="txtStones" />
    </VBox>
  </TrackerPanel>
);
