/**
 * Orders for real money. Whoever plays the portal says when one is paid: `GET /portal/paid?order=…`; without an order it
 * is the last one.
 */
import { randomUUID } from 'node:crypto';
import sample from '#src/commerce/RechargeQrcodeDlg.shot';
import { NET_ATT } from '#src/data/attr/NetAtt';
import type { RowOf } from '#src/data/config/rows/index';
import { ITEM_ID, ItemIndex } from '#src/data/const/items';
import { sponsorRanks } from '#src/data/player/sponsors';
import { DateUtils } from '#src/kit/DateUtils';
import { MsgId } from '#src/net/proto/MsgId';
import type { ItemMsg } from '#src/net/proto/messages';
import { now, openDay } from '../clock';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { row } from '../tables';
import { type Goods, perRole, type Role } from '../world';
import { BOUGHT, OVER } from './dues';
import { everyMorning, openFor } from './events';
import { send } from './mail';

/** A row of `ErrorData`. */
const FAILED = 1;
/** Rows of `RechargeData`: the player says how many yuan; equipment can be sold back twice. */
const ANY_AMOUNT = 99900;
const DOUBLE_RIGHT = 2215;

export interface Sale {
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
export function soldOnce(has: (sale: Sale) => boolean): void {
  once.push(has);
}
const isOwned = (sale: Sale) => once.some((has) => has(sale));
soldOnce(({ role, product: { id } }) => {
  const rank = sponsorRanks.find((one) => Number(one.product) === id);
  const right = id === DOUBLE_RIGHT ? NET_ATT.attr_hongbao_double_status : rank?.attribute;
  return right !== undefined && role.get(right) === 1;
});

/** In the first days of the server a right is sold that doubles what single pieces bring: milliseconds. */
export const doublingLeft = ({ opened }: Role) => Math.max(0, opened + 4 * DateUtils.ONE_DAY_MS - now());

interface Order {
  readonly sale: Sale;
  /** What it costs, and the coupon that makes it cheaper; empty for none. */
  readonly yuan: number;
  readonly coupon: string;
  /** What else stood beside its price. */
  readonly bonus: string[][] | null;
}
/** By id, the last one at the end. */
const orders = new Map<string, Order>();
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
export function redeem(role: Role, fen: number, ...costs: Goods[]): void {
  role.trade(costs, { freeGold: (row('RechargeData', String(ANY_AMOUNT))!.gold! * fen) / 100 });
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
  const { role } = order.sale;
  credit(role, Math.round(order.yuan * 100), true);
  if (isOwned(order.sale)) payBack(order);
  else complete(order, order.yuan);
  tellPaid(order.sale);
  return true;
}

/** He has got it in another way since he ordered it: his money buys diamonds. */
function payBack({ sale, yuan }: Order): void {
  const product = row('RechargeData', String(ANY_AMOUNT))!;
  const name = row('GiftData', String(sale.gift))?.name ?? sale.product.name;
  const instead = { ...sale, product, gift: 0, activity: '', row: '' };
  complete({ sale: instead, yuan, coupon: '', bonus: null }, yuan);
  send(sale.role, 'owned', [name, yuan, yuan * product.gold!]);
}

const tellPaid = ({ role, product, gift }: Sale) =>
  role.session?.push(MsgId.S2C_1822, { intValue: gift, strValue: String(product.id) });

function complete({ sale, yuan, coupon, bonus }: Order, real: number): void {
  const { role, product } = sale;
  const { id, gold, money } = product;
  const units = id === ANY_AMOUNT ? yuan : 1;
  if (coupon && role.items.count(coupon)) role.take(coupon);
  const late = role.handOver(() => {
    role.earn({ freeGold: (money || gold || 0) * units });
    if (bonus && !bought(role).has(id)) role.earn(bonus);
    bought(role).add(id);
    const rank = sponsorRanks.find((one) => Number(one.product) === id);
    if (rank) role.set(rank.attribute, 1);
    if (id === DOUBLE_RIGHT) role.set(NET_ATT.attr_hongbao_double_status, 1);
    for (const deliver of deliveries) deliver({ ...sale, real });
  });
  if (late.length) send(role, 'paid', [], { items: late });
}

/** The first purchase of a row brings more: every some days something else. */
function bonusOf(role: Role, { magicPars }: Sale['product']): string[][] | null {
  if (!magicPars) return null;
  const period = Math.ceil(openDay(role) / Number(row('GlobalParsData', 'rechargeItemChange')!.value));
  return magicPars[(period + magicPars.length - 1) % magicPars.length] ?? null;
}

const coupons: Readonly<Record<number, string>> = {
  2216: ITEM_ID.FirstRecharge_YHJ,
  2218: ITEM_ID.WangZhe_YHJ,
};

/** `amount`: how many yuan, where the player says it. */
function orderOf(sale: Sale, amount = 1): Order {
  const { role, product } = sale;
  const isValid = ({ lastTime }: ItemMsg) => !Number(lastTime) || Number(lastTime) > now();
  const coupon = coupons[product.id] ?? '';
  const held = role.items.in(ItemIndex.packge).some((item) => item.id === coupon && isValid(item));
  const { rmb } = held ? row('RechargeData', String(product.id1))! : product;
  return { sale, yuan: rmb * amount, coupon: held ? coupon : '', bonus: bonusOf(role, product) };
}

function saleOf(role: Role, id: number, gift: number, activity: string, sub: string): Sale {
  const product = row('RechargeData', String(id));
  // A pack is paid with the row that its table names.
  const isPriced =
    id === ANY_AMOUNT ? gift > 0 : !gift || row('GiftData', String(gift))?.goodId === product?.goodId;
  if (!product || !isPriced) throw new Refusal(FAILED);
  const sells = row('OpenSvrActiveData', activity) ?? row('OperaActiveData', activity);
  if (sells && !openFor(role).has(activity)) throw new Refusal(OVER);
  if (product.id === DOUBLE_RIGHT && !doublingLeft(role)) throw new Refusal(OVER);
  const sale = { role, product, gift: id === ANY_AMOUNT ? 0 : gift, activity, row: sub };
  if (isOwned(sale)) throw new Refusal(BOUGHT);
  return sale;
}

/** Whoever orders the same again has not made up his mind to pay twice. */
function unpaid({ sale, yuan }: Order): string | undefined {
  const isSame = (other: Sale) =>
    Object.entries(sale).every(([key, value]) => other[key as keyof Sale] === value);
  return [...orders].find(([, order]) => order.yuan === yuan && isSame(order.sale))?.[0];
}

/** One portal answers with a code to scan. */
const codeFor = () => JSON.stringify({ response: { code: 0, qrcode: sample.qrcode } });

export default {
  1821: ({ intValue: id, intValue2: giftOrAmount, strValue, strValue2 }, session) => {
    const sale = saleOf(session.role, id, giftOrAmount, strValue, strValue2);
    const wanted = orderOf(sale, id === ANY_AMOUNT ? giftOrAmount : 1);
    const order = unpaid(wanted) ?? randomUUID();
    orders.delete(order);
    orders.set(order, wanted);
    // The plain page has no portal: whoever orders there has paid.
    if (session.pid === 'mmo') session.role.map.world.after(1000, () => pay(order));
    return { strValue: session.pid === 'swjoy' ? codeFor() : `${order},signed,${Date.now()}` };
  },

  /** Paid with vouchers, one for a yuan. */
  1844: ({ intValue: id, intValue2: gift, strValue, strValue2 }, { role }) => {
    const sale = saleOf(role, id, gift, strValue, strValue2);
    const order = orderOf(sale);
    role.take(ITEM_ID.RMB_ITEM_ID, order.yuan);
    credit(role, order.yuan * 100);
    complete(order, 0);
    tellPaid(sale);
    return null;
  },

  1823: (_request, { role }) => ({
    rechargeStatus: [...bought(role)].map((intValue) => ({ intValue })),
  }),
} satisfies Replies;
