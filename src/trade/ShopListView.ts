/*
 * Lists the offers of one type as cards, and opens the purchase window for the card that is
 * clicked. The view filters the offers that `ShopManager` holds and draws them again after a
 * purchase, new limits or a change of level. The cards read the remaining counts from those same
 * offer objects, so the manager has to update them before it emits its events.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { COLOR_CONST } from '../data/const/colours';
import type { COST_MONEY_TYPE } from '../data/const/money';
import { DialogName } from '../data/DialogName';
import { GameUtils } from '../data/GameUtils';
import { GlobalData } from '../data/player/GlobalData';
import type { Offer } from '../data/shopRows';
import { ownReason, useless } from '../data/use';
import { Label, Node, Sprite } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { EventType } from '../kit/EventType';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { BaseView } from '../ui/BaseView';
import { ItemCell } from '../ui/ItemCell';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { TOUCH_TYPE } from '../ui/tips/tipsTypes';
import { ShopManager } from './ShopManager';

/** The offers of one type. */
export class ShopListView extends BaseView {
  readonly #ui = this.refs({ list: List });
  #type = 0;

  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.SHOP_BUY_SUC, this.#show);
    this.hear(EventType.SHOP_LIMIT_REFRESH, this.#show);
    this.watch([NET_ATT.net_level, NET_ATT.net_zslevel], this.#show);
  }

  override refresh(type: number): void {
    // Only another type scrolls back to the top; a refresh of the same one keeps the player's
    // place.
    if (type !== this.#type) this.#ui.list.scrollTo(0);
    this.#type = type;
    // Draws at once with the limits known so far. The reply to the request below goes through
    // `ShopManager.refreshDatas`, whose event draws the list again.
    this.#show();
    // What he has used or learnt meanwhile may be of no more use to him.
    NetClient.sendMsg(MsgId.C2S_318);
  }

  #show(): void {
    this.#ui.list.setData(
      ShopManager.allDatas.filter((offer) => offer.type === this.#type && isListed(offer)),
    );
  }
}

/**
 * `showzslv` holds the least `zsLevel` and a mode: with 1 both level and day must be reached,
 * otherwise either will do. Without `showDay` the day counts as never reached, so [3] lists the
 * offer from level 3 on, but [3, 1] not at all.
 */
function isListed({ isShow, showzslv, showDay }: Offer): boolean {
  if (isShow !== 1) return false;
  if (!showzslv?.length) return true;
  const isDay = SvrTimeUtils.getOpenServerDay() >= (showDay ?? Number.POSITIVE_INFINITY);
  const isReborn = GlobalData.playerData.zsLevel >= showzslv[0]!;
  return showzslv[1] === 1 ? isDay && isReborn : isDay || isReborn;
}

/** Why it cannot be bought now, or null. */
function refusal({ itemId, buyDay, buylv, personLimitCount, lifeCount, lifeMaxCount }: Offer): string | null {
  // The first reason that applies is the one told, so the order matters. The counts are what is
  // left, and 0 means used up.
  if (personLimitCount === 0) return '限购次数已达上限';
  if (lifeCount === 0) {
    const reason = ownReason(itemId);
    // `lifeCount` starts out equal to `lifeMaxCount`, so it is 0 also where no lifetime limit is
    // set; the maximum tells the two apart.
    return lifeMaxCount > 0 && reason !== useless.owned ? '终身次数达到上限' : reason;
  }
  // A missing `buylv` becomes NaN, and no comparison with NaN holds, so it refuses nobody. The
  // same goes for `buyDay` below.
  if (GlobalData.playerData.level < Number(buylv)) return '人物等级未达到';
  return SvrTimeUtils.getOpenServerDay() < Number(buyDay) ? '开服时间未达到' : null;
}

/** Of several limits the widest one is told. */
function limitOf(offer: Offer): string {
  // `initShopData` fills `personLimitCount` through the same function, so both numbers are on one
  // scale: 20/20 at first, 17/20 after buying three.
  const today = GameUtils.getPersonLimitCount(offer.personLimitMaxCount);
  const { serverLimitMaxCount: server, lifeMaxCount: life } = offer;
  if (server > 0) return `全服限购：  ${offer.serverLimitCount}/${server}`;
  if (life > 0) return `终生限购：  ${offer.lifeCount}/${life}`;
  return today > 0 ? `今日限购：  ${offer.personLimitCount}/${today}` : '';
}

export class OfferCard extends ListItem<Offer> {
  readonly #ui = this.refs({
    cell: ItemCell,
    txtName: Label,
    money: [Sprite],
    txtPrice: Label,
    old: Node,
    txtOld: Label,
    txtStatus: Label,
    badge: Node,
  });

  override updateByDataSource(): void {
    const offer = this.dataSource!;
    const { itemId: id, itemCount: count, moneyType, currPrice, oldPrice, iconType } = offer;
    const { cell, txtName, money, txtPrice, old, txtOld, txtStatus, badge } = this.#ui;
    // A finger on it means to buy.
    cell.tipsCom.touchType = TOUCH_TYPE.no;
    cell.init({ id, count });
    txtName.string = ItemManager.getItemName(id);
    txtName.color = ItemManager.getItemColor(id);
    for (const icon of money) icon.frame = `common/${GameUtils.getMoneyImg(moneyType as COST_MONEY_TYPE)}`;
    txtPrice.string = currPrice;
    old.active = !!oldPrice;
    txtOld.string = oldPrice ?? '';
    const reason = refusal(offer);
    // A refusal takes the place of the limits. With neither the text is empty, and the label is
    // hidden.
    txtStatus.string = reason ?? limitOf(offer);
    txtStatus.node.active = txtStatus.string !== '';
    txtStatus.color = reason ? COLOR_CONST.RED : COLOR_CONST.TITLE;
    badge.active = !!iconType;
  }

  onClick(): void {
    const { shopId } = this.dataSource!;
    // The card stays clickable whatever it shows, so this check is what keeps the window shut. It
    // is worked out anew, as level or limits may have changed since the card was drawn.
    if (refusal(this.dataSource!)) return;
    LayerManager.instance.showDlg(DialogName.ShopBuyDlg, { shopId, notclosepanel: false });
  }
}
