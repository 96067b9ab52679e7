/** Members of the guild call the player to them. Each summons waits a minute for its answer. */

import { ShortcutBtnType } from '../data/const/messages';
import { DialogName } from '../data/DialogName';
import { currentMapRow } from '../data/mapRow';
import { GlobalData } from '../data/player/GlobalData';
import type { GuildSummon } from '../data/player/records';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { TimeManager } from '../kit/TimeManager';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import type { Str3Msg } from '../net/proto/messages';
import { LayerManager } from '../ui/LayerManager';

/**
 * In milliseconds. A summons that arrives at server time 1,000,000 gets the endtime 1,060,000 and
 * is dropped at the first check after that.
 */
const LIFE = 60_000;
const { GuildZhaoJi, GuildGather } = DialogName;
const player = () => GlobalData.playerData;

/** What the summons window opens with. */
export interface SummonsParams {
  readonly msg: GuildSummon;
  /** The player has looked it up: it does not put itself away. */
  readonly flg?: 1;
}

export function receiveSummons({ strValue, strValue2, strValue3 }: Str3Msg): void {
  // On a map with this setting the summons is discarded before it is stored, so neither window nor
  // bubble appears for it later.
  if (currentMapRow()?.useFamilyFu === 1) return;
  const msg: GuildSummon = { strValue, strValue2, strValue3, endtime: SvrTimeUtils.getSvrTime() + LIFE };
  player().family_zhaoji_msglist.push(msg);
  if (player().family_zhaoji) showSummons({ msg });
  else remindOfSummonses();
  // One loop serves all summonses. It starts only while the handle is empty, which is why
  // dropLapsed sets the handle back to 0 when it stops the loop.
  player().schedul_handle ||= TimeManager.doLoop(dropLapsed, 1);
  EventCenter.instance.emit(EventType.EVENT_REFRESH_FAMILYZHAOJILIST);
}

export function showSummons(params: SummonsParams): void {
  // A window that already stands gets the new parameters by event instead of being opened again.
  if (LayerManager.instance.getDialogByName(GuildZhaoJi))
    EventCenter.instance.emit(EventType.GUILD_UPDATE_INFO, params);
  else LayerManager.instance.showDlg(GuildZhaoJi, params);
}

/** The bubble stands as long as somebody waits and neither window shows it. */
export function remindOfSummonses(): void {
  const { instance } = LayerManager;
  if (!player().family_zhaoji_msglist.length || instance.getDialogByName(GuildZhaoJi)) return;
  instance.addTipsByShortcutBtn(
    ShortcutBtnType.zhaojiling,
    () => instance.showOrHideDlg(GuildGather),
    GuildGather,
  );
}

/** Goes to whoever calls. */
export function answerSummons(msg: GuildSummon): void {
  // Stored before the request goes out, because endAnswer learns from it which summons was
  // answered.
  player().zhaojiMsgModel = msg;
  // The fields move: strValue2 of the summons is sent as strValue, the player's own map takes the
  // second place, and strValue3 stays where it was.
  const { strValue2: strValue, strValue3 } = msg;
  const request = { strValue, strValue2: player().curMapId, strValue3 };
  NetClient.ask(MsgId.C2S_187, request, () => {}, endAnswer);
}

/** The way to another map has ended with this result; it may have been an answer. */
export function endAnswer(code: number): void {
  const { zhaojiMsgModel: answered } = player();
  // Cleared whatever the result, so that a later change of map is not taken for an answer to this
  // summons. After a code other than 0 the summons itself stays in the list and can be answered
  // until it lapses.
  player().zhaojiMsgModel = null;
  if (code !== 0 || !answered) return;
  const { strValue, endtime } = answered;
  // Both fields must match for removal: another summons with the same strValue but a different
  // endtime stays.
  keep((one) => one.strValue !== strValue || one.endtime !== endtime);
  closeWindows();
}

export function clearSummonses(): void {
  // The loop is not stopped here; its next run finds the list empty and stops itself.
  keep(() => false);
  closeWindows();
}

function keep(wanted: (one: GuildSummon) => boolean): void {
  const { family_zhaoji_msglist: all } = player();
  // Puts a new array in place of the old one, so a reference to the list taken earlier goes stale.
  player().family_zhaoji_msglist = all.filter(wanted);
  if (!player().family_zhaoji_msglist.length)
    LayerManager.instance.removeTipsShortcutBtn(ShortcutBtnType.zhaojiling);
}

function closeWindows(): void {
  for (const name of [GuildZhaoJi, GuildGather]) LayerManager.instance.closeDlg(name);
}

function dropLapsed(): void {
  const before = player().family_zhaoji_msglist.length;
  const now = SvrTimeUtils.getSvrTime();
  // A summons still counts at the very moment of its endtime. Without a guild all of them go at
  // once.
  keep(({ endtime }) => player().hasGuild && endtime >= now);
  const { length } = player().family_zhaoji_msglist;
  if (!length) {
    TimeManager.clearTimer(player().schedul_handle);
    player().schedul_handle = 0;
    closeWindows();
  } else if (length < before) {
    // Some have lapsed and others remain, say 2 of 3: the single summons window closes, and the
    // event announces the shorter list.
    LayerManager.instance.closeDlg(GuildZhaoJi);
    EventCenter.instance.emit(EventType.GUILD_GATHER);
  }
}
