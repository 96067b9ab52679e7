/** Packs the sample tables into the archive that the client loads at its start. */
import { strToU8, zipSync } from 'fflate';
import type { Files } from '../content';
import { Loose } from '../http';
import { allTables } from '../tables';

let archive: Loose | undefined;
/** All tables resemble each other: packed together they take two thirds of what each takes by itself. */
const pack = (): Loose => {
  archive ??= new Loose(
    zipSync(Object.fromEntries(allTables().map(([name, text]) => [`${name}.txt`, strToU8(text)])), {
      level: 0,
    }),
  );
  return archive;
};

// Desktop and phone have paths of their own; here both get the same tables.
export default { 'config/config1': pack, 'config/config': pack } satisfies Files;
