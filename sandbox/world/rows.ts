/** The sample tables as the server reads them: the very rows that the clients get. */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { DataFileName } from '#src/data/config/DataFileName';
import { type ConfigTable, decodeTable, type Tables } from '#src/data/config/decode';
import type { RowOf } from '#src/data/config/rows/index';
import { table } from '../content/tables';

/**
 * Filled on first demand and kept as long as the process runs, so a text changed later goes
 * unnoticed.
 */
const tables: Tables = new Map();

function read(name: DataFileName): ConfigTable {
  if (!tables.has(name)) {
    const text = readFileSync(join(import.meta.dirname, `../tables/${name}.txt`), 'utf8');
    // The body is empty because running through the steps is what fills `tables`.
    for (const _ of decodeTable(name, table(text), tables));
  }
  return tables.get(name)!;
}

/**
 * Callers share this array: filter it, but don't sort or splice it in place.
 */
export const rows = <T extends DataFileName>(name: T) => read(name)._array as RowOf<T>[];
/**
 * Keys are strings, joined where a row needs two, as `${id}_${lv}` for `FamilySkillCfg`.
 */
export const row = <T extends DataFileName>(name: T, key: string) =>
  read(name)._cacheMap.get(key) as RowOf<T> | undefined;
