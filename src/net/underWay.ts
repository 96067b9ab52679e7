/** What the player has asked for, and not yet heard of. */
import { attempt } from '../engine';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import type { RequestValues } from './MessageProto';
import { isLate, LEAST, wait } from './rest';
import type { Answered } from './WaitingRequests';

interface Request {
  readonly at: number;
  readonly askers: Answered[];
  isAnswered: boolean;
}

/** The last one for each thing, for as long as one waits. */
const requests = new Map<string, Request>();
const keyOf = (id: number, values: object | null) => `${id} ${JSON.stringify(values)}`;

/**
 * Whether the answer to the last one is still on the way, which the player is told, or this is the second half of a double
 * click. Whoever asks him first, asks this before: he must not agree to the same thing twice.
 */
export function mustWait<Id extends number>(id: Id, values: RequestValues<Id> | null): boolean {
  const last = requests.get(keyOf(id, values));
  if (!last || (last.isAnswered && SvrTimeUtils.clientTime >= last.at + LEAST)) return false;
  isLate(SvrTimeUtils.clientTime - last.at);
  return true;
}

/** Whether the same is under way already: then its answer is for this one, too. */
export function join(id: number, values: object | null, answered: Answered): boolean {
  const last = requests.get(keyOf(id, values));
  if (!last || last.isAnswered) return false;
  isLate(SvrTimeUtils.clientTime - last.at);
  last.askers.push(answered);
  return true;
}

/** Gives what takes the answer. */
export function begin(id: number, values: object | null, answered: Answered): Answered {
  const key = keyOf(id, values);
  const request: Request = { at: SvrTimeUtils.clientTime, askers: [answered], isAnswered: false };
  requests.set(key, request);
  wait(() => {
    if (requests.get(key) === request) requests.delete(key);
  });
  return (reply, code) => {
    request.isAnswered = true;
    for (const tell of request.askers) attempt(() => tell(reply, code), `message ${id}`);
  };
}
