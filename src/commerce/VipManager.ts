import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { VipPermission } from '../data/const/vip';
import { GlobalData } from '../data/player/GlobalData';

/** VIP and soul-ring levels, then the three ways of sponsoring, which have one level each. */
const ladders = [
  [1, NET_ATT.net_vip],
  [2, NET_ATT.attr_hunhuan_lv],
  [3, NET_ATT.attr_huangjin_vip],
  [4, NET_ATT.attr_zuanshi_vip],
  [5, NET_ATT.attr_wangzhe_vip],
] as const;
/** From it on levels are not for sale. */
const UNREACHED = 999;

const rows = () => ConfigManager.getAllData(DataFileName.VipData) ?? [];

/** The rights that come with what a player has paid. */
export class VipManager {
  static getVipDataByType(level: number, type: number) {
    return ConfigManager.getVipData(level, type);
  }

  static getVipMaxLv(type = 1): number {
    return Math.max(0, ...rows().flatMap((row) => (row.type === type ? row.lv : [])));
  }

  /** What the first of the player's levels says that has the right. */
  static checkPermission(right: VipPermission): unknown {
    for (const [type, attribute] of ladders) {
      const value = GlobalData.playerData.getNetNumber(attribute);
      const level = type > 2 ? Math.min(value, 1) : value;
      const granted = level > 0 && VipManager.getVipDataByType(level, type)?.[right];
      if (granted) return granted;
    }
    return null;
  }

  static getPermissionWithMinLv(right: VipPermission): string {
    const names = ladders.flatMap(([type]) => {
      const found = rows().filter((row) => row.type === type && row.lv < UNREACHED && row[right]);
      const lowest = Math.min(...found.map(({ lv }) => lv));
      return found.find(({ lv }) => lv === lowest)?.name ?? [];
    });
    return names.join('、') || '没有配置';
  }
}
