import { HubDialog, type HubPage } from '../ui/HubDialog';
import { ChongZhuView } from './ChongZhuView';

/** Constellations: their stars, and the recasting of their pieces, from which nobody walks away by mistake. */
export class XingXiuDlg extends HubDialog {
  get #recast(): ChongZhuView | undefined {
    return this.node.findBelow(ChongZhuView)[0];
  }

  protected override mayShow({ view }: HubPage): boolean {
    const recast = this.#recast;
    if (view === 'ChongZhuView' || !recast?.hasRoll) return true;
    let isLater = false;
    recast.leave(() => {
      if (isLater) this.refresh(0);
    });
    isLater = recast.hasRoll;
    return !isLater;
  }

  override onClickCloseBtn(): void {
    const close = () => super.onClickCloseBtn();
    const recast = this.#recast;
    if (recast) recast.leave(close);
    else close();
  }
}
