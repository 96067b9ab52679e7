/*
 * Drives the messages through a small HUD on a headless engine, where `step` moves time on by
 * seconds and `textsOn` collects what can be read. Errors, log lines, announcements and notices go
 * in through `MsgManager`, queued broadcasts straight into the banner, and attribute gains as
 * events. The tests then read the HUD, the tips layer or both, and step on to see texts follow
 * each other or vanish. Each test gets a new HUD, player state and error table before
 * `MsgManager.init`, and `destroy` ends the manager afterwards.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { AttributeGains, NoticeBar, TopBanner } from '../../../resources/pieces/messages';
import { tables } from '../../../tests/tables';
import { NET_ATT } from '../../data/attr/NetAtt';
import { GlobalConfig } from '../../data/player/GlobalConfig';
import { GlobalData } from '../../data/player/GlobalData';
import { instantiate, isValid, type Node, Prefab, screen } from '../../engine';
import { click, hover, settle, step } from '../../engine/headless';
import { EventCenter } from '../../kit/EventCenter';
import { EventType } from '../../kit/EventType';
import { type ChatAnnouncement, fillRoom } from '../../kit/rooms';
import { TimeManager } from '../../kit/TimeManager';
import { commands } from '../CmdUtils';
import { startWindows, textsOn } from '../headless';
import { LayerManager } from '../LayerManager';
import { PoolManager } from '../PoolManager';
import { MsgManager } from './MsgManager';
import { MsgTopComp } from './MsgTopComp';

const Hud = () => (
  <node>
    <PoolManager />
    <TopBanner y={300} />
    <NoticeBar y={-300} />
    <AttributeGains name="gains" />
  </node>
);
let hud: Node;
const chat: ChatAnnouncement[] = [];
/**
 * Reads the tips layer alone; what the banner says is found on `hud`, and `hud.parent` covers
 * both.
 */
const notices = () => textsOn(LayerManager.instance.TipsLayer);

beforeEach(async () => {
  hud = instantiate(new Prefab('hud', Hud));
  hud.parent = startWindows().node.parent;
  hud.setSiblingIndex(0);
  await settle();
  chat.length = 0;
  fillRoom('social', { addChatMsg: (line) => chat.push(line) });
  GlobalData.startLogin();
  // Level 60 lies between the levels 50 and 99 that the announcement rows ask for further down.
  GlobalData.setPlayerValue(NET_ATT.net_level, 60);
  tables({
    ErrorData: `
      id          | code | value            | pos   | time | shine | deficiency
      string      | int  | string           | ints; | int  | int   | string
      e1          | 5    | 元宝不足
      e2          | 6    | player{p{0}}败了 | 2;4   | 2000 | 1
      e_public_10 | 7    | 请稍候`,
  });
  MsgManager.init();
});
afterEach(() => MsgManager.destroy());

test('an error comes where its row says, beside the pointer when that says nothing', () => {
  // Code 7 has a row with a text and still says nothing, just like 404, which has no row.
  for (const code of [0, -3, 7, 404]) MsgManager.showErrorByCode(code);
  expect(textsOn(hud.parent!)).toEqual([]);
  MsgManager.showErrorByCode(5);
  expect(notices()).toEqual(['元宝不足']);
  step(1.5);
  // The name looks like markup and holds a placeholder itself, so the test fails if inserted
  // values are parsed or filled in a second time.
  const name = "<on click='x'>p{0}";
  MsgManager.showError('e2', [name]);
  // The row names two places, 2 and 4, hence the same text twice; its time of 2000 ms is over
  // after the 2.1 s below.
  expect(textsOn(hud.parent!)).toEqual([`${name}败了`, `${name}败了`]);
  step(2.1);
  expect(textsOn(hud.parent!)).toEqual([]);
});

// With a window being read, the same row 6 ignores its places 2 and 4 and speaks once, on the tips
// layer.
test('what is refused in a window is not said behind it', () => {
  vi.spyOn(LayerManager.instance, 'isReading').mockReturnValue(true);
  MsgManager.showErrorByCode(6, ['x']);
  expect(notices()).toEqual(['x败了']);
});

// A value takes the place of `%s`, or is appended where there is none; null leaves the text alone,
// even with a bare percent sign in it.
test.each([
  ['获得：元宝%s', 5, '获得：元宝5'],
  ['获得：', '经验 5', '获得：经验 5'],
  ['100%', null, '100%'],
])('the log says of "%s" and %s: "%s"', (text, value, line) => {
  const shown = vi.spyOn(MsgManager, 'showMsg');
  MsgManager.addMsgLog(text, value);
  expect(shown.mock.lastCall![0]).toBe(line);
});

// An error that comes while the manager is down is dropped, not kept for the next `init`.
test('before the game stands and after its end nothing is said, nor later', () => {
  MsgManager.destroy();
  MsgManager.showErrorByCode(5);
  MsgManager.init();
  step(1);
  expect(notices()).toEqual([]);
});

test.each([
  [1900, 900],
  [5, 5],
])('a notice at %d, %d stays on the screen and goes back to its pool', (x, y) => {
  hover({ x, y });
  MsgManager.showErrorText('您的背包已满，请先整理背包');
  // Held from here on, because after 1.5 s the notice has left the layer and could no longer be
  // found there.
  const [notice] = LayerManager.instance.TipsLayer.children;
  step(0.6);
  const box = notice!.getBoundingBoxToWorld();
  expect(Math.min(box.x, screen.width - box.x - box.width)).toBeGreaterThanOrEqual(0);
  expect(box.y + box.height).toBeLessThan(screen.height);
  step(0.9);
  expect(notice!.parent).toBeNull();
  MsgManager.showErrorText('again');
  // Full opacity shows that nothing of the earlier fading clings to the next notice.
  expect([notice!.opacity, notices()]).toEqual([255, ['again']]);
});

test('a broadcast follows when the one before has left the right half', () => {
  const banner = MsgTopComp.instace!;
  for (const text of ['一二三四五六七八', '第二条']) banner.showBroadCast(text);
  const first = banner.curTopNode!;
  step((360 + first.width) / 90 - 0.1);
  expect(textsOn(hud)).toEqual(['一二三四五六七八']);
  step(0.2);
  expect(textsOn(hud)).toEqual(['一二三四五六七八', '第二条']);
  step(10);
  expect([textsOn(hud), isValid(first)]).toEqual([[], false]);
});

// "0" is shown at once and 1 to 6 fill the queue; 7 then pushes out 1, and 8 pushes out 2. A
// notice lasts 0.2 + 1.5 = 1.7 s, so each step of 1.75 s lands in the next one.
test('of many short notices the last six are read, in turn', () => {
  for (let i = 0; i <= 8; i++) MsgManager.showMsg(String(i), 2);
  const read = [...textsOn(hud)];
  for (let i = 0; i < 7; i++) {
    step(1.75);
    read.push(...textsOn(hud));
  }
  expect(read).toEqual(['0', '3', '4', '5', '6', '7', '8']);
});

test('an announcement links to its own place, waits for its time and ends with the game', () => {
  tables({
    MsgData: `
      id     | lv  | pos   | msg                    | exlink | exlinkPar | delay | channel
      string | int | ints; | string                 | string | string    | int   | int
      1      | 50  | 3;6   | player{p{0}}发现了宝藏 | 前往   | maplink   |       | 4
      2      | 99  | 3     | 太早
      3      | 1   | 3     | 稍后                   |        |           | 2000`,
  });
  const went: unknown[] = [];
  // The command table is shared, so the real `goto` is kept and put back after the click.
  const { goto } = Object.fromEntries(commands);
  commands.set('goto', (place) => went.push(place));
  MsgManager.showTvMsg({ id: 1, strs: ['小明', '', '6051', '12~34'] });
  MsgManager.showTvMsg({ id: 2, strs: [] });
  MsgManager.showTvMsg({ id: 3, strs: [] });
  const line = MsgTopComp.instace!.curTopNode!;
  expect(chat).toMatchObject([{ text1: '小明发现了宝藏', pos: [3, 6], type: 4, id: 1 }]);
  step(4);
  const { x, y, width, height } = line.getBoundingBoxToWorld();
  // The link text ends the line, so a click 10 points before its right edge hits it.
  click({ x: x + width - 10, y: y + height / 2 });
  expect(went).toEqual([['6051', '12', '34']]);
  commands.set('goto', goto!);

  MsgManager.destroy();
  MsgManager.init();
  // Three seconds exceed the 2000 ms that row 3 waits. The first line, having run 360 points in 4
  // s, still blocks the strip, so a late broadcast would be left standing in `rollingNotices`.
  TimeManager.instance.onFrame(3);
  expect(MsgTopComp.instace!.rollingNotices).toEqual([]);
});

// ---- gains ----

type Gain = readonly [id: number, newValue: number, oldValue?: number];
/**
 * One call is one event. The map keeps one entry per id, so repeated gains of the same attribute
 * need calls of their own.
 */
const gain = (...gains: Gain[]) =>
  EventCenter.instance.emit(
    EventType.ATTR_CHANGE,
    new Map(gains.map(([id, newValue, oldValue = 0]) => [id, { newValue, oldValue }])),
  );

// Attack is told as a range and needs both ends in the batch. A rate that grows by 0.09 stays
// unsaid while 0.1 gives 10%, 0.125 is rounded to 13%, and a loss is not mentioned.
test.each<[Gain[], string[]]>([
  [
    [
      [NET_ATT.net_maxhp, 500],
      [NET_ATT.minPAttack, 10],
      [NET_ATT.maxPAttack, 20],
    ],
    ['生命: +500', '物攻: +10-20'],
  ],
  [[[NET_ATT.minPAttack, 10]], []],
  [[[NET_ATT.maxMAttack, 10]], []],
  [[[NET_ATT.attr_BJ, 0.19, 0.1]], []],
  [[[NET_ATT.attr_BJ, 0.2, 0.1]], ['暴击: +10%']],
  [[[NET_ATT.attr_BJ, 0.125]], ['暴击: +13%']],
  [[[NET_ATT.net_maxhp, 100, 200]], []],
])('%j shows %j', (gains, lines) => {
  tables({
    ItemAttData: `
      id           | name
      string       | string
      hpValue      | 生命
      pAttackValue | 物攻
      mAttackValue | 魔攻
      baoJiRate    | 暴击`,
  });
  gain(...gains);
  step(0.1);
  expect(textsOn(hud)).toEqual(lines);
  step(1.5);
  expect(textsOn(hud)).toEqual([]);
});

// The first gain runs alone; the three that arrive meanwhile are added up, 100 + 50 + 30 = 180.
test('gains of a running batch come together in the next; a change of map ends what runs', () => {
  const hp = NET_ATT.net_maxhp;
  gain([hp, 1]);
  for (const amount of [100, 50, 30]) gain([hp, amount]);
  step(0.1);
  expect(textsOn(hud)).toEqual(['生命: +1']);
  step(1);
  expect(textsOn(hud)).toEqual(['生命: +1', '生命: +180']);
  EventCenter.instance.emit(EventType.MAP_WILL_CHANGE, '1', '');
  expect(textsOn(hud)).toEqual([]);
  // Gains that come in the background are lost rather than postponed: nothing appears once the
  // flag is down again.
  GlobalConfig.isInBackground = true;
  gain([hp, 5]);
  GlobalConfig.isInBackground = false;
  step(1.1);
  expect(textsOn(hud)).toEqual([]);
});
