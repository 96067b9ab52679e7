/** What a fate star gives at each level, what it costs to raise it, and what it is worth when it is devoured. */
import type { TableProgram } from '../tables';
import { QUALITIES, STARS, starId } from './EquipsData.fates';

const HIGHEST = 10;
const cost = (quality: number, lv: number) => 20 * (quality - 1) * lv;

const stars = QUALITIES.flatMap((quality) =>
  STARS.flatMap(([, , magic, values], hole) => {
    let spent = 0;
    return Array.from({ length: HIGHEST }, (_, i) => {
      const lv = i + 1;
      // What went into it comes back.
      const tsexp = 10 * (quality - 1) ** 2 + spent;
      spent += cost(quality, lv);
      const times = 2 ** (quality - 2) * (1 + i / 4);
      const gives = values.map((value) =>
        value < 1 ? Math.round(1000 * value * times) / 1000 : Math.round(value * times),
      );
      // The better ones strengthen the body, too.
      const more = quality > 4 && magic !== 'hpValue';
      return {
        key: `${starId(quality, hole)}_${lv}`,
        id: starId(quality, hole),
        lv,
        exp: lv < HIGHEST ? cost(quality, lv) : null,
        tsexp,
        magic: more ? [magic, 'hpValue'] : [magic],
        magicPars: [gives.join(','), ...(more ? [Math.round(60 * times)] : [])],
      };
    });
  }),
);

export default {
  columns: {
    key: 'string',
    id: 'string',
    lv: 'number',
    exp: 'number',
    tsexp: 'number',
    magic: 'array;',
    magicPars: 'array;',
  },
  rows: [
    ...stars,
    { key: 'MG2X_1', id: 'MG2X', lv: 1, tsexp: 20 },
    { key: 'MG4X_1', id: 'MG4X', lv: 1, tsexp: 300 },
  ],
} satisfies TableProgram;
