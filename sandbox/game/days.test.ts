/** What a day allows, it allows again the next day: also to those who were asleep at midnight. */
import { beforeAll, expect, test, vi } from 'vitest';
import { NET_ATT } from '#src/data/attr/NetAtt';
import { ItemIndex } from '#src/data/const/items';
import { MsgId } from '#src/net/proto/MsgId';
import { now, skipToTomorrow } from '../clock';
import type { Session } from '../game';
import { grownTo } from '../grown';
import { row } from '../tables';
import { vaultMap } from '../towers';
import { Role, World } from '../world';
import { hurt } from '../world/blows';
import { Drop } from '../world/Drop';
import { did } from '../world/deeds';
import { Monster } from '../world/Monster';
import { lookAtTheClock, presence } from './events';
import { answer, buy } from './headless';
import { botsOf } from './people';
import { accept } from './tasks';
import { addFashion } from './wardrobe';

/**
 * One role lives through all tests here, so what a test spends, earns or leaves on the map, and
 * the days it skips, are still there for the next one.
 */
const role = new Role('甲', 0, 1);

const ask = (id: MsgId, request?: object) => answer(role, id, request);
/**
 * A refusal comes back as its number; an object or null means that the request was granted.
 */
const isRefused = (reply: unknown) => typeof reply === 'number';

beforeAll(() => {
  const world = new World();
  const game = { world, accounts: new Map([['甲', { roles: [role] }]]) };
  role.session = { role, game, send: vi.fn(), push: vi.fn() } as unknown as Session;
  world.enter(role, '1001');
  role.set(NET_ATT.net_level, 60);
  role.earn({ money: 1e7, gold: 1e6 });
  presence(role, true);
});

test("a newcomer's first day allows as much as any other", () => {
  const { attr_daily_wage, attr_fuliboss_count, xingneng_limitcount } = NET_ATT;
  // The id stands beside the count so that a failure tells which allowance is missing.
  for (const id of [attr_daily_wage, attr_fuliboss_count, xingneng_limitcount])
    expect([id, role.get(id)]).toEqual([id, expect.toSatisfy((count) => count > 0)]);
});

/**
 * Does one whole hunt: asks which one is next, accepts it, kills as many as its first parameter
 * says and hands it in. If accepting is refused, that refusal is the result and nothing is killed,
 * which is how the sixth hunt of a day shows up.
 */
function hunt(): unknown {
  const { id } = ask(MsgId.C2S_235);
  const accepted = ask(MsgId.C2S_233, { strValue: id });
  if (isRefused(accepted)) return accepted;
  const { finishConditionPars, resIds } = row('TaskData', id)!;
  for (let i = 0; i < Number(finishConditionPars![0]); i++) did(role, 'kill', resIds![0]!);
  return ask(MsgId.C2S_234, { strValue: id });
}

test.each([
  ['five hunts', 5, hunt],
  ['a gift of the city', 1, () => ask(MsgId.C2S_1841)],
  [
    'what the shop sells so often a day',
    20,
    () => ask(MsgId.C2S_319, { strValue: 'S2_251401', intValue: 1 }),
  ],
  [
    'equipment that is given away',
    10,
    () => {
      // Each try brings its own piece, so the eleventh is refused for the limit of the day and not
      // for want of equipment.
      role.give('E3001');
      const [piece] = role.items.in(ItemIndex.packge).filter(({ id }) => id === 'E3001');
      return ask(MsgId.C2S_2166, { equipList: [{ strValue: piece!.realId }], type: 1 });
    },
  ],
  [
    'boxes of the day',
    1,
    () => {
      // The deeds are done anew on each try, so the second request does not fail for lack of them
      // but because the box has been taken.
      for (let i = 0; i < 30; i++) did(role, 'kill', '2001');
      for (let i = 0; i < 5; i++) did(role, 'gather', '4001');
      return ask(MsgId.C2S_871, { intValue: 1 });
    },
  ],
])('%s', (_, times, run) => {
  // Tries once more than is allowed. For five hunts the replies have to be five times true and
  // then false.
  const all = () => Array.from({ length: times + 1 }, run).map((reply) => !isRefused(reply));
  const once = [...Array(times).fill(true), false];
  expect(all()).toEqual(once);
  // The role is away while the day changes, so the second round of tries depends on what presence
  // makes good on the return.
  presence(role, false);
  skipToTomorrow();
  presence(role, true);
  expect(all()).toEqual(once);
});

test('diamonds are exchanged so often a week', () => {
  role.give('251401', 500);
  // Eleven requests, of which ten may pass. Counting them leaves open which one is refused.
  const all = () => Array.from({ length: 11 }, () => !isRefused(ask(MsgId.C2S_1503))).filter(Boolean).length;
  expect(all()).toBe(10);
  // Seven days reach into another week, whatever weekday the test is run on.
  for (let i = 0; i < 7; i++) skipToTomorrow();
  presence(role, true);
  expect(all()).toBe(10);
});

test('clothes that are lent go back, and what is bought takes their place', () => {
  const lent = String(now() + 1000);
  for (const id of ['3002', '3004']) addFashion(role, id, lent);
  ask(MsgId.C2S_861, { usedShiZhuangId: '3002', usedHuanWuId: '' });
  // Buying 3004 replaces the lent one and returns true. Lending it once more returns false, as a
  // term must not take the place of what is owned for good.
  expect([addFashion(role, '3004'), addFashion(role, '3004', lent)]).toEqual([true, false]);
  skipToTomorrow();
  lookAtTheClock();
  // Only the bought piece is left, with -1 where a lent one has its end. The lent 3002 was being
  // worn, so the role has to be undressed as well.
  expect(role.main.shizhuangs).toMatchObject([{ strValue: '3004', strValue2: '-1' }]);
  expect(role.get(NET_ATT.net_fashion_cloth)).toBe(0);
});

test('a fight that was paid for waits until it is fought', () => {
  const fights = () => {
    ask(MsgId.C2S_2077);
    // The number of fights is pushed and not returned. The mock keeps all earlier calls, so only
    // the last push tells the present number.
    const told = vi.mocked(role.session!.push).mock.calls.filter(([id]) => id === MsgId.S2C_2078);
    return (told.at(-1)![1] as { intValue: number }).intValue;
  };
  const usual = fights();
  ask(MsgId.C2S_2079);
  expect(fights()).toBeGreaterThan(usual);
  const bought = fights();
  skipToTomorrow();
  // Bought and usual fights are not added up again overnight: the number is the same as before
  // midnight, neither less nor more.
  expect(fights()).toBe(bought);
});

test('whoever climbs the vault at midnight ends his climb first; then all prizes of the day are there', () => {
  const enter = (floor: number) => ask(MsgId.C2S_1044, { intValue: 1, strValue: vaultMap(floor) });
  const progress = () => role.get(NET_ATT.attr_tower_floor);
  // With six floors behind him the seventh is the next one he may enter.
  role.set(NET_ATT.attr_tower_floor, 6);
  expect(enter(7)).toBeNull();
  // Nobody leaves here: the day changes while the role stands in the vault, and looking at the
  // clock must not take the progress from him yet.
  skipToTomorrow();
  lookAtTheClock();
  // A blow as large as the life that is left fells each guard at once; the step afterwards lets
  // the world take note of it.
  for (const guard of role.map.actors.values()) if (guard instanceof Monster) hurt(guard, guard.hp, role);
  role.map.world.step(1000);
  // The floor won after midnight still counts, and the eighth opens. Progress is expected to fall
  // to 0, with no prize marked as taken, only after the next request.
  expect([progress(), enter(8)]).toEqual([7, null]);
  ask(MsgId.C2S_181);
  const won = ask(MsgId.C2S_1047).items.filter(({ intValue2 }: { intValue2: number }) => intValue2);
  expect([progress(), won]).toEqual([0, []]);
});

test('who was away finds the diamonds of his rank for each day', () => {
  buy(role, 2218);
  presence(role, false);
  // Three days pass in absence. At 80 diamonds a day they come as one letter of 240, beside
  // another letter with 80 for a single day.
  for (let i = 0; i < 3; i++) skipToTomorrow();
  presence(role, true);
  const letters = ask(MsgId.C2S_404).list.filter(({ title }: { title: string }) => title === 'wages');
  const bodies = letters.map(({ id }: { id: string }) => ask(MsgId.C2S_405, { strValue: id }).msg);
  expect(bodies).toEqual(['wages_body,1#240', 'wages_body,1#80']);
});

test('the hunts of the day are a task again', () => {
  accept(role, 'chumo');
  // Five hunts fill the task, and the request after them closes it, so that the next day has
  // something to take back.
  for (let i = 0; i < 5; i++) hunt();
  ask(MsgId.C2S_236, { intValue: 1 });
  expect(role.tasks.finishTasks).toContain('chumo');
  skipToTomorrow();
  presence(role, true);
  expect(role.tasks.finishTasks).not.toContain('chumo');
  // Being gone from the finished tasks is not enough: the task has to be accepted again, with its
  // count back at 0.
  const again = role.tasks.acceptTasks.find(({ id }) => id === 'chumo');
  expect(again?.list).toMatchObject([{ intValue2: 0 }]);
});

test('each morning somebody else has written, and the best of the first days hear of their prize', () => {
  const titles = () => ask(MsgId.C2S_404).list.map(({ title }: { title: string }) => title);
  const before = titles().length;
  for (let i = 0; i < 3; i++) {
    presence(role, false);
    skipToTomorrow();
    presence(role, true);
  }
  // New letters stand at the front of the list. With 4 letters before and 9 now, the first 5 are
  // those of these mornings.
  const letters = titles().slice(0, titles().length - before);
  expect(new Set(letters.filter((title: string) => title.startsWith('morning'))).size).toBe(3);
  expect(titles()).toContain('rank');
  // The contest ends once, so three more mornings must not bring its prize a second time.
  expect(titles().filter((title: string) => title === 'rank')).toHaveLength(1);
  const rivals = botsOf(role.map.world);
  expect(rivals.every(({ main, plan }) => main.lv > plan.lv)).toBe(true);
  // Rivals are measured against the life that belongs to their present level. Their names are
  // compared with an empty list, so a failure says who fell behind.
  const weak = rivals.filter(({ main, maxHp }) => maxHp < Math.floor(grownTo(main.lv).life));
  expect(weak.map(({ main }) => main.name)).toEqual([]);
});

test('at its hours the same deed brings more', () => {
  // The skipped days have put the game's clock ahead of the real one. Taking the difference off
  // again makes now() show exactly the hour that is asked for.
  const ahead = now() - Date.now();
  // Only Date is replaced, so timers run on as usual.
  vi.useFakeTimers({ toFake: ['Date'] });
  const feathers = (clock: string) => {
    vi.setSystemTime(new Date(`${clock}+08:00`).getTime() - ahead);
    did(role, 'kill', '2102');
    // Counts what lies on the map, and nothing is picked up in between, so the numbers add up:
    // none on Monday at noon, one in the evening, no further one on Tuesday, a second on the next
    // Monday.
    return [...role.map.actors.values()].filter((one) => one instanceof Drop && one.itemId === '251401')
      .length;
  };
  // Two Mondays and a Tuesday.
  const times = ['2032-03-01T12:00', '2032-03-01T20:00', '2032-03-02T20:00', '2032-03-08T20:00'];
  expect(times.map(feathers)).toEqual([0, 1, 1, 2]);
  vi.useRealTimers();
});
