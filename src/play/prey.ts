/** Monsters that the player has come for: he finds them where they live. */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { AUTOMOVE_TYPE, ThingType } from '../data/const/ThingConst';
import { GlobalData } from '../data/player/GlobalData';
import type { TargetCmd } from '../data/player/records';
import type { Point } from '../engine';
import type { ThingBase } from '../world/things/ThingBase';
import { ThingManager } from '../world/things/ThingManager';
import { MapManager } from './MapManager';
import { PlayerControl } from './PlayerControl';

export const fromMe = ({ x, y }: Point): number => {
  const own = ThingManager.instance.playerThing?.getLogicPos() ?? { x, y };
  return Math.max(Math.abs(own.x - x), Math.abs(own.y - y));
};
/** Whoever stands so near has looked there: that none is left does not mean that there is none elsewhere. */
const LOOKED = 3;

/** To the nearest of its places, or on another map to the first. False when there is nowhere to go. */
export function walk(
  mapId: string | undefined,
  places: readonly (readonly (string | number)[])[] | null | undefined,
  then: TargetCmd,
): boolean {
  let cells = (places ?? []).map(([x, y]) => ({ x: Number(x), y: Number(y) }));
  if (mapId === GlobalData.playerData.curMapId) {
    cells = cells.filter((cell) => fromMe(cell) > LOOKED).sort((a, b) => fromMe(a) - fromMe(b));
  }
  const [cell] = cells;
  if (!mapId || !cell) return false;
  PlayerControl.startAutoMoveToMap(mapId, cell.x, cell.y, AUTOMOVE_TYPE.move_to_pos, then);
  return true;
}

export const nearest = (ids: readonly string[]): ThingBase | null =>
  MapManager.getInstance().getNearEnemy(ThingType.THING_MONSTER, ids);

/** To where it lives. */
export function seek(id: string, cmd: 'monster' | 'autofight' = 'monster'): boolean {
  const row = ConfigManager.getData(DataFileName.MonsterData, id);
  return walk(row?.mapId, row?.referPoints, { cmd, pars: id });
}

/** Chooses it, or sets out for where it lives on this map: then true. */
export function goFor(id: string): boolean {
  const prey = nearest([id]);
  if (prey) PlayerControl.getInstance().doThingClick(prey, false);
  const { curMapId } = GlobalData.playerData;
  const isHere = ConfigManager.getData(DataFileName.MonsterData, id)?.mapId === curMapId;
  return !prey && isHere && seek(id, 'autofight');
}
