/** Cards to flip: narrow the back to a tenth in 120 ms, show the edge for 60, widen the front in 120. */
import { centred, GILT, golden, group, lightOf, rays } from '../gilt';
import { glow, line, oval, shape, tone } from '../pen';
import { plaque, type SheetSource } from '../svg';

const GOLD = tone('#FFF9D0', '#F6BE46', '#A5611B');
const RED = tone('#F0603C', '#B4281C', '#5E0E10');

const framed = (width: number, height: number, radius: number, draw: (path: string) => string) =>
  group(draw(plaque(width, height, 0, radius)), -width / 2, -height / 2);
const leaf = (fill: string, rim = GILT) =>
  framed(116, 160, 10, (path) => shape(path, rim, 2)) + framed(102, 146, 9, (path) => shape(path, fill, 1.4));
const CURL = 'M-18 0C-18 -12 -4 -12 -4 -3C-4 4 -12 3 -11 -2M18 0C18 -12 4 -12 4 -3C4 4 12 3 11 -2M-18 0H18';
const back =
  leaf(RED) +
  framed(90, 134, 8, (path) => line(path, '#FFD777', 1.4, 0.8)) +
  [
    [-24, -46],
    [24, -46],
    [-24, 54],
    [24, 54],
  ]
    .map(([x = 0, y = 0]) => group(line(CURL, '#FFB45A', 2.2, 0.7), x, y, 0.8))
    .join('') +
  shape('M0 -42L42 0L0 42L-42 0Z', GOLD, 1.8) +
  shape('M0 -34L34 0L0 34L-34 0Z', RED, 1.4) +
  golden('福', 0, 0, 40);
/** The thing that was won stands in its middle, in a cell of 64. */
const front =
  leaf(tone('#FFFDF0', '#FBE9C0', '#E2BC7C')) +
  lightOf(0, -4, 52, ['#FFFFFF', '#FFF3B0', '#FFC24A']) +
  rays(0, -4, 60, '#FFB13A', 0.8) +
  framed(90, 134, 8, (path) => line(path, '#C8502C', 1.4, 0.7)) +
  line('M-26 52H26M-16 58H16', '#C8502C', 2, 0.6);
/** Half way: shown for 60 ms while the card is narrow. */
const edge =
  oval([0, 0], 42, 92, glow('#FFFFFF', '#FFF0A0', '#FFB13A'), 0, 0.9) +
  shape('M-9 -84L9 -76V76L-9 84Z', GILT, 2) +
  shape('M-3 -78L5 -73V73L-3 78Z', '#FFFDF0', 0);

export default {
  step: 2,
  pictures: {
    back: [120, 164, null, centred(back)],
    edge: [120, 188, null, centred(edge)],
    front: [120, 164, null, centred(front)],
  },
} satisfies SheetSource;
