/*
 * Draws small maps as rows of signs and compares the way found with a string of directions. All
 * tests share one path finder, and `startWorld` fits it to each new map, so `walk` has to come
 * before any direct call.
 */
import { expect, test } from 'vitest';
import { startWorld } from '../headless';
import { AStarPath } from './AStarPath';

const path = AStarPath.instance;

/** The way from "S" to "T" as directions, 0 up and then clockwise. A blocked target is a "X". */
function walk(rows: string[]): string {
  startWorld(rows.map((row) => row.replace('X', '#')));
  const find = (signs: RegExp) => {
    const y = rows.findIndex((row) => signs.test(row));
    return [rows[y]!.search(signs), y] as const;
  };
  path.findPath(...find(/S/), ...find(/[TX]/));
  // The list has the last step first, so it is reversed to read from the start.
  return path.getStepList().reverse().join('');
}

// Where ways cost the same, the order of search decides: "343" and "433" both cost 38.
test.each([
  ['diagonally, also between corners', ['S#', '#T'], '3'],
  ['to the upper left cell of the map', ['T..', '...', '..S'], '77'],
  ['around a wall', ['.....', '.S#T.', '..#..', '.....'], '13'],
  ['straight when both ways are equally far', ['S....T'], '22222'],
  ['first found, first taken', ['......', 'S....T', '......'], '22222'],
  ['nowhere when the target is walled in', ['S.###', '..#T#', '..###'], ''],
  ['to the first free cell on the line back from a blocked target', ['S..##X'], '22'],
  ['beside a blocked target when the line itself is blocked', ['S....', '.....', '..##.', '...X.'], '343'],
  ['nowhere when that cell is the start', ['.S#X'], ''],
])('leads %s', (_what, rows, steps) => {
  expect(walk(rows)).toBe(steps);
});

test('a way is taken step by step, and stays when somebody asks for the way to where he stands', () => {
  expect(walk(['S..', '...', '.T.'])).toHaveLength(2);
  // Returns before the old way is cleared, so two steps remain.
  expect(path.findPath(1, 1, 1, 1)).toBe(false);
  expect(path.getLeftStepNum()).toBe(2);
  expect(path.watchNextStep()).toBe(path.getNextStep());
  path.getNextStep();
  expect(path.hasNextStep()).toBe(false);
  expect(path.findPath(0, 0, 3, 0)).toBe(false);
});
