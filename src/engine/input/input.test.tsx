/*
 * Presses, moves and releases a simulated pointer over small trees of nodes and compares, in
 * order, what the nodes hear. Listeners write short words into one shared log, and reading the log
 * empties it, so an expectation covers only what happened since the last reading. Positions of
 * nodes count from their parent's middle, while raw points count from the screen's bottom left
 * corner: the canvas of 1000 by 500 has its middle at 500,250. Input and screen are shared objects
 * that outlive a single test.
 */
import { beforeEach, expect, test } from 'vitest';
import { click, finger, hover, key, move, press, release, startHeadless, step } from '../headless';
import {
  Button,
  Camera,
  Component,
  containsScreen,
  engine,
  input,
  isCovered,
  KeyCode,
  Mask,
  Node,
  type PointerInput,
  screen,
} from '../index';

let canvas: Node;
const log: string[] = [];
/**
 * Empties the log while reading it, so calling it without using the result throws away what is of
 * no interest.
 */
const taken = () => log.splice(0).join(' ');
beforeEach(() => {
  canvas = startHeadless({ width: 1000, height: 500 });
  log.length = 0;
});

/**
 * A square around its own position: with the usual size of 100 it reaches 50 to each side. By
 * itself it takes no press; that needs a listener, a control or blockInput.
 */
function box(name: string, parent: Node, x = 0, y = 0, size = 100): Node {
  const node = new Node(name);
  node.setSize(size, size);
  node.setPosition(x, y);
  node.parent = parent;
  return node;
}
const touches = ['touchstart', 'touchmove', 'touchend', 'touchcancel'];
/**
 * Logs "name:start" for a touchstart, and "name!:start" when heard on the way down. It gives the
 * node back, so that calls can be nested.
 */
function listen(node: Node, types = touches, capture = false): Node {
  for (const type of types) {
    node.on(
      type,
      () => log.push(`${node.name}${capture ? '!' : ''}:${type.replace(/touch|mouse/, '')}`),
      node,
      capture,
    );
  }
  return node;
}

// The closing click remembers the window as what took it. Later presses nearby are swallowed for
// 300 ms once that window is gone or inactive.
test.each<[how: string, close: (window: Node) => void]>([
  ['closed', (window) => window.destroy()],
  [
    'put away',
    (window) => {
      window.active = false;
    },
  ],
])(
  'the second press of a double click does not hit what lay behind a window that the first has %s',
  (_, close) => {
    const world = listen(box('world', canvas), ['touchstart']);
    const window = box('window', canvas);
    window.on('touchend', () => close(window));
    // A hasty input lets all presses through, and nothing would be swallowed.
    input.isHasty = false;
    // Outlasts the double click and the guard of 500 ms, so no earlier press can spoil the first
    // click.
    step(2);
    click(world);
    step(0.1);
    click(world);
    step(0.1);
    click(world);
    expect(taken()).toBe('');
    // Now 350 ms have passed since the click that closed the window. The two swallowed clicks did
    // not replace it as the last press, so they have not prolonged the wait.
    step(0.15);
    click(world);
    expect(taken()).toBe('world:start');
  },
);

test('a press goes from the root down to the topmost node and up again, and nothing behind it hears it', () => {
  const window = listen(listen(box('window', canvas, 0, 0, 300)), touches, true);
  listen(box('behind', window));
  const front = listen(box('front', window));
  box('picture', window);
  click(front);
  expect(taken()).toBe('window!:start front:start window:start window!:end front:end window:end');
  // Stopping holds for this one event: the window misses the start on the way up, but the end is a
  // new event and makes the whole trip.
  front.on('touchstart', (event: PointerInput) => event.stop());
  click(front);
  expect(taken()).toBe('window!:start front:start window!:end front:end window:end');
});

test.each<[string, (front: Node, parent: Node) => void, string]>([
  ['covered by a window', (front) => (box('cover', front.parent!).blockInput = true), ''],
  ['hidden', (front) => (front.active = false), 'back'],
  ['below an inactive node', (_, parent) => (parent.active = false), ''],
  ['moved away', (front) => (front.x = 200), 'back'],
  ['turned by 45 degrees: its corner has left the point', (front) => (front.angle = 45), 'back'],
  ['mirrored', (front) => (front.scale = -1), 'front'],
  ['shrunk', (front) => (front.scale = 0.5), 'back'],
  [
    'cut off by a mask',
    (_, parent) => {
      parent.addComponent(Mask);
      parent.setSize(80, 80);
    },
    '',
  ],
  [
    'behind a layer for fingers only',
    (front) => listen(box('joystick', front.parent!), ['mousemove']),
    'front',
  ],
])('the node under the point when the front one is %s', (_, change, expected) => {
  const parent = box('parent', canvas, 0, 0, 300);
  const back = box('back', parent);
  const front = box('front', parent);
  for (const node of [back, front]) node.on('touchstart', () => log.push(node.name));
  change(front, parent);
  // 45 to the right and up of the middle lies inside a square that reaches 50. Shrunk to half it
  // reaches only 25, and turned by 45 degrees it misses the point, which is about 64 away.
  press({ x: 500 + 45, y: 250 + 45 });
  expect(taken()).toBe(expected);
});

test('who took the start gets the rest; lifted elsewhere, switched off, destroyed or interrupted is a cancel', () => {
  const parent = listen(box('parent', canvas, 0, 0, 300));
  const node = listen(box('node', parent));
  const press2 = () => {
    press(node);
    taken();
  };
  press2();
  move({ x: 5, y: 5 });
  release();
  // The mouse is outside at the release, so the end becomes a cancel, still sent to the nodes that
  // had the start.
  expect(taken()).toBe('node:move parent:move node:cancel parent:cancel');

  press2();
  parent.active = false;
  expect(taken()).toBe('node:cancel parent:cancel');
  parent.active = true;
  // The touch is still on record, but its road was emptied by the cancel, so letting go finds
  // nobody to tell.
  release(node);
  expect(taken()).toBe('');

  press2();
  input.blur();
  expect(taken()).toBe('node:cancel parent:cancel');
  release(node);

  press2();
  node.destroy();
  step();
  expect(taken()).toBe('parent:cancel');
  release(parent);
  expect(taken()).toBe('');
});

test('a listener may destroy its node in the middle of an event', () => {
  const window = listen(box('window', canvas, 0, 0, 300));
  const node = box('node', window);
  // Registered before the logging listeners: if those were still called after the destruction,
  // "node:start" would show up.
  node.on('touchstart', () => window.destroy());
  listen(node);
  click(node);
  step();
  expect([taken(), engine.count().nodes]).toEqual(['', 2]);
});

test('nobody hears of a beginning after its end: listeners may switch off what lies deeper', () => {
  const panel = listen(box('panel', canvas, 0, 0, 300), ['mouseenter', 'mouseleave']);
  const cell = listen(box('cell', panel), [...touches, 'mouseenter', 'mouseleave']);
  // Entering is told from the outside in. The panel switches the cell off before its turn, so the
  // cell hears neither enter nor leave.
  panel.on('mouseenter', () => (cell.active = false));
  hover(cell);
  expect(taken()).toBe('panel:enter');
  cell.active = true;
  // On the way down the panel comes first. Switching the cell off cancels the touch at once, and
  // the start that was on its way no longer reaches the cell.
  panel.on('touchstart', () => (cell.active = false), null, true);
  press(cell, finger);
  release(cell, finger);
  expect(taken()).toBe('cell:cancel');
});

test('one finger counts unless several are wanted', () => {
  const a = listen(box('a', canvas, -200));
  const b = listen(box('b', canvas, 200));
  const second = { ...finger, id: 2 };
  press(a, finger);
  // With multiTouch off, a finger that lands while another is down is dropped before it can change
  // anything.
  click(b, second);
  release(a, finger);
  expect(taken()).toBe('a:start a:end');
  input.multiTouch = true;
  press(a, finger);
  click(b, second);
  release(a, finger);
  expect(taken()).toBe('a:start b:start b:end a:end');
});

test('a finger may land a little beside a button of a window, the mouse may not', () => {
  const window = box('window', canvas, 0, 0, 300);
  const button = box('button', window, 0, 0, 30);
  const free = box('free', canvas, 300, 0, 30);
  for (const node of [button, free]) {
    node.addComponent(Button);
    node.on('touchend', () => log.push(node.name), node, true);
  }
  window.blockInput = true;
  // The button reaches 15 up from its middle, so this is 7 outside and within a finger's reach of
  // 14. At 30 the finger is 15 outside and misses.
  const beside = { x: 500, y: 250 + 22 };
  click(beside);
  click(beside, finger);
  click({ x: 500, y: 250 + 30 }, finger);
  // On the bare scene the press belongs to the scene.
  click({ x: 800, y: 250 + 22 }, finger);
  expect(taken()).toBe('button');
  class Meadow extends Component {
    isMeant = () => true;
  }
  // A component whose isMeant says yes keeps the press on the bare ground, and the finger is not
  // led to the button.
  window.addComponent(Meadow);
  click(beside, finger);
  expect(taken()).toBe('');
});

test('between two buttons a finger presses the nearer one, and on a small phone it reaches further', () => {
  const window = box('window', canvas, 0, 0, 300);
  window.blockInput = true;
  for (const [name, x] of [
    ['left', -20],
    ['right', 20],
  ] as const)
    box(name, window, x, 0, 30).addComponent(Button).click = { call: () => log.push(name) } as never;
  // The left button ends at 495, the right one begins at 505. From 497 the short ways of 7 are
  // tried first and find only the left one; a way of 14 to the right would have hit the wrong one.
  for (const x of [497, 503]) click({ x, y: 250 }, finger);
  expect(taken()).toBe('left right');

  const below = { x: 480, y: 250 - 15 - 18 };
  click(below, finger);
  const { windowWidth } = screen;
  // The reach is at least 9 pixels of the page: 9 / 0.45 = 20 design points, enough for the gap of
  // 18 that 14 did not bridge.
  screen.windowWidth = screen.width * 0.45;
  click(below, finger);
  screen.windowWidth = windowWidth;
  expect(taken()).toBe('left');
});

test('in a row a finger finds its button beside it, not that of the next row', () => {
  const window = box('window', canvas, 0, 0, 300);
  window.blockInput = true;
  const rows = [box('upper', window, 0, 50), box('lower', window, 0, -50)];
  for (const row of rows) {
    listen(row, ['touchend']);
    const button = box(`${row.name} button`, row, 0, 0, 30);
    button.addComponent(Button).click = { call: () => log.push(button.name) } as never;
  }
  click({ x: 500, y: 250 + 50 + 22 }, finger);
  click({ x: 500, y: 250 + 50 + 22 });
  expect(taken()).toBe('upper button upper:end');
  // The upper button now hangs down to -25 in the window, across the finger at -22. The lower row
  // is the later child and takes the press first; its own button begins at -35, 13 away.
  rows[0]!.children[0]!.y = -60;
  click({ x: 500, y: 250 - 22 }, finger);
  expect(taken()).toBe('lower button');
});

test('a finger that rolls over the edge of what it presses is still on it, the mouse is not', () => {
  const node = listen(box('node', canvas), ['touchend', 'touchcancel']);
  for (const pointer of [finger, {}]) {
    press(node, pointer);
    release({ x: 500, y: 250 + 60 }, pointer);
  }
  press(node, finger);
  // 20 beyond the edge is more than a finger's roll of 14 allows, while the 10 above were still on
  // the node.
  release({ x: 500, y: 250 + 70 }, finger);
  expect(taken()).toBe('node:end node:cancel node:cancel');
});

test('the mouse is over a node and all around it, and leaves when they are switched off', () => {
  const mouse = ['mouseenter', 'mouseleave', 'mousedown'];
  const panel = listen(box('panel', canvas, 0, 0, 300), mouse);
  const cell = listen(box('cell', panel), mouse);
  hover({ x: 380, y: 250 });
  expect(taken()).toBe('panel:enter');
  hover(cell);
  expect(taken()).toBe('cell:enter');
  // The right button sends mousedown only; a touch would begin with the left one.
  press(cell, { button: 2 });
  expect(taken()).toBe('cell:down panel:down');
  panel.active = false;
  // One switch takes both away, and the inner node is told first.
  expect(taken()).toBe('cell:leave panel:leave');
  hover({ x: 1, y: 1 });
  expect(taken()).toBe('');
});

test('the global press comes before everything else, with both positions', () => {
  screen.scale = 2;
  input.on('press', (ui, pixels) => log.push(`press ${ui.x},${ui.y} ${pixels.x},${pixels.y}`), canvas);
  const node = listen(box('node', canvas, -400, -200, 20), ['touchstart', 'mousedown']);
  press(node);
  screen.scale = 1;
  expect(taken()).toBe('press 100,50 200,100 node:down node:start');
  // The last position is kept in canvas pixels and converted when read, so the same press reads
  // differently once the scale is 1 again.
  expect(input.lastUiPos).toEqual({ x: 200, y: 100 });
});

test('nodes of the world are hit through their camera', () => {
  const camera = box('camera', canvas, 5000, 3000).addComponent(Camera);
  camera.layers = 2;
  const world = new Node('world');
  world.layer = 2;
  world.parent = canvas;
  const actor = listen(box('actor', world, 5100, 3050, 40));
  actor.layer = 2;
  // 110 right and 40 up of the screen's middle is 5110,3040 in the camera's scene, inside the
  // actor, which spans 5080 to 5120 and 3030 to 3070.
  press({ x: 610, y: 290 });
  expect(taken()).toBe('actor:start');
  release({ x: 639, y: 290 });
  click(actor);
  expect([taken(), containsScreen(actor, { x: 500, y: 250 })]).toEqual([
    'actor:cancel actor:start actor:end',
    false,
  ]);
});

test('held keys are let go when the page loses the focus', () => {
  input.on('keydown', (code: number, repeat: boolean) => log.push(`${code}${repeat ? '…' : ''}`), canvas);
  input.on('keyup', (code: number) => log.push(`-${code}`), canvas);
  key('q');
  input.press(KeyCode.CtrlLeft, true);
  input.press(KeyCode.CtrlLeft, true, true);
  input.blur();
  // Losing the focus has already reported this key as let go, so the real release is silent.
  input.press(KeyCode.CtrlLeft, false);
  expect(taken()).toBe('81 -81 17 17… -17');
});

test('a control keeps working when all listeners of its node are dropped', () => {
  const node = box('button', canvas);
  let clicks = 0;
  node.addComponent(Button);
  node.on('touchend', () => clicks++);
  // Drops the listener above, but the dispatcher calls controls directly and not through the
  // node's listeners.
  node.off('touchend');
  const seen: string[] = [];
  node
    .getComponent(Button)!
    .clickHandlers.push({ call: (e: PointerInput) => seen.push(e.target.name) } as never);
  click(node);
  expect([clicks, seen]).toEqual([0, ['button']]);
});

test('what takes presses in front of a part is known to cover it, unless both belong together', () => {
  const window = box('window', canvas, 0, 0, 200);
  window.blockInput = true;
  const page = box('page', window);
  // It takes presses in front of the page but lies inside it, so it does not count as a cover; nor
  // does the window around both.
  box('inside', page).blockInput = true;
  expect(isCovered(page)).toBe(false);
  const other = box('other', canvas, 70, 70);
  expect(isCovered(page)).toBe(false);
  // Spanning 20 to 120 both ways, it lies over the page's upper right probe at 48,48 but not over
  // its middle. Until it takes presses it covers nothing.
  other.blockInput = true;
  expect(isCovered(page)).toBe(true);
  other.setPosition(120, 0);
  expect(isCovered(page)).toBe(false);
});
