/*
 * Shows a wave, the number of monsters left and a timer, with side buttons that call onRewards and
 * onSwitch of MolongTrack.
 */
import { on } from '#engine';
import { MolongTrack } from '#src/bosses/trackers/MolongTrack';
import { Cooling, color, HBox, Txt, VBox } from '#theme';
import { TimerComp } from '#ui';
import { Count, TrackerButton, TrackerPanel, trackerText } from '../../pieces/trackerPanel';

/**
 * The cooldown is a child of the switch button, so it stays on top of it. txtNext and next are
 * separate texts, so the words before the timer can change without touching the timer.
 */
export default () => (
  <TrackerPanel
    height={140}
    actions={
      <>
        <TrackerButton icon="chest" enamel="amber" text="奖励" click={on(MolongTrack, 'onRewards')} />
        <TrackerButton icon="volcano" enamel="cinnabar" text="机关" click={on(MolongTrack, 'onSwitch')}>
          <Cooling name="switchMask" size={56} />
        </TrackerButton>
      </>
    }
  >
    <MolongTrack />
    <VBox left={14} top={14} gap={14}>
      <Txt name="txtWave" as="strong" size={trackerText() + 3} color={color.section} />
      <Count label="剩余妖魔" name="txtCount" />
      <HBox gap={4}>
        <Txt name="txtNext" as="note" size={trackerText()} />
        <Txt name="next" as="strong" size={trackerText()} color={color.notice}>
          <TimerComp />
        </Txt>
      </HBox>
    </VBox>
  </TrackerPanel>
);
