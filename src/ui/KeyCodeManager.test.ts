/*
 * Sends simulated keys to the key handling and checks what they set off. Spies and filled rooms
 * take the place of windows, skills, bag and network, and write a name and their arguments to one
 * shared list, which `taken` empties as it reads. The handler listens to the global `input`, so it
 * is started before each test and destroyed after it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { tables } from '../../tests/tables';
import type { Actor } from '../data/attr/Actor';
import { NET_ATT } from '../data/attr/NetAtt';
import { NetData } from '../data/attr/NetData';
import { ConfigManager } from '../data/config/ConfigManager';
import { PK_RELATION } from '../data/const/combat';
import { CellType } from '../data/const/quickBar';
import { ThingType } from '../data/const/ThingConst';
import { GlobalConfig } from '../data/player/GlobalConfig';
import { GlobalData } from '../data/player/GlobalData';
import type { QuickBarEntry } from '../data/player/records';
import { input, KeyCode } from '../engine';
import { key } from '../engine/headless';
import { fillRoom } from '../kit/rooms';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { NativeManager } from '../platform/NativeManager';
import { startWindows } from './headless';
import { KeyCodeManager } from './KeyCodeManager';
import { LayerManager } from './LayerManager';
import { running } from './running';

let happened: unknown[][] = [];
/**
 * The result is undefined, so `closeDlgByESC` below answers false, as if no window had been open,
 * and the back key goes on to `exit`.
 */
const call =
  (name: string) =>
  (...args: any[]) =>
    void happened.push([name, ...args]);
const taken = () => happened.splice(0);

beforeEach(() => {
  GlobalData.startLogin();
  startWindows();
  vi.spyOn(LayerManager.instance, 'closeDlgByESC').mockImplementation(() => Boolean(call('close')()));
  vi.spyOn(LayerManager.instance, 'showOrHideDlg').mockImplementation(call('toggle'));
  vi.spyOn(NativeManager, 'showExit').mockImplementation(call('exit'));
  vi.spyOn(NetClient, 'sendMsg').mockImplementation(call('send'));
  // Key 3 has no cell. Key 2 has equipment, which the quick bar does not use, though the filled
  // cell still keeps the key from `keyActions`.
  const cells = new Map<number, QuickBarEntry>([
    [KeyCode.Q, { index: 0, type: CellType.SKILL_CELL, id: '10000' }],
    [KeyCode[1], { index: 6, type: CellType.ITEM_CELL, id: '210001' }],
    [KeyCode[2], { index: 7, type: CellType.ITEM_CELL, id: 'E5' }],
    [KeyCode.H, { index: 8, type: CellType.ITEM_CELL, id: '210005' }],
  ]);
  fillRoom('control', {
    getQuickBarDataByKeyCode: (code) => cells.get(code) ?? null,
    doManualPickup: call('pick'),
    doThingClick: (actor) => call('click')(actor.id),
  });
  fillRoom('skills', { manaulUseSkill: call('cast') });
  fillRoom('items', { try2UseItemById: call('use') });
  // Starting twice is the same as once.
  KeyCodeManager.getInstance().init();
  KeyCodeManager.getInstance().init();
  happened = [];
});
afterEach(() => {
  KeyCodeManager.destroyInstance();
  vi.restoreAllMocks();
});

test.each<[key: keyof typeof KeyCode, ...expected: unknown[][]]>([
  ['Q', ['cast', 10000]],
  ['1', ['use', '210001']],
  ['2'],
  ['3'],
  ['H', ['use', '210005']],
  ['Esc', ['close']],
  ['Space', ['pick']],
  ['PhoneBack', ['close'], ['exit']],
])('%s', (name, ...expected) => {
  key(KeyCode[name]);
  expect(taken()).toEqual(expected);
  // Without windows the quick bar and `keyActions` are skipped. The back key still exits, since
  // there is nothing that could close a window first.
  running.windows = null;
  key(KeyCode[name]);
  expect(taken()).toEqual(name === 'PhoneBack' ? [['exit']] : []);
});

test('where nobody gets past, the back key of a phone still leads out', () => {
  // While input is barred `closeDlgByESC` is not even asked, so the list has no `close` before
  // `exit`.
  input.bar(running.windows!.node);
  for (const name of ['Q', 'Esc', 'PhoneBack'] as const) key(KeyCode[name]);
  expect(taken()).toEqual([['exit']]);
});

test('a key that stays down acts once; after the game it does nothing', () => {
  input.press(KeyCode.Space, true);
  // The third argument marks a repeat, at which the handler returns.
  input.press(KeyCode.Space, true, true);
  input.press(KeyCode.Space, false);
  expect(taken()).toEqual([['pick']]);
  KeyCodeManager.destroyInstance();
  key(KeyCode.Esc);
  expect(taken()).toEqual([]);
});

test('Ctrl counts as held until it is let go, or the page loses the keys', () => {
  const held = () => GlobalConfig.isCtrlDown;
  for (const letGo of [() => input.press(KeyCode.CtrlRight, false), () => input.blur()]) {
    input.press(KeyCode.CtrlRight, true);
    expect(held()).toBe(true);
    letGo();
    expect(held()).toBe(false);
  }
  input.press(KeyCode.CtrlLeft, true);
  // With its listeners gone no key up could reach the handler any more, so it clears the flag
  // itself as it is destroyed.
  KeyCodeManager.destroyInstance();
  expect(held()).toBe(false);
});

// H takes the map's next mode after the current one and begins again at the end: with 0;2;4 in a
// guild, 0 leads to 2 and 4 to 0. Without a guild 2 is passed over. A current mode that is not
// listed, such as 9, leads to the first. Nothing is sent if no other mode is left, or at level 60,
// as `pkLv` has to be exceeded.
test.each<[modes: string, now: number, guild: string, level: number, next: number | null]>([
  ['0;2;4', 0, '', 61, 4],
  ['0;2;4', 0, 'g', 61, 2],
  ['0;2;4', 4, 'g', 61, 0],
  ['0;2', 0, '', 61, null],
  ['0;4', 9, '', 61, 0],
  ['0', 0, '', 61, null],
  ['', 0, '', 61, null],
  ['0;4', 0, '', 60, null],
])('on a map with the modes %j, from %i, in the guild %j, level %i, H asks for %j', (modes, now, ...rest) => {
  const [guild, level, next] = rest;
  ConfigManager._dataMap = null;
  tables({
    MapData: `id | pkmodes\nstring | numbers;\n7 | ${modes}`,
    GlobalParsData: 'key | value\nstring | string\npkLv | 60',
  });
  const me = GlobalData.playerData;
  Object.assign(me, { curMapId: '7', attackMode: now });
  me.netData.setValue(NET_ATT.net_guild_id, guild);
  me.netData.setValue(NET_ATT.net_level, level);
  // The cell that `beforeEach` gave to H would otherwise take the key before its action.
  fillRoom('control', { getQuickBarDataByKeyCode: () => null });
  key(KeyCode.H);
  expect(taken()).toEqual(next === null ? [] : [['send', MsgId.C2S_385, { intValue: next }]]);
});

test('the back quote attacks somebody who can be attacked', () => {
  const things: Actor[] = [];
  const add = (id: string, type: ThingType, ...more: [id: number, value: number][]) => {
    const data = new NetData();
    for (const [att, value] of [[NET_ATT.net_type, type], ...more] as const)
      data.setValue<number>(att, value);
    things.push({ id, getData: () => data } as Actor);
  };
  fillRoom('world', {
    getThingByType: (kind) => things.filter((thing) => thing.getData().getNumber(NET_ATT.net_type) === kind),
  });
  const hostile: [number, number] = [NET_ATT.net_pk_relation, PK_RELATION.ENEMY];
  // Each of these four is ruled out by one thing: the npc by its type, the friend by the relation,
  // the other two by one attribute each.
  add('npc', ThingType.THING_NPC, hostile);
  add('friend', ThingType.THING_USER, [NET_ATT.net_pk_relation, PK_RELATION.FRIEND]);
  add('unseen', ThingType.THING_USER, hostile, [NET_ATT.attr_yinshen, 1]);
  add('untouchable', ThingType.THING_MONSTER, hostile, [NET_ATT.net_not_selected, 1]);
  key(KeyCode.BackQuote);
  expect(taken()).toEqual([]);
  add('rival', ThingType.THING_USER, hostile);
  add('wolf', ThingType.THING_MONSTER, hostile);
  // Two candidates are left, users before monsters: 0 picks the first, the rival, and 0.999 the
  // last, the wolf.
  vi.spyOn(Math, 'random').mockReturnValueOnce(0).mockReturnValueOnce(0.999);
  key(KeyCode.BackQuote);
  key(KeyCode.BackQuote);
  expect(taken()).toEqual([
    ['click', 'rival'],
    ['click', 'wolf'],
  ]);
});
