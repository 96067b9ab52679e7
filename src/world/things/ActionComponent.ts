import { isValid, type Node } from '../../engine';
import { ThingUtils } from '../map/ThingUtils';

/** More actions than this cannot end within one frame: it keeps actions without any length from hanging it. */
const ENDS_A_FRAME = 20;

/**
 * Times an actor's actions and moves it from cell to cell. What a frame has left when an action ends goes into the
 * next one, so that walking is as fast and as even at every frame rate.
 */
export class ActionComponent {
  /** Milliseconds since the action began. */
  elapsed = 0;
  /** Cell where the action ends; -1 when it moves nothing. */
  toPosX = -1;
  toPosY = -1;
  onMoveUpdate: (x: number, y: number) => void = () => {};
  /** Gets the cell, or -1 twice. Begins the next action. */
  onActionEnd: (x: number, y: number) => void = () => {};

  #duration = 0;
  #moveTime = 0;
  #busy = false;
  #fromX = 0;
  #fromY = 0;

  constructor(readonly node: Node) {}

  get isMoving(): boolean {
    return this.#busy && this.toPosX !== -1;
  }

  /** The way may take less time than the action. */
  move2CellPos(ms: number, x: number, y: number, moveTime = ms): void {
    this.playAction(ms);
    this.#moveTime = moveTime;
    this.toPosX = x;
    this.toPosY = y;
    this.#fromX = this.node.x;
    this.#fromY = this.node.y;
  }

  /** Lets time pass without moving. */
  playAction(ms: number): void {
    this.#busy = true;
    this.elapsed = 0;
    this.#duration = ms;
    this.toPosX = -1;
    this.toPosY = -1;
  }

  /** Nothing more is moved or reported. */
  stopMove(): void {
    this.#busy = false;
  }

  onFrame(dt: number): void {
    let left = dt * 1000;
    for (let ends = 0; this.#busy && ends < ENDS_A_FRAME; ends++) {
      this.elapsed += left;
      left = this.elapsed - this.#duration;
      if (this.isMoving) this.#move(left < 0 ? Math.min(1, this.elapsed / this.#moveTime) : 1);
      if (left < 0) return;
      this.elapsed = this.#duration;
      this.#busy = false;
      this.onActionEnd(this.toPosX, this.toPosY);
      if (!isValid(this.node)) return;
    }
  }

  /** To whole points. Cut off as the cells are: a diagonal step enters column and row together. */
  #move(part: number): void {
    const x = ThingUtils.logicPos2PixesPosX(this.toPosX);
    const y = ThingUtils.logicPos2PixesPosY(this.toPosY);
    this.onMoveUpdate(
      Math.trunc(this.#fromX + (x - this.#fromX) * part),
      Math.trunc(this.#fromY + (y - this.#fromY) * part),
    );
  }
}
