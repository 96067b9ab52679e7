/*
 * Visits PlatQqWanKaDlg under 'vkr', with no further arguments.
 */
import { visit } from './visit';

export default visit('vkr', 'PlatQqWanKaDlg');
