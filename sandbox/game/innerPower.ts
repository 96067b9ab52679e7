/** Inner power: opened for money, raised for pills. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { row } from '../tables';
import type { Role } from '../world';
import { strengthenBy } from '../world/strength';

/** A row of `ErrorData`. */
const FAILED = 1;
/** What has happened, for the page. */
const [OPENED, RISEN] = [1, 2];

strengthenBy(({ tasks }) => {
  const star = row('NeiGongData', String(tasks.neiGongStar));
  return [[star?.magics, star?.magicsPars]];
});

function riseTo(role: Role, star: number): void {
  role.set(NET_ATT.neiGongLv, star);
  role.strengthen();
}

export default {
  2325: (_, { role }) => {
    const star = role.get(NET_ATT.neiGongLv);
    if (!row('NeiGongData', String(star + 1))) throw new Refusal(FAILED);
    if (star) role.pay(row('NeiGongData', String(star))!.needItem!);
    else role.pay({ money: Number(row('GlobalParsData', 'neigongjihuoMoney')!.value) });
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
