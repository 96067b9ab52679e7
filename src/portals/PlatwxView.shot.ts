/*
 * Visits PlatwxView under 'xmh5', with '0' as the fourth argument.
 */
import { visit } from './visit';

export default visit('xmh5', 'PlatwxView', undefined, '0');
