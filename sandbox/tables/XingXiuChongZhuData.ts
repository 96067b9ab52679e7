/** What it costs to recast a piece: diamonds, and lucky stones for whoever wants to be sure. */
import { levels } from '../ladders';
import type { TableProgram } from '../tables';

export default {
  columns: { place: 'number', needGold: 'number', items: 'number' },
  rows: levels(28).map((place) => ({
    place,
    needGold: 20 + 5 * Math.floor(place / 4),
    items: 1 + Math.floor(place / 8),
  })),
} satisfies TableProgram;
