/*
 * Lays out a tracker panel with a floor title, three counts, a reward note and three buttons. The
 * clicks go to onBosses, onBuy and onHelp of BaguaTrack, which sits in the same panel.
 */
import { on } from '#engine';
import { BaguaTrack } from '#src/bosses/trackers/BaguaTrack';
import { color, MainButton, Txt, VBox } from '#theme';
import { TimerComp } from '#ui';
import { Count, TrackerButton, TrackerPanel, trackerNote, trackerText } from '../../pieces/trackerPanel';

/**
 * The floor title is sized from trackerText() plus 1, so it stays a step larger when that size
 * changes. The timer is a child of the help button and moves with it.
 */
export default () => (
  <TrackerPanel
    timeless
    actions={
      <>
        <TrackerButton icon="boss" text="首领" click={on(BaguaTrack, 'onBosses')} />
        <TrackerButton
          name="btnBuy"
          icon="coins"
          enamel="amber"
          text="购买"
          click={on(BaguaTrack, 'onBuy')}
        />
      </>
    }
  >
    <BaguaTrack />
    <Txt name="txtFloor" as="strong" size={trackerText() + 1} color={color.section} left={12} top={6} />
    <VBox left={12} top={32} gap={1}>
      <Count label="剩余挑战次数" name="txtFights" />
      <Count label="剩余协助次数" name="txtHelps" />
      <Count label="本层首领数量" name="txtBosses" />
      <Txt name="txtReward" as="note" size={trackerNote()} color={color.second} />
    </VBox>
    <MainButton name="btnHelp" small text="请求协助" width={130} bottom={6} click={on(BaguaTrack, 'onHelp')}>
      <TimerComp />
    </MainButton>
  </TrackerPanel>
);
