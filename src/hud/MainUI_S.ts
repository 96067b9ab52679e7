import { NET_ATT } from '../data/attr/NetAtt';
import { GlobalData } from '../data/player/GlobalData';
import { Label, Node } from '../engine';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { FingerRoot } from './FingerRoot';

/** The main interface for the edition with its own layout. */
export class MainUI_S extends FingerRoot {
  readonly #ui = this.refs({ MainFight_S: Node, attackqg_label: Label });

  override onLoad(): void {
    super.onLoad();
    this.watch([NET_ATT.attr_qieGeDamage], this.#drawCut);
    this.#drawCut();
  }

  /** What a cut takes, besides the blow. */
  #drawCut(): void {
    const damage = GlobalData.playerData.getNetNumber(NET_ATT.attr_qieGeDamage);
    this.#ui.attackqg_label.string = damage;
  }

  protected override get fightNode(): Node {
    return this.#ui.MainFight_S;
  }
  protected override now(): Date {
    return new Date(SvrTimeUtils.svrCurTime);
  }
}
