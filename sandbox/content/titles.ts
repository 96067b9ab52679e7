/** The titles that players wear over their heads, as pictures: the name in gold on a red ribbon. */
import { titleBand, titleRule } from '../../resources/images/marks';
import { drawn, linear } from '../../resources/images/svg';
import { inColours } from '../../scripts/make/bitmap';
import { rasterise } from '../../scripts/make/pictures';
import type { Files } from '../content';
import { row } from '../tables';

/** No wider than who wears it. */
const WIDTH = 104;
const HEIGHT = 21;

export default {
  'images/title/:id': ({ id }) => {
    const title = row('TitleData', id!);
    return title && picture(title.name);
  },
} satisfies Files;

function picture(name: string): Promise<Buffer> {
  const gold = linear('gold', `gradientUnits="userSpaceOnUse" x1="0" y1="2" x2="0" y2="19"`, [
    [0, '#FFF6D6'],
    [0.45, '#FFD777'],
    [0.6, '#E89A2C'],
    [1, '#FFC861'],
  ]);
  const rule = (y: number) => `<g transform="translate(0 ${y})">${titleRule(WIDTH, 1.5)}</g>`;
  const letters = (stroke: string, width: number) => `<text x="${WIDTH / 2 + 1}" y="15.8" text-anchor="middle"
    font-family="Noto Sans SC" font-weight="700" font-size="15.5" letter-spacing="1" fill="url(#gold)" stroke="${stroke}" stroke-width="${width}"
    stroke-linejoin="round" paint-order="stroke">${name}</text>`;
  const body = titleBand(WIDTH, HEIGHT) + rule(1) + rule(HEIGHT - 2.5) + gold + letters('#2A0906', 3);
  // One pixel for each point, where the interface's own pictures have two.
  return inColours(rasterise(drawn(`<g transform="scale(.5)">${body}</g>`, WIDTH / 2, HEIGHT / 2)));
}
