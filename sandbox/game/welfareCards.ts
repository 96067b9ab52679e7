/** Cards that bring something every day until they run out. */
import { DateUtils } from '#src/kit/DateUtils';
import { now, today } from '../clock';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { rows } from '../tables';
import { perRole, type Role } from '../world';
import { TAKEN } from './activities';
import { onPaid } from './recharge';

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

/** By card: when it ends, and the day on which it was used last. */
const cards = perRole(() => new Map<number, { end: number; used: number }>());

const isDue = (role: Role, id: number) => {
  const card = cards(role).get(id);
  return !!card && card.end > now() && card.used !== today();
};

const list = (role: Role) =>
  rows('DoubleCardData').map(({ id }) => {
    const end = cards(role).get(id)?.end ?? 0;
    return { intValue: id, strValue: end > now() ? String(end) : '-1', intValue2: Number(isDue(role, id)) };
  });

onPaid(({ role, product }) => {
  const card = rows('DoubleCardData').find(({ giftId }) => giftId === String(product.id));
  if (!card) return;
  const known = cards(role).get(card.id);
  const end = Math.max(known?.end ?? 0, now()) + card.day * DateUtils.ONE_DAY_MS;
  cards(role).set(card.id, { end, used: known?.used ?? 0 });
  role.session?.push(1122, { list: list(role) });
});

export default {
  1120: (_, { role }) => ({ list: list(role) }),
  1121: ({ intValue: id }, { role }) => {
    if (!isDue(role, id)) throw new Refusal(TAKEN);
    role.earn(daily[id]!);
    cards(role).get(id)!.used = today();
    return { list: list(role) };
  },
} satisfies Replies;
