/*
 * Drives a ScrollView through simulated input and stepped frames and checks where its content ends
 * up and which events come out. Before each test a fresh headless canvas is made and the shared
 * log emptied; `list` then builds a view whose row clicks and "scroll-ended" events go into that
 * log. Input moves the content or sets a goal, `step` lets glides and tweens run on, and the
 * expectations read `offset` together with the log.
 */
import { beforeEach, expect, test } from 'vitest';
import { click, finger, hover, move, press, release, startHeadless, step } from '../headless';
import {
  Align,
  Button,
  clone,
  engine,
  Handler,
  input,
  instantiate,
  Layout,
  Mask,
  Node,
  type PointerInput,
  Prefab,
  ScrollView,
  Slider,
} from '../index';

let canvas: Node;
const log: string[] = [];
/**
 * Empties the log while reading it, so an expectation sees just what happened since the one
 * before.
 */
const taken = () => log.splice(0).join(' ');
beforeEach(() => {
  canvas = startHeadless({ width: 1000, height: 500 });
  log.length = 0;
});

/** Twenty rows of 40 in a view of 200, in the middle of the screen. */
function list(rows = 20): ScrollView {
  const page = instantiate(
    new Prefab('list', () => (
      <node width={300} height={200}>
        <ScrollView />
        <node name="view" width={300} height={200}>
          <Mask />
          <node name="content" width={300} anchorY={1}>
            <Align left={0} top={0} />
            <Layout type="column" fit />
            {Array.from({ length: rows }, (_, i) => (
              <node name={`row${i}`} width={300} height={40}>
                <Button />
              </node>
            ))}
          </node>
        </node>
        <node name="bar" x={146} width={8} height={200}>
          <node name="thumb" width={8} />
        </node>
      </node>
    )),
  );
  // Centred on the canvas, the window covers y 150 to 350 with y going up: row0 lies at 310 to
  // 350, and a press at 250 meets row2.
  page.parent = canvas;
  const view = page.getComponent(ScrollView)!;
  view.node.on('scroll-ended', () => log.push('ended'));
  for (const row of view.content.children) {
    row
      .getComponent(Button)!
      .clickHandlers.push(new Handler(null, (event: PointerInput) => log.push(event.target.name)));
  }
  return view;
}

/**
 * Leaves the finger down; the test releases it. The first move of 10 or more only takes the touch
 * and does not scroll: 250, 262, 292 gives 30, not 42.
 */
const drag = (...ys: number[]) => {
  press({ x: 500, y: ys[0]! });
  for (const y of ys.slice(1)) move({ x: 500, y });
};

test('two fingers do not pull against each other: the last one leads', () => {
  const view = list();
  input.multiTouch = true;
  const second = { ...finger, id: 2 };
  press({ x: 500, y: 200 }, finger);
  move({ x: 500, y: 215 }, finger);
  move({ x: 500, y: 235 }, finger);
  // The touch is already taken, so the second finger scrolls from its first move: 20 + 30 = 50.
  // The first finger's moves no longer count, not even after the second is lifted.
  press({ x: 500, y: 300 }, second);
  move({ x: 500, y: 330 }, second);
  move({ x: 500, y: 100 }, finger);
  release({ x: 500, y: 330 }, second);
  move({ x: 500, y: 245 }, finger);
  expect([view.offset.y, taken()]).toEqual([50, '']);
});

test('when the pressed row is taken out, the view is free again', () => {
  const view = list();
  press({ x: 500, y: 250 });
  view.content.children[2]!.parent = null;
  release();
  // The wheel is refused while a finger holds the view, so reaching 40 proves that the hold ended.
  input.wheel(0, 40);
  step(0.5);
  expect(view.offset.y).toBe(40);
});

test('a small movement is a click; a longer one scrolls, and the row hears of a cancel', () => {
  const view = list();
  const row = view.content.children[2]!;
  row.on('touchcancel', () => log.push('cancel'));
  view.node.on('touchstart', (event: PointerInput) => event.stop());
  drag(250, 258);
  release();
  expect([taken(), view.offset.y]).toEqual(['row2', 0]);
  drag(250, 262, 292);
  expect([taken(), view.offset.y]).toEqual(['cancel', 30]);
  release();
  step();
  expect([taken(), view.offset.y]).toEqual(['ended', 30]);
  // With 30 scrolled, this point lies 100 + 30 = 130 below the content's top, in row3 (120 to
  // 160).
  click({ x: 500, y: 250 });
  expect(taken()).toBe('row3');
  step(1);
  expect([taken(), engine.count().schedules]).toEqual(['', 0]);
});

test('a throw glides on and a press catches it without clicking; beyond the edge it comes back', () => {
  const view = list();
  press({ x: 500, y: 170 });
  for (let y = 185; y <= 290; y += 15) {
    move({ x: 500, y });
    step();
  }
  release();
  const thrown = view.offset.y;
  step(0.1);
  const caught = view.offset.y;
  expect(caught).toBeGreaterThan(thrown + 30);
  // The content is still faster than 100 a second, so the press takes the touch at once and the
  // row gets no click.
  click({ x: 500, y: 250 });
  step(0.5);
  expect([view.offset.y, taken()]).toEqual([caught, 'ended']);

  view.scrollTo({ y: 0 });
  drag(250, 238, 100);
  // The finger is 138 past the edge, which gives way by 138 / (1 / 0.55 + 138 / 200), about 55.
  expect(view.offset.y).toBeLessThan(-40);
  expect(view.offset.y).toBeGreaterThan(-100);
  release();
  step(1);
  expect([view.offset.y, taken()]).toEqual([0, 'ended']);
});

test('directions can be switched off and on in the middle of a drag', () => {
  const view = list();
  drag(200, 212, 232);
  view.vertical = false;
  move({ x: 500, y: 300 });
  expect(view.offset.y).toBe(20);
  // The finger's last place was followed while the direction was off, so only the 10 from 300 to
  // 310 are added, without a jump.
  view.vertical = true;
  move({ x: 500, y: 310 });
  expect(view.offset.y).toBe(30);
  release();
});

test('what fits does not scroll: its rows keep a careless click', () => {
  const view = list(3);
  drag(330, 345);
  release();
  expect([taken(), view.offset.y, view.maxOffset.y]).toEqual(['row0', 0, 0]);
  expect(view.node.getChild('bar')!.active).toBe(false);
});

test('the content may change its size: what was in sight stays, its end is not left behind', () => {
  const view = list();
  view.scrollTo({ y: 100 });
  view.content.anchorY = 0.5;
  // Moving the anchor to the middle of 800 would add 400 to the offset; this takes it off again.
  // Losing a row then shifts the top by 20, which the view has to make good.
  view.content.y -= 400;
  const rows = view.content.children;
  rows[19]!.destroy();
  step();
  expect([view.offset.y, view.maxOffset.y]).toEqual([100, 560]);
  view.scrollTo(view.maxOffset);
  for (const row of rows.slice(10)) row.destroy();
  step();
  expect([view.offset.y, view.maxOffset.y]).toEqual([200, 200]);
  view.content.y += 50;
  click({ x: 500, y: 250 });
  step(1);
  expect(view.offset.y).toBe(250);
});

test('content that shrinks while it is led to its end stops at the new one, also under a finger', () => {
  const view = list();
  view.scrollTo(view.maxOffset, 0.5);
  step(0.4);
  for (const row of view.content.children.slice(10)) row.destroy();
  step(0.2);
  expect(view.offset.y).toBe(200);
  drag(200, 260, 360);
  // Dragged content keeps its offset when it shrinks; after the release the spring brings it home,
  // even though nothing is left to scroll.
  for (const row of view.content.children.slice(3)) row.destroy();
  release();
  step(1);
  expect([view.offset.y, view.maxOffset.y]).toEqual([0, 0]);
});

test('a window may scroll before this has loaded', () => {
  const copy = clone(list().node);
  const view = copy.getComponent(ScrollView)!;
  // Prepares the view early; loading then finds that done and does not go back to the beginning.
  view.scrollTo({ y: 100 });
  copy.parent = canvas;
  expect(view.offset.y).toBe(100);
});

test('rows far out of sight are not drawn and keep their activity; the bar shows the place', () => {
  const view = list();
  const drawn = () => view.content.children.flatMap((row, i) => (row._culled ? [] : [i]));
  step();
  // A row is kept for one row height beyond the window: row6 begins at 240, just within 200 + 40.
  expect(drawn()).toEqual([0, 1, 2, 3, 4, 5, 6]);
  view.scrollTo({ y: 400 }, 0.2);
  step(0.3);
  expect([taken(), drawn()[0], drawn().at(-1)]).toEqual(['ended', 8, 16]);
  expect(view.content.children.every((row) => row.activeInTree)).toBe(true);
  const thumb = view.node.getChild('bar/thumb')!;
  // Length 200 * 200 / 800 = 50; way (200 - 50) * 400 / 600 = 100; so y = 100 - 100 - 25.
  expect([thumb.height, thumb.y]).toEqual([50, -25]);
});

test('the wheel turns the innermost view that has room', () => {
  const outer = list();
  const inner = list(6);
  inner.node.parent = outer.content;
  inner.node.setSiblingIndex(0);
  step();
  hover({ x: 500, y: 250 });
  input.wheel(0, 30);
  // Counts on from the goal of the first turn, not from the present offset: 30 + 30, held to the
  // inner maximum of 240 - 200 = 40.
  input.wheel(0, 30);
  step(0.3);
  expect([inner.offset.y, outer.offset.y]).toEqual([40, 0]);
  input.wheel(0, 30);
  step(0.3);
  expect([inner.offset.y, outer.offset.y]).toEqual([40, 30]);
});

test('a finger on an inner view or on a slider moves that one', () => {
  const outer = list();
  const inner = list(10);
  inner.node.parent = outer.content;
  inner.node.setSiblingIndex(0);
  step();
  drag(250, 262, 282);
  release();
  expect([inner.offset.y, outer.offset.y]).toEqual([20, 0]);
  const row = new Node('slider');
  row.setSize(300, 40);
  row.addComponent(Slider);
  inner.node.destroy();
  row.parent = outer.content;
  row.setSiblingIndex(0);
  step();
  press({ x: 400, y: 330 });
  // Mostly upwards and far enough to scroll, yet a held slider claims movement in either
  // direction. Its track begins at 350, so (500 - 350) / 300 = 0.5.
  move({ x: 500, y: 380 });
  expect([row.getComponent(Slider)!.progress, outer.offset.y]).toEqual([0.5, 0]);
  release();
});

test('what was scrolled stays there while its window is hidden or its view changes', () => {
  const scroll = list();
  scroll.scrollTo({ y: 100 });
  scroll.node.active = false;
  scroll.node.active = true;
  // The window shrinks about its middle, so its top edge sinks by 10; the content has to follow
  // for the offset to stay 100.
  scroll.view.height = 180;
  expect(scroll.offset).toEqual({ x: 0, y: 100 });
});
