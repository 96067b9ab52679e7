import { expect, test } from 'vitest';
import { DialogName } from '../../data/DialogName';
import { windowRows } from '.';

test('every window has a name, a row and a prefab of its own', () => {
  const names: string[] = Object.values(DialogName);
  expect(names.filter((name) => !windowRows.has(name))).toEqual([]);
  const paths = [...windowRows.values()].map(({ path }) => path);
  for (const list of [names, paths]) expect(new Set(list).size).toBe(list.length);
});
