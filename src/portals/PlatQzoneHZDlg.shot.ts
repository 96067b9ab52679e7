/*
 * Visits PlatQzoneHZDlg twice; `daily` also passes a step that selects list entry 1.
 */
import { List } from '../ui/List';
import { visit } from './visit';

export default visit('vkzn', 'PlatQzoneHZDlg');
export const daily = visit('vkzn', 'PlatQzoneHZDlg', undefined, '2', ({ node }) => {
  node.findBelow(List)[0]!.selectedId = 1;
});
