/** A quiet place on which any window can be looked at without a game behind it. */
import { SceneClock } from '#src/boot/SceneClock';
import { ViewResize } from '#src/boot/ViewResize';
import { Box, Pic, whole } from '#theme';
import { PoolManager, WindowLayers } from '#ui';
import { AttributeGains, NoticeBar, TopBanner } from '../../pieces/messages';

export default () => (
  <node>
    <ViewResize />
    <SceneClock />
    <PoolManager />
    <Pic frame="common/white" color="#42543F" {...whole} />
    <Box {...whole}>
      <TopBanner top={182} />
      <NoticeBar bottom={150} />
    </Box>
    <WindowLayers />
    <AttributeGains />
  </node>
);
