/** What the pages of some events show in place of their map. */
import { readdir } from 'node:fs/promises';
import { join } from 'node:path';
import sharp from 'sharp';
import type { Files } from '../content';

/** Of a tile of the map in the picture, which is as large as a page shows it. */
const TILE = 160;
const SIZE = { width: 1400, height: 750 } as const;

async function panorama(resId: string): Promise<Buffer> {
  const folder = join(import.meta.dirname, '../made/map', resId);
  const files = (await readdir(folder)).filter((file) => file.endsWith('.jpg'));
  const tiles = files.map(async (file) => {
    const [row, column] = file.match(/\d+/g)!.map(Number);
    const input = await sharp(join(folder, file)).resize(TILE).toBuffer();
    return { input, left: (column! - 1) * TILE, top: (row! - 1) * TILE };
  });
  return sharp({ create: { ...SIZE, channels: 3, background: '#000' } })
    .composite(await Promise.all(tiles))
    .webp({ quality: 80 })
    .toBuffer();
}

export default {
  'images/bg/longtanmijing_bg.jpg': () => panorama('1010'),
} satisfies Files;
