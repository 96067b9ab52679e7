/*
 * Shows the gifts of the first recharge day by day, and lets the player claim them or sends him
 * off to recharge. `refresh` draws at once from the statuses already known, then asks the server
 * and draws again with its answer. `#choose` picks a day and moves the tab, whose handler calls
 * `#draw`; `#draw` and `#drawDots` both end in `#drawButton`, so whatever changes, the button is
 * brought up to date from `ActiveManager`.
 */
import { ActiveConfigManager, type RewardRow } from '../activities/ActiveConfigManager';
import { ActiveManager } from '../activities/ActiveManager';
import { ACTIVE_IDS, ACTIVE_STATUS } from '../data/const/systems';
import { DialogName } from '../data/DialogName';
import { DownLoadUtils, IMG_URL_TYPE } from '../data/files/DownLoadUtils';
import { Button, isValid, Label, Node, Sprite } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { EventType } from '../kit/EventType';
import { rooms } from '../kit/rooms';
import { BaseDialog } from '../ui/BaseDialog';
import { fillCells, itemsOf } from '../ui/cells';
import { ItemCell } from '../ui/ItemCell';
import { LayerManager } from '../ui/LayerManager';
import { SysOpenManager } from '../ui/opening/SysOpenManager';
import { Tab } from '../ui/Tab';
import { UIEffectComp } from '../ui/UIEffectComp';

const { Active_NotGet, Active_CanGet, Active_HasGet } = ACTIVE_STATUS;
const ID = ACTIVE_IDS.Activity_SC;
const SYSTEM = 'so_firstrecharge_new';
const GUIDE = 'firstrechargebubble';
const SPONSORS = 2;
/** So many things of a day are shown. */
const SHOWN = 5;
const GLOW = 500330;
/**
 * Three pictures, then after the @ their three effects, both by day. It stands in where the
 * activity has no `advertisement`, which is read in the same form.
 */
const PICTURES = 'sc_ad0,sc_ad1,sc_ad2@500331,500332,500333';
/**
 * Button texts by day for what cannot be claimed yet. Before the recharge the first one serves
 * whichever day is selected.
 */
const LATER = ['前往充值', '明日再领', '第三日领取'] as const;

const statusOf = (row: RewardRow | undefined): number =>
  row ? ActiveManager.instance.getSubActiveStatus(ID, row.id) : Active_NotGet;

/** The first recharge brings a gift on three days. */
export class ShouChongDlg extends BaseDialog {
  readonly #ui = this.refs({
    tab: Tab,
    nodeEffect: UIEffectComp,
    img_ad: Sprite,
    itembox: Node,
    'itembox/cell': [ItemCell],
    btnget: Button,
    btnLabel: Label,
    'btnget/redpoint': Node,
    btnEffect: UIEffectComp,
  });
  #days: RewardRow[] = [];
  /** The day that the window has chosen. */
  #chosen = 0;

  override onLoad(): void {
    super.onLoad();
    this.#ui.tab.bindSelectHandler(() => this.#draw());
    // A changed status redraws dots and button but leaves the selected day alone, so the player is
    // not moved away from what he is looking at.
    this.hear(EventType.ACTIVE_STATUS_CHANGE, ({ id }) => id === ID && this.#drawDots());
  }

  override refresh(): void {
    this.#days = ActiveConfigManager.getOpenSvrSubActive(ID);
    this.#choose();
    rooms.guide.removeGuide(GUIDE);
    ActiveManager.instance.sendMsg(ID, (reply, code) => {
      if (code !== 0 || !reply) return;
      for (const { id, status } of reply.list)
        ActiveManager.instance.updateSubActiveStatus(ID, id, status, false);
      // The statuses above are stored even if the window is gone by now; only the drawing needs
      // it.
      if (!isValid(this)) return;
      // The player may have chosen a day himself by now.
      if (this.#ui.tab.selectIndex === this.#chosen) this.#choose();
      else this.#drawDots();
    });
  }

  /** What can be claimed, or what comes next. */
  #choose(): void {
    const states = this.#days.map(statusOf);
    const open = states.indexOf(Active_CanGet);
    const taken = states.indexOf(Active_HasGet);
    // A claimable day wins: with claimed, claimable and not yet due, `open` is 1 and so is the
    // day. With nothing claimable and nothing claimed it is 0.
    const day = open >= 0 ? open : taken < 0 ? 0 : Math.min(taken + 1, 2);
    this.#chosen = day;
    const { tab } = this.#ui;
    // Where the tab already stands on that day nothing is assigned, so the drawing is asked for
    // directly.
    if (day === tab.selectIndex) this.#draw();
    else tab.selectIndex = day;
    this.#drawDots();
  }

  #drawDots(): void {
    for (const [i, row] of this.#days.entries()) {
      const dot = this.#ui.tab.getBtnNode(i)?.getChild('redpoint');
      if (dot) dot.active = statusOf(row) === Active_CanGet;
    }
    this.#drawButton();
  }

  #draw(): void {
    const { tab, nodeEffect, img_ad } = this.#ui;
    // An index below 0, with no tab selected, counts as the first day.
    const day = Math.max(tab.selectIndex, 0);
    const own = ActiveConfigManager.getOpenSvrActive(ID)?.advertisement;
    const [pictures, effects] = (own || PICTURES).split('@').map((list) => list.split(','));
    const url = DownLoadUtils.getImgUrl(pictures![day] ?? '', 'png', IMG_URL_TYPE.KFHUIMG_NAME);
    this.loadRemoteImg(url, img_ad);
    nodeEffect.play(effects?.[day] ?? 0, 0, 0);
    const gifts = (this.#days[day]?.awardMagicPars ?? []).slice(0, SHOWN);
    const items = gifts.map(([id = '', count = '1']) => [ItemManager.getValyeByJob(id), count]);
    fillCells(this.#ui['itembox/cell'], itemsOf(items));
    this.#drawButton();
  }

  #drawButton(): void {
    const { tab, btnget, btnLabel, btnEffect } = this.#ui;
    const day = Math.max(tab.selectIndex, 0);
    const status = statusOf(this.#days[day]);
    // Claimable or claimed, the first day shows that the recharge was made. This relies on
    // `Active_NotGet` being the lowest of the three statuses.
    const hasPaid = statusOf(this.#days[0]) > Active_NotGet;
    btnEffect.stopPlay();
    if (status === Active_NotGet && !hasPaid) btnEffect.play(GLOW, 0, 0);
    // Two cases can be pressed: a day that can be claimed, and an unclaimed day before the
    // recharge, when the press leads to paying. Once he has paid, a day that is not due yet only
    // shows its text.
    btnget.interactable = status === Active_CanGet || (status === Active_NotGet && !hasPaid);
    this.#ui['btnget/redpoint'].active = status === Active_CanGet;
    btnLabel.string =
      status === Active_CanGet ? '领取奖励' : status === Active_HasGet ? '已领取' : LATER[hasPaid ? day : 0]!;
  }

  onGet(): void {
    const row = this.#days[Math.max(this.#ui.tab.selectIndex, 0)];
    // A missing row has the status `Active_NotGet` and leaves here too, which is why `row!` holds
    // below.
    if (statusOf(row) !== Active_CanGet) {
      LayerManager.instance.showDlg(DialogName.VipDlg, SPONSORS);
      return;
    }
    const active = ActiveManager.instance;
    active.sendMsgReward(ID, row!.id, (_reply, code) => {
      if (code !== 0) return;
      // The new status must be set before `#choose` reads it, or the day just claimed would be
      // chosen again.
      active.updateSubActiveStatus(ID, row!.id, Active_HasGet, true);
      if (!active.checkHaveFirstRecharge_new()) SysOpenManager.instance.sysClose(SYSTEM);
      if (isValid(this)) this.#choose();
    });
  }
}
