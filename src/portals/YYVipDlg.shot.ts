import { visit } from './visit';

export default visit('yy', 'YYVipDlg');
