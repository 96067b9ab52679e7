/** What characters do, for whoever counts it: `witness((role, deed, id) => …)`. */
import type { Role } from './Role';

/**
 * With the id of the row to which it was done, the level that was reached, or the name of whose rage was ended; to `grow`
 * is to do what a thing is for.
 */
// biome-ignore format: a table
export const DEEDS = [
  'kill', 'gather', 'enter', 'wear', 'use', 'grow', 'learn', 'store', 'slay', 'quell', 'seize', 'rise',
] as const;
export type Deed = (typeof DEEDS)[number];
type Witness = (role: Role, deed: Deed, id: string) => void;

const witnesses: Witness[] = [];

export function witness(see: Witness): void {
  witnesses.push(see);
}

export const did: Witness = (...deed) => {
  for (const see of witnesses) see(...deed);
};
