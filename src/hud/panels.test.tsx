/*
 * Runs the main interface without a server, on small tables written as text. Each test calls
 * `start`, which sets up platform, player, tables and features in this order and then opens
 * `MainUI`; the test plays the server by setting values of the player and emitting the events that
 * announce them. What is checked is the tree of nodes: names, places, words and whether they are
 * active. The player, the managers and the screen are shared by the tests, so `start` and
 * `beforeEach` put back what would otherwise carry over.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { tables } from '../../tests/tables';
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { GlobalConfig } from '../data/player/GlobalConfig';
import { GlobalData } from '../data/player/GlobalData';
import type { SkillRecord } from '../data/player/records';
import { Label, type Node, Sprite, screen } from '../engine';
import { click, hover, settle, step } from '../engine/headless';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { rooms } from '../kit/rooms';
import { NetClient } from '../net/NetClient';
import { PlatformManager } from '../platform/PlatformManager';
import { SkillControl } from '../skills/SkillControl';
import { TaskManager } from '../tasks/TaskManager';
import { CmdUtils } from '../ui/CmdUtils';
import { open, part, startWindows, textsOn } from '../ui/headless';
import { LayerManager } from '../ui/LayerManager';
import { SysOpenManager } from '../ui/opening/SysOpenManager';
import { PoolManager } from '../ui/PoolManager';
import { RedPointComp } from '../ui/reddots/RedPointComp';
import { MainRightActiveIcon } from './MainRightActiveIcon';
import { MainTaskItem } from './tracker/MainTaskItem';
import './register';

/**
 * Columns for the rows of the tests, which fill them from the left and may stop early. `aid`,
 * `rowId`, `sortIndex` and `btnId` place a feature for players with a mouse, the four columns from
 * `mAid` on do so for phones. In `forge | 锻造 | 31 | show,ZhuzaoDlg | | later | 1 | 1 | 2 | |
 * forge` the level is 31, `desc` is "later", `aid` 1 and `rowId` 2.
 */
const HEAD = `
+ openType | number   | 0
+ pids     | array;   |
+ opentime | numbers; |
id     | name   | openPars | cmd    | parentId | desc   | alwaysShow | aid    | rowId  | sortIndex | btnId  | mAid   | mColId | mRowId | mBtnId | activityId
string | string | numbers; | array, | string   | string | number     | number | number | number    | string | number | number | number | string | string`;

/** The main interface of a player of level 30, with these features. */
async function start(rows: string, isMobileGame = false): Promise<Node> {
  // Has to be set before `MainUI` opens, as phones get another interface from the same window.
  Object.assign(PlatformManager, { isMobileGame, isTenvarGame: false });
  GlobalData.startLogin();
  GlobalData.setPlayerValue(NET_ATT.net_level, 30);
  // Drops the tables of the test before, so that none of its rows are found in this one.
  ConfigManager._dataMap = null;
  tables({
    SystemOpenData: HEAD + rows,
    PlayerLvData: 'lv | exp\nnumber | number\n30 | 800\n31 | 1000',
    SysIconStayData:
      'id | index | minLv | maxLv | minDay | maxDay\nstring | number | number | number | number | number\nboss | 1 | 1 | 99',
  });
  const windows = startWindows();
  windows.node.parent!.addComponent(PoolManager);
  await settle();
  // The manager outlives a test. A new one is made once level and tables stand, and before the
  // window opens that shows its features.
  SysOpenManager.destroyInstace();
  SysOpenManager.instance.init();
  return (await open('MainUI')).node;
}

/**
 * Plays an update from the server: the values are stored first and one event then tells of them
 * together, so a listener that looks at a second value finds it already new.
 */
function change(values: Partial<Record<keyof typeof NET_ATT, number>>): void {
  const changes = new Map();
  for (const [name, newValue] of Object.entries(values)) {
    const id = NET_ATT[name as keyof typeof NET_ATT];
    // The old value must be read before the next line overwrites it.
    changes.set(id, { oldValue: GlobalData.playerData.getNetNumber(id), newValue });
    GlobalData.setPlayerValue(id, newValue);
  }
  EventCenter.instance.emit(EventType.ATTR_CHANGE, changes);
}

const names = (box: Node) => box.children.filter((child) => child.active).map((child) => child.name);
/**
 * Raises the level and lets features open, without the `ATTR_CHANGE` that `change` would emit;
 * labels that follow that event are not told.
 */
const level = (value: number) => {
  GlobalData.setPlayerValue(NET_ATT.net_level, value);
  SysOpenManager.instance.triggerByLv(value);
};

beforeEach(() => {
  GlobalConfig.isInBackground = false;
  // Some spies sit on shared objects, such as `NetClient` or the prototype of the nodes, and would
  // change the tests that follow.
  vi.restoreAllMocks();
});

test('features have their buttons in order; a closed one is grey and says why, until it opens', async () => {
  const rows = `
    forge | 锻造 | 31 | show,ZhuzaoDlg |       | later | 1 | 1 | 2 |  | forge
    tab   | 强化 | 32 |                | forge |       |   |   |   |  |
    role  | 角色 | 1  | show,RoleDlg   |       |       | 1 | 1 | 1 |  | role
    pet   | 灵宠 | 31 | show,PetDlg    |       |       |   | 2 | 1 |  | pet
    twin  | 另一 | 31 | show,ZhuzaoDlg |       |       |   | 1 | 9 |  | role`;
  const node = await start(rows);
  const [box, box2] = [part(node, 'boxBtn0'), part(node, 'boxBtn1')];
  const isGrey = (name: string) => part(box, name).findBelow(Sprite)[0]!.grey;
  // The first active child is no feature of these rows, so it is cut off. `role` precedes `forge`
  // by its `rowId`, 1 before 2, although its row comes later.
  expect(names(box).slice(1)).toEqual(['role', 'forge']);
  expect([isGrey('role'), isGrey('forge')]).toEqual([false, true]);
  const told = vi.spyOn(await import('../ui/messages/MsgManager').then((m) => m.MsgManager), 'showError');
  step();
  click(part(part(box, 'forge'), 'btn'));
  expect(told).toHaveBeenCalledWith('later');
  level(31);
  expect(isGrey('forge')).toBe(false);
  // At level 31 `twin` opens as well but adds no button: its `btnId` is that of `role` and its
  // command that of `forge`. So the box holds its first child and two features, which makes 3.
  expect([names(box).length, names(box2)]).toEqual([3, ['haze', 'pet']]);
});

test('in a narrow window the quick bar stands above the features, as soon as these reach that far', async () => {
  // Three features, 0 to 2, are open from level 1; the other seven join them at 31.
  const row = (i: number) => `f${i} | 锻造 | ${i < 3 ? 1 : 31} | show,Dlg${i} | | | | 1 | ${i} | | forge${i}`;
  const node = await start(`\n${Array.from({ length: 10 }, (_, i) => row(i)).join('\n')}`);
  const foot = () => part(node, 'quick').getBoundingBoxToWorld().y;
  const { width, height } = screen;
  expect(foot()).toBe(0);
  // Narrow alone is not enough: with three buttons the bar stays at 0. It rises to 148 once ten
  // stand in the same width, and comes down when the window is wide again.
  screen.fit(1600, height);
  expect(foot()).toBe(0);
  level(31);
  step();
  expect(foot()).toBe(148);
  screen.fit(width, height);
  expect(foot()).toBe(0);
});

test('what can be hidden in the world is listed while the mouse is on its list', async () => {
  const node = await start('');
  const list = part(node, 'shieldBoxNode');
  hover(part(node, 'btnShield'));
  const seen = [list.active];
  // The way of the mouse after the button: first onto an entry of the list, which must keep it
  // open, then to a point away from both, which must close it.
  for (const place of [part(list, 'topShieldItem'), { x: 900, y: 400 }]) {
    hover(place);
    seen.push(list.active);
  }
  expect(seen).toEqual([true, true, false]);
});

test('the menu of phones fills its columns from below', async () => {
  const rows = `
    b | 乙 | 1  | | | | | | | | | 2 | 2 | 5 | b
    a | 甲 | 1  | | | | | | | | | 2 | 2 | 2 | a
    c | 丙 | 31 | | | | | | | | | 2 | 2 | 3 | c`;
  const node = await start(rows, true);
  const menu = part(node, 'MainFoldMenus');
  click(part(node, 'btnSwitch0'));
  const places = () => menu.children.map(({ name, x, y }) => [name, x, y]);
  // Rows without a feature take no room: `a` in row 2 and `b` in row 5 stand at 70 and 160, one
  // step of 90 apart. When `c` opens in row 3 it takes 160, and `b` moves up to 250.
  expect(places()).toEqual([
    ['b', -114.5, 160],
    ['a', -114.5, 70],
  ]);
  level(31);
  expect(places()).toEqual([
    ['b', -114.5, 250],
    ['a', -114.5, 70],
    ['c', -114.5, 160],
  ]);
  // The words below its buttons belong to it.
  click(part(part(node, 'shop'), 'txt'));
  expect(menu.active).toBe(true);
  click(part(part(node, 'btnSwitch1'), 'txt'));
  expect(menu.active).toBe(false);
});

test('icons come, go and fold; one closed tab leaves the icon to the others', async () => {
  const rows = `
    boss | 首领 | 1  | |      | | | 0 | 1 | 2 | boss
    gift | 福利 | 1  | |      | | | 0 | 1 | 1 | gift
    tab1 | 一   | 1  | | gift | | |   |   |   |
    none | 无   | 1  | |      | | | 0 | 3 | 1 | none
    late | 夜宴 | 31 | |      | | | 0 | 2 | 1 | late`;
  const node = await start(rows);
  const area = part(node, 'MainRightActiveIconUI');
  const row = (i: number) => names(part(area, `btnbox_${i}`));
  // `gift` comes first by its `sortIndex`, 1 before 2. Its `rowId` 1 means `btnbox_0`, and the
  // second box is empty because `late` opens only at 31.
  expect([row(0), row(1)]).toEqual([['gift', 'boss'], []]);
  click(part(area, 'right_btn'));
  // He has lost his line, and is back.
  EventCenter.instance.emit(EventType.MAP_ENTER, '1', '1');
  // Folding leaves `boss`, the one icon listed in `SysIconStayData`. Entering a map again must not
  // unfold the rest.
  expect(row(0)).toEqual(['boss']);
  level(31);
  // `late` is open by now, yet stays out of sight until the icons are unfolded.
  expect(row(1)).toEqual([]);
  click(part(area, 'left_btn'));
  expect(row(1)).toEqual(['late']);

  SysOpenManager.instance.sysClose('gift');
  // `tab1` has `gift` as its parent and is still open, so the icon remains; it goes when that one
  // closes too.
  expect(row(0)).toContain('gift');
  SysOpenManager.instance.sysClose('tab1');
  expect(row(0)).toEqual(['boss']);

  const isKuaFu = vi.spyOn(NetClient, 'isKuaFu').mockReturnValue(true);
  EventCenter.instance.emit(EventType.MAP_WILL_CHANGE, '2', '1');
  // The box is hidden as soon as the change of map is announced, and returns on entering a map
  // where `isKuaFu` is false. `isShow` is still true then: hiding the box did not fold the icons.
  expect(part(area, 'topBtnBox').active).toBe(false);
  isKuaFu.mockReturnValue(false);
  EventCenter.instance.emit(EventType.MAP_ENTER, '1', '2');
  expect(part(area, 'topBtnBox').active).toBe(true);
  expect(area.getComponent(MainRightActiveIcon)!.isShow).toBe(true);
});

test('the icon of the sponsors has a dot until the player has looked at it', async () => {
  const icon = part(
    await start('\nso_zanzhu | 赞助 | 1 | show,VipDlg | | | 1 | 0 | 1 | 1 | star'),
    'so_zanzhu',
  );
  const dot = icon.findBelow(RedPointComp)[0]!.redNode!;
  expect(dot.active).toBe(true);
  // The click alone clears the dot; no value of the player changes in between.
  click(icon);
  expect(dot.active).toBe(false);
});

test('life, money, level and experience follow the server', async () => {
  const node = await start('');
  const plate = part(node, 'MainLeftTopUI');
  const text = (name: string) => part(plate, name).getComponent(Label)!.string;
  change({ net_maxhp: 8000, net_hp: 5000, attr_money: 120_000, attr_bind_money: 3456, attr_exp: 428 });
  // Both kinds of money are added up: 120000 + 3456 = 123456, shown in units of 10000 with one
  // decimal as 12.3万.
  expect([text('money_label'), text('rolename_label')]).toEqual(['12.3万', 'Lv.30 ']);
  expect(textsOn(part(plate, 'hpBar'))).toEqual(['5000/8000']);
  expect(part(plate, 'mpBar').active).toBe(false);
  // Experience counts against the `exp` of the current level: 428 of 800 is 53.5%. At level 31 the
  // same 428 of 1000 is 42.8%.
  expect(textsOn(part(node, 'expNode'))).toContain('53.5%');
  change({ net_level: 31, net_zslevel: 2, neiGongLv: 1, net_maxmp: 900, net_mp: 90 });
  // The second bar was hidden above while `neiGongLv` was not set; this event of its own goes with
  // the new value.
  EventCenter.instance.emit(EventType.NEI_GONG_LV_CHANGE);
  expect(textsOn(plate)).toEqual(expect.arrayContaining(['Lv.31(2转) ', '90/900']));
  expect(textsOn(part(node, 'expNode'))).toContain('42.8%');
});

test.for([
  [false, '23456'],
  [true, '65432'],
] as const)('the log keeps five lines and fades (phone: %s)', async ([phone, lines]) => {
  const node = await start('', phone);
  // On phones the log is no part of `MainUI`, so the search starts two levels higher.
  const log = phone ? part(node.parent!.parent!, 'MainMsg') : part(node, 'MainRightBottomUI');
  const box = part(log, 'msgContent');
  const shown = () => textsOn(box).join('');
  for (const line of '123456') rooms.hud.addMessageLog(line);
  step();
  // Of six lines the oldest is dropped. With a mouse the newest stands last, on phones first.
  expect(shown()).toBe(lines);
  step(phone ? 2.5 : 4.5);
  rooms.hud.addMessageLog('7');
  // The time runs anew from "7": on phones the box still stands after 2.5 and is gone after 4,
  // with a mouse after 4.5 and 6.
  step(phone ? 2.5 : 4.5);
  expect(box.active).toBe(true);
  step(1.5);
  expect(box.active).toBe(false);
  rooms.hud.addMessageLog('8');
  step();
  // With a mouse the earlier lines return with the new one, the last five of eight; on phones
  // those that have faded are forgotten.
  expect(shown()).toBe(phone ? '8' : '45678');
});

test('the way to the next VIP level is shown until the last one is reached', async () => {
  const node = await start('\nso_tequan | 特权 | 1 | | | | | 0 | 3');
  const panel = part(node, 'vipTaskNode');
  expect(panel.active).toBe(false);
  tables({
    VipData:
      'id | lv | type | taskIds\nstring | number | number | array;\na | 1 | 1 | pay;gone\nb | 2 | 1 | pay',
    TaskData:
      'id | type | desc | completeDesc | finishCondition | finishConditionPars\nstring | number | string | string | string | array;\npay | 36 | 充值%d/%d | 可领取 | | 6',
  });
  change({ net_vip: 0 });
  // `gone` has no row in `TaskData` and is passed over. The player does not have `pay` yet, so its
  // `completeDesc` is shown; once it is added, `desc` is filled in with 0 of the 6 from
  // `finishConditionPars`.
  expect(textsOn(part(panel, 'taskList'))).toEqual(['可领取']);
  const task = TaskManager.addTaskById('pay', 1)!;
  EventCenter.instance.emit(EventType.TASK_CHANGE, task, true);
  expect(textsOn(part(panel, 'taskList'))).toEqual(['充值0/6']);
  change({ net_vip: 2 });
  expect(panel.active).toBe(false);
});

test.for([false, true])('a press on a task does what comes next (phone: %s)', async (phone) => {
  const node = await start('', phone);
  tables({
    TaskData: 'id | type | name | docmd\nstring | number | string | array,\nt | 1 | 初入青丘 | npc,1001001',
  });
  TaskManager.addTaskById('t');
  step();
  // Replaced so that the command is only recorded, not carried out.
  const done = vi.spyOn(CmdUtils, 'doCmd').mockReturnValue();
  const [name] = part(node, 'listTask').findBelow(Label);
  expect(name!.string).toBe('初入青丘');
  click(name!.node);
  expect(done).toHaveBeenCalledExactlyOnceWith(['npc', '1001001']);
});

test.for([false, true])('a task takes as many lines as it needs (phone: %s)', async (phone) => {
  const node = await start('', phone);
  tables({
    VipData: 'id | lv | type | taskIds\nstring | number | number | array;\na | 2 | 1 | pay;win;own',
    TaskData: `id | type | name | order | desc | completeDesc | finishCondition | finishConditionPars
string | number | string | number | string | string | string | array;
t | 1  | 一 | 1 | 把青丘四处散落的灯笼一盏一盏地找回来，再交给还在桥头等着的老秦 | | vipLv | 2
u | 10 | 二 | 2 | 短 | | |
pay | 36 | | | | 充值 | |
win | 36 | | | | 登塔 | |
own | 36 | | | | 收集 | |`,
  });
  for (const id of ['t', 'u']) TaskManager.addTaskById(id, 1);
  step();
  const rows = part(node, 'listTask').findBelow(MainTaskItem);
  const [first, second] = rows.map((row) => row.node.getBoundingBoxToWorld());
  // The long text of `t` must make its row clearly taller than that of `u`. As y grows upwards,
  // the next line checks that the second row ends where the first begins, give or take a point.
  expect(first!.height).toBeGreaterThan(second!.height + 20);
  expect(second!.y + second!.height).toBeLessThanOrEqual(first!.y + 1);
  const texts = textsOn(rows[0]!.node);
  // The condition of `t` is VIP level 2, and the row of `VipData` for that level names three
  // tasks. Phones list them within the row of `t`, the other interface does not.
  expect(['充值', '登塔', '收集'].every((text) => texts.includes(text))).toBe(phone);
});

test('a team that is put away stays so, until the player joins another one', async () => {
  const node = await start('');
  const team = part(node, 'MainTeam');
  // The id is stored before the event, which carries no data of its own.
  const join = (id: string) => {
    GlobalData.setPlayerValue(NET_ATT.net_teamid, id);
    EventCenter.instance.emit(EventType.TEAM_UPDATE);
  };
  const list = part(team, 'list');
  join('t1');
  expect([team.active, list.active]).toEqual([true, true]);
  step();
  click(part(team, 'btnFold'));
  // News of the same team must not unfold the list; only another id does, as `t2` shows below.
  join('t1');
  expect(list.active).toBe(false);
  join('');
  expect(team.active).toBe(false);
  join('t2');
  expect(list.active).toBe(true);
});

test.for([false, true])('an interface in which nothing changes costs nothing (phone: %s)', async (phone) => {
  const node = await start('\na | 甲 | 1 | | | | 1 | 1 | 1 | | a | 2 | 1 | 1 | a', phone);
  // Whatever moves or loads at the start has to come to rest before the spy counts.
  step(3);
  const written = vi.spyOn(node.constructor.prototype, '_changed');
  step(1.5);
  // Comparing the nodes themselves, not their number, makes a failure name those that were written
  // to.
  expect(written.mock.contexts.map(String)).toEqual([]);
});

test('borrowed skills take the place of all others until they are gone', async () => {
  await start('');
  const borrow = (...ids: string[]) =>
    EventCenter.instance.emit(EventType.SKILL_LOCKBYVALUE, ids.map((id) => ({ id })) as SkillRecord[]);
  vi.spyOn(LayerManager.instance, 'showDlg').mockReturnValue();
  borrow('300001', '95001');
  // The default is 95, from "95001" without its last three digits, although "300001" comes first
  // in the list.
  expect([SkillControl.skillLock, SkillControl.defaultSkillId]).toEqual([true, 95]);
  borrow();
  expect(SkillControl.skillLock).toBe(false);
  expect(SkillControl.defaultSkillId).not.toBe(95);
});
