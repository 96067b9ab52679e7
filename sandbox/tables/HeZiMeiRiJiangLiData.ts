import { giftOf, ofEach, portals } from '../portalGifts';
import type { TableProgram } from '../tables';

export default {
  columns: { id: 'string', platform: 'string', item: 'array;,' },
  rows: ofEach(portals.ku25, [0], () => ({ item: giftOf(1, 4) })).map(({ id, platform, item }) => ({
    id: String(id),
    platform,
    item,
  })),
} satisfies TableProgram;
