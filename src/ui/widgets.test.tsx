/*
 * Runs the interface widgets on a headless engine: small node trees are built, driven by simulated
 * taps, drags, typed text and steps of time, and compared with what they reported. Callbacks push
 * words into the shared `log`, and `taken` empties it, so an expectation covers only what happened
 * since the last reading. Within a test the order of steps matters, because later ones go on from
 * the state that earlier ones left.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import {
  Button,
  EditBox,
  engine,
  instantiate,
  isValid,
  Label,
  Node,
  Prefab,
  ScrollView,
  Sprite,
  SpriteFrame,
  Texture,
  Toggle,
  ToggleGroup,
} from '../engine';
import { click, move, press, release, startHeadless, step, type } from '../engine/headless';
import type { JSX } from '../engine/jsx/jsx-runtime';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { fillRoom } from '../kit/rooms';
import { TimeDisplay } from '../kit/TimeDisplay';
import { CdMask } from './CdMask';
import { DragBase, DragGroup } from './DragBase';
import { MyRichText } from './MyRichText';
import { NumberStepper } from './NumberStepper';
import { Tab } from './Tab';
import { TimerComp } from './TimerComp';
import { UIEffectComp } from './UIEffectComp';
import { UiUtils } from './UiUtils';
import { WheelControl } from './WheelControl';

let canvas: Node;
const log: unknown[] = [];
const taken = () => log.splice(0).join(' ');
// Each test gets a fresh canvas of 1000 by 500, whose middle is 500, 250. The click sound becomes
// a log entry, so a tap that a widget accepts can be told from one that it ignores.
beforeEach(() => {
  canvas = startHeadless({ width: 1000, height: 500 });
  fillRoom('sound', { playClick: () => log.push('sound') });
  log.length = 0;
});

/**
 * Runs one step after hanging the node under the canvas, so that a test starts from a tree that
 * has already had a frame.
 */
function show(content: () => JSX.Element): Node {
  const node = instantiate(new Prefab('Page', content));
  node.parent = canvas;
  step();
  return node;
}

/**
 * The caption stands twice in each toggle, plain and below the check mark, so a changed label has
 * to reach both.
 */
const Tabs = () => (
  <node>
    <ToggleGroup />
    <Tab />
    {['甲', '乙', '丙'].map((caption, i) => (
      <node name={`Toggle${i + 1}`} x={100 * i} width={90} height={40}>
        <Toggle />
        <node name="txt">
          <Label string={caption} />
        </node>
        <node name="Checkmark">
          <node name="txt">
            <Label string={caption} />
          </node>
        </node>
      </node>
    ))}
  </node>
);

test('tabs: one at a time, by tap and by code, also a hidden one', () => {
  const tab = show(Tabs).getComponent(Tab)!;
  const told = vi.spyOn(console, 'error').mockReturnValue();
  tab.bindSelectHandler((i) => log.push(i));
  const checked = () =>
    tab.node
      .findBelow(Toggle)
      .map((t) => (t.isChecked ? 1 : 0))
      .join('');
  // Choosing by code reports 0 without a sound. The first tap gives a sound and 1, the second tap
  // on the same tab only a sound.
  tab.selectIndex = 0;
  click(tab.getBtnNode(1)!);
  click(tab.getBtnNode(1)!);
  expect([taken(), checked(), tab.selectIndex]).toEqual(['0 sound 1 sound', '010', 1]);
  // With repeats on, a tap on the chosen tab reports again. Tab 2 can be chosen though hidden,
  // while -1 reports nothing and leaves tab 2 checked.
  tab.isRepeatEvent = true;
  click(tab.getBtnNode(1)!);
  tab.setTabShowOrHide(0, false);
  tab.setTabShowOrHide(2, false);
  tab.selectIndex = 2;
  tab.selectIndex = -1;
  expect([taken(), checked(), tab.getFirstActiveIndex()]).toEqual(['sound 1 2', '001', 1]);
  expect(told).toHaveBeenCalledOnce();
  told.mockRestore();
  // A disabled tab gives neither a sound nor a report.
  tab.setEnable(1, false);
  click(tab.getBtnNode(1)!);
  tab.setTabBtnLabel(1, '丁');
  expect([
    taken(),
    tab.node
      .getChild('Toggle2')!
      .findBelow(Label)
      .map((l) => l.string)
      .join(''),
  ]).toEqual(['', '丁丁']);
});

test('a countdown goes on under a hidden node, and its end may start it again', () => {
  const node = show(() => (
    <node>
      <node name="timer">
        <Label />
        <TimerComp />
      </node>
    </node>
  ));
  const timer = node.getChild('timer', TimerComp)!;
  const text = () => timer.lbTime!.string;
  timer.init(
    '剩余{0}',
    '结束',
    TimeDisplay.Display_3,
    (ms) => log.push(Math.round(ms / 1000)),
    () => log.push('end'),
  );
  timer.startTimer(3000);
  expect([text(), taken()]).toEqual(['剩余00:03', '3']);
  // After 2.5 of 3 seconds half a second is left and the text still says 1, so the display rounds
  // up.
  node.active = false;
  step(2.5);
  expect([text(), taken(), timer.isTimering]).toEqual(['剩余00:01', '2 1', true]);
  step(1);
  expect([text(), taken(), timer.isTimering]).toEqual(['结束', 'end', false]);
  let rounds = 0;
  // The condition holds in rounds 1 and 2 and fails in round 3, which ends the chain of restarts.
  timer.endCallBack = () => ++rounds < 3 && timer.startTimer(0);
  // A time below zero shows the end text at once, but the end callback waits for a later step:
  // `rounds` is still 0 here.
  timer.startTimer(-5);
  expect([text(), rounds]).toEqual(['结束', 0]);
  step(1);
  expect(rounds).toBe(3);
  // With 1 as second argument the time counts up: 5 seconds plus 2.2 show as 7, while the passed
  // time leaves out the starting value.
  timer.startTimer(5000, 1);
  step(2.2);
  expect([text(), Math.round(timer.getPassTime())]).toEqual(['剩余00:07', 2200]);
  timer.clear();
  step(2);
  expect([text(), engine.count().tweens]).toEqual(['', 0]);
});

test('a number is kept within its bounds, whatever is pressed or typed', () => {
  const node = show(() => (
    <node width={200} height={40}>
      <NumberStepper />
      <node name="btnReduce" x={-80} width={36} height={36}>
        <Button />
      </node>
      <node name="editBox" width={100} height={36}>
        <EditBox />
      </node>
      <node name="btnAdd" x={80} width={36} height={36}>
        <Button />
      </node>
    </node>
  ));
  const stepper = node.getComponent(NumberStepper)!;
  const box = stepper.editBox;
  stepper.onErroCallBack = () => log.push('too much');
  stepper.resgiterCallBack((value) => log.push(value));
  stepper.init(10);
  expect([box.string, taken()]).toEqual(['1', '']);
  const deadEnds = () => [stepper.btnReduce.dull, stepper.btnAdd.dull];
  expect(deadEnds()).toEqual([true, false]);
  // The button reports 2 and setting the value reports 10. A press at the upper bound still
  // sounds, but calls the error callback instead of reporting a value.
  click(stepper.btnAdd.node);
  stepper.value = 10;
  expect(deadEnds()).toEqual([false, true]);
  click(stepper.btnAdd.node);
  expect([box.string, taken()]).toEqual(['10', 'sound 2 10 sound too much']);
  // Typing past the bound falls back to 10. That is the value already held, so nothing is reported
  // and the next reading finds only the 1 from the emptied box.
  box.string = '2';
  type(box, '5');
  expect([box.string, box.focused, stepper.value]).toEqual(['10', false, 10]);
  box.focus();
  // An empty box counts as the least value but stays empty while it has the focus; only `blur`
  // writes the 1 into it, without a second report.
  box._typed('');
  expect([box.string, taken()]).toEqual(['', '1']);
  box._typed('5');
  expect([box.string, taken()]).toEqual(['5', '5']);
  box._typed('');
  expect(taken()).toBe('1');
  box.blur();
  expect([box.string, taken()]).toEqual(['1', '']);
  stepper.init(99, 10);
  box.focus();
  // The least is 10 here. The 2 on the way to 25 is neither reported nor corrected, since
  // correcting it at once would make 25 impossible to type.
  for (const text of ['2', '25']) box._typed(text);
  expect([box.string, taken()]).toEqual(['25', '25']);
  // Who presses "buy" now means the least, and may go on typing all the same.
  box._typed('');
  expect([stepper.value, box.string]).toEqual([10, '']);
});

test('single, double and long clicks; a new binding replaces the old one', () => {
  const node = show(() => <node width={100} height={100} />);
  const say = (word: string) => () => log.push(word);
  UiUtils.onAddEvent(node, say('old'));
  UiUtils.onAddEvent(node, say('one'), say('two'), say('long'));
  // With a double-click handler bound, a single click is held back until no second one can follow:
  // at first there is only the sound, and 0.42 seconds later the word.
  click(node);
  expect(taken()).toBe('sound');
  step(0.42);
  expect(taken()).toBe('one');
  // Three quick clicks make one double click, with no single click left over.
  for (let i = 0; i < 3; i++) click(node);
  step(0.42);
  expect(taken()).toBe('sound sound sound two');
  // A press of 0.4 seconds is a long click, and its release does not count as a single one as
  // well.
  press(node);
  step(0.4);
  release(node);
  step(0.5);
  click(node);
  step(0.42);
  expect(taken()).toBe('sound long sound one');
  // Hiding the node drops the click that was still waiting, and a button that is not interactable
  // does not even sound. So one sound is all that remains.
  click(node);
  node.active = false;
  step(0.5);
  node.active = true;
  node.getComponent(Button)!.interactable = false;
  click(node);
  step(0.5);
  expect(taken()).toBe('sound');
  // A list draws its row anew under the finger.
  node.getComponent(Button)!.interactable = true;
  for (const [seconds, word] of [
    [0.1, 'one'],
    [0.4, 'long'],
  ] as const) {
    // The new binding arrives between press and release, yet the press keeps its starting time:
    // 0.1 seconds give a single click, 0.4 a long one. Without a double-click handler the single
    // click is reported at once.
    press(node);
    step(seconds);
    UiUtils.onAddEvent(node, say('one'), null, say('long'));
    release(node);
    expect(taken()).toBe(`sound ${word}`);
  }
  // Binding anew between two clicks must not reset their count, or a double click could not happen
  // on a row that is redrawn after the first.
  for (let i = 0; i < 2; i++) {
    UiUtils.onAddEvent(node, say('one'), say('two'));
    click(node);
  }
  step(0.5);
  expect(taken()).toBe('sound sound two');
});

test('a link calls the method that it names, if that is allowed', () => {
  const text = show(() => (
    <node>
      <MyRichText fontSize={20} />
    </node>
  )).getComponent(MyRichText)!;
  const target = {
    _onRichClick: (_event: unknown, param: string) => log.push(param),
    secret: () => log.push('secret'),
  };
  text.setClickCb(target, ['_onRichClick']);
  text.setText(`<on click='_onRichClick' param='7'>ab</on><on click='secret'>cd</on>`);
  // The text is centred on the canvas, so the first tap meets "ab" and the second "cd". The method
  // `secret` exists on the target but is not in the list of allowed names, so its link does
  // nothing.
  click({ x: 490, y: 250 });
  click({ x: 515, y: 250 });
  expect(taken()).toBe('7');
});

test('an effect plays as often as it should, tells its end once, and goes', () => {
  const drawn: number[] = [];
  let held = 0;
  // Id 7 has four frames of 100 ms, other ids have none. `held` counts frames taken and not yet
  // released, and a draw after the release would be recorded as 9, which the maximum of 3 rules
  // out.
  UIEffectComp.framesOf = (id) => {
    if (id !== 7) return null;
    held++;
    return { count: 4, tick: 100, draw: (_, i) => drawn.push(held ? i : 9), release: () => held-- };
  };
  const effect = UIEffectComp.create(canvas);
  effect.effectId = 7;
  effect.startPlay(2, () => log.push('end'));
  // Two rounds of four frames last 0.8 seconds: at 0.35 the end is still to come, at 0.85 it has
  // been told and the frames are released.
  step(0.35);
  expect([Math.max(...drawn), taken()]).toEqual([3, '']);
  step(0.5);
  expect([taken(), held, Math.max(...drawn)]).toEqual(['end', 0, 3]);
  effect.startPlay(-1, () => log.push('never'));
  // After 2.95 seconds of endless play 29 frames have passed, and 29 modulo 4 is 1. Calling `play`
  // again with the same id goes on from there instead of starting over at 0.
  step(2.95);
  // Windows draw themselves anew at any time.
  effect.play(7, 0, -1);
  expect(drawn.at(-1)).toBe(1);
  step(0.1);
  expect(drawn.at(-1)).toBe(2);
  effect.stopPlay();
  effect.endAction = 2;
  // An id without frames still tells its end, so a caller waiting for it is not stuck, and with
  // this `endAction` the component is gone afterwards.
  effect.play('8', 0, 1, 0, () => log.push('unknown'));
  step(0.1);
  expect([taken(), held, isValid(effect), engine.count().tweens]).toEqual(['unknown', 0, false, 0]);
});

/**
 * A drop is logged by the cell that receives it, as source>target, and a removal by the cell that
 * was dragged.
 */
class Cell extends DragBase<string> {
  override onItemDrop(source: DragBase) {
    super.onItemDrop(source);
    log.push(`${source.dataSource}>${this.node.name}`);
  }
  override onItemDelete() {
    log.push(`${this.dataSource} away`);
  }
}
const Cells = () => (
  <node width={400} height={100}>
    <ScrollView />
    <node name="view" width={400} height={100}>
      <node name="content" width={400} height={300}>
        {['a', 'b', 'c'].map((name, i) => (
          <node name={name} x={100 * i - 100} y={100} width={60} height={60}>
            <Cell isDragAble dataSource={name} dragGroup={name === 'c' ? DragGroup.Equip : DragGroup.Bag} />
            <node name="icon" width={60} height={60}>
              <Button />
            </node>
          </node>
        ))}
      </node>
    </node>
  </node>
);

test('a cell is dragged out of its list to another cell, to itself, or away', () => {
  const page = show(Cells);
  // Fills the canvas behind the page. The point 900, 400 lies outside the page and so meets this
  // node.
  const world = Object.assign(new Node('MainUIRock'), { width: 1000, height: 500, blockInput: true });
  world.parent = canvas;
  world.setSiblingIndex(0);
  const [a, b, c] = page.findBelow(Cell).map((cell) => cell.node) as [Node, Node, Node];
  const drag = (from: Node, to: Node | { x: number; y: number }) => {
    press(from);
    move(to);
    release(to);
    return taken();
  };
  // The icon has its own click handler, which must stay silent when the press turns into a drag.
  UiUtils.onAddEvent(a.getChild('icon')!, () => log.push('click'));
  expect(drag(a, b)).toBe('sound a>b');
  expect(drag(b, b)).toBe('sound');
  expect(drag(b, { x: 900, y: 400 })).toBe('sound b away');
  // Unlike b, this cell belongs to the group `Equip`, and dropping it outside the page does not
  // delete it.
  expect(drag(c, { x: 900, y: 400 })).toBe('sound');
  // Nobody drops what he carries on something that he does not see.
  const window = Object.assign(new Node('window'), { width: 60, height: 60, blockInput: true });
  window.parent = b.parent;
  window.setPosition(b.x, b.y);
  expect(drag(a, b)).toBe('sound');
  window.destroy();
  b.active = false;
  // Between the cells of a window nothing is thrown away.
  expect(drag(a, { x: 500, y: 250 })).toBe('sound');
  // Hiding the cell in mid-drag ends the drag without a report, and the list has not scrolled
  // along with the finger.
  press(c);
  move(a);
  c.active = false;
  expect([taken(), page.getComponent(ScrollView)!.offset.y]).toEqual(['sound', 0]);
});

test('what was dragged from a window that closes leaves the screen with it, and lists scroll again', () => {
  const page = show(Cells);
  for (const name of [EventType.SCROLL_DISABLE, EventType.SCROLL_ENABLE]) {
    EventCenter.instance.on(name, () => log.push(name), canvas);
  }
  const cell = page.findBelow(Cell)[0]!;
  cell.dragSpriteFrame = new SpriteFrame(new Texture({ width: 1, height: 1, source: null }));
  press(cell.node);
  move({ x: 900, y: 400 });
  // The dragged picture hangs under the canvas, not under the page, so destroying the page does
  // not by itself take it away.
  const dragged = canvas.getChild('Drag')!;
  expect(dragged.active).toBe(true);
  page.destroy();
  step();
  expect(dragged.active).toBe(false);
  // The late release must not enable scrolling a second time; each event is expected once.
  release({ x: 900, y: 400 });
  expect(taken()).toBe('sound SCROLL_DISABLE SCROLL_ENABLE');
});

test('a cooldown is right after its window was hidden', () => {
  const mask = show(() => (
    <node>
      <CdMask />
      <node name="mask">
        <Sprite />
      </node>
      <node name="time_label">
        <Label />
      </node>
    </node>
  )).getComponent(CdMask)!;
  const label = mask.node.getChild('time_label', Label)!;
  mask.init(60, 60);
  // Three of six seconds are left. Half a second later 2.5 / 6 gives 0.42 of the mask, and the
  // label rounds 2.5 down to 2.
  mask.runCd(3000, 6000);
  step(0.5);
  expect([label.string, mask.node.getChild('mask', Sprite)!.fillRange.toFixed(2)]).toEqual(['2', '0.42']);
  canvas.active = false;
  // Only 2.5 seconds were left, so the cooldown has to be over when the canvas is shown again.
  step(3);
  canvas.active = true;
  step();
  expect(mask.isCding).toBe(false);
  mask.runCd(0, 0);
  step(1);
  expect([mask.isCding, label.string]).toEqual([true, '']);
});

test('a wheel turns to its sector and stops once', () => {
  const node = new Node('pointer');
  const wheel = new WheelControl(node, 8);
  wheel.rollWheel(2, () => log.push('stop'));
  // Ten seconds in frames of 1/60; "stop" must appear once although updates go on after the wheel
  // has come to rest.
  for (let i = 0; i < 600; i++) wheel.updateWheel(1 / 60);
  // Eight sectors are 45 degrees each, so sector 2 lies at -90, which is 270 once the angle is
  // brought into 0 to 359.
  expect([taken(), Math.round(((node.angle % 360) + 360) % 360)]).toEqual(['stop', 270]);
  wheel.rollTarget(0);
  expect(node.angle).toBe(0);
});
