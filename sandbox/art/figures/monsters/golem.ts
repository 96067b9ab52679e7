/*
 * Builds a stone giant from hewn blocks, each projected, shaded and outlined by one function. The
 * painter works out a middle for every block from breath, stride, blow and fall, and gives it a
 * depth together with its picture. Rune and face are wrapped on invisible round surfaces laid
 * around the chest and head blocks, so they turn with them. In death the blocks sink separately,
 * each to a resting height of its own.
 */
import { add, both, d, flip, glow, INK, type Layer, line, oval, type Point, shape, stack } from '../../pen';
import { GOLD } from '../materials';
import { surface, type View } from '../space';
import { type Motion, ORIGIN, portrait } from './common';

const ROCK = ['#C3C8BA', '#969E90', '#727A70', '#515955'];
const MOSS = '#8DB05A';
/** Corners of a block with cut edges, around its upright axis. */
const EIGHT = [
  [-0.55, 1],
  [0.55, 1],
  [1, 0.55],
  [1, -0.55],
  [0.55, -1],
  [-0.55, -1],
  [-1, -0.55],
  [-1, 0.55],
];
/** A hewn block: the faces that the viewer sees; `taper` narrows its lower end. */
function block(
  view: View,
  [side, front, up]: Point,
  [wide, deep, high]: Point,
  taper: number,
  top = ROCK[0],
): string {
  // The sizes are half sizes, counted from the middle. The taper acts on the lower end alone, and
  // a value above 1, as for legs and fists, makes it broader.
  const corner = ([s, f]: Point, end: number) => {
    const k = end < 0 ? taper : 1;
    return view([side + s * wide * k, front + f * deep * k, up + end * high]);
  };
  const faces = EIGHT.map((a, i) => {
    const b = EIGHT[(i + 1) % 8];
    // The sum of two neighbouring corners points outwards through the face between them: the first
    // two give 0, 2, straight ahead.
    const normal = add(a, b);
    // With cos 1 and sin 0 the front face gives 0 and the third shade, its right neighbour 1.55
    // and the darkest, its left neighbour -1.55 and the second.
    const right = normal[0] * view.cos + normal[1] * view.sin; // the light comes from the left
    const path = d`M${corner(a, 1)}L${corner(b, 1)}L${corner(b, -1)}L${corner(a, -1)}Z`;
    return { seen: view.depth(normal) > 0.05, path, fill: ROCK[right > 1 ? 3 : right > -0.3 ? 2 : 1] };
  }).filter((face) => face.seen);
  faces.push({ seen: true, path: `M${EIGHT.map((c) => d`${corner(c, 1)}`).join('L')}Z`, fill: top });
  // All faces are first painted together with a thick ink edge, then once more without one. The
  // second pass covers the inner lines, and only the outline of the whole block remains.
  return (
    shape(faces.map((f) => f.path).join(''), INK, 2.6) + faces.map((f) => shape(f.path, f.fill, 0)).join('')
  );
}

export function golem(view: View, { t, pace, reach, hurt, fall }: Motion): string {
  const breath = Math.sin(t) * (pace ? 1.5 : 0.8);
  const raise = Math.max(0, -reach);
  const slam = Math.max(0, reach);
  // in falling, every block drops to the ground and rolls outwards
  const at = (side: number, front: number, up: number, ground: number) => [
    side * (1 + fall * 0.35),
    front * (1 + fall) + (reach * 7 * up) / 60,
    up + (ground - up) * fall ** 1.5,
  ];
  // Height adds a little to the depth, so that of two blocks equally near the upper one is painted
  // later.
  const part = (mid: Point, size: Point, taper: number, top?: string): Layer => [
    view.depth(mid) + mid[2] * 0.12,
    block(view, mid, size, taper, top),
  ];
  const stride = (phase: number) => pace * Math.cos(t + phase) * 8;
  const leg = (side: number, phase: number) =>
    part(
      at(side * 13, stride(phase), 12 + pace * Math.max(0, -Math.sin(t + phase)) * 6, 12),
      [9, 10, 12],
      1.12,
    );
  const arm = (side: number, phase: number): Layer[] => {
    // An arm swings against the leg on its own side.
    const swung = -stride(phase);
    const shoulder = at(
      side * (33 - slam * 4),
      swung * 0.4 + slam * 11,
      62 + breath + raise * 8 - slam * 8,
      9,
    );
    // Drawing back lifts the fist from 33 to 75; the blow brings it down to 25 and 21 further
    // forward.
    const fist = at(
      side * (37 - raise * 6 - slam * 14),
      swung + 3 + slam * 21,
      33 + breath + raise * 42 - slam * 8,
      12,
    );
    return [part(shoulder, [9.5, 10, 11], 0.85, MOSS), part(fist, [10.5, 11, 14], 1.1)];
  };

  const light = hurt ? '#B9FFF0' : '#7FFFE0';
  const chest = at(0, 0, 52 + breath, 16);
  const plate = surface(view, (up) => ({ mid: add(chest, [0, 0, up]), wide: 25, deep: 17 }));
  // The rune narrows as the chest turns away, and goes out in the last two frames of dying.
  const shown = fall < 0.9 ? Math.max(0, plate.facing(0)) : 0;
  const rune =
    oval(plate.point(0, 3), 15 * shown, 14, glow('#DDF6FF', '#5CB8FF', '#2A7BFF'), 0, 0.6) +
    (shown > 0.1 ? line(plate.wrap('M9 12C-9 14 -10 3 0 3C10 3 9 -8 -9 -6'), light, 2.6) : '');
  // In falling the half height shrinks from 22 to 16, the resting height of the chest, so the
  // block ends exactly on the ground.
  const [depth, trunk] = part(chest, [26, 17, 22 - fall * 6], 0.72);

  const skull = at(0, 5, 86 + breath, 11);
  const looks = portrait(view, skull, 0.4);
  // Width and depth equal those of the head block below; change them together, or the eyes leave
  // the stone.
  const face = surface(looks, (up) => ({ mid: [0, 0, up], wide: 14, deep: 13 }));
  const horn = (s: number) => {
    const [a, b, c, e] = [
      [9, 0, 9],
      [14, 2, 4],
      [24, 0, 10],
      [24, -2, 24],
    ].map(([side, f, u]) => looks([s * side, f, u]));
    return shape(d`M${a}L${b}Q${c} ${e}Q${looks([s * 17, -1, 14])} ${a}Z`, GOLD, 1);
  };
  const eye = (side: number) =>
    fall < 0.6 ? shape(face.wrap(flip('M12 -2L44 2L42 -4L16 -6Z', side)), light, 0.8) : '';
  const lines = line(face.wrap('M-50 3.5L-12 0M12 0L50 3.5M-24 -8.5L24 -8.5'), '#2F3835', 1.9);
  const head = both(horn) + block(looks, ORIGIN, [14, 13, 11], 0.9, MOSS) + lines + both(eye);

  const puffs = [
    [0, 0, 9],
    [8, 3, 6],
    [-8, 2, 6.5],
    [2, -7, 6],
  ];
  const dust = (side: number) =>
    puffs
      .map(([x, y, r]) =>
        oval(add(view([side * 24, 40, 3]), [x + side * 4, y]), r, r * 0.8, '#D9CBA8', 0, 0.9),
      )
      .join('');
  // The dust lies 40 before the golem, so it is put in front of all blocks when he faces the
  // viewer and behind them when he faces away.
  return stack([
    [view.cos > 0 ? 99 : -99, reach === 1 ? both(dust) : ''],
    leg(-1, 0),
    leg(1, Math.PI),
    ...arm(-1, 0),
    ...arm(1, Math.PI),
    [depth, trunk + rune],
    [view.depth(skull) + 14, head],
  ]);
}
