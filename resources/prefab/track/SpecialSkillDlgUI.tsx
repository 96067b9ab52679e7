/*
 * Lays out a plate with a skill slot in which button, icon, cooldown and text lie on top of each
 * other.
 */
import { Button } from '#engine';
import { SpecialSkillDlg } from '#src/skills/SpecialSkillDlg';
import { Box, Cooling, HBox, HudPlate, Txt } from '#theme';
import { overBubbles, SkillIcon } from '../../pieces/skills';

/**
 * Together with the padding of 12 above and below, 70 makes up the plate's height of 94.
 */
const SIZE = 70;

export default () => (
  <HudPlate bottom={overBubbles()} height={94} flow="row" padding={[12, 14]}>
    <SpecialSkillDlg />
    <HBox name="skillNode" gap={10} height={SIZE}>
      <Box name="item" width={SIZE} height={SIZE}>
        <Button />
        <SkillIcon size={SIZE} />
        <Cooling name="CdMask" size={SIZE} />
        <Txt name="txt_code" as="count" left={6} top={4} />
      </Box>
    </HBox>
  </HudPlate>
);
