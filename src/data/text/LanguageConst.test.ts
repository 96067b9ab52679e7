/*
 * Holds the merged table of fixed texts against the files beside it, and tries the lookup for keys
 * put together at run time.
 */
import { expect, test } from 'vitest';
import { LanguageConst, textOf } from './LanguageConst';

test('every text file is in the table, and no key stands in two', () => {
  const files = import.meta.glob<Record<string, unknown>>(['./*.ts', '!./*.test.ts', '!./LanguageConst.ts'], {
    eager: true,
  });
  const keys = Object.values(files).flatMap((file) =>
    Object.values(file).flatMap((texts) => Object.keys(texts as object)),
  );
  // Sorting keeps duplicates, so a key held by two files makes the left list longer than the
  // table, where spreading merged them.
  expect(keys.toSorted()).toEqual(Object.keys(LanguageConst).toSorted());
});

test('a key that is put together reaches its text or an empty one', () => {
  const names = [0, 10, 12, 13, 14].map((mode) => textOf(`pc_pkname${mode}`));
  expect(names).toEqual(['和平', '', '帮会', '', '队伍']);
  expect([textOf('constructor'), textOf('placenames')]).toEqual(['', '']);
});
