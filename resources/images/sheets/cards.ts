/** What lies over monster cards. The cards themselves come from the content server. */
import { aura, back, CARD, seal, stone } from '../cards';
import { inked } from '../pen';
import type { PictureRow, SheetSource } from '../svg';

/**
 * The drawing ignores the size it is handed, so the art must already be laid out for the measures
 * in CARD.
 */
const whole = (picture: string): PictureRow => [CARD.width, CARD.height, null, () => inked(picture)];
const small = (picture: string): PictureRow => [24, 24, null, () => inked(picture)];

/**
 * Passing null instead of a material gives the unlit stone; the other four differ only in colour.
 */
export default {
  step: 2,
  pictures: {
    seal: whole(seal()),
    aura: whole(aura()),
    back: whole(back()),
    'stone-off': small(stone(null)),
    'stone-0': small(stone('azure')),
    'stone-1': small(stone('violet')),
    'stone-2': small(stone('rose')),
    'stone-3': small(stone('gold')),
  },
} satisfies SheetSource;
