/** What the places of accessories, of the underworld and of dragons say while nothing is worn there. */
import type { TableProgram } from '../tables';
import { ACCESSORIES, DARK_ACCESSORIES, DRAGON, UNDERWORLD } from './EquipsData.forge';

const WAYS = { 26: '击败首领或合成可得', 31: '击败判官与灯主可得', 33: '击败判官与灯主可得', 34: '击败蛟龙可得' } as const;

export default {
  rows: [ACCESSORIES, UNDERWORLD, DARK_ACCESSORIES, DRAGON].flatMap(({ container, first, names }) =>
    names.map((name, i) => ({
      id: `${container}_${first + i}`,
      desc: `${name}：${WAYS[container as keyof typeof WAYS]}`,
    })),
  ),
} satisfies TableProgram;
