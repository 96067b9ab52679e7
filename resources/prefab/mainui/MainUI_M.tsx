import { MainUI_M } from '#src/hud/MainUI_M';
import { Box, whole } from '#theme';
import { DialogLayer } from '#ui';
import { Bubbles, Clock, IconArea } from '../../pieces/mainui';
import { WorldForFingers } from '../../pieces/mapInput';
import { NoticeBar, TopBanner } from '../../pieces/messages';

/** The main interface for fingers. */
export default () => (
  <Box {...whole}>
    <MainUI_M level={DialogLayer.Bottom} canEsc={false} click2Top={false} />
    <WorldForFingers />
    <Box name="MainLeftBottomUI" left={0} bottom={0} />
    <Box name="MainUserInfo" left={0} top={0} width={330} height={130} />
    <Box name="MainMiniMap" right={10} top={10} width={184} height={142} />
    <IconArea name="MainActivityArea" right={206} top={10} />
    <Box name="MainTaskTeam" left={10} top={158} width={252} height={214} />
    <Box name="MainMsg" x={0} bottom={120} width={440} height={110} />
    <Box name="MainChatM" x={0} bottom={24} width={440} height={62} />
    <Box name="MainQuickManu" right={300} bottom={24} width={74} height={360} />
    <Box name="MainFight" right={0} bottom={0} width={300} height={320} />
    <Box name="MainFoldMenus" active={false} right={10} bottom={20} width={320} height={420} />
    <Bubbles bottom={96} x={-220} />
    <Clock left={12} top={134} />
    <TopBanner top={204} />
    <NoticeBar bottom={236} />
  </Box>
);
