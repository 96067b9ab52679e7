/*
 * Offers packs to buy and rewards for the number of days with a recharge. Both lists come from
 * `mrczData` in `ActiveManager`, which the view requests with `S2C_1085` and draws again on
 * `NEW_EVERY_DAY_RECHARGE`. Buying a pack and claiming a reward end in the same `#send`, which
 * marks the entry as taken in the manager and then redraws, or asks the server again after a
 * failure. `DaysRewardItem` gets its status and its action with the row and needs no link to the
 * panel.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import type { RowOf } from '../data/config/rows';
import { ACTIVE_STATUS } from '../data/const/systems';
import { LanguageConst } from '../data/text/LanguageConst';
import { isValid, Label, Node, ProgressBar, stopTweens, tween } from '../engine';
import { EventType } from '../kit/EventType';
import { MyUtils } from '../kit/MyUtils';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { mustWait } from '../net/underWay';
import { itemsOf } from '../ui/cells';
import { ItemCell } from '../ui/ItemCell';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { MsgManager } from '../ui/messages/MsgManager';
import { PopManager } from '../ui/pop/PopManager';
import type { Reward } from '../ui/RewardRow';
import { claimableFirst } from '../ui/RewardsView';
import { ActiveManager } from './ActiveManager';
import { ActivityView } from './ActivityView';
import { buy, Currency, canPay, priceLabel, priceOf } from './price';

type PackRow = RowOf<'DayChargeData'>;
type DaysRow = RowOf<'LeiTianChargeData'>;

const { Active_CanGet, Active_HasGet } = ACTIVE_STATUS;
/** The days of a full round. */
const ROUND = 30;
/** What `C2S_1086` asks for. */
const Action = { claim: 0, buy: 3 } as const;

interface DaysReward {
  readonly row: DaysRow;
  readonly status: number;
  readonly take: () => void;
}

const manager = () => ActiveManager.instance;

/** Packs for each day, and rewards for the days on which something was recharged. */
export class MeiRiZanZhuView extends ActivityView {
  readonly #ui = this.refs({
    leiTianlist: List,
    leiChongList: List,
    probar: ProgressBar,
    marker: Node,
    leiChongNum: Label,
    btn_zhixiang1: Node,
  });

  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.NEW_EVERY_DAY_RECHARGE, () => this.running && this.draw());
  }

  protected override requestRes(): void {
    NetClient.sendMsg(MsgId.S2C_1085);
  }

  protected override draw(): void {
    // Until the data has come, the defaults draw empty lists and a bar at zero.
    const { mrList = [], ltList = [], dayCount = 0 } = manager().mrczData ?? {};
    const { leiTianlist, leiChongList, probar, marker, leiChongNum, btn_zhixiang1 } = this.#ui;
    const status = ({ twoID }: { readonly twoID: string }) =>
      manager().getSubActiveStatus(this.data.id, twoID);
    // Turns the ids from the server into config rows, of kind 1 for packs and 2 for days. Ids
    // without a config are dropped. The sort by `index` comes first and gives `claimableFirst` its
    // starting order.
    const rowsOf = <Row extends PackRow | DaysRow>(kind: number, list: typeof mrList) => {
      const rows = list.flatMap(
        ({ strValue }) => (ConfigManager.getMrczCfgById(kind, strValue) ?? []) as Row,
      );
      return claimableFirst(
        rows.sort((a, b) => a.index - b.index),
        status,
      );
    };
    // A pack with `getshow` set is left out for as long as its status is claimable.
    const packs = rowsOf<PackRow>(1, mrList).filter((row) => !row.getshow || status(row) !== Active_CanGet);
    btn_zhixiang1.active = packs.length > IN_VIEW;
    probar.progress = Math.min(dayCount / ROUND, 1);
    // Measured from the middle of the bar: with a width of 400, 6 of 30 days give 0.2 and so x =
    // -120. More than 30 days stay at the right end, x = 200.
    marker.x = (probar.progress - 0.5) * probar.node.width;
    leiChongNum.string = `已充值${dayCount}天`;
    leiTianlist.setData(
      rowsOf<DaysRow>(2, ltList).map(
        (row): DaysReward => ({
          row,
          status: status(row),
          take: () => this.#send(Action.claim, row.twoID),
        }),
      ),
    );
    leiChongList.setData(packs.map((row) => this.#packOf(row, status(row))));
  }

  #packOf(row: PackRow, status: number): Reward {
    // The config holds either one flat price or a list of prices, of which the first counts: [2,
    // 100] and [[2, 100]] come out the same.
    const listed = row.condsPars ?? [];
    const price = priceOf(Array.isArray(listed[0]) ? listed[0] : (listed as string[]));
    const canBuy = price[0] !== Currency.rmb && canPay(price);
    const label = priceLabel(price);
    // The check uses the same values that `#send` will send, and comes before `buy`, so that a
    // press during a wait goes no further.
    const take = () => {
      if (mustWait(MsgId.C2S_1086, { intValue: Action.buy, strValue: row.twoID })) return;
      buy(price, { id: this.data.id, subid: row.twoID }, () => this.#send(Action.buy, row.twoID));
    };
    // A pack he can pay for without `Currency.rmb` is passed as claimable, though its real status
    // may differ. Once it is taken the price fields are missing, since spreading `false` adds
    // nothing.
    return {
      text: row.packageName,
      items: itemsOf(row.awardMagicPars),
      status: status !== Active_HasGet && canBuy ? Active_CanGet : status,
      ...(status !== Active_HasGet && {
        price: label,
        isOffered: label !== '',
        isLit: status === Active_CanGet || canBuy,
      }),
      take,
    };
  }

  /**
   * The activity id is kept from the time of sending, so the right entry is marked even if the
   * panel has moved on or is gone when the answer comes.
   */
  #send(action: number, twoID: string): void {
    const { id } = this.data;
    NetClient.sendOnce(MsgId.C2S_1086, { intValue: action, strValue: twoID }, (_reply, code) => {
      if (code === 0) manager().updateSubActiveStatus(id, twoID, Active_HasGet, true);
      if (!isValid(this)) return;
      if (code === 0) this.draw();
      else this.requestRes();
    });
  }

  onHelp(): void {
    PopManager.showRule(LanguageConst.mrcz_title_2, LanguageConst.mrcz_title_1);
  }
}
/**
 * Four packs leave `btn_zhixiang1` hidden, five show it.
 */
const IN_VIEW = 4;

/** The reward for some days: the whole of it can be pressed. */
export class DaysRewardItem extends ListItem<DaysReward> {
  readonly #ui = this.refs({ leiChongNum: Label, cell: ItemCell, kf_received: Node });

  override onLoad(): void {
    super.onLoad();
    // The cell receives presses of its own, so it is led to the same action as the rest of the
    // row.
    this.#ui.cell.registerHandler(() => this.onTake());
  }

  override updateByDataSource(): void {
    const { row, status } = this.dataSource!;
    const { leiChongNum, cell, kf_received } = this.#ui;
    leiChongNum.string = `累充${row.day}天`;
    const [item] = itemsOf([row.awardMagicPars ?? []]);
    if (item) cell.init(item);
    MyUtils.setAllGray(this.node, status === Active_HasGet);
    const canClaim = status === Active_CanGet;
    kf_received.active = canClaim;
    // The row is filled again at each draw and the shake has no end, so the old one must be
    // stopped and the angle set back. Otherwise shakes would pile up, or a claimed reward would
    // stay tilted.
    stopTweens({ target: kf_received });
    kf_received.angle = 0;
    // Rests for 3 seconds, then swings to -10, to 20 and back to 0 degrees within 0.32 seconds,
    // over and over.
    if (canClaim)
      tween(kf_received, this.node)
        .delay(3)
        .to(0.08, { angle: -10 })
        .to(0.16, { angle: 20 })
        .to(0.08, { angle: 0 })
        .forever()
        .start();
  }

  /**
   * A taken reward ignores the press, and one not yet due tells how many days it needs.
   */
  onTake(): void {
    const { status, row, take } = this.dataSource!;
    if (status === Active_CanGet) take();
    else if (status !== Active_HasGet) MsgManager.showErrorText(`累计充值${row.day}天后可领取`);
  }
}
