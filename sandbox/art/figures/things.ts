/** Things to gather, the light over what lies on the ground, and the way to another map. */
import {
  beam,
  bend,
  d,
  glow,
  INK,
  type Layer,
  line,
  oval,
  type Point,
  shape,
  stack,
  svg,
  tone,
} from '../pen';
import { GOLD } from './materials';
import { cycle } from './skeleton';
import { FOOT } from './space';

/**
 * Offsets count from the foot point, with y growing downwards as on the canvas: [0, -20] becomes
 * [120, 170], twenty above the ground.
 */
const on = ([x, y]: Point) => [FOOT[0] + x, FOOT[1] + y];
/** A path drawn around the foot point. */
const lay = (path: string) => bend(path, (x, y) => on([x, y]));
/**
 * Takes a canvas point, so offsets from the foot must go through `on` first. `size` is the
 * distance from the middle to a tip.
 */
const star = ([x, y]: Point, size: number, opacity = 1) =>
  shape(
    bend('M0 -1Q0 0 1 0Q0 0 0 1Q0 0 -1 0Q0 0 0 -1Z', (px, py) => [x + px * size, y + py * size]),
    '#FFFDF0',
    0,
    opacity,
  );
/** A star that shines up once while `n` frames pass. */
function twinkle(at: Point, size: number, frame: number, n: number, start: number): string {
  // Half a sine wave over `n` frames: with n = 4 and start 0, t runs 0, 0.71, 1, 0.71. Near 0
  // nothing is drawn, since the opacity alone would not fall below 0.4.
  const t = Math.sin((((frame + start) % n) / n) * Math.PI);
  return t > 0.05 ? star(on(at), size * t, 0.4 + t * 0.6) : '';
}

const FRUIT = tone('#FFE9B4', '#FF8F70', '#D03A48');

function herb(frame: number) {
  // Only tips and caps get the sway; the roots stay put, so the plant bends instead of sliding.
  const sway = Math.sin(cycle(frame, 4)) * 1.5;
  // One curve runs out to the tip and a lower one runs back to the root; the gap between their
  // control points gives the blade its width. The sign of x chooses the side.
  const blade = (x: number, y: number) =>
    shape(
      d`M${on([0, 1])}Q${on([x * 0.45, y * 1.25])} ${on([x + sway, y])}Q${on([x * 0.7, y * 0.1 + 2])} ${on([0, 1])}Z`,
      tone('#C2F08A', '#5FAE4C', '#2C6B3C'),
      1,
    );
  // The cap is drawn in units of its radius around the swaying end of the stem, so both must use
  // the same `x + sway` or they come apart.
  const mushroom = (x: number, y: number, r: number) => {
    const stem = d`M${on([0, -3])}Q${on([x * 0.2, y * 0.5])} ${on([x + sway, y])}`;
    const cap = (path: string) => bend(path, (px, py) => on([x + sway + px * r, y + py * r]));
    return [
      line(stem, INK, 4.4) + line(stem, '#FFE3C0', 2.4),
      shape(cap('M-1 .1C-1 -1.2 1 -1.2 1 .1Q0 .5 -1 .1Z'), tone('#FFD0A0', '#E8513A', '#8E1E2A'), 1.1),
      line(cap('M-.6 -.1Q0 -.9 .55 -.15'), '#FFE9B4', 1.1, 0.9),
    ].join('');
  };
  // Later parts cover earlier ones: the glow lies at the back, and the biggest mushroom comes last
  // to stand before the two small ones.
  return [
    oval(on([0, -20]), 34, 30, glow('#F2FFD8', '#A8F08A', '#4FCF6A'), 0, 0.5),
    blade(-26, -10) + blade(26, -11) + blade(-19, -22) + blade(20, -20),
    mushroom(-9, -22, 8) + mushroom(10, -26, 8) + mushroom(0, -36, 12),
    twinkle([-16, -40], 6, frame, 4, 0) + twinkle([18, -32], 5, frame, 4, 2),
  ].join('');
}

function ore(frame: number) {
  const crystals = [
    'M-14 -20L-18 -42L-10 -50L-4 -40L-5 -18Z',
    'M-2 -16L0 -52L8 -62L15 -50L11 -15Z',
    'M12 -14L20 -36L28 -40L29 -30L21 -10Z',
    'M-22 -6L-28 -20L-23 -25L-17 -18L-14 -5Z',
  ];
  // The crystals are drawn over this stone and their feet end inside its outline, so that none
  // seems to float.
  const stone = 'M-32 2L-30 -16L-16 -28L4 -26L22 -30L33 -12L31 3Q0 10 -32 2Z';
  // The pale and the dark facet share corners with the outline of the stone, such as -16 -28 and
  // 33 -12; move those points together.
  return [
    oval(on([0, -14]), 44, 32, glow('#DDF6FF', '#5CB8FF', '#2A7BFF'), 0, 0.55),
    shape(lay(stone), tone('#A9AEA4', '#757C76', '#474E4D'), 1.2),
    shape(lay('M-30 -16L-16 -28L4 -26L-4 -14L-20 -9Z'), '#C3C8BA', 0),
    shape(lay('M22 -30L33 -12L31 3L14 6L10 -12Z'), '#4C5552', 0, 0.7),
    ...crystals.map((path) => shape(lay(path), tone('#F0FBFF', '#6CC4F5', '#1F5FA8'), 1.2)),
    line(lay('M8 -60L6 -20M-10 -48L-10 -22M27 -38L18 -14'), '#fff', 1.1, 0.85),
    twinkle([8, -58], 9, frame, 4, 0) + twinkle([-20, -34], 6, frame, 4, 2),
  ].join('');
}

function lotus(frame: number): string {
  const sway = Math.sin(cycle(frame, 4)) * 1.2;
  // `size` scales the path of the leaf and its veins around their common root, but not the widths
  // of the lines.
  const leaf = (x: number, y: number, size: number) => {
    const at = (path: string) => bend(path, (px, py) => on([x + px * size, y + py * size]));
    return (
      shape(
        at('M0 0L30 -8C36 2 24 15 0 15C-24 15 -36 4 -30 -5C-25 -14 10 -16 22 -12Z'),
        tone('#B9E08A', '#4FA05C', '#1F6E50'),
        1,
      ) + line(at('M0 0L-26 3M0 0L-12 12M0 0L14 12M0 0L-18 -9M0 0L4 -13'), '#D5F0B0', 1, 0.8)
    );
  };
  // Turns a petal around its foot, in radians, and stretches it lengthwise only. For turn 1.25 and
  // long 0.95 the tip at 0 -30 lands near 27 -31, plus the sway: positive turns lean right.
  const petal = (turn: number, long: number, fill: string) => {
    const [sin, cos] = [Math.sin(turn), Math.cos(turn)];
    const path = bend('M0 0Q-9 -14 0 -30Q9 -14 0 0Z', (x, y) => {
      return on([sway + x * cos - y * long * sin, -22 + x * sin + y * long * cos]);
    });
    return shape(path, fill, 0.9);
  };
  const [outer, inner] = [tone('#E6F7FF', '#8FC8F2', '#3F78C8'), tone('#FFFFFF', '#D6F0FF', '#7FB8EA')];
  // Petals go from the outermost inwards, and the upright one is last, so each inner petal
  // overlaps those behind it. The stem ends at the same swaying point from which the petals start.
  return [
    oval(on([0, -24]), 36, 32, glow('#F2FBFF', '#8FD8FF', '#3F8FDC'), 0, 0.5),
    leaf(-12, 2, 0.9) + leaf(16, 4, 0.7),
    line(d`M${on([0, 0])}Q${on([2, -10])} ${on([sway, -22])}`, '#2C6B3C', 3),
    ...[-1.25, 1.25, -0.85, 0.85].map((turn) => petal(turn, 0.95, outer)),
    ...[-0.45, 0.45, 0].map((turn) => petal(turn, 1.05, inner)),
    oval(on([sway, -25]), 4, 2.6, '#FFE48A', 0.8),
    twinkle([-18, -42], 6, frame, 4, 0) + twinkle([18, -34], 5, frame, 4, 2),
  ].join('');
}

/** Fruit that has fallen from its tree: two on the grass and one upon them. */
function fruit(frame: number): string {
  const peach = (x: number, y: number, r: number, turn: number) => {
    const [sin, cos] = [Math.sin(turn), Math.cos(turn)];
    // Turns first, then scales by the radius and moves. For the peach at 12 -7 with radius 9 and
    // turn 0.35, the stalk point 0 -1 lands near 15.1 -15.5.
    const at = (path: string) =>
      bend(path, (px, py) => on([x + (px * cos - py * sin) * r, y + (px * sin + py * cos) * r]));
    return [
      shape(
        at('M0 -1.1Q-.2 -.8 -.6 -.8C-1.2 -.7 -1.2 .9 0 1C1.2 .9 1.2 -.7 .6 -.8Q.2 -.8 0 -1.1Z'),
        FRUIT,
        1.1,
      ),
      line(at('M0 -1Q.35 -.2 .1 .7'), '#A83A3A', 1, 0.7),
      line(at('M-.75 -.1Q-.7 -.45 -.45 -.55'), '#fff', 2, 0.85),
      shape(at('M0 -1Q.5 -1.7 1.3 -1.3Q.9 -.7 0 -1Z'), tone('#C2F08A', '#5FAE4C', '#2C6B3C'), 0.9),
    ].join('');
  };
  return [
    oval(on([0, -14]), 34, 26, glow('#FFF6D8', '#FFC98A', '#FF8A5A'), 0, 0.5),
    oval(on([0, 1]), 25, 7, '#0A1408', 0, 0.35),
    peach(-11, -8, 10, -0.25) + peach(12, -7, 9, 0.35) + peach(0, -21, 10.5, 0.05),
    twinkle([-16, -32], 6, frame, 4, 0) + twinkle([17, -24], 5, frame, 4, 2),
  ].join('');
}

const [LACQUER, LID] = [tone('#E8694A', '#A83226', '#5A1414'), tone('#FF9A6A', '#C8452E', '#7A1E18')];
const STONE = tone('#DAD3C2', '#9A9384', '#5A564E');

/** A chest of red lacquer with golden fittings; light comes out from under its lid. */
function chest(frame: number): string {
  // The glow's opacity stays between 0.35 and 0.65, so it neither goes out nor hides what is
  // behind it.
  const lit = 0.5 + Math.sin(cycle(frame, 4)) * 0.15;
  // The body ends at -24 and the lid begins at -25; the golden band from -27 to -22 is drawn after
  // both to cover that seam.
  return [
    oval(on([0, -24]), 44, 34, glow('#FFF6C8', '#FFD35A', '#FF9A1E'), 0, lit),
    oval(on([0, 1]), 34, 9, '#0A1408', 0, 0.35),
    shape(lay('M-30 -24L30 -24L27 3Q0 8 -27 3Z'), LACQUER, 1.3),
    shape(lay('M-32 -25C-32 -48 32 -48 32 -25Z'), LID, 1.3),
    shape(lay('M-32 -27L32 -27L32 -22L-32 -22Z'), GOLD, 1),
    shape(lay('M-22 -40L-15 -42.5L-15 5L-21 4ZM22 -40L15 -42.5L15 5L21 4Z'), GOLD, 1),
    shape(lay('M-7 -31L7 -31L7 -18Q0 -10 -7 -18Z'), GOLD, 1.1),
    oval(on([0, -23]), 2.2, 2.8, INK),
    line(lay('M-27 -33Q-20 -40 -10 -41'), '#fff', 1.6, 0.7),
    twinkle([-24, -46], 8, frame, 4, 0) + twinkle([22, -38], 6, frame, 4, 2),
  ].join('');
}

/** The god of war in gilded stone, with his halberd, on a pedestal with incense before him. */
function statue(frame: number): string {
  const smoke = (x: number, start: number) => {
    // The foot of the smoke stays at -12 while its top climbs from -44 to -53 in steps of 3, then
    // starts again. `start` keeps the two threads out of step.
    const rise = ((frame + start) % 4) * 3;
    return line(
      lay(`M${x} -12Q${x - 4} ${-20 - rise} ${x + 2} ${-28 - rise}T${x} ${-44 - rise}`),
      '#fff',
      2,
      0.35,
    );
  };
  // Painted from back to front: the halberd's shaft comes before the cloak, and the bowl comes
  // after the smoke, so that the smoke rises from behind its rim.
  return [
    oval(on([0, -84]), 66, 84, glow('#FFF6C8', '#FFC94A', '#FF8A2A'), 0, 0.45),
    oval(on([0, 3]), 56, 14, '#0A1408', 0, 0.4),
    shape(lay('M-46 -20L46 -20L52 4Q0 16 -52 4Z'), STONE, 1.4),
    shape(lay('M-38 -34L38 -34L46 -18Q0 -10 -46 -18Z'), tone('#EFE8D6', '#B4AC9A', '#77705F'), 1.4),
    line(lay('M40 -30L40 -158'), INK, 7) + line(lay('M40 -30L40 -158'), '#D8A24A', 4),
    shape(
      lay('M40 -176Q50 -160 42 -146L38 -146Q30 -160 40 -176ZM43 -158Q60 -160 62 -142Q52 -148 43 -146Z'),
      STONE,
      1.2,
    ),
    // Cloak, skirt, chest, arms and head.
    shape(
      lay('M-26 -112Q-44 -70 -38 -34L38 -34Q42 -70 26 -112Z'),
      tone('#C8763A', '#8A3E1E', '#4A1C10'),
      1.3,
    ),
    shape(lay('M-20 -78L-28 -34L28 -34L20 -78Z'), GOLD, 1.3),
    line(lay('M-12 -76L-16 -36M0 -76L0 -36M12 -76L16 -36'), '#7A4A16', 1.4, 0.8),
    shape(lay('M-27 -114Q0 -124 27 -114L20 -76Q0 -70 -20 -76Z'), GOLD, 1.3),
    shape(
      lay('M-27 -114Q-38 -110 -36 -94L-26 -78L-18 -84L-24 -98ZM27 -114Q40 -110 42 -96L44 -84L36 -80L28 -96Z'),
      GOLD,
      1.3,
    ),
    oval(on([0, -96]), 8, 8, tone('#FFF3C4', '#E8B24A', '#9A5A1E'), 1.1),
    shape(
      lay('M-13 -120Q-16 -142 0 -144Q16 -142 13 -120Q0 -108 -13 -120Z'),
      tone('#FFE9C8', '#D8B07A', '#9A6E3E'),
      1.3,
    ),
    shape(
      lay('M-16 -130Q-14 -150 0 -152Q14 -150 16 -130Q0 -138 -16 -130ZM-3 -150L0 -166L3 -150Z'),
      GOLD,
      1.3,
    ),
    line(lay('M-8 -126L-3 -124M8 -126L3 -124M-4 -116Q0 -114 4 -116'), INK, 1.6),
    smoke(-14, 0) + smoke(14, 2),
    shape(lay('M-20 -12L20 -12L15 4L-15 4Z'), tone('#F0C07A', '#B4763A', '#643618'), 1.2),
    twinkle([-34, -128], 8, frame, 4, 0) + twinkle([30, -104], 7, frame, 4, 2),
  ].join('');
}

/**
 * The keys are also the names that `growth` accepts: a new entry needs a function that takes a
 * frame and returns the drawing's parts, without the `svg` wrapper.
 */
const GROWTHS = { herb, lotus, ore, fruit, chest, statue };
export type Growth = keyof typeof GROWTHS;
/** One of 4 frames of a thing to gather. */
export const growth = (kind: Growth, frame: number): string => svg(GROWTHS[kind](frame));

/** The light over an item that lies on the foot point, 8 frames. */
export function drop(frame: number): string {
  // Runs from 0 to 0.875: the ring on the ground grows from 8 to 23.75 while its opacity falls
  // from 1 to 0.125, so it is faint before it starts anew.
  const spread = frame / 8;
  const r = 8 + spread * 18;
  // Each row is x, y, size and start. The same start shifts both the climb and the twinkle, so a
  // star falls back to its lowest place just when its size is 0 and the jump is not seen.
  const stars = [
    [-12, -14, 5, 0],
    [10, -22, 6, 3],
    [-4, -34, 5, 5],
    [14, -6, 4, 6],
  ];
  const pulse = 0.55 + Math.sin(cycle(frame, 8)) * 0.15;
  // The arc ends 0.1 above its start because SVG leaves out an arc whose two ends are the same
  // point.
  return svg(
    [
      oval(on([0, -4]), 26, 18, glow('#FFF6C8', '#FFD35A', '#FF9A1E'), 0, pulse),
      line(d`M${on([-r, 0])}a${r} ${r * 0.42} 0 1 0 0 -.1`, '#FFE9A8', 1.6, 1 - spread),
      shape(lay('M-9 0L-5 -46L5 -46L9 0Z'), beam('#FFF3C4', '#FFC94A'), 0, 0.55),
      ...stars.map(([x, y, size, start]) => twinkle([x, y - ((frame + start) % 8)], size, frame, 8, start)),
    ].join(''),
  );
}

/** The way to another map, 8 frames that join: a turning ring with rising light. */
export function portal(frame: number): string {
  // Eight frames make 45 degrees, the distance between two of the eight copies, so the frame after
  // the last would look like the first.
  const spin = (frame / 8) * 45;
  const ring = (r: number, width: number, colour: string) =>
    `<circle r="${r}" fill="none" stroke="${colour}" stroke-width="${width}"/>`;
  const eight = (path: string, fill: string, turn: number) => {
    const copies = Array.from({ length: 8 }, (_, i) => `<path transform="rotate(${i * 45})" d="${path}"/>`);
    return `<g transform="rotate(${turn})" fill="${fill}">${copies.join('')}</g>`;
  };
  const floor = [
    `<circle r="66" fill="${glow('#E8F6FF', '#5AA9F0', '#3A3FC4')}" fill-opacity=".85"/>`,
    ring(58, 5, '#2F5FC4') + ring(58, 2.4, '#BFE6FF') + ring(39, 2, '#8FD4FF') + ring(9, 3, '#fff'),
    eight('M-9 -52Q0 -46 9 -52L6 -43H-6Z', '#DDF6FF', spin),
    eight('M0 -36C14 -30 12 -14 2 -8C8 -18 4 -28 0 -36Z', '#B79AF5', -spin),
  ];
  // In eight frames each shaft moves to where the next one began, which closes the loop. The radii
  // 50 and 23 keep the 0.46 flattening of the ground, and y goes along as the layer's depth:
  // larger is nearer.
  const shafts = Array.from({ length: 8 }, (_, i): Layer => {
    const a = cycle(i + frame / 8, 8);
    const [x, y] = on([Math.cos(a) * 50, Math.sin(a) * 23]);
    const high = 62 + 18 * Math.sin(a * 3) + 12 * Math.cos(a * 5); // depends on the place alone: the loop joins
    const path = d`M${x - 5} ${y}L${x - 4} ${y - high}L${x + 4} ${y - high}L${x + 5} ${y}Z`;
    return [y, shape(path, beam('#DDF6FF', '#6AA8FF', '#7A5CF0'), 0, 0.8)];
  });
  // Each mote climbs from 4 to almost 100 above the foot, a sixth of the way apart from the next.
  // Its size is 0 at both ends, which hides the return to the bottom.
  const motes = Array.from({ length: 6 }, (_, i) => {
    const t = (frame / 8 + i / 6) % 1;
    return star(on([Math.sin(i * 2.3) * 40, -t * 96 - 4]), 5 * Math.sin(t * Math.PI), 0.95);
  });
  const veil = shape(
    lay('M-44 -6L-34 -120L34 -120L44 -6Q0 18 -44 -6Z'),
    beam('#8FD4FF', '#7A8CF5', '#B784F0'),
    0,
    0.55,
  );
  // SVG scales first and moves afterwards, so the circles around 0 are flattened without shifting
  // the foot point. Swapping the two would squash its y as well.
  const ground = `<g transform="translate(${FOOT.join(' ')}) scale(1 .46)">${floor.join('')}</g>`;
  // The veil lies over the ground but behind the shafts and motes, which keep their full
  // brightness.
  return svg(ground + veil + stack(shafts) + motes.join(''));
}
