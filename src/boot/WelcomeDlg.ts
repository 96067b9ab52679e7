import { Node, Sprite } from '../engine';
import { TimeManager } from '../kit/TimeManager';
import { PlatformManager } from '../platform/PlatformManager';
import { BaseDialog } from '../ui/BaseDialog';
import { LayerManager } from '../ui/LayerManager';

/** Seconds until a new player is led on without having read it. */
const PATIENCE = 10;

/** Greets a new character. However it closes, play begins then. */
export class WelcomeDlg extends BaseDialog {
  timeDownId = 0;
  readonly #ui = this.refs({ btnStart: Node, bg: Sprite });

  override onLoad(): void {
    super.onLoad();
    this.bindNodeClick(this.#ui.btnStart, this.onClickCloseBtn);
    const ending = PlatformManager.isKavoRenGame() ? '1' : '';
    this.#ui.bg.frame = `welcome/welcome_bg${ending}`;
  }

  override refresh(): void {
    this.#stopClock();
    this.timeDownId = TimeManager.doOnce(() => this.onClickCloseBtn(), PATIENCE);
  }

  override preClose(): void {
    this.#stopClock();
    LayerManager.instance.enterGame();
  }

  #stopClock(): void {
    TimeManager.clearTimer(this.timeDownId);
    this.timeDownId = 0;
  }
}
