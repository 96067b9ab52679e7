/*
 * Builds one gift table for the phone portals from giftOf(2, 4).
 */
import { giftOf, giftTable, portals } from '../portalGifts';
import type { TableProgram } from '../tables';

export default giftTable(portals.phone, giftOf(2, 4)) satisfies TableProgram;
