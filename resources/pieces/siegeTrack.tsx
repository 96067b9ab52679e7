import { SIEGES, SiegeTrack } from '#src/sieges/SiegeTrack';
import { Section, VBox } from '#theme';
import { TimerComp } from '#ui';
import { Count, TrackerPanel } from './trackerPanel';

/** Of the siege of a city, by its row in `SIEGES`. */
export const siegeTracker = (kind: keyof typeof SIEGES, title: string) => () => (
  <TrackerPanel height={152}>
    <SiegeTrack siege={SIEGES[kind]} />
    <Section text={title} left={12} top={10} width={220} />
    <VBox left={14} top={44} gap={8}>
      <Count label="内城归属" name="txtGuild" text="" />
      <Count label="入场关闭" name="timer_closetime" text="">
        <TimerComp />
      </Count>
      <Count label="停留时间" name="timer_staytime" text="">
        <TimerComp />
      </Count>
    </VBox>
  </TrackerPanel>
);
