/*
 * Sends a grid through writeGrid and readGrid, and checks that readGrid throws when the bytes run
 * out.
 */
import { expect, test } from 'vitest';
import { AREA_SHIFT, Cell, type MapGrid, readGrid, writeGrid } from './grid';

test('what is written is read again, also runs over many rows', () => {
  const cells = new Uint16Array(400 * 400);
  cells.fill(Cell.Blocked, 0, 3);
  cells.fill((300 << AREA_SHIFT) | Cell.Hidden, 70_000);
  cells[cells.length - 1] = Cell.Barrier2;
  const grid: MapGrid = { columns: 400, rows: 400, cells, pkAreas: new Set([0, 300]) };
  const bytes = writeGrid(grid);
  // Runs end at 65535 cells, so there are six instead of four: 17 numbers in 34 bytes.
  expect(bytes.length).toBeLessThan(50);
  expect(readGrid(bytes)).toEqual(grid);
});

test('a file that ends too early is an error, not an endless search', () => {
  expect(() => readGrid(Uint8Array.of(9, 0, 9, 0, 0, 0, 5, 0, 1, 0))).toThrow(RangeError);
  // Runs of 0 cells fill nothing, but each reads 4 bytes, so the data ends.
  expect(() => readGrid(Uint8Array.of(9, 0, 9, 0, 0, 0, 0, 0, 1, 0))).toThrow(RangeError);
});
