/** Rebirth: a star for each payment, another life after every ten. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { row, rows } from '../tables';
import type { Role } from '../world';
import { needToBe } from '../world/needs';
import { strengthenBy } from '../world/strength';
import { onPaid } from './recharge';
import { addTitle } from './wardrobe';
import { climb } from './worth';

/** A row of `ErrorData`. */
const FAILED = 1;
/** For the first new life. */
const TITLE = 'zhuanshengch';

strengthenBy(({ main }) => {
  const star = row('ZhuanShengData', String(main.zsStart));
  return [[star?.maigicAttr, star?.maigicAttrPars]];
});

climb(
  rows('ZhuanShengData').map(({ needItem }) => needItem),
  ({ main }) => main.zsStart + 1,
);

const riseTo = (role: Role, star: number) => {
  role.setAll([
    [NET_ATT.zhuansheng_star, star],
    [NET_ATT.net_zslevel, Math.floor(star / 10)],
  ]);
  role.strengthen();
  if (star >= 10) addTitle(role, TITLE);
};

/** The highest sponsors are reborn so often at once. */
const [KING, LIVES] = [2218, 15];
onPaid(({ role, product }) => {
  if (product.id === KING && role.main.zslv < LIVES) riseTo(role, 10 * LIVES);
});

export default {
  651: (_, { role }) => {
    const star = role.get(NET_ATT.zhuansheng_star) + 1;
    const next = row('ZhuanShengData', String(star));
    if (!next) throw new Refusal(FAILED);
    needToBe(role, next);
    role.pay(next.needItem!);
    for (const [id] of next.needItem!) role.growBy(id!);
    riseTo(role, star);
    return null;
  },
} satisfies Replies;

/** Whoever has been reborn is close to doing it again. */
export function prepare(role: Role): void {
  const { zslv } = role.main;
  if (!zslv) return;
  riseTo(role, 10 * zslv + 8);
  role.set(NET_ATT.net_hp, role.get(NET_ATT.net_maxhp));
  for (const id of ['251405', '251406', '251407']) role.give(id, 60);
}
