/** The form of all monster cards, and what lies over one that is locked or strengthened. */
import { golden, group, lightOf, rays } from './gilt';
import { d, line, oval, type Point, shape, tone } from './pen';
import { gem, HUES, type Hue } from './treasures';

export const CARD = { width: 204, height: 286 };
/** The opening for the monster; ornaments stand around it. */
export const OPENING = { x: 33, y: 54, width: 138, height: 176 };
const { x: X, y: Y, width: W, height: H } = OPENING;
export const MIDDLE = X + W / 2;
export const DARK = '#0E1A20';

/** Concave corners, so far outside of the opening. */
export function rim(out: number, r: number): string {
  const [left, top, right, bottom] = [X - out, Y - out, X + W + out, Y + H + out];
  return d`M${left + r} ${top}H${right - r}A${r} ${r} 0 0 0 ${right} ${top + r}V${bottom - r}A${r} ${r} 0 0 0 ${right - r} ${bottom}H${left + r}A${r} ${r} 0 0 0 ${left} ${bottom - r}V${top + r}A${r} ${r} 0 0 0 ${left + r} ${top}Z`;
}

const LINK = 'M-7 0A7 4.6 0 0 1 7 0A7 4.6 0 0 1 -7 0Z';
const LINKS = 13;

function chain([x1 = 0, y1 = 0]: Point, [x2 = 0, y2 = 0]: Point): string {
  const turn = (Math.atan2(y2 - y1, x2 - x1) * 180) / Math.PI;
  const link = line(LINK, DARK, 5.4) + line(LINK, '#A9BCCB', 2.6);
  return Array.from({ length: LINKS }, (_, i) => {
    const part = i / (LINKS - 1);
    return group(link, x1 + (x2 - x1) * part, y1 + (y2 - y1) * part, 1, turn);
  }).join('');
}

/** Chains and a paper seal: the card is not yet owned. */
export const seal = (): string =>
  chain([X + 4, Y + 34], [X + W - 4, Y + H - 44]) +
  chain([X + W - 4, Y + 34], [X + 4, Y + H - 44]) +
  group(
    shape('M-18 -36H18V34L9 30L0 36L-9 30L-18 34Z', tone('#FFF3B8', '#F2CE6A', '#C08A2E'), 1.8) +
      line('M-13 -31H13V27H-13Z', '#B92E20', 1.4, 0.8) +
      '<text y="11" text-anchor="middle" font-family="Ma Shan Zheng" font-size="32" fill="#B3201A">封</text>',
    MIDDLE,
    Y + H / 2 - 6,
    1,
    -5,
  );

/** Shines around a strengthened card, white for every colour. */
export const aura = (): string =>
  [
    [30, 0.3],
    [21, 0.55],
    [13, 0.75],
    [7, 1],
  ]
    .map(([width, opacity]) => line(rim(9, 12), '#FFFFFF', width, opacity))
    .join('');

/** Of a strengthened card; without a colour its empty place. In the middle of 24 points. */
export const stone = (hue: Hue | null): string =>
  oval([12, 12], 8, 8, DARK, 1.2, 0.7) +
  (hue ? lightOf(12, 12, 12, HUES[hue].slice(0, 3)) + gem(12, 12, 8.5, hue) : '');

/** Nobody knows yet which one it will be. */
export const back = (): string =>
  shape(rim(9, 12), tone('#F4F8FA', '#A4B4C0', '#4E6070'), 1.6) +
  shape(rim(1, 10), tone('#2A5A78', '#143450', '#0A1C30'), 1.4) +
  rays(MIDDLE, Y + H / 2, 110, '#7FC8F0', 0.35) +
  line(rim(-8, 9), '#E3B365', 1.4, 0.7) +
  oval([MIDDLE, Y + H / 2], 44, 44, '#0E2C44', 2) +
  golden('魂', MIDDLE, Y + H / 2, 52);
