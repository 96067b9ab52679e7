/*
 * Visits PlatPopDlg under 'huya', with '0' as the fourth argument.
 */
import { visit } from './visit';

export default visit('huya', 'PlatPopDlg', undefined, '0');
