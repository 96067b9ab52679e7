/** What both ways to play have in common: the point of the scene under the pointer, and what stands there. */

import { AUTOMOVE_TYPE, ThingType } from '../../data/const/ThingConst';
import { GlobalData } from '../../data/player/GlobalData';
import { input, type Point, screen } from '../../engine';
import { EventCenter } from '../../kit/EventCenter';
import { EventType } from '../../kit/EventType';
import { SvrTimeUtils } from '../../kit/SvrTimeUtils';
import { PlayerControl } from '../../play/PlayerControl';
import { MsgManager } from '../../ui/messages/MsgManager';
import { MainScene } from '../../world/MainScene';
import { MapBgLayer } from '../../world/map/MapBgLayer';
import { ThingUtils } from '../../world/map/ThingUtils';
import type { ThingBase } from '../../world/things/ThingBase';
import { ThingManager } from '../../world/things/ThingManager';

/** Milliseconds within which a second press ends automatic play. */
export const SECOND_PRESS = 1500;

/** Whether automatic play stands against the press: the first one only says how to end it. */
export function refusesPress(isSecond: boolean): boolean {
  const { isAutoFighting, isAutoMoving } = GlobalData.playerData;
  if (isSecond || !(isAutoFighting || isAutoMoving)) return false;
  MsgManager.showErrorText(isAutoFighting ? '再次点击取消自动挂机' : '再次点击取消自动寻路');
  return true;
}

/** The camera looks at the middle of the screen. */
export function scenePoint({ x, y }: Point): Point {
  const point = { x: x - screen.halfWidth, y: y - screen.halfHeight };
  return MainScene.instance?.toScene(point) ?? point;
}

/** Walks to the cell around whatever is in the way. It is not shown as a walk by itself, so the next press ends it. */
export function walkTo(point: Point, orBeside = false): void {
  const pointed = ThingUtils.pixesPos2LogicPos(point.x, point.y);
  const cell = orBeside ? freeCell(pointed) : pointed;
  const { curMapId } = GlobalData.playerData;
  PlayerControl.getInstance().startAutoMove(
    curMapId,
    cell.x,
    cell.y,
    AUTOMOVE_TYPE.default,
    null,
    null,
    false,
  );
}

/** Who points at a house or a pond means the place before it, on the player's side. */
function freeCell(cell: Point): Point {
  const player = ThingManager.instance.playerThing;
  if (!player || !MapBgLayer.instance?.getLogicBlock(cell.x, cell.y)) return cell;
  return player.findPosByDir(cell, ThingUtils.getLogicPosDir(cell.x, cell.y, player.logicX, player.logicY));
}

/** Points by which a hand that presses on wanders. */
const WANDERS = 20;
const isNear = (a: Point, b: Point) => Math.hypot(a.x - b.x, a.y - b.y) <= WANDERS;
const NOWHERE: Readonly<Point> = { x: Number.NaN, y: Number.NaN };
/** The last press, unless the world had it; and where a window closed below such a one, and when. */
const last = { press: NOWHERE, window: NOWHERE, time: 0 };

EventCenter.instance.on(
  EventType.MOUSE_DOWN_GLOBAL,
  (uiPos) => {
    last.press = uiPos;
  },
  last,
);
EventCenter.instance.on(
  EventType.CLOSE_DIALOG,
  () => {
    // Others close by themselves, wherever the pointer rests.
    if (isNear(input.lastUiPos, last.press))
      Object.assign(last, { window: last.press, time: SvrTimeUtils.timeStamp });
  },
  last,
);

/** Whoever presses a button again and again does not see at once that its window is gone. */
function isForWindow(): boolean {
  last.press = NOWHERE;
  return SvrTimeUtils.timeStamp - last.time <= SECOND_PRESS && isNear(input.lastUiPos, last.window);
}

/** Points by which a finger may miss whom it means. */
const MISS = 18;
const around = [
  [0, 0],
  [0, MISS],
  [0, -MISS],
  [-MISS, 0],
  [MISS, 0],
] as const;

function thingAt({ x, y }: Point, byFinger: boolean): ThingBase | null {
  for (const [dx, dy] of byFinger ? around : around.slice(0, 1)) {
    const thing = ThingManager.instance.getTouchThing(x + dx, y + dy, true);
    if (thing) return thing;
  }
  return null;
}

/** False when no actor stands there, and the press was meant for the world. */
export function clickThing(point: Point, byFinger = false): boolean {
  if (isForWindow()) return true;
  const thing = thingAt(point, byFinger);
  if (!thing) return false;
  EventCenter.instance.emit(EventType.STOP_MOVE_DOUBLE);
  PlayerControl.getInstance().doThingClick(thing);
  return true;
}

/** For whoever walks meanwhile: nothing there may lead him elsewhere. */
export function clickFighter(point: Point): void {
  const thing = thingAt(point, true);
  if (thing?.type === ThingType.THING_MONSTER || thing?.type === ThingType.THING_USER)
    PlayerControl.getInstance().doThingClick(thing);
}
