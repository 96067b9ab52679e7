/** The carts that guilds escort across the map of the expedition. */
import { ShortcutBtnType } from '../data/const/messages';
import { GlobalData } from '../data/player/GlobalData';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { NetClient } from '../net/NetClient';
import { onSuccess } from '../net/netFun';
import { LayerManager } from '../ui/LayerManager';
import { MsgManager } from '../ui/messages/MsgManager';
import { PopManager } from '../ui/pop/PopManager';
import { GREAT_EVENTS } from './greatEvents';

export const ESCORT = 'hd_kfyb3';
/** Whoever leads a cart on its way: from one of them to the other. */
export const STATIONS = ['6210003', '6210004'] as const;
export const CART = 'B621310';

/** 0: none has been taken, 1: one is under way, 2: all are. */
export const Escort = { ready: 0, underway: 1, over: 2 } as const;

const isOnMap = () => GlobalData.playerData.curMapId === GREAT_EVENTS.expedition.mapId;

export const escortHandlers = onSuccess({
  2516: (state) => EventCenter.instance.emit(EventType.YA_BIAO_STATUS_TRACK, state),
  2517: ({ strValue: mapId }) => {
    if (mapId === GlobalData.playerData.curMapId && isOnMap()) callForHelp();
  },
});

function callForHelp(): void {
  const go = () => {
    if (isOnMap()) NetClient.sendMsg(2518);
    else MsgManager.showErrorText('您未在地图内');
  };
  const ask = () =>
    PopManager.showPop('帮会镖车受到攻击，请前往帮助', go, null, { okStr: '确定', cancelStr: '取消' });
  LayerManager.instance.addTipsByShortcutBtn(ShortcutBtnType.YaBiaoHelp, ask);
}
