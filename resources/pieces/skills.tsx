import { SkillCell as Cell } from '#src/skills/SkillCell';
import { Box, Pic, type Place, whole } from '#theme';
import { TIPS_TYPE, TipsComp } from '#ui';

/** `this.refs({ cell: SkillCell })`, then `cell.init(skill)`. */
export const SkillIcon = ({ size = 52, children, ...place }: Place & { size?: number }) => (
  <Box name="cell" width={size} height={size} {...place}>
    <Cell />
    <TipsComp type={TIPS_TYPE.SKILL_TIPS} />
    <Pic name="icon" {...whole} />
    {children}
  </Box>
);
