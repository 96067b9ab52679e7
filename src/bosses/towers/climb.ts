import { NET_ATT } from '../../data/attr/NetAtt';
import { ConfigManager } from '../../data/config/ConfigManager';
import { greenIf } from '../../data/const/colours';
import { DialogName } from '../../data/DialogName';
import { currentMapRow } from '../../data/mapRow';
import { GlobalData } from '../../data/player/GlobalData';
import type { Label } from '../../engine';
import { NetClient } from '../../net/NetClient';
import { MsgId } from '../../net/proto/MsgId';
import type { Int2IdMsg } from '../../net/proto/messages';

export const TOP = 100;
export const throwsToday = [
  NET_ATT.gemTowerMoneyCount,
  NET_ATT.gemTowerGoldCount,
  NET_ATT.gemTowerTodayMaxLevel,
] as const;

/** Throws that cost nothing and are left today. */
export function freeThrows(): number {
  const used = GlobalData.playerData.getNetNumber(NET_ATT.gemTowerMoneyCount);
  return Math.max(0, ConfigManager.getBaoShiShaiZiMaxFree() - used);
}
export function showFreeThrows(label: Label): void {
  const left = freeThrows();
  label.string = left;
  label.color = greenIf(left > 0);
}

/** Known only once the server has answered. */
let isOnHisFloor = false;
const isInside = () => {
  const map = currentMapRow();
  return map?.trackId === DialogName.BaoshitaTrack;
};

/**
 * A throw counts at once, but the player is taken to his new floor only when he asks for it. In between windows close,
 * lines break and people die: whoever has thrown still gets there.
 */
export const Climb = {
  /** Without a point the usual throw. */
  throwDie(point: number, thrown: (reply: Int2IdMsg) => void, refused: () => void): void {
    isOnHisFloor = false;
    NetClient.ask(MsgId.C2S_2194, { intValue: point ? 1 : 0, intValue2: point || -1 }, thrown, refused);
  },
  /** To the floor that the player has reached. Whoever has left the tower is not taken back. */
  goUp(): void {
    if (!isOnHisFloor && isInside()) NetClient.ask(MsgId.C2S_2192, null, Climb.stay);
  },
  stay(): void {
    isOnHisFloor = true;
  },
  forget(): void {
    isOnHisFloor = false;
  },
};
