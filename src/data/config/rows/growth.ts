import type { Numbers, Pairs, Texts } from './cells';

/** Only the columns that finders and shared services read are named; the others belong to the features. */
export interface GrowthRows {
  ShengShouLvData: {
    star: number;
    level: number;
    /** The highest equipment that each beast may wear by now. */
    equipLevel: Numbers;
    tips: string;
    magic: Texts;
    magicPars: Texts;
    /** What it costs to leave this star. */
    needcount: number | null;
  };
  /** A place of a beast's equipment. */
  ShengShouPlaceOpenData: { type: number; place: number; star: number };
  ShengShouSuitData: {
    /** The beast's number, then the level. */
    typelv: number;
    lv: number;
    suitname: string;
    skilldesc: string;
    equips: Texts;
  };
  NeiGongData: {
    star: number;
    magics: Texts;
    magicsPars: Texts;
    /** The key of the skill that it teaches. */
    magics1Pars: string;
    desc: string;
    img: string;
    /** What it costs to leave this star. */
    needItem: Pairs;
  };
  XiulianData: {
    lv: number;
    /** Orbs that are full by now, of five. */
    step: number | null;
    /** In numerals. */
    name: string;
    /** A picture of the stage's name. */
    img: string;
    /** Spirit that fills the next orb; 0 when all are full. */
    needLq: number | null;
    /** What breaking through costs then. */
    needItem: Pairs;
    magicAttr: Texts;
    magicAttrPars: Texts;
  };
  /** What a try to leave this level costs, and its chance. */
  YiJinFaSuiData: {
    pos: number;
    lv: number;
    magic: Texts;
    magicPars: Texts;
    costGold: number | null;
    /** Stones. */
    costShenShi: number | null;
    /** An item and how many. */
    costItem: Texts;
    /** A fraction of 1. */
    rate: number | null;
  };
  /** What it takes to reach this level. */
  YuanShenData: {
    lv: number;
    /** The piece of equipment whose attributes the spirit has. */
    equip: string;
    /** A picture of the level's name. */
    nameicon: string;
    res: number | null;
    /** Markup. */
    desc: string;
    /** An item and how many, or a list of such. */
    singleItem1: Texts | Pairs;
    singleItem2: Texts | Pairs;
    needZsLevel: number | null;
    openDays: number | null;
  };
  /** The next rank's condition and cost. */
  FengHaoData: {
    lv: number;
    /** Of the emblem. */
    res: number | null;
    magicAttr: Texts;
    magicAttrPars: Texts;
    needLv: number | null;
    needMoney: number | null;
    itemIds: Texts;
    /** Of each of them, in the same order. */
    itemCounts: Texts;
  };
  /** Its file is called "LongMianData". */
  LongMianData: { level: number; needItem: Pairs; magicAttr: Texts; magicAttrPars: Texts };
  ZhuanShengData: {
    star: number;
    /** What it costs to reach this star. */
    needItem: Pairs;
    needLv: number | null;
    maigicAttr: Texts;
    maigicAttrPars: Texts;
  };
}
