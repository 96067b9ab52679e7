import { member, ofEach, portals, spans } from '../portalGifts';
import type { TableProgram } from '../tables';

export default {
  columns: { id: 'number', index: 'number', platform: 'string', viplv: 'numbers;', desc: 'string', item: 'array;,' },
  rows: ofEach(portals.daily, spans, (viplv, index) => ({ viplv, desc: member[index] })),
} satisfies TableProgram;
