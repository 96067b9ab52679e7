/*
 * Shows the levels of all places and, for the chosen one, its gains, costs and chance. Choosing a
 * place only changes #place and draws again. A try is sent by onRise, but its outcome comes back
 * as an event from the manager, which plays the effect or reports the failure before the page is
 * redrawn.
 */
import { ITEM_ID } from '../../data/const/items';
import { Label, Node } from '../../engine';
import { EventType } from '../../kit/EventType';
import { numAccMul } from '../../kit/numbers';
import { MsgId } from '../../net/proto/MsgId';
import { MoneyConsume } from '../../ui/MoneyConsume';
import { MsgManager } from '../../ui/messages/MsgManager';
import { UserModelComp } from '../../world/dress/UserModelComp';
import { LadderView, PLAIN } from '../LadderView';
import { YiJinFaSuiManager as body } from './YiJinFaSuiManager';

const RISEN = 500016;

/** Ten places of the body, of which one is chosen. */
export class YiJinFaSuiView extends LadderView {
  readonly #ui = this.refs({
    model: UserModelComp,
    txtLv: [Label],
    ring: [Node],
    dot: [Node],
    price: MoneyConsume,
    txtRate: Label,
    'btnRise/redpoint': Node,
  });
  /**
   * Places count from 1, while the lists of nodes count from 0.
   */
  #place = 1;

  override onLoad(): void {
    super.onLoad();
    this.#ui.model.changeRes(PLAIN);
    // The manager has stored the level before it emits, so #draw already reads the new one. The
    // argument is 0 after a failed try.
    this.hear(EventType.YJFS_LV_CHANGE, (changed) => {
      if (changed) this.ladder.effect.play(RISEN);
      else MsgManager.showErrorText('升级失败');
      this.#draw();
    });
    this.#draw();
  }

  #draw(): void {
    const { txtLv, ring, dot, price, txtRate, 'btnRise/redpoint': mark } = this.#ui;
    const place = this.#place;
    // Worked out once for all dots and the button's mark.
    const ready = body.ready();
    txtLv.forEach((label, i) => {
      label.string = `Lv.${body.levelOf(i + 1)}`;
      ring[i]!.active = i + 1 === place;
      dot[i]!.active = ready.has(i + 1);
    });
    mark.active = ready.has(place);

    const level = body.levelOf(place);
    // Costs and rate stand in the row of the current level; the next row only supplies the gains
    // and shows that there is a further step.
    const [now, next] = [body.row(place, level), body.row(place, level + 1)];
    const { costGold, costShenShi, costItem, rate } = now ?? {};
    const stones = costShenShi ? [[ITEM_ID.HDSS_ID, String(costShenShi)]] : [];
    this.showStep(body.gives(now), next && body.gives(next), [...stones, ...(costItem ? [costItem] : [])], 0);
    price.node.active = !!costGold;
    if (costGold) price.init(costGold);
    // The rate is a fraction: 0.35 is shown as 35%. At the top level the text is empty.
    txtRate.string = next && rate ? `成功率：${numAccMul(rate, 100)}%` : '';
  }

  onPlace(_event: unknown, place: number): void {
    // A place that isn't open yet leaves the earlier choice standing.
    if (!body.isOpen(place)) {
      MsgManager.showError('e_yijinfasuifankang');
      return;
    }
    this.#place = place;
    this.#draw();
  }

  onRise(): void {
    // The callback is empty because the outcome is handled by the listener in onLoad.
    this.ask(MsgId.C2S_2261, { intValue: this.#place }, () => {}, this.ladder.btnRise);
  }
}
