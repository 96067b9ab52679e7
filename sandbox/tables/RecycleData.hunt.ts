/*
 * Makes a row for each piece of each relic; they share the recyleType of the last set, and each
 * step adds 500 money and one item.
 */
import type { TableProgram } from '../tables';
import { PIECES, SETS } from './EquipsData';
import { RELICS, relicOf } from './EquipsData.hunt';

export default {
  rows: RELICS.flatMap(([lives], i) =>
    PIECES.map(({ no }) => ({
      id: relicOf(lives, no), type: 0, recyleType: SETS.length, getMoney: 3000 + 500 * i, moneyType: 1,
      getItem: [['243002', 10 + i]],
    })),
  ),
} satisfies TableProgram;
