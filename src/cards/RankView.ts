/*
 * Base for pages that list cards under rank tabs. `#fill` rebuilds the tabs, and `#drawRank` puts
 * the cards of the selected tab in the list and hands them on to the subclass. Events of the
 * page's ladder or of card items redraw both.
 */
import { EventType, type ItemChanges } from '../kit/EventType';
import { BaseView } from '../ui/BaseView';
import { List } from '../ui/List';
import { type Card, TuJianManager as collection, isCardStuff, type Ladder } from './TuJianManager';

interface Rank {
  readonly title: string;
  readonly lit: boolean;
  readonly cards: readonly Card[];
}

/** Cards that grow on one of their ladders, with a tab for each rank. */
export abstract class RankView extends BaseView {
  /**
   * `onLoad` already reads it to choose its event, so a subclass must have set it by then.
   */
  protected abstract readonly ladder: Ladder;
  protected readonly page = this.refs({ ranks: List, cards: List });

  override onLoad(): void {
    super.onLoad();
    const { ranks, cards } = this.page;
    ranks.keyOf = ({ title }: Rank) => title;
    ranks.selectedCallBack = () => this.#drawRank();
    cards.keyOf = ({ id }: Card) => id;
    this.hear(collection.changed(this.ladder), this.#redraw);
    this.hear(EventType.ITEM_CHANGE, (changes?: ItemChanges) => {
      // A change that names no items may concern cards, so it redraws too.
      if (!changes || Object.keys(changes).some(isCardStuff)) this.#redraw();
    });
  }

  override refresh(): void {
    this.#fill();
    this.page.ranks.selectedId = 0;
  }

  #fill(): void {
    const ranks = collection.ranks().map((cards): Rank => {
      const lit = cards.some((card) => collection.canRise(card, this.ladder));
      return { title: cards[0]!.rankname, lit, cards };
    });
    this.page.ranks.setData(ranks);
  }

  #redraw(): void {
    this.#fill();
    this.#drawRank();
  }

  #drawRank(): void {
    // With no tab selected the list is emptied, and the subclass is still called, with no cards.
    const { cards = [] }: Partial<Rank> = this.page.ranks.selectedData ?? {};
    this.page.cards.setData(cards);
    this.drawRank(cards);
  }

  protected abstract drawRank(cards: readonly Card[]): void;
}
