/*
 * Draws one enemy of the list: a picture by kind, name, level and life. A new data source draws
 * the whole row, and later changes of life redraw just the bar and the percentage, from the data
 * kept at that time.
 */
import { NET_ATT } from '../../data/attr/NetAtt';
import type { NetData } from '../../data/attr/NetData';
import { ThingType } from '../../data/const/ThingConst';
import { GameUtils } from '../../data/GameUtils';
import { Label, ProgressBar, Sprite } from '../../engine';
import { EventType } from '../../kit/EventType';
import { ListItem } from '../../ui/ListItem';
import type { ThingBase } from '../../world/things/ThingBase';

/** An enemy in the list. */
export class TargetListItem extends ListItem<ThingBase> {
  /**
   * Set before #drawLife is called, which relies on it being there.
   */
  #data: NetData | null = null;
  readonly #ui = this.refs({
    imgHead: Sprite,
    txtName: Label,
    txtLv: Label,
    barHp: ProgressBar,
    txtHp: Label,
  });

  override onLoad(): void {
    this.hear(EventType.THING_HP_CHANGE, (id) => {
      // Every row hears the changes of all things, so each one picks out its own; a row without a
      // source ignores them.
      if (id === this.dataSource?.id) this.#drawLife();
    });
  }

  override updateByDataSource(): void {
    const data = this.dataSource!.getData();
    this.#data = data;
    const { imgHead, txtName, txtLv } = this.#ui;
    const isPlayer = this.dataSource!.type === ThingType.THING_USER;
    const name = data.getString(NET_ATT.net_name);
    imgHead.frame = isPlayer ? 'mainui/menu-role' : 'mainui/activity-boss';
    txtName.string = isPlayer ? GameUtils.getRealName(name) : name;
    txtLv.string = `Lv.${data.getNumber(NET_ATT.net_level)}`;
    this.#drawLife();
  }

  #drawLife(): void {
    const data = this.#data!;
    // Rounds up as the panel above does, so 1 of 300 life reads 1%, and a maximum of 0 gives no
    // division by zero.
    const share = data.getNumber(NET_ATT.net_hp) / (data.getNumber(NET_ATT.net_maxhp) || 1);
    this.#ui.txtHp.string = `${Math.ceil(100 * share)}%`;
    this.#ui.barHp.progress = share;
  }
}
