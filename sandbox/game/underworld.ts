/** The underworld: its stars, paid for with experience that is exchanged each day, and who may wear its equipment. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import { ItemIndex } from '#src/data/const/items';
import { MsgId } from '#src/net/proto/MsgId';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { row, rows } from '../tables';
import type { Role } from '../world';
import { strengthenBy } from '../world/strength';
import { everyMorning } from './events';
import { needSystem } from './systems';
import { climb } from './worth';

// Rows of `ErrorData`.
const [FAILED, HIGHEST, DONE_TODAY] = [1, 68401, 68407];
const { lunhuiEquipIndex } = ItemIndex;
/** Exchanges: a plain one, and one that brings three times as much for diamonds. */
const [PLAIN, TRIPLE] = [1, 3];

const parameter = (key: string) => row('GlobalParsData', key)!.value;
const starOf = ({ appearance }: Role) => row('LunHuiLvData', String(appearance.mingJieStar));
/**
 * On the last row of the table there is no next star, and both requests are refused with
 * `HIGHEST`.
 */
const isAhead = ({ appearance }: Role) => !!row('LunHuiLvData', String(appearance.mingJieStar + 1));

// The last row is left out, since no step leads on from it; each other row names what the step
// from it asks for.
climb(
  rows('LunHuiLvData')
    .slice(0, -1)
    .map(({ needItem }) => [needItem as [string, string]]),
  ({ appearance }) => appearance.mingJieStar,
);

export default {
  2291: (_, { role }) => {
    needSystem(role, 'so_lunhui');
    const { appearance } = role;
    const now = starOf(role);
    if (!now || !isAhead(role)) throw new Refusal(HIGHEST);
    const exp = role.get(NET_ATT.mingjie_num) - Number(now.costmjexp);
    // This experience is a number kept on the role and not part of the `pay` below, so its lack is
    // reported here, before anything is taken.
    if (exp < 0) throw new Refusal(-1, { errorNum: 3, param: ['227001'] });
    role.pay([now.needItem as [string, string]]);
    // Written after `pay`, so that a refusal there leaves the experience as it was.
    role.set(NET_ATT.mingjie_num, exp);
    appearance.mingJieStar++;
    role.strengthen();
    return { intValue: appearance.mingJieStar };
  },

  2292: ({ intValue: kind, intValue2: count }, { role }) => {
    needSystem(role, 'so_lunhui');
    const { appearance } = role;
    const isKnown = kind === PLAIN || kind === TRIPLE;
    // A negative count has to stop here: it would pass the daily limit and lower what was used
    // today.
    if (!isKnown || !Number.isInteger(count) || count < 1) throw new Refusal(FAILED);
    if (!isAhead(role)) throw new Refusal(HIGHEST);
    if (appearance.mingJieCount + count > Number(parameter('mingJieXiuWeiExchangeCount')))
      throw new Refusal(DONE_TODAY);
    const [plain, triple] = parameter('mingJieXiuWeiExchange').split(',').map(Number);
    if (kind === TRIPLE) role.pay({ gold: count * Number(parameter('mingJieXiuWeiExchangeCost')) });
    role.set(
      NET_ATT.mingjie_num,
      role.get(NET_ATT.mingjie_num) + count * (kind === TRIPLE ? triple! : plain!),
    );
    // The limit counts exchanges and not what they bring: two triple ones add 2, like two plain
    // ones.
    appearance.mingJieCount += count;
    return { intValue: appearance.mingJieCount };
  },
} satisfies Replies;

everyMorning((role) => {
  role.appearance.mingJieCount = 0;
  role.session?.push(MsgId.S2C_2292, { intValue: role.appearance.mingJieCount });
});

strengthenBy(function* (role) {
  const star = starOf(role);
  yield [star?.magics, star?.magicsPars];
  const worn = role.items.in(lunhuiEquipIndex);
  // The weakest piece decides. With suits for 60, 80 and 100, ten pieces of which the lowest is 85
  // get the one for 80, provided the rows rise by `equiplv`. With nothing worn this is Infinity,
  // which the check for ten pieces keeps from counting.
  const least = Math.min(...worn.map(({ id }) => row('EquipsData', id)!.itemLv!));
  const suit = worn.length === 10 && rows('LunHuiSuitData').findLast(({ equiplv }) => equiplv <= least);
  if (suit) yield [suit.magic, suit.magicPars];
});

/**
 * Below level 80 nothing changes; 80 to 89 get star 2, and 90 upwards star 7. Strength is renewed
 * once the star is set, and the refill follows it.
 */
export function prepare(role: Role, level: number): void {
  if (level < 80) return;
  role.appearance.mingJieStar = level < 90 ? 2 : 7;
  role.set(NET_ATT.mingjie_num, 2400);
  role.give('244007', 60);
  for (const id of ['Y201', 'Y204', 'L109']) role.give(id);
  role.strengthen();
  role.refill();
}
