/*
 * Plays through questions, the emergency pop-up, rules and help without a screen: clicks and keys
 * go in, and the tests compare the texts, open windows and callbacks that follow. `ask` and
 * `press` drive `CommonPop` and note the outcome in `answers`, while `help` fills a table and
 * opens `HelpDlg`. `settle` has to run before a window is looked at that still loads or waits for
 * the one before it to close.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { tables } from '../../../tests/tables';
import { NET_ATT } from '../../data/attr/NetAtt';
import { DialogName } from '../../data/DialogName';
import { GlobalData } from '../../data/player/GlobalData';
import {
  assets,
  EditBox,
  engine,
  errors,
  escapeRich,
  input,
  type Node,
  prefabSources,
  sceneRoot,
} from '../../engine';
import { click, key, settle, step, type } from '../../engine/headless';
import { NetClient } from '../../net/NetClient';
import { MsgId } from '../../net/proto/MsgId';
import { CmdUtils, commands } from '../CmdUtils';
import { part, startWindows, textsOn } from '../headless';
import type { LayerManager } from '../LayerManager';
import { NumberStepper } from '../NumberStepper';
import { SysOpenManager } from '../opening/SysOpenManager';
import { PopManager, type PopOptions } from './PopManager';

let windows: LayerManager;
const answers: string[] = [];

beforeEach(() => {
  windows = startWindows();
  answers.length = 0;
  // The queue and the remembered keys are static, so they would otherwise pass from one test to
  // the next.
  PopManager.destroy();
  PopManager.resetPopCheck();
  GlobalData.startLogin();
  // Within the levels of `ore` (1 to 99) in the help table, but below those of `wing` (from 70).
  GlobalData.setPlayerValue(NET_ATT.net_level, 60);
});

const window = (name: string) => windows.getDialogByName(name)!.node;
/**
 * The message on screen, or null while there is no question window.
 */
const asked = () => {
  const dialog = windows.getDialogByName(DialogName.CommonPop);
  return dialog && textsOn(part(dialog.node, 'txtContent'))[0];
};
/**
 * Notes an answer as message and word: OK on `a` adds `a yes`, the other button `a no`. Closing
 * adds nothing.
 */
async function ask(msg: string, params: PopOptions | null = null) {
  const answer = (word: string) => () => answers.push(msg + word);
  PopManager.showPop(msg, answer(' yes'), answer(' no'), params);
  await settle();
}
/**
 * Moves the clock on before it clicks, because `CommonPop` drops an answer that comes within
 * `DOUBLE_CLICK` of the last one.
 */
async function press(button: string) {
  step(0.3); // Nobody reads faster.
  click(part(window(DialogName.CommonPop), button));
  await settle();
}

test('questions wait for each other; the same one is asked once, and closing answers nothing', async () => {
  await Promise.all([ask('a'), ask('a')]); // A double click, before the window is there.
  // `a` is on screen, so these wait. The second `b` has the message of one already in the queue
  // and is dropped, which leaves b, c.
  for (const msg of ['b', 'b', 'c']) await ask(msg, { showClose: true });
  expect(asked()).toBe('a');
  await press('btnOk');
  click(part(window(DialogName.CommonPop), 'btnOk')); // The second half of a double click.
  await settle();
  expect(asked()).toBe('b');
  await press('btnClose');
  // `c` is up by now. Closing goes through the same time check as an answer, so this click does
  // not take `c` away.
  click(part(window(DialogName.CommonPop), 'btnClose'));
  await settle();
  expect(asked()).toBe('c');
  await press('btnCancel');
  expect([asked(), answers]).toEqual([null, ['a yes', 'c no']]);
});

test('a question that an answer leads to comes next, and none outlives the game', async () => {
  // The callback runs while the window of `a` is still open, so `b` joins the queue and is fetched
  // when that window closes.
  PopManager.showPop('a', () => PopManager.showPop('b'));
  await settle();
  await press('btnOk');
  expect(asked()).toBe('b');
  await ask('c');
  // Empties the queue, which holds `c`. `b` stays on screen, and nothing follows it.
  PopManager.destroy();
  await press('btnOk');
  expect(asked()).toBeNull();
});

test('a question that is closed before it shows makes way for the next', async () => {
  // Both are asked before the window has loaded, so `b` is already waiting when `a` is closed.
  for (const msg of ['a', 'b']) PopManager.showPop(msg);
  windows.closeDlg(DialogName.CommonPop);
  await settle();
  expect(asked()).toBe('b');
});

test('a question whose window did not load makes way for the next, and so does a link without any', async () => {
  errors.throwing = false;
  const path = 'prefab/common/CommonPopUI';
  const source = prefabSources.get(path)!;
  // Fails once: the first call puts the real source back before it throws, so the window for `b`
  // can load.
  prefabSources.set(path, async () => {
    prefabSources.set(path, source);
    throw new Error('no line');
  });
  // A prefab left over from an earlier test would keep the failing source from being asked.
  assets.releaseUnused();
  for (const msg of ['a', 'b', 'c']) PopManager.showPop(msg);
  await settle();
  expect(asked()).toBe('b');
  errors.throwing = true;
  // The link brings no request, so `refresh` closes the window that holds `b`, and the queue moves
  // on to `c`.
  CmdUtils.clickText('open,CommonPop');
  await settle();
  expect(asked()).toBe('c');
  await press('btnOk');
  CmdUtils.clickText('open,CommonPop');
  await settle();
  expect(asked()).toBeNull();
});

test('"don\'t ask again" counts when the box is ticked, until the next entry', async () => {
  // Without the tick, OK remembers nothing, and the same question comes again.
  await ask('a', { check: 'key', notSelected: true });
  await press('btnOk');
  // Ticked, but turned down: only `onSubmit` reads the box, so the key is still not remembered.
  await ask('a', { check: 'key' });
  await press('btnCancel');
  await ask('a', { check: 'key' });
  await press('btnOk');
  // Now the key is known. No window opens and the callback for OK runs at once, which gives the
  // last `a yes`.
  await ask('a', { check: 'key' });
  expect([asked(), answers]).toEqual([null, ['a yes', 'a no', 'a yes', 'a yes']]);
  PopManager.resetPopCheck();
  await ask('a', { check: 'key' });
  expect(asked()).toBe('a');
});

test('names print as written; a long message finds room, and one button stands in the middle', async () => {
  // Looks like markup with a click handler, so it would not print as written if a part of it were
  // left unescaped.
  const name = "<on click='_onRichClick' param='1'>\"</on>";
  await ask(escapeRich(name), { btnNum: 1, okStr: '好' });
  const node = window(DialogName.CommonPop);
  expect([asked(), textsOn(part(node, 'btnOk')), part(node, 'btnCancel').active]).toEqual([
    name,
    ['好'],
    false,
  ]);
  expect(part(node, 'btnOk').toWorld({ x: 0, y: 0 }).x).toBe(960);
  await press('btnOk');
  await ask('长'.repeat(400));
  const { height } = window(DialogName.CommonPop);
  expect(height).toBeGreaterThan(part(window(DialogName.CommonPop), 'txtContent').height + 130);
});

test('a window is all there after a single long frame', async () => {
  await ask('a');
  await press('btnOk');
  // The prefab is loaded since `a`, so this window is there without `settle` and its fade can be
  // watched frame by frame.
  PopManager.showPop('b');
  engine.step(0.01);
  expect(window(DialogName.CommonPop).fade).toBeLessThan(1);
  engine.step(1);
  expect(window(DialogName.CommonPop).fade).toBe(1);
});

test('the emergency pop-up is one, over everything; its answer may bring the next', async () => {
  const top = () => sceneRoot.getChild('Canvas')!.children.at(-1)!;
  const show = (msg: string, params: PopOptions | null = null, okFun: () => void = () => answers.push(msg)) =>
    PopManager.showTopPopupView(msg, okFun, null, params);
  show('a', { title: '断线', btnNum: 1 });
  // Both are asked before the prefab is there. Whichever load ends second finds the node of the
  // first and refreshes it, so one pop-up is left. It shows the default title, since `b` brings
  // none.
  show('b', { btnNum: 1 });
  await settle();
  expect(textsOn(top())).toEqual(['提示', 'b', '确定']);
  // Kept to compare: OK must stand at the same x when `c` brings a second button.
  const place = part(top(), 'btnOk').x;
  show('c', null, () => show('d'));
  await settle();
  expect([textsOn(top()), part(top(), 'btnOk').x]).toEqual([['提示', 'c', '确定', '取消'], place]);
  // The pop-up is destroyed before the callback runs, so `d` must come up on a node of its own.
  click(part(top(), 'btnOk'));
  await settle();
  expect(textsOn(top())[1]).toBe('d');
  click(part(top(), 'btnOk'));
  await settle();
  // Only `d` is noted: `a` and `b` were replaced before anybody clicked, and `c` had its own
  // callback.
  expect([top().name, answers]).toEqual(['UILayer', ['d']]);
});

test('it ends what the player is typing, which would lie over it, and takes the keys', async () => {
  windows.showDlg(DialogName.ChangeNameDlg);
  await settle();
  type(part(window(DialogName.ChangeNameDlg), 'input').getComponent(EditBox)!, '沈');
  expect(input.typing).not.toBeNull();
  PopManager.showTopPopupView('断线');
  await settle();
  expect(input.typing).toBeNull();
  const pressed = vi.fn();
  input.on('keydown', pressed);
  // The pop-up calls `input.bar` when it loads, so a listener outside it does not hear this key.
  key('B');
  click(part(sceneRoot.getChild('Canvas/TopPopup')!, 'btnOk'));
  await settle();
  expect(pressed).not.toHaveBeenCalled();
  // With the pop-up destroyed, the same key gets through again.
  key('B');
  expect(pressed).toHaveBeenCalledOnce();
});

test('rules open and close with the same button, and give way to others', async () => {
  // The second rules arrive while the page is open and replace its text. Asking for the same rules
  // once more, after the loop, closes it.
  for (const rules of ['规则', '别的']) {
    PopManager.showRule(rules, '说明');
    await settle();
    expect(textsOn(window(DialogName.RuleDlg))).toEqual(['说明', rules]);
    step(0.5); // Else the next press is the second half of a double click.
  }
  PopManager.showRule('别的', '说明');
  expect(windows.isOpened(DialogName.RuleDlg)).toBe(false);
});

// ---- help ----

async function help(item: string): Promise<Node> {
  // `ore` has two ways and an offer, `wing` is for higher levels, and `gem` has a description
  // alone. Where no window opens, the result is undefined.
  tables({
    HelpData: `
      id     | showId | minLv | maxLv | getWay1         | getWay2 | shopId | desc
      string | string | int   | int   | array;,         | array;, | string | string
      1      | ore    | 1     | 99    | 打怪,前往;npc,7 | 副本    | s1
      2      | wing   | 70    | 99    | 打怪
      3      | gem    | 1     | 99    |                 |         |        | 宝石`,
  });
  PopManager.showHelp(item);
  await settle();
  return windows.getDialogByName(DialogName.HelpDlg)?.node as Node;
}

// At a price of 10, 35 pays for three, and a limit of 2 cuts that to two. 500 would pay for 50,
// but `maxBuyCount` stops at 10. Without money the count still stays at 1.
test.each<[money: number, limit: string, most: number]>([
  [35, '2', 2],
  [35, '-1', 3],
  [500, '-1', 10],
  [0, '-1', 1],
])('with %d and a limit of %s up to %d can be bought', async (money, limit, most) => {
  GlobalData.setPlayerValue(NET_ATT.attr_money, money);
  tables({
    ShopData: `
      + itemCount            | int | 1
      + moneyType            | int | 1
      + currPrice            | int | 10
      + maxBuyCount          | int | 10
      + lifeMaxCount         | int | -1
      + serverLimitMaxCount  | int | -1
      shopId | itemId | personLimitMaxCount
      string | string | string
      s1     | ore    | ${limit}`,
  });
  const dialog = await help('ore');
  const stepper = part(dialog, 'NumberStepper').getComponent(NumberStepper)!;
  // Above every limit in the table, so the value read back is the most that can be bought.
  stepper.value = 99;
  expect(stepper.value).toBe(most);
  expect(textsOn(part(dialog, 'price'))).toEqual([String(10 * most)]);

  const bought: unknown[] = [];
  let answer = (_reply: unknown, _code: number) => {};
  // Catches the message and holds its callback, so that the reply comes when the test gives it,
  // after both clicks.
  const send = vi.spyOn(NetClient, 'sendMsgCallBack').mockImplementation((id, request, fn) => {
    bought.push(id, request);
    answer = fn as typeof answer;
  });
  // A double click buys once.
  click(part(dialog, 'btn_buy'));
  step(0.1);
  click(part(dialog, 'btn_buy'));
  send.mockRestore();
  // The window still shows the offer that was bought, so the reply closes it.
  answer('left', 0);
  expect(bought).toEqual([MsgId.C2S_319, { intValue: most, strValue: 's1' }]);
  expect(windows.isOpened(DialogName.HelpDlg)).toBe(false);
});

test('a way to an item is gone by a click; help for other levels, or for nothing, stays away', async () => {
  const dialog = await help('ore');
  const rows = part(part(dialog, 'listWay'), 'content').children;
  expect(rows.map((row) => textsOn(row))).toEqual([['打怪', '前往'], ['副本']]);
  const went: unknown[] = [];
  // Put back right after the click, because `commands` is shared with other tests.
  const npc = commands.get('npc')!;
  commands.set('npc', (id) => went.push(id));
  // `副本` has no command, so this click leaves the window open. The other row runs `npc` with `7`
  // and closes it.
  click(rows[1]!);
  expect(windows.isOpened(DialogName.HelpDlg)).toBe(true);
  click(rows[0]!);
  commands.set('npc', npc);
  expect([went, windows.isOpened(DialogName.HelpDlg)]).toEqual([['7'], false]);
  // At level 60 `wing` comes too early, and no row is for `x`.
  expect([await help('wing'), await help('x')]).toEqual([undefined, undefined]);
  expect(textsOn(part(await help('gem'), 'box_show'))).toContain('宝石');
});

test('recharging is offered only where it is open', async () => {
  PopManager.showErrorHelp('recharge');
  await settle();
  expect(asked()).toBeNull();
  // Holds for one call. The attempt above ran the real check, which found recharging closed.
  vi.spyOn(SysOpenManager, 'isOpenRecharge').mockReturnValueOnce(true);
  PopManager.showErrorHelp('recharge');
  await settle();
  expect(asked()).toBe('钻石不足，是否前往获得？');
});
