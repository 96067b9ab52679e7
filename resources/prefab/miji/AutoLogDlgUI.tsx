import { on } from '#engine';
import { AutoLogDlg } from '#src/settings/AutoLogDlg';
import { Box, Item, MainButton, Panel, Popup, Scroll, Txt, VBox } from '#theme';
import { List } from '#ui';

export default () => (
  <Popup title="离线挂机" height={440}>
    <AutoLogDlg />
    <VBox left={32} top={70} gap={6}>
      <Txt name="txt_time" />
      <Txt name="txt_killnum" />
      <Txt name="txt_deathnum" />
    </VBox>
    <Panel left={24} right={24} top={164} bottom={84}>
      <Scroll
        name="list"
        left={14}
        right={14}
        top={12}
        bottom={12}
        flow="grid"
        gap={8}
        padding={[2, 0]}
        bar={6}
      >
        <List />
        <Box width={64} height={64}>
          <Item name="ItemCell" />
        </Box>
      </Scroll>
    </Panel>
    <MainButton name="btnOk" text="确定" bottom={24} click={on(AutoLogDlg, 'onClickCloseBtn')} />
  </Popup>
);
