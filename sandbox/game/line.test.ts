/** The whole main line, task by task, with what it has given; only fights and levels are shortened. */
import { beforeAll, expect, test, vi } from 'vitest';
import type { RowOf } from '#src/data/config/rows/index';
import { ItemIndex } from '#src/data/const/items';
import { TASK_STATUS, TASK_TYPE } from '#src/data/const/tasks';
import { MsgId } from '#src/net/proto/MsgId';
import type { Session } from '../game';
import { replies } from '../server';
import { row, rows } from '../tables';
import { MAIN } from '../tables/TaskData.story';
import { Role, World } from '../world';
import { hurt } from '../world/blows';
import { Collectable } from '../world/Collectable';
import { did } from '../world/deeds';
import { Monster } from '../world/Monster';
import { presence } from './events';
import { beginStory } from './tasks';

const MOST = 100;
const line = rows('TaskData').filter(({ type }) => type === TASK_TYPE.TASK_MAINLINE);
/**
 * One world and one role serve the whole file. What a task gives stays in the bag for later ones,
 * so the tests depend on their order and can't be run singly.
 */
const world = new World();
const role = new Role('newcomer', 0, 1);

/**
 * Calls the handler directly, so a Refusal is thrown right into the test and fails it with its own
 * error.
 */
const ask = (id: MsgId, request: object = {}) => replies[id]!(request as never, role.session!);
/**
 * Steps of 100 milliseconds, ten to the second: pass(2) makes 20 steps. No real time goes by.
 */
const pass = (seconds: number) => {
  for (let i = 0; i < seconds * 10; i++) world.step(100);
};
/**
 * Looked up afresh for each request, since slots shift as things are used and given. A missing
 * thing throws with its name, which shows what the line failed to provide.
 */
const slotOf = (id: string) => {
  const item = role.items.in(ItemIndex.packge).find((one) => one.id === id);
  if (!item) throw new Error(`${row('EquipsData', id)?.name ?? row('ItemData', id)?.name} is missing`);
  return item.currentIndexY;
};
const use = (id: string, choice = '') =>
  ask(MsgId.C2S_306, { intValue: ItemIndex.packge, intValue2: slotOf(id), intValue3: 1, strValue: choice });
const wear = (id: string) =>
  ask(MsgId.C2S_303, { intValue: ItemIndex.packge, intValue2: slotOf(id), strValue: '' });

function go(mapId: string): void {
  if (role.map.id === mapId) return;
  // A special map is left first, as the way onward starts from an ordinary one. Special maps are
  // entered by their own id, the others through their transferId.
  if (role.map.row.isSpecial) ask(MsgId.C2S_181);
  if (row('MapData', mapId)!.isSpecial) ask(MsgId.C2S_190, { strValue: mapId });
  else ask(MsgId.C2S_187, { strValue: row('MapData', mapId)!.transferId });
  pass(1);
}

/** The first that is there, wherever it lives. */
function kill(id: string): void {
  go(row('MonsterData', id)!.mapId);
  const find = () =>
    [...role.map.actors.values()].find(
      (actor): actor is Monster => actor instanceof Monster && actor.row.id === id && !actor.isDead,
    );
  // Those that have fallen come back.
  for (let i = 0; i < 60 && !find(); i++) pass(1);
  // The blow is far beyond a normal one, so one hit settles the fight, and it goes through hurt()
  // with the role as the one who struck.
  hurt(find()!, 1e9, role);
  // The monsters may have killed the role while time passed, and a dead one is refused the use of
  // items later on.
  if (role.isDead) role.revive();
}

function gather(id: string): void {
  go(row('CollectData', id)!.mapId);
  const find = () =>
    [...role.map.actors.values()].find((actor) => actor instanceof Collectable && actor.row.id === id);
  for (let i = 0; i < 60 && !find(); i++) pass(1);
  expect(find()).toBeDefined();
  // The deed is reported directly, without walking up or waiting; the check above still makes sure
  // there was something to gather.
  did(role, 'gather', id);
}

/** What is done on the page to which a task leads, by what it takes. */
const pages: Readonly<Record<string, () => void>> = {
  243003: () => ask(MsgId.C2S_682, { weidu: ItemIndex.renhun, buwei: 0, count: 1 }),
  251403: () => ask(MsgId.C2S_2197),
  261001() {
    ask(MsgId.C2S_685, { intValue: ItemIndex.renhun, intValue2: 0, intValue3: 0 });
    ask(MsgId.C2S_686, { itemId: '261001', index: slotOf('261001'), buwei: 0, kongwei: 0 });
  },
  351001() {
    ask(MsgId.C2S_2207);
    ask(MsgId.C2S_2200, { strValue: '1001' });
  },
  251401: () => ask(MsgId.C2S_662),
  251604: () => ask(MsgId.C2S_834),
  243009() {
    wear('P103');
    ask(MsgId.C2S_696, { intValue: ItemIndex.peishiEquip, intValue2: row('EquipsData', 'P103')!.putSpace });
  },
  251603: () => ask(MsgId.C2S_2322),
  220901: () => ask(MsgId.C2S_2331, { intValue: 1, strValue: 'kf_xunbao' }),
  244011() {
    ask(MsgId.C2S_2222);
    ask(MsgId.C2S_2221, { strValue: '1' });
  },
  251405: () => ask(MsgId.C2S_651),
  251409() {
    ask(MsgId.C2S_2325);
    ask(MsgId.C2S_2325);
  },
};

/**
 * Keyed by the finishCondition of a task. A condition without an entry makes play() throw, so a
 * new kind of task is noticed here.
 */
const deeds: Readonly<Record<string, (pars: readonly string[], resIds: readonly string[]) => void>> = {
  f_Talk() {},
  killMons([id, count]) {
    for (let i = 0; i < Number(count); i++) kill(id!);
  },
  killMonsterSubType(_, ids) {
    const own = ids.find((id) => [...role.map.actors.values()].some((one) => 'row' in one && one.row === id));
    kill(own ?? ids[0]!);
  },
  f_CollectItem([id, count]) {
    for (let i = 0; i < Number(count); i++) gather(id!);
  },
  f_IntoMap: ([id]) => go(id!),
  checkPutOnEquip: () => wear('E2001'),
  f_StoreItem() {
    const { realId, currentIndexX, currentIndexY } = role.items.in(ItemIndex.packge)[0]!;
    ask(MsgId.C2S_312, { realId, currentIndexX, currentIndexY, indexX: ItemIndex.storage, indexY: -1 });
  },
  f_LearnSkill: () => use('270101'),
  f_UseItem([, id]) {
    const choice = row('ItemData', id!)?.useAttr?.[0] === 'M_ZiXuanXiang' ? '1' : '';
    // Items with a page are spent through its requests; the others are used straight from the bag.
    if (pages[id!]) pages[id!]!();
    else use(id!, choice);
  },
};

beforeAll(() => {
  // The session has to be there first, because ask() hands it to each handler. push is a mock so
  // that the messages can be read back at the end of each task.
  role.session = { role, send: vi.fn(), push: vi.fn() } as unknown as Session;
  world.enter(role, '1001');
  presence(role, true);
  beginStory(role);
});

/** Does it and hands it in, where that is. */
function play({ id, finishCondition, finishConditionPars, resIds, relayNpcId }: RowOf<'TaskData'>): void {
  // Undefined means the task was never accepted, which fails at once and points to the task before
  // it.
  const state = () => role.tasks.acceptTasks.find((task) => task.id === id)?.status;
  expect(state()).toBeDefined();
  deeds[finishCondition]!(finishConditionPars ?? [], resIds ?? []);
  // Gives the world two seconds to act on the deed before the status is read.
  pass(2);
  expect(state()).toBe(TASK_STATUS.TASK_STATE_COMPLETE);

  expect(row('NpcData', relayNpcId)).toBeDefined();
  go(row('NpcData', relayNpcId)!.mapId);
  ask(MsgId.C2S_232, { strValue: id });
  expect(role.tasks.finishTasks).toContain(id);
}

// The last task is left out, as it is merely expected to have been accepted; the test below looks
// for it.
test.each(line.slice(0, -1))('$id $name can be done with what the line has given', (task) => {
  const { lv, tells } = MAIN[line.indexOf(task)]!;
  // Each round earns the experience the current level asks for, so the role climbs step by step to
  // what the task needs, but not past 100.
  while (role.main.lv < Math.min(lv, MOST)) {
    role.earn({ exp: row('PlayerLvData', String(role.main.lv))!.exp! });
  }
  play(task);
  // The mock keeps the calls of earlier tasks too, so this proves that the text has been told by
  // now, not that this task told it. Object() turns an absent value into an empty object, so
  // reading strs can't throw.
  const told = vi.mocked(role.session!.push).mock.calls.flatMap(([, values]) => Object(values).strs ?? []);
  if (tells) expect(told).toContain(tells);
});

test('its end points onward', () => {
  expect(role.tasks.acceptTasks.map(({ id }) => id)).toContain(line.at(-1)!.id);
});

// These run after the main line with the same role, so play() also proves that the line's progress
// has made each of them accepted.
test.each(rows('TaskData').filter(({ type }) => type === TASK_TYPE.TASK_BRANCH))(
  '$id $name has come beside it',
  play,
);
