import type { Numbers, Texts } from './cells';

/** Only the columns that finders and shared services read are named; the others belong to the features. */
export interface EquipRows {
  EquipSuitData: { weiDu: number; equipLevel: number; equips: Texts; [column: string]: any };
  EquipCuiLianSkillData: { type: number; weiDu: number; [column: string]: any };
  EquipLianHunData: {
    id: number;
    part: number;
    /** The containers that it holds for. */
    weiDu: Numbers;
    [column: string]: any;
  };
  GemData: { gemId: string; gemType: number; gemLv: number; [column: string]: any };
  BaoShiShiZiXiaoHaoData: { count: number; money1: number | null; [column: string]: any };
  XingXiuChongZhuData: { place: number; [column: string]: any };
  XingXiuLvData: { lvid: number; [column: string]: any };
  GameXingXiuPlaceOpenData: { type: number; place: number; [column: string]: any };
  XingXiuSuitData: { typelv: number; type: number; lv: number; equips: Texts; [column: string]: any };
  XingXiuConstData: { key: string; value: string; [column: string]: any };
  GameWushengSuitData: { equips: Texts; [column: string]: any };
  LunHuiLvData: { star: number; level: number; [column: string]: any };
  LunHuiSuitData: { equiplv: number; equips: Texts; [column: string]: any };
}
