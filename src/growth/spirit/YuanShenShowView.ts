/*
 * Shows the step from the present level of the spirit to the next, with gains, cost, picture and
 * text, and asks the server for the rise. The reply to that request draws nothing here, since its
 * callback is empty. The effect and the redraw come with YUANSHEN_UPGRADE, which the manager emits
 * once the new level is stored.
 */
import { SERVER_DOWN_TYPE } from '../../data/const/scenes';
import { DialogName } from '../../data/DialogName';
import { GameUtils } from '../../data/GameUtils';
import { Label, Node, RichText, Sprite } from '../../engine';
import { EventType } from '../../kit/EventType';
import { getComFontTxt } from '../../kit/numbers';
import { MsgId } from '../../net/proto/MsgId';
import { LayerManager } from '../../ui/LayerManager';
import { UIEffectComp } from '../../ui/UIEffectComp';
import { UserModelComp } from '../../world/dress/UserModelComp';
import { LadderView } from '../LadderView';
import { YuanShenManager as spirit } from './YuanShenManager';

const RISEN = 500016;

export class YuanShenShowView extends LadderView {
  readonly #ui = this.refs({
    figure: UserModelComp,
    light: UIEffectComp,
    nameBox: Node,
    txtLevel: Label,
    imgName: Sprite,
    txtDesc: RichText,
  });

  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.YUANSHEN_UPGRADE, () => {
      this.ladder.effect.play(RISEN);
      this.#draw();
    });
  }

  override refresh(): void {
    this.#ui.figure.changeRes({ weaponId: -1, wingId: -1, fabaoId: -1, hunhuanLv: -1 });
    this.#draw();
  }

  /** Who has no spirit yet sees the first one. */
  #draw(): void {
    // The methods can be taken off the object because none of them uses `this`. The level is read
    // once, so the whole drawing rests on one value.
    const { level, row, gives, costs } = spirit;
    // At level 0 both are row 1, at level 3 they are rows 3 and 4. At the last level `next` is
    // null, and the cost is then empty.
    const [now, next] = [row(level || 1), row(level + 1)];
    const [first, second] = costs(next);
    const cost = [first, second].flatMap((one) => (one ? [one.map(String)] : []));
    this.showStep(gives(level ? now : null), next && gives(next), cost, 0);
    const { light, nameBox, txtLevel, imgName, txtDesc } = this.#ui;
    nameBox.active = level > 0;
    txtLevel.string = getComFontTxt(level);
    const name = now?.nameicon;
    if (name) this.loadRemoteImg(GameUtils.getDownSeverImgUrl(SERVER_DOWN_TYPE.ICON_NAME, name), imgName);
    if (now?.res) light.play(now.res, 0, -1);
    else light.stopPlay();
    txtDesc.string = now?.desc ?? '';
  }

  onRise(): void {
    // At the last level there is no row to ask for, so nothing is sent.
    const next = spirit.row(spirit.level + 1);
    if (next) this.ask(MsgId.C2S_1502, { intValue: next.lv }, () => {}, this.ladder.btnRise);
  }
  onList(): void {
    LayerManager.instance.showDlg(DialogName.YuanShenView);
  }
}
