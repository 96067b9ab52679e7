/*
 * Drives the timers by hand through both ways in which a button wakes: by the returned call, or
 * once 15 seconds have passed.
 */
import { expect, test } from 'vitest';
import { Button, Node } from '../engine';
import { startHeadless } from '../engine/headless';
import { TimeManager } from '../kit/TimeManager';
import { rest } from './rest';

// 14 seconds are too few, 2 more make 16; `late` has run out by then, so it cannot wake a later
// rest.
test('a button rests until the answer, and not for ever when none comes', () => {
  const button = new Node('buy').addComponent(Button);
  button.node.parent = startHeadless();
  const wake = rest(button);
  TimeManager.instance.onFrame(14);
  expect(button.resting).toBe(true);
  wake();
  expect(button.resting).toBe(false);
  const late = rest(button);
  TimeManager.instance.onFrame(14);
  expect(button.resting).toBe(true);
  TimeManager.instance.onFrame(2);
  expect(button.resting).toBe(false);
  rest(button);
  late();
  expect(button.resting).toBe(true);
});
