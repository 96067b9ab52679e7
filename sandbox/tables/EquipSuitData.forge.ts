/** What ten pieces of the dragon do together; the level in the key is that of the least of them. */
import type { TableProgram } from '../tables';
import { DRAGON, idOf } from './EquipsData.forge';

export default {
  columns: {
    id: 'string',
    weiDu: 'number',
    equipLevel: 'number',
    name: 'string',
    equips: 'array;',
    suitcount1: 'number',
    lineCount: 'number',
    desc: 'string',
  },
  rows: DRAGON.tiers.map(({ word, itemLv }, i) => ({
    id: `34_${itemLv}`,
    weiDu: 34,
    equipLevel: itemLv,
    name: `${word}龙套装`,
    equips: DRAGON.names.map((_, place) => idOf(DRAGON, i + 1, place)),
    suitcount1: 10,
    lineCount: 3,
    desc: `攻击时有<color=#00FF00>${4 + 2 * i}%</color>几率打出最高<color=#00FF00>${6 + i}倍</color>幽冥伤害`,
  })),
} satisfies TableProgram;
