/*
 * Lists the bosses of the map the player is on and leads him to the one he picks. Each refresh
 * sends the current map id, and the reply passes through lairsOf to become rows. Choosing a row
 * hands its id to seek.
 */
import { GlobalData } from '../../data/player/GlobalData';
import { TimeDisplay } from '../../kit/TimeDisplay';
import { MsgId } from '../../net/proto/MsgId';
import { BaseDialog } from '../../ui/BaseDialog';
import { List } from '../../ui/List';
import { askList } from '../lists/askList';
import { LevelLairRow } from '../lists/BossMapsView';
import { lairsOf, seek } from '../lists/lairs';

/**
 * Differs from its parent only in the format of the time.
 */
export class TrigramBossRow extends LevelLairRow {
  protected override get display(): string {
    return TimeDisplay.DISPLAY_D_OR_H;
  }
}

/** The bosses of the player's floor, and the way to them. */
export class BaguaBossInfoDlg extends BaseDialog {
  /**
   * The list is asked for by map id, so it would be out of date on another map.
   */
  override mapChange2Close = true;
  readonly #ui = this.refs({ list: List });

  override onLoad(): void {
    super.onLoad();
    this.#ui.list.selectedCallBack = (_node, _index, _previous, lair) => {
      // A call without a lair seeks nothing and leaves the selection alone.
      if (!lair) return;
      seek(lair.id);
      // The same one can be chosen again.
      this.#ui.list.selectedId = -1;
    };
  }

  override refresh(): void {
    askList(this, MsgId.C2S_2076, { strValue: GlobalData.playerData.curMapId }, (list) =>
      this.#ui.list.setData(lairsOf(list)),
    );
  }
}
