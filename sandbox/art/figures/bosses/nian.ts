/** The beast of the new year: like a dancing lion it shows its face to whoever looks at it. */
import { both, d, flip, glow, INK, line, oval, shape, tone } from '../../pen';
import type { Motion } from '../monsters/common';
import type { View } from '../space';

/**
 * Builds the beast once as a fixed front view, then animates it by transforming that one string.
 * The view is ignored, so it looks the same from all sides, and breathing, hopping, leaning and
 * collapsing are just changes of position, angle and scale. The colours have to stand above the
 * constant that holds the picture, because drawing it reads them while the module is still
 * loading.
 */
const MANE = tone('#FF8A4A', '#D9331E', '#7A1212');
const FLAME = tone('#FFF0A0', '#FFB02E', '#E2571E');
const HIDE = tone('#9FE8DA', '#3FA398', '#17565C');
const BELLY = tone('#FFF3CE', '#F2C878', '#B8762E');
const GOLD = tone('#FFF9D0', '#F6BE46', '#A5611B');
const BONE = tone('#FFFFFF', '#FFF1D2', '#D0AE78');

/** A lock of hair that leaves the head at this angle (0 upwards) and curls outwards. */
function lock(angle: number, from: number, to: number, wide: number, fill: string): string {
  const a = (angle * Math.PI) / 180;
  // Polar coordinates around the middle of the head at (0, -98), with heights squashed to 0.92. A
  // radius of 92 at angle 0 therefore ends at about y -182.6.
  const at = (r: number, turn: number) => [Math.sin(a + turn) * r, -98 - Math.cos(a + turn) * r * 0.92];
  // Locks on the left curl left and those on the right curl right. Without the 1 in place of 0,
  // the top lock would get a sign of 0 and stand straight.
  const curl = Math.sign(angle || 1) * 0.16;
  // The width is an angle, so a lock broadens as it leaves the head: 13 gives about 0.22 radians,
  // or 9.5 to either side at radius 44.
  const w = wide / 60;
  return shape(
    d`M${at(from, -w)}C${at((from + to) / 2, -w * 1.15)} ${at(to * 0.92, curl - w * 0.4)} ${at(to, curl)}C${at(to * 0.9, curl + w * 0.15)} ${at((from + to) / 2, w * 1.1)} ${at(from, w)}Z`,
    fill,
    1.6,
  );
}
/**
 * Lays locks in mirrored pairs from reach up towards the crown. step must be above 0, or the loop
 * does not end.
 */
function ring(step: number, from: number, to: number, wide: number, fill: string, reach = 150): string {
  const turns: number[] = [];
  // With reach 150 and step 20 the angles run 150, 130 and so on to 10: eight pairs and the top
  // lock, 17 in all.
  for (let a = reach; a > 0; a -= step) turns.push(-a, a);
  // The top lock comes last and lies over its neighbours. Lower locks are shorter: at 150 degrees
  // a length of 92 becomes 83.
  return [...turns, 0].map((a) => lock(a, from, to - Math.abs(a) * 0.06, wide, fill)).join('');
}

/** With its foot on (0, 0). */
export function nianPicture(): string {
  const paw = (s: number) =>
    shape(flip('M24 -62C44 -66 62 -50 62 -28C66 -14 66 -2 60 0L28 0C18 -4 20 -18 26 -28Z', s), HIDE, 1.8) +
    shape(flip('M52 -52L74 -46L62 -36L78 -26L62 -20Z', s), FLAME, 1.4) +
    [30, 42, 54]
      .map((x) => shape(flip(`M${x - 5} -7C${x - 5} -13 ${x + 5} -13 ${x + 5} -7L${x + 1} 4Z`, s), BONE, 1.2))
      .join('');
  // Iris and pupil sit nearer the nose than the white, which makes the beast squint at the viewer.
  // The -3 of the highlight is not mirrored, so the light falls from the same side on both eyes.
  const eye = (s: number) =>
    oval([s * 23, -104], 14, 13, '#FFFDF0', 1.8) +
    oval([s * 20, -102], 7.5, 9, tone('#FFE14A', '#F08A1E', '#B8320E'), 1) +
    oval([s * 19, -101], 2.6, 7, INK) +
    oval([s * 21 - 3, -106], 2.2, 2.2, '#fff') +
    shape(
      flip('M4 -112C14 -112 30 -118 42 -134C50 -122 44 -110 34 -108C22 -112 12 -108 4 -102Z', s),
      FLAME,
      1.6,
    );
  const ear = (s: number) =>
    shape(flip('M40 -128C52 -150 70 -156 82 -152C82 -136 72 -118 54 -112Z', s), HIDE, 1.8) +
    shape(flip('M50 -128C58 -140 68 -146 75 -146C74 -136 66 -124 56 -120Z', s), '#F7A0A0', 0);
  const fang = (x: number, y: number, long: number, wide: number) =>
    shape(`M${x - wide} ${y}L${x} ${y + long}L${x + wide} ${y}Z`, BONE, 1.2);
  // The middle row is moved by 6, half a scale, so the arcs interlock like roof tiles.
  const scales = [-30, -20, -10]
    .flatMap((y, row) => [-18, -6, 6, 18].map((x) => `M${x - 6 + (row % 2) * 6} ${y}q6 7 12 0`))
    .join('');
  // Painted strictly from back to front. The ears lie between the two rings of hair, so the flame
  // locks cover their roots, and the mouth has to precede the teeth.
  return [
    oval([0, 0], 96, 18, glow('#0A1408', '#0A1408', '#0A1408'), 0, 0.7),
    // tail
    shape(
      'M50 -30C84 -26 106 -54 94 -84C116 -74 124 -48 112 -26C128 -30 134 -42 134 -52C142 -22 116 2 84 -4C70 -4 56 -10 50 -16Z',
      MANE,
      1.8,
    ),
    shape('M62 -22C90 -20 108 -42 104 -64C114 -46 108 -26 98 -18C88 -8 72 -10 62 -14Z', FLAME, 0),
    shape('M-50 -66C-56 -30 -44 -4 -28 -2H28C44 -4 56 -30 50 -66Z', HIDE, 1.8),
    shape('M-26 -60C-30 -30 -22 -6 -14 -3H14C22 -6 30 -30 26 -60Z', BELLY, 0),
    line(scales, '#B8762E', 1.4, 0.7),
    both(paw),
    ring(20, 44, 92, 13, MANE),
    both(ear),
    ring(24, 40, 74, 12, FLAME, 158),
    // skull, jaw, mouth
    shape(
      'M-48 -112C-48 -146 -22 -152 0 -152C22 -152 48 -146 48 -112C60 -100 58 -74 44 -62C30 -46 -30 -46 -44 -62C-58 -74 -60 -100 -48 -112Z',
      HIDE,
      2,
    ),
    shape('M-42 -78C-30 -86 30 -86 42 -78C42 -52 24 -40 0 -40C-24 -40 -42 -52 -42 -78Z', '#5A0E18', 2),
    shape('M-20 -54C-10 -62 10 -62 20 -54C14 -44 -14 -44 -20 -54Z', '#F2607A', 1),
    fang(-30, -79, 20, 5.5) +
      fang(30, -79, 20, 5.5) +
      [-17, -6, 6, 17].map((x) => fang(x, -82, 8, 5)).join(''),
    shape('M-16 -43L-11 -54L-6 -41ZM16 -43L11 -54L6 -41Z', BONE, 1.1),
    shape(
      'M-46 -80C-34 -98 -16 -92 0 -90C16 -92 34 -98 46 -80C32 -76 16 -80 0 -79C-16 -80 -32 -76 -46 -80Z',
      BELLY,
      1.6,
    ),
    both(eye),
    shape(
      'M-15 -92C-18 -104 -8 -108 0 -108C8 -108 18 -104 15 -92C10 -86 -10 -86 -15 -92Z',
      tone('#FFC0A0', '#E8553A', '#8C1812'),
      1.6,
    ),
    oval([-6, -93], 2.6, 2, INK) + oval([6, -93], 2.6, 2, INK) + oval([-4, -103], 4, 1.8, '#fff', 0, 0.7),
    // horn and the mark on the forehead
    shape('M-11 -138C-12 -160 -4 -182 10 -200C12 -180 16 -158 11 -138C5 -132 -5 -132 -11 -138Z', GOLD, 2),
    line('M-10 -148Q1 -142 12 -148M-8 -160Q3 -155 13 -161M-4 -173Q4 -169 12 -174', '#A5611B', 1.8),
    shape('M0 -130L6 -123L0 -114L-6 -123Z', tone('#FF9A7A', '#D9261A', '#7A0E0C'), 1.2),
    // bell
    line('M-30 -42Q0 -22 30 -42', '#B92E20', 6) +
      oval([0, -26], 11, 11, GOLD, 1.6) +
      line('M-10 -25H10M0 -24V-17', '#7A4A10', 1.8),
  ].join('');
}

/**
 * Kept as a string, so a frame costs no more than the transform around it.
 */
const picture = nianPicture();

export function nian(_view: View, { t, pace, reach, hurt, fall }: Motion): string {
  // Breathing stops as soon as pace is not 0; the hop takes over.
  const breath = Math.sin(t) * (pace ? 0 : 0.015);
  // The absolute value gives two hops for one full turn of t.
  const hop = pace * Math.abs(Math.sin(t)) * 12;
  const turn = pace * Math.sin(t) * 4 + (hurt ? -5 : 0);
  // A strike swells the beast from 0.8 to 0.856. The wind-up is cut off at -0.5 and shrinks it no
  // further than 0.772.
  const size = 0.8 * (1 + Math.max(reach, -0.5) * 0.07);
  // The scale applies first, around the foot at the origin, so the beast squashes towards the
  // ground and does not float. At fall 1 it keeps 45 percent of its height.
  const place = `translate(112 ${190 - hop}) rotate(${turn}) scale(${size} ${size * (1 + breath) * (1 - 0.55 * fall)})`;
  return `<g transform="${place}">${picture}</g>`;
}
