/** Emblems of VIP levels and of sponsors, and the soul rings. */
import { badge } from '../frames';
import { inked } from '../pen';
import type { Drawing, PictureRow, SheetSource } from '../svg';
import { soulRing, sponsor, vip } from '../treasures';

const [WIDTH, HEIGHT] = [156, 124];
const emblem =
  (picture: string): Drawing =>
  (width, height) =>
    inked(`<g transform="translate(${width / 2} ${height / 2}) scale(${width / WIDTH})">${picture}</g>`);

const levels = Array.from({ length: 15 }, (_, i): [string, PictureRow] => [
  `level-${i + 1}`,
  [94, 75, null, emblem(vip(i + 1))],
]);
const rings = Array.from({ length: 10 }, (_, i): [string, PictureRow] => [
  `ring-${i + 1}`,
  [94, 75, null, emblem(soulRing(i + 1))],
]);
const ranks = [0, 1, 2].flatMap((rank): [string, PictureRow][] => [
  [`vip_img${rank}`, [WIDTH, HEIGHT, null, emblem(sponsor(rank))]],
  // On the alternative edition.
  [`vip_imgb${rank}`, [WIDTH, HEIGHT, null, emblem(sponsor(rank, rank === 2 ? '帝' : undefined))]],
]);

/** Behind what a level has and the one before has not. */
const fresh: Drawing = (w, h) =>
  `${badge('#E0553A', '#8E2217')(w, h)}<text x="${w / 2}" y="15.5" text-anchor="middle" font-family="Noto Sans SC"
    font-weight="700" font-size="14" fill="#FFF5E4">新</text>`;

export default {
  step: 2,
  pictures: { ...Object.fromEntries([...levels, ...rings, ...ranks]), new: [26, 22, null, fresh] },
} satisfies SheetSource;
