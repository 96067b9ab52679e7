import { DialogName } from '../data/DialogName';
import { G_DANGER_HP } from '../data/player/GlobalConfig';
import { Node, tween } from '../engine';
import { MapManager } from '../play/MapManager';
import { SetManager } from '../settings/SetManager';
import { UserConfigConst } from '../settings/UserConfigConst';
import { BaseDialog } from '../ui/BaseDialog';
import { LayerManager } from '../ui/LayerManager';
import { ThingManager } from '../world/things/ThingManager';

/** Whoever is nearly dead where he can be attacked wants to know it. */
function isInDanger(): boolean {
  const player = ThingManager.instance.playerThing;
  if (!player || player.isDead() || MapManager.getInstance().areaIsSafe) return false;
  if (SetManager.getConfigVal(UserConfigConst.nearDeathWarning, 0) !== 1) return false;
  return player.life <= G_DANGER_HP;
}

/** The edges of the screen pulse red until the danger is over. */
export class DangderDlg extends BaseDialog {
  readonly #ui = this.refs({ bg: Node });

  /** After every hit that the player takes. */
  static check(): void {
    const windows = LayerManager.instance;
    if (isInDanger() && !windows.getDialogByName(DialogName.DangerDlg)) windows.showDlg(DialogName.DangerDlg);
  }

  override start(): void {
    const { bg } = this.#ui;
    bg.opacity = 0;
    tween(bg).to(0.5, { opacity: 255 }, 'sineOut').to(0.5, { opacity: 0 }, 'sineOut').forever().start();
  }

  override update(): void {
    if (!isInDanger()) LayerManager.instance.closeDlg(this.dlgName);
  }
}
