/** Members of the guild call for help against their bosses. */
import { NET_ATT } from '../../data/attr/NetAtt';
import { ConfigManager } from '../../data/config/ConfigManager';
import { FAKE_ITEM } from '../../data/const/items';
import { ShortcutBtnType } from '../../data/const/messages';
import { DialogName } from '../../data/DialogName';
import { mapRow } from '../../data/mapRow';
import { GlobalData } from '../../data/player/GlobalData';
import type { AssistInvitation } from '../../data/player/records';
import { EventCenter } from '../../kit/EventCenter';
import { EventType } from '../../kit/EventType';
import { NetClient } from '../../net/NetClient';
import { MsgId } from '../../net/proto/MsgId';
import type { Str4IdMsg } from '../../net/proto/messages';
import { askToLeave, stake } from '../../play/travel';
import { SetManager } from '../../settings/SetManager';
import { UserConfigConst } from '../../settings/UserConfigConst';
import { LayerManager } from '../../ui/LayerManager';

const { BossHelpDlg, BossHelpRewardDlg } = DialogName;
const player = () => GlobalData.playerData;

/** Helps that are still rewarded today. */
export const rewardsLeft = (): number => player().getNetNumber(NET_ATT.attr_fuliboss_assist_count);

/** What a help brings, in bound diamonds; null where the tables don't say. */
function assistReward(): number | null {
  const amount = (key: string) => Number(ConfigManager.getGlobalPars(key)) || null;
  return amount('fuLiAssistRewardCqbCount') ?? amount('fuLiAssistRewardKrbCount');
}

/** The same in words; where the trigrams are, it is honour, of which one hears there how often. */
export function promiseOf(mapId: string): string {
  const honour = mapRow(mapId)?.trackId === DialogName.BaguaTrack;
  if (honour) return `荣誉：+${ConfigManager.getGlobalPars('kuafubossCanReward') ?? 0}`;
  const amount = rewardsLeft() > 0 && assistReward();
  return amount ? `钻石：+${amount}` : '';
}

/** One invitation of each player counts: the one for the last map. */
export function receiveInvitation({ strValue1: mapId, strValue2: id, strValue3: name }: Str4IdMsg): void {
  if (SetManager.getConfigVal(UserConfigConst.assistNoCount, 0) === 1 && rewardsLeft() <= 0) return;
  const list = player().inviteAssistList;
  if (!list.some((one) => one.id === id && one.mapId === mapId)) {
    player().inviteAssistList = [...list.filter((one) => one.id !== id), { id, mapId, name }];
    EventCenter.instance.emit(EventType.BOSS_HELP_CHANGE);
  }
  remindOfInvitations();
}

/** The bubble stands as long as somebody waits and the window does not show it. */
export function remindOfInvitations(): void {
  const { length } = player().inviteAssistList;
  const { instance } = LayerManager;
  if (!length) return;
  instance.addTipsByShortcutBtn(
    ShortcutBtnType.BossHelp,
    () => instance.showDlg(BossHelpDlg),
    BossHelpDlg,
    length,
  );
}

/** Leads to them; who loses something by that is asked first. */
export function help(invitation: AssistInvitation): void {
  const go = () => {
    NetClient.sendMsg(MsgId.C2S_2174, { strValue: invitation.id, strValue2: invitation.mapId });
    player().inviteAssistList = player().inviteAssistList.filter((one) => one !== invitation);
  };
  if (stake.tell()) askToLeave(go);
  else go();
}

export function showReward(): void {
  const count = assistReward();
  if (count) LayerManager.instance.showDlg(BossHelpRewardDlg, { itemId: FAKE_ITEM.GOLD_BIND, count });
  EventCenter.instance.emit(EventType.BOSS_HELP_CHANGE);
}
