/*
 * Runs `EventProxy` against the one real hub, and checks that its listeners end with their node or
 * target and that input arrives as events. The hub is shared by all tests, so each one ends its
 * own listeners by destroying the node or emptying the proxy.
 */
import { expect, test } from 'vitest';
import { Component, type Emitter, engine, errors, input, KeyCode, Node, sceneRoot } from '../engine';
import { EventCenter } from './EventCenter';
import { EventProxy } from './EventProxy';
import { EventType } from './EventType';

errors.throwing = true;
/** Emits what no message looks like. */
const hub = EventCenter.instance as unknown as Emitter;

class View extends Component {
  heard: unknown[] = [];
  /**
   * Keeps arguments flat: an emit with (0, 'reply') leaves two entries.
   */
  hear(...args: unknown[]) {
    this.heard.push(...args);
  }
}

test('a proxy listens as long as its node lives, seen or not, and leaves nothing behind', () => {
  const before = hub.listenerCount;
  const node = new Node();
  const view = node.addComponent(View);
  // Added under text but emitted under a number: both forms must reach the same listener.
  EventProxy.create(node).addEvent('16', view.hear, view);
  hub.emit(16, 0, 'reply');
  node.parent = sceneRoot;
  node.active = false;
  hub.emit(16, 1);
  node.parent = null;
  hub.emit(16, 2);
  expect(view.heard).toEqual([0, 'reply', 1, 2]);

  // Another view of the same event destroys the node first.
  const other = EventProxy.create(null);
  other.addEvent('17', () => node.destroy());
  // Added after the destroying listener, so the node ends in the middle of the emit and 3 must not
  // arrive.
  EventProxy.create(node).addEvent('17', view.hear, view);
  hub.emit('17', 3);
  // The node is gone, so `addEvent` returns before it registers anything.
  EventProxy.create(node).addEvent('17', view.hear, view);
  hub.emit('17', 4);
  hub.emit(16, 5);
  expect(view.heard).toHaveLength(4);
  // This proxy has no node whose end could remove its listener.
  other.removeAllEventListeners();
  engine.step(0);
  expect(hub.listenerCount).toBe(before);
});

test('a component that is gone hears nothing, though the node lives on', () => {
  const node = new Node();
  const view = new Node().addComponent(View);
  // Node and target differ here: the listener stays in the hub, and only the check of `target`
  // inside the wrapper silences it.
  EventProxy.create(node).addEvent('18', view.hear, view);
  view.node.destroy();
  hub.emit('18', 1);
  expect(view.heard).toEqual([]);
  node.destroy();
});

test('dropping one proxy leaves the others of its node', () => {
  const node = new Node();
  const heard: string[] = [];
  const first = EventProxy.create(node);
  first.addEvent('18', () => heard.push('first'));
  EventProxy.create(node).addEvent('18', () => heard.push('second'));
  // `off` gets the wrapper that this `addEvent` made, so the second one under the same key stays.
  first.removeAllEventListeners();
  hub.emit('18');
  expect(heard).toEqual(['second']);
  node.destroy();
});

test('presses and keys reach the hub, held keys once', () => {
  const proxy = EventProxy.create(null);
  const heard: unknown[] = [];
  proxy.addEvent(EventType.MOUSE_DOWN_GLOBAL, (uiPos, screenPos) => heard.push(uiPos, screenPos));
  proxy.addEvent(EventType.KEY_DOWN, (...args) => heard.push(args));
  input.pointer('down', { id: 0, x: 30, y: 40, mouse: true });
  input.pointer('up', { id: 0, x: 30, y: 40, mouse: true });
  input.press(KeyCode.Q, true);
  // A repeat, which the hub drops; the one entry `[KeyCode.Q]` also shows that the flag is not
  // passed on.
  input.press(KeyCode.Q, true, true);
  input.press(KeyCode.Q, false);
  const point = { x: 30, y: 40 };
  expect(heard).toEqual([point, point, [KeyCode.Q]]);
  proxy.removeAllEventListeners();
});
