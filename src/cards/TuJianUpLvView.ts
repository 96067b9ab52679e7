/*
 * Draws the cards of a rank as rows and, beside them, the rank's suits and the sum of what its
 * cards give. Rows do not raise a card themselves: their button hands the card to the dialog,
 * which sends the request. Both the rows and the suit counts read levels from the collection, so
 * neither keeps a level that could grow stale.
 */
import { MagicManager } from '../data/attr/MagicManager';
import { ConfigManager } from '../data/config/ConfigManager';
import { DialogName } from '../data/DialogName';
import { LanguageConst } from '../data/text/LanguageConst';
import { Button, Label, Node, RichText, Sprite } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { format } from '../kit/format';
import type { Gives } from '../ui/AttributeStep';
import { LayerManager } from '../ui/LayerManager';
import { ListItem } from '../ui/ListItem';
import { CardPicture, cardPicture } from './CardPicture';
import { RankView } from './RankView';
import { type Card, TuJianManager as collection, type Ladder } from './TuJianManager';

/**
 * The pair of attribute names and values is spread into two arguments; an empty result gives an
 * empty string, which the rank's sum relies on for its fallback text.
 */
export const linesOf = (gives: Gives): string =>
  MagicManager.getCompareMagicAttr(...gives)
    .map(({ name, value }) => `${name}：${value}`)
    .join('<br/>');

export class LevelCardRow extends ListItem<Card> {
  readonly #ui = this.refs({
    card: CardPicture,
    txtLevel: Label,
    btnRise: Button,
    'btnRise/txt': Label,
    dot: Node,
    imgMax: Node,
  });

  override updateByDataSource(): void {
    const data = this.dataSource!;
    const { card, txtLevel, btnRise, 'btnRise/txt': caption, dot, imgMax } = this.#ui;
    const { lv } = collection.record(data.id);
    const isTop = !collection.next(data, 'lv');
    // A card without a row for its present level falls back to a count of 0 instead of failing.
    const { needItemId = '', needItemCount = 0 } = collection.now(data, 'lv') ?? {};
    card.show(data);
    txtLevel.string = lv ? `${lv}级` : '未激活';
    btnRise.node.active = !isTop;
    imgMax.active = isTop;
    caption.string = lv ? '升  级' : '激  活';
    // From level 1 on the dialog can be opened whatever the bag holds; a card not yet activated
    // needs its full material first. The dot is decided separately, by canRise.
    btnRise.interactable = lv > 0 || ItemManager.checkItemEnough(needItemId, Number(needItemCount));
    dot.active = collection.canRise(data, 'lv');
  }

  onRise(): void {
    LayerManager.instance.showDlg(DialogName.TuJianShengJiDlg, this.dataSource);
  }
}

/** The cards and their levels; all of a rank together make two suits. */
export class TuJianUpLvView extends RankView {
  protected readonly ladder: Ladder = 'lv';
  readonly #ui = this.refs({
    picture: Sprite,
    suit: [RichText],
    gives: [RichText],
    done: Node,
    sum: RichText,
  });

  protected drawRank(cards: readonly Card[]): void {
    const { picture, suit, gives, done, sum } = this.#ui;
    const [first] = cards;
    // A rank without cards has no picture or suits to look up, so what was drawn before stays.
    if (!first) return;
    this.loadRemoteImg(cardPicture(`tujian_rank${first.rank}`), picture);
    const suits = ConfigManager.getTuJianSuitByRank(first.rank).slice(0, 2);
    // For each suit, the cards that have reached its level. With levels 5, 3 and 0 and suits at 1
    // and 5, the counts are 2 and 1 of 3.
    const counts = suits.map(({ lv }) => cards.filter(({ id }) => collection.record(id).lv >= lv).length);
    // The length is tested first because a rank may have fewer than two suits, and then it is
    // never done.
    const isDone = counts.length > 1 && counts[1]! >= cards.length;
    // Of the second suit alone when it is complete.
    const shown = isDone ? [1] : [0, 1];
    for (const [place, line] of suit.entries()) {
      // Place and suit differ once the rank is done: place 0 then shows suit 1, and place 1 finds
      // nothing, becomes -1 and is hidden since no row has that index.
      const i = shown[place] ?? -1;
      const row = suits[i];
      line.node.active = gives[place]!.node.active = !!row;
      if (!row) continue;
      const { tujiansuit1, tujiansuit2, tujiansuit3 } = LanguageConst;
      const count = `[${counts[i]}/${cards.length}]`;
      line.string = [
        `${first.rankname}全套`,
        format(tujiansuit1, row.lv),
        '级以上',
        format(counts[i]! >= cards.length ? tujiansuit2 : tujiansuit3, count),
      ].join('');
      gives[place]!.string = linesOf([row.magics, row.magicsPars]);
    }
    done.active = isDone;
    sum.string = linesOf(collection.sum(cards, this.ladder)) || '暂无属性';
  }
}
