/** Frames, plates, buttons, tabs and cells: what stretches. */
import { QUALITY_COLOR } from '#src/data/const/colours';
import {
  across,
  blur,
  type Drawing,
  down,
  ENAMELS,
  type Enamel,
  GILT,
  INK,
  icon,
  material,
  plaque,
  radial,
  type Stops,
} from './svg';

const GOLD_LINE = '#D9A557';

/** The hook in each corner of a window. */
function frets(width: number, height: number, at: number): string {
  const corners = [
    [at, at, 1, 1],
    [width - at, at, -1, 1],
    [at, height - at, 1, -1],
    [width - at, height - at, -1, -1],
  ];
  return corners
    .map(
      ([x, y, a, b]) =>
        `<path transform="translate(${x} ${y}) scale(${a} ${b})" d="M0 15V7M7 0H15M4.5 15V4.5H15"/>`,
    )
    .join('');
}

export const windowFrame: Drawing = (w, h) => `
  ${down('lacquer', [
    [0, '#38241C'],
    [0.25, '#1F1512'],
    [0.75, '#17100E'],
    [1, '#120C0A'],
  ])}${down('gilt', GILT)}
  <path d="${plaque(w, h, 1.5, 8, 5.5)}" fill="url(#lacquer)" stroke="${INK}" stroke-width="3"/>
  <path d="${plaque(w, h, 3.5, 8, 5.5)}" fill="none" stroke="url(#gilt)" stroke-width="2.5"/>
  <path d="${plaque(w, h, 8.5, 0.5, 12.5)}" fill="none" stroke="${GOLD_LINE}" stroke-opacity=".38"/>
  <g fill="none" stroke="${GOLD_LINE}" stroke-opacity=".6" stroke-width="1.5">${frets(w, h, 14.25)}</g>`;

export const tipFrame: Drawing = (w, h) => `
  ${down('lacquer', [
    [0, '#241915'],
    [1, '#120C0B'],
  ])}${down('gilt', GILT)}
  <path d="${plaque(w, h, 1.5, 6.5)}" fill="url(#lacquer)" stroke="${INK}" stroke-width="3"/>
  <path d="${plaque(w, h, 3, 6.5)}" fill="none" stroke="url(#gilt)" stroke-width="1.6"/>`;

/** Shadow that a window throws; it stands out by `margin` on every side. */
export const windowShadow =
  (margin: number): Drawing =>
  (w, h) =>
    `${blur('soft', 18)}<rect x="${margin}" y="${margin + 10}" width="${w - 2 * margin}" height="${h - 2 * margin}"
      fill="#000" fill-opacity=".75" filter="url(#soft)"/>`;

export const panel: Drawing = (w, h) => `
  <path d="${plaque(w, h, 0.75, 5)}" fill="#0E0908" fill-opacity=".62" stroke="#000" stroke-opacity=".55" stroke-width="1.5"/>
  <path d="${plaque(w, h, 1.5, 5)}" fill="none" stroke="#7A5632" stroke-opacity=".75"/>`;

export const hudPlate: Drawing = (w, h) => `
  <path d="${plaque(w, h, 0.75, 5)}" fill="#120C0A" fill-opacity=".87" stroke="${INK}" stroke-opacity=".6" stroke-width="1.5"/>
  <path d="${plaque(w, h, 1.75, 5)}" fill="none" stroke="#C08F4C" stroke-opacity=".55"/>`;

export const row =
  (top: string, bottom: string, edge: string, line: number, light: number): Drawing =>
  (w, h) =>
    `
  ${down('face', [
    [0, top],
    [1, bottom],
  ])}
  <path d="${plaque(w, h, line / 2, 5)}" fill="url(#face)" stroke="${edge}" stroke-width="${line}"/>
  <path d="M7 ${line + 0.5}H${w - 7}" stroke="#FFE7AE" stroke-opacity="${light}"/>`;

export interface Face {
  readonly face: readonly [string, string, string];
  readonly rim: Stops;
  readonly light: string;
}
export const button =
  ({ face, rim, light }: Face): Drawing =>
  (w, h) =>
    `
  ${down('face', [
    [0, face[0]],
    [0.5, face[1]],
    [1, face[2]],
  ])}${down('rim', rim)}
  <path d="${plaque(w, h, 1, 5.5)}" fill="${INK}"/>
  <path d="${plaque(w, h, 2.25, 5.5)}" fill="url(#face)" stroke="url(#rim)" stroke-width="1.5"/>
  <path d="M10 4.5H${w - 10}" stroke="${light}" stroke-opacity=".55" stroke-width="1"/>
  <path d="${plaque(w, h, 5.5, 5.5)}" fill="none" stroke="${light}" stroke-opacity=".16"/>`;

/** "+" or "-" on a small button. */
export const stepper =
  (plus: boolean, face: Face, color: string): Drawing =>
  (w, h) => {
    const sign = `M${w / 2 - 7} ${h / 2}h14${plus ? `M${w / 2} ${h / 2 - 7}v14` : ''}`;
    return `${button(face)(w, h)}<g fill="none" stroke-linecap="round">
      <path d="${sign}" stroke="#2A0906" stroke-width="6"/><path d="${sign}" stroke="${color}" stroke-width="3"/></g>`;
  };

export const sideTab =
  (top: string, bottom: string, edge: string): Drawing =>
  (w, h) =>
    `
  ${down('face', [
    [0, top],
    [1, bottom],
  ])}<path d="${plaque(w, h, 0.5, 5)}" fill="url(#face)" stroke="${edge}"/>`;

const RED: Stops = [
  [0, '#C23F26'],
  [0.5, '#952417'],
  [1, '#631510'],
];
export const sideTabOn: Drawing = (w, h) => `
  ${down('face', RED)}${down('gilt', GILT)}
  <path d="M6 1H${w - 12}L${w - 1} ${h / 2}L${w - 12} ${h - 1}H6A5 5 0 0 0 1 ${h - 6}V6A5 5 0 0 0 6 1Z"
    fill="url(#face)" stroke="url(#gilt)" stroke-width="1.6" stroke-linejoin="round"/>
  <path d="M8 2.8H${w - 13}" stroke="#FFD9A0" stroke-opacity=".45"/>
  <path d="M${w - 9.5} ${h / 2}l2.6-3.4 2.6 3.4-2.6 3.4z" fill="#FFE7AE"/>`;

const topTabShape = (w: number, h: number) =>
  `M1 ${h + 2}V7A6 6 0 0 0 7 1H${w - 7}A6 6 0 0 0 ${w - 1} 7V${h + 2}`;
export const topTab =
  (top: string, bottom: string, edge: string): Drawing =>
  (w, h) =>
    `
  ${down('face', [
    [0, top],
    [1, bottom],
  ])}<path d="${topTabShape(w, h)}" fill="url(#face)" stroke="${edge}"/>`;
export const topTabOn: Drawing = (w, h) => `
  ${down('face', [
    [0, '#C23F26'],
    [0.55, '#8A2016'],
    [1, '#4A120D'],
  ])}${down('gilt', GILT)}
  <path d="${topTabShape(w, h)}" fill="url(#face)" stroke="url(#gilt)" stroke-width="1.6"/>
  <path d="M9 2.7H${w - 9}" stroke="#FFD9A0" stroke-opacity=".45"/>`;

export const cell: Drawing = (w, h) => `
  ${radial('well', 'cx=".5" cy=".35" r=".8"', [
    [0, '#33241C'],
    [1, '#130D0B'],
  ])}
  <rect x=".5" y=".5" width="${w - 1}" height="${h - 1}" rx="6" fill="#080504"/>
  <rect x="1.5" y="1.5" width="${w - 3}" height="${h - 3}" rx="5" fill="url(#well)" stroke="#5F4229"/>`;

/** The coloured frame and glow over a cell; in white it is there to be tinted. */
export const qualityFrame =
  (color: string): Drawing =>
  (w, h) =>
    `
  ${down('glow', [
    [0, color, 0.08],
    [0.35, color, 0.13],
    [0.7, color, 0.3],
    [1, color, 0.52],
  ])}
  <rect x="1.5" y="1.5" width="${w - 3}" height="${h - 3}" rx="5" fill="url(#glow)"/>
  <rect x="2" y="2" width="${w - 4}" height="${h - 4}" rx="4.5" fill="none" stroke="${color}" stroke-width="2"/>
  <rect x="3.75" y="3.75" width="${w - 7.5}" height="${h - 7.5}" rx="3" fill="none" stroke="#000" stroke-opacity=".45"/>
  <path d="M6 1.75H${w - 6}" stroke="#fff" stroke-opacity=".5"/>`;

/** A cell with an item of this quality. */
export const qualityCell =
  (quality: number): Drawing =>
  (w, h) =>
    cell(w, h) + (quality ? qualityFrame(QUALITY_COLOR[quality]!)(w, h) : plainFrame(w, h));
const plainFrame: Drawing = (w, h) => `<g opacity=".72">${qualityFrame('#ffffff')(w, h)}</g>`;

export const selection: Drawing = (w, h) => `
  ${blur('soft', 1.6)}
  <g fill="none"><rect x="4" y="4" width="${w - 8}" height="${h - 8}" rx="8" stroke="#FFAC00" stroke-width="4" filter="url(#soft)"/>
  <rect x="4" y="4" width="${w - 8}" height="${h - 8}" rx="8" stroke="#FFF3C4" stroke-width="2.5"/>
  <rect x="4" y="4" width="${w - 8}" height="${h - 8}" rx="8" stroke="#FFAC00" stroke-opacity=".9"/></g>`;

/** Slanted lines and a padlock over a cell. */
export const lock: Drawing = (w, h) => {
  const lines = Array.from(
    { length: 13 },
    (_, i) => `M${(i - 6) * 12.7 + w / 2 - h / 2} ${h}L${(i - 6) * 12.7 + w / 2 + h / 2} 0`,
  );
  const size = w * 0.42;
  const at = [size, (w - size) / 2] as const;
  return `${material('lock', 'dim')}
    <clipPath id="inside"><rect x="2" y="2" width="${w - 4}" height="${h - 4}" rx="4"/></clipPath>
    <path clip-path="url(#inside)" d="${lines.join('')}" stroke="#fff" stroke-opacity=".035" stroke-width="2"/>
    ${icon('padlock', '#000', at[0], at[1], at[1] + 1.2)}${icon('padlock', 'url(#lock)', at[0], at[1], at[1])}`;
};

/** Enamel in a gilt rim: skills and states. */
export const enamelCell =
  (enamel: Enamel): Drawing =>
  (w, h) => {
    const [light, middle, dark] = ENAMELS[enamel];
    return `${down('gilt', GILT)}${radial('enamel', 'cx=".5" cy=".25" r=".85"', [
      [0, light],
      [0.52, middle],
      [1, dark],
    ])}
    <rect width="${w}" height="${h}" rx="7" fill="${INK}"/>
    <rect x="1" y="1" width="${w - 2}" height="${h - 2}" rx="6" fill="url(#gilt)"/>
    <rect x="3" y="3" width="${w - 6}" height="${h - 6}" rx="4" fill="url(#enamel)"/>
    <rect x="3.5" y="3.5" width="${w - 7}" height="${h - 7}" rx="3.5" fill="none" stroke="#000" stroke-opacity=".35"/>
    <path d="M6 3.5H${w - 6}" stroke="#fff" stroke-opacity=".35"/>`;
  };

export const edit =
  (edge: string): Drawing =>
  (w, h) =>
    `
  <rect x=".5" y=".5" width="${w - 1}" height="${h - 1}" rx="5" fill="#0A0605" stroke="${edge}"/>
  <path d="M5 2H${w - 5}" stroke="#000" stroke-width="2" stroke-opacity=".6"/>`;

/** A sunk groove with round ends. */
export const track =
  (edge: string): Drawing =>
  (w, h) =>
    `
  <rect x=".5" y=".5" width="${w - 1}" height="${h - 1}" rx="${(h - 1) / 2}" fill="#0A0605" stroke="${edge}"/>
  ${h > 12 ? `<path d="M8 2.4H${w - 8}" stroke="#000" stroke-opacity=".6" stroke-width="2"/>` : ''}`;

export const barFill =
  (top: string, middle: string, bottom: string): Drawing =>
  (w, h) => {
    const shine = h > 12 ? [8, 3.5, 2] : [h / 2, h / 4, h / 6];
    return `${down('face', [
      [0, top],
      [0.5, middle],
      [1, bottom],
    ])}<rect width="${w}" height="${h}" rx="${h / 2}" fill="url(#face)"/>
    <path d="M${shine[0]} ${shine[1]}H${w - shine[0]!}" stroke="#fff" stroke-opacity=".55" stroke-width="${shine[2]}" stroke-linecap="round"/>`;
  };

/** A flat band from edge to edge, such as the experience bar at the foot of the screen. */
export const band =
  (stops: Stops, line?: string): Drawing =>
  (w, h) =>
    `${down('face', stops)}<rect width="${w}" height="${h}" fill="url(#face)"/>${line ? `<rect width="${w}" height="1" fill="${line}"/>` : ''}`;

export const badge =
  (top: string, bottom: string): Drawing =>
  (w, h) =>
    `
  ${down('face', [
    [0, top],
    [1, bottom],
  ])}<rect x=".5" y="1" width="${w - 1}" height="${h - 1}" rx="5" fill="#000" fill-opacity=".5"/>
  <rect x=".5" y=".5" width="${w - 1}" height="${h - 2}" rx="4.5" fill="url(#face)"/>
  <rect x="1" y="1" width="${w - 2}" height="${h - 3}" rx="4" fill="none" stroke="#FFD9A0" stroke-opacity=".5"/>`;

export const stamp: Drawing = (w, h) => `
  <g fill="none" stroke="#4FB39A"><rect x="1.25" y="1.25" width="${w - 2.5}" height="${h - 2.5}" rx="5" stroke-width="2.5"/>
  <rect x="4.5" y="4.5" width="${w - 9}" height="${h - 9}" rx="2.5" stroke-opacity=".45" stroke-width="1.5"/></g>`;

export const scrollThumb: Drawing = (w, h) => `
  ${across('face', [
    [0, '#F2CE8C'],
    [1, '#A9733A'],
  ])}
  <rect width="${w}" height="${h}" rx="${w / 2}" fill="${INK}"/>
  <rect x=".75" y=".75" width="${w - 1.5}" height="${h - 1.5}" rx="${w / 2 - 0.75}" fill="url(#face)"/>`;
