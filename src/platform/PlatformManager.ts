import { host } from '../engine';

/** Which publishing platform the client belongs to, and the account and the game server it plays with. */
export class PlatformManager {
  static pid = 'mmo';
  static accountId = '';
  static token = '';

  /** Address of the chosen game server. */
  static ip = '';
  static serverId = '';
  static serverIndex = 1;

  /** Script version of an installed app. */
  static version = '';

  /** Touch instead of mouse and keyboard. */
  static isMobileGame = false;
  /** The edition with its own layout. */
  static isTenvarGame = false;
  static isDebug = false;
  /** Shows every message that is sent or received in a host alert. */
  static isWtfTest = false;

  static isMiniGame(): boolean {
    return host.platform.miniGame !== '' || ['minitest', 'xmh5'].includes(PlatformManager.pid);
  }

  static isKavoRenGame(): boolean {
    return PlatformManager.isTenvarGame;
  }

  static isQQgame(): boolean {
    return PlatformManager.pid === 'vkr';
  }

  /** Developer mode. */
  static isLocal(): boolean {
    if (PlatformManager.isQQgame()) return false;
    return PlatformManager.isDebug || (!host.platform.native && host.platform.debug);
  }
}
