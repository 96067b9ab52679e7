import type { VipPermission } from '../../const/vip';
import type { Pairs, Texts } from './cells';

interface VipRow extends Partial<Record<VipPermission, unknown>> {
  lv: number;
  /** 1 VIP, 2 soul rings, 3 to 5 sponsors. */
  type: number;
  name: string;
  /** What reaching the level brings. */
  showitems: Pairs;
  /** What can be bought then, for `needGold` in place of `needGold1`. */
  buyItems: Pairs;
  /** In diamonds: of `buyItems`, or of the soul ring. */
  needGold: number;
  needGold1: number;
  taskIds: Texts;
  [column: string]: any;
}

/** Only the columns that finders and shared services read are named; the others belong to the features. */
export interface OfferRows {
  RechargeData: {
    id: number;
    phoneType: number;
    goodsType: number;
    showType: number;
    goodId: string;
    name: string;
    desc: string;
    /** In yuan. */
    rmb: number;
    /** What it brings: `money`, or else `gold`. */
    gold: number;
    money: number;
    /** The row that is paid with a coupon. */
    id1: number;
    src: string;
    /** For the first purchase: three lists, one after the other. */
    magicPars: string[][][] | null;
  };
  GiftData: { id: string; goodId: string; name: string; price: number; type: number };
  VipData: VipRow;
  /** Packs for real money, each with a piece of equipment. */
  GameBaFuJiHuaData: {
    index: number;
    /** Under which the pack counts as bought; what is sold is the second of `completeConditionPar`. */
    giftId: string;
    completeConditionPar: string[];
    needhunhuanlv: number;
    rewardPar: Pairs;
    effectId: number;
    showTuiSongLv: number;
    /** Container, place and id. */
    hunhuanequip: string[];
  };
  /** Rebates: `needRmb` is the whole recharge, in hundredths of a yuan. */
  ChaoZhiData: {
    gear: number;
    needRmb: number;
    rebate_item: Pairs;
    /** Worn for all to see once it was claimed. */
    equipId: string;
  };
  TimeGiftData: {
    id: string;
    cond: number;
    condPars: string;
    img1: string;
    img2: string;
    itemMsgs: Pairs;
  };
  KeFuData: {
    id: string;
    /** In yuan. */
    recharge: number;
    img: string;
    qcode: string;
    desc: string;
    btndesc: string;
    url: string;
    weixin: string;
    qq: string;
  };
  VipDescData: { key: string; value: string; showNew: number | null; index: number | null };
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
