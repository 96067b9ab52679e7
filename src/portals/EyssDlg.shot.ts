/*
 * Visits EyssDlg three times: without a third argument, with 2 and with 3.
 */
import { visit } from './visit';

export default visit('eyss', 'EyssDlg');
export const hall = visit('eyss', 'EyssDlg', 2);
export const members = visit('eyss', 'EyssDlg', 3);
