/** The camp of the demons' army: stakes, horns and war drums. */
import { both, d, glow, oval, line as stroke, tone } from '../pen';
import { all, type Dice, dots, fill, points, rect, shadow, times } from './pen';

/**
 * Both lists run from light to dark, and the drawings pick by position: index 0 lies on lit sides,
 * index 2 in shade. Reordering a list would turn the light around.
 */
const WOOD = ['#8A5A44', '#5E3A32', '#3A2224'];
const HORN = ['#F4E2C0', '#C9A478', '#7A5240'];

/**
 * Up is negative y, and the tip rises 20 above `top`: a top of -68 ends at -88. The whole stake is
 * filled first, then a lit strip from x - 10 to x - 2 goes over it, so the order matters.
 */
const stake = (x: number, foot: number, top: number) =>
  fill(d`M${x - 10} ${foot}V${top}L${x} ${top - 20}L${x + 10} ${top}V${foot}Z`, WOOD[1]) +
  fill(d`M${x - 10} ${foot}V${top}L${x} ${top - 20}L${x - 2} ${top}V${foot}Z`, WOOD[0]);

/** Of an ox, without its horns. */
const skull = (y: number, chin: number) =>
  fill(
    d`M-22 ${y}Q-20 ${y - 18} 0 ${y - 18}Q20 ${y - 18} 22 ${y}L12 ${y + 18}L8 ${chin}H-8L-12 ${y + 18}Z`,
    HORN[0],
  );
/**
 * Needs the same `y` as the skull it sits on. With y = -160 the lowest corner is at 12, -146,
 * where the skull is still about 14 wide on each side, so the sockets stay within the bone.
 */
const sockets = (y: number) =>
  both((s) => fill(d`M${s * 4} ${y + 6}L${s * 15} ${y}L${s * 12} ${y + 14}Z`, '#2B1220'));

/** Sharpened stakes, tied together; several in a row join. */
export function palisade(r: Dice): string {
  // Stakes are 20 wide and stand 21 apart, from -63 to 63, so they fill -73 to 73 and the rails
  // reach one unit further. The least height, 74, puts the shoulders at 12 - 74 = -62, level with
  // the upper rail; a shorter stake would slip below it.
  const stakes = times(7, (i) => [i * 21 - 63, r.from(74, 98)]);
  return (
    shadow(84, 13, 4, -6) +
    all(stakes, ([x, high]) => stake(x, -6, 12 - high)) +
    stroke('M-74 -34H74M-74 -62H74', WOOD[2], 7) +
    stroke('M-74 -36H74M-74 -64H74', '#A8805A', 2.4)
  );
}
/**
 * The same fence seen along its length: the stakes follow each other down the picture, with feet
 * from -86 to -6. They are drawn from the farthest to the nearest, so that each one overlaps the
 * one behind it.
 */
export function palisadeSide(r: Dice): string {
  return (
    shadow(26, 48, 6, -46) +
    all(
      times(5, (i) => [r.from(-3, 3), i * 20 - 92]),
      ([x, y]) => stake(x, y + 6, y - r.from(70, 84)),
    )
  );
}

/** A drum as high as a man. */
export const drum = (): string =>
  shadow(52, 15, 2, -10) +
  stroke('M-34 -8L-20 -46M34 -8L20 -46M-40 -10H40', WOOD[2], 9) +
  oval([10, -66], 46, 46, WOOD[2]) +
  oval([4, -66], 46, 46, '#A8242A') +
  dots(
    times(12, (i) => [Math.cos(i / 1.91) * 41 - 2, Math.sin(i / 1.91) * 41 - 66]),
    '#F0C45A',
    6,
  ) +
  oval([-2, -66], 36, 36, tone('#FFF4DC', '#E6CFA4', '#A8825A')) +
  fill('M-24 -78Q-2 -66 20 -78L12 -64L16 -50L-2 -58L-20 -50L-16 -64Z', '#7A1420');

/** Skulls on a stake, with the horns of an ox. */
export const totem = (): string =>
  shadow(26, 9, 0, -8) +
  rect(-5, -150, 10, 142, WOOD[1]) +
  rect(1, -150, 4, 142, WOOD[2]) +
  stroke('M-24 -96H24', WOOD[2], 7) +
  both((s) => fill(d`M${s * 20} -92L${s * 30} -50L${s * 22} -58L${s * 14} -46L${s * 12} -92Z`, '#A8242A')) +
  both(
    (s) =>
      stroke(d`M${s * 14} -152Q${s * 44} -150 ${s * 42} -184`, HORN[2], 12) +
      stroke(d`M${s * 14} -153Q${s * 43} -152 ${s * 41} -183`, HORN[0], 6),
  ) +
  skull(-160, -120) +
  fill('M6 -177Q20 -174 22 -160L12 -142L8 -120H2Z', HORN[1]) +
  sockets(-160) +
  stroke('M-3 -130V-122M3 -130V-122', '#2B1220', 2.4);

/** Spears and blades of those who sleep. */
export const rack = (): string =>
  shadow(72, 13, 2, -8) +
  stroke('M-56 -6V-62M56 -6V-62', WOOD[1], 9) +
  all(
    points('-40,128 -22,112 -2,134 18,116 38,126'),
    ([x, high]) =>
      stroke(d`M${x} -8V${22 - high}`, '#3A2A32', 5) +
      fill(
        d`M${x - 8} ${24 - high}Q${x - 10} ${8 - high} ${x} ${-8 - high}Q${x + 10} ${8 - high} ${x + 8} ${24 - high}Z`,
        '#D3CEDC',
      ) +
      fill(d`M${x} ${24 - high}V${-8 - high}Q${x + 10} ${8 - high} ${x + 8} ${24 - high}Z`, '#8C869C'),
  ) +
  stroke('M-66 -58H66M-66 -26H66', WOOD[0], 8) +
  stroke('M-66 -55H66M-66 -23H66', WOOD[2], 3);

/** Whoever watches from up there has a fire beside him. */
export const watchtower = (): string =>
  shadow(100, 24, 6, -14) +
  stroke('M-62 -8L-44 -206M62 -8L44 -206M-58 -50L50 -130M58 -50L-50 -130', WOOD[2], 13) +
  stroke('M-64 -9L-46 -206M60 -9L42 -206', WOOD[0], 5) +
  rect(-76, -222, 152, 20, WOOD[1]) +
  rect(-76, -222, 152, 5, '#A8805A') +
  rect(-70, -262, 140, 40, WOOD[2]) +
  all(
    times(8, (i) => i * 20 - 70),
    (x) => fill(d`M${x} -220V-266L${x + 9} -276L${x + 18} -266V-220Z`, WOOD[1]),
  ) +
  stroke('M-58 -262V-316M58 -262V-316', WOOD[2], 9) +
  oval([0, -284], 58, 46, glow('#FFE9A0', '#FFB347', '#E8502A'), 0, 0.8) +
  fill(
    'M-15 -264Q-20 -284 -7 -296Q-6 -286 0 -290Q2 -302 -2 -312Q17 -298 12 -282Q18 -286 18 -292Q22 -274 14 -264Z',
    '#FF9A3A',
  ) +
  fill('M-104 -310Q-40 -326 -10 -366H10Q40 -326 104 -310Q0 -296 -104 -310Z', '#6A1A2A') +
  fill('M6 -366H10Q40 -326 104 -310Q70 -302 34 -302Q26 -340 6 -366Z', '#3E0E1C') +
  stroke('M-104 -309Q0 -295 104 -309', '#C99A4A', 4) +
  stroke('M0 -364V-402', '#3A2224', 5) +
  fill('M2 -402Q28 -408 54 -394Q34 -386 48 -374Q24 -380 2 -374Z', '#D8322A');

/** Two tusks that meet above the way. */
export function tusks(): string {
  // Every x is multiplied by `s`, so -1 gives the left tusk and 1 the right one. A new x without
  // that factor would land on the same side for both.
  const tusk = (s: number) => {
    // Despite its name this line runs within the tusk: at the foot it is at 176, between the sides
    // at 146 and 196.
    const outer = d`M${s * 176} -10C${s * 190} -120 ${s * 130} -210 ${s * 10} -236`;
    // Goes up the outer side to the tip at 4, -246 and back down the inner side. The two tips
    // therefore end 8 apart.
    const body = d`M${s * 196} -6C${s * 214} -130 ${s * 140} -232 ${s * 4} -246C${s * 96} -208 ${s * 150} -120 ${s * 146} -6Q${s * 170} 6 ${s * 196} -6Z`;
    // The streak is light on the left tusk and dark on the right, as the light comes from the
    // left. The dark cuff is drawn after the grooves and is wider than the tusk, so it closes over
    // the foot.
    return (
      fill(body, HORN[1]) +
      stroke(outer, s < 0 ? HORN[0] : HORN[2], 12) +
      stroke(
        d`M${s * 150} -60L${s * 192} -66M${s * 142} -104L${s * 180} -120M${s * 122} -150L${s * 152} -174`,
        HORN[2],
        4,
      ) +
      fill(d`M${s * 136} -2L${s * 142} -34H${s * 204}L${s * 210} -2Z`, '#4A3440') +
      stroke(d`M${s * 140} -32H${s * 206}`, '#C99A4A', 5)
    );
  };
  // The cord sags to -181 in the middle. The skull reaches from -214 to -158 and is drawn after
  // it, so it hides the lowest part of the cord; its sockets come last with the same -196.
  return (
    shadow(210, 20, 0, -10) +
    both(tusk) +
    stroke('M-104 -196Q0 -166 104 -196', '#3A2224', 5) +
    fill(
      'M-58 -180L-50 -118L-38 -132L-28 -112L-18 -174ZM18 -174L26 -114L38 -130L48 -116L58 -180Z',
      '#A8242A',
    ) +
    skull(-196, -158) +
    sockets(-196)
  );
}
