/** What every VIP level (ladder 1) and every soul ring (2) brings, as the server keeps it for the player. */
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { RowOf } from '../data/config/rows';
import { GameUtils } from '../data/GameUtils';
import { GlobalData } from '../data/player/GlobalData';
import type { Button } from '../engine';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { RedPointId } from '../ui/reddots/RedPointId';
import { RedPointManager } from '../ui/reddots/RedPointManager';

export type VipRow = RowOf<'VipData'>;
export const Ladder = { vip: 1, ring: 2 } as const;
export type Ladder = (typeof Ladder)[keyof typeof Ladder];

/** Of a level: not reached, its gift can be claimed, was claimed, and what is sold with it was bought, too. */
export const GiftState = { away: 0, open: 1, claimed: 2, bought: 3 } as const;

const dots = { [Ladder.vip]: RedPointId.vipRights, [Ladder.ring]: RedPointId.hunHuan } as const;

/** So many VIP levels are shown to who has not reached them all. */
const SHOWN = 15;

export const levelOf = (ladder: Ladder): number =>
  GlobalData.playerData.getNetNumber(ladder === Ladder.vip ? NET_ATT.net_vip : NET_ATT.attr_hunhuan_lv);

export function levelsOf(ladder: Ladder): VipRow[] {
  const most = ladder === Ladder.vip && levelOf(ladder) < SHOWN ? SHOWN : Number.POSITIVE_INFINITY;
  const rows = ConfigManager.getAllData(DataFileName.VipData) ?? [];
  return rows.filter(({ type, lv }) => type === ladder && lv <= most);
}

/** By the level less one. */
export const giftStates = (ladder: Ladder): readonly number[] =>
  ladder === Ladder.vip ? GlobalData.playerData.vipBuyStatus : GlobalData.playerData.hunhuanStatus;

function setGiftStates(ladder: Ladder, states: readonly number[]): void {
  const player = GlobalData.playerData;
  if (ladder === Ladder.vip) player.vipBuyStatus = [...states];
  else player.hunhuanStatus = [...states];
  RedPointManager.getInstance().checkRedPointById(dots[ladder]);
}

export function askGifts(ladder: Ladder, then: () => void): void {
  NetClient.ask(MsgId.C2S_1081, { intValue: ladder }, ({ type, vipStatus }) => {
    if (type !== ladder) return;
    setGiftStates(ladder, vipStatus);
    then();
  });
}

/** Claims the gift of a level, or buys what is sold with it once that was claimed. */
export function takeGift(ladder: Ladder, level: number, button: Button, then: (state: number) => void): void {
  const isBought =
    giftStates(ladder)[level - 1] === GiftState.claimed && ConfigManager.getVipData(level, ladder)?.buyItems;
  const state = isBought ? GiftState.bought : GiftState.claimed;
  const taken = () => {
    setGiftStates(ladder, giftStates(ladder).with(level - 1, state));
    if (ladder === Ladder.vip) EventCenter.instance.emit(EventType.VIP_GET_REWARD_SUC, level);
    then(state);
  };
  NetClient.ask(MsgId.C2S_1082, { intValue: level, intValue2: ladder }, taken, button);
}

/** The first level whose gift waits, or else the next one to reach. */
export function firstOpen(ladder: Ladder): number {
  const open = giftStates(ladder).indexOf(GiftState.open);
  return open < 0 ? levelOf(ladder) : open;
}

/** Whether the extra gift of a VIP level can be paid now. */
export const canPay = ({ needGold }: VipRow): boolean =>
  needGold > 0 && GlobalData.playerData.allGold >= needGold;

/** The extras are sold one after the other. */
export function hasBefore({ lv }: VipRow): boolean {
  const before = ConfigManager.getVipData(lv - 1);
  return !before?.buyItems || giftStates(Ladder.vip)[lv - 2] === GiftState.bought;
}

// ---- rights in words ----

export interface RightLine {
  readonly text: string;
  /** The level before does not have it, or has less of it. */
  readonly isNew: boolean;
  readonly index: number;
}

/** What a row of `VipData` grants, in the order of the table. */
export function rightsOf(row: VipRow, before: VipRow | null): RightLine[] {
  return (ConfigManager.getAllData(DataFileName.VipDecsData) ?? []).flatMap((words) => {
    const { key, value: template, showNew, index } = words;
    const value = row[key];
    if (!value) return [];
    const isMore = showNew && (Array.isArray(value) || value !== before?.[key]);
    const text = GameUtils.parseText(template, Array.isArray(value) ? value : [value]);
    return { text, isNew: !before?.[key] || !!isMore, index: index ?? 0 };
  });
}
