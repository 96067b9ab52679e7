/** Arrows between the rooms run one way: no file imports from a room above its own, but for types. */
import { expect, test } from 'vitest';

/** They stand side by side and know each other. */
const neighbours = ['platform', 'data', 'net'];
/** From the ground up; those of one line may not know each other. */
const storeys = [
  ['engine'],
  ['kit'],
  neighbours,
  ['ui'],
  ['settings'],
  ['world'],
  ['items'],
  ['play'],
  ['skills'],
  ['social'],
  ['guild'],
  ['chat'],
  ['tasks'],
  ['workshop', 'trade', 'character', 'growth', 'forge', 'fates', 'cards', 'bosses'],
  ['sieges'],
  ['activities'],
  ['commerce'],
  ['portals'],
  ['guide'],
  ['hud'],
  ['boot'],
  ['tools'],
];
const sources = import.meta.glob<string>(['./*/**/*.{ts,tsx}', '!**/{headless,*.test,*.shot}.*'], {
  eager: true,
  import: 'default',
  query: '?raw',
});
const folderOf = (path: string) => path.split('/')[1]!;
const storeyOf = (folder: string) => storeys.findIndex((storey) => storey.includes(folder));

test('every room has a storey, and knows only those below it', () => {
  const rooms = [...new Set(Object.keys(sources).map(folderOf))];
  expect(rooms.filter((room) => storeyOf(room) < 0)).toEqual([]);
  const wrong = Object.entries(sources).flatMap(([file, source]) =>
    [...source.matchAll(/^import (?!type\b)[^']*'(\.[^']+)'|\bimport\('(\.[^']+)'\)/gm)]
      .map(([, path, late]) => new URL((path ?? late)!, `file:${file.slice(1)}`).pathname)
      .filter((path) => {
        const [from, to] = [folderOf(file), folderOf(path)];
        if (from === to || storeyOf(to) < 0) return false;
        if (storeyOf(to) === storeyOf(from)) return !neighbours.includes(from);
        return storeyOf(to) > storeyOf(from);
      })
      .map((path) => `${file} imports ${path}`),
  );
  expect(wrong, 'what a room must know of one above it, it asks in src/kit/rooms.ts').toEqual([]);
});

test("the sandbox's world knows none of its features", () => {
  const world = import.meta.glob<string>(['../sandbox/world/*.ts', '!**/*.test.ts'], {
    eager: true,
    import: 'default',
    query: '?raw',
  });
  const wrong = Object.keys(world).filter((file) => /^import (?!type\b).*'\.\.\/game/m.test(world[file]!));
  expect(wrong).toEqual([]);
});
