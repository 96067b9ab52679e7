/*
 * Shows a floor and honour counts, with one of two blocks below: climb, with kills and a settling
 * timer, or titles, a list whose rows call onSeek of their HeldTitleRow.
 */
import { Button, on } from '#engine';
import { HeldTitleRow, LiudaolunhuiTrack } from '#src/sieges/LiudaolunhuiTrack';
import { Box, color, HBox, Scroll, Txt, VBox } from '#theme';
import { List, TimerComp } from '#ui';
import { Count, TrackerButton, TrackerPanel, trackerText } from '../../pieces/trackerPanel';

/**
 * climb starts at 96 and visible, titles at 94 and hidden, so showing one means hiding the other.
 * The side button has no name; the box btnList around it starts hidden and is what to switch on.
 * btnSeek is plain text, as the click belongs to the whole row.
 */
export default () => (
  <TrackerPanel
    actions={
      <Box name="btnList" width={70} height={78} active={false}>
        <TrackerButton icon="trophy" text="称号" click={on(LiudaolunhuiTrack, 'onList')} />
      </Box>
    }
  >
    <LiudaolunhuiTrack />
    <VBox left={14} top={6} gap={3}>
      <HBox gap={2}>
        <Txt name="txtFloor" as="note" size={trackerText()} color={color.second} />
        <Txt name="txtCount" as="strong" size={trackerText()} />
      </HBox>
      <Count label="每10秒荣誉" name="txtScore" />
      <Count label="累计荣誉" name="txtSum" />
    </VBox>
    <VBox name="climb" left={14} top={96} gap={4}>
      <Count label="本层击杀" name="txtKills" text="" />
      <Count label="本层结算" name="timer_settle" text="">
        <TimerComp />
      </Count>
    </VBox>
    <Scroll name="titles" left={8} right={8} top={94} bottom={2} columns={1} bar={null} active={false}>
      <List />
      <Box height={33}>
        <HeldTitleRow />
        <Button click={on(HeldTitleRow, 'onSeek')} />
        <Txt name="txtTitle" as="note" size={trackerText()} color={color.main} left={6} />
        <Txt name="btnSeek" as="strong" size={trackerText()} text="前往" color={color.link} right={6} />
      </Box>
    </Scroll>
  </TrackerPanel>
);
