/** Prize wheels of eight and of ten sectors. Sector i has its middle at (i + .5) x 360 / n degrees; `lit` lies over the first. */
import { centred, golden, group, lightOf } from '../gilt';
import { d, glow, line, oval, type Point, shape, tone } from '../pen';
import type { SheetSource } from '../svg';

const GOLD = tone('#FFF9D0', '#F6BE46', '#A5611B');
const RED = tone('#F0603C', '#B4281C', '#5E0E10');
const polar = (angle: number, r: number): Point => [Math.sin(angle) * r, -Math.cos(angle) * r];
const circle = (r: number, fill: string, width = 0) => oval([0, 0], r, r, fill, width);

const PANES = [
  tone('#F4694A', '#C23624', '#7A1614'),
  tone('#FFE9A8', '#F2BE5A', '#C07A24'),
  tone('#5AB0D8', '#2A74A8', '#123F6C'),
  tone('#FFF6DC', '#F0D8A0', '#C8A060'),
];
const pane = (n: number, r: number, inner: number) => {
  const a = Math.PI / n;
  return d`M${polar(-a, inner)}L${polar(-a, r)}A${r} ${r} 0 0 1 ${polar(a, r)}L${polar(a, inner)}A${inner} ${inner} 0 0 0 ${polar(-a, inner)}Z`;
};
/** The first sector lies right of the top. Cells of 62 stand on a radius of 140. */
const wheel = (n: number) => {
  const sectors = Array.from({ length: n }, (_, i) =>
    group(
      shape(pane(n, 186, 50), PANES[i % 4]!, 1.6) +
        line(d`M${polar(-Math.PI / n, 50)}L${polar(-Math.PI / n, 186)}`, '#FFE9B4', 2),
      0,
      0,
      1,
      ((i + 0.5) * 360) / n,
    ),
  );
  const lamps = Array.from({ length: n * 2 }, (_, i) => {
    const [x = 0, y = 0] = polar((i / (n * 2)) * 2 * Math.PI, 199);
    return (
      lightOf(x, y, 10, ['#FFFFFF', '#FFE48A', '#FF9A1E']) +
      oval([x, y], 4.6, 4.6, i % 2 ? '#FFFBE0' : '#FFC24A', 1)
    );
  });
  const clouds = [45, 135, 225, 315].map(
    (a) =>
      `<g transform="rotate(${a}) translate(0 -208)">${shape('M-40 12C-46 -6 -30 -16 -20 -8C-20 -28 20 -28 20 -8C30 -16 46 -6 40 12Z', GOLD, 2)}${line('M-32 6C-38 -4 -26 -8 -25 -1M32 6C38 -4 26 -8 25 -1M-10 0C-14 -16 14 -16 10 0C8 6 0 4 2 -2', '#8A4A10', 2)}</g>`,
  );
  return [
    circle(216, GOLD, 2.4),
    circle(209, RED, 1.4),
    circle(190, GOLD, 1.6),
    ...clouds,
    ...sectors,
    ...lamps,
  ].join('');
};
/** Lies on the sector that the pointer passes. */
const lit = (n: number) =>
  group(
    shape(pane(n, 186, 50), '#FFD35A', 0, 0.5) +
      shape(pane(n, 186, 50), glow('#FFFFFF', '#FFFFFF', '#FFF6C2'), 0, 0.9) +
      line(pane(n, 184, 52), '#FFFFFF', 5) +
      line(pane(n, 184, 52), '#FFC24A', 2),
    0,
    0,
    1,
    180 / n,
  );
/** Turns around the middle; its button lies still. */
const pointer =
  shape('M-20 -44C-12 -66 -8 -84 0 -112C8 -84 12 -66 20 -44Z', GOLD, 2.2) +
  shape('M-11 -50C-7 -66 -4 -80 0 -98V-50Z', '#FFFDF0', 0, 0.75) +
  circle(56, GOLD, 2.2);
const hub = circle(47, RED, 1.8) + oval([0, -20], 32, 17, '#FFFFFF', 0, 0.16) + golden('抽', 0, 0, 50);

export default {
  step: 2,
  pictures: {
    'wheel-8': [460, 460, null, centred(wheel(8))],
    'wheel-10': [460, 460, null, centred(wheel(10))],
    'lit-8': [460, 460, null, centred(lit(8))],
    'lit-10': [460, 460, null, centred(lit(10))],
    // Turns around its middle; the hub lies still above it.
    pointer: [124, 228, null, centred(pointer)],
    hub: [104, 104, null, centred(hub)],
  },
} satisfies SheetSource;
