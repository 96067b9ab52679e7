/*
 * Shows the packs of the plan and the rebates as tabs of one window, and starts the purchase of
 * the pack on show. `refresh` picks a tab, its handler `#select` turns away from packs that are
 * still locked, and `#draw` fills the window. They share `#shown`, the index of the tab; the rows
 * themselves are fetched anew at each use. A new ring level or a gift event redraws the same tab
 * without choosing again.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { Button, defer, isValid, Label, Node, RichText, Sprite } from '../engine';
import { EventType } from '../kit/EventType';
import { BaseDialog } from '../ui/BaseDialog';
import { itemsOf } from '../ui/cells';
import { List } from '../ui/List';
import { MsgManager } from '../ui/messages/MsgManager';
import { Tab } from '../ui/Tab';
import { UIEffectComp } from '../ui/UIEffectComp';
import { Ladder, levelOf } from './levelGifts';
import { isBought, type PlanRow, pieceText, planRows } from './plan';
import { RechargeManager } from './RechargeManager';
import { showRebates } from './rebates';

/** Behind the four packs. */
const REBATES = 4;
const GLOW = 500004;

const isOpen = ({ needhunhuanlv }: PlanRow) => levelOf(Ladder.ring) >= needhunhuanlv;
const keyOf = ({ needhunhuanlv }: PlanRow) => `${ConfigManager.getSoulRing(needhunhuanlv)?.name ?? ''}解锁`;

/** The plan: packs that soul rings open, one after the other, and rebates. Openers name a tab by its number from 1 on. */
export class BaFuJiHuaDlg extends BaseDialog {
  readonly #ui = this.refs({
    tabs: Tab,
    att_img: Sprite,
    effect: UIEffectComp,
    thing: Sprite,
    box_normal: Node,
    listItem: List,
    rich: RichText,
    btn_buy: Button,
    btn_buy_label: Label,
    box_jiezhi: Node,
    listRight: List,
  });
  /**
   * -1 means that no tab has been accepted yet.
   */
  #shown = -1;

  override onLoad(): void {
    super.onLoad();
    const { tabs, listRight } = this.#ui;
    tabs.isRepeatEvent = true;
    tabs.bindSelectHandler((index) => this.#select(index));
    // Without the second argument, unlike the call in `#draw` when the tab is turned to.
    const draw = () => showRebates(listRight);
    this.hear(EventType.CHAOZHI_GIFT_CHANGE, draw);
    this.watch([NET_ATT.attr_totalRechargeGold], draw);
    this.hear(EventType.EVENT_BAFUJIHUA_GIFT, this.#draw);
    this.watch([NET_ATT.attr_hunhuan_lv], this.#draw);
  }

  override refresh(params: number | null): void {
    // Forgets the tab of the last time, so that a locked pack leads back to the first one and not
    // to that.
    this.#shown = -1;
    // Openers count from 1 and the tabs from 0: 5 becomes 4, the rebates. Without a number
    // `firstTab` decides.
    this.#ui.tabs.selectIndex = typeof params === 'number' ? params - 1 : firstTab();
  }

  /** Who may not see a pack is told why, and stays where he was; the first one is shown in any case. */
  #select(index: number): void {
    // Behind the packs there is no row, so the rebates pass without a check. For a locked pack
    // `#shown` is set before the tab is turned back, and the handler then finds index equal to
    // `#shown` and draws. Opened with 3 while that pack is locked, the window reports the ring,
    // sets 0 and shows the first pack even if it is locked too.
    const row = planRows()[index];
    if (row && !isOpen(row) && index !== this.#shown) {
      MsgManager.showErrorText(keyOf(row));
      const back = Math.max(this.#shown, 0);
      this.#shown = back;
      // Runs after this handler is through, so the tabs are not changed in the middle of their own
      // change. The window may be gone by then.
      defer(() => {
        if (isValid(this)) this.#ui.tabs.selectIndex = back;
      });
      return;
    }
    this.#shown = index;
    this.#draw();
  }

  #draw(): void {
    const { att_img, effect, thing, box_normal, box_jiezhi, listRight } = this.#ui;
    const row = planRows()[this.#shown];
    att_img.frame = `planAds/bafujihua_ad${this.#shown + 1}`;
    thing.frame = `planAds/bafujihua_thing${this.#shown + 1}`;
    effect.play(row?.effectId ?? GLOW, 0, 0);
    box_normal.active = !!row;
    box_jiezhi.active = !row;
    if (row) this.#drawPack(row);
    else showRebates(listRight, true);
  }

  #drawPack(row: PlanRow): void {
    const { listItem, rich, btn_buy, btn_buy_label } = this.#ui;
    // A null price keeps the button below from being pressed.
    const price = RechargeManager.getPrice(row.completeConditionPar[1]!);
    listItem.setData(itemsOf(row.rewardPar));
    rich.string = pieceText(row.hunhuanequip[2]!);
    // Bought goes before open: a pack that was paid for says so whatever the ring level is. A
    // locked one names the ring that it needs.
    btn_buy_label.string = isBought(row) ? '已购买' : isOpen(row) ? `${price}元购买` : keyOf(row);
    btn_buy.interactable = !isBought(row) && isOpen(row) && price !== null;
  }

  onBuy(): void {
    // The rebates have no row, so nothing is bought from there.
    const row = planRows()[this.#shown];
    if (row) RechargeManager.sendRechargeById(row.completeConditionPar[1]!);
  }
}

/** The next pack to buy, or the one before while its ring is missing. */
function firstTab(): number {
  // With the first two packs bought and the third locked, next is 2 and the result 1. If the very
  // first is locked it stays at 0, and with all bought the rebates come up.
  const rows = planRows();
  const next = rows.findIndex((row) => !isBought(row));
  if (next < 0) return REBATES;
  return isOpen(rows[next]!) ? next : Math.max(next - 1, 0);
}
