/** Leagues that guilds of all servers form for a siege: who may do what there, and the news of who wants to join. */
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { ShortcutBtnType } from '../data/const/messages';
import { AUTOMOVE_TYPE } from '../data/const/ThingConst';
import { DialogName } from '../data/DialogName';
import { GlobalData } from '../data/player/GlobalData';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { MapManager } from '../play/MapManager';
import { PlayerControl } from '../play/PlayerControl';
import { LayerManager } from '../ui/LayerManager';
import { PopManager } from '../ui/pop/PopManager';

const HERALD = '6210002';
const HERALD_MAP = '6210';

export const isOwnGuild = (id: string): boolean =>
  id === GlobalData.playerData.getNetString(NET_ATT.net_guild_id);

/** "s12" of "all_s12". */
export const serverName = (id: string): string => id.split('_').at(-1)!;

/** A guild wants to join the player's league. */
export function receiveApplication(): void {
  GlobalData.playerData.mLianMengRes = true;
  EventCenter.instance.emit(EventType.APPLY_LIANMENG_INFO);
  const { curMapId } = GlobalData.playerData;
  const ask = () =>
    PopManager.showPop('有帮会申请加入您的联盟，请前往处理', () => goToHerald(curMapId === HERALD_MAP));
  LayerManager.instance.addTipsByShortcutBtn(ShortcutBtnType.LianMeng, ask, DialogName.KfvkrNpcDlg);
}

export function goToHerald(isNear: boolean): void {
  const herald = ConfigManager.getData(DataFileName.Npc, HERALD);
  if (isNear && herald) {
    const { mapId, initX, initY, transferId } = herald;
    PlayerControl.startAutoMoveToMap(mapId, initX, initY, AUTOMOVE_TYPE.move_to_npc, null, transferId);
    return;
  }
  MapManager.getInstance().fly2Npc(HERALD);
  LayerManager.instance.showOrHideDlg(DialogName.KfvkrNpcDlg);
}

/** They have been looked at. */
export function forgetApplications(): void {
  GlobalData.playerData.mLianMengRes = false;
  EventCenter.instance.emit(EventType.LIANMENG_SQLB);
}
