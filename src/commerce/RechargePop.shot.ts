import { NetClient } from '../net/NetClient';
import type { Act } from '../tools/shots';

/** For who has vouchers. */
const vouchers: Act = async (stage) => {
  NetClient.sendMsg(12, { strValue: 'item;280301,68' });
  await stage.open('RechargePop', { recharge_id: 2003, rechargeInfo: null, rmb: 68 });
};
export default vouchers;
