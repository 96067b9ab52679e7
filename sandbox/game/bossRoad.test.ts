/** A whole client finds a boss in the lists, goes there, fights and leaves, pressing what a player would press. */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { GlobalData } from '#src/data/player/GlobalData';
import { LayerManager } from '#src/ui/LayerManager';
import { enter, me, PlayerControl } from '../../tests/client';
import { find, handFor, textOf, windowOf } from '../../tests/hand';
import { type Sandbox, startSandbox } from '../server';
import type { Role } from '../world';

let sandbox: Sandbox;
let role: Role;
const { until, press } = handFor(() => sandbox);

beforeAll(async () => {
  sandbox = await startSandbox({ alive: false });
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
  await until(() => role.map.id === '6101' && GlobalData.playerData.curMapId === '6101' && me());
  LayerManager.instance.closeDlg('JzBossDlg');

  const track = () => find('MainTaskTrack');
  await press('btnAttack', track);
  const { boss } = role.map.lairs[0]!;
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
