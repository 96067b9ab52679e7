/** The pool in which holy beasts stand, before the round gate. */
import { across, type Drawing, down, INK } from './svg';

const SPOKES = 22;
/**
 * The height is scaled by 0.42 of the width, which lays the round leaf flat on the water: size 0.8
 * gives 0.8 by 0.336.
 */
const leaf = (x: number, y: number, size: number) =>
  `<g transform="translate(${x} ${y}) scale(${size} ${size * 0.42})">
    <path d="M0 0L26 -14A30 30 0 1 1 14 -26Z" fill="#3F8E6E" stroke="${INK}" stroke-width="2.6"/>
    <path d="M0 0L-28 6M0 0L-8 27M0 0L22 18M0 0L-14 -24" stroke="#7CC49A" stroke-width="1.6"/></g>`;
/**
 * The order is the painting order: the outer pair first, the upright pale petal last, over the
 * feet of the others.
 */
const PETALS = [
  [-62, '#E88AA8'],
  [62, '#E88AA8'],
  [-32, '#F5AEC4'],
  [32, '#F5AEC4'],
  [0, '#FFD9E4'],
] as const;
const lotus = (x: number, y: number, size: number) =>
  `<g transform="translate(${x} ${y}) scale(${size})" stroke="${INK}" stroke-width="1.6" stroke-linejoin="round">
    ${PETALS.map(([turn, fill]) => `<path transform="rotate(${turn})" d="M0 2Q-10 -12 0 -27Q10 -12 0 2Z" fill="${fill}"/>`).join('')}</g>`;

/** 370 x 132; the beast's foot stands at (185, 61). */
export const pool: Drawing = () => {
  // A line across the rim from its inner to its outer ellipse, whose centres differ by 3 in
  // height. For i = 0 it runs from (343, 66) to (363, 69), and the outer end lies on the edge of
  // the rim's fill.
  const joint = (i: number) => {
    const [x, y] = [Math.cos((i / SPOKES) * 2 * Math.PI), Math.sin((i / SPOKES) * 2 * Math.PI)];
    const from = `${(185 + x * 158).toFixed(2)} ${(66 + y * 43).toFixed(2)}`;
    return `<path d="M${from}L${(185 + x * 178).toFixed(2)} ${(69 + y * 54).toFixed(2)}"/>`;
  };
  const ripples = [
    [52, 13, 0.7],
    [84, 21, 0.45],
    [118, 30, 0.28],
  ].map(
    ([rx, ry, opacity]) =>
      `<ellipse cx="185" cy="60" rx="${rx}" ry="${ry}" stroke-opacity="${opacity}" stroke-width="2"/>`,
  );
  // Painted from back to front. Each ink ellipse is 3 larger in both radii than the fill that
  // follows, and what stays uncovered is the outline. The joints must come after the rim and
  // before the water.
  return `${across('rim', [
    [0, '#8E8468'],
    [0.4, '#E2D6B4'],
    [1, '#6E6A56'],
  ])}${down('water', [
    [0, '#2F8A96'],
    [0.5, '#1F6478'],
    [1, '#123C58'],
  ])}
    <ellipse cx="185" cy="72" rx="181" ry="57" fill="${INK}"/><ellipse cx="185" cy="69" rx="178" ry="54" fill="url(#rim)"/>
    <g stroke="${INK}" stroke-opacity=".5" stroke-width="2">${Array.from({ length: SPOKES }, (_, i) => joint(i)).join('')}</g>
    <ellipse cx="185" cy="65" rx="159" ry="43" fill="${INK}"/><ellipse cx="185" cy="67" rx="156" ry="40" fill="url(#water)"/>
    <g fill="none" stroke="#BFEFF0" stroke-linecap="round">${ripples.join('')}</g>
    ${leaf(62, 70, 0.8)}${leaf(92, 86, 0.62)}${leaf(312, 78, 0.85)}${leaf(278, 94, 0.5)}${lotus(74, 66, 0.85)}${lotus(318, 72, 1)}`;
};
