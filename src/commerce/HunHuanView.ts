/*
 * Fills the page of soul rings: what the chosen ring gives, the offer of the next one, and the
 * ways to the plan. `LevelsView` keeps the list and the gifts and calls `drawLevel` for the chosen
 * row, whereas offer and plan go by the level that the player has. A purchase runs from `onBuy`
 * through a question to the server. Its reply is ignored here; the page changes when the watched
 * ring level or balance does.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { POP_CHECK_CONST } from '../data/const/messages';
import { DialogName } from '../data/DialogName';
import { GlobalData } from '../data/player/GlobalData';
import { LanguageConst } from '../data/text/LanguageConst';
import { Button, Label, Node, ProgressBar, RichText } from '../engine';
import { format } from '../kit/format';
import { MsgId } from '../net/proto/MsgId';
import { PlatformManager } from '../platform/PlatformManager';
import { MapManager } from '../play/MapManager';
import { LayerManager } from '../ui/LayerManager';
import { SysOpenManager } from '../ui/opening/SysOpenManager';
import { PopManager } from '../ui/pop/PopManager';
import { UserModelComp } from '../world/dress/UserModelComp';
import { LevelsView, lineOf } from './LevelsView';
import { canPay, Ladder, levelOf, rightsOf, type VipRow } from './levelGifts';
import { XuanBingView } from './XuanBingView';

/** The plan gives rings up to this one. */
const LAST_OF_PLAN = 6;

/**
 * A function and not a constant, because the feature may open while the game is running.
 */
const hasPlan = () => SysOpenManager.instance.checkSysHasOpened('so_bafujihua');

/** The soul rings: what each gives, and the next one for diamonds. */
export class HunHuanView extends LevelsView {
  protected readonly ladder = Ladder.ring;
  protected readonly away = '领取礼包';
  readonly #ui = this.refs({
    desc1: RichText,
    lingfuNumBar: ProgressBar,
    'lingfuNumBar/txt': Label,
    buyBtn: Button,
    'buyBtn/redpoint': Node,
    btn_hhlb: Node,
    btn_hhlb_rich: RichText,
    XuanBing: XuanBingView,
    wearer: UserModelComp,
  });

  override onLoad(): void {
    super.onLoad();
    const ring = PlatformManager.isKavoRenGame() ? '光环' : '魂环';
    this.#ui.btn_hhlb_rich.string = `<u><color=#00ff00>查看${ring}直升礼包</color></u>`;
    this.watch([NET_ATT.attr_gold, NET_ATT.attr_bind_gold], this.#drawOffer);
    // Passing the selected place keeps the player on the ring he is looking at; null would lead to
    // the first waiting gift.
    this.watch([NET_ATT.attr_hunhuan_lv], () => {
      this.#drawPlan();
      this.askStates(this.page.leftList.selectedId);
    });
  }

  override refresh(place: number | null): void {
    this.#drawPlan();
    this.#drawOffer();
    super.refresh(place);
  }

  protected override drawLevel(row: VipRow): void {
    this.#ui.wearer.changeRes({ hunhuanLv: row.lv, wingId: -1, fabaoId: -1 });
    // Compared with the ring one level lower, so that new rights can be marked. The first ring
    // asks for level 0.
    const rights = rightsOf(row, ConfigManager.getSoulRing(row.lv - 1));
    this.page.descList.setData(rights.sort((a, b) => a.index - b.index).map(lineOf));
  }

  /** What suits the ring of the player, and where there is more of it. */
  #drawPlan(): void {
    const { btn_hhlb, XuanBing } = this.#ui;
    const level = levelOf(Ladder.ring);
    const plan = MapManager.getInstance().getShowXuanBingData();
    // Shown from level 1 to 6, both included. Without a ring, or from the seventh on, the link is
    // hidden.
    btn_hhlb.active = level >= 1 && level <= LAST_OF_PLAN && hasPlan();
    XuanBing.node.active = !!plan;
    if (plan) XuanBing.initData(plan);
    this.#drawOffer();
  }

  get #next(): VipRow | null {
    // Level 3 looks up ring 4. Null means that the player has the last one, and both the offer and
    // `onBuy` rely on that.
    return ConfigManager.getSoulRing(levelOf(Ladder.ring) + 1);
  }

  #drawOffer(): void {
    const { desc1, lingfuNumBar, buyBtn } = this.#ui;
    const next = this.#next;
    buyBtn.node.active = !!next;
    if (!next) {
      desc1.string = `${PlatformManager.isKavoRenGame() ? '战团光环' : '魂环'}已满级`;
      // At the top there is no price left to measure against, so the bar stands full and its text
      // is emptied.
      lingfuNumBar.progress = 1;
      this.#ui['lingfuNumBar/txt'].string = '';
      return;
    }
    const { needGold: price, name } = next;
    const { allGold } = GlobalData.playerData;
    desc1.string = `<color=#ffdf00>${price}</color>钻石即可购买${name}`;
    // Bar and text are both capped at the price: 250 of 1000 gives 0.25 and 250/1000, while 1500
    // gives 1 and 1000/1000.
    lingfuNumBar.progress = Math.min(allGold / price, 1);
    this.#ui['lingfuNumBar/txt'].string = `${Math.min(allGold, price)}/${price}`;
    this.#ui['buyBtn/redpoint'].active = canPay(next);
  }

  onBuy(): void {
    const next = this.#next;
    if (!next) return;
    // The answer may come late, so the level is compared again. Asked at level 3 for ring 4, a yes
    // is sent only while the level is still 3; if it has become 4 meanwhile, nothing happens.
    // Otherwise one offer could be paid for twice.
    const buy = () => {
      // One ring for each question.
      if (levelOf(Ladder.ring) === next.lv - 1)
        this.ask(MsgId.C2S_1083, { intValue: next.lv }, () => {}, this.#ui.buyBtn);
    };
    const { hunhuanbuy_txt, vip_buy_tip } = LanguageConst;
    // From the second ring on, and with the plan open, the cancel button becomes a way to the
    // plan. The first ring gets the plain question that names the price and has a check box
    // setting of its own.
    if (hasPlan() && next.lv > 1) {
      const options = { okStr: '确定', cancelStr: '查看活动' };
      PopManager.showPop(hunhuanbuy_txt, buy, () => this.onPlan(), options);
    } else {
      const options = { check: POP_CHECK_CONST.VIP_QUICKLY_BUY, notSelected: true };
      PopManager.showPop(format(vip_buy_tip, next.needGold), buy, null, options);
    }
  }

  /**
   * No tab is named, so the plan's window chooses one by itself.
   */
  onPlan(): void {
    LayerManager.instance.showDlg(DialogName.BaFuJiHuaDlg);
  }
}
