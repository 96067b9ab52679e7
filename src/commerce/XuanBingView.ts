/*
 * Draws one plan row as name, picture, effect and text, and opens the plan's window at that row.
 * The row given to initData is kept for the press.
 */
import { DialogName } from '../data/DialogName';
import { RichText, Sprite } from '../engine';
import { BaseView } from '../ui/BaseView';
import { LayerManager } from '../ui/LayerManager';
import { UIEffectComp } from '../ui/UIEffectComp';
import { type PlanRow, pieceText } from './plan';

/** The piece of equipment that suits the player's soul ring, and the way to it. */
export class XuanBingView extends BaseView {
  readonly #ui = this.refs({ img_name: Sprite, img_ad: Sprite, effectNode: UIEffectComp, rich: RichText });
  #row: PlanRow | null = null;

  initData(row: PlanRow | null): void {
    // The same row object again changes nothing, so the effect isn't started anew.
    if (!row || row === this.#row) return;
    this.#row = row;
    const { img_name, img_ad, effectNode, rich } = this.#ui;
    img_name.frame = `plan/xbzy_img${row.index}`;
    img_ad.frame = `plan/xbzy_zs${row.index}`;
    effectNode.play(row.effectId, 0, 0);
    // Relies on a third entry in hunhuanequip.
    rich.string = pieceText(row.hunhuanequip[2]!);
  }

  onGo(): void {
    // Needs a row from initData first.
    LayerManager.instance.showDlg(DialogName.BaFuJiHuaDlg, this.#row!.index);
    LayerManager.instance.closeDlg(DialogName.XuanBingPopDlg);
  }
}
