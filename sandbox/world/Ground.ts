/** Where one can walk on a map, and how one gets there. */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { CELL_STEPS } from '#src/data/const/ThingConst';
import { AREA_SHIFT, Cell, gridPath, type MapGrid, readGrid } from '#src/world/map/grid';

/** A cell, counted from the upper left corner. */
export interface Spot {
  readonly x: number;
  readonly y: number;
}

/** How many steps there are between two cells where nothing is in the way. */
export const distance = (a: Spot, b: Spot): number => Math.max(Math.abs(a.x - b.x), Math.abs(a.y - b.y));

/** From one cell towards another one, as `CELL_STEPS` counts them. */
export const direction = (from: Spot, to: Spot): number =>
  CELL_STEPS.findIndex(([dx, dy]) => dx === Math.sign(to.x - from.x) && dy === Math.sign(to.y - from.y));

/** A cell that was reached, and the one before it. */
interface Reached extends Spot {
  readonly steps: number;
  readonly before: Reached | null;
}

export class Ground {
  /** Ways that an event holds closed: a bit of `Cell`. */
  barrier = 0;

  constructor(readonly grid: MapGrid) {}

  static ofMap(resId: string): Ground {
    return new Ground(readGrid(readFileSync(join(import.meta.dirname, '../made', gridPath(resId)))));
  }

  isFree({ x, y }: Spot): boolean {
    return (this.#state(x, y) & (Cell.Blocked | this.barrier)) === 0;
  }

  /** Behind a tree or a roof. */
  isHidden({ x, y }: Spot): boolean {
    return (this.#state(x, y) & Cell.Hidden) !== 0;
  }

  /** Players may fight each other there. */
  isArena(spot: Spot): boolean {
    return this.grid.pkAreas.has(this.areaOf(spot));
  }
  areaOf({ x, y }: Spot): number {
    return this.#state(x, y) >> AREA_SHIFT;
  }

  /** Outside the map everything is blocked. */
  #state(x: number, y: number): number {
    const { columns, rows, cells } = this.grid;
    return x >= 0 && y >= 0 && x < columns && y < rows ? cells[y * columns + x]! : Cell.Blocked;
  }

  /** The free cells to which so many steps lead, the nearest first. */
  around(from: Spot, steps: number): Spot[] {
    return [...this.#reach(from, steps)];
  }

  /** The free cell that is nearest to a place; it may be the place itself. */
  nearest(to: Spot): Spot {
    for (const spot of this.#reach(to)) return spot;
    throw new Error(`there is no free cell near ${to.x},${to.y}`);
  }

  /** The shortest way to a cell that will do, without the one where it begins; none when it is too long. */
  way(from: Spot, isGoal: (spot: Spot) => boolean, steps: number): Spot[] {
    for (const goal of this.#reach(from, steps)) {
      if (!isGoal(goal)) continue;
      const way: Spot[] = [];
      for (let at = goal; at.before; at = at.before) way.unshift({ x: at.x, y: at.y });
      return way;
    }
    return [];
  }

  /** Spreads out over free cells. Where it begins on blocked ones it gets out of them first. */
  *#reach(from: Spot, steps = Number.POSITIVE_INFINITY): Generator<Reached> {
    const { columns, rows } = this.grid;
    const walls = Cell.Blocked | this.barrier;
    const seen = new Uint8Array(columns * rows);
    seen[from.y * columns + from.x] = 1;
    const queue: Reached[] = [{ x: from.x, y: from.y, steps: 0, before: null }];
    // The list grows while it is walked.
    for (const at of queue) {
      const isFree = this.isFree(at);
      if (isFree) yield at;
      if (at.steps >= steps) continue;
      for (const [dx, dy] of CELL_STEPS) {
        const x = at.x + dx;
        const y = at.y + dy;
        const key = y * columns + x;
        const isInside = x >= 0 && y >= 0 && x < columns && y < rows;
        if (!isInside || seen[key] || (isFree && this.grid.cells[key]! & walls)) continue;
        seen[key] = 1;
        queue.push({ x, y, steps: at.steps + 1, before: at });
      }
    }
  }
}
