/** What begins anew at midnight, also for whoever had no line then. */
import { DateUtils } from '../kit/DateUtils';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { rooms } from '../kit/rooms';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { NetClient } from './NetClient';
import { MsgId } from './proto/MsgId';

const today = () => DateUtils.getGameDay(SvrTimeUtils.svrCurTime);
/** The one that the game shows. */
let day = 0;

/** A login asks for everything anyway. */
export function noteDay(): void {
  day = today();
}

export function beginDay(): void {
  day = today();
  NetClient.sendMsg(MsgId.C2S_318);
  rooms.recharge.initGiftData(false);
  rooms.systems.triggerByOpenDay();
  rooms.systems.triggerByTimeQuJian();
  rooms.systems.triggerCloseTimeEnd();
  EventCenter.instance.emit(EventType.DAY_UPDATE);
}

/** Whoever had no line at midnight has not been told. */
export function catchUp(): void {
  if (day !== today()) beginDay();
}
