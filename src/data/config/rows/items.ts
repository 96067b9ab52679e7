import type { Numbers, Texts } from './cells';

/** What items and equipment have in common. */
interface ThingRow {
  itemId: string;
  name: string;
  quality: number;
  itemLv: number | null;
  iconId: string;
  /** An effect in place of the picture. */
  iconEffect: number | null;
  /** In the upper right corner: a text such as "5z", or a picture. */
  iconRight: string;
  /** The light in which it lies on the ground. */
  dropEffect: number | null;
  desc: string;
  desc2: string;
  getWay: string;
  /** The kind in words. */
  type_str: string;
  classify: string;
  typeMain: number;
  typeTwo: number | null;
  needLv: number | null;
  needZSLv: number | null;
  needJob: number | null;
  putSpace: number | null;
  sortIndex: number | null;
  isBinded: number | null;
  /** 1: may be thrown away. */
  discard: number | null;
}

export interface ItemRows {
  ItemData: ThingRow & {
    type2: number | null;
    /** What the corner says, before `iconRight`. */
    iconCount: string;
    maxLevel: number | null;
    /** Command, parameter and extra of what its use opens. */
    openType: Texts;
    canUse: number | null;
    batchUseAttr: number | null;
    useAttr: Texts;
    useAttrPars: Texts;
    /** Items of one group cool down together, for so many milliseconds. */
    useCD: string;
    useCDPars: number | null;
    foreverTimes: number | null;
    showPoint: number | null;
    needExp: number | null;
  };
  EquipsData: ThingRow & {
    /** By job the male and the female model. */
    resId: number[][] | null;
    /** The glow around its picture. */
    borderEffect: number | null;
    /** The containers that it may be worn in. */
    otherIndex: Numbers;
    /** Kind, text and level of a special condition. */
    checkXiTong: Texts;
    donate: number | null;
    /** Attributes that are not listed. */
    tipshideatt: Texts;
    tipsskill: string;
    /** "mainAttr_0" is the id of an attribute, "mainAttr_0Pars" its values; likewise "otherAttr_0". */
    [attribute: `mainAttr_${number}` | `otherAttr_${number}`]: string;
    [values: `mainAttr_${number}Pars` | `otherAttr_${number}Pars`]: Texts;
  };
  ItemUseData: {
    id: string;
    minlevel: number | null;
    level: number | null;
    /** A job, or 3 for all. */
    master: number | null;
    limitCount: number | null;
    defaultUseCount: number | null;
    /** Seconds. */
    autoUse: number | null;
    levelUpCheck: number | null;
    crossMapCheck: number | null;
  };
  ShopData: {
    shopId: string;
    itemId: string;
    itemCount: number;
    type: number;
    /** `COST_MONEY_TYPE`. */
    moneyType: number;
    currPrice: number;
    oldPrice: number | null;
    maxBuyCount: number;
    defaultCount: number | null;
    /** A number, or "day:count,…". */
    personLimitMaxCount: string;
    serverLimitMaxCount: number;
    lifeMaxCount: number;
    buyDay: number | null;
    buylv: number | null;
    isShow: number | null;
    showzslv: Numbers;
    showDay: number | null;
    iconType: number | null;
  };
  FashionData: {
    id: string;
    itemid: string;
    /** 0 clothes, 1 weapons. */
    type: number;
    /** 1: hidden while the player does not own it. */
    show: number | null;
    showName: string;
    desc: string;
    sortIndex: number | null;
    resgirl: number | null;
    resboy: number | null;
    magicAttr: Texts;
    magicAttrPars: Texts;
    skillAttr: Texts;
    skillAttrPars: Texts;
  };
  FashionQiangHuaData: {
    id: string;
    level: number;
    type: number;
    needItems: Texts;
    magicAttr: Texts;
    magicAttrPar: Texts;
    iconflag: string;
  };
  TitleData: {
    id: string;
    name: string;
    titleType: number;
    /** 1: hidden while the player does not own it. */
    statusShow: number | null;
    sortIndex: number | null;
    imgUrl: string;
    /** An effect, in place of the picture. */
    resId: number | null;
    /** Height of the effect. */
    th: number | null;
    desc: string;
    magic: Texts;
    magicPars: Texts;
    titlehideatt: Texts;
    titleskill: string;
  };
  /** Classes under which players choose what to pick up. */
  PickData: {
    classify: number;
    name: string;
  };
}
