import type { Act } from '../tools/shots';
import { List } from '../ui/List';

export default null;
/** The latest packet of the sample guild. */
export const detail: Act = async ({ open, rest }) => {
  const window = await open('GuildRedPackageView');
  const [packet] = window.node.findBelow(List)[0]!.dataList;
  await open('GuildRedGetDlg', { strId: packet?.strValue, strName: '顾长风' });
  await rest();
};
