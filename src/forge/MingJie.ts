/*
 * Holds the rules for rising by a star and for the daily exchange, without state of its own: star,
 * experience and the count of exchanges live in the player data, and the costs in the config.
 * Questions are answered afresh from both at each call. The two functions that take a message
 * store its number first and emit the event after that, so whoever listens already reads the new
 * value.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { RowOf } from '../data/config/rows';
import { GlobalData } from '../data/player/GlobalData';
import { ItemManager } from '../items/ItemManager';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';

type Star = RowOf<'LunHuiLvData'>;

/** The stars of the underworld: each costs experience, which is exchanged day by day, and an item. */
export const MingJie = {
  get star(): number {
    return GlobalData.playerData.mingJieStar;
  },
  row: (star: number): Star | null => ConfigManager.getLunHuiLvUpByStar(star),

  canRise(): boolean {
    const { star, row } = MingJie;
    const now = row(star);
    // A missing row for the next star means that the highest one is reached.
    if (!now || !row(star + 1)) return false;
    const [id, count] = now.needItem ?? [];
    // A row that names no item asks for experience alone.
    const hasItem = !id || ItemManager.checkItemEnough(id, Number(count));
    return hasItem && GlobalData.playerData.mingJieExp >= Number(now.costmjexp);
  },
  // Rows without an item add nothing; an item needed for several stars appears once for each of
  // them.
  materials: (): string[] =>
    (ConfigManager.getAllData(DataFileName.LunHuiLvData) ?? []).flatMap(
      ({ needItem }) => needItem?.[0] ?? [],
    ),

  get exchangesLeft(): number {
    return ConfigManager.getGlobalInt('mingJieXiuWeiExchangeCount') - GlobalData.playerData.mingJieCount;
  },

  risen({ intValue }: { readonly intValue: number }): void {
    GlobalData.playerData.mingJieStar = intValue;
    EventCenter.instance.emit(EventType.MING_JIE_STAR_CHANGE);
  },
  exchanged({ intValue }: { readonly intValue: number }): void {
    // The number is the count already used, not the rest; exchangesLeft subtracts it from the
    // limit.
    GlobalData.playerData.mingJieCount = intValue;
    EventCenter.instance.emit(EventType.MING_JIE_DUICOUNT_CHANGE);
  },
};
