/** Levels that belong to the places of a container, whatever is worn there. */
import { GlobalData } from '../data/player/GlobalData';
import { create } from '../net/message';
import { IdxIntListMsg } from '../net/proto/messages';

/** Of the player's record, which tooltips read as well. */
export type LevelList = 'strenList' | 'cuilianList' | 'juexingList' | 'jinglianList';

/** The record's own list of a container: whoever has never raised anything there gets it now. */
export function levelsOf(list: LevelList, container: number): number[] {
  const lists = GlobalData.playerData[list];
  let entry = lists.find(({ weidu }) => weidu === container);
  if (!entry) {
    entry = create(IdxIntListMsg, { weidu: container, lvs: Array<number>(10).fill(0) });
    lists.push(entry);
  }
  return entry.lvs;
}
