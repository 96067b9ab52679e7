/** From the login's answer to the character on its map. */
import { NET_ATT } from '../../data/attr/NetAtt';
import { ENTER_GAME_CONTAINERS } from '../../data/const/items';
import { GlobalData } from '../../data/player/GlobalData';
import { NetDataManager } from '../../data/player/NetDataManager';
import { EventCenter } from '../../kit/EventCenter';
import { EventType } from '../../kit/EventType';
import { rooms } from '../../kit/rooms';
import { SvrTimeUtils } from '../../kit/SvrTimeUtils';
import { NetClient } from '../NetClient';
import type { Handlers } from '../netFun';
import { noteDay } from '../newDay';
import { MsgId } from '../proto/MsgId';
import type { LoginRes1 } from '../proto/messages';

const events = EventCenter.instance;

/** The records 3, 4 and 5 come first: the main one, 2, relies on what they left. */
export const login: Handlers = {
  1: (code, reply) => {
    if (code !== 0) {
      events.emit(EventType.LOGIN_CHECK_RESP, code, null);
    } else if (reply) {
      SvrTimeUtils.svrCurTime = reply.serverTime;
      SvrTimeUtils.svrOpenTime = reply.openTime;
      GlobalData.startLogin();
      events.emit(EventType.LOGIN_CHECK_RESP, code, reply.list);
    }
  },
  3: record((reply) => {
    GlobalData.playerData.preInit(reply);
    rooms.items.setItemUserInfo(reply);
    // It comes again when the imperial city is taken.
    events.emit(EventType.CITY_HOLDER_CHANGE);
  }),
  4: record((reply) => GlobalData.playerData.preInit1(reply)),
  5: record((reply) => GlobalData.playerData.preInit2(reply)),
  /** Every login begins with an empty player: who is known already was lost for a while. */
  2: record((reply) => (reply.id === GlobalData.selfId ? renew(reply) : enterGame(reply))),
};

function record<Reply>(take: (reply: Reply) => void) {
  return (code: number, reply: Reply | null): void => {
    if (code !== 0) events.emit(EventType.LOGIN_INIT_RESP, code, null);
    else if (reply) take(reply);
  };
}

function enterGame(reply: LoginRes1): void {
  const { id, mapId, x, y } = reply;
  const player = GlobalData.playerData;
  SvrTimeUtils.mergerServerTime = reply.hefuTime;
  noteDay();
  player.init(reply);
  NetDataManager.initMainData(reply);
  rooms.tasks.initTask(player.playerDataPre2);

  GlobalData.player = rooms.world.addThing(id, player.netData);
  rooms.skills.initBuff(id, reply.buffers);
  rooms.world.updateThingModel(player.netData);
  if (GlobalData.player) rooms.world.updateHunHuanEffect(GlobalData.player);
  rooms.control.init();
  rooms.skills.initSkill(reply.skills);
  events.emit(EventType.INIT_MANAGER, 0, null);

  rooms.world.init();
  if (reply.crossStatus === 1) {
    NetClient.getInstance().connectKuaFu(reply.address, reply.port, reply.token, true);
  } else rooms.world.doEnterMap(mapId, x, y);

  askForThings();
  events.emit(EventType.ENTER_GAME, 0, null);
}

/** What the records do not hold. */
export function askForThings(): void {
  for (const container of ENTER_GAME_CONTAINERS) NetClient.sendMsg(MsgId.C2S_310, { intValue: container });
  NetClient.sendMsg(MsgId.C2S_2206);
}

/** The character is in the world, and its managers run: only what has changed meanwhile is news. */
function renew(reply: LoginRes1): void {
  const player = GlobalData.playerData;
  const { attackMode } = player;
  SvrTimeUtils.mergerServerTime = reply.hefuTime;
  NetDataManager.renewMainData(reply);
  player.init(reply);
  if (player.attackMode !== attackMode) events.emit(EventType.PKMODE_CHANGE, player.attackMode);
  GlobalData.player?.updateAttValue(NET_ATT.net_title);
  rooms.skills.renew(reply.skills, reply.buffers);
  if (player.playerDataPre2) rooms.tasks.renewTasks(player.playerDataPre2);
  if (reply.crossStatus === 1) NetClient.getInstance().connectKuaFu(reply.address, reply.port, reply.token);
}
