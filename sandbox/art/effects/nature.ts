/** What moves on a map by itself: petals in the wind, the sun on water. */
import { d } from '../pen';
import { chance, clamp, flat, hump, many, polar, star } from './light';

const PETALS = ['#FFE3EA', '#FFC4D2', '#F9A8BE'];
const part = (v: number) => v - Math.floor(v);

/** They come from the crown of a tree and fade before they lie. */
export const petals = (t: number) =>
  many(7, (i, a, b) => {
    const way = part(t + i / 7 + a * 0.1);
    const x = 20 + b * 120 + way * 46 + Math.sin((way * 2 + a) * Math.PI * 2) * 9;
    const y = 8 + chance(i + 20) * 30 + way * 118;
    const turn = (way * 2 + a) * Math.PI * 2;
    const tip = (angle: number, r: number) => polar([x, y], turn / 3 + angle, r);
    const thick = 2 + Math.abs(Math.sin(turn)) * 4;
    const petal = d`M${tip(0, 5)}Q${tip(Math.PI / 2, thick)} ${tip(Math.PI, 5)}Q${tip(-Math.PI / 2, 2)} ${tip(0, 5)}`;
    return flat(petal, PETALS[i % 3]!, clamp(hump(way) * 2.4));
  });

/** Each shines up once in a while. */
export const glints = (t: number) =>
  many(9, (i, a, b) => {
    const shine = hump(part(t + i / 9) * 3.2);
    const at = [14 + a * 152, 10 + b * 60];
    return star(at, shine * (5 + chance(i + 9) * 4), { thin: 0.14, opacity: shine * 0.9 });
  });
