import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { GlobalData } from '../data/player/GlobalData';
import { ItemManager } from '../items/ItemManager';

/** Rebirth, a ladder of stars: each row says what it costs to reach it, and what its star gives. */
export class ZhuanShengManager {
  static get level(): number {
    return GlobalData.playerData.zsLevel;
  }
  static get star(): number {
    return GlobalData.playerData.getNetNumber(NET_ATT.zhuansheng_star);
  }
  static row(star = ZhuanShengManager.star) {
    return ConfigManager.getData(DataFileName.ZhuanShengData, String(star));
  }
  /** Null at the top. */
  static get next() {
    return ZhuanShengManager.row(ZhuanShengManager.star + 1);
  }

  static canRise(): boolean {
    const { next } = ZhuanShengManager;
    if (!next || GlobalData.playerData.level < (next.needLv ?? 0)) return false;
    return (next.needItem ?? []).every(([id, count]) => ItemManager.checkItemEnough(id!, Number(count)));
  }
  /** Everything that some star costs. */
  static materials(): string[] {
    const rows = ConfigManager.getAllData(DataFileName.ZhuanShengData) ?? [];
    return rows.flatMap(({ needItem }) => (needItem ?? []).map(([id]) => id!));
  }
}
