/** Movements of others, which come in a short form of their own and go straight to the actors. */
import { CELL_STEPS, ThingType } from '../data/const/ThingConst';
import type { Point } from '../engine';
import { getPixesPosDir } from '../kit/geometry';
import { MyLog } from '../kit/MyLog';
import { rooms } from '../kit/rooms';
import { MyByteArray } from './MyByteArray';
import { MsgId } from './proto/MsgId';

/** An actor as far as the server moves it. */
export interface Mover {
  /** A `ThingType`. */
  readonly type: number;
  /** Its cell. */
  readonly logicX: number;
  readonly logicY: number;
  notifyWalk(dir: number, x: number, y: number): void;
  notifyRun(dir: number, x: number, y: number): void;
  notifyStopMove(x: number, y: number): void;
  recorrectPos(dir: number, x: number, y: number): void;
  // Monsters get their whole way at once.
  cancleMoving?(): void;
  addWalkPath?(dir: number, steps: number): void;
  doWalk?(): void;
}

/** Actors that are not here and ids that are no movement are passed over. */
export function applyMovement(id: number, payload: Uint8Array): void {
  let order: (() => void) | undefined;
  try {
    const bytes = new MyByteArray(payload);
    const actor = rooms.world.getMover(bytes.readString());
    order = actor ? read(id, actor, bytes) : undefined;
  } catch (error) {
    MyLog.error(`movement ${id} cannot be read: ${(error as Error).message}`);
  }
  order?.();
}

/** Takes all from the bytes before the actor is touched. */
function read(id: number, actor: Mover, bytes: MyByteArray): (() => void) | undefined {
  if (id === MsgId.S2C_184 && actor.type === ThingType.THING_MONSTER) return followPath(actor, bytes);
  if (id !== MsgId.S2C_184 && id !== MsgId.S2C_185 && id !== MsgId.S2C_218) return undefined;
  const [told, x, y] = [bytes.readUint8(), bytes.readInt16(), bytes.readInt16()];
  // One that does not exist would stop whoever looks up something by it.
  const dir = told < CELL_STEPS.length ? told : direction({ x: actor.logicX, y: actor.logicY }, { x, y });
  if (id === MsgId.S2C_185) {
    return () => {
      actor.recorrectPos(dir, x, y);
      MyLog.log1('纠正位置：', x, y);
    };
  }
  const mode = bytes.readUint8();
  // A pet that is there already keeps still, and it has no second gait.
  const there = x === actor.logicX && y === actor.logicY;
  if (id === MsgId.S2C_218 && (there || (mode !== 0 && mode !== 2))) return undefined;
  if (mode === 0) return () => actor.notifyWalk(dir, x, y);
  if (mode === 1) return () => actor.notifyRun(dir, x, y);
  return () => actor.notifyStopMove(x, y);
}

function followPath(monster: Mover, bytes: MyByteArray): () => void {
  const points = Array.from({ length: bytes.readUint8() }, () => ({
    x: bytes.readInt16(),
    y: bytes.readInt16(),
  }));
  return () => {
    monster.cancleMoving?.();
    if (!points.length) return;
    monster.notifyStopMove(points[0]!.x, points[0]!.y);
    walkAlong(monster, points);
  };
}

/** From cell to cell; rows count downwards. */
const direction = (from: Point, to: Point) =>
  getPixesPosDir({ x: from.x, y: -from.y }, { x: to.x, y: -to.y });

/** Cells. No map is that long, so no way is either. */
const LONGEST_WAY = 2000;

/** A monster sets out at once, from the first cell straight to the next one and so on. */
export function walkAlong(monster: Mover, cells: readonly Point[]): void {
  const legs = cells.slice(1).map((to, i) => {
    const from = cells[i]!;
    return { dir: direction(from, to), steps: Math.max(Math.abs(to.x - from.x), Math.abs(to.y - from.y)) };
  });
  if (legs.reduce((sum, { steps }) => sum + steps, 0) > LONGEST_WAY) return;
  for (const { dir, steps } of legs) monster.addWalkPath?.(dir, steps);
  monster.doWalk?.();
}
