import { unzipSync } from 'fflate';
import { decodeTable, type Tables } from './decode';

/** Milliseconds of work after which the page may draw. */
const SLICE = 8;

/** The texts of the named tables, unzipped one by one when their turn comes. Missing ones are passed over. */
export function* unpack(
  archive: Uint8Array,
  files: Iterable<string>,
): Generator<[file: string, text: string]> {
  for (const file of files) {
    const name = `${file}.txt`;
    const bytes = unzipSync(archive, { filter: (entry) => entry.name === name })[name];
    if (bytes) yield [file, new TextDecoder().decode(bytes)];
  }
}

/** Decodes in slices, so that the loading screen keeps moving. Ends early when nobody wants the store any more. */
export async function readTables(
  texts: Iterable<readonly [file: string, text: string]>,
  store: Tables,
  wanted = () => true,
): Promise<void> {
  let until = performance.now() + SLICE;
  for (const [file, text] of texts) {
    for (const _ of decodeTable(file, text, store)) {
      if (performance.now() < until) continue;
      await pause();
      if (!wanted()) return;
      until = performance.now() + SLICE;
    }
  }
}

/** Until the page has had its turn. A timer would take four milliseconds each time. */
function pause(): Promise<void> {
  return new Promise((resolve) => {
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = () => {
      port1.close();
      resolve();
    };
    port2.postMessage(null);
  });
}
