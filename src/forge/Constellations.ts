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

  /** What it has brought for the piece at a place: paid for, it waits until the player keeps it or turns it down. */
  rollAt(place: number): IdentifyResp | null {
    const roll = rolls().get(place);
    return roll && host.storage.get(refusedKey(place)) !== textOf(roll) ? roll : null;
  },
  recast(place: number, victim: ItemMsg, isGuarded: boolean, then: () => void, button: Button): void {
    const values = { strValue: victim.realId, intValue: place, intValue2: Number(isGuarded) };
    const cast = (roll: IdentifyResp) => {
      rolls().set(place, roll);
      host.storage.set(refusedKey(place), '');
      then();
    };
    NetClient.ask(MsgId.C2S_2224, values, cast, button);
  },
  keepRoll(place: number, then: () => void, button: Button): void {
    const kept = () => {
      rolls().delete(place);
      then();
    };
    NetClient.ask(MsgId.C2S_2225, { intValue: place }, kept, button);
  },
  /** The server goes on keeping it, and tells it at the next login. */
  refuseRoll(place: number): void {
    const roll = rolls().get(place);
    if (roll) host.storage.set(refusedKey(place), textOf(roll));
  },
};

const rolls = () => GlobalData.playerData.xingxiuRolls;
const refusedKey = (place: number) => `refusedRoll${GlobalData.selfId}.${place}`;
const textOf = ({ index, list }: IdentifyResp) => JSON.stringify([index, list]);
