/** Over the plan's packs, and what is in them: between both there is light. The fifth speaks of the rebates. */
import { golden, group } from '../gilt';
import { inked } from '../pen';
import { card, PIECES, thing } from '../plan';
import type { PictureRow, SheetSource } from '../svg';
import { pile } from '../treasures';

const [WIDTH, HEIGHT, THING] = [742, 150, 580];

const things = [...PIECES.map((_, i) => thing(i, 80, HEIGHT / 2, 126)), group(pile(7), 80, 132)];
const grounds = [
  ...PIECES.map(([sign, , , ground]) => card(ground, THING, golden(sign, 210, HEIGHT / 2, 76))),
  card('#7A1F18', THING, golden('超值豪礼', 230, HEIGHT / 2, 70)),
];
const rows = grounds.flatMap((ground, i): [string, PictureRow][] => [
  [`bafujihua_ad${i + 1}`, [WIDTH, HEIGHT, null, ground]],
  [`bafujihua_thing${i + 1}`, [160, HEIGHT, null, () => inked(things[i]!)]],
]);

export default { step: 2, pictures: Object.fromEntries(rows) } satisfies SheetSource;
