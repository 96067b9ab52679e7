import { PLACES } from '../bosses';
import type { TableProgram } from '../tables';

/** Whoever falls fights on after some seconds. */
export default {
  rows: PLACES.map(({ id }) => ({ map: id, rules: '0;1', rulePars: '5000;0,10000' })),
} satisfies TableProgram;
