import { ThingBase } from './ThingBase';

/** What a skill has laid on the ground. */
export class ThingTrap extends ThingBase {
  /** Ids of 0 are none. The loops: 1 without end, 0 once at the top and without end at the bottom, else so often. */
  initTrapEffects(
    _addId: number,
    _addAfterId: number,
    _topId: number,
    _bottomId: number,
    _topLoop = 0,
    _bottomLoop = 0,
  ): void {}
  /** `kind` 0: its own cell; 1: a strip of cells. */
  initTrapRange(_kind: number, _length: number, _width: number): void {}
}
