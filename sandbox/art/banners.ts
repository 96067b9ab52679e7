/**
 * Heads of activities: a ground, one or two figures or things, and a golden title. The picture is RISE higher than its
 * frame: heads and horns rise above it. Left of the figures, below the title, 30 points stay free for the time that is left.
 */
import { GILT, golden, lightOf, rays } from '../../resources/images/gilt';
import { pile, termCard } from '../../resources/images/treasures';
import { boss } from './figures/bosses';
import { nianPicture } from './figures/bosses/nian';
import { type Monster, monster } from './figures/monsters';
import { cloth } from './figures/person';
import { arm, outfit, SETS, type Trade } from './figures/sets';
import type { Sex } from './figures/skeleton';
import { weapon } from './figures/weapons';
import { both, d, flip, glow, inked, line, oval, shape, tone } from './pen';

const RISE = 34;
const [WIDTH, HEIGHT] = [878, 150];
/**
 * The ground line in picture coordinates: 34 + 150 - 12 = 172, which is 12 above the lower edge at
 * 184. An actor's `sunk` is added to it, so a larger value stands lower.
 */
const FOOT = RISE + HEIGHT - 12;
const DARK = '#0E1A20';
const GOLD = tone('#FFF9D0', '#F6BE46', '#A5611B');
const LACQUER = tone('#F0603C', '#B4281C', '#5E0E10');

/**
 * Scales around the body's own origin and only then moves it, so a foot drawn on (0, 0) lands on
 * (x, y) at any size. Mirroring turns the sign of the horizontal scale alone.
 */
const put = (body: string, x = 0, y = 0, scale = 1, mirrored = false) =>
  `<g transform="translate(${x} ${y}) scale(${mirrored ? -scale : scale} ${scale})">${body}</g>`;

/**
 * Shared by all pictures and never set back. One banner clips twice, and `url(#…)` finds its path
 * by id, so equal ids would give the figures the wrong opening. Hence two calls with the same
 * arguments differ in their ids.
 */
let clips = 0;
function clipped(path: string, body: string): string {
  const id = `banner${clips++}`;
  return `<clipPath id="${id}"><path d="${path}"/></clipPath><g clip-path="url(#${id})">${body}</g>`;
}

/** The concave corners of every frame. */
const plaque = (x: number, y: number, w: number, h: number, r: number) =>
  d`M${x + r} ${y}H${x + w - r}A${r} ${r} 0 0 0 ${x + w} ${y + r}V${y + h - r}A${r} ${r} 0 0 0 ${x + w - r} ${y + h}H${x + r}A${r} ${r} 0 0 0 ${x} ${y + h - r}V${y + r}A${r} ${r} 0 0 0 ${x + r} ${y}Z`;

// ---- who and what stands there, with the foot on (0, 0) ----

const standing = (picture: string) =>
  `<g transform="translate(-120 -190)">${picture.replace(/^<svg[^>]*>|<\/svg>$/g, '')}</g>`;

/** In a set counted from the last; whoever strikes looks aside. */
function hero(trade: Trade, set: number, sex: Sex, strikes = false): string {
  // 1 is the last set, 2 the one before it. The number must lie between 1 and the length of SETS;
  // beyond that `at` gives undefined, which the `!` hides from the compiler.
  const worn = SETS.at(-set)!;
  const moment = strikes
    ? ({ action: 'strike', frame: 1, dir: 3 } as const)
    : ({ action: 'stand', frame: 0, dir: 4 } as const);
  // Body and weapon get the same moment, so that action, frame and direction agree. The weapon
  // comes later in the markup and is therefore painted over the cloth.
  return standing(cloth(outfit(trade, worn), sex, moment)) + standing(weapon(arm(trade, worn), moment));
}
const beast = (kind: Monster, dir = 4) => standing(monster(kind, 'stand', 0, dir));
/**
 * A flat shadow, 0.16 as high as wide: `floor(50)` is 50 by 8. It has to come first in a sum of
 * shapes, or it would darken the thing that stands on it.
 */
const floor = (wide: number) => oval([0, 0], wide, wide * 0.16, '#0A0E1A', 0, 0.35);

const ingot = () =>
  floor(48) +
  shape(
    'M-46 -30C-40 -20 -30 -20 -22 -24C-10 -12 10 -12 22 -24C30 -20 40 -20 46 -30C48 -10 30 0 0 0C-30 0 -48 -10 -46 -30Z',
    GOLD,
    2,
  ) +
  oval([0, -27], 23, 13, tone('#FFFDE0', '#FFD35A', '#D98A1E'), 1.8) +
  line('M-34 -14C-20 -6 -6 -5 4 -5', '#FFFDE0', 3, 0.8);

/**
 * Painted from the back to the front: box, ribbon, lid, bow, knot. The lid reaches down to -44 and
 * the box up to -46, so no gap shows between them. Half of the bow is drawn and `both` with `flip`
 * yields the two sides.
 */
const present = (paper = LACQUER) =>
  floor(50) +
  shape('M-38 -46H38V0H-38Z', paper, 2) +
  shape('M-7 -46H7V0H-7Z', GOLD, 1.4) +
  shape('M-43 -64H43V-44H-43Z', paper, 2) +
  shape('M-8 -64H8V-44H-8Z', GOLD, 1.4) +
  both(
    (side) =>
      shape(flip('M0 -66C10 -88 36 -92 38 -78C38 -66 18 -62 0 -64Z', side), GOLD, 1.6) +
      line(flip('M4 -67Q18 -78 30 -78', side), '#A5611B', 1.4),
  ) +
  oval([0, -66], 7, 6, GOLD, 1.5);
const BLUE_PAPER = tone('#9FD8FF', '#3A86D8', '#123F8C');

/** The tablet by which an army is commanded. */
const token = () =>
  lightOf(0, -82, 96, ['#FFFDE0', '#FFC24A', '#FF7A1E'], 0.8) +
  shape(
    'M-34 -10V-112C-34 -120 -26 -120 -22 -126C-16 -138 -8 -136 0 -148C8 -136 16 -138 22 -126C26 -120 34 -120 34 -112V-10C20 -10 12 -4 0 2C-12 -4 -20 -10 -34 -10Z',
    GOLD,
    2.4,
  ) +
  shape(
    'M-26 -18V-108C-18 -112 -14 -122 0 -130C14 -122 18 -112 26 -108V-18C14 -18 8 -12 0 -8C-8 -12 -14 -18 -26 -18Z',
    LACQUER,
    1.6,
  ) +
  golden('令', 0, -66, 50);

// ---- the ground ----

function peak(x: number, y: number, w: number, h: number, fill: string, rim: string, opacity = 1): string {
  // `x` is the middle and `y` the base; the summit is at `y - h`. The control points differ left
  // and right, so that the slopes are not alike.
  const path = d`M${x - w / 2} ${y}C${x - w * 0.3} ${y - h * 0.08} ${x - w * 0.2} ${y - h} ${x} ${y - h}C${x + w * 0.17} ${y - h} ${x + w * 0.24} ${y - h * 0.14} ${x + w / 2} ${y}Z`;
  // `opacity` thins only the fill, the rim keeps its 0.55. The rim follows the closed path, base
  // included; `scene` puts that base 6 below the ground's edge, where its line falls outside.
  return shape(path, fill, 0, opacity) + line(path, rim, 1.4, 0.55);
}

const puff = (x: number, y: number, scale: number, opacity: number) =>
  put(
    shape(
      'M-46 0C-50 -8 -40 -13 -33 -10C-31 -21 -14 -24 -8 -15C-3 -27 18 -27 21 -13C29 -18 39 -12 37 -4C44 -6 50 -3 50 0Z',
      '#FFF8E4',
      0,
      opacity,
    ),
    x,
    y,
    scale,
  );

/** The same every time. */
function scattered(count: number, paint: (a: number, b: number, c: number) => string): string {
  // The fraction left after a large factor: 0 or more, below 1, and dependent only on the index
  // and `k`. A higher count adds items and leaves the earlier ones where they are. `Math.random`
  // would change the picture with each drawing.
  const dice = (i: number, k: number) => Math.abs(Math.sin(i * 12.9898 + k * 78.233) * 43758.5453) % 1;
  return Array.from({ length: count }, (_, i) => paint(dice(i, 1), dice(i, 2), dice(i, 3))).join('');
}
/**
 * Maps 0 to 1 onto the right part of the width, so that the title's side stays free. With a width
 * of 878, 0 gives about 369, 0.5 about 623 and 1 gives 878.
 */
const across = (w: number, part: number, from = 0.42) => w * (from + part * (1 - from));

const lantern = (x: number, y: number, scale: number) =>
  put(
    oval([0, 0], 26, 26, glow('#FFE9A0', '#FFB13A', '#FF6A14'), 0, 0.7) +
      shape('M-11 -8C-14 0 -14 8 -11 14H11C14 8 14 0 11 -8Z', LACQUER, 1.2) +
      shape('M-7 -12H7V-8H-7ZM-7 14H7V18H-7Z', GOLD, 1) +
      line('M0 18V30', '#FFD777', 2),
    x,
    y,
    scale,
  );

/**
 * Each entry paints into a ground of `w` by `h`. Clouds and lanterns keep fixed heights from the
 * top, whatever the ground's height; the others spread over it. The keys are also the words
 * allowed in `air`.
 */
const AIR = {
  clouds: (w: number, _h: number) => puff(w * 0.5, 52, 0.7, 0.55) + puff(w * 0.95, 40, 0.9, 0.8),
  petals: (w: number, h: number) =>
    scattered(26, (a, b, c) =>
      put(shape('M0 -5Q5 -2 0 5Q-5 -2 0 -5Z', '#FFC4D6', 0, 0.85), across(w, a), b * h, 0.6 + c),
    ),
  embers: (w: number, h: number) =>
    scattered(34, (a, b, c) => lightOf(across(w, a), b * h, 2 + c * 4, ['#FFF6C8', '#FFB13A', '#FF6A14'])),
  // `b * h * 0.9` keeps the middle of a coin out of the lowest tenth: above 135 on a ground 150
  // high.
  coins: (w: number, h: number) =>
    scattered(15, (a, b, c) =>
      put(
        oval([0, 0], 6, 6, GOLD, 1) + shape('M-1.8 -1.8H1.8V1.8H-1.8Z', '#8A4A10', 0),
        across(w, a, 0.46),
        b * h * 0.9,
        0.7 + c * 0.7,
      ),
    ),
  lanterns: (w: number, _h: number) =>
    lantern(w * 0.5, 16, 1.2) + lantern(w * 0.56, 4, 0.9) + lantern(w * 0.97, 14, 1.3),
};

/**
 * The second sky colour has another task: `banner` tints the brush stroke under the title with it.
 */
interface Ground {
  /** Under the title, behind the figures, and the bright sky around the sun. */
  readonly sky: readonly [deep: string, middle: string, bright: string, sun: string];
  readonly hills: readonly [far: string, half: string, near: string];
  readonly air: readonly (keyof typeof AIR)[];
}
// biome-ignore format: a table
const GROUNDS = {
  morning: { sky: ['#0E2C40', '#2A6C8C', '#B8E0C4', '#FFF3C8'], hills: ['#86BDB6', '#549684', '#1F5F62'], air: ['clouds'] },
  dusk: { sky: ['#1C1838', '#6A3A6E', '#F2A25C', '#FFE7A8'], hills: ['#A85A6E', '#6A3A62', '#2C1C44'], air: ['clouds', 'embers'] },
  treasure: { sky: ['#0C1F48', '#1F58A8', '#8FE0F4', '#FFFFFF'], hills: ['#3F8CCB', '#2460A4', '#123468'], air: [] },
  cave: { sky: ['#2A1408', '#8A4A1C', '#FFD880', '#FFF9D0'], hills: ['#C8823A', '#8E5222', '#3C1E0C'], air: ['coins'] },
  jade: { sky: ['#06302A', '#17806A', '#C4F0B0', '#FFFBD0'], hills: ['#5FBE94', '#2F8E74', '#0F5248'], air: ['coins'] },
  battle: { sky: ['#2A0A10', '#8E2217', '#FF9A4A', '#FFE48A'], hills: ['#B8442A', '#7A1F1C', '#380C14'], air: ['embers'] },
  plum: { sky: ['#1C1040', '#5C3298', '#E8A4E4', '#FFF0FF'], hills: ['#9A62C4', '#643A9E', '#2C1A5C'], air: ['petals'] },
  feast: { sky: ['#4A0A0A', '#B42A1C', '#FFB45A', '#FFEFA8'], hills: ['#D4502C', '#9E2418', '#5A0E10'], air: ['lanterns', 'coins'] },
} satisfies Record<string, Ground>;

/**
 * `sunX` is in points of this ground, not a share of its width. Everything else is placed by
 * shares of `w` and `h`, so banner and poster use the same code, though the widths and heights of
 * the peaks are fixed.
 */
function scene({ sky, hills, air }: Ground, sunX: number, [w, h] = [WIDTH, HEIGHT]): string {
  const [deep, middle, bright, sun] = sky;
  const [far, half, near] = hills;
  // `wide` and `high` are shares of the ground and may exceed it: 1.7 of 150 is 255. `banner` cuts
  // off what runs over.
  const run = (y: number, wide: number, high: number, colour: string) =>
    oval([w * 0.76, h * y], w * wide, h * high, glow(colour, colour, colour));
  // The order is the depth: sky, sun, pale peaks, nearer peaks, air, and last the near hill, which
  // covers the feet of the peaks and whatever floats that low.
  return [
    shape(d`M0 0H${w}V${h}H0Z`, deep, 0),
    run(0.5, 0.5, 1.7, middle),
    run(0.45, 0.33, 1.15, bright),
    rays(sunX, h * 0.5, w * 0.42, sun, 0.6),
    lightOf(sunX, h * 0.46, h * 0.95, [sun, sun, bright], 0.85),
    oval([sunX, h * 0.46], h * 0.42, h * 0.42, sun, 0, 0.55),
    peak(w * 0.4, h + 6, 210, 46, half, sun, 0.5),
    peak(w * 0.52, h + 6, 190, 72, far, sun, 0.75),
    peak(w * 0.99, h + 6, 240, 112, far, sun, 0.9),
    peak(w * 0.63, h + 6, 220, 54, half, sun),
    peak(w * 0.9, h + 6, 230, 70, half, sun),
    ...air.map((kind) => AIR[kind](w, h)),
    shape(
      d`M${w * 0.4} ${h}Q${w * 0.56} ${h - 26} ${w * 0.76} ${h - 20}Q${w * 0.92} ${h - 24} ${w} ${h - 12}V${h}Z`,
      near,
      0,
    ),
  ].join('');
}

// ---- the title ----

/** Signs dance a little: size and height of each. */
const DANCE = [
  [1.1, 0],
  [0.94, 5],
  [1.02, -3],
  [0.94, 4],
  [1.08, -1],
  [0.94, 3],
] as const;
/** By the number of signs. */
const SIZES = [0, 0, 94, 86, 78, 66, 58];

function title(text: string, colour: string): string {
  // Four signs get 78, and seven or more the last size, 58. The table holds 0 for none and for
  // one, and `??` does not replace a 0, so a title needs at least two signs.
  const size = SIZES[text.length] ?? SIZES.at(-1)!;
  const step = size * 1.04;
  const [left, middle, w] = [34, RISE + 60, step * text.length];
  const brush = d`M-26 10C${w * 0.2} -40 ${w * 0.7} -36 ${w + 52} -16C${w * 0.96} -8 ${w + 18} 0 ${w + 30} 8C${w * 0.7} 4 ${w * 0.3} 28 -12 42C0 28 -8 20 -26 10Z`;
  const signs = [...text].map((sign, i) => {
    // From the seventh sign on the dance begins anew. A positive second number moves a sign down,
    // since y grows downwards. The first of four signs is 78 * 1.1 = 85.8 large, with its middle
    // at x 34 + 81.12 / 2 = 74.56.
    const [scale, up] = DANCE[i % DANCE.length]!;
    return golden(sign, left + step * (i + 0.5), middle + up, size * scale);
  });
  // The brush goes first, under the signs. Its path depends on the width of the text and reaches
  // past both ends: for four signs from about x 8 to 410.
  return put(shape(brush, colour, 0, 0.6), left, middle) + signs.join('');
}

/** A picture, how far it stands from the right edge, its size, and how far below the frame: there it is cut off. */
type Actor = readonly [picture: string, right: number, size: number, sunk?: number, mirrored?: boolean];
interface Scene {
  readonly ground: keyof typeof GROUNDS;
  /**
   * A function, so that loading the module draws no figures; a scene's are drawn anew each time a
   * banner or poster asks for them.
   */
  readonly actors: () => readonly Actor[];
}

// biome-ignore format: a table
const SCENES = {
  levels: { ground: 'plum', actors: () => [[hero('mage', 2, 'female'), 250, 1.5, 40], [present(), 112, 1.3]] },
  contest: { ground: 'battle', actors: () => [[hero('warrior', 1, 'male', true), 280, 1.4, 34], [beast('golem', 3), 130, 1.1, 16, true]] },
  hunt: { ground: 'dusk', actors: () => [[hero('warrior', 2, 'female'), 270, 1.35, 38], [beast('tiger', 3), 130, 1.2, 16, true]] },
  recharge: { ground: 'treasure', actors: () => [[pile(8), 176, 1.3]] },
  offers: { ground: 'treasure', actors: () => [[pile(5), 270, 1.2], [present(), 120, 1.4]] },
  gifts: { ground: 'plum', actors: () => [[present(BLUE_PAPER), 270, 1.4], [present(), 130, 1.6]] },
  exchange: { ground: 'cave', actors: () => [[beast('snake', 3), 250, 1.2, 10], [pile(6), 112, 1.1]] },
  invest: { ground: 'jade', actors: () => [[beast('fox'), 250, 1.5, 10], [ingot(), 112, 1.5]] },
  pass: { ground: 'dusk', actors: () => [[token(), 240, 1.1, 14], [hero('warrior', 3, 'male'), 104, 1.6, 36]] },
  cards: { ground: 'morning', actors: () => [[termCard('week'), 290, 0.95, 6], [termCard('life'), 150, 1.05, 8]] },
  treasure: { ground: 'cave', actors: () => [[standing(boss('dragon', 'stand', 0, 3)), 220, 0.9], [pile(8), 96, 1]] },
  nian: { ground: 'feast', actors: () => [[nianPicture(), 130, 1.15, 4]] },
  siege: { ground: 'battle', actors: () => [[hero('warrior', 1, 'male', true), 250, 1.4, 34], [hero('mage', 1, 'female'), 120, 1.28, 36]] },
  feast: { ground: 'feast', actors: () => [[beast('fox'), 250, 1.5, 10], [hero('mage', 1, 'female'), 120, 1.28, 36]] },
} satisfies Record<string, Scene>;
/**
 * `satisfies` checks the table but keeps its own keys, so this is the exact list of scenes and
 * grows with each new row.
 */
export type SceneName = keyof typeof SCENES;

/**
 * The sun stands behind the middle of the cast: for "levels" 878 - (250 + 112) / 2 = 697. There
 * must be at least one actor, since an empty list would divide by 0.
 */
const sunOf = (actors: readonly Actor[], w: number) =>
  w - actors.reduce((sum, [, right]) => sum + right, 0) / actors.length;

export const BANNER = { width: WIDTH, height: HEIGHT + RISE } as const;

export function banner(text: string, name: SceneName): string {
  const { ground, actors: cast } = SCENES[name];
  // The type widens the table's short rows to `Actor`, whose last two entries may be absent and
  // get their defaults below.
  const actors: readonly Actor[] = cast();
  // The inset of 1.5 is half of the golden line's width, so that line just touches the picture's
  // edge. The dark line of 5 beneath it shows 1 point further in.
  const frame = plaque(1.5, RISE + 1.5, WIDTH - 3, HEIGHT - 3, 12);
  const figures = actors.map(([body, right, size, sunk = 0, mirrored]) =>
    put(body, WIDTH - right, FOOT + sunk, size, mirrored),
  );
  // Above the frame figures are free, at its foot they are cut off.
  const opening = d`M0 -60H${WIDTH}V${RISE + HEIGHT - 5}H0Z`;
  // Two clips with different tasks: the ground stays within the plaque, while figures come after
  // the frame's lines and may cover them at the top and sides. Their opening ends at 34 + 150 - 5
  // = 179, so the lower border remains visible. The title lies over everything.
  return inked(
    clipped(frame, put(scene(GROUNDS[ground], sunOf(actors, WIDTH)), 0, RISE)) +
      line(frame, DARK, 5) +
      line(frame, GILT, 3) +
      line(plaque(6, RISE + 6, WIDTH - 12, HEIGHT - 12, 12), '#FFE9B4', 1, 0.45) +
      clipped(opening, figures.join('')) +
      title(text, GROUNDS[ground].sky[1]),
  );
}

/** Twice as large as the scenes of banners, which have room for all of it there. */
export const POSTER = { width: 872, height: 630 } as const;
/**
 * The poster is composed on 436 by 315 and enlarged at the end, so all numbers in `poster` before
 * that are half of the finished ones.
 */
const TIMES = 2;
/** Their heads stay below the texts of a phone; at their right a button has room. */
const SMALLER = 0.82;
/**
 * Moves the cast to the left, 72 points in the finished poster.
 */
const ASIDE = 36;

/** Fills a panel; at the left its texts stand. Without figures a toy takes their place. */
export function poster(name: SceneName, isEmpty = false): string {
  const { ground, actors: cast } = SCENES[name];
  const actors: readonly Actor[] = cast();
  const [w, h] = [POSTER.width / TIMES, POSTER.height / TIMES];
  // The gap in the pattern skips `sunk`: here all feet stand at `h - 16` and nobody is cut off at
  // the knees. The hero of "levels" comes to x 436 - 36 - 250 * 0.82 = 195 with size 1.23.
  const figures = actors.map(([body, right, size, , mirrored]) =>
    put(body, w - ASIDE - right * SMALLER, h - 16, size * SMALLER, mirrored),
  );
  // Without figures the sun goes to a fixed 0.73 of the width, about 318. Otherwise it follows the
  // cast, moved by half of ASIDE: 436 - 181 - 18 = 237 for "levels".
  const picture = scene(GROUNDS[ground], isEmpty ? w * 0.73 : sunOf(actors, w) - ASIDE / 2, [w, h]);
  return inked(put(picture + (isEmpty ? '' : figures.join('')), 0, 0, TIMES));
}
