/*
 * Passes ofEach the ku25 entry of portals and four recharge amounts, which get the indexes 1 to 4.
 */
import { ofEach, portals } from '../portalGifts';
import type { TableProgram } from '../tables';

export default {
  columns: { id: 'number', index: 'number', platform: 'string', rechargeNum: 'number', item: 'array;,' },
  rows: ofEach(portals.ku25, [60, 300, 680, 1980], (rechargeNum, i) => ({ rechargeNum, index: i + 1 })),
} satisfies TableProgram;
