/** What the places of accessories, of the underworld and of dragons say while nothing is worn there. */
import { BOSSES, bossRows, PLACES } from '../bosses';
import type { TableProgram } from '../tables';
import { ACCESSORIES, DARK_ACCESSORIES, DRAGON, idOf, type Kind, UNDERWORLD } from './EquipsData.forge';

/** Who leaves the piece with which one begins there, and where he lives: one of those in the lists, if there is any. */
function wayTo(kind: Kind, place: number): string {
  const first = idOf(kind, 1, place);
  const leavers = BOSSES.filter((_, i) => bossRows[i]!.rewards.some(([id]) => id === first));
  const { name, map } = leavers.find(({ group }) => group) ?? leavers[0]!;
  return `${PLACES.find(({ id }) => id === map)!.name}的${name}`;
}

export default {
  rows: [ACCESSORIES, UNDERWORLD, DARK_ACCESSORIES, DRAGON].flatMap((kind) =>
    kind.names.map((name, i) => {
      const place = kind.first + i;
      const way = kind === ACCESSORIES ? '首领或合成' : wayTo(kind, place);
      return { id: `${kind.container}_${place}`, desc: `${name}：击败${way}可得` };
    }),
  ),
} satisfies TableProgram;
