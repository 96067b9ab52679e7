/** Frames, plates, buttons, tabs and cells: what stretches. */
import { QUALITY_COLOR } from '#src/data/const/colours';
import { look } from './look';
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
  linear,
  material,
  plaque,
  radial,
  type Stops,
} from './svg';

/** A small golden cloud in each corner of a window. */
function clouds(width: number, height: number): string {
  // Where each corner is and how the cloud is mirrored there. At the right edge a scale of -1
  // turns a point 9 from the left into one 9 from the right, so one path serves all four.
  const corners = [
    [0, 0, 1, 1],
    [width, 0, -1, 1],
    [0, height, 1, -1],
    [width, height, -1, -1],
  ];
  // Drawn for the upper left corner, within some 35 units of it. Its fill refers to the gradient
  // "mount", which the caller has to define in the same drawing.
  const lobes =
    'M9 34.5C3 34 2.5 25.5 8.5 24.5C5 16.5 10 10 16.5 10C10 10 16.5 5 24.5 8.5C25.5 2.5 34 3 34.5 9C34.5 14 29 15.5 26.5 13C27 19.5 19.5 27 13 26.5C15.5 29 14 34.5 9 34.5Z';
  return corners
    .map(
      ([x, y, a, b]) =>
        `<g transform="translate(${x} ${y}) scale(${a} ${b})"><path d="${lobes}" fill="url(#mount)" stroke="${INK}" stroke-width="1.6"/>
        <path d="M9 30.5C6.5 30 7 27.5 9.5 28M30.5 9C30 6.5 27.5 7 28 9.5M21 21C15 21 13 15 17.5 14C20.5 13.5 21 17 18.5 17" fill="none" stroke="#6E3B1E" stroke-width="1.3" stroke-linecap="round"/></g>`,
    )
    .join('');
}

/**
 * Covers the whole area without any edge. Like the other makers here it takes the colours first
 * and gives back a drawing that can be used at any size.
 */
export const ground =
  (stops: Stops): Drawing =>
  (w, h) =>
    `${down('ground', stops)}<rect width="${w}" height="${h}" fill="url(#ground)"/>`;

/**
 * Two outlines in one path with the even-odd rule leave just the wooden ring between them. The sky
 * is then clipped to the inner outline, whose ink line covers the cut, and the clouds come last,
 * over everything. Below the shadow of the header, which ends at 69, the middle stays open, so the
 * ground has to come from elsewhere.
 */
export const windowFrame: Drawing = (w, h) => `
  ${down('wood', look.wood)}${linear('mount', 'x1="0" y1="0" x2="1" y2="1"', [
    [0, '#FFF0BE'],
    [0.5, '#F0B95A'],
    [1, '#B06E28'],
  ])}
  <path d="${plaque(w, h, 1.25, 8, 5.5)}${plaque(w, h, 9.5, 8, 5.5)}" fill="url(#wood)" fill-rule="evenodd"/>
  <path d="${plaque(w, h, 1.25, 8, 5.5)}" fill="none" stroke="${INK}" stroke-width="2.5"/>
  <path d="${plaque(w, h, 3.25, 8, 5.5)}" fill="none" stroke="${look.woodLight}" stroke-opacity=".55" stroke-width="1.2"/>
  ${header(plaque(w, h, 9.5, 8, 5.5), w, 9, 62)}
  <path d="${plaque(w, h, 9.5, 8, 5.5)}" fill="none" stroke="${INK}" stroke-width="2"/>
  <path d="${plaque(w, h, 11.25, 8, 5.5)}" fill="none" stroke="#F0B95A" stroke-opacity=".5"/>
  ${clouds(w, h)}`;

/** A bright morning sky behind the title, from `top` to `bottom`, and its shadow on the ground. */
const header = (shape: string, w: number, edge: number, bottom: number) => `
  ${linear('sky', `gradientUnits="userSpaceOnUse" x1="0" y1="${edge}" x2="0" y2="${bottom}"`, [
    [0, '#2A6C8C'],
    [0.55, '#4E9CA4'],
    [1, '#A6D2B4'],
  ])}${linear('cast', `gradientUnits="userSpaceOnUse" x1="0" y1="${bottom}" x2="0" y2="${bottom + 7}"`, [
    [0, '#000', 0.4],
    [1, '#000', 0],
  ])}<clipPath id="above"><path d="${shape}"/></clipPath>
  <g clip-path="url(#above)"><rect width="${w}" height="${bottom}" fill="url(#sky)"/>
  <rect y="${bottom}" width="${w}" height="7" fill="url(#cast)"/>
  <rect y="${bottom - 2.5}" width="${w}" height="2.5" fill="#7A4525"/><rect y="${bottom - 2.5}" width="${w}" height="1.5" fill="#FFDF9A"/></g>`;

/**
 * Here the wood is filled completely and the ground laid over it, so this frame brings its own
 * background, unlike those of windows and popups.
 */
export const tipFrame: Drawing = (w, h) => `
  ${down('ground', look.ground)}${down('wood', look.wood)}
  <path d="${plaque(w, h, 1, 6.5)}" fill="url(#wood)" stroke="${INK}" stroke-width="2"/>
  <path d="${plaque(w, h, 2.4, 6.5)}" fill="none" stroke="${look.woodLight}" stroke-opacity=".6" stroke-width=".9"/>
  <path d="${plaque(w, h, 5.25, 6.5)}" fill="url(#ground)" stroke="${INK}" stroke-width="1.5"/>`;

/**
 * Built like the window but with a lower header that ends at 54, its shadow at 61, and without
 * clouds. What lies below is open here too.
 */
export const popupFrame: Drawing = (w, h) => `
  ${down('wood', look.wood)}
  <path d="${plaque(w, h, 1.25, 6.5)}${plaque(w, h, 7.5, 6.5)}" fill="url(#wood)" fill-rule="evenodd"/>
  <path d="${plaque(w, h, 1.25, 6.5)}" fill="none" stroke="${INK}" stroke-width="2.5"/>
  <path d="${plaque(w, h, 3, 6.5)}" fill="none" stroke="${look.woodLight}" stroke-opacity=".6"/>
  ${header(plaque(w, h, 7.5, 6.5), w, 7, 54)}
  <path d="${plaque(w, h, 7.5, 6.5)}" fill="none" stroke="${INK}" stroke-width="1.8"/>`;

/** Shadow that a window throws; it stands out by `margin` on every side. */
export const windowShadow =
  (margin: number): Drawing =>
  (w, h) =>
    `${blur('soft', 18)}<rect x="${margin}" y="${margin + 10}" width="${w - 2 * margin}" height="${h - 2 * margin}"
      fill="#04121A" fill-opacity=".62" filter="url(#soft)"/>`;

/**
 * The rim runs from dark above to light below, which makes the panel look pressed in. The silk
 * lets a little of what lies beneath show through.
 */
export const panel: Drawing = (w, h) => `
  ${down('silk', [
    [0, '#091E2A'],
    [1, '#0E2A39'],
  ])}  ${down('lip', [
    [0, '#000', 0.6],
    [0.3, look.lip, 0.12],
    [1, look.lip, 0.42],
  ])}
  <path d="${plaque(w, h, 0.75, 5)}" fill="url(#silk)" fill-opacity=".87" stroke="url(#lip)" stroke-width="1.5"/>
  <path d="M7 2.6H${w - 7}" stroke="#000" stroke-opacity=".28" stroke-width="2"/>`;

/** Around a picture; what lies outside its corners has the colour of a window. */
export const pictureFrame: Drawing = (w, h) => `
  ${down('gilt', GILT)}
  <path d="M0 0H${w}V${h}H0Z${plaque(w, h, 1.5, 10)}" fill="#0E2D40" fill-rule="evenodd"/>
  <path d="${plaque(w, h, 2.5, 10)}" fill="none" stroke="${INK}" stroke-width="5"/>
  <path d="${plaque(w, h, 1.5, 10)}" fill="none" stroke="url(#gilt)" stroke-width="3"/>
  <path d="${plaque(w, h, 6, 10)}" fill="none" stroke="#FFE9B4" stroke-opacity=".45"/>`;

/**
 * The ink edge is drawn half a line width in, so that nothing of it is cut off at the border of
 * the picture.
 */
export const hudPlate: Drawing = (w, h) => `
  <path d="${plaque(w, h, 0.75, 5)}" fill="${look.hud}" fill-opacity=".88" stroke="${INK}" stroke-opacity=".6" stroke-width="1.5"/>
  <path d="${plaque(w, h, 1.75, 5)}" fill="none" stroke="#E0A860" stroke-opacity=".6"/>`;

/**
 * The dark plate has the full height and the face is 2 shorter, so a strip of shadow is left
 * below. The edge is set in by half its width to stay inside, and the light lies just under it:
 * with a line of 2 it is at 2.5.
 */
export const row =
  (top: string, bottom: string, edge: string, line: number, light: number): Drawing =>
  (w, h) =>
    `
  ${down('face', [
    [0, top],
    [1, bottom],
  ])}
  <path d="${plaque(w, h, 0.5, 5)}" fill="#04121A" fill-opacity=".75"/>
  <path d="${plaque(w, h - 2, line / 2, 5)}" fill="url(#face)" stroke="${edge}" stroke-width="${line}" stroke-opacity=".85"/>
  <path d="M7 ${line + 0.5}H${w - 7}" stroke="#FFF6DC" stroke-opacity="${light}"/>`;

/**
 * What distinguishes one button from another. The three colours of the face run from top to
 * bottom, with the second exactly in the middle, while the rim brings its own stops.
 */
export interface Face {
  readonly face: readonly [string, string, string];
  readonly rim: Stops;
  readonly light: string;
}
/**
 * From below: ink over the whole plate, the face with its rim, a streak of light at the top and a
 * faint inner line. Width and height enter just through the outlines, so the borders do not grow
 * with the button.
 */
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
    // Each stroke is 14 long and begins 7 before the middle. On a button of 30 by 30 the minus is
    // M8 15h14, and the plus adds M15 8v14.
    const sign = `M${w / 2 - 7} ${h / 2}h14${plus ? `M${w / 2} ${h / 2 - 7}v14` : ''}`;
    // The same path twice: the dark one is 6 wide and the coloured one 3, which leaves a rim of
    // 1.5 on either side. Both lie on a complete button of the given face.
    return `${button(face)(w, h)}<g fill="none" stroke-linecap="round">
      <path d="${sign}" stroke="#2A0906" stroke-width="6"/><path d="${sign}" stroke="${color}" stroke-width="3"/></g>`;
  };

/** A wooden board with the light on its upper edge. */
const board = (path: string, top: string, bottom: string, light: string) => `
  ${down('face', [
    [0, top],
    [1, bottom],
  ])}<path d="${path}" fill="url(#face)" stroke="${INK}" stroke-width="1.5"/>${light}`;
/**
 * The light keeps its distance from the top, while the two lines of the grain follow the height,
 * at 36 and 68 hundredths of it.
 */
const grain = (w: number, h: number) =>
  `<path d="M8 2.4H${w - 8}" stroke="#FFE3B0" stroke-opacity=".5"/><path d="M5 ${h * 0.36}H${w - 5}M5 ${h * 0.68}H${w - 5}" stroke="#2A160A" stroke-opacity=".16"/>`;

export const sideTab =
  (top: string, bottom: string): Drawing =>
  (w, h) =>
    board(plaque(w, h, 0.75, 5), top, bottom, grain(w, h));

/**
 * For the chosen tab at the side; the one at the top has stops of its own, with the middle colour
 * a little lower.
 */
const RED: Stops = [
  [0, '#C23F26'],
  [0.5, '#952417'],
  [1, '#631510'],
];
/**
 * The right side runs to a point: the edges end 12 before the border and meet 1 before it at half
 * the height. The small diamond sits inside that point and moves with the width.
 */
export const sideTabOn: Drawing = (w, h) => `
  ${down('face', RED)}${down('gilt', GILT)}
  <path d="M6 1H${w - 12}L${w - 1} ${h / 2}L${w - 12} ${h - 1}H6A5 5 0 0 0 1 ${h - 6}V6A5 5 0 0 0 6 1Z"
    fill="url(#face)" stroke="url(#gilt)" stroke-width="1.6" stroke-linejoin="round"/>
  <path d="M8 2.8H${w - 13}" stroke="#FFD9A0" stroke-opacity=".45"/>
  <path d="M${w - 9.5} ${h / 2}l2.6-3.4 2.6 3.4-2.6 3.4z" fill="#FFE7AE"/>`;

/**
 * Goes 2 below the lower border and is not closed there, so no line is drawn along the foot and
 * the tab seems to run on into what lies under it. The fill closes the form by itself.
 */
const topTabShape = (w: number, h: number) =>
  `M1 ${h + 2}V7A6 6 0 0 0 7 1H${w - 7}A6 6 0 0 0 ${w - 1} 7V${h + 2}`;
export const topTab =
  (top: string, bottom: string): Drawing =>
  (w, h) =>
    board(topTabShape(w, h), top, bottom, grain(w, h));
/**
 * Has the same outline as the tab that is not chosen, so that nothing shifts when the choice
 * changes; only colours and rim differ.
 */
export const topTabOn: Drawing = (w, h) => `
  ${down('face', [
    [0, '#C23F26'],
    [0.55, '#8A2016'],
    [1, '#4A120D'],
  ])}${down('gilt', GILT)}
  <path d="${topTabShape(w, h)}" fill="url(#face)" stroke="url(#gilt)" stroke-width="1.6"/>
  <path d="M9 2.7H${w - 9}" stroke="#FFD9A0" stroke-opacity=".45"/>`;

/**
 * The ink rectangle lies half a unit in and the well one further, so a thin dark edge remains
 * around it. The light of the well comes from above the middle.
 */
export const cell: Drawing = (w, h) => `
  ${radial('well', 'cx=".5" cy=".35" r=".8"', [
    [0, look.cell[0]],
    [1, look.cell[1]],
  ])}
  <rect x=".5" y=".5" width="${w - 1}" height="${h - 1}" rx="6" fill="${INK}"/>
  <rect x="1.5" y="1.5" width="${w - 3}" height="${h - 3}" rx="5" fill="url(#well)" stroke="${look.edge}" stroke-opacity=".7"/>`;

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
/**
 * For quality 0, which has no colour: the same frame in white, made fainter as a whole so that it
 * stays behind the coloured ones.
 */
const plainFrame: Drawing = (w, h) => `<g opacity=".72">${qualityFrame('#ffffff')(w, h)}</g>`;

/**
 * Three lines on the same rectangle: a blurred one of 4 for the glow, a pale one of 2.5 and a thin
 * orange one in its middle. They are set in by 4 to leave the blur some room, and the cell itself
 * stays visible.
 */
export const selection: Drawing = (w, h) => `
  ${blur('soft', 1.6)}
  <g fill="none"><rect x="4" y="4" width="${w - 8}" height="${h - 8}" rx="8" stroke="#FFAC00" stroke-width="4" filter="url(#soft)"/>
  <rect x="4" y="4" width="${w - 8}" height="${h - 8}" rx="8" stroke="#FFF3C4" stroke-width="2.5"/>
  <rect x="4" y="4" width="${w - 8}" height="${h - 8}" rx="8" stroke="#FFAC00" stroke-opacity=".9"/></g>`;

/** Slanted lines and a padlock over a cell. */
export const lock: Drawing = (w, h) => {
  // Thirteen lines, numbered from -6 to 6 about the middle and 12.7 apart. Each moves as far
  // across as it rises, so all slant by 45 degrees: in a cell of 60 the middle one goes from 0 60
  // to 60 0. Those that reach outside are cut off by the clip path.
  const lines = Array.from(
    { length: 13 },
    (_, i) => `M${(i - 6) * 12.7 + w / 2 - h / 2} ${h}L${(i - 6) * 12.7 + w / 2 + h / 2} 0`,
  );
  // The padlock takes 42 hundredths of the width: 25.2 in a cell of 60, which leaves 17.4 on each
  // side.
  const size = w * 0.42;
  // Size first, then the distance from the edge. The same distance serves across and down, which
  // puts the padlock in the middle of a square cell.
  const at = [size, (w - size) / 2] as const;
  // The padlock is drawn twice, first in black and 1.2 lower as its shadow, then in its own
  // material. The lines are so faint that they merely dull the cell.
  return `${material('lock', 'dim')}
    <clipPath id="inside"><rect x="2" y="2" width="${w - 4}" height="${h - 4}" rx="4"/></clipPath>
    <path clip-path="url(#inside)" d="${lines.join('')}" stroke="#fff" stroke-opacity=".035" stroke-width="2"/>
    ${icon('padlock', '#000', at[0], at[1], at[1] + 1.2)}${icon('padlock', 'url(#lock)', at[0], at[1], at[1])}`;
};

/** Enamel in a gilt rim: skills and states. */
export const enamelCell =
  (enamel: Enamel): Drawing =>
  (w, h) => {
    // Light, middle and dark of the enamel, spread from a point near the upper edge. Ink, gilt and
    // enamel are then laid one on the other, each further in with smaller corners, so the visible
    // rim of gilt is 2 wide.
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

/**
 * The dark line under the upper edge makes the field look sunk. Only the edge colour is left to
 * the caller, so that one drawing can show different states.
 */
export const edit =
  (edge: string): Drawing =>
  (w, h) =>
    `
  <rect x=".5" y=".5" width="${w - 1}" height="${h - 1}" rx="5" fill="${look.field}" stroke="${edge}"/>
  <path d="M5 2H${w - 5}" stroke="#000" stroke-width="2" stroke-opacity=".6"/>`;

/** A sunk groove with round ends. */
export const track =
  (edge: string): Drawing =>
  (w, h) =>
    `
  <rect x=".5" y=".5" width="${w - 1}" height="${h - 1}" rx="${(h - 1) / 2}" fill="${look.field}" stroke="${edge}"/>
  ${h > 12 ? `<path d="M8 2.4H${w - 8}" stroke="#000" stroke-opacity=".6" stroke-width="2"/>` : ''}`;

/**
 * Rounded by half its height, so the ends are half circles.
 */
export const barFill =
  (top: string, middle: string, bottom: string): Drawing =>
  (w, h) => {
    // Start, height and thickness of the shine. Bars higher than 12 get fixed values; lower ones
    // get parts of their height, so that a bar of 8 has its shine at 4 and 2, with a thickness of
    // 1.33.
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

/**
 * The black plate reaches down to the lower border and the face ends 1.5 above it, which leaves a
 * soft shadow at the foot and makes the badge stand out.
 */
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

/**
 * Nothing but two outlines, with the middle left open for the text. The outer one is set in by
 * half its width of 2.5, so it just touches the border.
 */
export const stamp: Drawing = (w, h) => `
  <g fill="none" stroke="#4FB39A"><rect x="1.25" y="1.25" width="${w - 2.5}" height="${h - 2.5}" rx="5" stroke-width="2.5"/>
  <rect x="4.5" y="4.5" width="${w - 9}" height="${h - 9}" rx="2.5" stroke-opacity=".45" stroke-width="1.5"/></g>`;

/**
 * The light runs from left to right, as the thumb stands upright. The inner radius is smaller by
 * the same 0.75 as the inset, so the ink rim is equally wide around the ends.
 */
export const scrollThumb: Drawing = (w, h) => `
  ${across('face', [
    [0, '#F2CE8C'],
    [1, '#A9733A'],
  ])}
  <rect width="${w}" height="${h}" rx="${w / 2}" fill="${INK}"/>
  <rect x=".75" y=".75" width="${w - 1.5}" height="${h - 1.5}" rx="${w / 2 - 0.75}" fill="url(#face)"/>`;
