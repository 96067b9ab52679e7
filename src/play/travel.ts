/** To the places that tables name, and out of a map again. */

import { currentMapRow, mapRow } from '../data/mapRow';
import { GlobalData } from '../data/player/GlobalData';
import type { TargetCmd } from '../data/player/records';
import { LanguageConst } from '../data/text/LanguageConst';
import { PopManager } from '../ui/pop/PopManager';
import { MapManager } from './MapManager';
import { PlayerControl } from './PlayerControl';
import { searchCrossMapPath } from './searchCrossMapPath';

/**
 * Takes the player to a map. `transfer` is a cell of a table: "n;1001004" is somebody who leads there, anything else a
 * flight; an empty one leaves it to the row of the map. The command is run on arrival, but not where somebody is asked
 * first. False when the player may not fly now; he has been told why.
 */
export function travel(
  transfer: string | readonly string[] | null | undefined,
  mapId = '',
  command: TargetCmd | null = { cmd: 'autofight' },
): boolean {
  const maps = MapManager.getInstance();
  const map = mapRow(mapId);
  const [kind = '', npcId = ''] = typeof transfer === 'string' ? transfer.split(';') : (transfer ?? []);
  if (kind === 'n') return maps.fly2Npc(npcId, mapId || null);
  if (kind) return maps.flyByTransfer(kind, command);
  if (map?.npcId) return maps.fly2Npc(map.npcId, mapId);
  return !!map?.transferId && maps.flyByTransfer(map.transferId, command);
}

/** The window in which the player has just asked to be taken elsewhere: it closes when he is, and stays if he may not. */
export const closeOnLeaving = (window: string): void => PlayerControl.getInstance().closeOnLeaving(window);

/** What is lost with the present map, in words: the panel that follows its event knows. */
export const stake = { tell: (): string => '' };

/** No way but the exit leads from here to that map. */
export function isShutIn(mapId: string | undefined): boolean {
  const { curMapId } = GlobalData.playerData;
  const isClosed = MapManager.getInstance().isFuBen() && currentMapRow()?.canFlyOut !== 1;
  return !!mapId && mapId !== curMapId && isClosed && !searchCrossMapPath(curMapId, mapId).length;
}

/** Asks first. Whoever has been taken elsewhere meanwhile stays there. */
export function askToLeave(
  leave: (mapId: string) => void = (mapId) => MapManager.getInstance().leaveMap(mapId),
  question: string = stake.tell() + LanguageConst.tianguan_4,
): void {
  const { curMapId } = GlobalData.playerData;
  const ok = () => GlobalData.playerData.curMapId === curMapId && leave(curMapId);
  PopManager.showPop(question, ok, null, { btnNum: 2 });
}
