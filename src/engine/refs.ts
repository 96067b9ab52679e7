import type { Component, Type } from './component';
import type { Node } from './node';

type One = Type<Component> | Type<Node>;
/** A class, `Node`, or `[Class]` for a numbered row of parts ("equip0", "equip1"…). */
export type RefSpec = One | readonly [One];
type Part<S> = S extends readonly [infer T] ? Made<T>[] : Made<S>;
type Made<S> = S extends Type<infer T> ? T : never;
export type Refs<S> = { readonly [K in keyof S]: Part<S[K]> };

/** The named parts of one component, looked up once and kept. */
export class RefRecord {
  readonly view: object;
  #parts: Record<string, unknown> | null = null;

  constructor(
    readonly owner: Component,
    readonly spec: Record<string, RefSpec>,
  ) {
    this.view = viewOf(this);
  }

  resolve(): Record<string, unknown> {
    if (this.#parts) return this.#parts;
    const parts: Record<string, unknown> = {};
    const near = nearestOf(this.owner.node, this.spec);
    for (const name in this.spec) {
      const want = this.spec[name]!;
      parts[name] = Array.isArray(want)
        ? this.#row(name, want[0])
        : this.#one(name, want as One, near.get(name));
    }
    this.#parts = parts;
    return parts;
  }

  /** What is wrong with these names, for the test that builds every prefab. */
  problems(): string[] {
    const found: string[] = [];
    for (const [name, want] of Object.entries(this.spec)) {
      try {
        if (Array.isArray(want)) this.#row(name, want[0]);
        else this.#one(name, want as One);
      } catch (error) {
        found.push((error as Error).message);
      }
      if (!Array.isArray(want) && !name.includes('/') && matches(this.owner.node, name) > 1) {
        found.push(`${this.owner}: more than one "${name}"; write a path`);
      }
    }
    return found;
  }

  #one(name: string, want: One, node = nearest(this.owner.node, name)): unknown {
    if (!node) throw new Error(`${this.owner}: no part "${name}"`);
    const part = as(node, want);
    if (!part) throw new Error(`${this.owner}: part "${name}" has no ${want.name}`);
    return part;
  }

  #row(name: string, want: One): unknown[] {
    const row: unknown[] = [];
    for (let i = nearest(this.owner.node, `${name}0`) ? 0 : 1; nearest(this.owner.node, name + i); i++) {
      row.push(this.#one(name + i, want));
    }
    if (!row.length) throw new Error(`${this.owner}: no parts "${name}0", "${name}1"…`);
    return row;
  }
}

function as(node: Node, want: One): unknown {
  // Node itself is asked for by its class; it is no component.
  return node instanceof want ? node : node.getComponent(want as Type<Component>);
}

/** Hundreds of rows have parts of the same names: they share the getters. */
const views = new Map<string, new (record: RefRecord) => object>();

function viewOf(record: RefRecord): object {
  const names = Object.keys(record.spec);
  const key = names.join();
  let View = views.get(key);
  if (!View) {
    View = class {
      constructor(readonly _record: RefRecord) {}
    };
    for (const name of names) {
      const get = function (this: { readonly _record: RefRecord }) {
        return this._record.resolve()[name];
      };
      Object.defineProperty(View.prototype, name, { get });
    }
    views.set(key, View);
  }
  return new View(record);
}

/** The nearest nodes of these names, in one walk. */
function nearestOf(root: Node, names: Readonly<Record<string, unknown>>): ReadonlyMap<string, Node> {
  const found = new Map<string, Node>();
  let left = Object.keys(names).length;
  let level: readonly Node[] = root._childList;
  while (level.length && left) {
    const below: Node[] = [];
    for (const node of level) {
      if (node.name in names && !found.has(node.name)) {
        found.set(node.name, node);
        left--;
      }
      for (const child of node._childList) below.push(child);
    }
    level = below;
  }
  return found;
}

/** The nearest node of the first name, breadth first; then direct children. */
function nearest(root: Node, path: string): Node | null {
  const slash = path.indexOf('/');
  const name = slash < 0 ? path : path.slice(0, slash);
  for (let level = root._childList; level.length; level = level.flatMap((n) => n._childList)) {
    const hit = level.find((n) => n.name === name);
    if (hit) return slash < 0 ? hit : hit.getChild(path.slice(slash + 1));
  }
  return null;
}

function matches(root: Node, name: string): number {
  let count = 0;
  for (const child of root.children) {
    // Rows of a list are templates: their names belong to the row.
    if (child.name === 'content' && root.name === 'view') continue;
    count += (child.name === name ? 1 : 0) + matches(child, name);
  }
  return count;
}
