/** Paints the maps and cuts them into the tiles that the client streams, with their cells and a small picture. */
import { mkdirSync, writeFileSync } from 'node:fs';
import { Resvg } from '@resvg/resvg-js';
import { gridPath, writeGrid } from '#src/world/map/grid';
import { MAPS } from '../../sandbox/art/maps';
import { gridOf } from '../../sandbox/art/maps/rules';
import { paintMap } from '../../sandbox/art/scenery/paint';
import { type Bitmap, inShades } from './bitmap';

const MADE = 'sandbox/made';
const TILE = 512;
/** Points of the map for one of the small picture. */
const SMALL = 8;
/** It is seen first after a map change, and only until the tiles are there: a small file is there sooner. */
const COARSE = 50;

export async function drawMap(resId: string): Promise<void> {
  const plan = MAPS[resId]!;
  const painted = paintMap(plan);
  const { width, height, pixels } = new Resvg(painted.svg, { font: { loadSystemFonts: false } }).render();
  const picture = { width, height, pixels: new Uint8Array(pixels) };

  const folder = `${MADE}/map/${resId}`;
  mkdirSync(folder, { recursive: true });
  mkdirSync(`${MADE}/images/maps`, { recursive: true });
  writeFileSync(`${MADE}/${gridPath(resId)}`, writeGrid(gridOf(plan, painted)));
  writeFileSync(`${MADE}/images/maps/${resId}.jpg`, await inShades(smaller(picture), COARSE));
  for (let row = 0; row * TILE < height; row++)
    for (let column = 0; column * TILE < width; column++)
      writeFileSync(`${folder}/r${row + 1}_c${column + 1}.jpg`, await inShades(tile(picture, column, row)));
}

/** Beyond the edge of the map its last points go on. */
function tile({ width, height, pixels }: Bitmap, column: number, row: number): Bitmap {
  const from = new Uint32Array(pixels.buffer);
  const to = new Uint32Array(TILE * TILE);
  const left = column * TILE;
  const inside = Math.min(TILE, width - left);
  for (let y = 0; y < TILE; y++) {
    const start = Math.min(row * TILE + y, height - 1) * width + left;
    to.set(from.subarray(start, start + inside), y * TILE);
    to.fill(from[start + inside - 1]!, y * TILE + inside, (y + 1) * TILE);
  }
  return { width: TILE, height: TILE, pixels: new Uint8Array(to.buffer) };
}

function smaller({ width, height, pixels }: Bitmap): Bitmap {
  const [wide, high] = [Math.floor(width / SMALL), Math.floor(height / SMALL)];
  const small = new Uint8Array(wide * high * 4);
  for (let i = 0; i < small.length; i++) {
    const [x, y] = [(i >> 2) % wide, Math.floor((i >> 2) / wide)];
    let sum = 0;
    for (let dy = 0; dy < SMALL; dy++)
      for (let dx = 0; dx < SMALL; dx++)
        sum += pixels[((y * SMALL + dy) * width + x * SMALL + dx) * 4 + (i & 3)]!;
    small[i] = sum / SMALL ** 2;
  }
  return { width: wide, height: high, pixels: small };
}
