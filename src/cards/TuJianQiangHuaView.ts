/*
 * Strengthens cards on the `slv` ladder, with a row for each card of a rank and the details of the
 * chosen one. The base class draws tabs and cards and then calls `drawRank`, which settles the
 * selection and the rank's sum before `#drawCard` fills in the details. `onRise` sends only the
 * card's id; the change event later brings the redraw and the effect.
 */
import { Button, Label, Node, RichText } from '../engine';
import { EventType } from '../kit/EventType';
import { MsgId } from '../net/proto/MsgId';
import { stepsOf } from '../ui/AttributeStep';
import { ItemConsume } from '../ui/ItemConsume';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { UIEffectComp } from '../ui/UIEffectComp';
import { CardPicture } from './CardPicture';
import { RankView } from './RankView';
import { type Card, TuJianManager as collection, type Ladder } from './TuJianManager';
import { linesOf } from './TuJianUpLvView';

const STRENGTHENED = 500014;

export class StrongCardRow extends ListItem<Card> {
  readonly #ui = this.refs({ card: CardPicture, txtLevel: Label, dot: Node });

  override updateByDataSource(): void {
    const data = this.dataSource!;
    const { card, txtLevel, dot } = this.#ui;
    const { lv, slv } = collection.record(data.id);
    card.show(data);
    // Level 0 is a card that is not activated, and its strength is left out. Level 3 with strength
    // 12 reads 3级  强化+12.
    txtLevel.string = lv ? `${lv}级  强化+${slv}` : '未激活';
    dot.active = collection.canRise(data, 'slv');
  }
}

/** Activated cards are strengthened with the essence of others. */
export class TuJianQiangHuaView extends RankView {
  protected readonly ladder: Ladder = 'slv';
  readonly #ui = this.refs({
    txtName: Label,
    txtStrength: Label,
    attributes: List,
    sum: RichText,
    step: Node,
    cost: ItemConsume,
    btnRise: Button,
    dotRise: Node,
    imgMax: Node,
    imgLocked: Node,
    effect: UIEffectComp,
  });
  #rank = 0;

  override onLoad(): void {
    super.onLoad();
    UIEffectComp.prepare(this.node, STRENGTHENED);
    // Choosing a card redraws only the details; the sum belongs to the whole rank and stays.
    this.page.cards.selectedCallBack = () => this.#drawCard();
    // Not on what the bag gains: nothing has been strengthened then.
    this.hear(EventType.TU_JIAN_QIANGHUA_CHANGE, () => this.#ui.effect.play(STRENGTHENED));
  }

  protected drawRank(cards: readonly Card[]): void {
    const { list, rank } = { list: this.page.cards, rank: cards[0]?.rank ?? 0 };
    // Another rank begins with its first card; the same one keeps the card that was chosen.
    if (rank !== this.#rank || list.selectedId < 0) list.selectedId = 0;
    this.#rank = rank;
    this.#ui.sum.string = linesOf(collection.sum(cards, this.ladder)) || '暂无属性';
    // Called even if the selection has not moved, because the record of the same card may have
    // changed.
    this.#drawCard();
  }

  #drawCard(): void {
    const card: Card | null = this.page.cards.selectedData;
    if (!card) return;
    const { txtName, txtStrength, attributes, step, cost, dotRise, imgMax, imgLocked } = this.#ui;
    const { lv, slv } = collection.record(card.id);
    const [now, next] = [collection.now(card, 'slv'), collection.next(card, 'slv')];
    txtName.string = `${card.rankname}.${card.name}`;
    txtStrength.string = `强化+${slv}`;
    attributes.setData(stepsOf(collection.gives(now), next && collection.gives(next)));
    // The step is offered for an activated card below the top. The other two marks are
    // independent, so a locked card shows `imgLocked` whatever its next step.
    step.active = lv > 0 && !!next;
    imgMax.active = !next;
    imgLocked.active = !lv;
    dotRise.active = collection.canRise(card, 'slv');
    // The cost stands in the row of the present strength: going from +4 to +5 costs what row 4
    // names. At the top there is no cost to set.
    if (next && now) cost.init(now.needItemId, now.needItemCount ?? 0, { showAdd: true });
  }

  onRise(): void {
    const card: Card | null = this.page.cards.selectedData;
    if (card) this.ask(MsgId.C2S_2201, { strValue: card.id }, () => {}, this.#ui.btnRise);
  }
}
