import { isValid, type Node, type Type } from '../engine';

/** What a pooled node's handler component may offer. */
interface PoolHandler {
  /** The node goes into the pool. */
  unuse?(): void;
  /** The node comes out again. */
  reuse?(): void;
  /** The pool is full: the node is about to be destroyed. */
  dispose?(): void;
}

/** Free nodes of one kind; the last one put in comes out first. */
export class NodePool {
  readonly _pool: Node[] = [];

  constructor(readonly poolHandlerComp: Type<PoolHandler> | string | null = null) {}

  put(node: Node | null | undefined): void {
    if (!isValid(node) || this._pool.includes(node)) return;
    this.handlerOf(node)?.unuse?.();
    this._pool.push(node);
  }

  get(): Node | null {
    for (let node = this._pool.pop(); node; node = this._pool.pop()) {
      // The scene may have ended under the waiting nodes.
      if (!isValid(node)) continue;
      this.handlerOf(node)?.reuse?.();
      return node;
    }
    return null;
  }

  has(node: Node): boolean {
    return this._pool.includes(node);
  }

  size(): number {
    return this._pool.length;
  }

  clear(): void {
    for (const node of this._pool.splice(0)) node.destroy();
  }

  handlerOf(node: Node): PoolHandler | null {
    return this.poolHandlerComp ? node.getComponent<PoolHandler>(this.poolHandlerComp) : null;
  }
}
