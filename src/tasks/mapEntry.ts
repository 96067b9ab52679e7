import { GameUtils } from '../data/GameUtils';

/** Whether the player may enter a map, and what it asks for. Maps without rules are open to all. */
export function mapEntry(mapId: string): { isOpen: boolean; text: string; refusal: string } {
  const rules = GameUtils.getMapJoinConditions(mapId);
  const { text1 = '', text2 = '' } = rules?.showTxt ?? {};
  return { isOpen: rules?.isOpen ?? true, text: text1 || text2, refusal: text2 || text1 };
}
