/** What the forge answers. */
import { bend, line, oval, round, tone } from '../pen';
import { flat, hump, light, MIDDLE, many, out, polar, polygon, ring, SUN, span, star, TURN } from './light';

/**
 * Even rays reach 108 and odd ones 76, while the whole fan turns by 0.7 radians. Confetti shoots
 * out and then sinks, because out(t) slows down while t * t speeds up.
 */
export function success(t: number): string {
  const fade = 1 - span(t, 0.65, 1);
  const open = out(span(t, 0, 0.4));
  const rays = many(12, (i: number) => {
    const a = (i / 12) * TURN + t * 0.7;
    const far = (i % 2 ? 76 : 108) * open;
    const ray = [polar(MIDDLE, a - 0.07, 14), polar(MIDDLE, a - 0.1, far), polar(MIDDLE, a + 0.1, far)];
    return flat(polygon([...ray, polar(MIDDLE, a + 0.07, 14)]), i % 2 ? '#FFF3C4' : '#FFC94A', 0.55 * fade);
  });
  const confetti = many(18, (i: number, a: number, b: number) => {
    const [x, y] = polar(MIDDLE, a * TURN, out(t) * (40 + b * 66));
    const fill = ['#FFFFFF', '#FFD35A', '#FF7A3A'][i % 3];
    return star([x, y + t * t * 42], 8 * (1 - t) + 1, { fill, turn: t * 5, thin: 0.3, opacity: fade });
  });
  return [
    light(MIDDLE, 112 * open, 112 * open, SUN, fade),
    rays,
    ring(MIDDLE, out(t) * 100, out(t) * 100, '#FFE9A8', 8 * (1 - t), 1 - t),
    star(MIDDLE, 60 * hump(span(t, 0, 0.7)), { points: 8, thin: 0.4, turn: -t, fill: '#FFF6D6' }),
    confetti,
  ].join('');
}

export function failure(t: number): string {
  const fade = 1 - span(t, 0.6, 1);
  const flash = 84 * hump(span(t, 0, 0.6));
  // Puff i lies 2.4 radians on from the one before and up to 6.5 * i out, which makes a spiral:
  // puff 0 stays in the middle, puff 8 ends 52 away before flattening.
  const smoke = many(9, (i: number, _: unknown, b: number) => {
    const [x, y] = polar([120, 126 - t * 34], i * 2.4, out(t) * 6.5 * i, 0.8);
    const r = (15 + b * 13) * out(span(t, 0, 0.5));
    const puff = oval([x, y], r, r * 0.9, ['#5A4C50', '#73646A', '#463A40'][i % 3], 0, 0.9 * fade);
    return puff + oval([x - r * 0.25, y - r * 0.3], r * 0.55, r * 0.45, '#A08E92', 0, 0.5 * fade);
  });
  const shards = many(9, (_: unknown, a: number, b: number) => {
    const [x, y] = polar(MIDDLE, a * TURN, out(t) * (30 + b * 52));
    // The size, 6 to 12, is multiplied into sine and cosine, so place turns and enlarges the
    // little path, drawn within -1 to 1, in one step.
    const [sin, cos] = [Math.sin(a * TURN + t * 5), Math.cos(a * TURN + t * 5)].map((v) => v * (6 + b * 6));
    const place = (px: number, py: number) => [x + px * cos - py * sin, y + t * t * 60 + px * sin + py * cos];
    const steel = tone('#C9D3DC', '#6B7A8C', '#3A4554');
    return flat(bend('M-1 -.4L.3 -1L1 .3L-.2 .8Z', place), steel, 1 - span(t, 0.75, 1));
  });
  const crack = 'M96 76L112 104L102 120L126 140L118 164M112 104L134 92M126 140L146 146';
  // The crack is widest, 4, at t = 0.25 and back to 0 at 0.5, so leaving it out from there on
  // makes no jump. It comes last to lie over smoke and shards.
  return [
    light(MIDDLE, flash, flash, ['#FFD0B0', '#F0442A', '#6A1210']),
    smoke,
    star(MIDDLE, 52 * hump(span(t, 0, 0.35)), { points: 7, thin: 0.3, fill: '#FFB08A' }),
    shards,
    t < 0.5 ? line(crack, '#F0442A', round(4 * hump(span(t, 0, 0.5))), 0.9) : '',
  ].join('');
}
