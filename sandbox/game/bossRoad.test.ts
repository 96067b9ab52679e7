/** A whole client finds a boss in the lists, goes there, fights and leaves, pressing what a player would press. */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { Label, type Node, sceneRoot } from '#engine';
import { GlobalData } from '#src/data/player/GlobalData';
import { click } from '#src/engine/headless';
import { LayerManager } from '#src/ui/LayerManager';
import { enter, me, PlayerControl, step } from '../../tests/client';
import { until as wait } from '../../tests/network';
import { type Sandbox, startSandbox } from '../server';
import type { Role } from '../world';

let sandbox: Sandbox;
let role: Role;
const until = (condition: () => unknown) =>
  wait(condition, () => {
    sandbox.game.world.step(1000 / 60);
    step();
  });
const windowOf = (name: string) => LayerManager.instance.getDialogByName(name)?.node;
/** The nearest part of that name. */
function find(name: string, root: Node | null | undefined = sceneRoot): Node | null {
  for (let level = root?.children ?? []; level.length; level = level.flatMap(({ children }) => children)) {
    const hit = level.find((node) => node.name === name && node.activeInTree);
    if (hit) return hit;
  }
  return null;
}
const textOf = (name: string, root?: Node | null) => find(name, root)?.getComponent(Label)?.string;

/** As soon as it is there. */
async function press(name: string, root: () => Node | null | undefined): Promise<void> {
  await until(() => root() && find(name, root()));
  click(find(name, root())!);
}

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
