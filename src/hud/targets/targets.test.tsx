/** On the sandbox: whom the player can choose, and whom he may attack. */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { AttackModes, EnemyList } from '../../../resources/pieces/targets';
import { outfit } from '../../../sandbox/outfit';
import { type Sandbox, startSandbox } from '../../../sandbox/server';
import { Role } from '../../../sandbox/world';
import { Bot } from '../../../sandbox/world/Bot';
import { Monster } from '../../../sandbox/world/Monster';
import { enter, me, PlayerControl, see, step } from '../../../tests/client';
import { until as wait } from '../../../tests/network';
import { NET_ATT } from '../../data/attr/NetAtt';
import { ConfigManager } from '../../data/config/ConfigManager';
import { DataFileName } from '../../data/config/DataFileName';
import { PK_RELATION } from '../../data/const/combat';
import { GlobalData } from '../../data/player/GlobalData';
import { instantiate, Label, type Node, Prefab, Sprite } from '../../engine';
import { click } from '../../engine/headless';
import type { JSX } from '../../engine/jsx/jsx-runtime';
import { part, textsOn } from '../../ui/headless';
import { LayerManager } from '../../ui/LayerManager';
import { List } from '../../ui/List';
import { MapBgLayer } from '../../world/map/MapBgLayer';

let sandbox: Sandbox;
/**
 * One role serves all tests, so its place and attack mode carry over from one to the next. Its
 * name is expected later as that of the boss's owner.
 */
const role = new Role('甲', 0, 1);
const player = () => GlobalData.playerData;

/**
 * Each turn of the wait moves the sandbox by a sixtieth of a second and then the client, so both
 * sides advance while a test waits.
 */
const until = (condition: () => unknown) =>
  wait(condition, () => {
    sandbox.game.world.step(1000 / 60);
    step();
  });
/**
 * Finds an actor of the given class among those the role sees at present, or undefined when none
 * fits.
 */
const near = <T,>(kind: new (...args: any[]) => T, test: (actor: T) => boolean) =>
  [...role.seen].find((actor): actor is Extract<typeof actor, T> => actor instanceof kind && test(actor));
/**
 * Gives undefined while the panel is closed, so tests can wait for it both to open and to go.
 */
const panel = () => LayerManager.instance.getDialogByName('TargetHeadDlg')?.node;

beforeAll(async () => {
  sandbox = await startSandbox({ alive: false });
  outfit(role, 70);
  // The new maximum has to be set before the refill, so that the life is filled up to it.
  role.set(NET_ATT.net_maxhp, 1e7);
  role.refill();
  Object.assign(role.main, { x: 72, y: 44 });
  // The role must belong to the account before the client enters with it.
  sandbox.game.account('chooser').roles.push(role);
  enter(sandbox.url, 'chooser');
  // Waits until a boss and a bot are in sight, because the tests below take them without checking
  // again.
  await until(() => me() && near(Monster, ({ isBoss }) => isBoss) && near(Bot, () => true));
});
afterAll(() => sandbox.close());
// A target left by the test before would keep the panel open.
beforeEach(() => PlayerControl.getInstance().clearTarget());

test('the panel tells how the chosen monster is and whose it will be, until it dies', async () => {
  const boss = near(Monster, ({ isBoss }) => isBoss)! as Monster;
  // With `false` the boss is chosen but not fought, so the panel can be checked at full life.
  PlayerControl.getInstance().doThingClick(see(boss.id)!, false);
  await until(panel);
  // Nobody owns the drops yet, so the panel shows the text of the rule; the role's name is awaited
  // after the fight has begun.
  expect(textsOn(panel()!)).toEqual(expect.arrayContaining(['20级 镇山石傀', '100%', '累积伤害']));
  PlayerControl.getInstance().doThingClick(see(boss.id)!);
  // The last blow may still be on its way.
  const left = () => `${Math.ceil((100 * boss.hp) / boss.maxHp)}%`;
  // The life is read anew at each turn and compared with what the panel shows then, because the
  // boss goes on losing life. Both sides round up, so the texts can be equal.
  await until(() => left() !== '100%' && ['甲', left()].every((text) => textsOn(panel()!).includes(text)));

  const box = part(panel()!, 'listDrop');
  click(part(panel()!, 'btnDrop'));
  // The boss's row and the list must agree on the number of rewards, one cell for each.
  expect([box.active, part(box, 'content').children.length]).toEqual([true, boss.row.rewards!.length]);
  // This point lies outside the list and its button, so the press closes the list.
  click({ x: 900, y: 300 });
  expect(box.active).toBe(false);
  PlayerControl.getInstance().doThingClick(see(boss.id)!);
  // The next blow kills the boss, and its death has to close the panel without a click.
  boss.hp = 1;
  await until(() => !panel());
  expect(boss.isDead).toBe(true);
});

/** A part of the main interface. */
function show(content: () => JSX.Element): Node {
  // Nodes made here are not removed by themselves: the test that shows them destroys them at its
  // end.
  const node = instantiate(new Prefab('part', content));
  node.parent = LayerManager.instance.CenterLayer;
  return node;
}

test('attack modes make enemies, and the list of enemies shows them', async () => {
  const modes = show(() => <AttackModes />);
  const choose = async (mode: string) => {
    // The choice of a mode hides the node, so it is shown again before each choice. The list has a
    // selection once it is filled, and only then can a row be clicked.
    modes.active = true;
    await until(() => modes.findBelow(List)[0]!.selectedId >= 0);
    click(modes.findBelow(List)[0]!.listContent.find((row) => textsOn(row).includes(mode))!);
  };
  await choose('帮会');
  // This mode is number 0 and is checked without waiting; the next one, 4, is checked after the
  // node has hidden itself.
  expect([player().attackMode, modes.findBelow(List)[0]!.selectedData]).toEqual([0, 0]);
  await choose('全体');
  await until(() => !modes.active);
  expect(player().attackMode).toBe(4);

  const isStrong = ({ main }: Role) => main.lv > 60;
  await until(() => near(Bot, isStrong));
  const bot = near(Bot, isStrong)! as Bot;
  // In the mode for everybody the bot has to count as an enemy, which is also what puts it into
  // the list.
  expect(see(bot.id)!.getAttValue(NET_ATT.net_pk_relation)).toBe(PK_RELATION.ENEMY);
  const enemies = show(() => <EnemyList />);
  // Keeps the texts without digits, dots or percent signs: "Lv.70" and "100%" drop out and the
  // names remain.
  const names = () => textsOn(enemies.findBelow(List)[0]!.node).filter((text) => /^[^\d.%]+$/.test(text));
  // The rows show the real name of a player, so the first three characters of the bot's full name
  // are left out of the comparison.
  await until(() => names().includes(bot.main.name.slice(3)));
  step();
  // The second toggle is the monsters' tab.
  click(part(enemies, 'Toggle2'));
  expect(names()).toContain('灯笼小妖');
  click(enemies.findBelow(List)[0]!.listContent[0]!);
  // A tap on a monster both chooses it and starts the automatic fight; the first name in the list
  // must be that of the target.
  expect([player().isAutoFighting, see(player().targetId!)!.getAttValue(NET_ATT.net_name)]).toEqual([
    true,
    names()[0],
  ]);
  // He went elsewhere, and wants the same one again.
  PlayerControl.getInstance().stopMoveAndFight();
  // The row works a second time because the list drops its selection after each tap.
  click(enemies.findBelow(List)[0]!.listContent[0]!);
  expect(player().isAutoFighting).toBe(true);
  PlayerControl.getInstance().stopMoveAndFight();
  for (const node of [modes, enemies]) node.destroy();
});

test('a tap on the map walks there', async () => {
  const ground = MapBgLayer.instance!;
  // The cells may come after the picture.
  ground.isLoaded = false;
  LayerManager.instance.showDlg('MapDlg');
  const map = () => LayerManager.instance.getDialogByName('MapDlg')?.node;
  await until(() => map() && part(map()!, 'imgMap').getComponent(Sprite)!.frame);
  step();
  // The player's own sign needs the size of the ground in cells, so it stays hidden until the
  // ground is loaded.
  expect(part(map()!, 'imgPlayer').active).toBe(false);
  ground.isLoaded = true;
  await until(() => part(map()!, 'imgPlayer').active);
  const { width, height } = part(map()!, 'imgMap');
  // The middle of cell (56, 50), measured from the centre of the picture with y upwards. On 100
  // columns and a width of 1000, x is (0.565 - 0.5) * 1000 = 65; on 100 rows and a height of 1000,
  // y is (0.5 - 0.505) * 1000 = -5.
  const place = {
    x: (56.5 / ground.getCellCols() - 0.5) * width,
    y: (0.5 - 50.5 / ground.getCellRows()) * height,
  };
  click(part(map()!, 'imgMap').toWorld(place));
  await until(() => textsOn(map()!).includes('(56,50)'));
  // The text on the map shows the client's aim; this waits until the role has arrived in the
  // sandbox too.
  await until(() => role.x === 56 && role.y === 50);

  // A name means whom it belongs to, though it stands above his sign.
  const goes = vi.spyOn(PlayerControl, 'startAutoMoveToMap');
  // Takes the first character of this map whose name is drawn on it, and expects a click on the
  // name to lead to his cell.
  const { initX, initY, mapDisplay } = ConfigManager.getAllData(DataFileName.Npc)!.find(
    ({ mapId, showNameOnMap }) => mapId === player().curMapId && showNameOnMap === 1,
  )!;
  const name = part(map()!, 'imgMap')
    .findBelow(Label)
    .find(({ string }) => string === mapDisplay)!;
  click(name.node);
  // The second and third arguments are the cell to walk to.
  expect(goes.mock.calls[0]?.slice(1, 3)).toEqual([initX, initY]);
});
