/*
 * Visits YYVipDlg twice; `packs` also passes a step that selects tab 1.
 */
import { Tab } from '../ui/Tab';
import { visit } from './visit';

export default visit('yy', 'YYVipDlg');
export const packs = visit('yy', 'YYVipDlg', undefined, '2', ({ node }) => {
  node.findBelow(Tab)[0]!.selectIndex = 1;
});
