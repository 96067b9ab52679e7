/** On the sandbox: a leader takes in a guild that asks, and then leads his own into another one. */
import { expect, test } from 'vitest';
import { startSandbox } from '../../sandbox/server';
import { guildOf } from '../../sandbox/world/Guild';
import { enter, me, step } from '../../tests/client';
import { until } from '../../tests/network';
import { NET_ATT } from '../data/attr/NetAtt';
import { GlobalData } from '../data/player/GlobalData';
import { click } from '../engine/headless';
import { open, part, textsOn } from '../ui/headless';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { RedPointId } from '../ui/reddots/RedPointId';
import { RedPointManager } from '../ui/reddots/RedPointManager';
import { HostGuildRow } from './GuildHeBingListUI';
import { GuildManager, Post } from './GuildManager';

test('guilds become one, and everybody has the post that was promised', async () => {
  const sandbox = await startSandbox({ alive: false });
  enter(sandbox.url, 'sample');
  await until(me, step);
  const { world, accounts } = sandbox.game;
  const mine = accounts.get('sample')!.roles[0]!;
  const seen = () => textsOn(LayerManager.instance.CenterLayer);
  // Moves the sandbox world on by 100 and then the client by one step. The last wait needs both;
  // the waits before it step the client alone.
  const tick = () => {
    world.step(100);
    step();
  };
  /** A second click too soon after the last answer would not count. */
  const confirm = async () => {
    step(0.5);
    const { instance } = LayerManager;
    // The pop-up must be open and also be found by name, because the click below takes its node
    // without a null check.
    await until(() => instance.isOpened('CommonPop') && instance.getDialogByName('CommonPop'), step);
    click(part(LayerManager.instance.getDialogByName('CommonPop')!.node, 'btnOk'));
  };

  // Two requests wait before anything is clicked. The later waits count down from here: 1 after
  // the agreement, 0 after the refusal.
  await until(() => GlobalData.playerData.family_hebing_apply.length === 2, step);
  expect(RedPointManager.getInstance().isLit(RedPointId.bangHui_shenHe)).toBe(true);
  const requests = await open('GuildHeBingShenQingListUI');
  expect(seen()).toEqual(expect.arrayContaining(['落霞会', '听雨轩']));
  // Looked up anew at each call, since the first place in the list belongs to another request once
  // one has been answered.
  const first = () => part(requests.node, 'list_view').getComponent(List)!.getItemByListId(0)!;
  // Taken before the merger, so that slicing from it leaves the newcomers alone: with 3 members
  // before and 5 after, places 3 and 4 are checked.
  const before = guildOf(mine)!.members.length;
  click(part(first(), 'btnAgree'));
  await confirm();
  await until(() => GlobalData.playerData.family_hebing_apply.length === 1, step);
  expect(
    guildOf(mine)!
      .members.slice(before)
      .map(({ main }) => main.rank),
  ).toEqual([Post.member, Post.member]);
  // Unlike the agreement, a refusal is waited for without confirming a pop-up.
  click(part(first(), 'btnRefuse'));
  await until(() => GlobalData.playerData.family_hebing_apply.length === 0, step);

  const hosts = await open('GuildHeBingListUI');
  await until(() => seen().includes('凌霄阁'), step);
  // This guild must not be offered. That is checked after 凌霄阁 has appeared, because a list still
  // empty would pass as well.
  expect(textsOn(hosts.node)).not.toContain('同心盟');
  GuildManager.sendMsgGetGuildInfo();
  const [row] = part(hosts.node, 'list_view')
    .findBelow(HostGuildRow)
    .filter(({ dataSource }) => dataSource?.id === '凌霄阁');
  click(part(row!.node, 'btnAgree'));
  await confirm();
  const title = () => GlobalData.playerData.getNetNumber(NET_ATT.net_guild_title);
  // The id and the name in the guild info are both awaited, so that the checks below do not run on
  // a half-changed guild.
  await until(
    () => GuildManager.guildId === '凌霄阁' && GuildManager.getGuildInfo().bangPaiName === '凌霄阁',
    tick,
  );
  // The former leader is now a plain member. His post is read from the net attribute and from the
  // manager, and the two must agree.
  expect([title(), GuildManager.rank]).toEqual([Post.member, Post.member]);
  // What the old guild could do is over.
  expect(LayerManager.instance.isOpened('GuildHeBingListUI')).toBe(false);
  await sandbox.close();
});
