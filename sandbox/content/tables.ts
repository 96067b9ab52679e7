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
  return text
    .split(/\r?\n/)
    .filter((line) => line.trim() && !line.startsWith('#'))
    .map((line) => `${cells(line).join('`')}\r\n`)
    .join('');
}

/** Cells stand between bars with a blank on both sides, so that a bare "|" stays part of a cell. */
function cells(line: string): string[] {
  return line.split(/ \|(?= |$)/).map((cell) => cell.trim());
}
