/** What all layouts of the main interface have. Paths lead to many of these nodes: their names stay as they are. */
import type { Child } from '#jsx/jsx-runtime';
import { Box, color, HBox, Pic, PicButton, type Place, RedDot, Txt, whole } from '#theme';
import { WorldForFingers } from './mapInput';
import { NoticeBar, TopBanner } from './messages';

const Bubble = () => (
  <Pic name="bubble" frame="mainui/mainui_piaoqiu" size={48}>
    <Txt name="label" as="strong" size={20} color={color.headline} outline />
    <Txt name="count" as="count" right={0} bottom={0} />
    <Pic name="hbtip" frame="common/pub_red_point" right={-6} top={-6} />
  </Pic>
);

/** A row of bubbles that tell of something new; the first of them is the pattern. */
export const Bubbles = (place: Place) => (
  <>
    <HBox name="noticeNode" height={48} gap={8} padding={[0, 32]} anchorX={0} {...place}>
      <Bubble />
    </HBox>
    <Pic name="piaoqiuActNode" frame="mainui/mainui_piaoqiu_hb" size={48} x={763.921} y={-286.708} />
  </>
);

/** For game masters only. */
export const Clock = (place: Place) => <Txt name="txt_time" as="strong" outline {...place} />;

/** Where the icons of features and events appear, in two rows. */
export const IconArea = (place: Place) => (
  <Box width={620} height={190} {...place}>
    <Box name="topBtnBox" right={0} top={0} width={620} height={190}>
      <HBox name="btnbox_0" right={0} top={0} height={90} gap={14} />
      <HBox name="btnbox_1" right={0} top={95} height={90} gap={14} />
    </Box>
  </Box>
);

/** An entry of the fold-out menu. */
export const MenuButton = ({ size }: { size: number }) => (
  <PicButton size={size}>
    <Txt name="txt" as="strong" size={15} outline y={-30} />
    <RedDot />
  </PicButton>
);

/** Every panel of the main interface for fingers, from the world upward. The children are those of one layout alone. */
export const FingerLayout = ({ children }: { children: Child }) => (
  <Box {...whole}>
    <WorldForFingers />
    <Box name="MainLeftBottomUI" left={0} bottom={0} />
    <Box name="MainUserInfo" left={0} top={0} width={330} height={130} />
    <Box name="MainMiniMap" right={10} top={10} width={184} height={142} />
    <IconArea name="MainActivityArea" right={206} top={10} />
    <Box name="MainTaskTeam" left={10} top={158} width={252} height={214} />
    <Box name="MainMsg" x={0} bottom={120} width={440} height={110} />
    <Box name="MainChatM" x={0} bottom={24} width={440} height={62} />
    <Box name="MainQuickManu" right={300} bottom={24} width={74} height={360} />
    {children}
    <Box name="MainFoldMenus" active={false} right={10} bottom={20} width={320} height={420} />
    <Bubbles bottom={96} x={-220} />
    <Clock left={12} top={134} />
    <TopBanner top={100} />
    <NoticeBar bottom={236} />
  </Box>
);
