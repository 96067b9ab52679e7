/*
 * Shows face, name, power and money of the player, and lets coins fly when he gains some. Each
 * part has its own drawing method, which reads the current values from GlobalData instead of
 * taking them from the news that called it. So `onLoad` can tie several attributes and events to
 * one method and call the same methods for the first drawing.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { DialogName } from '../data/DialogName';
import { GlobalData } from '../data/player/GlobalData';
import { Label, Node, Sprite } from '../engine';
import { EventType } from '../kit/EventType';
import { formatNum } from '../kit/numbers';
import { PLATFORM } from '../platform/PLATFORM';
import { PlatformManager } from '../platform/PlatformManager';
import { faceOf } from '../social/faces';
import { BaseView } from '../ui/BaseView';
import { CmdUtils } from '../ui/CmdUtils';
import { LayerManager } from '../ui/LayerManager';
import type { SystemRow } from '../ui/opening/rules';
import { SysOpenManager } from '../ui/opening/SysOpenManager';
import { TipsManager } from '../ui/tips/TipsManager';
import { gather } from './flights';

const { attr_money, attr_bind_money, attr_gold, attr_bind_gold } = NET_ATT;
const { net_level, net_zslevel, net_name, maxPAttack, maxMAttack } = NET_ATT;
/** Coins that fly for a gain. */
const COINS = 15;

/** Who the player is and what he owns, at the upper left corner of every layout. */
export class PlayerPanel extends BaseView {
  readonly #ui = this.refs({
    'head/icon': Sprite,
    rolename_label: Label,
    'rolename_box/icon': Sprite,
    zhandouli_label: Label,
    money: Node,
    gold: Node,
    yuanbao_icon: Sprite,
    zuanshi_icon: Sprite,
    money_label: Label,
    gold_label: Label,
    recharge_btn: Node,
  });

  override onLoad(): void {
    super.onLoad();
    const { job, gender } = GlobalData.playerData;
    // Drawn once; no watcher below renews the face.
    this.#ui['head/icon'].frame = faceOf({ vocation: job, sex: gender });
    for (const content of ['money', 'gold'] as const)
      TipsManager.registerTips(this.#ui[content], { content });
    this.watch([net_level, net_zslevel, net_name], this.#drawName);
    this.hear(EventType.NAME_CHANGE, this.#drawName);
    this.watch([maxPAttack, maxMAttack], this.#drawPower);
    // Four attributes feed two totals, so a change of one redraws both labels.
    this.watch([attr_money, attr_bind_money, attr_gold, attr_bind_gold], this.#drawMoney);
    this.hear(EventType.PLAY_MONEY_ANIMATION, this.#gain);
    // Systems open and close for many features; only the one behind the recharge button matters
    // here.
    const systemChanged = ({ id }: SystemRow) => {
      if (id === 'so_chongzhi') this.#drawRecharge();
    };
    this.hear(EventType.SYSTEM_OPEN, systemChanged);
    this.hear(EventType.SYSTEM_CLOSE, systemChanged);
    this.watch([NET_ATT.qq_dawankalv], this.#drawLogo);
    // The labels are filled at once instead of waiting for a first change.
    this.#drawName();
    this.#drawPower();
    this.#drawMoney();
    this.#drawRecharge();
    this.#drawLogo();
  }

  #drawName(): void {
    const { level, zsLevel, realName } = GlobalData.playerData;
    // Level 80 with `zsLevel` 2 gives "Lv.80(2转) " and the name; with 0 the bracket is left out.
    this.#ui.rolename_label.string = `Lv.${level}${zsLevel > 0 ? `(${zsLevel}转)` : ''} ${realName}`;
  }

  #drawPower(): void {
    this.#ui.zhandouli_label.string = GlobalData.playerData.zhanli;
  }

  #drawMoney(): void {
    const { allMoney, allGold } = GlobalData.playerData;
    this.#ui.money_label.string = formatNum(allMoney);
    this.#ui.gold_label.string = formatNum(allGold);
  }

  #drawRecharge(): void {
    this.#ui.recharge_btn.active = SysOpenManager.isOpenRecharge();
  }

  /** Members of Qzone are known by it. */
  #drawLogo(): void {
    const icon = this.#ui['rolename_box/icon'];
    const { dawankaLv } = GlobalData.playerData.platformInfo;
    // False outside Qzone, otherwise the logo's name. Without a name the icon is hidden and its
    // frame cleared, so no earlier logo remains.
    const logo = PlatformManager.isQQzone() && PlatformManager.getPlatLogoName(PLATFORM.vkzn, dawankaLv);
    icon.node.active = !!logo;
    icon.frame = logo ? `head/${logo}` : null;
  }

  #gain(attribute: number): void {
    const { yuanbao_icon, zuanshi_icon } = this.#ui;
    // Bound and unbound money share an icon; every other attribute is treated as gold.
    const isMoney = attribute === attr_money || attribute === attr_bind_money;
    const icon = isMoney ? yuanbao_icon : zuanshi_icon;
    // The icon's own origin is converted to world coordinates for the flight.
    gather(icon, COINS, icon.node.toWorld({ x: 0, y: 0 }));
  }

  onRecharge(): void {
    CmdUtils.openRecharge();
  }
  onPortal(): void {
    LayerManager.instance.showDlg(DialogName.PlatQzoneHZDlg);
  }
}
