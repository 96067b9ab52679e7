/** A whole client is killed by a boss, again and again, and its player presses each button of the window. */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { Button, RichText } from '#engine';
import { NET_ATT } from '#src/data/attr/NetAtt';
import { ConfigManager } from '#src/data/config/ConfigManager';
import { DataFileName } from '#src/data/config/DataFileName';
import { click } from '#src/engine/headless';
import { NetClient } from '#src/net/NetClient';
import { MsgId } from '#src/net/proto/MsgId';
import { LayerManager } from '#src/ui/LayerManager';
import * as client from '../../tests/client';
import { until as wait } from '../../tests/network';
import { type Sandbox, startSandbox } from '../server';
import { row } from '../tables';
import { Role } from '../world';
import { travel } from './maps';

let sandbox: Sandbox;
const role = new Role('甲', 0, 1);
/**
 * Where the boss stands, so that the player is attacked as soon as he is there.
 */
const [[x, y]] = row('MonsterData', '2101')!.referPoints as [[number, number]];

/**
 * Moves the server and then the client on by a sixtieth of a second between two checks, so waiting
 * times in the game pass here too.
 */
const until = (condition: () => unknown) =>
  wait(condition, () => {
    sandbox.game.world.step(1000 / 60);
    client.step();
  });
const shown = () => LayerManager.instance?.getDialogByName('ReliveDlg');
const button = (name: string) =>
  shown()!
    .node.findBelow(Button)
    .find(({ node }) => node.name === name)!;

beforeAll(async () => {
  sandbox = await startSandbox({ alive: false });
  Object.assign(role.main, { x, y });
  // The first blow kills him, whatever he drinks.
  role.set(NET_ATT.net_maxhp, 50);
  // After the new maximum, so that he starts with no more than that.
  role.refill();
  sandbox.game.account('slain').roles.push(role);
  client.enter(sandbox.url, 'slain');
});
afterAll(() => sandbox.close());

test.each([
  ['btn_yuandi', '1001'],
  ['btn_fuhuo', '1001'],
  ['btn_huicheng', '1002'],
])('%s brings the player back to life', async (name, mapId) => {
  // The first case has no map yet, as the client is only entering. The others go back to the boss,
  // because a revival may have taken him elsewhere.
  if (role.map && name !== 'btn_yuandi') travel(role, '1001', { x, y });
  await until(() => shown() && client.me());
  expect(shown()!.node.findBelow(RichText)[0]!.string).toContain('镇山石傀[20级]');
  expect([role.isDead, client.me()!.isDead()]).toEqual([true, true]);
  // The window has to withstand this: its buttons are needed right below.
  LayerManager.instance.closeDlgByESC();
  const dead = [role.x, role.y];

  await until(() => button(name).interactable);
  // Only listens: the request still goes out, and the server really revives him.
  const asked = vi.spyOn(NetClient, 'ask');
  // Another way is no second one: he may be dead again by then, and would pay for it.
  for (const pressed of [name, name, 'btn_yuandi']) click(button(pressed).node);
  expect(asked.mock.calls.filter(([id]) => id === MsgId.C2S_387)).toHaveLength(1);
  asked.mockRestore();
  // The client has caught up once it shows him where the server has put him.
  await until(() => !shown() && client.me()?.logicX === role.x && client.me()?.logicY === role.y);
  expect([role.isDead, client.me()!.isDead(), role.main.mapId]).toEqual([false, false, mapId]);
  // Only the first button leaves him where he died.
  expect([role.x, role.y].join() === dead.join()).toBe(name === 'btn_yuandi');
  expect(client.me()!.isIdle).toBe(true);
});

test('where no table says how, the dead may ask for the city after a while', async () => {
  // Bound before the spy is set: otherwise the replacement would call itself for every other
  // table.
  const getData = ConfigManager.getData.bind(ConfigManager);
  vi.spyOn(ConfigManager, 'getData').mockImplementation((table, key) =>
    table === DataFileName.MapReLivesData ? null : getData(table, key),
  );
  travel(role, '1001', { x, y });
  await until(() => shown());
  // Reviving on the spot is not offered at all; the way to the city is shown but cannot be pressed
  // yet.
  expect([button('btn_yuandi').node.activeInTree, button('btn_huicheng').interactable]).toEqual([
    false,
    false,
  ]);
  await until(() => button('btn_huicheng').interactable);
  // The server knows better.
  role.diedAt = 0;
  click(button('btn_huicheng').node);
  await until(() => !shown() && role.main.mapId === '1002');
});
