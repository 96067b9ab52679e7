/*
 * Answers what the levels of the body's places are, which of them are open and for which a try can
 * be paid. Levels live in the player data and the costs in the config table, so nothing is cached
 * here. The result of a try enters through tried, which stores the level and then tells the
 * listeners whether it rose.
 */
import { ConfigManager } from '../../data/config/ConfigManager';
import { DataFileName } from '../../data/config/DataFileName';
import type { RowOf } from '../../data/config/rows';
import { ITEM_ID } from '../../data/const/items';
import { GlobalData } from '../../data/player/GlobalData';
import { ItemManager } from '../../items/ItemManager';
import { EventCenter } from '../../kit/EventCenter';
import { EventType } from '../../kit/EventType';
import { SvrTimeUtils } from '../../kit/SvrTimeUtils';
import type { Int2IdMsg } from '../../net/proto/messages';
import type { Gives } from '../../ui/AttributeStep';

type Level = RowOf<'YiJinFaSuiData'> | null;

const PLACES = 10;
/** They open later than the others, and are recommended later still. */
const LATE = [5, 10];
const [OPEN_DAY, READY_DAY] = [5, 8];
const STONE = ITEM_ID.HDSS_ID;

const levels = () => GlobalData.playerData.yiJinFaSuiList;

/** Body tempering: ten places of the body, each with levels of its own. A try costs the same whether it succeeds or not. */
export const YiJinFaSuiManager = {
  // A place without an entry is at level 0.
  levelOf: (place: number): number => levels().get(place) ?? 0,
  row: (place: number, level: number): Level => ConfigManager.getYiJinFaSuiData(place, level),
  gives: (row: Level): Gives => [row?.magic, row?.magicPars],
  isOpen: (place: number): boolean => !LATE.includes(place) || SvrTimeUtils.getOpenServerDay() >= OPEN_DAY,

  /** The places for which the player can pay a try. */
  ready(): ReadonlySet<number> {
    // Money is asked for when the row has costGold, otherwise stones; the item comes on top in
    // both cases. A row without costItem is never ready.
    const isPaid = ({ costGold, costShenShi, costItem }: NonNullable<Level>) => {
      const has = (id: string, count: number) => ItemManager.checkItemEnough(id, count);
      const price = costGold
        ? GlobalData.playerData.allMoney >= costGold
        : !!costShenShi && has(STONE, costShenShi);
      return price && !!costItem && has(costItem[0]!, Number(costItem[1]));
    };
    const { levelOf, row } = YiJinFaSuiManager;
    // On days 5 to 7 places 5 and 10 are open and can be chosen, but are not yet reported as
    // ready.
    const isLate = SvrTimeUtils.getOpenServerDay() >= READY_DAY;
    return new Set(
      Array.from({ length: PLACES }, (_, i) => i + 1).filter((place) => {
        const now = row(place, levelOf(place));
        // Without a row for the next level the place is at its top, whatever the bag holds.
        const isTop = !row(place, levelOf(place) + 1);
        return now && !isTop && (isLate || !LATE.includes(place)) && isPaid(now);
      }),
    );
  },
  materials: (): string[] => [
    STONE,
    ...(ConfigManager.getAllData(DataFileName.YiJinFaSuiData) ?? []).flatMap(
      ({ costItem }) => costItem?.[0] ?? [],
    ),
  ],

  tried({ intValue: place, intValue2: level }: Int2IdMsg): void {
    // Compared before the new level is stored, or the two would always be equal. A place at 3 that
    // is reported at 3 again gives 0, a failed try; reported at 4 it gives 1.
    const changed = YiJinFaSuiManager.levelOf(place) === level ? 0 : 1;
    levels().set(place, level);
    EventCenter.instance.emit(EventType.YJFS_LV_CHANGE, changed);
  },
};
