import { MainUI_M } from '#src/hud/MainUI_M';
import { Box } from '#theme';
import { DialogLayer } from '#ui';
import { FingerLayout } from '../../pieces/mainui';

/** The main interface for fingers. */
export default () => (
  <FingerLayout>
    <MainUI_M level={DialogLayer.Bottom} canEsc={false} click2Top={false} />
    <Box name="MainFight" right={0} bottom={0} width={300} height={320} />
  </FingerLayout>
);
