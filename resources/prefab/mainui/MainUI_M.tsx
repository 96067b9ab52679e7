import { MainUI_M } from '#src/hud/MainUI_M';
import { DialogLayer } from '#ui';
import { Experience, FingerLayout } from '../../pieces/mainui';
import { SkillWheel } from '../../pieces/quickCells';

/** The main interface for fingers. */
export default () => (
  <FingerLayout root={MainUI_M}>
    <MainUI_M level={DialogLayer.Bottom} canEsc={false} click2Top={false} />
    <Experience decimals={0} />
    <SkillWheel name="MainFight" />
  </FingerLayout>
);
