/** What all layouts of the main interface have. Paths lead to many of these nodes: their names stay as they are. */
import { Box, color, HBox, Pic, type Place, Txt } from '#theme';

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
