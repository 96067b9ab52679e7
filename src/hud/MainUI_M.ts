import { Node } from '../engine';
import { FingerRoot } from './FingerRoot';

/** The main interface for touch. */
export class MainUI_M extends FingerRoot {
  readonly #ui = this.refs({ MainFight: Node });

  protected override get fightNode(): Node {
    return this.#ui.MainFight;
  }
}
