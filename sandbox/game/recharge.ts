/** Orders for real money. Whoever plays the portal says when one is paid: `GET /portal/paid?order=…`. */
import { randomUUID } from 'node:crypto';
import { Refusal, type Replies } from '../game';
import { row } from '../tables';
import { perRole, type Role } from '../world';

/** A row of `ErrorData`. */
const FAILED = 1;

interface Order {
  readonly role: Role;
  readonly product: string;
  readonly gift: number;
}

const orders = new Map<string, Order>();
const bought = perRole(() => new Map<string, number>());

/** False for an order that is not there, or paid already. */
export function pay(id: string): boolean {
  const order = orders.get(id);
  if (!order) return false;
  orders.delete(id);
  const { role, product, gift } = order;
  const gold = row('RechargeData', product)?.gold;
  if (gold) role.earn({ gold });
  bought(role).set(product, 1);
  role.session?.push(1822, { intValue: gift, strValue: product });
  return true;
}

export default {
  1821: ({ intValue, intValue2: gift }, { role }) => {
    const product = String(intValue);
    if (!row('RechargeData', product)) throw new Refusal(FAILED);
    const id = randomUUID();
    orders.set(id, { role, product, gift });
    return { strValue: `${id},signed,${Date.now()}` };
  },
  1823: (_request, { role }) => ({
    rechargeStatus: [...bought(role)].map(([strValue, intValue]) => ({ strValue, intValue })),
  }),
} satisfies Replies;
