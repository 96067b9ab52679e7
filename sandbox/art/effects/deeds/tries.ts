/** A try: eight strokes close around the thing, then they open upwards into a golden fan, or break and fall. */
import { d, line, oval, type Point, shape, tone } from '../../pen';
import { flat, hump, light, many, out, polar, ring, span, star, TURN } from '../light';
import { EMBER, fading, GOLD, WARM } from './common';

const BREATH = ['#FFFFFF', '#BFE9F4', '#5FA8C8'];
const ASH = tone('#DDE6EA', '#8C9AA4', '#3E4A54');

/** One of the eight strokes: a crescent around `at`, turned by `lean` about its own middle. */
function stroke(
  at: Point,
  angle: number,
  r: number,
  wide: number,
  thick: number,
  fill: string,
  opacity = 1,
  lean = 0,
  drop = 0,
): string {
  const middle = polar(at, angle, r);
  const [cos, sin] = [Math.cos(lean), Math.sin(lean)];
  const put = (a: number, q: number) => {
    const [x, y] = polar(at, angle + a, q).map((v, i) => v - middle[i]);
    return [middle[0] + x * cos - y * sin, middle[1] + x * sin + y * cos + drop];
  };
  const path = d`M${put(-wide, r)}Q${put(0, r + thick * 1.6)} ${put(wide, r)}Q${put(0, r - thick * 0.5)} ${put(-wide, r)}Z`;
  return fading(shape(path, fill, 1.4), opacity);
}

/** 200 x 200. It grows dark around the thing, eight strokes close in and stay for a breath. */
export function attempt(t: number): string {
  const at = [100, 100];
  const near = out(span(t, 0, 0.6));
  const held = span(t, 0.6, 1);
  return [
    light(at, 98, 98, ['#04121A', '#04121A', '#0A2430'], 0.75 * hump(0.15 + t * 0.7)),
    many(8, (i) =>
      stroke(
        at,
        (i / 8) * TURN + 0.9 * near,
        90 - 34 * near,
        0.2 + 0.14 * near,
        15,
        tone(...BREATH),
        0.35 + 0.65 * near,
      ),
    ),
    many(8, (i) => {
      const a = ((i + 0.5) / 8) * TURN;
      const r = 96 - 44 * span(t, 0.1, 0.8);
      return line(
        d`M${polar(at, a, r)}L${polar(at, a, r - 14)}`,
        '#DDF3FF',
        2,
        0.8 * hump(span(t, 0.05, 0.85)),
      );
    }),
    ring(at, 54, 54, '#FFFFFF', 1 + 3 * held, 0.9 * held),
  ].join('');
}

/** 240 x 240, thing at [120, 140]. A fan of golden feathers opens upwards. */
export function success(t: number): string {
  const at = [120, 140];
  const open = out(span(t, 0, 0.32));
  const fade = 1 - span(t, 0.62, 1);
  const feather = (i: number) => {
    const a = -Math.PI / 2 + (i - 4) * 0.36 * open;
    const long = (i % 2 ? 98 : 118) * (0.45 + 0.55 * open);
    const p = (r: number, w: number) => polar(at, a + w, r);
    const vane = d`M${p(46, -0.09)}Q${p(long * 0.78, -0.17)} ${p(long, 0)}Q${p(long * 0.78, 0.17)} ${p(46, 0.09)}Z`;
    return (
      shape(vane, i % 2 ? EMBER : GOLD, 1.6) +
      oval(p(long * 0.8, 0), 4.2, 4.2, i % 2 ? '#FFF6C8' : '#F0603C', 0)
    );
  };
  const rise = many(10, (i, a, b) =>
    star([120 + (a - 0.5) * 170, 128 - out(t) * (50 + b * 60)], 8 * hump(span(t, 0.15, 1)), {
      fill: i % 2 ? '#FFFFFF' : '#FFE48A',
    }),
  );
  return [
    light(at, 112 * open, 104 * open, WARM, 0.4 * fade),
    fading([1, 3, 5, 7, 0, 2, 4, 6, 8].map(feather).join(''), fade),
    ring(at, 50 + 10 * open, 50 + 10 * open, '#FFF3C4', 6 * fade, fade),
    light(at, 62, 62, ['#FFFFFF', '#FFF3C4', '#FFD35A'], 0.95 * (1 - span(t, 0, 0.22))),
    rise,
  ].join('');
}

/** 240 x 240, thing at [120, 100]. The eight strokes break and fall, a red crack stays for a moment; nothing shines. */
export function failure(t: number): string {
  const at = [120, 100];
  const fall = span(t, 0.08, 1);
  const fade = 1 - span(t, 0.65, 1);
  const crack = 'M84 58L108 84L98 100L130 112L118 132L146 150L122 136L136 108L110 98L120 80L84 58Z';
  const smoke = many(7, (i, a, b) => {
    const r = (13 + b * 11) * out(span(t, 0.05, 0.5));
    const x = 120 + (i - 3) * 21 * (0.5 + 0.5 * out(t));
    const y = 158 + a * 12 + 14 * t;
    return (
      oval([x, y], r, r * 0.72, '#3A464E', 0, 0.85 * fade) +
      oval([x - r * 0.2, y - r * 0.25], r * 0.6, r * 0.4, '#66757E', 0, 0.6 * fade)
    );
  });
  return [
    light(at, 96, 96, ['#04121A', '#04121A', '#2A0E10'], 0.7 * fade),
    smoke,
    many(8, (i, a, b) => {
      const angle = (i / 8) * TURN + 0.9;
      const lean = (a - 0.5) * 4.5 * fall;
      return stroke(at, angle, 56 + 12 * out(fall), 0.34, 15, ASH, fade, lean, fall ** 1.7 * (66 + b * 44));
    }),
    flat(crack, '#2A0609', 0.95 * (1 - span(t, 0.4, 0.85))) +
      line(crack, '#FF4B2E', 4, 1 - span(t, 0.4, 0.8)),
  ].join('');
}
