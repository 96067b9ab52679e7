/** Where the character fights while its player is away: at most two maps. */

import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { getMapJoinConditions } from '../data/GameUtils.mapEntry';
import { mapRow } from '../data/mapRow';
import { hasRank, SponsorRank } from '../data/player/sponsors';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { PlatformManager } from '../platform/PlatformManager';
import { SetManager } from './SetManager';
import { UserConfigConst } from './UserConfigConst';

const MOST = 2;

export interface HangupMap {
  readonly id: string;
  readonly name: string;
  /** Who may go there. */
  readonly condition: string;
}

/** Those that the player's character may enter on its own. */
export function hangupMaps(): HangupMap[] {
  return (ConfigManager.getAllData(DataFileName.MapPublicData) ?? [])
    .filter(({ id, aiconditionMagicList }) => aiconditionMagicList && getMapJoinConditions(id, true)?.isOpen)
    .map(({ id, aitxt }) => ({ id, condition: aitxt, map: mapRow(id) }))
    .sort((a, b) => (a.map?.index ?? 0) - (b.map?.index ?? 0) || Number(a.id) - Number(b.id))
    .map(({ id, condition, map }) => ({ id, condition, name: map?.name ?? id }));
}

export const chosenMaps = (): string[] =>
  SetManager.getConfigVal(UserConfigConst.botGameMap, '').split('&').filter(Boolean);

export function chooseMaps(ids: readonly string[]): void {
  const map = ids.join('&');
  SetManager.setConfig(UserConfigConst.botGameMap, map);
  SetManager.save();
  NetClient.sendMsg(MsgId.C2S_291, { map });
}

/** Why no further map can be chosen; empty when one can. */
export function whyNoMap(): string {
  const { length } = chosenMaps();
  if (length >= MOST) return '已达选择上限';
  return length && !hasRank(SponsorRank.king) ? `${privilege()}可解锁第二地图` : '';
}

export const privilege = () => (PlatformManager.isKavoRenGame() ? '战帝特权' : '王者特权');
