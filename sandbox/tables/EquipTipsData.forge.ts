/** What the places of the underworld, of dragons and constellations say while nothing is worn there. */
import type { TableProgram } from '../tables';
import { DARK_ACCESSORIES, DRAGON, UNDERWORLD } from './EquipsData.forge';

const WAYS = { 31: '击败判官与灯主可得', 33: '击败判官与灯主可得', 34: '击败蛟龙可得' } as const;

export default {
  rows: [UNDERWORLD, DARK_ACCESSORIES, DRAGON].flatMap(({ container, names }) =>
    names.map((name, place) => ({
      id: `${container}_${place}`,
      desc: `${name}：${WAYS[container as keyof typeof WAYS]}`,
    })),
  ),
} satisfies TableProgram;
