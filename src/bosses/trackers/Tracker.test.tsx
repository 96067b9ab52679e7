/*
 * Tests trackers inside the main interface with no server behind it. A helper opens the interface
 * and adds a tracker by an event; others emit what a server would answer, while a spy records what
 * is asked. Time passes only as the tests step it on, so countdowns and tweens can be checked to
 * the second. The opening helper also starts the login, the tables and the windows, so each test
 * calls it before anything else.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { sampleTables } from '../../../tests/tables';
import { GlobalData } from '../../data/player/GlobalData';
import { Label, type Node } from '../../engine';
import { click, settle, step } from '../../engine/headless';
import { EventCenter } from '../../kit/EventCenter';
import { EventType } from '../../kit/EventType';
import { NetClient } from '../../net/NetClient';
import { MsgId } from '../../net/proto/MsgId';
import { PlatformManager } from '../../platform/PlatformManager';
import { open, part, startWindows, textsOn } from '../../ui/headless';
import { LayerManager } from '../../ui/LayerManager';
import { List } from '../../ui/List';
import { MsgManager } from '../../ui/messages/MsgManager';
import { PoolManager } from '../../ui/PoolManager';
import '../../hud/register';

/**
 * Nothing is really sent; the calls are only recorded.
 */
const sent = vi.spyOn(NetClient, 'sendMsg').mockReturnValue(undefined as never);

/** The main interface on the map of an event. */
async function follow(panel: string, isMobileGame: boolean): Promise<Node> {
  // Set before the interface opens, since the two layouts have different panels.
  Object.assign(PlatformManager, { isMobileGame });
  GlobalData.startLogin();
  sampleTables();
  startWindows().node.parent!.addComponent(PoolManager);
  const { node } = await open('MainUI');
  EventCenter.instance.emit(EventType.ADD_TRACK, panel);
  // The event returns nothing to wait for, so this waits until the tracker has been opened.
  await settle();
  return node;
}
/**
 * Emitted under the id of the question itself, as this reply has no id of its own here. The time
 * is in milliseconds.
 */
const figures = (time: number) =>
  EventCenter.instance.emit(
    MsgId.C2S_1840 as number,
    0,
    {
      list: [{ strValue: 's1.甲', intValue: 12_000 }],
      count: 1,
      status: 12_000,
      guwucount: 0,
      time,
    },
    null,
  );

// Forgets the recorded calls but keeps the mock, so that each test counts from zero.
beforeEach(() => sent.mockClear());

test.each([
  ['phones', true],
  ['desktops', false],
])('on %s the way out and the time stay when the player looks at something else', async (_name, isMobile) => {
  const node = await follow('WorldBossTrack', isMobile);
  figures(90_000);
  const shown = () => ['btnExit', 'timer', 'figures'].map((name) => part(node, name).activeInTree);
  expect(shown()).toEqual([true, true, true]);
  const box = part(node, isMobile ? 'MainTaskTeam' : 'MainTaskTrack');
  // On phones the player leaves the tracker by a switch, on desktops by the first tab.
  click(isMobile ? part(box, 'switchBtn').parent! : part(box, 'tab').children[0]!);
  // Only the figures are hidden; the way out and the time lie outside what is switched.
  expect(shown()).toEqual([true, true, false]);
  EventCenter.instance.emit(EventType.REMOVE_TRACK, 'WorldBossTrack');
  step();
  // part() throws when there is no such node, which proves that the button went with the tracker.
  expect(() => part(node, 'btnExit')).toThrow();
});

test('the same event again asks anew; one that ended early stands still', async () => {
  const node = await follow('WorldBossTrack', false);
  const asked = () => sent.mock.calls.filter(([id]) => id === MsgId.C2S_1840).length;
  expect(asked()).toBe(1);
  EventCenter.instance.emit(EventType.ADD_TRACK, 'WorldBossTrack');
  // No settling in between: the tracker is open already and asks at once.
  expect(asked()).toBe(2);
  const time = () => part(node, 'timer').getComponent(Label)!.string;
  figures(90_000);
  step(1);
  // 90 seconds less the one just stepped.
  expect(time()).toBe('00:01:29');
  figures(0);
  step(2);
  // Two more seconds must not take a finished countdown below zero.
  expect(time()).toBe('00:00:00');
});

test.each([
  ['HaidaoTrack', MsgId.C2S_2151],
  ['BaguaTrack', MsgId.C2S_2077],
])('%s tells in the morning what the new day allows', async (name, id) => {
  await follow(name, false);
  // Drops the question sent at opening, which would otherwise pass for the one of the new day.
  sent.mockClear();
  EventCenter.instance.emit(EventType.DAY_UPDATE);
  expect(sent.mock.calls.flat()).toContain(id);
});

const reply = (id: number, body: object) => EventCenter.instance.emit(id, 0, body, null);

test('what the player gains while he stays rises over his head and is gone', async () => {
  const node = await follow('JiQingZhanDianTrack', false);
  // Sends a total, not a gain; the tracker has to work out the difference itself.
  const stay = (intValue: number) =>
    reply(MsgId.S2C_1062, { lv: 1, time: '60000', list: [{ strValue: 'e_AddBindMoney', intValue }] });
  const windows = LayerManager.instance;
  // The first two totals open nothing, since 0 counts as not yet known. Only the step from 100 to
  // 150 is a gain, so the dialog must still be closed before each reply.
  for (const total of [0, 100, 150]) {
    expect(windows.isOpened('JqzdRewardDlg')).toBe(false);
    stay(total);
  }
  await settle();
  // Only one text, because the box for items has no gain and is hidden.
  expect(textsOn(windows.getDialogByName('JqzdRewardDlg')!.node)).toEqual(['+50']);
  // Just longer than the 1.5 seconds of the rise, after which the dialog closes itself.
  step(1.6);
  expect([windows.isOpened('JqzdRewardDlg'), part(node, 'txtMoney').getComponent(Label)!.string]).toEqual([
    false,
    '150',
  ]);
});

test('who changes sides is told so, but not before he has one', async () => {
  await follow('ShenmoTrack', false);
  // Makes "me" the player himself, so that the changes below count as his own.
  GlobalData.playerData.id = 'me';
  const said = vi.spyOn(MsgManager, 'showErrorText').mockReturnValue();
  const become = (intValue: number, strValue = 'me') => {
    // Cleared each time, so that the result holds only what this one change has said.
    said.mockClear();
    reply(MsgId.S2C_1452, { intValue, strValue, strValue2: '' });
    return said.mock.calls.map(([text]) => text);
  };
  // The calls run from left to right, each starting from the camp the last one left. The first two
  // are silent because the player has no camp yet; the last two, from 1 to 0 and back, because no
  // text is set for them.
  expect([become(4, 'other'), become(2), become(1), become(3), become(1), become(0), become(1)]).toEqual([
    [],
    [],
    ['你被魔族感染，变成了魔族成员。'],
    ['你就是魔族之王，尽情屠戮吧！'],
    ['黯灭魔王的力量已耗尽，你变成了普通魔族。'],
    [],
    [],
  ]);
  // The same news as at the very start, but now the player has a camp and is told.
  expect(become(4, 'other')).toEqual(['仙族已损失殆尽，逆境中诞生了王者！']);
});

test('the beasts of another mountain, asked for by the list, are not those of the tracker', async () => {
  const node = await follow('ShengShouBossTrack', false);
  // Set after opening, which works because the tracker reads the map anew with each reply.
  GlobalData.playerData.curMapId = '6221';
  const state = (strValue: string) => ({ strValue, intValue: 1, strValue2: '-1' });
  const names = () =>
    part(part(node, 'figures'), 'list')
      .getComponent(List)!
      .dataList.map(({ name }) => name);
  reply(MsgId.S2C_2501, { list: [state('b2222'), state('b2221')] });
  // This beast belongs to another map, so nothing of the reply is left and the two names before it
  // must stay.
  reply(MsgId.S2C_2501, { list: [state('b2225')] });
  expect(names()).toEqual(['玄武', '白虎']);
});
