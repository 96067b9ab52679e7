/** What the places of the underworld, of dragons and constellations say while nothing is worn there. */
import type { TableProgram } from '../tables';
import { DARK_ACCESSORIES, DRAGON, UNDERWORLD } from './EquipsData.forge';

const WAYS = { 31: '击败幽冥妖魔可得', 33: '击败幽冥妖魔可得', 34: '击败幽冥龙将可得' } as const;

export default {
  rows: [UNDERWORLD, DARK_ACCESSORIES, DRAGON].flatMap(({ container, names }) =>
    names.map((name, place) => ({
      id: `${container}_${place}`,
      desc: `${name}：${WAYS[container as keyof typeof WAYS]}`,
    })),
  ),
} satisfies TableProgram;
