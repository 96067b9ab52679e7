/*
 * Keeps the rules of the ranks: what a rank gives, what the next one costs and whether it can be
 * had. The current rank is read from the player's data, and its own row holds the price of the
 * step to the next. The server's answer writes the new rank back and tells the views. The methods
 * reach each other through the constant's name instead of this, so they also work when taken out
 * of the object.
 */
import { NET_ATT } from '../../data/attr/NetAtt';
import { ConfigManager } from '../../data/config/ConfigManager';
import { DataFileName } from '../../data/config/DataFileName';
import type { RowOf } from '../../data/config/rows';
import { GlobalData } from '../../data/player/GlobalData';
import { ItemManager } from '../../items/ItemManager';
import { EventCenter } from '../../kit/EventCenter';
import { EventType } from '../../kit/EventType';
import type { IntIdMsg } from '../../net/proto/messages';
import type { Gives } from '../../ui/AttributeStep';

type Rank = RowOf<'FengHaoData'> | null;

/** Nobility: each rank has an emblem that others see over the head, and says what the next one takes. */
export const FengHaoManager = {
  get rank(): number {
    return GlobalData.playerData.getNetNumber(NET_ATT.net_fenghao_lv);
  },
  row: (rank: number): Rank => ConfigManager.getData(DataFileName.FengHaoData, String(rank)),
  gives: (rank: Rank): Gives => [rank?.magicAttr, rank?.magicAttrPars],
  // Pairs ids and counts by position. Ids a and b with the single count 3 give [a, 3] and [b, 0],
  // and no row gives an empty list.
  costs: (rank: Rank): string[][] => (rank?.itemIds ?? []).map((id, i) => [id, rank?.itemCounts?.[i] ?? '0']),

  /** The first material of which there is too little. */
  missing(): string | null {
    // Null also when the rank asks for no material.
    const costs = FengHaoManager.costs(FengHaoManager.row(FengHaoManager.rank));
    return costs.find(([id, count]) => !ItemManager.checkItemEnough(id!, Number(count)))?.[0] ?? null;
  },
  canRise(): boolean {
    const { rank, row, missing } = FengHaoManager;
    const { needLv, needMoney } = row(rank) ?? {};
    const { level, allMoney } = GlobalData.playerData;
    // The last rank has no row after it, so it can't rise however much the player owns. A
    // requirement that is absent counts as 0 and is met.
    return row(rank + 1) !== null && level >= (needLv ?? 0) && allMoney >= (needMoney ?? 0) && !missing();
  },
  materials: (): string[] =>
    (ConfigManager.getAllData(DataFileName.FengHaoData) ?? []).flatMap(({ itemIds }) => itemIds ?? []),

  risen({ intValue: rank }: IntIdMsg): void {
    // A rank of 0 or less changes nothing and emits nothing.
    if (rank <= 0) return;
    // The rank must be stored before the event goes out, because listeners draw from it. The
    // player's figure may not exist yet, and then only its update is skipped.
    GlobalData.setPlayerValue(NET_ATT.net_fenghao_lv, rank);
    GlobalData.player?.updateAttValue(NET_ATT.net_fenghao_lv);
    EventCenter.instance.emit(EventType.FENGHAO_UPGRADE);
  },
};
