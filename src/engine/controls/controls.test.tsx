/*
 * Exercises the controls and layouts without a browser: small node trees are built from JSX, a
 * simulated mouse, finger or keyboard acts on them, and the effects are read back. Handlers write
 * to a log shared by the whole module, so the expected strings check the order of calls as well as
 * their number. Reading the log also empties it, which makes each expectation depend on the ones
 * before it in the same test. Positions given to the pointer are screen points with the canvas
 * centre at (500, 250), while node positions count from the parent.
 */
import { beforeEach, expect, test } from 'vitest';
import { click, finger, hover, key, move, press, release, startHeadless, step, type } from '../headless';
import {
  Align,
  Button,
  Component,
  clone,
  Draggable,
  EditBox,
  engine,
  Handler,
  input,
  instantiate,
  KeyCode,
  Label,
  Layout,
  type Node,
  on,
  type PointerInput,
  Prefab,
  ProgressBar,
  RichText,
  Slider,
  Sprite,
  screen,
  Toggle,
  ToggleGroup,
} from '../index';
import type { JSX } from '../jsx/jsx-runtime';

let canvas: Node;
const log: string[] = [];
/**
 * Splicing takes the entries out, so the next call returns only what was logged since. Some tests
 * call it just to drop what the preparation has logged.
 */
const taken = () => log.splice(0).join(' ');
beforeEach(() => {
  canvas = startHeadless({ width: 1000, height: 500 });
  // Emptied in place because `Page` and the tests hold this same array; entries that a test left
  // unread would otherwise show up in the next one.
  log.length = 0;
});

/** Writes down what the controls of a window call. */
class Page extends Component {
  /**
   * For a press on the caption the expected name is `btnOk`, so the target is the node with the
   * button, not the innermost node that was hit.
   */
  click(event: PointerInput, data?: string) {
    log.push(`click ${event.target.name}${data ?? ''}`);
  }
  check(toggle: Toggle) {
    log.push(`${toggle.node.name}=${toggle.isChecked ? 'on' : 'off'}`);
  }
  group(toggle: Toggle) {
    log.push(`group ${toggle.node.name}`);
  }
  slide(slider: Slider) {
    log.push(slider.progress.toFixed(2));
  }
  began() {
    log.push('began');
  }
  changed(text: string) {
    log.push(text);
  }
  ended(box: EditBox) {
    log.push(`ended "${box.string}"`);
  }
  enter(box: EditBox) {
    log.push('enter');
    // Runs before the box loses focus, since `_enter` calls these handlers first and then `blur`.
    // That is why `ended` afterwards reports an empty string.
    box.string = '';
  }
}

/**
 * The root takes the name of the prefab, which the expected `click Page` of the rich text test
 * relies on.
 */
function show(content: () => JSX.Element): Node {
  const node = instantiate(new Prefab('Page', content));
  node.parent = canvas;
  return node;
}

test('a button is clicked through its caption, once, and only where nothing covers it', () => {
  const page = show(() => (
    <node width={400} height={200}>
      <Page />
      <node name="row" width={300} height={100}>
        <Button click={on(Page, 'click')} />
        <node name="btnOk" x={-80} width={100} height={40}>
          <Button click={on(Page, 'click', '!')} />
          <node name="caption">
            <Label string="OK" />
          </node>
        </node>
      </node>
      <node name="cover" x={-80} width={100} height={40} blockInput active={false} />
    </node>
  ));
  const button = page.getChild('row/btnOk', Button)!;
  click(page.getChild('row/btnOk/caption')!);
  // The row covers x from 350 to 650 and `btnOk` from 370 to 470, so 600 meets only the button of
  // the row.
  click({ x: 600, y: 250 });
  expect(taken()).toBe('click btnOk! click row');

  button.interactable = false;
  click(button.node);
  expect(taken()).toBe('');
  button.interactable = true;
  // The cover has the place and size of `btnOk` and is drawn after the row, so once active it
  // swallows the press.
  page.getChild('cover')!.active = true;
  click(button.node);
  expect(taken()).toBe('');

  page.getChild('cover')!.active = false;
  const copy = clone(page);
  // Were the handler list shared between original and clone, the next click on the original would
  // also log this entry.
  copy.getChild('row/btnOk', Button)!.clickHandlers.push(new Handler(null, () => log.push('only the copy')));
  click(button.node);
  expect(taken()).toBe('click btnOk!');
  copy.destroy();
});

test('a button that was dragged is not clicked', () => {
  const node = show(() => (
    <node width={100} height={100}>
      <Draggable />
      <Button />
    </node>
  ));
  let clicks = 0;
  node.getComponent(Button)!.clickHandlers.push(new Handler(null, () => clicks++));
  press(node);
  // From the centre (500, 250) this is about 22 points, beyond the slop of 5. With `hold` at 0 the
  // drag starts at once and releases the button, so no click follows.
  move({ x: 520, y: 260 });
  release(node);
  expect(clicks).toBe(0);
  click(node);
  expect(clicks).toBe(1);
});

test('a finger drags what it has rested on: a frame that hung is no rest', () => {
  const node = show(() => (
    <node width={100} height={40}>
      <Draggable hold={0.3} />
    </node>
  ));
  node.on('drag-began', () => log.push('drag'));
  // Each number is one frame in seconds between press and move. The deferred `#rest` restarts the
  // clock in the first frame, so only later ones count towards the hold of 0.3: (0.4) rests 0,
  // (0.4, 0.2) rests 0.2, and (0.02, 0.35) rests 0.35 and drags.
  const swipe = (...frames: number[]) => {
    press(node, finger);
    for (const dt of frames) engine.step(dt);
    move({ x: 520, y: 260 }, finger);
    release(node, finger);
    return taken();
  };
  expect(swipe(0.4)).toBe('');
  expect(swipe(0.4, 0.2)).toBe('');
  expect(swipe(0.02, 0.35)).toBe('drag');
});

test('a button shows its state, and its press leaves the scale alone', () => {
  const frames: string[] = [];
  const node = show(() => (
    <node width={100} height={40}>
      <Button normal="ui/a" hover="ui/b" pressed="ui/c" disabled="ui/d" />
      <node name="Background">
        <Sprite />
      </node>
    </node>
  ));
  const button = node.getComponent(Button)!;
  const sprite = node.getChild('Background', Sprite)!;
  // Cuts off `ui/`, which leaves one letter for each state.
  const look = () => frames.push(sprite.frameName.slice(3));
  look();
  hover(node);
  look();
  press(node);
  look();
  step(0.1);
  expect([node.scale, node.squeeze]).toEqual([1, 0.96]);
  release(node);
  look();
  button.interactable = false;
  look();
  button.interactable = true;
  hover({ x: 0, y: 0 });
  look();
  step(0.1);
  // The letters in order: normal, hover, pressed, hover again as the mouse is still there after
  // the release, disabled, and normal once the pointer has left.
  expect([frames.join(''), node.squeeze]).toEqual(['abcbda', 1]);
});

/**
 * Each toggle sits in a row of its own, so the group has to find toggles that are not direct
 * children of its node.
 */
const Tabs = () => (
  <node width={400} height={50}>
    <Page />
    <ToggleGroup check={on(Page, 'group')} />
    {['a', 'b', 'c'].map((name, i) => (
      <node name="row">
        <node name={name} x={100 * i - 100} width={80} height={40}>
          <Toggle isChecked={name === 'a'} check={on(Page, 'check')} click={on(Page, 'click')} />
          <node name="Checkmark" />
        </node>
      </node>
    ))}
  </node>
);

test('of a group one toggle is on; silent sets are silent for all, and handlers may set a change back', () => {
  const page = show(Tabs);
  const [a, b, c] = page.getComponent(ToggleGroup)!.toggles as [Toggle, Toggle, Toggle];
  const marks = () => [a, b, c].map((t) => (t.node.getChild('Checkmark')!.active ? 1 : 0)).join('');
  expect([marks(), taken()]).toEqual(['100', '']);
  click(b.node);
  // The order matters to handlers: the old toggle goes off, the new one on, then the group
  // reports, and the click comes last.
  expect([marks(), taken()]).toEqual(['010', 'a=off b=on group b click b']);
  click(b.node);
  expect([marks(), taken()]).toEqual(['010', 'click b']);
  // The second argument silences the whole change, including `b` going off. `notify` later makes
  // up for the call of `c` alone.
  c.setChecked(true, false);
  expect([marks(), taken()]).toEqual(['001', '']);
  c.notify();
  expect(taken()).toBe('c=on group c');
  // This handler also runs when `a` goes off, hence the check of `isChecked`. Turning `c` on
  // happens inside the change of `a`, so `a=off c=on group c` is logged within it, and the group
  // no longer reports `a`.
  a.checkHandlers.push(new Handler(null, (t: Toggle) => t.isChecked && (c.isChecked = true)));
  a.isChecked = true;
  expect([marks(), taken()]).toEqual(['001', 'c=off a=on a=off c=on group c']);
});

test('a slider follows the finger from where it was gripped', () => {
  const slider = show(() => (
    <node width={200} height={20}>
      <Page />
      <Slider progress={0.5} slide={on(Page, 'slide')} />
      <node name="Handle" width={30} height={40} />
    </node>
  )).getComponent(Slider)!;
  const handle = slider.node.getChild('Handle')!;
  handle.on('touchend', () => log.push('let go'));
  // Grips the handle 10 points right of its centre. That offset is kept: moving to 560 shifts the
  // handle by 50 of 200 points, from 0.50 to 0.75, and the height of the pointer plays no part.
  press({ x: 510, y: 265 });
  move({ x: 560, y: 400 });
  expect([handle.x, taken()]).toEqual([50, '0.75']);
  move({ x: 2000, y: 250 });
  // The end is cut to 1.00, but the grip is still measured from 510: 90 of 200 points more than
  // 0.50 give 0.95.
  release({ x: 600, y: 250 });
  expect(taken()).toBe('1.00 0.95 let go');
  // Away from the handle the press itself sets the place: 20 points from the left end at 400 are
  // 0.10. Setting `progress` in code then logs nothing.
  click({ x: 420, y: 250 });
  slider.progress = 0.3;
  expect(taken()).toBe('0.10');
});

test('a progress bar beyond its end is full', () => {
  const bar = show(() => (
    <node>
      <ProgressBar progress={0.25} />
      <node name="bar">
        <Sprite />
      </node>
    </node>
  ));
  const sprite = bar.getChild('bar', Sprite)!;
  expect([sprite.fill, sprite.fillRange]).toEqual(['horizontal', 0.25]);
  bar.getComponent(ProgressBar)!.progress = 7;
  expect(sprite.fillRange).toBe(1);
});

/**
 * The box has no child "Text", so `onLoad` adds a label. It does not wrap, which lets Enter end
 * the typing.
 */
const Form = () => (
  <node width={400} height={200}>
    <Page />
    <node name="edit" y={50} width={200} height={40}>
      <EditBox
        began={on(Page, 'began')}
        changed={on(Page, 'changed')}
        ended={on(Page, 'ended')}
        enter={on(Page, 'enter')}
      />
    </node>
    <node name="btnOk" y={-50} width={100} height={40}>
      <Button click={on(Page, 'click')} />
    </node>
  </node>
);

test('typing keeps its keys to itself and ends before a press elsewhere is delivered', () => {
  const page = show(Form);
  const box = page.getChild('edit', EditBox)!;
  input.on('keydown', (code: number) => log.push(`key ${code}`), page);
  input.on('keyup', (code: number) => log.push(`up ${code}`), page);
  input.on('press', () => log.push('press'), page);
  input.press(KeyCode.CtrlLeft, true);
  taken();
  type(box, '1a');
  // The held Ctrl key is let go for the page when the box takes the keyboard, so no listener is
  // left with a key that seems stuck. The typed signs reach `changed` only.
  expect(taken()).toBe('press up 17 began 1 1a');
  press(page.getChild('btnOk')!);
  release(page.getChild('btnOk')!);
  expect(taken()).toBe('ended "1a" press click btnOk');
  type(box, 'b\n');
  expect([taken(), box.focused]).toEqual(['press began 1ab enter ended ""', false]);
  key('q');
  expect(taken()).toBe('key 81 up 81');
  // The Enter that leads to the focus must not also count as Enter within the box, or the box
  // would close as soon as it opened.
  input.on('keydown', () => box.focus(), box);
  expect([input.press(KeyCode.Enter, true), box.focused]).toEqual([true, true]);
  taken();
  key(KeyCode.Esc);
  expect([taken(), box.focused]).toEqual(['ended ""', false]);
  box.focus();
  // Deactivating the page disables the box, and `onDisable` blurs it.
  page.active = false;
  expect(box.focused).toBe(false);
});

// Columns are title, rules, text before, whole text of the field after typing, and text kept. For
// `ac` to `aXYZc` with room for 4, one sign is too many; the common tail `c` is spared and the
// sign before it goes, leaving `aXYc`. A text of six set by code raises the limit to six, so
// deleting one sign works.
test.each([
  ['a full box takes no more', { maxLength: 3 }, 'abc', 'abcd', 'abc'],
  ['nor in the middle, where its end stays', { maxLength: 3 }, 'abc', 'abXc', 'abc'],
  ['of a pasted text the part that fits', { maxLength: 4 }, 'ac', 'aXYZc', 'aXYc'],
  ['what code has set may be longer', { maxLength: 3 }, 'abcdef', 'abcde', 'abcde'],
  ['a sign of two units is one', { maxLength: 2 }, '', '😀😀😀', '😀😀'],
  ['digits only, also full-width ones', { digitsOnly: true }, '', '1x２', '12'],
])('%s', (_, rules, before, typed, after) => {
  const box = Object.assign(show(Form).getChild('edit', EditBox)!, rules);
  box.string = before;
  box.focus();
  box._typed(typed);
  expect(box.string).toBe(after);
});

test('a handler of "changed" may rewrite the text, and the field follows', () => {
  const box = show(Form).getChild('edit', EditBox)!;
  // Replaces the list, so the handler of `Page` is gone. Setting `string` calls no handler and
  // therefore cannot loop; 123 becomes 99, and so does whatever the next digit makes of it.
  box.changedHandlers = [
    new Handler(null, (text: string) => (box.string = String(Math.min(Number(text), 99)))),
  ];
  type(box, '123');
  type(box, '4');
  expect(box.string).toBe('99');
});

test('only the links of a rich text take presses, and keep them from the row', () => {
  const page = show(() => (
    <node width={300} height={40}>
      <Page />
      <Button click={on(Page, 'click')} />
      <node name="text" x={-150} anchorX={0}>
        <RichText fontSize={20} string="ab<on click='go' param='7'>cd</on>" />
      </node>
    </node>
  ));
  page.getChild('text', RichText)!.onLink = (_, method, param) => log.push(method + param);
  // Signs are 10 points wide here and the text starts at 350: 355 lies on the plain `ab`, 375 on
  // the link `cd`.
  click({ x: 355, y: 250 });
  click({ x: 375, y: 250 });
  expect(taken()).toBe('click Page go7');
});

test('layouts leave out inactive children and grow from the inside out, in one frame', () => {
  const page = show(() => (
    <node width={100}>
      <Layout type="column" spacingY={10} paddingTop={5} fit />
      <node name="row" height={20}>
        <Layout spacingX={4} paddingLeft={6} fit />
        <node name="a" width={30} />
        <node name="text">
          <Label string="12" fontSize={20} />
        </node>
        <node name="b" width={30} />
      </node>
      <node name="grid" width={100} anchorY={0}>
        <Layout type="grid" spacingX={10} spacingY={10} fit />
        {[0, 1, 2].map(() => (
          <node width={45} height={45} />
        ))}
      </node>
    </node>
  ));
  const row = page.getChild('row')!;
  const grid = page.getChild('grid')!;
  const places = () => [row.width, row.getChild('b')!.x, page.height, row.y, grid.y];
  // Row width is 6 + 30 + 4 + 20 + 4 + 30 = 94. The grid fits two cells of 45 in a line, so it is
  // 45 + 10 + 45 = 100 high, and the page 5 + 20 + 10 + 100 = 135.
  expect(places()).toEqual([94, 32, 135, 52.5, -67.5]);
  expect(grid.children.map((c) => [c.x, c.y])).toEqual([
    [-27.5, 77.5],
    [27.5, 77.5],
    [-27.5, 22.5],
  ]);
  grid.getComponent(Layout)!.along = 'end';
  // `along` is a plain field, so nothing is laid out until this call. The last line is 45 of 100
  // wide, and its cell moves 55 to the right.
  grid.getComponent(Layout)!.updateLayout();
  expect(grid.children.map((c) => c.x)).toEqual([-27.5, 27.5, 27.5]);
  row.getChild('text', Label)!.string = '1234';
  row.getChild('a')!.active = false;
  grid.children[2]!.active = false;
  page.getComponent(Layout)!.updateLayout();
  // Without `a` and with a text of 40 the row is 6 + 40 + 4 + 30 = 80 wide; the grid is down to
  // one line, so the page is 5 + 20 + 10 + 45 = 80 high.
  expect(places()).toEqual([80, 25, 80, 25, -40]);
  row.active = false;
  step();
  expect([page.height, grid.y]).toEqual([50, -25]);
});

test('a layout also places across its direction, and leaves aligned children to their edge', () => {
  const column = show(() => (
    <node>
      <Layout type="column" fit fitAcross across="start" paddingLeft={5} />
      <node name="back">
        <Align left={0} right={0} top={0} bottom={0} />
      </node>
      <node width={40} height={10} />
      <node name="row">
        <Layout fit fitAcross across="center" />
        <node width={30} height={20} />
        <node width={30} height={8} anchorY={1} />
      </node>
    </node>
  ));
  const box = ({ x, y, width, height }: Node) => [x, y, width, height];
  // `back` has an `Align` and takes no place in the column, but stretches to its final size of 65
  // by 30: 5 of padding plus the row's 60, and 10 plus 20.
  expect(column.children.map(box)).toEqual([
    [0, 0, 65, 30],
    [-7.5, 10, 40, 10],
    [2.5, -5, 60, 20],
  ]);
  const row = column.getChild('row')!;
  expect(row.children.map((c) => c.y)).toEqual([0, 4]);
  row.getComponent(Layout)!.fit = false;
  row.getComponent(Layout)!.along = 'end';
  row.width = 100;
  column.getComponent(Layout)!.updateLayout();
  // The two children need 60 of 100, so `end` puts the spare 40 in front: the first starts at -50
  // + 40 = -10 and has its centre at 5.
  expect(row.children.map((c) => c.x)).toEqual([5, 35]);
  row.children[0]!.anchorX = 0;
  step();
  expect(row.children[0]!.x).toBe(-10);
});

test('the caption of a disabled button goes pale and keeps its own colour for later', () => {
  const button = show(() => (
    <node width={90} height={40}>
      <Button disabledColor="#999999" interactable={false} />
      <node name="txt">
        <Label string="ok" color="#ffff00" />
      </node>
    </node>
  ));
  const label = button.getChild('txt', Label)!;
  // Reads the colour that is drawn, which may differ from the label's own `color`.
  const shown = () => label.runs[0]!.style.color;
  expect([shown(), label.color]).toEqual(['#999999', '#ffff00']);
  button.getComponent(Button)!.interactable = true;
  expect(shown()).toBe('#ffff00');
});

test('aligned nodes follow the screen, stretch between opposite sides, and may move in between', () => {
  const page = show(() => (
    <node>
      <Align left={0} right={0} top={0} bottom={0} />
      <node name="stick" width={100} height={100} scale={0.5}>
        <Align left={20} bottom={10} />
      </node>
      <node name="bar" height={16} anchorY={1}>
        <Align left={100} right={50} top={4} />
      </node>
      <node name="row">
        <Align right={10} />
        <Layout fit={true} />
        <node width={60} />
        <node width={40} />
      </node>
    </node>
  ));
  expect(page.getChild('row')!.x).toBe(440);
  const stick = page.getChild('stick')!;
  const bar = page.getChild('bar')!;
  const places = () => [stick.x, stick.y, bar.x, bar.y, bar.width];
  // The stick counts with its scale, 50 by 50: x is -500 + 20 + 25. The bar gets 1000 - 100 - 50 =
  // 850 of width.
  expect(places()).toEqual([-455, -215, 25, 246, 850]);
  // A frame alone does not align again, so code may move the node until `apply` or a new screen
  // size puts it back.
  stick.setPosition(0, 0);
  step();
  expect(stick.x).toBe(0);
  stick.getComponent(Align)!.apply();
  expect(stick.x).toBe(-455);
  screen.fit(800, 400);
  expect(places()).toEqual([-355, -165, 25, 196, 650]);
});
