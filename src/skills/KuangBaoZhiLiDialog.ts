/*
 * Offers berserk power: the attributes it brings, its price and a button to activate it.
 * Everything that can change is drawn by refreshUI, which runs on opening, when the player's gold
 * changes and when his buffs do. The button sends the request if he can pay and otherwise turns to
 * the shop. Whether he has the power is asked of BuffManager each time, so the window keeps no
 * state of its own about it.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { greenIf } from '../data/const/colours';
import { DialogName } from '../data/DialogName';
import { GlobalData } from '../data/player/GlobalData';
import { LanguageConst } from '../data/text/LanguageConst';
import { Button, Label, Node } from '../engine';
import { EventType } from '../kit/EventType';
import { MsgId } from '../net/proto/MsgId';
import { BaseDialog } from '../ui/BaseDialog';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { PopManager } from '../ui/pop/PopManager';
import { UIEffectComp } from '../ui/UIEffectComp';
import { BuffManager } from './BuffManager';

const GLOW = 500_334;
/** The shop's page of diamonds. */
const RECHARGE = 3;

/** Name and value, joined by "$". */
export class BerserkRow extends ListItem<string> {
  readonly #ui = this.refs({ attname: Label, attrvalue: Label });

  override updateByDataSource(): void {
    // Text without a "$" becomes the name, and the value stays empty.
    const [name = '', value = ''] = this.dataSource!.split('$');
    this.#ui.attname.string = ` ${name}：`;
    this.#ui.attrvalue.string = value;
  }
}

/** Berserk power is bought with diamonds, and lasts until another player kills who has it. */
export class KuangBaoZhiLiDialog extends BaseDialog {
  readonly #ui = this.refs({
    list_attrcur: List,
    txt_needmoney: Label,
    needNode: Node,
    btn_jihuo: Button,
    'btn_jihuo/txt': Label,
    iconEffect: UIEffectComp,
  });

  override onLoad(): void {
    super.onLoad();
    this.watch([NET_ATT.attr_gold], this.refreshUI);
    this.hear(EventType.UPDATE_BUFF, (id) => {
      // The event names whose buffs changed; those of other actors do not matter here.
      if (id === GlobalData.selfId) this.refreshUI();
    });
  }

  override refresh(): void {
    this.#ui.list_attrcur.setData(LanguageConst.kuangbaozhili_attr.split(','));
    this.refreshUI();
  }

  get #price(): number {
    // The amount is what follows the first colon: "7:300" would give 300. A missing setting, or
    // one without a number there, counts as 0.
    return Number(ConfigManager.getGlobalPars('jiHuoKbzlCost')?.split(':')[1]) || 0;
  }
  get #canPay(): boolean {
    return GlobalData.playerData.gold >= this.#price;
  }

  refreshUI(): void {
    const { txt_needmoney, needNode, btn_jihuo, iconEffect } = this.#ui;
    txt_needmoney.string = `${this.#price}非绑钻石`;
    txt_needmoney.color = greenIf(this.#canPay);
    const buffId = ConfigManager.getGlobalPars('kuangBaoZhiLiBuff') ?? '';
    const hasPower = BuffManager.checkBuffByTemplateId(GlobalData.selfId, buffId);
    // Price and button go together: with the power active, the price is hidden and the button
    // cannot be pressed.
    needNode.active = btn_jihuo.interactable = !hasPower;
    this.#ui['btn_jihuo/txt'].string = hasPower ? '已激活' : '激活';
    // The glow invites to activate, so it stops once the power is there.
    if (hasPower) iconEffect.stopPlay();
    else iconEffect.play(GLOW, 0, -1);
  }

  onBtnJiHuoClick(): void {
    // Nothing is done with the answer: the new state is drawn when the buff or the gold changes.
    if (this.#canPay) this.ask(MsgId.C2S_2251, null, () => {}, this.#ui.btn_jihuo);
    else LayerManager.instance.showOrHideDlg(DialogName.ShopDlg, RECHARGE);
  }

  onBtnClick(): void {
    PopManager.showRule(LanguageConst.kuangbaozhili_desc, LanguageConst.tjlianhua_title_1);
  }
}
