/** Puts code and sample tables into their form. */
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { align } from '../sandbox/tables';
import { run } from './lib/process';

const FOLDER = 'sandbox/tables';

export default async function format(): Promise<number> {
  for (const file of readdirSync(FOLDER).filter((file) => file.endsWith('.txt'))) {
    const path = join(FOLDER, file);
    const text = readFileSync(path, 'utf8');
    const aligned = align(text);
    // An unchanged table is not written, so its modification time stays and `Changes` does not
    // report it.
    if (aligned !== text) writeFileSync(path, aligned);
  }
  // The exit code of the command is that of Biome alone.
  return run('node_modules/.bin/biome', 'check', '--write', '.');
}
