import { on } from '#engine';
import { NpcMiJingDlg } from '#src/sieges/NpcMiJingDlg';
import { Box, MainButton, Popup, Rich } from '#theme';

export default () => (
  <Popup title="" width={560} grows>
    <NpcMiJingDlg />
    <Rich name="txtDesc" width={500} align="left" />
    <Box height={50} width={500}>
      <Rich name="txtScore" left={0} />
      <MainButton name="btnExchange" text="兑换荣誉" right={0} click={on(NpcMiJingDlg, 'onExchange')} />
    </Box>
  </Popup>
);
