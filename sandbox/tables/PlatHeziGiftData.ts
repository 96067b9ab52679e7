/*
 * Gives the box and hall portals the same gift, in one table.
 */
import { giftOf, giftTable, portals } from '../portalGifts';
import type { TableProgram } from '../tables';

export default giftTable([...portals.box, ...portals.hall], giftOf(3, 5)) satisfies TableProgram;
