/** Whom a player wants to attack. Each map allows some of the modes. */
import { Refusal, type Replies } from '../game';
import { row } from '../tables';
import type { Role } from '../world';

/** Rows of `ErrorData`. */
const NOT_ALLOWED = 202;
const TOO_YOUNG = 203;

/** On a new map the player may need another mode. */
export function adaptAttackMode(role: Role): void {
  const { pkmodes } = role.map.row;
  const { main } = role;
  if (!pkmodes?.length || pkmodes.includes(main.pkMode)) return;
  main.pkMode = pkmodes[0]!;
  role.session?.push(386, { intValue: main.pkMode });
}

export default {
  385: ({ intValue: mode }, { role }) => {
    if (role.main.lv <= Number(row('GlobalParsData', 'pkLv')?.value)) throw new Refusal(TOO_YOUNG);
    if (!role.map.row.pkmodes?.includes(mode)) throw new Refusal(NOT_ALLOWED);
    role.main.pkMode = mode;
    return { intValue: mode };
  },
} satisfies Replies;
