/** Great spells, and what lasts on an actor for a while. */
import { d, line, oval, type Point } from '../pen';
import {
  chance,
  FIRE,
  FLAT,
  FROST,
  flat,
  GROUND,
  hump,
  LEAF,
  light,
  many,
  out,
  polar,
  polygon,
  ring,
  SUN,
  span,
  star,
  TURN,
  wave,
} from './light';

/** Balls of fire that fall from the upper right and burst on the ground. */
export function meteors(t: number): string {
  // Each meteor has its own clock: 0.32 of flight, then 0.38 of burst. A start above 0.3 would
  // have its burst cut off at t = 1; the latest one here, 0.28, ends at 0.98.
  const fall = (at: Point, start: number) => {
    const k = span(t, start, start + 0.32);
    const burst = span(t, start + 0.32, start + 0.7);
    const [x, y] = [at[0]! + 90 * (1 - k), at[1]! - 180 * (1 - k)];
    const tail = d`M${x} ${y}L${x + 30} ${y - 60}`;
    const ball =
      line(tail, '#FF7A2A', 18, 0.35) + line(tail, '#FFD35A', 8, 0.7) + light([x, y], 22, 22, FIRE, 1);
    const wide = out(burst);
    const fade = 1 - burst;
    const flame = (i: number) => {
      const [x, y] = polar(at, (i / 9) * TURN, 34 * wide, FLAT) as [number, number];
      // Begins at hump(0.15), about 0.45 of the full height, so the flames stand as soon as the
      // ball strikes, and sinks to 0 at the end.
      const high = (30 + chance(i) * 34) * hump(0.15 + burst * 0.85);
      const tongue = d`M${x - 9} ${y}Q${x - 6} ${y - high * 0.6} ${x + 3} ${y - high}Q${x + 10} ${y - high * 0.4} ${x + 9} ${y}Z`;
      return (
        flat(tongue, i % 2 ? '#FF8A24' : '#F0441E', 0.9 * fade) +
        light([x, y - high * 0.3], 7, 12, FIRE, fade)
      );
    };
    const flash = [
      light(at, 74 * wide, 44 * wide, FIRE, fade),
      ring(at, 66 * wide, 66 * FLAT * wide, '#FFD98A', 5 * fade, fade),
      Array.from({ length: 9 }, (_, i) => flame(i)).join(''),
      light(
        [at[0]!, at[1]! - 14],
        40 * hump(burst),
        34 * hump(burst),
        ['#FFFFFF', '#FFF0B0', '#FFB13A'],
        fade,
      ),
      many(9, (i, a, b) => {
        const [x, y] = polar(at, a * TURN, wide * (34 + b * 46), FLAT) as [number, number];
        return oval([x, y - hump(burst) * (24 + b * 46)], 4 * fade, 4 * fade, i % 2 ? '#FFD35A' : '#FF6A14');
      }),
    ].join('');
    // At t = 0.5 the first meteor is well into its burst, the second has just struck and the third
    // is still falling. Before its start and after its burst a meteor adds nothing.
    return k > 0 && k < 1 ? ball : burst > 0 && burst < 1 ? flash : '';
  };
  return [fall([76, 178], 0), fall([160, 206], 0.14), fall([124, 186], 0.28)].join('');
}

/** The ground breaks open; dust and stones fly up. */
export function quake(t: number): string {
  const reach = out(span(t, 0, 0.4));
  const fade = 1 - span(t, 0.55, 1);
  const crack = (i: number) => {
    const turn = ((i + chance(i) * 0.7) / 6) * TURN;
    const long = 62 + chance(i + 30) * 42;
    // The jitter depends on the crack and the step but not on half, so both edges bend together.
    // Dividing half by roughly the distance turns a width into an angle; a fixed angle would widen
    // outwards like a wedge. The 4 matches the number of steps: with a fifth step, neighbouring
    // cracks would share chances.
    const side = (k: number, n: number, half: number) =>
      polar(GROUND, turn + (chance(i * 4 + n) - 0.5) * 0.55 + half / (8 + long * k), long * k * reach, FLAT);
    const steps = [0.12, 0.4, 0.7, 1];
    const edge = (half: number) => steps.map((k, n) => side(k, n, half * (1 - k)));
    // The second edge runs backwards, so the outline goes out on one side and returns on the other
    // instead of crossing itself. At k = 1 half is 0 and both edges meet in a point.
    const gap = polygon([...edge(7), ...edge(-7).reverse()]);
    return flat(gap, '#2A1608', 0.85 * fade) + line(gap, '#FF9A3A', 1.4, 0.8 * fade);
  };
  const stones = many(12, (i, a, b) => {
    const [x, y] = polar(GROUND, a * TURN, 26 + out(t) * 62, FLAT) as [number, number];
    const size = (4 + b * 6) * (1 - t * 0.4);
    // hump clamps its input, so a stone comes down at about t = 0.83 and stays on the ground while
    // it fades.
    const up = hump(t * 1.2) * (34 + b * 46);
    const corner = (n: number) =>
      polar([x, y - up], i + t * 5 + (n / 5) * TURN, size * (0.7 + chance(n + i) * 0.5));
    return flat(polygon([0, 1, 2, 3, 4].map(corner)), i % 2 ? '#8A6B4A' : '#6B4F35', fade);
  });
  const dust = many(10, (_, a, b) =>
    oval(polar(GROUND, a * TURN, 50 + out(t) * 50, FLAT), 16 + b * 14, 9 + b * 7, '#D9C29A', 0, 0.32 * fade),
  );
  return [
    light(GROUND, 104 * reach, 44 * reach, SUN, 0.5 * fade),
    dust,
    Array.from({ length: 6 }, (_, i) => crack(i)).join(''),
    wave(t, 84, '#FFE9B8', 7),
    stones,
  ].join('');
}

/** A sign on the ground from which light rises. */
export function calling(t: number): string {
  const grow = out(span(t, 0, 0.35));
  const fade = 1 - span(t, 0.7, 1);
  // Steps of two fifths visit the corners in the order 0, 2, 4, 1, 3, so joining them gives a
  // five-pointed star. Its radius of 66 is that of the inner ring, which the tips touch.
  const corner = (i: number, turn: number) => polar(GROUND, ((i * 2) / 5) * TURN + turn, 66 * grow, FLAT);
  const sign = `M${[0, 1, 2, 3, 4].map((i) => d`${corner(i, t * 2)}`).join('L')}Z`;
  const rays = many(10, (_, a, b) => {
    const [x, y] = polar(GROUND, a * TURN + t, 58 * grow, FLAT) as [number, number];
    return line(d`M${x} ${y}L${x} ${y - hump(t) * (50 + b * 80)}`, '#FFE9A8', 3, 0.7 * fade);
  });
  return [
    light(GROUND, 90 * grow, 38 * grow, ['#FFFFFF', '#FFC98A', '#B04AE0'], 0.7 * fade),
    ring(GROUND, 66 * grow, 66 * FLAT * grow, '#FFE9A8', 4, fade),
    ring(GROUND, 76 * grow, 76 * FLAT * grow, '#E8A8FF', 2, fade),
    line(sign, '#FFE9A8', 2.5, fade),
    rays,
    star([120, 140], 60 * hump(span(t, 0.3, 0.9)), { points: 8, thin: 0.12, turn: t }),
  ].join('');
}

/** Shards of light that circle low around whoever is protected: he himself stays in sight. */
export function ward(t: number): string {
  const [middle, rx, ry] = [[120, 126], 56, 74];
  const shards = [0, 1, 2, 3, 4].map((i) => {
    // From t = 0 to 1 a shard moves one fifth of the circle, to where the next one began, so the
    // loop closes without a jump.
    const turn = ((i + t) / 5) * TURN;
    const at = polar([120, 158], turn, 60, FLAT);
    // Those behind him are smaller and paler.
    const near = (1 + Math.sin(turn)) / 2;
    return star(at, 7 + 5 * near, { thin: 0.45, fill: near > 0.5 ? '#FFFFFF' : '#9FE0FF' });
  });
  return [
    light(GROUND, 60, 26, FROST, 0.5),
    ring(GROUND, 56, 56 * FLAT, '#BFEBFF', 3, 0.8),
    ring(middle, rx, ry, '#9FDCFF', 2, 0.3 + 0.15 * hump(t)),
    ...shards,
  ].join('');
}

/** Bubbles that rise from whoever is poisoned. */
export function venom(t: number): string {
  const bubbles = many(11, (i, a, b) => {
    // b shifts the start of each bubble and the remainder sends it back to the bottom: b = 0.8 at
    // t = 0.3 gives k = 0.1. The jump stays unseen because hump(k) is 0 at both ends.
    const k = (t + b) % 1;
    const [x, y] = [82 + a * 76 + Math.sin(k * 6 + i) * 5, 178 - k * 96];
    const r = (3 + chance(i + 20) * 6) * hump(k) ** 0.5;
    return (
      oval([x, y], r, r, '#7CE05A', 0, 0.75) + oval([x - r * 0.3, y - r * 0.3], r * 0.3, r * 0.3, '#F0FFE0')
    );
  });
  return light(GROUND, 56, 24, ['#C8FF9A', '#4FA82A', '#24500F'], 0.7) + bubbles;
}

/** Green motes that rise around whoever recovers. */
export function recovery(t: number): string {
  const motes = many(10, (i, a, b) => {
    const k = (t + b) % 1;
    // Only x follows the circle; the height comes from k alone, so a mote drifts sideways while it
    // climbs 112.
    const [x] = polar(GROUND, a * TURN + k * 2, 42) as [number];
    return star([x, 184 - k * 112], 9 * hump(k), { thin: 0.22, fill: i % 2 ? '#F4FFE0' : '#9DF25A' });
  });
  return light(GROUND, 58, 24, LEAF, 0.6) + ring(GROUND, 46, 46 * FLAT, '#C8FF9A', 2, 0.6) + motes;
}
