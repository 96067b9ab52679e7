/*
 * Visits PlatIqyDlg under 'iqiyi', with no further arguments.
 */
import { visit } from './visit';

export default visit('iqiyi', 'PlatIqyDlg');
