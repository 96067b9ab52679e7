/*
 * Tests the guides through windows that are really opened, closed and pressed in the headless
 * engine. Each test starts from fresh windows and tables with GuideManager listening, so a guide
 * comes from opening a window or from a direct call. `step` lets time pass, which matters because
 * guides follow their targets frame by frame and look only now and then whether something covers
 * them.
 */
import { beforeEach, expect, test } from 'vitest';
import { GuideSign } from '../../resources/pieces/guide';
import { tables } from '../../tests/tables';
import { GlobalData } from '../data/player/GlobalData';
import { Button, instantiate, isValid, Mask, type Node, Prefab, screen } from '../engine';
import { click, step } from '../engine/headless';
import { BaseDialog } from '../ui/BaseDialog';
import { open, part, startWindows, textsOn } from '../ui/headless';
import { LayerManager } from '../ui/LayerManager';
import { GuideComp } from './GuideComp';
import { GuideManager } from './GuideManager';

const window = (name: string) => () => (
  <node name={name} width={200} height={200}>
    <BaseDialog />
    <Mask />
    <node name="btnUse" width={80} height={40}>
      <Button />
    </node>
  </node>
);

beforeEach(() => {
  GuideManager.destroy();
  startWindows({ 'bag/BagDlg': window('Bag'), 'bag/StorageDlg': window('Storage') });
  instantiate(new Prefab('guide', GuideSign)).parent = LayerManager.instance.node;
  // The map is static and would carry the guides of one test into the next.
  GuideComp.guideNodes.clear();
  GlobalData.startLogin();
  const target = 'UILayer/CenterLayer/Bag;btnUse';
  tables({
    GuideData: `id | trigger | minLv | maxLv | checkGroup | doThing
string | array;, | number | number | array;|, | array;,
a | 2,BagDlg | | | 2,T1#1;5,StorageDlg#2 | 1,first
b | 2,BagDlg | 50 | | | 1,never
c | 2,StorageDlg | | | | 1,store`,
    GuideArrowData: `id | groupid | node | parentNode | arrowtype | dir | desc | nextId | txtoffset
string | string | array; | string | number | number | string | string | numbers;
offer | o | ${target} | UILayer/TopLayer | 1 | 1 | | | 0;-20
first | g | ${target} | UILayer/TopLayer | 0 | 1 | 点这里 | second
second | g | ${target} | UILayer/CenterLayer | 0 | 1 | |
never | h | ${target} | UILayer/TopLayer | 0 | 1 | |
store | s | ${target} | UILayer/TopLayer | 0 | 1 | |`,
  });
  GuideManager.init();
});

const guide = (): Node | undefined => GuideComp.guideNodes.get('g');

test('a window that opens brings its guide, which leads on when its target is pressed', async () => {
  const bag = await open('BagDlg');
  step();
  // Row `b` is triggered by the same window but asks for level 50, so its group `h` must not
  // appear.
  expect([...GuideComp.guideNodes.keys()]).toEqual(['g']);
  expect(textsOn(guide()!)).toEqual(['点这里']);
  expect(Math.round(guide()!.x)).toBe(Math.round(part(bag.node, 'btnUse').x));

  // Another window lies over the target.
  await open('StorageDlg');
  // This button has the same name as the target but belongs to the window above, so the press must
  // not lead on.
  click(part(LayerManager.instance.getDialogByName('StorageDlg')!.node, 'btnUse'));
  expect(textsOn(guide()!)).toEqual(['点这里']);
  // A covered guide is not switched off but moved to x = 100000, so its place tells whether it can
  // be seen.
  const isSeen = () => Math.abs(guide()!.x) < 1000;
  step(0.4);
  expect(isSeen()).toBe(false);
  LayerManager.instance.closeDlg('StorageDlg');
  step(0.4);
  expect(isSeen()).toBe(true);
  // Scrolled away, it would point at whatever stands beside the list.
  part(bag.node, 'btnUse').y = 150;
  // The number of windows has not changed, so the cover is looked up again only after 1000
  // milliseconds; 1.1 seconds is just enough.
  step(1.1);
  expect(isSeen()).toBe(false);
  part(bag.node, 'btnUse').y = 0;
  step(1.4);
  expect(isSeen()).toBe(true);

  click(part(bag.node, 'btnUse'));
  // `second` has no words, and its row puts it in another layer, so the same node has to move
  // there.
  expect(textsOn(guide()!)).toEqual([]);
  expect(guide()!.parent!.name).toBe('CenterLayer');
  // Guides are looked up by group, and `first` and `second` share `g`, so asking for `first` still
  // finds it.
  expect(GuideManager.checkGuideIsShow('first')).toBe(true);
  click(part(bag.node, 'btnUse'));
  // `second` names no next step, so the press on its target ends the guide.
  expect(isValid(guide())).toBe(false);
  expect(GuideManager.checkGuideIsShow('first')).toBe(false);
});

test('what is said of a window ends with it, also when it points at another one', async () => {
  await open('BagDlg');
  await open('StorageDlg');
  // `store` points into the bag but was brought by the storage window, and closing that one must
  // leave `first` alone.
  expect(GuideManager.checkGuideIsShow('store')).toBe(true);
  LayerManager.instance.closeDlg('StorageDlg');
  expect(GuideManager.checkGuideIsShow('store')).toBe(false);
  expect(GuideManager.checkGuideIsShow('first')).toBe(true);
});

test('what stands beside a button at the edge of the screen stays on the screen', async () => {
  const bag = await open('BagDlg');
  step();
  bag.node.x += screen.halfWidth - 250;
  const right = () => {
    const { x, width } = part(guide()!, 'contentNode').getBoundingBoxToWorld();
    return x + width;
  };
  // The arrow swings, so a single frame could miss its furthest point; the limit has to hold in
  // each of the 80.
  for (let frames = 0; frames < 80; frames++) {
    step();
    expect(right()).toBeLessThanOrEqual(screen.width);
  }
});

test('the countdown of an offer goes on while what it points at is hidden, and ends with the offer', async () => {
  const target = part((await open('BagDlg')).node, 'btnUse');
  GuideManager.showGuide('offer', 60_000);
  step();
  target.active = false;
  step(40);
  target.active = true;
  step(10);
  expect(GuideManager.checkGuideIsShow('offer')).toBe(true);
  // 40 hidden seconds and 10 visible ones leave the 60 unfinished; 11 more pass them. Had the
  // countdown paused while hidden, only some 21 would be over by now.
  step(11);
  step();
  expect(GuideManager.checkGuideIsShow('offer')).toBe(false);
});
