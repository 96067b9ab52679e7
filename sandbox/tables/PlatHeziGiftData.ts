import { giftOf, ofEach, portals } from '../portalGifts';
import type { TableProgram } from '../tables';

export default {
  columns: { id: 'string', platform: 'string', item: 'array;,' },
  rows: ofEach([...portals.box, ...portals.hall], [0], () => ({ item: giftOf(3, 5) })).map(
    ({ id, platform, item }) => ({ id: String(id), platform, item }),
  ),
} satisfies TableProgram;
