/*
 * Ties the start and end of the game's managers to events heard while the main scene lives. One
 * event runs the first wave, a second one the rest through #begin, and a third asks again after a
 * return. Once the second wave runs, the real-name check decides between a barring window and the
 * welcome, while a dead player gets the revival window on a separate path. When the scene is
 * destroyed, the managers are stopped.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { NodeActionConst } from '../data/const/milestones';
import { GlobalConfig } from '../data/player/GlobalConfig';
import { GlobalData } from '../data/player/GlobalData';
import { EventProxy } from '../kit/EventProxy';
import { EventType } from '../kit/EventType';
import { PlatformManager } from '../platform/PlatformManager';
import { barringWindow } from '../platform/realName';
import { showRevival } from '../play/MapManager.around';
import { LayerManager } from '../ui/LayerManager';
import { MyComponent } from '../ui/MyComponent';
import { PopManager } from '../ui/pop/PopManager';
import { askAgain, startFirst, startSecond, stopAll } from './managers';

/** Starts the managers of the game in two waves, and ends them with the main scene. */
export class MainManager extends MyComponent {
  override onLoad(): void {
    super.onLoad();
    PopManager.prepareTopPopup();
    const events = EventProxy.create(this.node);
    events.addEvent(EventType.INIT_MANAGER, startFirst);
    events.addEvent(EventType.CLIENT_INIT_OVER, this.#begin, this);
    events.addEvent(EventType.CAME_BACK, askAgain);
  }

  override onDestroy(): void {
    stopAll();
    // A map may have arrived after the player had left.
    GlobalConfig.IS_IN_GAME = false;
  }

  #begin(): void {
    startSecond();
    PlatformManager.checkRealName((isAdult) => {
      const barrier = barringWindow(isAdult);
      if (barrier) LayerManager.instance.showDlg(barrier);
      else welcome();
    });
    // This does not wait for the answer of the real-name check, whose callback may run before or
    // after it.
    const isDead = GlobalData.playerData.getNetBoolen(NET_ATT.net_dead);
    if (isDead) showRevival();
  }
}

function welcome(): void {
  LayerManager.instance.showWelcome();
  // The flag is cleared at once, so a second welcome reports only the entry and not the creation
  // of a role again.
  if (GlobalConfig.isFirstLogin) {
    GlobalConfig.isFirstLogin = false;
    PlatformManager.sendActionNode(NodeActionConst.CreateRole);
  }
  PlatformManager.sendActionNode(NodeActionConst.EnterGameSuc);
}
