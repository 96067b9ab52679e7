/** The primordial spirit, level by level, and the ranks of nobility. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import { openDay } from '../clock';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { row, rows } from '../tables';
import type { Role } from '../world';
import { needToBe } from '../world/needs';
import { strengthenBy } from '../world/strength';
import { needSystem } from './systems';
import { climb } from './worth';

/** Rows of `ErrorData`. */
const [FAILED, NOT_NEXT, TOO_EARLY] = [1, 1614, 1615];

// Adds what the current levels of spirit and nobility give, as pairs of attribute names and their
// values. It reads `main` afresh, so `strengthen` has to run after a level has changed.
strengthenBy(({ main }) => {
  const piece = row('EquipsData', row('YuanShenData', String(main.yuanshenlv))?.equip ?? '');
  const given = [
    'otherAttr_0',
    'mainAttr_0',
    'mainAttr_1',
    'mainAttr_2',
    'mainAttr_3',
    'mainAttr_4',
    'mainAttr_5',
    'mainAttr_6',
  ] as const;
  const rank = row('FengHaoData', String(main.fenghaolv));
  // Keeps the columns that the piece fills. Names and values are both drawn from this list, which
  // keeps them in the same order.
  const spirit = given.filter((column) => piece?.[column]);
  return [
    [spirit.map((column) => piece![column]!), spirit.map((column) => piece![`${column}Pars`]!.join())],
    [rank?.magicAttr, rank?.magicAttrPars],
  ];
});

type Spirit = ReturnType<typeof rows<'YuanShenData'>>[number];
/**
 * Leaves out empty cost columns. The payment in 1502 and the list given to `climb` share it, so
 * both see the same price.
 */
const costOf = ({ singleItem1, singleItem2 }: Spirit) =>
  [singleItem1, singleItem2].flatMap((cost) => (cost ? [cost as string[]] : []));
climb(rows('YuanShenData').map(costOf), ({ main }) => main.yuanshenlv);
climb(
  rows('FengHaoData').map(({ itemIds }) => (itemIds ?? []).map((id) => [id])),
  ({ main }) => main.fenghaolv,
);

export default {
  1502: ({ intValue: level }, { role }) => {
    needSystem(role, 'so_yuanshen');
    // The price stands in the row of the level aimed at: from 3 to 4 it is row 4. Nobility below
    // differs and pays by the row of the rank already held.
    const next = row('YuanShenData', String(level));
    if (!next) throw new Refusal(FAILED);
    // Just one step at a time. A request that arrives twice is refused the second time, before
    // anything is paid.
    if (level !== role.main.yuanshenlv + 1) throw new Refusal(NOT_NEXT);
    needToBe(role, { needZSLv: next.needZsLevel });
    if (openDay(role) < (next.openDays ?? 0)) throw new Refusal(TOO_EARLY);
    role.pay(costOf(next));
    // The answer tells of it.
    role.main.yuanshenlv = level;
    role.strengthen();
    return { intValue: level };
  },

  1501: (_, { role }) => {
    needSystem(role, 'so_fenghao');
    const rank = role.main.fenghaolv;
    const { needLv, needMoney, itemIds, itemCounts } = row('FengHaoData', String(rank))!;
    // A rank whose row names no items has nothing above it that could be bought.
    if (!itemIds) throw new Refusal(FAILED);
    needToBe(role, { needLv });
    role.pay(
      { money: needMoney! },
      itemIds.map((id, i) => [id, itemCounts![i]!]),
    );
    role.set(NET_ATT.net_fenghao_lv, rank + 1);
    role.strengthen();
    return { intValue: rank + 1 };
  },
} satisfies Replies;

export function prepare(role: Role, level: number): void {
  if (level < 70) return;
  // A character of level 85 gets 3 and 1, one of level 120 gets 13 and 5; below 70 nothing is
  // touched.
  Object.assign(role.main, level < 100 ? { yuanshenlv: 3, fenghaolv: 1 } : { yuanshenlv: 13, fenghaolv: 5 });
  const goods = { 251621: 90, 251622: 6, 251623: 60, 251624: 4 };
  for (const [id, count] of Object.entries(goods)) role.give(id, count);
  role.strengthen();
}
