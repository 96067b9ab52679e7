/** What the finders are made of. A table that is not there has no rows. */
import { ConfigTables } from '../ConfigTables';
import type { DataFileName } from '../DataFileName';
import type { RowOf } from '../rows';

/** Callers have ids and levels as numbers or as texts, and so have the tables. */
export type Value = number | string;

type Columns<R> = { readonly [Column in keyof R]?: Value };

function same(cell: unknown, value: Value): boolean {
  return cell === value || (typeof cell !== typeof value && String(cell) === String(value));
}

/** Whether a list column names the value. */
export function has(list: readonly Value[] | null | undefined, value: Value): boolean {
  return list?.some((cell) => same(cell, value)) ?? false;
}

export function all<T extends DataFileName>(table: T): readonly RowOf<T>[] {
  return ConfigTables.getAllData(table) ?? [];
}

export function byKey<T extends DataFileName>(table: T, key: Value): RowOf<T> | null {
  return ConfigTables.getData(table, String(key));
}

function test<R>(columns: Columns<R>): (row: R) => boolean {
  const wanted = Object.entries(columns) as [keyof R, Value][];
  return (row) => wanted.every(([column, value]) => same(row[column], value));
}

/** The rows that have these values in these columns, in file order. */
export function rows<T extends DataFileName>(table: T, columns: Columns<RowOf<T>>): RowOf<T>[] {
  return all(table).filter(test(columns));
}

export function first<T extends DataFileName>(table: T, columns: Columns<RowOf<T>>): RowOf<T> | null {
  return all(table).find(test(columns)) ?? null;
}

export function last<T extends DataFileName>(table: T, columns: Columns<RowOf<T>>): RowOf<T> | null {
  return rows(table, columns).at(-1) ?? null;
}

/** The first row whose list column names the value. */
export function holding<T extends DataFileName>(
  table: T,
  column: keyof RowOf<T>,
  value: Value,
): RowOf<T> | null {
  return all(table).find((row) => has(row[column] as readonly Value[] | null, value)) ?? null;
}

const ascending =
  <R>(column: keyof R) =>
  (a: R, b: R) =>
    Number(a[column]) - Number(b[column]);

/** In a new list. */
export function sorted<R>(list: readonly R[], column: keyof R): R[] {
  return [...list].sort(ascending(column));
}

/** Sorted from now on for every reader of the table. */
export function sortTable<T extends DataFileName>(table: T, column: keyof RowOf<T>): readonly RowOf<T>[] {
  return (all(table) as RowOf<T>[]).sort(ascending(column));
}

/** The rows with value n stand together at n - 1; values without rows leave a gap. */
export function grouped<R>(list: readonly R[], column: keyof R): R[][] {
  const groups: R[][] = [];
  for (const row of list) (groups[Number(row[column]) - 1] ??= []).push(row);
  return groups;
}

/** A list for each value of a column, the lowest first, each sorted by another column. */
export function listed<R>(list: readonly R[], column: keyof R, sortColumn: keyof R): R[][] {
  const values = new Set(sorted(list, column).map((row) => row[column]));
  return [...values].map((value) => {
    const rows = list.filter((row) => row[column] === value);
    return sorted(rows, sortColumn);
  });
}

/** 0 without rows. */
export function largest<R>(list: readonly R[], column: keyof R): number {
  return list.reduce((most, row) => Math.max(most, Number(row[column])), 0);
}
