/** Names of looks and ranks, which pages show as pictures: the file is called what it says. */
import { drawn, INK, linear } from '../../resources/images/svg';
import { inColours } from '../../scripts/make/bitmap';
import { rasterise } from '../../scripts/make/pictures';
import type { Files } from '../content';

const SIZE = 34;
const HEIGHT = 46;

export default {
  'images/iconname/:name.png': ({ name }) =>
    /^[\p{Script=Han}·]{1,8}$/u.test(name!) ? lettered(name!) : undefined,
} satisfies Files;

/** The brush's own "回" is a black block. */
const brushed = (name: string): string =>
  name.replaceAll('回', '<tspan font-family="Noto Sans SC">回</tspan>');

export function lettered(name: string): Promise<Buffer> {
  const width = name.length * SIZE + 16;
  const gold = linear('gold', 'x1="0" y1="0" x2="0" y2="1"', [
    [0.1, '#FFF6D6'],
    [0.5, '#FFD777'],
    [0.75, '#E89A2C'],
    [1, '#FFC861'],
  ]);
  const text = `<text x="${width / 2}" y="34" text-anchor="middle" font-family="ZCOOL XiaoWei" font-size="${SIZE}"
    fill="url(#gold)" stroke="${INK}" stroke-width="4" stroke-linejoin="round" paint-order="stroke">${brushed(name)}</text>`;
  // One pixel for each point, where the interface's own pictures have two.
  return inColours(rasterise(drawn(`<g transform="scale(.5)">${gold}${text}</g>`, width / 2, HEIGHT / 2)));
}
