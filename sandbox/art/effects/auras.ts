/** What surrounds an actor for a while: whirls and rings; and the light around a button. */
import { beam, bend, d, type Layer, line, oval, stack, tone } from '../pen';
import { chance, FIRE, FLAT, flat, GROUND, hump, light, many, polar, ring, SUN, star, TURN } from './light';

/** Blades of wind that circle the body. */
export function whirl(t: number): string {
  // A crescent: six points along the outer edge, then six back along an inner edge that `hump`
  // draws in towards the axis, most in the middle. The second list must be reversed, or the
  // outline would cross itself. The depth is the height on the screen of the middle of the outer
  // edge.
  const blade = (turn: number, up: number, r: number): Layer => {
    const a = turn + t * TURN * (1 / 3);
    const at = (k: number, out: number) => polar([120, 190 - up], a + k * 1.7, r * out, 0.34);
    const steps = [0, 0.2, 0.4, 0.6, 0.8, 1];
    const outer = steps.map((k) => d`${at(k, 1)}`).join('L');
    const inner = [...steps]
      .reverse()
      .map((k) => d`${at(k, 1 - 0.3 * hump(k))}`)
      .join('L');
    return [at(0.5, 1)[1], flat(`M${outer}L${inner}Z`, tone('#FFFFFF', '#BFEBFF', '#5AA9F0'), 0.85)];
  };
  // Three blades at each of three heights, narrower towards the top. In one period a blade moves a
  // third of a turn, to where its neighbour began, so the loop closes. The added 1 and 2 radians
  // keep the levels from lining up.
  const blades = [0, 1, 2].flatMap((i) => [
    blade((i / 3) * TURN, 22, 74),
    blade((i / 3) * TURN + 1, 58, 60),
    blade((i / 3) * TURN + 2, 92, 44),
  ]);
  // Here each grain makes a whole turn, since the grains are scattered and none could take
  // another's place.
  const dust = many(9, (_, a, b) => {
    const [x, y] = polar(GROUND, a * TURN + t * TURN, 60 + b * 24, FLAT);
    return oval([x, y], 3 + b * 3, 2 + b * 2, '#E9DEC3', 0, 0.6);
  });
  return light(GROUND, 84, 34, ['#FFFFFF', '#8FD8FF', '#3A86D8'], 0.5) + dust + stack(blades);
}

/** Red fire that rises around whoever rages. */
export function fury(t: number): string {
  // The path is drawn in units, root at 0 and tip at -1, and `at` stretches it. The lean is
  // multiplied by the height, so the tip bends while the root stays on its ring. `chance(i)` gives
  // each tongue its own start, so they do not rise together. The added 8 and 0.1 keep a tongue
  // from vanishing altogether at its lowest.
  const tongues = Array.from({ length: 12 }, (_, i): Layer => {
    const [x, y] = polar([120, 188], (i / 12) * TURN, 42, 0.36);
    const life = (t + chance(i)) % 1;
    const high = 70 * hump(life) + 8;
    const lean = Math.sin(i * 2 + t * TURN) * 6;
    const at = (path: string) => bend(path, (px, py) => [x + px * 9 + lean * -py, y + py * high]);
    const fill = beam('#FFD35A', '#F0441E', '#B3200F');
    return [
      y,
      flat(at('M-1 0C-1.2 -.4 -.2 -.5 0 -1C.3 -.6 1.3 -.4 1 0Q0 .1 -1 0Z'), fill, 0.8 * hump(life) + 0.1),
    ];
  });
  // Each spark climbs 130 and starts again below; its size follows `hump`, so it is small at both
  // ends of the path.
  const sparks = many(8, (_, a, b) => {
    const k = (t + b) % 1;
    return star([74 + a * 92, 186 - k * 130], 6 * hump(k), { fill: '#FFD98A' });
  });
  return light([120, 150], 70, 76, ['#FFD0A0', '#F0442A', '#8C1616'], 0.4) + stack(tongues) + sparks;
}

/** Rings with beads of light that turn around the feet. */
export function soulRing(t: number): string {
  // Moves on by two of the eight places in one period, so each bead ends where another began.
  const bead = (i: number): Layer => {
    const at = polar(GROUND, ((i + t * 2) / 8) * TURN, 54, FLAT);
    return [at[1], light(at, 10, 10, SUN) + star(at, 8, { thin: 0.22 })];
  };
  // The minus sign turns the signs against the beads, by one of twelve places in a period. They
  // fill the space from 36 to 45, between the rings at 32 and 54.
  const sign = (i: number) => {
    const at = (turn: number, r: number) => polar(GROUND, ((i - t + turn) / 12) * TURN, r, FLAT);
    return d`M${at(-0.3, 36)}L${at(0.3, 36)}L${at(0.22, 45)}L${at(-0.22, 45)}Z`;
  };
  const signs = Array.from({ length: 12 }, (_, i) => sign(i)).join('');
  // The signs lie flat under the beads, and `stack` puts the near beads over the far ones.
  return [
    light(GROUND, 66, 28, ['#FFF3C4', '#F2A63B', '#C2410F'], 0.55),
    ring(GROUND, 54, 54 * FLAT, '#A5611B', 5, 0.7) + ring(GROUND, 54, 54 * FLAT, '#FFE9A8', 2.4),
    ring(GROUND, 32, 32 * FLAT, '#FFD35A', 1.8, 0.9),
    flat(signs, '#FFF3C4', 0.9),
    stack(Array.from({ length: 8 }, (_, i) => bead(i))),
  ].join('');
}

/** Paper charms that fly in, stick and burst into light. */
export function talisman(t: number): string {
  // The flight is over at t = 0.4; from then on this stays 1 and the charms hold still.
  const come = Math.min(1, t / 0.4);
  // Full until 0.65, then down to exactly 0 at t = 1.
  const fade = 1 - Math.max(0, t - 0.65) / 0.35;
  // The distance shrinks from 92 to 36. The square root makes the start fast: at t = 0.1 `come` is
  // 0.25 and half the way is done, at 64. `place` tilts by a shear, which is close enough to a
  // rotation for so small an angle. Paper and writing go through the same `place`, so the signs
  // stay on the paper.
  const charm = (i: number): Layer => {
    const a = (i / 5) * TURN + 0.4;
    const [x, y] = polar([120, 140], a, 92 - 56 * come ** 0.5, 0.5);
    const sway = Math.sin(t * 9 + i) * 0.14 * (1 - come);
    const place = (px: number, py: number) => [x + px - py * sway, y + py + px * sway];
    const paper = flat(bend('M-8 -17L8 -17L8 17L-8 17Z', place), tone('#FFF6B8', '#F7D35A', '#D99A2A'), fade);
    return [
      y,
      paper +
        line(
          bend('M-4 -12L4 -12M0 -12L0 12M-5 -4L5 -4M-4 5Q0 0 4 5M-5 11L5 11', place),
          '#C22A1A',
          1.8,
          fade,
        ),
    ];
  };
  // Starts at 0.35, shortly before the charms arrive; until then the clamp holds the input at 0.
  const burst = hump(Math.max(0, (t - 0.35) / 0.65));
  return [
    light([120, 150], 86 * burst, 70 * burst, FIRE, 0.8),
    ring(GROUND, 20 + t * 56, (20 + t * 56) * FLAT, '#FFD35A', 4 * (1 - t) + 0.5, 1 - t),
    stack(Array.from({ length: 5 }, (_, i) => charm(i))),
    star([120, 140], 54 * burst, { points: 8, thin: 0.2, turn: t }),
  ].join('');
}

/** Light that runs around a button of 160 x 44 points. */
export function buttonGlow(t: number): string {
  const frame = (colour: string, width: number, opacity: number, more = '') =>
    `<rect x="20" y="18" width="160" height="44" rx="12" fill="none" stroke="${colour}" stroke-width="${width}" stroke-opacity="${opacity}"${more}/>`;
  // The length of the outline: 2 x (160 + 44), less 8 x 12 for the corners, plus 75.4 for their
  // arcs. It must change with the size or radius in `frame`.
  const round = 387.4;
  // Dash and gap make up half the outline, so two lights run opposite each other, and half a round
  // per period closes the loop. Starting the offset at `long` puts the head of the dash at half
  // the outline times `t`, whatever its length: the three strokes share a head and differ only in
  // their tails.
  const run = (long: number, width: number, colour: string, opacity: number) =>
    frame(
      colour,
      width,
      opacity,
      ` stroke-linecap="round" stroke-dasharray="${long} ${round / 2 - long}" stroke-dashoffset="${long - (round / 2) * t}"`,
    );
  // Swings between 0.25 and 0.55, which leaves room for the 0.2 added below.
  const pulse = 0.4 + Math.sin(t * TURN) * 0.15;
  return [
    frame('#FFB13A', 8, pulse * 0.5) + frame('#FFE9A8', 1.8, pulse + 0.2),
    run(80, 7, '#FF9A1E', 0.35) + run(52, 4.4, '#FFC94A', 0.7) + run(24, 3, '#FFFBE0', 1),
  ].join('');
}
