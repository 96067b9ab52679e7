import { on } from '#engine';
import { AutoLogDlg } from '#src/settings/AutoLogDlg';
import { Box, color, Item, MainButton, Panel, Pic, Popup, Scroll, Shine, Txt, VBox } from '#theme';
import { List } from '#ui';

export default () => (
  <Popup title="离线挂机" height={470} fits>
    <AutoLogDlg />
    <Shine size={190} left={8} top={34} />
    <Pic frame="icons/attr-attack" size={78} left={64} top={88} />
    <VBox left={216} top={78} gap={6}>
      <Txt name="txt_time" as="headline" size={21} />
      <Txt name="txt_killnum" />
      <Txt name="txt_deathnum" color={color.muted} />
    </VBox>
    <Panel left={24} right={24} top={186} bottom={84}>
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
