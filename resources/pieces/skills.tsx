import { PlatformManager } from '#src/platform/PlatformManager';
import { SkillCell as Cell } from '#src/skills/SkillCell';
import { Box, Pic, type Place, whole } from '#theme';
import { TIPS_TYPE, TipsComp, TOUCH_TYPE } from '#ui';

/** Where skills of a moment stand: over the quick bar and the signs of invitations. */
export const overBubbles = () => (PlatformManager.isMobileGame ? 196 : 170);

/** `this.refs({ cell: SkillCell })`, then `cell.init(skill)`. `casts`: a tap uses it, and only a long one explains it. */
export const SkillIcon = ({
  size = 52,
  casts = false,
  children,
  ...place
}: Place & { size?: number; casts?: boolean }) => (
  <Box name="cell" width={size} height={size} {...place}>
    <Cell />
    <TipsComp type={TIPS_TYPE.SKILL_TIPS} touchType={casts ? TOUCH_TYPE.longPress : TOUCH_TYPE.click} />
    <Pic name="icon" {...whole} />
    {children}
  </Box>
);
