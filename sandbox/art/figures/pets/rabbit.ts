/** The moon's rabbit, which hops. */

import { add, both, d, INK, type Layer, line, oval, shape, stack, tone, tube } from '../../pen';
import { shadow } from '../materials';
import { ball, type Motion, ORIGIN, portrait } from '../monsters/common';
import { heights, rings, type View } from '../space';
import { bead, bell, blush } from './common';

const FUR = tone('#FFFFFF', '#F6F0F2', '#C4B8CC');
const RABBIT = rings('11 2 2, 9 7 7, 3 11.4 10.6, -3 12 10.6, -8 8.6 8, -10 4 4');
export function rabbit(view: View, { t, pace }: Motion): string {
  const away = view.cos < -0.3;
  // A negative sine counts as 0, so half of the cycle is spent on the ground. Pace switches the
  // hop on but does not scale it.
  const hop = pace ? Math.max(0, Math.sin(t)) * 9 : 0;
  const tip = pace * Math.cos(t) * 3;
  // Tilts the body about its middle: at t = 0 and pace 1 a point 12 in front rises by 3 and one 8
  // behind sinks by 2. Half a cycle later it is the reverse.
  const at = (s: number, f: number, u: number) => view([s, f, u + hop + (f / 12) * tip]);
  const foot = (s: number, f: number, reach: number): Layer => [
    view.depth([s, f]),
    shape(tube([at(s, f, 3), at(s, f + reach, 2.4 - hop * 0.2)], [3.4, 3]), FUR, 1),
  ];
  const body = tube([at(0, -9, 11), at(0, 5, 11)], [11, 8.4]);
  // The head does not go through at, so hop and tip are added here; 0.7 is close to the 9 / 12
  // that at would give. Without pace it breathes by 0.6 instead.
  const face = portrait(view, [0, 9, 25 + hop + tip * 0.7 + (pace ? 0 : Math.sin(t) * 0.6)], 0.2);
  const head = ball(face, ORIGIN, RABBIT);
  const ear = (s: number) => {
    // At the top of a hop with pace 1 this is -9.3, which lays the ear tips back; the middle joint
    // takes half. At rest a twitch of 1.2 remains.
    const fold = pace * -hop * 0.9 - Math.sin(t) * 1.2;
    const bone = [
      [s * 5, -1, 7],
      [s * 8, -4 + fold * 0.5, 18],
      [s * 9, -6 + fold, 30],
    ].map(face);
    return (
      shape(tube(bone, [3.2, 4.6, 1.8]), FUR) +
      (away
        ? ''
        : shape(
            tube(
              bone.map((p) => add(p, [0, 0.8])),
              [1.3, 2.3, 0.5],
            ),
            '#F7A8B8',
            0,
          ))
    );
  };
  const looks = away
    ? ''
    : shape(head.wrap('M-7 0L7 0L0 -3Z'), '#E8708A', 0.6) +
      line(head.wrap('M0 -3L0 -5M-9 -5Q-4 -7 0 -5Q4 -7 9 -5'), INK, 0.9) +
      both((s) => bead(head, s, 1.6) + blush(head, s, -3, '#F7A8B8'));
  const collar = line(d`M${at(-6.5, 7, 15)}Q${at(0, 14, 12.5)} ${at(6.5, 7, 15)}`, '#2F9C7C', 2.6);
  return (
    shadow(15) +
    stack([
      foot(-5.5, -8, 7),
      foot(5.5, -8, 7),
      foot(-4, 7, 3),
      foot(4, 7, 3),
      [view.depth([0, -18]), oval(at(0, -20, 14), 4.8, 4.8, FUR, 1)],
      [0, shape(body, FUR) + (away ? '' : collar + bell(at(0, 13, 12)))],
      [view.depth([0, 14]) + 4, both(ear) + shape(head.outline(heights(RABBIT)), FUR) + looks],
    ])
  );
}
