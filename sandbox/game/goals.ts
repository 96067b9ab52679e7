/** Goals of the day: what characters do brings points, and these open boxes. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import type { Prepare, Replies } from '../game';
import { rows } from '../tables';
import { perDay, type Role } from '../world';
import { type Deed, witness } from '../world/deeds';
import { type Due, hand, settle, standingOf } from './dues';
import { everyEvening, everyMorning } from './events';

/**
 * `counts` goes by the id of the goal, `taken` by the id of the box.
 */
const today = perDay(() => ({ counts: new Map<string, number>(), taken: new Set<number>() }));
everyMorning((role) => role.set(NET_ATT.attr_huoyuedu, 0));

/**
 * The id of a goal is its deed with a number behind: `kill2` would count for `kill`. One deed can
 * therefore advance several goals.
 */
function count(role: Role, deed: Deed, times = 1): void {
  const { counts } = today(role);
  for (const goal of rows('EveryDayTargetData')) {
    const before = counts.get(goal.id) ?? 0;
    if (goal.id.replace(/\d+$/, '') !== deed || before >= goal.maxCount) continue;
    const now = Math.min(before + times, goal.maxCount);
    counts.set(goal.id, now);
    // The points come once, at the step over `count`: with a `count` of 5, going from 4 to 7
    // brings them, going from 7 to 8 does not. Counting itself goes on up to `maxCount`.
    if (before < goal.count && now >= goal.count)
      role.set(NET_ATT.attr_huoyuedu, role.get(NET_ATT.attr_huoyuedu) + goal.reward);
  }
}
// The wrapper keeps back what else a witness is told; passed directly, `count` would take the
// third argument for `times`.
witness((role, deed) => count(role, deed));

/**
 * Worked out anew at each call from the points and the boxes taken, so the list is never kept.
 */
const boxes = (role: Role): Due[] =>
  rows('TargetRewardData').map(({ id, score, itemId }) => ({
    id: String(id),
    status: standingOf(today(role).taken.has(id), role.get(NET_ATT.attr_huoyuedu) >= score),
    goods: itemId!,
    taken: () => today(role).taken.add(id),
  }));
everyEvening((role) => settle(role, '每日目标', boxes(role)));

export default {
  872: (_, { role }) => {
    const { counts } = today(role);
    return {
      list: rows('EveryDayTargetData').map(({ id }) => ({ strValue: id, intValue: counts.get(id) ?? 0 })),
    };
  },
  873: (_, { role }) => ({
    list: boxes(role).map(({ id, status }) => ({ intValue: Number(id), intValue2: status })),
  }),
  871: ({ intValue: id }, { role }) => {
    hand(
      role,
      boxes(role).find((box) => box.id === String(id)),
    );
    return null;
  },
} satisfies Replies;

/** The day is half over. */
export const prepare: Prepare = (role, level) => {
  if (level < 10) return;
  // Counted like real deeds, so the points follow from the table. Box 1 is only marked as taken,
  // without its goods.
  count(role, 'kill', 76);
  count(role, 'use', 3);
  count(role, 'wear');
  count(role, 'gather', 2);
  count(role, 'store');
  today(role).taken.add(1);
};
