import { SvrTimeUtils } from '../kit/SvrTimeUtils';

const PAUSE = 10_000;
const until = new Map<string, number>();

/** No way led there: for a while whoever plays by himself leaves it alone. */
export function leaveAlone(id: string): void {
  const now = SvrTimeUtils.clientTime;
  for (const [other, end] of until) if (end <= now) until.delete(other);
  until.set(id, now + PAUSE);
}

export const isLeftAlone = (id: string): boolean => (until.get(id) ?? 0) > SvrTimeUtils.clientTime;
