import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import type { Reply, RequestValues } from './MessageProto';
import { NetClient } from './NetClient';
import { isLate, LEAST, line, PATIENCE } from './rest';

/** Gets what was given with the request, then the reply or null, then the result code. */
export type Answered<Id extends number, Context extends unknown[]> = (
  ...args: [...Context, reply: Reply<Id> | null, code: number]
) => void;

/** What was asked for, and when. */
const asked = new Map<string, { readonly at: number; isAnswered: boolean }>();
EventCenter.instance.on(EventType.SOCKET_CONNECT, () => asked.clear());

const keyOf = (id: number, values: object | null) => `${id} ${JSON.stringify(values)}`;

/**
 * Whether the answer to the last one is still on the way, which the player is told. Whoever asks him first, asks this before:
 * he must not agree to the same thing twice.
 */
export function mustWait<Id extends number>(id: Id, values: RequestValues<Id> | null): boolean {
  const now = SvrTimeUtils.clientTime;
  const last = asked.get(keyOf(id, values));
  const isStuck = last?.isAnswered === false && line.isSilent;
  if (!last || (!isStuck && now >= last.at + (last.isAnswered ? LEAST : PATIENCE))) return false;
  isLate(now - last.at);
  return true;
}

/**
 * For what several buttons or windows lead to, or a row that has moved by the next press; else the button of `ask` is
 * enough. The same request is not sent again while its answer is on the way, nor by the second half of a double click.
 */
export function sendOnce<Id extends number, Context extends unknown[]>(
  id: Id,
  values: RequestValues<Id> | null,
  answered: Answered<Id, Context>,
  ...context: Context
): void {
  if (mustWait(id, values)) return;
  const request = { at: SvrTimeUtils.clientTime, isAnswered: false };
  asked.set(keyOf(id, values), request);
  NetClient.sendMsgCallBack(id, values, (reply: Reply<Id> | null, code: number) => {
    request.isAnswered = true;
    answered(...context, reply, code);
  });
}
