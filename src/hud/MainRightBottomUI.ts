import { GlobalConfig } from '../data/player/GlobalConfig';
import { MainUILog } from './MainUILog';

/** The log of players with a mouse, who bring its last lines back by pointing there. */
export class MainRightBottomUI extends MainUILog {
  protected override readonly delay = 5;
  protected override readonly fading = 0.5;

  override onLoad(): void {
    super.onLoad();
    this.node.on('mouseenter', this.show, this);
    this.node.on('mouseleave', () => this.ui.msgContent.opacity === 255 && this.rest(), this);
  }

  override addMessageLog(markup: string): void {
    if (!GlobalConfig.isInBackground && !GlobalConfig.debugStopLog) super.addMessageLog(markup);
  }
}
