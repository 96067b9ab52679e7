/*
 * Makes gifts for five character levels on the box portals; lv holds the number that the text
 * leaves as %s.
 */
import { ofEach, portals } from '../portalGifts';
import type { TableProgram } from '../tables';

export default {
  columns: { id: 'number', index: 'number', platform: 'string', lv: 'number', desc: 'string', item: 'array;,' },
  rows: ofEach(portals.box, [30, 60, 80, 100, 120], (lv) => ({
    lv,
    desc: '角色达到<color=#00ff00>%s级</color>',
  })),
} satisfies TableProgram;
