/** Where a cast goes, and whom it hits. */
import { NET_ATT } from '../data/attr/NetAtt';
import { PK_RELATION } from '../data/const/combat';
import { ThingType } from '../data/const/ThingConst';
import type { Point } from '../engine';
import { ArrayUtils } from '../kit/ArrayUtils';
import { MapBgLayer } from '../world/map/MapBgLayer';
import { ThingUtils } from '../world/map/ThingUtils';
import type { ThingBase } from '../world/things/ThingBase';
import { ThingManager } from '../world/things/ThingManager';

const ANY_RELATION = -1;
/** How an area's list is put in order when it is too long. */
const Order = { byDistance: 1, byChance: 2 } as const;

const isBlocked = ({ x, y }: Point) => MapBgLayer.instance?.getLogicBlock(x, y) ?? true;
const distance = (a: Point, { logicX, logicY }: ThingBase) => Math.abs(a.x - logicX) + Math.abs(a.y - logicY);

/** Players and monsters of that relation; `marked` counts also monsters that nobody is to attack by chance. */
export function checkTargetCanAttack(thing: ThingBase, marked: boolean, relation: number): boolean {
  const isMonster = thing.type === ThingType.THING_MONSTER;
  if (!isMonster && thing.type !== ThingType.THING_USER) return false;
  if (isMonster && !marked && thing.getData().getBoolen(NET_ATT.net_bemonster)) return false;
  return relation === ANY_RELATION || thing.getAttValue(NET_ATT.net_pk_relation) === relation;
}

/** Towards the pointer a cast ends before the first wall; otherwise it may reach over walls. */
export function findDirAttackPos(from: Point, dir: number, range: number, pointer = false): Point {
  const line = Array.from({ length: range }, (_, i) => ThingUtils.getOffsetPosByDir(from, dir, i + 1));
  const wall = pointer ? line.findIndex(isBlocked) : -1;
  const within = wall < 0 ? line : line.slice(0, wall);
  return within.findLast((cell) => !isBlocked(cell)) ?? from;
}

/**
 * Scope T1 is the caster, T3 the main target, T2 the enemies in an area that lies on the release cell; its parameters
 * are the shape, its sizes, the order, and how many it hits at most.
 */
export function getRangeTarget(
  main: ThingBase | null,
  scope: string,
  pars: readonly (readonly string[])[] | null,
  release: Point,
  appendMain: boolean,
): ThingBase[] {
  const own = ThingManager.instance.playerThing!;
  if (scope === 'T1') return [own];
  if (scope === 'T3') return main ? [main] : [];
  if (scope !== 'T2' || !pars) return [];
  const [, [shape] = [], sizes = [], [order] = [], [most, farthest] = []] = pars;
  const { ENEMY } = PK_RELATION;
  const hit = inArea(shape, sizes.map(Number), release, own.dir).filter((thing) =>
    checkTargetCanAttack(thing, thing === main, ENEMY),
  );
  const isInside = main !== null && hit.includes(main);
  if (main && !isInside && appendMain && checkTargetCanAttack(main, true, ENEMY)) hit.push(main);
  const count = Number(most);
  if (hit.length > count && Number(order) === Order.byDistance) {
    const sign = Number(farthest) === 1 ? -1 : 1;
    hit.sort((a, b) => sign * (distance(release, a) - distance(release, b)));
  } else if (hit.length > count && Number(order) === Order.byChance) ArrayUtils.shuffle(hit);
  if (isInside) hit.unshift(...hit.splice(hit.indexOf(main), 1));
  return hit.slice(0, count);
}

function inArea(shape: string | undefined, sizes: number[], { x, y }: Point, dir: number): ThingBase[] {
  const things = ThingManager.instance;
  const { THING_NONE } = ThingType;
  const [size = 0, width = 0] = sizes;
  if (shape === 'jx') return things.getRectangeThings(THING_NONE, x, y, size, width, dir);
  if (shape === 'sx') return things.getSectorThings(THING_NONE, x, y, size, width, dir);
  return shape === 'yx' ? things.getAroundThings(THING_NONE, x, y, size) : [];
}
