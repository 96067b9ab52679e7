import { MainUI_M } from '#src/hud/MainUI_M';
import { Box } from '#theme';
import { DialogLayer } from '#ui';
import { Experience, FingerLayout } from '../../pieces/mainui';

/** The main interface for fingers. */
export default () => (
  <FingerLayout root={MainUI_M}>
    <MainUI_M level={DialogLayer.Bottom} canEsc={false} click2Top={false} />
    <Experience decimals={0} />
    <Box name="MainFight" right={0} bottom={0} width={300} height={320} />
  </FingerLayout>
);
