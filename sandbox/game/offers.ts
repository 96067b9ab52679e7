/** Offers: the first recharge, and gifts for a short time. */
import { MsgId } from '#src/net/proto/MsgId';
import { now, today } from '../clock';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { row, rows } from '../tables';
import { perRole, type Role } from '../world';
import { witness } from '../world/deeds';
import type { Goods } from '../world/goods';
import { count } from './activities';
import { onPaid, soldOnce } from './recharge';

/** The day of the first recharge; 0 before. */
const first = perRole(() => ({ day: 0 }));
onPaid(({ role }) => {
  first(role).day ||= today();
});
/** A gift for each of the first days. */
count('sc', (role) => (first(role).day ? today() - first(role).day + 1 : 0));

// ---- for a short time ----

const HOUR = 3_600_000;
const FROM = 30;
/** How a gift is got: `cond` of `TimeGiftData`. */
const REAL_MONEY = 4;
/** A row of `ErrorData`. */
const FAILED = 1;

/** When each of his gifts ends; those that he has taken are gone. Null before his level. */
const all = perRole(() => ({ ends: null as Map<string, number> | null }));
function gifts(role: Role): Map<string, number> {
  if (role.main.lv < FROM) return new Map();
  const begin = () => new Map(rows('TimeGiftData').map(({ id }, i) => [id, now() + (i + 1) * HOUR]));
  return (all(role).ends ??= begin());
}
witness((role, deed, level) => {
  if (deed === 'rise' && Number(level) >= FROM && !all(role).ends)
    role.session?.push(MsgId.S2C_2061, offered(role));
});

/** 1: the window does not open by itself. */
function offered(role: Role) {
  const open = [...gifts(role)].filter(([, end]) => end > now());
  const timeLimit = open.map(([giftId, end]) => ({
    giftId,
    times: Math.ceil((end - now()) / 1000),
    status: first(role).day ? 1 : 0,
    count: 1,
    select: 0,
  }));
  return { type: 1, timeLimit };
}

function hand(role: Role, id: string, price: Goods[] = []): void {
  role.trade(price, row('TimeGiftData', id)!.itemMsgs ?? []);
  gifts(role).delete(id);
  role.session?.push(MsgId.S2C_2061, offered(role));
}

soldOnce(({ role, activity }) => !!row('TimeGiftData', activity) && !gifts(role).has(activity));
onPaid(({ role, activity, gift }) => {
  const { cond, condPars } = row('TimeGiftData', activity) ?? {};
  if (cond === REAL_MONEY && Number(condPars) === gift) hand(role, activity);
  else if (gifts(role).size) role.session?.push(MsgId.S2C_2061, offered(role));
});

export default {
  2061: (_request, { role }) => offered(role),
  2062: ({ strValue: id }, { role }) => {
    const gift = row('TimeGiftData', id);
    const price = { 1: {}, 2: { money: Number(gift?.condPars) }, 3: { gold: Number(gift?.condPars) } }[
      gift?.cond ?? 0
    ];
    if (!price || !gifts(role).has(id) || (gift!.cond === 1 && !first(role).day)) throw new Refusal(FAILED);
    hand(role, id, [price]);
    return { strValue: id };
  },
} satisfies Replies;
