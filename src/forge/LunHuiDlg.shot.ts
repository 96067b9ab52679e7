/*
 * Exports three acts that open the same dialog with 1, 2 and 3.
 */
import type { Act } from '../tools/shots';

export default null;
export const refining: Act = (stage) => stage.open('LunHuiDlg', 1);
export const ascension: Act = (stage) => stage.open('LunHuiDlg', 2);
export const enchanting: Act = (stage) => stage.open('LunHuiDlg', 3);
