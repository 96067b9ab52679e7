/** Small steps: a star, a gem, a whole set, a lock, a row. */
import { bend, d, INK, line, shape } from '../../pen';
import { flat, hump, light, many, out, polar, polygon, ring, span, star, TURN } from '../light';
import { fading, GOLD, WARM } from './common';

/** 150 x 150, star in the middle. It falls from the upper right and lights up in a long cross. */
export function starLit(t: number): string {
  const at = [75, 75];
  const come = span(t, 0, 0.3);
  // The power 0.7 pulls the peak forward: the cross is largest at about t = 0.48, where an even
  // hump would peak at 0.59.
  const shine = hump(span(t, 0.18, 1) ** 0.7);
  const head = [75 + 62 * (1 - come), 75 - 62 * (1 - come)];
  // The tail keeps 44 further up the same diagonal until t = 0.2 and meets the head at 0.5, so the
  // streak shrinks to nothing only after the star has landed at 0.3.
  const tail = [head[0] + 44 * (1 - span(t, 0.2, 0.5)), head[1] - 44 * (1 - span(t, 0.2, 0.5))];
  const trail = flat(
    polygon([[head[0] - 5, head[1] - 5], tail, [head[0] + 5, head[1] + 5]]),
    '#BFE9FF',
    0.9 * (1 - span(t, 0.3, 0.55)),
  );
  return [
    light(at, 58 * shine, 58 * shine, ['#FFFFFF', '#9FD8FF', '#3A86D8'], 0.9),
    trail,
    come < 1 ? star(head, 14, { points: 5, thin: 0.45, fill: '#FFFBE0' }) : '',
    star(at, 72 * shine, { thin: 0.07, fill: '#FFFFFF' }),
    star(at, 30 * shine, { thin: 0.2, turn: Math.PI / 4, fill: '#DDF3FF' }),
    ring(
      at,
      14 + 46 * span(t, 0.25, 1),
      14 + 46 * span(t, 0.25, 1),
      '#DDF3FF',
      3 * (1 - t),
      t > 0.25 ? 1 - t : 0,
    ),
  ].join('');
}

/** 130 x 130, gem of 48 in the middle. Six facets fly in and close as a cut stone. */
export function gemSet(t: number): string {
  const at = [65, 65];
  const shut = out(span(t, 0, 0.42));
  const fade = 1 - span(t, 0.55, 1);
  const away = 34 * (1 - shut);
  // Facet 0 spans -90 to -30 degrees and is pushed out along -60, its own middle line. All four
  // corners get the same push, so the facet keeps its shape and the six meet edge to edge once
  // away is 0.
  const facet = (i: number) => {
    const [a, b] = [(i / 6) * TURN - Math.PI / 2, ((i + 1) / 6) * TURN - Math.PI / 2];
    const push = polar([0, 0], (a + b) / 2, away);
    const p = (angle: number, r: number) => polar(at, angle, r).map((v, k) => v + push[k]);
    const fill = ['#FFFFFF', '#D6F6FF', '#8FD4F0', '#5AA8D8', '#8FD4F0', '#E8FBFF'][i];
    return shape(polygon([p(a, 37), p(b, 37), p(b, 24), p(a, 24)]), fill, 1.5);
  };
  const flash = span(t, 0.38, 1);
  const corner = (i: number, r: number) => polar(at, (i / 6) * TURN - Math.PI / 2, r);
  const hexagon = (r: number) => polygon([0, 1, 2, 3, 4, 5].map((i) => corner(i, r)));
  return [
    light(at, 62, 62, ['#FFFFFF', '#9FE0FF', '#3A86D8'], 0.85 * hump(span(t, 0.25, 1))),
    fading(many(6, facet), fade),
    line(hexagon(38 + 22 * out(flash)), '#FFFFFF', 4 * (1 - flash) + 0.6, flash > 0 ? 1 - flash : 0),
    many(6, (i) => star(corner(i, 38), 13 * hump(span(t, 0.36 + i * 0.04, 0.8 + i * 0.03)))),
  ].join('');
}

/** 240 x 240, foot at [120, 190], as figures are drawn. Three hoops rise around the body; their backs pass behind it. */
export function setReached(t: number): string {
  const fade = 1 - span(t, 0.74, 1);
  const hoop = (i: number) => {
    // A hoop starts 0.12 after the one before and takes 0.55; the last settles at t = 0.79, when
    // the fade that began at 0.74 is already running.
    const up = out(span(t, i * 0.12, 0.55 + i * 0.12));
    if (up <= 0) return '';
    const [x, y] = [120, 186 - up * (96 - i * 38)];
    const [rx, ry] = [62 + i * 6, 17];
    const at = (a: number) => polar([x, y], a, rx, ry / rx);
    // Both arcs end at the front, at half pi, and cover about 2.67 radians, less than half a turn,
    // so the large-arc flag stays 0. The sweep flag follows the direction of the angle; with a
    // fixed one, one of the two would bulge the wrong way.
    const arc = (from: number, to: number) => d`M${at(from)}A${rx} ${ry} 0 0 ${to > from ? 1 : 0} ${at(to)}`;
    // Behind the body the hoop is open.
    const path = arc(-1.1, Math.PI / 2) + arc(Math.PI + 1.1, Math.PI / 2);
    const colours = [
      ['#E8902A', '#FFF3C4'],
      ['#C23F26', '#FFD9A0'],
      ['#1F7A63', '#D6FFE4'],
    ][i];
    return (
      line(path, INK, 9.5, 0.85 * fade) + line(path, colours[0], 7, fade) + line(path, colours[1], 2.6, fade)
    );
  };
  return [
    light([120, 190], 92, 34, WARM, 0.9 * hump(span(t, 0, 0.9))),
    [0, 1, 2].map(hoop).join(''),
    many(10, (i, a, b) => {
      const s = i % 2 ? 1 : -1;
      return star(
        [120 + s * (38 + a * 40), 180 - t * (70 + b * 80)],
        7 * hump(span(t, b * 0.3, 0.7 + b * 0.3)),
        { fill: '#FFF3C4' },
      );
    }),
  ].join('');
}

/** 160 x 160, cell of 64 in the middle. The lock springs open and parts to both sides of a slit of light. */
export function unlock(t: number): string {
  const up = out(span(t, 0.1, 0.36));
  const part = out(span(t, 0.36, 1));
  const fade = 1 - span(t, 0.62, 1);
  const half = (s: number) => {
    // Mirrors a point for the left half, tilts it outwards by up to half a radian, then shifts it.
    // The way down grows with the square of part, so the halves first slide apart and then drop.
    const move = (x: number, y: number) => {
      const lean = s * part * 0.5;
      const [px, py] = [x * s, y];
      return [
        80 + s * part * 44 + px * Math.cos(lean) - py * Math.sin(lean),
        90 + part * part * 16 + px * Math.sin(lean) + py * Math.cos(lean),
      ];
    };
    // While the lock is shut both inner edges are straight and meet at x = 0. Once part is above 0
    // they get a small gap and notches 5 and 6 deep, like a broken edge.
    const gap = part > 0 ? 0.6 : 0;
    return (
      shape(
        bend(
          `M${gap} -18L24 -18L28 -12L28 16L22 24L${gap} 24L${gap + (part ? 5 : 0)} 12L${gap} 2L${gap + (part ? 6 : 0)} -8Z`,
          move,
        ),
        GOLD,
        2,
      ) + shape(bend('M0 -3L5 -1L3 5L4 13L0 13Z', move), '#4A1A10', 0)
    );
  };
  const high = 14 * up + 26 * part;
  // Only the right leg leaves the lock: with up = 1 and part = 0 its foot is at y = 52, the left
  // one still at 74, just below the top of the body at 72. Then both rise by the same 26. The
  // halves are painted later and cover the left foot.
  const bow = d`M62 ${74 - 26 * part}V${58 - high}A18 18 0 0 1 98 ${58 - high}V${74 - 8 * up - high}`;
  return [
    light([80, 84], 30 + 48 * part, 76, WARM, 0.95 * hump(span(t, 0.2, 1))),
    flat(
      polygon([
        [80, 4],
        [80 + 9 * hump(part), 84],
        [80, 156],
        [80 - 9 * hump(part), 84],
      ]),
      '#FFFFFF',
      fade,
    ),
    fading(line(bow, INK, 12) + line(bow, '#B9CBD8', 8) + line(bow, '#FFFFFF', 2.4, 0.8), fade),
    fading(half(-1) + half(1), fade),
    many(8, (_, a, b) =>
      star(polar([80, 84], a * TURN, 30 + 46 * part), (5 + b * 5) * hump(span(t, 0.34, 1)), {
        fill: '#FFF3C4',
      }),
    ),
  ].join('');
}

/** 440 x 60, for a row of 880 x 84. A brush of light runs along it. */
export function rowLit(t: number): string {
  // Aims past the end, at 470, so that x reaches its limit of 432 at about t = 0.43, while the
  // head is still fast.
  const head = 470 * out(span(t, 0, 0.75));
  // Sets off later and slowly, so the brush first stretches and then draws together towards the
  // right end.
  const tail = 440 * span(t, 0.25, 1) ** 1.5;
  const fade = 1 - span(t, 0.7, 1);
  const x = Math.min(432, head);
  const brush = (h: number, fill: string, opacity: number) =>
    flat(
      d`M${[tail, 30]}Q${[(tail + x) / 2, 30 - h]} ${[x, 30 - h * 0.7]}Q${[x + 10, 30]} ${[x - 6, 30 + h * 0.6]}Q${[(tail + x) / 2, 30 + h * 0.8]} ${[tail, 30]}Z`,
      fill,
      opacity * fade,
    );
  return [
    brush(27, '#FF9A4A', 0.45),
    brush(16, '#FFE48A', 0.6),
    line(d`M${[tail, 9]}H${x}M${[tail, 51]}H${x}`, '#FFF3C4', 1.6, fade),
    star([x - 4, 30], 26 * hump(span(t, 0, 1)), { thin: 0.1 }),
    many(9, (i, a, b) =>
      star([i * 50 + 18, 12 + b * 36], 7 * hump(span(t, 0.08 + i * 0.07, 0.45 + i * 0.07)), {
        fill: a > 0.5 ? '#FFFFFF' : '#FFD35A',
      }),
    ),
  ].join('');
}
