/** The super battle pass: rewards for the tasks of each day. */
import { DateUtils } from '#src/kit/DateUtils';
import { now, OPENED, openDay } from '../clock';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { row, rows } from '../tables';
import { perRole, type Role } from '../world';
import { TAKEN, TOO_EARLY } from './activities';
import { everyMorning } from './events';
import { offer } from './tasks';

const LASTS = 7 * DateUtils.ONE_DAY_MS;

/** By day: whether the common and the high reward were claimed. */
const kept = perRole(() => ({ isHigh: false, claimed: new Map<number, [number, number]>() }));

function state(role: Role) {
  const { isHigh, claimed } = kept(role);
  const list = [...claimed].map(([day, [common, high]]) => ({
    intValue: day,
    intValue2: common,
    intValue3: high,
  }));
  return { status: Number(isHigh), time: Math.max(OPENED + LASTS - now(), 0), list };
}

/** Each day has its own tasks; those of the days before can still be done. */
function begin(role: Role): void {
  if (now() > OPENED + LASTS) return;
  const days = rows('ChaojiZhanLingData').filter(({ id }) => Number(id) <= openDay(role));
  for (const id of days.flatMap(({ taskId }) => taskId ?? [])) offer(role, id);
}
everyMorning(begin);

export default {
  1846: (_, { role }) => {
    begin(role);
    return state(role);
  },
  1847: (_, session) => {
    const { role } = session;
    if (kept(role).isHigh) throw new Refusal(TAKEN);
    role.pay({ gold: Number(row('GlobalParsData', 'zhanlingJHCost')!.value) });
    kept(role).isHigh = true;
    session.push(1846, state(role));
    return null;
  },
  1848: ({ intValue: day, intValue2: track }, session) => {
    const { role } = session;
    const data = row('ChaojiZhanLingData', String(day));
    const { isHigh, claimed } = kept(role);
    const marks = claimed.get(day) ?? [0, 0];
    if (marks[track]) throw new Refusal(TAKEN);
    const isDone = data?.taskId?.every((id) => role.tasks.finishTasks.includes(id));
    if (!data || !isDone || (track && !isHigh)) throw new Refusal(TOO_EARLY);
    role.earn([(track ? data.itemHigh : data.itemCommon)!]);
    marks[track as 0 | 1] = 1;
    claimed.set(day, marks);
    session.push(1846, state(role));
    return null;
  },
} satisfies Replies;
