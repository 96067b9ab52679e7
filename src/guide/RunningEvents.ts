/*
 * Keeps which activities are open, as a map from id to end time in server milliseconds. Each entry
 * of a reply changes the map before SysOpenManager and the listeners hear of it, so they can
 * already read the new state through has and timeLeft.
 */
import { EventCenter } from '../kit/EventCenter';
import { EventProxy } from '../kit/EventProxy';
import { EventType } from '../kit/EventType';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { NetClient } from '../net/NetClient';
import type { GameActivityStatusResp } from '../net/proto/messages';
import { SysOpenManager } from '../ui/opening/SysOpenManager';

const OPEN_LIST = 882;
/** Of one without an end. */
const ENDLESS = -1;

const events = EventProxy.create(null);
/** When they end, by activity. */
const running = new Map<string, number>();

function listCame({ list }: GameActivityStatusResp): void {
  for (const { id, type: status, time } of list) {
    if (status) {
      // The reply gives time left, the map keeps the end. An entry without a time does not wipe
      // out an end already known.
      if (time) running.set(id, SvrTimeUtils.getSvrTime() + Number(time));
      else if (!running.has(id)) running.set(id, ENDLESS);
      SysOpenManager.instance.triggerByActivity(id);
    } else {
      running.delete(id);
      SysOpenManager.instance.closeByActivity(id);
    }
    EventCenter.instance.emit(EventType.ACTIVE_OPEN_CHANGE, { id, status });
  }
}

/** Which events and activities the server holds open now. */
export const RunningEvents = {
  start(): void {
    // Without this a second start would listen twice and keep old entries.
    RunningEvents.stop();
    events.addReply(OPEN_LIST, listCame);
    RunningEvents.ask();
  },
  stop(): void {
    events.removeAllEventListeners();
    running.clear();
  },
  ask: (): void => NetClient.sendMsg(OPEN_LIST),

  has: (id: string): boolean => running.has(id),
  /** Milliseconds; -1 when it does not end. */
  timeLeft(id: string): number {
    // An unknown id gives -1 too, so has must tell it from an endless one.
    const end = running.get(id) ?? ENDLESS;
    return end === ENDLESS ? ENDLESS : Math.max(end - SvrTimeUtils.getSvrTime(), 0);
  },
};
