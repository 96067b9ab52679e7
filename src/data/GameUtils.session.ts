/** Leaving the game and coming back. */
import { host, loadScene, preloadScene } from '../engine';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { MyLog } from '../kit/MyLog';
import { rooms } from '../kit/rooms';
import { PlatformManager } from '../platform/PlatformManager';
import { SceneName } from './const/scenes';
import { GlobalConfig } from './player/GlobalConfig';

/** Back to the login. A browser page loads anew, when asked to. */
export function gameRelogin(reload = true): void {
  const { miniGame, native } = host.platform;
  if (miniGame) enterScene(SceneName.zoneServer);
  else if (!native) reload && host.reload();
  else if (PlatformManager.isLocal()) enterScene('loginTest');
  else rooms.platform.logout();
}

/** `failed` is called when the scene cannot be had: the old one goes on. Without it the player starts anew. */
export function enterScene(name: string, failed = startAnew): void {
  GlobalConfig.IS_IN_GAME = false;
  preloadScene(name, (error) => {
    if (!error) {
      loadScene(name);
      return;
    }
    MyLog.error(`scene ${name} cannot be loaded`, error);
    failed();
  });
}

/** When not even the first scenes can be had. */
export function startAnew(): void {
  host.alert('加载失败，请检查网络后重试');
  host.reload();
}

export function doEnterBackground(inBackground: boolean): void {
  GlobalConfig.isInBackground = inBackground;
  GlobalConfig[inBackground ? 'enterBGTimestamp' : 'enterFGTimestamp'] = Date.now();
  EventCenter.instance.emit(EventType.GAME_ENTER_BG_CHANGE, inBackground);
}
