/** What was earned and paid for arrives, whether one asks for it in time or not. */
import { expect, test, vi } from 'vitest';
import { NET_ATT } from '#src/data/attr/NetAtt';
import { ItemIndex } from '#src/data/const/items';
import { MsgId } from '#src/net/proto/MsgId';
import { now, skipToTomorrow } from '../clock';
import { row, rows } from '../tables';
import { Role, World } from '../world';
import { did } from '../world/deeds';
import { endOrBegin, isToken } from './activities';
import { claim } from './dues';
import { lookAtTheClock, presence } from './events';
import { answer, buy, playSilently } from './headless';

const world = new World();
/**
 * Shared by all tests in here, so roles need names of their own: a second one of the same name
 * would replace the first account.
 */
const game = { world, accounts: new Map<string, { roles: Role[] }>() };

function newcomer(name: string): Role {
  const role = new Role(name, 0, 1);
  game.accounts.set(name, { roles: [role] });
  playSilently(role, game);
  // Plenty of room, so that a full bag does not decide what arrives. The test about the wheel
  // takes it back to 0.
  role.main.packExpand = 5000;
  world.enter(role, '1001');
  return role;
}

test('the best of a contest are those at its end, whoever grows or comes back later', () => {
  const roles = ['first', 'second', 'third'].map(newcomer);
  roles.forEach((role, i) => {
    // Levels 119, 118 and 117, in the order of the names.
    role.set(NET_ATT.net_level, 119 - i);
    presence(role, true);
  });
  const [first, second, third] = roles as [Role, Role, Role];
  // The third is away when the contest ends, and the second outgrows the first only afterwards.
  // Neither may change the ranks, so the order of these steps is the point of the test.
  presence(third, false);
  endOrBegin('kf_djjj');
  lookAtTheClock();
  second.set(NET_ATT.net_level, 120);
  presence(third, true);
  // Collects the text of the rank letters only; the number after the # is the place that was
  // reached.
  const prizes = (role: Role) =>
    answer(role, MsgId.C2S_404).list.flatMap(({ id, title }: { id: string; title: string }) =>
      title === 'rank' ? answer(role, MsgId.C2S_405, { strValue: id }).msg : [],
    );
  expect([first, second, third].map(prizes)).toEqual([
    ['rank_body,1#1'],
    ['rank_body,1#2'],
    ['rank_body,1#3'],
  ]);
});

test('what was really paid brings spins of the wheel, however many yuan it was', () => {
  const role = newcomer('spinner');
  const missing = () => answer(role, MsgId.C2S_2094).needRmb;
  expect(missing()).toBe(200_000);
  buy(role, 2403);
  // The last argument is the amount: 500 here lowers what is missing by 5000.
  buy(role, 99900, '', '', 500);
  role.give('280301', 30);
  answer(role, MsgId.C2S_1844, { intValue: 2002, intValue2: 0, strValue: '', strValue2: '' });
  // The two purchases leave 194020. What the role gets by using 280301 was not paid and must not
  // lower the number.
  expect(missing()).toBe(200_000 - 980 - 5000);
});

test('bound diamonds never come back as free ones', () => {
  const role = newcomer('trader');
  role.main.hefuTime = now() - 60_000;
  role.setAll([
    [NET_ATT.attr_gold, 0],
    [NET_ATT.attr_bind_gold, 2000],
  ]);
  // The factor has to be read before the next request plays for it.
  const { strValue: times } = answer(role, MsgId.C2S_2090);
  answer(role, MsgId.C2S_2091);
  answer(role, MsgId.C2S_1117, { strValue: 'zstouzi' });
  claim(role, 'zstouzi', 'zs_day1');
  // The stake of 50 comes back times the factor, 980 is the price of the investment and 200 its
  // first reward. With a factor of 2 that is 2000 + 50 - 980 + 200 = 1270, all of it bound.
  const left = 2000 + 50 * (Number(times) - 1) - 980 + 200;
  expect([role.get(NET_ATT.attr_gold), role.get(NET_ATT.attr_bind_gold)]).toEqual([0, left]);
});

test('what the wheel has drawn comes by letter to whoever left before its end, and has no room a minute later', () => {
  const role = newcomer('leaver');
  role.main.packExpand = 0;
  presence(role, true);
  // Settles the next pick alone; later ones are left to chance again.
  vi.spyOn(world, 'pick').mockReturnValueOnce(1);
  answer(role, MsgId.C2S_2093);
  // Remembered before the prize is delivered, to be compared with the letter.
  const [{ strValue: id, intValue: count }] = answer(role, MsgId.C2S_2094).list;
  // Fills each slot that is still free, so the prize finds no room and can only come as a letter.
  role.give('E1001', role.sizeOf(ItemIndex.packge) - role.items.in(ItemIndex.packge).length);
  // Just over a minute, after which the wheel hands out what was never collected.
  world.step(61_000);
  lookAtTheClock();
  const letter = answer(role, MsgId.C2S_404).list.find(({ title }: { title: string }) => title === 'due');
  expect(answer(role, MsgId.C2S_405, { strValue: letter.id })).toMatchObject({ itemList: [{ id, count }] });
});

test('cards that were never turned over bring nothing that only the festival takes, as it has ended with them', () => {
  const roles = Array.from({ length: 12 }, (_, i) => newcomer(`guest${i}`));
  for (const role of roles) presence(role, true);
  endOrBegin('yy_xcsl_fp');
  lookAtTheClock();
  const things = roles.flatMap((role) =>
    answer(role, MsgId.C2S_404).list.flatMap(({ id, title }: { id: string; title: string }) =>
      title === 'due' ? answer(role, MsgId.C2S_405, { strValue: id }).itemList : [],
    ),
  );
  // Three things for each of the twelve guests. The count also keeps the next check from passing
  // on an empty list.
  expect(things).toHaveLength(36);
  expect(things.filter(({ id }) => isToken(id))).toEqual([]);
  // The first call ended the festival; this one begins it again, so that the tests after it find
  // it as it was.
  endOrBegin('yy_xcsl_fp');
});

/** A day of a life, the same for all who lead it. */
function live(role: Role, day: number, pays: boolean): void {
  // Day 1 gives level 23 and day 33 level 119; from day 34 on it stays at 120.
  role.set(NET_ATT.net_level, Math.min(20 + 3 * day, 120));
  for (let i = 0; i < 40; i++) did(role, 'kill', '2001');
  did(role, 'kill', '2102');
  for (let i = 0; i < 5; i++) did(role, 'gather', '4001');
  // Goes on until no hunt of the day is left. A hunt that could not be handed in would keep the
  // count above 0 for ever, hence the error.
  for (let hunt = answer(role, MsgId.C2S_235); hunt.count > 0; hunt = answer(role, MsgId.C2S_235)) {
    answer(role, MsgId.C2S_233, { strValue: hunt.id });
    const { finishConditionPars, resIds } = row('TaskData', hunt.id)!;
    for (let i = 0; i < Number(finishConditionPars![0]); i++) did(role, 'kill', resIds![0]!);
    if (typeof answer(role, MsgId.C2S_234, { strValue: hunt.id }) === 'number')
      throw new Error(`${hunt.id} is not done`);
  }
  answer(role, MsgId.C2S_1846);
  // The tasks of the day's row are entered as finished without being played.
  for (const { id, taskId } of rows('ChaojiZhanLingData'))
    if (Number(id) === day) role.tasks.finishTasks.push(...taskId!);
  if (!pays) return;
  // Each seventh day goes without a payment, so the days of recharging have gaps.
  if (day % 7) buy(role, 2003);
  if (day === 1) {
    buy(role, 2411, 'hstouzi');
    answer(role, MsgId.C2S_1117, { strValue: 'zstouzi' });
    buy(role, 2421);
    buy(role, 2424);
    answer(role, MsgId.C2S_1847);
    buy(role, 2402, 'yy_tehui', 'qrfl_1', 2307);
  }
  // Comes after day 10, on which the test sets hefuTime for all roles.
  if (day === 12) buy(role, 2403, 'hf_zhanling', 'hf_zl_0', 2308);
}

/** What they swap for something else is another matter. */
const SWAPS = ['yy_duihuan', 'yy_xcsl_dh'];

/**
 * Takes whatever can be had at the moment. The targets are asked for row by row, reached or not,
 * since answer returns a refusal as a number and nobody looks at it.
 */
function claimAll(role: Role): void {
  for (const { id, strs } of answer(role, MsgId.S2C_1113).list)
    if (!SWAPS.includes(id)) for (const reward of strs) claim(role, id, reward);
  for (const { id } of rows('TargetRewardData')) answer(role, MsgId.C2S_871, { intValue: id });
  for (const intValue of [1, 2]) answer(role, MsgId.C2S_236, { intValue });
}

const { attr_money, attr_bind_money, attr_gold, attr_bind_gold, attr_rongyubi } = NET_ATT;
/**
 * Purse and bag as one plain object, so that a difference between two roles shows up by name.
 */
function fortune(role: Role): Record<string, number> {
  answer(role, MsgId.C2S_401);
  const purse = { attr_money, attr_bind_money, attr_gold, attr_bind_gold, attr_rongyubi };
  const items = [...new Set(role.items.in(ItemIndex.packge).map(({ id }) => id))].sort();
  return Object.fromEntries([
    ...Object.entries(purse).map(([name, id]) => [name, role.get(id)]),
    ...items.map((id) => [row('ItemData', id)?.name ?? id, role.items.count(id)]),
  ]);
}

test('after forty days who never claims has the same as who claims at once, whether they pay or not', () => {
  // Each draw yields the first entry, so luck cannot make two equal lives differ.
  vi.spyOn(world, 'pick').mockImplementation((list) => list[0]!);
  const lives = [true, false].map((pays) => ({
    pays,
    eager: newcomer(`eager${pays}`),
    idle: newcomer(`idle${pays}`),
  }));
  const all = lives.flatMap(({ eager, idle }) => [eager, idle]);
  for (const role of all) {
    role.earn({ gold: 1e5, money: 1e6 });
    presence(role, true);
  }
  for (let day = 1; day <= 40; day++) {
    // On days 5, 10 and so on up to 40 nobody is there: no deeds, no claims, and midnight passes
    // in absence. They return only after the clock has moved on.
    const isAway = day % 5 === 0;
    if (day === 10) for (const role of all) role.main.hefuTime = now() - 60_000;
    for (const { pays, eager, idle } of lives) {
      if (isAway) for (const role of [eager, idle]) presence(role, false);
      else {
        for (const role of [eager, idle]) live(role, day, pays);
        // The one difference between the two: the idle one leaves everything to the letters.
        claimAll(eager);
      }
    }
    skipToTomorrow();
    lookAtTheClock();
    if (isAway) for (const role of all) presence(role, true);
  }
  lookAtTheClock();
  // Rewards that are still open on the last day have not come by letter yet, so here the idle
  // claim as well. After that both must own the same.
  for (const role of all) claimAll(role);
  for (const { eager, idle } of lives) expect(fortune(idle)).toEqual(fortune(eager));
});
