/*
 * Presents the skill that opens the collection, with a glow and its price. The price is drawn on
 * `refresh` and again when either of the two watched money attributes changes, and its colour
 * tells whether the player can pay. `onLearn` leaves the decision to the server.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { greenIf } from '../data/const/colours';
import { GlobalData } from '../data/player/GlobalData';
import { Button, RichText } from '../engine';
import { MsgId } from '../net/proto/MsgId';
import { BaseView } from '../ui/BaseView';
import { paint } from '../ui/markup/HtmlUtils';
import { UIEffectComp } from '../ui/UIEffectComp';
import { CaptureSkill } from './CaptureSkill';
import { TuJianManager as collection } from './TuJianManager';

const GLOW = 500301;

/** Teaches how to capture souls; the collection begins with that. */
export class TuJianJiHuoView extends BaseView {
  readonly #ui = this.refs({ skill: CaptureSkill, glow: UIEffectComp, txtPrice: RichText, btnLearn: Button });

  override onLoad(): void {
    super.onLoad();
    this.watch([NET_ATT.attr_money, NET_ATT.attr_bind_money], this.#drawPrice);
  }

  override refresh(): void {
    this.#ui.skill.show();
    this.#ui.glow.play(GLOW, 0, -1);
    this.#drawPrice();
  }

  #drawPrice(): void {
    const price = Number(collection.constant('jhgold'));
    // Having exactly the price is enough.
    this.#ui.txtPrice.string = paint(greenIf(GlobalData.playerData.allMoney >= price), price);
  }

  onLearn(): void {
    // Success needs no work here: `TuJianDlg` hears that a skill was added and changes over to its
    // tabs.
    this.ask(MsgId.C2S_2207, null, () => {}, this.#ui.btnLearn);
  }
}
