/*
 * Holds what the windows and the tracker of the vault share: the floors from the config table, the
 * player's progress and the price of entry. Progress is a single number, the count of cleared
 * floors, so the next floor is always floorAt(cleared() + 1), and null there means that none is
 * left. The row for prizes is here as well.
 */
import { NET_ATT } from '../../data/attr/NetAtt';
import { ConfigManager } from '../../data/config/ConfigManager';
import { DataFileName } from '../../data/config/DataFileName';
import type { RowOf } from '../../data/config/rows';
import { GlobalData } from '../../data/player/GlobalData';
import { Node } from '../../engine';
import { ItemManager } from '../../items/ItemManager';
import type { Int2StrMsg } from '../../net/proto/messages';
import { ItemCell } from '../../ui/ItemCell';
import { ListItem } from '../../ui/ListItem';

/**
 * Used for counting what is left; whether a given floor exists is answered by floorAt.
 */
export const FLOORS = 18;

export type Floor = RowOf<'TianGuanData'>;
/**
 * The table is keyed by text, hence the conversion. Callers rely on null for a floor beyond the
 * last.
 */
export const floorAt = (index: number): Floor | null =>
  ConfigManager.getData(DataFileName.TianGuanData, String(index));

/** How many floors of the vault the player has cleared today. */
export const cleared = (): number => GlobalData.playerData.getNetNumber(NET_ATT.attr_tower_floor);

/** What opens a floor, as players read it. */
export function keyOf({ consumeItems }: Floor): { id: string; count: number; text: string } {
  // The pair holds texts, an id and a count, and a missing count means one. With '3' the result
  // has count 3 for comparing and a text ending in "*3" for display.
  const [id = '', count = '1'] = consumeItems ?? [];
  return { id, count: Number(count), text: `${ItemManager.getItemName(id)}*${count}` };
}

/** One of the day's great prizes. */
export class PrizeRow extends ListItem<Int2StrMsg> {
  readonly #ui = this.refs({ cell: ItemCell, won: Node });

  override updateByDataSource(): void {
    // The third value is a flag, not an amount: 1 means won, which greys the cell and shows the
    // mark.
    const { strValue: id, intValue: count, intValue2: isWon } = this.dataSource!;
    const { cell, won } = this.#ui;
    cell.init({ id, count, isBinded: 0 });
    cell.setGrey(isWon === 1);
    won.active = isWon === 1;
  }
}
