/** Goals of the day: what characters do brings points, and these open boxes. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import type { Prepare, Replies } from '../game';
import { Refusal } from '../Refusal';
import { row, rows } from '../tables';
import { perDay, type Role } from '../world';
import { type Deed, witness } from '../world/deeds';
import { everyMorning } from './events';

/** A row of `ErrorData`. */
const FAILED = 1;

const today = perDay(() => ({ counts: new Map<string, number>(), taken: new Set<number>() }));
everyMorning((role) => role.set(NET_ATT.attr_huoyuedu, 0));

function count(role: Role, deed: Deed, times = 1): void {
  const { counts } = today(role);
  for (const goal of rows('EveryDayTargetData')) {
    const before = counts.get(goal.id) ?? 0;
    if (goal.id.replace(/\d+$/, '') !== deed || before >= goal.maxCount) continue;
    const now = Math.min(before + times, goal.maxCount);
    counts.set(goal.id, now);
    if (before < goal.count && now >= goal.count)
      role.set(NET_ATT.attr_huoyuedu, role.get(NET_ATT.attr_huoyuedu) + goal.reward);
  }
}
witness((role, deed) => count(role, deed));

/** 0: too few points, 1: open, 2: taken. */
function stateOf(role: Role, id: number): number {
  if (today(role).taken.has(id)) return 2;
  return Number(role.get(NET_ATT.attr_huoyuedu) >= row('TargetRewardData', String(id))!.score);
}

export default {
  872: (_, { role }) => {
    const { counts } = today(role);
    return {
      list: rows('EveryDayTargetData').map(({ id }) => ({ strValue: id, intValue: counts.get(id) ?? 0 })),
    };
  },
  873: (_, { role }) => ({
    list: rows('TargetRewardData').map(({ id }) => ({ intValue: id, intValue2: stateOf(role, id) })),
  }),
  871: ({ intValue: id }, { role }) => {
    const box = row('TargetRewardData', String(id));
    if (!box || stateOf(role, id) !== 1) throw new Refusal(FAILED);
    role.earn(box.itemId!);
    today(role).taken.add(id);
    return null;
  },
} satisfies Replies;

/** The day is half over. */
export const prepare: Prepare = (role, level) => {
  if (level < 10) return;
  count(role, 'kill', 76);
  count(role, 'use', 3);
  count(role, 'wear');
  count(role, 'gather', 2);
  count(role, 'store');
  today(role).taken.add(1);
};
