/** What the server tells on its own: the way to other maps and servers, a new day, errors, the end. */
import { spelledNumber } from '../../data/attr/spelledNumber';
import { GlobalConfig } from '../../data/player/GlobalConfig';
import { GlobalData } from '../../data/player/GlobalData';
import { EventCenter } from '../../kit/EventCenter';
import { EventType } from '../../kit/EventType';
import { MyLog } from '../../kit/MyLog';
import { rooms } from '../../kit/rooms';
import { SvrTimeUtils } from '../../kit/SvrTimeUtils';
import { CloseReason, NetClient } from '../NetClient';
import { type Handlers, onReply, onSuccess } from '../netFun';
import { beginDay } from '../newDay';
import { MsgId } from '../proto/MsgId';

export const server: Handlers = {
  7: (code) => {
    if (code !== 0) NetClient.getInstance().onSocketConnectClosed(CloseReason.loggedInElsewhere);
  },
  /** All that belongs to the login has been sent. */
  10: () => {
    if (GlobalData.playerData.hasGuild) NetClient.sendMsg(MsgId.C2S_592);
    EventCenter.instance.emit(EventType.SERVER_INIT_OVER);
  },
  33: (code, reply) => {
    const client = NetClient.getInstance();
    if (code !== 0) client.closeKuaFuConnect();
    if (code !== 0 || !reply) return;
    client.enteredKuaFu();
    rooms.world.doEnterMap(reply.mapId, reply.x, reply.y);
  },
  34: (code) => {
    if (code === 0) NetClient.getInstance().closeKuaFuConnect();
  },
  ...onSuccess({
    8: ({ errorNum, param }) => rooms.messages.showErrorByCode(errorNum, param),
    32: ({ address, port, token }) => NetClient.getInstance().connectKuaFu(address, port, token),
    188: ({ mapId, x, y }, code) => {
      // The server may send him on while his first map is still loading.
      const isElsewhere = GlobalData.player !== null && mapId !== GlobalData.playerData.curMapId;
      if (GlobalConfig.IS_IN_GAME || isElsewhere) rooms.world.doEnterMap(mapId, x, y);
      else MyLog.error('没有进入游戏？？？');
      rooms.social.dealHanghuizhaoji(code);
    },
  }),
  ...onReply({
    29: ({ strValue }) => {
      const time = spelledNumber(strValue, 'the time of the new day');
      if (time !== null) SvrTimeUtils.svrCurTime = time;
      beginDay();
    },
  }),
};
