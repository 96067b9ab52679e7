/** The holy beasts, by their number: a small picture, a large one and the name. */
import items from '../../resources/images/sheets/items';
import { drawn, type SheetSource } from '../../resources/images/svg';
import { inColours } from '../../scripts/make/bitmap';
import { rasterise } from '../../scripts/make/pictures';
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
const SIZES = { icon: 28, bimg: 110 };

export default {
  'images/shengshou/:name.png': ({ name }) => {
    const [, kind, number] = /^shengshou_(icon|bimg|title)(\d)$/.exec(name!) ?? [];
    const [title, icon] = BEASTS[Number(number) - 1] ?? [];
    if (!title || !icon) return undefined;
    if (kind === 'title') return lettered(title);
    const size = SIZES[kind as keyof typeof SIZES];
    return inColours(rasterise(drawn(pictures![icon]![3](size, size), size, size)));
  },
} satisfies Files;
