/*
 * Gathers the three skill pages in one tabbed hub run by SkillDlg.
 */
import { SkillDlg } from '#src/skills/SkillDlg';
import { Hub, size } from '#theme';

/**
 * Pages are given by name and not imported, so renaming a view means changing its string here as
 * well.
 */
export default () => (
  <Hub
    {...size.growth}
    dialog={SkillDlg}
    pages={[
      { view: 'SkillView', title: '技 能', icon: 'menu-skills' },
      { view: 'SkillSetView', title: '技能配置', icon: 'menu-gear' },
      { view: 'ItemSetView', title: '道具配置', icon: 'menu-bag' },
    ]}
  />
);
