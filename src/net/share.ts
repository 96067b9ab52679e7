import { attempt } from '../engine';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { isLate, line, PATIENCE } from './rest';
import type { Answered } from './WaitingRequests';

/** What buttons have asked for and has no answer yet. */
const underWay = new Map<string, { readonly at: number; readonly askers: Answered[] }>();
EventCenter.instance.on(EventType.SOCKET_CONNECT, () => underWay.clear());

/**
 * Whoever closes a window before its answer has come, opens it again and presses there, means the same payment: he gets the
 * same answer, and null says that there is nothing to send.
 */
export function share(id: number, values: object | null, answered: Answered): Answered | null {
  const key = `${id} ${JSON.stringify(values)}`;
  const now = SvrTimeUtils.clientTime;
  const first = underWay.get(key);
  if (first && (line.isSilent || now < first.at + PATIENCE)) {
    isLate(now - first.at);
    first.askers.push(answered);
    return null;
  }
  const request = { at: now, askers: [answered] };
  underWay.set(key, request);
  return (reply, code) => {
    if (underWay.get(key) === request) underWay.delete(key);
    for (const tell of request.askers) attempt(() => tell(reply, code), `message ${id}`);
  };
}
