import { on } from '#engine';
import { SuperVipDlg } from '#src/commerce/SuperVipDlg';
import { Box, MainButton, Panel, Pic, Rich, Window, whole } from '#theme';

export default () => (
  <Window title="专属客服" width={720} height={480}>
    <SuperVipDlg />
    <Panel left={24} right={24} top={76} bottom={24}>
      <Pic name="bg" {...whole} />
      <Box right={40} top={24} width={240} bottom={20}>
        <Pic name="imgqcode" size={170} top={0} />
        <Rich name="txt" width={240} bottom={76} align="center" as="strong" size={20} />
        <MainButton
          name="btnget"
          caption="btnTxt"
          width={180}
          bottom={6}
          click={on(SuperVipDlg, 'onBtnBuy')}
        />
      </Box>
    </Panel>
  </Window>
);
