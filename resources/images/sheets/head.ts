/** What stands over heads beside the names: thin bars, kill marks, and the badges of portals. */
import { type Drawing, down, INK, icon, type PictureRow, type SheetSource } from '../svg';

/**
 * At 87 by 8 it is 3 points wider and higher than the bars of 84 by 5, so a bar laid in its middle
 * keeps a dark edge of 1.5 points all round.
 */
const track: Drawing = (w, h) => `<rect width="${w}" height="${h}" rx="3" fill="${INK}" fill-opacity=".85"/>`;

/**
 * The light strip is painted last, over the upper 30 percent of the gradient: 1.5 of 5 points.
 */
const fill =
  (light: string, top: string, bottom: string): Drawing =>
  (w, h) =>
    `${down('fill', [
      [0, top],
      [1, bottom],
    ])}
  <rect width="${w}" height="${h}" fill="url(#fill)"/><rect width="${w}" height="${h * 0.3}" fill="${light}"/>`;

/**
 * Meant for a square, as only the width is read. At 24 points the radius is 11 and the outline
 * reaches 11.75, still within the picture; the swords take 16 points with 4 left on each side.
 */
const kill: Drawing = (w) => `${down('seal', [
  [0, '#FF7A55'],
  [1, '#8E1B12'],
])}
  <circle cx="${w / 2}" cy="${w / 2}" r="${w / 2 - 1}" fill="url(#seal)" stroke="${INK}" stroke-width="1.5"/>
  ${icon('crossed-swords', '#FFF1CF', w - 8, 4, 4)}`;

/**
 * The inset of .75 is half the outline, which would otherwise be cut at the border. The text goes
 * into the markup unescaped, so it must not hold signs such as < or &.
 */
const badge =
  (color: string, text: string): Drawing =>
  (w, h) =>
    `<rect x=".75" y=".75" width="${w - 1.5}" height="${h - 1.5}" rx="5" fill="${color}" stroke="${INK}" stroke-width="1.5"/>
  <rect x="2.5" y="2.5" width="${w - 5}" height="${h * 0.3}" rx="3" fill="#fff" fill-opacity=".28"/>
  <text x="${w / 2}" y="${h / 2 + 4.6}" text-anchor="middle" font-family="Noto Sans SC" font-weight="900" font-size="13" fill="#fff"
    stroke="${INK}" stroke-width="2" stroke-linejoin="round" paint-order="stroke">${text}</text>`;

/** Levels up to 6 share the first picture. */
const LEVELS = [1, 7, 8, 9, 10];
/**
 * The keys become the first part of the picture names, as in huya_icon_7, so renaming one renames
 * its five pictures.
 */
const PORTALS = { yy: '#E8A21C', liebao: '#D8543A', huya: '#F0872E', vkzn: '#2C8BE0' };

/**
 * Ten numbered badges and four portals with five levels each give 30 pictures. Level 1 reads a
 * bare V, since its picture stands for several levels.
 */
const badges: [string, PictureRow][] = [
  ...Array.from({ length: 10 }, (_, i): [string, PictureRow] => [
    `qq_icon${i + 1}`,
    [22, 18, null, badge('#7A4FC0', String(i + 1))],
  ]),
  ...Object.entries(PORTALS).flatMap(([portal, color]) =>
    LEVELS.map((level): [string, PictureRow] => [
      `${portal}_icon_${level}`,
      [22, 18, null, badge(color, level === 1 ? 'V' : `V${level}`)],
    ]),
  ),
];

export default {
  pictures: {
    track: [87, 8, null, track],
    life: [84, 5, null, fill('#C2FF9A', '#5FD850', '#2C9A22')],
    blood: [84, 5, null, fill('#FF9A7A', '#EA4A34', '#B01E12')],
    power: [84, 5, null, fill('#BFE6FF', '#47A4F0', '#1B62B8')],
    kill: [24, 24, null, kill],
    ...Object.fromEntries(badges),
  },
} satisfies SheetSource;
