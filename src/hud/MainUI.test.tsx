/*
 * Runs the main interface on the headless engine. News goes in through LayerManager by `ask` and
 * `remove`, and `bubble` and `text` read the result from the interface that stands, so the way
 * between them is tested too. Tweens advance by `step`, which lets a test stop in the middle of a
 * flight.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { ShortcutBtnType } from '../data/const/messages';
import { GlobalConfig } from '../data/player/GlobalConfig';
import { GlobalData } from '../data/player/GlobalData';
import { engine, Label, type Node } from '../engine';
import { click, step } from '../engine/headless';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { TimeManager } from '../kit/TimeManager';
import { PlatformManager } from '../platform/PlatformManager';
import { open, startWindows } from '../ui/headless';
import { LayerManager } from '../ui/LayerManager';
import { MainUI } from './MainUI';

const { Mail, HBRecycle } = ShortcutBtnType;
const ask = (type: ShortcutBtnType, count = 0, cb = () => {}, stays = false) =>
  LayerManager.instance.addTipsByShortcutBtn(type, cb, '', count, stays);
const remove = (type: ShortcutBtnType) => LayerManager.instance.removeTipsShortcutBtn(type);
const bubble = (type: ShortcutBtnType): Node | undefined => MainUI.instance!.shortcutNodeMap.get(type);
const text = (type: ShortcutBtnType, part: string) => bubble(type)!.getChild(part, Label)!.string;

// The edition flags sit on a shared object and outlast a test, so each test starts again from the
// mouse edition.
beforeEach(async () => {
  Object.assign(PlatformManager, { isMobileGame: false, isTenvarGame: false });
  GlobalData.startLogin();
  startWindows();
});

test.for([
  ['MainUI', {}, 'MainRightActiveIconUI'],
  ['MainUI_M', { isMobileGame: true }, 'MainActivityArea'],
  ['MainUI_S', { isMobileGame: true, isTenvarGame: true }, 'MainActivityArea'],
] as const)(
  '%s stands where other windows look for it, and says once that it does',
  async ([name, edition, area]) => {
    Object.assign(PlatformManager, edition);
    const begun = vi.fn();
    // Has to listen before the window opens, as the event is sent from its `start`.
    EventCenter.instance.once(EventType.CLIENT_INIT_OVER, begun);
    await open('MainUI');
    const canvas = LayerManager.instance.node.parent!;
    expect(canvas.getChild(`UILayer/BottomLayer/${name}/${area}/topBtnBox/btnbox_1`)).not.toBeNull();
    expect(begun).toHaveBeenCalledOnce();
  },
);

test('news of one kind share a bubble, whose click answers the last of them', async () => {
  await open('MainUI');
  const [first, second] = [vi.fn(), vi.fn()];
  ask(Mail, 1, first);
  // A count of 1 is not written.
  expect([text(Mail, 'label'), text(Mail, 'count')]).toEqual(['邮', '']);
  ask(Mail, 3);
  ask(Mail, 1, second);
  // The counts came as 1, 3, 1. A bubble that stands rewrites its number only for counts above 1,
  // so the 3 remains although the last callback has replaced the others.
  expect(text(Mail, 'count')).toBe('3');
  step();
  click(bubble(Mail)!);
  expect([first.mock.calls.length, second.mock.calls.length]).toEqual([0, 1]);
  expect(bubble(Mail)).toBeUndefined();

  // With `stays` set, the click answers but leaves the bubble.
  ask(Mail, 0, first, true);
  step();
  click(bubble(Mail)!);
  expect(bubble(Mail)).toBeDefined();
});

test('the red packet flies in, unless it is not wanted any more or nobody looks', async () => {
  await open('MainUI');
  ask(HBRecycle);
  // The flight takes 0.5 seconds: at 0.3 there is no bubble yet, at 0.6 it has landed.
  step(0.3);
  expect(bubble(HBRecycle)).toBeUndefined();
  step(0.3);
  expect(text(HBRecycle, 'label')).toBe('');
  remove(HBRecycle);

  ask(HBRecycle);
  step(0.3);
  // Taken back in mid-flight; the second that follows would be long enough to land if the tween
  // still ran.
  remove(HBRecycle);
  step(1);
  expect(bubble(HBRecycle)).toBeUndefined();

  GlobalConfig.isInBackground = true;
  // The flag matters only at the moment of asking: the bubble is added at once, without a flight.
  ask(HBRecycle);
  GlobalConfig.isInBackground = false;
  expect(bubble(HBRecycle)).toBeDefined();
});

test('game masters see a clock, which ends with the interface', async () => {
  // Set before opening, because the clock is started while the interface loads, and only for a
  // value above 0.
  GlobalData.playerData.gm = 1;
  // Taken before the clock adds its timer, so the same count at the end proves that the timer is
  // gone.
  const before = TimeManager.count;
  const { node } = await open('MainUI');
  TimeManager.instance.onFrame(1);
  expect(node.getChild('txt_time', Label)!.string).toMatch(/^\d{4}年.*开服第\d+天$/);
  node.destroy();
  step();
  expect(TimeManager.count).toBe(before);
  expect(MainUI.instance).toBeNull();
});

test('while nothing happens nothing is written', async () => {
  await open('MainUI');
  // Lets what opening sets in motion settle before the recording begins.
  step(1);
  const written: string[] = [];
  engine.view = {
    draw: (changed) => written.push(...changed.map(String)),
    release: () => {},
  };
  // Two seconds of frames, in which no node may be reported as changed.
  for (let frame = 0; frame < 120; frame++) step(1 / 60);
  engine.view = null;
  expect(written).toEqual([]);
});
