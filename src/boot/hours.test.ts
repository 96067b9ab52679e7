/** What a player does for hours costs no more than doing it once, for client and sandbox. */
import { expect, test, vi } from 'vitest';
import { hold } from '../../sandbox/game/battles';
import { answer } from '../../sandbox/game/headless';
import { travel } from '../../sandbox/game/maps';
import { startSandbox } from '../../sandbox/server';
import type { Role } from '../../sandbox/world';
import { battlefields } from '../../sandbox/world/battlefields';
import { strike } from '../../sandbox/world/blows';
import { Fighter } from '../../sandbox/world/Fighter';
import { enter, me, PlayerControl } from '../../tests/client';
import { growing } from '../../tests/growth';
import { joinLines, tick, unseen } from '../../tests/lockstep';
import { comeBackAlone } from '../../tests/rough';
import { ItemIndex } from '../data/const/items';
import { errors, loadScene } from '../engine';
import { heard } from '../engine/headless';
import { forgetFamily } from '../engine/text/style';
import { MsgId } from '../net/proto/MsgId';
import { LayerManager } from '../ui/LayerManager';
import { windowRows } from '../ui/windows';

const ACCOUNT = 'sample';
const { packge } = ItemIndex;
/** These stand in windows, or beside what they tell of. */
const PANEL = /(View|ViewUI|Tips|Track)$/;
/** So many lines are more than any list of them keeps. */
const LINES = 300;
const CHANNELS = 8;

test('windows, maps, fights, events, talk, lost lines and logins leave nothing behind', async () => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2027, 0, 4, 12, 0) });
  const { game, url, close } = await startSandbox({ alive: false });
  enter(url, ACCOUNT, unseen);
  joinLines(game);
  // Some windows have nothing to show without what they are opened with.
  Object.assign(errors, { throwing: false, log: () => {} });
  const pass = async (seconds: number) => {
    for (const end = game.world.now + seconds * 1000; game.world.now < end; ) {
      vi.setSystemTime(Date.now() + 50);
      await tick(game);
    }
  };
  const until = async (condition: () => unknown) => {
    for (let waits = 0; !condition(); waits++) {
      if (waits > 600) throw new Error(`waited in vain for ${condition}`);
      await pass(0.1);
    }
  };
  await until(me);
  const [role] = game.accounts.get(ACCOUNT)!.roles as [Role];
  const own = new Set(role.items.in(packge));

  const open = async () => {
    for (const name of windowRows.keys()) {
      const { dlgList } = LayerManager.instance;
      if (PANEL.test(name) || dlgList.has(name)) continue;
      const before = new Set(dlgList.keys());
      LayerManager.instance.showDlg(name);
      await pass(0.1);
      for (const one of [...dlgList.keys()]) if (!before.has(one)) LayerManager.instance.closeDlg(one);
    }
  };
  const listen = async () => {
    const { id: senderId, name: senderName } = role.main;
    for (let i = 0; i < LINES * CHANNELS; i++) {
      const line = { type: i % CHANNELS, msg: '新人求带/18', senderId: `${senderId}0`, senderName };
      role.session!.push(MsgId.S2C_102, line);
      if (i % 100 === 0) await pass(0.05);
    }
  };
  const fight = async (mapId: string) => {
    travel(role, mapId);
    await pass(11);
    PlayerControl.getInstance().startAutoFight();
    await pass(12);
    // Whoever is near strikes him, too.
    for (const one of role.seen) if (one instanceof Fighter && !role.isDead) strike(one, role, 0.1);
    comeBackAlone();
    role.session!.kill();
    await until(() => role.session);
    await pass(10);
    if (role.isDead) role.revive();
  };
  /** What he has won goes, and he is away for a quarter of an hour. */
  const leave = async () => {
    answer(role, MsgId.C2S_401);
    answer(role, MsgId.C2S_402);
    for (const item of role.items.in(packge)) if (!own.has(item)) role.items.setCount(item, 0);
    loadScene('zoneServer');
    await pass(1);
    for (let seconds = 0; seconds < 900; seconds++) game.world.step(1000);
    loadScene('main');
    await until(me);
    await pass(5);
  };

  const grown = await growing(4, async () => {
    await open();
    await listen();
    for (const [event, { mapId }] of battlefields) {
      hold(game.world, event, 40_000);
      await fight(mapId);
    }
    await fight('1003');
    await leave();
    // What tests remember, and widths of texts: the clock on the screen says something new each second.
    heard.sounds.length = 0;
    forgetFamily('');
    performance.clearResourceTimings();
  });
  expect(grown).toEqual([]);
  await close();
});
