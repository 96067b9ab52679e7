/** The sample tables of `tables/`: written for people, read by the server as its clients get them. */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { DataFileName } from '#src/data/config/DataFileName';
import { type ConfigTable, decodeTable, type Tables } from '#src/data/config/decode';
import type { RowOf } from '#src/data/config/rows/index';

const folder = join(import.meta.dirname, 'tables');
const textOf = (name: string) => table(readFileSync(join(folder, `${name}.txt`), 'utf8'));

/** All of them by name, as the client's archive holds them. */
export function allTables(): [name: string, text: string][] {
  const files = readdirSync(folder).filter((file) => file.endsWith('.txt'));
  return files.map((file) => file.slice(0, -4)).map((name) => [name, textOf(name)]);
}

const read: Tables = new Map();

function tableOf(name: DataFileName): ConfigTable {
  if (!read.has(name)) for (const _ of decodeTable(name, textOf(name), read));
  return read.get(name)!;
}

export const rows = <T extends DataFileName>(name: T) => tableOf(name)._array as RowOf<T>[];
export const row = <T extends DataFileName>(name: T, key: string) =>
  tableOf(name)._cacheMap.get(key) as RowOf<T> | undefined;

/** From the form that people edit to the one that the client reads. */
export function table(text: string): string {
  const lines = text
    .split('\n')
    .map((line) => line.trim())
    .filter((line) => line && !line.startsWith('#'));
  const [rows, same] = [false, true].map((plus) => lines.filter((line) => line.startsWith('+ ') === plus));
  const columns = same!.map((line) => cells(line.slice(2)));
  const width = cells(rows![0]!).length;
  return rows!
    .map((line, i) => {
      const row = cells(line);
      if (row.length > width) throw new Error(`more cells than columns: ${line}`);
      const missing = Array<string>(width - row.length).fill('');
      // Name and type stand in the first two rows, the value in all others.
      const shared = columns.map((column) => column[Math.min(i, 2)] ?? '');
      return `${[...row, ...missing, ...shared].join('`')}\r\n`;
    })
    .join('');
}

/** Cells stand between bars with a blank on both sides, so that a bare "|" stays part of a cell. */
function cells(line: string): string[] {
  return line.split(/ \|(?= |$)/).map((cell) => cell.trim());
}
