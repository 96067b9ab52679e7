/*
 * Puts the item's `itemLv` on a player model as `hunhuanLv`, then fills name, colours and
 * description from the item's row and sets the buttons last.
 */
import { ActionType, DIR } from '../../data/const/ThingConst';
import { LanguageConst } from '../../data/text/LanguageConst';
import { Label, RichText, Sprite } from '../../engine';
import { paint } from '../../ui/markup/HtmlUtils';
import { UserModelComp } from '../../world/dress/UserModelComp';
import { ItemManager } from '../ItemManager';
import { isBound } from './describe';
import { PanelWithButtons } from './PanelWithButtons';

/** A soul ring, seen on the player himself. */
export class ItemSpecialTips extends PanelWithButtons {
  readonly #ui = this.refs({
    glow: Sprite,
    txtName: Label,
    playerNode: UserModelComp,
    txtDesc: RichText,
  });

  override updateByDataSource(): void {
    const item = this.dataSource!;
    const row = ItemManager.getCfgById(item.id);
    const { glow, txtName, playerNode, txtDesc } = this.#ui;
    // His wings would cover its name.
    const look = { hunhuanLv: Number(row?.itemLv), wingId: -1, fabaoId: -1 };
    playerNode.changeRes(look, ActionType.Stand, DIR.DIR_DOWN_RIGHT);
    txtName.string = row?.name ?? '';
    txtName.color = ItemManager.getItemColor(item.id);
    glow.color = txtName.color;
    // Only a bound item gets this line; for an unbound one the value is false and is filtered out
    // below.
    const bound = isBound(item) && paint('#ff0000', LanguageConst.txt_tips_bing_1);
    // Missing or empty parts are dropped before joining, so they leave no blank lines.
    txtDesc.string = [row?.desc, row?.desc2, bound].filter(Boolean).join('<br/>');
    this.showButtons();
  }
}
