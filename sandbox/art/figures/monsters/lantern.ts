/*
 * Draws a floating round lantern with a burning mouth, as SVG text for one moment of its motion. A
 * single moving centre carries the lunge, the bobbing and the fall, and the parts are measured
 * from it, so they travel together. They are built first and stacked by depth at the end.
 */
import { add, both, d, glow, INK, type Layer, line, oval, shape, spline, stack, tone } from '../../pen';
import { GOLD } from '../materials';
import { heights, surface, type View } from '../space';
import { ball, glare, type Motion } from './common';

export function lantern(view: View, { t, pace, reach, hurt, fall }: Motion): string {
  const lit = fall < 0.5;
  const seen = view.cos > -0.3;
  const flat = 1 - fall * 0.4;
  const mid = [0, reach * 14 + pace * 3, 42 - fall * 26 + Math.sin(t) * (2 + pace * 2)];
  const at = (side: number, front: number, up: number) => view(add(mid, [side, front, up * flat]));
  // The radius follows a circle of 24.5, a little more than the largest height, so the ends stay
  // open: 24 up gives about 10.7, just wider than the caps, and 5 up about 25.1. A fall squeezes
  // the heights but leaves the radii.
  const rows = [24, 21, 14, 5, -5, -14, -21, -24].map((up) => {
    const r = 7 + 18.5 * Math.sqrt(1 - (up / 24.5) ** 2);
    return [up * flat, r, r];
  });
  const body = ball(view, mid, rows);
  // Takes heights before squeezing, as its own surface multiplies them by flat; passing squeezed
  // ones would flatten the caps twice.
  const cap = (up: number) => {
    const rim = surface(view, (h) => ({ mid: add(mid, [0, 0, h * flat]), wide: 10, deep: 10 }));
    return shape(rim.outline([up + 2.5, up - 2.5]), GOLD, 1);
  };
  const ribs = [-150, -90, -30, 30, 90, 150]
    .filter((a) => body.facing(a) > 0.05)
    .map((a) => spline(rows.map(([up]) => body.point(a, up))));
  // The mouth's lower edge drops from -18 to -22 during a blow.
  const low = reach > 0 ? -22 : -18;
  const face = [
    both((side) => glare(body, side, { hurt, white: '#FFF1A8', brow: 2 })),
    shape(body.wrap(`M-34 -9Q0 -15 34 -9Q27 ${low} 0 ${low}Q-27 ${low} -34 -9Z`), '#4A0D0C', 1),
    shape(body.wrap('M-25 -10.5L-18 -15.5L-11 -11.8ZM25 -10.5L18 -15.5L11 -11.8Z'), '#FFF8E6', 0),
  ].join('');
  const arm = (s: number): Layer => {
    const hand = d`Q${at(s * 36, 2, 13 + Math.sin(t) * 4)} ${at(s * 38, 6, -1)}Q${at(s * 31, 4, 2)} ${at(s * 23, 2, -8)}`;
    return [view.depth([s * 18, 0]), shape(d`M${at(s * 23, 0, 0)}${hand}Z`, '#E2412A', 1)];
  };
  const [x, y] = at(0, 0, -25);
  const lick = Math.sin(t * 2) * 3;
  const fire = d`M${x - 6} ${y}Q${x - 10} ${y + 9} ${x - 1 + lick} ${y + 18}Q${x + 1} ${y + 12} ${x + 4} ${y + 14}Q${x + 10} ${y + 8} ${x + 6} ${y}Z`;
  const hook = d`M${at(0, 0, 26)}Q${add(at(0, 0, 33), [-3, 0])} ${add(at(0, 0, 37), [4, 0])}`;
  const shine = shape(body.wrap('M-70 13Q-58 18 -40 20Q-54 12 -62 4Z'), '#FFD9B0', 0, 0.6);
  const breath = oval(view(add(mid, [0, 36, -10])), 14, 12, glow('#FFF6C8', '#FFB13A', '#FF6A14'));
  const trunk = [
    cap(-24),
    shape(body.outline(heights(rows)), tone('#FF9A5A', '#E2412A', '#8C1616')),
    line(ribs.join(''), '#7A1210', 1, 0.5),
    shine,
    cap(24),
    seen ? face : '',
  ].join('');
  // The arms take their depth from the view, so turning can bring one before the trunk at 0 and
  // the other behind it.
  return stack([
    [-99, lit ? oval(at(0, 0, 0), 46, 46, glow('#FFF3B0', '#FFB347', '#FF7A1A'), 0, 0.6) : ''],
    [-1, (lit ? shape(fire, tone('#FFF1A8', '#FFA63D', '#D9431E'), 0.9) : '') + line(hook, INK, 2.2)],
    arm(-1),
    arm(1),
    [0, trunk],
    [30, reach > 0 && seen ? breath : ''],
  ]);
}
