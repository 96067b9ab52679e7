/*
 * Shows worn equipment in a titled window, with the pangu and special clicks handled by the
 * RoleOtherDlg component mounted inside it.
 */
import { on } from '#engine';
import { RoleOtherDlg } from '#src/character/RoleOtherDlg';
import { Box, Window } from '#theme';
import { Worn } from '../../pieces/character';

export default () => (
  <Window title="查看装备" height={470}>
    <RoleOtherDlg />
    <Box left={24} right={24} top={80} bottom={24}>
      <Worn pangu={on(RoleOtherDlg, 'onPangu')} special={on(RoleOtherDlg, 'onSpecial')} />
    </Box>
  </Window>
);
