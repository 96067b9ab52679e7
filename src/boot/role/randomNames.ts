/*
 * Turns the two name tables into lists of words by column and draws random names from them.
 */
import { ConfigManager } from '../../data/config/ConfigManager';
import type { DataFileName } from '../../data/config/DataFileName';
import { MyUtils } from '../../kit/MyUtils';

/** The words of a table by column, without its empty cells. */
export type NamePools = ReadonlyMap<string, readonly string[]>;

export function readPools(
  table: typeof DataFileName.UserName1Data | typeof DataFileName.UserName2Data,
): NamePools {
  // A missing table counts as one without rows and gives an empty map. The columns are those of
  // the first row.
  const rows = (ConfigManager.getAllData(table) ?? []) as readonly Record<string, string | null>[];
  return new Map(
    Object.keys(rows[0] ?? {}).map((column) => [
      column,
      rows.map((row) => row[column]).filter((word) => !!word) as string[],
    ]),
  );
}

/** Empty while there are no words. */
export function randomName(gender: number, family: NamePools, whole: NamePools): string {
  const pick = (pools: NamePools, column: string) => {
    const words = pools.get(column);
    return words?.length ? words[MyUtils.randomNum(0, words.length - 1)]! : '';
  };
  const own = gender === 1 ? 'man' : 'woman';
  // About half of the names are whole ones, from the common or the gender's column with equal
  // chance; the others join a family name and a given one.
  if (Math.random() > 0.5) return pick(whole, MyUtils.randomNum(1, 2) === 1 ? 'common' : own);
  return pick(family, 'firstName') + pick(family, own);
}
