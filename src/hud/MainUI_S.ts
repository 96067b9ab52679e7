import { Node } from '../engine';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { FingerRoot } from './FingerRoot';

/** The main interface for the edition with its own layout. */
export class MainUI_S extends FingerRoot {
  readonly #ui = this.refs({ MainFight_S: Node });

  protected override get fightNode(): Node {
    return this.#ui.MainFight_S;
  }
  protected override now(): Date {
    return new Date(SvrTimeUtils.svrCurTime);
  }
}
