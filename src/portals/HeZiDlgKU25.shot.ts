/*
 * Visits HeZiDlgKU25 without a third argument, with 1 and with 3.
 */
import { visit } from './visit';

export default visit('ku25', 'HeZiDlgKU25');
export const recharge = visit('ku25', 'HeZiDlgKU25', 1);
export const code = visit('ku25', 'HeZiDlgKU25', 3);
