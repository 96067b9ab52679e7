/** Blows and spells. */
import { beam, bend, d, type Layer, line, oval, type Point, round, stack, tone } from '../pen';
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
  MIDDLE,
  many,
  out,
  polar,
  polygon,
  ring,
  span,
  star,
  TURN,
  wave,
} from './light';

export function slash(t: number): string {
  // Head and tail sweep the same 3.9 radians from -2.9. The head is already moving at t = 0 and
  // arrives at 0.42; the tail leaves at 0.2 and, through the power, starts slowly. The arc between
  // them first stretches, then shrinks.
  const head = -2.9 + out(span(t, -0.08, 0.42)) * 3.9;
  const tail = -2.9 + span(t, 0.2, 1.1) ** 1.4 * 3.9;
  const fade = 1 - span(t, 0.5, 1);
  const at = (k: number, r: number) => polar(MIDDLE, tail + (head - tail) * k, r, 0.72);
  // The outer edge runs from tail to head and the inner one is reversed to come back, as otherwise
  // the outline would cross itself. The power 1.6 moves the thick part toward the head: k = 0.65
  // gives about 0.5, the middle of the hump.
  const crescent = (thick: number, r: number) => {
    const steps = Array.from({ length: 13 }, (_, i) => i / 12);
    const inner = steps.map((k) => at(k, r - thick * hump(k ** 1.6))).reverse();
    return polygon([...steps.map((k) => at(k, r)), ...inner]);
  };
  const parts = [
    flat(crescent(62, 104), tone('#3A86F0', '#8FD8FF', '#DDF6FF'), 0.6 * fade),
    flat(crescent(36, 102), '#BFEBFF', 0.8 * fade),
    flat(crescent(15, 99), '#FFFFFF', fade),
    star(at(1, 94), 26 * hump(span(t, 0, 0.8)), { thin: 0.12 }),
    many(7, (_: unknown, a: number, b: number) =>
      star(at(a, 84 + b * 26 + t * 14), 6 * hump(span(t, 0.15 + b * 0.2, 1)), { opacity: 0.9 }),
    ),
  ];
  // The tilt is applied to the finished group, so all angles above are measured before it.
  return `<g transform="rotate(-24 ${MIDDLE.join(' ')})">${parts.join('')}</g>`;
}

export function hit(t: number): string {
  const size = out(span(t, 0, 0.3)) * (1 - span(t, 0.4, 1));
  const fade = 1 - span(t, 0.5, 1);
  const splinters = many(10, (i: number, a: number, b: number) => {
    // Each splinter has a slot of 36 degrees and strays at most 0.7 of it, so they look random but
    // do not bunch up.
    const turn = ((i + b * 0.7) / 10) * TURN;
    const from = 14 + out(t) * (34 + a * 14);
    // The length shrinks with 1 - t, so a splinter flies outward and has no length left at the
    // end.
    const to = from + (22 + a * 14) * (1 - t);
    const path = d`M${polar(MIDDLE, turn, from)}L${polar(MIDDLE, turn, to)}`;
    return line(path, i % 2 ? '#FFE08A' : '#FFFFFF', round(4 * (1 - t) + 0.4), fade);
  });
  return [
    light(MIDDLE, 74 * size, 74 * size, FIRE, 0.9),
    splinters,
    star(MIDDLE, 66 * size, { thin: 0.15, turn: 0.25 }),
    star(MIDDLE, 40 * size, { thin: 0.2, turn: 0.25 + TURN / 8, fill: '#FFD98A' }),
    ring(MIDDLE, out(t) * 52, out(t) * 52, '#FFF3C4', 5 * (1 - t), fade),
  ].join('');
}

/** A tongue of fire that stands on (x, y). */
function tongue([x, y]: Point, wide: number, high: number, lean: number) {
  // The left curve climbs from the left foot to the tip and the right one comes down from there,
  // so they fit only in this order. The lean moves the tip fully, the control points partly and
  // the feet not at all, which bends the flame.
  const left = d`C${x - wide * 1.2} ${y - high * 0.45} ${x - wide * 0.1 + lean * 0.4} ${y - high * 0.5} ${x + lean} ${y - high}`;
  const right = d`C${x + wide * 0.35 + lean * 0.5} ${y - high * 0.6} ${x + wide * 1.3} ${y - high * 0.42} ${x + wide} ${y}`;
  return d`M${x - wide} ${y}${left}${right}Q${x} ${y + wide * 0.8} ${x - wide} ${y}Z`;
}

export function fire(t: number): string {
  const grow = out(span(t, 0, 0.4));
  const fade = 1 - span(t, 0.6, 1);
  const core = 50 * hump(span(t, 0, 0.5));
  const flames = Array.from({ length: 11 }, (_, i): Layer => {
    // The three inner flames have i = 8, 9 and 10; divided by 3 these still fall a third of a turn
    // apart.
    const inner = i > 7; // three high flames in the middle of a ring of eight
    const foot = polar([120, 188], (i / (inner ? 3 : 8)) * TURN + 0.3, inner ? 10 : 12 + grow * 30, FLAT);
    const life = hump(span(t, chance(i + 9) * 0.12, 0.85 + chance(i) * 0.15));
    const high = (inner ? 108 : 56 + chance(i) * 30) * life;
    // The width follows life more weakly than the height does: at life 0.25 a flame has a quarter
    // of its height but 0.57 of its width, so it sinks before it thins.
    const wide = (inner ? 17 : 11 + chance(i + 3) * 4) * life ** 0.4;
    const lean = Math.sin(t * 14 + i * 2) * 7;
    // The inner layers lose more height than width: size 0.38 is only 0.26 as high, so the bright
    // core stays low. With the factor 1.3 the flames begin to fade only once fade is below about
    // 0.77.
    const part = (size: number, fill: string) =>
      flat(tongue(foot, wide * size, high * size ** 1.4, lean * size), fill, fade * 1.3);
    const layers =
      part(1, tone('#FFA03A', '#F0441E', '#B3200F')) + part(0.68, '#FFB13A') + part(0.38, '#FFF6C8');
    // The y of the foot is the depth, so flames nearer to the viewer cover those behind. A flame
    // under 5 high keeps its entry but paints nothing.
    return [foot[1], high < 5 ? '' : layers];
  });
  const sparks = many(14, (i: number, a: number, b: number) => {
    const [x, y] = polar([120, 160], a * TURN, 24 + out(t) * (44 + b * 42), 0.7);
    return oval([x, y - t * 46], 3.8 * (1 - t), 3.8 * (1 - t), i % 2 ? '#FFD35A' : '#FF7A2A');
  });
  return [
    light([120, 160], 100 * grow, 84 * grow, FIRE, fade),
    wave(t, 74, '#FFB13A', 5),
    stack(flames),
    star([120, 160], core, { points: 8, thin: 0.45, turn: t * 2, fill: '#FFE08A', opacity: 0.9 }),
    star([120, 160], core * 0.6, { points: 8, thin: 0.5, turn: -t * 2 }),
    sparks,
  ].join('');
}

export function ice(t: number): string {
  const grow = out(span(t, 0, 0.3));
  const burst = span(t, 0.62, 1);
  const fade = 1 - burst;
  const shards = Array.from({ length: 9 }, (_, i): Layer => {
    const a = (i / 9) * TURN + 0.2;
    // The burst pushes the feet outward from 10 to 36, while the shards lose up to 40 percent of
    // their height and fade.
    const [x, y] = polar(GROUND, a, 10 + burst * 26, FLAT);
    const high = (52 + chance(i) * 42) * grow * (1 - burst * 0.4);
    const wide = 8 + chance(i + 5) * 4;
    // Shards at the sides lean outward, those in front and behind stand almost straight, because
    // the cosine is near 0 there.
    const lean = Math.cos(a) * high * 0.55;
    const tip = [x + lean, y - high - burst * 10];
    const [left, right] = [-wide, wide].map((w) => [x + lean * 0.75 + w, y - high * 0.69]);
    const body = d`M${x - wide} ${y - 2}L${left}L${tip}L${right}L${x + wide} ${y}Q${x} ${y + 4} ${x - wide} ${y - 2}Z`;
    // The dark face reuses tip and right from the body, so both share an edge; a change to the
    // body's right side carries over by itself.
    const dark = d`M${x + 1} ${y}L${x + lean * 0.75 + 1} ${y - high * 0.6}L${tip}L${right}L${x + wide} ${y}Z`;
    const edge = d`M${x - wide * 0.4} ${y - 4}L${x + lean * 0.8 - wide * 0.3} ${y - high * 0.7}`;
    const crystal =
      flat(body, tone('#FFFFFF', '#A9E4FF', '#3F8FDC'), fade) + flat(dark, '#2F78C8', 0.35 * fade);
    return [y, crystal + line(edge, '#FFFFFF', 1.2, 0.9 * fade)];
  });
  const flakes = many(14, (i: number, a: number, b: number) => {
    const at = polar([120, 150], a * TURN, 16 + out(t) * (40 + b * 48), 0.72);
    const fill = i % 2 ? '#FFFFFF' : '#BFEBFF';
    return star(at, 7 * hump(span(t, 0.2 + b * 0.25, 1)), { points: 6, thin: 0.3, fill });
  });
  return [
    light([120, 172], 92 * grow, 56 * grow, FROST, 0.85 * fade),
    wave(t, 74, '#DDF6FF', 5),
    stack(shards),
    star([120, 150], 40 * hump(span(t, 0, 0.4)), { points: 6, thin: 0.2 }),
    flakes,
  ].join('');
}

export function lightning(t: number, frame: number): string {
  // One strength for each frame, so frame must be a whole number from 0 to 7; another would give
  // undefined and turn the sizes into NaN.
  const power = [0.35, 1, 0.75, 1, 0.55, 0.3, 0.12, 0][frame];
  /** A jagged line that differs in every frame. */
  const bolt = (from: Point, to: Point, steps: number, spread: number, shift: number) =>
    Array.from({ length: steps + 1 }, (_, i) => {
      // The first and last points get no shift, so a bolt starts and ends exactly where asked. The
      // seed depends on the frame, so a frame drawn again gives the same line.
      const off = i % steps ? (chance(frame * 13 + shift + i) - 0.5) * spread : 0;
      return [from[0] + ((to[0] - from[0]) * i) / steps + off, from[1] + ((to[1] - from[1]) * i) / steps];
    });
  const main = bolt([128, 4], GROUND, 8, 42, 0);
  // A branch starts on a point of the main bolt, so i must lie within its nine points. The shifts
  // 20 and 29 keep its seeds apart from those of the main bolt and of the other branch.
  const branch = (i: number, dx: number, shift: number) =>
    bolt(main[i], [main[i][0] + dx, main[i][1] + 46], 3, 18, shift);
  // Three strokes of one path, from wide and dim to narrow and white; width 6 gives 15.6, 9 and
  // 4.2. The white core is at full opacity from power 0.67 on.
  const draw = (points: readonly Point[], width: number) => {
    const path = `M${points.map((p: Point) => d`${p}`).join('L')}`;
    const glare =
      line(path, '#4A6BFF', width * 2.6, 0.45 * power) + line(path, '#9FC8FF', width * 1.5, 0.9 * power);
    return glare + line(path, '#FFFFFF', width * 0.7, Math.min(1, power * 1.5));
  };
  const sparks = many(9, (_: unknown, a: number, b: number) => {
    const from = polar(GROUND, a * TURN, 14 + t * 52, FLAT);
    return line(
      d`M${from}L${polar(GROUND, a * TURN + 0.12, 22 + t * 62 + b * 8, FLAT)}`,
      '#DDE8FF',
      2.2,
      1 - t,
    );
  });
  const wide = 88 * power + 14;
  return [
    light(GROUND, wide, wide * 0.48, ['#FFFFFF', '#8FB4FF', '#5A3FE0'], 0.4 + power * 0.6 - t * 0.3),
    power > 0.1 ? draw(branch(3, -48, 20), 2.6) + draw(branch(5, 44, 29), 2.6) + draw(main, 6) : '',
    wave(t, 66, '#BFD4FF', 4),
    star([120, 184], 34 * power, { points: 8, thin: 0.22, turn: frame }),
    sparks,
  ].join('');
}

export function heal(t: number): string {
  const fade = hump(t) ** 0.6;
  // Twelve points climb 8.7 each while they turn and draw in from 38 to about 28. A second call
  // half a turn on gives the opposite strand.
  const ribbon = (start: number) => {
    const points = Array.from({ length: 12 }, (_, i) => {
      const [x, y] = polar([120, 188 - i * 8.7], t * 7 + i * 0.45 + start, 38 - i * 0.9, 0.26);
      return d`${x} ${y}`;
    });
    return line(`M${points.join('L')}`, '#D8FFB0', 3, 0.75 * fade);
  };
  const rising = many(8, (i: number, a: number, b: number) => {
    const k = (t * 1.1 + a) % 1;
    const r = 8 * hump(k) * fade;
    const cross = 'M-.3 -1L.3 -1L.3 -.3L1 -.3L1 .3L.3 .3L.3 1L-.3 1L-.3 .3L-1 .3L-1 -.3L-.3 -.3Z';
    const leaf = 'M-.5 -.8Q.9 -.6 .5 .8Q-.9 .6 -.5 -.8Z';
    // The shapes are drawn between -1 and 1, so r is their half size in points, and k carries them
    // up from y = 186 to 78.
    const place = (x: number, y: number) => [80 + b * 80 + x * r, 186 - k * 108 + y * r];
    return r < 0.6 ? '' : flat(bend(i % 2 ? cross : leaf, place), i % 2 ? '#F4FFE0' : '#7FE05A');
  });
  return [
    light([120, 184], 62, 26, LEAF, 0.9 * fade),
    flat('M74 186L86 66H154L166 186Q120 206 74 186Z', beam('#E9FFC8', '#8FF07A', '#4FCF6A'), 0.6 * fade),
    ring(GROUND, 24 + t * 34, 10 + t * 14, '#C8FF9A', 3, 1 - t),
    ribbon(0) + ribbon(TURN / 2) + rising,
  ].join('');
}
