import { GrabberRow, GuildRedGetDlg } from '#src/guild/GuildRedGetDlg';
import { Box, color, HBox, Panel, Pic, Popup, Scroll, Txt } from '#theme';
import { DialogLayer, List } from '#ui';

export default () => (
  <Popup title="红包" width={460} height={440}>
    <GuildRedGetDlg level={DialogLayer.PopDlg} />
    <HBox top={64} height={64} gap={12}>
      <Pic frame="windows/packet-open" size={60} />
      <Txt text="剩余" color={color.second} />
      <Txt name="txtGold" as="headline" />
    </HBox>
    <Panel left={20} right={20} top={136} bottom={20}>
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
