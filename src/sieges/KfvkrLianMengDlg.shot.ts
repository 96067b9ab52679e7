/*
 * Shows the league window twice: as it opens without preparation, and after signing up and
 * founding a league.
 */
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import type { Act } from '../tools/shots';

const signUp = () => {
  NetClient.sendMsg(MsgId.C2S_12, { strValue: 'event;hd_kfshachengbm' });
  NetClient.sendMsg(MsgId.C2S_1555);
};

export default null;
export const leader: Act = async ({ open }) => {
  signUp();
  NetClient.sendMsg(MsgId.C2S_1556);
  await open('KfvkrLianMengDlg');
};
