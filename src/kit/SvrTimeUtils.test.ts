/*
 * Pins down day counting, time left and the frame-driven clocks. The clocks are module state that
 * outlives a test, so the tests set the server values they read and measure client time from a
 * deadline taken off the clock itself.
 */
import { expect, test } from 'vitest';
import { engine } from '../engine';
import { SvrTimeUtils } from './SvrTimeUtils';

const HOUR = 3_600_000;
/** A moment of China's clock. */
const at = (text: string) => Date.parse(`${text}+08:00`);

// Days turn at midnight in China, not 24 hours after the opening: in the third row seven hours
// suffice for day 2.
test.each([
  ['2024-03-05T09:00', '2024-03-05T23:59:59', 1, 1000],
  ['2024-03-05T09:00', '2024-03-06T00:00:00', 2, 24 * HOUR],
  ['2024-03-05T23:59', '2024-03-06T07:00:00', 2, 17 * HOUR],
  ['2024-02-28T09:00', '2024-03-05T12:00:00', 7, 12 * HOUR],
])('opened %s, now %s: day %i', (opened, now, day, left) => {
  SvrTimeUtils.svrOpenTime = SvrTimeUtils.mergerServerTime = at(opened);
  // No frame runs after this, so the clock stands still and exact results can be expected.
  SvrTimeUtils.svrCurTime = at(now);
  expect(SvrTimeUtils.getOpenServerDay()).toBe(day);
  expect(SvrTimeUtils.getMergerServerDay()).toBe(day);
  expect(SvrTimeUtils.getLeftTimeToDay(day)).toBe(left);
  expect(SvrTimeUtils.getLeftTimeToDay(day - 1)).toBe(0);
  expect(SvrTimeUtils.getOpenSvrTime()).toBe(at(now) - at(opened));
});

test('a server that was never merged is at merge day 0', () => {
  SvrTimeUtils.mergerServerTime = 0;
  expect([SvrTimeUtils.getMergerServerDay(), SvrTimeUtils.getMergerSvrTime()]).toEqual([0, 0]);
});

test('the clocks move with the frames and are right again after a pause', () => {
  const frame = (dt: number) => {
    engine.step(dt);
    SvrTimeUtils.onFrame(dt);
  };
  SvrTimeUtils.svrCurTime = 1_000_000;
  const deadline = SvrTimeUtils.clientTime + 5000;
  for (let i = 0; i < 120; i++) frame(1 / 60);
  expect(SvrTimeUtils.getSvrTime()).toBe(1_002_000);
  expect(deadline - SvrTimeUtils.clientTime).toBe(3000);

  // The page was hidden: its own clock moved it a little, the engine knows the whole time.
  SvrTimeUtils.onFrame(0.03);
  // The engine reaches 602,020 ms, which replaces the 2,050 summed from frames; less the
  // deadline's 5,000 that leaves 597,020.
  engine.time += 600_000;
  frame(0.02);
  expect(SvrTimeUtils.getSvrTimeSecond()).toBe(1602);
  expect(SvrTimeUtils.clientTime - deadline).toBe(597_020);
});
