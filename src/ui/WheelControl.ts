import type { Node } from '../engine';

/** Whole turns before the wheel comes to its sector, and how long that takes. */
const TURNS = 5;
const SECONDS = 4;

/** Turns a prize wheel, or its pointer, to a sector. Sector 0 is at the top, the others follow clockwise. */
export class WheelControl {
  #offset = 0;
  #onTurn: ((angle: number) => void) | null = null;
  #roll: { from: number; way: number; passed: number; stop: (() => void) | null } | null = null;

  constructor(
    readonly pointer: Node,
    readonly sectors: number,
  ) {}

  /** Degrees that are added to every sector's place. */
  setOffsetRotation(offset: number): void {
    this.#offset = offset;
  }

  /** Called with the angle in degrees while it turns. */
  setArrowCtrl(onTurn: (angle: number) => void): void {
    this.#onTurn = onTurn;
  }

  /** Turns to the sector, then calls `stop` once. */
  rollWheel(sector: number, stop: (() => void) | null = null): void {
    const from = this.pointer.angle;
    const rest = (((from - this.#angleOf(sector)) % 360) + 360) % 360;
    this.#roll = { from, way: -(TURNS * 360 + rest), passed: 0, stop };
  }

  /** Puts it there at once. */
  rollTarget(sector: number): void {
    this.#roll = null;
    this.#turn(this.#angleOf(sector));
  }

  /** The page that shows the wheel calls it every frame. */
  updateWheel(dt: number): void {
    const roll = this.#roll;
    if (!roll) return;
    roll.passed = Math.min(roll.passed + dt, SECONDS);
    const rest = 1 - roll.passed / SECONDS;
    this.#turn(roll.from + roll.way * (1 - rest ** 3));
    if (rest > 0) return;
    this.#roll = null;
    roll.stop?.();
  }

  #angleOf(sector: number): number {
    return this.#offset - (360 / this.sectors) * sector;
  }

  #turn(angle: number): void {
    this.pointer.angle = angle;
    this.#onTurn?.(angle);
  }
}
