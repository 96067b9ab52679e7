/** What strengthening raises in each place. */
import { namesOf, PLACES } from '../ladders';
import type { TableProgram } from '../tables';

export default {
  columns: { place: 'string', attributeId: 'array;' },
  rows: PLACES.map((growth, place) => ({ place, attributeId: namesOf(growth) })),
} satisfies TableProgram;
