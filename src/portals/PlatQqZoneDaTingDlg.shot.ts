/*
 * Visits PlatQqZoneDaTingDlg under 'vkzn', with no further arguments.
 */
import { visit } from './visit';

export default visit('vkzn', 'PlatQqZoneDaTingDlg');
