/*
 * Visits PlatSwDlg under 'game45', with no further arguments.
 */
import { visit } from './visit';

export default visit('game45', 'PlatSwDlg');
