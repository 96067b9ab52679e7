/*
 * Holds the buy-back pages as tabs and decides which of them can be reached. `refresh` collects
 * the ended pages in `#closed` before the tabs are shown and a page is chosen, since `isOpen` and
 * `choose` both read that set. Pages are also closed from outside through `closePage`, when a
 * countdown ends. While the double right is on offer, its tab gets a red dot and, on the last day,
 * a swinging bubble.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import { ShortcutBtnType } from '../data/const/messages';
import { Node, tween } from '../engine';
import { HBManager } from '../items/HBManager';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { TimeDisplay } from '../kit/TimeDisplay';
import { PlatformManager } from '../platform/PlatformManager';
import { HubDialog, type HubPage, type PageParams } from '../ui/HubDialog';
import { LayerManager } from '../ui/LayerManager';
import { SysOpenManager } from '../ui/opening/SysOpenManager';
import { Tab } from '../ui/Tab';
import { TimerComp } from '../ui/TimerComp';

/**
 * These numbers are indexes into `pages` and the tabs, so they must follow the order of the pages.
 */
const SINGLE = 0;
const SETS = 1;
const DOUBLE = 3;
const EXCHANGE = 4;
/**
 * In seconds, like the time left of the double right.
 */
const DAY = 86_400;

/** Equipment that the game buys back for real credit. A page that has ended stays away while the window is open. */
export class HBRecycleDlg extends HubDialog {
  readonly #ui = this.refs({ bubble: Node, txtTime: TimerComp, tabs: Tab, titleEx: Node });
  /**
   * Pages are only ever added, so one that ended does not come back at a later `refresh` of this
   * window.
   */
  readonly #closed = new Set<number>();

  override onLoad(): void {
    super.onLoad();
    this.#ui.bubble.active = false;
    this.#ui.titleEx.active = PlatformManager.platformReview;
    LayerManager.instance.removeTipsShortcutBtn(ShortcutBtnType.HBRecycle);
  }

  override refresh(params: PageParams): void {
    const left = HBManager.getHBDoubleRightLeftTime();
    for (const page of closedPages()) this.#closed.add(page);
    if (!HBManager.checkDoubleRight()) {
      if (left <= 0) this.#closed.add(DOUBLE);
      else this.#offer(left);
    }
    this.showTabs();
    super.refresh(params);
  }

  protected override choose(asked: number | null): number {
    // A page that is unknown or closed is turned into null, which leaves the choice to
    // `HubDialog`.
    const isThere = asked !== null && !!this.pages[asked] && !this.#closed.has(asked);
    return super.choose(isThere ? asked : null);
  }
  protected override isOpen(page: HubPage): boolean {
    return !this.#closed.has(this.pages.indexOf(page));
  }
  /** One view shows sets and constellations. */
  protected override paramsFor(page: HubPage): number {
    const index = this.pages.indexOf(page);
    // Opening the page of the double right counts as having seen the offer and clears its red dot.
    if (index === DOUBLE) this.#markOffer(false);
    return index;
  }

  /** The offer of a page has ended. */
  closePage(page: number): void {
    this.#closed.add(page);
    this.showTabs();
    // Only a player who is on the ended page is moved; on another page just the tabs change.
    if (page === this.shown) this.refresh(null);
  }
  closeBubble(): void {
    this.#ui.bubble.active = false;
  }

  #markOffer(on: boolean): void {
    this.#ui.tabs.getBtnNode(DOUBLE)!.getChild('redpoint')!.active = on;
  }

  /** The double right is on offer for so many seconds. */
  #offer(left: number): void {
    const { bubble, txtTime } = this.#ui;
    this.#markOffer(true);
    txtTime.init('', '', TimeDisplay.Display_2, null, () => {
      // The bubble advertises the page, so both go when the time is up.
      this.closeBubble();
      this.closePage(DOUBLE);
    });
    txtTime.startTimer(1000 * left);
    // The bubble appears only in the last 24 hours: 90000 seconds left keep it hidden, 80000 show
    // it.
    bubble.active = left <= DAY;
    if (!bubble.active) return;
    tween(bubble)
      .delay(3)
      .to(0.06, { angle: -10 })
      .to(0.12, { angle: 20 })
      .to(0.06, { angle: 0 })
      .forever()
      .start();
  }
}

function closedPages(): readonly number[] {
  const isOpen = (system: string) => SysOpenManager.instance.isOpenById(system);
  const today = SvrTimeUtils.getOpenServerDay();
  // Without single pieces for this day the double right has nothing to apply to, so both pages go.
  if (!ConfigManager.getHBRecycleByType(SINGLE, today).length) return [SINGLE, DOUBLE];
  if (HBManager.checkDoubleRight()) return [DOUBLE];
  if (!isOpen('so_hongbaohuishou2')) return [SETS];
  if (!isOpen('so_hongbaohuishou3')) return [DOUBLE];
  return isOpen('so_lingfuduihuan') ? [] : [EXCHANGE];
}
