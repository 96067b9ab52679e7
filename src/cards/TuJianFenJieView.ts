/*
 * Lets the player lay held cards into a fixed row of places and break them down into essence. The
 * array `#chosen` is the state behind it all: taps, filling by grade, a reset and a successful
 * submit change it, and `#draw` then rebuilds the bag, the places and both totals from it. Since
 * `#draw` also drops cards that are no longer held, a change of the bag needs nothing but that
 * call.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import { LanguageConst } from '../data/text/LanguageConst';
import { Button, Label } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { EventType } from '../kit/EventType';
import { MsgId } from '../net/proto/MsgId';
import type { ItemMsg } from '../net/proto/messages';
import { BaseView } from '../ui/BaseView';
import { DropDown } from '../ui/DropDown';
import { ItemCell } from '../ui/ItemCell';
import { List } from '../ui/List';
import { MsgManager } from '../ui/messages/MsgManager';
import { PopManager } from '../ui/pop/PopManager';
import { bagOfCards, gradeOf, heldCards, showChoice } from './choice';
import { isCardStuff } from './TuJianManager';

const ESSENCE = '265101';
const SLOTS = 15;
const GRADES = ['一品', '二品', '三品', '四品', '五品', '稀有', '卓越', '完美', '史诗', '传说'];
/** Of the first grade. */
const FIRST = 3501;

/** Cards that nobody needs become essence. */
export class TuJianFenJieView extends BaseView {
  readonly #ui = this.refs({
    bag: List,
    slots: List,
    grade: DropDown,
    essence: [ItemCell],
    txtYield: Label,
    txtOwned: Label,
    btnSubmit: Button,
  });
  /** By their own ids: what lies in the bag may change. */
  readonly #chosen: (string | null)[] = Array(SLOTS).fill(null);

  override onLoad(): void {
    super.onLoad();
    const { bag, slots, grade, essence } = this.#ui;
    // Both lists share this renderer. A bag cell is marked when its card is chosen, a place never
    // is, and both hand `#toggle` on as their callback.
    const cell =
      (chosen: (item: ItemMsg) => boolean) =>
      (node: { getComponent: ItemCell['getComponent'] }, _i: number, item: ItemMsg | null) =>
        showChoice(node.getComponent(ItemCell)!, item, !!item && chosen(item), () => this.#toggle(item!));
    bag.renderCallback = cell(({ realId }) => this.#chosen.includes(realId));
    slots.renderCallback = cell(() => false);
    grade.options = ['全部', ...GRADES.map((name) => `${name}图鉴`)];
    for (const one of essence) one.init({ id: ESSENCE, count: 1, isBinded: 0 });
    this.hear(EventType.ITEM_CHANGE, (changes) => {
      if (!changes || Object.keys(changes).some(isCardStuff)) this.#draw();
    });
  }

  override refresh(): void {
    this.#ui.grade.selected = 0;
    this.#chosen.fill(null);
    this.#draw();
  }

  #draw(): void {
    const { bag, slots, txtYield, txtOwned } = this.#ui;
    const cards = heldCards();
    const lying = this.#chosen.map((id) => cards.find(({ realId }) => realId === id) ?? null);
    // A card that has left the bag gives up its place here, before anything is drawn or summed.
    for (const [i, card] of lying.entries()) if (!card) this.#chosen[i] = null;
    bag.setData(bagOfCards(cards));
    slots.setData(lying);
    // The whole stack counts: a card worth 20 with a count of 3 yields 60, and one without a
    // configuration row yields 0.
    const essence = ({ id, count }: ItemMsg) => (ConfigManager.getTuJianFenJieById(id)?.count ?? 0) * count;
    txtYield.string = lying.reduce((sum, card) => sum + (card ? essence(card) : 0), 0);
    txtOwned.string = ItemManager.getAllItemCountById(ESSENCE);
  }

  /** In or out; false when there is no place left. */
  #toggle({ realId }: ItemMsg): void {
    const at = this.#chosen.indexOf(realId);
    const free = this.#chosen.indexOf(null);
    // Taking out comes first, so it works in a full row too; otherwise the card goes to the first
    // free place.
    if (at >= 0) this.#chosen[at] = null;
    else if (free >= 0) this.#chosen[free] = realId;
    else MsgManager.showErrorText('分解最大能放入15个格子');
    this.#draw();
  }

  /** As many as there is room for, of the grade that is wanted. */
  onFill(): void {
    const { selected } = this.#ui.grade;
    // Option 0 wants every grade; option 3 wants grade 3501 + 3 - 1 = 3503.
    const wanted = heldCards().filter((card) => !selected || gradeOf(card) === FIRST + selected - 1);
    // Replaces the whole row, earlier choices included: with 4 matching cards, places 0 to 3 are
    // filled and the other 11 become empty.
    for (const i of this.#chosen.keys()) this.#chosen[i] = wanted[i]?.realId ?? null;
    this.#draw();
  }

  onSubmit(): void {
    const list = this.#chosen.flatMap((id) => {
      const card = id && ItemManager.getItemInfoByRealId(id);
      return card ? { intValue: card.count, strValue: card.id } : [];
    });
    // A copy, because the row may change before the answer comes. Only places that still hold what
    // was sent are emptied then.
    const sent = [...this.#chosen];
    const done = () => {
      for (const [i, id] of sent.entries()) if (this.#chosen[i] === id) this.#chosen[i] = null;
      this.#draw();
    };
    if (list.length) this.ask(MsgId.C2S_2205, { list }, done, this.#ui.btnSubmit);
    else MsgManager.showErrorText('请放入需要分解的道具');
  }

  onHelp(): void {
    PopManager.showRule(LanguageConst.tjfenjie_desc, LanguageConst.tjlianhua_title_1);
  }
}
