import { beforeEach, expect, test, vi } from 'vitest';
import { Align, errors, host, prefabSources } from '../engine';
import { click, press, settle, step } from '../engine/headless';
import { EventCenter } from '../kit/EventCenter';
import { EventProxy } from '../kit/EventProxy';
import { EventType } from '../kit/EventType';
import { fillRoom } from '../kit/rooms';
import { PlatformManager } from '../platform/PlatformManager';
import { BaseDialog } from './BaseDialog';
import { open, startWindows } from './headless';
import type { LayerManager } from './LayerManager';
import { DialogLayer, DialogState, MuteGroup } from './windowConst';

const log: string[] = [];
/**
 * Empties the log as it reads it, so an expectation sees only what has happened since the previous
 * call.
 */
const taken = () => log.splice(0).join(', ');

/** Writes down what the registry asks of it. */
class Probe extends BaseDialog {
  override onLoad() {
    super.onLoad();
    // The name is already there: the registry sets `dlgName` before it hangs the node into a
    // layer.
    log.push(`load ${this.dlgName}`);
  }
  override refresh(params: { close?: boolean; text?: string } | null) {
    log.push(`refresh ${params?.text ?? '-'}`);
    // Lets a window close itself in the middle of being opened, while the registry is still inside
    // `#open`.
    if (params?.close) this.onClickCloseBtn();
  }
  override preClose() {
    log.push('preClose');
  }
  override dispose() {
    log.push('dispose');
  }
}

const AtTheEdge = () => (
  <node width={400} height={300}>
    <Align left={14} />
    <Probe />
  </node>
);

type Flags = Partial<Pick<Probe, 'needDispose' | 'canEsc' | 'mapChange2Close' | 'muteGroup' | 'level'>>;
/**
 * Returns a component, not a node, because the registry instantiates the prefab again after a
 * window was destroyed.
 */
const Dialog = (flags: Flags) => () => (
  <node width={400} height={300}>
    <Probe {...flags} />
    <node name="btnClose" x={180} y={130} width={40} height={40} />
  </node>
);
const pop = { level: DialogLayer.PopDlg };

let layers: LayerManager;
beforeEach(() => {
  PlatformManager.isMobileGame = false;
  fillRoom('systems', { checkIsOpen: () => true });
  log.length = 0;
  layers = startWindows({
    'chat/ChatDlg': Dialog({}),
    'vip/VipDlg': Dialog({ needDispose: false }),
    'bag/BagDlg': Dialog({ muteGroup: MuteGroup.Bag, mapChange2Close: true, needDispose: false }),
    'bag/StorageDlg': Dialog({ muteGroup: MuteGroup.Bag, needDispose: false }),
    'common/CommonPopUI': Dialog(pop),
    'pop/HelpDlgUI': Dialog({ ...pop, needDispose: false }),
    'common/RuleDlgUI': Dialog({ ...pop, canEsc: false, mapChange2Close: true }),
    'target/TargetUI': Dialog({ level: DialogLayer.Bottom }),
    'welcome/WelcomeDlgUI': Dialog({}),
    'gm/GmDlg': () => <node />,
    'skill/SkillEditorUI': () => {
      // Fails while the prefab is being loaded, unlike `GmDlg` above, which loads but carries no
      // dialog. The two end in different branches of `#load`.
      throw new Error('the line is down');
    },
  });
  const proxy = EventProxy.create(layers.node);
  proxy.addEvent(EventType.OPEN_DIALOG, (name: string) => log.push(`open ${name}`));
  proxy.addEvent(EventType.CLOSE_DIALOG, (name: string) => log.push(`close ${name}`));
});
const state = (name: string) => layers.getDlgInfo(name)!.state;

test('a window is loaded, refreshed, announced, and destroyed when it closes', async () => {
  layers.showDlg<string>('ChatDlg', { text: 'a' });
  // Ignored, parameters included: while the window is loading, `showDlg` returns before it touches
  // `openParams`.
  layers.showDlg<string>('ChatDlg', { text: 'lost' });
  // A loading window counts as opened, but enters `dlgList` only once its node exists.
  expect([layers.isOpened('ChatDlg'), layers.getDialogByName('ChatDlg')]).toEqual([true, null]);
  await settle();
  expect(taken()).toBe('load ChatDlg, refresh a, open ChatDlg');
  const { node } = layers.getDialogByName('ChatDlg')!;
  expect([node.parent, node.scale]).toEqual([layers.CenterLayer, 0.9]);
  layers.showDlg<string>('ChatDlg', { text: 'b' });
  expect(taken()).toBe('refresh b, open ChatDlg');
  click(node.getChild('btnClose')!);
  expect([taken(), node._valid, state('ChatDlg')]).toEqual([
    'preClose, dispose, close ChatDlg',
    false,
    DialogState.Init,
  ]);
  // Closing a closed window stops at the check of its state, so no hook runs a second time.
  layers.closeDlg('ChatDlg');
  expect(taken()).toBe('');
});

test('a kept window comes back as it was, also when its own first steps had closed it', async () => {
  const dialog = await open('VipDlg');
  // The same parameters as those it was opened with, so the button closes the window instead of
  // refreshing it.
  layers.showOrHideDlg('VipDlg');
  expect([taken(), dialog.node.active]).toEqual([
    'load VipDlg, refresh -, open VipDlg, preClose, close VipDlg',
    false,
  ]);
  // `refresh` closes the window before `show` is reached, hence no "open VipDlg" in the log. Nor
  // is there a "load", since the kept node is used again.
  layers.showDlg<string>('VipDlg', { close: true });
  expect([taken(), dialog.node.active, layers.dlgList.size]).toEqual([
    'refresh -, preClose, close VipDlg',
    false,
    0,
  ]);
  // Without this pause the next press would still count as the second half of a double click that
  // began with the `showOrHideDlg` above.
  step(0.5);
  // A double click opens it as well.
  for (let i = 0; i < 2; i++) layers.showOrHideDlg('VipDlg');
  expect([taken(), layers.getDialogByName('VipDlg')]).toEqual(['refresh -, open VipDlg', dialog]);
});

test('what hangs at the edge of the screen does not lie under the camera of a phone', async () => {
  // The margin of 14 is added to the inset of 40, which gives the 54 expected below.
  vi.spyOn(host, 'safeArea').mockReturnValue({ left: 40, right: 7 });
  prefabSources.set('prefab/chat/ChatDlg', async () => ({ default: AtTheEdge }));
  const { node } = await open('ChatDlg');
  expect(node.getBoundingBoxToWorld().x).toBeCloseTo(54);
});

test('the world goes dark behind windows, not behind small panels or what fills the screen', async () => {
  const dim = layers.node.getChild('dim')!;
  const sized = async (name: string, width: number, height: number) => {
    const { node } = await open(name);
    node.setSize(width, height);
    // `setSize` alone does not make the registry reckon the shadow again; showing the open window
    // once more does.
    layers.showDlg(name);
    return dim.active;
  };
  // 290 is less than the 480 from which on something counts as a window, whatever its height.
  expect(await sized('VipDlg', 290, 700)).toBe(false);
  expect(await sized('WelcomeDlg', 1920, 910)).toBe(false);
  expect(await sized('ChatDlg', 600, 730)).toBe(true);
  expect(await sized('BagDlg', 600, 730)).toBe(true);
  // `BagDlg` is still open and keeps the world dark. After it only the small panel and the
  // full-screen window remain, and neither asks for shadow.
  layers.closeDlg('ChatDlg');
  expect(dim.active).toBe(true);
  layers.closeDlg('BagDlg');
  expect(dim.active).toBe(false);
});

test('what is closed while it loads stays away, and what cannot load may be tried again', async () => {
  const told = vi.spyOn(console, 'error').mockReturnValue();
  const said: string[] = [];
  fillRoom('messages', { showErrorText: (text) => said.push(text) });
  layers.showDlg('ChatDlg');
  // Puts the state back to Init, by which the load callback later sees that nobody wants the
  // window any more.
  layers.closeDlg('ChatDlg');
  // `constructor` is a property of every plain object, so a lookup in one would find something;
  // here it must count as unknown.
  for (const name of ['SkillEditorUI', 'GmDlg', 'constructor']) layers.showDlg(name);
  await settle();
  expect([
    taken(),
    layers.isOpened('ChatDlg'),
    layers.isOpened('SkillEditorUI'),
    layers.isOpened('GmDlg'),
  ]).toEqual(['', false, false, false]);
  // The unknown name comes first because it is reported at once, the others only when their
  // loading ends.
  expect(told.mock.calls.map((words) => words.join(' '))).toEqual([
    '没有此对话框信息 constructor',
    expect.stringContaining('cannot load "prefab/skill/SkillEditorUI": the line is down'),
    'window "SkillEditorUI" does not open: the line is down',
    '没有挂dialog GmDlg',
  ]);
  // Only the failed download is told to the player; a prefab without a dialog goes to the console
  // alone.
  expect(said).toEqual([expect.stringContaining('加载失败')]);
  told.mockRestore();
  await open('ChatDlg');
});

test('the rules may refuse a window', async () => {
  fillRoom('systems', { checkIsOpen: (name, params) => name !== 'ChatDlg' || params === 1 });
  layers.showDlg('ChatDlg');
  // The refusal comes before the state changes, so a later call starts afresh.
  expect(state('ChatDlg')).toBe(DialogState.Init);
  await open('ChatDlg', 1);
});

test('of one group only the last window is open', async () => {
  await open('BagDlg');
  await open('ChatDlg');
  await open('StorageDlg');
  expect([...layers.dlgList.keys()]).toEqual(['ChatDlg', 'StorageDlg']);
});

test('a window may open others, and itself again, in any of its steps', async () => {
  const vip = await open('VipDlg');
  // At this point the state is ToClose, so `showDlg` defers itself; opened at once, the window
  // would be hidden again by the rest of its closing.
  vip.preClose = () => layers.showDlg('VipDlg');
  layers.closeDlg('VipDlg');
  vip.preClose = () => {};
  step();
  expect([...layers.dlgList.keys()]).toEqual(['VipDlg']);
  await open('BagDlg');
  const storage = await open('StorageDlg');
  layers.closeDlg('StorageDlg');
  // Opening `BagDlg` closes its rival `StorageDlg`, whose own `#open` is still running and has to
  // stop there. Both nodes are kept, so all of it happens without loading.
  storage.refresh = () => layers.showDlg('BagDlg');
  layers.showDlg('StorageDlg');
  expect([...layers.dlgList.keys()]).toEqual(['VipDlg', 'BagDlg']);
});

test('the cover lies right below the topmost pop-up, whatever closes in whatever order', async () => {
  const below = () => {
    if (!layers.lockNode.active) return 'away';
    // The cover must have a direct neighbour above it; a hidden window in between would show up
    // here by its name.
    const above = layers.TopLayer.children[layers.lockNode.siblingIndex + 1]!;
    return above.getComponent(BaseDialog)!.dlgName;
  };
  // A kept one stays in the layer, hidden.
  await open('HelpDlg');
  layers.closeDlg('HelpDlg');
  expect(below()).toBe('away');
  // With the hidden `HelpDlg` at 1 and `CommonPop` new at 2, the cover moves from 0 to 1: taking
  // it out shifts the others down by one, so it ends right below `CommonPop`.
  for (const name of ['CommonPop', 'HelpDlg', 'RuleDlg']) {
    await open(name);
    expect(below()).toBe(name);
  }
  layers.closeDlg('HelpDlg');
  expect(below()).toBe('RuleDlg');
  layers.showDlg('CommonPop');
  expect(below()).toBe('CommonPop');
  layers.closeDlg('CommonPop');
  expect(below()).toBe('RuleDlg');
  layers.closeDlg('RuleDlg');
  expect(below()).toBe('away');
});

test('what a pop-up leads to stands above it, and among the others when that has gone', async () => {
  const question = await open('CommonPop');
  const vip = await open('VipDlg');
  // A pop-up is open, but the last press was not on its layer, so the window stays in the centre.
  expect(layers.CenterLayer.children).toEqual([vip.node]);
  click(question.node);
  const chat = await open('ChatDlg');
  expect(layers.TopLayer.children).toEqual([question.node, layers.lockNode, chat.node]);
  click(chat.node.getChild('btnClose')!);
  expect([layers.isOpened('ChatDlg'), layers.isOpened('CommonPop')]).toEqual([false, true]);
  click(question.node);
  const again = await open('ChatDlg');
  // With the last pop-up gone, `ChatDlg` moves down to the centre layer and lands above the window
  // already there.
  layers.closeDlg('CommonPop');
  expect([layers.lockNode.active, layers.CenterLayer.children]).toEqual([false, [vip.node, again.node]]);
});

test('ESC closes the topmost pop-up or nothing, without one the topmost window', async () => {
  for (const name of ['ChatDlg', 'BagDlg', 'TargetHeadDlg', 'RuleDlg', 'CommonPop']) await open(name);
  const left = () => {
    layers.closeDlgByESC();
    return [...layers.dlgList.keys()].join(' ');
  };
  expect(left()).toBe('ChatDlg BagDlg TargetHeadDlg RuleDlg');
  // `RuleDlg` has `canEsc` false: it stays, and also shields the windows below it.
  expect(left()).toBe('ChatDlg BagDlg TargetHeadDlg RuleDlg');
  layers.closeDlg('RuleDlg');
  expect(left()).toBe('ChatDlg TargetHeadDlg');
  // The first call closes `ChatDlg`; the second finds nothing, as ESC does not look at the bottom
  // layer.
  expect([left(), left()]).toEqual(['TargetHeadDlg', 'TargetHeadDlg']);
});

test('what nobody has asked for waits until the last window has closed', async () => {
  for (const name of ['CommonPop', 'RuleDlg']) await open(name);
  const offer = () => log.push('offered');
  layers.whenFree(offer);
  // The same function again: the waiting ones are a set, so it runs once.
  layers.whenFree(offer);
  log.length = 0;
  layers.closeDlg('RuleDlg');
  // The waiting calls are looked at in a deferred step after a closing; `CommonPop` still holds
  // them back here.
  step();
  expect(log).not.toContain('offered');
  layers.closeDlg('CommonPop');
  step();
  expect(log.filter((line) => line === 'offered')).toHaveLength(1);
});

test('a new map closes the windows that belong to the old one', async () => {
  for (const name of ['ChatDlg', 'BagDlg', 'RuleDlg']) await open(name);
  // The two ids must differ, as entering the same map again closes nothing.
  EventCenter.instance.emit(EventType.MAP_ENTER, '1', '2');
  expect([...layers.dlgList.keys()]).toEqual(['ChatDlg']);
});

test('a press brings a window to the front before its parts hear of it', async () => {
  const chat = await open('ChatDlg');
  const vip = await open('VipDlg');
  // Both windows open in the middle; moved aside, the upper one no longer catches the press meant
  // for `chat`.
  vip.node.setPosition(500, 0);
  const order: number[] = [];
  chat.node.getChild('btnClose')!.on('touchstart', () => order.push(chat.node.siblingIndex));
  click(chat.node.getChild('btnClose')!);
  // Index 1 is the front of the two. A 0 would mean that the button heard the press before its
  // window was raised.
  expect(order).toEqual([1]);
});

test('a press on a window hides no smaller one that lies on it', async () => {
  const chat = await open('ChatDlg');
  const vip = await open('VipDlg');
  // Now it reaches only 150 to the right, while the button of `chat` begins at 160, so the press
  // goes past it although it lies on top.
  vip.node.setSize(300, 200);
  press(chat.node.getChild('btnClose')!);
  expect([chat, vip].map(({ node }) => node.siblingIndex)).toEqual([0, 1]);
});

test('a window that fails in its hooks still opens and closes', async () => {
  const failed: string[] = [];
  // Mistakes are collected instead of thrown, so the registry can be watched carrying on after
  // them.
  Object.assign(errors, { throwing: false, log: (text: string) => failed.push(text) });
  const dialog = await open('ChatDlg');
  // Replaced only after the first opening. `refresh` then fails once in `showDlg`, `preClose` and
  // `closed` once each in `closeDlg`, which makes three.
  dialog.refresh =
    dialog.preClose =
    dialog.closed =
      () => {
        throw new Error('oops');
      };
  layers.showDlg('ChatDlg');
  layers.closeDlg('ChatDlg');
  errors.throwing = true;
  expect([state('ChatDlg'), dialog.node._valid, failed.length]).toEqual([DialogState.Init, false, 3]);
});

test('on the phone windows keep their own scale; bubbles come only for closed windows', async () => {
  PlatformManager.isMobileGame = true;
  layers = startWindows();
  expect((await open('ChatDlg')).node.scale).toBe(1);
  const bubbles: unknown[] = [];
  EventProxy.create(layers.node).addEvent(EventType.SHORTCUT_UPDATE, (...args) => bubbles.push(args));
  const cb = () => {};
  layers.addTipsByShortcutBtn('邮', cb, 'ChatDlg');
  // The negative count comes out as 0. The line before sends nothing, because `ChatDlg` is open.
  layers.addTipsByShortcutBtn('邮', cb, 'MailDlg', -3);
  expect(bubbles).toEqual([[1, { type: '邮', cb, count: 0, noClickDel: false, window: 'MailDlg' }]]);
});

test('new players are greeted, all others go straight on with their main task', async () => {
  let begun = 0;
  fillRoom('tasks', { getMainTask: () => ({ id: 'TZ001' }), startPlay: () => void begun++ });
  // The first task alone does not make a player new; `isOpenRecharge` has to agree.
  layers.showWelcome();
  expect([begun, layers.isOpened('WelcomeDlg')]).toEqual([1, false]);
  fillRoom('systems', { isOpenRecharge: () => true });
  layers.showWelcome();
  await settle();
  expect([begun, layers.dlgList.has('WelcomeDlg')]).toEqual([1, true]);
  // A refused welcome window must not keep the player out: `showDlg` calls its fallback, which
  // enters the game.
  fillRoom('systems', { checkIsOpen: () => false });
  layers.showWelcome();
  expect(begun).toBe(2);
});
