/** Plans that are paid once and come back in parts, by level and by day. */
import { today } from '../clock';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { row, rows } from '../tables';
import { perRole, type Role } from '../world';
import { isOpen, ownTime } from './activities';
import { BOUGHT, claim, OVER, owe, rewardsOf, standingOf } from './dues';
import { onPaid, soldOnce } from './recharge';

const [RMB, GOLD] = [0, 1];

/** By plan: the day on which it was bought. */
const kept = perRole(() => ({ bought: new Map<string, number>(), claimed: new Set<string>() }));

/**
 * Parts belong to a plan by the first two characters of the id alone, so plans that share these
 * share their parts too.
 */
const returnsOf = (plan: string) =>
  rows('TouziIdData').filter(({ towId }) => towId.startsWith(plan.slice(0, 2)));

function statusOf(role: Role, plan: string, id: string): number {
  const { bought, claimed } = kept(role);
  const [, kind, number] = /_(lv|day)(\d+)$/.exec(id)!;
  // The day of purchase is day 1: a part ending in `_day3` is reached two days later. For a plan
  // not bought this also gives 1, which is why `bought.has` is asked as well.
  const reached = kind === 'lv' ? role.main.lv : today() - (bought.get(plan) ?? today()) + 1;
  return standingOf(claimed.has(id), bought.has(plan) && reached >= Number(number));
}

for (const { id: plan } of rows('TouziAllData')) {
  owe(plan, (role) =>
    returnsOf(plan).map(({ towId: id, awardMagicPars }) => ({
      id,
      status: statusOf(role, plan, id),
      goods: [awardMagicPars!],
      taken: () => kept(role).claimed.add(id),
    })),
  );
  // Those that have given everything are over.
  ownTime.set(plan, (role) => {
    // Once bought, the plan stays open exactly as long as a part is unclaimed. Undefined, before
    // that, states no time of its own.
    const { bought, claimed } = kept(role);
    return bought.has(plan) ? returnsOf(plan).some(({ towId }) => !claimed.has(towId)) : undefined;
  });
}

soldOnce(({ role, activity }) => kept(role).bought.has(activity));
onPaid(({ role, activity, product }) => {
  const plan = row('TouziAllData', activity);
  // For plans of this type `consume` is the id of a product and not an amount; a payment for
  // another product does not start the plan.
  if (plan?.consumeType === RMB && Number(plan.consume) === product.id)
    kept(role).bought.set(activity, today());
});

export default {
  1118: (_, { role }) => ({ list: rows('TouziAllData').flatMap(({ id }) => (isOpen(role, id) ? id : [])) }),
  1115: ({ strValue: plan }, { role }) => ({
    touziStatus: Number(kept(role).bought.has(plan)),
    list: rewardsOf(role, plan).map(({ id, status }) => ({ strValue: id, intValue: status })),
  }),
  1116: ({ strValue: plan, strValue2: id }, { role }) => {
    claim(role, plan, id);
    return null;
  },
  1117: ({ strValue: plan }, { role }) => {
    const data = row('TouziAllData', plan);
    if (kept(role).bought.has(plan)) throw new Refusal(BOUGHT);
    // RMB is 0, so this refuses plans for real money along with unknown ones; those start only
    // through `onPaid`.
    if (!data?.consumeType || !isOpen(role, plan)) throw new Refusal(OVER);
    // Paid before the purchase is noted, so a refusal here leaves the plan unbought.
    role.pay({ [data.consumeType === GOLD ? 'gold' : 'money']: Number(data.consume) });
    kept(role).bought.set(plan, today());
    return null;
  },
} satisfies Replies;
