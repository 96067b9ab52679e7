import type { COST_MONEY_TYPE } from '../../const/money';
import type { Numbers, Pairs, Texts } from './cells';

/** Making things, improving them, taking them apart and selling them back. */
export interface WorkshopRows {
  ComposeData: {
    /** The product. */
    id: string;
    isShow: number;
    /** Its groups of the first and the second level; a recipe without them is not listed. */
    sortIndex: number | null;
    subSortIndex: number | null;
    typeName: string;
    typeName2: string;
    index: number;
    conditions: Texts;
    /** For each condition. */
    params: Pairs;
    /** Container, slot and the item level above which the recipe is of no use any more. */
    closeEquipLv: Numbers;
    /** Container and slot of what the product would replace. */
    targetIndex?: Numbers;
    item1: Pairs;
    /** What lies in these containers counts as material, too. */
    equipIndex: Numbers;
    needMoney: number | null;
    consumeType: COST_MONEY_TYPE;
    /** It may light the red dot. */
    isNotice: number | null;
  };
  EquipJinJieData: {
    type: number;
    place: number;
    index: number;
    subName: string;
    taregtEquip: string;
    /** The piece that is improved, and how many of it. */
    needEquips: Texts;
    /** The containers in which it may be worn. */
    weidu: Numbers;
    needItems: Texts;
    money: number | null;
    /** Of `HDSS_ID`, where it costs no money. */
    consumeItem: number | null;
    success: number;
  };
  EquipJinJieTypeData: {
    type: number;
    typeName: string;
    index: number;
    conditions: Texts;
    params: Texts;
    [column: string]: any;
  };
  DecomposeData: {
    id: string;
    isShow: number;
    sortIndex: number | null;
    typeName: string;
    index: number;
    openday: number | null;
    openZsLv: number | null;
    closeZsLv: number | null;
    openlv: number | null;
    closelv: number | null;
    /** What one of it yields. */
    item: Pairs;
    autoType: number | null;
  };
  AutoDecomposeData: {
    autoType: number;
    autoTypeName: string;
    mianType: number;
    mianTypeName: string;
  };
  /** What can be recycled. */
  RecycleData: {
    id: string;
    /** The tab. */
    type: number;
    recyleType: number;
    getMoney: number | null;
    /** Which `RES_…` of `FAKE_ITEM`. */
    moneyType: number;
    getItem: Pairs;
  };
  RecycleTypeData: { recyleType: number; typeName: string; sortIndex: number };
  /** What is bought back for real credit. */
  HBRecycleData: {
    id: string;
    /** 0 a single piece, 1 a set, 2 a set of constellations. */
    type: number;
    type1: number;
    equipId: Texts;
    /** How often one player, and the whole server, may claim it. */
    selfcount: number;
    count: number;
    showcount: number | null;
    /** Hundredths of a yuan. */
    gold: number;
    mtype: number | null;
    /** The last day of the server on which it is bought back. */
    openDay: number | null;
    index: number;
    suitName: string;
    [column: string]: any;
  };
}
