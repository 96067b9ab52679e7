/*
 * Visits LieBaoWeiXinDlg under 'liebao', with '0' as the fourth argument.
 */
import { visit } from './visit';

export default visit('liebao', 'LieBaoWeiXinDlg', undefined, '0');
