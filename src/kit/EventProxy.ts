import { isValid, Life, type Listener, type Node } from '../engine';
import { EventCenter } from './EventCenter';

/**
 * Listens to the event hub for as long as a node lives, whether it is shown or not. Without a node, until
 * `removeAllEventListeners`.
 */
export class EventProxy {
  readonly #added: (readonly [key: string | number, fn: Listener])[] = [];

  private constructor(readonly node: Node | null) {}

  static create(node: Node | null): EventProxy {
    return new EventProxy(node);
  }

  /** The key is an event's name or a message id; a message id delivers (result code, reply, error record). */
  addEvent(key: string | number, fn: Listener, target?: unknown): void {
    // A late callback may come when the node is gone: its end could no longer end the listener.
    if (this.node && !isValid(this.node)) return;
    const call: Listener = (...args) => {
      if (!(target instanceof Life) || isValid(target)) fn.apply(target, args);
    };
    this.#added.push([key, call]);
    EventCenter.instance.on(key, call, this.node ?? this);
  }

  removeAllEventListeners(): void {
    for (const [key, call] of this.#added.splice(0)) EventCenter.instance.off(key, call);
  }
}
