import type { DIR } from '../../data/const/ThingConst';
import { MapBgLayer } from './MapBgLayer';
import { ThingUtils } from './ThingUtils';

/** How far back towards the start a free cell is looked for when the target is blocked. */
const REACH = 500;
const STRAIGHT = 10;
const DIAGONAL = 14;
/** What a cell may cost that no way has reached yet. */
const ANY = 0x7fffffff;
/** Nothing gets better: the cell is blocked, or had its turn. */
const DONE = -1;

/**
 * The way of the own character across the cells of the map. Cells are looked at in the order in which they were
 * found, without a guess at the distance: that order decides which of several equal ways is taken.
 */
export class AStarPath {
  static readonly instance = new AStarPath();

  /** The last step first. */
  readonly mStepList: DIR[] = [];

  // A frame of cells lies around the map, so that every cell of it has eight neighbours. Cells go by their number.
  #width = 0;
  /** From a cell to its neighbours, by direction. */
  #offsets = new Int32Array(8);
  /** What the way to the cell costs: only a cheaper one counts. */
  #cost = new Int32Array();
  /** The direction of the last step of that way. */
  #lastStep = new Uint8Array();
  /** Cells whose turn comes. */
  #queue = new Int32Array();

  /** After a map has loaded. */
  resetMap(): void {
    const map = MapBgLayer.instance;
    if (!map) return;
    const width = map.getCellCols() + 2;
    const cells = width * (map.getCellRows() + 2);
    this.#width = width;
    this.#offsets = Int32Array.from(ThingUtils.g_cell_step, ([x, y]) => y * width + x);
    this.#cost = new Int32Array(cells);
    this.#lastStep = new Uint8Array(cells);
    this.#queue = new Int32Array(cells);
  }

  #cell(x: number, y: number): number {
    return (y + 1) * this.#width + x + 1;
  }

  /** True when there is a way of at least one step; it replaces the one before. */
  findPath(startX: number, startY: number, targetX: number, targetY: number): boolean {
    if (startX === targetX && startY === targetY) return false;
    this.clearPath();
    const map = MapBgLayer.instance;
    if (!map?.posIsInMap(startX, startY) || !map.posIsInMap(targetX, targetY)) return false;
    const start = this.#cell(startX, startY);
    const target = this.#freeCell(map, startX, startY, targetX, targetY);
    if (target < 0 || !this.#connect(map, start, target)) return false;
    for (let cell = target; cell !== start; cell -= this.#offsets[this.mStepList.at(-1)!]!) {
      this.mStepList.push(this.#lastStep[cell] as DIR);
    }
    return this.hasNextStep();
  }

  /** The target, or the first free cell on the way back from there; -1 for none. */
  #freeCell(map: MapBgLayer, startX: number, startY: number, x: number, y: number): number {
    const free = (cx: number, cy: number) => (map.getLogicBlock(cx, cy) ? -1 : this.#cell(cx, cy));
    const [backX, backY] = [Math.sign(startX - x), Math.sign(startY - y)];
    let found = free(x, y);
    for (let r = 1; found < 0 && r < REACH; r++) {
      found = free(x + backX * r, y + backY * r);
      if (found < 0 && backX) found = free(x + backX * r, y);
      if (found < 0 && backY) found = free(x, y + backY * r);
    }
    return found;
  }

  /** Notes for the cells how they are reached, until it is the target's turn. */
  #connect(map: MapBgLayer, start: number, target: number): boolean {
    const width = this.#width;
    const offsets = this.#offsets;
    const costs = this.#cost.fill(ANY);
    const lastStep = this.#lastStep;
    const queue = this.#queue;
    let first = 0;
    let last = 0;
    costs[start] = 0;
    for (let cell = start; cell !== target; cell = queue[first++]!) {
      const cost = costs[cell]!;
      costs[cell] = DONE;
      for (let dir = 0; dir < 8; dir++) {
        const next = cell + offsets[dir]!;
        const nextCost = cost + (dir & 1 ? DIAGONAL : STRAIGHT);
        const before = costs[next]!;
        if (nextCost >= before) continue;
        if (before === ANY) {
          if (map.getLogicBlock((next % width) - 1, ((next / width) | 0) - 1)) {
            costs[next] = DONE;
            continue;
          }
          queue[last++] = next;
        }
        costs[next] = nextCost;
        lastStep[next] = dir;
      }
      if (first === last) return false;
    }
    return true;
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
