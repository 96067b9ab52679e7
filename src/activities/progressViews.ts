/** Panels that reward what the server counts for the player. */
import { NET_ATT } from '../data/attr/NetAtt';
import { greenIf } from '../data/const/colours';
import { ACTIVE_STATUS } from '../data/const/systems';
import { GlobalData } from '../data/player/GlobalData';
import { LanguageConst } from '../data/text/LanguageConst';
import { Node, RichText } from '../engine';
import { EventType } from '../kit/EventType';
import { format } from '../kit/format';
import type { Reply } from '../net/MessageProto';
import { Claim } from '../ui/Claim';
import { CmdUtils } from '../ui/CmdUtils';
import { fillCells, itemsOf } from '../ui/cells';
import { ItemCell } from '../ui/ItemCell';
import { MsgManager } from '../ui/messages/MsgManager';
import type { Reward } from '../ui/RewardRow';
import type { RewardRow } from './ActiveConfigManager';
import { ActiveManager } from './ActiveManager';
import { ActivityView, targetOf } from './ActivityView';
import { ActivityType } from './schedule';

const { Active_NotGet, Active_CanGet, Active_HasGet } = ACTIVE_STATUS;
/**
 * Recharge totals and targets are in hundredths of a yuan, so 12800 is shown as 128.
 */
const YUAN = 100;

/** What was recharged in all. */
export class LeijiChongZhiView extends ActivityView {
  /**
   * Needs the state to be there. The count in the note stops at the target, so 700 of 500 reads
   * 500/500, while the colour is judged by the real total.
   */
  protected override describe(row: RewardRow): Partial<Reward> {
    const [count, target] = [this.state!.total, targetOf(row)];
    return {
      note: `${Math.min(count, target)}/${target}`,
      noteColor: greenIf(count >= target),
    };
  }
}

/** How strong the player has grown. */
export class ChaoZhiFuLiView extends ActivityView {
  protected override picture = 'bg/kaifu_chaozhifuli_bg.png';

  protected override draw(): void {
    super.draw();
    // The column holds the text first and the title second, split at `@`, but the title is
    // displayed in front. A part that is absent becomes an empty string.
    const [text = '', title = ''] = this.data.txts.split('@');
    this.page.txtTotal.string = this.state ? `${title} ${format(text, this.state.total)}` : '';
  }
  /**
   * The first number of the comma-separated condition is the total from which the row appears:
   * with "300,5" it is hidden at 299 and shown at 300. The state is read only when a row has a
   * condition.
   */
  protected override isShown({ showCondition }: RewardRow): boolean {
    return !showCondition || this.state!.total >= Number(showCondition.split(',')[0]);
  }
}

/** The first to get there are rewarded. */
export class JingJiHuoDongView extends ChaoZhiFuLiView {
  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.ATTR_CHANGE, this.requestOnce);
  }
  /**
   * Undoes the parent's condition: the rows are listed whatever total the player has reached.
   */
  protected override isShown(): boolean {
    return true;
  }
  protected override describe(row: RewardRow): Partial<Reward> {
    return { note: `剩余名额：${Math.max((row.receiveCount ?? 0) - this.takenOf(row), 1)}` };
  }
}

/**
 * Shows the places left for each row. It extends ActivityView directly, so it has neither the
 * picture nor the total line of ChaoZhiFuLiView, and it adds no listener for attribute changes.
 */
export class YuanShenJingJiView extends ActivityView {
  protected override isShown(): boolean {
    return true;
  }
  protected override describe(row: RewardRow): Partial<Reward> {
    // 10 places with 3 taken leave 7. The floor of 0 keeps the note from going negative, and a row
    // without `receiveCount` counts as having no places.
    return { note: `剩余名额：${Math.max((row.receiveCount ?? 0) - this.takenOf(row), 0)}` };
  }
}

/** Bosses that the player has defeated. */
export class TiaoZhanBossView extends ActivityView {
  protected override picture = 'bg/yunyingactivity_bg3.jpg';

  protected override draw(): void {
    super.draw();
    // Comes after `super.draw()`, so that this call has the last word on the countdown. A `time`
    // of 0 is treated like a missing one, and so is a state that has not arrived yet.
    if (this.data.type === ActivityType.operating && !this.state?.time) this.countDown(null);
    this.page.txtTotal.string = this.state ? `已击杀${this.state.total}` : '';
  }
  /**
   * Stores each entry of the reply directly in ActiveManager under its own id, with `true` as the
   * last argument where `askSkillPack` passes `false`.
   */
  protected override keep(activityId: string, { id, status }: Reply<1111>['list'][number]): void {
    ActiveManager.instance.updateSubActiveStatus(activityId, id, status, true);
  }
  protected override describe({ desc }: RewardRow): Partial<Reward> {
    return { text: desc };
  }
}

/** Days on which something was recharged. */
export class ZanZhuHaoLiView extends ActivityView {
  readonly #ui = this.refs({ gift: [ItemCell] });

  protected override draw(): void {
    super.draw();
    const { state, data, page } = this;
    this.countDown(null);
    fillCells(this.#ui.gift, itemsOf(data.showreward));
    // With `time` 3 and `total` 12800 this reads 3 days and 128 yuan. A missing `time` counts as 0
    // days.
    page.txtTotal.string = state ? `已充值${state.time ?? 0}天，共${state.total / YUAN}元` : '';
  }
  protected override isShown(): boolean {
    return true;
  }
  protected override describe({ desc }: RewardRow): Partial<Reward> {
    return { text: desc };
  }
}

/** Of an arrow that leads nowhere. */
const FAINT = 70;

/** What was recharged today: one tier after the other. */
export class ChongZhiHaoLiView extends ActivityView {
  protected override picture = 'bg/hefu_chongzhihaoli.jpg';
  readonly #ui = this.refs({
    cell: [ItemCell],
    txt_czinfo: RichText,
    claim: Claim,
    btnleft: Node,
    btnright: Node,
  });
  /**
   * The tier on display, or null when there is none. Only `showPanel` sets it; the arrows and
   * `onTake` work from it.
   */
  #tier: RewardRow | null = null;

  /**
   * Each redraw goes to the first tier not yet taken, so a tier that the player had turned to is
   * left again. Once all are taken the last one stays; without a state there is no tier at all.
   */
  protected override draw(): void {
    const tiers = this.state ? this.rows : [];
    const isDone = (row: RewardRow) => this.statusOf(row) === Active_HasGet;
    this.#ui.btnleft.active = this.#ui.btnright.active = tiers.length > 1;
    this.showPanel(tiers.find((row) => !isDone(row)) ?? tiers.at(-1) ?? null);
  }

  showPanel(tier: RewardRow | null): void {
    // Must come before the arrows are drawn, because `#at` measures from `#tier`.
    this.#tier = tier;
    const { txt_czinfo, claim, btnleft, btnright } = this.#ui;
    btnleft.opacity = this.#at(-1) ? 255 : FAINT;
    btnright.opacity = this.#at(1) ? 255 : FAINT;
    fillCells(this.#ui.cell, itemsOf(tier?.awardMagicPars));
    claim.node.active = tier !== null;
    txt_czinfo.string = '';
    if (!tier) return;
    const status = this.statusOf(tier);
    // Today's recharge comes from the player's attributes, not from the activity's state. A target
    // of 600 with 100 recharged leaves 500 missing, which the text gives as 5.
    const missing = targetOf(tier) - GlobalData.playerData.getNetNumber(NET_ATT.attr_todayrecharge_real_rmb);
    const { hefu_czhl_success, hefu_czhl_info } = LanguageConst;
    txt_czinfo.string = missing > 0 ? format(hefu_czhl_info, missing / YUAN) : hefu_czhl_success;
    claim.offer(words[status]!, status !== Active_HasGet, status === Active_CanGet);
  }

  onTake(): void {
    if (!this.#tier) return;
    // A tier not yet earned leads to the recharge window instead of asking for the reward.
    if (this.statusOf(this.#tier) === Active_NotGet) CmdUtils.showRecharge();
    else this.take(this.#tier);
  }

  onLeft(): void {
    this.#turn(-1);
  }
  onRight(): void {
    // The way right is barred until the current tier is taken, whereas left is free. On the last
    // tier no message appears, since there is nothing to go on to.
    if (this.#tier && this.statusOf(this.#tier) !== Active_HasGet && this.#at(1)) {
      MsgManager.showErrorText('请先购买当前礼包');
    } else this.#turn(1);
  }

  /**
   * Goes by the rows' `index` column, not by their place in the list: from index 3, a step of 1
   * looks for index 4, and a gap in the numbers ends the walk.
   */
  #at(step: number): RewardRow | undefined {
    return this.rows.find(({ index }) => index === (this.#tier?.index ?? 0) + step);
  }
  #turn(step: number): void {
    const tier = this.#at(step);
    if (tier) this.showPanel(tier);
  }
}
/**
 * `showPanel` uses the status itself as the position here, so the order must follow the numbers in
 * ACTIVE_STATUS.
 */
const words = ['前往充值', '领取奖励', '已领取'];
