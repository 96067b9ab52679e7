/*
 * Visits PlatLiebaoVipDlg under 'liebao', with no further arguments.
 */
import { visit } from './visit';

export default visit('liebao', 'PlatLiebaoVipDlg');
