/** Only the columns that finders and shared services read are named; the others belong to the features. */
export interface OfferRows {
  RechargeData: { id: number; phoneType: number; goodsType: number; showType: number; [column: string]: any };
  VipData: { lv: number; type: number; [column: string]: any };
  HeZiMeiRiJiangLiData: { platform: string; [column: string]: any };
  HeZiMeiRiChongZhiData: { platform: string; [column: string]: any };
  PlatVipGiftData: { platform: string; [column: string]: any };
  PhoneRewardData: { platform: string; [column: string]: any };
  PlatHeziGiftData: { platform: string; [column: string]: any };
  PlatLoginDayGiftData: { platform: string; index: number; [column: string]: any };
  PlatRoleLvGiftData: { platform: string; index: number; [column: string]: any };
  PlatDailyVipRewardData: { platform: string; index: number; [column: string]: any };
  PlatChenghaoData: { platform: string; index: number; [column: string]: any };
  PlatSpecialVipData: { type: number; index: number; [column: string]: any };
  PlatQqFuliData: { id: string; lv: number; parentindex: number; index: number; [column: string]: any };
  PlatQqDaTingData: { type: number; [column: string]: any };
  PlatQqChengZhangLiBaoData: { index: number; [column: string]: any };
  PlatQqZoneDaTing: { plattype: string; type: number; [column: string]: any };
  PlatQqZoneLiBao: { typeparent: number; index: number; [column: string]: any };
  GameXunBaoData: { huodongid: string; index: number; [column: string]: any };
  HefuZhuanpanData: { count: number; [column: string]: any };
  ChunJieFanPaiData: { id: number; [column: string]: any };
}
