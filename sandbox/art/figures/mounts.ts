/** What carries a rider. */
import { add, bend, d, INK, line, merge, mix, oval, type Point, shape, svg, tone, tube } from '../pen';
import { GILT, GOLD, RED, shadow } from './materials';
import { cycle, gallop, type Moment } from './skeleton';
import { ANGLES, camera, FOOT, RAD, type View } from './space';

/** A white beast with antlers and a mane of flames: [behind the rider, before the rider]. */
function beast(view: View, frame: number, running: boolean): [string[], string[]] {
  const coat = tone('#FFFFFF', '#F1EADF', '#BBAD9C');
  const flame = (points: readonly Point[], radii: readonly number[]) =>
    shape(tube(points, radii), tone('#FFD27A', '#F0763A', '#B5301C'));
  // When the mount stands, t and pace are both 0, so the swings of legs, tail and trunk drop out
  // and only rise still follows the frame.
  const t = running ? cycle(frame, 6) : 0;
  const pace = running ? 1 : 0;
  const rise = running ? gallop(frame) : frame * -0.6;
  const pitch = pace * Math.cos(t) * 2;
  // The trunk rocks about front 0: with pitch 2, a point at front 16 gains 2 in height and one at
  // -16 loses 2. Hooves go straight to the view instead, so they stay on the ground while the body
  // bobs.
  const at = (side: number, front: number, up: number) =>
    view([side, front, up + rise + (front / 16) * pitch]);

  const limb = (side: number, front: number, phase: number) => {
    // The sine lifts the hoof, from 3 up to 13, just in the half of the cycle where the cosine
    // carries it forward; in the other half it slides back at height 3.
    const hoof = [
      side * 5.5,
      front + pace * Math.cos(t + phase) * 15,
      3 + pace * Math.max(0, -Math.sin(t + phase)) * 10,
    ];
    const top = [side * 5, front, 29 + rise];
    // The joint lies 55 percent of the way down, pushed back on hind legs and forward on front
    // ones. It follows the hoof up: a hoof at 3 adds 0.05 to its height, one at 13 adds 3.55.
    const bent = add(mix(top, hoof, 0.55), [0, front < 0 ? -3.5 : 2, hoof[2] * 0.35 - 1]);
    const foot = tube([view(add(hoof, [0, -0.6, 0.6])), view(add(hoof, [0, 1.5, -1.2]))], [2.7, 2.9]);
    const draw = (fill: string) =>
      shape(tube([top, bent, hoof].map(view), [7, 4.2, 3]), fill) + shape(foot, GOLD, 0.9);
    return { depth: view.depth(top), draw };
  };
  const legs = [limb(-1, -17, 0.6), limb(1, -17, 0), limb(-1, 16, 3.4), limb(1, 16, 2.8)];
  // Greater depth is nearer, so after sorting the first two legs are the far ones. Depth is taken
  // at the hip, which keeps a swinging hoof from changing the order, and the fill is chosen only
  // afterwards.
  legs.sort((a, b) => a.depth - b.depth);
  const far = legs.slice(0, 2).map((l) => l.draw(tone('#D9D0C2', '#A89B8A')));
  const near = legs.slice(2).map((l) => l.draw(coat));

  const barrel = tube([at(0, -17, 33), at(0, 0, 31.5), at(0, 17, 33)], [11.5, 10.8, 11.5]);
  const neck = tube([at(0, 17, 36), at(0, 25, 49), at(0, 30, 61)], [9.5, 7, 6]);
  const face = tube([at(0, 29, 61), at(0, 37, 58), at(0, 45, 52)], [6.8, 5.6, 4.2]);
  const mane = flame([at(0, 27, 71), at(0, 20, 63 + pitch), at(0, 13, 52), at(0, 9, 43)], [1.5, 5, 5.6, 2.5]);
  // Running gives -10 to -6, which pushes the tail back and up; standing gives 0. Seen nearly end
  // on, the effect shrinks to 0.3 of that.
  const blown = (Math.sin(t) * 2 - pace * 8) * (Math.abs(view.cos) > 0.9 ? 0.3 : 1);
  const tail = flame(
    [
      at(0, -25, 37),
      at(0, -33 + blown * 0.4, 37 - blown * 0.4),
      at(0, -38 + blown, 25 - blown),
      at(0, -36 + blown * 1.6, 12 - blown * 1.4),
    ],
    [3, 6, 6.5, 1],
  );
  const eyes = [-1, 1]
    .filter((side) => view.depth([side, 0.35]) > -0.5)
    .map((side) => {
      const [x, y] = at(side * 4.8, 34.5, 61);
      const nostril = oval(at(side * 2.4, 47.5, 53), 0.8, 0.9, '#8A6A58');
      return oval([x, y], 1.7, 2.4, INK) + oval([x - 0.5, y - 0.9], 0.7, 0.8, '#fff') + nostril;
    });
  const antlers = [-1, 1].map((s) => {
    const branch = d`M${at(s * 4, 23.5, 72)}L${at(s * 8, 26, 76)}`;
    const path = d`M${at(s * 2.5, 27, 66)}Q${at(s * 4, 23, 71)} ${at(s * 6.5, 21, 79)}${branch}`;
    return line(path, INK, 3.6) + line(path, GILT, 2);
  });
  const details = [oval(at(0, 46, 52), 4.4, 3.8, '#E9C7B4', 0, 0.7), ...antlers, ...eyes];
  // The small negative limit keeps both flaps when the sides are edge on, as from the front, and
  // drops the far one in a side view.
  const saddles = [1, -1]
    .filter((s) => view.depth([s, 0]) > -0.1)
    .map((s) => {
      const flap = [
        at(s * 7, -9, 43),
        at(s * 7, 8, 43),
        at(s * 12, 8, 36),
        at(s * 12.5, 9, 24),
        at(s * 12.5, -10, 24),
      ];
      // The name d is skipped because it is the path tag used on the next line.
      const [a, b, c, e, f] = flap;
      const cloth = d`M${a}L${b}Q${c} ${e}L${f}Q${at(s * 12, -9, 36)} ${a}Z`;
      return shape(cloth, RED, 0.9) + line(d`M${at(s * 12.3, 8, 25.8)}L${at(s * 12.3, -9, 25.8)}`, GILT, 1.3);
    });

  const trunk = shape(barrel, coat);
  // From behind, the mane covers the neck and the eyes, antlers and muzzle are left out.
  const fore =
    view.cos > -0.5 ? [mane, merge([neck, face], coat), ...details] : [merge([neck, face], coat), mane];
  // seen from the front or from behind, the near end of the trunk hides the rider's lap
  const end = (front: number) => shape(tube([at(0, front, 33), at(0, front * 1.1, 32)], [11.5, 11.5]), coat);
  // Each list is painted in order, later strings over earlier ones, and the rider goes between the
  // two lists. Whatever is nearest the viewer must therefore come last.
  if (view.cos > 0.9)
    return [
      [tail, ...far, trunk, ...saddles],
      [...near, end(17), ...fore],
    ];
  if (view.cos < -0.9)
    return [
      [...fore, ...far, trunk, ...saddles],
      [...near, end(-17), tail],
    ];
  if (view.cos > 0.5) return [[tail, ...far, trunk, ...near, ...saddles], fore];
  if (view.cos < -0.5) return [[...fore, ...far, trunk, ...near, ...saddles], [tail]];
  // From the side nothing covers the rider, and trunk, neck and face merge into one outline.
  return [[tail, ...far, mane, merge([barrel, neck, face], coat), ...details, ...near, ...saddles], []];
}

/** A cloud that carries its rider: [behind the rider, before the rider]. */
function cloud(view: View, frame: number, running: boolean): [string[], string[]] {
  const mist = tone('#FFFFFF', '#FFF1D2', '#E8B98A');
  const t = cycle(frame, running ? 6 : 2);
  // This is a screen height, which grows downwards, so the rise is subtracted.
  const y = FOOT[1] - 29 - (running ? gallop(frame) : frame * -0.6);
  const puff = (px: number, py: number, size: number, phase: number) => {
    const r = size + Math.sin(t + phase) * 0.8;
    // Two half arcs are needed, since a single SVG arc that ends where it starts draws nothing.
    return d`M${px - r} ${py}A${r} ${r * 0.86} 0 1 0 ${px + r} ${py}A${r} ${r * 0.86} 0 1 0 ${px - r} ${py}Z`;
  };
  const ring = (angles: readonly number[]) =>
    angles.map((a: number) => {
      // Angles from 0 to 180 have a positive sine and fall lower on the screen, so they form the
      // bank before the rider; 200 to 340 form the one behind.
      const [px, py] = [FOOT[0] + Math.cos(a * RAD) * 27, y + Math.sin(a * RAD) * 9];
      return puff(px, py, a % 180 ? 12.5 : 10, a / 40);
    });
  const wake = (back: number, size: number) =>
    puff(FOOT[0] - back * (running ? 1.15 : 1), y + 8 - back / 11, size, back);
  const trail = view.sin > 0.5 ? [wake(34, 8.5), wake(42, 6.6), wake(49, 4.4)] : [];
  const curl = (x: number, low: number, s: number) =>
    bend('M0 0C7 0 8 -8 2 -8C-2 -8 -2 -3 1.5 -3.5', (cx, cy) => [x + cx * s, low + cy]);
  const curls = curl(101, y + 9, 1) + curl(139, y + 9, -1) + curl(117, y + 13, 1);
  return [
    [merge([...trail, ...ring([200, 235, 270, 305, 340])], mist)],
    [merge(ring([0, 35, 70, 110, 145, 180]), mist), line(curls, '#D9903F', 1.1, 0.8)],
  ];
}

export const MOUNTS = { beast, cloud };

/** One frame of a mount: the part behind its rider, with the shadow, or the part before the rider. */
export function mount(kind: keyof typeof MOUNTS, front: boolean, { action, frame, dir }: Moment): string {
  // Both halves are worked out on each call and one is kept, so the two calls for a picture need
  // the same moment to fit together.
  const [behind, before] = MOUNTS[kind](camera(ANGLES[dir]), frame, action === 'rideRun');
  return svg(front ? before.join('') : shadow(kind === 'cloud' ? 26 : 30) + behind.join(''));
}
