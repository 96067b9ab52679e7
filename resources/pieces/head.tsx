/** The parts of the plates over heads. A plate's node stands on the head, and its rows grow upwards from there. */
import { ProgressBar, Sprite } from '#engine';
import type { Child } from '#jsx/jsx-runtime';
import { TitleView } from '#src/world/head/TitleView';
import { Box, Pic, type Place, Txt } from '#theme';

export const Plate = ({ children }: { children: Child }) => (
  <Box flow="column" gap={0} across="center" width={0} anchorY={0}>
    {children}
  </Box>
);

/** An effect or a picture; without one it takes no room. */
export const Title = (place: Place) => (
  <Box active={false} {...place}>
    <Sprite autoSize={true} />
    <TitleView />
  </Box>
);

/** Life or power, with the child "bar". */
export const ThinBar = ({ frame, children, ...place }: Place & { frame: string }) => (
  <Pic frame="head/track" {...place}>
    <ProgressBar />
    <Pic name="bar" frame={frame} />
    {children}
  </Pic>
);

/** Life as numbers over a bar, each of which can be hidden. */
export const Life = ({ frame }: { frame: string }) => (
  <>
    <Txt name="txtHp" as="count" size={13} height={12} />
    <ThinBar name="barHp" frame={frame} />
  </>
);
