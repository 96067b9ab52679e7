/** Time, places and lights of effects. Every effect is a function of its progress t, from 0 to 1. */
import { d, glow, oval, type Point, round, shape } from '../pen';

export const TURN = Math.PI * 2;
export const MIDDLE = [120, 120];
export const GROUND = [120, 190];
export const FLAT = 0.42; // a circle on the ground, seen from above at an angle

export const clamp = (v: number) => Math.max(0, Math.min(1, v));
/** Progress of a part of an effect that runs from a to b. */
export const span = (t: number, a: number, b: number) => clamp((t - a) / (b - a));
/** Fast, then slow. */
export const out = (t: number) => 1 - (1 - t) ** 3;
/** Up and down again. */
export const hump = (t: number) => Math.sin(clamp(t) * Math.PI);
/** The same "random" number from 0 to 1 for the same i in every frame. */
export const chance = (i: number) => {
  const v = Math.sin(i * 12.9898 + 4.1) * 43758.5453;
  return v - Math.floor(v);
};
export const polar = ([x, y]: Point, angle: number, r: number, flat = 1) => [
  x + Math.cos(angle) * r,
  y + Math.sin(angle) * r * flat,
];
/** n pictures; each gets its number and two chances. */
export const many = (n: number, paint: (i: number, a: number, b: number) => string) =>
  Array.from({ length: n }, (_, i) => paint(i, chance(i), chance(i + 50))).join('');

export const SUN = ['#FFFBE0', '#FFD35A', '#FF9A1E'];
export const FIRE = ['#FFF6C8', '#FFB13A', '#FF6A14'];
export const FROST = ['#FFFFFF', '#9FE0FF', '#3A86D8'];
export const LEAF = ['#F4FFE0', '#9DF25A', '#2FB84A'];

export const flat = (path: string, fill: string, opacity = 1) =>
  opacity > 0.02 ? shape(path, fill, 0, opacity) : '';
export const light = (at: Point, rx: number, ry: number, colours: readonly string[], opacity = 1) =>
  opacity > 0.02 && rx > 0.5 ? oval(at, rx, ry, glow(...colours), 0, opacity) : '';
export const ring = ([x, y]: Point, rx: number, ry: number, colour: string, width: number, opacity = 1) => {
  if (opacity < 0.02 || rx < 0.5) return '';
  const size = `cx="${round(x)}" cy="${round(y)}" rx="${round(rx)}" ry="${round(ry)}"`;
  return `<ellipse ${size} fill="none" stroke="${colour}" stroke-width="${round(width)}" stroke-opacity="${round(opacity)}"/>`;
};
/** A ring that runs outwards over the ground. */
export const wave = (t: number, reach: number, colour: string, width: number) =>
  ring(GROUND, 18 + out(t) * reach, (18 + out(t) * reach) * FLAT, colour, width * (1 - t), 1 - t);
export const polygon = (points: readonly Point[]) => `M${points.map((p) => d`${p}`).join('L')}Z`;
/** A star with four or more points; `thin` is the waist between them. */
export function star(
  at: Point,
  r: number,
  { points = 4, thin = 0.16, turn = 0, fill = '#FFFDF0', opacity = 1 } = {},
) {
  if (r < 0.4) return '';
  const corner = (i: number) => polar(at, turn - Math.PI / 2 + (i * Math.PI) / points, i % 2 ? r * thin : r);
  return flat(polygon(Array.from({ length: points * 2 }, (_, i) => corner(i))), fill, opacity);
}
