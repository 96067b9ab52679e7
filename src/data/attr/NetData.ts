import type { Point } from '../../engine';
import type { NET_ATT } from './NetAtt';
import type { TextAtt } from './NetAttConst';

type Ids<Name extends keyof typeof NET_ATT> = (typeof NET_ATT)[Name];
/** Texts that the client writes itself; the others are those that the server sends as texts. */
type OwnTextAtt = Ids<'net_title' | 'net_owner_id' | 'net_img_name' | 'net_name_color' | 'pid'>;
type FlagAtt = Ids<'net_dead' | 'net_hide' | 'net_not_selected' | 'net_show_name' | 'net_can_relive'>;

/** What an attribute holds; for an id that is only known at run time, any of the forms. */
export type AttValue<Id extends number = number> = number extends Id
  ? number | string | boolean | Point
  : Id extends TextAtt | OwnTextAtt
    ? string
    : Id extends FlagAtt
      ? boolean | number
      : Id extends Ids<'net_special_value'>
        ? Point
        : number;

/**
 * The attributes of one actor, by `NET_ATT` id. Setting one tells nobody: whoever changes what is shown
 * informs the actor or raises the event.
 */
export class NetData {
  readonly #values = new Map<number, AttValue>();

  [Symbol.iterator](): Iterator<[id: number, value: AttValue]> {
    return this.#values.entries();
  }

  setValue<Id extends number>(id: Id, value: NoInfer<AttValue<Id>>): void {
    this.#values.set(id, value);
  }

  /** As it was stored; the fallback when the actor has no such value. */
  getValue<Id extends number>(id: Id): AttValue<Id> | null;
  getValue<Id extends number, Fallback>(id: Id, fallback: Fallback): AttValue<Id> | Fallback;
  getValue(id: number, fallback: unknown = null): unknown {
    return this.#values.get(id) ?? fallback;
  }

  /** 0 when there is no value, or a text that spells no number. */
  getNumber(id: number): number {
    return Number(this.#values.get(id)) || 0;
  }

  /** Empty when there is no value. */
  getString(id: number): string {
    return String(this.#values.get(id) ?? '');
  }

  getBoolen(id: number): boolean {
    return Boolean(this.#values.get(id));
  }
}
