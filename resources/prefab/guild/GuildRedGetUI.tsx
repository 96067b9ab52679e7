/*
 * Lays out the popup shown for an opened red packet: the amount left at the top and a log of who
 * took what below it, with GrabberRow on each log line.
 */
import { GrabberRow, GuildRedGetDlg } from '#src/guild/GuildRedGetDlg';
import { Box, color, HBox, Panel, Pic, Popup, Scroll, Shine, Txt } from '#theme';
import { DialogLayer, List } from '#ui';

/**
 * The dialog component is given the PopDlg level here. Name and text share an HBox in the log
 * line, so the text follows the name whatever its length.
 */
export default () => (
  <Popup title="红包" width={460} height={500} fits>
    <GuildRedGetDlg level={DialogLayer.PopDlg} />
    <Shine size={220} top={46} />
    <Pic frame="packets/open" top={66} />
    <HBox top={222} gap={12}>
      <Txt text="剩余" color={color.second} />
      <Txt name="txtGold" as="headline" />
    </HBox>
    <Panel left={20} right={20} top={266} bottom={20}>
      <Scroll name="listLog" left={14} right={22} top={8} bottom={8} columns={1} gap={2}>
        <List />
        <Box height={32}>
          <GrabberRow />
          <HBox left={0}>
            <Txt name="txtName" as="strong" />
            <Txt name="txt" color={color.second} />
          </HBox>
        </Box>
      </Scroll>
    </Panel>
  </Popup>
);
