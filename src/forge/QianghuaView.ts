/*
 * Extends the craft page with a choice of how many stones go into a try and shows the chance they
 * make. Drawing the costs sets the stone, the number owned and the bounds of the stepper, and ends
 * with the chance, which the stepper also redraws when its number changes. A remembered key of
 * place and stone tells whether the player's number may stay. A try sends that number and sets the
 * stepper back to one at once.
 */
import { COLOR_CONST } from '../data/const/colours';
import { LanguageConst } from '../data/text/LanguageConst';
import { isValid, Label, Node } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { format } from '../kit/format';
import { numAccMul } from '../kit/numbers';
import { ItemCell } from '../ui/ItemCell';
import { NumberStepper } from '../ui/NumberStepper';
import { PopManager } from '../ui/pop/PopManager';
import type { Level } from './Craft';
import { CraftView } from './CraftView';
import { stonesFor, surely } from './crafts';

/** Each stone that the player spends adds to the chance; a try that fails costs all the same. */
export class QianghuaView extends CraftView {
  readonly #ui = this.refs({
    chance: Node,
    stone: ItemCell,
    txtStones: Label,
    stepper: NumberStepper,
    txtChance: Label,
  });
  /** For which place and which stones the number stands there. */
  #chosenFor = '';

  override onLoad(): void {
    super.onLoad();
    const { stepper } = this.#ui;
    stepper.resgiterCallBack(this.#drawChance, this);
    stepper.onErroCallBack = () => {
      const { id, rate } = this.#stones;
      // Help with getting stones is offered only if the player owns fewer than the stepper's upper
      // bound; with enough of them, it is the bound itself that stopped him.
      if (!ItemManager.checkItemEnough(id, surely(rate))) PopManager.showHelp(id);
    };
  }

  get #stones() {
    return stonesFor(this.chosen, this.tools.levelOf(this.chosen));
  }

  protected override drawChosen(now: Level | null, next: Level | null): void {
    super.drawChosen(now, next);
    this.#ui.chance.active = !!next;
  }

  protected override drawCosts(now: Level): void {
    // The base gets an empty list of items, because the stones are drawn here with their own cell
    // and count.
    super.drawCosts({ ...now, items: [] });
    const { stone, txtStones, stepper } = this.#ui;
    const { id, rate } = this.#stones;
    if (stone.dataSource?.id !== id) stone.init({ id, count: 1, isBinded: 0 }, { showBG: false });
    const name = ItemManager.getItemName(id);
    const owned = ItemManager.getAllItemCountById(id);
    txtStones.string = `当前拥有${name}:${owned}`;
    stepper.affordable = owned;
    const most = surely(rate);
    const chosenFor = `${this.chosen} ${id}`;
    // Another place, or a level that needs another stone, starts the stepper anew, so a number
    // chosen for one stone is never carried over to a different one. The same pair keeps the
    // player's number and at most lowers it to the new bound.
    if (this.#chosenFor !== chosenFor) {
      this.#chosenFor = chosenFor;
      stepper.init(most);
    } else {
      stepper.maxValue = most;
      // Whoever is typing goes on undisturbed.
      if (!stepper.editBox.focused && stepper.value > most) stepper.setText(most);
    }
    this.#drawChance();
  }

  #drawChance(): void {
    const { stepper, txtChance } = this.#ui;
    const { id, rate } = this.#stones;
    const count = Math.max(stepper.value, 1);
    stepper.editBox.color = ItemManager.checkItemEnough(id, count) ? COLOR_CONST.DEFAULT1 : COLOR_CONST.RED;
    // Each stone adds its rate, up to 100: at 40, two stones show 80%, and three show 100% rather
    // than 120%.
    txtChance.string = format(LanguageConst.zhuzao_1, `${Math.min(numAccMul(count, rate), 100)}%`);
  }

  /** The next one takes one stone again, unless the player chooses more. One that is refused leaves his choice. */
  protected override attempt(): void {
    const { stepper } = this.#ui;
    const { value } = stepper;
    const choose = (count: number) => {
      stepper.setText(count);
      this.#drawChance();
    };
    // Kept from before the request, to compare with the key that holds when the refusal comes.
    const chosenFor = this.#chosenFor;
    const refused = () => {
      // By then the page may be gone, another place or stone may be chosen, or the player may have
      // set a new number. The old one returns only if none of this shows, that is, if the stepper
      // still stands at 1.
      if (isValid(this) && this.#chosenFor === chosenFor && stepper.value === 1) choose(value);
    };
    this.tools.raise(this.chosen, value, refused);
    // Does not wait for the answer, so a quick second press spends one stone and not the larger
    // number again.
    choose(1);
  }
}
