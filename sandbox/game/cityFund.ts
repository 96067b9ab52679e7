/**
 * Diamonds for the siege of the city. Half of a period's fund goes to those who win it. A period is a day: with sieges every
 * few minutes nobody would have his place for long.
 */
import { NET_ATT } from '#src/data/attr/NetAtt';
import { MsgId } from '#src/net/proto/MsgId';
import { today } from '../clock';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { row, rows } from '../tables';
import { perRole, perWorld, type Role, type World } from '../world';
import { strengthenBy } from '../world/strength';
import { everyMorning } from './events';
import { send } from './mail';
import { botsOf } from './people';

/** A row of `ErrorData`. */
const FAILED = 1;
const PLACES = 10;
/** One comes with so many diamonds. */
const [STONE, DIAMONDS] = ['243001', 100];
/** What the bots give at the beginning of each period. */
const GIFTS = [8800, 4500, 2200, 1200];

const ever = perRole(() => ({ gold: 0 }));
const gifts = (world: World) =>
  botsOf(world).flatMap((bot, i) => (GIFTS[i] ? [[bot, GIFTS[i]] as const] : []));
const begin = (world: World) => ({
  day: today(),
  fund: new Map<Role, number>(gifts(world)),
  winners: new Set<Role>(),
  /** Of the guilds that have won, without players. */
  soldiers: 0,
});
const period = perWorld(begin);
const fund = (world: World) => period(world).fund;

function ranking(world: World): (readonly [Role, number])[] {
  const least = Number(row('GlobalParsData', 'juanXianRankGold')!.value);
  return [...fund(world)].filter(([, gold]) => gold >= least).sort(([, a], [, b]) => b - a);
}
/** 0 for those who have given too little. */
const placeOf = (role: Role): number => ranking(role.map.world).findIndex(([donor]) => donor === role) + 1;

strengthenBy((role) => {
  const place = role.map ? placeOf(role) : 0;
  const steps = rows('JuanXianRankAttrData').filter(({ gold }) => gold <= ever(role).gold);
  const rank = rows('JuanXianRankData').filter(({ id }) => id === place);
  return [...steps, ...rank].map(({ magic, magicPars }) => [magic, magicPars] as const);
});

function state(role: Role) {
  const { world } = role.map;
  return {
    ranks: ranking(world)
      .slice(0, PLACES)
      .map(([{ main }, gold], i) => ({ rank: i + 1, name: main.name, gold })),
    gold: ever(role).gold,
    currGold: fund(world).get(role) ?? 0,
    total: [...fund(world).values()].reduce((sum, gold) => sum + gold, 0),
    rank: placeOf(role),
  };
}

/** A siege is won, with so many at their side. */
export function reward(world: World, players: readonly Role[], soldiers: number): void {
  const { winners } = period(world);
  for (const player of players) winners.add(player);
  period(world).soldiers = Math.max(period(world).soldiers, soldiers);
}

everyMorning(({ map: { world } }) => {
  const { day, winners, soldiers } = period(world);
  if (day === today()) return;
  const before = [...fund(world)];
  const total = before.reduce((sum, [, gold]) => sum + gold, 0);
  const part = Math.floor(total / 2 / Math.max(winners.size + soldiers, 1));
  for (const winner of winners) send(winner, 'siegeFund', [part], { gold: part });
  Object.assign(period(world), begin(world));
  for (const [donor] of before) donor.strengthen();
});

export default {
  2231: (_request, { role }) => state(role),

  2232: ({ intValue: gold }, { role }) => {
    const { world } = role.map;
    if (gold < Number(row('GlobalParsData', 'juanXianMinGold')!.value)) throw new Refusal(FAILED);
    const stones = Math.floor(gold / DIAMONDS);
    role.trade([{ freeGold: gold }], [[STONE, stones]]);
    ever(role).gold += gold;
    fund(world).set(role, (fund(world).get(role) ?? 0) + gold);
    role.set(NET_ATT.attr_qingyuemenjuanxian_count, ever(role).gold);
    // Others may have lost their places.
    for (const [donor] of ranking(world)) donor.strengthen();
    role.strengthen();
    // Their windows may be open.
    for (const [donor] of fund(world)) donor.session?.push(MsgId.S2C_2231, state(donor));
    return null;
  },
} satisfies Replies;
