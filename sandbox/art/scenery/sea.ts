/** What grows and shines on the floor of the sea. */
import { both, d, glow, oval, type Point, line as stroke, tone } from '../pen';
import { all, type Dice, dots, fill, rect, shadow, times } from './pen';

/** A branch of coral forks until it is thin. */
function branch(
  [x, y]: Point,
  a: number,
  long: number,
  wide: number,
  r: Dice,
): [path: string, wide: number][] {
  // The sine is subtracted because y grows downward in SVG, so angles between 0 and pi point up:
  // 2.1 leans left, 0.75 leans right.
  const tip = [x! + Math.cos(a) * long, y! - Math.sin(a) * long];
  const own: [string, number] = [d`M${x!} ${y!}L${tip}`, wide];
  // Each fork keeps 0.68 of the width, and that shrinking ends the recursion. A start of 19 gives
  // 12.9, 8.8 and 6.0, so four generations, or 15 strokes. The test comes after `own` is made, so
  // the last thin twig is still drawn.
  if (wide < 7) return [own];
  return [
    own,
    ...[-0.5, 0.42].flatMap((turn) =>
      branch(tip, a + turn + r.from(-0.14, 0.14), long * 0.74, wide * 0.68, r),
    ),
  ];
}
/**
 * Takes the colours first and returns the drawing function, so one shape serves several palettes.
 * It reads three entries, from dark to light.
 */
export const coral =
  ([dark, middle, light]: readonly string[]) =>
  (r: Dice): string => {
    // Grown once and then stroked three times. Growing anew for each layer would roll other
    // angles, and the layers would no longer lie on each other.
    const parts = [
      ...branch([-8, -10], 2.1, 44, 19, r),
      ...branch([6, -10], 1.3, 52, 21, r),
      ...branch([20, -8], 0.75, 34, 15, r),
    ];
    // `more` is added to every stroke's width. At -5 the thinnest twig, about 6.0 wide, still
    // keeps 1.0; smaller starting widths could fall to zero or below.
    const grown = (more: number, colour: string, dx = 0) =>
      all(
        parts,
        ([path, wide]) => `<g transform="translate(${dx} ${-dx})">${stroke(path, colour, wide + more)}</g>`,
      );
    // Widest first: the dark layer survives as a rim around the middle one, and the narrow light
    // one lies on top, moved 1.6 left and down.
    return shadow(62, 17, 4, -8) + grown(5, dark!) + grown(0, middle!) + grown(-5, light!, -1.6);
  };

/** An open clam as large as a table, with its pearl. */
export const clam = (): string => {
  // Seven ribs fan out from the hinge: x runs from -57 to 57 at the top but is drawn in to 0.36 of
  // that below. The outer ones end 15 lower, following the shell's edge.
  const ribs = (high: number, low: number) =>
    times(7, (i) => {
      const x = (i - 3) * 19;
      return d`M${x * 0.36} ${low}Q${x * 0.8} ${(high + low) / 2} ${x} ${high + Math.abs(i - 3) * 5}`;
    }).join('');
  // Painted from back to front. The lower lip must come after the pearl: its edge lies near y -30
  // in the middle and hides the pearl's foot, which reaches -24.
  return [
    shadow(84, 20, 2, -8),
    fill(
      'M-72 -66Q-66 -112 -46 -106Q-40 -128 -20 -118Q0 -136 20 -118Q40 -128 46 -106Q66 -112 72 -66L34 -30H-34Z',
      '#8C5E8E',
    ),
    fill(
      'M-64 -66Q-58 -100 -43 -96Q-36 -116 -18 -108Q0 -124 18 -108Q36 -116 43 -96Q58 -100 64 -66L30 -34H-30Z',
      '#F4C8DC',
    ),
    stroke(ribs(-100, -36), '#D996BC', 4),
    oval([0, -50], 46, 40, glow('#FFFFFF', '#FFE6F4', '#C070D0'), 0, 0.9),
    oval([0, -44], 20, 20, tone('#FFFFFF', '#F4ECFF', '#B4A4D8')) + oval([-6, -51], 6, 5, '#FFFFFF'),
    fill('M-78 -44Q-70 -30 -40 -34Q0 -26 40 -34Q70 -30 78 -44Q80 -6 34 2H-34Q-80 -6 -78 -44Z', '#B07AB0'),
    fill('M20 -31Q34 -33 40 -34Q70 -30 78 -44Q80 -6 34 2H10Z', '#7E4E84'),
    stroke(
      times(6, (i) => d`M${(i - 2.5) * 24} -32Q${(i - 2.5) * 20} -14 ${(i - 2.5) * 12} 0`).join(''),
      '#7E4E84',
      3.4,
    ),
  ].join('');
};

/** Ribbons of weed that sway though there is no wind. */
export function kelp(r: Dice): string {
  const blade = (i: number) => {
    const x = i * 13 - 34 + r.from(-4, 4);
    const high = r.from(90, 170);
    // The two control points are pushed to opposite sides by this amount, which bends the blade
    // into an S.
    const s = r.from(-16, 16);
    return {
      path: d`M${x} -6C${x + s} ${-high * 0.3} ${x - s} ${-high * 0.6} ${x + s * 0.6} ${-high}`,
      colour: r.pick(['#2F8A72', '#3FA880', '#1F6E66']),
    };
  };
  // Kept in a list because each blade is stroked twice, and the thin pale stroke has to follow the
  // same curve as the wide one.
  const blades = times(6, blade);
  return (
    shadow(54, 14, 0, -8) +
    all(blades, ({ path, colour }) => stroke(path, colour, 12) + stroke(path, '#8CE0B0', 2.4, 0.7))
  );
}

/** Pillars that carry a jellyfish in place of a lamp. */
export const jellyLamp = (): string =>
  shadow(28, 9, 0, -8) +
  fill('M-17 -6H17L12 -20H-12Z', '#5C8C9C') +
  rect(-6, -64, 12, 46, '#A8D4D8') +
  rect(1, -64, 5, 46, '#5C8C9C') +
  oval([0, -92], 52, 48, glow('#E6FFFF', '#7FF0F0', '#2A90D0'), 0, 0.8) +
  stroke(
    'M-13 -86Q-18 -74 -11 -64M-5 -86Q-8 -72 -3 -60M5 -86Q9 -72 3 -60M13 -86Q18 -74 11 -64',
    '#7FF0F0',
    3,
  ) +
  fill(
    'M-22 -84Q-24 -114 0 -116Q24 -114 22 -84Q15 -90 11 -84Q5 -91 0 -84Q-5 -91 -11 -84Q-15 -90 -22 -84Z',
    '#8CF4F4',
  ) +
  fill('M-14 -92Q-14 -110 0 -111Q-8 -104 -7 -92Z', '#E6FFFF');

/** Air that rises from the sand. */
export const bubbles = (r: Dice): string =>
  all(
    times(8, () => [r.from(-26, 26), r.from(-110, -6), r.from(3, 9)]),
    ([x, y, size]) =>
      oval([x!, y!], size!, size!, '#DFFBFF', 0, 0.28) +
      dots([[x! - size! * 0.3, y! - size! * 0.3]], '#FFFFFF', size! * 0.6, 0.9),
  );

/** Stone fish whose mouths hold the lintel: whoever enters the palace swims or walks below it. */
export const seaGate = (): string => {
  const fish = (s: number) => {
    // Mirrors by coordinates: local x -34 becomes 116 on one side and -116 on the other. Negative
    // x thus faces the passage on both sides.
    const at = (x: number, y: number) => [s * (150 + x), y];
    return (
      fill(d`M${at(-34, -8)}L${at(34, -8)}L${at(28, -34)}L${at(-28, -34)}Z`, '#5C8C9C') +
      fill(
        d`M${at(-22, -34)}C${at(-36, -90)} ${at(-26, -150)} ${at(-44, -186)}Q${at(-16, -212)} ${at(14, -192)}C${at(36, -150)} ${at(30, -90)} ${at(22, -34)}Z`,
        '#8CC8CC',
      ) +
      fill(
        d`M${at(6, -34)}C${at(16, -90)} ${at(22, -150)} ${at(8, -196)}L${at(14, -192)}C${at(36, -150)} ${at(30, -90)} ${at(22, -34)}Z`,
        '#4E8C98',
      ) +
      fill(d`M${at(14, -120)}L${at(54, -136)}L${at(40, -104)}L${at(56, -84)}L${at(20, -84)}Z`, '#F08A6A') +
      stroke(
        all(
          [60, 84, 108, 132],
          (up) => d`M${at(-20, -up)}Q${at(-10, -up - 14)} ${at(0, -up)}Q${at(10, -up - 14)} ${at(20, -up)}`,
        ),
        '#4E8C98',
        3.4,
      ) +
      oval(at(-14, -172), 9, 9, '#FFF6C8') +
      oval(at(-16, -172), 4.4, 5, '#12323A')
    );
  };
  // The lintel follows the fish so that its ends, at x 112 and -112, cover the tips of the mouths
  // at 106 and -106.
  return [
    shadow(214, 20, 0, -10),
    both(fish),
    fill('M-112 -178Q0 -232 112 -178V-204Q0 -262 -112 -204Z', '#F08A6A'),
    stroke('M-112 -200Q0 -258 112 -200', '#FFD9B0', 5),
    oval([0, -238], 44, 40, glow('#FFFFFF', '#BFF8FF', '#3A90D8'), 0, 0.9),
    oval([0, -238], 21, 21, tone('#FFFFFF', '#D8F4FF', '#7FB4DC')),
  ].join('');
};
