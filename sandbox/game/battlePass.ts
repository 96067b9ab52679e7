/** The super battle pass: rewards for the tasks of each day. */
import { MsgId } from '#src/net/proto/MsgId';
import { openDay } from '../clock';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { row, rows } from '../tables';
import { perRole, type Role } from '../world';
import { isOpen, leftOf } from './activities';
import { BOUGHT, claim, OVER, owe, standingOf } from './dues';
import { everyMorning } from './events';
import { offer } from './tasks';

const PASS = 'cjzl';
/** Each day has two rewards. */
const [COMMON, HIGH] = [0, 1];
/**
 * The claimed set, the dues and the 1848 request all build their ids here, so they match: day 3 on
 * the high track gives "cjzl_3_1".
 */
const idOf = (day: string | number, track: number) => `${PASS}_${day}_${track}`;

const kept = perRole(() => ({ isHigh: false, claimed: new Set<string>() }));

owe(PASS, (role) =>
  rows('ChaojiZhanLingData').flatMap(({ id: day, taskId, itemCommon, itemHigh }) => {
    const { isHigh, claimed } = kept(role);
    // Finished tasks alone earn the common reward, and the high one also needs the purchase. A day
    // with an empty task list counts as done.
    const isDone = taskId!.every((id) => role.tasks.finishTasks.includes(id));
    return [COMMON, HIGH].map((track) => {
      const id = idOf(day, track);
      return {
        id,
        status: standingOf(claimed.has(id), isDone && (track === COMMON || isHigh)),
        goods: [(track === COMMON ? itemCommon : itemHigh)!],
        // Marks the reward as claimed, which both its standing here and the flags in `state` read
        // afterwards.
        taken: () => claimed.add(id),
      };
    });
  }),
);

function state(role: Role) {
  const { isHigh, claimed } = kept(role);
  const list = rows('ChaojiZhanLingData').map(({ id: day }) => ({
    intValue: Number(day),
    intValue2: Number(claimed.has(idOf(day, COMMON))),
    intValue3: Number(claimed.has(idOf(day, HIGH))),
  }));
  return { status: Number(isHigh), time: leftOf(role, PASS), list };
}

/** Each day has its own tasks; those of the days before can still be done. */
function begin(role: Role): void {
  if (!isOpen(role, PASS)) return;
  // Row ids are compared as numbers: on open day 3 the tasks of days 1, 2 and 3 are offered, those
  // of day 4 not yet.
  const days = rows('ChaojiZhanLingData').filter(({ id }) => Number(id) <= openDay(role));
  for (const id of days.flatMap(({ taskId }) => taskId ?? [])) offer(role, id);
}
everyMorning(begin);

export default {
  1846: (_, { role }) => {
    // Offers the tasks here too, so a role that was not reached by the morning call still gets
    // them on opening the view.
    begin(role);
    return state(role);
  },
  1847: (_, session) => {
    const { role } = session;
    // Both refusals come before the payment, so neither costs anything, and the flag is set only
    // once `pay` has returned.
    if (kept(role).isHigh) throw new Refusal(BOUGHT);
    if (!isOpen(role, PASS)) throw new Refusal(OVER);
    role.pay({ gold: Number(row('GlobalParsData', 'zhanlingJHCost')!.value) });
    kept(role).isHigh = true;
    session.push(MsgId.S2C_1846, state(role));
    return null;
  },
  1848: ({ intValue: day, intValue2: track }, session) => {
    const { role } = session;
    claim(role, PASS, idOf(day, track));
    session.push(MsgId.S2C_1846, state(role));
    return null;
  },
} satisfies Replies;
