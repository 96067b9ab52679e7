/** The holy beasts, by their number: a small picture, a large one and the name. */
import items from '../../resources/images/sheets/items';
import { drawn, type SheetSource } from '../../resources/images/svg';
import { inColours } from '../../scripts/make/bitmap';
import { rasterise } from '../../scripts/make/pictures';
import { boss } from '../art/figures/bosses';
import { unridden } from '../art/figures/mounts';
import { pet } from '../art/figures/pets';
import type { Files } from '../content';
import { lettered } from './names';

const BEASTS = [
  ['青龙', 'dragon-sea', () => boss('dragon', 'stand', 0, 3)],
  ['白虎', 'tiger', () => unridden('tiger', 0)],
  ['朱雀', 'phoenix', () => pet('phoenix', 'stand', 0, 3)],
  ['玄武', 'turtle', () => boss('tortoise', 'stand', 0, 3)],
] as const;
const { pictures } = items as SheetSource;
/** In points of the interface, which pictures of the content server have twice. */
const [SMALL, LARGE] = [28, 140];

export default {
  'images/shengshou/:name.png': ({ name }) => {
    const [, kind, number] = /^shengshou_(icon|bimg|title)(\d)$/.exec(name!) ?? [];
    const [title, icon, figure] = BEASTS[Number(number) - 1] ?? [];
    if (!title) return undefined;
    if (kind === 'title') return lettered(title);
    const picture =
      kind === 'icon'
        ? drawn(pictures![icon!]![3](SMALL, SMALL), SMALL, SMALL)
        : figure!().replace(/width="\d+" height="\d+"/, `width="${LARGE}" height="${LARGE}"`);
    return inColours(rasterise(picture));
  },
} satisfies Files;
