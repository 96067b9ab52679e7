/** Ornaments, marks, medals, currencies and plain shapes: what keeps its form. */
import {
  across,
  blur,
  type Drawing,
  down,
  ENAMELS,
  type Enamel,
  GILT,
  INK,
  icon,
  linear,
  MATERIALS,
  type Material,
  material,
  type PictureRow,
  plaque,
  radial,
  type Stops,
} from './svg';

/** A red glow behind a line, clear at both ends. */
export const titleBand: Drawing = (w, h) => `
  ${down('red', [
    [0, '#8E2417'],
    [0.55, '#5E1611'],
    [1, '#3A100C'],
  ])}${across('ends', [
    [0.02, '#fff', 0],
    [0.32, '#fff'],
    [0.68, '#fff'],
    [0.98, '#fff', 0],
  ])}
  <mask id="fade"><rect width="${w}" height="${h}" fill="url(#ends)"/></mask>
  <rect width="${w}" height="${h}" fill="url(#red)" mask="url(#fade)"/>`;

/** The red board on which a window's title stands, with gilt ends. */
export const titleBoard: Drawing = (w, h) => {
  // The board's outline, drawn in by i on all four sides. The first call uses 1.25, half of its
  // stroke of 2.5, so that stroke just touches the edge of the picture and is not cut off.
  const shape = (i: number) => {
    // Left, right, top, bottom and middle. For 300 by 50 and an inset of 2.75 these are 2.75,
    // 297.25, 2.75, 47.25 and 25.
    const [l, r, t, b, m] = [i, w - i, i, h - i, h / 2];
    // Clockwise from the upper left. The corners are cut by fixed amounts, 14 across and 10 down,
    // and both sides come to a point at half height. A wider board therefore only lengthens its
    // straight edges and keeps its ends.
    return `M${l + 14} ${t}H${r - 14}C${r - 13} ${t + 7} ${r - 9} ${t + 10} ${r - 3} ${t + 10}C${r - 6} ${m - 6} ${r - 5} ${m - 4} ${r} ${m}C${r - 5} ${m + 4} ${r - 6} ${m + 6} ${r - 3} ${b - 10}C${r - 9} ${b - 10} ${r - 13} ${b - 7} ${r - 14} ${b}H${l + 14}C${l + 13} ${b - 7} ${l + 9} ${b - 10} ${l + 3} ${b - 10}C${l + 6} ${m + 6} ${l + 5} ${m + 4} ${l} ${m}C${l + 5} ${m - 4} ${l + 6} ${m - 6} ${l + 3} ${t + 10}C${l + 9} ${t + 10} ${l + 13} ${t + 7} ${l + 14} ${t}Z`;
  };
  // Three outlines one within the other: the dark one sets the board off from any ground, the
  // second carries the red and the gilt, and the last is a faint inner line.
  return `${down('red', [
    [0, '#D9482C'],
    [0.5, '#A82A1B'],
    [1, '#7A1812'],
  ])}${down('gilt', GILT)}
  <path d="${shape(1.25)}" fill="${INK}" stroke="${INK}" stroke-width="2.5"/>
  <path d="${shape(2.75)}" fill="url(#red)" stroke="url(#gilt)" stroke-width="2.2"/>
  <path d="${shape(6.5)}" fill="none" stroke="#FFD98A" stroke-opacity=".4"/>`;
};

/**
 * Makes a drawing whose colours run from left to right over the full box. The stops are parts of
 * the width, so the result fits any size.
 */
const sideways =
  (stops: Stops): Drawing =>
  (w, h) =>
    `${across('line', stops)}<rect width="${w}" height="${h}" fill="url(#line)"/>`;
/** A golden line, clear at both ends. */
export const titleRule = sideways([
  [0, '#D9A557', 0],
  [0.3, '#E3B365'],
  [0.5, '#FFE9B4'],
  [0.7, '#E3B365'],
  [1, '#D9A557', 0],
]);
/**
 * Strongest at the left, where it starts, and gone at the right end.
 */
export const sectionRule = sideways([
  [0, '#D9A557', 0.53],
  [1, '#D9A557', 0],
]);
/**
 * For a standing line: the gradient runs downwards, so it is clear at its top and foot and not at
 * its sides.
 */
export const divider: Drawing = (w, h) =>
  `${down('line', [
    [0, '#D9A557', 0],
    [0.5, '#D9A557'],
    [1, '#D9A557', 0],
  ])}<rect width="${w}" height="${h}" fill="url(#line)"/>`;

/** White and clear, to be tinted. */
export const fadeDown: Drawing = (w, h) =>
  `${down('line', [
    [0, '#fff'],
    [1, '#fff', 0],
  ])}<rect width="${w}" height="${h}" fill="url(#line)"/>`;
export const fadeAcross = sideways([
  [0, '#fff'],
  [1, '#fff', 0],
]);
/**
 * Full white from 22 to 78 percent of the width, fading to nothing on both sides.
 */
export const fadeEnds = sideways([
  [0, '#fff', 0],
  [0.22, '#fff'],
  [0.78, '#fff'],
  [1, '#fff', 0],
]);
export const plain: Drawing = (w, h) => `<rect width="${w}" height="${h}" fill="#fff"/>`;
/**
 * Half a point smaller than the box, so the smoothed edge is not cut: 64 wide gives a radius of
 * 31.5.
 */
export const disc: Drawing = (w) => `<circle cx="${w / 2}" cy="${w / 2}" r="${w / 2 - 0.5}" fill="#fff"/>`;
/**
 * The opacity falls to 0 exactly at the rim, so no edge shows. Both radii follow the box, which
 * turns the disc into a flat shadow when the box is lower than wide.
 */
export const softDisc: Drawing = (w, h) =>
  `${radial('soft', '', [
    [0, '#000', 0.55],
    [0.45, '#000', 0.42],
    [0.8, '#000', 0.1],
    [1, '#000', 0],
  ])}<ellipse cx="${w / 2}" cy="${h / 2}" rx="${w / 2}" ry="${h / 2}" fill="url(#soft)"/>`;
/** Dark, with soft edges that keep their width. */
export const haze: Drawing = (w, h) =>
  `${blur('soft', 6)}<rect x="16" y="16" width="${w - 32}" height="${h - 32}" rx="14" fill="#000" fill-opacity=".42" filter="url(#soft)"/>`;

/** A dark, soft edge below something round. */
const ground = (w: number, r: number) =>
  `${blur('soft', w / 50)}<circle cx="${w / 2}" cy="${w / 2 + w / 32}" r="${r}" fill="#000" fill-opacity=".6" filter="url(#soft)"/>`;

/**
 * Drawn on a square of 42 and scaled to the width. size shrinks only the button in the group,
 * while the soft shadow from ground() keeps following w. The cross is drawn twice, 5.6 wide in
 * dark and then 3 wide in its colour, which leaves a dark edge of 1.3 around it.
 */
export const close =
  (light: string, middle: string, dark: string, rim: Stops, cross: string, size = 1): Drawing =>
  (w) =>
    `
  ${down('rim', rim)}${radial('red', 'cx=".45" cy=".3" r=".8"', [
    [0, light],
    [0.6, middle],
    [1, dark],
  ])}${ground(w, w * 0.46)}
  <g transform="translate(${w / 2} ${w / 2}) scale(${(w / 42) * size})">
    <circle r="19.8" fill="${INK}"/><circle r="17.3" fill="url(#red)" stroke="url(#rim)" stroke-width="2.6"/>
    <g stroke-linecap="round"><path d="M-6-6L6 6M6-6L-6 6" stroke="#2A0906" stroke-width="5.6"/>
    <path d="M-6-6L6 6M6-6L-6 6" stroke="${cross}" stroke-width="3"/></g>
  </g>`;

export const check: Drawing = (w, h) =>
  `<path d="${plaque(w, h, 1, 3.6)}" fill="#05151B" stroke="#8A6236" stroke-width="1.6"/>`;
/**
 * Uses the same plaque as check, so the box does not jump when it is ticked. The tick lies at
 * fixed points, x 6.5 to 20.5, and does not grow with w and h.
 */
export const checkOn: Drawing = (w, h) => `
  <path d="${plaque(w, h, 1, 3.6)}" fill="#05151B" stroke="#E3B365" stroke-width="1.6"/>
  <g fill="none" stroke-linecap="round" stroke-linejoin="round"><path d="M6.5 13.5L11.5 18.5L20.5 7" stroke="#2A0906" stroke-width="5.5"/>
  <path d="M6.5 13.5L11.5 18.5L20.5 7" stroke="#FFD35A" stroke-width="3.2"/></g>`;

/**
 * The track is h - 4 high and its radius is h / 2 - 2, exactly half of that, so its ends are half
 * circles: 32 high gives a track of 28 and a radius of 14. The dark line under the upper edge
 * makes it look sunken.
 */
export const toggle =
  (on: boolean): Drawing =>
  (w, h) =>
    `
  ${down('jade', [
    [0, '#1F6E60'],
    [1, '#4FB39A'],
  ])}
  <rect x="1" y="2" width="${w - 2}" height="${h - 4}" rx="${h / 2 - 2}" fill="${on ? 'url(#jade)' : '#05151B'}" stroke="${on ? '#E3B365' : '#8A6236'}" stroke-width="1.5"/>
  <path d="M13 4.8H${w - 13}" stroke="#000" stroke-opacity=".45" stroke-width="2" stroke-linecap="round"/>`;
/**
 * The coloured circle is 2 smaller than the dark one and its stroke takes back 0.75, so a dark
 * edge of 1.25 remains in both states.
 */
export const toggleKnob =
  (on: boolean): Drawing =>
  (w) =>
    `${down('gilt', GILT)}
  <circle cx="${w / 2}" cy="${w / 2}" r="${w / 2}" fill="${INK}"/>
  <circle cx="${w / 2}" cy="${w / 2}" r="${w / 2 - 2}" fill="${on ? 'url(#gilt)' : '#3E6E78'}" stroke="${on ? '#FFE9B4' : '#86AEB0'}" stroke-width="1.5"/>`;

/**
 * Drawn on a square of 28 as three nested diamonds: dark edge, red body with gilt rim, bright
 * middle.
 */
export const sliderKnob: Drawing = (w) => `${down('gilt', GILT)}
  <g transform="scale(${w / 28})"><path d="M14 0L28 14L14 28L0 14Z" fill="${INK}"/>
  <path d="M14 3L25 14L14 25L3 14Z" fill="#A82A1B" stroke="url(#gilt)" stroke-width="2.4"/>
  <path d="M14 9.5L18.5 14L14 18.5L9.5 14Z" fill="#FFE7AE"/></g>`;

/**
 * Both states share one outline on a square of 32, so lit and unlit stars line up in a row. The
 * white glint is added only to a lit one.
 */
export const star =
  (on: boolean): Drawing =>
  (w) =>
    `${material('gold', 'gold')}
  <g transform="scale(${w / 32})"><path d="M16 2L20.3 11.6L30.5 12.7L22.9 19.6L25.1 29.7L16 24.5L6.9 29.7L9.1 19.6L1.5 12.7L11.7 11.6Z"
    fill="${on ? 'url(#gold)' : '#0C2630'}" stroke="${on ? '#5A2A0A' : '#4A8286'}" stroke-width="1.8" stroke-linejoin="round"/>
  ${on ? '<path d="M16 6L18.7 13L11 14Z" fill="#fff" fill-opacity=".75"/>' : ''}</g>`;

/**
 * Width and height are scaled apart from a square of 48, so a box that is not square stretches the
 * packet instead of leaving a margin.
 */
export const redPacket: Drawing = (w, h) => `
  ${down('gilt', GILT)}${down('paper', [
    [0, '#E8452E'],
    [1, '#8E1B12'],
  ])}
  <g transform="scale(${w / 48} ${h / 48})">
    <rect x="7" y="3" width="34" height="42" rx="5" fill="url(#paper)" stroke="${INK}" stroke-width="3"/>
    <path d="M8.5 15Q24 27 39.5 15" fill="none" stroke="#FFD777" stroke-width="1.6"/>
    <circle cx="24" cy="22" r="7.5" fill="url(#gilt)" stroke="${INK}" stroke-opacity=".7"/>
    <rect x="21.6" y="19.6" width="4.8" height="4.8" fill="#8E1B12"/>
  </g>`;

/**
 * Only the centre follows w; the radii are fixed. A larger picture gives more room around the dot,
 * not a larger dot. The cream stroke reaches 7.3 + 0.75 = 8.05, so 0.75 of the dark circle shows
 * around it.
 */
export const redPoint: Drawing = (w) => `
  ${radial('red', 'cx=".38" cy=".3" r=".8"', [
    [0, '#FFB199'],
    [0.38, '#FF3B22'],
    [1, '#C40F08'],
  ])}${blur('soft', 1)}
  <g transform="translate(${w / 2} ${w / 2})"><circle cy="1" r="9" fill="#000" fill-opacity=".7" filter="url(#soft)"/>
  <circle r="8.8" fill="#3A0503"/><circle r="7.3" fill="url(#red)" stroke="#FFE9C4" stroke-width="1.5"/></g>`;

/** The light that tells a server's state. */
export const lamp =
  (color: string): Drawing =>
  (w) =>
    `
  ${radial('light', 'cx=".38" cy=".3" r=".75"', [
    [0, '#fff'],
    [0.45, color],
    [1, color, 0.6],
  ])}${radial('halo', '', [
    [0.45, color, 0.6],
    [1, color, 0],
  ])}
  <g transform="translate(${w / 2} ${w / 2})"><circle r="${w / 2}" fill="url(#halo)"/>
  <circle r="8.5" fill="${INK}"/><circle r="7" fill="${INK}"/><circle r="7" fill="url(#light)"/></g>`;

/** Round enamel in a gilt ring, without its icon. */
export const medal =
  (enamel: Enamel): Drawing =>
  (w) => {
    // Light, middle and dark of the enamel, in this order, go to the stops from the bright spot
    // outwards.
    const [light, middle, dark] = ENAMELS[enamel];
    // Measured on a square of 66. The gilt stroke covers the radii 26.4 to 29.6, so 1.4 of the
    // dark circle of 31 shows outside it. The gradient's centre lies above the middle, which
    // together with the pale arc gives light from above.
    return `${down('gilt', GILT)}${radial('enamel', 'cx=".5" cy=".28" r=".8"', [
      [0, light],
      [0.5, middle],
      [1, dark],
    ])}${ground(w, w * 0.46)}
    <g transform="translate(${w / 2} ${w / 2}) scale(${w / 66})">
      <circle r="31" fill="${INK}"/><circle r="28" fill="url(#enamel)" stroke="url(#gilt)" stroke-width="3.2"/>
      <circle r="24.8" fill="none" stroke="#000" stroke-opacity=".35"/>
      <path d="M-19-10A22 22 0 0 1 19-10" fill="none" stroke="#fff" stroke-opacity=".28" stroke-width="2" stroke-linecap="round"/>
    </g>`;
  };

/** A ring and a level plate for portraits. */
export const portraitRing: Drawing = (w) => `${down('gilt', GILT)}
  <g transform="translate(${w / 2} ${w / 2}) scale(${w / 100})" fill="none">
  <circle r="47" stroke="${INK}" stroke-width="5"/><circle r="45" stroke="url(#gilt)" stroke-width="5"/>
  <circle r="41.8" stroke="${INK}" stroke-opacity=".6" stroke-width="1.5"/></g>`;
/** Around a monster's picture, to be dyed in the colour of its rank; it covers the corners of what it frames. */
export const rankRing: Drawing = (w) => `${down('silver', [
  [0, '#FFFFFF'],
  [0.5, '#D8D8D8'],
  [1, '#8E8E8E'],
])}
  <g transform="translate(${w / 2} ${w / 2}) scale(${w / 100})" fill="none">
  <circle r="41.5" stroke="${INK}" stroke-width="16"/><circle r="41.5" stroke="url(#silver)" stroke-width="12"/>
  <circle r="41.5" stroke="${INK}" stroke-opacity=".45" stroke-width="4"/>
  <circle r="41.5" stroke="#FFFFFF" stroke-width="4" stroke-linecap="round" stroke-dasharray="0 10.87"/></g>`;
/**
 * The red lozenge has its corners 3 further in than the dark one, which leaves the dark as a rim
 * around the gilt stroke.
 */
export const levelPlate: Drawing = (w) => `${down('gilt', GILT)}
  <g transform="scale(${w / 36})"><path d="M18 0L36 18L18 36L0 18Z" fill="${INK}"/>
  <path d="M18 3L33 18L18 33L3 18Z" fill="#8A2016" stroke="url(#gilt)" stroke-width="2"/></g>`;

/** Currencies, drawn on a square of 64. */
const coinage =
  ([light, middle, dark]: readonly [string, string, string], edge: string, shapes: string): Drawing =>
  (w) =>
    `${linear('metal', 'x1=".2" y1="0" x2=".7" y2="1"', [
      [0, light],
      [0.45, middle],
      [1, dark],
    ])}<filter id="shadow" color-interpolation-filters="sRGB"><feDropShadow dx="0" dy="1" stdDeviation="1" flood-opacity=".7"/></filter>
    <g filter="url(#shadow)"><g transform="scale(${w / 66}) translate(1 0)" stroke="${edge}" stroke-width="3"
      stroke-linejoin="round" stroke-linecap="round">${shapes}</g></g>`;
/**
 * Shared by ingot and honour, so both are of the same gold. as const makes it the tuple of three
 * that coinage asks for.
 */
const YELLOW = ['#FFF6C2', '#FFC531', '#C26A10'] as const;
/**
 * The order of the shapes matters: the round hump comes first and the boat-shaped body then covers
 * its lower part. Shapes without a stroke of their own take the dark edge from the group in
 * coinage.
 */
export const ingot = coinage(
  YELLOW,
  '#4A1F08',
  `<ellipse cx="32" cy="24" rx="15" ry="14" fill="url(#metal)"/>
  <path d="M3 21C12 30 20 32 32 32S52 30 61 21C61 38 54 52 46 54H18C10 52 3 38 3 21Z" fill="url(#metal)"/>
  <path d="M10 31C18 37 24 38 32 38S46 37 54 31" fill="none" stroke="#FFF8D8"/>
  <path d="M24 17Q28 13 33 14" stroke="#fff" fill="none"/>`,
);
/**
 * The hole sets a miter join, because the group's round joins would blunt its corners.
 */
export const coin = coinage(
  ['#FFE0AE', '#D08A48', '#7A4219'],
  '#3A1A08',
  `<circle cx="32" cy="32" r="27" fill="url(#metal)"/>
  <circle cx="32" cy="32" r="21" fill="none" stroke="#5E3010" stroke-width="2.5"/>
  <rect x="24" y="24" width="16" height="16" fill="#2A1208" stroke="#FFE0AE" stroke-width="2.5" stroke-linejoin="miter"/>
  <path d="M13 22A22 22 0 0 1 30 10" stroke="#fff" stroke-opacity=".8" fill="none"/>`,
);
/**
 * The inner lines run between the corners of the outline and two points at y 26, so they read as
 * cut facets. Moving a corner means changing both paths.
 */
export const cutJade = coinage(
  MATERIALS.jade,
  '#07352C',
  `<path d="M32 5L56 24L47 56H17L8 24Z" fill="url(#metal)"/>
  <path d="M8 24L24 26L32 5L40 26L56 24M24 26L32 56L40 26Z" fill="none" stroke="#0B4A3E" stroke-width="2"/>
  <path d="M16 22L28 12" stroke="#fff"/>`,
);
export const diamond = coinage(
  MATERIALS.azure,
  '#0A2448',
  `<path d="M17 9H47L61 26L32 58L3 26Z" fill="url(#metal)"/>
  <path d="M3 26H61M17 9L22 26L32 9L42 26L47 9M22 26L32 58L42 26" fill="none" stroke="#174E8C" stroke-width="2"/>
  <path d="M11 23L19 13" stroke="#fff"/>`,
);
/**
 * The lock takes 44 percent of the size and starts at 54 percent, so it ends at 98 percent, in the
 * upper right corner. Its ids, face and soft, differ from metal and shadow in the diamond, so both
 * can stand in one picture. iconPicture is defined further down, which works because it is called
 * only when drawing.
 */
export const boundDiamond: Drawing = (w, h) =>
  `${diamond(w, h)}<g transform="translate(${w * 0.54} 0)">${iconPicture('padlock', 'gold')(w * 0.44, h * 0.44)}</g>`;
/**
 * The ribbon is drawn first and reaches down to 30, while the medal begins at 20, so the disc
 * covers the ribbon's lower end.
 */
export const honour = coinage(
  YELLOW,
  '#4A1F08',
  `<path d="M17 3H47L43 30H21Z" fill="#C5331F"/><circle cx="32" cy="40" r="20" fill="url(#metal)"/>
  <path d="M28 4.5H36L35 19H29Z" fill="#FFE7AE" stroke="none"/>
  <path d="M32 27.5L35.7 35.5L44.4 36.5L38 42.4L39.7 51L32 46.7L24.3 51L26 42.4L19.6 36.5L28.3 35.5Z" fill="#A82A1B" stroke="#5E2108" stroke-width="1.5"/>
  <path d="M15.5 36A17 17 0 0 1 20 27.5" stroke="#fff" stroke-opacity=".9" stroke-width="2.5" fill="none"/>`,
);

/** The broken ring on the ground below the chosen target. */
export const targetRing =
  (color: string): Drawing =>
  (w, h) => {
    // The radii stay 2 inside the box, since half of the 3 wide stroke lies outside them. dashes
    // is the number of arcs.
    const [rx, ry, dashes] = [w / 2 - 2, h / 2 - 2, 12];
    // A point on the ring, with turn counted in dashes, so 12 is once around.
    const point = (turn: number) => {
      // The 0.12 puts each arc in the middle of its share of 30 degrees: the first runs from 3.6
      // to 26.4 degrees, and the gaps are all alike.
      const angle = ((turn + 0.12) / dashes) * 2 * Math.PI;
      // Cosine and sine are stretched by different radii, so the points stay on the ellipse when
      // the ring is flat.
      return `${(rx * Math.cos(angle)).toFixed(2)} ${(ry * Math.sin(angle)).toFixed(2)}`;
    };
    // Each arc covers 0.76 of a share, 22.8 degrees and far less than half a turn, so the
    // large-arc flag is 0. The sweep flag is 1 because the angle grows clockwise on the screen.
    const arcs = Array.from(
      { length: dashes },
      (_, i) => `M${point(i)}A${rx} ${ry} 0 0 1 ${point(i + 0.76)}`,
    );
    return `<g transform="translate(${w / 2} ${h / 2})"><ellipse rx="${rx}" ry="${ry}" fill="${color}" fill-opacity=".18"/>
    <path d="${arcs.join('')}" fill="none" stroke="${color}" stroke-width="3"/></g>`;
  };

/** A broad arrow head that turns pages, pointing right at 0 degrees. */
export const pageArrow =
  (angle: number, light = false): Drawing =>
  (w, h) =>
    `
  ${down('rim', GILT)}<g transform="translate(${w / 2} ${h / 2}) rotate(${angle})" stroke-linejoin="round">
  <path d="M-7-15L10 0L-7 15L-2 0Z" fill="${INK}" stroke="${INK}" stroke-width="7"/>
  <path d="M-7-15L10 0L-7 15L-2 0Z" fill="${light ? '#FFE9B4' : '#E3B365'}" stroke="${light ? '#FFF8E0' : '#FFE9B4'}" stroke-width="1.6"/></g>`;

/**
 * Always 7 by 12 around the centre, whatever the size of the box.
 */
export const chevron: Drawing = (w, h) =>
  `<path d="M${w / 2 - 3.5} ${h / 2 - 6}L${w / 2 + 3.5} ${h / 2}L${w / 2 - 3.5} ${h / 2 + 6}" fill="none" stroke="#fff" stroke-width="2.5" stroke-linecap="round" stroke-linejoin="round"/>`;
/** On an empty place that can be filled. */
export const plusSign: Drawing = (w) =>
  `<path d="M${w / 2} 4V${w - 4}M4 ${w / 2}H${w - 4}" stroke="#E3B365" stroke-width="5" stroke-linecap="round"/>`;

/** A small triangle that says better or worse. */
export const upArrow =
  (light: string, dark: string): Drawing =>
  (w, h) =>
    `
  ${down('face', [
    [0, light],
    [1, dark],
  ])}<path d="M${w / 2} 2.5L${w - 2.5} ${h * 0.52}H${w * 0.68}V${h - 2.5}H${w * 0.32}V${h * 0.52}H2.5Z" fill="url(#face)" stroke="${INK}" stroke-width="2" stroke-linejoin="round" paint-order="stroke"/>`;

/**
 * Its four corners touch the middles of the box's sides, so the box alone decides its proportions.
 */
export const lozenge: Drawing = (w, h) =>
  `<path d="M${w / 2} 0L${w} ${h / 2}L${w / 2} ${h}L0 ${h / 2}Z" fill="#E3B365"/>`;

/**
 * Shared by the plate and the knob, so their metal matches. Both file it under the id gilt, which
 * other drawings use for GILT; put into one picture with those, the ids would clash.
 */
const JOYSTICK_RIM: Stops = [
  [0, '#FFE9B4'],
  [0.3, '#E3B365'],
  [1, '#7B4D20'],
];
/**
 * The radii are fixed and only the centre follows w. The outer stroke reaches 97 + 2.5 = 99.5, so
 * the picture must be about 200 wide. The glass grows denser towards the rim, which keeps the
 * middle clear. Arrows mark the four main directions and small lozenges the four between them.
 */
export const joystick: Drawing = (w) => `
  ${down('gilt', JOYSTICK_RIM)}${radial('glass', '', [
    [0, '#120B09', 0.28],
    [0.8, '#120B09', 0.55],
    [1, '#120B09', 0.7],
  ])}
  <g transform="translate(${w / 2} ${w / 2})"><circle r="97" fill="url(#glass)" stroke="${INK}" stroke-opacity=".6" stroke-width="5"/>
  <circle r="97" fill="none" stroke="url(#gilt)" stroke-width="2.5" stroke-opacity=".85"/>
  <circle r="84" fill="none" stroke="#E3B365" stroke-opacity=".3"/>
  ${[0, 90, 180, 270].map((a) => `<path transform="rotate(${a})" d="M0-92L9-80H-9Z" fill="#FFE7AE" fill-opacity=".5"/>`).join('')}
  ${[45, 135, 225, 315].map((a) => `<path transform="rotate(${a})" d="M0-91L4-86L0-81L-4-86Z" fill="#E3B365" fill-opacity=".5"/>`).join('')}</g>`;
/** Lies over the plate's arrow on the side to which the knob is pushed. */
export const joystickArrow: Drawing = (w, h) => `<path d="M${w / 2} 0L${w} ${h}H0Z" fill="#FFE7AE"/>`;
/**
 * Made for a width of 90 by its fixed outer radius of 45. The gilt stroke ends at 43, which leaves
 * 2 of the dark edge.
 */
export const joystickKnob: Drawing = (w) => `
  ${down('gilt', JOYSTICK_RIM)}${radial('bronze', 'cx=".45" cy=".3" r=".8"', [
    [0, '#8A5F3C'],
    [0.55, '#4A3020'],
    [1, '#1E130E'],
  ])}
  <g transform="translate(${w / 2} ${w / 2})"><circle r="45" fill="${INK}" fill-opacity=".6"/>
  <circle r="41" fill="url(#bronze)" stroke="url(#gilt)" stroke-width="4"/>
  <path d="M-14 6H-3C4 6 5-5-2-5C-7-5-8 2-3 2M-3 6H10C17 6 18-3 12-3M-18 12H16" fill="none" stroke="#E3B365" stroke-width="2.6" stroke-linecap="round"/></g>`;

/** A gilt arc that turns clockwise while something is awaited. */
export const spinner: Drawing = (w) => {
  // A gradient from the top of the ring to its foot, exactly as long as the arc's diameter of 52.
  // Both halves have an opacity of 0.5 at the foot, where they meet.
  const half = (id: string, top: number) =>
    linear(id, 'gradientUnits="userSpaceOnUse" x1="0" y1="-26" x2="0" y2="26"', [
      [0, '#FFD777', top],
      [1, '#FFD777', 0.5],
    ]);
  // The right half goes from clear at the top to 0.5 at the foot, and the left half from there to
  // full at the top. Together they make one tail that grows stronger clockwise up to the bright
  // point at the top.
  return `${half('tail', 0)}${half('head', 1)}
  <g transform="translate(${w / 2} ${w / 2}) scale(${w / 64})" fill="none">
  <circle r="26" stroke="${INK}" stroke-opacity=".55" stroke-width="8"/>
  <path d="M0-26A26 26 0 0 1 0 26" stroke="url(#tail)" stroke-width="4"/>
  <path d="M0 26A26 26 0 0 1 0-26" stroke="url(#head)" stroke-width="4"/>
  <circle cy="-26" r="3.5" fill="#FFF6D6"/></g>`;
};

/** The bright point at the end of the loading bar. */
export const spark: Drawing = (w, h) => `
  ${radial('glow', '', [
    [0, '#FFF8E0'],
    [0.25, '#FFD777', 0.7],
    [1, '#FF9A1E', 0],
  ])}<ellipse cx="${w / 2}" cy="${h / 2}" rx="${w / 2}" ry="${h / 2}" fill="url(#glow)"/>
  <path d="M${w / 2} ${h * 0.12}L${w * 0.54} ${h * 0.46}L${w * 0.88} ${h / 2}L${w * 0.54} ${h * 0.54}L${w / 2} ${h * 0.88}L${w * 0.46} ${h * 0.54}L${w * 0.12} ${h / 2}L${w * 0.46} ${h * 0.46}Z" fill="#FFFBE8"/>`;

/**
 * What to draw and what it is made of; iconPictures turns a table of such rows into pictures and
 * keeps their keys.
 */
export type IconRow = readonly [icon: string, material: Material];

/** An icon in its material with a dark lower edge, on a square frame. */
export const iconPicture =
  (name: string, kind: Material): Drawing =>
  (w) => {
    // Leaves 3.5 percent free on each side, 2.24 at a width of 64, as room for the copies that are
    // moved up and down.
    const size = w * 0.93;
    const at = (w - size) / 2;
    // Three copies from back to front: a blurred shadow 1.3 lower, a dark one 0.7 lower and the
    // coloured face 0.7 higher. Between the last two a dark lower edge of 1.4 remains. These
    // shifts do not scale, so they weigh more on a small icon.
    return `${material('face', kind)}${blur('soft', 1.5)}
    <g opacity=".6" filter="url(#soft)">${icon(name, '#000', size, at, at + 1.3)}</g>
    <g opacity=".9">${icon(name, '#000', size, at, at + 0.7)}</g>
    ${icon(name, 'url(#face)', size, at, at - 0.7)}`;
  };

/** Icons of 64 points. */
export const iconPictures = (rows: Record<string, IconRow>): Record<string, PictureRow> =>
  Object.fromEntries(
    Object.entries(rows).map(([name, [icon, kind]]) => [name, [64, 64, null, iconPicture(icon, kind)]]),
  );

/** Laurels around the number of one of the first three. */
export const rankMedal =
  (kind: Material): Drawing =>
  (w, h) => {
    // The middle tone is left out; the disc for the number needs only a dark ground and a light
    // rim.
    const [light, , dark] = MATERIALS[kind];
    // The laurels are drawn as a square of the height and moved to the middle: 96 by 64 shifts
    // them by 16. replace changes only the first group it finds, opening a wrapper there that the
    // closing tag after the call ends, so that all three copies of the icon move together.
    return `${material('face', kind, [w, h])}${iconPicture('laurels', kind)(h, h).replace('<g', `<g transform="translate(${(w - h) / 2} 0)"><g`)}</g>
    <circle cx="${w / 2}" cy="${h / 2}" r="${h * 0.24}" fill="${dark}" stroke="${light}" stroke-width="1.5"/>`;
  };

/** Behind a figure: a warm glow in a thin ring. */
export const stageLight: Drawing = (w) => `
  ${radial('glow', 'cx=".5" cy=".55" r=".5"', [
    [0, '#3A7C86', 0.55],
    [0.6, '#1F5260', 0.45],
    [1, '#12384A', 0.3],
  ])}
  <circle cx="${w / 2}" cy="${w / 2}" r="${w / 2 - 2}" fill="url(#glow)" stroke="#D9A557" stroke-opacity=".4" stroke-width="1.5"/>
  <circle cx="${w / 2}" cy="${w / 2}" r="${w / 2 - 9}" fill="none" stroke="#D9A557" stroke-opacity=".16"/>`;

/** The round floor on which it stands. */
export const stageFloor: Drawing = (w, h) => {
  // An inset counts in full across but only by half in height, as suits a round floor seen at a
  // slant. The further 3 leave room for moving it down: at 300 by 80, inset 1 and y 3 give a lower
  // edge of 43 + 36.5 = 79.5.
  const oval = (inset: number, y: number) =>
    `cx="${w / 2}" cy="${h / 2 + y}" rx="${w / 2 - inset}" ry="${h / 2 - inset / 2 - 3}"`;
  // The dark oval lies 4 lower than the floor painted over it, so what shows below looks like the
  // thickness of the slab.
  return `${down('gilt', GILT)}${radial('floor', 'cx=".5" cy=".4" r=".6"', [
    [0, '#E2D6B4'],
    [0.7, '#A79C7C'],
    [1, '#6E6A56'],
  ])}
  <ellipse ${oval(1, 3)} fill="${INK}"/>
  <ellipse ${oval(2, -1)} fill="url(#floor)" stroke="url(#gilt)" stroke-width="2"/>
  <ellipse ${oval(22, -1)} fill="none" stroke="#D9A557" stroke-opacity=".45"/>`;
};

/** The face of a figure of 560 by 620, cut out round. */
export const portrait =
  (figure: Drawing): Drawing =>
  (w) =>
    `<clipPath id="round"><circle cx="${w / 2}" cy="${w / 2}" r="${w / 2 - 1}"/></clipPath>
    <circle cx="${w / 2}" cy="${w / 2}" r="${w / 2 - 1}" fill="#5A4031"/>
    <g clip-path="url(#round)"><g transform="translate(${w / 2} ${w / 2}) scale(${w / 190}) translate(-280 -150)">${figure(560, 620)}</g></g>`;
