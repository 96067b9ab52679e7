import type { Point } from './affine';
import { report } from './errors';
import { addSchedule, dropSchedules, frame } from './frame';
import { Handler } from './handler';
import { Life } from './life';
import type { Node } from './node';
import { RefRecord, type RefSpec, type Refs } from './refs';

export type Type<T> = abstract new (...args: any[]) => T;
export type Made<T> = new () => T;

/** Far above the numbers that the game gives out itself, so that tags of both never meet. */
let lastUid = 500_000_000;
let home: Node | null = null;

/** A piece of behaviour or looks on a node. */
export abstract class Component extends Life {
  /** The name under which the game looks a class up by text; most need none. */
  static type = '';

  readonly node: Node;
  /** Above 0 and unique: the usual tag of an owner's tweens. */
  readonly uid = ++lastUid;

  /** @internal */ _loaded = false;
  /** @internal */ _started = false;
  /** @internal */ _refs: RefRecord[] | null = null;
  /** @internal The fields that the prefab set: a clone takes them over. */ _given: readonly string[] = [];
  #enabled = true;
  #running = false;

  constructor() {
    super();
    if (!home) throw new Error(`${new.target.name}: components are made by node.addComponent`);
    this.node = home;
  }

  /**
   * Once, inside the call that first makes the node active in the scene, parents first. Below a hidden parent it waits:
   * what others may call before it must not need it.
   */
  onLoad?(): void;
  /** With each change of `running`; the first time after every `onLoad` of the subtree. */
  onEnable?(): void;
  onDisable?(): void;
  /** Once, in the frame after that, before the first `update`. */
  start?(): void;
  /** In each frame while it runs; `dt` in seconds. Only those that have one are called: base classes have none. */
  update?(dt: number): void;
  /** Only after `onLoad`, at the end of the frame in which the node was destroyed. */
  onDestroy?(): void;
  /** Of ground that takes presses: a finger at this point means something there, not the button beside it. */
  isMeant?(uiPos: Point): boolean;

  /** Off: no frames, no drawing, no reaction. */
  get enabled(): boolean {
    return this.#enabled;
  }
  set enabled(on: boolean) {
    if (on === this.#enabled) return;
    this.#enabled = on;
    this._align();
    this.node._changedLook();
  }

  /** Loaded, enabled and on an active node of the running scene. */
  get running(): boolean {
    return this.#running;
  }

  /**
   * Calls every so many seconds, first after one interval. It stands still while this does not run, ends with it, and
   * takes the place of an earlier one of the same function.
   */
  schedule(fn: (dt: number) => void, seconds: number): void {
    if (this._valid) addSchedule(this, fn, seconds, true);
  }
  /** With 0 seconds in the next frame, when what is there now has its size. */
  scheduleOnce(fn: (dt: number) => void, seconds = 0): void {
    if (this._valid) addSchedule(this, fn, seconds, false);
  }
  unschedule(fn: (dt: number) => void): void {
    dropSchedules(this, fn);
  }

  getComponent<T>(type: Type<T> | string): T | null {
    return this.node.getComponent(type);
  }

  /**
   * The named parts below this node, typed: `#ui = this.refs({ txtName: Label })`.
   * The nearest node of that name; after a "/" direct children. Found at first use, at the latest just before `onLoad`,
   * and kept wherever they go then. One that is missing throws; `node.getChild` asks for what only some layouts have.
   */
  protected refs<S extends Record<string, RefSpec>>(spec: S): Refs<S> {
    const record = new RefRecord(this, spec);
    (this._refs ??= []).push(record);
    return record.view as Refs<S>;
  }

  override toString(): string {
    return `${this.constructor.name} on ${this.node}`;
  }

  /** What a clone of an engine component takes over besides what the prefab set. */
  /** @internal */ get _state(): readonly string[] {
    return [];
  }

  /** @internal */
  _copy(from: this): void {
    this._given = from._given;
    for (const key of fieldsOf(from)) {
      const value = (from as Record<string, unknown>)[key];
      (this as Record<string, unknown>)[key] = Array.isArray(value) ? value.slice() : value;
    }
    this.enabled = from.enabled;
  }

  /** @internal What pointed into the cloned tree points into the clone. */
  _relink(pairs: ReadonlyMap<Life, Life>): void {
    const fields = this as Record<string, unknown>;
    const into = (x: unknown) => (x instanceof Handler ? x._copy(pairs.get(x.target!) ?? x.target) : x);
    for (const key of fieldsOf(this)) {
      const value = fields[key];
      if (value instanceof Handler) fields[key] = into(value);
      else if (Array.isArray(value) && value[0] instanceof Handler) fields[key] = value.map(into);
    }
  }

  /** @internal */
  _load(): void {
    if (this._loaded || !this._valid) return;
    this._loaded = true;
    if (this.update) frame.updating.push(this);
    this._call('onLoad', () => {
      if (this._refs) for (const record of this._refs) record.resolve();
      this.onLoad?.();
    });
  }

  /** @internal Brings `onEnable` and `onDisable` in line with the state of node and component. */
  _align(): void {
    const on = this._loaded && this._valid && this.#enabled && this.node.activeInTree;
    if (on === this.#running) return;
    this.#running = on;
    if (on) {
      if (!this._started && this.start) frame.starting.push(this);
      if (this.onEnable) this._call('onEnable', this.onEnable);
    } else if (this.onDisable) this._call('onDisable', this.onDisable);
  }

  /** @internal The second step of destroying. */
  _bury(): void {
    if (this.#running) {
      this.#running = false;
      if (this.onDisable) this._call('onDisable', this.onDisable);
    }
    if (this._loaded && this.onDestroy) this._call('onDestroy', this.onDestroy);
  }

  /** @internal */
  _call(name: string, hook: () => void): void {
    try {
      hook.call(this);
    } catch (error) {
      report(error, () => `${name} of ${this}`);
    }
  }
}

/** By what the prefab has set, or by class: all rows of a list have the same. */
const fields = new WeakMap<object, readonly string[]>();

/** What a clone of it takes over. */
function fieldsOf(component: Component): readonly string[] {
  const { _given, _state } = component;
  const kind = _given.length ? _given : component.constructor;
  let keys = fields.get(kind);
  if (!keys) fields.set(kind, (keys = [...new Set([..._state, ..._given])]));
  return keys;
}

/** @internal Only the node calls this: it gives the new component its home before any field is set. */
export function createComponent<T>(type: Type<T>, node: Node): T {
  const before = home;
  home = node;
  try {
    return new (type as Made<T>)();
  } finally {
    home = before;
  }
}
