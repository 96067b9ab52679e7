import { MainUI_S } from '#src/hud/MainUI_S';
import { Box, HBox, Txt } from '#theme';
import { DialogLayer } from '#ui';
import { Experience, FingerLayout } from '../../pieces/mainui';
import { SkillWheel } from '../../pieces/quickCells';
import { VipPanel } from '../../pieces/tracker';

/** The main interface of the edition with its own layout, for fingers too. */
export default () => (
  <FingerLayout root={MainUI_S}>
    <MainUI_S level={DialogLayer.Bottom} canEsc={false} click2Top={false} />
    <HBox left={14} top={138} gap={5}>
      <Txt as="note" text="切割" outline />
      <Txt name="attackqg_label" as="strong" size={15} outline />
    </HBox>
    <SkillWheel name="MainFight_S" />
    <VipPanel left={366} top={250} />
    <Box name="MainBottomCenter_S" left={0} right={0} bottom={0} height={100}>
      <Experience decimals={2} />
    </Box>
  </FingerLayout>
);
