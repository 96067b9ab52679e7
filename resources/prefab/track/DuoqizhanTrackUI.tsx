/*
 * Stacks fighters, a target text and a progress bar, with side buttons that call onRanking and
 * onRewards of DuoqizhanTrack.
 */
import { on } from '#engine';
import { DuoqizhanTrack } from '#src/sieges/DuoqizhanTrack';
import { Bar, Rich } from '#theme';
import { Fighters, TrackerButton, TrackerPanel, trackerText } from '../../pieces/trackerPanel';

/**
 * The bar takes up 10 to 24 from the bottom, the text starts at 30 and the fighters end at 58. The
 * bar's width is undefined so that left and right decide it.
 */
export default () => (
  <TrackerPanel
    actions={
      <>
        <TrackerButton icon="trophy" text="排名" click={on(DuoqizhanTrack, 'onRanking')} />
        <TrackerButton
          name="btnReward"
          icon="gift"
          enamel="cinnabar"
          text="达标奖励"
          click={on(DuoqizhanTrack, 'onRewards')}
        />
      </>
    }
  >
    <DuoqizhanTrack />
    <Fighters bottom={58} />
    <Rich name="txtTarget" as="note" size={trackerText()} left={12} bottom={30} />
    <Bar name="progress" tone="jade" width={undefined} height={14} left={12} right={12} bottom={10} />
  </TrackerPanel>
);
