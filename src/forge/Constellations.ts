import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import type { RowOf } from '../data/config/rows';
import { GlobalData } from '../data/player/GlobalData';
import { type Button, host } from '../engine';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import type { IdentifyResp, IntStrMsg, ItemMsg } from '../net/proto/messages';

export const STARS = 10;

/** The stars of the constellations, numbered from 1. Each begins when the one before it is complete. */
export const Constellations = {
  get types(): readonly number[] {
    return ConfigManager.getXingXiuType().map((_, i) => i + 1);
  },
  placesOf: (type: number): RowOf<'GameXingXiuPlaceOpenData'>[] =>
    ConfigManager.getXingXiuType()[type - 1] ?? [],
  starOf: (type: number): number => GlobalData.playerData.starsOf(type),
  isOpen(type: number): boolean {
    const before = Constellations.placesOf(type)[0]?.lasttype ?? -1;
    return before < 1 || Constellations.starOf(before) >= STARS;
  },
  /** What it gives at a star, and what the next one costs. */
  row: (type: number, star: number): RowOf<'XingXiuLvData'> | null =>
    ConfigManager.getXingXiuLvDataByTypeLv(100 * type + star)[0] ?? null,

  get points(): number {
    return GlobalData.playerData.getNetNumber(NET_ATT.xingneng_num);
  },
  canRise(type: number): boolean {
    const { isOpen, starOf, row, points } = Constellations;
    const star = starOf(type);
    const now = row(type, star);
    return isOpen(type) && star < STARS && !!now && points >= Number(now.starValue);
  },

  risen(reply: IntStrMsg): void {
    GlobalData.playerData.xingxiuData.set(reply.strValue, reply);
    EventCenter.instance.emit(EventType.XING_XIU_LV_CHANGE, reply);
  },
  constant: (key: string): string => ConfigManager.getXingXiuConstByKey(key)[0] ?? '',

  // ---- recasting ----

  /** What it has brought for a piece: paid for, it waits until the player keeps it or turns it down. */
  rollFor(piece: ItemMsg): IdentifyResp | null {
    const roll = rolls().get(piece.realId);
    return roll && host.storage.get(refusedKey(piece)) !== textOf(piece, roll) ? roll : null;
  },
  recast(piece: ItemMsg, victim: ItemMsg, isGuarded: boolean, then: () => void, button: Button): void {
    const values = {
      strValue: victim.realId,
      intValue: piece.currentIndexY,
      intValue2: Number(isGuarded),
    };
    const cast = (roll: IdentifyResp) => {
      rolls().delete(victim.realId);
      rolls().set(roll.realId || piece.realId, roll);
      host.storage.set(refusedKey(piece), '');
      then();
    };
    NetClient.ask(MsgId.C2S_2224, values, cast, button);
  },
  keepRoll(piece: ItemMsg, then: () => void, button: Button): void {
    const kept = () => {
      rolls().delete(piece.realId);
      then();
    };
    NetClient.ask(MsgId.C2S_2225, { intValue: piece.currentIndexY }, kept, button);
  },
  /** The server goes on keeping it, and tells it at the next login. */
  refuseRoll(piece: ItemMsg): void {
    const roll = rolls().get(piece.realId);
    if (roll) host.storage.set(refusedKey(piece), textOf(piece, roll));
  },
};

const rolls = () => GlobalData.playerData.xingxiuRolls;
/** Each place remembers one. */
const refusedKey = ({ currentIndexY }: ItemMsg) => `refusedRoll${GlobalData.selfId}.${currentIndexY}`;
const textOf = ({ realId }: ItemMsg, { index, list }: IdentifyResp) => JSON.stringify([realId, index, list]);
