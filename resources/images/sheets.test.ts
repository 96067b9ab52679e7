/*
 * Loads all sheet modules under the folder at once and runs the same two tests on each. Pictures
 * and font letters are merged into one list of rows, which both tests walk. The row's name is the
 * assertion message, so a failure names the picture.
 */
import { describe, expect, test } from 'vitest';
import type { SheetSource } from './svg';

const sheets = import.meta.glob<{ default: SheetSource }>('./sheets/**/*.ts', { eager: true });

describe.each(Object.entries(sheets))('%s', (_, { default: { pictures = {}, fonts = {} } }) => {
  const letters = Object.values(fonts).flatMap((font) => Object.entries(font.signs));
  const rows = [
    ...Object.entries(pictures),
    ...letters.map(([sign, letter]) => [sign, letter.picture] as const),
  ];

  test('every picture is drawn with icons and gradients that exist', () => {
    for (const [name, [width, height, , drawing]] of rows) {
      const svg = drawing(width, height);
      const missing = [...svg.matchAll(/url\(#([^)]+)\)/g)].filter(([, id]) => !svg.includes(`id="${id}"`));
      expect(missing, name).toEqual([]);
      expect(svg, name).not.toMatch(/NaN|undefined/);
    }
  });

  test('the fixed borders leave a middle to stretch, on whole pixels', () => {
    for (const [name, [width, height, slice]] of rows) {
      // One number counts for all four sides, null for no border: 14 on a width of 48 leaves 20.
      const [top, right, bottom, left] =
        typeof slice === 'number' ? Array(4).fill(slice) : (slice ?? [0, 0, 0, 0]);
      expect(left + right, name).toBeLessThan(width);
      expect(top + bottom, name).toBeLessThan(height);
      expect([width * 2, height * 2].every(Number.isInteger), name).toBe(true);
    }
  });
});
