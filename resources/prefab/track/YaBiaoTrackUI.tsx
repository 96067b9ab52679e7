/*
 * Shows the life of a cart and where it goes, four item cells, and buttons that call onHelp,
 * onSeek and onFollow of YaBiaoTrack.
 */
import { on } from '#engine';
import { YaBiaoTrack } from '#src/sieges/YaBiaoTrack';
import { HBox, Item, SecondButton, times, VBox } from '#theme';
import { Count, TrackerButton, TrackerPanel } from '../../pieces/trackerPanel';

/**
 * The cells are named cell0 to cell3 and take 4 * 44 + 3 * 6 = 194 across. The follow button
 * passes btnFollow as caption, not as name.
 */
export default () => (
  <TrackerPanel
    actions={<TrackerButton icon="icons/menu-guild" text="求助" click={on(YaBiaoTrack, 'onHelp')} />}
  >
    <YaBiaoTrack />
    <VBox left={14} top={10} gap={8}>
      <Count label="镖车生命" name="txtLife" text="" />
      <Count label="前往" name="txtGoal" text="" />
    </VBox>
    <HBox left={12} top={76} gap={6}>
      {times(4, (i) => (
        <Item name={`cell${i}`} size={44} />
      ))}
    </HBox>
    <HBox bottom={8} gap={8}>
      <SecondButton text="前往镖车" small width={112} click={on(YaBiaoTrack, 'onSeek')} />
      <SecondButton
        caption="btnFollow"
        text="跟随镖车"
        small
        width={112}
        click={on(YaBiaoTrack, 'onFollow')}
      />
    </HBox>
  </TrackerPanel>
);
