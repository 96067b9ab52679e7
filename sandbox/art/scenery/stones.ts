import { d, oval, line as stroke } from '../pen';
import { all, type Dice, dots, fill, group, lampLight, points, rect, shadow, times } from './pen';

export function rock(r: Dice): string {
  const size = r.from(0.85, 1.05);
  const [side, lit, dark] = r.often(0.5) ? [-1, '#A2A99B', '#8A9288'] : [1, '#B9BFAE', '#4C5552']; // light stays left
  const stone =
    fill('M-40 2L-34 -28L-10 -46L20 -38L40 -12L36 6Q0 14 -40 2Z', '#6E766E') +
    fill('M-34 -28L-10 -46L20 -38L6 -22L-18 -16Z', lit) +
    fill('M20 -38L40 -12L36 6L10 9L6 -22Z', dark) +
    fill('M-10 -46L20 -38L14 -30L-14 -36Z', '#8FB05A') +
    stroke('M-18 -16L-22 5', '#4C5552', 2);
  return shadow(46, 14, 3, -10) + group(0, -12, [size * side, size], stone);
}

export const boulder = (): string =>
  shadow(84, 20, 4, -14) +
  fill('M-72 -10L-66 -48L-40 -76L-8 -70L4 -98L34 -92L58 -56L70 -12Q0 8 -72 -10Z', '#6E766E') +
  fill('M-66 -48L-40 -76L-8 -70L-18 -46L-48 -36Z', '#B9BFAE') +
  fill('M4 -98L34 -92L24 -66L-2 -64L-8 -70Z', '#C4C9B9') +
  fill('M34 -92L58 -56L70 -12L30 -6L24 -66Z', '#4C5552') +
  fill('M-18 -46L-2 -64L24 -66L30 -6L-14 -3Z', '#7E867C') +
  fill('M-40 -76L-8 -70L-16 -60L-42 -66ZM4 -98L34 -92L28 -82L2 -88Z', '#8FB05A') +
  stroke('M-48 -36L-54 -8M4 -40L10 -14', '#4C5552', 2);

export const lamp = (): string =>
  shadow(28, 9, 0, -10) +
  fill('M-16 -10H16L12 -20H-12Z', '#8B8F86') +
  rect(-6, -54, 12, 34, '#A6AA9D') +
  rect(0, -54, 6, 34, '#6B716B') +
  fill('M-16 -54H16L12 -62H-12Z', '#A6AA9D') +
  rect(-11, -82, 22, 20, '#5B4A3A') +
  rect(-7, -80, 14, 16, '#FFE08A') +
  fill('M-24 -80Q0 -88 24 -80L14 -94H-14Z', '#5F6B68') +
  fill('M-24 -80Q0 -88 24 -80L22 -77Q0 -84 -22 -77Z', '#3E4846') +
  oval([0, -97], 4.5, 4.5, '#A6AA9D') +
  lampLight(0, -72, 44);

export function pillar(r: Dice): string {
  const broken = r.often(0.5);
  const top = broken ? r.from(-74, -52) : -128;
  const end = broken
    ? fill(d`M-15 ${top + 1}L-9 ${top - 9}L-2 ${top - 2}L6 ${top - 12}L15 ${top + 1}Z`, '#CDD0C2')
    : fill('M-22 -128H22L17 -116H-17Z', '#868C82') + fill('M-24 -140H24V-128H-24Z', '#CDD0C2');
  return [
    shadow(34, 11, 2, -10),
    fill('M-24 -8H24L20 -20H-20Z', '#8B8F86'),
    rect(-15, top, 30, -20 - top, '#B9BDAE'),
    rect(3, top, 12, -20 - top, '#868C82'),
    stroke(d`M-8 ${top + 6}V-24M-1 ${top + 4}V-24`, '#9AA093', 2),
    end,
    fill('M-15 -40Q-6 -34 -8 -20H-15Z', '#7FA64C'),
  ].join('');
}

export const tablet = (): string =>
  shadow(34, 10, 0, -10) +
  fill('M-28 -6H28L24 -18H-24Z', '#7C8077') +
  fill('M-18 -18V-78Q0 -96 18 -78V-18Z', '#9DA396') +
  fill('M6 -18V-87Q14 -84 18 -78V-18Z', '#6E766E') +
  stroke('M-9 -72V-30M0 -76V-30M-9 -60H0M-9 -46H0', '#5F665F', 2.4) +
  fill('M-18 -26Q-8 -26 -8 -18H-18Z', '#7FA64C');

export const lion = (): string =>
  shadow(38, 12, 2, -10) +
  fill('M-30 -4H30L27 -26H-27Z', '#8B8F86') +
  rect(-28, -30, 56, 6, '#B4B8AA') +
  fill('M-18 -30C-22 -52 -14 -66 2 -66C16 -64 22 -46 20 -30Z', '#A6AA9D') +
  fill('M6 -30C10 -44 12 -56 8 -65C18 -60 22 -46 20 -30Z', '#7C8279') +
  oval([-5, -74], 18, 16, '#B9BDAE') +
  oval([5, -72], 12, 14, '#868C82') +
  oval([-8, -72], 12, 11, '#C9CCBE') +
  dots(points('-13,-76 -4,-76'), '#3E4846', 4) +
  stroke('M-14 -67Q-8 -62 -2 -67', '#3E4846', 2.4) +
  dots(points('-21,-84 -12,-90 -1,-91 9,-86 14,-77 13,-66'), '#868C82', 9) +
  dots(points('-14,-34 -5,-34 8,-34'), '#C9CCBE', 9);

/** A course of old masonry whose top has fallen in by up to `notch` of its height. */
function masonry(r: Dice, left: number, wide: number, high: number, notch: number): string {
  const right = left + wide;
  const teeth = times(Math.ceil(wide / 17), (i) => [left + i * 17, -high * r.from(1 - notch, 1)]);
  const face = (lower: number) =>
    d`M${left} 0${all(teeth, ([x, y]) => d`L${x} ${y + lower}H${Math.min(right, x + 17)}`)}V0Z`;
  const joints = times(Math.floor((high * (1 - notch)) / 17), (row) => {
    const y = -17 * (row + 1);
    const first = left + (row % 2 ? 14 : 30);
    const upright = (i: number) => d`M${first + i * 34} ${y}v17`;
    return d`M${left} ${y}H${right}${times(Math.ceil((right - first) / 34), upright).join('')}`;
  });
  const grass = d`M${left} 1v-10q8 -6 15 4q6 -5 11 6ZM${right - 22} 1q10 -14 22 -9v9Z`;
  return (
    fill(face(0), '#9DA08E') +
    fill(face(7), '#84897B') +
    stroke(joints.join(''), '#666C62', 2) +
    fill(grass, '#5C8040')
  );
}
export const wall = (r: Dice): string =>
  shadow(84, 14, 4, -6) + group(0, -8, [1, 1], masonry(r, -72, 144, 78, 0.4));
/** A wall that runs away from the viewer: its top, and its end, which the next piece covers. */
export const wallSide = (r: Dice): string =>
  shadow(30, 48, 6, -46) +
  rect(-17, -174, 34, 98, '#B4B7A5') +
  rect(11, -174, 6, 98, '#8E9385') +
  stroke(
    'M-17 -174h34m-34 24h34m-34 24h34m-34 24h34M-2 -174v24M5 -150v24M-5 -126v24M3 -102v24',
    '#8B9083',
    2,
  ) +
  fill(r.often(0.5) ? 'M17 -150L9 -142L12 -132L17 -126Z' : 'M-17 -118L-8 -112L-11 -100L-17 -98Z', '#7FA64C') +
  rect(-17, -78, 34, 70, '#84897B') +
  stroke('M-17 -61h34m-34 17h34m-34 17h34M0 -78v17M-8 -61v17M6 -44v17M-4 -27v19', '#666C62', 2);
/** What is left of a gateway. */
export const ruin = (r: Dice): string =>
  shadow(120, 18, 0, -8) +
  group(0, -8, [1, 1], masonry(r, -105, 62, 118, 0.3) + masonry(r, 43, 62, 96, 0.45)) +
  fill('M-46 -92C-40 -132 -14 -148 12 -142L10 -126C-12 -130 -30 -116 -34 -90Z', '#9DA08E') +
  stroke('M-38 -112L-26 -106M-24 -132L-16 -120M-4 -142L-4 -128', '#666C62', 2) +
  fill('M14 -6L20 -22L36 -24L44 -8Z', '#9DA08E') +
  fill('M30 -7L36 -23L44 -8Z', '#6E766E');
