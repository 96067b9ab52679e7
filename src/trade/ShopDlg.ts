/*
 * Adds the player's balances to a tabbed window, and settles for a tab whether it is open and
 * which parameter its page gets. The balances are drawn at each refresh and redrawn, all three
 * labels together, when one of the watched attributes changes. The tabs themselves are left to
 * `HubDialog`.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { GlobalData } from '../data/player/GlobalData';
import { Label, Node } from '../engine';
import { formatNum } from '../kit/numbers';
import { PlatformManager } from '../platform/PlatformManager';
import { HubDialog, type HubPage, type PageParams } from '../ui/HubDialog';
import { TipsComp } from '../ui/tips/TipsComp';

/** A tab of the shop; `type` says which offers it lists. */
export interface ShopPage extends HubPage {
  readonly type?: number;
}
/** The second kind of recharging is always there for players of these platforms. */
const SECOND_RECHARGE = 'kytb';
const ITS_PLATFORMS: readonly string[] = ['rjzk', 'mmo'];

export class ShopDlg extends HubDialog {
  readonly #ui = this.refs({
    txtMoney: Label,
    txtGold: Label,
    txtRongyu: Label,
    iconMoney: TipsComp,
    iconGold: TipsComp,
    txtHint: Node,
  });

  override onLoad(): void {
    super.onLoad();
    const { iconMoney, iconGold, txtHint } = this.#ui;
    iconMoney.setData({ content: 'money' });
    iconGold.setData({ content: 'gold' });
    txtHint.active = PlatformManager.isQQgame();
    const { attr_money, attr_bind_money, attr_gold, attr_bind_gold, attr_rongyubi } = NET_ATT;
    const purse = [attr_money, attr_bind_money, attr_gold, attr_bind_gold, attr_rongyubi];
    this.watch(purse, this.#showMoney);
  }

  override refresh(params: PageParams): void {
    this.#showMoney();
    super.refresh(params);
  }

  protected override isOpen(page: HubPage): boolean {
    // The base class gets a copy without `system`, so its check no longer depends on that field
    // and the page itself keeps it.
    const isAlways = page.system === SECOND_RECHARGE && ITS_PLATFORMS.includes(PlatformManager.pid);
    return super.isOpen(isAlways ? { ...page, system: undefined } : page);
  }

  /**
   * Becomes the parameter of the tab's page, such as the offer type that a list filters by. A type
   * of 0 would pass through; only a missing one turns into null.
   */
  protected override paramsFor({ type }: ShopPage): unknown {
    return type ?? null;
  }

  #showMoney(): void {
    const { allMoney, allGold, rongyu } = GlobalData.playerData;
    const { txtMoney, txtGold, txtRongyu } = this.#ui;
    txtMoney.string = formatNum(allMoney);
    txtGold.string = formatNum(allGold);
    txtRongyu.string = formatNum(rongyu);
  }
}
