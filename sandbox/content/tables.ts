/** Packs the text tables of `sandbox/tables/` into the archive that the client loads at its start. */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { strToU8, zipSync } from 'fflate';
import type { Files } from '../content';

const folder = join(import.meta.dirname, '../tables');

// Desktop and phone have paths of their own; here both get the same tables.
export default { 'config/config1': pack, 'config/config': pack } satisfies Files;

function pack(): Uint8Array {
  const files = readdirSync(folder).filter((file) => file.endsWith('.txt'));
  return zipSync(
    Object.fromEntries(files.map((file) => [file, strToU8(table(readFileSync(join(folder, file), 'utf8')))])),
    { level: 1 },
  );
}

/** From the form that people edit to the one that the client reads. */
export function table(text: string): string {
  const lines = text.split(/\r?\n/).filter((line) => line.trim() && !line.startsWith('#'));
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
