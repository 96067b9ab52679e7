/** Small loops and marks: rings under actors, cells. */
import { bend, type Layer, oval, round, stack, tone } from '../pen';
import { flat, hump, light, many, out, polar, polygon, ring, span, star, TURN } from './light';

/** Stars that circle over a head. */
export function stun(t: number): string {
  // Each star moves a quarter turn per loop, into the place of the next, so the loop closes
  // without a jump. The sine of the angle is both the depth given to stack and part of the size:
  // 10.5 in front, 6.5 at the back.
  const stars = [0, 1, 2, 3].map((i): Layer => {
    const a = ((t + i) / 4) * TURN;
    const gold = tone('#FFFBD0', '#FFD23A', '#F08A1E');
    const size = 8.5 + Math.sin(a) * 2;
    return [
      Math.sin(a),
      star(polar([48, 32], a, 32, 0.32), size, { points: 5, thin: 0.48, turn: a, fill: gold }),
    ];
  });
  return ring([48, 32], 32, 10, '#FFE9A8', 1.6, 0.55) + stack(stars);
}

/** The ring under a chosen actor. */
export const target = (strong: string, soft: string) => (t: number) => {
  // A dash and its gap make 38.2, and the offset moves by just that in one loop, so the end meets
  // the start. The ellipse is about 306 long, which eight such steps fill almost exactly; other
  // radii need other dash lengths.
  const dashes = (width: number, opacity: number) =>
    `<ellipse cx="80" cy="36" rx="68" ry="24" fill="none" stroke="${strong}" stroke-width="${width}" stroke-dasharray="28.6 9.6" stroke-dashoffset="${round(-38.2 * t)}" stroke-opacity="${opacity}"/>`;
  const push = Math.sin(t * TURN) * 2.5;
  // The signs mirror one arrowhead into four corners. The push comes off before the sign is
  // applied, so all four close in together: at t = 0.25 the point 44, 16 lands at 121.5, 21
  // instead of 124, 20.
  const arrow = (sx: number, sy: number) =>
    bend('M44 16L35 15L38 22Z', (x, y) => [80 + (x - push) * sx, 36 + (y - push * 0.4) * -sy]);
  const arrows = arrow(1, 1) + arrow(-1, 1) + arrow(1, -1) + arrow(-1, -1);
  return oval([80, 36], 68, 24, strong, 0, 0.16) + dashes(6, 0.35) + dashes(3, 1) + flat(arrows, soft);
};

/** The circle around a flag: whoever stays in it takes the flag. */
export const circle = (strong: string, soft: string) => (t: number) => {
  const [x, y] = [150, 105];
  const rim = (rx: number, width: number, opacity: number, more = '') =>
    `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${round(rx * 0.69)}" fill="none" stroke="${strong}" stroke-width="${width}" stroke-opacity="${opacity}"${more}/>`;
  const runs = ` stroke-dasharray="46 18" stroke-dashoffset="${round(-64 * t)}"`;
  const spark = (i: number) => {
    const at = polar([x, y], ((i + t) / 6) * TURN, 132, 0.69);
    return star(at, 7, { points: 4, thin: 0.3, fill: soft });
  };
  return (
    oval([x, y], 138, 95, strong, 0, 0.13) +
    rim(140, 6, 0.25) +
    rim(140, 2, 0.9) +
    rim(122, 3, 0.6, runs) +
    many(6, spark)
  );
};

/** Ground on which a blow will fall: it does when the light has filled it. */
export function threat(t: number): string {
  const area = (part: number, colour: string, opacity: number, edge = 0) => {
    const [wide, high] = [136 * part, 92 * part];
    const place = `x="${round(70 - wide / 2)}" y="${round(48 - high / 2)}" width="${round(wide)}" height="${round(high)}" rx="${round(10 * part)}"`;
    const paint = edge
      ? `fill="none" stroke="${colour}" stroke-width="${edge}" stroke-opacity="${opacity}"`
      : `fill="${colour}" fill-opacity="${opacity}"`;
    return `<rect ${place} ${paint}/>`;
  };
  // Starts at 8 percent so that something shows at once, and meets the outer outline just at t =
  // 1. Halfway it is 0.54, an area of 73.4 by 49.7.
  const full = 0.08 + 0.92 * t;
  return (
    area(1, '#C81E0A', 0.22) +
    area(full, '#FF5A1E', 0.3 + 0.2 * t) +
    area(full, '#FFE08A', 0.9, 1.2) +
    area(1, '#FF3A1E', 0.95, 1.6)
  );
}

/**
 * The inset is both left and top, so the frame is centred on 48, 48 only while twice the inset
 * plus the size makes 96.
 */
const frameOf = (inset: number, size: number, colour: string, width: number, opacity: number, more = '') =>
  `<rect x="${round(inset)}" y="${round(inset)}" width="${round(size)}" height="${round(size)}" rx="6" fill="none" stroke="${colour}" stroke-width="${round(width)}" stroke-opacity="${round(opacity)}"${more}/>`;

/** Light that runs around a cell of 64 points in the middle of the canvas. */
export function cellGlow(t: number): string {
  // Four straight sides of 52 and one full circle of radius 6 in the corners: 208 + 37.7 = 245.7.
  // Another size or corner radius needs another number here.
  const half = 245.7 / 2; // of the way around the cell: two lights run after each other
  const run = (long: number, width: number, colour: string, opacity: number) => {
    // Dash and gap fill one half, so each light ends the loop where the other began. Starting the
    // offset at long puts the front ends of all four strokes at one spot, and the longer, dimmer
    // ones trail behind.
    const dash = `stroke-dasharray="${long} ${round(half - long)}" stroke-dashoffset="${round(long - half * t)}"`;
    return frameOf(16, 64, colour, width, opacity, ` stroke-linecap="round" ${dash}`);
  };
  const pulse = 0.5 + Math.sin(t * TURN) * 0.18;
  return [
    frameOf(15, 66, '#FFB13A', 7, pulse * 0.45) + frameOf(16, 64, '#FFD98A', 2, pulse + 0.2),
    run(64, 7, '#FF9A1E', 0.35) +
      run(46, 5, '#FFC94A', 0.6) +
      run(26, 3.4, '#FFF3C4', 0.95) +
      run(9, 4, '#FFFFFF', 1),
  ].join('');
}

/** The flash of a cell of 58 points whose cooldown has ended. */
export function ready(t: number): string {
  const x = -30 + span(t, 0, 0.8) * 130;
  // Keeps the slanted sheen within the cell. At the start all four corners fall on the left edge,
  // so it has no width yet.
  const inside = (px: number, py: number) => [Math.max(19, Math.min(77, px)), py];
  const sheen = polygon([inside(x, 19), inside(x + 22, 19), inside(x - 6, 77), inside(x - 28, 77)]);
  const corner = (i: number) =>
    star([i % 2 ? 77 : 19, i > 1 ? 77 : 19], 15 * hump(span(t, i * 0.06, 0.7 + i * 0.06)));
  return [
    flat('M19 19H77V77H19Z', '#FFFFFF', 0.75 * (1 - span(t, 0, 0.45))),
    flat(sheen, '#FFFBE0', 0.8 * (1 - t)),
    frameOf(19 - out(t) * 14, 58 + out(t) * 28, '#FFE9A8', 5.5 - 5 * t, 1 - t),
    many(4, corner),
  ].join('');
}

/** Warm light around a burning lantern, with sparks that rise from it. */
export function lanternGlow(t: number): string {
  const breath = Math.sin(t * TURN);
  return [
    light([60, 70], 58 + 2 * breath, 62 + 2 * breath, ['#FFE9A8', '#FFB84A', '#FF8A2A'], 0.5 + 0.08 * breath),
    many(7, (i: number, a: number, b: number) => {
      // The share i / 7 spreads the sparks over the climb, and the remainder sends each one back
      // to the bottom.
      const rise = (t + i / 7) % 1;
      const drift = Math.sin((rise + a) * TURN) * 5;
      return star([18 + a * 84 + drift, 118 - rise * (84 + b * 20)], 4 * hump(rise), { fill: '#FFD98A' });
    }),
  ].join('');
}
