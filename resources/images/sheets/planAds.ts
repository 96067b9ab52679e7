/** Over the plan's packs; the fifth speaks of the rebates. */
import { golden, group } from '../gilt';
import { card, PIECES, thing } from '../plan';
import type { PictureRow, SheetSource } from '../svg';
import { pile } from '../treasures';

const [WIDTH, HEIGHT, THING] = [742, 150, 580];

const packs = PIECES.map(([sign, , , ground], i): [string, PictureRow] => {
  const picture = thing(i, THING, HEIGHT / 2, 126) + golden(sign, 210, HEIGHT / 2, 76);
  return [`bafujihua_ad${i + 1}`, [WIDTH, HEIGHT, null, card(ground, THING, picture)]];
});
const rebates = group(pile(7), THING, 132) + golden('超值豪礼', 230, HEIGHT / 2, 70);

export default {
  step: 2,
  pictures: {
    ...Object.fromEntries(packs),
    bafujihua_ad5: [WIDTH, HEIGHT, null, card('#7A1F18', THING, rebates)],
  },
} satisfies SheetSource;
