/** The maps on which bosses stand. */

import { COLOR_CONST } from '../../data/const/colours';
import { GameUtils } from '../../data/GameUtils';
import { mapRow } from '../../data/mapRow';
import { Label } from '../../engine';
import { MapManager } from '../../play/MapManager';
import { travel } from '../../play/travel';
import { mapEntry } from '../../tasks/mapEntry';
import { ListItem } from '../../ui/ListItem';
import { isShown } from './shown';

const { DEFAULT1, DEFAULT2, RED } = COLOR_CONST;

export interface BossMap {
  readonly mapId: string;
  /** Bosses that are awake there. */
  readonly count: number;
}

/** Those that the player may enter first, then in the order of the table; `isBounded`: some he does not get to see yet. */
export function inOrder<T extends BossMap>(maps: readonly T[], isBounded = true): T[] {
  const rank = ({ mapId }: T) => [
    mapEntry(mapId).isOpen ? 0 : 1,
    mapRow(mapId)?.index ?? 0,
    Number(mapId) || 0,
  ];
  return maps
    .filter(({ mapId }) => !isBounded || isShown(mapRow(mapId)))
    .map((map) => ({ map, rank: rank(map) }))
    .sort((a, b) => a.rank.map((value, i) => value - b.rank[i]!).find(Boolean) ?? 0)
    .map(({ map }) => map);
}

/** A map with its bosses, and what it asks for. A press leads there. */
export class BossMapRow extends ListItem<BossMap> {
  readonly #ui = this.refs({ txtMap: Label, txtEntry: Label });

  override updateByDataSource(): void {
    const { mapId, count } = this.dataSource!;
    const { txtMap, txtEntry } = this.#ui;
    const { isOpen, text } = mapEntry(mapId);
    txtMap.string = `${GameUtils.getMapNameNoPre(mapRow(mapId)?.name)}(${count}只)`;
    txtEntry.string = text;
    txtMap.color = isOpen && count > 0 ? DEFAULT1 : RED;
    txtEntry.color = isOpen ? DEFAULT2 : RED;
  }
}

/** To a map that was chosen for its boss: some are entered at once. */
export function challenge(mapId: string): void {
  if (mapRow(mapId)?.isSpecial === 1) MapManager.getInstance().enterMap(mapId);
  else travel('', mapId, null);
}
