import { MsgType } from '../data/const/messages';
import { COST_MONEY_TYPE } from '../data/const/money';
import { GlobalData } from '../data/player/GlobalData';
import { type Button, host } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import type { ItemMsg, PMInfo, PMInfoList } from '../net/proto/messages';
import { MsgManager } from '../ui/messages/MsgManager';

/** The currency of a lot, as the messages name it. */
export const SaleType = { gold: 0, money: 1 } as const;
export type SaleType = (typeof SaleType)[keyof typeof SaleType];

/** Fixed values that the server expects. */
const ANY_SALE = 2;
const ALL = { quality: -1, currencyType: -1, name: '', orderBy1: -1, orderBy2: -1, currentPage: 1 };

/** Of a lot for which the player has bid most, its `jingpaitype`. */
export const LED = 2;
/** Milliseconds: whoever has just come in has much to look at. */
const READING = 10_000;
/** The bid whose answer is awaited. */
const openBid = () => `openBid${GlobalData.selfId}`;

/** The requests of the auction house. Every list is the last one that the server has sent. */
export const AuctionManager = {
  /** Only the unbound part of the purse pays. */
  currencyOf: (saleType: number): COST_MONEY_TYPE =>
    saleType === SaleType.money ? COST_MONEY_TYPE.MONEY : COST_MONEY_TYPE.GOLD,

  /** With the moment at which each lot ends. */
  lotsOf: ({ list }: PMInfoList): PMInfo[] =>
    list.map((lot) => ({ ...lot, endTime: SvrTimeUtils.svrCurTime + lot.time })),

  sendAuctionSearchMsg(typeList: readonly string[] | null = null): void {
    NetClient.sendMsg(MsgId.C2S_251, {
      ...ALL,
      sellType: ANY_SALE,
      ...(typeList && { typeList: [...typeList] }),
    });
  },
  sendAucionIntIdMsg(): void {
    NetClient.sendMsg(MsgId.C2S_252, { intValue: 1 });
  },
  sendAuctionMy(): void {
    NetClient.sendMsg(MsgId.C2S_257, { intValue: 1 });
  },

  /** `then` is called whatever the answer: the lot may be gone. */
  sendBuy({ buyNew, sellType, id }: PMInfo, then: () => void, button: Button): void {
    const answered = () => {
      EventCenter.instance.emit(EventType.AUCTION_BUY_RESP);
      then();
    };
    const values = { intValue: buyNew, intValue2: sellType, strValue: id };
    NetClient.ask(MsgId.C2S_253, values, answered, answered, button);
  },
  sendJingpai(bid: number, { id, item, endTime }: PMInfo): void {
    const { storage } = host;
    const open = [id, item?.id, endTime, bid].join();
    storage.set(openBid(), open);
    // Whoever is refused has seen a price that has risen since.
    const answered = () => {
      if (storage.get(openBid()) === open) storage.remove(openBid());
      EventCenter.instance.emit(EventType.AUCTION_BUY_RESP);
    };
    NetClient.ask(MsgId.C2S_256, { intValue: bid, strValue: id }, answered, answered);
  },
  /** Back on a new line, or after a new login: the bid may never have arrived, and its window has closed. */
  checkBid(): void {
    const [id, itemId = '', end] = (host.storage.get(openBid()) ?? '').split(',');
    host.storage.remove(openBid());
    if (Number(end) > SvrTimeUtils.svrCurTime)
      NetClient.ask(MsgId.C2S_257, { intValue: 1 }, ({ list }) => {
        if (list.some((lot) => lot.id === id && lot.jingpaitype === LED)) return;
        const text = `网络中断过，您对${ItemManager.getItemRichName(itemId)}的竞价没有领先，请重新出价`;
        MsgManager.showMsg(text, MsgType.CENTER_BOTTOM, null, null, READING);
      });
  },

  /** Offers the very item that the player saw, wherever it lies by now. */
  sendShangjia(item: ItemMsg, count: number, buyNew: number, jpprice: number, currencyType: SaleType): void {
    const there = ItemManager.getItemInfoByRealId(item.realId);
    if (!there) {
      MsgManager.showErrorText('物品已不在背包中');
      return;
    }
    const { realId: itemUid, currentIndexX: itemX, currentIndexY: itemY, id } = there;
    NetClient.sendMsg(MsgId.C2S_254, {
      itemUid,
      itemX,
      itemY,
      buyNew,
      jpprice,
      currencyType,
      sellType: ANY_SALE,
      count: Math.min(count, there.count),
      itemName: ItemManager.getItemName(id),
    });
  },
  sendAuctionDown(lotId: string): void {
    NetClient.sendMsg(MsgId.C2S_255, { strValue: lotId });
  },
};
