/** What refining raises in each place of the underworld's equipment. */
import { DARK_PLACES, namesOf } from '../ladders';
import type { TableProgram } from '../tables';

export default {
  columns: { place: 'string', attributeId: 'array;' },
  rows: DARK_PLACES.map((growth, place) => ({ place, attributeId: namesOf(growth) })),
} satisfies TableProgram;
