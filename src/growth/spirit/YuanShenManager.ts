/*
 * Answers what each level of the spirit gives and costs and whether the next can be reached, from
 * the config table and the player's data. It keeps no state of its own: the level is read from the
 * player's net attributes on every access. Views take rows, gains and costs from here, and `risen`
 * is where a new level is stored and announced, in that order, so that listeners already read the
 * new one.
 */
import { NET_ATT } from '../../data/attr/NetAtt';
import { ConfigManager } from '../../data/config/ConfigManager';
import { DataFileName } from '../../data/config/DataFileName';
import type { RowOf } from '../../data/config/rows';
import type { Pairs, Texts } from '../../data/config/rows/cells';
import { GlobalData } from '../../data/player/GlobalData';
import { ItemManager } from '../../items/ItemManager';
import { EventCenter } from '../../kit/EventCenter';
import { EventType } from '../../kit/EventType';
import { SvrTimeUtils } from '../../kit/SvrTimeUtils';
import type { Int2IdMsg } from '../../net/proto/messages';
import type { Gives } from '../../ui/AttributeStep';
import { SysOpenManager } from '../../ui/opening/SysOpenManager';

type Level = RowOf<'YuanShenData'> | null;
type Cost = readonly [id: string, count: number];

const columns = [
  ...Array.from({ length: 7 }, (_, i) => `mainAttr_${i}` as const),
  ...Array.from({ length: 3 }, (_, i) => `otherAttr_${i}` as const),
];

/** A pair, or pairs. */
function costsOf(cell: Texts | Pairs | undefined): Cost[] {
  // Flattening makes one pair and a list of pairs look alike: `['a', '2']` gives `[['a', 2]]`, and
  // `[['a', '2'], ['b', '3']]` gives two costs. Even places are ids, odd ones their counts; an
  // absent cell costs nothing.
  const flat = (cell ?? []).flat();
  return flat.flatMap((id, i) => (i % 2 ? [] : [[id, Number(flat[i + 1])] as const]));
}

/** The primordial spirit: each level is a piece of equipment, made of the one before and of materials. */
export const YuanShenManager = {
  get level(): number {
    return GlobalData.playerData.getNetNumber(NET_ATT.net_yuanshen_lv);
  },
  row: (level: number): Level => ConfigManager.getData(DataFileName.YuanShenData, String(level)),
  rows: (): readonly NonNullable<Level>[] => ConfigManager.getAllData(DataFileName.YuanShenData) ?? [],
  /** What its equipment gives. */
  gives(level: Level): Gives {
    const equipment = level && ItemManager.getEquipConfigById(level.equip);
    // Columns without a value are left out before both lists are built, so names and parameters
    // keep matching by index. Without a level both lists are empty.
    const given = columns.filter((column) => equipment?.[column]);
    return [
      given.map((column) => equipment![column]!),
      given.map((column) => (equipment![`${column}Pars`] ?? []).join()),
    ];
  },
  costs: (level: Level): Cost[] => [...costsOf(level?.singleItem1), ...costsOf(level?.singleItem2)],

  canRise(): boolean {
    const next = YuanShenManager.row(YuanShenManager.level + 1);
    // No next row means that the last level is reached. A limit missing from the row counts as 0
    // and holds nobody back.
    if (!next || GlobalData.playerData.zsLevel < (next.needZsLevel ?? 0)) return false;
    if (SvrTimeUtils.getOpenServerDay() < (next.openDays ?? 0)) return false;
    return YuanShenManager.costs(next).every(([id, count]) => ItemManager.checkItemEnough(id, count));
  },
  materials: (): string[] =>
    YuanShenManager.rows().flatMap((level) => YuanShenManager.costs(level).map(([id]) => id)),

  risen({ intValue: level }: Int2IdMsg): void {
    // Must be read before the new level is stored, because the getter would then return the new
    // one.
    const { level: oldlv } = YuanShenManager;
    GlobalData.setPlayerValue(NET_ATT.net_yuanshen_lv, level);
    SysOpenManager.instance.triggerByYsLevel();
    EventCenter.instance.emit(EventType.YUANSHEN_UPGRADE, { oldlv, oldexp: 0 });
  },
};
