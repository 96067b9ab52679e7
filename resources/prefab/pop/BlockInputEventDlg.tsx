/*
 * Covers the whole area on the top layer to block input; Esc cannot close it.
 */
import { BlockInputEventDlg } from '#src/ui/pop/BlockInputEventDlg';
import { Box, whole } from '#theme';
import { DialogLayer } from '#ui';

export default () => (
  <Box {...whole} blockInput>
    <BlockInputEventDlg level={DialogLayer.Top} canEsc={false} />
  </Box>
);
