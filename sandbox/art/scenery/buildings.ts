/*
 * Draws the structures of the sample world, from fences and lanterns to the city gate and the
 * hall, as strings of SVG shapes. Coordinates start at the middle of the ground line and y is
 * negative upwards. Later shapes cover earlier ones, so the order of the pieces is the order from
 * back to front and must be kept. Small parts such as roof, post, beam and paperLantern return
 * strings too, and the larger buildings join them between their own shapes. Where a function takes
 * Dice, it picks colours with it; the others give the same string at each call.
 */
import { both, d, oval, type Point, line as stroke, tone } from '../pen';
import { all, type Dice, dots, fill, group, lampLight, points, rect, shadow, times } from './pen';

/**
 * Shared by roof edges, lintels, lantern caps and name boards, so a change here recolours them
 * together.
 */
export const GILT = '#E9B95A';
const RED = '#A8321F';
/**
 * From light to dark, and read by index: 0 for lit faces, 1 for the body, 2 for gaps and shaded
 * sides.
 */
const WOOD = ['#B9824A', '#8A5A34', '#6B4024'];
/** Tiles, ridge, ribs. */
export const TILES = {
  jade: ['#2C6460', '#8FD0BF', '#1B4644'],
  slate: ['#4E5B66', '#A9B8C2', '#343E48'],
  clay: ['#8A4A30', '#E0A070', '#5E2E1E'],
};

/** A tiled roof with raised corners; (x, y) is the middle of its eaves, `ridge` the width of its top. */
export function roof(
  x: number,
  y: number,
  wide: number,
  high: number,
  [tiles, light, dark] = TILES.jade,
  ridge = 0.55,
): string {
  // Across is a share of `wide`, from -1 at the left tip to 1 at the right; up is in points and is
  // not scaled. For the gate's roof(0, -198, 152, 44), at(1, 4) is [152, -194].
  const at = (across: number, up: number) => [x + wide * across, y + up];
  // The control point and the end of the curve from a tip to the ridge, to be put after a Q. In
  // the gate's main roof the left one bends at [-109.44, -200] and ends at [-83.6, -242].
  const slope = (s: number) => d`${at(s * 0.72, -2)} ${at(s * ridge, -high)}`;
  // From the right end of the ridge down to the raised tip and in to the lip of the eaves. Body
  // and shade share it, so the shadow cannot leave the edge of the tiles.
  const corner = d`Q${at(0.72, -2)} ${at(1, 4)}L${at(0.92, 12)}`;
  // Runs clockwise from the left tip: up the slope, along the ridge, down the right side and back
  // under the eaves, which sag less in the middle than at the lips.
  const body = d`M${at(-1, 4)}Q${slope(-1)}L${at(ridge, -high)}${corner}Q${at(0, 2)} ${at(-0.92, 12)}Z`;
  // Only the right part is shaded, from a fifth of the half ridge outwards, as if the light came
  // from the left.
  const shade = d`M${at(ridge * 0.2, -high)}L${at(ridge, -high)}${corner}L${at(0.4, 6)}Z`;
  // One rib for about 9 points of `wide`, made odd by the last bit so that one rib falls on the
  // middle: 68 gives 8 and becomes 9, 152 gives 17 and stays.
  const n = Math.round(wide / 9) | 1;
  const rib = (i: number) => {
    // The middle of slot i on a scale from -1 to 1. With 9 ribs, i = 4 gives 0 and the outer ones
    // stay at about 0.89, clear of the edges.
    const t = ((i + 0.5) / n) * 2 - 1;
    // Ribs fan out from just inside the ridge to 0.9 of the width. The outer ones end up to 2
    // points lower, since the eaves drop towards the lips.
    return d`M${at((ridge - 0.03) * t, 6 - high)}Q${at((ridge + 0.11) * t, -high * 0.2)} ${at(0.9 * t, 7 + Math.abs(t) * 2)}`;
  };
  // The shade lies over the ribs to darken them as well; the ridge bar and the gilt edge come last
  // and hide where the ribs begin and the tiles end.
  return [
    fill(body, tiles),
    stroke(times(n, rib).join(''), dark, 2.5),
    fill(shade, '#0B1A20', 0.16),
    rect(x - wide * ridge - 3, y - high - 3, wide * ridge * 2 + 6, 8, light),
    stroke(d`M${at(-0.92, 12)}Q${at(0, 2)} ${at(0.92, 12)}`, GILT, 3),
  ].join('');
}
/** A red post on a stone foot; (x, y) is the foot. */
const post = (x: number, y: number, high: number, wide: number) =>
  rect(x - wide, y - high, wide * 2, high, RED) +
  rect(x + wide * 0.1, y - high, wide * 0.9, high, '#6E1B14') +
  fill(d`M${x - wide * 1.6} ${y}h${wide * 3.2}l${-wide * 0.3} -16h${-wide * 2.6}Z`, '#B4B3A2') +
  fill(d`M${x} ${y}h${wide * 1.6}l${-wide * 0.3} -16h${-wide * 1.3}Z`, '#7C8077');
/** A lintel with a gilt upper edge. */
export const beam = (x: number, y: number, high: number) =>
  rect(-x, y, x * 2, high, '#7E2418') + rect(-x, y, x * 2, 4, GILT);
/**
 * (x, y) is the middle of the paper and `size` half its width. The cord starts size + 10 above it
 * and the tassel ends 1.7 * size + 4 below: with size 9 it reaches from 19 above to 19.3 below.
 */
export const paperLantern = (x: number, y: number, size: number) =>
  stroke(d`M${x} ${y - size - 10}v10`, '#3A241B', 2) +
  oval([x, y], size, size * 1.14, tone('#FF9A5A', '#E2412A', '#8C1616')) +
  rect(x - size / 2, y - size * 1.25, size, 4, GILT) +
  rect(x - size / 2, y + size, size, 4, GILT) +
  stroke(d`M${x} ${y + size + 4}v${size * 0.7}`, '#E2412A', 3);

/**
 * The posts come first so that the lintels cover their tops: the inner ones reach -188, and their
 * beam spans -184 to -164. The main roof follows the side roofs and overlaps them, and the name
 * board is laid over what is already there.
 */
export const gate = (): string =>
  shadow(222, 24, 0, -12) +
  both((s) => post(s * 175, -12, 128, 9) + post(s * 105, -12, 176, 9)) +
  beam(188, -134, 16) +
  beam(118, -184, 20) +
  fill('M-166 -118Q-140 -118 -114 -98V-118ZM166 -118Q140 -118 114 -98V-118Z', '#2C6460') +
  both((s) => roof(s * 146, -146, 68, 28)) +
  roof(0, -198, 152, 44) +
  rect(-54, -166, 108, 44, GILT) +
  rect(-50, -162, 100, 36, '#1E3A52') +
  stroke('M-12 -136H-28C-42 -136 -42 -154 -30 -154C-21 -154 -21 -144 -29 -144', '#FFE29A', 3) +
  stroke('M12 -136H28C42 -136 42 -154 30 -154C21 -154 21 -144 29 -144', '#FFE29A', 3) +
  fill('M0 -155L9 -144L0 -133L-9 -144Z', '#FFE29A');

export function house(r: Dice): string {
  // One throw picks a whole palette, so that tiles, ridge and ribs match. A palette added to TILES
  // becomes a possible house roof at once.
  const tiles = r.pick(Object.values(TILES));
  // A window around its middle x: the bright pane is 4 points smaller on each side than the dark
  // frame, and the bars are drawn over it in one path.
  const lattice = (x: number) =>
    rect(x - 24, -74, 48, 40, '#5B2A1C') +
    rect(x - 20, -70, 40, 32, '#FFE9B0') +
    stroke(d`M${x - 10} -70v32m10 -32v32m10 -32v32M${x - 20} -59h40m-40 11h40`, '#7A3A24', 2.2);
  // The eaves come down to -94, ten points below the top of the wall at -104, so no gap shows
  // between them. The ornaments follow the roof because they sit on the ends of its ridge at -198,
  // and they take the dark colour of the same palette.
  return [
    shadow(206, 30, 6, -22),
    rect(-172, -22, 344, 14, '#8B8F86') + rect(-172, -22, 344, 4, '#C4C6B6'),
    rect(-158, -104, 316, 82, '#F0E2C4') + rect(60, -104, 98, 82, '#D9C49C'),
    fill('M-158 -104H158V-90H-158Z', '#0B1A20', 0.22),
    all([-158, -64, 52, 146], (x) => rect(x, -104, 12, 82, '#8E2F1E')),
    lattice(-104) + lattice(104),
    rect(-40, -88, 80, 66, '#5B1F16') + rect(-35, -84, 34, 62, RED) + rect(1, -84, 34, 62, '#8E2519'),
    dots(points('-7,-54 7,-54'), '#F0B646', 6),
    fill('M-46 -8H46L52 0H-52Z', '#B4B3A2'),
    roof(0, -106, 208, 92, tiles, 0.66),
    fill('M-146 -198Q-152 -212 -138 -216L-130 -200ZM146 -198Q152 -212 138 -216L130 -200Z', tiles[2]),
    both((s) => paperLantern(s * 150, -74, 9)),
  ].join('');
}

/**
 * Built from back to front: floor, far posts, railing, near posts, roofs. The far posts stand at
 * -88 and are 84 high, the near ones at -26 and 138 high, so their tops at -172 and -164 meet
 * behind the beam and the lower roof. The smaller roof comes after the larger one, whose ridge it
 * covers.
 */
export const pavilion = (): string =>
  shadow(168, 40, 0, -52) +
  fill('M-140 -46L-104 -92H104L140 -46L104 -6H-104Z', '#8B8F86') +
  fill('M-140 -54L-104 -100H104L140 -54L104 -14H-104Z', '#CFCBB4') +
  fill('M-112 -55L-86 -88H86L112 -55L86 -26H-86Z', '#DED9C3') +
  both((s) => post(s * 78, -88, 84, 6)) +
  stroke('M-78 -118H78M-78 -104H78', '#8E2F1E', 5) +
  both((s) => post(s * 108, -26, 138, 8)) +
  beam(116, -166, 12) +
  both((s) =>
    fill(
      d`M${s * 100} -154Q${s * 76} -152 ${s * 66} -136H${s * 72}Q${s * 84} -146 ${s * 100} -144Z`,
      '#2C6460',
    ),
  ) +
  roof(0, -172, 158, 58, TILES.jade, 0.36) +
  roof(0, -236, 64, 44, TILES.jade, 0.08) +
  oval([0, -286], 8, 9, tone('#FFF2BE', '#F0B646', '#A5611B'));

export function stall(r: Dice): string {
  // Awning and stripe are picked as a pair, so that each stripe stands out from its cloth.
  const [colour, stripe] = r.pick([
    ['#C23F26', '#FFF1D2'],
    ['#2F7FA8', '#F2F7F0'],
    ['#3F8F6A', '#FFF1D2'],
  ]);
  // The five goods give the index: baskets stand at -76, -38, 0, 38 and 76, which leaves 6 points
  // between their 32-point rims.
  const basket = (goods: string, i: number) => {
    const x = i * 38 - 76;
    // Only x is shifted, as the heights are already those of the counter. The upper two fruits
    // come last and lie on the lower three.
    const heap = points('-8,-65 0,-66 8,-65 -4,-72 4,-72').map(([dx, y]) => [x + dx, y]);
    return fill(d`M${x - 16} -62h32l-4 10h-24Z`, '#D9B37A') + dots(heap, goods, 11);
  };
  const stripes = all([-0.8, -0.4, 0, 0.4, 0.8], (a) => {
    // The awning is 112 wide to each side below and 96 above, so a stripe's middle is scaled by
    // both: a = 0.4 gives 44.8 below and 38.4 above, and the stripes lean together like the cloth.
    const [low, top] = [a * 112, a * 96];
    return d`M${low - 11} -104L${top - 9.6} -142H${top + 9.6}L${low + 11} -104Z`;
  });
  // The goods follow the counter they stand on and the awning hangs over them. Its ten scallops of
  // 22.4 make exactly the 224 from -112 to 112; another width needs another count or step.
  return [
    shadow(116, 18, 0, -12),
    both((s) => rect(s * 96 - 4, -126, 8, 114, '#7A4A26')),
    rect(-98, -60, 196, 12, WOOD[0]) + rect(-98, -48, 196, 36, WOOD[1]),
    stroke('M-60 -48v36m40 -36v36m40 -36v36m40 -36v36', WOOD[2], 2.4),
    all(['#F0603C', '#F2B84B', '#8CC35E', '#F58BB0', '#B784F0'], basket),
    fill('M-112 -104L-96 -142H96L112 -104Z', colour),
    fill(stripes, stripe),
    fill(`M-112 -104${'q11.2 18 22.4 0'.repeat(10)}Z`, colour),
    rect(-98, -146, 196, 6, '#7A4A26'),
  ].join('');
}

/**
 * The wall of the well covers the feet of the posts, which end at -32, below its rim. Rope and
 * bucket come after the water, so that they hang in front of it, and the roof hides the post tops.
 */
export const well = (): string =>
  shadow(62, 18, 0, -18) +
  rect(-42, -112, 7, 80, '#7A4A26') +
  rect(35, -112, 7, 80, '#5B3520') +
  fill('M-44 -40V-20Q0 6 44 -20V-40Z', '#84897B') +
  fill('M8 -36V-6Q36 -10 44 -20V-40Z', '#666C62') +
  stroke('M-43 -28Q0 -4 43 -28M-22 -18V-9M4 -18V-8M26 -21V-13', '#5C625A', 2) +
  oval([0, -42], 44, 15, '#B4B8AA') +
  oval([0, -42], 33, 10, '#1D4A5A') +
  oval([-6, -40], 16, 4, '#4FA0A8') +
  rect(-46, -102, 92, 7, WOOD[1]) +
  stroke('M6 -96V-64', '#D9C49C', 2) +
  fill('M-2 -66H14L11 -52H1Z', WOOD[0]) +
  roof(0, -110, 62, 30, TILES.clay, 0.6);

/**
 * The figure is drawn into the dark niche before the posts and the roof close it in. The incense
 * burner stands in front of all that, and its smoke is half transparent so that the figure stays
 * visible.
 */
export const shrine = (): string =>
  shadow(72, 16, 0, -12) +
  rect(-58, -24, 116, 14, '#8B8F86') +
  rect(-58, -24, 116, 4, '#C4C6B6') +
  rect(-40, -84, 80, 60, '#8E2519') +
  rect(-28, -78, 56, 54, '#3A120D') +
  oval([0, -54], 12, 14, '#F0B646') +
  oval([0, -68], 7, 8, '#FFE29A') +
  fill('M-16 -30H16L12 -42H-12Z', '#F0B646') +
  both((s) => rect(s * 40 - 5, -88, 10, 64, RED)) +
  roof(0, -92, 64, 40, TILES.jade, 0.5) +
  fill('M-14 0H14L10 -14H-10ZM-17 -14H17V-18H-17Z', '#6B5B3A') +
  stroke('M-5 -18V-30M0 -18V-33M5 -18V-30', '#C23F26', 1.8) +
  stroke('M0 -34Q-7 -46 0 -56Q7 -66 1 -78', '#FFFFFF', 2.4, 0.45);

/** A bridge across water; its planks can be walked on. */
export function bridge(): string {
  // How far the arch rises at t, from 0 at one end to 1 at the other: nothing at the ends, 22 in
  // the middle. This is the height of a quadratic curve whose control point is 44 up, as in the
  // rails and the deck, so change 88 and 44 together.
  const lift = (t: number) => 88 * t * (1 - t);
  const rail = (y: number) => {
    const bar = (up: number) => d`M-186 ${y - up}Q0 ${y - up - 44} 186 ${y - up}`;
    const posts = times(7, (i) => {
      // Seven posts from -180 to 180; each is lifted by the arch at its place, so the middle one,
      // i = 3, stands 22 higher than the outer ones.
      const [x, top] = [i * 60 - 180, y - lift(i / 6)];
      return rect(x - 5, top - 32, 10, 34, RED) + rect(x - 6, top - 36, 12, 5, '#F0B646');
    });
    return stroke(bar(22), '#8E2519', 6) + stroke(bar(24), '#D0553A', 2) + posts.join('');
  };
  // The seams between the planks, 15.5 apart from -178 to 178.5. They follow the arch but stay
  // upright and 74 long, just inside the deck's depth of 76.
  const plank = (i: number) => d`M${i * 15.5 - 178} ${-89 - lift((i + 0.5) / 24)}v74`;
  // The far rail comes before the deck and the near rail after it; in another order the deck would
  // cover the near posts or the far rail would stand on the planks.
  return [
    fill('M-186 -8Q0 -40 186 -8L186 8Q0 -20 -186 8Z', '#0F4A4E', 0.5),
    rail(-88),
    fill('M-186 -90Q0 -134 186 -90V-14Q0 -58 -186 -14Z', '#C08A52'),
    stroke(times(24, plank).join(''), WOOD[1], 2.4),
    fill('M-186 -14Q0 -58 186 -14V0Q0 -44 -186 0Z', '#7A4A26'),
    rail(-14),
  ].join('');
}

/** A pointed stake of a fence. */
const stake = (x: number, y: number, high: number) =>
  rect(x - 5, y - high, 10, high, '#9A6434') +
  rect(x, y - high, 5, high, WOOD[2]) +
  fill(d`M${x - 5} ${y - high}l5 -6l5 6Z`, '#D0A068');
/**
 * The rails come first so that the stakes stand before them, 41 points apart with their feet at
 * -10.
 */
export const fence = (): string =>
  shadow(76, 8, 2, -12) +
  rect(-70, -38, 140, 6, WOOD[0]) +
  rect(-70, -24, 140, 6, '#A06A38') +
  all([-62, -21, 20, 61], (x) => stake(x, -10, 38));
/** A fence that runs away from the viewer. */
export const fenceSide = (): string =>
  shadow(12, 44, 5, -46) +
  stroke('M-3 -104V-20M3 -104V-20', WOOD[1], 3.4) +
  stroke('M-3 -104V-20M3 -104V-20', '#C99A62', 1.6) +
  all([-78, -46, -14], (y) => stake(0, y, 28));

/**
 * The glow is laid down before the lanterns, so that it shines around them and does not wash out
 * their paper.
 */
export const lanterns = (): string =>
  shadow(20, 7, 0, -10) +
  rect(-4, -146, 8, 136, '#7A4A26') +
  rect(0, -146, 4, 136, '#5B3520') +
  rect(-34, -142, 68, 6, '#8E2519') +
  lampLight(0, -104, 62) +
  both((s) => paperLantern(s * 26, -110, 14));

export function banner(r: Dice): string {
  // The colour is used twice, for the flag and for the heart of its badge: the smaller disc in
  // cloth colour turns the gilt one into a ring.
  const cloth = r.pick(['#B92E20', '#234F8C', '#1F6E60']);
  return [
    shadow(16, 6, 0, -10),
    rect(-3, -170, 6, 160, '#7A4A26'),
    fill('M3 -164Q30 -170 48 -160Q44 -130 48 -96L36 -106L26 -92L16 -104L3 -98Z', cloth),
    fill('M26 -165Q40 -166 48 -160Q44 -130 48 -96L36 -106L28 -95Z', '#000', 0.16),
    stroke('M8 -158Q30 -163 43 -156', '#F0B646', 2.4),
    oval([24, -132], 11, 11, '#F0B646') + oval([24, -132], 7, 7, cloth) + oval([0, -173], 5, 5, '#F0B646'),
  ].join('');
}

export function jars(): string {
  // Drawn once with its foot near the origin and then placed twice by group(), the second time at
  // three quarters of the size and a little nearer.
  const jar =
    fill('M-9 -42H9C24 -30 20 -6 9 0H-9C-20 -6 -24 -30 -9 -42Z', tone('#A86A48', '#6B3A24', '#3E2016')) +
    oval([0, -43], 10, 4, '#C23F26');
  return [
    shadow(44, 12, 0, -10),
    rect(-36, -46, 36, 36, '#A06A38') + rect(-36, -46, 36, 7, '#C99A62'),
    stroke('M-33 -38L-4 -12M-4 -38L-33 -12', WOOD[2], 3),
    group(14, -12, [1, 1], jar) + group(30, -6, [0.75, 0.75], jar),
  ].join('');
}

/**
 * The lit side lies over the whole heap, the straws over both, and the rope last, as it binds
 * them.
 */
export const haystack = (): string =>
  shadow(52, 15, 2, -12) +
  fill('M-44 -12C-46 -54 -22 -80 0 -84C24 -80 46 -54 44 -12Q0 4 -44 -12Z', '#C9973F') +
  fill('M-40 -18C-40 -54 -18 -76 -2 -80C4 -60 0 -30 -8 -8Q-26 -10 -40 -18Z', '#E8C266') +
  stroke('M-28 -56L-36 -26M-14 -66L-20 -20M2 -74L0 -18M18 -64L20 -20M30 -48L34 -22', '#A87A2C', 2.4) +
  stroke('M-36 -46Q0 -36 37 -46', WOOD[1], 4);

/** A tower of four storeys, each smaller than the one below. */
export function pagoda(): string {
  // y is the floor of the storey, `wide` half its width and `high` the height of its wall; its
  // roof starts where the wall ends.
  const storey = ([y, wide, high]: Point) => {
    // The pane is 32 points lower than the wall, so a storey must be higher than that; the top
    // one, 46 high, keeps a pane of 14.
    const window = (x: number) =>
      rect(x - 13, y - high + 14, 26, high - 26, '#5B2A1C') +
      rect(x - 10, y - high + 17, 20, high - 32, '#FFE08A');
    return [
      rect(-wide, y - high, wide * 2, high, '#F0E2C4') +
        rect(wide * 0.3, y - high, wide * 0.7, high, '#D9C49C'),
      all([-1, -0.36, 0.3, 0.92], (k) => rect(k * wide, y - high, wide * 0.09, high, RED)),
      window(-wide * 0.62) + window(wide * 0.66),
      rect(-wide - 5, y - 12, wide * 2 + 10, 5, '#8E2519'),
      roof(0, y - high, wide * 1.42, 34, TILES.jade, 0.6),
    ].join('');
  };
  // Floors are stacked by hand: each next y is the last one less its wall and the 34 of its roof,
  // as -34 - 74 - 34 = -142. A changed height moves all floors above, the top roof at -372 and the
  // spire. Lower storeys come first so that each wall stands before the roof below; the door must
  // follow them or the ground floor would hide it.
  return [
    shadow(190, 34, 4, -30),
    fill('M-166 -8L-150 -34H150L166 -8Z', '#8B8F86') + rect(-150, -40, 300, 7, '#C4C6B6'),
    all(
      [
        [-34, 122, 74],
        [-142, 98, 62],
        [-238, 76, 54],
        [-326, 56, 46],
      ],
      storey,
    ),
    rect(-26, -88, 52, 54, '#5B1F16') + rect(-22, -84, 21, 50, RED) + rect(1, -84, 21, 50, '#8E2519'),
    fill('M-34 -8H34L28 -34H-28Z', '#B4B3A2'),
    roof(0, -372, 62, 44, TILES.jade, 0.1),
    rect(-2.5, -452, 5, 40, '#A5611B') +
      oval([0, -424], 8, 8, '#F0B646') +
      oval([0, -440], 6, 6, '#F0B646') +
      oval([0, -455], 4, 6, '#FFE29A'),
    both((s) => paperLantern(s * 140, -92, 10) + paperLantern(s * 112, -190, 8)),
  ].join('');
}

/** A town's wall: brick below, battlements above; several in a row join. */
export function rampart(): string {
  const bricks = times(5, (row) => {
    const y = -104 + row * 20;
    // One course line and its upright joints, 30 apart; odd rows are shifted by 15, half a brick,
    // so that joints do not stand above one another.
    return d`M-72 ${y}H72${times(5, (i) => d`M${-62 + i * 30 + (row % 2) * 15} ${y}v20`).join('')}`;
  });
  // Four battlements at steps of 36 fill the 144 of the wall. Each is 26 wide and set in by 5, so
  // the gap of 10 also holds between two pieces placed 144 apart; the ledge reaches 2 further to
  // hide the seam.
  return [
    shadow(84, 14, 4, -6),
    rect(-72, -108, 144, 100, '#9AA3A8') + rect(-72, -30, 144, 22, '#858F96'),
    stroke(bricks.join(''), '#76818A', 1.8),
    rect(-74, -116, 148, 10, '#C3CAC9'),
    all([-72, -36, 0, 36], (x) => rect(x + 5, -138, 26, 24, '#AEB6B8') + rect(x + 5, -138, 26, 5, '#D5DAD8')),
  ].join('');
}
/** The same, running away from the viewer. */
export const rampartSide = (): string =>
  shadow(34, 48, 6, -46) +
  rect(-24, -214, 48, 98, '#B7BFC0') +
  rect(16, -214, 8, 98, '#8F999F') +
  all([-206, -174, -142], (y) => rect(-24, y - 14, 12, 18, '#D5DAD8') + rect(12, y - 14, 12, 18, '#C3CAC9')) +
  rect(-24, -118, 48, 110, '#9AA3A8') +
  stroke(
    'M-24 -96h48m-48 22h48m-48 22h48m-48 22h48M0 -118v22M-10 -96v22M8 -74v22M-6 -52v22M4 -30v20',
    '#76818A',
    1.8,
  );

/** The way through a town's wall, below a tower. */
export function cityGate(): string {
  // Only the middle is mirrored by s. The dark strip is added to the right on both towers, so the
  // light stays on the left: it covers 178 to 210 on one and -118 to -86 on the other.
  const tower = (s: number) =>
    rect(s * 148 - 62, -168, 124, 160, '#9AA3A8') +
    rect(s * 148 + 30, -168, 32, 160, '#858F96') +
    rect(s * 148 - 66, -176, 132, 10, '#C3CAC9');
  // Eight courses, 18 apart from -150 to -24. The ends 86 and 210 are the edges of the towers and
  // must move with them.
  const bricks = times(8, (i) => d`M-210 ${-150 + i * 18}H-86M86 ${-150 + i * 18}H210`).join('');
  // The first block ends at -116 and shows under the curve of the arch, whose top is at -140, as
  // the darker inside of the vault; below it nothing is drawn and the way stays open. The upper
  // house comes after the battlements and stands before those near the middle.
  return [
    shadow(250, 24, 0, -10),
    rect(-90, -176, 180, 60, '#7D878E'),
    both(tower) + stroke(bricks, '#7F8A92', 1.8),
    fill('M-90 -168H90V-96Q60 -140 0 -140T-90 -96Z', '#9AA3A8'),
    stroke('M-88 -96Q-60 -138 0 -138T88 -96', '#C3CAC9', 6),
    rect(-58, -170, 116, 30, GILT) + rect(-54, -166, 108, 22, '#1E3A52'),
    stroke('M-36 -155H-12M12 -155H36', '#FFE29A', 3) + fill('M0 -162L7 -155L0 -148L-7 -155Z', '#FFE29A'),
    all([-196, -152, -108, 80, 124, 168], (x) => rect(x, -196, 28, 22, '#AEB6B8')),
    rect(-96, -252, 192, 78, '#8E2519') + rect(20, -252, 76, 78, '#6E1B14'),
    all(
      [-76, -38, 0, 38],
      (x) =>
        rect(x + 6, -240, 26, 48, '#FFE08A') + stroke(d`M${x + 19} -240v48M${x + 6} -216h26`, '#6E1B14', 2.4),
    ),
    rect(-104, -190, 208, 8, GILT),
    roof(0, -250, 150, 54, TILES.slate, 0.62),
    both((s) => paperLantern(s * 74, -96, 12)),
  ].join('');
}

/** A flat boat with a mat roof. */
export const boat = (): string =>
  oval([4, -10], 96, 16, '#0F3A4A', 0, 0.35) +
  fill('M-104 -40Q-84 -12 -50 -10H52Q88 -12 108 -44Q70 -30 0 -30T-104 -40Z', '#7A4A26') +
  fill('M-104 -40Q-60 -28 0 -28T108 -44L100 -34Q60 -22 0 -22T-96 -32Z', '#B9824A') +
  fill('M-38 -28Q-40 -66 0 -66T38 -28Z', '#C9A468') +
  fill('M8 -28Q20 -60 4 -66Q38 -64 38 -28Z', '#9A7440') +
  stroke('M-26 -30Q-28 -58 -4 -65M-10 -29Q-12 -58 6 -66M10 -29Q14 -56 12 -65', '#8A6434', 2) +
  paperLantern(-70, -62, 8) +
  stroke('M-70 -76V-36', '#5B3520', 3);

/** A hall with a double roof, behind wide steps. */
export function hall(): string {
  // A lattice screen around x, 60 wide; its bright paper covers the upper part only and leaves a
  // dark panel below.
  const screen = (x: number) =>
    rect(x - 30, -110, 60, 72, '#6E1B14') +
    rect(x - 25, -104, 50, 40, '#FFE9B0') +
    stroke(d`M${x - 12.5} -104v40m12.5 -40v40m12.5 -40v40M${x - 25} -90h50m-50 13h50`, '#8E2F1E', 2.2);
  // The lower roof has its ridge at -200, and the wall of the upper floor reaches down to -194, so
  // it must follow that roof to stand on it without a gap. The name board comes before the upper
  // roof, whose eaves may then overlap it. The pillars follow the screens and the door and hide
  // their edges.
  return [
    shadow(286, 36, 6, -30),
    fill('M-252 -8L-236 -38H236L252 -8Z', '#8B8F86') + rect(-240, -44, 480, 8, '#D5D6C8'),
    rect(-216, -140, 432, 98, '#C9452F') + rect(80, -140, 136, 98, '#A8321F'),
    fill('M-216 -140H216V-122H-216Z', '#0B1A20', 0.25),
    all([-176, -106, 106, 176], screen),
    rect(-60, -116, 120, 74, '#5B1F16') + rect(-54, -112, 53, 70, RED) + rect(1, -112, 53, 70, '#8E2519'),
    dots(
      points('-42,-96 -28,-96 -14,-96 -42,-80 -28,-80 -14,-80 14,-96 28,-96 42,-96 14,-80 28,-80 42,-80'),
      '#F0B646',
      5,
    ),
    all([-216, -141, -70, 60, 131, 206], (x) => rect(x, -140, 11, 98, '#7E2418')),
    fill('M-74 -2H74L62 -42H-62Z', '#C4C6B6') + stroke('M-71 -12H71M-68 -22H68M-65 -32H65', '#8B8F86', 2.6),
    roof(0, -142, 276, 58, TILES.clay, 0.74),
    rect(-150, -226, 300, 32, '#A8321F') + rect(-150, -226, 300, 5, GILT),
    rect(-44, -222, 88, 26, GILT) +
      rect(-40, -219, 80, 20, '#1E3A52') +
      stroke('M-26 -209H-8M8 -209H26', '#FFE29A', 3),
    roof(0, -222, 212, 74, TILES.clay, 0.7),
    fill('M-154 -298Q-164 -314 -148 -320L-138 -300ZM154 -298Q164 -314 148 -320L138 -300Z', '#5E2E1E'),
    both((s) => paperLantern(s * 100, -100, 11)),
  ].join('');
}

/** A line of lanterns between two poles, left from a feast. */
export const garland = (): string => {
  // The height of the string at x: -150 at the poles, -124 in the middle, -130.5 at 52. It equals
  // the curve of the string below, whose control point at -98 pulls its middle halfway down;
  // change both together.
  const sag = (x: number) => -150 + 26 * (1 - (x / 104) ** 2);
  const spots = [-78, -52, -26, 0, 26, 52, 78];
  // Matched to `spots` by index, so both lists need the same length; a spot without a colour would
  // be painted with undefined.
  const lights = ['#E2412A', '#F0A92E', '#E2412A', '#3FB58F', '#E2412A', '#F0A92E', '#E2412A'];
  // The string is drawn before the lanterns, so that their caps lie over it.
  return [
    shadow(120, 12, 0, -8),
    both(
      (s) =>
        rect(s * 104 - 5, -166, 10, 158, WOOD[1]!) +
        rect(s * 104 + 1, -166, 4, 158, WOOD[2]!) +
        fill(d`M${s * 104 - 5} -166L${s * 104} -178L${s * 104 + 5} -166Z`, GILT),
    ),
    stroke(`M-104 -150Q0 -98 104 -150`, '#3A241B', 2.6),
    all(spots, (x, i) => {
      // The middle of the paper hangs 14 below the string, which puts the cap, 13 above the
      // middle, just under it.
      const y = sag(x) + 14;
      return (
        oval([x, y], 10, 11.5, lights[i]!) +
        oval([x - 3, y - 3], 4, 6, '#FFE08A', 0, 0.55) +
        rect(x - 5, y - 13, 10, 3, GILT) +
        stroke(d`M${x} ${y + 11}v9`, lights[i]!, 2.6)
      );
    }),
  ].join('');
};

/** It fears the crows more than they fear it. */
export const scarecrow = (): string =>
  shadow(24, 8, 0, -6) +
  stroke('M0 -6V-120M-46 -84H46', WOOD[1]!, 6) +
  fill('M-40 -92H40L34 -72L20 -76V-34L8 -44L0 -32L-9 -44L-20 -34V-76L-34 -72Z', '#4D729E') +
  fill('M2 -92H40L34 -72L20 -76V-34L8 -44L2 -34Z', '#34527A') +
  stroke('M-20 -56H20', '#E9B95A', 5) +
  oval([0, -106], 15, 15, '#E8CF96') +
  dots(points('-5,-108 5,-108'), '#3A241B', 4) +
  stroke('M-5 -100Q0 -96 5 -100', '#3A241B', 2) +
  fill('M-34 -112Q0 -122 34 -112L6 -144H-6Z', '#C99A4A') +
  fill('M4 -118Q20 -118 34 -112L6 -144H2Z', '#8A6430') +
  stroke('M-40 -84L-54 -76M-42 -86L-56 -88M40 -84L54 -76M42 -86L56 -88', '#D9B45A', 3);
