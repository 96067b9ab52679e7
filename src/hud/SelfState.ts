/*
 * Mirrors two pieces of player state: the attack mode and the shown buffs. Each has its own draw
 * method, which reads the current state afresh, so events need only say that something changed.
 */
import { DialogName } from '../data/DialogName';
import { GlobalData } from '../data/player/GlobalData';
import { textOf } from '../data/text/LanguageConst';
import { Label, Node } from '../engine';
import { EventType } from '../kit/EventType';
import { colourOfMode } from '../play/PKModeList';
import { BuffManager } from '../skills/BuffManager';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { MyComponent } from '../ui/MyComponent';

/** What lasts on the player, and whom he attacks. */
export class SelfState extends MyComponent {
  readonly #ui = this.refs({ listBuff: List, buffs: Node, 'pkmodel_btn/txt': Label, pkModeList: Node });

  override onLoad(): void {
    super.onLoad();
    this.#ui.pkModeList.active = false;
    this.hear(EventType.PKMODE_CHANGE, this.#drawMode);
    // Buffs of other actors raise this event too; only the player's own id leads to a redraw.
    this.hear(EventType.UPDATE_BUFF, (id) => {
      if (id === GlobalData.selfId) this.#drawBuffs();
    });
    // Events tell of later changes only, so what already holds is drawn here.
    this.#drawMode();
    this.#drawBuffs();
  }

  #drawMode(): void {
    const { attackMode } = GlobalData.playerData;
    const label = this.#ui['pkmodel_btn/txt'];
    // The mode is part of the text's key: mode 2 reads pc_pkname2.
    label.string = textOf(`pc_pkname${attackMode}`);
    label.color = colourOfMode(attackMode);
  }

  #drawBuffs(): void {
    const buffs = BuffManager.getShownBuffs(GlobalData.selfId);
    this.#ui.listBuff.setData(buffs);
    this.#ui.buffs.active = buffs.length > 0;
  }

  onBuffs(): void {
    LayerManager.instance.showOrHideDlg(DialogName.BuffDlg);
  }
  onMode(): void {
    const { pkModeList } = this.#ui;
    pkModeList.active = !pkModeList.active;
  }
}
