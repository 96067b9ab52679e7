import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { Act } from '../tools/shots';
import { MijiView } from './MijiView';

export default 0;
export const goals: Act = (stage) => stage.open('MijiDlg', 1);
export const events: Act = (stage) => stage.open('MijiDlg', 2);

const topic =
  (type: number): Act =>
  async ({ open, rest }) => {
    const hub = await open('MijiDlg', 0);
    const row = ConfigManager.getAllData(DataFileName.GonglueData)!.find((row) => row.type === type)!;
    hub.node.findBelow(MijiView)[0]!.selectTab(row);
    await rest();
  };
export const items = topic(2);
export const groups = topic(3);
export const effects = topic(4);
