import { MagicManager } from '../data/attr/MagicManager';
import type { RowOf } from '../data/config/rows';
import { Label } from '../engine';
import { ListItem } from '../ui/ListItem';

type Gives = Pick<RowOf<'FamilyUpLv'>, 'magicAttrs' | 'magicAttrsPars'>;

/** Names and values, for a list of `AttributeLine`s. */
export const attributesOf = (row: Gives | null) =>
  row ? MagicManager.getCompareMagicAttr(row.magicAttrs, row.magicAttrsPars) : [];

/** What a level of the guild or of one of its skills gives. */
export class AttributeLine extends ListItem<ReturnType<typeof attributesOf>[number]> {
  readonly #ui = this.refs({ txt_magic: Label, txt_par: Label });

  override updateByDataSource(): void {
    this.#ui.txt_magic.string = `${this.dataSource!.name}：`;
    this.#ui.txt_par.string = this.dataSource!.value;
  }
}
