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

  /** Base address of the content server, ending in "subres/". */
  static cdnUrl = 'sandbox/subres/';
  /** Version of the game's data; empty: the content server tells it. */
  static bunderVer = '';

  /** "0" for a plain page, above 0 for the portal's own program. */
  static client = '0';
  /** What the portal grants, as words in a text. */
  static extra2 = '';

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

  static getCdnUrl(): string {
    return PlatformManager.cdnUrl;
  }

  /** Developer mode. */
  static isLocal(): boolean {
    if (PlatformManager.isQQgame()) return false;
    return PlatformManager.isDebug || (!host.platform.native && host.platform.debug);
  }
}
