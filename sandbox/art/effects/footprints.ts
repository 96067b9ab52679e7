/*
 * Draws glowing marks on the ground and returns them as SVG text for a progress t from 0 to 1.
 * They open around one shared point, with distances into the depth halved because the ground is
 * seen at an angle, and have faded out at t = 1. The plant and the flames are built from the same
 * leaf shape, while the wheel is drawn round about the origin and laid down by one transform at
 * the end. No state is kept between frames: the same t gives the same picture.
 */
import { d, INK, type Layer, round, stack } from '../pen';
import { flat, hump, light, many, out, polar, span, star, TURN } from './light';

const STEP = [56, 46];
/** A leaf or petal on the ground, from its stem outwards. */
const leaf = (a: number, from: number, to: number, wide: number, fill: string, opacity: number) => {
  const at = (turn: number, r: number) => polar(STEP, a + turn, r, 0.5);
  return flat(
    d`M${at(0, from)}Q${at(-wide, (from + to) * 0.55)} ${at(0, to)}Q${at(wide, (from + to) * 0.55)} ${at(0, from)}Z`,
    fill,
    opacity,
  );
};
/** Grass that springs up: a clover of four leaves. */
export function clover(t: number): string {
  const open = out(span(t, 0, 0.35));
  const fade = 1 - span(t, 0.55, 1);
  // Two leaves, turned 0.3 radians to either side of a diagonal, overlap into one heart; heart 0
  // points to 45 degrees.
  const heart = (i: number, size: number, fill: string) =>
    [-0.3, 0.3].map((k) => leaf((i / 4 + 0.125) * TURN + k, 2 * open, size * open, 0.5, fill, fade)).join('');
  return [
    light(STEP, 38 * open, 19 * open, ['#F4FFE0', '#9DF25A', '#2FB84A'], 0.6 * fade),
    many(4, (i) => heart(i, 32, '#1F7A3C') + heart(i, 27, '#7FF06A')),
    many(4, (_i, a, b) =>
      star([34 + a * 44, 42 - t * (12 + b * 12)], 4.6 * hump(t), { fill: '#EAFFD0', opacity: fade }),
    ),
  ].join('');
}
/** A lotus of flames that leaves glowing ground. */
export function blaze(t: number): string {
  const open = out(span(t, 0, 0.3));
  const fade = 1 - span(t, 0.6, 1);
  const tongue = (i: number, n: number, r: number, high: number, fill: string): Layer => {
    const [x, y] = polar(STEP, ((i + 0.5) / n) * TURN, r * open, 0.5);
    // The flicker keeps the height between 60 and 100 percent, and the last factor lets a tongue
    // sink towards 40 percent as it fades. With high = 22, fully open and fade = 0.5, it stands
    // between 9.2 and 15.4.
    const h = high * open * (0.8 + 0.2 * Math.sin(i * 2 + t * 16)) * (0.4 + 0.6 * fade);
    return [
      y,
      flat(
        d`M${x - 4.6} ${y}Q${x - 5.4} ${y - h * 0.5} ${x + Math.sin(i + t * 9) * 2.4} ${y - h}Q${x + 5.4} ${y - h * 0.4} ${x + 4.6} ${y}Q${x} ${y + 3} ${x - 4.6} ${y}Z`,
        fill,
        fade,
      ),
    ];
  };
  const row = (n: number, r: number, high: number, fill: string) =>
    stack(Array.from({ length: n }, (_, i) => tongue(i, n, r, high, fill)));
  return [
    light(STEP, 44 * open, 22 * open, ['#FFE08A', '#FF7A2A', '#C8261A'], 0.8 * fade),
    many(
      8,
      (i) =>
        leaf((i / 8) * TURN, 8 * open, 37 * open, 0.34, '#E8401E', fade) +
        leaf((i / 8) * TURN, 8 * open, 30 * open, 0.26, '#FFB43A', fade),
    ),
    row(9, 17, 22, '#F0542A') + row(6, 10, 19, '#FFD35A'),
    many(5, (_i, a, b) =>
      star([26 + a * 60, 40 - t * (14 + b * 16)], 4.4 * hump(t), { fill: '#FFF3B0', opacity: fade }),
    ),
  ].join('');
}
/** The wheel of heaven: yin and yang among the eight signs. */
export function heaven(t: number): string {
  const open = out(span(t, 0, 0.3));
  const fade = 1 - span(t, 0.62, 1);
  if (fade < 0.02) return '';
  const turn = -50 + t * 80;
  const sign = (i: number) => {
    // Each bit of i is one bar: a set bit gives a whole bar, a clear one a broken bar. So 5,
    // binary 101, is whole, broken, whole, and 0 to 7 give eight different signs.
    const bars = [0, 1, 2]
      .map((k) => ((i >> k) & 1 ? `M-6 ${-34 - k * 4}H6` : `M-6 ${-34 - k * 4}H-1.4M1.4 ${-34 - k * 4}H6`))
      .join('');
    return `<path transform="rotate(${i * 45})" d="${bars}"/>`;
  };
  const circle = (r: number, colour: string, width: number, fill = 'none') =>
    `<circle r="${r}" fill="${fill}" stroke="${colour}" stroke-width="${width}"/>`;
  const wheel = [
    circle(48, '#C8701A', 4.6) + circle(48, '#FFE48A', 2.2) + circle(28, '#FFE48A', 1.8),
    `<g fill="none" stroke="#FFFBE0" stroke-width="2.6">${[0, 1, 2, 3, 4, 5, 6, 7].map(sign).join('')}</g>`,
    circle(21, '#C8701A', 1.6, '#FFFDF0'),
    `<path d="M0 -21A21 21 0 0 1 0 21A10.5 10.5 0 0 1 0 0A10.5 10.5 0 0 0 0 -21Z" fill="${INK}"/><circle cy="-10.5" r="3.4" fill="${INK}"/><circle cy="10.5" r="3.4" fill="#FFFDF0"/>`,
  ].join('');
  const sparks = many(9, (i, a, b) => {
    const [x, y] = polar(STEP, (i / 9) * TURN + a, 42 * open, 0.5);
    return star([x, y - t * (18 + b * 20)], 6 * hump(t), {
      fill: i % 2 ? '#FFF6C8' : '#FFD35A',
      opacity: fade,
    });
  });
  // SVG applies these transforms from right to left: the wheel turns first and is squashed
  // afterwards. The other way round, its ellipse would tip over as it turns.
  return [
    light(STEP, 54 * open, 27 * open, ['#FFF6C8', '#FFC24A', '#FF8A1E'], 0.75 * fade),
    `<g opacity="${round(fade)}" transform="translate(${STEP.join(' ')}) scale(${round(open)} ${round(open * 0.5)}) rotate(${round(turn)})">${wheel}</g>`,
    sparks,
  ].join('');
}
