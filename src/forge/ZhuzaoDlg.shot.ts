/*
 * Adds shots of the forge dialog opened with 1, 3 and 2.
 */
import type { Act } from '../tools/shots';

export default null;
export const tempering: Act = (stage) => stage.open('ZhuzaoDlg', 1);
export const awakening: Act = (stage) => stage.open('ZhuzaoDlg', 3);
export const gems: Act = (stage) => stage.open('ZhuzaoDlg', 2);
