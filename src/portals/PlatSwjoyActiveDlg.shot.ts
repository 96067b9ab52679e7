/*
 * Visits PlatSwjoyActiveDlg under 'swjoy', with no further arguments.
 */
import { visit } from './visit';

export default visit('swjoy', 'PlatSwjoyActiveDlg');
