import { on } from '#engine';
import { MainUI_M } from '#src/hud/MainUI_M';
import { ShareBtn } from '#src/hud/ShareBtn';
import { Box, PicButton, Txt } from '#theme';
import { DialogLayer, TimerComp } from '#ui';
import { Experience, FingerLayout } from '../../pieces/mainui';
import { SkillWheel } from '../../pieces/quickCells';

/** The main interface for fingers. */
export default () => (
  <FingerLayout root={MainUI_M}>
    <MainUI_M level={DialogLayer.Bottom} canEsc={false} click2Top={false} />
    <Experience decimals={0} />
    <SkillWheel name="MainFight" />
    <Box name="btnShare" active={false} left={276} bottom={218} width={56} height={56}>
      <ShareBtn />
      <PicButton name="icon" frame="mainui/mainui_m_start_record" click={on(ShareBtn, 'onClick')} />
      <Txt name="timeComp" as="count" outline y={-38}>
        <TimerComp />
      </Txt>
    </Box>
  </FingerLayout>
);
