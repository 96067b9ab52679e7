/*
 * Exercises labels and rich texts in a live scene: wrapping, measuring, late fonts, bitmap fonts,
 * pictures, links and clones. Each test builds its texts below a fresh stage, changes fields and
 * then reads runs, pictures or the node's size, and that reading is what settles the pending
 * layout. The expected numbers rest on plainMeter, by which an ideograph is as wide as the font
 * size and a digit half as wide. The meter, RichText.frameOf and the scene root are shared by all
 * tests, so afterEach clears up behind each one.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import {
  BitmapFont,
  clone,
  engine,
  errors,
  instantiate,
  Label,
  Node,
  Prefab,
  plainMeter,
  ports,
  RichText,
  registerFace,
  remeasure,
  Sheet,
  SpriteFrame,
  sceneRoot,
  Texture,
} from '../index';

errors.throwing = true;

const picture = new SpriteFrame(new Texture({ width: 40, height: 40, source: null }));
let stage: Node;
const make = <T extends Label | RichText>(type: new () => T, fields: Partial<T>): T => {
  const node = new Node('text');
  const text = Object.assign(node.addComponent(type) as T, fields);
  node.parent = stage;
  return text;
};
/** The lines as one reads them. */
const linesOf = (text: Label | RichText) => {
  // Runs of one line share the y of its middle, whatever their style, so y serves as the key. An
  // empty line has no run and does not appear.
  const lines = new Map<number, string>();
  for (const run of text.runs) lines.set(run.y, (lines.get(run.y) ?? '') + run.text);
  return [...lines.values()];
};

beforeEach(() => {
  stage = new Node('stage');
  sceneRoot._run(true);
  stage.parent = sceneRoot;
});
afterEach(() => {
  stage.destroy();
  engine.step(0);
  // The cache of widths notices another function in ports.measure and starts empty, so widths from
  // a test's own meter do not reach the next test.
  ports.measure = plainMeter;
  RichText.frameOf = () => null;
});

// At font size 10 a width of 60 holds six ideographs. "共有1234567" is 20 + 35 = 55 and just fits
// its line, and "ab 12345" fills 40 with eight signs of 5. Where "，" would begin the second line,
// the sign before it moves down too.
test.each([
  ['Chinese breaks anywhere', 60, '一二三四五六七八', ['一二三四五六', '七八']],
  ['a closing sign starts no line', 60, '一二三四五六，七', ['一二三四五', '六，七']],
  ['an opening sign ends no line', 60, '一二三四五（六）', ['一二三四五', '（六）']],
  ['numbers and words stay whole', 55, '共有1234567元 of gold', ['共有1234567', '元 of gold']],
  ['a word longer than a line is cut', 40, 'ab 1234567890123', ['ab 12345', '67890123']],
  ['blanks stay, and hang at the end of a line', 55, '  一二  三  四  五', ['  一二  三', '四  五']],
  ['halves of a sign stay together', 20, '😀😀😀', ['😀😀', '😀']],
  ['own line breaks hold', 60, '一\n\r\n二', ['一', '', '二']],
])('wrapping: %s', (_, width, string, lines) => {
  const rich = make(RichText, { string, maxWidth: width, fontSize: 10, lineHeight: 12 });
  expect(linesOf(rich)).toEqual(lines.filter((line) => line));
  // The height counts empty lines as well, though they have no runs: three lines of 12 give 36 in
  // the last case.
  expect(rich.node.height).toBe(lines.length * 12);

  const label = make(Label, { string, overflow: 'resizeHeight', fontSize: 10, lineHeight: 12 });
  label.node.width = width;
  expect(label.node.height).toBe(lines.length * 12);
  expect(linesOf(label)).toEqual(lines.filter((line) => line));
});

test('a word stays whole and punctuation in place across a change of colour', () => {
  const rich = make(RichText, { maxWidth: 60, fontSize: 10 });
  rich.string = '一二三四<color=red>ab</color>cd<color=red>五六七八</color>，九';
  // Four ideographs and "abcd" make 40 + 20 = 60, so the word fits although it consists of two
  // spans.
  expect(linesOf(rich)).toEqual(['一二三四abcd', '五六七八，九']);
  rich.string = '一二三四五ab<color=red>c</color>';
  // "ab" alone would still fit, as 50 + 10 = 60, but with "c" the word needs 65 and moves down
  // whole.
  expect(linesOf(rich)).toEqual(['一二三四五', 'abc']);
});

test('a size is never stale, and only a change makes work', () => {
  const label = make(Label, { string: '一二', fontSize: 10 });
  const { node } = label;
  let resized = 0;
  node.on('size-changed', () => resized++);
  expect(node.width).toBe(20);
  label.string = 12345;
  expect(node.width).toBe(25);
  label.fontSize = 20;
  expect(node.getBoundingBoxToWorld().width).toBe(50);
  expect(resized).toBe(2);

  let drawn: readonly Node[] = [];
  engine.view = { draw: (changed) => void (drawn = changed), release: () => {} };
  engine.step(0);
  expect(drawn).toContain(node);
  const runs = label.runs;
  // Every value equals the one already held, the number 12345 having been stored as a string, so
  // each setter returns early and nothing goes stale.
  Object.assign(label, { string: '12345', outline: null, fontSize: 20, font: null, overflow: 'none' });
  engine.step(0);
  expect(drawn).toEqual([]);
  expect(label.runs).toBe(runs);
  const other = make(Label, { string: 'x', fontSize: 20 });
  // Equal styles are one shared object, even across two labels, so toBe holds and not just
  // toEqual.
  expect(other.runs[0]!.style).toBe(runs[0]!.style);
  // afterEach does not reset the view, so the test has to.
  engine.view = null;
});

test('a label of fixed width wraps anew when its node is resized', () => {
  const label = make(Label, { overflow: 'resizeHeight', fontSize: 10, lineHeight: 10, align: 'right' });
  label.string = '一二三四';
  // Without wrapping the text would be 40 wide, but a label of this kind leaves the node's width
  // alone, even at 0.
  expect(label.node.width).toBe(0);
  label.node.width = 30;
  expect(label.node.height).toBe(20);
  // Three signs fill the first line of 30; the fourth is 10 wide and, set to the right, begins at
  // 20.
  expect(label.runs.map((run) => run.x)).toEqual([0, 20]);
  // The new width makes the label stale, and its own height of one line then replaces the 99.
  label.node.setSize(50, 99);
  expect(label.node.height).toBe(10);
  expect(label.node.width).toBe(50);
});

test('a font that arrives late measures its texts anew, detached ones when they are asked', () => {
  registerFace('late', { family: 'Late Font', weight: 400 });
  // The meter stays the same function while its results change, so only remeasure can make the
  // cached widths go.
  let stretch = 1;
  ports.measure = (...args) => plainMeter(...args) * stretch;
  const late = make(RichText, { string: '<b>一</b>二', face: 'late', fontSize: 10 });
  const body = make(Label, { string: '一二', fontSize: 10 });
  // Out of the scene, the text is not found by remeasure and has to catch up by itself.
  late.node.parent = null;
  const style = late.runs[0]!.style;
  const runs = body.runs;
  stretch = 2;
  remeasure('Late Font');
  // Reading runs compares the fonts that have arrived with those the text knows and lays it out
  // anew; the width below is then 2 * 20 = 40.
  expect(late.runs[0]!.style).not.toBe(style);
  expect(late.node.width).toBe(40);
  expect(body.runs).toBe(runs);
  // It no longer hangs below the stage, so afterEach would not destroy it.
  late.node.destroy();
});

test('a bitmap font gives tinted pictures instead of text', () => {
  const sheet = new Sheet('numbers', new Texture({ width: 99, height: 99, source: null }), {
    scale: 1,
    frames: { one: [0, 0, 10, 20], plus: [10, 0, 16, 20] },
  });
  const font = new BitmapFont(sheet, {
    size: 20,
    lineHeight: 20,
    glyphs: { '1': ['one', 8], '+': ['plus', 16] },
  });
  const label = make(Label, { string: '+1?1', color: '#ff0000', fontSize: 40, lineHeight: 40, font });
  expect(label.runs).toEqual([]);
  // The scale is 40 / 20 = 2. "+" advances 16 * 2 = 32 and each "1" 8 * 2 = 16, hence the places
  // 0, 32 and 48; "?" has no glyph and leaves no gap.
  expect(label.pictures.map((p) => [p.frame.path, p.x, p.y, p.width, p.height, p.tint])).toEqual([
    ['numbers/plus', 0, 0, 32, 40, '#ff0000'],
    ['numbers/one', 32, 0, 20, 40, '#ff0000'],
    ['numbers/one', 48, 0, 20, 40, '#ff0000'],
  ]);
  // The width is the sum of the advances, 32 + 16 + 16, though the last picture reaches as far as
  // 68.
  expect(label.node.width).toBe(64);
  label.font = null;
  expect(linesOf(label)).toEqual(['+1?1']);
});

test('a line grows around its pictures and its larger signs', () => {
  RichText.frameOf = (src) => (src === '4' ? picture : null);
  const rich = make(RichText, { fontSize: 10, lineHeight: 20 });
  rich.string = "一<img src='4' align=top offset=10/><img src='gone'/>二\n<size=30>三</size>";
  expect(rich.pictures).toEqual([{ frame: picture, x: 10, y: 0, width: 40, height: 40, tint: undefined }]);
  expect(rich.runs.map((run) => [run.text, run.x, run.y])).toEqual([
    ['一', 0, 20],
    ['二', 50, 20],
    ['三', 0, 55],
  ]);
  expect(rich.node.height).toBe(70);
});

test('links take presses, the rest of the text none', () => {
  const calls: unknown[] = [];
  const rich = make(RichText, { fontSize: 10, lineHeight: 20, maxWidth: 40 });
  rich.onLink = (_, method, param) => calls.push(method, param);
  rich.string = `一二三<u><on click='go' param='{"a":"&lt;&apos;"}'>四五</on></u>六`;
  rich.node.setPosition(100, 100);
  rich.node.scale = 2;
  // Two lines of 20: the link stays whole and begins the second.
  const at = (x: number, y: number) => ({ x: 100 + 2 * (x - 20), y: 100 + 2 * (20 - y) });
  // Points are given in the text's own places, y downwards: at(5, 30) is the world point (70, 80).
  // The misses lie on "六", on the first line and below the text.
  const hits = [at(5, 30), at(15, 30), at(25, 30), at(35, 10), at(15, 45)].map((p) => rich.hitsLink(p));
  expect(hits).toEqual([true, true, false, false, false]);
  rich._press({ uiPos: at(25, 30) });
  rich._press({ uiPos: at(5, 30) });
  expect(calls).toEqual(['go', `{"a":"<'"}`]);
});

test('clones keep what is shown', () => {
  const made = instantiate(
    new Prefab('Test', () => (
      <node name="box">
        <node name="a" width={30}>
          <Label string="一" fontSize={10} overflow="resizeHeight" />
        </node>
        <node name="b">
          <RichText string="一" maxWidth={30} fontSize={10} />
        </node>
      </node>
    )),
  );
  // Changed after instantiating, so the clones must take over the present fields and not those of
  // the prefab.
  made.getChild('a', Label)!.string = '一二三四';
  Object.assign(made.getChild('b', RichText)!, { string: '<b>一二三四</b>', color: '#00ff00' });
  const copy = clone(clone(made));
  for (const name of ['a', 'b']) {
    const shown = copy.getChild(name)!._components[0] as Label;
    expect(shown.runs).toEqual((made.getChild(name)!._components[0] as Label).runs);
    // Both wrap after three signs, one by the width of its node and the other by maxWidth.
    expect(linesOf(shown)).toEqual(['一二三', '四']);
  }
  // A change to the copy must leave the text it was cloned from as it was.
  copy.getChild('a', Label)!.string = '五';
  expect(linesOf(made.getChild('a', Label)!)).toEqual(['一二三', '四']);
});
