import { ThingUtils } from '../dress/ThingUtils';
import type { DIR } from '../ThingConst';
import { MapBgLayer } from './MapBgLayer';

/** How far along the line back to the start a free cell is looked for when the target is blocked. */
const REACH = 500;
/** Numbers of a node: the search that saw it last, what the way there costs, and the cell before it. */
const NODE = 3;
const STRAIGHT = 10;
const DIAGONAL = 14;

const steps = ThingUtils.g_cell_step;
/** By the two parts of a step, each plus 1. */
const xy2Dir = [
  [7, 6, 5],
  [0, -1, 4],
  [1, 2, 3],
] as const;

/**
 * The way of the own character across the cells of the map. Cells are looked at in the order in which they were
 * found, without a guess at the distance: that order decides which of several equal ways is taken.
 */
export class AStarPath {
  static readonly instance = new AStarPath();

  mCellCols = 0;
  mCellRows = 0;
  /** Twice the number of the search; one more on nodes that it has done with. So no search must clear the nodes. */
  mVersion = 0;
  mNodeList = new Int32Array();
  mOpenList = new Int32Array();
  /** The last step first. */
  mStepList: DIR[] = [];

  /** After a map has loaded. */
  resetMap(): void {
    const map = MapBgLayer.instance;
    if (!map) return;
    this.mCellCols = map.getCellCols();
    this.mCellRows = map.getCellRows();
    const cells = this.mCellCols * this.mCellRows;
    if (this.mOpenList.length === cells) return;
    this.mVersion = 0;
    this.mNodeList = new Int32Array(cells * NODE);
    this.mOpenList = new Int32Array(cells);
  }

  /** True when there is a way of at least one step; it replaces the one before. */
  findPath(startX: number, startY: number, targetX: number, targetY: number): boolean {
    if (startX === targetX && startY === targetY) return false;
    this.clearPath();
    const map = MapBgLayer.instance;
    if (!map || !this.#isInside(startX, startY) || !this.#isInside(targetX, targetY)) return false;
    const start = startY * this.mCellCols + startX;
    const target = this.#freeCell(map, startX, startY, targetX, targetY);
    return target >= 0 && this.#search(map, start, target) && this.#storePath(target);
  }

  #isInside(x: number, y: number): boolean {
    return x >= 0 && y >= 0 && x < this.mCellCols && y < this.mCellRows;
  }

  /** The target, or the first free cell on the way back from there; -1 for none. */
  #freeCell(map: MapBgLayer, startX: number, startY: number, x: number, y: number): number {
    const cell = (cx: number, cy: number) => (map.getLogicBlock(cx, cy) ? -1 : cy * this.mCellCols + cx);
    const [backX, backY] = [Math.sign(startX - x), Math.sign(startY - y)];
    let found = cell(x, y);
    for (let r = 1; found < 0 && r < REACH; r++) {
      found = cell(x + backX * r, y + backY * r);
      if (found < 0 && backX) found = cell(x + backX * r, y);
      if (found < 0 && backY) found = cell(x, y + backY * r);
    }
    return found;
  }

  #search(map: MapBgLayer, start: number, target: number): boolean {
    const { mCellCols: columns, mNodeList: nodes, mOpenList: open } = this;
    this.mVersion += 2;
    const seen = this.mVersion;
    nodes[start * NODE] = seen;
    nodes[start * NODE + 1] = 0;
    nodes[start * NODE + 2] = -1;

    let [first, last] = [0, 0];
    for (let current = start; current !== target; current = open[first++]!) {
      const x = current % columns;
      const y = (current - x) / columns;
      const cost = nodes[current * NODE + 1]!;
      for (let dir = 0; dir < 8; dir++) {
        const nextX = x + steps[dir]![0];
        const nextY = y + steps[dir]![1];
        if (map.getLogicBlock(nextX, nextY)) continue;
        const next = nextY * columns + nextX;
        const node = next * NODE;
        const nextCost = cost + (dir & 1 ? DIAGONAL : STRAIGHT);
        if (nodes[node]! < seen) open[last++] = next;
        else if (nodes[node]! > seen || nextCost >= nodes[node + 1]!) continue;
        nodes[node] = seen;
        nodes[node + 1] = nextCost;
        nodes[node + 2] = current;
      }
      if (first === last) return false;
      nodes[current * NODE] = seen + 1;
    }
    return true;
  }

  #storePath(target: number): boolean {
    const { mCellCols: columns, mNodeList: nodes } = this;
    for (let cell = target, from = 0; ; cell = from) {
      from = nodes[cell * NODE + 2]!;
      if (from < 0) break;
      const [x, fromX] = [cell % columns, from % columns];
      const dy = (cell - x - from + fromX) / columns;
      this.mStepList.push(xy2Dir[x - fromX + 1]![dy + 1] as DIR);
    }
    return this.mStepList.length > 0;
  }

  /** The direction of a step, whose parts are 0 to 2 here; -1 for no step. */
  getDir(x: number, y: number): DIR | -1 {
    return xy2Dir[x]![y]!;
  }

  hasNextStep(): boolean {
    return this.mStepList.length > 0;
  }
  /** Takes the next step. */
  getNextStep(): DIR | undefined {
    return this.mStepList.pop();
  }
  /** The next step, left where it is. Ask `hasNextStep` first: without one it is 0, which also means up. */
  watchNextStep(): DIR {
    return this.mStepList.at(-1) ?? 0;
  }
  /** What is left, the last step first. */
  getStepList(): DIR[] {
    return this.mStepList.slice();
  }
  getLeftStepNum(): number {
    return this.mStepList.length;
  }

  clearPath(): void {
    this.mStepList.length = 0;
  }
}
