/*
 * Opens MijiDlg with the parameter 3 for a picture.
 */
import type { Act } from '../tools/shots';

const inHub: Act = (stage) => stage.open('MijiDlg', 3);
export default inHub;
