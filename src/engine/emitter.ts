import { report } from './errors';
import { Life } from './life';

export type Listener = (...args: any[]) => void;

interface Entry {
  readonly fn: Listener;
  readonly target: unknown;
  once: boolean;
  /** Runs on the way down to the target of a pointer event. */
  readonly capture: boolean;
  live: boolean;
}

/**
 * The one way to listen: nodes, screen, input and the event hub are emitters.
 * Listeners run at once, in order of subscription, and may change the list while it runs: a removed one is not called
 * any more, a new one waits for the next time. One whose `target` is a node or a component ends with it. Keys compare as
 * texts: 15 is "15".
 */
export class Emitter extends Life {
  #lists: Map<string, Entry[]> | null = null;

  /** With `capture` it hears a pointer event on its way down, before what lies inside the node does. */
  on(type: string | number, fn: Listener, target?: unknown, capture = false): void {
    this.#add(type, fn, target, false, capture);
  }

  once(type: string | number, fn: Listener, target?: unknown): void {
    this.#add(type, fn, target, true, false);
  }

  off(type: string | number, fn?: Listener, target?: unknown): void {
    this.#drop(String(type), (e) => (!fn || e.fn === fn) && (target === undefined || e.target === target));
  }

  targetOff(target: unknown): void {
    // An ended node keeps its "destroyed" listeners, also those of its own components.
    if (!this.#lists || !this._valid) return;
    for (const type of [...this.#lists.keys()]) this.#drop(type, (e) => e.target === target);
  }

  emit(type: string | number, ...args: any[]): void {
    const list = this.#lists?.get(String(type));
    if (list) this.#run(String(type), list, args, null);
  }

  hears(type: string | number): boolean {
    return this.#lists?.has(String(type)) ?? false;
  }

  get listenerCount(): number {
    let count = 0;
    if (this.#lists) for (const list of this.#lists.values()) count += list.length;
    return count;
  }

  /** @internal One leg of a pointer event's road. */
  _emitPhase(type: string, capture: boolean, event: unknown): void {
    const list = this.#lists?.get(type);
    if (list) this.#run(type, list, [event], capture);
  }

  /** Ends all listeners but those of one last event. */
  override _end(last?: string): void {
    super._end();
    if (!this.#lists) return;
    for (const [type, list] of this.#lists) {
      if (type === last) continue;
      for (const entry of list) this.#part(entry);
      this.#lists.delete(type);
    }
  }

  #add(type: string | number, fn: Listener, target: unknown, once: boolean, capture: boolean): void {
    if (!this._valid || (target instanceof Life && !target._valid)) return;
    const key = String(type);
    this.#lists ??= new Map();
    const list = this.#lists.get(key);
    const same = list?.find((e) => e.fn === fn && e.target === target && e.capture === capture);
    if (same) {
      same.once &&= once;
      return;
    }
    const entry = { fn, target, once, capture, live: true };
    // A new array on every change: a running emit keeps walking the old one.
    this.#lists.set(key, list ? [...list, entry] : [entry]);
    if (target instanceof Life && target !== this) {
      target._heard ??= new Map();
      target._heard.set(this, (target._heard.get(this) ?? 0) + 1);
    }
  }

  #drop(type: string, test: (e: Entry) => boolean): void {
    const list = this.#lists?.get(type);
    if (!list) return;
    const left: Entry[] = [];
    for (const entry of list) {
      if (test(entry)) this.#part(entry);
      else left.push(entry);
    }
    if (left.length) this.#lists!.set(type, left);
    else this.#lists!.delete(type);
  }

  /** Ends a listener. What it was bound to must not keep this emitter in memory. */
  #part(entry: Entry): void {
    entry.live = false;
    const heard = entry.target instanceof Life ? entry.target._heard : null;
    if (!heard) return;
    const left = (heard.get(this) ?? 0) - 1;
    if (left > 0) heard.set(this, left);
    else heard.delete(this);
  }

  #run(type: string, list: Entry[], args: any[], capture: boolean | null): void {
    for (const entry of list) {
      if (!entry.live || (capture !== null && entry.capture !== capture)) continue;
      if (entry.once) this.#drop(type, (e) => e === entry);
      try {
        entry.fn.apply(entry.target, args);
      } catch (error) {
        report(error, () => `listener of "${type}"${nameOf(entry.target)}`);
      }
    }
  }
}

function nameOf(target: unknown): string {
  if (!target || typeof target !== 'object') return '';
  return ` in ${target instanceof Life ? target : target.constructor.name}`;
}
