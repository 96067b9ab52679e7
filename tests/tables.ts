/** Configuration tables for tests of the client. */
import { ConfigManager } from '#src/data/config/ConfigManager';
import type { DataFileName } from '#src/data/config/DataFileName';
import { allTables, table } from '../sandbox/tables';

/** Those of the test's own, by name, in place of what was there. They are written as in `sandbox/tables/`. */
export function tables(texts: { readonly [Name in DataFileName]?: string }): void {
  for (const [name, text] of Object.entries(texts)) put(name, table(text));
}

/** All of the sample world. */
export function sampleTables(): void {
  for (const [name, text] of allTables()) put(name, text);
}

function put(name: string, text: string): void {
  ConfigManager._dataMap?.delete(name);
  ConfigManager.decodeData(name, text);
}
