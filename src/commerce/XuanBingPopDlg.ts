/*
 * Fills a bubble with the pictures and effect of one plan row, and leads to the plan's window when
 * pressed. The row is kept from refresh so that the press can hand on its index.
 */
import { DialogName } from '../data/DialogName';
import { Sprite } from '../engine';
import { LayerManager } from '../ui/LayerManager';
import { UIEffectComp } from '../ui/UIEffectComp';
import { IconBubble } from './IconBubble';
import type { PlanRow } from './plan';

/** Speaks of the piece of equipment that suits the player's soul ring. */
export class XuanBingPopDlg extends IconBubble<PlanRow> {
  protected readonly system = 'so_bafujihua';
  protected override readonly away = { x: -50, y: 0 };
  readonly #ui = this.refs({ img_ad: Sprite, effect: UIEffectComp, thing: Sprite });
  #row: PlanRow | null = null;

  override refresh(row: PlanRow | null): void {
    // Without a row the bubble keeps what it showed before, and the press its earlier index.
    if (!row) return;
    this.#row = row;
    this.#ui.img_ad.frame = `plan/xbzys_img${row.index}`;
    this.#ui.thing.frame = `plan/xbzy_zs${row.index}`;
    this.#ui.effect.play(row.effectId, 0, 0);
  }

  onPress(): void {
    LayerManager.instance.showDlg(DialogName.BaFuJiHuaDlg, this.#row?.index);
    this.onClickCloseBtn();
  }
}
