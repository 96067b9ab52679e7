import { exitOf, PLACES } from '../bosses';
import type { TableProgram } from '../tables';

/** Whoever steps there leaves; from the beasts' mountain one goes on to the cliff. */
export default {
  columns: {
    id: 'string', mapId: 'string', currX: 'number', currY: 'number', type: 'number',
    targetId: 'string',
  },
  rows: [
    ...PLACES.map((place) => {
      const [currX, currY] = exitOf(place);
      return { id: `exit${place.id}`, mapId: place.id, currX, currY, type: -1 };
    }),
    { id: 't6221_6222', mapId: '6221', currX: 31, currY: 5, type: 5, targetId: '6222' },
  ],
} satisfies TableProgram;
