import { d, line, type Point, round } from '../pen';
import { hump, many, polar, star, TURN } from './light';

export const MID = [120, 120];
/** A drawing around (0, 0), put on a point, turned and enlarged. */
export const on = ([x, y]: Point, turn: number, size: number, picture: string): string =>
  `<g transform="translate(${round(x)} ${round(y)}) rotate(${round(turn)}) scale(${round(size)})">${picture}</g>`;
/** The half of a ring that lies before or behind its middle. */
export const arc = (
  [x, y]: Point,
  rx: number,
  ry: number,
  before: boolean,
  colour: string,
  width: number,
): string => line(d`M${x - rx} ${y}A${rx} ${ry} 0 0 ${before ? 0 : 1} ${x + rx} ${y}`, colour, width);
export const motes = (t: number, n: number, reach: number, fill: string): string =>
  many(n, (_, a, b) => {
    const k = (t + b) % 1;
    const [x, y] = polar(MID, a * TURN, reach * (0.5 + b * 0.5));
    return star([x, y - k * 18 + 9], 6 * hump(k), { fill });
  });
