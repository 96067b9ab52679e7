import type { Texts } from './cells';

/** Only the columns that finders and shared services read are named; the others belong to the features. */
export interface CardRows {
  GameTuJianData: {
    rank: number;
    index: number;
    /** First day of the server and level from which it shows. */
    conditions: Texts;
    [column: string]: any;
  };
  GameTuJianUpLvData: { lv: number; id: string; [column: string]: any };
  GameTuJianQiangHuaData: { lv: number; id: string; [column: string]: any };
  GameTuJianSuitData: { rank: number; lv: number; [column: string]: any };
}
