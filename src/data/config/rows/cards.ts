import type { Texts } from './cells';

/** A card at a level, and what leads to the next one. */
interface CardStep {
  id: string;
  lv: number;
  needItemId: string;
  needItemCount: number | null;
  magics: Texts;
  magicsPars: Texts;
}

/** The collection of monsters. */
export interface CardRows {
  GameTuJianData: {
    id: string;
    /** Cards of one rank make a suit. */
    rank: number;
    rankname: string;
    /** Within its rank. */
    index: number;
    name: string;
    /** First day of the server and level from which it shows. */
    conditions: Texts;
    /** Pictures of the content server: monster, frame, name. */
    micon: string;
    kicon: string;
    name_icon: string;
  };
  GameTuJianUpLvData: CardStep;
  GameTuJianQiangHuaData: CardStep;
  GameTuJianSuitData: { rank: number; lv: number; magics: Texts; magicsPars: Texts };
  GameTuJianConstData: { value: string };
  /** By the item of the card. */
  GameTuJianZhuanHuanData: {
    /** The card. */
    id: string;
    name: string;
    index: number;
    itemId: string;
    /** Keys of those that it may become. */
    targetId: Texts;
    money: number;
    /** While nobody chooses what it becomes. */
    moneyRandom: number;
  };
  /** By the item: the essence of one. */
  GameTuJianFenJieData: { count: number };
}
