/** The head: hair, face and what is worn on it. */
import { bend, flip, INK, line, merge, oval, round, shape } from '../pen';
import { HAIR, SKIN } from './materials';
import type { Look } from './outfits';
import type { Bones, Sex } from './skeleton';
import { camera, type Surface, surface } from './space';

/**
 * Only these parts of a figure's look are needed here, so a head can be drawn without the rest of
 * the clothing.
 */
type Face = Pick<Look, 'hair' | 'brow' | 'wise' | 'beard' | 'crown'>;

/** Faces with the hair's edge above them; from behind only a cheek shows. */
// biome-ignore format: paths
const FACE = {
  female: 'M-72 2C-80 -8 -56 -12.8 -20 -15.6Q0 -17.4 20 -15.6C56 -12.8 80 -8 72 2L62 2.3C47 1.6 31 3.9 24 7.8C21 3.9 6 1.6 -12 1.6C-6 3.1 -5 4.7 -6 6.2C-18 1.6 -42 .8 -59 2.3Z',
  male: 'M-74 1C-80 -8 -58 -12.6 -24 -15.8Q0 -17.4 24 -15.8C58 -12.6 80 -8 74 1C66 5 54 8 38 9.4C30 8 24 4 25 .6C16 4 10 7 6 10.4C-8 10.6 -28 9.6 -42 8C-40 6 -42 4 -46 2.4C-54 6 -64 4 -74 1Z',
  cheek: 'M-72 2C-80 -8 -64 -11.5 -50 -11.8Q-32 -10 -27 -3L-27 3L-62 2.3Z',
};

/** An eye with brow and blush; side -1 is the figure's right one. */
function eye(skull: Surface, side: number, shut: boolean, bold: boolean, { wise, brow = INK }: Face): string {
  // An eye sits 27 degrees from the middle of the face. Its width shrinks as it turns aside, and
  // below 0.12 it is dropped together with its brow and blush.
  const wide = skull.facing(27 * side);
  if (wide < 0.12) return '';
  const on = (path: string) => skull.wrap(flip(path, side));
  const [x, y] = skull.point(27 * side, -4.7);
  const blush = oval(skull.point(37 * side, -9.2), 2.7 * skull.facing(37 * side), 1.5, '#F58A6A', 0, 0.38);
  const frown = line(on(bold ? 'M12 .6Q28 4 44 2' : 'M14 1.2Q28 3.6 42 1.2'), brow, bold ? 1.5 : 1.1);
  // This comes before the test for wise, so a shut eye looks the same on every face.
  if (shut) return blush + frown + line(on('M39 -2.8L18 -5L38 -7.6'), INK, 1.3);
  if (wise) return blush + frown + line(on('M14 -6Q27 -2.4 40 -5.6'), INK, 1.3);
  // The lid line is painted last to cover the upper edges of the white and the iris, which narrow
  // with the turn while their heights stay fixed.
  return [
    blush,
    frown,
    shape(on('M15 -3.6C17 -.4 35 -.4 40 -3.4C40 -6.6 33 -8.4 28 -8.4C20 -8.4 15 -6.6 15 -3.6Z'), '#fff', 0),
    oval([x, y], 2.4 * wide, 3.3, '#3A1E16'),
    oval([x, y + 1.2], 1.7 * wide, 1.9, '#B5642A'),
    oval([x - 0.8 * wide, y - 1.4], 0.95 * wide, 0.95, '#fff'),
    line(on('M13 -3.8C17 .2 35 .2 42 -3.4'), INK, 1.3),
  ].join('');
}

/** A face turned fully aside would show nothing but an edge, so heads turn a little less than bodies. */
export function faceTurn(angle: number): number {
  // The slopes are chosen so that the pieces nearly meet: 60 gives 44.4, 90 gives 66.6 and then
  // 66, 135 gives 117.75 and then 118, and 180 comes back to about 180.
  if (angle <= 90) return angle * 0.74;
  return angle <= 135 ? 66 + (angle - 90) * 1.15 : 118 + (angle - 135) * 1.38;
}

/** `behind` is the outline of long hair that falls over the back, seen from there. */
export function head(
  bones: Pick<Bones, 'head' | 'tip' | 'shut'>,
  angle: number,
  sex: Sex,
  look: Face,
  behind: string,
): string {
  // The place of the head follows the body's full angle; only its features use the reduced one.
  const [x, y] = camera(angle)(bones.head);
  const view = camera(faceTurn(angle), [0, 0], 0.1);
  // Above -4 the radius is constant. At -14 the skull has shrunk to 10.6 and the hair to 8.4, so
  // the hair lies outside the skull at the top but inside it below about -8.2.
  const ball = (radius: number, taper: number) =>
    surface(view, (up) => {
      const r = radius - Math.max(0, -4 - up) * taper; // narrower towards the neck
      return { mid: [0, 0, up], wide: r, deep: r };
    });
  const skull = ball(14.8, 0.42);
  const hair = ball(16.4, 0.8);
  const colour = look.hair ?? HAIR;
  const crown = 'M16.6 1C18.6 -12 11 -19.8 0 -19.8S-18.6 -12 -16.6 1Q0 5 16.6 1Z';
  // Long hair comes in the figure's coordinates, so the head's position is subtracted here because
  // the group at the end adds it again. An empty outline gives short hair instead, taken around
  // the back from 84 to 276 degrees.
  const nape = behind
    ? bend(behind, (px, py) => [px - x, py - y])
    : hair.outline([3, -3, -7, -10.5, -12.5], 84, 276);
  const lock = (side: number) =>
    hair.facing(70 * side) > 0.2
      ? shape(hair.wrap('M-9 3C-13 -5 -9 -14 -2 -21C6 -15 10 -6 8 3Z', 70 * side), colour, 0.8)
      : '';
  const ear = (side: number) => {
    // The constant 1.4 keeps an ear visible when it is nearly edge-on.
    const wide = skull.facing(84 * side);
    return wide > 0 ? oval(skull.point(84 * side, -4), 1.4 + wide, 3.2, SKIN, 0.9) : '';
  };
  // The order matters: face over hair, beard over eyes and mouth, the crown above all. The cheek
  // is chosen by the body's angle, not the reduced one.
  const parts = [
    merge([crown, nape], colour),
    line('M-10.6 -10.5Q-6 -15.5 1.5 -15.6M8 -13.4Q12 -10.5 13 -7', '#8B7A92', 1.2, 0.75),
    line(
      hair.wrap('M118 -6Q128 4 158 10M150 -8Q156 2 170 9M210 -8Q204 2 190 9M242 -6Q232 4 202 10'),
      '#6B5C72',
      0.8,
      0.6,
    ),
    shape(skull.wrap(FACE[angle > 100 ? 'cheek' : sex]), SKIN, 0.9),
    ...[-1, 1].map((side) => eye(skull, side, bones.shut, sex === 'male', look)),
    line(skull.wrap('M0 -8.6Q3 -9.6 0 -10.2'), '#C07A55', 0.7),
    line(skull.wrap(bones.shut ? 'M-8 -13Q2 -11.6 10 -13' : 'M-10 -12.2Q2 -14 12 -12'), '#8C3B2A', 0.85),
    look.beard?.(skull) ?? '',
    ...[-1, 1].map(sex === 'female' ? lock : ear),
    look.crown(hair),
  ];
  // The head tips around its own origin first and is then moved into place.
  return `<g transform="translate(${round(x)} ${round(y)}) rotate(${bones.tip})">${parts.join('')}</g>`;
}
