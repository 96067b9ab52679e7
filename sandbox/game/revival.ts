/** The dead come back to life: where they lie, where travellers arrive, or in the city. */
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { row } from '../tables';
import type { Role } from '../world';
import { travel } from './maps';

const Kind = { here: 0, safePlace: 1, city: 2 } as const;
const CITY = '1002';
/** Milliseconds by which a request may come early: our news of the death took its time. */
const EARLY = 500;
/** A row of `ErrorData`. */
const FAILED = 1;

/** After how many milliseconds the player may choose it; never where the map does not allow it. */
function waitFor({ map }: Role, kind: number): number {
  const rules = row('MapReLivesData', map.id);
  const at = rules?.rules?.indexOf(String(kind)) ?? -1;
  return at < 0 ? Number.POSITIVE_INFINITY : Number(rules!.rulePars?.[at]?.[0] ?? 0);
}

export default {
  387: ({ intValue: kind }, { role }) => {
    const { main, map } = role;
    const isEarly = map.world.now + EARLY < role.diedAt + waitFor(role, kind);
    if (!role.isDead || isEarly) throw new Refusal(FAILED);
    if (kind === Kind.here) {
      const soul = row('GlobalParsData', 'BUY_FUHUOZHU')!.value!;
      if (main.aliveItemCount) role.take(soul, main.aliveItemCount);
    } else if (kind === Kind.safePlace) map.add(role, map.entrance());
    else {
      main.death = 0;
      travel(role, CITY);
    }
    role.revive();
    const { x, y } = role;
    return { x, y };
  },
} satisfies Replies;
