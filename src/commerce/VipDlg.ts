/*
 * Decides which page of the hub is shown and passes the remembered `subtab` on to it. The sponsors
 * page depends on `isOpenRecharge`, both when it is asked for and in `isOpen`.
 */
import { DialogName } from '../data/DialogName';
import { rooms } from '../kit/rooms';
import { HubDialog, type HubPage, type PageParams } from '../ui/HubDialog';
import { LayerManager } from '../ui/LayerManager';
import { SysOpenManager } from '../ui/opening/SysOpenManager';

const RINGS = 1;
const SPONSORS = 2;
const RING_GUIDE = 'hunhuanbubble';

interface Level {
  /** By its place, for every page from then on. */
  readonly subtab?: number | string;
}

/** VIP levels, soul rings and sponsors. */
export class VipDlg extends HubDialog<Level> {
  #subIndex = 0;

  override refresh(params: PageParams<Level>): void {
    const { subtab } = (typeof params === 'object' && params) || {};
    // Set before `super.refresh`, so that `paramsFor` hands out the new place. A call without
    // `subtab` keeps the old one, and text that is no number becomes 0.
    if (subtab !== undefined) this.#subIndex = Number(subtab) || 0;
    super.refresh(params);
  }

  /** Who names no page stays where he was. */
  protected override choose(asked: number | null): number {
    const wanted = asked || Math.max(this.shown, 0);
    if (wanted === SPONSORS && SysOpenManager.isOpenRecharge()) return SPONSORS;
    // The rings take the place of closed sponsors, and while their guide is showing they go before
    // any page but open sponsors.
    if (wanted === SPONSORS || rooms.guide.checkGuideIsShow(RING_GUIDE)) return RINGS;
    return super.choose(wanted);
  }

  protected override isOpen(page: HubPage): boolean {
    return super.isOpen(page) && (this.pages.indexOf(page) !== SPONSORS || SysOpenManager.isOpenRecharge());
  }

  protected override paramsFor(page: HubPage): number {
    const index = this.pages.indexOf(page);
    if (index === RINGS) rooms.guide.removeGuide(RING_GUIDE);
    if (index === SPONSORS) LayerManager.instance.closeDlg(DialogName.GuideRechargePopDlg);
    return this.#subIndex;
  }
}
