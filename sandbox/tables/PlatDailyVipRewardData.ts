/*
 * Makes the daily gifts by member name, then adds viplv, which reachedAt works out from each
 * finished row.
 */
import { member, ofEach, portals, reachedAt } from '../portalGifts';
import type { TableProgram } from '../tables';

export default {
  columns: { id: 'number', index: 'number', platform: 'string', viplv: 'numbers;', desc: 'string', item: 'array;,' },
  rows: ofEach(portals.daily, member, (desc) => ({ desc })).map((row) => ({ ...row, viplv: reachedAt(row) })),
} satisfies TableProgram;
