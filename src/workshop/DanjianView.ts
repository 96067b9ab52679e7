/*
 * Lists the single pieces that the game buys back: level groups at the left, the rows of the
 * chosen group at the right. The rows come from the configuration for the current server day, are
 * filtered by `type1`, sorted by `rankOf` and drawn by `PieceRow`. A claim goes to the server, and
 * its reply is passed on to `HBManager.claimed`. REDDOT_HBR_CHANGE redraws both lists. When the
 * countdown ends, the surrounding `HBRecycleDlg` is told to close this page.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import { LanguageConst } from '../data/text/LanguageConst';
import { Button, Label, Node } from '../engine';
import { HBManager, type HBRow } from '../items/HBManager';
import { ItemManager } from '../items/ItemManager';
import { EventType } from '../kit/EventType';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { TimeDisplay } from '../kit/TimeDisplay';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { BaseView } from '../ui/BaseView';
import { ItemCell } from '../ui/ItemCell';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { MsgManager } from '../ui/messages/MsgManager';
import { TimerComp } from '../ui/TimerComp';
import { askBefore, celebrate, yuan } from './buyBack';
import { HBRecycleDlg } from './HBRecycleDlg';
import { showThing } from './showThing';

const SINGLE = 0;
const FIRST_WEEK = 7;
/** `mtype` of pieces whose credit is celebrated. */
const CELEBRATED = 7;
/**
 * The order is fixed by the data: place i stands for `type1` i + 1, both in the row filter and in
 * the lit marks, so '1-5转' at place 1 is group 2.
 */
const CATEGORIES = ['60-100级', '1-5转', '6-10转', '11-15转', '16-20转', '21-25转', '26-30转'];

const isOffered = () => HBManager.getHBDoubleRightLeftTime() > 0;
const offered = () => ConfigManager.getHBRecycleByType(SINGLE, SvrTimeUtils.getOpenServerDay());

/** How many the server still takes. Some rows begin with a smaller number and stay at ten for a while. */
export function leftOf(row: HBRow): number {
  const left = row.count - HBManager.serverClaims(row);
  // With a count of 100 and a showcount of 30, 25 claims give max(5, 10) = 10 although 75 are
  // left. After 95 claims min(10, 5) gives 5, so the number shown is never above the true one.
  return row.showcount ? Math.min(Math.max(row.showcount - HBManager.serverClaims(row), 10), left) : left;
}

export class PieceRow extends ListItem<HBRow> {
  readonly #ui = this.refs({
    name: Label,
    rmb: Label,
    count: Label,
    ItemCell,
    buyBackBtn: Button,
    'buyBackBtn/txt': Label,
    'buyBackBtn/redpoint': Node,
    received: Node,
  });

  override updateByDataSource(): void {
    const ui = this.#ui;
    const row = this.dataSource!;
    const [piece] = row.equipId as [string];
    ui.name.string = ItemManager.getItemName(piece);
    ui.name.color = ItemManager.getItemColor(piece);
    ui.rmb.string = yuan(row.gold);
    const left = leftOf(row);
    ui.count.string = left;
    showThing(ui.ItemCell, piece);

    const claims = HBManager.ownClaims(row);
    const isSecond = claims === 1;
    const hasRight = HBManager.checkDoubleRight();
    // After one claim a row is done only if the right is neither held nor still on offer. While it
    // is on offer the button stays, as the way to a second claim.
    const isDone = claims === 2 || (isSecond && !hasRight && !isOffered());
    // A second claim depends on the right alone; the remaining count and the pieces in the bag
    // matter only for the first.
    const canClaim = isSecond ? hasRight : left > 0 && ItemManager.checkItemEnough(piece);
    ui.received.active = isDone;
    ui.buyBackBtn.node.active = !isDone;
    // Without the right a click tells of it.
    ui.buyBackBtn.interactable = canClaim || isSecond;
    ui['buyBackBtn/txt'].string = isSecond ? '再领一次' : '回收';
    ui['buyBackBtn/redpoint'].active = canClaim;
  }

  /**
   * The claims are read anew at the click. A first claim must pass the question of `askBefore`,
   * while a second goes straight to the server if the right is held.
   */
  onBuyBack(): void {
    const row = this.dataSource!;
    const isSecond = HBManager.ownClaims(row) === 1;
    const claim = () => {
      const done = () => {
        if (row.gold && row.mtype === CELEBRATED) celebrate(row);
        HBManager.claimed(row);
      };
      NetClient.ask(MsgId.C2S_1522, { strValue: row.id }, done, this.#ui.buyBackBtn);
    };
    if (!isSecond) askBefore(row.equipId ?? [], LanguageConst.hongbao_desc1, claim);
    else if (HBManager.checkDoubleRight()) claim();
    else MsgManager.showError('e_shuangbeish');
  }
}

/** Single pieces, by the levels for which they are made. */
export class DanjianView extends BaseView {
  readonly #ui = this.refs({ leftList: List, rightList: List, leftTime: TimerComp });

  override onLoad(): void {
    super.onLoad();
    const { leftList, leftTime } = this.#ui;
    leftList.selectedCallBack = () => this.#showRows();
    this.hear(EventType.REDDOT_HBR_CHANGE, this.#draw);
    this.#draw();
    const lit = HBManager.getHBRecycleType(SINGLE);
    // Without a lit group `findIndex` gives -1, which `Math.max` turns into the first tab.
    const first = CATEGORIES.findIndex((_, i) => lit?.has(i + 1));
    leftList.selectedId = Math.max(0, first);

    // Day 7 stands in when nothing is offered or the first row has no `openDay`.
    const end = offered()[0]?.openDay || FIRST_WEEK;
    leftTime.init('剩余时间：{0}', '', TimeDisplay.DISPLAY_D_OR_H, null, () =>
      this.node.findAbove(HBRecycleDlg)?.closePage(SINGLE),
    );
    leftTime.startTimer(SvrTimeUtils.getLeftTimeToDay(end));
  }

  override refresh(): void {
    this.#draw();
  }

  #draw(): void {
    const lit = HBManager.getHBRecycleType(SINGLE);
    this.#ui.leftList.setData(
      CATEGORIES.map((levels, i) => ({ title: `${levels}装备`, lit: lit?.has(i + 1) ?? false })),
    );
    this.#showRows();
  }

  #showRows(): void {
    const { leftList, rightList } = this.#ui;
    const kind = leftList.selectedId + 1;
    // The rank outweighs the index as long as indexes stay below a million: rank 1 with index 5
    // gives 1000005 and comes after rank 0 with index 900.
    const order = ({ row, rank }: { row: HBRow; rank: number }) => 1e6 * rank + row.index;
    const rows = offered()
      .filter(({ type1 }) => type1 === kind)
      .map((row) => ({ row, rank: rankOf(row) }))
      .sort((a, b) => order(a) - order(b));
    rightList.setData(rows.map(({ row }) => row));
  }
}

/** What can be claimed comes first, what is done last. */
function rankOf(row: HBRow): number {
  if (HBManager.getHBRecycleStatus(row.id)) return 0;
  const claims = HBManager.ownClaims(row);
  // Tested before `selfcount`, so that a row claimed once stands above the unclaimed ones while
  // the right is on offer.
  if (claims === 1 && isOffered()) return 1;
  return claims < row.selfcount ? 2 : 3;
}
