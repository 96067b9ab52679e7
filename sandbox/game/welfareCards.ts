/** Cards that bring something every day until they run out. */
import { DateUtils } from '#src/kit/DateUtils';
import { MsgId } from '#src/net/proto/MsgId';
import { now, today } from '../clock';
import type { Replies } from '../game';
import { rows } from '../tables';
import { perRole, type Role } from '../world';
import { ownTime } from './activities';
import { claim, owe, sendDue, standingOf } from './dues';
import { everyMorning } from './events';
import { onPaid, soldOnce } from './recharge';

/** What each card brings, as its text in `DoubleCardData` says. */
const daily: Readonly<Record<number, readonly (readonly [string, number])[]>> = {
  1: [
    ['280601', 100],
    ['221502', 3],
  ],
  2: [
    ['280601', 200],
    ['221502', 10],
  ],
  3: [
    ['243003', 20],
    ['243004', 5],
  ],
  4: [
    ['243004', 10],
    ['243005', 2],
  ],
  5: [['261002', 1]],
  6: [['261003', 1]],
};

/** By card: when it ends, and the first day for which it has brought nothing yet. */
const cards = perRole(() => new Map<number, { readonly end: number; next: number }>());
/**
 * Gives nothing for a card that has run out, though its entry stays in the map: finding a key
 * there does not prove that the card still works.
 */
const running = (role: Role, id: number) => {
  const card = cards(role).get(id);
  return card && card.end > now() ? card : null;
};

/** Days. */
const FOR_LIFE = 99_999;

const PAGE = 'kf_fuka';
const idOf = (card: number) => `card${card}`;
owe(PAGE, (role) =>
  rows('DoubleCardData').map(({ id }) => {
    const card = running(role, id);
    return {
      id: idOf(id),
      status: standingOf(!!card && card.next > today(), !!card),
      goods: daily[id]!,
      // Tomorrow becomes the next day to pay, so the status above counts today as fetched and the
      // morning run does not send it again.
      taken: () => Object.assign(card!, { next: today() + 1 }),
    };
  }),
);
ownTime.set(PAGE, (role) => [...cards(role).keys()].some((id) => running(role, id)) || undefined);

/** Every day is paid for, also those on which its player did not ask for it. */
everyMorning((role) => {
  for (const [id, card] of cards(role)) {
    // Counts from `next` up to yesterday, but not past the day on which the card ends; today is
    // left for him to claim. With `next` on day 10, the end on day 11 and today 13, it is min(13,
    // 12) - 10 = 2.
    const missed = Math.min(today(), DateUtils.getGameDay(card.end) + 1) - card.next;
    if (missed <= 0) continue;
    // Moved on by what is sent, so another run on the same day finds nothing missed.
    card.next += missed;
    const { name } = rows('DoubleCardData').find((one) => one.id === id)!;
    sendDue(
      role,
      name,
      daily[id]!.map(([item, count]) => [item, count * missed]),
    );
  }
});

const list = (role: Role) =>
  rows('DoubleCardData').map(({ id }) => {
    const card = running(role, id);
    const isDue = !!card && card.next <= today();
    return { intValue: id, strValue: card ? String(card.end) : '-1', intValue2: Number(isDue) };
  });

const cardOf = (product: number) => rows('DoubleCardData').find(({ giftId }) => giftId === String(product));
// True just for a card for life that he has already; one that runs out may be bought again.
soldOnce(({ role, product }) => {
  const card = cardOf(product.id);
  return card?.day === FOR_LIFE && cards(role).has(card.id);
});
onPaid(({ role, product }) => {
  const card = cardOf(product.id);
  if (!card) return;
  const before = cards(role).get(card.id);
  // Bought early, the new days follow those that are left: 5 left and 30 bought make 35. `next`
  // never goes back, so renewing does not bring today's share twice.
  const end = Math.max(before?.end ?? 0, now()) + card.day * DateUtils.ONE_DAY_MS;
  cards(role).set(card.id, { end, next: Math.max(before?.next ?? 0, today()) });
  role.session?.push(MsgId.S2C_1122, { list: list(role) });
});

export default {
  1120: (_, { role }) => ({ list: list(role) }),
  1121: ({ intValue: id }, { role }) => {
    claim(role, PAGE, idOf(id));
    return { list: list(role) };
  },
} satisfies Replies;
