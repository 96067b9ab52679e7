import { MagicManager } from '../data/attr/MagicManager';
import type { Texts } from '../data/config/rows/cells';
import { Label } from '../engine';
import { ListItem } from '../ui/ListItem';

interface Step {
  readonly name: string;
  readonly now: string;
  readonly next: string;
}
interface Gives {
  readonly maigicAttr: Texts;
  readonly maigicAttrPars: Texts;
}

/** What a step of a ladder changes, for a list of `AttributeStep`. */
export function attributeSteps(now: Gives | null, next: Gives | null): Step[] {
  const before = new Map(given(now).map(({ name, value }) => [name, value]));
  return given(next).map(({ name, value }) => ({ name, now: before.get(name) ?? '0', next: value }));
}

const given = (row: Gives | null) =>
  MagicManager.getCompareMagicAttr(row?.maigicAttr, row?.maigicAttrPars);

/** The row of such a list, on the theme's `NowNext`. */
export class AttributeStep extends ListItem<Step> {
  readonly #ui = this.refs({ txtName: Label, txtNow: Label, txtNext: Label });

  override updateByDataSource(): void {
    const { name, now, next } = this.dataSource!;
    this.#ui.txtName.string = `${name}：`;
    this.#ui.txtNow.string = now;
    this.#ui.txtNext.string = next;
  }
}
