/** The plan: packs for real money, each with a piece of equipment for who has a soul ring. */
import { MagicManager } from '../data/attr/MagicManager';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { RowOf } from '../data/config/rows';
import { COLOR_CONST } from '../data/const/colours';
import { equipRow } from '../data/itemRows';
import { GlobalData } from '../data/player/GlobalData';
import { columns } from '../items/tips/equipSections';

export type PlanRow = RowOf<'GameBaFuJiHuaData'>;

/**
 * The sort makes a copy, so the order of the shared config table stays as it is. Without the table
 * the plan is simply empty.
 */
export const planRows = (): PlanRow[] =>
  (ConfigManager.getAllData(DataFileName.GameBaFuJiHuaData) ?? []).toSorted((a, b) => a.index - b.index);

/**
 * The list holds ids as text, hence `String`: a number would never be found in it. The reply 2182
 * replaces the list as a whole.
 */
export const isBought = ({ giftId }: PlanRow): boolean =>
  GlobalData.playerData.bafumijigift.includes(String(giftId));

/** What a piece gives, as markup. */
export function pieceText(id: string): string {
  const row = equipRow(id);
  if (!row) return '';
  const title = (text: string) => `<color=${COLOR_CONST.TITLE}>[${text}]</color>`;
  // The two groups hide by different rules: main attributes by a general one for their key, the
  // others by the `tipshideatt` of this very piece. Keys hidden here get no line at all.
  const attributes = [
    ...columns(row, 'mainAttr', 7).filter(([key]) => MagicManager.isShowMagicId(key)),
    ...columns(row, 'otherAttr', 3).filter(([key]) => !row.tipshideatt?.includes(key)),
  ].map(([key, value]) => {
    const [name, text] = MagicManager.getMagicAttrTxt(key, value, undefined, false, { split: true });
    return `<color=#dfcaa4>${name} : </color><color=#00ff00>${text}</color>`;
  });
  return [title('玄兵属性'), ...attributes, title('玄兵技能'), row.tipsskill].join('\n');
}
