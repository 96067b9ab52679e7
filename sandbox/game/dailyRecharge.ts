/** Packs of the day, and rewards for the days on which something was recharged. */
import { today } from '../clock';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { row, rows } from '../tables';
import { perDay, perRole, type Role } from '../world';
import { isOpen, ownTime, progress } from './activities';
import { BOUGHT, claim, OVER, owe, rewardsOf, standingOf, TOO_EARLY } from './dues';
import { everyMorning } from './events';
import { onPaid, soldOnce } from './recharge';

const ACTIVITY = 'mrcz';
const Action = { claim: 0, buy: 3 } as const;
const RMB = 0;
const GOLD = 1;

/**
 * Ids of the packs a role has had today. Only give adds to it; the list of 1085, the purchase in
 * 1086 and the check for soldOnce read it.
 */
const boughtToday = perDay(() => new Set<string>());

/** The day from which it counts, and what it has given. */
const round = perRole(() => ({ from: 0, claimed: new Set<string>() }));
/**
 * Days before the start of the round do not count: with from at 100 and payments on days 98, 100
 * and 101 the result is 2. The initial 0 lets each paid day count.
 */
const daysOf = (role: Role) => [...progress(role).paid].filter((day) => day >= round(role).from).length;
everyMorning((role) => {
  const { claimed } = round(role);
  // A new round begins only when the reward of each row has been claimed; until then the days go
  // on adding up. Moving the start to today keeps the old payments from earning the same rewards
  // again.
  if (!rows('LeiTianChargeData').every(({ twoID }) => claimed.has(twoID))) return;
  claimed.clear();
  round(role).from = today();
});

/** Whoever has paid is in the midst of it, and one round follows the other. */
ownTime.set(ACTIVITY, (role) => progress(role).paid.size > 0 || undefined);

owe(ACTIVITY, (role) => {
  const { claimed } = round(role);
  const days = daysOf(role);
  return rows('LeiTianChargeData').map(({ twoID: id, day, awardMagicPars }) => ({
    id,
    status: standingOf(claimed.has(id), days >= day),
    goods: [awardMagicPars!],
    taken: () => claimed.add(id),
  }));
});

function give(role: Role, id: string): void {
  const pack = row('DayChargeData', id)!;
  const [currency, amount] = (pack.condsPars as string[][])[0]!.map(Number);
  // A pack for RMB has no price here, because give runs for it only after the payment has come in
  // through onPaid.
  const price = currency === RMB ? {} : { [currency === GOLD ? 'gold' : 'money']: amount };
  role.trade([price], pack.awardMagicPars!);
  // Noted after the trade, so a trade that throws leaves the pack open for another try.
  boughtToday(role).add(id);
}

soldOnce(({ role, activity, row: id }) => activity === ACTIVITY && boughtToday(role).has(id));
onPaid(({ role, activity, row: id, gift }) => {
  // An unknown row ends in the empty list, so currency stays undefined and nothing is given. The
  // table holds strings, hence the comparison with String below.
  const [currency, sold] = (row('DayChargeData', id)?.condsPars as string[][] | undefined)?.[0] ?? [];
  if (activity === ACTIVITY && currency === String(RMB) && sold === String(gift)) give(role, id);
});

export default {
  1085: (_, { role }) => ({
    dayCount: daysOf(role),
    mrList: rows('DayChargeData').map(({ twoID }) => ({
      strValue: twoID,
      intValue: standingOf(boughtToday(role).has(twoID), false),
    })),
    ltList: rewardsOf(role, ACTIVITY).map(({ id, status }) => ({ strValue: id, intValue: status })),
  }),
  1086: ({ intValue: action, strValue: id }, { role }) => {
    if (action === Action.claim) {
      claim(role, ACTIVITY, id);
      return null;
    }
    const pack = row('DayChargeData', id);
    if (!isOpen(role, ACTIVITY)) throw new Refusal(OVER);
    if (action !== Action.buy || !pack || boughtToday(role).has(id)) throw new Refusal(BOUGHT);
    // This has to come before give, which would hand out an RMB pack without taking anything for
    // it.
    if ((pack.condsPars as string[][])[0]![0] === String(RMB)) throw new Refusal(TOO_EARLY);
    give(role, id);
    return null;
  },
} satisfies Replies;
