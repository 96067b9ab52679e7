/*
 * Lists areas with their name and holder above a count of honour. A click on a row calls onSeize
 * of its AreaRow; the text on the right has no click of its own.
 */
import { Button, on } from '#engine';
import { AreaRow, LingtuzhengduoTrack } from '#src/sieges/LingtuzhengduoTrack';
import { Box, color, Divider, Scroll, Txt } from '#theme';
import { List } from '#ui';
import { Count, rowsHeight, TrackerPanel, trackerRow, trackerText } from '../../pieces/trackerPanel';

/**
 * The holder starts at 72, so a long area name runs into it. The list ends 34 above the bottom to
 * keep the count free.
 */
export default () => (
  <TrackerPanel height={rowsHeight()}>
    <LingtuzhengduoTrack />
    <Scroll name="list" left={8} right={8} top={4} bottom={34} columns={1} bar={null}>
      <List />
      <Box height={trackerRow()}>
        <AreaRow />
        <Button click={on(AreaRow, 'onSeize')} />
        <Txt name="txtName" as="strong" size={trackerText()} color={color.section} left={4} />
        <Txt name="txtHolder" as="note" size={trackerText()} left={72} />
        <Txt name="qiangduo" as="strong" size={trackerText()} text="抢夺" color={color.link} right={6} />
        <Divider left={0} right={0} bottom={0} />
      </Box>
    </Scroll>
    <Count label="获得荣誉" name="txtHonour" left={12} bottom={6} />
  </TrackerPanel>
);
