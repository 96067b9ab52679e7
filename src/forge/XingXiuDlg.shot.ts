/*
 * Adds a shot that opens the constellation dialog with 1, at the recasting.
 */
import type { Act } from '../tools/shots';

export default null;
export const recasting: Act = (stage) => stage.open('XingXiuDlg', 1);
