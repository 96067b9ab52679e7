/** Events of the day without a map of their own: at their hours the same deeds bring more. */
import { row } from '../tables';
import type { Role } from '../world';
import { Drop } from '../world/Drop';
import { type Deed, witness } from '../world/deeds';
import { isBoss } from '../world/Monster';
import { isFit, timeLeft } from './events';

interface Hour {
  readonly deed: Deed;
  readonly counts: (id: string, role: Role) => boolean;
  readonly gifts: readonly (readonly [id: string, count: number])[];
}

const isBossRow = (id: string) => isBoss(row('MonsterData', id)!);
const evening = (item: string, count: number): Hour => ({
  deed: 'kill',
  counts: isBossRow,
  gifts: [[item, count]],
});

/** By their rows of `ActivityData`. */
const HOURS: Readonly<Record<string, Hour>> = {
  hd_chenlian: { deed: 'gather', counts: (id) => id === '4001', gifts: [['221501', 2]] },
  hd_ta: { deed: 'kill', counts: (_, { map }) => map.id === '6051', gifts: [['243002', 3]] },
  hd_yexun1: evening('251401', 5),
  hd_yexun2: evening('243002', 5),
  hd_yexun3: evening('251601', 8),
  hd_yexun4: evening('280001', 8000),
  hd_yexun5: evening('280601', 50),
  hd_lunjian: {
    deed: 'kill',
    counts: (id) => id === '2102',
    gifts: [
      ['251407', 3],
      ['280401', 300],
    ],
  },
};

witness((role, what, id) => {
  // Several events can answer one deed: a boss killed while hd_yexun1 and hd_yexun2 both run
  // leaves 5 of 251401 and 5 of 243002.
  for (const [event, { deed, counts, gifts }] of Object.entries(HOURS)) {
    // The deed is compared first because `counts` depends on the kind of id: `isBossRow` expects a
    // row of MonsterData and must not be handed the id of something gathered.
    if (deed !== what || !counts(id, role)) continue;
    const hours = row('ActivityData', event)!;
    if (!isFit(role, hours) || timeLeft(hours) <= 0) continue;
    // Gifts fall to the ground on the role's map with his id as the owner's; they do not go
    // straight into his bag.
    for (const [item, count] of gifts) new Drop(role.map, role, item, count, role.id);
  }
});
