/*
 * Its backdrop is fetched once at load. From there the player either has the host told to close,
 * or trades this window for JzBossDlg, which opens only after this one is asked to close.
 */
import { DialogName } from '../data/DialogName';
import { DownLoadUtils } from '../data/files/DownLoadUtils';
import { host, Sprite } from '../engine';
import { BaseDialog } from '../ui/BaseDialog';
import { LayerManager } from '../ui/LayerManager';

/** Gives a player of the QQ game hall a reason to stay. */
export class QuitGameDlg extends BaseDialog {
  readonly #ui = this.refs({ bg: Sprite });

  override onLoad(): void {
    super.onLoad();
    this.loadRemoteImg(DownLoadUtils.getImgUrl('bg/qq_game_exitBg', 'png'), this.#ui.bg);
  }

  onQuit(): void {
    host.call('sendCData', 'close', 2);
  }
  onFight(): void {
    this.onClickCloseBtn();
    LayerManager.instance.showDlg(DialogName.JzBossDlg);
  }
}
