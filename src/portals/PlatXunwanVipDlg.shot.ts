/*
 * Visits PlatXunwanVipDlg under 'xunwan', with no further arguments.
 */
import { visit } from './visit';

export default visit('xunwan', 'PlatXunwanVipDlg');
