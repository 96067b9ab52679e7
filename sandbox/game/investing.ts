/** Plans that are paid once and come back in parts, by level and by day. */
import { ACTIVE_STATUS } from '#src/data/const/systems';
import { today } from '../clock';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { row, rows } from '../tables';
import { perRole, type Role } from '../world';
import { isOpen, OVER, standings, TAKEN, TOO_EARLY } from './activities';
import { onPaid } from './recharge';

const { Active_NotGet, Active_CanGet, Active_HasGet } = ACTIVE_STATUS;
const GOLD = 1;

/** By plan: the day on which it was bought. */
const kept = perRole(() => ({ bought: new Map<string, number>(), claimed: new Set<string>() }));

const rewardsOf = (plan: string) =>
  rows('TouziIdData').filter(({ towId }) => towId.startsWith(plan.slice(0, 2)));

function statusOf(role: Role, plan: string, id: string): number {
  const { bought, claimed } = kept(role);
  if (claimed.has(id)) return Active_HasGet;
  const [, kind, number] = /_(lv|day)(\d+)$/.exec(id)!;
  const reached = kind === 'lv' ? role.main.lv : today() - (bought.get(plan) ?? today()) + 1;
  return bought.has(plan) && reached >= Number(number) ? Active_CanGet : Active_NotGet;
}

/** Those that have given everything are over. */
const plans = (role: Role) =>
  rows('TouziAllData')
    .map(({ id }) => id)
    .filter((id) => isOpen(role, id) && !rewardsOf(id).every(({ towId }) => kept(role).claimed.has(towId)));

standings.push((role) =>
  plans(role).flatMap((id) =>
    rewardsOf(id).map(({ towId }) => [id, towId, statusOf(role, id, towId)] as const),
  ),
);

onPaid(({ role, activity }) => {
  if (row('TouziAllData', activity)) kept(role).bought.set(activity, today());
});

export default {
  1118: (_, { role }) => ({ list: plans(role) }),
  1115: ({ strValue: plan }, { role }) => ({
    touziStatus: Number(kept(role).bought.has(plan)),
    list: rewardsOf(plan).map(({ towId }) => ({ strValue: towId, intValue: statusOf(role, plan, towId) })),
  }),
  1116: ({ strValue: plan, strValue2: id }, { role }) => {
    const reward = row('TouziIdData', id);
    const status = reward ? statusOf(role, plan, id) : Active_NotGet;
    if (status !== Active_CanGet) throw new Refusal(status === Active_HasGet ? TAKEN : TOO_EARLY);
    role.earn([reward!.awardMagicPars!]);
    kept(role).claimed.add(id);
    return null;
  },
  1117: ({ strValue: plan }, { role }) => {
    const data = row('TouziAllData', plan);
    if (!data?.consumeType || !isOpen(role, plan)) throw new Refusal(OVER);
    if (kept(role).bought.has(plan)) throw new Refusal(TAKEN);
    role.pay({ [data.consumeType === GOLD ? 'gold' : 'money']: Number(data.consume) });
    kept(role).bought.set(plan, today());
    return null;
  },
} satisfies Replies;
