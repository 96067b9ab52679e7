/*
 * Keeps a box on the screen in step with automatic walking and fighting. Events bring each new
 * state, and loading picks up one that is already under way. A separate function turns automatic
 * fighting on or off through the player control.
 */
import { AUTO_STATE } from '../data/const/combat';
import { DialogName } from '../data/DialogName';
import { GlobalData } from '../data/player/GlobalData';
import { Node } from '../engine';
import { EventType } from '../kit/EventType';
import { PlayerControl } from '../play/PlayerControl';
import { LayerManager } from '../ui/LayerManager';
import { MyComponent } from '../ui/MyComponent';

/** Tells that the character walks or fights by itself. */
export class AutoBox extends MyComponent {
  readonly #ui = this.refs({
    autoFightBox: Node,
    btn_set: Node,
    autoFightEffect: Node,
    autoMoveEffect: Node,
  });

  override onLoad(): void {
    super.onLoad();
    this.#ui.autoFightBox.active = false;
    this.hear(EventType.GUAJI_XUNLU, this.#show);
    const { isAutoFighting, isAutoMoving } = GlobalData.playerData;
    // Fighting goes first when both flags are set.
    if (isAutoFighting) this.#show(AUTO_STATE.autoFight);
    else if (isAutoMoving) this.#show(AUTO_STATE.autoMove);
  }

  #show(state: AUTO_STATE): void {
    const { autoFightBox, btn_set, autoFightEffect, autoMoveEffect } = this.#ui;
    const { autoMove, autoFight, autoMoveEnd, crossMove, collectEnd } = AUTO_STATE;
    const { playerData } = GlobalData;
    if (state === autoMove) playerData.isAutoMoving = true;
    // After a walk or a collection ends, the fight counts as resumed only if it is still on and no
    // further walk is needed.
    const goesOn = playerData.isAutoFighting && !PlayerControl.getInstance().needAutoMove;
    const fights = state === autoFight || ((state === autoMoveEnd || state === collectEnd) && goesOn);
    // A collection that ends without a fight to return to leaves the box as it was.
    if (state === collectEnd && !fights) return;
    autoFightBox.active = fights || state === autoMove || state === crossMove;
    // Here only the box is shown; the button and both effects keep their last state.
    if (state === crossMove) return;
    btn_set.active = autoFightEffect.active = fights;
    autoMoveEffect.active = state === autoMove;
  }

  onSettings(): void {
    LayerManager.instance.showOrHideDlg(DialogName.SettingsDlg, 0);
  }
}

/** Begins to fight by itself, or ends that and every walk. */
export function toggleAutoFight(): void {
  const control = PlayerControl.getInstance();
  if (GlobalData.playerData.isAutoFighting) control.stopMoveAndFight(false);
  else {
    // Any walk ends before the fight begins.
    control.stopAutoMove();
    control.startAutoFight(true);
  }
}
