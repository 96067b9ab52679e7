import { MainUI } from '#src/hud/MainUI';
import { Box, whole } from '#theme';
import { DialogLayer } from '#ui';
import { Bubbles, Clock, IconArea } from '../../pieces/mainui';
import { WorldForMouse } from '../../pieces/mapInput';
import { NoticeBar, TopBanner } from '../../pieces/messages';

/** Every panel of the main interface has its place here, from the world upward. */
export default () => (
  <Box {...whole}>
    <MainUI level={DialogLayer.Bottom} canEsc={false} click2Top={false} />
    <WorldForMouse />
    <Box name="MainLeftTopUI" left={0} top={0} width={400} height={180} />
    <Box name="MainRightTopUI" right={12} top={12} width={222} height={40} />
    <Box name="MainMiniMap" right={12} top={12} width={222} height={190} />
    <IconArea name="MainRightActiveIconUI" right={246} top={12} />
    <Box name="MainTaskTrack" right={12} top={232} width={290} height={300} />
    <Box name="MainRightBottomUI" right={12} bottom={104} width={300} height={130} />
    <Box name="MainBottomCenter" left={0} right={0} bottom={0} height={100} />
    <Bubbles bottom={116} x={-420} />
    <Clock left={12} top={190} />
    <TopBanner top={182} />
    <NoticeBar bottom={150} />
  </Box>
);
