/** Where the own character steps to come within reach of a thing, or to get away from it. */
import { GlobalData } from '../data/player/GlobalData';
import type { Point } from '../engine';
import { MapBgLayer } from '../world/map/MapBgLayer';
import { ThingUtils } from '../world/map/ThingUtils';
import { ThingManager } from '../world/things/ThingManager';

const isBlocked = ({ x, y }: Point) => MapBgLayer.instance?.getLogicBlock(x, y) ?? true;

/** The thing and the own character, by their cells; null when one of them is gone. */
function cellsOf(targetId: string): { own: Point; target: Point } | null {
  const { playerThing } = ThingManager.instance;
  const thing = ThingManager.instance.getThingBase(targetId);
  return playerThing && thing ? { own: playerThing.getLogicPos(), target: thing.getLogicPos() } : null;
}

/** Whether a cell lies within so many cells of the own character, on both axes. */
export function checkPosCanAttack(x: number, y: number, range: number): boolean {
  const own = ThingManager.instance.playerThing;
  return own !== null && Math.abs(own.logicX - x) <= range && Math.abs(own.logicY - y) <= range;
}

/** So many cells before the thing, seen from the own character. Automatic fighting walks straight at it. */
export function findAttackPos(targetId: string, range: number): Point | null {
  const cells = cellsOf(targetId);
  if (!cells) return null;
  const { own, target } = cells;
  if (GlobalData.playerData.isAutoFighting) return target;
  const dir = ThingUtils.getLogicPosDir(own.x, own.y, target.x, target.y);
  const before = ThingUtils.getOffsetPosByDir(target, dir, range || 1, -1);
  return isBlocked(before) ? target : before;
}

/** Away from the thing: straight, else as little aside as there is room, at worst towards it. */
export function findAttackPosReverse(targetId: string, range: number): Point | null {
  const cells = cellsOf(targetId);
  if (!cells) return null;
  const { own, target } = cells;
  const away = ThingUtils.getLogicPosDir(target.x, target.y, own.x, own.y);
  const ways = [0, -1, 1, -2, 2, -3, 3, 4].map((turn) =>
    ThingUtils.getOffsetPosByDir(own, (away + turn + 8) % 8, Math.abs(range) || 1),
  );
  return ways.find((cell) => !isBlocked(cell)) ?? ways.at(-1)!;
}
