/** What a whole client meets on the way of a task: others gather, too, monsters roam, and the bag is full. */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { travel } from '../../sandbox/game/maps';
import { turnTo } from '../../sandbox/game/tasks';
import type { Sandbox } from '../../sandbox/server';
import { row } from '../../sandbox/tables';
import type { Role } from '../../sandbox/world';
import { monsterOf } from '../../sandbox/world/Boss';
import { Collectable } from '../../sandbox/world/Collectable';
import { Monster } from '../../sandbox/world/Monster';
import { play } from '../../tests/client';
import { handFor, windowOf } from '../../tests/hand';
import { frame } from '../../tests/lockstep';
import { until as wait } from '../../tests/network';
import { NET_ATT } from '../data/attr/NetAtt';
import { ItemIndex } from '../data/const/items';
import { TASK_STATUS, TASK_TYPE } from '../data/const/tasks';
import { DialogName } from '../data/DialogName';
import { GlobalData } from '../data/player/GlobalData';
import { PlayerControl } from '../play/PlayerControl';
import { CmdUtils } from '../ui/CmdUtils';
import { LayerManager } from '../ui/LayerManager';
import { MapBgLayer } from '../world/map/MapBgLayer';
import { ThingManager } from '../world/things/ThingManager';
import { TaskManager } from './TaskManager';
import { isBeside } from './visit';

const HERB = 'TB001';
let sandbox: Sandbox;
/**
 * One role serves all tests here, so each begins with the tasks, the place and the bag that the
 * one before has left.
 */
let role: Role;

beforeAll(async () => {
  ({ sandbox, role } = await play('lv20'));
});
afterAll(() => sandbox.close());

const live = () => frame(sandbox.game);
const until = (condition: () => unknown) => wait(condition, live);
const { press } = handFor(() => sandbox);
const target = () => {
  const plant = role.map.actors.get(GlobalData.playerData.targetId ?? '');
  return plant instanceof Collectable ? plant : null;
};
const isDone = (id: string) => TaskManager.getTaskStatus(id) === TASK_STATUS.TASK_STATE_COMPLETE;

test('whoever finds that others were faster goes on to the next herb', async () => {
  TaskManager.doTaskById(HERB);
  await until(target);
  const lost = target()!;
  // Gone as if somebody else had gathered it: look() in ways.ts misses the plant after a second
  // and calls collect for the nearest one left.
  role.map.remove(lost);
  await until(() => target() && target() !== lost);
  await until(() => isDone(HERB));
  // Then he has enough.
  for (let frames = 0; frames < 90; frames++) live();
  // A look still pending must not pick another herb: isWanted is false once the task is complete.
  expect(target()).toBeNull();
});

test('whoever is struck meanwhile strikes back, and goes on', async () => {
  turnTo(role, 'TZ004');
  await until(() => TaskManager.getMainTaskId() === 'TZ004');
  TaskManager.doTaskById('TZ004');
  // The wolf may come only now: resist() does nothing unless a look after a plant is pending.
  await until(() => PlayerControl.getInstance().isCollecting);
  const wolf = monsterOf(row('MonsterData', '2004')!, role);
  role.map.add(wolf, role);
  // First the gathering breaks off, then the wolf falls, and only then is the task awaited: the
  // order shows that he went back to the plants.
  await until(() => !PlayerControl.getInstance().isCollecting);
  await until(() => wolf.isDead);
  await until(() => isDone('TZ004'));
});

// Takes up where the test before ended, with TZ004 complete and its reward still to come.
test('whoever has no room for the reward is told what helps, and gets it as soon as he has some', async () => {
  const { packge } = ItemIndex;
  const junk = () => role.items.in(packge).filter(({ id }) => id === 'E1011');
  // Taken slots are left alone, and E1011 marks what has to be cleared out again.
  for (let slot = 0; slot < role.sizeOf(packge); slot++)
    if (!role.items.at(packge, slot)) role.items.add({ id: 'E1011', currentIndexY: slot });
  role.tellItems();
  const question = () => LayerManager.instance.getDialogByName(DialogName.CommonPop);
  await until(question);
  expect(role.tasks.finishTasks).not.toContain('TZ004');
  // junk() returns a new array, so emptying slots does not disturb the loop.
  for (const item of junk()) role.items.setCount(item, 0);
  role.tellItems();
  question()!.onClickCloseBtn();
  await until(() => role.tasks.finishTasks.includes('TZ004'));
});

test.each<[how: string, leave: () => void]>([
  ['walks away', () => PlayerControl.startAutoMoveToMap('1001', 47, 44)],
  ['is taken elsewhere on the same map', () => travel(role, '1001', { x: 63, y: 42 })],
])('what an NPC has opened closes when the player %s, and nothing else', async (_how, leave) => {
  const isOpened = (name: string) => LayerManager.instance.isOpened(name);
  const elder = '1001001';
  // No automatic task may lead him off: leave() alone is to part him from the NPC.
  TaskManager.autoStatus = false;
  travel(role, '1001', { x: 54, y: 44 });
  // The elder must be in view before he is addressed: showAtNpc starts its timer only if isBeside
  // holds at the opening, and without it the window would stay.
  await until(
    () => ThingManager.instance.playerThing!.logicX === 54 && ThingManager.instance.getThing(elder),
  );
  CmdUtils.doCmd(['npc', elder]);
  await until(() => isOpened(DialogName.NpcDlg));
  // Opened without an NPC, so it has to outlast his window.
  LayerManager.instance.showDlg(DialogName.BagDlg);
  leave();
  await until(() => !isOpened(DialogName.NpcDlg));
  expect(isOpened(DialogName.BagDlg)).toBe(true);
  LayerManager.instance.closeDlg(DialogName.BagDlg);
});

test('a hunt is offered anew to whoever has risen, and leads back to its reward', async () => {
  const hunt = () =>
    [...GlobalData.playerData.tasks.values()].find(({ config }) => config.type === TASK_TYPE.TASK_CHUMO);
  const window = () => windowOf(DialogName.ChuMoRenWuDlg);
  LayerManager.instance.showDlg(DialogName.ChuMoRenWuDlg);
  await until(window);
  role.set(NET_ATT.net_level, 24);
  role.refill();
  await press('btn_accecpt', window);
  await until(hunt);
  expect(hunt()!.id).toBe('TC003');
  // None of them bears more than a blow, and he bears them all.
  await until(() => {
    // Math.min leaves the fallen at 0, where a plain 1 would raise them.
    for (const one of role.seen) if (one instanceof Monster) one.hp = Math.min(one.hp, 1);
    role.refill();
    return hunt()!.status === TASK_STATUS.TASK_STATE_COMPLETE;
  });
  await press('btn_get', window);
  await press('btn_accecpt', window);
  // Between the reward and the new hunt there may be no record at all, hence the question mark.
  await until(() => hunt()?.status === TASK_STATUS.TASK_STATE_ACCEPTED);
});

test.each<[of: string, id: string, npc: string]>([
  ['under way', 'TB002', '1001006'],
  ['that is done', 'chumo', '1001002'],
])('whoever presses a task %s where only the exit leads on is asked, and led there', async (_of, id, npc) => {
  const question = () => windowOf(DialogName.CommonPop);
  const { mapId } = row('NpcData', npc)!;
  TaskManager.autoStatus = false;
  travel(role, '6051');
  await until(() => GlobalData.playerData.curMapId === '6051' && MapBgLayer.instance!.isLoaded);
  // Set on the client's record, this sends getTaskCmd down its branch for complete tasks: to
  // commitcmd or, without one, to the NPC in relayNpcId.
  if (id === 'chumo') TaskManager.getTaskById(id)!.status = TASK_STATUS.TASK_STATE_COMPLETE;
  TaskManager.doTaskById(id);
  await press('btnOk', question);
  // Reaching the map is not enough; he has to stand within four cells of the NPC.
  await until(() => GlobalData.playerData.curMapId === mapId && isBeside(npc));
});
