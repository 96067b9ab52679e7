/** A worn or carried piece becomes the same one of the next set, if it succeeds. type: a row of EquipJinJieTypeData. */
import type { TableProgram } from '../tables';
import { PIECES, SETS } from './EquipsData';

/** Weapons have names by job. */
const WEAPONS = ['剑', '杖', '扇'];

export default {
  columns: {
    id: 'string',
    type: 'number',
    place: 'number',
    index: 'number',
    subName: 'string',
    taregtEquip: 'string',
    needEquips: 'array,',
    weidu: 'numbers;',
    needItems: 'array,',
    money: 'number',
    consumeItem: 'number',
    success: 'number',
  },
  rows: PIECES.flatMap(({ no, kind }, place) =>
    SETS.slice(1).map(({ id }, i) => ({
      id: `${id}${no}`,
      type: WEAPONS[place] ? 1 : 2,
      place: place + 1,
      index: i + 1,
      subName: WEAPONS[place] ?? kind,
      taregtEquip: `E${id}${no}`,
      needEquips: [`E${SETS[i]!.id}${no}`, 1],
      weidu: [15],
      needItems: [i > 3 ? '243005' : '243004', i + 1],
      money: 5000 * (i + 1) ** 2,
      success: Math.max(0.3, 1 - i / 10),
    })),
  ),
} satisfies TableProgram;
