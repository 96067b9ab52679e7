/*
 * Fills the shared quick-bar page for skills, with the skill cell type, slots and reset handler.
 */
import { on } from '#engine';
import { CellType } from '#src/data/const/quickBar';
import { SKILL_SLOTS, SkillSetView } from '#src/skills/QuickSetViews';
import { Divider } from '#theme';
import { QuickSetPage } from '../../pieces/quickBar';
import { SkillIcon } from '../../pieces/skills';

/**
 * Unlike the item page, this one passes children: an icon for the default skill and an upright
 * divider after it.
 */
export default () => (
  <QuickSetPage
    view={<SkillSetView />}
    type={CellType.SKILL_CELL}
    slots={SKILL_SLOTS}
    reset={on(SkillSetView, 'onReset')}
  >
    <SkillIcon name="defaultIcon" size={64} />
    <Divider upright />
  </QuickSetPage>
);
