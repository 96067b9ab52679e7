/** Great moments, as lights behind and before an actor. Each paints itself at a time in milliseconds, up to 1500. */
import { beam, d, line, oval, type Point, shape, spline, tone } from '../pen';
import { FLAT, flat, GROUND, hump, light, many, out, polar, ring, span, star, TURN } from './light';

interface Moment {
  readonly behind: string;
  readonly front: string;
}

/**
 * In the palettes the order matters: light gets all three colours, while code that picks with i %
 * 2 gets only the first two.
 */
const GOLDEN = ['#FFFDE8', '#FFD35A', '#FF9A1E'];
const BLUE = ['#FFFFFF', '#9FD8FF', '#4A7CF0'];
const PURPLE = ['#FFF0FF', '#D88AFF', '#8A2AE0'];
const RED = ['#FFF0D0', '#FF7A3A', '#C21A12'];
/** Where the golden word stands. */
const WORD = [120, 26];

/** Rays behind the word. */
const sun = (ms: number, colours: readonly string[]) => {
  // One factor for both ends of the life: it opens from 80 to 320 ms and closes from 1150 to 1500
  // ms, and it scales the glow and the tips of the rays alike.
  const open = out(span(ms, 80, 320)) * (1 - span(ms, 1150, 1500));
  const rays = many(18, (i) => {
    const a = (i / 18) * TURN + ms / 2600;
    const far = (i % 2 ? 54 : 76) * open;
    return flat(
      d`M${polar(WORD, a - 0.05, 16)}L${polar(WORD, a, far)}L${polar(WORD, a + 0.05, 16)}Z`,
      colours[i % 2],
      0.75,
    );
  });
  return light(WORD, 70 * open, 62 * open, colours, 0.95) + rays;
};
/** A ring that runs over the ground. */
const wave = (ms: number, from: number, colour: string, reach = 92) => {
  // Outside its 620 ms the wave is an empty string, so callers can add it at any time without a
  // check. Both radii take the same growth, the second times FLAT, so the ring keeps its slope on
  // the ground.
  const t = span(ms, from, from + 620);
  return t > 0 && t < 1
    ? ring(GROUND, 16 + out(t) * reach, (16 + out(t) * reach) * FLAT, colour, 7 * (1 - t) + 0.6, 1 - t)
    : '';
};
const sparks = (ms: number, n: number, colours: readonly string[], wide = 84) =>
  many(n, (i, a, b) => {
    // Each spark has its own window: with b = 0.5 it rises from 350 to 1200 ms.
    const t = span(ms, 100 + b * 500, 900 + b * 600);
    // The same parity picks the colour below, so the sparks on the left take the first colour and
    // those on the right the second.
    const side = i % 2 ? 1 : -1; // beside the body, never on it
    return star([120 + side * (40 + a * (wide - 30)), 190 - t * (120 + a * 50)], 8 * hump(t), {
      fill: colours[i % 2],
    });
  });

/** Level-up: wings of light open behind the back, a lotus on the ground. */
export function levelUp(ms: number): Moment {
  const open = out(span(ms, 60, 420));
  const fade = 1 - span(ms, 1050, 1450);
  const feather = (side: number, i: number) => {
    // Negative angles point up, as y grows downward: feather 0 stands at -62 degrees and is the
    // longest, feather 4 hangs at 22 degrees and is the shortest.
    const a = (-62 + i * 21) * (Math.PI / 180);
    const long = (96 - i * 11) * open;
    const root = [120 + side * (10 + i * 1.5), 136 + i * 6];
    // r runs along the feather and w across it. Only x is multiplied by side, which makes the left
    // wing an exact mirror of the right.
    const at = (r: number, w: number): Point => [
      root[0] + side * (Math.cos(a) * r - Math.sin(a) * w),
      root[1] + Math.sin(a) * r + Math.cos(a) * w,
    ];
    const vane = d`M${at(0, -4)}Q${at(long * 0.55, -15)} ${at(long, -2)}Q${at(long * 0.6, 9)} ${at(0, 4)}Z`;
    return (
      flat(vane, tone('#FFFFFF', '#FFE48A', '#FF9A1E'), 0.9 * fade) +
      line(d`M${at(4, 0)}Q${at(long * 0.55, -4)} ${at(long * 0.93, -2)}`, '#FFFDF0', 1.4, fade)
    );
  };
  const petal = (i: number) => {
    const a = (i / 12) * TURN;
    const at = (r: number, k: number) => polar(GROUND, a + k, r * open, FLAT);
    return flat(
      d`M${at(20, -0.2)}Q${at(46, -0.24)} ${at(66, 0)}Q${at(46, 0.24)} ${at(20, 0.2)}Z`,
      '#FFD35A',
      0.75 * fade,
    );
  };
  // Later pieces cover earlier ones. The feathers therefore go from 4 down to 0, so that the
  // longest lies on top, and the sun comes last, over the wings. The light in front is a short
  // flash that is gone after 180 ms.
  return {
    behind:
      light([120, 150], 90 * open, 80 * open, GOLDEN, 0.8 * fade) +
      light(GROUND, 92 * open, 40 * open, GOLDEN, fade) +
      many(12, petal) +
      wave(ms, 80, '#FFF3C4') +
      wave(ms, 300, '#FFD35A') +
      [-1, 1].flatMap((side) => [4, 3, 2, 1, 0].map((i) => feather(side, i))).join('') +
      sun(ms, GOLDEN),
    front:
      light([120, 140], 60, 76, GOLDEN, 0.85 * (1 - span(ms, 0, 180))) +
      sparks(ms, 16, ['#FFFDE8', '#FFC24A']),
  };
}

/** A new skill: a ring of eight signs turns on the ground, a stroke of ink closes around the word. */
export function newSkill(ms: number): Moment {
  const open = out(span(ms, 40, 380));
  const fade = 1 - span(ms, 1100, 1500);
  // Each character is one line of a sign, from the inside out at 56, 64 and 72: 1 is whole, 0 has
  // a gap in the middle. So 101 gives whole, broken, whole. All signs join into one path and are
  // painted by a single call.
  const signs = ['111', '011', '101', '001', '110', '010', '100', '000']
    .map((lines, i) => {
      const a = (i / 8) * TURN + ms / 1500;
      return [...lines]
        .map((whole, k) => {
          const r = (56 + k * 8) * open;
          const at = (w: number) => polar(GROUND, a + w, r, FLAT);
          return whole === '1'
            ? d`M${at(-0.22)}L${at(0.22)}`
            : d`M${at(-0.22)}L${at(-0.05)}M${at(0.05)}L${at(0.22)}`;
        })
        .join('');
    })
    .join('');
  const brush = span(ms, 120, 480);
  // The number of points stays 25 and only the angle they cover grows, up to 5.9 radians, a little
  // less than a full turn, so the stroke stays open. At brush 0 all points coincide, which is why
  // the stroke is left out below until brush is above 0.
  const circle = Array.from({ length: 25 }, (_, i) => polar(WORD, -1.2 + (i / 24) * brush * 5.9, 47, 0.95));
  const side = (s: number) => {
    const t = span(ms, 150, 800);
    return shape(
      d`M${[120 + s * 46, 188]}Q${[120 + s * (66 + 12 * t), 130]} ${[120 + s * 52, 188 - 140 * t]}Q${[120 + s * (52 + 10 * t), 130]} ${[120 + s * 46, 188]}Z`,
      beam('#4A7CF0', '#9FD8FF', '#FFFFFF'),
      0,
      0.85 * fade,
    );
  };
  return {
    behind:
      light(GROUND, 100 * open, 44 * open, BLUE, 0.95 * fade) +
      ring(GROUND, 84 * open, 84 * FLAT * open, '#DDF3FF', 2.6, fade) +
      ring(GROUND, 48 * open, 48 * FLAT * open, '#DDF3FF', 1.6, fade) +
      line(signs, '#FFFFFF', 3.2, fade) +
      side(-1) +
      side(1) +
      light(WORD, 74 * open, 66 * open, BLUE, 0.9 * fade) +
      (brush > 0
        ? line(spline(circle), '#1C3A9C', 9, 0.55 * fade) + line(spline(circle), '#E6F6FF', 4.5, fade)
        : ''),
    front:
      light([120, 140], 56, 72, BLUE, 0.8 * (1 - span(ms, 0, 160))) + sparks(ms, 14, ['#FFFFFF', '#9FD8FF']),
  };
}

/** A rare find: a column of light beside the player, in which the thing itself floats, 62 points above the ground. */
const FIND = [196, 190];
export function rareFind(ms: number): Moment {
  const open = out(span(ms, 0, 260));
  const fade = 1 - span(ms, 1200, 1550);
  const [x, y] = FIND;
  // wide is half the width at the ground; the top is narrowed to 0.8 of it, and the foot bulges
  // down to look round.
  const column = (wide: number, colours: readonly string[], opacity: number) =>
    flat(
      d`M${x - wide} ${y}L${x - wide * 0.8} ${y - 176 * open}H${x + wide * 0.8}L${x + wide} ${y}Q${x} ${y + wide * 0.7} ${x - wide} ${y}Z`,
      beam(...colours),
      opacity * fade,
    );
  // The centre of the glow and the rays climbs with the column and stops at y = 128, the 62 points
  // above the ground where the thing floats.
  const at = [x, y - 62 * open];
  const rays = many(14, (i) => {
    const a = (i / 14) * TURN + ms / 1600;
    return flat(
      d`M${polar(at, a - 0.07, 10)}L${polar(at, a, (i % 2 ? 34 : 50) * open)}L${polar(at, a + 0.07, 10)}Z`,
      PURPLE[i % 2],
      0.8 * fade,
    );
  });
  return {
    behind:
      light(FIND, 56 * open, 24 * open, PURPLE, fade) +
      column(26, ['#8A2AE0', '#D88AFF', '#FFF0FF'], 0.8) +
      column(12, ['#FFFFFF', '#FFE6FF', '#FFFFFF'], 0.9) +
      light(at, 46 * open, 46 * open, PURPLE, fade) +
      rays,
    front: many(12, (i, a, b) => {
      // Sparks repeat every 900 ms, shifted by b, so some are already high at the start: at 450 ms
      // with b = 0.7 the sum 1.2 wraps to 0.2, and the spark is at y = 158.
      const t = (ms / 900 + b) % 1;
      return star([x - 30 + a * 60, y - t * 160], 7 * hump(t) * fade, {
        fill: i % 2 ? '#FFF0FF' : '#FFD35A',
      });
    }),
  };
}

/** A boss's death: light breaks out of its cracks, one stroke of red ink, embers and coins. */
export function bossDeath(ms: number): Moment {
  // The burst starts at 420 ms, just when the cracks reach full length. The same burst then thins
  // and fades them, so moving one of these times means moving the other, and the wave that also
  // starts at 420.
  const crack = span(ms, 80, 420);
  const burst = span(ms, 420, 1100);
  const fade = 1 - span(ms, 1150, 1550);
  const mid = [120, 112];
  const cuts = many(11, (i, a, b) => {
    const turn = (i / 11) * TURN + a * 0.4;
    // Odd and even points bend to opposite sides of the ray, which makes the crack jagged; b sets
    // how strongly.
    const p = [12, 34, 62, 94].map((r, k) => polar(mid, turn + (k % 2 ? 0.16 : -0.1) * (b + 0.4), r * crack));
    return line(d`M${p[0]}L${p[1]}L${p[2]}L${p[3]}`, '#FFFDE8', 3.4 * (1 - burst), 1 - burst);
  });
  const stroke = span(ms, 180, 380);
  const tip = [18 + 208 * stroke, 62 - 50 * stroke];
  const ink =
    stroke > 0
      ? shape(
          d`M${[14, 60]}Q${[60 + 60 * stroke, 20]} ${tip}Q${[70 + 60 * stroke, 56]} ${[14, 68]}Z`,
          tone('#FF5A3A', '#C21A12', '#6A0A0A'),
          0,
          0.92 * fade,
        )
      : '';
  const flying = many(26, (i, a, b) => {
    const [x, y] = polar(mid, a * TURN, out(burst) * (40 + b * 84));
    // The fall grows with the square of burst, so pieces fly out first and drop late. Embers take
    // back 60 * burst of it and drift up; coins, each third piece, stop at y = 196 and seem to
    // spin as their width swings between 0.4 and 1 of their size.
    const down = y + burst ** 2 * 90;
    const size = 4 + b * 3;
    if (burst <= 0) return '';
    return i % 3
      ? star([x, down - burst * 60], 9 * (1 - burst) + 2, {
          fill: i % 2 ? '#FFB13A' : '#FF5A2A',
          opacity: fade,
        })
      : oval(
          [x, Math.min(196, down)],
          size * (0.4 + 0.6 * Math.abs(Math.sin(ms / 90 + i))),
          size,
          tone('#FFF6C2', '#FFC531', '#C26A10'),
          0.8,
          fade,
        );
  });
  // The flash in front lasts from 360 to 640 ms and so hides the change from cracks to flying
  // pieces. The ink comes last and crosses everything.
  return {
    behind: light(mid, 118 * crack, 104 * crack, RED, 0.75 * fade),
    front:
      cuts +
      light(
        mid,
        130 * hump(span(ms, 360, 640)),
        120 * hump(span(ms, 360, 640)),
        ['#FFFFFF', '#FFE48A', '#FF5A2A'],
        1,
      ) +
      wave(ms, 420, '#FFD98A', 110) +
      flying +
      ink,
  };
}
