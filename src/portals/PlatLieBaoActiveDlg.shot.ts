/*
 * Visits PlatLieBaoActiveDlg under 'liebao', with no further arguments.
 */
import { visit } from './visit';

export default visit('liebao', 'PlatLieBaoActiveDlg');
