import type { Node } from '../engine';
import { HudSize } from '../ui/HudSize';
import { LayerManager } from '../ui/LayerManager';
import { MainUILog } from './MainUILog';

/** The log of phones: over the windows, with the newest line first. */
export class MainMsg extends MainUILog {
  protected override readonly delay = 3;
  protected override readonly fading = 0.3;

  override start(): void {
    this.node.parent = LayerManager.instance.TipsLayer;
    // It stays as large as the main interface, on whose layer it stood.
    this.node.addComponent(HudSize);
  }

  protected override placeNewest(row: Node): void {
    // What is painted behind them stays behind them.
    row.setSiblingIndex(1);
  }

  protected override faded(): void {
    for (const row of this.itemNodes.splice(0)) {
      row.parent = null;
      this.itemUnUseNodes.push(row);
    }
  }
}
