import { beforeEach, expect, test } from 'vitest';
import { Component, errors, Node } from '../engine';
import { ArrayUtils } from './ArrayUtils';
import { AutoReleasePool } from './AutoReleasePool';
import { copyRecord } from './copyRecord';
import { LinkList } from './LinkList';
import { NodePool } from './NodePool';
import { fillRoom, rooms } from './rooms';
import { Singleton } from './Singleton';

errors.throwing = true;
const log: string[] = [];
const taken = () => log.splice(0).join(', ');
beforeEach(() => void taken());

test('a copied message keeps its defaults, and its lists are its own', () => {
  class Item {
    declare slot: number;
    id = 'a';
    list = [1];
    toJSON() {}
  }
  Item.prototype.slot = 0;
  const item = new Item();
  const copy = copyRecord(item);
  copy.list.push(2);
  expect({ ...copy }).toEqual({ slot: 0, id: 'a', list: [1, 2] });
  expect(item.list).toEqual([1]);
});

test('a linked list may change while it is walked', () => {
  const list = new LinkList<number>();
  for (const n of [1, 2, 2, 3, 4]) list.push(n);
  list.forEachAndDel((n) => n !== 2, 1);
  expect([list.size(), list.findByFun((n) => n > 1), list.findByFun((n) => n > 9)]).toEqual([4, 2, null]);
  const seen: number[] = [];
  list.forEachAndDel((n) => {
    seen.push(n);
    if (n === 1) list.forEachAndDel((other) => other !== 3);
    return n !== 1;
  });
  expect(seen).toEqual([1, 2, 4]);
  expect(list.size()).toBe(2);
});

test('singletons: one for each class, made anew after their end', () => {
  class Manager extends Singleton {
    override _init() {
      log.push(`init ${Manager.getInstance() === this}`);
    }
    override destroy() {
      log.push(`destroy ${Manager.getInstance() === this}`);
    }
  }
  class Special extends Manager {
    override _init() {}
  }
  Manager.destroyInstance();
  const first = Manager.getInstance();
  expect(Special.getInstance()).not.toBe(first);
  Manager.destroyInstance();
  expect(Manager.getInstance()).not.toBe(first);
  expect(taken()).toBe('init true, destroy true, init true');
});

test('a node pool tells the handler, keeps a node once and forgets dead ones', () => {
  class Plate extends Component {
    static override type = 'Plate';
    unuse() {
      log.push(`unuse ${this.node.name}`);
    }
    reuse() {
      log.push(`reuse ${this.node.name}`);
    }
  }
  const pool = new NodePool('Plate');
  const [a, b, c] = ['a', 'b', 'c'].map((name) => new Node(name).addComponent(Plate).node) as [
    Node,
    Node,
    Node,
  ];
  for (const node of [a, b, c, b, null]) pool.put(node);
  expect(pool.size()).toBe(3);
  c.destroy();
  expect(pool.get()).toBe(b);
  expect(taken()).toBe('unuse a, unuse b, unuse c, reuse b');
  pool.clear();
  expect([pool.get(), pool.size()]).toEqual([null, 0]);
});

test('references wait for the end of the frame', () => {
  const pool = AutoReleasePool.getInstance();
  const thing = { decRef: () => log.push('free') };
  pool.add({ decRef: () => pool.add(thing) });
  pool.clear();
  expect(taken()).toBe('');
  pool.clear();
  pool.clear();
  expect(taken()).toBe('free');
});

test('lists: the removed value, a shuffle that loses nothing', () => {
  const list = [1, 2, 3, 2];
  expect([ArrayUtils.removeByValue(list, 2), ArrayUtils.removeByValue(list, 9)]).toEqual([2, null]);
  expect(list).toEqual([1, 3, 2]);
  const many = Array.from({ length: 50 }, (_, i) => i);
  const mixed = many.slice();
  ArrayUtils.shuffle(mixed);
  expect(mixed).not.toEqual(many);
  expect(mixed.sort((x, y) => x - y)).toEqual(many);
});

test('a feature answers in its room', () => {
  expect(rooms.items.getItemRichName('i1')).toBe('i1');
  fillRoom('items', { getItemRichName: (id) => `name of ${id}` });
  expect(rooms.items.getItemRichName('i1')).toBe('name of i1');
  expect(rooms.tasks.getMainTask()).toBeNull();
});
