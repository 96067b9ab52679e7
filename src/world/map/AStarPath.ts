/** The way of the own character across the cells of the map. */
import type { DIR } from '../ThingConst';

export class AStarPath {
  static readonly instance = new AStarPath();
  /** The one object serves the whole run. */
  static destoryInstance(): void {}

  /** After a map has loaded. */
  resetMap(): void {}

  /** True when there is a way of at least one step; it replaces the one before. */
  findPath(_startX: number, _startY: number, _targetX: number, _targetY: number): boolean {
    return false;
  }

  hasNextStep(): boolean {
    return false;
  }
  /** Takes the next step. Ask `hasNextStep` first. */
  getNextStep(): DIR | undefined {
    return undefined;
  }
  /** The next step, left where it is. Ask `hasNextStep` first: without one it is 0, which also means up. */
  watchNextStep(): DIR {
    return 0;
  }
  /** What is left, the last step first. */
  getStepList(): DIR[] {
    return [];
  }
  getLeftStepNum(): number {
    return 0;
  }
  clearPath(): void {}
  dispose(): void {}
}
