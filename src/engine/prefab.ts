import { Asset, Sheet } from './assetKinds';
import { assets } from './assets';
import { Component } from './component';
import { warn } from './errors';
import { Handler } from './handler';
import type { Child, Element } from './jsx/jsx-runtime';
import type { Life } from './life';
import { Node } from './node';

/** A property that a prefab sets. Its setter is looked up once, not for every part of every row; plain fields have none. */
interface Prop {
  readonly key: string;
  readonly value: unknown;
  readonly set: ((value: unknown) => void) | undefined;
}
type Props = readonly Prop[];

/** A prefab's tree with all its functions worked out, ready to be built many times. */
interface Plan {
  readonly props: Props;
  readonly components: {
    readonly type: new () => Component;
    readonly props: Props;
    readonly given: readonly string[];
  }[];
  readonly children: Plan[];
}

export class Prefab extends Asset {
  readonly plan: Plan;
  readonly sheets: Sheet[] = [];

  constructor(
    readonly name: string,
    make: () => Child,
  ) {
    super();
    const plans = planOf(make()).children;
    if (plans.length !== 1) throw new Error(`prefab "${name}" must have one root node, not ${plans.length}`);
    this.plan = plans[0]!;
  }

  /** The sheets whose pictures or fonts it names. */
  get sheetNames(): Set<string> {
    const names = new Set<string>();
    gatherSheets(this.plan, names);
    return names;
  }
  override _release(): void {
    for (const sheet of this.sheets) sheet.decRef();
  }
}

/** Where prefab modules come from: their path under resources/ to what loads them. */
export const prefabSources = new Map<string, () => Promise<{ default: () => Child }>>();

/** Takes what `import.meta.glob` gives for the folder of prefabs. */
export function addPrefabs(modules: Record<string, () => Promise<{ default: () => Child }>>): void {
  for (const [file, load] of Object.entries(modules)) {
    prefabSources.set(file.replace(/^.*?(?=prefab\/)/, '').replace(/\.tsx$/, ''), load);
  }
}

assets.setMaker(Prefab, async (path) => {
  const source = prefabSources.get(path);
  if (!source) throw new Error('there is no such prefab');
  const prefab = new Prefab(path.slice(path.lastIndexOf('/') + 1), (await source()).default);
  // Each is held as soon as it is there: the others may take long.
  const loads = [...prefab.sheetNames].map(async (name) => {
    prefab.sheets.push((await assets.want(name, Sheet)).addRef());
  });
  const failed = (await Promise.allSettled(loads)).find((load) => load.status === 'rejected');
  if (!failed) return prefab;
  prefab.free();
  throw failed.reason;
});

/** A new tree, detached. */
export function instantiate(prefab: Prefab): Node {
  const unbound: [Node, Handler][] = [];
  const root = build(prefab.plan, unbound);
  if (!root.name) root.name = prefab.name;
  for (const [node, handler] of unbound) {
    handler.target = node.findAbove(handler._wanted!);
    if (!handler.target)
      warn(`prefab "${prefab.name}": ${handler} of "${node.path}" finds no such component above it`);
  }
  return root;
}

function planOf(content: Child, into: Plan = { props: [], components: [], children: [] }): Plan {
  for (const element of flat(content)) {
    const { type, props } = element;
    if (type === null) planOf(props.children as Child, into);
    else if (type === 'node') {
      const plan: Plan = { props: given(props, Node.prototype), components: [], children: [] };
      into.children.push(planOf(props.children as Child, plan));
    } else if (type.prototype instanceof Component) {
      const fields = given(props, type.prototype);
      into.components.push({
        type: type as new () => Component,
        props: fields,
        given: fields.map(({ key }) => key),
      });
    } else planOf((type as (props: unknown) => Child)(props), into);
  }
  return into;
}

function flat(content: Child): Element[] {
  if (!content) return [];
  return Array.isArray(content) ? content.flatMap(flat) : [content as Element];
}

function given(props: Readonly<Record<string, unknown>>, prototype: object): Props {
  return Object.entries(props)
    .filter(([key, value]) => key !== 'children' && value !== undefined)
    .map(([key, value]) => ({ key, value, set: setterOf(prototype, key) }));
}

function setterOf(prototype: object | null, key: string): Prop['set'] {
  if (!prototype) return undefined;
  const own = Object.getOwnPropertyDescriptor(prototype, key);
  return own ? own.set : setterOf(Object.getPrototypeOf(prototype), key);
}

function put(target: object, { key, set }: Prop, value: unknown): void {
  if (set) set.call(target, value);
  else (target as Record<string, unknown>)[key] = value;
}

function gatherSheets(plan: Plan, names: Set<string>): void {
  for (const { props } of plan.components) {
    for (const { value } of props) {
      for (const text of Array.isArray(value) ? value : [value]) {
        if (typeof text !== 'string') continue;
        const slash = text.lastIndexOf('/');
        if (slash > 0 && assets.sheets.has(text.slice(0, slash))) names.add(text.slice(0, slash));
      }
    }
  }
  for (const child of plan.children) gatherSheets(child, names);
}

function build(plan: Plan, unbound: [Node, Handler][]): Node {
  const node = new Node();
  for (const prop of plan.props) put(node, prop, prop.value);
  for (const { type, props, given } of plan.components) {
    const component = node.addComponent(type) as Component;
    component._given = given;
    for (const prop of props) {
      const { value } = prop;
      // Each may change its own list.
      let field = Array.isArray(value) ? value.slice() : value;
      if (value instanceof Handler) {
        field = value._copy();
        unbound.push([node, field as Handler]);
      }
      put(component, prop, field);
    }
  }
  for (const child of plan.children) build(child, unbound).parent = node;
  return node;
}

const copied = [
  'data',
  'active',
  'zIndex',
  'blockInput',
  'scaleX',
  'scaleY',
  'angle',
  'anchorX',
  'anchorY',
  'opacity',
  'layer',
] as const;

/**
 * A copy of a live subtree, detached: places, prefab-set fields and engine state as they are now, without listeners,
 * schedules and tweens. What pointed into the subtree points into the copy.
 */
export function clone(original: Node): Node {
  const pairs = new Map<Life, Life>();
  const copy = copyNode(original, pairs);
  for (const made of pairs.values()) if (made instanceof Component) made._relink(pairs);
  return copy;
}

function copyNode(from: Node, pairs: Map<Life, Life>): Node {
  const node = new Node(from.name);
  pairs.set(from, node);
  node.setPosition(from.x, from.y);
  node.setSize(from.width, from.height);
  const target = node as unknown as Record<string, unknown>;
  for (const key of copied) target[key] = from[key];
  for (const component of from._components) {
    const made = node.addComponent(component.constructor as new () => Component) as Component;
    pairs.set(component, made);
    made._copy(component);
  }
  // A picture may have given it a size that the original has left.
  node.setSize(from.width, from.height);
  for (const child of from.children) copyNode(child, pairs).parent = node;
  return node;
}
