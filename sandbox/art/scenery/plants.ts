/*
 * Draws plants as SVG text, each with its origin at the middle of the foot's lower edge, so that
 * upward is negative. The layers are strung together from back to front, mostly from dark shades
 * to light ones, and a later one covers those before it. Size, lean and scattered spots come from
 * the dice handed in, so equal dice give an equal plant. Nothing is kept between calls.
 */
import { d, oval, type Point, line as stroke } from '../pen';
import { all, cloud, type Dice, dots, fill, group, points, shadow, strewn, times } from './pen';

/**
 * Shades of a crown from dark to light: the first three fill its layers, the fourth dots it. The
 * tree also recognises this very list as the one that sheds no leaves.
 */
export const GREEN = ['#1F4B3C', '#2F6B4C', '#4C8C58', '#7FB368'];
export const PEACH = ['#A8436A', '#DB6F95', '#F59DB8', '#FFE0EA'];
export const PLUM = ['#7A1F35', '#B8334E', '#EE7186', '#FFE0E4'];
export const MAPLE = ['#8C2F1E', '#C9502B', '#EC8440', '#FFC27A'];
/** The four parts of a crown, the upper one last: x, y, half width, half height. */
const CROWN = [
  [-46, -112, 62, 36],
  [50, -106, 66, 38],
  [2, -84, 84, 40],
  [0, -150, 78, 44],
];

export const tree =
  (leaves: readonly string[]) =>
  (r: Dice): string => {
    const size = r.from(0.82, 1);
    // Each layer is smaller than the last and shifted up and to the left, so the dark one shows as
    // shade below and to the right. A half width of 62 becomes about 58 and then 41.
    const crown = ([x, y, rx, ry]: Point) =>
      fill(cloud(r, x, y + 5, rx, ry, 11), leaves[0]) +
      fill(cloud(r, x - 1, y - 2, rx * 0.93, ry * 0.86, 10), leaves[1]) +
      fill(cloud(r, x - 6, y - 10, rx * 0.66, ry * 0.55, 8), leaves[2]) +
      dots(strewn(r, 7, x, y - 4, rx * 0.9, ry * 0.6), leaves[3], 6, 0.8);
    const trunk =
      fill('M-13 4C-8 -30 -16 -50 -4 -96H10C6 -56 14 -30 16 4Q2 10 -13 4Z', '#5B4030') +
      fill('M4 4C2 -30 4 -60 8 -96H10C6 -56 14 -30 16 4Z', '#3E2A20') +
      stroke('M-4 -60Q-30 -70 -40 -96M4 -70Q30 -76 46 -98', '#5B4030', 8);
    // This compares the list itself, not its colours: a copy of GREEN would shed leaves. The 16
    // spots use up 32 draws, so a green and a peach tree from equal dice also differ in their
    // crowns.
    const fallen = leaves === GREEN ? '' : dots(strewn(r, 16, 0, -10, 96, 24), leaves[2], 5.5, 0.9);
    const side = r.often(0.5) ? -1 : 1;
    // Shadow and fallen leaves stay outside the group, so neither the tree's size nor its
    // mirroring changes them.
    return shadow(86, 26, 8, -10) + fallen + group(0, -12, [size * side, size], trunk + all(CROWN, crown));
  };

export function bamboo(r: Dice): string {
  const stem = (i: number) => {
    const [x, y] = [i * 16 - 58 + r.from(-4, 4), r.from(-26, -4)];
    const [high, lean] = [r.from(125, 175), r.from(-14, 16)];
    // The handle stands straight above the root, so the cane rises upright and leans only towards
    // its top. The shift dx yields the same curve again for the light line on its left.
    const cane = (dx: number) => d`M${x + dx} ${y}Q${x + dx} ${y - high * 0.6} ${x + lean + dx} ${y - high}`;
    const leaf = () => {
      const t = r.from(0.45, 1.02);
      const long = r.from(20, 34) * (r.often(0.5) ? -1 : 1);
      const drop = r.from(-8, 16);
      // The squared share follows the bend of the cane closely enough for leaves to sit on it:
      // halfway up a cane 150 high with a lean of 16, the leaf starts 4 to the side and 75 up.
      const [lx, ly] = [x + lean * t * t, y - high * t];
      const tip = [lx + long, ly + drop];
      return d`M${lx} ${ly}Q${lx + long / 2} ${ly + drop / 2 - 7} ${tip}Q${lx + long / 2} ${ly + drop / 2 + 5} ${lx} ${ly}Z`;
    };
    // The gaps of 4 in the dashed light line look like the joints of the cane.
    const joints = `<path d="${cane(-1.5)}" stroke="#C2E08A" stroke-width="1.5" stroke-dasharray="18 4" fill="none"/>`;
    const leaves = all(['#4C8543', '#8CC35E', '#3B6E3C'], (colour) => fill(times(4, leaf).join(''), colour));
    return stroke(cane(0), r.pick(['#5E9A4A', '#77B257', '#4C8543']), 6) + joints + leaves;
  };
  return shadow(76, 18, 4, -12) + times(8, stem).join('');
}

export function bush(r: Dice): string {
  const s = r.from(0.9, 1.15);
  return [
    shadow(36, 11, 2, -12),
    fill(cloud(r, 0, -26 * s, 34 * s, 21 * s, 9), '#2F5B34'),
    fill(cloud(r, -1, -30 * s, 30 * s, 17 * s, 8), '#467A3C'),
    fill(cloud(r, -5, -35 * s, 18 * s, 10 * s, 6), '#6BA04A'),
    dots(strewn(r, 7, -1, -30, 25, 13), r.often(0.3) ? '#FFE0EA' : '#A4CC68', 4.5, 0.9),
  ].join('');
}

export function flowers(r: Dice): string {
  const at = times(9, () => [r.from(-30, 30), r.from(-38, -6)]);
  const stalk = ([x, y]: Point) =>
    d`M${x} ${y}V${y + 8}M${x} ${y + 7}L${x - 4} ${y + 3}M${x} ${y + 7}L${x + 4} ${y + 2}`;
  // Four dots, each 2.4 from the centre and 4.6 wide, just overlap there and make one blossom.
  const petals = at.flatMap(([x, y]) =>
    points('-2.4,0 2.4,0 0,-2.4 0,2.4').map(([dx, dy]) => [x + dx, y + dy]),
  );
  const colour = r.pick(['#FFFFFF', '#FFE48A', '#FFB8CC', '#D9C2FF']);
  return stroke(all(at, stalk), '#4C7F38', 1.8) + dots(petals, colour, 4.6) + dots(at, '#E8962E', 3);
}

export function lotus(r: Dice): string {
  const leaf =
    oval([0, 5], 34, 16, '#0F4A4E', 0, 0.45) +
    fill('M0 0L32 -7A34 16 0 1 1 24 -12Z', '#3F8F54') +
    stroke('M0 0L-30 4M0 0L-14 13M0 0L14 13M0 0L-22 -10M0 0L2 -15', '#7CC474', 1.8);
  const bloom =
    fill('M-18 -2Q-20 -16 -6 -20Q-10 -6 0 0Q10 -6 6 -20Q20 -16 18 -2Q8 8 0 8T-18 -2Z', '#F58BB0') +
    fill('M0 -28Q12 -14 0 4Q-12 -14 0 -28Z', '#FFD3E2') +
    fill('M-12 -20Q2 -10 0 5Q-14 0 -12 -20ZM12 -20Q-2 -10 0 5Q14 0 12 -20Z', '#FAB2CB');
  const put = (x: number, y: number, size: number, body: string) => group(x, y, [size, size], body);
  // Leaf and bloom are fixed shapes, so only their scale varies; the small third leaf always keeps
  // its size.
  const [a, b] = [r.from(0.7, 0.95), r.from(0.6, 0.8)];
  return (
    put(-30, -30, a, leaf) +
    put(26, -18, b, leaf) +
    put(4, -8, 0.5, leaf) +
    put(-6, -30, r.from(0.7, 1), bloom)
  );
}

export function reeds(r: Dice): string {
  const blade = () => {
    const [x, y, high] = [r.from(-26, 26), r.from(-14, -4), r.from(34, 62)];
    return d`M${x} ${y}Q${x} ${y - high * 0.6} ${x + r.from(-12, 12)} ${y - high}`;
  };
  const head = () => {
    const [x, y] = [r.from(-24, 24), r.from(-66, -44)];
    return stroke(d`M${x} ${y + 14}V${y + 46}`, '#8CAA55', 2) + stroke(d`M${x} ${y}V${y + 13}`, '#8A5A34', 6);
  };
  return stroke(times(11, blade).join(''), '#6E9A4A', 2.6) + times(5, head).join('');
}

/** An old pine: a bent trunk that carries flat clouds of needles. */
export function pine(r: Dice): string {
  const side = r.often(0.5) ? -1 : 1;
  // Heights are shares of the half width, which keeps wide and narrow cushions equally flat: 50
  // gives layers 18, 15 and 9 high.
  const cushion = ([x, y, rx]: Point) =>
    fill(cloud(r, x, y + 4, rx, rx * 0.36, 10), '#1F4B3C') +
    fill(cloud(r, x - 1, y - 2, rx * 0.92, rx * 0.3, 9), '#2F6B4C') +
    fill(cloud(r, x - 5, y - 8, rx * 0.66, rx * 0.18, 8), '#4C8C58') +
    dots(strewn(r, 6, x, y - 7, rx * 0.8, rx * 0.2), '#7FB368', 4.6, 0.8);
  const body =
    fill(
      'M-14 4C-6 -40 -28 -70 -14 -112C-6 -140 8 -158 4 -190H14C18 -150 6 -136 2 -110C-6 -74 16 -40 16 4Q2 10 -14 4Z',
      '#6B4A34',
    ) +
    fill(
      'M4 4C8 -36 -12 -70 -4 -110C2 -136 14 -150 9 -190H14C18 -150 6 -136 2 -110C-6 -74 16 -40 16 4Z',
      '#452E22',
    ) +
    stroke('M-14 -84Q-40 -90 -56 -102M0 -120Q34 -122 52 -140M4 -160Q-16 -168 -30 -178', '#6B4A34', 7);
  // They sit at the ends of the branches and on the tip of the trunk, so move them along with
  // those paths. The order from low to high lets upper cushions cover lower ones.
  const cushions = [
    [-56, -106, 50],
    [54, -144, 48],
    [-26, -184, 42],
    [12, -214, 46],
  ];
  return shadow(70, 22, 8, -10) + group(0, -12, [side, 1], body + all(cushions, cushion));
}

/** A willow lets its twigs hang down to the ground. */
export function willow(r: Dice): string {
  const twig = (colour: string, n: number, wide: number) => {
    const path = times(n, (i) => {
      // Each twig gets its own slot between -1 and 1 and is shaken only within it, so no wide gap
      // opens in the curtain. It also keeps the root in the next line from going negative.
      const x = ((i + r.from(0.1, 0.9)) / n) * 2 - 1;
      const top = -168 - Math.sqrt(1 - x * x) * 30 + r.from(0, 34);
      // Twigs at the sides reach down to about -34, those in the middle end between -54 and -104
      // and leave the trunk in view.
      const low = -34 - (1 - Math.abs(x)) * r.from(20, 70);
      return d`M${x * wide * 0.62} ${top}Q${x * wide * 1.06} ${top + 14} ${x * wide + r.from(-5, 5)} ${low}`;
    });
    return stroke(path.join(''), colour, 6.5, 0.95);
  };
  const trunk =
    fill('M-15 4C-8 -40 -20 -80 -8 -150H12C8 -90 18 -40 18 4Q2 10 -15 4Z', '#6B5238') +
    fill('M5 4C4 -40 0 -90 8 -150H12C8 -90 18 -40 18 4Z', '#453322');
  // Clouds and twigs alternate, and each curtain is lighter, thinner and narrower than the one
  // before, so the darker twigs still show at the sides.
  const crown =
    fill(cloud(r, 0, -172, 76, 44, 12), '#3F6E3A') +
    twig('#4C7F38', 26, 96) +
    fill(cloud(r, -3, -178, 68, 36, 11), '#5E9440') +
    twig('#77AC4C', 22, 88) +
    fill(cloud(r, -10, -188, 46, 20, 9), '#8CC35E') +
    twig('#A4CC68', 12, 74);
  return shadow(90, 26, 6, -10) + group(0, -12, [1, 1], trunk + crown);
}

/** Burnt branches. */
export function deadTree(r: Dice): string {
  const side = r.often(0.5) ? -1 : 1;
  const limbs =
    stroke(
      'M0 -70Q-34 -92 -48 -138M-30 -104Q-54 -108 -70 -98M4 -92Q34 -104 46 -150M34 -116Q56 -118 66 -136',
      '#2B2128',
      9,
    ) +
    stroke(
      'M0 -100Q-4 -140 10 -176M4 -140Q-14 -154 -16 -172M-48 -136L-56 -158M46 -148L40 -170',
      '#2B2128',
      6,
    ) +
    stroke('M-3 -72Q-36 -94 -50 -138M-3 -100Q-7 -140 7 -176', '#5A4750', 2.4);
  const trunk = fill('M-16 4C-8 -30 -12 -60 -8 -104H8C8 -60 10 -30 18 4Q2 10 -16 4Z', '#2B2128');
  const light = fill('M-16 4C-8 -30 -12 -60 -8 -104H-3C-6 -60 -2 -30 -6 6Z', '#5A4750');
  // The trunk follows the limbs to cover where they start. Only the height is stretched or shrunk;
  // the width is at most mirrored.
  return shadow(54, 18, 6, -10) + group(0, -12, [side, r.from(0.9, 1.1)], limbs + trunk + light);
}
