/** Where the game's messages appear. The HUD and the main scene put these pieces at their places. */
import { Mask } from '#engine';
import { MsgAttComp } from '#src/ui/messages/MsgAttComp';
import { MsgBottomCenterComp } from '#src/ui/messages/MsgBottomCenterComp';
import { MsgTopComp } from '#src/ui/messages/MsgTopComp';
import { Box, color, HBox, legibleOnHud, Pic, type Place, Rich, Txt, whole } from '#theme';

/** Longer notices take several lines. */
export const LONGEST = 760;

/** A dark band over the world that fades at both ends, between two gilt lines. */
export const Band = ({ tone = color.ink, ...place }: Place & { tone?: string }) => (
  <Box {...whole} {...place}>
    <Pic frame="fades/ends" color={tone} opacity={216} {...whole} />
    <Pic frame="fades/ends" color={color.gilt} opacity={150} left={0} right={0} top={0} height={1} />
    <Pic frame="fades/ends" color={color.gilt} opacity={150} left={0} right={0} bottom={0} height={1} />
  </Box>
);

/** Points in which its band fades. */
const END = 40;

/** Broadcasts run through the upper band; short notices take turns below it. */
export const TopBanner = (place: Place) => (
  <Box width={720 + 2 * END} height={86} {...place}>
    <MsgTopComp />
    <Box name="topNode" left={0} right={0} top={0} height={34}>
      <Band />
      <Box {...whole} left={END} right={END}>
        <Mask />
        <Rich name="txtTopTemplate" as="strong" size={legibleOnHud(17)} align="left" outline />
      </Box>
    </Box>
    <HBox name="saidNode" top={46} padding={[6, 90]}>
      <Band tone="#5E1611" />
      <Rich name="txtSaid" as="strong" size={19} width={LONGEST} color={color.notice} outline />
    </HBox>
  </Box>
);

/** One notice at the bottom centre. */
export const NoticeBar = (place: Place) => (
  <HBox padding={[5, 100]} {...place}>
    <MsgBottomCenterComp />
    <Band />
    <Band name="shine" tone="#8E2417" />
    <Rich name="txt" as="strong" size={legibleOnHud(18)} width={LONGEST} color={color.notice} outline />
  </HBox>
);

/** What the player has gained rises here, beside his body and over the window in which he gained it. */
export const AttributeGains = (place: Place) => (
  <Box x={200} {...place}>
    <MsgAttComp />
    <Txt name="attNode" as="plate" size={22} color={color.good} />
  </Box>
);
