/*
 * Builds one gift table for the ku25 portals from giftOf(1, 4).
 */
import { giftOf, giftTable, portals } from '../portalGifts';
import type { TableProgram } from '../tables';

export default giftTable(portals.ku25, giftOf(1, 4)) satisfies TableProgram;
