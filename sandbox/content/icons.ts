/** Pictures of items, skills and activities, drawn from the sources of the interface's own icons. */
import { enamelCell } from '../../resources/images/frames';
import { medal } from '../../resources/images/marks';
import icons from '../../resources/images/sheets/icons';
import items from '../../resources/images/sheets/items';
import vip from '../../resources/images/sheets/vip';
import {
  across,
  type Drawing,
  down,
  drawn,
  ENAMELS,
  type Enamel,
  INK,
  plaque,
  type SheetSource,
  type Stops,
} from '../../resources/images/svg';
import { inColours } from '../../scripts/make/bitmap';
import { rasterise } from '../../scripts/make/pictures';
import { plateIcons } from '../art/plates';
import { wornIcons } from '../art/worn';
import type { Files } from '../content';
import { cardIcons } from './cards';

const SIZE = 64;
const GOLD: Stops = [
  [0.1, '#FFF6D6'],
  [0.6, '#FFD777'],
  [1, '#E89A2C'],
];
const rings = Object.entries(vip.pictures).filter(([name]) => name.startsWith('ring-'));
/** Whatever can lie in a bag, and the soul rings. */
export const things = {
  pictures: {
    ...items.pictures,
    ...Object.fromEntries(rings),
    ...Object.fromEntries(
      Object.entries({ ...wornIcons, ...plateIcons, ...cardIcons }).map(([name, drawing]) => [
        name,
        [SIZE, SIZE, null, drawing],
      ]),
    ),
  },
};
const item = ({ name }: Record<string, string>) => picture(things, name!, SIZE);

const TALENTS: Readonly<Record<string, string>> = {
  _t1: 'amber-half-moon',
  _t2: 'cinnabar-meteor',
  _t3: 'plum-lightning',
};

/** What a whole set of equipment teaches has one picture for all its levels. */
const SETS: Readonly<Record<string, string>> = { 14002: 'amber-swords' };

/** What guilds do together: the picture says it. */
const banners: Readonly<Record<string, readonly [text: string, icon: string, enamel: Enamel]>> = {
  packets: ['帮会红包', 'activity-lucky-bag', 'cinnabar'],
  donation: ['帮会捐献', 'activity-coins', 'amber'],
  shop: ['帮会商店', 'activity-shop', 'jade'],
  bosses: ['帮会禁地', 'activity-boss', 'cinnabar'],
  escort: ['帮会押镖', 'activity-escort', 'indigo'],
};

export default {
  'images/itemicon/:name.png': item,
  'images/equipicon/:name.png': item,
  // The last letter tells the form for fingers, which is round; "_t1" to "_t3" are a skill's talents.
  'images/skillicon/:name.png': ({ name }) =>
    onEnamel(
      'skill',
      SETS[name!] ?? TALENTS[name!.slice(-3)] ?? name!.slice(0, -1),
      /[^_]t$/.test(name!) ? medal : enamelCell,
    ),
  'images/banghuiimg/:name.png': ({ name }) => banner(name!) ?? onEnamel('skill', name!, enamelCell),
  'images/iconactivity/:name.png': ({ name }) => onEnamel('activity', name!, medal),
} satisfies Files;

/** An icon of that size in the middle of its ground. */
function picture(sheet: SheetSource, name: string, size: number, ground = ''): Promise<Buffer> | undefined {
  const row = Object.hasOwn(sheet.pictures!, name) && sheet.pictures![name];
  if (!row) return undefined;
  const edge = (SIZE - size) / 2;
  const icon = `<g transform="translate(${edge} ${edge})">${row[3](size, size)}</g>`;
  return inColours(rasterise(drawn(ground + icon, SIZE, SIZE)));
}

/** "jade-heal": the enamel and the icon. */
function onEnamel(
  kind: string,
  name: string,
  ground: (enamel: Enamel) => Drawing,
): Promise<Buffer> | undefined {
  const [enamel = '', ...icon] = name.split('-');
  if (!Object.hasOwn(ENAMELS, enamel)) return undefined;
  return picture(icons, `${kind}-${icon.join('-')}`, SIZE * 0.7, ground(enamel as Enamel)(SIZE, SIZE));
}

const [WIDTH, HEIGHT] = [268, 112];

function banner(name: string): Promise<Buffer> | undefined {
  if (!Object.hasOwn(banners, name)) return undefined;
  const [text, icon, enamel] = banners[name]!;
  const [light, middle, dark] = ENAMELS[enamel];
  const light2dark = across('ground', [
    [0, dark],
    [0.55, middle],
    [1, light],
  ]);
  return inColours(
    rasterise(
      drawn(
        `${light2dark}${down('gold', GOLD)}
        <path d="${plaque(WIDTH, HEIGHT, 1, 6)}" fill="url(#ground)" stroke="#D9A557" stroke-width="1.5"/>
        <g transform="translate(164 13)" opacity=".85">${icons.pictures[icon]![3](86, 86)}</g>
        <text x="20" y="66" font-family="ZCOOL XiaoWei" font-size="32" fill="url(#gold)" stroke="${INK}" stroke-width="3" paint-order="stroke">${text}</text>`,
        WIDTH,
        HEIGHT,
      ),
    ),
  );
}
