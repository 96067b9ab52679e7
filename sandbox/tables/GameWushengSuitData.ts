/*
 * Makes one suit for each of the two levels, collecting from special the ten pieces whose ids
 * begin with S1 or S2.
 */
import type { TableProgram } from '../tables';
import { special } from './EquipsData.special';

export default {
  columns: { id: 'number', suitname: 'string', equips: 'array;', magic1Pars: 'array;' },
  rows: [1, 2].map((level) => ({
    id: level,
    suitname: ['玄武圣', '天武圣'][level - 1],
    equips: special.filter(({ itemId }) => itemId.startsWith(`S${level}`)).map(({ itemId }) => itemId),
    magic1Pars: [`1400200${level}`],
  })),
} satisfies TableProgram;
