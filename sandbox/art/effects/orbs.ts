/** The lights of full orbs, one for each element: sparks that run around a disc of 58 points. */
import { svg } from '../pen';
import { hump, light, many, polar, ring, star, TURN } from './light';

export const ORBS: Readonly<Record<number, readonly [light: string, middle: string, dark: string]>> = {
  500085: ['#FFF0C8', '#FF8A3C', '#D93A1E'],
  500086: ['#FFFBE0', '#FFD35A', '#E0902A'],
  500087: ['#F0FFE4', '#7BE08A', '#2A9A5C'],
  500088: ['#FBEBFF', '#C99AF2', '#7A4AB8'],
  500091: ['#F0FAFF', '#7CC4FF', '#2F72D8'],
};
export const [ORB_SIZE, ORB_FRAMES] = [96, 12];
const MIDDLE = [ORB_SIZE / 2, ORB_SIZE / 2];
/**
 * One point more than the radius of a disc of 58, so the sparks run just outside its edge.
 */
const RADIUS = 30;

export function orb([pale, middle, dark]: (typeof ORBS)[number], frame: number): string {
  // Frame 12 would equal frame 0, so frames 0 to 11 make the full loop.
  const t = frame / ORB_FRAMES;
  const breath = 0.5 + 0.3 * Math.sin(t * TURN);
  // In a loop each spark moves a third of a turn, to where the next began. Its tail is four more
  // stars, each 0.13 radians further back, down to size 1.8 and opacity 0.2.
  const sparks = many(3, (i) => {
    const tail = many(5, (k) =>
      star(polar(MIDDLE, ((i + t) / 3) * TURN - k * 0.13, RADIUS), 7 - 1.3 * k, {
        fill: pale,
        opacity: 1 - k * 0.2,
      }),
    );
    return tail;
  });
  const body = [
    light(MIDDLE, 44, 44, [middle, dark], 0.4 * breath),
    ring(MIDDLE, RADIUS, RADIUS, middle, 2.4, breath),
    sparks,
    star(polar(MIDDLE, -0.8, 16), 9 * hump(t), { fill: '#FFFFFF' }),
  ];
  return svg(body.join(''), ORB_SIZE, ORB_SIZE);
}
