/*
 * Lays out the report of an idle session: time, kills and deaths above a grid of items. The
 * confirm button does nothing but call the dialog's onClickCloseBtn.
 */
import { on } from '#engine';
import { AutoLogDlg } from '#src/settings/AutoLogDlg';
import { Box, color, Item, ItemGrid, MainButton, Pic, Popup, Shine, Txt, VBox } from '#theme';

/**
 * The shine spans 8 to 198, with the icon near its middle, so the texts start clear of it at 216.
 */
export default () => (
  <Popup title="云挂机收益" height={470} fits>
    <AutoLogDlg />
    <Shine size={190} left={8} top={34} />
    <Pic frame="icons/attr-attack" size={78} left={64} top={88} />
    <VBox left={216} top={78} gap={6}>
      <Txt name="txt_time" as="headline" size={21} />
      <Txt name="txt_killnum" />
      <Txt name="txt_deathnum" color={color.muted} />
    </VBox>
    <ItemGrid name="list" left={24} right={24} top={186} bottom={84}>
      <Box width={64} height={64}>
        <Item name="ItemCell" />
      </Box>
    </ItemGrid>
    <MainButton name="btnOk" text="确定" bottom={24} click={on(AutoLogDlg, 'onClickCloseBtn')} />
  </Popup>
);
