import type { Child } from '#jsx/jsx-runtime';
import { Box, Stage, Stars } from '#theme';
import { UIEffectComp } from '#ui';
import { LEFT, StepPage, type StepPageProps } from './steps';

/** A page for a `LadderView`: who grows stands on a stage, and the children with him. `figures` are those of the stage. */
export const LadderPage = ({
  stars,
  figures,
  children,
  ...page
}: Omit<StepPageProps, 'name' | 'rules' | 'costs'> & { stars?: number; figures?: Child }) => (
  <StepPage {...page}>
    <Stage {...LEFT} figures={figures}>
      {children}
      {stars !== undefined && <Stars name="stars" count={stars} top={62} />}
      <Box name="effect" y={-20}>
        <UIEffectComp />
      </Box>
    </Stage>
  </StepPage>
);
