/*
 * Sets up a toggle for each configured potion and a choice between fighting nearby and on the
 * whole map. The whole map needs a permission, which is asked when the page loads and again when
 * the player taps it; without it the setting falls back to nearby.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import { VipPermission } from '../data/const/vip';
import { itemRow } from '../data/itemRows';
import { Label, RichText, Toggle } from '../engine';
import { rooms } from '../kit/rooms';
import { StringUtils } from '../kit/StringUtils';
import { MsgManager } from '../ui/messages/MsgManager';
import { SetManager } from './SetManager';
import { SettingsPage } from './SettingsPage';
import { SettingToggle } from './SettingToggle';
import { UserConfigConst } from './UserConfigConst';

/** Where automatic fighting walks. */
const SCOPE = { near: 1, wholeMap: 2 } as const;

const mayRoam = () => !!rooms.recharge.checkPermission(VipPermission.AllMapHangUp);
const whoRoams = () => rooms.recharge.getPermissionWithMinLv(VipPermission.AllMapHangUp);

/** When stones and potions are used without the player, and how far his character walks. */
export class ProtectionView extends SettingsPage {
  readonly #ui = this.refs({ drug: [SettingToggle], scope: [Toggle], allGuajiText: RichText });

  override onLoad(): void {
    super.onLoad();
    const potions = StringUtils.string2Arr(ConfigManager.getGlobalPars('hpItem0'), ';') ?? [];
    // The number of toggles is fixed, that of potions is configured: with three ids and four
    // toggles the last toggle is hidden, and ids beyond the last toggle are not shown.
    for (const [i, toggle] of this.#ui.drug.entries()) {
      const id = potions[i];
      toggle.node.active = !!id;
      if (!id) continue;
      // The same key is built in SetManager.messages to send the switch to the server, so both
      // must change together.
      toggle.setting = `autoDrug${id}`;
      toggle.node.getChild('txt', Label)!.string = itemRow(id)?.name ?? id;
    }
    this.#showScope();
  }

  #showScope(): void {
    const { scope, allGuajiText } = this.#ui;
    const key = UserConfigConst.autoGameScope;
    // Whoever may roam gets the whole map by default. It is written before the scope is read
    // below, so the toggles show it at once.
    if (mayRoam() && !SetManager.isOn(key)) SetManager.setConfig(key, SCOPE.wholeMap);
    // The permission counts here too: a stored 2 without it still shows as nearby.
    const isWide = mayRoam() && SetManager.getConfigVal(key, 0) === SCOPE.wholeMap;
    scope[isWide ? 1 : 0]!.setChecked(true, false);
    if (mayRoam()) return;
    allGuajiText.string = `<color=#a5906f>全图挂机</color><color=#fff100>（${whoRoams()}解锁）</color>`;
  }

  onNear(): void {
    SetManager.setConfig(UserConfigConst.autoGameScope, SCOPE.near);
  }
  onWholeMap(): void {
    if (mayRoam()) {
      SetManager.setConfig(UserConfigConst.autoGameScope, SCOPE.wholeMap);
      return;
    }
    MsgManager.showErrorText(`开通${whoRoams()}可激活全图挂机`);
    // The tap has already moved the tick, so it goes back to the first toggle, and the setting is
    // written to match.
    this.#ui.scope[0]!.setChecked(true, false);
    this.onNear();
  }
}
