/*
 * Shows the current star beside the next one and sends the request to rise. Both rows come from
 * the rebirth manager, and the drawing is repeated whenever the life or the star changes, whether
 * through a press here or through the privilege. The effect after a press depends on whether the
 * life has changed with the star.
 */
import { NET_ATT } from '../../data/attr/NetAtt';
import { DialogName } from '../../data/DialogName';
import { Label, Node, RichText } from '../../engine';
import { MsgId } from '../../net/proto/MsgId';
import { PlatformManager } from '../../platform/PlatformManager';
import { LayerManager } from '../../ui/LayerManager';
import { UserModelComp } from '../../world/dress/UserModelComp';
import { LadderView, WITHOUT_ARTIFACT } from '../LadderView';
import { ZhuanShengManager as rebirth } from './ZhuanShengManager';

const NEW_STAR = 500011;
const NEW_LEVEL = 500013;
/** Who has the privilege is brought here at once. */
const PRIVILEGED_LEVEL = 15;
const VIP_TAB = 2;

export class ZhuanShengView extends LadderView {
  readonly #ui = this.refs({
    model: UserModelComp,
    txtLevel: Label,
    privilege: Node,
    txtPrivilege: RichText,
  });

  override onLoad(): void {
    super.onLoad();
    const name = PlatformManager.isKavoRenGame() ? '战帝特权' : '王者特权';
    this.#ui.txtPrivilege.string = `<color=#FFF5E4>激活</color><color=#ffac00>${name}</color><color=#FFF5E4>秒升15转 </color> <u><color=#00b03e>前往激活</color></u>`;
    // The privilege raises it without an answer to this page.
    this.watch([NET_ATT.net_zslevel, NET_ATT.zhuansheng_star], this.#draw);
  }

  override refresh(): void {
    this.#ui.model.changeRes(WITHOUT_ARTIFACT);
    this.#draw();
  }

  #draw(): void {
    const { level, star } = rebirth;
    const [now, next] = [rebirth.row(star), rebirth.row(star + 1)];
    // A row names the cost of reaching it, so the items come from the next row. The last argument
    // is the star's final digit: 13 gives 3 and 20 gives 0, but 20 as the highest star gives 9.
    this.showStep(
      rebirth.gives(now),
      next && rebirth.gives(next),
      next?.needItem,
      star % 10 || (next ? 0 : 9),
    );
    this.#ui.txtLevel.string = `${level}转`;
    this.#ui.privilege.active = level < PRIVILEGED_LEVEL;
  }

  onRise(): void {
    // Taken before the request; rebirth.level in the callback is read afresh, and a difference
    // means a new life.
    const { level } = rebirth;
    const { effect, btnRise } = this.ladder;
    // The new level and star have come before the answer.
    this.ask(MsgId.C2S_651, null, () => effect.play(rebirth.level === level ? NEW_STAR : NEW_LEVEL), btnRise);
  }

  onPrivilege(): void {
    LayerManager.instance.showDlg(DialogName.VipDlg, VIP_TAB);
  }
}
