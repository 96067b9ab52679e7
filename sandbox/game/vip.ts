/** VIP levels, which are reached by tasks; soul rings, which are bought; what each level gives. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import { TASK_STATUS } from '#src/data/const/tasks';
import { sponsorRanks } from '#src/data/player/sponsors';
import { MsgId } from '#src/net/proto/MsgId';
import { today } from '../clock';
import type { Prepare, Replies } from '../game';
import { Refusal } from '../Refusal';
import { rows } from '../tables';
import { perRole, type Role } from '../world';
import { witness } from '../world/deeds';
import { rightOf } from '../world/rights';
import { strengthenBy } from '../world/strength';
import { everyMorning } from './events';
import { send } from './mail';
import { onPaid } from './recharge';
import { drop, offer } from './tasks';

/** Rows of `ErrorData`. */
const [FAILED, BEFORE] = [1, 611];
/** Of a level: its gift can be claimed, was claimed, and what is sold with it was bought, too. */
const [REACHED, CLAIMED, BOUGHT] = [1, 2, 3];

const ladders = {
  1: { attribute: NET_ATT.net_vip, states: 'vipBuyStatus' },
  2: { attribute: NET_ATT.attr_hunhuan_lv, states: 'hunhuanStatus' },
} as const;
type Ladder = keyof typeof ladders;

const rowsOf = (ladder: number) => rows('VipData').filter(({ type }) => type === ladder);
const rungOf = (ladder: number, level: number) => rowsOf(ladder).find(({ lv }) => lv === level);
const levelOf = (role: Role, ladder: Ladder) => role.get(ladders[ladder].attribute);
const highest = (ladder: Ladder) => rowsOf(ladder).at(-1)!.lv;

/** One for each level that there is. */
function statesOf({ main }: Role, ladder: Ladder): number[] {
  const states = main[ladders[ladder].states];
  while (states.length < rowsOf(ladder).length) states.push(0);
  return states;
}

/** Every level on the way has its gift, and the last one is the last. */
export function rise(role: Role, ladder: Ladder, wanted: number): void {
  const before = levelOf(role, ladder);
  const level = Math.min(wanted, highest(ladder));
  if (level <= before) return;
  const states = statesOf(role, ladder);
  for (let i = before; i < level; i++) states[i] ||= REACHED;
  role.set(ladders[ladder].attribute, level);
  role.strengthen();
  payDay(role);
  if (ladder === 1) leadOn(role, before);
}

strengthenBy((role) => [
  [
    ['publicAttackValue', 'reductionHarmRate'],
    [String(rightOf(role, 'addAttack')), String(rightOf(role, 'reduceDamage') / 100)],
  ],
]);

/** Diamonds for each day, also for those on which nobody came to fetch them. `gold`: what the last one has brought. */
const wages = perRole(() => ({ day: today(), gold: 0 }));
function payDay(role: Role): void {
  const { day, gold: before } = wages(role);
  const right = rightOf(role, 'payCount');
  const days = today() - day;
  const gold = days ? (days - 1) * before + right : right - before;
  Object.assign(wages(role), { day: today(), gold: right });
  if (gold > 0) send(role, 'wages', [gold], { gold });
}
everyMorning(payDay);

// ---- tasks ----

/** Those of levels that are reached are over; those of the next one begin. */
function leadOn(role: Role, before = 0): void {
  const now = levelOf(role, 1);
  for (const { lv, taskIds } of rowsOf(1)) {
    for (const id of taskIds ?? []) {
      if (lv > before && lv <= now) {
        drop(role, id);
        role.tasks.finishTasks.push(id);
        role.session?.push(MsgId.S2C_232, { id });
      } else if (lv === now + 1) offer(role, id);
    }
  }
}

witness((role) => {
  const next = rungOf(1, levelOf(role, 1) + 1);
  const steps = role.tasks.acceptTasks.filter(({ id }) => next?.taskIds?.includes(id));
  if (steps.length && steps.every(({ status }) => status === TASK_STATUS.TASK_STATE_COMPLETE))
    rise(role, 1, next!.lv);
});

/** The highest sponsors are VIP 8 at once. */
const KING = 2218;
onPaid(({ role, product }) => {
  const rank = sponsorRanks.find((one) => Number(one.product) === product.id);
  if (rank) role.earn(rungOf(rank.type, 1)?.showitems ?? []);
  if (product.id === KING) rise(role, 1, 8);
  payDay(role);
});

/** What is listed first for a soul ring is the ring: it is on him already. */
const RING = 2;
const isLadder = (ladder: number): ladder is Ladder => ladder in ladders;

export default {
  1081: ({ intValue: ladder }, { role }) => {
    if (!isLadder(ladder)) throw new Refusal(FAILED);
    return { type: ladder, vipStatus: statesOf(role, ladder) };
  },

  /** The gift of a level; once claimed the same request buys what is sold with it. */
  1082: ({ intValue: level, intValue2: ladder }, { role }) => {
    const rung = isLadder(ladder) && rungOf(ladder, level);
    if (!rung || !isLadder(ladder)) throw new Refusal(FAILED);
    const states = statesOf(role, ladder);
    const state = states[level - 1];
    if (state === REACHED) role.earn((rung.showitems ?? []).slice(ladder === RING ? 1 : 0));
    else if (state === CLAIMED && rung.buyItems) {
      const isNext = !rungOf(ladder, level - 1)?.buyItems || states[level - 2] === BOUGHT;
      if (!isNext) throw new Refusal(BEFORE);
      role.trade([{ gold: rung.needGold }], rung.buyItems);
    } else throw new Refusal(FAILED);
    states[level - 1] = state === REACHED ? CLAIMED : BOUGHT;
    return { intValue: level };
  },

  /** The next soul ring. Who has come by it in another way meanwhile does not pay for the one after it. */
  1083: ({ intValue: level }, { role }) => {
    const next = rungOf(2, levelOf(role, 2) + 1);
    if (next?.lv !== level) throw new Refusal(FAILED);
    role.pay({ gold: next.needGold });
    rise(role, 2, next.lv);
    return null;
  },
} satisfies Replies;

/** Somebody with a past has claimed most. */
export const prepare: Prepare = (role, level) => {
  const vip = levelOf(role, 1);
  statesOf(role, 1).fill(CLAIMED, 0, Math.max(0, vip - 1));
  if (vip) statesOf(role, 1)[vip - 1] = REACHED;
  leadOn(role);
  if (level < 100) return;
  role.set(NET_ATT.attr_hunhuan_lv, 3);
  statesOf(role, 2).splice(0, 3, CLAIMED, CLAIMED, REACHED);
};

/** A newcomer's first tasks, and what the day brings. */
export function presence(role: Role, isHere: boolean): void {
  if (!isHere) return;
  // A pack may have raised him to a ring that does not exist, and that gives nothing.
  if (levelOf(role, RING) > highest(RING)) {
    role.set(ladders[RING].attribute, highest(RING));
    role.strengthen();
  }
  leadOn(role, levelOf(role, 1));
  payDay(role);
}
