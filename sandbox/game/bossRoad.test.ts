/** A whole client finds a boss in the lists, goes there, fights and leaves, pressing what a player would press. */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { Button } from '#engine';
import { GlobalData } from '#src/data/player/GlobalData';
import { click } from '#src/engine/headless';
import { EventCenter } from '#src/kit/EventCenter';
import { EventType } from '#src/kit/EventType';
import { LayerManager } from '#src/ui/LayerManager';
import { List } from '#src/ui/List';
import { enter, me, PlayerControl } from '../../tests/client';
import { find, handFor, textOf, windowOf } from '../../tests/hand';
import { type Sandbox, startSandbox } from '../server';
import type { Role } from '../world';
import { travel } from './maps';

let sandbox: Sandbox;
let role: Role;
/**
 * The sandbox is handed over as a function because it does not exist yet when this line runs;
 * `beforeAll` fills it in later.
 */
const { until, press } = handFor(() => sandbox);

beforeAll(async () => {
  sandbox = await startSandbox({ alive: false });
  // This is the server's own object, not the client's picture of it. The tests can therefore
  // compare what the server holds with what the windows show.
  [role] = sandbox.game.account('lv80').roles as [Role];
  enter(sandbox.url, 'lv80');
  await until(() => me()?.logicX === role.x);
});
afterAll(() => sandbox.close());

test('from the lists to the boss of the welfare square, and out again', async () => {
  const home = role.map.id;
  LayerManager.instance.showDlg('JzBossDlg', { tab: 2 });
  await until(() => textOf('txtOwner', windowOf('JzBossDlg')));
  await press('btnGo', () => windowOf('JzBossDlg'));
  // Server and client change maps at different moments. Waiting for both, and for the player's
  // figure, keeps the next press from meeting a half-loaded map.
  await until(() => role.map.id === '6101' && GlobalData.playerData.curMapId === '6101' && me());
  LayerManager.instance.closeDlg('JzBossDlg');

  // A function, so that each press and each wait looks the panel up anew instead of holding on to
  // a node that may have been replaced.
  const track = () => find('MainTaskTrack');
  await press('btnAttack', track);
  const { boss } = role.map.lairs[0]!;
  // An entry for this role in the harm list proves that the button led to a real blow on the
  // server, not just to a change in the panel.
  await until(() => boss.harm.some(([by]) => by === role));
  await until(() => textOf('txtPlace', track()));
  await until(() => boss.isDead);
  await until(() => textOf('txtLife', track()) === '已死亡');

  PlayerControl.getInstance().stopMoveAndFight();
  await press('btnExit', track);
  await press('btnOk', () => windowOf('CommonPop'));
  await until(() => role.map.id === home && GlobalData.playerData.curMapId === home);
  await until(() => !find('btnExit', track()));
  expect(role.isDead).toBe(false);
});

// `way` names the control that leads to the boss. `fights` marks the rows where the player must
// also start fighting by himself on arrival; the others end once he stands on a map with lairs.
test.for<[kind: string, window: string, params: object, way: string, fights?: true]>([
  ['wild', 'JzBossDlg', { tab: 0 }, 'listMap', true],
  ['rare', 'JzBossDlg', { tab: 1 }, 'listMap', true],
  ['of the trigrams', 'JzBossDlg', { tab: 3 }, 'btnGo'],
  ['of the underworld', 'JzBossDlg', { tab: 4 }, 'listMap', true],
  ['in the garden', 'HaidaoDlg', { tab: 0 }, 'gotoBtn'],
  ['holy', 'HaidaoDlg', { tab: 2 }, 'btnGo'],
  ['in the secret room', 'BaoShiTaDlg', { tab: 1 }, 'listMap'],
])('bosses that are %s are found in a list, which leads to them', async ([, name, params, way, fights]) => {
  let isThere = false;
  // The listener is set before the journey, since an event that came earlier would be missed.
  // Starting each row from 1002 lets the later check for another map prove that the list has moved
  // him.
  EventCenter.instance.once(EventType.MAP_ENTER, () => {
    isThere = true;
  });
  travel(role, '1002');
  role.refill();
  // The beasts' mountain asks for it.
  role.give('225003');
  await until(() => isThere && me()?.logicX === role.x);
  LayerManager.instance.showDlg(name, params);
  const part = () => find(way, windowOf(name));
  await until(part);
  if (way === 'listMap') {
    // The list may stand there before its rows have arrived. No list and an empty one both count
    // as not ready, so the button of the first row is looked for only afterwards.
    await until(() => part()?.findBelow(List)[0]?.dataList.length);
    click(part()!.findBelow(Button)[0]!.node);
  } else await press(way, () => windowOf(name));
  await until(() => role.map.id !== '1002' && GlobalData.playerData.curMapId === role.map.id && me());
  expect(role.map.lairs.length).toBeGreaterThan(0);
  LayerManager.instance.closeDlg(name);
  if (!fights) return;
  // Others live on the way.
  const { playerData } = GlobalData;
  await until(() => playerData.isAutoFighting && playerData.targetId);
  // Having some target is not enough: it must be the boss of one of the lairs, not a monster met
  // on the way.
  expect(role.map.lairs.map(({ boss }) => boss.id)).toContain(playerData.targetId);
  PlayerControl.getInstance().stopMoveAndFight();
});
