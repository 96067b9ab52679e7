import { TimeManager } from '../../kit/TimeManager';
import type { Actor } from '../attr/Actor';
import type { AttValue } from '../attr/NetData';
import { PlayerData } from './PlayerData';

/** The player of this session. */
export class GlobalData {
  /** Empty until a login fills it: before that `selfId` is empty too. */
  static playerData = new PlayerData();
  /** The own actor, while there is one on the map. */
  static player: Actor | null = null;

  // Materials of petrified and paralysed actors and of the thing under the pointer, once they are loaded
  static maBiSpriteMaterial: string | null = null;
  static shiHuaSpriteMaterial: string | null = null;
  static SpriteHighLight: string | null = null;

  /** At every successful login check: nothing of the character before stays. */
  static startLogin(): void {
    TimeManager.clearTimer(GlobalData.playerData.schedul_handle);
    GlobalData.playerData = new PlayerData();
    GlobalData.player = null;
  }

  static get selfId(): string {
    return GlobalData.playerData.id;
  }

  static get selfName(): string {
    return GlobalData.playerData.realName;
  }

  static getPlayerValue<Id extends number>(id: Id): AttValue<Id> | null {
    return GlobalData.playerData.netData.getValue(id);
  }

  /** Tells nobody: whoever calls refreshes what it shows. */
  static setPlayerValue<Id extends number>(id: Id, value: NoInfer<AttValue<Id>>): void {
    GlobalData.playerData.netData.setValue(id, value);
  }
}
