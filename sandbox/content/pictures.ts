/** Pictures and sounds that the make steps left in `sandbox/made/`, under the paths that the client uses. */
import { readFile } from 'node:fs/promises';
import { join, sep } from 'node:path';
import type { Files } from '../content';

const made = join(import.meta.dirname, '../made');

export default {
  '*': async ({ rest }) => {
    const file = join(made, rest!);
    if (!file.startsWith(made + sep)) return undefined;
    // Some paths come without an ending; the client knows what to expect.
    return (await read(file)) ?? (await read(`${file}.png`));
  },
} satisfies Files;

function read(file: string): Promise<Buffer | undefined> {
  return readFile(file).catch(() => undefined);
}
