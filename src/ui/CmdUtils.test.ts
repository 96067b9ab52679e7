/*
 * Runs commands given as arrays, as options and as link texts, and compares the calls that come
 * out of them. Windows, world, control, tasks and questions are replaced by recorders that write
 * to `happened` in the order of the calls, so a test checks both what was done and that nothing
 * else was. Questions are answered at once with `answer`. The player stands on map 6210, where NPC
 * 11 is too, while NPC 22 is on 1002.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { tables } from '../../tests/tables';
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { GlobalData } from '../data/player/GlobalData';
import { host } from '../engine';
import { fillRoom, rooms } from '../kit/rooms';
import { NetClient } from '../net/NetClient';
import { CmdUtils, commands } from './CmdUtils';
import { startWindows } from './headless';
import { LayerManager } from './LayerManager';
import { SysOpenManager } from './opening/SysOpenManager';
import { PopManager } from './pop/PopManager';

let happened: unknown[][] = [];
/**
 * The recorder looks up `happened` at each call, so it goes on working after the array has been
 * replaced or emptied.
 */
const call =
  (name: string) =>
  (...args: any[]) =>
    void happened.push([name, ...args]);

/** What the player answers. */
let answer: 'ok' | 'cancel' | null = null;

beforeEach(() => {
  GlobalData.startLogin();
  GlobalData.playerData.curMapId = '6210';
  ConfigManager._dataMap = null;
  tables({
    NpcData: `
      id     | name   | mapId  | initX  | initY  | transferId
      string | string | string | number | number | string
      11     | 白鹤   | 6210   | 5      | 6      | t1
      22     | 老秦   | 1002   | 7      | 8      | t2`,
  });
  startWindows();
  vi.spyOn(LayerManager.instance, 'showDlg').mockImplementation(call('open'));
  vi.spyOn(LayerManager.instance, 'showOrHideDlg').mockImplementation(call('toggle'));
  // `push` gives the new length, so the comparison makes this report success.
  vi.spyOn(host, 'openUrl').mockImplementation((url) => happened.push(['url', url]) > 0);
  fillRoom('world', { fly2Npc: call('fly'), enterMap: call('enter') });
  fillRoom('control', {
    startAutoMoveToMap: call('walk'),
    stopAutoMove: call('stop'),
    startAutoFight: call('fight'),
  });
  fillRoom('tasks', { doTaskById: call('task') });
  // Markup is cut from the question, so the tests compare its plain words. With `answer` null
  // neither function would be called and the question would stay open.
  vi.spyOn(PopManager, 'showPop').mockImplementation((text, ok, cancel, params) => {
    happened.push(['ask', text.replace(/<.*?>/g, ''), params?.check]);
    if (answer) (answer === 'ok' ? ok : cancel)!();
  });
  answer = 'ok';
  // Replaced last, so that nothing recorded during the setup counts.
  happened = [];
});

const toNpc = (npc: unknown) => ['walk', '6210', 5, 6, 2, npc, 't1'];

// Each row is a command and then the calls expected from it; a row with the command alone expects
// none. Parameters in a text are split at "&" and then at the first "=", so "sub=a=b" gives "a=b".
// `flynpc` with a 1 behind the id looks at the NPC first: 33 is not in the table and nothing
// happens, 11 is on the player's map and he flies at once, 22 is elsewhere and he is asked before.
// Without the 1 even 33 is passed on. The sign-up hd_kfshachengbm does nothing here, as the player
// has no guild title.
test.each<[command: unknown[], ...expected: unknown[][]]>([
  [
    ['open', 'RoleDlg'],
    ['open', 'RoleDlg', null],
  ],
  [
    ['open', 'RoleDlg', '2'],
    ['open', 'RoleDlg', '2'],
  ],
  [
    ['open', 'RoleDlg', 'tab=2&sub=a=b&new'],
    ['open', 'RoleDlg', { tab: '2', sub: 'a=b', new: undefined }],
  ],
  [['open', 'RoleDlg', 2, 3]],
  [
    ['show', 'RoleDlg', 2],
    ['toggle', 'RoleDlg', 2],
  ],
  [['npc', 11], toNpc({ cmd: 'npc', pars: 11 })],
  [['task', 'npc', '11', { cmd: 'autofight' }], toNpc({ cmd: 'autofight' })],
  [['npc', '33']],
  [
    ['flynpc', '33'],
    ['fly', '33'],
  ],
  [['flynpc', '33', '1']],
  [
    ['flynpc', '11', '1'],
    ['fly', '11'],
  ],
  [
    ['flynpc', '22', 1],
    ['ask', '确定要传送到老秦吗', undefined],
    ['fly', '22'],
  ],
  [
    ['tipflynpc2up', '22', 9],
    ['ask', '是否立即切换地图前往老秦提升？', 9],
    ['fly', '22'],
  ],
  [
    ['goto', ['1001', '4', 5]],
    ['walk', '1001', 4, 5, 1],
  ],
  [
    ['enter', 1002],
    ['enter', '1002'],
  ],
  [['autofight'], ['stop'], ['fight']],
  [
    ['taskid', 'TZ001'],
    ['task', 'TZ001'],
  ],
  [
    ['huodong', 'hd1'],
    ['open', 'ActivityPop', 'hd1'],
  ],
  [['huodong', 'hd_kfshachengbm']],
  [
    ['url', 'https://a.example/'],
    ['url', 'https://a.example/'],
  ],
  [['monster', '7']],
])('%j', (command, ...expected) => {
  CmdUtils.doCmd(command);
  expect(happened).toEqual(expected);
});

test('the guild signs up through its leaders', () => {
  // With this title the same command that does nothing in the table above opens its window. The
  // second argument of `clickText` is the separator.
  GlobalData.setPlayerValue(NET_ATT.net_guild_title, 2);
  CmdUtils.clickText('huodong;hd_kfshachengbm', ';');
  expect(happened).toEqual([['open', 'ActivityPop', 'hd_kfshachengbm']]);
});

// The purpose may be an object or an array like that of `doCmd`; null adds no call.
test('on arrival a walk goes on with its purpose', () => {
  CmdUtils.doCmdOption({ cmd: 'open', pars: 'ShopDlg' });
  CmdUtils.doCmdOption({ cmd: 'npc', pars: '11' });
  CmdUtils.doCmdOption(['autofight']);
  CmdUtils.doCmdOption(null);
  expect(happened).toEqual([
    ['open', 'ShopDlg', null],
    toNpc({ cmd: 'npc', pars: '11' }),
    ['stop'],
    ['fight'],
  ]);
});

test('the way to the escorted cart comes from the server', () => {
  const send = vi.spyOn(NetClient, 'sendMsgCallBack').mockImplementation((_id, _values, callback: any) => {
    callback({ strValue: '1003', intValue: 3, intValue2: 4 }, 0);
    callback(null, 5);
  });
  CmdUtils.clickText('netsend,2514');
  expect(happened).toEqual([['walk', '1003', 3, 4, 1, { cmd: 'autofight' }]]);
  CmdUtils.clickText('netsend,385');
  // On this map the request that went out before is not sent again, and 385 is not sent either, so
  // the count stays at one.
  GlobalData.playerData.curMapId = '1001';
  CmdUtils.clickText('netsend,2514');
  expect(send).toHaveBeenCalledTimes(1);
  send.mockRestore();
});

test('a link that a player has forged does nothing', () => {
  const forged = [
    '',
    ',',
    'constructor,alert(1)',
    '__proto__,x',
    'toString',
    'goto,1001,4,5',
    'open,RoleDlg,__proto__=1',
    'task,task,task',
    'netsend,1',
    'url',
  ];
  for (const text of forged) CmdUtils.clickText(text);
  // Of all these texts just the one with `open` leaves a call, and its "__proto__=1" must not
  // change the prototype of the parameters. Names that plain objects inherit, such as "toString",
  // are no commands. `goto` needs its place as an array, which a text cannot give.
  const [[, , params], ...more] = happened as [[string, string, object], ...unknown[]];
  expect(more).toEqual([]);
  expect(Object.getPrototypeOf(params)).toBe(Object.prototype);
  // Even as an array the place is refused when a coordinate is not a number.
  CmdUtils.doCmd(['goto', ['1001', 'x']]);
  expect(happened).toHaveLength(1);
});

test('recycling from anywhere is for members and payers; others are offered both ways to it', () => {
  SysOpenManager.destroyInstace();
  // Gives the right's own name back, which is why "recycle" stands in the question.
  const names = vi.spyOn(rooms.recharge, 'getPermissionWithMinLv').mockImplementation((right) => right);
  CmdUtils.openRecycleDlg();
  answer = 'cancel';
  CmdUtils.openRecycleDlg();
  const question = ['ask', '开通recycle可激活随身回收功能', undefined];
  // Agreeing opens the VipDlg, declining flies to an NPC. `splice` empties the record, so the
  // payer's call below is checked alone.
  expect(happened.splice(0)).toEqual([question, ['open', 'VipDlg', 0], question, ['fly', '1001003']]);
  GlobalData.setPlayerValue(NET_ATT.attr_ZRMB, 1);
  CmdUtils.openRecycleDlg();
  expect(happened).toEqual([['open', 'RecyleDlg', null]]);
  names.mockRestore();
});

test('a feature brings a command of its own', () => {
  commands.set('pet', call('pet'));
  CmdUtils.clickText('pet,3');
  expect(happened).toEqual([['pet', '3']]);
  // The map is shared by the whole module; left in, the command would still be there for later
  // tests.
  commands.delete('pet');
});
