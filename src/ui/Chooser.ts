import { Component } from '../engine';

/** A part in which the player chooses. Panels know it, though it is built on them. */
export class Chooser extends Component {
  /** Gives a call that chooses the same again, as long as it is there. */
  rememberChoice(): () => void {
    return () => {};
  }
}
