import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import type { RowOf } from '../data/config/rows';
import { GlobalData } from '../data/player/GlobalData';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import type { IntStrMsg } from '../net/proto/messages';

export const STARS = 10;

/** The stars of the constellations, numbered from 1. Each begins when the one before it is complete. */
export const Constellations = {
  get types(): readonly number[] {
    return ConfigManager.getXingXiuType().map((_, i) => i + 1);
  },
  placesOf: (type: number): RowOf<'GameXingXiuPlaceOpenData'>[] =>
    ConfigManager.getXingXiuType()[type - 1] ?? [],
  starOf: (type: number): number => GlobalData.playerData.starsOf(type),
  isOpen(type: number): boolean {
    const before = Constellations.placesOf(type)[0]?.lasttype ?? -1;
    return before < 1 || Constellations.starOf(before) >= STARS;
  },
  /** What it gives at a star, and what the next one costs. */
  row: (type: number, star: number): RowOf<'XingXiuLvData'> | null =>
    ConfigManager.getXingXiuLvDataByTypeLv(100 * type + star)[0] ?? null,

  get points(): number {
    return GlobalData.playerData.getNetNumber(NET_ATT.xingneng_num);
  },
  canRise(type: number): boolean {
    const { isOpen, starOf, row, points } = Constellations;
    const star = starOf(type);
    const now = row(type, star);
    return isOpen(type) && star < STARS && !!now && points >= Number(now.starValue);
  },

  risen(reply: IntStrMsg): void {
    GlobalData.playerData.xingxiuData.set(reply.strValue, reply);
    EventCenter.instance.emit(EventType.XING_XIU_LV_CHANGE, reply);
  },
  constant: (key: string): string => ConfigManager.getXingXiuConstByKey(key)[0] ?? '',
};
