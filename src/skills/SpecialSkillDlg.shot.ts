import type { Act } from '../tools/shots';
import { SkillManager } from './SkillManager';

const limited: Act = async ({ open }) => {
  for (const id of ['10010', '10020', '10040']) SkillManager.getSkill(id)!.invaildTime = Number.MAX_VALUE;
  await open('SpecialSkillDlg');
  for (const id of ['10010', '10020', '10040']) SkillManager.getSkill(id)!.invaildTime = null;
};
export default limited;
