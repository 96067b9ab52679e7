/** The furnace at which worn things are improved, and the night sky with its constellations. */
import { CONSTELLATIONS, FIGURE, starsOf } from '#src/forge/constellationStars';
import { type Drawing, down, GILT, INK, icon, material, radial, type SheetSource } from '../svg';

/**
 * The coordinates are those of SVG: x grows to the right, y grows downwards, and zero is the upper
 * left corner.
 */
type Spot = readonly [x: number, y: number];
/**
 * Only the frame of the gate follows this number through the middle below. The scenes inside are
 * drawn with fixed coordinates for 320 points, such as rectangles of 320 by 320, so another size
 * would pull frame and scene apart.
 */
const SIZE = 320;
const mid: Spot = [SIZE / 2, SIZE / 2];
/**
 * The last argument goes into the tag as it is, so it must be well-formed attributes. With an
 * empty one the circle takes its fill and stroke from the group around it, as the two rings of the
 * night sky and its small stars do.
 */
const disc = ([x, y]: Spot, radius: number, rest: string) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" ${rest}/>`;
/**
 * Calls the painter with 0 up to count - 1 and joins without a separator. This serves whole
 * elements as well as pieces of one path, as the rays of the star below need.
 */
const each = (count: number, paint: (i: number) => string) =>
  Array.from({ length: count }, (_, i) => paint(i)).join('');

/** What lies behind a round gate. */
const opening = (view: string) => `${down('gilt', GILT)}<clipPath id="round">${disc(mid, 153, '')}</clipPath>
  ${disc(mid, 159, `fill="${INK}"`)}${disc(mid, 155.5, 'fill="none" stroke="url(#gilt)" stroke-width="5"')}
  <g clip-path="url(#round)">${view}</g>
  ${disc(mid, 152.5, `fill="none" stroke="${INK}" stroke-opacity=".7" stroke-width="1.5"`)}`;

/**
 * A row gives the middle of the foot, the width, the height and the lean of one flame. All feet
 * stand on y = 262, and the tip lies width times lean beside the middle: [112, 62, 128, 0.2] rises
 * to x = 112 + 12.4 and y = 262 - 128 = 134. The hearth paints its anvil block from y = 258
 * afterwards, which hides the flat feet. Rows painted later cover earlier ones, so the large dark
 * flames come first.
 */
const flames = (fill: string, rows: readonly (readonly [x: number, w: number, h: number, lean: number])[]) =>
  rows
    .map(
      ([x, w, h, lean]) =>
        `<path transform="translate(${x} 262)" d="M${-w / 2} 0C${-w * 0.75} ${-h * 0.4} ${-w * 0.1} ${-h * 0.45} ${w * lean} ${-h}C${w * 0.2} ${-h * 0.6} ${w * 0.75} ${-h * 0.45} ${w / 2} 0Z" fill="${fill}"/>`,
    )
    .join('');

/** The thing hovers over the anvil, 26 points above the middle. */
const hearth: Drawing = () => `
  ${down('vault', [
    [0, '#10222C'],
    [0.6, '#2A2A30'],
    [1, '#5A2A1C'],
  ])}${radial('heat', '', [
    [0, '#FF9A3A', 0.75],
    [0.6, '#C2401E', 0.3],
    [1, '#C2401E', 0],
  ])}${down('steel', [
    [0, '#C6D3DA'],
    [0.25, '#7E909C'],
    [1, '#33434E'],
  ])}${down('stump', [
    [0, '#9A6238'],
    [1, '#4E2C18'],
  ])}
  ${opening(`<rect width="320" height="320" fill="url(#vault)"/>
    <g fill="none" stroke="#07141A" stroke-opacity=".55" stroke-width="3">
      ${each(7, (i) => `<path d="M0 ${26 + i * 34}H320"/>`)}
      ${each(40, (i) => `<path d="M${(i % 6) * 62 + (Math.floor(i / 6) % 2) * 31} ${Math.floor(i / 6) * 34 - 8}v34"/>`)}
    </g>
    <path d="M44 320V190C44 60 276 60 276 190V320Z" fill="#160F12" stroke="#6A4A3A" stroke-width="9"/>
    <ellipse cx="160" cy="250" rx="150" ry="130" fill="url(#heat)"/>
    ${flames('#B23A1C', [
      [74, 54, 92, -0.1],
      [112, 62, 128, 0.2],
      [160, 74, 104, 0],
      [208, 62, 136, -0.2],
      [246, 54, 96, 0.1],
    ])}
    ${flames('#E8792A', [
      [92, 44, 70, 0.2],
      [132, 46, 88, -0.1],
      [188, 46, 92, 0.15],
      [228, 44, 72, -0.2],
    ])}
    ${flames('#FFC85A', [
      [110, 26, 44, 0],
      [160, 34, 52, 0.1],
      [212, 26, 46, 0],
    ])}
    <rect y="258" width="320" height="70" fill="#1C2830"/><path d="M0 259H320" stroke="#6A4A3A" stroke-width="3"/>
    <g stroke="${INK}" stroke-width="3" stroke-linejoin="round">
      <path d="M106 320L114 268H206L214 320Z" fill="url(#stump)"/>
      <path d="M62 212C84 214 96 224 108 236H126C132 250 128 258 112 262V274H208V262C192 258 188 250 194 236H228V204H104C90 208 76 210 62 212Z" fill="url(#steel)"/>
    </g>
    <path d="M104 207H226" stroke="#FFE3B0" stroke-width="3"/><path d="M113 279H207" stroke="#C08F4C" stroke-width="5"/>`)}`;

/** Where the figures of the constellations stand, their middle 14 points above its own. */
const night: Drawing = () => `
  ${down('dark', [
    [0, '#0A1C3A'],
    [0.6, '#123A5A'],
    [1, '#1F5A68'],
  ])}${radial('way', '', [
    [0, '#9FD8FF', 0.26],
    [0.5, '#9FD8FF', 0.12],
    [1, '#9FD8FF', 0],
  ])}
  ${opening(`<rect width="320" height="320" fill="url(#dark)"/>
    <ellipse rx="230" ry="52" transform="translate(160 160) rotate(-36)" fill="url(#way)"/>
    <g fill="none" stroke="#E3B365" stroke-opacity=".2">
      ${disc([160, 146], 128, '')}${disc([160, 146], 118, 'stroke-dasharray="2 24.48" stroke-width="6"')}
    </g>
    <g fill="#DDF3FF" fill-opacity=".5">
      ${each(46, (i) => disc([(i * 97) % 320, (i * 61 + (i % 5) * 17) % 250], 0.7 + (i % 3) * 0.4, ''))}
    </g>
    ${(
      [
        [40, 200, 74, '#0E3448'],
        [262, 230, 96, '#0E3448'],
        [150, 260, 52, '#0B2836'],
        [300, 200, 60, '#0B2836'],
        [20, 220, 48, '#0B2836'],
      ] as const
    )
      .map(
        ([x, w, h, fill]) =>
          `<path transform="translate(${x} 322)" d="M${-w / 2} 0C${-w * 0.3} ${-h * 0.08} ${-w * 0.2} ${-h} 0 ${-h}C${w * 0.17} ${-h} ${w * 0.24} ${-h * 0.14} ${w / 2} 0Z" fill="${fill}" stroke="#F0C478" stroke-opacity=".4" stroke-width="1.6"/>`,
      )
      .join('')}`)}`;

/** A margin for lines that leave the figure. */
const ROOM = FIGURE + 24;
/** The figure with the way from star to star; with all ten stars it is golden. */
const constellation =
  (type: number, isWhole: boolean): Drawing =>
  () => {
    // Half of the 24 points of margin, so 12 on each side; the figure and the middle used for the
    // stars then agree.
    const at = (ROOM - FIGURE) / 2;
    // Stars are counted from the middle of the figure with y upwards, while SVG counts downwards,
    // hence the minus: a star at (10, 20) comes to lie 10 points right of the middle and 20 above
    // it.
    const stars = starsOf(type).map(([x, y]) => `${ROOM / 2 + x} ${ROOM / 2 - y}`);
    // The whole figure has a solid golden line; until then the way is thin, dashed and pale, so
    // that it reads as a hint.
    const line = isWhole
      ? 'stroke="#FFE48A" stroke-opacity=".85" stroke-width="2"'
      : 'stroke="#BFE9FF" stroke-opacity=".35" stroke-width="1.4" stroke-dasharray="3 4"';
    // Types count from 1 and the list from 0. The exclamation mark checks nothing at run time, so
    // a type outside the list would throw here. The path follows the order of the stars, and its Z
    // leads from the last one back to the first.
    return `${material('shine', 'gold')}
      <g opacity="${isWhole ? 0.85 : 0.2}">${icon(CONSTELLATIONS[type - 1]!.figure, isWhole ? 'url(#shine)' : '#BFE9FF', FIGURE, at, at)}</g>
      <path d="M${stars.join('L')}Z" fill="none" ${line}/>`;
  };

/**
 * The middle follows the size, but radii and rays are fixed: the longest ray of 15 points fits the
 * 34 of the picture, whose half is 17, with 2 to spare.
 */
const star =
  (isLit: boolean): Drawing =>
  (size) => {
    const middle: Spot = [size / 2, size / 2];
    if (!isLit) return disc(middle, 6, 'fill="#0A1C3A" stroke="#7FB8D0" stroke-width="1.8"');
    // Eight points, 45 degrees apart and clockwise from the top, alternate between 15 and 3.3
    // points from the middle, which makes a star with four tips. The first gets no L because the
    // path already opens with M; the second lies about 2.3 points right of the middle and 2.3
    // above it.
    const ray = (i: number) => {
      const length = i % 2 ? 3.3 : 15;
      const turn = (i * Math.PI) / 4;
      return `${i ? 'L' : ''}${size / 2 + Math.sin(turn) * length} ${size / 2 - Math.cos(turn) * length}`;
    };
    // From back to front: a faint glow, a dark disc that sets the star off, the rays reaching
    // beyond it, and the bright core.
    return `${disc(middle, 11, 'fill="#FFD35A" fill-opacity=".28"')}${disc(middle, 6.5, `fill="${INK}"`)}
      <path d="M${each(8, ray)}Z" fill="#FFF3C4"/>${disc(middle, 4.6, 'fill="#FFFDE8"')}`;
  };

/**
 * Numbers from 1, as both the drawing and the picture names take them.
 */
const types = CONSTELLATIONS.map((_, i) => i + 1);

/**
 * A type has two pictures: figure-1 is the pale state and figure-1-on the golden one. Adding a
 * constellation to the list adds its pair here without further change.
 */
export default {
  step: 2,
  pictures: {
    hearth: [SIZE, SIZE, null, hearth],
    night: [SIZE, SIZE, null, night],
    star: [34, 34, null, star(false)],
    'star-on': [34, 34, null, star(true)],
    ...Object.fromEntries(
      types.flatMap((type) => [
        [`figure-${type}`, [ROOM, ROOM, null, constellation(type, false)]],
        [`figure-${type}-on`, [ROOM, ROOM, null, constellation(type, true)]],
      ]),
    ),
  },
} satisfies SheetSource;
