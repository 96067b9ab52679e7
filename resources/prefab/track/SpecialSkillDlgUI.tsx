import { Button } from '#engine';
import { SpecialSkillDlg } from '#src/skills/SpecialSkillDlg';
import { Box, HBox, HudPlate, Pic, Txt } from '#theme';
import { CdMask } from '#ui';
import { SkillIcon } from '../../pieces/skills';

const SIZE = 70;

export default () => (
  <HudPlate bottom={150} height={94} flow="row" padding={[12, 14]}>
    <SpecialSkillDlg />
    <HBox name="skillNode" gap={10} height={SIZE}>
      <Box name="item" width={SIZE} height={SIZE}>
        <Button />
        <SkillIcon size={SIZE} />
        <Box name="CdMask" active={false}>
          <CdMask />
          <Pic
            name="mask"
            frame="common/white"
            color="#0A0605"
            opacity={184}
            fill="radial"
            width={SIZE}
            height={SIZE}
          />
          <Txt name="time_label" as="strong" size={22} outline />
        </Box>
        <Txt name="txt_code" as="count" left={6} top={4} />
      </Box>
    </HBox>
  </HudPlate>
);
