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

/** A gift of a portal for its own players. */
interface PortalGift {
  id: number;
  platform: string;
  index: number;
  item: Pairs;
}

/** What members of QQ get from a level on. */
interface LevelGift {
  id: string;
  index: number;
  typeparent: number;
  completeConditionPar: number;
  rewardPar: Pairs;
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
  // Gifts of the portals, each for the players of one `platform`
  HeZiMeiRiJiangLiData: { id: string; platform: string; item: Pairs };
  HeZiMeiRiChongZhiData: PortalGift & { /** Diamonds of today. */ rechargeNum: number };
  PlatVipGiftData: PortalGift & {
    /** From a level at the portal on, and up to one. */ viplv: number[];
    desc: string;
  };
  PhoneRewardData: { id: string; platform: string; item: Pairs };
  PlatHeziGiftData: { id: string; platform: string; item: Pairs };
  PlatLoginDayGiftData: PortalGift & { day: number; desc: string };
  PlatRoleLvGiftData: PortalGift & { lv: number; desc: string };
  PlatDailyVipRewardData: PortalGift & { viplv: number[]; desc: string };
  PlatChenghaoData: { id: number; platform: string; index: number; desc: string };
  PlatSpecialVipData: {
    id: number;
    /** Gifts of YY's members: 0 for a level, 1 and 2 to buy each day and week, 3 of its other programme. */
    type: number;
    index: number;
    viplv: number[];
    item: Pairs;
    /** Before the discount, and after it. */
    cost: number;
    gold: number;
  };
  DawanjiaData: { id: string; item: Pairs };
  PlatQqFuliData: {
    id: string;
    /** Of the game hall: the level's code, and its rank. */
    lv: number;
    parentindex: number;
    index: number;
    nameImg: string;
    /** 1: a gift, 2: a page of the hall, 3: recharging. */
    btnstatus: number;
    reward: Pairs | null;
    /** For who only has the level for a while. */
    testreward: Pairs | null;
    desc: string;
    weburl: string;
  };
  PlatQqDaTingData: { id: string; type: number; desc: string; img: string; rewardPar: Pairs | null };
  PlatQqChengZhangLiBaoData: LevelGift;
  PlatQqZoneDaTing: {
    id: string;
    plattype: string;
    type: number;
    desc: string;
    img: string;
    rewardPar: Pairs | null;
  };
  PlatQqZoneLiBao: LevelGift & { desc: string };
  GameXunBaoData: { huodongid: string; index: number; [column: string]: any };
  HefuZhuanpanData: { count: number; [column: string]: any };
  ChunJieFanPaiData: { id: number; [column: string]: any };
}
