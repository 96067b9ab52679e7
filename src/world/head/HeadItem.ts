/*
 * Writes the name of the actor's record on one label, in the record's own colour or else the
 * default one.
 */
import { NET_ATT } from '../../data/attr/NetAtt';
import { COLOR_CONST } from '../../data/const/colours';
import { Label } from '../../engine';
import { HeadBase } from './HeadBase';

/** Over drops, and over pets that pick them up. */
export class HeadItem extends HeadBase {
  static override type = 'HeadItem';
  readonly #ui = this.refs({ txtName: Label });

  override updateByDataSource(): void {
    this.updateName();
  }

  updateName(): void {
    // A count of 0 or 1 is left out: 3 of "Ore" read "Ore(3)", a single one reads "Ore".
    const count = this.data!.getNumber(NET_ATT.net_show_count);
    const name = this.data!.getString(NET_ATT.net_name);
    this.#ui.txtName.string = count > 1 ? `${name}(${count})` : name;
    this.#ui.txtName.color = this.data!.getString(NET_ATT.net_name_color) || COLOR_CONST.DEFAULT1;
  }

  override updateAttValue(id: number): void {
    if (this.data && id === NET_ATT.net_name) this.updateName();
  }
}
