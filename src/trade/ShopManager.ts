import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { COST_MONEY_TYPE } from '../data/const/money';
import { DialogName } from '../data/DialogName';
import { GameUtils } from '../data/GameUtils';
import type { Offer } from '../data/shopRows';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import type { Int3StrMsg, SCInfoList } from '../net/proto/messages';
import { LayerManager } from '../ui/LayerManager';
import { MsgManager } from '../ui/messages/MsgManager';

/** Gets the answer to a purchase, and its result 0. */
export type Bought = (reply: Int3StrMsg, code: 0) => void;

/** Offers of this type are found by nobody. */
const HIDDEN = 99;
/** Units, where the purse sets no limit. */
const ANY = 9999;

/** What follows the "_" tells bound items from others. */
const kindOf = (itemId: string) => itemId.split('_')[0];

/** All offers of the shops, with what this character may still buy of them. */
export class ShopManager {
  static dataMap: ReadonlyMap<string, Offer> = new Map();
  static allDatas: readonly Offer[] = [];

  /** At every login: the last character's limits are not those of this one. */
  static initShopData(): void {
    ShopManager.allDatas = ConfigManager.getAllData(DataFileName.ShopData) ?? [];
    ShopManager.dataMap = new Map(ShopManager.allDatas.map((offer) => [offer.shopId, offer]));
    for (const { shopId, personLimitMaxCount, serverLimitMaxCount, lifeMaxCount } of ShopManager.allDatas) {
      const today = GameUtils.getPersonLimitCount(personLimitMaxCount);
      ShopManager.setShopData(shopId, today, serverLimitMaxCount, lifeMaxCount);
    }
  }

  /** The first offer of an item, of any type unless one is given. */
  static getShopCfgByItemId(itemId: string, type: number | null = null): Offer | null {
    const isMeant = (offer: Offer) =>
      offer.type !== HIDDEN &&
      (type === null || offer.type === type) &&
      kindOf(offer.itemId) === kindOf(itemId);
    return ShopManager.allDatas.find(isMeant) ?? null;
  }

  static setShopData(shopId: string, person: number, server: number, life: number): void {
    const offer = ShopManager.dataMap.get(shopId);
    if (!offer) return;
    offer.personLimitCount = person;
    offer.serverLimitCount = server;
    offer.lifeCount = life;
  }

  /** What is not named stays as it is. */
  static refreshDatas({ limitlist }: SCInfoList): void {
    for (const { itemId, count, counter, type } of limitlist)
      ShopManager.setShopData(itemId, count, counter, type);
    EventCenter.instance.emit(EventType.SHOP_LIMIT_REFRESH);
  }

  static buyRespose({ strValue, intValue, intValue2, intValue3 }: Int3StrMsg): void {
    ShopManager.setShopData(strValue, intValue, intValue2, intValue3);
    EventCenter.instance.emit(EventType.SHOP_BUY_SUC);
  }

  /** Buys as many as the player can pay, without a window or with it; `errText` tells him that he can pay none. */
  static quickBuy(
    itemId: string,
    callback: Bought | null = null,
    count = 1,
    showDialog = false,
    errText: string | null = null,
  ): void {
    const offer = ShopManager.getShopCfgByItemId(itemId);
    if (!offer) return;
    const { shopId, maxBuyCount } = offer;
    if (showDialog) {
      LayerManager.instance.showDlg(DialogName.ShopBuyDlg, { shopId, count, callBack: callback });
      return;
    }
    const units = Math.min(payable(offer), count, maxBuyCount);
    if (units > 0)
      NetClient.ask(MsgId.C2S_319, { intValue: units, strValue: shopId }, (reply) => callback?.(reply, 0));
    else if (errText) MsgManager.showErrorText(errText);
  }
}

function payable({ moneyType, currPrice }: Offer): number {
  const { MONEY_ALL, GOLD_ALL } = COST_MONEY_TYPE;
  if ((moneyType !== MONEY_ALL && moneyType !== GOLD_ALL) || !currPrice) return ANY;
  return Math.floor(GameUtils.getOwnerMoney(moneyType) / currPrice);
}
