/** What the pages of some events show in place of their map. */
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Files } from '../content';

export default {
  'images/bg/longtanmijing_bg.jpg': () => readFile(join(import.meta.dirname, '../made/images/maps/1010.jpg')),
} satisfies Files;
