import type { NET_ATT } from '../../data/attr/NetAtt';
import type { EventKey } from '../../kit/EventType';
import type { DotName } from './RedPointId';

/** When a dot is lit, and what can change that. */
export interface DotRule {
  /** Without it the dot is off. */
  readonly system?: string;
  /** Attributes of the player on which it hangs… */
  readonly attrs?: readonly NET_ATT[];
  /** …items, as the cost columns of tables name them: read once a login… */
  readonly materials?: () => Iterable<string | number>;
  /** …items of a kind… */
  readonly items?: (itemId: string) => boolean;
  /** …and events, or replies by their message id. */
  readonly events?: readonly EventKey[];
  readonly isOn: () => boolean;
  /** What the list of improvements offers while the dot is lit: a row of `TiShengData`. Several dots may share one. */
  readonly prompt?: string;
  /** Told after every check: for what else goes with the dot. */
  readonly tell?: (on: boolean) => void;
}

export interface Rule extends DotRule {
  /** Null for what is only watched. */
  readonly dot: DotName | null;
}

export const rules: Rule[] = [];

/**
 * Says when the dots of a feature are lit. From its `register.ts`:
 *
 *     redDots({
 *       wing: {
 *         system: 'so_chibang',
 *         materials: () => WingManager.materials(),
 *         events: [EventType.CHIBANG_LV_UP],
 *         isOn: () => WingManager.canRise(),
 *       },
 *     });
 */
export function redDots(byName: { readonly [Name in DotName]?: DotRule }): void {
  for (const [name, rule] of Object.entries(byName)) {
    const dot = name as DotName;
    if (rules.some((known) => known.dot === dot)) throw new Error(`the dot "${dot}" has a rule already`);
    rules.push({ ...rule, dot });
  }
}

/** The same without a dot: a prompt alone. */
export function watch(rule: DotRule): void {
  rules.push({ ...rule, dot: null });
}
