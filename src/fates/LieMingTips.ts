/*
 * Draws the tooltip of a star from its id, its level and a list of actions. Each drawing looks up
 * the colour, the row of the level and the attributes afresh, then fits the buttons to the
 * actions. A press outside the tooltip or on one of its buttons takes it down through TipsManager.
 */
import { MagicManager } from '../data/attr/MagicManager';
import { QUALITY_COLOR } from '../data/const/colours';
import { clone, containsScreen, Label, Node, RichText, Sprite } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { EventType } from '../kit/EventType';
import { BaseView } from '../ui/BaseView';
import { TipsManager } from '../ui/tips/TipsManager';
import { UiUtils } from '../ui/UiUtils';
import { ItemCellMingGe, type StarTips } from './ItemCellMingGe';
import { LieMingManager } from './LieMingManager';
import { devoured } from './opening';

/** A fate star at a level. */
export class LieMingTips extends BaseView<StarTips> {
  readonly #ui = this.refs({
    glow: Sprite,
    cell: ItemCellMingGe,
    txtName: Label,
    txtLv: Label,
    txtExp: RichText,
    txtAttributes: RichText,
    btnNode: Node,
  });

  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.MOUSE_DOWN_GLOBAL, (_uiPos, screenPos) => {
      if (this.node.activeInTree && !containsScreen(this.node, screenPos)) this.#hide();
    });
  }

  override updateByDataSource(): void {
    const { id, level, actions } = this.dataSource!;
    const { glow, cell, txtName, txtLv, txtExp, txtAttributes } = this.#ui;
    const color = QUALITY_COLOR[ItemManager.getCfgById(id)?.quality ?? 0]!;
    // The level may have no row: then the experience text stays empty, and without attributes the
    // text says 无属性.
    const step = LieMingManager.step(id, level);
    cell.init({ id });
    glow.color = color;
    txtName.string = `${ItemManager.getItemName(id)} ${level}级`;
    txtName.color = color;
    txtLv.string = `${level}级`;
    txtExp.string = devoured(step);
    const gives = MagicManager.getCompareMagicAttr(step?.magic, step?.magicPars);
    txtAttributes.string = gives.map(({ name, value }) => `${name}：${value}`).join('<br/>') || '无属性';
    this.#showButtons(actions);
  }

  #showButtons(actions: StarTips['actions']): void {
    const { btnNode } = this.#ui;
    // Copies are made of the first button, so btnNode needs at least one child. With one button
    // and three actions two are cloned; buttons left over from a longer list are kept, but hidden.
    while (btnNode.children.length < actions.length) clone(btnNode.children[0]!).parent = btnNode;
    btnNode.children.forEach((button, i) => {
      const action = actions[i];
      button.active = !!action;
      if (!action) return;
      button.getChild('txt', Label)!.string = action.type;
      UiUtils.onAddEvent(button, () => {
        // The tooltip is already taken down when the action runs; an action without clickUse just
        // closes it.
        this.#hide();
        action.params.clickUse?.();
      });
    });
    btnNode.active = actions.length > 0;
  }

  #hide(): void {
    TipsManager.unShowTips(null, this.node.parent?.name);
  }
}
