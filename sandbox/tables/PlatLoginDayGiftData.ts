/*
 * Makes gifts for five login days; the text keeps its %s, and the number stands beside it in day.
 */
import { ofEach, portals } from '../portalGifts';
import type { TableProgram } from '../tables';

export default {
  columns: { id: 'number', index: 'number', platform: 'string', day: 'number', desc: 'string', item: 'array;,' },
  rows: ofEach(portals.box, [1, 2, 3, 5, 7], (day) => ({ day, desc: '累计登录<color=#00ff00>%s天</color>' })),
} satisfies TableProgram;
