/** Tasks: what they count, what they bring and what follows them; and the hunts, one after the other. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import type { RowOf } from '#src/data/config/rows/index';
import { TASK_STATUS, TASK_TYPE } from '#src/data/const/tasks';
import { create } from '#src/net/message';
import { MsgId } from '#src/net/proto/MsgId';
import { Accepttask, TaskMonster } from '#src/net/proto/messages';
import { getRewardItems, type Reward } from '#src/tasks/rewards';
import type { Presence, Replies } from '../game';
import { Refusal } from '../Refusal';
import { row, rows } from '../tables';
import { branchesOf, wordOf } from '../tables/TaskData.story';
import { perDay, perRole, type Role } from '../world';
import { SPEECH } from '../world/Boss';
import { type Deed, witness } from '../world/deeds';
import { type Due, hand, settle, standingOf } from './dues';
import { everyEvening, everyMorning } from './events';
import { isFitFor } from './maps';
import { deliver, has } from './parcels';
import { uselessTo } from './worth';

type TaskRow = RowOf<'TaskData'>;

/** A row of `ErrorData`. */
const FAILED = 1;
const { TASK_STATE_ACCEPTED, TASK_STATE_COMPLETE } = TASK_STATUS;
const { TASK_MAINLINE, TASK_CHUMO, TASK_ZHANLING } = TASK_TYPE;

/** The hunts of the day, and the task of the main line that leads to them. */
const [DAILY, HUNTER] = ['chumo', 'TZ008'];

/**
 * Progress comes in one of three ways: by deeds, through `counts`; from the state of the
 * character, through `now`; or, with neither, from code that calls `count` itself.
 */
interface Goal {
  readonly need: number;
  /** Counts one more. */
  readonly counts?: (deed: Deed, id: string) => boolean;
  /** What holds now counts, however it has come about. */
  readonly now?: (role: Role) => number;
}

/**
 * Ids of what was used or grown, kept whether or not a task asks for it. That lets `f_UseItem` be
 * fulfilled at the moment it is accepted.
 */
const used = perRole(() => new Set<string>());

/**
 * The key is the `finishCondition` of a task. Parameters are strings, and their order varies:
 * `killMons` has the id first, `checkPutOnEquip` the number needed.
 */
const goals: Readonly<Record<string, (pars: readonly string[], row: TaskRow) => Goal>> = {
  // With nothing needed, `accept` makes the task complete at once.
  f_Talk: () => ({ need: 0 }),
  killMons: ([id, need]) => ({ need: Number(need), counts: (deed, what) => deed === 'kill' && what === id }),
  /** One of these, or any of that kind. */
  killMonsterSubType: ([need, kind], { resIds }) => ({
    need: Number(need),
    // Where the row lists `resIds`, they alone decide; the subtype is looked at only when there is
    // no such list or the kill is of an unlisted row without one.
    counts: (deed, what) =>
      deed === 'kill' && (resIds?.includes(what) ?? row('MonsterData', what)?.subType === Number(kind)),
  }),
  f_CollectItem: ([id, need]) => ({
    need: Number(need),
    counts: (deed, what) => deed === 'gather' && what === id,
  }),
  f_IntoMap: ([id]) => ({ need: 1, now: (role) => Number(role.main.mapId === id) }),
  f_RoleLv: ([level]) => ({ need: Number(level), now: ({ main }) => main.lv }),
  /** So many pieces of that level or better. */
  checkPutOnEquip: ([need, level]) => ({
    need: Number(need),
    // A worn piece without a row in `EquipsData` counts as level 0.
    now: ({ items }) =>
      items.worn().filter(({ id }) => (row('EquipsData', id)?.needLv ?? 0) >= Number(level)).length,
  }),
  /** One of these: out of the bag, or on what it is for. Whoever has done so before knows how. */
  f_UseItem: ([need, ...ids]) => ({
    need: Number(need),
    // Counts different ids: using the same thing twice is still 1.
    now: (role) => ids.filter((id) => used(role).has(id)).length,
  }),
  f_LearnSkill: ([need, index]) => ({
    need: Number(need),
    now: ({ main }) => main.skills.filter(({ id }) => row('SkillData', id)?.proIndex?.[1] === index).length,
  }),
  f_StoreItem: ([need]) => ({ need: Number(need), counts: (deed) => deed === 'store' }),
  // No deed moves this one; the handler 234 sets it to the number of hunts done.
  F_FinishTypeTask: ([need]) => ({ need: Number(need) }),
};

const goalOf = (task: TaskRow): Goal => {
  const make = goals[task.finishCondition];
  if (!make) throw new Error(`nobody counts "${task.finishCondition}"`);
  return make(task.finishConditionPars ?? [], task);
};
const find = ({ tasks }: Role, id: string) => tasks.acceptTasks.find((task) => task.id === id);

// ---- from the first to the last ----

export function accept(role: Role, id: string): Accepttask {
  const { need, now } = goalOf(row('TaskData', id)!);
  // Starts with what already holds. If 3 pieces are needed and 5 are worn, it begins at 3 and is
  // complete; a goal without `now` begins at 0. Duplicates are not checked here but in `offer`.
  const done = Math.min(need, now?.(role) ?? 0);
  const status = done >= need ? TASK_STATE_COMPLETE : TASK_STATE_ACCEPTED;
  const task = create(Accepttask, { id, status, list: [create(TaskMonster, { intValue2: done })] });
  role.tasks.acceptTasks.push(task);
  return task;
}

export function offer(role: Role, id: string): void {
  // Makes repeated offers harmless: a task that is open or finished is not begun again.
  if (find(role, id) || role.tasks.finishTasks.includes(id)) return;
  const { status, list } = accept(role, id);
  role.session?.push(MsgId.S2C_231, { strValue: id, intValue: status, strValue2: '' });
  // The first message has no progress in it, so a task that starts above 0 needs a second one.
  const { intValue2 } = list[0]!;
  if (intValue2)
    role.session?.push(MsgId.S2C_238, { strValue: id, intValue: 0, intValue2, intValue3: status });
}

/**
 * `done` is the new total, not an increase.
 */
function count(role: Role, task: Accepttask, done: number): void {
  const { need } = goalOf(row('TaskData', task.id)!);
  const [progress] = task.list;
  // A complete task is left alone, so taking off a piece of equipment does not undo it. While it
  // is still open, progress from `now` may also fall.
  if (task.status !== TASK_STATE_ACCEPTED || progress!.intValue2 === done) return;
  progress!.intValue2 = Math.min(done, need);
  if (done >= need) task.status = TASK_STATE_COMPLETE;
  role.session?.push(MsgId.S2C_238, {
    strValue: task.id,
    intValue: 0,
    intValue2: progress!.intValue2,
    intValue3: task.status,
  });
  // Those of the battle pass need nobody who takes them.
  if (done >= need && row('TaskData', task.id)!.type === TASK_ZHANLING) {
    // Moved to the finished ones right here, without waiting for a request to hand it in.
    drop(role, task.id);
    role.tasks.finishTasks.push(task.id);
    role.session?.push(MsgId.S2C_232, { id: task.id });
  }
}

witness((role, deed, id) => {
  // Must come before the loop, because `now` of `f_UseItem` reads this set for the very deed that
  // is being told.
  if (deed === 'use' || deed === 'grow') used(role).add(id);
  for (const task of [...role.tasks.acceptTasks]) {
    const { counts, now } = goalOf(row('TaskData', task.id)!);
    // Read again on every deed, whatever its kind, as `now` depends on state and not on the deed.
    if (now) count(role, task, now(role));
    else if (counts?.(deed, id)) {
      // Taken before `count`, which may complete the task: the last kill still brings its line,
      // while later ones bring none.
      const word = task.status === TASK_STATE_ACCEPTED && wordOf(task.id);
      if (word) role.session?.push(MsgId.S2C_103, { id: SPEECH, strs: [id, word] });
      count(role, task, task.list[0]!.intValue2 + 1);
    }
  }
});

function reward(role: Role, task: TaskRow, rate = 1): void {
  const items = getRewardItems(task.finishResult, task.finishResultPars, role.main.vocation);
  // Rounds up after the rate: 3 pieces at a rate of 1.5 become 5.
  role.earn(items.map(({ id, count }: Reward) => [id, Math.ceil(count * rate)]));
}

export const drop = ({ tasks }: Role, id: string) => {
  // Builds a new list instead of changing the old one, so a loop that is running over the old list
  // is not disturbed.
  tasks.acceptTasks = tasks.acceptTasks.filter((task) => task.id !== id);
};

/** An answer that was lost is given again: its task is done, and the next one has begun. */
function handIn(role: Role, id: string, answer: 232 | 237): void {
  const { finishTasks } = role.tasks;
  // The reward belongs to the first time only. A repeated request skips this block and goes on to
  // the answer and the offers, which `offer` ignores where they are already known.
  if (!finishTasks.includes(id)) {
    const data = row('TaskData', id);
    // Hunts are refused here, because 234 pays them at a rate and counts them for the day.
    if (!data || data.type === TASK_CHUMO || find(role, id)?.status !== TASK_STATE_COMPLETE)
      throw new Refusal(FAILED);
    reward(role, data);
    drop(role, id);
    finishTasks.push(id);
  }
  role.session?.push(answer, { id });
  const branches = branchesOf(id).filter((branch) => isPossible(role, branch));
  for (const next of [followerOf(id), ...branches]) if (next) offer(role, next);
  if (id === HUNTER) offer(role, DAILY);
}

/** Nobody is asked to use what is of no more use. */
function isPossible(role: Role, id: string): boolean {
  const { finishCondition, finishConditionPars } = row('TaskData', id)!;
  const things = finishCondition === 'f_UseItem' ? finishConditionPars!.slice(1) : [];
  // One useful thing is enough; a task that asks for no things is possible in any case.
  return !things.length || things.some((thing) => !uselessTo(role, thing));
}

const mainLine = () => rows('TaskData').filter(({ type }) => type === TASK_MAINLINE);
function followerOf(id: string): string | undefined {
  const line = mainLine();
  const at = line.findIndex((task) => task.id === id);
  // Undefined for a task outside the main line and for its last one. The order of the table's rows
  // is the order of the story.
  return at < 0 ? undefined : line[at + 1]?.id;
}

/** For a new player's character. */
export function beginStory(role: Role): void {
  accept(role, mainLine()[0]!.id);
}

/** For game masters: the main line has come so far. */
export function turnTo(role: Role, id: string): void {
  const { tasks, session } = role;
  const line = mainLine().map((task) => task.id);
  if (!line.includes(id)) throw new Refusal(FAILED);
  // Closes whatever is open on the main line and tells the client of each, so that only the task
  // offered below remains of it.
  for (const one of line) {
    if (!find(role, one)) continue;
    drop(role, one);
    session?.push(MsgId.S2C_232, { id: one });
  }
  const others = tasks.finishTasks.filter((one) => !line.includes(one));
  // Works forwards and backwards. In a line A, B, C, D, turning to C leaves A and B finished and
  // takes C and D off the list. This has to precede `offer`, which would pass over a finished
  // task.
  tasks.finishTasks = [...others, ...line.slice(0, line.indexOf(id))];
  offer(role, id);
}

/** What a task needs out of the bag does not stay lost. */
export const presence: Presence = (role, isHere) => {
  if (!isHere) return;
  for (const { id, status } of role.tasks.acceptTasks) {
    const { finishCondition, finishConditionPars } = row('TaskData', id)!;
    // The first parameter is the number needed, so index 1 is the first of the things that would
    // do; just that one is replaced.
    const item = finishCondition === 'f_UseItem' && finishConditionPars?.[1];
    if (status !== TASK_STATE_ACCEPTED || !item || !row('ItemData', item)?.canUse) continue;
    if (!has(role, item)) deliver(role, { id: item, count: 1, isBinded: 1 });
  }
};

/** Whoever has a past has the main line behind him. */
export function prepare(role: Role): void {
  // Entered directly, without rewards or messages.
  role.tasks.finishTasks.push(...mainLine().map(({ id }) => id));
  for (const id of ['TB001', 'TB002', DAILY]) accept(role, id);
}

// ---- hunts ----

/** `taken`: which of the two last rewards. */
const hunts = perDay(() => ({ done: 0, taken: 0 }));
everyMorning((role) => {
  const { tasks } = role;
  // Whoever has not yet come to the daily task does not get it by the change of day.
  if (!find(role, DAILY) && !tasks.finishTasks.includes(DAILY)) return;
  drop(role, DAILY);
  // Has to be taken off the finished ones as well, or `offer` would do nothing.
  tasks.finishTasks = tasks.finishTasks.filter((id) => id !== DAILY);
  offer(role, DAILY);
});
const parameter = (key: string) => row('TaskLoopParData', key)!.value;
const most = () => Number(parameter('finishTimes'));

/** The hardest that he can do and to whose prey he may go, when he is at none. */
function hunt(role: Role) {
  const all = rows('TaskData').filter(({ type }) => type === TASK_CHUMO);
  const current = role.tasks.acceptTasks.find(({ id }) => all.some((task) => task.id === id));
  // Each 12 levels open one more row: at level 50 the first 1 + 4 = 5 are considered. The search
  // runs from the end, so the hardest whose prey is on a map fit for him wins.
  const fitting = all.slice(0, 1 + Math.floor(role.main.lv / 12)).findLast(({ docmd }) => {
    const prey = row('MonsterData', docmd![1]!)!;
    return isFitFor(role, prey.mapId);
  })!;
  const { done, taken } = hunts(role);
  // A hunt already begun goes before the fitting one, even if the character has since grown. With
  // a limit of 20 and 3 done, `count` is 17.
  return { id: current?.id ?? fitting.id, status: current?.status ?? 0, count: most() - done, isUse: taken };
}

/** After the last hunt: the usual one, and another for those who have paid today. */
function lastRewards(role: Role): Due[] {
  // `taken` holds one bit for each reward: after the first it is 1, after both 1 | 2 = 3. So they
  // can be taken in either order.
  const state = hunts(role);
  const hasPaid = role.get(NET_ATT.attr_todayrecharge_real_rmb) > 0;
  return [
    { kind: 1, key: 'appendItems', isHis: true },
    { kind: 2, key: 'appendItemsDouble', isHis: hasPaid },
  ].map(({ kind, key, isHis }) => ({
    id: String(kind),
    status: standingOf((state.taken & kind) > 0, isHis && state.done >= most()),
    goods: parameter(key)
      .split(';')
      .map((entry) => entry.split(',')),
    // Changes the record of the day that was read above, so the next look at the list finds this
    // reward taken.
    taken: () => {
      state.taken |= kind;
    },
  }));
}
// Goes by the same list as 236, so a reward already taken during the day is marked as such here
// too.
everyEvening((role) => settle(role, row('ActivityData', 'hd_chumo')!.name, lastRewards(role)));

export default {
  232: ({ strValue: id }, { role }) => handIn(role, id, 232),
  237: ({ strValue: id }, { role }) => handIn(role, id, 237),

  235: (_, { role }) => hunt(role),
  233: ({ strValue: id }, { role }) => {
    const next = hunt(role);
    // Only the hunt that `hunt` proposes can be begun, and none once the day's number is reached.
    if (next.id !== id || next.status || next.count <= 0) throw new Refusal(FAILED);
    return { strValue: id, intValue: accept(role, id).status, intValue2: next.count };
  },
  234: ({ strValue: id }, { role }) => {
    if (hunt(role).id !== id || find(role, id)?.status !== TASK_STATE_COMPLETE) throw new Refusal(FAILED);
    const state = hunts(role);
    // `done` is still the number before this hunt, so the first one uses entry 0 of the rates;
    // beyond their end the rate is 1. The increase must therefore stay below.
    reward(role, row('TaskData', id)!, Number(parameter('awardRates').split(';')[state.done] ?? 1));
    drop(role, id);
    state.done++;
    const daily = find(role, DAILY);
    // Hands over the total of the day; `count` cuts it off at what the task needs.
    if (daily) count(role, daily, state.done);
    return { strValue: id };
  },
  236: ({ intValue: kind }, { role }) => {
    hand(
      role,
      lastRewards(role).find(({ id }) => id === String(kind)),
    );
    // The first of the two rewards to be taken finishes the daily task. With the second it is no
    // longer open, and this is skipped.
    if (find(role, DAILY)) {
      drop(role, DAILY);
      role.tasks.finishTasks.push(DAILY);
      role.session?.push(MsgId.S2C_232, { id: DAILY });
    }
    return null;
  },
} satisfies Replies;
