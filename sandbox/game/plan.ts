/** The plan's packs, each with a piece of equipment and a soul ring, and the rebates on all that was recharged. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import { MsgId } from '#src/net/proto/MsgId';
import type { Prepare, Replies } from '../game';
import { Refusal } from '../Refusal';
import { row, rows } from '../tables';
import { TOO_EARLY } from './dues';
import { onPaid, soldOnce } from './recharge';
import { rise } from './vip';

const RINGS = 2;

const packOf = (gift: number) =>
  rows('GameBaFuJiHuaData').find(({ completeConditionPar: [, sold] }) => Number(sold) === gift);
soldOnce(({ role, gift }) => role.main.hunHuanEquip.includes(String(packOf(gift)?.giftId)));

onPaid(({ role, gift }) => {
  const pack = packOf(gift);
  if (!pack) return;
  role.main.hunHuanEquip.push(String(pack.giftId));
  const piece = pack.hunhuanequip[2]!;
  role.earn((pack.rewardPar ?? []).filter(([id]) => id !== piece));
  role.wear(piece);
  role.tellItems();
  rise(role, RINGS, role.get(NET_ATT.attr_hunhuan_lv) + 1);
  role.session?.push(MsgId.S2C_2182, { list: role.main.hunHuanEquip });
});

export default {
  /** In order, one after the other. */
  2181: ({ intValue: gear }, { role }) => {
    const next = row('ChaoZhiData', String(role.main.chaozhiGiftIndex + 1));
    if (next?.gear !== gear || role.get(NET_ATT.attr_totalRechargeGold) < next.needRmb)
      throw new Refusal(TOO_EARLY);
    role.earn(next.rebate_item ?? []);
    return { intValue: ++role.main.chaozhiGiftIndex };
  },
} satisfies Replies;

/** Whoever has something in every window has recharged, and claimed the first rebate. */
export const prepare: Prepare = (role, level) => {
  if (level < 100) return;
  role.set(NET_ATT.attr_totalRechargeGold, 8800);
  role.main.chaozhiGiftIndex = 1;
};
