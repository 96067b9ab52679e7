import type { TableProgram } from '../tables';
import { VAULT_FLOORS, vaultMap } from '../towers';

/** What each floor of the vault asks for: a key or more, or diamonds. */
export default {
  columns: { index: 'number', mapId: 'string', consumeItems: 'array,', consumeGold: 'number' },
  rows: Array.from({ length: VAULT_FLOORS }, (_, i) => ({
    index: i + 1, mapId: vaultMap(i + 1),
    consumeItems: ['225004', 1 + Math.floor(i / 6)],
    consumeGold: 20 + 10 * Math.floor(i / 3),
  })),
} satisfies TableProgram;
