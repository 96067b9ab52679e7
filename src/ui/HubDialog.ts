import { defer, isValid, Label, Node } from '../engine';
import { EventType } from '../kit/EventType';
import { BaseDialog } from './BaseDialog';
import { SysOpenManager } from './opening/SysOpenManager';
import type { RedPointId } from './reddots/RedPointId';
import { Tab } from './Tab';
import type { WindowName } from './windows';

export interface HubPage {
  /** Its name in the registry of windows. */
  readonly view: WindowName;
  /** Of the window while it shows the page; without blanks, of the tab. */
  readonly title: string;
  /** Of the tab, where it differs. */
  readonly tab?: string;
  readonly icon?: string;
  /** The tab is there while this system is open. */
  readonly system?: string;
  readonly dots?: readonly RedPointId[];
}

/** The number of a page, alone or with what else there is to say. */
export type PageParams<More = unknown> = number | string | ({ readonly tab?: number | string } & More) | null;

/**
 * A window of pages, written as `<Hub pages={[…]} />`. Openers name a page by its number, as a text too, or in `tab`,
 * `tab1` or `par1` of an object. What else the object says goes to that page.
 */
export class HubDialog<More = unknown> extends BaseDialog {
  pages: readonly HubPage[] = [];
  readonly #ui = this.refs({ txtTitle: Label, subNode: Node, tabs: Tab });
  #opened: object | null = null;
  #last = -1;

  override onLoad(): void {
    super.onLoad();
    this.#ui.tabs.bindSelectHandler((index) => this.#showPage(index));
    this.showTabs();
    this.hear(EventType.SYSTEM_OPEN, this.showTabs);
    this.hear(EventType.SYSTEM_CLOSE, this.showTabs);
  }

  override refresh(params: PageParams<More>): void {
    this.#opened = typeof params === 'object' ? params : null;
    const { tabs } = this.#ui;
    const index = this.choose(tabOf(params));
    // The page that is shown may have been asked for something else now.
    if (index === tabs.selectIndex) this.#showPage(index);
    else tabs.selectIndex = index;
  }

  override shows(params: unknown): boolean {
    const tab = tabOf(params);
    return tab === null || this.choose(tab) === this.shown;
  }

  /** The number of the page that is shown. */
  protected get shown(): number {
    return this.#ui.tabs.selectIndex;
  }

  /** The page to show; null: the opener named none. One that was asked for opens also while it has no tab. */
  protected choose(asked: number | null): number {
    if (asked !== null && this.pages[asked]) return asked;
    return Math.max(
      this.pages.findIndex((page) => this.isOpen(page)),
      0,
    );
  }

  protected isOpen({ system }: HubPage): boolean {
    return !system || SysOpenManager.instance.isOpenById(system);
  }

  /** Whether the page of a tab that is there may be shown; whoever says no tells the player why. */
  protected mayShow(_page: HubPage): boolean {
    return true;
  }

  /** What the page gets; `opened` is there for the first one after an opening. */
  protected paramsFor(_page: HubPage, opened: any): any {
    return opened;
  }

  /** Whoever answers `isOpen` anew calls this when the answer has changed. */
  protected showTabs(): void {
    for (const [i, page] of this.pages.entries()) this.#ui.tabs.setTabShowOrHide(i, this.isOpen(page));
  }

  #showPage(index: number): void {
    const page = this.pages[index]!;
    if (!this.mayShow(page)) {
      const back = this.#last < 0 ? this.choose(null) : this.#last;
      defer(() => {
        if (isValid(this)) this.#ui.tabs.selectIndex = back;
      });
      return;
    }
    this.#last = index;
    const opened = this.#opened;
    this.#opened = null;
    this.#ui.txtTitle.string = page.title;
    this.showSubView(page.view, this.#ui.subNode, 1, this.paramsFor(page, opened));
  }
}

function tabOf(params: any): number | null {
  const tab = typeof params === 'object' ? (params?.tab ?? params?.tab1 ?? params?.par1) : params;
  return tab === undefined || tab === null || tab === '' || Number.isNaN(Number(tab)) ? null : Number(tab);
}
