/*
 * Shows inner power in two phases: at star 0 a price in money and a button to open it, afterwards
 * a ladder of stars paid with items. `#draw` reads the star once, leaves the common parts to
 * `showStep` of the base class and fills in the skill, the layer and the glow itself. Changes of
 * money redraw only the price.
 */
import { NET_ATT } from '../../data/attr/NetAtt';
import { greenIf } from '../../data/const/colours';
import { GlobalData } from '../../data/player/GlobalData';
import { LanguageConst } from '../../data/text/LanguageConst';
import { Label, RichText } from '../../engine';
import { EventType } from '../../kit/EventType';
import { format } from '../../kit/format';
import { MsgId } from '../../net/proto/MsgId';
import { SkillManager } from '../../skills/SkillManager';
import type { StepRow } from '../../ui/AttributeStep';
import { PopManager } from '../../ui/pop/PopManager';
import { UIEffectComp } from '../../ui/UIEffectComp';
import { UserModelComp } from '../../world/dress/UserModelComp';
import { LadderView, WITHOUT_ARTIFACT } from '../LadderView';
import { NeiGongManager as power } from './NeiGongManager';

const [OPENED, RISEN] = [500012, 500016];
/** Around ten stars. */
const FULL = 500340;

export class NeiGongView extends LadderView {
  readonly #ui = this.refs({
    model: UserModelComp,
    txtSkill: Label,
    txtLevel: Label,
    txtSkillDesc: Label,
    txtDesc: Label,
    txtPrice: RichText,
    glow: UIEffectComp,
    'btnRise/txt': Label,
  });

  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.NEI_GONG_LV_CHANGE, this.#draw);
    this.watch([NET_ATT.attr_money, NET_ATT.attr_bind_money], this.#drawPrice);
  }

  override refresh(): void {
    this.#ui.model.changeRes(WITHOUT_ARTIFACT);
    this.#draw();
  }

  #draw(): void {
    const { star } = power;
    const [now, next] = [power.row(star), power.row(star + 1)];
    // Star 0 shows none, 7 shows 7, 10 shows 10 and 13 shows 3, so a full layer stays visible
    // until the next one begins.
    const stars = star && (star % 10 || 10);
    // `next &&` keeps the null that marks the top; `gives(null)` would return a pair and pass for
    // another step. At star 0 the item lines stay empty, since opening costs money.
    this.showStep(power.gives(now), next && power.gives(next), star ? now?.needItem : null, stars);
    const { txtSkill, txtLevel, txtSkillDesc, txtDesc, glow, 'btnRise/txt': caption } = this.#ui;
    const skill = star ? SkillManager.getSkillConfig(now?.magics1Pars ?? '') : null;
    txtSkill.string = skill ? `${skill.name} LV.${skill.lv}` : '';
    txtSkillDesc.string = skill?.desc ?? '';
    txtLevel.string = now?.img ?? '';
    txtDesc.string = now?.desc ?? '';
    caption.string = star ? '升星' : '激活';
    // `stars` is 10 at each full layer, so the glow has to be stopped again on the following star.
    if (stars === 10) glow.play(FULL, 0, -1);
    else glow.stopPlay();
    this.#drawPrice();
  }

  #drawPrice(): void {
    const { txtPrice } = this.#ui;
    const { star, price } = power;
    txtPrice.node.active = !star;
    const colour = greenIf(GlobalData.playerData.allMoney >= price);
    txtPrice.string = format(LanguageConst.split_cost, colour, price);
  }

  /**
   * Goes by the colour that a step already carries instead of looking for a percent sign;
   * `showStep` then paints such rows purple.
   */
  protected override isRare([, , , color]: StepRow): boolean {
    return !!color;
  }

  onRise(): void {
    const { effect, btnRise } = this.ladder;
    // The answer tells the two phases apart: a value of 1 is the opening, anything else a further
    // star.
    this.ask(MsgId.C2S_2325, null, ({ intValue }) => effect.play(intValue === 1 ? OPENED : RISEN), btnRise);
  }

  onHelp(): void {
    PopManager.showRule(LanguageConst.neigong_info);
  }
}
