/** What stands in the forest of the foxes, where it never gets light. */
import { both, d, glow, oval, type Point, line as stroke, tone } from '../pen';
import { beam, GILT, paperLantern, roof, TILES } from './buildings';
import { all, cloud, type Dice, dots, fill, points, rect, shadow, strewn, times } from './pen';
import { GREEN } from './plants';

/** Bark from light to dark, leaves from dark to light. */
interface Elder {
  /**
   * Read by position, so three are needed: the lit left side, the trunk with its boughs, then the
   * shaded side and the cracks.
   */
  readonly bark: readonly string[];
  /**
   * Four are needed: three layers of foliage from the bottom up, then the specks of light on them.
   */
  readonly leaves: readonly string[];
  /** Something looks out of it. */
  readonly haunted?: boolean;
}
/**
 * The flag adds a pair of glowing eyes to the hollow of the trunk.
 */
export const NIGHT_ELDER: Elder = {
  bark: ['#6B5A6E', '#453A50', '#2A2238'],
  leaves: ['#232E58', '#33457A', '#4D66A4', '#8FA6E0'],
  haunted: true,
};
/**
 * Without the flag the hollow is still drawn but stays empty. The leaves are the shared `GREEN`,
 * so a change to that list shows here too.
 */
export const BANYAN: Elder = { bark: ['#8F6E50', '#6B5040', '#463226'], leaves: GREEN };
/** Yellow charms with a red sign, as they hang where spirits are asked to stay away. */
const charms = (at: readonly Point[]) =>
  fill(
    all(at, ([x, y]) => d`M${x - 7} ${y}h14v30h-14Z`),
    '#F2C84A',
  ) +
  stroke(
    all(at, ([x, y]) => d`M${x - 3} ${y + 7}h6M${x} ${y + 7}v16M${x - 3} ${y + 15}h6`),
    '#C2261A',
    2,
  );
/** Silk that somebody has tied there, with a wish. */
const wishes = (at: readonly Point[]) =>
  fill(
    all(at, ([x, y]) => d`M${x - 4} ${y}h8l3 34l-7 -6l-7 6Z`),
    '#E2412A',
  );

/** A tree as old as the land around it. */
export const elder =
  ({ bark, leaves, haunted }: Elder) =>
  (r: Dice): string => {
    // Three clouds, each smaller and further up and to the left than the one before, so that the
    // darkest stays visible below and to the right. For a width of 118 the top one is 78 wide.
    const crown = ([x, y, rx, ry]: Point) =>
      fill(cloud(r, x, y + 7, rx, ry, 13), leaves[0]) +
      fill(cloud(r, x - 2, y - 3, rx * 0.93, ry * 0.86, 12), leaves[1]) +
      fill(cloud(r, x - 9, y - 13, rx * 0.66, ry * 0.55, 10), leaves[2]) +
      dots(strewn(r, 12, x, y - 5, rx * 0.9, ry * 0.6), leaves[3], 6, 0.8);
    // Only the bend is rolled; the end hangs straight below the start. With the lengths used here
    // the vines from y -250 end between -200 and -154.
    const vine = (x: number, top: number, long: number) =>
      stroke(d`M${x} ${top}q${r.from(-8, 8)} ${long / 2} 0 ${long}`, leaves[1], 3.4);
    // The two side shapes repeat the trunk's own edges, so a change to its outline has to be made
    // in them as well. Boughs and vines come before the crowns, which cover their ends. The crowns
    // run from the lowest to the highest, so the treetop lies over the others. The eyes are set
    // around x 4, the middle of the hollow.
    return [
      shadow(170, 40, 10, -22),
      fill(
        'M-150 -6Q-96 -18 -78 -60C-64 -110 -72 -180 -58 -250H62C72 -190 62 -120 82 -62Q100 -20 152 -4Q112 2 86 -6Q70 14 34 2Q0 16 -30 2Q-66 14 -84 -6Q-112 4 -150 -6Z',
        bark[1],
      ),
      fill(
        'M24 6C34 -80 20 -170 34 -250H62C72 -190 62 -120 82 -62Q100 -20 152 -4Q112 2 86 -6Q70 14 24 6Z',
        bark[2],
      ),
      fill(
        'M-78 -60C-64 -110 -72 -180 -58 -250H-34C-50 -180 -38 -110 -54 -52Q-66 -22 -112 -8Q-92 -28 -78 -60Z',
        bark[0],
      ),
      stroke('M-28 -6Q-16 -50 -26 -96M-6 -200Q-16 -170 -8 -140M50 -20Q38 -70 48 -120', bark[2], 4),
      // the hollow
      fill('M-22 -62Q-26 -122 6 -128Q34 -120 30 -62Q4 -46 -22 -62Z', '#120C22'),
      haunted
        ? both((s) => oval([4 + s * 9, -92], 9, 8, glow('#FFD9FF', '#F07CF0', '#8A2AD0'), 0, 0.9)) +
          both((s) => fill(d`M${4 + s * 4} -90L${4 + s * 15} -97L${4 + s * 12} -88Z`, '#FFE0A0'))
        : '',
      // from those who fear it, and from those who wish
      stroke('M-70 -162Q0 -136 70 -162', '#7E1A1C', 9) + stroke('M-70 -164Q0 -138 70 -164', '#E2412A', 4),
      wishes(points('-56,-157 -28,-150 30,-150 58,-157')) + charms(points('-42,-153 1,-148 44,-153')),
      stroke('M-40 -230Q-110 -250 -130 -290M40 -230Q110 -250 138 -284', bark[1], 24),
      ...[-170, -118, 128, 176].map((x) => vine(x, -250, r.from(50, 96))),
      all(
        [
          [-124, -282, 118, 58],
          [130, -276, 118, 58],
          [0, -262, 132, 52],
          [-62, -342, 112, 58],
          [74, -346, 112, 56],
          [4, -396, 92, 46],
        ],
        crown,
      ),
    ].join('');
  };

/** A fox of stone that has been given a red bib. */
export const foxStone = (): string =>
  shadow(36, 11, 2, -9) +
  fill('M-28 -4H28L25 -24H-25Z', '#7C8398') +
  rect(-26, -29, 52, 6, '#B4BCCE') +
  fill('M20 -29Q40 -46 32 -76Q46 -58 42 -40Q38 -28 20 -29Z', '#9AA3BA') +
  fill('M-16 -29C-20 -52 -14 -72 0 -74C14 -72 22 -52 18 -29Z', '#B4BCCE') +
  fill('M4 -29C10 -44 10 -60 4 -74C16 -70 22 -50 18 -29Z', '#7C8398') +
  fill('M-18 -78L-21 -106L-7 -92H7L21 -106L18 -78L0 -62Z', '#C9D0DE') +
  fill('M5 -92H7L21 -106L18 -78L0 -62Z', '#8E97AE') +
  fill('M-15 -66Q0 -56 15 -66L13 -48Q0 -36 -13 -48Z', '#C8321E') +
  stroke('M-12 -82L-4 -79M12 -82L4 -79', '#2A2238', 2.6);

/** Foxfire: it burns without anything to burn, and hovers. */
export const foxFire = (): string =>
  oval([0, -6], 20, 6, '#140C2A', 0, 0.5) +
  oval([0, -52], 52, 52, glow('#FFE6FF', '#C070F5', '#5A2AC0'), 0, 0.75) +
  fill(
    'M-15 -40Q-22 -60 -6 -74Q-6 -64 0 -68Q2 -84 -3 -96Q16 -80 13 -62Q19 -66 19 -72Q24 -52 14 -38Q0 -28 -15 -40Z',
    '#A45CF8',
  ) +
  fill('M-8 -40Q-12 -54 -2 -62Q2 -54 5 -60Q12 -48 8 -39Q0 -33 -8 -40Z', '#EBD2FF');

/** Toadstools that shine. */
export function glowcaps(r: Dice): string {
  // All offsets are multiplied by `size` and count from the foot, so a toadstool grows upward from
  // where it stands. At size 1 the stem ends at 13 and the cap begins at 12, an overlap that hides
  // the joint.
  const cap = ([x, y, size]: Point) =>
    stroke(d`M${x} ${y}v${-13 * size}`, '#CFE6E0', 5 * size) +
    fill(
      d`M${x - 13 * size} ${y - 12 * size}Q${x - 11 * size} ${y - 27 * size} ${x} ${y - 28 * size}Q${x + 11 * size} ${y - 27 * size} ${x + 13 * size} ${y - 12 * size}Q${x} ${y - 7 * size} ${x - 13 * size} ${y - 12 * size}Z`,
      '#3FF0C8',
    ) +
    dots(
      [
        [x - 5 * size, y - 18 * size],
        [x + 3 * size, y - 22 * size],
        [x + 6 * size, y - 15 * size],
      ],
      '#E0FFF4',
      4 * size,
    );
  const light = oval([0, -16], 56, 30, glow('#DFFFF4', '#3FF0C8', '#1A7A8A'), 0, 0.5);
  // The largest stands lowest and comes last, since it is wide enough to overlap the two behind
  // it.
  const at = [
    [-22, -8, r.from(0.7, 1)],
    [18, -14, r.from(0.5, 0.8)],
    [2, -4, r.from(0.9, 1.3)],
  ];
  return light + all(at, cap);
}

/** A gate hung with charms: from here on the forest is theirs. */
export const charmGate = (): string =>
  shadow(150, 18, 0, -10) +
  both(
    (s) =>
      rect(s * 104 - 9, -176, 18, 168, '#A8321F') +
      rect(s * 104 + 1, -176, 8, 168, '#6E1B14') +
      fill(d`M${s * 104 - 20} -4H${s * 104 + 20}L${s * 104 + 15} -30H${s * 104 - 15}Z`, '#7C8398'),
  ) +
  beam(124, -150, 15) +
  beam(112, -176, 12) +
  charms(points('-78,-136 -46,-136 46,-136 78,-136')) +
  wishes(points('-62,-136 62,-136 -94,-136 94,-136')) +
  roof(0, -180, 150, 36, TILES.slate, 0.6) +
  rect(-34, -172, 68, 34, GILT) +
  rect(-30, -168, 60, 26, '#2A2238') +
  // the head of a fox
  fill('M-12 -164L-5 -159H5L12 -164L10 -152L0 -144L-10 -152Z', '#FFE29A') +
  both((s) => paperLantern(s * 132, -146, 12));

/** Spider lilies, which flower where nobody comes back from. */
export function lilies(r: Dice): string {
  const bloom = ([x, y]: Point) => {
    const rays = times(7, (i) => {
      // Seven petals are about 0.9 radians apart. Rolling each by at most 0.2 keeps neighbours at
      // least 0.5 apart, so they cannot change places.
      const a = (i / 7) * 2 * Math.PI + r.from(-0.2, 0.2);
      // The circle is flattened from 12 to 8 and raised by 4, so the flower is seen from the side
      // and opens upward.
      const [dx, dy] = [Math.cos(a) * 12, Math.sin(a) * 8 - 4];
      return d`M${x} ${y}q${dx * 0.3} ${dy * 0.4 - 8} ${dx} ${dy}`;
    });
    const threads = times(8, (i) => {
      // The half step and the even spacing set the threads apart from the rolled petals. They
      // reach 19 sideways instead of 12, and their ends all lie above the heart of the flower,
      // between 2 and 20.
      const a = ((i + 0.5) / 8) * 2 * Math.PI;
      return d`M${x} ${y}q${Math.cos(a) * 12} ${Math.sin(a) * 4 - 2} ${Math.cos(a) * 19} ${Math.sin(a) * 9 - 11}`;
    });
    return stroke(threads.join(''), '#FF9A6A', 1.4) + stroke(rays.join(''), '#F0402C', 4);
  };
  // Flowers stand 15 apart and move by at most 5, so two stay at least 5 from each other. The
  // stems are all 26 long, so a lower flower also has a lower foot. Blooms are painted after every
  // stem, and no stem crosses one.
  const at = times(5, (i) => [i * 15 - 30 + r.from(-5, 5), r.from(-46, -24)]);
  return (
    stroke(
      all(at, ([x, y]) => d`M${x} ${y}V${y + 26}`),
      '#4A3A3A',
      2.4,
    ) + all(at, bloom)
  );
}

/** The bridge over the river of the dead, which one crosses away from the viewer. */
export function lastBridge(): string {
  // The length is twelve courses of 32. The 13 rows and 24 joints below are counted from it, so
  // changing it means changing them too.
  const [half, long] = [112, 384];
  const row = (i: number) => d`M${-half} ${-i * 32}h${half * 2}`;
  // Two joints fall in each course, and the pattern repeats after three courses. Joints 0 and 1
  // stand at x -66 and 26 in the nearest one, 2 and 3 at 66 and -40 in the next. The largest x is
  // 92, inside the half width of 112.
  const joint = (i: number) => d`M${((i % 3) - 1) * 66 + (i % 2) * 26} ${-Math.floor(i / 2) * 32}v-32`;
  // Only the position is mirrored. The pale strips stay at the left edge of rail and post on both
  // sides, so the light keeps its direction. A post with its skull reaches from 4 to 93 above its
  // y, and the next begins 96 above, so the order of the posts does not matter.
  const side = (s: number) =>
    rect(s * half - 13, -long - 34, 26, long + 34, s < 0 ? '#8C7F92' : '#5C5064') +
    rect(s * half - 13, -long - 34, 7, long + 34, s < 0 ? '#B4A8BA' : '#76687E') +
    rect(s * half - 13, -34, 26, 34, s < 0 ? '#6A5E72' : '#463C4E') +
    all(
      times(5, (i) => -i * 92 - 4),
      (y) =>
        rect(s * half - 17, y - 64, 34, 60, '#6A5E72') +
        rect(s * half - 17, y - 64, 12, 60, '#A092A8') +
        rect(s * half - 21, y - 70, 42, 9, '#C4B8CA') +
        oval([s * half, y - 80], 13, 13, tone('#FFFBEA', '#D8CCB8', '#8A7C84')) +
        dots(
          [
            [s * half - 5, y - 81],
            [s * half + 5, y - 81],
          ],
          '#2A1A2A',
          5,
        ),
    );
  // The pale strip down the middle is half transparent, so the joints show through it. The sides
  // come last because they cover the edges of the deck, reaching from 99 to 125 while it ends at
  // 112.
  return [
    fill(d`M${-half - 24} ${-long + 50}H${half + 34}V-56H${-half - 24}Z`, '#1A0812', 0.4),
    rect(-half, -long, half * 2, long, '#7A6E80'),
    stroke(times(13, row).join('') + times(24, joint).join(''), '#544A5C', 3),
    fill(d`M-34 ${-long}H34V0H-34Z`, '#8E8294', 0.5),
    both(side),
  ].join('');
}
