/*
 * Shows a single card with its level, its present and next attributes, and the cost of the step
 * between. The card handed to refresh is kept, and every redraw reads its level and rows afresh
 * from the collection. A press only sends the request; the picture changes when the level event or
 * a change of card items is heard, so nothing is shown before the collection has it.
 */
import { Button, Label, Node } from '../engine';
import { EventType } from '../kit/EventType';
import { MsgId } from '../net/proto/MsgId';
import { stepsOf } from '../ui/AttributeStep';
import { BaseDialog } from '../ui/BaseDialog';
import { ItemConsume } from '../ui/ItemConsume';
import { List } from '../ui/List';
import { UIEffectComp } from '../ui/UIEffectComp';
import { CardPicture } from './CardPicture';
import { type Card, TuJianManager as collection, isCard } from './TuJianManager';

const [ACTIVATED, RISEN] = [500012, 500016];

/** One card: its activation, and its way up. */
export class TuJianShengJiDlg extends BaseDialog {
  readonly #ui = this.refs({
    card: CardPicture,
    txtLevel: Label,
    attributes: List,
    cost: ItemConsume,
    btnRise: Button,
    'btnRise/txt': Label,
    dot: Node,
    imgMax: Node,
    effect: UIEffectComp,
  });
  #card: Card | null = null;

  override onLoad(): void {
    super.onLoad();
    UIEffectComp.prepare(this.node, ACTIVATED, RISEN);
    this.hear(EventType.TU_JIAN_LV_CHANGE, ({ strValue: id, intValue: level }) => {
      // Any card's level change redraws, but the effect plays only for the card on show: level 1
      // is an activation, other levels a rise.
      if (id === this.#card?.id) this.#ui.effect.play(level === 1 ? ACTIVATED : RISEN);
      this.#draw();
    });
    this.hear(EventType.ITEM_CHANGE, (changes) => {
      if (!changes || Object.keys(changes).some(isCard)) this.#draw();
    });
  }

  override refresh(card: Card | null): void {
    this.#card = card;
    this.#draw();
  }

  #draw(): void {
    if (!this.#card) return;
    const { card, txtLevel, attributes, cost, btnRise, 'btnRise/txt': caption, dot, imgMax } = this.#ui;
    const { lv } = collection.record(this.#card.id);
    const [now, next] = [collection.now(this.#card, 'lv'), collection.next(this.#card, 'lv')];
    card.show(this.#card);
    txtLevel.string = lv ? `${lv}级` : '未激活';
    caption.string = lv ? '升 级' : '激 活';
    attributes.setData(stepsOf(collection.gives(now), next && collection.gives(next)));
    btnRise.node.active = cost.node.active = !!next;
    imgMax.active = !next;
    dot.active = collection.canRise(this.#card, 'lv');
    // The price of the next step stands in the row of the present level, so both rows must exist.
    if (next && now) cost.init(now.needItemId, now.needItemCount ?? 0, { showAdd: true });
  }

  onRise(): void {
    // The callback is empty because the redraw comes with TU_JIAN_LV_CHANGE.
    if (this.#card) this.ask(MsgId.C2S_2200, { strValue: this.#card.id }, () => {}, this.#ui.btnRise);
  }
}
