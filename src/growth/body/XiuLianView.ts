/*
 * Draws the cultivation page from the client's copy of level and spirit. A change of either
 * attribute leads to #draw, which reads the rows of the current and the next level and sets orbs,
 * price, caption and hint from them. Presses go to the manager's rise, which also serves automatic
 * gathering, so the page itself keeps no state of a pending step.
 */
import { NET_ATT } from '../../data/attr/NetAtt';
import { COLOR_CONST, greenIf } from '../../data/const/colours';
import { SERVER_DOWN_TYPE } from '../../data/const/scenes';
import { GameUtils } from '../../data/GameUtils';
import { LanguageConst } from '../../data/text/LanguageConst';
import { Label, Node, RichText, Sprite } from '../../engine';
import { MsgId } from '../../net/proto/MsgId';
import { paint } from '../../ui/markup/HtmlUtils';
import { PopManager } from '../../ui/pop/PopManager';
import { UIEffectComp } from '../../ui/UIEffectComp';
import { UserModelComp } from '../../world/dress/UserModelComp';
import { LadderView, PLAIN } from '../LadderView';
import { XiuLianManager as cultivation } from './XiuLianManager';

const RISEN = 500017;
const ORBS = 5;
/** What the numerals' font has for each sign. */
const NUMERALS: Readonly<Record<string, string>> = {
  ...Object.fromEntries([...'十一二三四五六七八九'].map((sign, i) => [sign, String(i)])),
  阶: 'j',
  重: 'c',
};

export class XiuLianView extends LadderView {
  readonly #ui = this.refs({
    model: UserModelComp,
    imgName: Sprite,
    txtLevel: Label,
    fill: [Sprite],
    glow: [UIEffectComp],
    frame: Node,
    txtHint: Label,
    txtSpirit: RichText,
    auto: Node,
    'btnRise/txt': Label,
  });

  override onLoad(): void {
    super.onLoad();
    for (const light of this.#ui.glow) light.startPlay(-1);
    this.watch([NET_ATT.attr_ling_count, NET_ATT.attr_xiulian_lv], this.#draw);
    // Listens to the message itself, since the answer to rise goes to the manager. Steps that were
    // gathered automatically are celebrated this way too.
    this.hear(MsgId.S2C_2161, (code) => {
      if (code === 0) this.ladder.effect.play(RISEN);
    });
  }

  override refresh(): void {
    this.#ui.model.changeRes(PLAIN);
    this.#draw();
  }

  #draw(): void {
    // The two getters are read once, so the whole drawing uses one level and one amount. The
    // functions row and gives don't use this and may be taken off the object.
    const { level, spirit, row, gives } = cultivation;
    const [now, next] = [row(level), row(level + 1)];
    const need = now?.needLq ?? 0;
    const full = now?.step ?? 0;
    // With five orbs full the row stands before a breakthrough, which costs items instead of
    // spirit.
    const isFull = full === ORBS;
    this.showStep(gives(now), next && gives(next), now?.needItem, 0);

    const {
      imgName,
      txtLevel,
      fill,
      glow,
      frame,
      txtHint,
      txtSpirit,
      auto,
      'btnRise/txt': caption,
    } = this.#ui;
    // Translates sign by sign and drops signs the font lacks: 三阶二重 becomes 3j2c.
    txtLevel.string = [...(now?.name ?? '')].map((sign) => NUMERALS[sign] ?? '').join('');
    const name = now?.img;
    if (name) this.loadRemoteImg(GameUtils.getDownSeverImgUrl(SERVER_DOWN_TYPE.ICON_NAME, name), imgName);
    // With full = 2, need = 100 and spirit = 40, orbs 0 and 1 are whole and glow, orb 2 is filled
    // to 0.4, and the rest are hidden. A need of 0 is never divided by.
    fill.forEach((orb, i) => {
      orb.node.active = i <= full;
      orb.fillRange = i === full && need ? Math.min(spirit / need, 1) : 1;
      glow[i]!.node.active = i < full;
    });
    frame.active = !isFull;
    // At five full orbs there is no orb left to feed, so the frame, hidden by then, stays where it
    // was.
    const fed = fill[full]?.node.parent;
    if (fed) frame.setPosition(fed.x, fed.y);
    auto.active = !isFull && next !== null;
    caption.string = isFull ? '突 破' : '聚 灵';

    const isEnough = spirit >= need;
    txtSpirit.node.active = !now?.needItem;
    const price = paint(greenIf(isEnough), spirit) + paint(COLOR_CONST.DEFAULT1, ` / ${need}`);
    txtSpirit.string = paint(COLOR_CONST.DEFAULT3, '消耗灵气：') + price;
    if (!next) txtHint.string = '';
    else if (isFull) txtHint.string = '注:突破后才可以继续聚灵';
    else txtHint.string = isEnough ? '注:聚灵后才可继续收集灵气' : '';
  }

  onRise(): void {
    cultivation.rise(this.ladder.btnRise);
  }
  onHelp(): void {
    PopManager.showRule(LanguageConst.xiulian_help);
  }
}
