/** What an installed app finds when it looks for a newer version. */
import { createHash } from 'node:crypto';
import type { Routes } from '../http';

/**
 * The version answer and the manifest both take it from here, so they agree.
 */
const VERSION = '1.1.0';
const files: Readonly<Record<string, string>> = {
  'main.txt': 'The program of the newer version.\n'.repeat(400),
  'pictures.txt': 'Pictures of the newer version.\n'.repeat(900),
};

export default {
  'GET /sc-api/gameclient/getGameverisonBypid': ({ place }) => ({
    success: true,
    result: { libfilename: '', url: `http://${place}/`, version: VERSION, filename: 'updates/project' },
  }),
  'GET /updates/project.manifest': () => ({
    version: VERSION,
    assets: Object.fromEntries(
      Object.entries(files).map(([name, text]) => {
        // Sum and size come from the very text that the last route sends. `length` counts
        // characters, which equal bytes only while the texts are ASCII: 34 signs, 400 times, make
        // 13600 for main.txt.
        const md5 = createHash('md5').update(text).digest('hex');
        return [name, { size: text.length, md5 }];
      }),
    ),
  }),
  'GET /updates/:file': ({ params }) => files[params.file!],
} satisfies Routes;
