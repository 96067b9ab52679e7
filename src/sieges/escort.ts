/** The carts that guilds escort across the map of the expedition. */
import { ShortcutBtnType } from '../data/const/messages';
import { GlobalData } from '../data/player/GlobalData';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { NetClient } from '../net/NetClient';
import { onSuccess } from '../net/netFun';
import { MsgId } from '../net/proto/MsgId';
import { LayerManager } from '../ui/LayerManager';
import { MsgManager } from '../ui/messages/MsgManager';
import { PopManager } from '../ui/pop/PopManager';
import { GREAT_EVENTS } from './greatEvents';

/**
 * Asked afresh on every call, as the player may change maps at any time.
 */
const isOnMap = () => GlobalData.playerData.curMapId === GREAT_EVENTS.expedition.mapId;

export const escortHandlers = onSuccess({
  2516: (state) => EventCenter.instance.emit(EventType.YA_BIAO_STATUS_TRACK, state),
  // Both conditions count: the call must come from the player's own map, and that map must be the
  // expedition's. A call from 6210 is dropped while he stands on 1001.
  2517: ({ strValue: mapId }) => {
    if (mapId === GlobalData.playerData.curMapId && isOnMap()) callForHelp();
  },
});

function callForHelp(): void {
  const go = () => {
    // Checked a second time, since he may have left the map before he confirms.
    if (isOnMap()) NetClient.sendMsg(MsgId.C2S_2518);
    else MsgManager.showErrorText('您未在地图内');
  };
  const ask = () =>
    PopManager.showPop('帮会镖车受到攻击，请前往帮助', go, null, { okStr: '确定', cancelStr: '取消' });
  // `ask` is only handed over here; the question appears when the shortcut calls it.
  LayerManager.instance.addTipsByShortcutBtn(ShortcutBtnType.YaBiaoHelp, ask);
}
