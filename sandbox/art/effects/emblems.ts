/** Emblems of nobility: a medal between wings, with the sign of the rank. They rise in metal and in feathers. */
import { d, oval, shape, svg, tone } from '../pen';
import { hump, light, polar, span, star } from './light';

export const SIGNS = ['士', '尉', '卿', '男', '子', '伯', '侯', '公', '王', '皇', '帝', '圣'];
export const FRAMES = 14;
export const SIZE = [128, 56] as const;

const METALS = [
  ['#F6D7AE', '#B97C45', '#6B3F1E'],
  ['#FFFFFF', '#B9CBD8', '#5F7587'],
  ['#FFF3C4', '#F2B84A', '#A8651C'],
  ['#FFE0D0', '#F0603C', '#8E1F16'],
] as const;
const CENTRE = [64, 30];

/** Feathers from the medal outwards, the longest on top. */
function wing(side: number, feathers: number, metal: string): string {
  return Array.from({ length: feathers }, (_, i) => {
    const at = (x: number, y: number) => [CENTRE[0]! + side * x, CENTRE[1]! + y];
    const [long, rise] = [54 - 9 * i, -17 + 9 * i];
    const path = d`M${at(12, -4 + 4 * i)}Q${at(long * 0.6, rise - 5)} ${at(long, rise)}Q${at(long * 0.62, rise + 9)} ${at(12, 4 + 4 * i)}Z`;
    return shape(path, metal, 1.4);
  })
    .reverse()
    .join('');
}

export function emblem(rank: number, frame: number): string {
  const t = frame / FRAMES;
  const colours = METALS[Math.floor(rank / 3)]!;
  const metal = tone(...colours);
  const feathers = 2 + (rank % 3);
  // The brush is thin for this size: a light edge makes it bolder.
  const word = (edge: string, width: number) =>
    `<text x="${CENTRE[0]}" y="${CENTRE[1]! + 8}" text-anchor="middle" font-family="ZCOOL XiaoWei" font-size="22" fill="#FFF6D6" stroke="${edge}" stroke-width="${width}" stroke-linejoin="round" paint-order="stroke">${SIGNS[rank]}</text>`;
  const body = [
    light(CENTRE, 50, 24, [colours[0], colours[1], colours[2]], 0.34 + 0.2 * hump(t)),
    wing(-1, feathers, metal) + wing(1, feathers, metal),
    oval(CENTRE, 18, 18, metal, 1.6) + oval(CENTRE, 14, 14, tone('#A82A1B', '#741711'), 1),
    word('#2A0906', 3.6) + word('#FFF6D6', 1),
    star(polar(CENTRE, 2.5, 34), 6 * hump(span(t, 0.1, 0.6))),
    star(polar(CENTRE, -0.9, 17), 8 * hump(span(t, 0.5, 1))),
  ].join('');
  return svg(body, ...SIZE);
}
