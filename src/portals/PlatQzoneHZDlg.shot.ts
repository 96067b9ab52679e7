import { visit } from './visit';

export default visit('vkzn', 'PlatQzoneHZDlg');
