/** Making things, improving them, taking them apart and selling them back. */
import { ItemIndex } from '#src/data/const/items';
import { gainsOf, partsFactor } from '#src/data/sales';
import type { ItemMsg } from '#src/net/proto/messages';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { row, rows } from '../tables';
import { perRole, priceOf, type Role } from '../world';
import { rightOf } from '../world/rights';
import { ownsLook } from './wardrobe';

/** Rows of `ErrorData`. */
const FAILED = 1;
const GONE = 141;
const UNUSED = 156;

type Amounts = readonly (readonly [id: string, count: number])[];

/** A list of a table, so many times. */
const times = (list: readonly string[][] | null, units: number): Amounts =>
  (list ?? []).map(([id, count]) => [id!, Number(count) * units]);

const factorOf = (role: Role, id: string) =>
  partsFactor(row('EquipsData', id), rightOf(role, 'decomposeAdd'));

const isCount = (count: number) => Number.isInteger(count) && count > 0;

/** How many of so many may go: the first of a look that he has not used is for himself. */
const spare = (role: Role, id: string, units: number) =>
  ownsLook(role, id) === false ? Math.min(units, role.items.count(id) - 1) : units;

function decompose(role: Role, things: Amounts): void {
  const yields = things.flatMap(([id, units]) => {
    const item = row('DecomposeData', id)?.item;
    if (!item || !isCount(units)) throw new Refusal(FAILED);
    if (spare(role, id, units) < units) throw new Refusal(UNUSED);
    return times(item, units * factorOf(role, id));
  });
  role.trade([things], yields);
}

/** The kinds that a player wants to be taken apart by themselves. */
const automatic = perRole(() => ({ kinds: '' }));

/** What a thing becomes that falls while he is away; null when it stays as it is. */
export function partsOf(role: Role, id: string): Amounts | null {
  const { autoType, item } = row('DecomposeData', id) ?? {};
  const isChosen = autoType && automatic(role).kinds.split(',').includes(String(autoType));
  return isChosen && rightOf(role, 'autoSplit') ? times(item ?? null, factorOf(role, id)) : null;
}

export default {
  // Everything can be made here.
  324: () => ({ list: [] }),
  317: ({ targetId, count }, { role }) => {
    const recipe = row('ComposeData', targetId);
    if (!recipe || !isCount(count)) throw new Refusal(FAILED);
    const { item1, needMoney, consumeType } = recipe;
    const discount = Math.floor(Math.round(1e4 * role.main.playerAttribute!.hechengXH) / 100);
    const price = Math.ceil(((needMoney ?? 0) * count * (consumeType === 1 ? 100 - discount : 100)) / 100);
    role.trade([times(item1, count), priceOf(consumeType, price)], [[targetId, count]]);
    return { intValue: 0 };
  },

  /** What is worn may be improved, too; then the new piece is worn. */
  325: ({ targetId }, { role }) => {
    const recipe = rows('EquipJinJieData').find(({ taregtEquip }) => taregtEquip === targetId);
    if (!recipe) throw new Refusal(FAILED);
    const [id] = recipe.needEquips as [string];
    const isCarried = role.items.count(id) > 0;
    if (!isCarried && !role.items.worn().some((item) => item.id === id)) throw new Refusal(GONE);
    const costs = [[recipe.needItems!], { money: recipe.money ?? 0 }];
    const hasWorked = role.map.world.random(100) < 100 * recipe.success;
    if (hasWorked && isCarried) role.trade([...costs, [[id]]], [[targetId]]);
    else role.pay(...costs);
    if (!hasWorked) return { intValue: 0 };
    if (!isCarried) {
      role.wear(targetId, { isBinded: 1 });
      role.tellItems();
      role.strengthen();
    }
    return { intValue: 1 };
  },

  683: ({ intValue: units, strValue: id }, { role }) => {
    decompose(role, [[id, units]]);
    return null;
  },
  /** Several at once: what must stay does not hold up the rest. */
  694: ({ list }, { role }) => {
    const sums = new Map<string, number>();
    for (const { strValue: id, intValue } of list) sums.set(id, (sums.get(id) ?? 0) + intValue);
    const things = [...sums].map(([id, units]) => [id, spare(role, id, units)] as const);
    const left = things.filter(([, units]) => units);
    if (things.length && !left.length) throw new Refusal(UNUSED);
    decompose(role, left);
    return { intValue: list.length };
  },
  692: (_request, { role }) => ({ strValue: automatic(role).kinds }),
  693: ({ strValue }, { role }) => {
    automatic(role).kinds = strValue;
    return null;
  },

  681: ({ list }, { role }) => {
    if (new Set(list.map(({ strValue }) => strValue)).size < list.length) throw new Refusal(FAILED);
    const things = list.map(({ intValue, intValue2, strValue }) => {
      const item = role.items.at(intValue, intValue2);
      if (item?.realId !== strValue || intValue !== ItemIndex.packge) throw new Refusal(GONE);
      return item;
    });
    return proceeds(sellBack(role, things));
  },
} satisfies Replies;

/** Tells what it brought, by the items that stand for money, too. */
export function sellBack(role: Role, things: readonly ItemMsg[]): ReadonlyMap<string, number> {
  const offerOf = (id: string) => row('RecycleData', id);
  if (!things.every(({ id }) => offerOf(id))) throw new Refusal(GONE);
  const gains = gainsOf(things, offerOf, rightOf(role, 'addRecycle'));
  const sums = new Map(gains.map(({ id, count }) => [id, count]));
  role.trade([things.map((item) => [item, item.count] as const)], [...sums]);
  return sums;
}

/** The same as clients hear it: three currencies by themselves. */
export function proceeds(sums: ReadonlyMap<string, number>) {
  const apart = ['280501', '280001', '280201'];
  const [index3, index, index2] = apart.map((id) => sums.get(id) ?? 0);
  const others = [...sums].filter(([id]) => !apart.includes(id));
  return { index, index2, index3, items: others.map(([strValue, intValue]) => ({ strValue, intValue })) };
}
