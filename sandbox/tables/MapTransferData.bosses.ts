import { exitOf, PLACES } from '../bosses';
import type { TableProgram } from '../tables';

/** Whoever steps there leaves. */
export default {
  rows: PLACES.map((place) => {
    const [currX, currY] = exitOf(place);
    return { id: `exit${place.id}`, mapId: place.id, currX, currY, type: -1 };
  }),
} satisfies TableProgram;
