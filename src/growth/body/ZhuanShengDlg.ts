/*
 * Adds to the hub dialog a banner that leads to an activity, decided once on loading from the
 * server's day, the title and the player's level.
 */
import { SERVER_DOWN_TYPE } from '../../data/const/scenes';
import { DialogName } from '../../data/DialogName';
import { GameUtils } from '../../data/GameUtils';
import { GlobalData } from '../../data/player/GlobalData';
import { Sprite } from '../../engine';
import { SvrTimeUtils } from '../../kit/SvrTimeUtils';
import { HubDialog } from '../../ui/HubDialog';
import { LayerManager } from '../../ui/LayerManager';
import { UIEffectComp } from '../../ui/UIEffectComp';

/** The ladders of the body. In a server's first week those who still lack its title are led to an offer. */
export class ZhuanShengDlg extends HubDialog {
  readonly #ui = this.refs({ banner: Sprite, effect: UIEffectComp, effectTitle: UIEffectComp });

  override onLoad(): void {
    super.onLoad();
    const player = GlobalData.playerData;
    // From day 8, with the title, or below level 100 nothing is loaded and no effect is started.
    if (SvrTimeUtils.getOpenServerDay() > 7 || player.getTitle('zhuanshengch') || player.level < 100) return;
    const { banner, effect, effectTitle } = this.#ui;
    const picture = GameUtils.getDownSeverImgUrl(SERVER_DOWN_TYPE.GUIDE_IMG, 'guide_fashion');
    this.loadRemoteImg(picture, banner, (_path, frame) => {
      // The banner is shown only when its picture has come; a null frame keeps it hidden.
      banner.node.active = frame !== null;
    });
    for (const light of [effect, effectTitle]) light.startPlay(-1);
  }

  onBanner(): void {
    LayerManager.instance.showDlg(DialogName.ActivityDlg, 'kf_szlb');
  }
}
