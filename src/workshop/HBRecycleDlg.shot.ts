/*
 * Opens `HBRecycleDlg` on three of its pages: sets on 1, exchange on 4, double on 3.
 */
import type { Act } from '../tools/shots';

export default null;
export const sets: Act = (stage) => stage.open('HBRecycleDlg', 1);
export const exchange: Act = (stage) => stage.open('HBRecycleDlg', 4);
export const double: Act = (stage) => stage.open('HBRecycleDlg', 3);
