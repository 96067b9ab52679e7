import { Control } from '../input/control';

/** More room for a finger: a press here is one on the button around it. */
export class Grip extends Control {
  /** @internal */
  override _pointer(): void {}
}
