import type { NET_ATT } from '../data/attr/NetAtt';
import { isValid, Life, type Node } from '../engine';
import type { Reply } from '../net/MessageProto';
import { EventCenter } from './EventCenter';
import { type EventKey, EventType, type Heard } from './EventType';

/**
 * Listens to the event hub for as long as a node lives, whether it is shown or not. Without a node, until
 * `removeAllEventListeners`.
 */
export class EventProxy {
  readonly #added: (readonly [key: EventKey, fn: Heard<any>])[] = [];

  private constructor(readonly node: Node | null) {}

  static create(node: Node | null): EventProxy {
    return new EventProxy(node);
  }

  /** The key is an event's name or a message id; a message id delivers (result code, reply, error record). */
  addEvent<Key extends EventKey>(key: Key, fn: Heard<Key>, target?: unknown): void {
    // A late callback may come when the node is gone: its end could no longer end the listener.
    if (this.node && !isValid(this.node)) return;
    const call: Heard<Key> = (...args) => {
      if (!(target instanceof Life) || isValid(target)) fn.apply(target, args);
    };
    this.#added.push([key, call]);
    EventCenter.instance.on(key, call, this.node ?? this);
  }

  /** A message that no handler of the client takes, on success only: a refusal has shown its text. */
  addReply<Id extends number>(id: Id, fn: (reply: Reply<Id>) => void, target?: unknown): void {
    this.addEvent(
      id as number,
      (code, reply) => {
        if (code === 0 && reply) fn.call(target, reply as Reply<Id>);
      },
      target,
    );
  }

  /** Calls when one of these attributes of the own character has changed. */
  addAttributes(ids: readonly NET_ATT[], fn: () => void, target?: unknown): void {
    this.addEvent(
      EventType.ATTR_CHANGE,
      (changes) => {
        if (ids.some((id) => changes.has(id))) fn.call(target);
      },
      target,
    );
  }

  removeAllEventListeners(): void {
    for (const [key, call] of this.#added.splice(0)) EventCenter.instance.off(key, call);
  }
}
