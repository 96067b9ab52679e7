/** The sample tables of `tables/`: written for people, read by the server as its clients get them. */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { DataFileName } from '#src/data/config/DataFileName';
import { type ConfigTable, decodeTable, type Tables } from '#src/data/config/decode';
import type { RowOf } from '#src/data/config/rows/index';

const folder = join(import.meta.dirname, 'tables');
const programs = import.meta.glob<TableProgram>('./tables/*.ts', { eager: true, import: 'default' });

type Cell = string | number | null | undefined | readonly Cell[];

/**
 * A table that is computed: the type of each column, and rows in which what is empty may be missing. What a feature adds to
 * a table has its columns, if it names none.
 */
export interface TableProgram {
  readonly columns?: Readonly<Record<string, string>>;
  readonly rows: readonly Readonly<Record<string, Cell>>[];
}

const files = () => readdirSync(folder).filter((file) => /\.(txt|ts)$/.test(file));

/** "ItemData" and what features add to it: "ItemData.beasts". */
function textOf(name: string): string {
  const parts = files().filter((file) => file.startsWith(`${name}.`));
  // The table itself stands first.
  parts.sort((a, b) => a.length - b.length);
  const texts: string[] = [];
  for (const file of parts) {
    const program = programs[`./tables/${file}`];
    try {
      const text = program
        ? compute({ columns: columnsOf(texts[0]), ...program })
        : table(readFileSync(join(folder, file), 'utf8'));
      const stranger = Object.values(columnsOf(text)).find((type) => !TYPE.test(type));
      if (stranger !== undefined) throw new Error(`no column can be of the type "${stranger}"`);
      texts.push(text);
    } catch (error) {
      throw new Error(`${file}: ${(error as Error).message}`);
    }
  }
  return joined(texts);
}
const TYPE = /^(number|string|(numbers|array).{0,3})$/;

function columnsOf(text = ''): Record<string, string> {
  const [names, types] = text.split('\r\n', 2).map((line) => line.split('`'));
  return Object.fromEntries(names!.map((name, i) => [name, types?.[i] ?? '']));
}

/** All of them by name, as the client's archive holds them. */
export function allTables(): [name: string, text: string][] {
  const names = new Set(files().map((file) => file.split('.')[0]!));
  return [...names].map((name) => [name, textOf(name)]);
}

/** One table of several, whose columns may stand in another order or be missing. No key may stand there twice. */
export function joined(texts: readonly string[]): string {
  if (texts.length === 1) return texts[0]!;
  const parts = texts.map((text) =>
    text
      .split('\r\n', -1)
      .slice(0, -1)
      .map((line) => line.split('`')),
  );
  const types = new Map<string, string>();
  for (const [names, kinds] of parts) for (const [i, name] of names!.entries()) types.set(name, kinds![i]!);
  const [key] = types.keys();
  const keys = parts.map(([names, , ...rows]) => rows.map((row) => row[names!.indexOf(key!)]));
  const twice = keys.flat().find((one, i, all) => one && all.indexOf(one) !== i);
  if (twice) throw new Error(`"${twice}" stands there twice`);
  const lines = parts.flatMap(([names, , ...rows]) =>
    rows.map((row) => [...types.keys()].map((name) => row[names!.indexOf(name)] ?? '')),
  );
  return [[...types.keys()], [...types.values()], ...lines].map((line) => `${line.join('`')}\r\n`).join('');
}

const read: Tables = new Map();

function tableOf(name: DataFileName): ConfigTable {
  if (!read.has(name)) for (const _ of decodeTable(name, textOf(name), read));
  return read.get(name)!;
}

export const rows = <T extends DataFileName>(name: T) => tableOf(name)._array as RowOf<T>[];
export const row = <T extends DataFileName>(name: T, key: string) =>
  tableOf(name)._cacheMap.get(key) as RowOf<T> | undefined;

export function compute({ columns, rows }: Required<TableProgram>): string {
  const names = Object.keys(columns);
  const lines = rows.map((row) => {
    const stranger = Object.keys(row).find((name) => !(name in columns));
    if (stranger) throw new Error(`no column "${stranger}"`);
    return names.map((name) => spell(row[name], /^(?:numbers|array)(.*)$/.exec(columns[name]!)?.[1] || ';'));
  });
  return [names, Object.values(columns), ...lines].map((line) => `${line.join('`')}\r\n`).join('');
}

/** Lists are joined by the signs of their column, the outermost first. */
function spell(cell: Cell, signs: string): string {
  if (!Array.isArray(cell)) return String(cell ?? '');
  return cell.map((entry) => spell(entry, signs.slice(1))).join(signs[0]);
}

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

/** The same text with its columns in line. Chinese signs are as wide as two others. */
export function align(text: string): string {
  const widths: Readonly<Record<'same' | 'rows', number[]>> = { same: [], rows: [] };
  const lines = text.split('\n').map((line) => {
    if (!line.trim() || line.startsWith('#')) return line.trim();
    const group = line.startsWith('+ ') ? widths.same : widths.rows;
    const row = cells(line);
    for (const [i, cell] of row.entries()) group[i] = Math.max(group[i] ?? 0, widthOf(cell));
    return { row, group };
  });
  return lines
    .map((line) => {
      if (typeof line === 'string') return line;
      const { row, group } = line;
      const padded = group.map((width, i) => (row[i] ?? '') + ' '.repeat(width - widthOf(row[i] ?? '')));
      return padded.join(' | ').trimEnd();
    })
    .join('\n');
}

const widthOf = (text: string) => text.length + (text.match(/[\u2e80-\uffdc]/g)?.length ?? 0);
