/** Artifacts that fly beside their owner. */
import { GOLD } from '../figures/materials';
import { d, type Layer, line, oval, shape, stack, tone } from '../pen';
import { arc, motes, on } from './floating';
import { hump, light, many, TURN } from './light';

/** A gourd with a red ribbon; a wisp of wine rises from it. */
export function gourd(t: number): string {
  // One full swing while `t` goes from 0 to 1, so the last picture joins the first.
  const sway = Math.sin(t * TURN);
  const skin = tone('#FFE9A0', '#E89A3A', '#9A4416');
  // Drawn around the origin; `on` then moves, tilts and enlarges the whole. Only the loose end of
  // the ribbon depends on `sway`: its tip shifts by up to 3 while the knot stays put, so it
  // flutters.
  const picture = [
    shape(
      'M0 -29C-4 -29 -4 -24 -3 -21C-12 -20 -13 -7 -6 -3C-21 1 -22 26 0 26C22 26 21 1 6 -3C13 -7 12 -20 3 -21C4 -24 4 -29 0 -29Z',
      skin,
      1.3,
    ),
    line('M-12 6Q-14 14 -9 19M-7 -15Q-8.6 -11 -6.4 -8', '#FFFBE0', 2.4, 0.85),
    shape('M-7.6 -6Q0 -2 7.6 -6L7.6 -1Q0 3 -7.6 -1Z', '#D8402A', 1),
    shape(
      d`M5 -2Q${14 + sway * 2} 3 ${12 + sway * 3} 14L${17 + sway * 3} 12Q${18 + sway * 2} 1 7 -5Z`,
      '#D8402A',
      1,
    ),
    shape('M-3.4 -34H3.4V-27H-3.4Z', '#7A3A1E', 1),
  ].join('');
  // Five puffs on the same path, a fifth of the time apart. The remainder wraps each one: at t =
  // 0.9 the second has k = 0.1 and has just started again. Opacity follows `hump`, which hides the
  // jump from the top back to the start.
  const wisp = many(5, (i, a) => {
    const k = (t + i / 5) % 1;
    return oval(
      [120 + Math.sin(k * 7 + a) * 6, 74 - k * 24],
      2 + k * 4,
      2 + k * 3.4,
      '#FFF6DC',
      0,
      0.75 * hump(k),
    );
  });
  return wisp + on([120, 122 + sway * 3], sway * 5, 1.25, picture) + motes(t, 4, 32, '#FFF3C4');
}
/** A lamp in an open lotus. */
export function lamp(t: number): string {
  // Every part of the lamp is placed from this height, so petals, foot and flame float as one.
  const y = 126 + Math.sin(t * TURN) * 3;
  // Gives a depth with the drawing, for `stack`. The tip runs on a circle flattened to 0.34 and
  // raised by `high`, while the root stays in the middle. A positive sine is lower on the screen
  // and so nearer to the viewer.
  const petal = (a: number, long: number, high: number, fill: string): Layer => {
    const [x, f] = [Math.cos(a) * long, Math.sin(a) * long * 0.34];
    return [
      Math.sin(a),
      shape(
        d`M${120 - 4} ${y + 6}Q${120 + x * 0.75 - 8} ${y + f + 2} ${120 + x} ${y + f - high}Q${120 + x * 0.75 + 8} ${y + f + 2} ${124} ${y + 6}Z`,
        fill,
        1,
      ),
    ];
  };
  // A shift of 0.5 turns the row by half the gap between two petals; with eight petals the first
  // then points to 22.5 degrees.
  const row = (n: number, shift: number, long: number, high: number, fill: string) =>
    Array.from({ length: n }, (_, i) => petal(((i + shift) / n) * TURN, long, high, fill));
  const pink = tone('#FFF3F6', '#FF9AB8', '#D03A78');
  const white = tone('#FFFFFF', '#FFD6E4', '#F07AA4');
  // The tip swings twice in one period, a whole number, so the loop still closes. The three flames
  // share this swing and their base, so the smaller ones stay inside the larger.
  const flame = (w: number, h: number, fill: string) =>
    shape(
      d`M${120 - w} ${y - 8}Q${120 - w * 1.3} ${y - 8 - h * 0.5} ${120 + Math.sin(t * TURN * 2) * 2} ${y - 8 - h}Q${120 + w * 1.3} ${y - 8 - h * 0.5} ${120 + w} ${y - 8}Q120 ${y - 3} ${120 - w} ${y - 8}Z`,
      fill,
      0,
    );
  // The wide, low row comes first and the narrower, higher one over it; the flame stands before
  // both.
  return [
    light([120, y - 16], 52, 48, ['#FFFBE0', '#FFC0A0', '#FF6AA0'], 0.7),
    shape(
      d`M${106} ${y + 6}H134Q132 ${y + 18} 124 ${y + 20}L128 ${y + 27}H112L116 ${y + 20}Q108 ${y + 18} 106 ${y + 6}Z`,
      GOLD,
      1.1,
    ),
    stack(row(8, 0.5, 36, 6, pink)),
    stack(row(7, 0, 25, 15, white)),
    flame(7, 36, '#FF8A3A') + flame(4.6, 26, '#FFE07A') + flame(2.4, 14, '#FFFFFF'),
    motes(t, 6, 44, '#FFF0F4'),
  ].join('');
}
/** A tower of heaven in two crossing rings. */
export function tower(t: number): string {
  const y = 120 + Math.sin(t * TURN) * 3;
  const wall = tone('#FFF6DC', '#4FB0C8', '#14507A');
  // `up` is the foot of the storey measured from `y`, and `wide` half the roof without its eaves;
  // the wall takes 0.62 of it. The roof ends 18 above the foot and the next storey starts 16 or 17
  // above, so they overlap without a gap, provided they are drawn from the bottom up.
  const storey = (up: number, wide: number) =>
    shape(
      d`M${120 - wide * 0.62} ${y + up}H${120 + wide * 0.62}V${y + up - 11}H${120 - wide * 0.62}Z`,
      wall,
      1,
    ) +
    shape(
      d`M${120 - 2.6} ${y + up}V${y + up - 5}Q120 ${y + up - 9} ${120 + 2.6} ${y + up - 5}V${y + up}Z`,
      '#FFE48A',
      0.7,
    ) +
    shape(
      d`M${120 - wide - 4} ${y + up - 13}Q${120 - wide * 0.7} ${y + up - 10} ${120 - wide * 0.5} ${y + up - 18}H${120 + wide * 0.5}Q${120 + wide * 0.7} ${y + up - 10} ${120 + wide + 4} ${y + up - 13}Q${120 + wide * 0.6} ${y + up - 6} 120 ${y + up - 7}Q${120 - wide * 0.6} ${y + up - 6} ${120 - wide - 4} ${y + up - 13}Z`,
      GOLD,
      1,
    );
  // Draws half a ring, the far or the near one, because the tower has to be painted between the
  // two. The broad dark arc under the thin bright one gives it an edge.
  const orbit = (before: boolean, tilt: number) =>
    on(
      [120, y - 2],
      tilt,
      1,
      arc([0, 0], 50, 13, before, '#8E5A14', 4.4) + arc([0, 0], 50, 13, before, '#FFE07A', 2.4),
    );
  // Uses the same 50 x 13 ellipse, centre and tilt as `orbit`; change one and the pearls leave
  // their ring.
  const pearl = (k: number, tilt: number): Layer => {
    const a = (t + k) * TURN;
    return [
      Math.sin(a),
      on(
        [120, y - 2],
        tilt,
        1,
        oval([Math.cos(a) * 50, Math.sin(a) * 13], 4.4, 4.4, tone('#FFFFFF', '#9FF0FF', '#2A8AE0'), 0.9),
      ),
    ];
  };
  const pearls = [pearl(0, -9), pearl(1 / 3, -9), pearl(2 / 3, -9)];
  // The comparison with 0 is made first, then its result is matched with `before`. So a pearl
  // falls in exactly one half, and a depth of 0 counts as behind. At t = 0 the depths are 0, 0.87
  // and -0.87: only the second pearl is in front.
  const half = (before: boolean) =>
    pearls
      .filter(([depth]) => depth > 0 === before)
      .map(([, p]) => p)
      .join('');
  // Far half of the ring, tower from its foot to its spire, near half: this order makes the ring
  // go around the tower.
  return [
    light([120, y - 4], 62, 62, ['#FFFBE0', '#8FE0FF', '#4A8AF0'], 0.6),
    orbit(false, -9) + half(false),
    shape(d`M98 ${y + 32}H142L147 ${y + 39}H93Z`, GOLD, 1.1),
    storey(32, 22) + storey(15, 17.5) + storey(-2, 13.5) + storey(-18, 9.5),
    shape(d`M117 ${y - 35}L120 ${y - 54}L123 ${y - 35}Z`, GOLD, 0.9) +
      oval([120, y - 41], 3.4, 3.4, '#E2412A', 0.8),
    orbit(true, -9) + half(true),
    motes(t, 6, 56, '#EAFBFF'),
  ].join('');
}
