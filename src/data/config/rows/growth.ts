import type { Pairs, Texts } from './cells';

/** Only the columns that finders and shared services read are named; the others belong to the features. */
export interface GrowthRows {
  ShengShouLvData: { star: number; [column: string]: any };
  ShengShouPlaceOpenData: { type: number; place: number; [column: string]: any };
  ShengShouSuitData: { typelv: number; equips: Texts; [column: string]: any };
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
  YiJinFaSuiData: { pos: number; lv: number; [column: string]: any };
  ZhuanShengData: {
    star: number;
    /** What it costs to reach this star. */
    needItem: Pairs;
    needLv: number | null;
    maigicAttr: Texts;
    maigicAttrPars: Texts;
  };
}
