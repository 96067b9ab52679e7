/** Packs the random names for new roles in the form of the game's tables. */
import { mkdirSync, writeFileSync } from 'node:fs';
import { strToU8, zipSync } from 'fflate';
import { names } from '../../resources/names';

export function makeNames(): void {
  mkdirSync('resources/made', { recursive: true });
  writeFileSync('resources/made/names.bin', packNames());
}

export function packNames(): Uint8Array {
  const files = Object.entries(names).map(([name, columns]) => [`${name}.txt`, strToU8(tableOf(columns))]);
  // The same bytes at every build.
  return zipSync(Object.fromEntries(files), { mtime: '2000-01-01' });
}

/** Shorter columns end in empty cells. */
function tableOf(columns: Record<string, readonly string[]>): string {
  const lists = Object.values(columns);
  const longest = Math.max(...lists.map((list) => list.length));
  const rows = Array.from({ length: longest }, (_, i) => lists.map((list) => list[i] ?? ''));
  const heads = [Object.keys(columns), lists.map(() => 'string')];
  return [...heads, ...rows].map((cells) => cells.join('`')).join('\r\n');
}
