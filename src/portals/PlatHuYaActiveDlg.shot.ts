/*
 * Visits PlatHuYaActiveDlg under 'huya', with no further arguments.
 */
import { visit } from './visit';

export default visit('huya', 'PlatHuYaActiveDlg');
