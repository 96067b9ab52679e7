/*
 * Visits PlatDrvingActiveDlg under 'driving', with no further arguments.
 */
import { visit } from './visit';

export default visit('driving', 'PlatDrvingActiveDlg');
