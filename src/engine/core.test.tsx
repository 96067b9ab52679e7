/*
 * Checks the node tree, component hooks, tweens, listeners and schedules against one shared scene,
 * with time moved by hand through `engine.step`. Probes write their hooks to a common log, and
 * `taken` reads and empties it, so each expectation sees only what came after the last reading.
 * What a test leaves behind is cleared before the next one.
 */
import { beforeEach, expect, test } from 'vitest';
import { frame } from './frame';
import {
  advanceTweens,
  Component,
  clone,
  defer,
  engine,
  errors,
  type Handler,
  instantiate,
  isValid,
  Node,
  on,
  Prefab,
  sceneRoot,
  tween,
} from './index';
import type { JSX } from './jsx/jsx-runtime';

// A mistake in a hook, listener or timer is thrown on and fails the test, where it would otherwise
// only be logged.
errors.throwing = true;

const log: string[] = [];
class Probe extends Component {
  tag = '';
  onLoad() {
    log.push(`load ${this.tag}`);
  }
  onEnable() {
    log.push(`enable ${this.tag}`);
  }
  start() {
    log.push(`start ${this.tag}`);
  }
  update() {
    log.push(`update ${this.tag}`);
  }
  onDisable() {
    log.push(`disable ${this.tag}`);
  }
  onDestroy() {
    log.push(`destroy ${this.tag}`);
  }
}
class Part extends Component {
  value = 1;
}
class Owner extends Component {
  readonly ui = this.refs({ label: Part, 'box/label': Part, cell: [Part], box: Node });
  hits = 0;
  hit() {
    this.hits++;
  }
}
class Pusher extends Component {
  push: Handler | null = null;
}

const taken = () => log.splice(0).join(', ');
const make = (content: () => JSX.Element) => instantiate(new Prefab('Test', content));

// The step buries what the last test left, and those hooks still write to the log, so the log is
// cleared last.
beforeEach(() => {
  sceneRoot._run(true);
  sceneRoot.destroyChildren();
  engine.step(0);
  log.length = 0;
});

test('hooks run in their fixed order, parents first', () => {
  const root = make(() => (
    <node>
      <Probe tag="a" />
      <node name="b">
        <Probe tag="b" />
      </node>
    </node>
  ));
  expect(taken()).toBe('');
  root.parent = sceneRoot;
  expect(taken()).toBe('load a, load b, enable a, enable b');
  engine.step(0.1);
  expect(taken()).toBe('start a, start b, update a, update b');
  root.getChild('b')!.active = false;
  engine.step(0.1);
  expect(taken()).toBe('disable b, update a');
  let heard = 0;
  root.once('destroyed', () => heard++);
  // The whole branch is invalid at once, but its hooks and the "destroyed" event wait for the
  // burial at the end of the next step. b was disabled before, so it only gets its destroy.
  root.destroy();
  expect([isValid(root), isValid(root.getChild('b')), taken(), heard]).toEqual([false, false, '', 0]);
  expect(isValid(root.addComponent(Part))).toBe(false);
  engine.step(0.1);
  expect([taken(), heard]).toEqual(['disable a, destroy a, destroy b', 1]);
});

test('named parts are the nearest ones and stay reachable; clones find their own', () => {
  const root = make(() => (
    <node>
      <Owner />
      <node name="box">
        <node name="label">
          <Part value={2} />
        </node>
      </node>
      <node name="label">
        <Part value={3} />
        <Pusher push={on(Owner, 'hit')} />
      </node>
      <node name="cell0">
        <Part />
      </node>
      <node name="cell1">
        <Part />
      </node>
    </node>
  ));
  const owner = root.getComponent(Owner)!;
  // Two nodes are called label: the one directly below the root, with 3, is nearer than the one in
  // the box, with 2, which the path reaches.
  expect([owner.ui.label.value, owner.ui['box/label'].value, owner.ui.cell.length]).toEqual([3, 2, 2]);
  owner.ui.label.value = 7;
  const copy = clone(root);
  const twin = copy.getComponent(Owner)!;
  expect([twin.ui.label.value, twin.ui.label === owner.ui.label]).toEqual([7, false]);
  // The handler names only the class; its target is the Owner above it in the copy, so the twin
  // counts the hit.
  copy.getChild('label', Pusher)!.push!.call();
  expect([owner.hits, twin.hits]).toEqual([0, 1]);
  owner.ui.box.parent = null;
  expect(owner.ui['box/label'].value).toBe(2);
});

test('a missing part is named with component and node', () => {
  const root = make(() => (
    <node name="Dlg">
      <Owner />
    </node>
  ));
  // Building the node does not fail; the error comes when the part is read.
  expect(() => root.getComponent(Owner)!.ui.label).toThrow('Owner on "Dlg": no part "label"');
});

test('tweens carry left-over time on and end with their node', () => {
  const node = new Node('n');
  const calls: number[] = [];
  tween(node)
    .to(0.1, { x: 10 })
    .call(() => calls.push(node.x))
    .by(0.1, { x: 10 })
    .repeat(2)
    .start();
  // At 0.1 s x is 10 and the call notes it; the 0.05 s left over are half of the next part, which
  // gives 15.
  engine.step(0.15);
  expect([calls, Math.round(node.x)]).toEqual([[10], 15]);
  // At 0.31 s in all, the second round has brought x from 20 back to 10, and the call has noted it
  // again.
  engine.step(0.16);
  expect(calls).toEqual([10, 10]);
  tween(node)
    .call(() => node.destroy())
    .call(() => calls.push(0))
    .start();
  // The node given second stays alive, so it is the end of the tweened node that stops this one.
  tween(node, new Node('owner')).delay(1).start();
  engine.step(0.1);
  expect(calls).toEqual([10, 10]);
  engine.step(0.01);
  expect(engine.count()).toMatchObject({ tweens: 0, schedules: 0, updating: 0, nodes: 1 });
});

test('listeners may change the list that runs, and end with their target', () => {
  const hub = new Node('hub');
  const owner = new Node('owner');
  const heard: string[] = [];
  const late = () => heard.push('late');
  // Each change makes a new list while `emit` walks the old one: second is marked as ended and
  // skipped, late stands only in the new list.
  hub.on('x', () => {
    heard.push('first');
    hub.off('x', second);
    hub.on('x', late);
  });
  const second = () => heard.push('second');
  hub.on('x', second);
  hub.on('x', () => heard.push('owned'), owner);
  hub.emit('x');
  expect(heard.splice(0)).toEqual(['first', 'owned']);
  owner.destroy();
  hub.emit('x');
  expect(heard).toEqual(['first', 'late']);
});

test('what was listened to for a while is not kept in memory', () => {
  const window = new Node('window');
  const [shown, closed] = [new Node('shown'), new Node('closed')];
  for (const node of [shown, closed]) node.on('x', taken, window);
  shown.on('y', taken, window);
  shown.off('x', taken, window);
  closed.destroy();
  // The window counts its subscriptions per emitter: shown went from 2 to 1 and stays, while the
  // end of closed removed its entry.
  expect([...window._heard!.keys()]).toEqual([shown]);
  shown.off('y', taken, window);
  expect(window._heard!.size).toBe(0);
});

test('what a hook switches on again, or moves away, while its parent is switched off is on', () => {
  class Stubborn extends Component {
    onDisable() {
      this.node.active = true;
    }
  }
  const node = new Node('n');
  node.addComponent(Stubborn);
  const child = new Node('child');
  child.parent = node;
  node.parent = sceneRoot;
  // The hook switches the node on again before this assignment is over; the child must not stay
  // off.
  node.active = false;
  expect([node.activeInTree, child.activeInTree]).toEqual([true, true]);

  class Saver extends Component {
    onDisable() {
      saved.parent = sceneRoot;
    }
  }
  const [window, first, saved] = [new Node('window'), new Node('first'), new Node('saved')];
  first.addComponent(Saver);
  // The right assignment runs first, so saved enters the window before first does.
  first.parent = saved.parent = window;
  window.parent = sceneRoot;
  window.active = false;
  expect([first.activeInTree, saved.activeInTree]).toEqual([false, true]);
});

test('a component that removes itself while it loads does not take the next one along', () => {
  class Once extends Component {
    onLoad() {
      // If this shortened the list under a walk by index, the Probe would slip into the place just
      // passed and miss its hooks.
      this.node.removeComponent(this);
    }
  }
  const node = new Node('n');
  node.addComponent(Once);
  node.addComponent(Probe);
  node.parent = sceneRoot;
  expect(taken()).toBe('load , enable ');
});

test('hours on a hidden page, without a frame, fill no memory', () => {
  const node = new Node('shown');
  const ended: string[] = [];
  for (let i = 0; i < 3; i++) {
    const monster = make(() => (
      <node>
        <Probe tag={`${i}`} />
        <Part />
      </node>
    ));
    monster.parent = sceneRoot;
    monster.getComponent(Part)!.schedule(taken, 1);
    monster.on('destroyed', () => ended.push('end'));
    node.parent = i % 2 ? null : sceneRoot;
    node.x = i;
    defer(() => monster.destroy());
    // Takes the place of the frame: it runs the deferred destroy and buries the monster in the
    // same call. The node reports changes again and again, yet is kept once, and ended monsters
    // are filtered out.
    advanceTweens(0.03);
  }
  expect([ended.length, frame.changed, frame.updating, frame.starting]).toEqual([
    3,
    [sceneRoot, node],
    [],
    [],
  ]);
  expect(taken()).toContain('destroy 2');
});

test('deferred calls run before drawing, schedules stand still while inactive', () => {
  const node = new Node('n');
  node.parent = sceneRoot;
  const part = node.addComponent(Part);
  let ticks = 0;
  part.schedule(() => ticks++, 0.1);
  for (let i = 0; i < 10; i++) engine.step(0.05);
  expect(ticks).toBe(5);
  node.active = false;
  // This would be ten intervals, but the time left does not go down while the owner is off.
  engine.step(1);
  expect(ticks).toBe(5);
  node.active = true;
  let calls = 0;
  class Later extends Component {
    update() {
      // Updates run after new schedules are admitted, so this call waits for the next step.
      this.scheduleOnce(() => calls++);
    }
  }
  node.addComponent(Later);
  engine.step(0.1);
  expect(calls).toBe(0);
  engine.step(0.1);
  expect(calls).toBe(1);
  let drawn = '';
  // The first round of `finish` destroys the node, whose listener defers once more; the second
  // round runs that before the view draws.
  node.on('destroyed', () => defer(() => (drawn += 'too ')));
  defer(() => {
    drawn += 'deferred ';
    node.destroy();
  });
  engine.view = { draw: () => (drawn += 'drawn'), release: () => {} };
  engine.step(0);
  engine.view = null;
  expect(drawn).toBe('deferred too drawn');
});
