/*
 * Pins what the helpers of `MyUtils` return, from number texts and decimal sums to directions,
 * countdowns and node boxes. Most cases sit at a limit or at an input that plain arithmetic would
 * get wrong. The tests share no state, so each can change alone.
 */
import { expect, test } from 'vitest';
import { Button, Node, Sprite } from '../engine';
import { MyUtils } from './MyUtils';

// Digits are cut, not rounded: 99,990 gives 9.9, not 10. The second text still writes 99,990 in
// full but shortens 150,000. Negative numbers stay whole in both.
test.each([
  [9999, '9999', '9999'],
  [10_000, '1万', '10000'],
  [15_500, '1.5万', '15500'],
  [99_990, '9.9万', '99990'],
  ['150000', '15万', '15万'],
  [99_999_999, '9999.9万', '9999.9万'],
  [123_456_789, '1.2亿', '1.2亿'],
  [-50_000, '-50000', '-50000'],
])('%s in short is %s, or %s', (value, text, text2) => {
  expect([MyUtils.formatNum(value), MyUtils.formatNum2(value)]).toEqual([text, text2]);
});

test('decimals come out as on paper', () => {
  // Plain addition gives 0.30000000000000004, and `toBe` allows no tolerance.
  expect(MyUtils.numAddFns(0.1, 0.2)).toBe(0.3);
  // Null, undefined and empty text add nothing.
  expect(MyUtils.numAddFns('1.005', 1.1, null, undefined, '')).toBe(2.105);
  expect(MyUtils.numFloatSub(0.3, 0.1)).toBe(0.2);
  expect(MyUtils.numFloatSub(1, 1e-7)).toBe(0.9999999);
  expect(MyUtils.numAccMul(0.1, 3)).toBe(0.3);
  expect(MyUtils.numAccMul(19.9, '0.85')).toBe(16.915);
  // Rounds down without correcting the float: 1.15 * 100 is 114.99999999999999, hence 1.14. Down
  // also holds below zero (-1.25 to -1.3), and negative places count as none.
  expect(MyUtils.GetPreciseDecimal(1.15, 2)).toBe(1.14);
  expect(MyUtils.GetPreciseDecimal(-1.25, 1)).toBe(-1.3);
  expect(MyUtils.GetPreciseDecimal(7.9, -1)).toBe(7);
});

test('levels in the bitmap font', () => {
  // A 0 marks the ten: 21 becomes 2, 0, 1, while 12 loses its leading 1 and becomes 02.
  const texts = [9, 10, 12, 20, 21, 99].map((level) => MyUtils.getComFontTxt(level));
  expect(texts).toEqual(['9j', '0j', '02j', '20j', '201j', '909j']);
  expect(MyUtils.getComFontTxt(15, false)).toBe('05');
});

// Angles start at positive x and grow towards positive y; directions start at positive y and run
// the other way in steps of 45 degrees. So 354.3 falls to direction 2, the nearest. Without any
// distance the angle is 0, but the direction is 4.
test.each([
  [0, 10, 90, 0],
  [10, 10, 45, 1],
  [10, 0, 0, 2],
  [10, -10, 315, 3],
  [0, -10, 270, 4],
  [-10, -10, 225, 5],
  [-10, 0, 180, 6],
  [-10, 10, 135, 7],
  [10, -1, 354.3, 2],
  [0, 0, 0, 4],
])('towards (%i, %i): %d degrees, direction %i', (x, y, angle, direction) => {
  // Starts away from the origin, so that only the difference of the points can give the right
  // result.
  const [from, to] = [
    { x: 3, y: 4 },
    { x: 3 + x, y: 4 + y },
  ];
  expect(MyUtils.getAngle(from, to)).toBeCloseTo(angle, 1);
  expect(MyUtils.getPixesPosDir(from, to)).toBe(direction);
});

// Only the largest units appear: 90,000,000 ms are 25 hours but show just 1 day, and 3,700,000 ms
// lose their 40 seconds.
test.each([
  [90_000_000, false, '1天后开启'],
  [3_700_000, false, '1时1分后开启'],
  [65_000, false, '1分5秒后开启'],
  [65_000, true, '01分05秒后开启'],
])('%i ms until the opening', (ms, pad, text) => {
  expect(MyUtils.getSpecialTimeShow(ms, 25, pad)).toBe(text);
});

test('a random number reaches both ends and nothing beyond', () => {
  // With three equally likely values, 500 draws miss a given one with a chance of (2/3)^500.
  const seen = new Set(Array.from({ length: 500 }, () => MyUtils.randomNum(2, 4)));
  expect([...seen].sort()).toEqual([2, 3, 4]);
});

test('kinds and members of values', () => {
  // Passed without its class, so it must work without `this`.
  const kinds = [1, '', [], {}, null].map(MyUtils.getDataType);
  expect(kinds).toEqual(['Number', 'String', 'Array', 'Object', 'Null']);
  // Falsy members do not count, but an empty object does.
  const members = [[1, 0, '', 'a', false], { a: null, b: {} }, new Map([['a', 1]]), null];
  expect(members.map(MyUtils.getEquipLen)).toEqual([2, 1, 1, 0]);
});

test('boxes with and without scale, greying of a subtree', () => {
  const root = new Node();
  root.scale = 0.5;
  const child = new Node();
  child.parent = root;
  child.setPosition(100, 0);
  child.setSize(40, 20);
  // The centre lies at 100 * 0.5 = 50. Without scale the full width of 40 starts at 50 - 20 = 30;
  // with it, 20 starts at 40.
  expect(MyUtils.getBoundingBoxToWorld(child)).toEqual({ x: 30, y: -10, width: 40, height: 20 });
  expect(MyUtils.getBoundingBoxToWorld(child, true)).toEqual({ x: 40, y: -5, width: 20, height: 10 });
  const sprite = child.addComponent(Sprite);
  MyUtils.setAllGray(root, true);
  expect(sprite.grey).toBe(true);
  const button = child.addComponent(Button);
  // Enabling must also take away the grey set above.
  MyUtils.setBtnEnabeld(button);
  expect([button.interactable, sprite.grey]).toEqual([true, false]);
  MyUtils.setBtnEnabeld(button, false);
  expect([button.interactable, sprite.grey]).toEqual([false, true]);
});
