/*
 * Lists the guild summonses held in the player's data, and a press on a row opens that one through
 * showSummons. The window keeps no copy: two events make it read the list again. Clearing and
 * reminding are left to the shared summons functions.
 */
import { GameUtils } from '../data/GameUtils';
import { GlobalData } from '../data/player/GlobalData';
import type { GuildSummon } from '../data/player/records';
import { Label } from '../engine';
import { EventType } from '../kit/EventType';
import { BaseDialog } from '../ui/BaseDialog';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { clearSummonses, remindOfSummonses, showSummons } from './summons';

export class SummonsRow extends ListItem<GuildSummon> {
  readonly #ui = this.refs({ txtLabel: Label });

  override updateByDataSource(): void {
    this.#ui.txtLabel.string = GameUtils.getRealName(this.dataSource!.strValue);
  }

  onPress(): void {
    showSummons({ msg: this.dataSource!, flg: 1 });
  }
}

/** All who call at the moment. */
export class GuildGatherDlg extends BaseDialog {
  readonly #ui = this.refs({ list: List });

  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.EVENT_REFRESH_FAMILYZHAOJILIST, this.refresh);
    this.hear(EventType.GUILD_GATHER, this.refresh);
  }

  override refresh(): void {
    this.#ui.list.setData(GlobalData.playerData.family_zhaoji_msglist);
  }

  /**
   * Called however the list stands at closing; the decision whether to remind is not made in this
   * window.
   */
  override closed(): void {
    super.closed();
    remindOfSummonses();
  }

  /**
   * Leaves the rows alone: they change when refresh next reads the player's list.
   */
  onBtnClickClear(): void {
    clearSummonses();
  }
}
