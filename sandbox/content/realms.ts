/** The places that guilds and servers fight over, as the pages of these events show them: their maps from far above. */
import { readdir } from 'node:fs/promises';
import { join } from 'node:path';
import sharp from 'sharp';
import type { Files } from '../content';

/** Points of a tile in the picture, which is as large as a page shows it. */
const TILE = 160;
/** Points of the map for one of its small picture, which knows where the map ends. */
const SMALL = 8;

const PICTURES: Readonly<Record<string, string>> = {
  longtanmijing: '1010',
  yuanzheng: '1003',
  qingyue: '1006',
  lianmeng: '1006',
  lingtu: '1007',
  duoqi: '1007',
  lunhui: '1011',
};
const MADE = join(import.meta.dirname, '../made');

async function panorama(resId: string): Promise<Buffer> {
  const folder = join(MADE, 'map', resId);
  const small = await sharp(join(MADE, `images/maps/${resId}.jpg`)).metadata();
  const [width, height] = [small.width, small.height].map((side) => Math.floor((side * SMALL * TILE) / 512));
  const files = (await readdir(folder)).filter((file) => file.endsWith('.jpg'));
  const tiles = files.map(async (file) => {
    const [row, column] = file.match(/\d+/g)!.map(Number);
    const input = await sharp(join(folder, file)).resize(TILE).toBuffer();
    return { input, left: (column! - 1) * TILE, top: (row! - 1) * TILE };
  });
  const whole = { width: TILE * 16, height: TILE * 16, channels: 3, background: '#000' } as const;
  const picture = await sharp({ create: whole })
    .composite(await Promise.all(tiles))
    .png()
    .toBuffer();
  return sharp(picture)
    .extract({ left: 0, top: 0, width: width!, height: height! })
    .webp({ quality: 80 })
    .toBuffer();
}

export default Object.fromEntries(
  Object.entries(PICTURES).map(([name, plan]) => [`images/bg/${name}_bg.jpg`, () => panorama(plan)]),
) satisfies Files;
