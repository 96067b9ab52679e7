/** What is rare: it covers a page for half a second. */
import { d, INK, line, oval, type Point, shape, tone } from '../../pen';
import { hump, light, many, out, ring, span, star } from '../light';
import { EMBER, fading, GOLD, WARM } from './common';

/** A phoenix around a point; `open` says how far its wings are spread, from 0 to 1. */
export function phoenix(root: Point, open: number): string {
  // `side` is -1 or 1 and turns only the horizontal offsets, so both wings come from the same
  // numbers.
  const wing = (side: number) =>
    many(9, (i) => {
      const k = 8 - i; // the lowest feather lies at the back
      // Angle in radians, positive downwards. Spread, the feathers fan from 0.62 for k = 0 to
      // -0.62 for k = 8; closed, they bunch between -0.13 and -0.69.
      const a = 0.62 - k * 0.155 * (0.45 + 0.55 * open) - (1 - open) * 0.75;
      // Feathers grow by 15.5 from one to the next, except that the last is cut by 12, to 208. A
      // closed wing has 0.4 of each length.
      const long = (96 + k * 15.5 - (k === 8 ? 12 : 0)) * (0.4 + 0.6 * open);
      const base = [16 + k * 2.4, -k * 3.4];
      // Turns a point given along (`r`) and across (`w`) the feather into page coordinates. The
      // term with r squared lifts the tip far more than the root: about 48 at r = 208 on an open
      // wing, nothing on a closed one.
      const p = (r: number, w: number): Point => [
        root[0] + side * (base[0] + Math.cos(a) * r - Math.sin(a) * w),
        root[1] + base[1] + Math.sin(a) * r + Math.cos(a) * w - 0.0011 * r * r * open,
      ];
      const vane = d`M${p(0, -5)}Q${p(long * 0.6, -13)} ${p(long, 0)}Q${p(long * 0.62, 12)} ${p(0, 6)}Z`;
      return (
        shape(vane, k % 2 ? EMBER : GOLD, 1.5) +
        line(d`M${p(8, 0)}Q${p(long * 0.5, -1)} ${p(long * 0.86, 0)}`, '#FFF6C8', 1.2, 0.8)
      );
    }) +
    many(5, (i) => {
      // Small feathers over the roots of the long ones, so they must be drawn after them.
      const p = [root[0] + side * (18 + i * 13 * open), root[1] - 8 - i * 9 * open + i * i * 0.9];
      return oval(p, 11 - i, 8 - i * 0.6, tone('#FFF6C8', '#FFB13A', '#E0501E'), 1.3);
    });
  // Five tail feathers, the middle one the longest: its end hangs 144 below the root when open,
  // the outer two 114. Closed, all end at 62.
  const plume = (i: number) => {
    const sway = (i - 2) * (20 + 12 * open);
    const end = [root[0] + sway * 1.5, root[1] + 62 + (82 - Math.abs(i - 2) * 15) * open];
    const bow = [root[0] + sway * 0.4, root[1] + 70];
    return (
      shape(
        d`M${[root[0] - 5, root[1] + 26]}Q${[bow[0] - 15, bow[1]]} ${end}Q${[bow[0] + 15, bow[1]]} ${[root[0] + 5, root[1] + 26]}Z`,
        i % 2 ? EMBER : GOLD,
        1.4,
      ) +
      oval(end, 8, 10, tone('#FFF6C8', '#FFB13A', '#E0501E'), 1.3) +
      oval(end, 3.4, 4.6, '#2FA08A', 0.8)
    );
  };
  // Body and head do not depend on `open`; they only follow the root.
  const at = (x: number, y: number): Point => [root[0] + x, root[1] + y];
  const body = [
    shape(
      d`M${at(-13, 34)}Q${at(-24, 4)} ${at(-8, -24)}Q${at(-10, -46)} ${at(2, -52)}Q${at(16, -50)} ${at(11, -24)}Q${at(24, 4)} ${at(13, 34)}Q${at(0, 46)} ${at(-13, 34)}Z`,
      tone('#FFF6C8', '#FF9A3A', '#C22A1A'),
      1.6,
    ),
    shape(d`M${at(12, -46)}L${at(27, -40)}L${at(12, -37)}Z`, '#FFE48A', 1.2),
    oval(at(6, -43), 2, 2.2, INK),
    many(3, (i) =>
      shape(
        d`M${at(-2 + i * 2, -51)}Q${at(-14 + i * 5, -62)} ${at(-15 + i * 10, -77 + i * 2)}Q${at(-4 + i * 6, -66)} ${at(3 + i * 2, -52)}Z`,
        i === 1 ? GOLD : EMBER,
        1.1,
      ),
    ),
  ].join('');
  // The tail goes from the outer feathers to the middle one, which ends on top. The body comes
  // last and hides where wings and tail begin.
  return [0, 4, 1, 3, 2].map(plume).join('') + wing(-1) + wing(1) + body;
}

/** 480 x 310, middle at [240, 150]. A phoenix opens its wings over the whole page. */
export function greatSuccess(t: number): string {
  // The wings are fully open at t = 0.36, and the fading starts only at 0.66, so the spread bird
  // is seen in between.
  const open = out(span(t, 0, 0.36));
  const fade = 1 - span(t, 0.66, 1);
  const lift = -10 * span(t, 0.3, 1);
  // The white flash lies over the bird and is gone by t = 0.25, which covers the moment when the
  // wings are still small. `fading` leaves the bird out altogether once its opacity is 0.02 or
  // less. The stars come last and stay above everything.
  return [
    light([240, 130 + lift], 236 * open, 150 * open, WARM, 0.75 * fade),
    ring([240, 128 + lift], 96 * open, 96 * open, '#FFF3C4', 5, 0.85 * fade),
    fading(phoenix([240, 150 + lift], open), fade),
    light([240, 130], 150, 110, ['#FFFFFF', '#FFF3C4', '#FFD35A'], 0.9 * (1 - span(t, 0, 0.25))),
    many(18, (i, a, b) =>
      star([30 + a * 420, 270 - out(t) * (90 + b * 130)], 10 * hump(span(t, 0.2, 1)), {
        fill: i % 3 ? '#FFE48A' : '#FFFFFF',
      }),
    ),
  ].join('');
}
