/*
 * Builds the wild boss page: a menu at the left, a stage with two figures, and the haunts with
 * their map line. A press on the line calls onGo on WildMapRow.
 */
import { on } from '#engine';
import { WildMapRow, YeWaiBossView } from '#src/bosses/lists/YeWaiBossView';
import { PlatformManager } from '#src/platform/PlatformManager';
import { UIDressComp } from '#src/world/dress/UIDressComp';
import { Box, Stage, Txt, whole } from '#theme';
import { Haunts, MapLine } from '../../pieces/bosses';
import { ListMenu } from '../../pieces/workshop';

/** The first of a kind stands in front, the last behind it. */
const PLACES = [
  { x: -34, bottom: 66, scaleX: 0.8, scaleY: 0.8 },
  { x: 92, bottom: 150, scaleX: 0.5, scaleY: 0.5 },
];

/**
 * Figures are listed as 1, 0 so that the larger model0 comes later and is drawn over model1. The
 * stage starts at 208, 12 clear of the 196-wide menu.
 */
export default () => (
  <Box {...whole}>
    <YeWaiBossView />
    <ListMenu name="list" width={196} left={0} top={0} bottom={0} />
    <Stage
      left={208}
      right={286}
      top={0}
      bottom={0}
      width={undefined}
      height={undefined}
      figures={[1, 0].map((i) => (
        <Box name={`model${i}`} {...PLACES[i]}>
          <UIDressComp />
        </Box>
      ))}
    >
      <Txt name="txtName" as="headline" top={PlatformManager.isMobileGame ? 14 : 48} />
    </Stage>
    <Haunts>
      <MapLine click={on(WildMapRow, 'onGo')}>
        <WildMapRow />
      </MapLine>
    </Haunts>
  </Box>
);
