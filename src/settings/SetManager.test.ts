/*
 * Runs SetManager on the headless engine with `sendPbMsg` replaced, so that each request is
 * decoded and recorded in `sent`. The server's side is played by `answer`, which emits a reply
 * through EventCenter to the handlers that `SetManager.init` registered. `play` logs a role in and
 * so reloads its settings from the device's storage, which tells what was kept from what was only
 * in memory. Before each test the engine is started and the same role logs in.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { tables } from '../../tests/tables';
import { GlobalData } from '../data/player/GlobalData';
import { host } from '../engine';
import { startHeadless } from '../engine/headless';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { fillRoom } from '../kit/rooms';
import { MessageProto } from '../net/MessageProto';
import { decode } from '../net/message';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { SocketManager } from '../net/SocketManager';
import { SetManager } from './SetManager';
import { UserConfigConst } from './UserConfigConst';

/** What went to the server: message id and values. */
let sent: [number, any][];
const changed = vi.fn();
const answer = (id: number, reply: object | null) => EventCenter.instance.emit(id, 0, reply, null);
const { getConfigVal } = SetManager;

/**
 * The order matters: `init` reads the role's name and its stored text, so both must be in place
 * before it. It also asks the server for three things, so `sent` is emptied last and holds only
 * what the test itself causes.
 */
function play(role: string, stored?: object): void {
  GlobalData.startLogin();
  GlobalData.playerData.origanlName = role;
  if (stored) host.storage.set(role, JSON.stringify(stored));
  SetManager.init();
  sent = [];
}

beforeEach(() => {
  startHeadless();
  MessageProto.init();
  SocketManager.instance.sendPbMsg = (id, body) => {
    const type = MessageProto.reqProtoMap.get(id);
    return sent.push([id, type && body ? decode(type, body, id) : null]) > 0;
  };
  sent = [];
  changed.mockClear();
  EventCenter.instance.off(EventType.SET_CHANGE, changed);
  EventCenter.instance.on(EventType.SET_CHANGE, changed);
  play('s1.甲');
});

test('what a role has stored replaces the usual settings whole, and reaches no other role', () => {
  expect(getConfigVal(UserConfigConst.useHpDrugVPT, 5)).toBe(60);
  SetManager.setConfig(UserConfigConst.musicVol, 0);
  SetManager.setRuntimeConfig('canpickup_101', 0);
  SetManager.save();

  play('s1.乙', { musicVol: 80 });
  expect(getConfigVal(UserConfigConst.musicVol, 5)).toBe(80);
  // The 60 was only in the usual settings, which a stored text replaces rather than fills up, so
  // the fallback 5 comes back.
  expect(getConfigVal(UserConfigConst.useHpDrugVPT, 5)).toBe(5);
  expect(SetManager.getRuntimeConfig('canpickup_101', 1)).toBe(1);

  play('s1.丙');
  expect(getConfigVal(UserConfigConst.musicVol, 5)).toBe(50);
  play('s1.甲');
  expect(getConfigVal(UserConfigConst.musicVol, 5)).toBe(0);
});

test('a new name keeps what the device has stored, and leaves nothing for whoever gets the old one', () => {
  SetManager.setConfig(UserConfigConst.musicVol, 0);
  GlobalData.playerData.origanlName = 's1.丁';
  // Moving writes the settings in memory under the new name and removes the old entry, so the
  // unsaved volume 0 survives for 丁 while 甲 begins again at 50.
  EventCenter.instance.emit(EventType.NAME_CHANGE);
  play('s1.甲');
  expect(getConfigVal(UserConfigConst.musicVol, 5)).toBe(50);
  play('s1.丁');
  expect(getConfigVal(UserConfigConst.musicVol, 5)).toBe(0);
});

test('what the server has not confirmed is sent again on a new line', () => {
  SetManager.saveServerBykeyValue('a', 1);
  SetManager.savePickupSettings2Svr();
  const lost = sent;
  sent = [];
  SetManager.saveAgain();
  expect(lost.map(([id]) => id)).toEqual([MsgId.C2S_18, MsgId.C2S_293]);
  expect(sent).toEqual(lost);
});

test('the answer to one change does not confirm the next', () => {
  const answers: (() => void)[] = [];
  const ask = vi.spyOn(NetClient, 'sendMsgCallBack').mockImplementation((_id, _values, answered) => {
    answers.push(() => answered(null, 0));
  });
  for (const value of [1, 2]) SetManager.saveServerBykeyValue('a', value);
  // The second change put its own callback under the same key, so the first answer finds another
  // one there and deletes nothing. `saveAgain` then sends value 2 as the third request.
  answers[0]!();
  SetManager.saveAgain();
  expect(ask.mock.lastCall![1]).toEqual({ list: [{ strValue: 'a', strValue2: '2' }] });
  expect(ask).toHaveBeenCalledTimes(3);
  // The third request's answer is the one that clears the entry; after it `saveAgain` has nothing
  // to send and the count stays at 3.
  for (const answer of answers) answer();
  SetManager.saveAgain();
  expect(ask).toHaveBeenCalledTimes(3);
  ask.mockRestore();
});

test('stored settings that cannot be read are left alone', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  // The first text fails to parse; the others parse, but to an array, null and a number, none of
  // which is a plain object. In each case the usual volume 50 applies.
  for (const text of ['{"musicVol":', '[1]', 'null', '5']) {
    host.storage.set('s1.丁', text);
    play('s1.丁');
    expect(getConfigVal(UserConfigConst.musicVol, 5)).toBe(50);
  }
});

test('the server sends some settings as texts, which count as the numbers that they spell', () => {
  answer(MsgId.S2C_17, { list: [{ strValue: 'xmh5wx', strValue2: '1' }] });
  expect(getConfigVal('xmh5wx', 0)).toBe(1);
  expect(getConfigVal('xmh5wx', '')).toBe('1');
  expect(changed.mock.calls).toEqual([['xmh5wx', '1']]);
});

test("the server's copy of automatic play comes over ours and is kept; maps are separated in our way", () => {
  const reply = {
    map: '1001,1002',
    other: [
      { strValue: 'AutoDrugHp', intValue: 0 },
      { strValue: 'AutoDrug210001', intValue: 0 },
    ],
    huishous: [{ strValue: 'recyle_1', intValue: 1 }],
  };
  answer(MsgId.S2C_292, reply);
  // A second login drops what is in memory, so the values below show that the handler saved them.
  play('s1.甲');
  expect(getConfigVal(UserConfigConst.botGameMap, '')).toBe('1001&1002');
  expect(getConfigVal(UserConfigConst.useHpDrugVPT, 5)).toBe(0);
  expect(getConfigVal('autoDrug210001', 1)).toBe(0);
  answer(MsgId.S2C_292, { map: '', other: [], huishous: [] });
  // An empty text is a value, so the fallback does not replace it.
  expect(getConfigVal(UserConfigConst.botGameMap, '1001')).toBe('');
});

test('a server without rules for what is picked up gets ours, but not one that cannot tell them', () => {
  tables({
    PickData: 'classify | name\nint | string\n101 | 药品\n1 | 武器\n2 | 衣服',
    ItemData: 'itemId | classify\nstring | string\n210001 | 101\n210002 | 102\n210003 | 101',
    EquipsData: 'itemId | classify\nstring | string\nW1 | 1\nW2',
  });
  SetManager.setRuntimeConfig('canpickup_210003', 0);
  SetManager.setRuntimeConfig('canpickup_2', 0);
  EventCenter.instance.emit(MsgId.S2C_294, 5, null, null);
  expect(sent).toEqual([]);
  answer(MsgId.S2C_294, null);
  // Switches that nobody set count as 1. 210002 is missing because its class 102 is not in
  // PickData, and W2 because it has no class, which leaves class 2 with an empty list.
  expect(sent).toMatchObject([
    [
      MsgId.C2S_293,
      {
        itemList: [
          {
            type: 101,
            typevalue: 1,
            itemList: [
              { strValue2: '210001', intValue: 1 },
              { strValue2: '210003', intValue: 0 },
            ],
          },
          { type: 1, typevalue: 1, itemList: [{ strValue2: 'W1', intValue: 1 }] },
          { type: 2, typevalue: 0, itemList: [] },
        ],
      },
    ],
  ]);
  answer(MsgId.S2C_294, { itemList: [{ type: 101, typevalue: 0, itemList: [] }] });
  expect(sent).toHaveLength(1);
  expect(SetManager.getRuntimeConfig('canpickup_101', 1)).toBe(0);
});

test('recycling is sent by kind, with its items where the kind is on, once the player has chosen any', () => {
  tables({
    RecycleTypeData: 'recyleType | name\nint | string\n1\n2',
    RecycleData: 'id | recyleType\nstring | int\nA | 1\nB | 2\nC | 1',
  });
  const rules = () => {
    SetManager.saveGuajiSettings2Svr();
    return sent.pop()![1].huishous.map((rule: any) => [rule.strValue, rule.intValue]);
  };
  expect(rules()).toEqual([]);
  SetManager.setRuntimeConfig('recyle_1', 1);
  SetManager.setRuntimeConfig('recyle_C', 1);
  // Kind 1 is on, so its items A and C are listed, A at 0 because nobody set it. Kind 2 is off, so
  // B is left out.
  expect(rules()).toEqual([
    ['recyle_A', 0],
    ['recyle_C', 1],
    ['recyle_1', 1],
    ['recyle_2', 0],
  ]);

  SetManager.setRuntimeConfig('recyle_1', 0);
  expect(rules()).toEqual([
    ['recyle_1', 0],
    ['recyle_2', 0],
  ]);
  SetManager.setRuntimeConfig('recyle_1', 1);

  fillRoom('items', { checkIsHBEquip: () => true });
  // X has no row in RecycleData. B belongs to kind 2, which is off; C needs both its kind and
  // itself on, and has them.
  expect(['X', 'B', 'C'].map((id) => SetManager.checkNeedRecyle(id))).toEqual([
    [false, false],
    [true, false],
    [true, true],
  ]);
  expect(SetManager.checkNeedRecyle('C', true)).toEqual([true, false]);
});

test.each([
  // owner, the map lets anybody pick up, free drops are left alone
  [0, true, 0, false],
  [1, false, 1, true],
  [-1, false, 1, false],
  [-1, false, 0, true],
  [-1, true, 1, true],
])('a drop of owner %i, on a free map %o, with "only mine" %i: %o', (owner, isFree, onlyMine, may) => {
  tables({ MapData: `id | checkPick\nstring | number\n1001 | ${Number(isFree)}` });
  GlobalData.playerData.curMapId = '1001';
  SetManager.setConfig(UserConfigConst.pickupOwn, onlyMine);
  const row = { itemId: '210001', classify: '101' };
  expect(SetManager.checkCanPickDropItem(row, owner)).toBe(may);
  // The item's class has no switch and counts as on, so the item's own 0 is what refuses here,
  // even for the player's own drop.
  SetManager.setRuntimeConfig('canpickup_210001', 0);
  expect(SetManager.checkCanPickDropItem(row, owner)).toBe(false);
});
