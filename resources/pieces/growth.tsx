import { Box, Stage, Stars } from '#theme';
import { UIEffectComp } from '#ui';
import { LEFT, StepPage, type StepPageProps } from './steps';

/** A page for a `LadderView`: who grows stands on a stage, and the children with him. */
export const LadderPage = ({
  stars,
  children,
  ...page
}: Omit<StepPageProps, 'name' | 'rules' | 'costs' | 'status'> & { stars?: number }) => (
  <StepPage {...page}>
    <Stage {...LEFT}>
      {children}
      {stars !== undefined && <Stars name="stars" count={stars} top={62} />}
      <Box name="effect" y={-20}>
        <UIEffectComp />
      </Box>
    </Stage>
  </StepPage>
);
