/** What players put into their messages. */
import { type Face, face } from '../emoji';
import { iconPicture } from '../marks';
import type { Material, PictureRow, SheetSource } from '../svg';

// biome-ignore format: one for each number, in order
const faces: readonly Face[] = [
  ['dots', 'smile'], ['happy', 'laugh'], ['happy', 'smile', 'blush'], ['dots', 'grin'], ['squeezed', 'laugh'],
  ['happy', 'laugh', 'tear'], ['wink', 'smile'], ['wink', 'tongue'], ['hearts', 'laugh'], ['happy', 'kiss', 'heart'],
  ['stars', 'laugh'], ['shades', 'smirk'], ['aside', 'smirk'], ['lines', 'flat'], ['up', 'flat'],
  ['aside', 'flat', 'sweat'], ['happy', 'grin', 'sweat'], ['dots', 'small'], ['wide', 'gasp'], ['wide', 'gasp', 'cold', 'blue'],
  ['dots', 'flat', 'question'], ['up', 'smirk', 'hand'], ['sad', 'frown'], ['sad', 'frown', 'tear'], ['squeezed', 'wail', 'tears'],
  ['shut', 'wail', 'tears'], ['angry', 'flat'], ['angry', 'frown', 'rage', 'red'], ['angry', 'grin', 'rage', 'red'], ['crosses', 'gasp'],
  ['dizzy', 'wavy'], ['crosses', 'tongue'], ['shut', 'small', 'sleep'], ['lines', 'wavy', 'sweat', 'green'], ['squeezed', 'wavy', 'blush', 'green'],
  ['dots', 'zip'], ['down', 'frown', 'blush'], ['shut', 'smile', 'blush'], ['aside', 'none', 'hand'], ['wide', 'flat', 'blush', 'red'],
];

/**
 * These follow the forty faces in the same numbering, so "thumb-up" is number 41 and "two-coins"
 * number 55. Append new ones at the end.
 */
const things: readonly (readonly [icon: string, made: Material])[] = [
  ['thumb-up', 'gold'],
  ['thumb-down', 'gold'],
  ['shaking-hands', 'gold'],
  ['fist', 'gold'],
  ['hearts', 'cinnabar'],
  ['broken-heart', 'cinnabar'],
  ['rose', 'rose'],
  ['beer-stein', 'gold'],
  ['coffee-cup', 'cream'],
  ['present', 'cinnabar'],
  ['crossed-swords', 'steel'],
  ['dumpling-bao', 'cream'],
  ['skull-crossed-bones', 'bone'],
  ['trophy-cup', 'gold'],
  ['two-coins', 'gold'],
];

/**
 * The position in this joined list is the only link between a drawing and its number. One more
 * face would push all the things up by one, and messages that use the old numbers would show other
 * pictures.
 */
const drawings = [...faces.map(face), ...things.map(([icon, made]) => iconPicture(icon, made))];

/**
 * The three named pictures are 36 wide, the numbered ones 40. Numbers start at 1 and are padded to
 * two digits: index 0 gives "img_biaoqing01", index 40 gives "img_biaoqing41". From the hundredth
 * on, names would simply grow to three digits.
 */
export default {
  step: 2,
  pictures: {
    /** Stands where the last words are shown: these may hold any of the others. */
    door: [36, 36, null, iconPicture('conversation', 'gold')],
    things: [36, 36, null, iconPicture('knapsack', 'gold')],
    place: [36, 36, null, iconPicture('position-marker', 'gold')],
    ...Object.fromEntries(
      drawings.map((draw, i): [string, PictureRow] => [
        `img_biaoqing${String(i + 1).padStart(2, '0')}`,
        [40, 40, null, draw],
      ]),
    ),
  },
} satisfies SheetSource;
