/** What the pages of equipment that is bought back have in common. */
import { DialogName } from '../data/DialogName';
import { equipRow } from '../data/itemRows';
import type { HBRow } from '../items/HBManager';
import { ItemManager } from '../items/ItemManager';
import { GetPreciseDecimal } from '../kit/numbers';
import { LayerManager } from '../ui/LayerManager';
import { PopManager } from '../ui/pop/PopManager';

export const yuan = (gold: number): string => `${GetPreciseDecimal(gold / 100, 1)}元`;

/** Equipment up to this life is given away without a question. */
const HUMBLE = 5;

/** Asks before something goes that the player should rather wear. */
export function askBefore(pieces: readonly string[], question: string, go: () => void): void {
  const isDear = (id: string) =>
    Number(equipRow(id)?.needZSLv) > HUMBLE && !!ItemManager.testBetterWearEquip(id);
  if (pieces.some(isDear)) PopManager.showPop(question, go, null, { check: 'HBRecycle', notSelected: true });
  else go();
}

export const celebrate = ({ gold }: HBRow): void =>
  LayerManager.instance.showDlg(DialogName.HBRechargeSuccessDlg, gold);
