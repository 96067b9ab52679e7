import type { Numbers, Pairs, Texts } from './cells';

/** Only the columns that finders and shared services read are named; the others belong to the features. */
export interface EquipRows {
  EquipSuitData: { weiDu: number; equipLevel: number; equips: Texts; [column: string]: any };
  /** By level; the first columns of two are for weapon and clothes, the second ones for all other places. */
  StrenLvData: {
    level: string;
    /** Hundredths that each stone adds to the chance. */
    rate1: number;
    rate2: number;
    money1: number;
    money2: number;
    itemId1: string;
    [values: `part${number}`]: Texts;
  };
  StrenPlaceData: { place: string; attributeId: Texts };
  LunHuiJingLianLvData: { level: string; itemId1: Pairs; itemId2: Pairs; [values: `part${number}`]: Texts };
  LunHuiJingLianPlaceData: { place: string; attributeId: Texts };
  LunHuiJingLianSuitData: { lv: number; tips: string; magic: Texts; magicPars: Texts };
  /** By container, place and level. */
  EquipCuiLianData: {
    id: string;
    weiDu: number;
    cumd: Texts;
    cumCount: Numbers;
    needMoney: number | null;
    /** Of the character, for the next step. */
    needLevel: number | null;
    magic: Texts;
    magicPars: Texts;
  };
  EquipCuiLianSkillData: {
    /** The place. */
    type: number;
    weiDu: number;
    level: number;
    skillIcon: string;
    skilldesc: string;
  };
  EquipShenZhuangData: {
    id: string;
    weiDu: number;
    cumId: Texts;
    cumCount: Numbers;
    magicIds: Texts;
    magicPars1: Texts;
    /** Name and value of something rare: "神佑+10%". */
    desc: string;
  };
  EquipLianHunData: {
    id: number;
    part: number;
    /** The containers that it holds for. */
    weiDu: Numbers;
    /** The one item of which the next step takes so many. */
    cumd: string;
    cumCount: number;
    magic: Texts;
    magicPars: Texts;
  };
  GemData: {
    gemId: string;
    gemType: number;
    gemLv: number;
    /** The sockets that take it. */
    gemPlace: Numbers;
    magics: Texts;
    magicsPars: Texts;
    /** What makes it the next level, besides itself. */
    needItem: Texts;
    count: Numbers;
    needMoney: number | null;
  };
  GemCellData: {
    place: string;
    /** The sum of levels that opens the last socket. */
    totalLevel: number;
    /** What opens a socket: id and count. */
    [cost: `costItemId${number}`]: Texts;
  };
  XingXiuChongZhuData: {
    place: number;
    needGold: number;
    /** How many lucky stones guard a recast. */
    items: number;
  };
  XingXiuLvData: {
    /** The type, and its star with two digits. */
    lvid: number;
    /** What the next star costs. */
    starValue: number;
    magic: Texts;
    magicPars: Texts;
  };
  GameXingXiuPlaceOpenData: {
    type: number;
    place: number;
    /** The star that opens the place. */
    lv: number;
    /** The type that must have all its stars first; -1 for none. */
    lasttype: number;
  };
  XingXiuSuitData: {
    typelv: number;
    type: number;
    /** The quality of its pieces. */
    lv: number;
    suitname: string;
    equips: Texts;
    magic: Texts;
    magicPars: Texts;
  };
  XingXiuConstData: { id: number; key: string; value: string };
  GameWushengSuitData: { equips: Texts; [column: string]: any };
  LunHuiLvData: {
    star: number;
    level: number;
    magics: Texts;
    magicsPars: Texts;
    /** What it costs to leave this star: an item and its count, and experience. */
    needItem: Texts;
    costmjexp: number | null;
    tips: string;
    /** The highest level of equipment that may be worn. */
    unlockequiplv: number;
  };
  LunHuiSuitData: {
    equiplv: number;
    suitname: string;
    equips: Texts;
    magic: Texts;
    magicPars: Texts;
  };
}
