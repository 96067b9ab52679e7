/*
 * Frames the treasure store: the window holds only an empty node, subNode, to be filled at run
 * time.
 */
import { XunBaoCangkuDlg } from '#src/activities/draws/XunBaoCangKuView';
import { Box, Window } from '#theme';

export default () => (
  <Window title="寻宝仓库" width={926} height={660}>
    <XunBaoCangkuDlg />
    <Box name="subNode" left={24} right={24} top={80} bottom={24} />
  </Window>
);
