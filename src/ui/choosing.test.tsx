/** What players choose with, as the theme builds it. */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { Chests, Grid, Groups, Pages, Popup, Scroll, Select, Txt, Window } from '#theme';
import { instantiate, type Node, Prefab, ProgressBar, screen, Text } from '../engine';
import { click, startHeadless, step } from '../engine/headless';
import type { JSX } from '../engine/jsx/jsx-runtime';
import { PlatformManager } from '../platform/PlatformManager';
import { ChestBar } from './ChestBar';
import { DropDown } from './DropDown';
import { GroupList } from './GroupList';
import { part, textsOn } from './headless';
import { Pager } from './Pager';

let canvas: Node;
/**
 * Callbacks of the controls under test write here, and each test reads it through `taken`.
 */
const log: unknown[] = [];
/**
 * Hands out the entries and empties the log in one go, so an expectation sees only what came since
 * the last call. An empty array therefore proves that no callback ran in between.
 */
const taken = () => log.splice(0);
// Every test gets its own canvas of 1334 × 750, a size that the expected numbers of the phone test
// depend on.
beforeEach(() => {
  canvas = startHeadless({ width: 1334, height: 750 });
  // The array is shared and constant, so it is emptied in place; a test that failed halfway may
  // have left entries.
  log.length = 0;
});
afterEach(() => {
  // The flag is static and outlives a test. Left on, it would enlarge the windows of whatever test
  // comes next.
  PlatformManager.isMobileGame = false;
});

/**
 * Puts the content on the canvas as a prefab and runs one step, so that callers can measure and
 * click at once.
 */
function show(content: () => JSX.Element): Node {
  const node = instantiate(new Prefab('test', content));
  node.parent = canvas;
  step();
  return node;
}
/** The topmost text that reads so. */
const word = (text: string) =>
  canvas
    .findBelow(Text)
    .filter(({ node, string }) => node.activeInTree && string === text)
    .at(-1)!.node;

// The window has half size and the drop-down sits in a scroll area only 40 high, so the open list
// must neither be cut off there nor lose the window's scale.
test('a drop-down opens over its whole window, at its own size, and closes with any press', () => {
  const window = show(() => (
    <Window width={600} height={500} scale={0.5}>
      <Scroll left={20} top={80} width={200} height={40}>
        <Select options={['全部', '战士', '法师']} />
      </Scroll>
      <Txt text="后面" left={60} top={150} />
    </Window>
  ));
  const drop = window.findBelow(DropDown)[0]!;
  drop.onSelect = (index) => log.push(index);
  click(drop.node);
  step();
  const option = word('法师');
  // Measured on the canvas: 12 is 24 of the window's own units at scale 0.5.
  expect(option.getBoundingBoxToWorld().height).toBeCloseTo(12);
  click(option);
  step();
  // Options count from 0, so the third one reports 2, and the closed control shows its text.
  expect([taken(), textsOn(drop.node)]).toEqual([[2], ['法师']]);

  click(drop.node);
  step();
  // A press in the corner of the canvas, off the list. It closes the list without a report, and
  // the earlier choice still stands.
  click({ x: 5, y: 5 });
  step();
  expect([taken(), textsOn(canvas)]).toEqual([[], ['法师', '后面']]);

  // Its window may close while it is open.
  click(drop.node);
  // No step lies between opening and destroying; the list must go with its window and leave no
  // text behind.
  window.destroy();
  step();
  expect(textsOn(canvas)).toEqual([]);
});

// Opening the second group closes the first, so only one group's rows are listed at a time.
test('of the groups one is open; what is chosen stays chosen while it is closed', () => {
  const list = show(() => <Groups height={400} />).getComponent(GroupList)!;
  list.renderCallback = (node, text) => {
    node.findBelow(Text)[0]!.string = text;
  };
  list.onSelect = (row) => log.push(row);
  const groups = [
    { title: '武器', rows: ['剑', '杖'] },
    { title: '防具', rows: ['盔'] },
  ];
  list.setData(groups);
  step();
  click(word('武器'));
  step();
  click(word('杖'));
  click(word('防具'));
  step();
  expect([taken(), textsOn(list.node)]).toEqual([['杖'], ['武器', '防具', '盔']]);
  click(word('武器'));
  // The same data comes again while a group is open. The group stays open, the chosen row keeps
  // its mark, and `onSelect` is not called a second time.
  list.setData(groups);
  step();
  const chosen = () => part(word('杖').parent!, 'selectedFlag').active;
  expect([textsOn(list.node), chosen(), taken()]).toEqual([['武器', '剑', '杖', '防具'], true, []]);
  // A press on the title of the open group closes it and leaves just the titles.
  click(word('武器'));
  step();
  expect(textsOn(list.node)).toEqual(['武器', '防具']);
});

test('pages end at the first and the last, also when there are fewer than before', () => {
  const pager = show(() => <Pages />).getComponent(Pager)!;
  pager.onTurn = (page) => log.push(page);
  pager.pages = 3;
  const turn = (name: string) => click(part(pager.node, name));
  turn('btnPrev');
  // Of the four presses two turn the page, to 2 and 3, and the other two meet the end. The press
  // on `btnPrev` before them reports nothing either, as the pager starts at page 1.
  for (let i = 0; i < 4; i++) turn('btnNext');
  expect([taken(), textsOn(pager.node)]).toEqual([[2, 3], ['3/3']]);
  // The pager stood on page 3 and falls back to 2 without a report. That is why `btnNext` does
  // nothing and `btnPrev` reports 1; had it still been on 3, the report would be 2.
  pager.pages = 2;
  turn('btnNext');
  turn('btnPrev');
  expect(taken()).toEqual([1]);
});

// Both chests take an equal half of the bar, however far apart their points are. With chests at 30
// and 130, 80 points fill the first half and 50 of the next 100, so 0.5 + 0.25 = 0.75. Points
// beyond the last chest stop at 1.
test.each([
  [0, 0, 'false,false'],
  [15, 0.25, 'false,false'],
  [30, 0.5, 'true,false'],
  [80, 0.75, 'true,false'],
  [999, 1, 'true,true'],
])('%i points fill %f of the way to the last chest', (value, part, ready) => {
  const bar = show(() => <Chests width={400} />).getComponent(ChestBar)!;
  bar.onPress = (_index, isReady) => log.push(isReady);
  const chests = [
    { at: 30, taken: false },
    { at: 130, taken: false },
  ];
  bar.setData(value, chests);
  step();
  // Both chests are pressed in order, so the joined text tells for each whether it was ready;
  // exactly 30 points are enough for the first.
  for (const { at } of chests) click(word(String(at)).parent!);
  expect([bar.getComponent(ProgressBar)!.progress, String(taken())]).toEqual([part, ready]);
});

// Two gaps of 5 leave 300 of the 310, so each column is 100 wide. Measured from the middle, the
// left edges are -155, -50 and 55; the fourth child begins a second row below the middle.
test('equal columns fill the width; texts begin at the left of a column', () => {
  const grid = show(() => (
    <Grid width={310} columns={3} gap={5}>
      <node height={20} />
      <Txt text="字" />
      <node height={20} />
      <node height={20} />
    </Grid>
  ));
  expect(grid.children.map((node) => [Math.round(node.x - node.width / 2), node.y > 0])).toEqual([
    [-155, true],
    [-50, true],
    [55, true],
    [-155, false],
  ]);
  expect(grid.findBelow(Text)[0]!.runs[0]!.x).toBe(0);
});

test('on a phone windows grow as far as the screen has room, and get lower in place of leaving it', () => {
  PlatformManager.isMobileGame = true;
  const seen = (node: Node) => [node.scale, node.width, node.height].map((x) => Math.round(x * 100) / 100);
  const hub = show(() => <Window width={1120} height={740} />);
  // 1334 / 1120 gives 1.19, less than the 1.25 wished for. The height then becomes 750 / 1.191 =
  // 629.69, so that the scaled window just fits.
  expect(seen(hub)).toEqual([1.19, 1120, 629.69]);
  // Two of them must fit side by side: 1334 / 1200 = 1.11.
  expect(seen(show(() => <Window width={600} height={730} pair />))).toEqual([1.11, 600, 674.66]);
  // The wider screen fires a resize. The open window reaches its full 1.25, and its height is
  // worked out anew as 750 / 1.25 = 600.
  screen.fit(1623, 750);
  expect(seen(hub)).toEqual([1.25, 1120, 600]);
  expect(seen(show(() => <Popup />))).toEqual([1.5, 500, 250]);
  // A popup keeps its height and gives up scale instead: 750 / 600 = 1.25 in place of 1.5.
  expect(seen(show(() => <Popup height={600} />))).toEqual([1.25, 500, 600]);
});
