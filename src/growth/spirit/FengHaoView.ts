/*
 * Shows the current rank beside the next one, with the gains, the materials, the level and the
 * money that the step takes. Everything is drawn from the manager's rows, again whenever the rank
 * or the player's level changes. A press only sends the request, and the page moves on when the
 * manager emits the upgrade.
 */
import { greenIf } from '../../data/const/colours';
import { GlobalData } from '../../data/player/GlobalData';
import { Label, Node } from '../../engine';
import { EventType } from '../../kit/EventType';
import { MsgId } from '../../net/proto/MsgId';
import { MoneyConsume } from '../../ui/MoneyConsume';
import { MsgManager } from '../../ui/messages/MsgManager';
import { PopManager } from '../../ui/pop/PopManager';
import { UIEffectComp } from '../../ui/UIEffectComp';
import { UserModelComp } from '../../world/dress/UserModelComp';
import { LadderView, PLAIN } from '../LadderView';
import { FengHaoManager as nobility } from './FengHaoManager';

const RISEN = 500329;

export class FengHaoView extends LadderView {
  readonly #ui = this.refs({
    model: UserModelComp,
    emblem: [UIEffectComp],
    txtRank: [Label],
    condition: Node,
    txtNeedLv: Label,
    price: MoneyConsume,
  });

  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.FENGHAO_UPGRADE, () => {
      this.ladder.effect.play(RISEN);
      this.#draw();
    });
    this.hear(EventType.ROLE_ATTR_LEVEL_CHANGE, this.#draw);
  }

  override refresh(): void {
    // Set here and not in the drawing, so a new rank or level leaves the model alone.
    this.#ui.model.changeRes(PLAIN);
    this.#draw();
  }

  #draw(): void {
    const { rank, row, gives, costs } = nobility;
    const [now, next] = [row(rank), row(rank + 1)];
    // At the last rank next is null and is passed on as such, so no further gains are shown.
    this.showStep(gives(now), next && gives(next), costs(now), 0);
    const { emblem, txtRank, condition, txtNeedLv, price } = this.#ui;
    // The first place shows the current rank and the second the next, or the current one again at
    // the top. Without a row the text reads (0级) and the emblem's effect is stopped.
    for (const [i, shown] of [now, next ?? now].entries()) {
      const { lv = 0, res = 0 } = shown ?? {};
      txtRank[i]!.string = `(${lv}级)`;
      if (lv && res) emblem[i]!.play(res, 0, -1);
      else emblem[i]!.stopPlay();
    }
    condition.active = next !== null;
    // A requirement of 0 reads 无 and is green, since any level meets it.
    const needLv = now?.needLv ?? 0;
    txtNeedLv.string = needLv ? `${needLv}级` : '无';
    txtNeedLv.color = greenIf(GlobalData.playerData.level >= needLv);
    price.init(now?.needMoney ?? 0);
  }

  onRise(): void {
    this.ask(MsgId.C2S_1501, null, () => {}, this.ladder.btnRise);
  }
  onMore(): void {
    // Only the first missing material gets help, so after obtaining it another press leads to the
    // next.
    const missing = nobility.missing();
    if (missing) PopManager.showHelp(missing);
    else MsgManager.showErrorText('材料已足够');
  }
}
