/** The holy beasts, by their number: a small picture, a large one and the name. */

import { inked } from '../../resources/images/pen';
import { pool } from '../../resources/images/pool';
import items from '../../resources/images/sheets/items';
import { drawn, type SheetSource } from '../../resources/images/svg';
import { inColours } from '../../scripts/make/bitmap';
import { rasterise } from '../../scripts/make/pictures';
import { phoenix } from '../art/effects/deeds/phoenix';
import { boss } from '../art/figures/bosses';
import { unridden } from '../art/figures/mounts';
import { FOOT } from '../art/figures/space';
import type { Files } from '../content';
import { lettered } from './names';

const BEASTS = [
  ['青龙', 'dragon-sea'],
  ['白虎', 'tiger'],
  ['朱雀', 'phoenix'],
  ['玄武', 'turtle'],
] as const;
const { pictures } = items as SheetSource;
/** In points of the interface, which pictures of the content server have twice. */
const ICON = 28;

/** A figure on its own canvas, enlarged, with its foot on the water. */
const standing = (figure: string, size: number) =>
  `<g transform="translate(${185 - FOOT[0]! * size} ${205 - FOOT[1]! * size}) scale(${size})">${figure}</g>`;
const FIGURES: readonly (() => string)[] = [
  () => standing(unridden('dragon', 0), 1.5),
  () => standing(unridden('tiger', 0), 1.9),
  () => `<g transform="translate(185 116) scale(.66)">${inked(phoenix([0, 0], 1))}</g>`,
  () => standing(boss('tortoise', 'stand', 0, 4), 1.1),
];
const onWater = (figure: string) =>
  `<g transform="scale(.4)"><g transform="translate(0 144)">${pool(370, 132)}</g>${figure}</g>`;

export default {
  'images/shengshou/:name.png': ({ name }) => {
    const [, kind, number] = /^shengshou_(icon|bimg|title)(\d)$/.exec(name!) ?? [];
    const [title, icon] = BEASTS[Number(number) - 1] ?? [];
    if (!title || !icon) return undefined;
    if (kind === 'title') return lettered(title);
    if (kind === 'bimg')
      return inColours(rasterise(drawn(onWater(FIGURES[Number(number) - 1]!()), 148, 111)));
    return inColours(rasterise(drawn(pictures![icon]![3](ICON, ICON), ICON, ICON)));
  },
} satisfies Files;
