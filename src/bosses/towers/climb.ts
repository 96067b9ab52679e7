import { NET_ATT } from '../../data/attr/NetAtt';
import { ConfigManager } from '../../data/config/ConfigManager';
import { COLOR_CONST } from '../../data/const/colours';
import { GlobalData } from '../../data/player/GlobalData';
import type { Label } from '../../engine';
import { NetClient } from '../../net/NetClient';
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
  label.color = left ? COLOR_CONST.GREEN : COLOR_CONST.RED;
}

/** A throw counts at once, but the player is taken to his new floor only when he asks for it. */
let isOwed = false;

/**
 * Of throws and the way up. Windows may be closed and lines may break in between: whoever has thrown still gets to his
 * floor.
 */
export const Climb = {
  /** Without a point the usual throw. */
  throwDie(point: number, thrown: (reply: Int2IdMsg) => void, refused: () => void): void {
    isOwed = true;
    const values = { intValue: point ? 1 : 0, intValue2: point || -1 };
    NetClient.ask(2194, values, thrown, () => {
      isOwed = false;
      refused();
    });
  },
  /** To the floor of the last throw, unless the player is there already. */
  goUp(): void {
    if (isOwed) NetClient.ask(2192, null, Climb.forget, Climb.forget);
  },
  /** The next visit begins on the floor that he has reached. */
  forget(): void {
    isOwed = false;
  },
};
