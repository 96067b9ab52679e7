/*
 * Puts three tabs over subNode, a box left empty here that starts 40 from the top.
 */
import { XunBaoPanelView } from '#src/activities/draws/XunBaoView';
import { Box, TopTabs, whole } from '#theme';

export default () => (
  <Box {...whole}>
    <XunBaoPanelView />
    <TopTabs name="tabMenu" left={6} top={0} tabs={['寻宝', '记录', '仓库']} />
    <Box name="subNode" left={0} right={0} top={40} bottom={0} />
  </Box>
);
