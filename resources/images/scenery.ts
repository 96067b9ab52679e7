/** What is painted on the ground of windows, in the sky behind their titles and behind figures. */
import { type Drawing, down, GILT, linear, radial, type Stops } from './svg';

const GOLD = '#F0C478';

/** Middle, foot, width, height, colour of the summit. */
type Hill = readonly [number, number, number, number, string];
const AZURITE = '#18395A';
const MALACHITE = '#123D39';
const DEEP = '#0E3040';
/**
 * Later rows cover earlier ones, so the order runs from far to near. The hills painter cuts the
 * list after the sixth row and puts mist and the tower in between; a row added before that point
 * pushes another one to the front.
 */
const HILLS: readonly Hill[] = [
  [70, 250, 250, 150, AZURITE],
  [235, 250, 230, 96, MALACHITE],
  [560, 262, 260, 84, AZURITE],
  [735, 256, 250, 138, MALACHITE],
  [1045, 262, 270, 196, AZURITE],
  [905, 285, 290, 226, MALACHITE],
  [395, 300, 300, 124, AZURITE],
  [150, 318, 330, 176, MALACHITE],
  [660, 330, 330, 104, DEEP],
  [1010, 345, 380, 150, DEEP],
  [10, 350, 330, 130, DEEP],
  [330, 352, 400, 92, DEEP],
];

/** A rounded peak over the point 0, 0 at its foot. */
const peak = (w: number, h: number) =>
  `M${-w / 2} 0C${-w * 0.3} ${-h * 0.08} ${-w * 0.2} ${-h} 0 ${-h}C${w * 0.17} ${-h} ${w * 0.24} ${-h * 0.14} ${w / 2} 0Z`;

/**
 * The index goes into the gradient ids, so it must differ for every hill of the picture. That is
 * why the second half of the list is passed with i + 6: otherwise its hills would repeat the ids
 * of the first half.
 */
const mountain = ([x, y, w, h, tone]: Hill, i: number) => {
  // Measured in the hill's own coordinates, from the summit at -h down to the foot at 0, since the
  // group is moved to the foot.
  const place = `gradientUnits="userSpaceOnUse" x1="0" y1="${-h}" x2="0" y2="0"`;
  // Two smaller copies of the outline inside the hill, lifted so that their tops nearly meet the
  // summit. With h = 150 the first is 108 high and raised by 39.48, so it ends at 147.48; the
  // second ends at 145.14.
  const folds = [0.72, 0.46].map(
    (part) =>
      `<path transform="translate(${w * 0.02} ${-h * (1 - part) * 0.94})" d="${peak(w * part * 0.8, h * part)}" fill="none" stroke="url(#rim${i})" stroke-opacity=".4" stroke-width="1.6"/>`,
  );
  // The same outline is painted twice. The plain dark fill beneath keeps the hills behind from
  // showing through fully where the coloured gradient fades towards the foot.
  return `${linear(`hill${i}`, place, [
    [0, tone],
    [0.55, tone, 0.85],
    [1, tone, 0],
  ])}${linear(`rim${i}`, place, [
    [0, GOLD, 0.62],
    [0.5, GOLD, 0.22],
    [0.85, GOLD, 0],
  ])}<g transform="translate(${x} ${y})"><path d="${peak(w, h)}" fill="#0D2E3A"  fill-opacity=".75"/><path d="${peak(w, h)}" fill="url(#hill${i})" stroke="url(#rim${i})" stroke-width="2"/>${folds.join('')}</g>`;
};

/**
 * Stands with its foot at 0, 0 and rises to -62. The lit windows in the hills painter are a
 * separate path in the same coordinates, so a change to the storeys has to be made there too.
 */
const TOWER =
  'M-13 0V-14H13V0ZM-21 -13Q-13 -15 -11 -21H11Q13 -15 21 -13ZM-9 -21V-32H9V-21ZM-16 -31Q-10 -33 -8 -38H8Q10 -33 16 -31ZM-6 -38V-47H6V-38ZM-12 -46Q-6 -48 0 -62Q6 -48 12 -46Z';
/** Long flat clouds between the hills. */
const mist = (x: number, y: number, s: number) =>
  `<path transform="translate(${x} ${y}) scale(${s})" d="M-90 0A7 7 0 0 1 -90 -14H-52A14 14 0 0 1 -26 -22A20 20 0 0 1 10 -22A13 13 0 0 1 32 -14H84A7 7 0 0 1 84 0H40A5 5 0 0 0 40 10H-30A5 5 0 0 1 -30 0Z"/>`;

const crane = (x: number, y: number, s: number) =>
  `<path transform="translate(${x} ${y}) scale(${s})" d="M-30 4Q-14 -16 0 -2Q10 -20 34 -18Q14 -10 8 4L26 8L6 10Q-6 12 -14 6Z"/>`;

/**
 * Position and scale. They are painted before the hills and outside the group that is shifted down
 * by 100, so y counts from the top of the picture.
 */
const LANTERNS = [
  [548, 62, 0.9],
  [700, 34, 0.7],
  [836, 80, 1.1],
  [1060, 48, 0.8],
  [420, 22, 0.55],
  [300, 128, 0.8],
] as const;
/**
 * Scale 0.8 becomes 1.08. The halo refers to the gradient named glow, which the hills painter has
 * to define.
 */
const lantern = ([x, y, s]: readonly [number, number, number]) =>
  `<g transform="translate(${x} ${y}) scale(${(s * 1.35).toFixed(2)})"><circle r="22" fill="url(#glow)"/><path d="M-6 -8Q0 -11 6 -8L8 5Q0 9 -8 5Z" fill="#C9702E"/><path d="M-5.5 1L-7 5Q0 8 7 5L5.5 1Q0 3 -5.5 1Z" fill="#FFCB7A"/></g>`;

/** Blue and green hills with golden outlines that rise from mist, and lanterns above them; 1108 x 440. */
export const hills: Drawing = (w) => `${radial('glow', '', [
  [0, '#F0A04A', 0.42],
  [1, '#F0A04A', 0],
])}<g transform="scale(${w / 1108})"><g opacity=".55">${LANTERNS.map(lantern).join('')}</g><g transform="translate(0 100)">
  <g fill="#D6EBDD" fill-opacity=".4">${crane(612, 84, 0.62)}${crane(664, 112, 0.46)}${crane(560, 122, 0.4)}</g>
  ${HILLS.slice(0, 6).map(mountain).join('')}
  <g fill="#7FB8B4" fill-opacity=".1">${mist(300, 212, 1.1)}${mist(820, 232, 1.3)}</g>
  <g transform="translate(395 182)"><path d="${TOWER}" fill="#0A2230" stroke="${GOLD}" stroke-opacity=".4"/><path d="M-2.5 -3V-10H2.5V-3ZM-2 -24V-29H2V-24ZM-1.5 -40V-44H1.5V-40Z" fill="#FFC766"/></g>
  ${HILLS.slice(6)
    .map((hill, i) => mountain(hill, i + 6))
    .join('')}
  <g fill="#7FB8B4" fill-opacity=".08">${mist(560, 268, 1.5)}${mist(80, 280, 1.2)}</g></g></g>`;

/**
 * Centre and size. The place in the list also sets the turn, 25 degrees more for each flower, so a
 * row put in the middle turns all that follow.
 */
const FLOWERS = [
  [70, 92, 17],
  [118, 128, 20],
  [158, 96, 14],
  [205, 150, 22],
  [262, 122, 17],
  [300, 178, 24],
  [352, 150, 18],
  [338, 78, 16],
  [392, 66, 20],
  [430, 196, 24],
  [476, 148, 19],
  [520, 232, 26],
  [560, 176, 18],
  [248, 214, 17],
  [214, 252, 14],
  [580, 290, 24],
] as const;
const BUDS = [
  [44, 74],
  [92, 66],
  [182, 70],
  [286, 92],
  [318, 50],
  [420, 40],
  [188, 272],
  [150, 150],
  [498, 118],
] as const;
const PETALS = [0, 72, 144, 216, 288];

/** A cherry branch that comes in at the lower right; 620 x 360. */
export const branch: Drawing = (w) => {
  // Drawn around 0, 0 at about unit size and then scaled by r: a petal reaches .62 + .52 = 1.14,
  // so r = 20 gives 22.8. The petals have no fill of their own and take the group's.
  const flower = ([x, y, r]: readonly [number, number, number], i: number) =>
    `<g transform="translate(${x} ${y}) rotate(${i * 25}) scale(${r})">${PETALS.map((a) => `<ellipse cy="-.62" rx=".46" ry=".52" transform="rotate(${a})"/>`).join('')}<circle r=".24" fill="#7A5E50"/></g>`;
  // Only the width sets the scale, so a width of 310 gives a height of 180. The thickest stroke
  // starts at x = 640, beyond the picture's edge, and thinner ones branch off. Buds come before
  // flowers, which may cover them.
  return `<g transform="scale(${w / 620})"><g fill="none" stroke="#0A1E28" stroke-linecap="round">
    <path d="M640 340C560 300 540 236 470 214C430 200 400 204 350 182" stroke-width="18"/>
    <path d="M372 190C300 168 262 168 206 146C160 128 116 130 60 84" stroke-width="9"/>
    <path d="M390 196C356 150 366 110 396 60M310 172C268 200 246 212 190 268" stroke-width="6"/>
    <path d="M484 220C470 180 486 156 498 124M364 128C344 100 338 80 318 54M222 152C196 120 190 100 182 74M120 122C100 100 98 84 92 70M560 268C550 230 552 206 560 172" stroke-width="4"/></g>
    <g fill="#503248">${BUDS.map(([x, y]) => `<circle cx="${x}" cy="${y}" r="6"/>`).join('')}${FLOWERS.map(flower).join('')}</g></g>`;
};

/**
 * Closing the path draws the flat base along y = 0, so a puff placed at the window's height sits
 * on its lower edge.
 */
const PUFF =
  'M-46 0C-50 -8 -40 -13 -33 -10C-31 -21 -14 -24 -8 -15C-3 -27 18 -27 21 -13C29 -18 39 -12 37 -4C44 -6 50 -3 50 0Z';
const puff = (x: number, y: number, s: number, fill: string, opacity: number) =>
  `<path transform="translate(${x} ${y}) scale(${s})" d="${PUFF}" fill="${fill}" fill-opacity="${opacity}"/>`;

/** Clouds in the sky behind a title, made for the left side; 180 x 46. */
export const clouds =
  (mirrored: boolean): Drawing =>
  (w, h) =>
    `<g transform="${mirrored ? `translate(${w} 0) scale(-1 1)` : ''}">
    ${puff(100, h, 1.15, '#DDF0DC', 0.45)}${puff(34, h, 1.25, '#FFF8E4', 0.9)}${puff(146, h, 0.5, '#FFF8E4', 0.7)}${puff(112, h - 27, 0.4, '#FFF8E4', 0.4)}</g>`;

/**
 * Below 0.8 the last colour simply continues.
 */
const SKY: Stops = [
  [0, '#4C9DB8'],
  [0.5, '#9CD0C0'],
  [0.8, '#F3E6B8'],
];
/** A moon gate: behind a figure the day is bright. */
export const gate: Drawing = (w) => {
  // The gate is as high as it is wide, and its rings are inset by fixed amounts. For w = 300 the
  // rim covers radii 143 to 148, and the clip circle of 143 ends where the rim begins.
  const r = w / 2;
  // The hills and clouds stand at fixed coordinates while the circle and the sun follow w, so
  // another width shows another part of the landscape.
  const far = (x: number, y: number, pw: number, ph: number, fill: string) =>
    `<path transform="translate(${x} ${y})" d="${peak(pw, ph)}" fill="${fill}"/>`;
  // The landscape is painted over the rim but clipped to the opening, far hills before near ones.
  // The thin dark ring comes last because it covers the seam at the clip's edge.
  return `${down('sky', SKY)}${down('gilt', GILT)}${radial('sun', '', [
    [0, '#FFFBE6'],
    [0.55, '#FFF0C0'],
    [0.6, '#FFF0C0', 0.45],
    [1, '#FFF0C0', 0],
  ])}<clipPath id="round"><circle cx="${r}" cy="${r}" r="${r - 7}"/></clipPath>
  <circle cx="${r}" cy="${r}" r="${r - 1}" fill="#0E1A20"/><circle cx="${r}" cy="${r}" r="${r - 4.5}" fill="none" stroke="url(#gilt)" stroke-width="5"/>
  <g clip-path="url(#round)"><rect width="${w}" height="${w}" fill="url(#sky)"/>
    <circle cx="${r * 1.42}" cy="${r * 0.62}" r="62" fill="url(#sun)"/>
    ${far(40, 262, 190, 130, '#86BDB6')}${far(282, 266, 220, 160, '#7DB4B4')}${far(150, 270, 240, 96, '#9CCBB6')}
    ${far(20, 318, 240, 110, '#5E9F8E')}${far(300, 322, 260, 124, '#549684')}${far(170, 326, 300, 70, '#6DAC8C')}
    ${puff(74, 118, 0.8, '#FFFDF0', 0.85)}${puff(118, 126, 0.5, '#FFFDF0', 0.6)}${puff(246, 172, 0.6, '#FFFDF0', 0.6)}</g>
  <circle cx="${r}" cy="${r}" r="${r - 7.5}" fill="none" stroke="#0E1A20" stroke-opacity=".7" stroke-width="1.5"/>`;
};
