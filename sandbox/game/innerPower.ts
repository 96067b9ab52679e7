/** Inner power: opened for money, raised for pills. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { row, rows } from '../tables';
import type { Role } from '../world';
import { strengthenBy } from '../world/strength';
import { needSystem } from './systems';
import { climb } from './worth';

/** A row of `ErrorData`. */
const FAILED = 1;
/** What has happened, for the page. */
const [OPENED, RISEN] = [1, 2];

/** What it takes off another player's blow, by its layer: such a share, and so much at most. */
const SHARES = [0.1, 0.12, 0.14, 0.16, 0.2];
const MOST = 300;
/** What comes back every second, by its star. */
const BREATH = 10;

strengthenBy(({ tasks: { neiGongStar: star } }) => {
  const now = row('NeiGongData', String(star));
  const layer = Math.ceil(star / 10);
  const absorbs = [SHARES[layer - 1] ?? 0, MOST * layer, BREATH * star].map(String);
  return [
    [now?.magics, now?.magicsPars],
    [['mpJianShangLimitValue', 'mpJianShangRateValue', 'mpRecoveryValue'], absorbs],
  ];
});

climb(
  rows('NeiGongData').map(({ needItem }) => needItem),
  (role) => role.get(NET_ATT.neiGongLv),
);

function riseTo(role: Role, star: number): void {
  role.set(NET_ATT.neiGongLv, star);
  role.strengthen();
}

export default {
  2325: (_, { role }) => {
    needSystem(role, 'so_neigong');
    const star = role.get(NET_ATT.neiGongLv);
    if (!row('NeiGongData', String(star + 1))) throw new Refusal(FAILED);
    const things = star ? row('NeiGongData', String(star))!.needItem! : [];
    role.pay(things, { money: star ? 0 : Number(row('GlobalParsData', 'neigongjihuoMoney')!.value) });
    for (const [id] of things) role.growBy(id!);
    riseTo(role, star + 1);
    return { intValue: star ? RISEN : OPENED };
  },
} satisfies Replies;

export function prepare(role: Role, level: number): void {
  if (level < 80) return;
  riseTo(role, 18);
  role.refill();
  role.give('251409', 40);
  role.give('251410', 3);
}
