/*
 * Follows cells through filling, shrinking and giving back. `kept` gains 1 for a parked cell,
 * loses 1 for a reused one and gains 1000 for a disposed one, so one number tells all three.
 */
import { expect, test } from 'vitest';
import { Component, Node } from '../engine';
import { settle } from '../engine/headless';
import { startWindows } from './headless';
import { PoolManager, PoolType } from './PoolManager';

let kept = 0;
class ItemCell extends Component {
  static override type = 'ItemCell';
  unuse() {
    kept++;
  }
  reuse() {
    kept--;
  }
  dispose() {
    kept += 1000;
  }
}

test('cells come from their pool and go back to it, each once and no more than it holds', async () => {
  const Cell = () => (
    <node>
      <ItemCell />
    </node>
  );
  const canvas = startWindows({ 'common/ItemCell': Cell }).node.parent!;
  let ready = 0;
  const pools = canvas.addComponent(PoolManager);
  pools.initPool(() => {
    ready += 100;
  });
  pools.initPool(() => ready++);
  await settle();
  // The second callback replaced the first, so 100 is never added; 20 cells were preloaded.
  expect([ready, pools.poolDict.size, kept]).toEqual([1, 11, 20]);

  const row = new Node('row');
  row.parent = canvas;
  PoolManager.createItemByCount(row, 130, PoolType.ItemCell);
  const first = row.children[0]!;
  first.opacity = 9;
  PoolManager.createItemByCount(row, 130, PoolType.ItemCell);
  expect([row.children.length, row.children[0], kept]).toEqual([130, first, 0]);
  PoolManager.createItemByCount(row, 1, PoolType.ItemCell);
  // Of 129 returned cells the pool takes 100 and disposes of 29: 100 + 29 × 1000.
  expect([row.children[0], kept]).toEqual([first, 29_100]);
  PoolManager.recycle(first, PoolType.ItemCell);
  expect(first._valid).toBe(false);
  const cell = PoolManager.create(PoolType.ItemCell)!;
  PoolManager.recycle(cell, PoolType.ItemCell);
  PoolManager.recycle(cell, PoolType.ItemCell);
  // The full pool disposed of `first`: +1000. Taking a cell is −1, parking it +1, the repeat
  // nothing.
  expect([cell.active, cell.x, kept]).toEqual([false, -20_000, 30_100]);
});
