/*
 * Sends an item command with the number 68, then opens `RechargePop` with an offer whose `rmb` is
 * 68 too.
 */
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import type { Act } from '../tools/shots';

/** For who has vouchers. */
const vouchers: Act = async (stage) => {
  NetClient.sendMsg(MsgId.C2S_12, { strValue: 'item;280301,68' });
  await stage.open('RechargePop', { recharge_id: 2003, rechargeInfo: null, rmb: 68 });
};
export default vouchers;
