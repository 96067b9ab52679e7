import type { SkillRecord } from '../data/player/records';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import type { CdMask } from '../ui/CdMask';

/** A skill was cast: it cools down, and those that wait for each other rest for a moment, too. */
export function coolDown(mask: CdMask, skill: SkillRecord, castId: number, publicMs: number): void {
  const { id, cd, waitPCD } = skill.model;
  const isIt = Number(id) === Number(castId);
  const rests = isIt || (waitPCD === 1 && publicMs > 0);
  const left = skill.cdEndTime - SvrTimeUtils.clientTime;
  if (rests && left < publicMs) mask.runCd(publicMs, publicMs);
  else if (isIt) mask.runCd(left, cd);
}
