/*
 * Pictures of the hall at each tab from 0 to 5, and one with the rules of the first EventView
 * unfolded.
 */
import type { Act } from '../tools/shots';
import { EventView } from './EventView';

export default { tab: 1 };
export const expedition = { tab: 0 };
export const tower = { tab: 2 };
export const land = { tab: 3 };
export const flags = { tab: 4 };
export const league = { tab: 5 };
export const rules: Act = async ({ open, rest }) => {
  const hall = await open('BayedatingDlg', 3);
  hall.node.findBelow(EventView)[0]!.onRules();
  await rest();
};
