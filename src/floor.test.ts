/** The floor stands below the features: none of its files imports one of theirs. */
import { expect, test } from 'vitest';

const floor = ['engine', 'kit', 'platform', 'data', 'net', 'ui'];
const sources = import.meta.glob<string>(['./*/**/*.{ts,tsx}', '!**/{headless,*.test,*.shot}.*'], {
  eager: true,
  import: 'default',
  query: '?raw',
});
const folderOf = (path: string) => path.split('/')[1]!;

test('the floor imports no feature', () => {
  const wrong = Object.entries(sources).flatMap(([file, source]) =>
    floor.includes(folderOf(file))
      ? [...source.matchAll(/(?:from|import)[ (]'(\.[^']+)'/g)]
          .map(([, path]) => new URL(path!, `file:${file.slice(1)}`).pathname)
          .filter((path) => !floor.includes(folderOf(path)))
          .map((path) => `${file} imports ${path}`)
      : [],
  );
  expect(wrong).toEqual([]);
});
