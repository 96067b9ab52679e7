/*
 * Draws the places where fate stars lie: holes, in which they are worn, and places of the bag.
 * Both hand the star to an ItemCellMingGe and take their marks from LieMingManager; a hole also
 * asks the opening rules. A hole remembers what it last showed, so that a redraw can tell a real
 * change from a first drawing.
 */
import { Button, Node, type PointerInput } from '../engine';
import { ItemManager } from '../items/ItemManager';
import type { ItemMsg } from '../net/proto/messages';
import { BaseView } from '../ui/BaseView';
import { TipsComp } from '../ui/tips/TipsComp';
import { UIEffectComp } from '../ui/UIEffectComp';
import { UiUtils } from '../ui/UiUtils';
import { ItemCellMingGe } from './ItemCellMingGe';
import { LieMingManager as fates, levelOf } from './LieMingManager';
import { canOpen, describeOpening, isOpen } from './opening';

/** Stars of this kind only serve to be devoured: their level says nothing. */
const FODDER = 1912;

/** Effects of a hole. */
export const [OPENED, RISEN] = [500012, 500016];
interface Shown {
  readonly open: boolean;
  readonly itemId: string;
  readonly level: number;
}

/** One of the twelve holes. */
export class FateHole extends BaseView {
  readonly #ui = this.refs({
    cell: ItemCellMingGe,
    closed: Node,
    add: Node,
    dot: Node,
    chosen: Node,
    effect: UIEffectComp,
  });
  /**
   * Undefined until the first drawing, which therefore plays no effect.
   */
  #before?: Shown;

  show(index: number, isChosen: boolean): void {
    const { cell, closed, add, dot, chosen } = this.#ui;
    const open = isOpen(index);
    // A closed hole and one without data both end as an empty id and level 0.
    const { itemId = '', level = 0 } = (open && fates.getLieMingEquipDataByIndex(index)) || {};
    this.#celebrate({ open, itemId, level });
    const canFill = fates.candidateFor(index) !== null;
    cell.node.active = itemId !== '';
    cell.init({ id: itemId });
    if (itemId) cell.setLeftGrade(level);
    closed.active = !open;
    add.active = canFill;
    // Three reasons light it: a star could be put in, the hole could be bought, or the worn star
    // could rise.
    dot.active = canFill || canOpen(index) || fates.canRise(index);
    chosen.active = isChosen;
    const tips = this.getComponent(TipsComp)!;
    if (open) tips.unRegisterTips();
    else tips.setData(describeOpening(index));
  }

  #celebrate(now: Shown): void {
    const before = this.#before;
    // Stored before the first return, or no drawing would ever have one to compare with.
    this.#before = now;
    if (!before) return;
    if (now.open && !before.open) this.#ui.effect.play(OPENED);
    else if (now.itemId === before.itemId && now.level > before.level) this.#ui.effect.play(RISEN);
  }

  get cell(): ItemCellMingGe {
    return this.#ui.cell;
  }
}

/** A place of the fate bag. */
export class FateBagCell extends BaseView {
  readonly #ui = this.refs({ cell: ItemCellMingGe });

  show(
    star: ItemMsg | null,
    press: (star: ItemMsg, cell: ItemCellMingGe, event: PointerInput) => void,
    double: (star: ItemMsg) => void,
  ): void {
    const { cell } = this.#ui;
    cell.init({ itemInfo: star });
    // The handlers hold the star of this call, so a place must be shown again when its star
    // changes. On an empty place they do nothing.
    UiUtils.onAddEvent(
      this.node,
      (event) => star && press(star, cell, event),
      () => star && double(star),
    );
    this.getComponent(Button)!.interactable = star !== null;
    if (!star) return;
    const level = levelOf(star);
    if (ItemManager.getEquipConfigById(star.id)?.typeTwo !== FODDER) cell.setLeftGrade(level);
    cell.showBinded(star.isBinded === 1);
    cell.showBetter(fates.isBatterLieMingWear(star.id, level));
  }
}
