/** The ghost of a fallen soldier: helmet and blade are left of him, and cold fire. */
import { add, bend, both, glow, INK, type Layer, line, mix, oval, shape, stack, tone, tube } from '../../pen';
import { GOLD } from '../materials';
import { heights, rings, type View } from '../space';
import { wield } from '../weapons';
import { ball, type Motion, ORIGIN, portrait } from './common';

const SHROUD = rings('26 8 7, 20 17 14, 8 19 16.5, -8 16 14.5, -22 12 11');
const HELMET = rings('17 1 1, 15 9 9, 10 14.5 14.5, 5 16.5 16.5, 3 17.5 17.5');
const IRON = tone('#A9B4C4', '#56637C', '#262F44');
const SPIRIT = tone('#E6FFF8', '#86E0DC', '#2F7F9C');
/**
 * The zero point is where the hand holds the shaft, which runs from 20 below it to 34 above.
 */
const BLADE =
  shape('M-1.5 20V-34H1.5V20Z', '#4A3A3A', 0.9) +
  shape('M-3 -32Q-13 -40 -12 -56Q-4 -46 3 -47Q6 -39 3 -32Z', tone('#FFFFFF', '#B9CBD8', '#5F7587'), 1) +
  line('M-10 -50Q-8 -42 -2 -37', '#fff', 1, 0.9);

export function ghost(view: View, { t, pace, reach, hurt, fall }: Motion): string {
  const seen = view.cos > -0.3;
  const mid = [0, reach * 12 + pace * 3, 44 - fall * 22 + Math.sin(t) * 2.5];
  // Body, arms and glow fade to a quarter by the end of the fall; the head keeps its full
  // strength.
  const faint = 1 - fall * 0.75;
  const at = (side: number, front: number, up: number) => view(add(mid, [side, front, up]));
  const shroud = ball(view, mid, SHROUD);
  // Rags wave below the shroud.
  const hem = [-1, -0.5, 0, 0.5, 1].map((k) => {
    const top = at(k * 12, -2, -20);
    // The middle rag hangs down to -40 and the outer ones to -31. Adding k to the time makes the
    // wave run along the hem, and walking lets the rags trail 8 behind.
    const low = at(k * 15 + Math.sin(t + k * 3) * 4, -6 - pace * 8, -40 + Math.abs(k) * 9);
    return tube([top, mix(top, low, 0.5), low], [5.5, 4, 0.8]);
  });
  // An offset from the middle of the ghost, not a place in the world: arm adds the middle through
  // at, while wield gets the sum. Adding it in both places would tear hand and weapon apart.
  const hand = [-24, 8 + Math.max(0, reach) * 12, reach < 0 ? 22 : reach > 0 ? -2 : 2 + Math.sin(t) * 2];
  // The direction of the blade in side, front and height: up and back before the blow, forward and
  // a little down in it, nearly upright at rest.
  const aim = reach < 0 ? [-0.3, -0.5, 0.8] : reach > 0 ? [-0.1, 0.9, -0.25] : [-0.25, 0.15, 1];
  const arm = (side: number, to: readonly number[]): Layer => [
    view.depth([side * 20, to[1]]),
    shape(
      tube([at(side * 15, 0, 16), at(side * 22, 2, 6), at(to[0], to[1], to[2])], [6, 5, 3.4]),
      SPIRIT,
      1,
      faint,
    ),
  ];
  const [depth, right] = arm(-1, hand);
  // The weapon is gone from the second frame of dying, where fall is 0.55.
  const weapon = fall > 0.5 ? '' : wield(view, add(mid, hand), aim, BLADE);

  const face = portrait(view, add(mid, [0, 3, 36 - fall * 6]));
  // The heights in this text are repeated when the skull is outlined below, so both have to be
  // changed together.
  const skull = ball(face, ORIGIN, rings('10 13 13, 0 14.5 14, -8 12 11, -13 7 7'));
  const helmet = ball(face, [0, 0, 3], HELMET);
  const eye = (side: number) => {
    const wide = skull.facing(28 * side);
    if (wide < 0.1) return '';
    const [x, y] = skull.point(28 * side, -2.5);
    const socket = oval([x, y], 4.2 * wide, 4.6, '#16202E');
    // Pain puts out the light and leaves an empty socket.
    return (
      socket +
      (hurt
        ? ''
        : oval([x, y], 2.1 * wide, 2.4, '#7FFFE0') +
          oval([x, y], 6 * wide, 6, glow('#E6FFF8', '#5CE0D0', '#2A7BFF'), 0, 0.7))
    );
  };
  const teeth = line(
    skull.wrap('M-16 -9.5L16 -9.5M-9 -7.6L-9 -11.4M-3 -7.6L-3 -11.4M3 -7.6L3 -11.4M9 -7.6L9 -11.4'),
    '#16202E',
    1.1,
  );
  // The helmet follows the skull and the eyes so that its rim lies over them. The plume is the
  // same curve twice, 5.4 wide in ink and then 3.4 in colour, which leaves an edge of 1 on either
  // side.
  const head = [
    shape(skull.outline([10, 0, -8, -13]), tone('#FFFDF0', '#DDE4D8', '#94A39C')),
    seen ? both(eye) + teeth : '',
    shape(helmet.outline(heights(HELMET)), IRON),
    line(helmet.round(4.6), GOLD, 2.2),
    line(
      bend('M0 0Q-4 -9 4 -15', (x, y) => add(face([0, 0, 17]), [x, y])),
      INK,
      5.4,
    ),
    line(
      bend('M0 0Q-4 -9 4 -15', (x, y) => add(face([0, 0, 17]), [x, y])),
      '#5CE0D0',
      3.4,
    ),
  ].join('');
  const mail = shape(shroud.band(23, 13), IRON, 1) + line(shroud.round(14.2), GOLD, 1.4);
  const sash = shape(shroud.band(-3, -9), '#7A1914', 0.9);
  // The glow at -99 is meant to lie behind everything, and the rags just behind the shroud. Weapon
  // and right arm share one layer, with the arm second, so the hand closes over the shaft in every
  // view.
  return stack([
    [-99, oval(at(0, 0, 0), 42, 50, glow('#DDFFF6', '#5CD0D8', '#2A5BC8'), 0, 0.45 * faint)],
    [-2, shape(hem.join(''), SPIRIT, 0, 0.85 * faint)],
    [0, shape(shroud.outline(heights(SHROUD)), SPIRIT, 1, faint) + mail + sash],
    [depth, weapon + right],
    arm(1, [22, 6, -4]),
    [view.depth([0, 6]) + 12, head],
  ]);
}
