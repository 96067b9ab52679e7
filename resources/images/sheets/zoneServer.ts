/** The choice of a server: how busy one is, and the age for which the game is made. */
import { lamp } from '../marks';
import { type Drawing, down, INK, radial, type SheetSource } from '../svg';

/**
 * Takes the age first and gives back a drawing, so ageMark(16) prints "16+". The outer rectangle
 * is inset by 1.5, half of its 3-wide stroke, so that the border is not cut at the edge. The
 * number stands at y 37 and the pale band starts at y 46 whatever the height, while the band's
 * lower edge follows h: at 70 by 76 it spans 9 to 61 and 46 to 68, with its text on 63. A much
 * lower picture would squeeze the band.
 */
const ageMark =
  (age: number): Drawing =>
  (w, h) =>
    `${down('face', [
      [0, '#5BC49A'],
      [1, '#1F6E60'],
    ])}<rect x="1.5" y="1.5" width="${w - 3}" height="${h - 3}" rx="7" fill="url(#face)" stroke="${INK}" stroke-width="3"/>
    <rect x="4" y="4" width="${w - 8}" height="${h - 8}" rx="5" fill="none" stroke="#E2FFE9" stroke-opacity=".6"/>
    <text x="${w / 2}" y="37" text-anchor="middle" font-family="Noto Sans SC" font-weight="900" font-size="28" fill="#FFF5E4">${age}+</text>
    <path d="M9 46H${w - 9}V${h - 8}H9Z" fill="#FFF5E4"/>
    <text x="${w / 2}" y="${h - 13}" text-anchor="middle" font-family="Noto Sans SC" font-weight="900" font-size="13" fill="#1F6E60">适龄提示</text>`;

/** Paper over a flame; people let them go on feast days. */
const skyLantern: Drawing = (w, h) =>
  `${radial('glow', '', [
    [0, '#FFE2A0', 0.75],
    [0.5, '#FF9A3C', 0.28],
    [1, '#FF7A1A', 0],
  ])}${down('paper', [
    [0, '#B5401C'],
    [0.5, '#F08A2E'],
    [0.85, '#FFE9A8'],
    [1, '#FFF6D6'],
  ])}<ellipse cx="${w / 2}" cy="${h / 2}" rx="${w / 2}" ry="${h / 2}" fill="url(#glow)"/>
  <g transform="translate(${w / 2} ${h / 2})"><path d="M-11 16C-17 2 -17 -12 -9 -19Q0 -24 9 -19C17 -12 17 2 11 16Q0 20 -11 16Z" fill="url(#paper)"/>
  <path d="M-4 -20C-7 -8 -7 6 -4 17M4 -20C7 -8 7 6 4 17" fill="none" stroke="#8E2A10" stroke-opacity=".35"/></g>`;

/**
 * The three dots differ only in the colour handed to lamp: red, grey and green. The lantern's glow
 * stretches with the picture, to radii of 36 and 42 at 72 by 84, but its paper has a fixed size
 * and is merely centred, so a larger entry gives more glow and no larger lantern.
 */
export default {
  pictures: {
    zonesvr_dot: [22, 22, null, lamp('#FF0000')],
    zonesvr_dot0: [22, 22, null, lamp('#888888')],
    zonesvr_dot1: [22, 22, null, lamp('#00FF00')],
    lantern: [72, 84, null, skyLantern],
    age: [70, 76, null, ageMark(16)],
  },
} satisfies SheetSource;
