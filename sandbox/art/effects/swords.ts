/** Flying swords. */
import { GILT, GOLD } from '../figures/materials';
import { d, type Layer, line, oval, shape, stack, tone } from '../pen';
import { arc, MID, motes, on } from './floating';
import { light, polar, ring, TURN } from './light';

/**
 * The origin lies at the guard: the blade goes up into negative y, the grip down to 21 and the
 * knob to about 26. Every blade path must start at y = 0 to meet it. wide is half the guard.
 */
const hilt = (wide: number, grip: string, stone: string) =>
  shape(
    d`M0 6Q${-wide * 0.5} 7 ${-wide} -1Q${-wide * 0.4} 1 0 -2Q${wide * 0.4} 1 ${wide} -1Q${wide * 0.5} 7 0 6Z`,
    GOLD,
    1,
  ) +
  shape('M-2.2 5H2.2V21H-2.2Z', grip, 1) +
  line('M-2 9L2 11M-2 13L2 15M-2 17L2 19', GILT, 0.9) +
  oval([0, 23], 3.2, 3.2, GOLD, 1) +
  oval([0, 2], 2.8, 2.8, stone, 0.8);
/**
 * The hilt is painted after the blade and so covers its lower end.
 */
const sword = (blade: string, steel: string, core: string, wide: number, grip: string, stone: string) =>
  shape(blade, steel, 1.3) + line(core, '#FFFFFF', 1.6, 0.9) + hilt(wide, grip, stone);

/** One plain blade that hangs in the air over a thread of wind. */
export function willow(t: number): string {
  const y = Math.sin(t * TURN) * 4;
  const blade = sword(
    'M-4 0L-4.4 -62L0 -76L4.4 -62L4 0Z',
    tone('#FFFFFF', '#BFE6D8', '#4F9C8E'),
    'M0 -66V-4',
    11,
    '#2F6A5C',
    '#62CFA0',
  );
  // Called twice, with the blade painted in between, so the rings seem to wrap around it. They bob
  // half as far as the blade, 2 against 4.
  const wind = (before: boolean) =>
    [
      [46, 26],
      [58, 34],
      [38, 18],
    ]
      .map(([up, r], i) =>
        arc(
          [120, 120 + up - 44 + y * 0.5],
          r,
          r * 0.24,
          before,
          i % 2 ? '#E8FFF4' : '#9FE8C8',
          2.4 - i * 0.3,
        ),
      )
      .join('');
  return (
    wind(false) +
    on([120, 144 + y], Math.sin(t * TURN) * 3, 1.1, blade) +
    wind(true) +
    motes(t, 6, 50, '#D8FFEA')
  );
}
/** Two blades, ice and thunder, that circle each other. */
export function twins(t: number): string {
  const one = (k: number, steel: string, grip: string, stone: string): Layer => {
    // k is the share of the circle: 0 and 0.5 keep the swords opposite each other. At t = 0.25 the
    // first is in front, at 120, 146 with scale 1.2, and the other behind at 120, 130 with scale
    // 1.04.
    const a = (t + k) * TURN;
    const blade = sword(
      'M-4.6 0L-6 -16L-3.6 -22L-5 -58L0 -74L5 -58L3.6 -22L6 -16L4.6 0Z',
      steel,
      'M0 -62V-6',
      14,
      grip,
      stone,
    );
    // The sine orders the two for stack, so they swap front and back as they circle.
    return [
      Math.sin(a),
      on([120 + Math.cos(a) * 22, 138 + Math.sin(a) * 8], Math.cos(a) * 26, 1.12 + Math.sin(a) * 0.08, blade),
    ];
  };
  const ringAt = (before: boolean) =>
    arc([120, 142], 52, 17, before, '#7A5CF0', 5) + arc([120, 142], 52, 17, before, '#DDF6FF', 1.8);
  return (
    light(MID, 66, 66, ['#F4F0FF', '#8FA8FF', '#7A5CF0'], 0.5) +
    ringAt(false) +
    stack([
      one(0, tone('#FFFFFF', '#9FE3FF', '#2F7FD8'), '#1F3F7A', '#7FE8FF'),
      one(0.5, tone('#FFFFFF', '#D9B0FF', '#6A3FC8'), '#3A1F6A', '#F0A0FF'),
    ]) +
    ringAt(true) +
    motes(t, 8, 60, '#EAF4FF')
  );
}
/** A golden king of swords before a fan of nine more. */
export function sovereign(t: number): string {
  const small =
    shape('M-3 0L-3.6 -32L0 -44L3.6 -32L3 0Z', tone('#FFFFFF', '#FFE08A', '#E0802A'), 1) +
    line('M0 -36V-3', '#FFFFFF', 1) +
    shape('M-6.4 -1.5Q0 3 6.4 -1.5L4 4H-4Z', GOLD, 0.9) +
    shape('M-1.4 4H1.4V11H-1.4Z', '#8E1B12', 0.8);
  // The outer swords come first and 0 last, so the middle one lies on top. Steps of 25 degrees
  // spread the fan to 100 degrees on either side.
  const fan = [4, -4, 3, -3, 2, -2, 1, -1, 0]
    .map((i) => {
      const turn = i * 25;
      // The delay uses the distance from the middle, so both sides move alike and the sway,
      // between 42 and 50, runs outward.
      const far = 46 + Math.sin(t * TURN - Math.abs(i)) * 4;
      // A sword with turn 0 points up, but angle 0 points right, hence the 90 degrees taken off
      // for the place only.
      return on(polar([120, 122], ((turn - 90) / 360) * TURN, far), turn, 1.06, small);
    })
    .join('');
  const king = sword(
    'M-6 0L-7 -14L-12 -22L-7 -27L-8 -50L-12 -57L-6.4 -62L0 -84L6.4 -62L12 -57L8 -50L7 -27L12 -22L7 -14L6 0Z',
    tone('#FFFDE8', '#FFC94A', '#D84A1E'),
    'M0 -72V-8M-5 -44L0 -38L5 -44',
    20,
    '#8E1B12',
    '#E2412A',
  );
  // The rings cover the inner ends of the fan, and the king stands over both.
  return (
    light([120, 112], 92, 92, ['#FFFBE0', '#FFC24A', '#FF7A1E'], 0.6) +
    fan +
    ring([120, 122], 35, 35, '#8E1B12', 4.4, 1) +
    ring([120, 122], 35, 35, '#FFD98A', 2.2, 1) +
    on([120, 156 + Math.sin(t * TURN) * 3], 0, 1.12, king) +
    motes(t, 9, 74, '#FFF6C8')
  );
}
