/** Equipment that is given away for points. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import { ItemIndex } from '#src/data/const/items';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { row } from '../tables';
import { everyMorning } from './events';
import { needSystem } from './systems';

// Rows of `ErrorData`.
const [FAILED, GONE, DONE_TODAY] = [1, 141, 152];
const ALL_POINTS = 1000;
const BETTER = 2;

everyMorning((role) => role.set(NET_ATT.attr_juanxian_count, 0));

export default {
  /** The rewards grow with the points; whoever has recharged today may have them twice. */
  2166: ({ equipList, type }, { role }) => {
    needSystem(role, 'so_juanxian');
    // The limit of the day comes from the table and is checked before anything is taken.
    const most = Number(row('GlobalParsData', 'juanXianCount')!.value);
    const done = role.get(NET_ATT.attr_juanxian_count);
    if (done >= most) throw new Refusal(DONE_TODAY);
    if (type === BETTER && !(role.get(NET_ATT.attr_todayrecharge_real_rmb) > 0)) throw new Refusal(FAILED);
    const ids = new Set(equipList.map(({ strValue }) => strValue));
    const pieces = role.items.in(ItemIndex.packge).filter(({ realId }) => ids.has(realId));
    // The set drops repeated ids, so a piece named twice counts once. An empty list, or a single
    // id that is not in the bag, refuses the whole request.
    if (!ids.size || pieces.length !== ids.size) throw new Refusal(GONE);
    const points = pieces.reduce((sum, { id }) => sum + (row('EquipsData', id)?.donate ?? 0), 0);
    if (!points) throw new Refusal(FAILED);
    // 250 points make a share of 0.25, or 0.5 for the better type; from 1000 points on it stays at
    // 1 or 2. Rounding up below turns a reward of 10 at 0.25 into 3, so even few points bring at
    // least one of each.
    const share = (Math.min(points, ALL_POINTS) / ALL_POINTS) * (type === BETTER ? 2 : 1);
    const rewards: string[][] = row('DonateData', '1000')!.itemMsg;
    role.trade(
      [pieces.map((piece) => [piece, 1] as const)],
      rewards.map(([id, count]) => [id!, Math.ceil(Number(count) * share)]),
    );
    // Counted only once the trade has gone through.
    role.set(NET_ATT.attr_juanxian_count, done + 1);
    return { intValue: points };
  },
} satisfies Replies;
