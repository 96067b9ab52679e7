/**
 * Orders for real money. Whoever plays the portal says when one is paid: `GET /portal/paid?order=…`; without an order it
 * is the last one.
 */
import { randomUUID } from 'node:crypto';
import sample from '#src/commerce/RechargeQrcodeDlg.shot';
import { NET_ATT } from '#src/data/attr/NetAtt';
import type { RowOf } from '#src/data/config/rows/index';
import { ITEM_ID } from '#src/data/const/items';
import { sponsorRanks } from '#src/data/player/sponsors';
import { DateUtils } from '#src/kit/DateUtils';
import { MsgId } from '#src/net/proto/MsgId';
import { now, openDay } from '../clock';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { row } from '../tables';
import { perRole, type Role } from '../world';
import { BOUGHT, OVER } from './dues';
import { everyMorning, openFor } from './events';
import { send } from './mail';

/** A row of `ErrorData`. */
const FAILED = 1;
/** Rows of `RechargeData`: the player says how many yuan; equipment can be sold back twice. */
const ANY_AMOUNT = 99900;
const DOUBLE_RIGHT = 2215;

interface Sale {
  readonly role: Role;
  readonly product: RowOf<'RechargeData'>;
  /** A row of `GiftData`; 0 for none. */
  readonly gift: number;
  /** The activity that sold it, and its row; empty for none. */
  readonly activity: string;
  readonly row: string;
}

/** `real`: yuan that were paid from outside the game. */
type Deliver = (sale: Sale & { readonly real: number }) => void;
const deliveries: Deliver[] = [];
/** Whoever sells something for real money hands it over here, once it is paid. */
export function onPaid(deliver: Deliver): void {
  deliveries.push(deliver);
}

const once: ((sale: Sale) => boolean)[] = [];
/** Whoever has it already cannot order it again. */
export function soldOnce(isOwned: (sale: Sale) => boolean): void {
  once.push(isOwned);
}
soldOnce(({ role, product: { id } }) => {
  const rank = sponsorRanks.find((one) => Number(one.product) === id);
  const right = id === DOUBLE_RIGHT ? NET_ATT.attr_hongbao_double_status : rank?.attribute;
  return right !== undefined && role.get(right) === 1;
});

/** In the first days of the server a right is sold that doubles what single pieces bring: milliseconds. */
export const doublingLeft = ({ opened }: Role) => Math.max(0, opened + 4 * DateUtils.ONE_DAY_MS - now());

/** By id: what will be handed over, and how many yuan it costs. */
const orders = new Map<string, { readonly sale: Sale; readonly yuan: number }>();
const bought = perRole(() => new Set<number>());

/** What counts as recharged, in hundredths of a yuan. `real`: it was paid from outside the game. */
export function credit(role: Role, fen: number, real = false): void {
  const totals: NET_ATT[] = [
    NET_ATT.attr_ZRMB,
    NET_ATT.attr_totalRechargeGold,
    NET_ATT.attr_todayrecharge_rmb,
  ];
  if (real) totals.push(NET_ATT.attr_todayrecharge_real_rmb);
  role.setAll(totals.map((id) => [id, role.get(id) + fen] as const));
}

/** Credit that nobody paid for brings the diamonds that so many yuan would have bought. */
export function redeem(role: Role, fen: number): void {
  role.earn({ freeGold: (row('RechargeData', String(ANY_AMOUNT))!.gold! * fen) / 100 });
  credit(role, fen);
}

everyMorning((role) =>
  role.setAll([
    [NET_ATT.attr_todayrecharge_rmb, 0],
    [NET_ATT.attr_todayrecharge_real_rmb, 0],
  ]),
);

/** False for an order that is not there, or paid already. */
export function pay(id = [...orders.keys()].at(-1) ?? ''): boolean {
  const order = orders.get(id);
  if (!order) return false;
  orders.delete(id);
  credit(order.sale.role, Math.round(order.yuan * 100), true);
  complete(order.sale, order.yuan, order.yuan);
  return true;
}

function complete(sale: Sale, yuan: number, real: number): void {
  const { role, product, gift } = sale;
  const { id, gold, money } = product;
  const units = id === ANY_AMOUNT ? yuan : 1;
  if (hasCoupon(sale)) role.take(couponOf(product));
  const late = role.handOver(() => {
    role.earn({ freeGold: (money || gold || 0) * units });
    const bonus = !bought(role).has(id) && bonusOf(role, product);
    if (bonus) role.earn(bonus);
    bought(role).add(id);
    const rank = sponsorRanks.find((one) => Number(one.product) === id);
    if (rank) role.set(rank.attribute, 1);
    if (id === DOUBLE_RIGHT) role.set(NET_ATT.attr_hongbao_double_status, 1);
    for (const deliver of deliveries) deliver({ ...sale, real });
  });
  if (late.length) send(role, 'paid', [], { items: late });
  role.session?.push(MsgId.S2C_1822, { intValue: gift, strValue: String(id) });
}

/** The first purchase of a row brings more: every some days something else. */
function bonusOf(role: Role, { magicPars }: Sale['product']): string[][] | null {
  if (!magicPars) return null;
  const period = Math.ceil(openDay(role) / Number(row('GlobalParsData', 'rechargeItemChange')!.value));
  return magicPars[(period + magicPars.length - 1) % magicPars.length] ?? null;
}

const couponOf = ({ id }: Sale['product']): string =>
  ({ 2216: ITEM_ID.FirstRecharge_YHJ, 2218: ITEM_ID.WangZhe_YHJ })[id] ?? '';
const hasCoupon = ({ role, product }: Sale) =>
  Boolean(product.id1) && role.items.count(couponOf(product)) > 0;

function priceOf(sale: Sale): number {
  const twin = hasCoupon(sale) && row('RechargeData', String(sale.product.id1));
  return (twin || sale.product).rmb;
}

function saleOf(role: Role, id: number, gift: number, activity: string, sub: string): Sale {
  const product = row('RechargeData', String(id));
  if (!product) throw new Refusal(FAILED);
  const sells = row('OpenSvrActiveData', activity) ?? row('OperaActiveData', activity);
  if (sells && !openFor(role).has(activity)) throw new Refusal(OVER);
  if (product.id === DOUBLE_RIGHT && !doublingLeft(role)) throw new Refusal(OVER);
  const sale = { role, product, gift: id === ANY_AMOUNT ? 0 : gift, activity, row: sub };
  if (once.some((isOwned) => isOwned(sale))) throw new Refusal(BOUGHT);
  return sale;
}

/** Whoever orders the same again has not made up his mind to pay twice. */
function unpaid(sale: Sale, yuan: number): string | undefined {
  const isSame = (other: Sale) =>
    Object.entries(sale).every(([key, value]) => other[key as keyof Sale] === value);
  return [...orders].find(([, order]) => order.yuan === yuan && isSame(order.sale))?.[0];
}

/** One portal answers with a code to scan. */
const codeFor = () => JSON.stringify({ response: { code: 0, qrcode: sample.qrcode } });

export default {
  1821: ({ intValue: id, intValue2: giftOrAmount, strValue, strValue2 }, session) => {
    const sale = saleOf(session.role, id, giftOrAmount, strValue, strValue2);
    const yuan = priceOf(sale) * (id === ANY_AMOUNT ? giftOrAmount : 1);
    const order = unpaid(sale, yuan) ?? randomUUID();
    orders.set(order, { sale, yuan });
    // The plain page has no portal: whoever orders there has paid.
    if (session.pid === 'mmo') session.role.map.world.after(1000, () => pay(order));
    return { strValue: session.pid === 'swjoy' ? codeFor() : `${order},signed,${Date.now()}` };
  },

  /** Paid with vouchers, one for a yuan. */
  1844: ({ intValue: id, intValue2: gift, strValue, strValue2 }, { role }) => {
    const sale = saleOf(role, id, gift, strValue, strValue2);
    const yuan = priceOf(sale);
    role.take(ITEM_ID.RMB_ITEM_ID, yuan);
    credit(role, yuan * 100);
    complete(sale, yuan, 0);
    return null;
  },

  1823: (_request, { role }) => ({
    rechargeStatus: [...bought(role)].map((intValue) => ({ intValue })),
  }),
} satisfies Replies;
