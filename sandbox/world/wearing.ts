/** Nobody wears or uses what asks for more than he is: its row says for what, and so does its tooltip. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import { needOf } from '#src/data/wearing';
import { Refusal } from '../Refusal';
import type { Role } from './Role';

/** A row of `ErrorData`. */
const TOO_WEAK = 147;

export function needToBe(role: Role, row: Parameters<typeof needOf>[0]): void {
  const { main, appearance, growth } = role;
  const [, need, isMet] = needOf(row, {
    level: main.lv,
    zsLevel: main.zslv,
    mingJieStar: appearance.mingJieStar,
    beastStars: role.get(NET_ATT.attr_shengshou_star),
    starsOf: (type) => growth.xingxiuInfo.find(({ strValue }) => strValue === type)?.intValue ?? 0,
  });
  if (!isMet) throw new Refusal(-1, { errorNum: TOO_WEAK, param: [need] });
}
