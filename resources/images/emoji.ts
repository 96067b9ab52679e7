/** Emoticons: faces put together from eyes, a mouth and what else tells of a mood. Drawn on a square of 48. */
import { type Drawing, linear, radial } from './svg';

const DARK = '#4A2410';
const stroke = (path: string, width = 2.6) =>
  `<path d="${path}" fill="none" stroke="${DARK}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;
/**
 * Eyes stand at 16 and 32, evenly about the middle of 24. The drawing is shifted and not mirrored,
 * so a sidelong look goes the same way in both.
 */
const both = (draw: (x: number) => string) => draw(16) + draw(32);

/**
 * The pupil is moved by dx and dy from the middle of the white. It has a radius of 2.4 in a white
 * of 5.6, so a shift of up to 3.2 keeps it inside; the 2.6 of "aside" reaches 5.
 */
const white = (x: number, dx: number, dy: number, r = 5.6) =>
  `<circle cx="${x}" cy="20" r="${r}" fill="#fff" stroke="${DARK}" stroke-width="1.6"/><circle cx="${x + dx}" cy="${20 + dy}" r="2.4" fill="${DARK}"/>`;
/**
 * Drawn around its own origin and then moved, so x and y are its middle and the outline grows with
 * the size.
 */
const heart = (x: number, y: number, size: number) =>
  `<path transform="translate(${x} ${y}) scale(${size})" d="M0 5C-7 0-5-5-2-5C-1-5 0-4 0-3C0-4 1-5 2-5C5-5 7 0 0 5Z" fill="#E8302A" stroke="#8E1B12" stroke-width=".6"/>`;
/**
 * The tip lies 6 units above the given point, times the size: a tear of 0.9 at y 29 begins at
 * 23.6.
 */
const drop = (x: number, y: number, size = 1) =>
  `<path transform="translate(${x} ${y}) scale(${size})" d="M0-6C3-1 4 1 4 3A4 4 0 0 1-4 3C-4 1-3-1 0-6Z" fill="#5DB7F2" stroke="#1F5FA8" stroke-width="1"/>`;

/**
 * All of these are finished strings, made once when the module loads. Their keys are the names
 * that a Face may use, so a new entry is at once allowed there.
 */
const eyes = {
  dots: both((x) => `<ellipse cx="${x}" cy="20" rx="2.7" ry="3.8" fill="${DARK}"/>`),
  happy: both((x) => stroke(`M${x - 4.5} 21.5Q${x} 15 ${x + 4.5} 21.5`)),
  shut: both((x) => stroke(`M${x - 4.5} 19Q${x} 23.5 ${x + 4.5} 19`)),
  lines: both((x) => stroke(`M${x - 4.5} 20H${x + 4.5}`)),
  wink: `<ellipse cx="16" cy="20" rx="2.7" ry="3.8" fill="${DARK}"/>${stroke('M27.5 21.5Q32 15 36.5 21.5')}`,
  squeezed: stroke('M12 16L19 20L12 24M36 16L29 20L36 24'),
  crosses: both((x) => stroke(`M${x - 3.5} 16.5L${x + 3.5} 23.5M${x + 3.5} 16.5L${x - 3.5} 23.5`)),
  wide: both((x) => white(x, 0, 0)),
  aside: both((x) => white(x, 2.6, 0)),
  up: both((x) => white(x, 0, -2.6)),
  down: both((x) => white(x, 0, 2.4)),
  dizzy: both((x) => stroke(`M${x} 20a1.5 1.5 0 0 1 3 0a3 3 0 0 1-6 0a4.4 4.4 0 0 1 8.4-1.8`, 1.8)),
  hearts: both((x) => heart(x, 20, 1.15)),
  stars: both(
    (x) =>
      `<path transform="translate(${x} 20)" d="M0-6.5L1.9-2.2L6.4-1.9L2.9 1.1L4 5.6L0 3.1L-4 5.6L-2.9 1.1L-6.4-1.9L-1.9-2.2Z" fill="#fff" stroke="#B0620E" stroke-width="1.2"/>`,
  ),
  angry:
    both((x) => `<ellipse cx="${x}" cy="21.5" rx="2.6" ry="3.2" fill="${DARK}"/>`) +
    stroke('M10.5 14L19 17.5M37.5 14L29 17.5'),
  sad:
    both((x) => `<ellipse cx="${x}" cy="21.5" rx="2.6" ry="3.4" fill="${DARK}"/>`) +
    stroke('M11 17.5L18.5 14M37 17.5L29.5 14', 2),
  shades: `<path d="M7 16H41L39 24Q37 27 32 27T25 20H23Q21 27 16 27T9 24Z" fill="#241510"/><path d="M12 18.5L17 18.5L13 23Z" fill="#fff" fill-opacity=".5"/>`,
} as const;

const red = (path: string) =>
  `<path d="${path}" fill="#8E1B12" stroke="${DARK}" stroke-width="1.8" stroke-linejoin="round"/>`;
/**
 * They lie between about 28 and 40, below the eyes, so that any pair of eyes goes with any mouth.
 * As the mouth is not optional in a Face, "none" is how one does without.
 */
const mouths = {
  smile: stroke('M15 29Q24 37.5 33 29'),
  laugh: `${red('M13.5 28H34.5Q33 39.5 24 39.5T13.5 28Z')}<path d="M15 29H33V31H15.6Z" fill="#fff"/>`,
  grin: `<path d="M14 28H34Q33 37 24 37T14 28Z" fill="#fff" stroke="${DARK}" stroke-width="1.8"/>${stroke('M24 28.5V36.5M19 28.5V35.5M29 28.5V35.5', 1)}`,
  smirk: stroke('M18 33Q27 34 33 28'),
  flat: stroke('M17 32H31'),
  frown: stroke('M16 35Q24 28 32 35'),
  wail: red('M15 38Q16 28 24 28T33 38Q24 33.5 15 38Z'),
  small: red('M21.5 32a2.5 3 0 1 0 5 0a2.5 3 0 1 0-5 0Z'),
  gasp: red('M18.5 33a5.5 6 0 1 0 11 0a5.5 6 0 1 0-11 0Z'),
  kiss: stroke('M22 28.5Q27 29 24 32Q28 33.5 22.5 36', 2.2),
  tongue: `${stroke('M15 29Q24 36 33 29')}<path d="M20.5 32.5H29V36A4.2 4.2 0 0 1 20.5 36Z" fill="#F2627A" stroke="${DARK}" stroke-width="1.4"/>`,
  wavy: stroke('M14.5 33Q17 30 19.5 33T24.5 33T29.5 33T34 33', 2.2),
  zip: `${stroke('M15 32H33')}${stroke('M18 29.5V34.5M22 29.5V34.5M26 29.5V34.5M30 29.5V34.5', 1.6)}`,
  none: '',
} as const;

/**
 * Painted last, over eyes and mouth; the hand relies on that to cover the chin. The marks of rage
 * are drawn by stroke(), which knows just one colour, so it is exchanged in the finished text.
 */
const extras = {
  blush: `<g fill="#F2627A" fill-opacity=".55"><ellipse cx="10.5" cy="27" rx="4" ry="2.6"/><ellipse cx="37.5" cy="27" rx="4" ry="2.6"/></g>`,
  tear: drop(37, 29, 0.9),
  tears: `<path d="M12.5 24H18.5V41Q15 44 12.5 41ZM29.5 24H35.5V41Q33 44 29.5 41Z" fill="#5DB7F2" fill-opacity=".85"/>`,
  sweat: drop(39, 12),
  rage: stroke('M34 5.5Q37 8.5 35 12M42 7Q38.5 9 41.5 13.5M33 15Q37 13 39 17', 2).replaceAll(DARK, '#C40F08'),
  sleep: `<path d="M34 4H43L35 13H44M30 13H35L30.5 18H35.5" fill="none" stroke="#234F8C" stroke-width="2.6" stroke-linejoin="round" stroke-linecap="round"/>`,
  heart: heart(38, 33, 1.3),
  question: `<path d="M36 8a4 4 0 1 1 5.6 4Q39.6 13 39.6 15.5M39.6 19.6V20" fill="none" stroke="#C40F08" stroke-width="3" stroke-linecap="round"/>`,
  hand: `<path d="M13 45Q9 38 14 35L23 32Q26 31.5 25 34L20 36.5H31Q33.5 37 32 39H24Q31 40 30 42H24Q28 43.5 26 45Z" fill="#FFD98A" stroke="${DARK}" stroke-width="1.5" stroke-linejoin="round"/>`,
  cold: `<path d="M5 17Q7 8 14 4M43 17Q41 8 34 4" fill="none" stroke="#5DB7F2" stroke-width="2.4" stroke-linecap="round"/>`,
} as const;

/**
 * Light, middle and dark, in the order in which face() takes them apart for its gradient.
 */
const skins = {
  gold: ['#FFF3A8', '#FFC931', '#D9850F'],
  red: ['#FFC09A', '#F0603C', '#A32315'],
  green: ['#E6F7A8', '#A9CC3C', '#5B8A1C'],
  blue: ['#E3F1FF', '#8FBDE6', '#3F74AD'],
} as const;

/**
 * Eyes and mouth are required. The skin stands in fourth place, behind the extra, and is gold when
 * left out.
 */
export type Face = readonly [
  keyof typeof eyes,
  keyof typeof mouths,
  (keyof typeof extras)?,
  (keyof typeof skins)?,
];

/**
 * Takes only the width, as faces are square. The gradients have fixed ids, so each face needs an
 * SVG of its own: in a shared one, faces of different skins would refer to the same id.
 */
export const face =
  ([look, mouth, extra, skin = 'gold']: Face): Drawing =>
  (w) => {
    const [light, middle, dark] = skins[skin];
    // All parts are drawn for 48 units and scaled together: at a width of 96 everything doubles,
    // line widths too. The order is that of painting: disc, shine, eyes, mouth, extra.
    return `${radial('skin', 'cx=".4" cy=".3" r=".8"', [
      [0, light],
      [0.55, middle],
      [1, dark],
    ])}${linear('shine', 'x1="0" y1="0" x2="0" y2="1"', [
      [0, '#fff', 0.75],
      [1, '#fff', 0],
    ])}<g transform="scale(${w / 48})">
      <circle cx="24" cy="24" r="21.5" fill="url(#skin)" stroke="#7A4208" stroke-width="1.6"/>
      <ellipse cx="22" cy="10.5" rx="11" ry="5.5" fill="url(#shine)"/>
      ${eyes[look]}${mouths[mouth]}${extra ? extras[extra] : ''}
    </g>`;
  };
