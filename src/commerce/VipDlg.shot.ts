/*
 * Sets up the window for pictures: page 0 with and without a `subtab`, page 1, and page 2 after an
 * item command.
 */
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import type { Act } from '../tools/shots';

export default { tab: 0 };
export const gift = { tab: 0, subtab: 2 };
export const rings = { tab: 1 };
/** For who has a coupon. */
export const sponsors: Act = async (stage) => {
  NetClient.sendMsg(MsgId.C2S_12, { strValue: 'item;322002' });
  await stage.open('VipDlg', { tab: 2 });
};
