/** Cells and points: rows count downwards from the top, points are above 0 upwards from there. */

import { CELL_STEPS, type DIR } from '../../data/const/ThingConst';
import { GlobalConfig } from '../../data/player/GlobalConfig';
import type { Node, Point } from '../../engine';
import { getPixesPosDir } from '../../kit/geometry';

const { CELL_WIDTH, CELL_HEIGHT, CELL_HALF_WIDTH, CELL_HALF_HEIGHT } = GlobalConfig;

export class ThingUtils {
  /** The step of one cell, by direction. */
  static readonly g_cell_step: readonly (readonly [x: number, y: number])[] = CELL_STEPS;

  /** The middle of the cell. */
  static logicPos2PixesPos(x: number, y: number): Point {
    return { x: ThingUtils.logicPos2PixesPosX(x), y: ThingUtils.logicPos2PixesPosY(y) };
  }
  static logicPos2PixesPosX(x: number): number {
    return x * CELL_WIDTH + CELL_HALF_WIDTH;
  }
  static logicPos2PixesPosY(y: number): number {
    return -(y * CELL_HEIGHT + CELL_HALF_HEIGHT);
  }

  static pixesPos2LogicPos(x: number, y: number): Point {
    return { x: ThingUtils.pixesPos2LogicPosX(x), y: ThingUtils.pixesPos2LogicPosY(y) };
  }
  static pixesPos2LogicPosX(x: number): number {
    return Math.floor(x / CELL_WIDTH);
  }
  static pixesPos2LogicPosY(y: number): number {
    return Math.floor(-y / CELL_HEIGHT);
  }

  /** From one cell towards another; down from a cell to itself. */
  static getLogicPosDir(x1: number, y1: number, x2: number, y2: number): DIR {
    return getPixesPosDir({ x: x1, y: -y1 }, { x: x2, y: -y2 }) as DIR;
  }
  static getPixesPosDir(x1: number, y1: number, x2: number, y2: number): DIR {
    return getPixesPosDir({ x: x1, y: y1 }, { x: x2, y: y2 }) as DIR;
  }

  /** The cell so many steps away; with `sign` -1 backwards. */
  static getOffsetPosByDir(cell: Point, dir: number, distance = 1, sign = 1): Point {
    const [x, y] = ThingUtils.g_cell_step[dir]!;
    return { x: cell.x + x * distance * sign, y: cell.y + y * distance * sign };
  }

  static setChildrenNodeSortByZIndex(node: Node): void {
    node.sortChildren();
  }
  /** For lists of actors: in the order in which they are drawn. */
  static sortNodeByZIndex(a: { readonly node: Node }, b: { readonly node: Node }): number {
    return a.node.zIndex - b.node.zIndex;
  }
}
