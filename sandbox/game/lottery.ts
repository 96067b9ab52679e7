/** Draws whose prize is given only when it is asked for: the ring of multipliers, and the wheel of diamonds. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import type { Prepare, Replies } from '../game';
import { Refusal, SILENT } from '../Refusal';
import { row, rows } from '../tables';
import { perMerge, perRole, type Role } from '../world';
import type { Goods } from '../world/goods';
import { isOpen, leftOf } from './activities';
import { OVER, type Pairs, sendDue } from './dues';
import { whenOver } from './events';
import { announce } from './people';
import { onPaid } from './recharge';

/** A row of `ErrorData`. */
const NO_DRAWS = 3011;
const GREAT_FIND = 6;
/** Milliseconds after which a prize comes by itself, for a player who has closed the game meanwhile. */
const PATIENCE = 60_000;

const RING = 'hf_choujiang';
const WHEEL = 'yy_zhuanpan';
/** How players know the wheel; the ring brings only diamonds. */
const NAME = '钻石转盘';
/** Each with its share of a hundred draws. */
const FACTORS = [
  ['1.5', 40],
  ['2.0', 25],
  ['2.5', 15],
  ['3.0', 9],
  ['4.0', 6],
  ['6.0', 3],
  ['8.0', 2],
] as const;
/** Draws that everybody has, and the yuan for one more. */
const [FREE, PRICE] = [2, 30];

const PRIZES = [
  ['251406', 5],
  ['243005', 10],
  ['221502', 6],
  ['251402', 20],
  ['261004', 1],
  ['280601', 1000],
  ['251407', 3],
  ['243004', 30],
  ['262005', 1],
  ['290105', 1],
] as const;
/** What everybody shall hear of. */
const GREAT = [5, 9, 10];
/** Diamonds for a spin, and what a yuan counts. */
const [SPIN, YUAN] = [200_000, 10];

/** Diamonds that were recharged while it was on; the first spin is a present. */
const spins = perRole(() => ({ diamonds: SPIN, won: new Set<number>() }));
onPaid(({ role, real }) => {
  if (isOpen(role, WHEEL)) spins(role).diamonds += real * YUAN;
});

interface Prize {
  readonly goods: Goods;
  readonly tell?: () => void;
}
/** By activity. */
const open = perRole(() => new Map<string, Prize>());

function keep(role: Role, activity: string, prize: Prize): void {
  open(role).set(activity, prize);
  role.map.world.after(PATIENCE, () => {
    if (open(role).get(activity) !== prize) return;
    // What finds no room comes by letter.
    sendDue(
      role,
      NAME,
      role.handOver(() => take(role, activity)),
    );
  });
}
function take(role: Role, activity: string): void {
  const prize = open(role).get(activity);
  // It was given before.
  if (!prize) throw new Refusal(SILENT);
  role.earn(prize.goods);
  open(role).delete(activity);
  prize.tell?.();
}
const takeLast = (role: Role, activity: string) => open(role).has(activity) && take(role, activity);

const draws = perMerge(() => ({ made: 0 }));
function drawsOf(role: Role) {
  const yuan = role.get(NET_ATT.attr_totalRechargeGold) / 100;
  const most = rows('HefuZhuanpanData').length;
  const earned = Math.min(FREE + Math.floor(yuan / PRICE), most);
  const { made } = draws(role);
  return { missing: earned < most ? PRICE - (Math.floor(yuan) % PRICE) : 0, made, left: earned - made };
}

function spinsOf(role: Role) {
  const { diamonds, won } = spins(role);
  const earned = Math.min(Math.floor(diamonds / SPIN), PRIZES.length);
  return { needRmb: earned < PRIZES.length ? SPIN - (diamonds % SPIN) : 0, count: earned - won.size };
}

/** One of the prizes that are left. */
function spin(role: Role): number {
  const { won } = spins(role);
  const left = PRIZES.flatMap((_prize, i) => (won.has(i + 1) ? [] : i + 1));
  return role.map.world.pick(left);
}

/** Spins that were earned bring their prizes, also when the wheel is gone. */
whenOver((role, id) => {
  if (id !== WHEEL) return;
  const prizes: Pairs[number][] = [];
  for (; spinsOf(role).count > 0; ) {
    const sector = spin(role);
    spins(role).won.add(sector);
    prizes.push(PRIZES[sector - 1]!);
  }
  sendDue(role, NAME, prizes);
});

export default {
  2092: (_, { role }) => {
    const { missing, made, left } = drawsOf(role);
    return { intValue: missing, intValue2: made, intValue3: left };
  },
  2090: (_, { role }) => {
    if (!isOpen(role, RING)) throw new Refusal(OVER);
    takeLast(role, RING);
    const { made, left } = drawsOf(role);
    if (left <= 0) throw new Refusal(NO_DRAWS);
    const { cost } = row('HefuZhuanpanData', String(made))!;
    const owned = role.get(NET_ATT.attr_bind_gold);
    role.pay({ gold: cost });
    const bound = owned - role.get(NET_ATT.attr_bind_gold);
    draws(role).made++;
    const bag = FACTORS.flatMap(([times, share]) => Array<string>(share).fill(times));
    const times = role.map.world.pick(bag);
    // What was bound comes back bound.
    const bindGold = Math.round(bound * Number(times));
    keep(role, RING, { goods: { bindGold, gold: Math.round(cost * Number(times)) - bindGold } });
    return { strValue: times };
  },
  2091: (_, { role }) => {
    take(role, RING);
    return null;
  },

  2094: (_, { role }) => ({
    ...spinsOf(role),
    time: leftOf(role, WHEEL),
    list: PRIZES.map(([strValue, intValue], i) => ({
      strValue,
      intValue,
      intValue2: Number(spins(role).won.has(i + 1)),
    })),
  }),
  2093: (_, { role }) => {
    if (!isOpen(role, WHEEL)) throw new Refusal(OVER);
    takeLast(role, WHEEL);
    if (spinsOf(role).count <= 0) throw new Refusal(NO_DRAWS);
    role.needRoom(PRIZES, 1);
    const sector = spin(role);
    const prize = PRIZES[sector - 1]!;
    spins(role).won.add(sector);
    const tell = () =>
      announce(role.map.world, GREAT_FIND, role.main.name, NAME, row('ItemData', prize[0])!.name);
    keep(role, WHEEL, { goods: [prize], tell: GREAT.includes(sector) ? tell : undefined });
    return { intValue: sector };
  },
  2095: (_, { role }) => {
    take(role, WHEEL);
    return null;
  },
} satisfies Replies;

/** Whoever has been there for long has spins to try. */
export const prepare: Prepare = (role, level) => {
  if (level >= 50) Object.assign(spins(role), { diamonds: 4 * SPIN + 60_000, won: new Set([2]) });
};
