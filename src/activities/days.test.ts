/** On the sandbox: forty days of one who pays, some nights of which he is away. */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { skipToTomorrow } from '../../sandbox/clock';
import { claim, rewardsOf } from '../../sandbox/game/dues';
import { lookAtTheClock, openFor } from '../../sandbox/game/events';
import { buy } from '../../sandbox/game/headless';
import { type Sandbox, startSandbox } from '../../sandbox/server';
import { rows } from '../../sandbox/tables';
import type { Role } from '../../sandbox/world';
import { did } from '../../sandbox/world/deeds';
import { enter, me, step } from '../../tests/client';
import { until } from '../../tests/network';
import { comeBackAlone, quiet } from '../../tests/rough';
import { ActiveManager } from './ActiveManager';

let sandbox: Sandbox;
let role: Role;
beforeAll(async () => {
  sandbox = await startSandbox({ alive: false });
  enter(sandbox.url, 'lv50');
  await until(me, step);
  role = sandbox.game.account('lv50').roles[0]!;
  role.main.packExpand = 5000;
  // Lets the player connect again without help after the session is killed; the loop below waits
  // for that.
  comeBackAlone();
});
afterAll(() => sandbox.close());

const WINDOWS = ['huodong01', 'touzi01', 'hefuhd', 'yy_xcsl'];
type Standing = Record<string, readonly number[]>;

/** Every tab with the status of each of its rewards, for the server and for the player. */
function standings(): [server: Standing, player: Standing] {
  const open = openFor(role);
  // The server's tabs come from the tables and what is open, the player's from his own manager. A
  // tab that one side lacks therefore shows as a difference too.
  const tabs = [...rows('OpenSvrActiveData'), ...rows('OperaActiveData')]
    .filter(({ id, hdId }) => WINDOWS.includes(hdId) && open.has(id))
    .map(({ id }) => id);
  const { instance } = ActiveManager;
  const listed = WINDOWS.flatMap((hdId) => instance.getTabs(hdId)).map(({ id }) => id);
  // Both sides go through `rewardsOf` in the same order, so equal positions mean the same reward.
  // Sorting gives the keys the fixed order that the last check expects.
  const of = (ids: string[], status: (id: string, reward: string, now: number) => number): Standing =>
    Object.fromEntries(
      ids.sort().map((id) => [id, rewardsOf(role, id).map((one) => status(id, one.id, one.status))]),
    );
  return [
    of(tabs, (_id, _reward, status) => status),
    of(listed, (id, reward) => instance.getSubActiveStatus(id, reward)),
  ];
}

test('each morning the player sees what the server holds, wherever he was at midnight', async () => {
  buy(role, 2411, 'hstouzi');
  buy(role, 2421);
  buy(role, 2424);
  for (let day = 1; day <= 40; day++) {
    // Days 6, 12 and so on go without a purchase, so that the run of paying days has gaps.
    if (day % 6) buy(role, 2002);
    for (let i = 0; i < 50; i++) did(role, 'kill', '2001');
    // Every fifth day he claims what is open and costs nothing; in between rewards stay unclaimed
    // over midnight.
    if (day % 5 === 0)
      for (const id of openFor(role).keys())
        for (const due of rewardsOf(role, id)) if (due.status === 1 && !due.price) claim(role, id, due.id);
    if (day % 4 === 0) {
      role.session!.kill();
      // The session must be gone before the clock moves, or he would not be away at midnight.
      await until(() => !role.session, step);
    }
    skipToTomorrow();
    await until(() => role.session, step);
    lookAtTheClock();
    await quiet(role);
    // A second round, so that changes set off by the first are also told before both sides are
    // compared.
    lookAtTheClock();
    await quiet(role);
    const [server, player] = standings();
    expect(player, `after day ${day}`).toEqual(server);
  }
  // His plan waits for his level, his cards last, and whoever recharges goes on to do so.
  expect(Object.keys(standings()[1])).toEqual(['hstouzi', 'kf_fuka', 'mrcz']);
});
