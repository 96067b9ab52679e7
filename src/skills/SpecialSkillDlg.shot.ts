import type { Act } from '../tools/shots';
import { SkillManager } from './SkillManager';

/** As the king of the demons has them. */
const limited: Act = async ({ open }) => {
  const lend = (type: 0 | 1) => {
    for (const id of [14021001, 14022001, 14023001])
      SkillManager.onAddOrRemoveSkill({ id, type, status: 1, lefttime: 60_000 });
  };
  lend(0);
  await open('SpecialSkillDlg');
  lend(1);
};
export default limited;
