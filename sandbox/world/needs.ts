/** Nobody wears or uses what asks for more than he is: its row says for what, and so does its tooltip. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import { type Asking, type Candidate, needsOf } from '#src/data/needs';
import { Refusal } from '../Refusal';
import type { Role } from './Role';

/** A row of `ErrorData`. */
const TOO_WEAK = 147;

/** The character as rules see it. */
export const candidate = (role: Role): Candidate => ({
  job: role.main.vocation,
  level: role.main.lv,
  zsLevel: role.main.zslv,
  mingJieStar: role.appearance.mingJieStar,
  beastStars: role.get(NET_ATT.attr_shengshou_star),
  starsOf: (type) => role.growth.xingxiuInfo.find(({ strValue }) => strValue === type)?.intValue ?? 0,
});

export function needToBe(role: Role, thing: Asking): void {
  const unmet = needsOf(thing, candidate(role)).find(([, , isMet]) => !isMet);
  if (unmet) throw new Refusal(-1, { errorNum: TOO_WEAK, param: [unmet[1]] });
}
