/*
 * Shows counts for two kinds of tree, with a stamp and an attack button that both start hidden.
 */
import { on } from '#engine';
import { HuangjinshuTrack } from '#src/bosses/trackers/HuangjinshuTrack';
import { HBox, MainButton, Stamp, Txt, VBox } from '#theme';
import { Count, TrackerPanel, trackerText } from '../../pieces/trackerPanel';

/**
 * The stamp and the button share the lower part of the panel and wait for code to switch them on.
 * txtState stands beside the second count.
 */
export default () => (
  <TrackerPanel height={150}>
    <HuangjinshuTrack />
    <VBox left={14} top={14} gap={14}>
      <Count label="小金树" name="txtCount" />
      <HBox gap={6}>
        <Count label="黄金树" name="txtTree" />
        <Txt name="txtState" as="note" size={trackerText()} />
      </HBox>
    </VBox>
    <Stamp name="beaten" text="已击败" active={false} right={18} bottom={24} />
    <MainButton
      name="btnAttack"
      text="攻击"
      active={false}
      bottom={14}
      click={on(HuangjinshuTrack, 'onAttack')}
    />
  </TrackerPanel>
);
