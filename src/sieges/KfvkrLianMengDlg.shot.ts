import { NetClient } from '../net/NetClient';
import type { Act } from '../tools/shots';

const signUp = () => {
  NetClient.sendMsg(12, { strValue: 'event;hd_kfshachengbm' });
  NetClient.sendMsg(1555);
};

export default null;
export const leader: Act = async ({ open }) => {
  signUp();
  NetClient.sendMsg(1556);
  await open('KfvkrLianMengDlg');
};
