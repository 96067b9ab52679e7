import { SvrTimeUtils } from '../kit/SvrTimeUtils';

/** Milliseconds. */
const PAUSE = 10_000;
const until = new Map<string, number>();

/** No way led there, or it does not fall: for a while whoever plays by himself leaves it alone. */
export function leaveAlone(id: string, pause = PAUSE): void {
  const now = SvrTimeUtils.clientTime;
  for (const [other, end] of until) if (end <= now) until.delete(other);
  until.set(id, now + pause);
}

export const isLeftAlone = (id: string): boolean => (until.get(id) ?? 0) > SvrTimeUtils.clientTime;
