/*
 * Visits XueMaoWeiXinDlg under 'xmh5', with '0' as the fourth argument.
 */
import { visit } from './visit';

export default visit('xmh5', 'XueMaoWeiXinDlg', undefined, '0');
