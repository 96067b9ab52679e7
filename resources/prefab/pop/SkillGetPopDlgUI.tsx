/*
 * Announces a new skill with an effect and the skill icon at the same height. The hint is chosen
 * when the layout is built: mobile mentions skill settings, other platforms dragging.
 */
import { PlatformManager } from '#src/platform/PlatformManager';
import { SkillGetPopDlg } from '#src/skills/SkillGetPopDlg';
import { Box, Popup, Txt } from '#theme';
import { UIEffectComp } from '#ui';
import { SkillIcon } from '../../pieces/skills';

export default () => (
  <Popup title="新的技能" height={370}>
    <SkillGetPopDlg />
    <Box name="nodeeffect" y={-8}>
      <UIEffectComp />
    </Box>
    <SkillIcon size={72} y={-8} />
    <Txt as="headline" text="星辰变" bottom={64} />
    <Txt
      as="note"
      text={PlatformManager.isMobileGame ? '可在技能配置里放到快捷栏上' : '请将它拖到快捷栏上'}
      bottom={32}
    />
  </Popup>
);
