/*
 * Runs the settings page for zoom, sound and social matters: `onLoad` decides whether two of its
 * nodes are shown and wires the slider handles, and the button methods open dialogs, log in again
 * or show the credits. Saving is left to SettingsPage, which stores changed settings when the page
 * is disabled. `whyNoAutoExp` stands apart from the page and turns a missing permission into a
 * text for the player.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import { VipPermission } from '../data/const/vip';
import { DialogName } from '../data/DialogName';
import { gameRelogin } from '../data/GameUtils.session';
import { Node } from '../engine';
import { rooms } from '../kit/rooms';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { PlatformManager } from '../platform/PlatformManager';
import { BaseDialog } from '../ui/BaseDialog';
import { LayerManager } from '../ui/LayerManager';
import { PopManager } from '../ui/pop/PopManager';
import { credits } from './credits';
import { SettingsPage } from './SettingsPage';

export const AUTO_EXP = '自动使用元宝经验';
/** Of the window while the player zooms, so that he sees the scene. */
const GLASSY = 100;

/** What is shown, social matters, zoom and sound. */
export class SettingsView extends SettingsPage {
  readonly #ui = this.refs({
    sceneZoomSlider: Node,
    bgMusicSlider: Node,
    soundSlider: Node,
    yaoqing: Node,
    changerole: Node,
  });

  override onLoad(): void {
    super.onLoad();
    const { sceneZoomSlider, bgMusicSlider, soundSlider, yaoqing, changerole } = this.#ui;
    changerole.active = PlatformManager.isMiniGame();
    // The comparison is strict: with `yaoqingDay` at 3 the node appears from day 4.
    yaoqing.active = SvrTimeUtils.getOpenServerDay() > ConfigManager.getGlobalInt('yaoqingDay');
    for (const row of [sceneZoomSlider, bgMusicSlider, soundSlider]) {
      row.getChild('slider/Handle')!.on('touchstart', this.playClickSound, this);
    }
    const zoom = sceneZoomSlider.getChild('slider/Handle')!;
    zoom.on('touchstart', () => this.#fade(GLASSY), this);
    // A touch can also end by being cancelled; without that event the window would stay at opacity
    // 100.
    for (const end of ['touchend', 'touchcancel']) zoom.on(end, () => this.#fade(255), this);
  }

  #fade(opacity: number): void {
    this.node.findAbove(BaseDialog)!.node.opacity = opacity;
  }

  onGift(): void {
    LayerManager.instance.showDlg(DialogName.GiftCodeExchangeDlg);
  }
  onInvitation(): void {
    LayerManager.instance.showDlg(DialogName.ViewInvitationCodeDlg);
  }
  onChangeRole(): void {
    gameRelogin();
  }
  onCredits(): void {
    PopManager.showRule(credits, '致谢');
  }
}

/** Why experience cannot be used up by itself; empty for who has the right. */
export function whyNoAutoExp(): string {
  const { checkPermission, getPermissionWithMinLv } = rooms.recharge;
  const right = VipPermission.AutoUseExp;
  // An empty text is falsy, so as the `refusal` of a `SettingToggle` it lets the switch go on.
  return checkPermission(right) ? '' : `激活${getPermissionWithMinLv(right)}开启${AUTO_EXP}`;
}
