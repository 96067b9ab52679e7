/*
 * Shows a chest count and a score above a list of bosses. The button in a row has no box of its
 * own, so a click on the row calls onSeek of its StageBossRow.
 */
import { Button, on } from '#engine';
import { KuaFuMiJingTrack, StageBossRow } from '#src/sieges/KuaFuMiJingTrack';
import { Box, color, HBox, Scroll, Txt } from '#theme';
import { List } from '#ui';
import {
  Count,
  rowsHeight,
  TrackerPanel,
  trackerNote,
  trackerRow,
  trackerText,
} from '../../pieces/trackerPanel';

/**
 * The last line starts hidden and sits 14 above the bottom, inside the area of the list, so a long
 * list would run under it.
 */
export default () => (
  <TrackerPanel height={rowsHeight()}>
    <KuaFuMiJingTrack />
    <HBox left={14} top={8} gap={18}>
      <Count label="可开宝箱" name="txtChests" />
      <Count label="积分" name="txtScore" />
    </HBox>
    <Scroll name="list" left={8} right={8} top={34} bottom={2} columns={1} bar={null}>
      <List />
      <Box height={trackerRow()}>
        <Button click={on(StageBossRow, 'onSeek')} />
        <StageBossRow />
        <Txt name="txtName" as="note" size={trackerText()} left={6} />
        <Txt name="txtState" as="strong" size={trackerNote()} right={6} />
      </Box>
    </Scroll>
    <Txt
      name="last"
      as="note"
      text="最后一战：秘境之主"
      size={trackerText()}
      color={color.notice}
      bottom={14}
      active={false}
    />
  </TrackerPanel>
);
