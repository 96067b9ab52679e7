/** Packs the sample tables into the archive that the client loads at its start. */
import { strToU8, zipSync } from 'fflate';
import type { Files } from '../content';
import { allTables } from '../tables';

// Desktop and phone have paths of their own; here both get the same tables.
export default { 'config/config1': pack, 'config/config': pack } satisfies Files;

function pack(): Uint8Array {
  const files = allTables().map(([name, text]) => [`${name}.txt`, strToU8(text)]);
  return zipSync(Object.fromEntries(files), { level: 1 });
}
