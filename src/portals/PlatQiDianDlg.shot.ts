/*
 * Visits PlatQiDianDlg under 'qidian', with no further arguments.
 */
import { visit } from './visit';

export default visit('qidian', 'PlatQiDianDlg');
