/** What banners, offers, cards and toys share: golden signs, rays and lights. */
import { d, glow, inked, oval, type Point, shape, tone } from './pen';
import type { Drawing } from './svg';

export const GILT = tone('#FFF3CE', '#E3B365', '#A9733A', '#6E441D');
const FACE = tone('#FFFFF2', '#FFF2B8', '#FFD257', '#F2A134', '#FFE08A');

/** A drawing around (0, 0) as a picture. */
export const centred =
  (picture: string): Drawing =>
  (width, height) =>
    inked(group(picture, width / 2, height / 2));

export const group = (body: string, x = 0, y = 0, scale = 1, turn = 0): string =>
  `<g transform="translate(${x} ${y})${turn ? ` rotate(${turn})` : ''} scale(${scale})">${body}</g>`;

/** Brush strokes with a red and a dark rim, in the middle of (x, y). */
export const golden = (text: string, x: number, y: number, size: number): string =>
  [
    `stroke="#2A0906" stroke-width="${size * 0.2}"`,
    `stroke="#FFD777" stroke-width="${size * 0.115}"`,
    `stroke="#8E1B12" stroke-width="${size * 0.07}"`,
    '',
  ]
    .map(
      (rim) =>
        `<text x="${x}" y="${y + size * 0.36}" text-anchor="middle" font-family="Ma Shan Zheng" font-size="${size}"` +
        ` fill="${FACE}" stroke-linejoin="round" ${rim}>${text}</text>`,
    )
    .join('');

/** Plain gold with a dark rim, for numbers and small signs. */
export const figures = (text: string, x: number, y: number, size: number): string =>
  `<text x="${x}" y="${y + size * 0.36}" text-anchor="middle" font-family="ZCOOL XiaoWei" font-size="${size}"` +
  ` fill="${FACE}" stroke="#2A0906" stroke-width="${size * 0.16}" paint-order="stroke" stroke-linejoin="round">` +
  `${text}</text>`;

/** From (x, y), every second one narrower; they fade outwards, because all are one form with one round light. */
export function rays(x: number, y: number, far: number, fill: string, opacity = 0.3, count = 22): string {
  const at = (angle: number, r: number): Point => [x + Math.cos(angle) * r, y + Math.sin(angle) * r];
  const path = Array.from({ length: count }, (_, i) => {
    const angle = (i / count) * Math.PI * 2;
    const half = i % 2 ? 0.04 : 0.08;
    return d`M${[x, y]}L${at(angle - half, far)}L${at(angle + half, far)}Z`;
  });
  return shape(path.join(''), glow(fill, fill, fill, fill), 0, opacity);
}

export const lightOf = (x: number, y: number, r: number, colours: readonly string[], opacity = 0.9): string =>
  oval([x, y], r, r, glow(...colours), 0, opacity);

/** A small star of light. */
export const glint = (x: number, y: number, r: number): string => {
  const [near, far] = [r * 0.1, r];
  const path = d`M${x} ${y - far}Q${x + near} ${y - near} ${x + far} ${y}Q${x + near} ${y + near} ${x} ${y + far}Q${x - near} ${y + near} ${x - far} ${y}Q${x - near} ${y - near} ${x} ${y - far}Z`;
  return shape(path, '#FFFFFF', 0);
};
