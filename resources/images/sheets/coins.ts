/** Coins that some platforms sell. */
import { inked } from '../pen';
import type { PictureRow, SheetSource } from '../svg';
import { coins } from '../treasures';

/**
 * Names count from 0 but coins from 1: "kytb_0" calls coins(1), "kytb_5" calls coins(6). Scaling
 * shrinks the shift too, to 75 and 118.5.
 */
const stacks = Array.from({ length: 6 }, (_, i): [string, PictureRow] => [
  `kytb_${i}`,
  [150, 132, null, () => inked(`<g transform="scale(.75) translate(100 158)">${coins(i + 1)}</g>`)],
]);

export default { step: 2, pictures: Object.fromEntries(stacks) } satisfies SheetSource;
