/*
 * Shows the dialog both ways: the total, and one look's skills.
 */
import type { Act } from '../tools/shots';
import { Wardrobe } from './Wardrobe';

export default { viewType: 0, datas: null };
export const skill: Act = (stage) =>
  stage.open('ClothespressDescDlg', { viewType: 1, datas: Wardrobe.looksOf(0)[0]! });
