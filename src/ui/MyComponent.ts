import type { NET_ATT } from '../data/attr/NetAtt';
import { type Button, Component, isValid } from '../engine';
import { EventProxy } from '../kit/EventProxy';
import type { EventKey, Heard } from '../kit/EventType';
import type { Reply, RequestValues } from '../net/MessageProto';
import { NetClient } from '../net/NetClient';

/** A component that shows a record: a cell, a list's row, a panel. */
export abstract class MyComponent<Data = any> extends Component {
  /** Draws anew also for the record that it already holds. */
  isForcedRefresh = false;
  /** @internal */ _dataSource: Data | null | undefined = null;

  /** Another record, unless it is null, is drawn at once; one that was changed in place is not. */
  get dataSource(): Data | null {
    return this._dataSource ?? null;
  }
  set dataSource(data: Data | null | undefined) {
    const next = data ?? null;
    if (next === this._dataSource && !this.isForcedRefresh) return;
    this._dataSource = next;
    if (next !== null) this.updateByDataSource();
  }

  /** Hears an event for as long as this part lives. */
  protected hear<Key extends EventKey>(key: Key, fn: Heard<Key>): void {
    EventProxy.create(this.node).addEvent(key, fn, this);
  }

  /** Hears a message for which nobody here has asked, or several have; on success only, as `ask` does. */
  protected hearReply<Id extends number>(id: Id, fn: (reply: Reply<Id>) => void): void {
    EventProxy.create(this.node).addReply(id, fn, this);
  }

  /** Calls when one of these attributes of the own character has changed. */
  protected watch(ids: readonly NET_ATT[], fn: () => void): void {
    EventProxy.create(this.node).addAttributes(ids, fn, this);
  }

  /**
   * Asks the server. `then` comes only on success and while this part lives; a refusal has shown its text. The buttons take
   * no other click before the answer.
   */
  protected ask<Id extends number>(
    id: Id,
    values: RequestValues<Id> | null,
    then: (reply: Reply<Id>) => void,
    ...buttons: readonly Button[]
  ): void {
    const answered = (reply: Reply<Id>) => {
      if (isValid(this)) then.call(this, reply);
    };
    const reads = then.length > 0;
    NetClient.ask(id, values, reads ? answered : () => answered(null as never), ...buttons);
  }

  /** Draws `dataSource`. May come before `onLoad`. */
  updateByDataSource(): void {}
  onLoad(): void {}
  onDestroy(): void {}
}
