/*
 * Drives the timers by hand, frame by frame, so no real time passes. The manager is one shared
 * instance: ending its timers between tests leaves its clock and the id counter running, and the
 * tests therefore use only durations relative to the moment a timer is added. They cover counts of
 * calls, changes made from inside a callback, failures, long frames and pauses.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { errors } from '../engine';
import { TimeManager } from './TimeManager';

const frames = (seconds: number, dt = 1 / 60) => {
  for (let i = Math.round(seconds / dt); i > 0; i--) TimeManager.instance.onFrame(dt);
};

beforeEach(() => {
  errors.throwing = true;
  TimeManager.destroyInstance();
});

test.each([
  ['a loop, first after one interval', 1, 5, 5],
  ['intervals below a frame count once a frame', 0.001, 1, 60],
  ['many frames do not add up to a lost call', 0.05, 60, 1200],
])('%s', (_, interval, seconds, calls) => {
  const fn = vi.fn();
  expect(TimeManager.doLoop(fn, interval)).toBeGreaterThan(0);
  expect(fn).not.toHaveBeenCalled();
  frames(seconds);
  expect(fn).toHaveBeenCalledTimes(calls);
});

test('single calls: the argument, the next turn, days ahead', () => {
  const fn = vi.fn();
  TimeManager.doOnce(fn, 5, 3);
  frames(4.9);
  expect(fn).not.toHaveBeenCalled();
  frames(5);
  expect(fn.mock.calls).toEqual([[3]]);

  const turns: number[] = [];
  TimeManager.doOnce(() => {
    turns.push(1);
    // Added while the frame's timers are being run, it has an id above the newest one noted at the
    // start and waits a frame.
    TimeManager.doOnce(() => turns.push(2), 0);
  }, 0);
  frames(1 / 60);
  expect(turns).toEqual([1]);
  frames(1 / 60);
  expect(turns).toEqual([1, 2]);

  const late = vi.fn();
  TimeManager.doOnce(late, 30 * 86_400);
  frames(30 * 86_400 - 100, 100);
  expect(late).not.toHaveBeenCalled();
  frames(100, 100);
  expect(late).toHaveBeenCalledOnce();
});

test('a timer may stop itself, stop others and end them all; old ids stop nothing new', () => {
  const calls: string[] = [];
  const loop = TimeManager.doLoop(() => {
    calls.push('self');
    TimeManager.clearTimer(loop);
    // Both loops are due in the same frame; deleting the second from the map before its turn keeps
    // it from running.
    TimeManager.clearTimer(next);
  }, 1);
  const next = TimeManager.doLoop(() => calls.push('next'), 1);
  frames(3);
  expect(calls).toEqual(['self']);

  TimeManager.doOnce(() => TimeManager.destroyInstance(), 1);
  TimeManager.doOnce(() => calls.push('after the end'), 1);
  frames(2);
  const fresh = vi.fn();
  TimeManager.doLoop(fresh, 1);
  // Ids go on counting after the timers are ended, so the old ones cannot hit the fresh loop.
  for (const id of [0, -1, loop, next]) TimeManager.clearTimer(id);
  frames(1);
  expect(calls).toEqual(['self']);
  expect(fresh).toHaveBeenCalledOnce();
  expect(TimeManager.count).toBe(1);
});

test('one bad timer does not stop the others, and a stall brings no burst of calls', () => {
  errors.throwing = false;
  const log = vi.spyOn(errors, 'log').mockImplementation(() => {});
  const good = vi.fn();
  TimeManager.doOnce(() => {
    throw new Error('bad');
  }, 1);
  TimeManager.doLoop(good, 1);
  // The loop is called once for the 60 seconds and is due again at once, so the next frame brings
  // its second call and the following half second no third.
  TimeManager.instance.onFrame(60);
  expect(log).toHaveBeenCalledOnce();
  frames(0.5);
  expect(good).toHaveBeenCalledTimes(2);
});

test('after a pause what was due in it comes once an answer could be heard; what has begun since has all its time', () => {
  const calls: string[] = [];
  const say = (word: string) => calls.push(word);
  TimeManager.doOnce(say, 600, 'deadline');
  TimeManager.doOnce(say, 3, 'answer');
  TimeManager.doLoop(() => say('loop'), 2);
  frames(1);
  TimeManager.doOnce(say, 8, 'since');
  // Counted from the test's start, the pause comes at second 1: the deadline moves from 600 to 6,
  // the answer stays at 3 and the loop at 2. The timer added since the last frame keeps its 9.
  TimeManager.instance.onFrame(0.01, 900);
  expect(calls).toEqual([]);
  frames(1.5);
  expect(calls).toEqual(['loop']);
  frames(4);
  // At second 6 deadline and loop fall due in the same frame and run in the order they were added.
  expect(calls.slice(1)).toEqual(['answer', 'loop', 'deadline', 'loop']);
  frames(3);
  expect(calls.slice(5)).toEqual(['loop', 'since']);
});
