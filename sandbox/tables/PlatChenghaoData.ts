/*
 * Makes the rows for titles from the member names, and drops item, which has no column here.
 */
import { member, ofEach, portals } from '../portalGifts';
import type { TableProgram } from '../tables';

export default {
  columns: { id: 'number', index: 'number', platform: 'string', desc: 'string' },
  rows: ofEach(portals.titles, member, (desc) => ({ desc })).map(({ item, ...row }) => row),
} satisfies TableProgram;
