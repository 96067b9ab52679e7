/** What the interface's pictures are drawn with: metals, enamels, outlines, icons. Sizes are design points. */
import { icons } from '@iconify-json/game-icons';
import type { Slice } from '#engine';

/** Draws a picture of this size as SVG elements. */
export type Drawing = (width: number, height: number) => string;

/** Width, height, the borders that keep their size when it stretches (one number for all four), drawing. */
export type PictureRow = readonly [number, number, Slice | number | null, Drawing];

export interface Lettering {
  readonly size: number;
  readonly lineHeight: number;
  /** Sign to drawing; a sign may stand for a whole word. */
  readonly signs: Record<string, { readonly advance: number; readonly picture: PictureRow }>;
}

/** What a module in `sheets/` exports by default; the module's path is the sheet's name. */
export interface SheetSource {
  readonly pictures?: Record<string, PictureRow>;
  readonly fonts?: Record<string, Lettering>;
  /** Shades in steps of this: 4 is unseen on small icons and makes the file a third smaller. */
  readonly step?: number;
  /** Some are stretched over the whole screen, where the least change of a shade would be a line. */
  readonly exact?: boolean;
}

export type Stops = readonly (readonly [at: number, color: string, opacity?: number])[];

export const INK = '#0E1A20';
export const GILT: Stops = [
  [0, '#FFE9B4'],
  [0.18, '#E3B365'],
  [0.55, '#A9733A'],
  [1, '#6E441D'],
];

/** Light, middle, dark. */
export const MATERIALS = {
  gold: ['#FFF3C4', '#F2B84B', '#A8651C'],
  steel: ['#FFFFFF', '#B9CBD8', '#5F7587'],
  jade: ['#E2FFE9', '#62CFA0', '#1F7A63'],
  cinnabar: ['#FFD9C2', '#F0603C', '#9A1F16'],
  azure: ['#E3F7FF', '#5DB7F2', '#1F5FA8'],
  violet: ['#F7E4FF', '#B784F0', '#6433A6'],
  bone: ['#FFFDF2', '#E6D5B0', '#9B7F55'],
  leather: ['#F6D7AE', '#B97C45', '#6B3F1E'],
  rose: ['#FFE9F0', '#F58BB0', '#B23A6A'],
  cream: ['#FFFFFF', '#FFF1D2', '#F0CE8E'],
  dim: ['#7F979A', '#587074', '#3A5058'],
} as const;
export type Material = keyof typeof MATERIALS;

/** Light from above, middle, dark rim. */
export const ENAMELS = {
  cinnabar: ['#D8543A', '#8E2217', '#3E0C09'],
  amber: ['#E6A544', '#99591A', '#3F2208'],
  jade: ['#4FB39A', '#1F6E60', '#0A2F2A'],
  indigo: ['#5A93D6', '#234F8C', '#0B1F40'],
  plum: ['#A272CF', '#55308A', '#20103C'],
  lacquer: ['#5A4031', '#2E1F18', '#120B09'],
} as const;
export type Enamel = keyof typeof ENAMELS;

const stopsOf = (stops: Stops) =>
  stops
    .map(
      ([at, color, opacity = 1]) => `<stop offset="${at}" stop-color="${color}" stop-opacity="${opacity}"/>`,
    )
    .join('');

/** Gradients, used as fill="url(#id)". `down` and `across` run over the painted shape. */
export const linear = (id: string, place: string, stops: Stops) =>
  `<linearGradient id="${id}" ${place}>${stopsOf(stops)}</linearGradient>`;
export const down = (id: string, stops: Stops) => linear(id, 'x1="0" y1="0" x2="0" y2="1"', stops);
export const across = (id: string, stops: Stops) => linear(id, 'x1="0" y1="0" x2="1" y2="0"', stops);
export const radial = (id: string, place: string, stops: Stops) =>
  `<radialGradient id="${id}" ${place}>${stopsOf(stops)}</radialGradient>`;
/** A material's slanted gradient; `box` spreads one over several shapes. */
export function material(id: string, name: Material, box?: readonly [number, number]): string {
  const [light, middle, dark] = MATERIALS[name];
  const [x, y] = box ?? [1, 1];
  const place = `x1="${x * 0.25}" y1="0" x2="${x * 0.75}" y2="${y}"`;
  const stops: Stops = [
    [0, light],
    [0.45, middle],
    [1, dark],
  ];
  return linear(id, box ? `gradientUnits="userSpaceOnUse" ${place}` : place, stops);
}
export const blur = (id: string, by: number) =>
  `<filter id="${id}" x="-50%" y="-50%" width="200%" height="200%"><feGaussianBlur stdDeviation="${by}"/></filter>`;

/**
 * The outline of every frame: concave corners of `radius`, on windows set in by `step`. Outlines of
 * one frame with growing `inset` run parallel.
 */
export function plaque(width: number, height: number, inset: number, radius: number, step = 0): string {
  const r = radius + inset;
  const cut = Math.max(0, inset - step);
  const [a, b] = [step + Math.sqrt(r * r - cut * cut), Math.max(step, inset)];
  const [right, bottom, i] = [width - inset, height - inset, inset];
  const arc = (x: number, y: number) => `A${r} ${r} 0 0 0 ${x} ${y}`;
  return [
    `M${a} ${i}H${width - a}V${b}${arc(width - b, a)}H${right}V${height - a}`,
    `H${width - b}${arc(width - a, height - b)}V${bottom}H${a}V${height - b}${arc(b, height - a)}`,
    `H${i}V${a}H${b}${arc(a, b)}Z`,
  ].join('');
}

/** The outlines of an icon of the game-icons set. */
export function iconBody(name: string): string {
  const found = icons.icons[name];
  if (!found) throw new Error(`there is no icon "${name}": https://game-icons.net shows them all`);
  return found.body;
}

/** One of them, drawn into a square. */
export function icon(name: string, fill: string, size: number, x = 0, y = 0): string {
  const body = iconBody(name).replaceAll('currentColor', fill);
  return `<g transform="translate(${x} ${y}) scale(${size / 512})">${body}</g>`;
}

export function drawn(body: string, width: number, height: number): string {
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${body}</svg>`;
}
