import { NET_ATT } from '../../data/attr/NetAtt';
import { ConfigManager } from '../../data/config/ConfigManager';
import { DataFileName } from '../../data/config/DataFileName';
import type { RowOf } from '../../data/config/rows';
import { GlobalData } from '../../data/player/GlobalData';
import { canPay, materialsOf } from '../costs';
import type { Gives } from '../LadderView';

type Star = RowOf<'ZhuanShengData'> | null;

/** Rebirth, a ladder of stars: each row says what it costs to reach it, and what its star gives. */
export const ZhuanShengManager = {
  get level(): number {
    return GlobalData.playerData.zsLevel;
  },
  get star(): number {
    return GlobalData.playerData.getNetNumber(NET_ATT.zhuansheng_star);
  },
  row: (star: number): Star => ConfigManager.getData(DataFileName.ZhuanShengData, String(star)),
  gives: (star: Star): Gives => [star?.maigicAttr, star?.maigicAttrPars],

  canRise(): boolean {
    const next = ZhuanShengManager.row(ZhuanShengManager.star + 1);
    return next !== null && GlobalData.playerData.level >= (next.needLv ?? 0) && canPay(next.needItem);
  },
  /** Whatever a star may cost. */
  materials: (): string[] => materialsOf(DataFileName.ZhuanShengData),
};
