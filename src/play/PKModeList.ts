/*
 * Lets the player choose an attack mode from those of the current map. Enabling the node fills the
 * list; a click on a row is checked locally and then sent to the server. The mode in the player's
 * data is not changed here: the list closes when the mode change is announced, or on a press
 * outside it.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { ATTACK_MODE, ATTACK_MODE_COLORE } from '../data/const/combat';
import { currentMapRow } from '../data/mapRow';
import { GlobalData } from '../data/player/GlobalData';
import { textOf } from '../data/text/LanguageConst';
import { containsScreen, defer, isValid, Label } from '../engine';
import { EventType } from '../kit/EventType';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { MyComponent } from '../ui/MyComponent';
import { MsgManager } from '../ui/messages/MsgManager';

/** Points of a row. */
const ROW = 32;

/** The colour in which the mode is written. */
export const colourOfMode = (mode: number): string =>
  ATTACK_MODE_COLORE[`COLOR${mode}`] ?? ATTACK_MODE_COLORE.COLOR999!;

/** An attack mode, and whom it allows to attack. */
export class PKModeListItem extends ListItem<number> {
  readonly #ui = this.refs({ txtMode: Label, txtName: Label });

  override updateByDataSource(): void {
    const mode = this.dataSource!;
    const { txtMode, txtName } = this.#ui;
    // The number is part of the text key: mode 2 reads pc_pkname2 and pc_pkdesc2.
    txtMode.string = textOf(`pc_pkname${mode}`);
    txtName.string = textOf(`pc_pkdesc${mode}`);
    txtMode.color = txtName.color = colourOfMode(mode);
  }
}

/** The attack modes that the map allows. Whoever shows its node opens it. */
export class PKModeList extends MyComponent {
  readonly #ui = this.refs({ listComp: List });

  override onLoad(): void {
    this.#ui.listComp.selectedCallBack = (_node, _index, previous, mode: number) => {
      // A refused choice puts the mark back on the row selected before.
      if (!this.#choose(mode)) this.#ui.listComp.selectedId = previous;
    };
    this.hear(EventType.PKMODE_CHANGE, () => this.#hide());
    this.hear(EventType.MOUSE_DOWN_GLOBAL, (_uiPos, screenPos) => {
      // A press inside must leave the node active, or the row could not be chosen.
      if (this.node.active && !containsScreen(this.node, screenPos)) this.#hide();
    });
  }

  onEnable(): void {
    defer(() => {
      // By the time this runs the node may be destroyed or hidden again.
      if (isValid(this) && this.node.active) this.#show();
    });
  }

  #hide(): void {
    this.node.active = false;
  }

  #show(): void {
    const { attackMode } = GlobalData.playerData;
    const modes = currentMapRow()?.pkmodes ?? [];
    const { listComp } = this.#ui;
    // Three modes make 96 points; without a map row the list is empty and has no height.
    listComp.node.height = ROW * modes.length;
    listComp.setData(modes, -1, true);
    // When the map does not list the current mode, the index is -1 and no row is marked.
    listComp.selectedId = modes.indexOf(attackMode);
  }

  /** False when the player may not. */
  #choose(mode: number): boolean {
    const { attackMode, level } = GlobalData.playerData;
    // Selecting the mode already in force, by click or by code, counts as done and sends nothing.
    if (mode === attackMode) return true;
    const hasGuild = GlobalData.playerData.getNetString(NET_ATT.net_guild_id) !== '';
    // The level must be above the limit: with a limit of 30, level 30 is refused and 31 passes. It
    // is checked before the guild, so only one message appears.
    if (level <= ConfigManager.getGlobalInt('pkLv')) MsgManager.showError('e_pk3');
    else if (mode === ATTACK_MODE.FAMLIY && !hasGuild) MsgManager.showError('e_pk2');
    else {
      NetClient.ask(
        MsgId.C2S_385,
        { intValue: mode },
        () => {},
        () => isValid(this) && this.#show(),
      );
      // True means only that the server was asked; its answer is still to come.
      return true;
    }
    return false;
  }
}
