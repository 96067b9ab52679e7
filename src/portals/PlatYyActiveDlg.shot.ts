/*
 * Visits PlatYyActiveDlg without a third argument, with 1 and with 3.
 */
import { visit } from './visit';

export default visit('yy', 'PlatYyActiveDlg');
export const days = visit('yy', 'PlatYyActiveDlg', 1);
export const members = visit('yy', 'PlatYyActiveDlg', 3);
