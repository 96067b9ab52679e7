/** The plan's equipment, by number. */
import { golden, lightOf } from '../gilt';
import { inked } from '../pen';
import { card, PIECES, thing } from '../plan';
import type { PictureRow, SheetSource } from '../svg';

/**
 * Only the sign and the ground of a piece are read here. The index from 0 chooses the thing, while
 * the picture names count from 1.
 */
const pictures = PIECES.flatMap(([sign, , , ground], i): [string, PictureRow][] => {
  // Centred in the picture of 140 points; a radius of 66 leaves 4 to the border.
  const light = lightOf(70, 70, 66, ['#FFF3B0', '#FFC53A'], 0.5);
  return [
    [`xbzy_img${i + 1}`, [170, 40, null, () => inked(golden(sign, 85, 20, 32))]],
    [`xbzy_zs${i + 1}`, [140, 140, null, () => inked(light + thing(i, 70, 70, 110))]],
    [`xbzys_img${i + 1}`, [220, 84, null, card(ground, 44, golden(sign, 146, 42, 34))]],
  ];
});

export default { step: 2, pictures: Object.fromEntries(pictures) } satisfies SheetSource;
