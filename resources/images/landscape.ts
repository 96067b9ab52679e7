/** Mountains under a low sun, in the layers from which the first scenes are put together. Measured on 1920 x 910. */
import { type Drawing, down, linear, radial, type Stops } from './svg';

/**
 * One colouring of the whole scene. The pairs in ridges are matched by index with the exported
 * ridges below, so a Light needs four of them; with fewer, ridge() would destructure undefined and
 * throw.
 */
export interface Light {
  readonly sky: Stops;
  /** The sun from its middle to its rim, and what it throws around itself. */
  readonly sun: readonly [string, string, string];
  readonly halo: readonly [string, string];
  /**
   * One plain colour; mist() gives it its transparency at the edges of the band.
   */
  readonly mist: string;
  /** Top and foot of each ridge, the farthest first. */
  readonly ridges: readonly (readonly [string, string])[];
}

/**
 * From far to near the ridges grow darker, which sets them apart in depth.
 */
export const dusk: Light = {
  sky: [
    [0, '#101B33'],
    [0.34, '#3A3F66'],
    [0.6, '#A8604F'],
    [0.8, '#F0A560'],
  ],
  sun: ['#FFF4CF', '#FFD48A', '#FFB765'],
  halo: ['#FFD08A', '#FF9A5A'],
  mist: '#F7C99A',
  ridges: [
    ['#8E5F6E', '#E8A878'],
    ['#4E4560', '#B57A68'],
    ['#27304A', '#6E5058'],
    ['#121B2C', '#1B1A26'],
  ],
};

/**
 * Uses the same stop places as dusk, so only the colours change between the two.
 */
export const dawn: Light = {
  sky: [
    [0, '#16304A'],
    [0.34, '#3F6F86'],
    [0.6, '#8DB7AE'],
    [0.8, '#F2DDAE'],
  ],
  sun: ['#FFFDF0', '#FFF0C4', '#FFDFA0'],
  halo: ['#FFF3CF', '#FFE3A6'],
  mist: '#F4EBCB',
  ridges: [
    ['#83A9A5', '#D8E2C4'],
    ['#4B7480', '#A5C2B2'],
    ['#26485A', '#5F8884'],
    ['#10222F', '#1B3540'],
  ],
};

/** The same numbers at every build. */
let seed = 11;
/**
 * Each call moves the shared seed on, so the order and number of calls decide every shape below.
 * The product stays under 2 to the 53rd and is exact, and >>> 0 keeps its lowest 32 bits. The
 * result reaches low but never high: from seed 11 the first call gives 1032213998, about 0.2403 of
 * the range, so the first star stands at x 461.4.
 */
const between = (low: number, high: number) => {
  seed = (seed * 1664525 + 1013904223) >>> 0;
  return low + ((high - low) * seed) / 4294967296;
};
const short = (value: number) => value.toFixed(1);

/**
 * Runs once at load and before the ridges, using 240 numbers, four for each star. Another count of
 * stars would therefore reshape all mountains too.
 */
const sparks = Array.from(
  { length: 60 },
  () =>
    `<circle cx="${short(between(0, 1920))}" cy="${short(between(0, 230))}" r="${short(between(0.8, 1.9))}"
      fill="#FFF3DC" opacity="${short(between(0.3, 0.9))}"/>`,
).join('');

interface Ridge {
  /** What of it can be seen: its highest peak, and the valleys of the one before it. */
  readonly top: number;
  /**
   * With top it gives the height handed to the drawing, 730 - 400 = 330 for the farthest ridge.
   * area() scales by the width alone, so this height does not stretch the outline.
   */
  readonly bottom: number;
  /** Where its colours begin and end. */
  readonly shade: readonly [number, number];
  /**
   * Path in the coordinates of the whole landscape, not counted from top.
   */
  readonly outline: string;
}

/**
 * Farthest first, which is also the order of painting. Each top lies 10 above the highest peak
 * that can come up: 640 - 230 = 410 against 400. The outlines are drawn at load, so between and
 * its seed must stand above this line.
 */
export const ridges: readonly Ridge[] = [
  { top: 400, bottom: 730, shade: [420, 660], outline: peaks(640, [60, 230], [170, 300]) },
  { top: 380, bottom: 810, shade: [420, 740], outline: peaks(720, [110, 330], [200, 330]) },
  { top: 490, bottom: 890, shade: [520, 820], outline: peaks(800, [90, 300], [240, 420]) },
  { top: 650, bottom: 910, shade: [660, 900], outline: peaks(880, [60, 220], [300, 520]) },
];

/** One row of steep, rounded peaks. */
function peaks(base: number, height: [number, number], width: [number, number]): string {
  // Starts left of the picture and 10 below its foot of 910, so the closing sides stay out of
  // sight.
  let path = `M-80 920V${base}`;
  // x moves on inside the body by the width of each peak, so widths must be above zero or the loop
  // would not end.
  for (let x = -80; x < 2000; ) {
    // p is where the summit stands within the width, near the middle but seldom on it.
    const [w, h, p] = [between(...width), between(...height), between(0.4, 0.6)];
    const curve = (...points: number[]) => `C${points.map(short).join(' ')}`;
    // The climb, flat at the foot and steep above. With x -80, base 640, w 200, h 100 and p 0.5 it
    // bends by (-44, 625) and (-12, 550) to the summit at (20, 540).
    path += curve(x + w * 0.18, base - h * 0.15, x + w * (p - 0.16), base - h * 0.9, x + w * p, base - h);
    x += w;
    // The descent. x is already the right foot, so p - 0.9 lands a tenth of the width past the
    // summit. The valley ends up to 14 above the base, which keeps the feet uneven.
    path += curve(x + w * (p - 0.9), base - h * 0.98, x - w * 0.18, base - h * 0.2, x, base - between(0, 14));
  }
  return `${path}V920Z`;
}

/** Draws an area of the whole landscape at the picture's size. */
const area =
  (left: number, top: number, width: number, body: string): Drawing =>
  (w) =>
    `<g transform="scale(${w / width}) translate(${-left} ${-top})">${body}</g>`;

export const sky =
  ({ sky }: Light): Drawing =>
  (w, h) =>
    `${down('sky', sky)}<rect width="${w}" height="${h}" fill="url(#sky)"/>`;

export const stars = area(0, 0, 1920, sparks);

export const sun =
  ({ sun: [middle, ring, rim] }: Light): Drawing =>
  (w) =>
    `${radial('sun', '', [
      [0, middle],
      [0.8, ring],
      [1, rim],
    ])}<circle cx="${w / 2}" cy="${w / 2}" r="${w / 2}" fill="url(#sun)"/>`;

/**
 * The far colour stands at 0.45 and again at the rim, so the outer part only fades and does not
 * change its hue.
 */
export const halo =
  ({ halo: [near, far] }: Light): Drawing =>
  (w) =>
    `${radial('halo', '', [
      [0, near, 0.75],
      [0.45, far, 0.28],
      [1, far, 0],
    ])}<circle cx="${w / 2}" cy="${w / 2}" r="${w / 2}" fill="url(#halo)"/>`;

/**
 * i must be 0 to 3. It picks shape and colours alike and also goes into the gradient's id, since
 * all four ridges stand in one picture and would otherwise share one gradient.
 */
export const ridge = (light: Light, i: number): Drawing => {
  const { top, shade, outline } = ridges[i]!;
  const [from, to] = light.ridges[i]!;
  const colours = linear(
    `ridge${i}`,
    `gradientUnits="userSpaceOnUse" x1="0" y1="${shade[0]}" x2="0" y2="${shade[1]}"`,
    [
      [0, from],
      [1, to],
    ],
  );
  // Moves the ridge up by its top, so a summit at 410 in the landscape stands at 10 in a layer
  // whose top is 400.
  return area(0, top, 1920, `${colours}<path d="${outline}" fill="url(#ridge${i})"/>`);
};

export const mist =
  ({ mist }: Light): Drawing =>
  (w, h) =>
    `${down('mist', [
      [0, mist, 0],
      [0.6, mist],
      [1, mist, 0],
    ])}<rect width="${w}" height="${h}" fill="url(#mist)"/>`;

/** Darkens the foot of the picture, where the buttons stand. */
export const foot: Drawing = (w, h) =>
  `${down('foot', [
    [0, '#0B0706', 0],
    [1, '#0B0706', 0.88],
  ])}<rect width="${w}" height="${h}" fill="url(#foot)"/>`;

/**
 * Five floors from the ground up, each 30 higher and 6 narrower on either side. A roof ends at y -
 * 30, just where the next floor begins.
 */
const floors = [0, 1, 2, 3, 4].map((i) => {
  // w is half a width: the lowest roof reaches 46 + 6 = 52 to each side, which makes the 104 of
  // the whole picture.
  const [w, y] = [46 - i * 6, -i * 30];
  return `<path d="M${-w * 0.62} ${y}H${w * 0.62}V${y - 20}H${-w * 0.62}Z"/>
    <path d="M${-w - 6} ${y - 16}Q${-w * 0.7} ${y - 20} ${-w * 0.55} ${y - 30}H${w * 0.55}Q${w * 0.7} ${y - 20} ${w + 6} ${y - 16}Z"/>
    <path d="M-3 ${y - 4}H3V${y - 13}H-3Z" fill="#FFC766"/>`;
});
/** 104 by 188, standing on its lower edge. */
export const pagoda: Drawing = (w, h) =>
  `<g transform="translate(${w / 2} ${h})" fill="#121B2C">${floors.join('')}
    <path d="M-2 -148H2V-186H-2ZM-6 -160H6V-156H-6ZM-5 -168H5V-164H-5Z"/></g>`;

export const crane: Drawing = () =>
  '<path transform="translate(31 21)" d="M-30 4Q-14 -16 0 -2Q10 -20 34 -18Q14 -10 8 4L26 8L6 10Q-6 12 -14 6Z" fill="#FFF3DC"/>';

/**
 * The corner radius is half the height, so both ends are round.
 */
const bar = (x: number, y: number, width: number, height = 12) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${height / 2}"/>`;
export const cloud: Drawing = () =>
  `<g transform="translate(16 6)" fill="#FFE0B8"><circle cx="84" cy="40" r="20"/><circle cx="118" cy="26" r="30"/>
    <circle cx="156" cy="38" r="21"/><circle cx="182" cy="46" r="13"/>
    ${bar(20, 44, 210, 15)}${bar(60, 66, 196)}${bar(-14, 66, 58)}${bar(96, 85, 86, 10)}</g>`;

/** The name of the game in brush strokes. */
export const gameTitle =
  (name: string): Drawing =>
  (w, h) => {
    // Measured on the picture and not on the text, so face and rim shade over the same heights.
    const place = `gradientUnits="userSpaceOnUse" x1="0" y1="${h * 0.14}" x2="0" y2="${h * 0.86}"`;
    const brush = (attributes: string, dy = 0) =>
      `<text x="${w / 2}" y="${h * 0.73 + dy}" text-anchor="middle" font-family="Ma Shan Zheng" font-size="330"
        stroke-linejoin="round" ${attributes}>${name}</text>`;
    // Painted from the widest to the narrowest. Half of a stroke lies outside the letter, so 11 of
    // dark and 6.5 of gold leave a dark edge of 4.5, and the face covers the inner halves.
    return `${linear('face', place, [
      [0.1, '#E0452A'],
      [0.55, '#A82217'],
      [0.95, '#5A0D0B'],
    ])}${linear('rim', place, [
      [0, '#FFF6D6'],
      [0.5, '#FFD777'],
      [1, '#D9862A'],
    ])}
    ${brush('fill="#2A0906" stroke="#2A0906" stroke-width="26" opacity=".5"', 10)}
    ${brush('fill="none" stroke="#3A0A06" stroke-width="22"')}
    ${brush('fill="none" stroke="url(#rim)" stroke-width="13"')}${brush('fill="url(#face)"')}`;
  };

/** All layers in one drawing. */
export const wholeLandscape = (light: Light): Drawing => {
  const put = (x: number, y: number, width: number, height: number, drawing: Drawing, opacity = 1) =>
    `<g transform="translate(${x} ${y})" opacity="${opacity}">${drawing(width, height)}</g>`;
  // Top and opacity of the mist before each ridge but the nearest, which has no entry and so gets
  // no veil.
  const mists = [
    [520, 0.5],
    [610, 0.55],
    [700, 0.4],
  ] as const;
  const far = put(0, 0, 1920, 910, sky(light)) + put(400, -242, 1120, 1120, halo(light));
  // Each veil follows its ridge, so it lies over that one and under the next.
  const near = ridges.map(({ top, bottom }, i) => {
    const veil = mists[i] ? put(0, mists[i][0], 1920, 150, mist(light), mists[i][1]) : '';
    return put(0, top, 1920, bottom - top, ridge(light, i)) + veil;
  });
  // The sun reaches down to 76 + 472 = 548 and comes before the ridges, so the mountains hide its
  // lower part. The dark foot comes last, over everything.
  const all = [far, put(724, 76, 472, 472, sun(light)), ...near, put(0, 500, 1920, 410, foot)];
  return area(0, 0, 1920, all.join(''));
};
