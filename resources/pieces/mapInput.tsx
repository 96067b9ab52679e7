/** The layers of the main interface that lie right over the world. */
import { MainUIRock } from '#src/hud/mapInput/MainUIRock';
import { MainUIRock_M } from '#src/hud/mapInput/MainUIRock_M';
import { Box, Pic, whole } from '#theme';

export const WorldForMouse = () => (
  <Box name="MainUIRock" {...whole}>
    <MainUIRock />
  </Box>
);

/** With the joystick in its corner. */
export const WorldForFingers = () => (
  <Box name="MainUIRock_M" blockInput={true} {...whole}>
    <MainUIRock_M />
    <Box name="rockAreaNode" left={0} bottom={0} width={460} height={370} />
    <Pic name="rockNode" frame="common/joystick" size={196} left={52} bottom={64}>
      <Pic name="moveBtn" frame="common/joystick-knob" size={84}>
        <Box name="arrow">
          <Pic frame="common/joystick-arrow" y={54} />
        </Box>
      </Pic>
    </Pic>
  </Box>
);
