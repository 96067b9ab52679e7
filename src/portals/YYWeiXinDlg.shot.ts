/*
 * Visits YYWeiXinDlg under 'yy', with '0' as the fourth argument.
 */
import { visit } from './visit';

export default visit('yy', 'YYWeiXinDlg', undefined, '0');
