/*
 * Draws a snake with a raised neck, a finned and horned head, and a body winding along the ground.
 * The winding part follows time and the view alone, while neck and head share one function for
 * leaning and falling, so they stay joined. The finished pieces are joined in one of two orders,
 * depending on whether the snake looks away.
 */
import { add, both, d, INK, line, mix, oval, shape, spline, tone, tube } from '../../pen';
import { GOLD } from '../materials';
import type { View } from '../space';
import { type Motion, portrait } from './common';

export function snake(view: View, { t, reach, hurt, fall }: Motion): string {
  const scales = tone('#9FE3F2', '#3C93CF', '#1F4A8C');
  const away = view.cos < -0.3;
  const long = 1 - Math.abs(view.cos) * 0.25;
  const drop = fall * 0.85;
  // Runs from the thin tail tip at k 0 to the foot of the neck at k 1. Seen from the side the
  // winding narrows from 13 to 6, and the last point is 7.5 high, near the neck's first joint at
  // 7.
  const coil = [0, 0.14, 0.28, 0.42, 0.56, 0.7, 0.85, 1].map((k) => {
    const wave = 13 - k * 7 - Math.abs(view.cos) * 3;
    return view([Math.sin(k * 5 + t) * wave, (-48 + 50 * k) * long, 4 + k * 3.5]);
  });
  const tail =
    shape(tube(coil, [1, 3, 5, 6.5, 7.6, 8.4, 8.8, 9]), scales) +
    line(spline(coil.slice(1)), '#D5F5FF', 1.2, 0.6);

  // Height 7 is the pivot: it stays at 7 however far the snake falls, whereas 52 sinks to about
  // 13.8. Lean grows with height, so at reach 1 the joint at 52 moves 15.6 forward and the one at
  // 7 only 2.1.
  const rise = (front: number, up: number) => [
    Math.sin(t + up / 20) * 2,
    front + ((reach * 15 + drop * 26) * up) / 50,
    up * (1 - drop) + 7 * drop,
  ];
  const neck = [rise(2, 7), rise(8, 22), rise(6, 38), rise(10, 52)];
  // The whole part of k picks a neck joint and the fraction goes towards the next: 2.5 is halfway
  // between the last two. With four joints, k must stay below 3.
  const plates = [0, 0.5, 1, 1.5, 2, 2.5].map((k) => {
    const p = mix(neck[Math.floor(k)], neck[Math.floor(k) + 1], k % 1);
    return d`M${view(add(p, [-3.5, 5, 0]))}L${view(add(p, [3.5, 5, 0]))}`;
  });
  const front = neck.map((p) => view(add(p, [0, 4, 0])));
  const belly = shape(tube(front, [4.6, 5.2, 5, 4]), '#E6FBF2', 0) + line(plates.join(''), '#7FC4D8', 0.8);
  const trunk = shape(tube(neck.map(view), [9, 8, 7.4, 7]), scales) + (away ? '' : belly);

  const face = portrait(view, rise(14, 57), 0.35);
  const gape = reach > 0 ? 4 : 0;
  const fin = (s: number) => {
    const p = (...point: number[]) => face([s * point[0], point[1], point[2]]);
    const web = d`M${p(5, -1, 4)}L${p(19, -5, 13)}L${p(16, -4, 4)}L${p(20, -5, -3)}L${p(13, -3, -5)}L${p(6, -1, -8)}Z`;
    const bones = d`M${p(5, -1, 1)}L${p(18, -5, 12)}M${p(5, -1, 0)}L${p(18.5, -5, -2)}`;
    return shape(web, tone('#F2FDFF', '#7FD6EE', '#3A86D8'), 0.9) + line(bones, '#fff', 0.8, 0.8);
  };
  // An eye whose side has turned away from the viewer is left out.
  const eye = (s: number) => {
    if (face.depth([s * 8, 8]) < 0) return '';
    if (hurt)
      return line(d`M${face([s * 8, 8, 7])}L${face([s * 7, 14, 4.5])}L${face([s * 8, 9, 2])}`, INK, 1.3);
    return (
      oval(face([s * 7, 11, 5]), 2.3, 2.7, '#FFE14A', 0.8) + oval(face([s * 7.2, 12, 4.8]), 0.8, 2.2, INK)
    );
  };
  const fork = face([0, 27 + gape, -7]);
  const tongue = d`M${face([0, 18, -4])}L${fork}L${face([-2.5, 30 + gape, -6])}M${fork}L${face([2.5, 30 + gape, -9])}`;
  const jaw = shape(tube([face([0, 2, -3]), face([0, 15, -6 - gape])], [6.5, 3.6]), '#C8506A', 0.9);
  const brow = shape(
    tube([face([0, -1, 2]), face([0, 9, 3]), face([0, 20, gape * 0.3 - 1])], [9, 8.2, 5]),
    scales,
  );
  const horn = shape(
    tube([face([0, 2, 9]), face([0, -4, 15]), face([0, -11, 17])], [3, 2.2, 0.5]),
    GOLD,
    0.8,
  );
  // From behind, the tail is nearest and goes last. From the front it goes first, and the tongue
  // goes before jaw and brow so that they cover its root.
  if (away) return trunk + jaw + brow + both(fin) + horn + tail;
  return tail + trunk + both(fin) + horn + line(tongue, '#D8324A', 1.2) + jaw + brow + both(eye);
}
