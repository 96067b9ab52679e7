/*
 * Opens MijiDlg by page number for each scene; a topic scene goes on to pick the row of one type
 * in tabList and then rests.
 */
import type { Act } from '../tools/shots';
import { List } from '../ui/List';

export default 0;
export const goals: Act = (stage) => stage.open('MijiDlg', 1);
export const events: Act = (stage) => stage.open('MijiDlg', 2);

const topic =
  (type: number): Act =>
  async ({ open, rest }) => {
    const hub = await open('MijiDlg', 0);
    const topics = hub.node.findBelow(List).find(({ node }) => node.name === 'tabList')!;
    // selectedId is a position in the list, so the type has to be looked up first.
    topics.selectedId = topics.dataList.findIndex((row) => row.type === type);
    await rest();
  };
export const items = topic(2);
export const groups = topic(3);
export const effects = topic(4);
