/*
 * Shows a speaker with text, a score line and an exchange button that calls
 * NpcMiJingDlg.onExchange. The text ends at 572 whatever FACE_ROOM is, since its width loses what
 * its left edge gains.
 */
import { on } from '#engine';
import { NpcMiJingDlg } from '#src/sieges/NpcMiJingDlg';
import { FACE_ROOM } from '#src/tasks/speakers';
import { Box, MainButton, Panel, Pic, Popup, Rich } from '#theme';

export default () => (
  <Popup title="" width={640} grows>
    <NpcMiJingDlg />
    <Panel width={580} height={190}>
      <Pic frame="speakers/mijing" left={2} bottom={1} />
      <Rich name="txtDesc" width={548 - FACE_ROOM} left={FACE_ROOM + 24} align="left" />
    </Panel>
    <Box height={50} width={580}>
      <Rich name="txtScore" left={0} />
      <MainButton name="btnExchange" text="兑换荣誉" right={0} click={on(NpcMiJingDlg, 'onExchange')} />
    </Box>
  </Popup>
);
