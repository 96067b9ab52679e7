/** Sets of equipment: four or eight trigrams, and those of what is worn. */
import type { TableProgram } from '../tables';
import { PIECES, SETS } from './EquipsData';
import { special } from './EquipsData.special';

const trigrams = [1, 2].map((level) => ({
  id: `24_${level}`,
  weiDu: 24,
  equipLevel: level,
  name: ['玄八卦', '天八卦'][level - 1],
  equips: special.filter(({ itemId }) => itemId.startsWith(`G${level}`)).map(({ itemId }) => itemId),
  suitcount1: 4,
  suitcount2: 8,
  lineCount: 4,
  magic: ['hpValue', 'pDefenseValue'],
  magicPars: [400 * level, 60 * level],
  eightMagic: ['hpRate'],
  eightMagicPars: [0.05 * level],
  desc1: '',
  desc2: '',
}));

const worn = SETS.map((set, i) => ({
  id: `15_${set.id}`,
  weiDu: 15,
  equipLevel: i + 1,
  name: `${set.name}套装`,
  // Every job has a weapon of its own: sets are of what all may wear.
  equips: PIECES.filter((piece) => !('job' in piece)).map(({ no }) => `E${set.id}${no}`),
  suitcount1: 9,
  lineCount: 3,
  magic: ['hpValue', 'pDefenseValue'],
  magicPars: [50 * set.times, 6 * set.times],
}));

export default {
  columns: {
    id: 'string',
    weiDu: 'number',
    equipLevel: 'number',
    name: 'string',
    equips: 'array;',
    suitcount1: 'number',
    suitcount2: 'number',
    lineCount: 'number',
    magic: 'array;',
    magicPars: 'array;',
    eightMagic: 'array;',
    eightMagicPars: 'array;',
    desc1: 'string',
    desc2: 'string',
  },
  rows: [...worn, ...trigrams],
} satisfies TableProgram;
