/*
 * Builds strings of SVG shapes for rocks, masonry, lights and iron, from fixed outlines that are
 * in part varied by rolls of a `Dice`. Heights are negative y, with the foot of a piece near 0.
 * Shapes are concatenated in painting order, so a later one covers an earlier one, and moving a
 * line changes what is hidden. Wall and ruin share `masonry`; the seal pillar and the great sword
 * share `chain` and `peg`. Nothing is kept between calls, so a function without dice returns the
 * same drawing each time.
 */
import { both, d, glow, oval, type Point, round, line as stroke } from '../pen';
import { all, type Dice, dots, fill, group, lampLight, points, rect, shadow, times } from './pen';

/**
 * One outline gives many stones by scaling it and, half of the time, mirroring it. The facets
 * share corners with the silhouette, so a corner has to be moved in each shape that uses it.
 */
export function rock(r: Dice): string {
  const size = r.from(0.85, 1.05);
  // Mirroring carries the right-hand facet to the left, where the light falls. The colours
  // therefore change together with the side: that facet gets the pale #8A9288 instead of the deep
  // #4C5552.
  const [side, lit, dark] = r.often(0.5) ? [-1, '#A2A99B', '#8A9288'] : [1, '#B9BFAE', '#4C5552']; // light stays left
  const stone =
    fill('M-40 2L-34 -28L-10 -46L20 -38L40 -12L36 6Q0 14 -40 2Z', '#6E766E') +
    fill('M-34 -28L-10 -46L20 -38L6 -22L-18 -16Z', lit) +
    fill('M20 -38L40 -12L36 6L10 9L6 -22Z', dark) +
    fill('M-10 -46L20 -38L14 -30L-14 -36Z', '#8FB05A') +
    stroke('M-18 -16L-22 5', '#4C5552', 2);
  // Only the stone goes into the scaled group. The shadow stays outside, so it keeps its size and
  // its offset to the right even when the stone is mirrored.
  return shadow(46, 14, 3, -10) + group(0, -12, [size * side, size], stone);
}

/**
 * The first fill is the whole silhouette, and the facets are laid over it. They share corners: -8
 * -70 occurs in the silhouette, in two facets and in the moss, and moving only one of them opens a
 * gap or an overlap.
 */
export const boulder = (): string =>
  shadow(84, 20, 4, -14) +
  fill('M-72 -10L-66 -48L-40 -76L-8 -70L4 -98L34 -92L58 -56L70 -12Q0 8 -72 -10Z', '#6E766E') +
  fill('M-66 -48L-40 -76L-8 -70L-18 -46L-48 -36Z', '#B9BFAE') +
  fill('M4 -98L34 -92L24 -66L-2 -64L-8 -70Z', '#C4C9B9') +
  fill('M34 -92L58 -56L70 -12L30 -6L24 -66Z', '#4C5552') +
  fill('M-18 -46L-2 -64L24 -66L30 -6L-14 -3Z', '#7E867C') +
  fill('M-40 -76L-8 -70L-16 -60L-42 -66ZM4 -98L34 -92L28 -82L2 -88Z', '#8FB05A') +
  stroke('M-48 -36L-54 -8M4 -40L10 -14', '#4C5552', 2);

/**
 * The yellow pane is smaller than the brown box behind it, which leaves a frame of 4 at the sides
 * and 2 above and below. The light comes last, centred on the pane at y -72, so that it falls over
 * the finished lamp.
 */
export const lamp = (): string =>
  shadow(28, 9, 0, -10) +
  fill('M-16 -10H16L12 -20H-12Z', '#8B8F86') +
  rect(-6, -54, 12, 34, '#A6AA9D') +
  rect(0, -54, 6, 34, '#6B716B') +
  fill('M-16 -54H16L12 -62H-12Z', '#A6AA9D') +
  rect(-11, -82, 22, 20, '#5B4A3A') +
  rect(-7, -80, 14, 16, '#FFE08A') +
  fill('M-24 -80Q0 -88 24 -80L14 -94H-14Z', '#5F6B68') +
  fill('M-24 -80Q0 -88 24 -80L22 -77Q0 -84 -22 -77Z', '#3E4846') +
  oval([0, -97], 4.5, 4.5, '#A6AA9D') +
  lampLight(0, -72, 44);

/**
 * Whole and broken pillars share foot, shaft and moss; only the height of the shaft and the piece
 * on its end differ.
 */
export function pillar(r: Dice): string {
  const broken = r.often(0.5);
  // This is a y, so a smaller number is a taller shaft. The height is -20 - top: 108 for a whole
  // pillar, 40 when the break lies at -60. The lowest break, -52, still clears the moss, which
  // climbs to -40.
  const top = broken ? r.from(-74, -52) : -128;
  // The jagged end starts 1 below the top of the shaft, so no seam shows between them. It is built
  // from `top` and so moves with the break, while the capital is fixed and fits only -128.
  const end = broken
    ? fill(d`M-15 ${top + 1}L-9 ${top - 9}L-2 ${top - 2}L6 ${top - 12}L15 ${top + 1}Z`, '#CDD0C2')
    : fill('M-22 -128H22L17 -116H-17Z', '#868C82') + fill('M-24 -140H24V-128H-24Z', '#CDD0C2');
  return [
    shadow(34, 11, 2, -10),
    fill('M-24 -8H24L20 -20H-20Z', '#8B8F86'),
    rect(-15, top, 30, -20 - top, '#B9BDAE'),
    rect(3, top, 12, -20 - top, '#868C82'),
    stroke(d`M-8 ${top + 6}V-24M-1 ${top + 4}V-24`, '#9AA093', 2),
    end,
    fill('M-15 -40Q-6 -34 -8 -20H-15Z', '#7FA64C'),
  ].join('');
}

/**
 * The carved strokes stay at or left of x 0, clear of the shaded face that begins at x 6.
 */
export const tablet = (): string =>
  shadow(34, 10, 0, -10) +
  fill('M-28 -6H28L24 -18H-24Z', '#7C8077') +
  fill('M-18 -18V-78Q0 -96 18 -78V-18Z', '#9DA396') +
  fill('M6 -18V-87Q14 -84 18 -78V-18Z', '#6E766E') +
  stroke('M-9 -72V-30M0 -76V-30M-9 -60H0M-9 -46H0', '#5F665F', 2.4) +
  fill('M-18 -26Q-8 -26 -8 -18H-18Z', '#7FA64C');

/**
 * The two ovals of the mane come before the face, and the curls after it, set along the rim of the
 * mane. The paws come last, so that they lie in front of the body.
 */
export const lion = (): string =>
  shadow(38, 12, 2, -10) +
  fill('M-30 -4H30L27 -26H-27Z', '#8B8F86') +
  rect(-28, -30, 56, 6, '#B4B8AA') +
  fill('M-18 -30C-22 -52 -14 -66 2 -66C16 -64 22 -46 20 -30Z', '#A6AA9D') +
  fill('M6 -30C10 -44 12 -56 8 -65C18 -60 22 -46 20 -30Z', '#7C8279') +
  oval([-5, -74], 18, 16, '#B9BDAE') +
  oval([5, -72], 12, 14, '#868C82') +
  oval([-8, -72], 12, 11, '#C9CCBE') +
  dots(points('-13,-76 -4,-76'), '#3E4846', 4) +
  stroke('M-14 -67Q-8 -62 -2 -67', '#3E4846', 2.4) +
  dots(points('-21,-84 -12,-90 -1,-91 9,-86 14,-77 13,-66'), '#868C82', 9) +
  dots(points('-14,-34 -5,-34 8,-34'), '#C9CCBE', 9);

/** A course of old masonry whose top has fallen in by up to `notch` of its height. */
function masonry(r: Dice, left: number, wide: number, high: number, notch: number): string {
  // Limits both the last tooth and the joints, so that nothing sticks out when the width is no
  // multiple of 17.
  const right = left + wide;
  // One tooth for each 17 of width, rounded up: a width of 144 gives nine, the last only 8 wide.
  // With height 78 and notch 0.4 each top lies between -78 and -46.8.
  const teeth = times(Math.ceil(wide / 17), (i) => [left + i * 17, -high * r.from(1 - notch, 1)]);
  // Draws the same teeth lowered by a given amount while the base stays at 0. The darker face,
  // lowered by 7, leaves a pale band of that height on each tooth. The heights are rolled
  // beforehand, or the two faces would not match.
  const face = (lower: number) =>
    d`M${left} 0${all(teeth, ([x, y]) => d`L${x} ${y + lower}H${Math.min(right, x + 17)}`)}V0Z`;
  // Rows are counted from the lowest height a tooth can have, so no joint hangs in the air above a
  // gap. For the wall that is 46.8 / 17, rounded down to 2 rows.
  const joints = times(Math.floor((high * (1 - notch)) / 17), (row) => {
    const y = -17 * (row + 1);
    // Every other row starts 16 further left, nearly half of the 34 between uprights, so the
    // joints do not stand above each other.
    const first = left + (row % 2 ? 14 : 30);
    const upright = (i: number) => d`M${first + i * 34} ${y}v17`;
    // Rounding up still keeps the last upright inside the wall. In the wall's lowest row they
    // start at -42 and number four, the last at 60, short of the right edge at 72.
    return d`M${left} ${y}H${right}${times(Math.ceil((right - first) / 34), upright).join('')}`;
  });
  // The tufts have fixed widths, 26 at the left end and 22 at the right, so a piece narrower than
  // 48 would have them overlap.
  const grass = d`M${left} 1v-10q8 -6 15 4q6 -5 11 6ZM${right - 22} 1q10 -14 22 -9v9Z`;
  return (
    fill(face(0), '#9DA08E') +
    fill(face(7), '#84897B') +
    stroke(joints.join(''), '#666C62', 2) +
    fill(grass, '#5C8040')
  );
}
/**
 * Starting at -72 with a width of 144 centres the wall on x 0.
 */
export const wall = (r: Dice): string =>
  shadow(84, 14, 4, -6) + group(0, -8, [1, 1], masonry(r, -72, 144, 78, 0.4));
/** A wall that runs away from the viewer: its top, and its end, which the next piece covers. */
export const wallSide = (r: Dice): string =>
  shadow(30, 48, 6, -46) +
  rect(-17, -174, 34, 98, '#B4B7A5') +
  rect(11, -174, 6, 98, '#8E9385') +
  stroke(
    'M-17 -174h34m-34 24h34m-34 24h34m-34 24h34M-2 -174v24M5 -150v24M-5 -126v24M3 -102v24',
    '#8B9083',
    2,
  ) +
  fill(r.often(0.5) ? 'M17 -150L9 -142L12 -132L17 -126Z' : 'M-17 -118L-8 -112L-11 -100L-17 -98Z', '#7FA64C') +
  rect(-17, -78, 34, 70, '#84897B') +
  stroke('M-17 -61h34m-34 17h34m-34 17h34M0 -78v17M-8 -61v17M6 -44v17M-4 -27v19', '#666C62', 2);
/** What is left of a gateway. */
export const ruin = (r: Dice): string =>
  shadow(120, 18, 0, -8) +
  group(0, -8, [1, 1], masonry(r, -105, 62, 118, 0.3) + masonry(r, 43, 62, 96, 0.45)) +
  fill('M-46 -92C-40 -132 -14 -148 12 -142L10 -126C-12 -130 -30 -116 -34 -90Z', '#9DA08E') +
  stroke('M-38 -112L-26 -106M-24 -132L-16 -120M-4 -142L-4 -128', '#666C62', 2) +
  fill('M14 -6L20 -22L36 -24L44 -8Z', '#9DA08E') +
  fill('M30 -7L36 -23L44 -8Z', '#6E766E');

/** A wall of rock that no path climbs; several in a row join. */
export function cliff(r: Dice): string {
  // The x values are fixed at steps of 48 from -144 to 144 and only the heights are rolled. That
  // keeps both ends in the same place, whatever the dice give.
  const tops = times(7, (i) => [i * 48 - 144, -r.from(92, 124)]);
  // Runs from right to left, so that the outline goes along the top and back along the foot
  // without crossing itself.
  const low = times(7, (i) => [144 - i * 48, r.from(-4, 5)]);
  const outline = [...tops, ...low].map((p) => d`${p}`).join('L');
  // Leaving out the last top gives six facets, one for each neighbouring pair, and keeps `i + 1`
  // inside the list.
  const facets = tops.slice(0, -1).map(([x, y], i) => {
    const [nx, ny] = tops[i + 1];
    // The right foot of the facet lies here and the left one 12 lower, so the lowest possible is
    // 0. The feet are drawn in by at most 18 and 12, which leaves at least 18 of the 48.
    const foot = r.from(-34, -12);
    return {
      path: d`M${x} ${y}L${nx} ${ny}L${nx - r.from(4, 18)} ${foot}L${x + r.from(0, 12)} ${foot + 12}Z`,
      lit: i % 3,
    };
  });
  // Follows the tops 10 to 20 lower and is reversed, so that appending it to them closes a strip
  // of grass that does not cross itself.
  const turf = tops.map(([x, y]) => [x, y + r.from(10, 20)]).reverse();
  // Facets and cracks go over the plain rock; the turf follows and covers the facets' upper edges,
  // with its bright rim last.
  return [
    shadow(168, 20, 4, -4),
    fill(`M${outline}Z`, '#6E766E'),
    ...facets.map(({ path, lit }) => fill(path, ['#8A9288', '#7E867C', '#4C5552'][lit], 0.9)),
    stroke(
      times(5, () => d`M${r.from(-130, 130)} ${r.from(-80, -40)}l${r.from(-8, 8)} ${r.from(18, 34)}`).join(
        '',
      ),
      '#4C5552',
      2.4,
    ),
    fill(`M${[...tops, ...turf].map((p) => d`${p}`).join('L')}Z`, '#5C8040'),
    stroke(`M${tops.map((p) => d`${p}`).join('L')}`, '#8FB05A', 5),
  ].join('');
}

/** Pointed rock, as it stands around hot springs of fire. */
export const spire = (r: Dice): string =>
  shadow(66, 16, 4, -10) +
  group(
    0,
    -12,
    [r.often(0.5) ? -1 : 1, r.from(0.85, 1.1)],
    [
      fill('M-56 2L-50 -44L-38 -78L-26 -40L-18 -60L-2 -150L16 -66L30 -92L44 -40L54 2Q0 12 -56 2Z', '#3A3044'),
      fill(
        'M-38 -78L-26 -40L-30 4L-50 0L-50 -44ZM-2 -150L2 -60L-6 5L-26 3L-18 -60ZM30 -92L32 -40L28 4L14 5L16 -66Z',
        '#64566E',
      ),
      fill('M-38 -78L-34 -44L-40 2L-50 0L-50 -44ZM-2 -150L-4 -60L-14 5L-26 3L-18 -60Z', '#87789A'),
    ].join(''),
  );

/** Violet crystals that light up the ground around them. */
export function crystal(r: Dice): string {
  // The four numbers are the x of the foot, the height, how far the tip leans sideways, and half
  // the width.
  const shard = ([x, high, lean, wide]: Point) => {
    const tip = [x + lean, -high];
    // The shoulders sit at 0.76 of the height and 0.7 of the lean. For 2, 96, 2, 12 the tip is at
    // 4 -96 and the shoulders are at -8.6 and 15.4, y -73.
    const [left, right] = [-wide, wide].map((w) => [x + lean * 0.7 + w, -high * 0.76]);
    return (
      fill(d`M${x - wide} 0L${left}L${tip}L${right}L${x + wide} 0Z`, '#8F62D9') +
      fill(d`M${x - wide} 0L${left}L${tip}L${x + lean * 0.6} ${-high * 0.66}L${x} 2Z`, '#D9B8FF') +
      stroke(d`M${x} -4L${x + lean * 0.6} ${-high * 0.66}L${tip}`, '#FFFFFF', 1.6, 0.8)
    );
  };
  const light = oval([0, -34], 74, 56, glow('#F2E0FF', '#A86CF0', '#5A2FB0'), 0, 0.55);
  // Later shards stand in front, so the two short ones come after the tall one in the middle.
  const shards = [
    [-20, 58, -18, 9],
    [22, 66, 16, 10],
    [2, 96, 2, 12],
    [-8, 40, -4, 7],
    [14, 34, 10, 7],
  ];
  return shadow(40, 12, 0, -10) + light + group(0, -12, [r.often(0.5) ? -1 : 1, 1], all(shards, shard));
}

/** A bowl of fire on three feet. */
export const brazier = (): string =>
  shadow(30, 10, 0, -10) +
  stroke('M-18 -12L-10 -40M18 -12L10 -40M0 -8V-40', '#3A2A22', 5) +
  fill('M-26 -56H26Q22 -34 0 -34T-26 -56Z', '#6B4A34') +
  fill('M4 -56H26Q22 -36 4 -34Z', '#452E22') +
  oval([0, -56], 26, 7, '#2B1712') +
  lampLight(0, -74, 60) +
  fill(
    'M-17 -56Q-24 -78 -8 -90Q-8 -80 0 -84Q2 -100 -2 -112Q18 -98 14 -80Q20 -84 20 -90Q26 -70 16 -56Q0 -50 -17 -56Z',
    '#F2702A',
  ) +
  fill('M-10 -56Q-14 -70 -4 -78Q0 -70 4 -76Q6 -86 4 -92Q14 -80 10 -56Q0 -52 -10 -56Z', '#FFC24A') +
  fill('M-4 -56Q-6 -66 1 -72Q6 -64 4 -56Z', '#FFF6C8');

/** What is left of those who were here before. */
export const bones = (): string =>
  stroke('M-30 -16L0 -26M-26 -28L6 -14M12 -30L34 -18', '#C9BFA8', 5) +
  dots(
    points('-32,-14 -31,-18 2,-28 1,-24 -28,-30 -25,-32 8,-12 9,-16 10,-32 13,-34 35,-16 37,-20'),
    '#C9BFA8',
    7,
  ) +
  oval([18, -40], 14, 12, '#E6DDC8') +
  fill('M10 -34H26V-26H10Z', '#D6CBB2') +
  dots(points('13,-40 23,-40'), '#2B2128', 7) +
  stroke('M14 -30V-26M18 -30V-26M22 -30V-26', '#2B2128', 1.6);

/** Rings of slabs with the eight trigrams, and yin and yang in their midst. It lies flat. */
export function altar(): string {
  // Expects a body drawn straight above the centre, at negative y, and turns it clockwise by i / n
  // of a circle: 1 of 8 is 45 degrees.
  const turn = (i: number, n: number, body: string) =>
    `<g transform="rotate(${round((i / n) * 360)})">${body}</g>`;
  const circle = (r: number, colour: string, width: number) =>
    `<circle r="${r}" fill="none" stroke="${colour}" stroke-width="${width}"/>`;
  const disc = (r: number, colour: string) => `<circle r="${r}" fill="${colour}"/>`;
  // Lies between radius 262 and 284, within the ring from 250 to 302. It is 40 wide, and 36 of
  // them leave about 46 each at the inner radius, so there is little room for more.
  const fret = 'M-20 -262V-284H20V-268H-10V-275H10';
  const frets = times(36, (i) => turn(i, 36, stroke(fret, '#9C8D68', 4.5)));
  // The half step puts these lines at 11.25 degrees, 33.75 and so on. The signs stand at multiples
  // of 45, so no line runs through the middle of one.
  const slabs = times(16, (i) => turn(i + 0.5, 16, stroke('M0 -136V-246', '#B3A582', 4)));
  // From the south on, each line whole or broken.
  const signs = ['111', '011', '010', '110', '000', '100', '101', '001'].map((lines, i) => {
    // Row 0 is the outermost and each next one lies 20 nearer the centre, so a sign reads from the
    // rim inward: '011' is a broken line outside and two whole ones within. A broken line leaves a
    // gap of 12.
    const bar = (whole: string, row: number) => {
      const y = -214 + row * 20;
      return whole === '1'
        ? rect(-32, y, 64, 11, '#A39470')
        : rect(-32, y, 26, 11, '#A39470') + rect(6, y, 26, 11, '#A39470');
    };
    return turn(i, 8, all([...lines], bar));
  });
  // The dark shape is the right half, with a bulge of radius 48 added below and one taken away
  // above. The dots sit at the centres of these bulges, at 48 and -48, each in the opposite
  // colour.
  const tao =
    disc(96, '#EFE7CF') +
    fill('M0 -96A96 96 0 0 1 0 96A48 48 0 0 1 0 0A48 48 0 0 0 0 -96Z', '#8B8676') +
    `<circle cy="-48" r="13" fill="#8B8676"/><circle cy="48" r="13" fill="#EFE7CF"/>`;
  // Goes from the rim inward, because each disc is opaque and would hide anything smaller painted
  // before it.
  const top = [
    disc(306, '#CDC1A0') + circle(302, '#E9E0C6', 7) + circle(250, '#A39470', 5) + frets.join(''),
    disc(246, '#DCD2B4') + slabs.join('') + signs.join(''),
    circle(122, '#A39470', 5) + disc(114, '#CDC1A0') + tao + circle(96, '#A39470', 5),
  ].join('');
  // The shift is applied outside the squash, so it counts in full units while the circles lose
  // height: radius 306 becomes 159 high. The dark disc lies 12 below the top, and that shows as
  // the thickness of the front edge.
  const flat = (y: number, body: string) => `<g transform="translate(0 ${y}) scale(1 .52)">${body}</g>`;
  return (
    flat(-160, `<circle r="336" fill="${glow('#0A1408', '#0A1408', '#0A1408')}" fill-opacity=".5"/>`) +
    flat(-156, disc(306, '#7D7258')) +
    flat(-168, top)
  );
}

/** Iron links from one point to another, sagging between them. */
const chain = ([ax, ay]: Point, [bx, by]: Point, sag: number) => {
  // A quadratic curve passes only halfway to its control point, so the chain hangs by half of
  // `sag`: 34 gives 17 at the middle. The same path is stroked three times, and both dash patterns
  // repeat every 13, which keeps the highlights in step with the links.
  const path = d`M${ax} ${ay}Q${(ax + bx) / 2} ${(ay + by) / 2 + sag} ${bx} ${by}`;
  return (
    stroke(path, '#1A1420', 9) +
    `<path d="${path}" fill="none" stroke="#8A8298" stroke-width="6" stroke-dasharray="9 4"/>` +
    `<path d="${path}" fill="none" stroke="#C4BCD0" stroke-width="2" stroke-dasharray="5 8"/>`
  );
};
/**
 * Both users paint the pegs after their chains, so that a peg covers the end of its chain. The
 * chains end 4 above the y given here.
 */
const peg = (x: number, y: number) =>
  fill(d`M${x - 9} ${y + 3}L${x - 5} ${y - 20}H${x + 5}L${x + 9} ${y + 3}Z`, '#3A3044') +
  dots([[x, y - 18]], '#8A8298', 11);

/** What keeps the demons below the ground: signs that glow, and chains. */
export const sealPillar = (): string =>
  shadow(60, 18, 2, -12) +
  chain([-18, -196], [-104, -22], 34) +
  chain([18, -196], [104, -22], 34) +
  peg(-104, -18) +
  peg(104, -18) +
  fill('M-44 -4H44L36 -26H-36Z', '#544A5A') +
  fill('M-34 -26H34L30 -44H-30Z', '#7C6E80') +
  fill('M-24 -44L-20 -232H20L24 -44Z', '#6A5E70') +
  fill('M6 -44L5 -232H20L24 -44Z', '#453A4C') +
  fill('M-24 -44L-20 -232H-12L-14 -44Z', '#94869A') +
  oval([0, -140], 46, 96, glow('#FFE3A0', '#FF9A3A', '#E8502A'), 0, 0.45) +
  stroke(
    'M-8 -212H8M0 -222V-196M-8 -202H8M-9 -176H9M-9 -176V-156H9V-176M0 -176V-156M-8 -134L0 -144L8 -134M0 -142V-116M-9 -124H9M-9 -92H9M-6 -102V-80M6 -102V-80M-9 -80H9',
    '#FFC24A',
    3.4,
  ) +
  fill('M-30 -232H30L24 -250H-24Z', '#94869A') +
  fill('M4 -232H30L24 -250H4Z', '#6A5E70') +
  fill('M-20 -250Q-24 -276 0 -290Q24 -276 20 -250Z', '#6A5E70') +
  fill('M2 -250V-288Q24 -276 20 -250Z', '#453A4C') +
  rect(-23, -198, 46, 9, '#8A8298') +
  rect(-23, -198, 46, 3, '#C4BCD0');

/** The sword of whoever closed the valley. Nobody has drawn it since. */
export const greatSword = (): string =>
  shadow(96, 26, 4, -14) +
  fill('M-84 -6L-66 -34L-40 -26L-22 -48L18 -40L44 -52L62 -24L86 -6Q0 18 -84 -6Z', '#544A5A') +
  fill('M-66 -34L-40 -26L-22 -48L-18 -20L-60 -14ZM18 -40L44 -52L50 -26L22 -16Z', '#8A7C8C') +
  oval([0, -60], 64, 50, glow('#E0F4FF', '#7FC4FF', '#3A6AD0'), 0, 0.6) +
  fill('M-24 -34L-27 -262H27L24 -34L0 -22Z', '#9FB4CC') +
  fill('M0 -24V-262H27L24 -34Z', '#5F7894') +
  fill('M-24 -34L-27 -262H-17L-15 -38Z', '#E6F2FF') +
  stroke('M0 -250V-60', '#3E536C', 4) +
  stroke(
    'M-7 -226H7M0 -234V-214M-7 -190L7 -178M7 -190L-7 -178M-7 -150H7M-7 -140H7M0 -158V-130',
    '#7FE0FF',
    3,
  ) +
  fill(
    'M-66 -262Q-80 -282 -62 -294Q-50 -280 0 -282Q50 -280 62 -294Q80 -282 66 -262Q30 -254 0 -256Q-30 -254 -66 -262Z',
    '#E9B95A',
  ) +
  fill('M0 -282Q50 -280 62 -294Q80 -282 66 -262Q30 -254 0 -256Z', '#A5701F') +
  oval([0, -270], 12, 12, '#C8321E') +
  oval([-3, -274], 4, 4, '#FFB0A0') +
  rect(-9, -350, 18, 68, '#7E2418') +
  stroke('M-9 -342L9 -332M-9 -326L9 -316M-9 -310L9 -300M-9 -294L9 -286', '#E9B95A', 3) +
  oval([0, -358], 14, 13, '#E9B95A') +
  stroke('M6 -352Q44 -344 40 -306Q36 -280 52 -262', '#C8321E', 7) +
  chain([-20, -150], [-116, -18], 30) +
  chain([20, -150], [120, -18], 30) +
  peg(-116, -14) +
  peg(120, -14);

/** A demon's skull, as large as a house and half sunk; the embers in it have not gone out. */
export function demonSkull(): string {
  // Both shapes share the outer curve up to the tip and differ on the way back, so the dark one
  // shows as a rim along the inside. Changing the shared part in one only would break the edge.
  const horn = (s: number, [light, dark]: readonly string[]) =>
    fill(
      d`M${s * 70} -128C${s * 120} -120 ${s * 176} -150 ${s * 168} -216Q${s * 164} -244 ${s * 140} -262C${s * 196} -244 ${s * 214} -160 ${s * 176} -116C${s * 150} -88 ${s * 112} -84 ${s * 84} -92Z`,
      dark!,
    ) +
    fill(
      d`M${s * 70} -128C${s * 120} -120 ${s * 176} -150 ${s * 168} -216Q${s * 164} -244 ${s * 140} -262C${s * 186} -240 ${s * 198} -168 ${s * 162} -126C${s * 140} -104 ${s * 108} -100 ${s * 80} -106Z`,
      light!,
    ) +
    stroke(
      d`M${s * 104} -122L${s * 112} -88M${s * 134} -132L${s * 150} -100M${s * 156} -154L${s * 182} -134M${s * 167} -184L${s * 196} -176`,
      dark!,
      4,
    );
  // The ember lies over the hole, and the brow follows to overlap both. The brow is pale on the
  // left and dark on the right, in keeping with the shading of the skull.
  const socket = (s: number) =>
    fill(
      d`M${s * 16} -78Q${s * 34} -112 ${s * 76} -110Q${s * 100} -96 ${s * 92} -66Q${s * 70} -40 ${s * 40} -46Q${s * 18} -54 ${s * 16} -78Z`,
      '#241420',
    ) +
    oval([s * 54, -70], 26, 18, glow('#FFD35A', '#FF7A1E', '#8A1A1A'), 0, 0.95) +
    // the brow
    fill(
      d`M${s * 10} -84Q${s * 30} -126 ${s * 84} -122Q${s * 108} -112 ${s * 108} -84Q${s * 74} -112 ${s * 10} -84Z`,
      s < 0 ? '#F4EEDC' : '#B4A58A',
    );
  // The root is at y -16 and the tip at `high` - 16, so 24 reaches 8 and 16 reaches 0. The ground
  // painted later lies near 3 in the middle, so the long teeth there are sunk in it.
  const tooth = (x: number, high: number) => d`M${x - 9} -16L${x + 1} ${high - 16}L${x + 10} -16Z`;
  // The horns come before the skull, which hides their roots; the ground comes last to bury the
  // jaw.
  return [
    oval([6, -8], 176, 34, '#1E1420', 0, 0.55),
    horn(-1, ['#D9CDB0', '#7A6A58']),
    horn(1, ['#B4A58A', '#5E5046']),
    fill(
      'M-116 -16C-128 -50 -130 -92 -106 -128C-78 -166 -34 -180 4 -180C44 -180 84 -164 110 -126C132 -92 130 -48 118 -16L86 -30L60 -16H-58L-84 -30Z',
      '#DDD2B8',
    ),
    fill(
      'M26 -179C60 -174 90 -154 110 -126C132 -92 130 -48 118 -16L86 -30L70 -21C92 -60 84 -140 26 -179Z',
      '#A5967C',
    ),
    both(socket),
    fill('M-12 -62L1 -88L14 -62L6 -46L1 -54L-5 -46Z', '#241420'),
    stroke('M-44 -170L-30 -146L-46 -130L-32 -112M62 -160L48 -140L58 -124M-2 -180L6 -158', '#8F8268', 4),
    fill([-46, -26, -6, 14, 34, 54].map((x, i) => tooth(x, i % 2 ? 16 : 24)).join(''), '#F4EEDC'),
    // the ground has grown over its jaw
    fill(
      'M-156 -4Q-130 -30 -96 -20Q-70 -10 -50 -2Q0 8 56 -2Q90 -24 128 -20Q150 -14 164 -2Q80 16 0 14Q-90 16 -156 -4Z',
      '#4A3F4E',
    ),
    fill('M-150 -5Q-128 -26 -98 -18Q-112 -12 -120 -4ZM98 -14Q124 -20 152 -6Q130 -8 118 -4Z', '#62505C'),
  ].join('');
}
