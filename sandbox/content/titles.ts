/** The titles that players wear over their heads, as pictures: the name in gold on a red ribbon. */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { titleBand, titleRule } from '../../resources/images/marks';
import { drawn, linear } from '../../resources/images/svg';
import { rasterise } from '../../scripts/make/pictures';
import { png } from '../../scripts/make/png';
import type { Files } from '../content';
import { table } from './tables';

const WIDTH = 168;
const HEIGHT = 32;
const titles = join(import.meta.dirname, '../tables/TitleData.txt');

export default {
  'images/title/:id': ({ id }) => {
    const name = table(readFileSync(titles, 'utf8')).match(new RegExp(`^${Number(id)}\`([^\`]+)`, 'm'))?.[1];
    return name && picture(name);
  },
} satisfies Files;

function picture(name: string): Buffer {
  const gold = linear('gold', `gradientUnits="userSpaceOnUse" x1="0" y1="5" x2="0" y2="27"`, [
    [0, '#FFF6D6'],
    [0.45, '#FFD777'],
    [0.6, '#E89A2C'],
    [1, '#FFC861'],
  ]);
  const rule = (y: number) => `<g transform="translate(0 ${y})">${titleRule(WIDTH, 1.5)}</g>`;
  const body = `${titleBand(WIDTH, HEIGHT)}${rule(1)}${rule(HEIGHT - 2.5)}${gold}
    <text x="${WIDTH / 2}" y="23.5" text-anchor="middle" font-family="ZCOOL XiaoWei" font-size="21" letter-spacing="2"
      fill="url(#gold)" stroke="#2A0906" stroke-width="1.5" stroke-linejoin="round" paint-order="stroke">${name}</text>`;
  // One pixel for each point, where the interface's own pictures have two.
  return png(rasterise(drawn(`<g transform="scale(.5)">${body}</g>`, WIDTH / 2, HEIGHT / 2)));
}
