/*
 * Lets the player pick a stack of cards, a target and a number, and asks the server to convert
 * them for money. The source and the target are the page's state, and #draw derives everything
 * visible from them and from whether the target box is open. The usual path is choose, onChoose, a
 * selection in the list, onCloseBox, then onSubmit; choosing another source starts it over. The
 * source is looked up in the bag at each draw, so a stack that is gone clears both choices.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import type { RowOf } from '../data/config/rows';
import { COST_MONEY_TYPE } from '../data/const/money';
import { LanguageConst } from '../data/text/LanguageConst';
import { Button, Label, Node } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { EventType } from '../kit/EventType';
import { MsgId } from '../net/proto/MsgId';
import type { ItemMsg } from '../net/proto/messages';
import { BaseView } from '../ui/BaseView';
import { ItemCell } from '../ui/ItemCell';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { MoneyConsume } from '../ui/MoneyConsume';
import { MsgManager } from '../ui/messages/MsgManager';
import { NumberStepper } from '../ui/NumberStepper';
import { PopManager } from '../ui/pop/PopManager';
import { bagOfCards, showChoice } from './choice';
import { TuJianManager as collection, isCard } from './TuJianManager';

type Kind = RowOf<'GameTuJianZhuanHuanData'>;
/** A card, or whatever comes. */
type Target = Kind | 'random';

const RANDOM = '随机图鉴';
const [HINT, CHOSEN] = ['#DFCAA4', '#00ff00'];
const kindOf = (itemId: string): Kind | null => ConfigManager.getTuJianZhuanHuaById(itemId);

export class TargetRow extends ListItem<Target> {
  readonly #ui = this.refs({ cell: ItemCell, random: Node, txtName: Label, txtLevel: Label });

  override updateByDataSource(): void {
    const target = this.dataSource!;
    const { cell, random, txtName, txtLevel } = this.#ui;
    const isRandom = target === 'random';
    random.active = isRandom;
    cell.node.active = !isRandom;
    txtName.string = isRandom ? RANDOM : target.name;
    txtLevel.string = '';
    if (isRandom) return;
    const { lv } = collection.record(target.id);
    txtLevel.string = lv ? `${lv}级` : '未激活';
    txtLevel.color = lv ? '#EBFF00' : '#ff0000';
    cell.init({ id: target.itemId, count: 1, isBinded: 0 });
  }
}

/** Cards become others of their grade. */
export class TuJianZhuanHuaView extends BaseView {
  readonly #ui = this.refs({
    bag: List,
    source: ItemCell,
    txtSource: Label,
    target: ItemCell,
    random: Node,
    txtTarget: Label,
    locked: Node,
    btnChoose: Button,
    payment: Node,
    stepper: NumberStepper,
    price: MoneyConsume,
    btnSubmit: Button,
    box: Node,
    targets: List,
  });
  /** By its own id: the bag may change. */
  #source = '';
  #target: Target | null = null;

  override onLoad(): void {
    super.onLoad();
    const { bag, stepper, targets } = this.#ui;
    bag.renderCallback = (node, _i, item: ItemMsg | null) =>
      showChoice(node.getComponent(ItemCell)!, item, !!item && item.realId === this.#source, () =>
        this.choose(item!),
      );
    // Only remembers the target. The page shows it when the box closes, since #draw treats an open
    // box as undecided.
    targets.selectedCallBack = (_node, _i, _last, target: Target) => {
      this.#target = target;
    };
    // A new number changes nothing but the price, so the whole page is not drawn again.
    stepper.resgiterCallBack(() => this.#drawPrice());
    this.hear(EventType.ITEM_CHANGE, (changes) => {
      // A change without a list of items may concern cards too, so it also redraws.
      if (!changes || Object.keys(changes).some(isCard)) this.#draw();
    });
  }

  override refresh(): void {
    this.#begin('');
  }

  /**
   * Null when nothing is chosen or the stack has left the bag; callers must allow for both.
   */
  get #thing(): ItemMsg | null {
    return ItemManager.getItemInfoByRealId(this.#source);
  }

  /**
   * A new source drops the old target, because each kind has its own list of targets and its own
   * prices.
   */
  #begin(source: string): void {
    this.#source = source;
    this.#target = null;
    this.#ui.box.active = false;
    this.#draw();
  }

  /** The chosen one again leaves none chosen. */
  choose({ id, realId }: ItemMsg): void {
    // A card without a conversion row is refused before any state changes, so the earlier choice
    // stays.
    if (!kindOf(id)) MsgManager.showErrorText('该图鉴无法转化');
    else this.#begin(realId === this.#source ? '' : realId);
  }

  #draw(): void {
    const { bag, source, txtSource, target, random, txtTarget, locked, btnChoose, payment, stepper } =
      this.#ui;
    const thing = this.#thing;
    // The stack may have been used up since the last draw; a target without a source would leave a
    // price for nothing.
    if (!thing) {
      this.#source = '';
      this.#target = null;
    }
    bag.setData(bagOfCards());
    source.node.active = !!thing;
    txtSource.string = thing ? ItemManager.getItemName(thing.id) : '请选择要转化的图鉴';
    txtSource.color = thing ? ItemManager.getItemColor(thing.id) : HINT;
    if (thing) source.init(thing, { showCount: false });

    // While the list is open nothing is decided, and nobody has seen a price.
    const { box, btnSubmit } = this.#ui;
    btnSubmit.interactable = !box.active;
    const chosen = box.active ? null : this.#target;
    const card = chosen && chosen !== 'random' ? chosen : null;
    target.node.active = !!card;
    random.active = chosen === 'random';
    if (card) target.init({ id: card.itemId, count: 1, isBinded: 0 });
    // Marks a target card that the player has not activated yet, that is, one at level 0. It can
    // still be chosen.
    locked.active = !!card && !collection.record(card.id).lv;
    txtTarget.string = card ? ItemManager.getItemName(card.itemId) : chosen ? RANDOM : '点击选择转化目标';
    txtTarget.color = card ? ItemManager.getItemColor(card.itemId) : chosen ? CHOSEN : HINT;
    btnChoose.node.active = !chosen;
    payment.active = !!chosen;
    if (!chosen || !thing) return;
    // The number is read before init and put back after it, cut to what the stack still holds: 12
    // wanted of a stack that has shrunk to 5 becomes 5.
    const count = Math.min(stepper.value, thing.count);
    stepper.init(thing.count, 1);
    stepper.setText(count);
    this.#drawPrice();
  }

  #drawPrice(): void {
    const kind = this.#thing && kindOf(this.#thing.id);
    if (!kind) return;
    // Both prices belong to the source card, not to the target. At 30 apiece, 4 cards cost 120.
    const each = this.#target === 'random' ? kind.moneyRandom : kind.money;
    this.#ui.price.init(each * this.#ui.stepper.value, COST_MONEY_TYPE.GOLD_ALL);
  }

  onChoose(): void {
    const { box, targets } = this.#ui;
    const kind = this.#thing && kindOf(this.#thing.id);
    // Target keys without a conversion row are dropped, and a missing source gives an empty list.
    const others = (kind?.targetId ?? []).flatMap((key) => kindOf(key) ?? []);
    others.sort((a, b) => a.index - b.index);
    // The box must be open before #draw runs below, or a target from an earlier visit would be
    // shown as decided.
    box.active = true;
    // The random target comes first, before the cards sorted by index, so it is the one that
    // selectedId 0 picks.
    targets.setData(kind ? ['random', ...others] : [], -1, true);
    targets.selectedId = 0;
    this.#draw();
  }
  onCloseBox(): void {
    this.#ui.box.active = false;
    // Each decision starts again at one card. This comes before #draw, which reads the stepper.
    this.#ui.stepper.setText(1);
    this.#draw();
  }

  onSubmit(): void {
    // Both are copied now because the fields may change before the answer arrives; done compares
    // the copy with the field.
    const source = this.#source;
    const target = this.#target;
    if (!source || !target) {
      MsgManager.showErrorText('没有选择转化的目标');
      return;
    }
    const request = {
      strValue: source,
      strValue2: target === 'random' ? '' : target.id,
      intValue: this.#ui.stepper.value,
    };
    // The player may have chosen the next one.
    const done = () => this.#source === source && this.#begin('');
    this.ask(MsgId.C2S_2202, request, done, this.#ui.btnSubmit);
  }

  onHelp(): void {
    PopManager.showRule(LanguageConst.tjzhuanhua_desc);
  }
}
