/*
 * Shows fighters with a rank and the damage below them, and side buttons that call onRewards and
 * onInspire of WorldBossTrack.
 */
import { on } from '#engine';
import { WorldBossTrack } from '#src/bosses/trackers/WorldBossTrack';
import { HBox, Txt } from '#theme';
import { Count, Fighters, TrackerButton, TrackerPanel } from '../../pieces/trackerPanel';

/**
 * txtInspire is a child of its button and follows it; the offsets of -4 push it slightly past the
 * top right corner.
 */
export default () => (
  <TrackerPanel
    actions={
      <>
        <TrackerButton icon="trophy" text="奖励" click={on(WorldBossTrack, 'onRewards')} />
        <TrackerButton
          name="btnInspire"
          icon="drum"
          enamel="cinnabar"
          text="鼓舞"
          click={on(WorldBossTrack, 'onInspire')}
        >
          <Txt name="txtInspire" as="count" outline right={-4} top={-4} />
        </TrackerButton>
      </>
    }
  >
    <WorldBossTrack />
    <Fighters />
    <HBox left={10} bottom={8} gap={14}>
      <Count label="排名" name="txtRank" />
      <Count label="伤害" name="txtDamage" />
    </HBox>
  </TrackerPanel>
);
