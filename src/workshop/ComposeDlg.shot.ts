/*
 * Gives the shots tool two acts, opening `ComposeDlg` with 1 or 2.
 */
import type { Act } from '../tools/shots';

export default null;
export const decompose: Act = (stage) => stage.open('ComposeDlg', 1);
export const advance: Act = (stage) => stage.open('ComposeDlg', 2);
