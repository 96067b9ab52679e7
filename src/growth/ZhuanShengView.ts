/*
 * Shows the player's rebirth level and star, what the next star changes and what it costs. The
 * state is read from the player's record through `rebirth` at each drawing, and nothing is kept
 * here. Opening the page and changes of the two watched attributes both end in `#draw`, while
 * `onRise` only sends the request and picks the effect for the answer.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { DialogName } from '../data/DialogName';
import { Button, Label, Node, RichText } from '../engine';
import { PlatformManager } from '../platform/PlatformManager';
import { BaseView } from '../ui/BaseView';
import { ItemConsume } from '../ui/ItemConsume';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { StarRow } from '../ui/StarRow';
import { UIEffectComp } from '../ui/UIEffectComp';
import { UserModelComp } from '../world/dress/UserModelComp';
import { attributeSteps } from './AttributeStep';
import { ZhuanShengManager as rebirth } from './ZhuanShengManager';

const NEW_STAR = 500011;
const NEW_LEVEL = 500013;
/** Who has the privilege is brought here at once. */
const PRIVILEGED_LEVEL = 15;
const VIP_TAB = 2;

/** The star of rebirth: what it gives, what the next one gives, and what it costs. */
export class ZhuanShengView extends BaseView {
  readonly #ui = this.refs({
    model: UserModelComp,
    effect: UIEffectComp,
    txtLevel: Label,
    stars: StarRow,
    attributes: List,
    step: Node,
    cost: [ItemConsume],
    btnRise: Button,
    imgMax: Node,
    privilege: Node,
    txtPrivilege: RichText,
  });

  override onLoad(): void {
    super.onLoad();
    const privilege = PlatformManager.isKavoRenGame() ? '战帝特权' : '王者特权';
    this.#ui.txtPrivilege.string = `<color=#FFF5E4>激活</color><color=#ffac00>${privilege}</color><color=#FFF5E4>秒升15转 </color> <u><color=#00b03e>前往激活</color></u>`;
    // The privilege raises it without a reply to this page.
    this.watch([NET_ATT.net_zslevel, NET_ATT.zhuansheng_star], this.#draw);
  }

  override refresh(): void {
    this.#ui.model.showPlayer();
    this.#draw();
  }

  #draw(): void {
    const ui = this.#ui;
    const { level, star, next } = rebirth;
    const now = rebirth.row();
    ui.txtLevel.string = `${level}转`;
    // Star 23 shows 3. A multiple of ten shows 0 while there is a next star, but 9 at the top, so
    // the last row does not look empty.
    ui.stars.value = star % 10 || (next ? 0 : 9);
    // At the top the current row is compared with itself, which keeps the attributes listed with
    // equal values.
    ui.attributes.setData(attributeSteps(now, next ?? now));
    ui.privilege.active = level < PRIVILEGED_LEVEL;

    ui.step.active = next !== null;
    ui.imgMax.active = next === null;
    ui.cost.forEach((line, i) => {
      // The price stands in the row of the star to be reached, so it comes from `next`; lines
      // beyond its items are hidden.
      const [item, count] = next?.needItem?.[i] ?? [];
      line.node.active = item !== undefined;
      if (item) line.init(item, count!, { showAdd: true });
    });
  }

  /**
   * The level is noted before asking. If it was 3 and is still 3 at the answer, only a star was
   * gained; if it is 4, the effect for a new level plays.
   */
  onRise(): void {
    const { level } = rebirth;
    const { effect, btnRise } = this.#ui;
    // The new level and star have come before the answer.
    this.ask(651, null, () => effect.play(rebirth.level === level ? NEW_STAR : NEW_LEVEL), btnRise);
  }

  onPrivilege(): void {
    LayerManager.instance.showDlg(DialogName.VipDlg, VIP_TAB);
  }
}
