/** What a character has in its containers. */
import type { RowOf } from '#src/data/config/rows/index';
import { ItemIndex } from '#src/data/const/items';
import { create, type Plain } from '#src/net/message';
import { Int2IdMsg, ItemChangeResp, ItemMsg } from '#src/net/proto/messages';
import { now } from '../clock';
import { row } from '../tables';
import { newId } from './Actor';

/** What stays with a thing wherever it goes: how long it lasts, where it comes from, what it has in it. */
export function traitsOf(item: Plain<ItemMsg>): Plain<ItemMsg> {
  const { id, count, realId, currentIndexX, currentIndexY, indexX, indexY, ...traits } = item;
  return traits;
}

/** The container in which a piece is worn. */
export const containerOf = ({ otherIndex }: Pick<RowOf<'EquipsData'>, 'otherIndex'>): number =>
  Number(otherIndex?.[0] ?? ItemIndex.renhun);

export type Stacks = Iterable<readonly [id: string, count: number]>;

/**
 * Every change is noted, and `takeChanges` gives them as the client wants to hear of them. An item that moves keeps
 * its `realId`.
 */
export class Items {
  readonly #containers = new Map<number, ItemMsg[]>();
  #changes = new ItemChangeResp();

  /** By slot, without the empty ones. */
  in(container: number): readonly ItemMsg[] {
    return this.#containers.get(container) ?? [];
  }

  at(container: number, slot: number): ItemMsg | undefined {
    return this.in(container).find((item) => item.currentIndexY === slot);
  }

  count(id: string, container: number = ItemIndex.packge): number {
    return this.in(container).reduce((sum, item) => sum + (item.id === id ? item.count : 0), 0);
  }

  freeSlot(container: number): number {
    const taken = new Set(this.in(container).map((item) => item.currentIndexY));
    let slot = 0;
    while (taken.has(slot)) slot++;
    return slot;
  }

  /** Onto which it would be put. */
  stackFor(item: Plain<ItemMsg>, container: number = ItemIndex.packge): ItemMsg | undefined {
    const wanted = create(ItemMsg, item);
    return this.in(container).find((one) => isSame(one, wanted));
  }

  /** Onto a stack of the same kind, or into a slot of its own: the one that is named or the first free one. */
  add(values: Plain<ItemMsg>, container: number = ItemIndex.packge): ItemMsg {
    const item = create(ItemMsg, {
      count: 1,
      createTime: String(now()),
      ...values,
      realId: newId(),
      currentIndexX: container,
    });
    if (values.currentIndexY === undefined) {
      const stack = this.stackFor(item, container);
      if (stack) return this.setCount(stack, stack.count + item.count);
      item.currentIndexY = this.freeSlot(container);
    }
    this.#place(item);
    this.#changes.addList.push(item);
    return item;
  }

  /** It has another level, or is locked now. */
  alter(item: ItemMsg, values: Plain<ItemMsg>): void {
    this.setCount(Object.assign(item, values), item.count);
  }

  /** With none left it is gone. */
  setCount(item: ItemMsg, count: number): ItemMsg {
    item.count = count;
    if (count > 0) {
      this.#changes.updateList.push(create(ItemMsg, item));
      return item;
    }
    this.#drop(item);
    const { currentIndexX: intValue, currentIndexY: intValue2 } = item;
    this.#changes.deleteList.push(create(Int2IdMsg, { intValue, intValue2 }));
    return item;
  }

  /**
   * Adds to `parts` the stacks of the bag from which so many would be taken, and how many from each: what can be sold
   * goes last. False when there are not enough besides what is in there already.
   */
  find(id: string, count: number, parts: Map<ItemMsg, number>): boolean {
    let rest = count;
    const stacks = this.in(ItemIndex.packge).filter((stack) => stack.id === id);
    for (const stack of stacks.sort((a, b) => b.isBinded - a.isBinded)) {
      const taken = parts.get(stack) ?? 0;
      const part = Math.min(rest, stack.count - taken);
      if (part > 0) parts.set(stack, taken + part);
      rest -= Math.max(part, 0);
    }
    return rest <= 0;
  }

  /** How many more slots of the bag are taken once some are in it, and parts of its stacks gone. */
  slotsFor(items: Stacks, values: Plain<ItemMsg>, gone: ReadonlyMap<ItemMsg, number>): number {
    const stays = (stack: ItemMsg) => gone.get(stack) !== stack.count;
    const bag = this.in(ItemIndex.packge);
    let slots = bag.filter(stays).length - bag.length;
    for (const [id, count] of items) {
      if (row('EquipsData', id)) {
        slots += count;
        continue;
      }
      const wanted = create(ItemMsg, { ...values, id });
      if (!bag.some((stack) => isSame(stack, wanted) && stays(stack))) slots++;
    }
    return slots;
  }

  /** So many of a stack go into the next free slot. */
  split(item: ItemMsg, count: number): void {
    const { currentIndexX: container } = item;
    this.setCount(item, item.count - count);
    this.add({ ...item, count, currentIndexY: this.freeSlot(container) }, container);
  }

  /** One behind the other, equal things on one stack. */
  tidy(container: number, order: (a: ItemMsg, b: ItemMsg) => number): void {
    const stacks: ItemMsg[] = [];
    for (const item of this.in(container)) {
      const stack = stacks.find((one) => isSame(one, item));
      if (stack) this.#unite(item, stack);
      else stacks.push(item);
    }
    for (const [indexY, item] of stacks.sort(order).entries()) {
      if (item.currentIndexY === indexY) continue;
      this.#changes.updateList.push(create(ItemMsg, { ...item, indexX: container, indexY }));
      item.currentIndexY = indexY;
    }
    this.#containers.set(container, stacks);
  }

  /** All that it wears, in whatever place. */
  worn(): ItemMsg[] {
    return [...this.#containers].flatMap(([container, items]) => (STORES.includes(container) ? [] : items));
  }

  /** What lies in that slot takes the old one. */
  move(item: ItemMsg, container: number, slot = this.freeSlot(container)): void {
    const other = this.at(container, slot);
    if (other === item) return;
    const { currentIndexX, currentIndexY } = item;
    this.#drop(item);
    if (other) this.#drop(other);
    const put = (moved: ItemMsg, indexX: number, indexY: number) => {
      this.#changes.updateList.push(create(ItemMsg, { ...moved, indexX, indexY }));
      Object.assign(moved, { currentIndexX: indexX, currentIndexY: indexY });
      this.#place(moved);
    };
    put(item, container, slot);
    if (other) put(other, currentIndexX, currentIndexY);
  }

  /** The same, but a stack of its kind takes it in. */
  lay(item: ItemMsg, container: number, slot: number): void {
    const other = this.at(container, slot);
    if (other && other !== item && isSame(item, other)) this.#unite(item, other);
    else this.move(item, container, slot);
  }

  #unite(item: ItemMsg, stack: ItemMsg): void {
    this.setCount(stack, stack.count + item.count);
    this.setCount(item, 0);
  }

  /** Null when nothing has changed since the last time. */
  takeChanges(): ItemChangeResp | null {
    const changes = this.#changes;
    const { deleteList, addList, updateList } = changes;
    if (!deleteList.length && !addList.length && !updateList.length) return null;
    this.#changes = new ItemChangeResp();
    return changes;
  }

  #place(item: ItemMsg): void {
    const items = [...this.in(item.currentIndexX), item];
    this.#containers.set(
      item.currentIndexX,
      items.sort((a, b) => a.currentIndexY - b.currentIndexY),
    );
  }

  #drop(item: ItemMsg): void {
    const others = this.in(item.currentIndexX).filter((one) => one !== item);
    this.#containers.set(item.currentIndexX, others);
  }
}

const { packge, storage, xunBaoStoreIndex, liemingBagIndex } = ItemIndex;
const STORES: readonly number[] = [packge, storage, xunBaoStoreIndex, liemingBagIndex];

/** Equipment and what ends at some time lies alone. */
const isSame = (a: ItemMsg, b: ItemMsg) =>
  a.id === b.id && a.isBinded === b.isBinded && !row('EquipsData', a.id) && !a.lastTime && !b.lastTime;
