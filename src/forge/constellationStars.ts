/** How the seven constellations look: name, figure, and where nine stars lie on it, in tenths of its size. */
type Spot = readonly [x: number, y: number];

const row = (name: string, figure: string, spots: string) => ({
  name,
  figure,
  stars: spots.split(' ').map((spot) => spot.split(',').map(Number) as unknown as Spot),
});

export const CONSTELLATIONS = [
  row('贪狼', 'wolf-head', '3.6,0.8 6,2.6 9.7,2.7 8.7,5.6 5.8,6.3 4.1,9.3 1.7,9.2 0.4,7.3 0.7,3.1'),
  row('巨门', 'temple-gate', '5,0.6 9.4,3.5 8.4,5.2 8.4,9.5 5,7.4 1.6,9.5 1.6,5.2 0.6,3.5 5,3.4'),
  row('禄存', 'swap-bag', '6,0.6 8.2,1.8 5.6,3.5 7,5.6 7.3,8.2 4.4,9.6 1.5,8.2 2.2,5.4 3.2,3.1'),
  row('文曲', 'quill-ink', '9.6,0.4 6.2,1.7 4,3.8 2.8,5.7 1.2,6.6 0.5,9.4 4.5,9.4 3.9,6.6 7.3,3.3'),
  row('廉贞', 'lotus', '5,0.8 7.1,2.8 8.7,1.5 9.3,5 7.4,9 2.6,9 0.7,5 1.3,1.5 2.9,2.8'),
  row('武曲', 'broadsword', '9.5,0.5 8.9,2.2 4.7,6 5.7,8 3.4,6.9 1,9 1.9,4.6 4,5.2 7.8,1'),
  row('破军', 'flying-flag', '5.9,9.6 9.4,0.8 7,0.5 4.6,2.3 1.8,1.7 0.7,5 3.2,5.6 4.9,3.8 7.6,4.3'),
];

/** The side of a figure, in points; its middle lies on the middle of its picture. */
export const FIGURE = 196;
/** From the middle of the figure, upwards. */
export const starsOf = (type: number): readonly Spot[] =>
  CONSTELLATIONS[type - 1]!.stars.map(([x, y]) => [(x - 5) * 0.1 * FIGURE, (5 - y) * 0.1 * FIGURE]);
