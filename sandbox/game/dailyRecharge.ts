/** Packs of the day, and rewards for the days on which something was recharged. */
import { ACTIVE_STATUS } from '#src/data/const/systems';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { row, rows } from '../tables';
import { perDay, perRole, type Role } from '../world';
import { progress, TAKEN, TOO_EARLY } from './activities';
import { onPaid } from './recharge';

const ACTIVITY = 'mrcz';
const { Active_NotGet, Active_CanGet, Active_HasGet } = ACTIVE_STATUS;
const Action = { claim: 0, buy: 3 } as const;
const RMB = 0;
const GOLD = 1;

const boughtToday = perDay(() => new Set<string>());
const claimed = perRole(() => new Set<string>());

function statusOf(role: Role, id: string, day: number): number {
  if (claimed(role).has(id)) return Active_HasGet;
  return progress(role).paid.size >= day ? Active_CanGet : Active_NotGet;
}

function give(role: Role, id: string): void {
  const pack = row('DayChargeData', id)!;
  const [currency, amount] = (pack.condsPars as string[][])[0]!.map(Number);
  const price = currency === RMB ? {} : { [currency === GOLD ? 'gold' : 'money']: amount };
  role.trade([price], pack.awardMagicPars!);
  boughtToday(role).add(id);
}

onPaid(({ role, activity, row: id }) => {
  if (activity === ACTIVITY && row('DayChargeData', id)) give(role, id);
});

export default {
  1085: (_, { role }) => ({
    dayCount: progress(role).paid.size,
    mrList: rows('DayChargeData').map(({ twoID }) => ({
      strValue: twoID,
      intValue: boughtToday(role).has(twoID) ? Active_HasGet : Active_NotGet,
    })),
    ltList: rows('LeiTianChargeData').map(({ twoID, day }) => ({
      strValue: twoID,
      intValue: statusOf(role, twoID, day),
    })),
  }),
  1086: ({ intValue: action, strValue: id }, { role }) => {
    if (action === Action.buy) {
      const pack = row('DayChargeData', id);
      if (!pack || boughtToday(role).has(id)) throw new Refusal(TAKEN);
      if ((pack.condsPars as string[][])[0]![0] === String(RMB)) throw new Refusal(TOO_EARLY);
      give(role, id);
      return null;
    }
    const reward = row('LeiTianChargeData', id);
    const status = reward ? statusOf(role, id, reward.day) : Active_NotGet;
    if (status !== Active_CanGet) throw new Refusal(status === Active_HasGet ? TAKEN : TOO_EARLY);
    role.earn([reward!.awardMagicPars!]);
    claimed(role).add(id);
    return null;
  },
} satisfies Replies;
