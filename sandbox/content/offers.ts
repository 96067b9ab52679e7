/** What is sold for real money, as pictures. */
import { inked } from '../../resources/images/pen';
import { drawn } from '../../resources/images/svg';
import { pile } from '../../resources/images/treasures';
import { inColours } from '../../scripts/make/bitmap';
import { rasterise } from '../../scripts/make/pictures';
import type { Files } from '../content';

const PILES = 8;

export default {
  'images/recharge/pile_:rank.png': ({ rank }) => {
    const n = Number(rank);
    if (!Number.isInteger(n) || n < 1 || n > PILES) return undefined;
    const picture = inked(`<g transform="translate(100 158)">${pile(n)}</g>`);
    return inColours(rasterise(drawn(picture, 200, 176)));
  },
} satisfies Files;
