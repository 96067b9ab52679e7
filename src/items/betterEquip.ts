/** Whether a piece of equipment is better than what is worn in its place. */

import { ConfigManager } from '../data/config/ConfigManager';
import type { RowOf } from '../data/config/rows';
import { ItemIndex } from '../data/const/items';
import { GameUtils } from '../data/GameUtils';
import { equipRow } from '../data/itemRows';
import { isGrownFor, suitsJob } from '../data/needs';
import { GlobalData } from '../data/player/GlobalData';
import type { ItemMsg } from '../net/proto/messages';
import { getItemInfo } from './store';

type EquipRow = RowOf<'EquipsData'>;
/** False: it is not. [false, true]: the player may not wear it yet. Else the item and what it would replace. */
export type Better<T> = false | readonly [false, true] | readonly [item: T, worn: ItemMsg | null];

const NOT_YET = [false, true] as const;
const MAIN = 0;
const CONSTELLATION = 13;
const HOLY_BEAST = 14;
const REBIRTH = 15;
const LAST_EQUIPMENT = 20;
/** The best of constellation equipment. */
const TOP_QUALITY = 8;
/** The level of the group before that opens a constellation place. */
const OPENING_LEVEL = 10;

export function testBetterWearEquip<T extends string | ItemMsg>(item: T | null, checkReq = true): Better<T> {
  const row = item && equipRow(typeof item === 'string' ? item : item.id);
  if (!item || !row || row.typeMain > LAST_EQUIPMENT) return false;
  const player = GlobalData.playerData;
  if (!suitsJob(row, player)) return false;
  const { needLv, needZSLv, checkXiTong } = row;
  if (checkReq && !isGrownFor({ needLv, needZSLv }, player)) return NOT_YET;
  if (row.typeMain === CONSTELLATION && row.quality === 0) return false;
  if (!isGrownFor({ checkXiTong }, player) || !isOpen(row)) return NOT_YET;

  const container = row.typeMain === MAIN ? ItemIndex.renhun : Number(row.otherIndex?.[0] ?? ItemIndex.None);
  const worn = getItemInfo(Number(row.putSpace), container);
  if (!worn) return [item, null];
  const wornRow = equipRow(worn.id);
  if (row.typeMain === CONSTELLATION) {
    const [isTop, wornIsTop] = [row, wornRow].map((piece) => piece?.quality === TOP_QUALITY);
    if (wornIsTop) return false;
    const magics = typeof item === 'string' ? [] : item.xxMagics;
    if (isTop || GameUtils.getXingxiuMagicAttr(worn.xxMagics, magics, player.job)) return [item, worn];
  }
  return Number(row.itemLv) > Number(wornRow?.itemLv) ? [item, worn] : false;
}

/** Whatever the piece asks for: the places of some kinds open, or take better pieces, as their line grows. */
function isOpen({ typeMain, putSpace, itemLv }: EquipRow): boolean {
  const player = GlobalData.playerData;
  if (typeMain === CONSTELLATION) {
    const place = ConfigManager.getXingXiuPlace()[Number(putSpace)];
    if (!place) return false;
    const isReached = place.lasttype === -1 || player.starsOf(place.lasttype) >= OPENING_LEVEL;
    return isReached && player.starsOf(place.type) >= place.lv;
  }
  if (typeMain === HOLY_BEAST) {
    const [place] = ConfigManager.getShengShouPlaceByType(Number(putSpace));
    const [level] = ConfigManager.getShengShouLvUpByStar(player.beastStars);
    return Number(level?.equipLevel?.[Number(place?.type) - 1] ?? -1) >= Number(itemLv);
  }
  if (typeMain !== REBIRTH) return true;
  const star = ConfigManager.getLunHuiLvUpByStar(player.mingJieStar);
  return Number(star?.unlockequiplv ?? -1) >= Number(itemLv);
}
