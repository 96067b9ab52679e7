import type { Values } from '../data/const/values';
import { assets, instantiate, isValid, type Node, Prefab } from '../engine';
import { MyLog } from '../kit/MyLog';
import { NodePool } from '../kit/NodePool';
import { PlatformManager } from '../platform/PlatformManager';
import { MyComponent } from './MyComponent';

export const PoolType = {
  Default: 0,
  HeadPlayer: 1,
  HeadMonster: 2,
  HeadNpc: 3,
  HeadItem: 4,
  Blood: 5,
  MsgFollowMouse: 6,
  ItemCell: 7,
  ActivityBtn: 8,
  MenuBtn: 9,
  Resource: 10,
  MenuBtnM: 11,
  Max: 12,
} as const;
export type PoolType = Values<typeof PoolType>;

/** What a pool is made from. */
interface PoolRow {
  readonly type: PoolType;
  readonly path: string;
  /** The most free nodes that it keeps. */
  readonly capacity: number;
  readonly preload: number;
  /** The text name of the component that is told about pooling. */
  readonly handler: string;
}

/** Seconds until a pool that did not load is asked for again: without all of them nobody enters the game. */
const AGAIN = 2;

const mobile = () => PlatformManager.isMobileGame;

// biome-ignore format: one line a pool
const poolRows = (): readonly PoolRow[] => [
  { type: PoolType.HeadPlayer, path: 'head/HeadPlayer', capacity: 30, preload: 30, handler: 'HeadPlayer' },
  { type: PoolType.HeadNpc, path: 'head/HeadNpc', capacity: 30, preload: 30, handler: 'HeadNpc' },
  { type: PoolType.HeadMonster, path: 'head/HeadMonster', capacity: 100, preload: 30, handler: 'HeadMonster' },
  { type: PoolType.HeadItem, path: 'head/HeadItem', capacity: 100, preload: 50, handler: 'HeadItem' },
  { type: PoolType.Blood, path: 'blood/BloodPrefab', capacity: 30, preload: 20, handler: 'BloodComp' },
  { type: PoolType.MsgFollowMouse, path: 'msg/MsgFollowMouse', capacity: 20, preload: 5, handler: 'MsgFollowMouseComp' },
  { type: PoolType.ItemCell, path: 'common/ItemCell', capacity: 100, preload: 20, handler: 'ItemCell' },
  { type: PoolType.ActivityBtn, path: 'mainui/ActivityBtn', capacity: 25, preload: 10, handler: 'ActivityBtn' },
  { type: PoolType.MenuBtn, path: 'mainui/MenuBtn', capacity: 30, preload: mobile() ? 1 : 10, handler: 'MenuBtn' },
  { type: PoolType.MenuBtnM, path: 'mainui/MenuBtn_M', capacity: 30, preload: mobile() ? 10 : 1, handler: 'MenuBtn_M' },
  { type: PoolType.Resource, path: 'common/Resource', capacity: 1, preload: 1, handler: 'ResourceCom' },
];

interface PoolInfo {
  readonly prefab: Prefab;
  readonly capacity: number;
  readonly nodePool: NodePool;
}

const nameOf = (type: PoolType) => Object.entries(PoolType).find(([, value]) => value === type)?.[0];

/** Ready-made nodes for what comes and goes by the dozen. One in the main scene. */
export class PoolManager extends MyComponent {
  static #instance: PoolManager | null = null;
  static getInstance(): PoolManager | null {
    return PoolManager.#instance;
  }

  /** What comes and goes by the dozen. */
  static get prefabs(): string[] {
    return poolRows().map(({ path }) => `prefab/${path}`);
  }

  readonly poolDict = new Map<PoolType, PoolInfo>();
  isInit = false;
  initComp: (() => void) | null = null;

  override onLoad(): void {
    super.onLoad();
    PoolManager.#instance = this;
    const rows = poolRows();
    const load = (row: PoolRow): void =>
      assets.load(`prefab/${row.path}`, Prefab, (_error, prefab) => {
        if (!isValid(this)) return;
        if (!prefab) {
          MyLog.error('create prefab pool failed:', nameOf(row.type));
          this.scheduleOnce(() => load(row), AGAIN);
          return;
        }
        this.#build(row, prefab);
        if (this.poolDict.size < rows.length) return;
        this.isInit = true;
        const done = this.initComp;
        this.initComp = null;
        done?.();
      });
    rows.forEach(load);
  }

  override onDestroy(): void {
    this.clearAllPool();
    if (PoolManager.#instance === this) PoolManager.#instance = null;
  }

  /** Calls back once all pools are there, never without one of them; of several callbacks only the last. */
  initPool(callback: () => void): void {
    if (this.isInit) callback();
    else this.initComp = callback;
  }

  clearAllPool(): void {
    for (const { nodePool, prefab } of this.poolDict.values()) {
      nodePool.clear();
      prefab.decRef(false);
    }
    this.poolDict.clear();
  }

  /** A node for the caller to attach, place and activate; it may look as it was given back. */
  static create(type: PoolType = PoolType.Default): Node | null {
    const pool = PoolManager.#instance?.poolDict.get(type);
    if (pool) return pool.nodePool.get() ?? instantiate(pool.prefab);
    MyLog.error('对象池没有此对象', nameOf(type));
    return null;
  }

  /** Giving back twice does no harm. */
  static recycle(node: Node | null, type: PoolType = PoolType.Default): void {
    const pool = PoolManager.#instance?.poolDict.get(type);
    if (!pool || !isValid(node) || pool.nodePool.has(node)) return;
    node.active = false;
    if (pool.nodePool.size() < pool.capacity) {
      park(node, pool.nodePool);
      return;
    }
    pool.nodePool.handlerOf(node)?.dispose?.();
    node.destroy();
  }

  /** The parent then has exactly `count` children of this kind; those that stay keep their state. */
  static createItemByCount(parent: Node, count: number, type: PoolType): void {
    for (let have = parent.children.length; have < count; have++) {
      const node = PoolManager.create(type);
      if (!node) return;
      // First: a layout of the parent places it at once.
      node.setPosition(0, 0);
      node.parent = parent;
      node.active = true;
    }
    for (const node of parent.children.slice(count).reverse()) {
      node.parent = null;
      PoolManager.recycle(node, type);
    }
  }

  #build({ type, capacity, preload, handler }: PoolRow, prefab: Prefab): void {
    const nodePool = new NodePool(handler);
    this.poolDict.set(type, { prefab: prefab.addRef(), capacity, nodePool });
    for (let i = 0; i < preload; i++) park(instantiate(prefab), nodePool);
  }
}

function park(node: Node, nodePool: NodePool): void {
  nodePool.put(node);
  node.setPosition(-20000, 0);
  node.zIndex = -1000;
  node.parent = null;
}
