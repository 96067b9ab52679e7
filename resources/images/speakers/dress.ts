/** What speakers wear and hold. */
import { ball, both, flat, GILT, glow, HAIR, INK, line, moved, SHINE, SKIN, shape, tone } from '../figurePen';
import { BOB } from './hues';

/** Shoulders in a coat whose right side crosses over the left one. */
export const coat = (cloth: string, border: string, edge = GILT, wide = 112) =>
  shape(`M-24 14C-56 24 ${8 - wide} 30 ${-wide} 92H${wide}C${wide - 8} 30 56 24 24 14L0 46Z`, cloth) +
  shape('M20 10L36 18L2 92H-26Z', border, 2.6) +
  shape('M-20 10L-36 18L14 92H42Z', border, 2.6) +
  line('M-32 21L17 92', edge, 2.6);
export const fist = (x: number, y: number, turn = 0, skin = SKIN, size = 1) =>
  moved(
    x,
    y,
    shape('M-17 -8Q-15 -18 0 -18Q16 -19 18 -8Q20 8 11 14Q-6 18 -16 11Q-20 2 -17 -8Z', skin, 2.6) +
      line('M-8 -17Q-10 -9 -8 -3M1 -18Q0 -10 1 -3M10 -17Q10 -10 9 -4', '#C07A55', 2),
    turn,
    size,
  );
export const sleeve = (path: string, cloth: string, hem: string, edge: string) =>
  shape(path, cloth) + line(hem, INK, 9) + line(hem, edge, 5.4);
/** Three sugared haws on a stick: what 阿澈 has been waiting for. */
export const haws = (x: number, y: number, turn: number, size = 1) => {
  const sugared = tone('#FF9C7C', '#E2331E', '#8E120C');
  const berry = (up: number) =>
    ball(0, up, 13, sugared, 2.4) +
    flat(`M-8 ${up - 3}Q-5 ${up - 10} 2 ${up - 9}Q-4 ${up - 6} -8 ${up - 3}Z`, '#fff', 0.9);
  return moved(
    x,
    y,
    line('M0 16V-74', INK, 6.4) + line('M0 16V-74', '#E9C07A', 3.2) + berry(-12) + berry(-34) + berry(-56),
    turn,
    size,
  );
};
/** Black and parted in the middle: what falls behind the shoulders, and what frames the face. */
export const LONG_HAIR = {
  behind: shape('M-54 -84C-72 -20 -80 50 -70 110H70C80 50 72 -20 54 -84Z', HAIR),
  front:
    both(shape('M-55 -92C-68 -52 -68 -12 -58 26C-49 4 -46 -36 -47 -78Z', HAIR, 2.6)) +
    shape(BOB, HAIR) +
    line('M-44 -112Q-26 -132 -4 -134M26 -128Q46 -114 52 -90', SHINE, 3.6, 0.8),
};
/** Of a peach or plum blossom, around the origin. */
export const petals = (fill: string) =>
  [0, 72, 144, 216, 288]
    .map((turn) => moved(0, 0, shape('M0 0C-10 -6 -9 -19 0 -20C9 -19 10 -6 0 0Z', fill, 2), turn))
    .join('');
/** Short strokes of a cough or a shout. */
export const noise = (path: string) => line(path, INK, 8) + line(path, '#FFF3DE', 4);
export const FOXFIRE = glow('#FFFFFF', '#FF8AC0', '#C02AE0');
export const flame = (x: number, y: number, size: number, outside: string, inside: string) =>
  moved(
    x,
    y,
    flat('M0 -34C10 -20 16 -12 13 0C10 11 -10 11 -13 0C-15 -10 -5 -14 0 -34Z', outside) +
      flat('M1 -18C7 -9 8 -4 6 2C4 7 -5 7 -7 2C-8 -5 -2 -8 1 -18Z', inside),
    0,
    size,
  );
