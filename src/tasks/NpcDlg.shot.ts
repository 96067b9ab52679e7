/*
 * Each export is a set of parameters for the NPC window, differing only in the NPC's id.
 */
import type { NpcParams } from './NpcDlg';

export default { par2: '1001004' } satisfies NpcParams;
export const changeJob = { par2: '1001001' } satisfies NpcParams;
export const hunts = { par2: '1001002' } satisfies NpcParams;
export const maps = { par2: '1001009' } satisfies NpcParams;
export const events = { par2: '1001010' } satisfies NpcParams;
