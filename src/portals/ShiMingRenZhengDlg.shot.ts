/*
 * Visits ShiMingRenZhengDlg under 'wan360', with no further arguments.
 */
import { visit } from './visit';

export default visit('wan360', 'ShiMingRenZhengDlg');
