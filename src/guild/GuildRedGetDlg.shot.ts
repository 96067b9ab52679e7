/*
 * Opens the packet list, takes its first packet and shows that one's details with a fixed sender's
 * name.
 */
import type { Act } from '../tools/shots';
import { List } from '../ui/List';

/** The latest packet of the sample guild. */
const latest: Act = async ({ open, rest }) => {
  const window = await open('GuildRedPackageView');
  const [packet] = window.node.findBelow(List)[0]!.dataList;
  await open('GuildRedGetDlg', { strId: packet?.strValue, strName: '顾长风' });
  await rest();
};
export default latest;
