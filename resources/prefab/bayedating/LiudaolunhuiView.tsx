/*
 * Lays out the tower event with one place for each of TOWER_TITLES: a floor, a figure, a title and
 * a holder's name. The index ties the nodes of a place together, as in model0, nobody0 and
 * txtName0.
 */
import { PlatformManager } from '#src/platform/PlatformManager';
import { GREAT_EVENTS } from '#src/sieges/greatEvents';
import { LiudaolunhuiView, TOWER_TITLES } from '#src/sieges/LiudaolunhuiView';
import { UserModelComp } from '#src/world/dress/UserModelComp';
import { Box, Pic, Txt } from '#theme';
import { EventPage, Holder } from '../../pieces/events';
import { Title } from '../../pieces/head';

export default () => {
  // The picture is lower on phones.
  const [height, size] = PlatformManager.isMobileGame ? [262, 0.66] : [330, 0.9];
  // Places lie 270 apart, with index 1 in the middle: 0, 1 and 2 give x of -270, 0 and 270. The
  // model starts inactive, so the question mark shows first.
  return (
    <EventPage view={<LiudaolunhuiView event={GREAT_EVENTS.tower} />}>
      {TOWER_TITLES.map((_title, i) => (
        <Box x={(i - 1) * 270} bottom={0} width={250} height={height}>
          <Pic frame="windows/stage-floor" bottom={30} width={230} height={54} />
          <Box name={`model${i}`} bottom={72} scaleX={size} scaleY={size} active={false}>
            <UserModelComp />
          </Box>
          <Box name={`nobody${i}`} width={90} height={150} bottom={100}>
            <Pic frame="common/hud" left={0} right={0} top={0} bottom={0} />
            <Txt as="headline" text="？" />
          </Box>
          <Title name={`title${i}`} top={10} />
          <Holder name={`txtName${i}`} bottom={8} width={210} />
        </Box>
      ))}
    </EventPage>
  );
};
