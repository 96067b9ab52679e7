import { MagicManager } from '../data/attr/MagicManager';
import type { Texts } from '../data/config/rows/cells';
import { COLOR_CONST } from '../data/const/colours';
import { Label, Node } from '../engine';
import { ListItem } from './ListItem';

/** What a step gives: attributes and their values. */
export type Gives = readonly [keys: Texts | undefined, values: Texts | undefined];
/** At the top there is no next value. */
export type StepRow = readonly [name: string, now: string, next?: string, color?: string | null];

/** What a step brings beside what there is, for a `Steps`; `next` is null at the top. */
export function stepsOf(now: Gives, next: Gives | null): StepRow[] {
  const given = (gives: Gives) => MagicManager.getCompareMagicAttr(...gives);
  if (!next) return given(now).map(({ name, value, sysColor }) => [name, value, '', sysColor]);
  const before = new Map(given(now).map(({ name, value }) => [name, value]));
  return given(next).map(({ name, value, sysColor }) => [name, before.get(name) ?? '0', value, sysColor]);
}

/** Of a `NowNext`: name, present and next value. */
export class AttributeStep extends ListItem<StepRow> {
  readonly #ui = this.refs({ txtName: Label, txtNow: Label, txtNext: Label, arrow: Node });

  override updateByDataSource(): void {
    const { txtName, txtNow, txtNext, arrow } = this.#ui;
    const [name, now, next = '', color] = this.dataSource!;
    txtName.string = name;
    txtName.color = color || COLOR_CONST.DEFAULT2;
    txtNow.string = now;
    // What stays as it is does not grow.
    const grows = next !== '' && next !== now;
    txtNext.string = grows ? next : '';
    arrow.active = grows;
  }
}
