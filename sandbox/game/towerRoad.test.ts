/** A whole client climbs both towers. What is paid for in a hurry or over a broken line is paid once and not lost. */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { sceneRoot } from '#engine';
import { PointRow } from '#src/bosses/towers/BaoShiTaShaiZiDlg';
import { TianguanTrack } from '#src/bosses/towers/TianguanTrack';
import { NET_ATT } from '#src/data/attr/NetAtt';
import { GlobalData } from '#src/data/player/GlobalData';
import { click } from '#src/engine/headless';
import { EventRow, HuodongView } from '#src/guide/HuodongView';
import { MsgId } from '#src/net/proto/MsgId';
import { LayerManager } from '#src/ui/LayerManager';
import { List } from '#src/ui/List';
import { enter, me, PlayerControl } from '../../tests/client';
import { find, handFor, textOf, windowOf } from '../../tests/hand';
import { comeBackAlone, quiet } from '../../tests/rough';
import type { Session } from '../game';
import { type Sandbox, startSandbox } from '../server';
import { gemFloorOf, gemMap, VAULT_FLOORS, vaultMap } from '../towers';
import type { Role } from '../world';
import { hurt } from '../world/blows';
import { Monster } from '../world/Monster';
import { travel } from './maps';

const { gemTowerLevel, gemTowerMoneyCount, attr_gold, attr_bind_gold, attr_tower_floor } = NET_ATT;
let sandbox: Sandbox;
let role: Role;
/**
 * A function is passed because `sandbox` is still undefined when this line runs; `beforeAll` sets
 * it later.
 */
const { until, press } = handFor(() => sandbox);
const track = () => find('MainTaskTrack');
const die = () => windowOf('BaoShiTaShaiZiDlg');
const wheel = () => windowOf('BaoShiTaZhuanPanDlg');
const diamonds = () => role.get(attr_gold) + role.get(attr_bind_gold);
/**
 * Server and client must agree on the map, and the client must have its own character, since one
 * side alone may be ahead in the middle of a change.
 */
const isOn = (mapId: string) => role.map.id === mapId && GlobalData.playerData.curMapId === mapId && me();

/** Calls it once, when the server has carried out the request and not answered yet. */
function beforeAnswer(id: 2187 | 2194, act: () => void): void {
  const replies = sandbox.game.replies as Required<typeof sandbox.game.replies>;
  const answer = replies[id] as (...args: unknown[]) => unknown;
  // Just the next request is caught: one call uses the mock up, and later ones reach the real
  // handler again.
  vi.spyOn(replies, id).mockImplementationOnce(((...args: unknown[]) => {
    const reply = answer(...args);
    // By now the handler has done its work on the role, so payment and gain already stand on the
    // server, whatever `act` takes from the client.
    act();
    return reply;
  }) as never);
}
const breakLine = () => role.session!.kill();

beforeAll(async () => {
  sandbox = await startSandbox({ alive: false });
  [role] = sandbox.game.account('lv80').roles as [Role];
  enter(sandbox.url, 'lv80');
  comeBackAlone();
  await until(() => me()?.logicX === role.x);
});
afterAll(() => sandbox.close());

/** On a floor of the tower of gems, with no free throw left. */
async function stand(floor: number): Promise<void> {
  // A paid throw raises this count, from 5 to 6 in the test of paid throws; at 0 a throw is free.
  role.set(gemTowerMoneyCount, 5);
  travel(role, gemMap(floor));
  await until(() => isOn(gemMap(floor)) && die());
}

test('from the main interface into the tower, up by a free throw, and out again', async () => {
  const home = role.map.id;
  await press('so_huodongdating', () => sceneRoot);
  const events = () => windowOf('MijiDlg')?.findBelow(HuodongView)[0]?.node;
  await until(() => events()?.findBelow(List)[0]?.dataList.length);
  const list = events()!.findBelow(List)[0]!;
  const tower = list.dataList.findIndex(({ row }) => row.name === '宝石塔');
  list.scrollTo(tower);
  await until(() => list.getItemByListId(tower)?.getComponent(EventRow)?.dataSource);
  click(list.getItemByListId(tower)!);
  await press('btnGo', events);
  await until(() => textOf('txtName', windowOf('BaoShiTaDlg')));
  await press('btnGo', () => windowOf('BaoShiTaDlg'));
  await until(() => isOn(gemMap(1)) && !windowOf('BaoShiTaDlg'));
  const before = diamonds();
  await press('btnThrow', die);
  // Floor 1 must be left first, as the second condition alone could hold before the throw has
  // moved anybody.
  await until(() => gemFloorOf(role.map.id) > 1 && isOn(gemMap(role.get(gemTowerLevel))));
  expect(diamonds()).toBe(before);
  await press('btnExit', track);
  await press('btnOk', () => windowOf('CommonPop'));
  await until(() => isOn(home) && !die());
});

test.for<[when: string, act: () => void]>([
  ['the window is closed before the answer', () => LayerManager.instance.closeDlg('BaoShiTaShaiZiDlg')],
  ['the line breaks before the answer', breakLine],
])('a paid throw counts once when %s', async ([, act]) => {
  await stand(20);
  const before = diamonds();
  beforeAnswer(2194, act);
  await press('btnThrow', die);
  await press('btnOk', () => windowOf('CommonPop'));
  // The level passes 20 once the server has counted the throw. Without this wait the next one
  // could end at once, on the old floor with its old window.
  await until(() => role.get(gemTowerLevel) > 20);
  await until(() => isOn(gemMap(role.get(gemTowerLevel))) && die());
  // One paid throw moves the count from 5 to 6 and costs 10 diamonds; a throw counted twice would
  // give 7.
  expect([role.get(gemTowerMoneyCount), before - diamonds()]).toEqual([6, 10]);
});

test('whoever closes the window on a result goes up at once', async () => {
  await stand(40);
  // This undoes what `stand` has set: the throw is free, so no question has to be answered before
  // the result.
  role.set(gemTowerMoneyCount, 0);
  await quiet(role);
  await press('btnThrow', die);
  await until(() => textOf('txtResult', die()));
  const old = die();
  await press('btnClose', die);
  // The next floor brings a window of its own. Comparing it with the old one keeps the wait from
  // ending on the window that was just closed.
  await until(() => isOn(gemMap(role.get(gemTowerLevel))) && die() && die() !== old);
  expect(role.get(gemTowerLevel)).toBeGreaterThan(40);
});

test('a chosen point leads exactly there, and is asked for before it is paid', async () => {
  await stand(30);
  const before = diamonds();
  await press('btnChoose', die);
  await until(() => find('points', die()));
  const [, , third] = find('points', die())!.findBelow(PointRow);
  click(third!.node);
  await until(() => windowOf('CommonPop'));
  // As the back key does: neither yes nor no.
  LayerManager.instance.closeDlg('CommonPop');
  // The first question must be gone, or `btnOk` could be pressed in it and not in the one that the
  // second click opens.
  await until(() => !windowOf('CommonPop'));
  click(third!.node);
  await press('btnOk', () => windowOf('CommonPop'));
  await until(() => isOn(gemMap(33)));
  // The third point leads from floor 30 to 33, and 30 diamonds are taken in all, so the question
  // that was closed cost nothing.
  expect(before - diamonds()).toBe(30);
});

type Wheel = { list: { strValue: string; intValue: number; intValue2: number }[] };
/**
 * The handler is called directly, with no request and a session that holds just the role, so the
 * answer does not depend on the client's line.
 */
const prizes = () => (sandbox.game.replies[MsgId.C2S_2186]!(null, { role } as Session) as Wheel).list;
const won = () => prizes().filter(({ intValue2 }) => intValue2);
const held = () => prizes().map(({ strValue }) => role.items.count(strValue));

test('a turn of the wheel is paid once and its prize comes, also when the answer does not', async () => {
  await stand(50);
  await until(wheel);
  const [old, before] = [wheel(), held()];
  const money = () => role.get(NET_ATT.attr_money) + role.get(NET_ATT.attr_bind_money);
  const purse = money();
  beforeAnswer(2187, breakLine);
  await press('btnStart', wheel);
  // It comes back with the line, and knows what was won.
  await until(() => wheel() !== old && wheel() && find('cost', wheel()));
  // The first turn costs 10,000. The second brings the sum to 60,000, so it costs 50,000 by
  // itself.
  expect([won().length, purse - money()]).toEqual([1, 10_000]);
  await press('btnStart', wheel);
  await until(() => won().length === 2);
  expect(purse - money()).toBe(60_000);
  const gained = held().map((count, i) => count - before[i]!);
  // With `intValue2` at 0 the prize was not won and its count must not have changed; with 1
  // exactly `intValue` pieces must have come.
  expect(gained).toEqual(prizes().map(({ intValue, intValue2 }) => intValue * intValue2));
});

test('a floor of the vault: paid, cleared, its prize taken, and on to the next one', async () => {
  // With no floor cleared the way leads to floor 1. Clearing that sets the value to 1, and `next`
  // then leads to floor 2.
  role.set(attr_tower_floor, 0);
  travel(role, '1002');
  await until(() => isOn('1002'));
  LayerManager.instance.showDlg('TianGuanDlg');
  await press('btnGo', () => windowOf('TianGuanDlg'));
  const before = diamonds();
  await press('btnGold', () => windowOf('TianGuanPopDlg'));
  await until(() => isOn(vaultMap(1)) && !windowOf('TianGuanDlg'));
  expect(before - diamonds()).toBe(20);
  await press('attack', track);
  await until(() => windowOf('TianGuanPopDlg'));
  expect(role.get(attr_tower_floor)).toBe(1);
  PlayerControl.getInstance().stopMoveAndFight();
  LayerManager.instance.closeDlg('TianGuanPopDlg');
  // The way on is open for whoever comes back, too.
  const { session } = role;
  breakLine();
  // The role may have no session for a while, or still the old one, so both cases are ruled out
  // before going on.
  await until(() => role.session && role.session !== session);
  await quiet(role);
  await press('next', track);
  await press('btnKey', () => windowOf('TianGuanPopDlg'));
  await until(() => isOn(vaultMap(2)));
});

test('after the last floor the vault opens anew, once a day, and its keeper is where one lands', async () => {
  const clearLast = async () => {
    // One below the top, so that the floor entered next is the last. It is set on each call,
    // because the first clearing leaves 0 behind.
    role.set(attr_tower_floor, VAULT_FLOORS - 1);
    await quiet(role);
    LayerManager.instance.showDlg('TianGuanPopDlg');
    await press('btnGold', () => windowOf('TianGuanPopDlg'));
    // Nobody strikes before he sees the floor's panel.
    await until(() => isOn(vaultMap(VAULT_FLOORS)) && sceneRoot.findBelow(TianguanTrack)[0]?.running);
    for (const actor of role.map.actors.values()) if (actor instanceof Monster) hurt(actor, actor.hp, role);
    await until(() => windowOf('TianGuanPopDlg'));
  };
  await clearLast();
  // The first clearing starts the count over at 0; after the second one it stays at
  // `VAULT_FLOORS`, which is how the closed vault shows.
  expect(role.get(attr_tower_floor)).toBe(0);
  await press('btnOk', () => windowOf('TianGuanPopDlg'));
  await until(() => isOn('1002') && windowOf('NpcDlg'));
  LayerManager.instance.closeDlg('NpcDlg');
  await clearLast();
  expect(role.get(attr_tower_floor)).toBe(VAULT_FLOORS);
});
