/*
 * Fills the shared look page for footprints with the model and three effects.
 */
import { FootprintLookView } from '#src/growth/looks/LookView';
import { ZuJiManager } from '#src/growth/looks/lines';
import { UserModelComp } from '#src/world/dress/UserModelComp';
import { Box, times } from '#theme';
import { UIEffectComp } from '#ui';
import { LookPage } from '../../pieces/looks';

/**
 * The steps trail off to the left and upwards: (-40, -150), (-86, -116), (-132, -82).
 */
export default () => (
  <LookPage view={<FootprintLookView manager={ZuJiManager} looksAhead />} title="脚印属性" stars={10}>
    <UserModelComp isBig={false} />
    {times(3, (i) => (
      <Box name={`step${i}`} x={-40 - 46 * i} y={-150 + 34 * i}>
        <UIEffectComp />
      </Box>
    ))}
  </LookPage>
);
