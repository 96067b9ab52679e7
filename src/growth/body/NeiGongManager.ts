/*
 * Answers what the player's inner power star gives, costs and allows, reading the record and the
 * tables afresh on each call.
 */
import { NET_ATT } from '../../data/attr/NetAtt';
import { ConfigManager } from '../../data/config/ConfigManager';
import { DataFileName } from '../../data/config/DataFileName';
import type { RowOf } from '../../data/config/rows';
import { GlobalData } from '../../data/player/GlobalData';
import { canPay, materialsOf } from '../costs';
import type { Gives } from '../LadderView';

type Star = RowOf<'NeiGongData'> | null;

/** Inner power: opened once for money; from then on each row says what it costs to leave its star. */
export const NeiGongManager = {
  get star(): number {
    return GlobalData.playerData.getNetNumber(NET_ATT.neiGongLv);
  },
  row: (star: number): Star => ConfigManager.getNeiGongByStar(star),
  gives: (star: Star): Gives => [star?.magics, star?.magicsPars],
  get price(): number {
    return Number(ConfigManager.getGlobalPars('neigongjihuoMoney'));
  },

  canRise(): boolean {
    const { star, row } = NeiGongManager;
    // Star 0 means not yet opened, and this answers true without looking at the money.
    if (!star) return true;
    // Going from star 9 to 10 needs row 10 to exist, but the items are those of row 9.
    return row(star + 1) !== null && canPay(row(star)?.needItem);
  },
  materials: (): string[] => materialsOf(DataFileName.NeiGongData),
};
