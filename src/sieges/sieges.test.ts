/*
 * Tests the sieges on two levels. The first test plays against a sandbox server and moves the
 * server's world and the client forward together. The others need no server: they emit replies
 * through `EventCenter` or call `Territories` directly, then read the texts on the nodes. Module
 * state and mocks outlive a single test, so the tests reset what they depend on.
 */
import { describe, expect, test, vi } from 'vitest';
import { hold } from '../../sandbox/game/battles';
import { startSandbox } from '../../sandbox/server';
import { Soldier } from '../../sandbox/world/Soldier';
import { enter, me, step } from '../../tests/client';
import { until } from '../../tests/network';
import { sampleTables } from '../../tests/tables';
import { NET_ATT } from '../data/attr/NetAtt';
import { GlobalData } from '../data/player/GlobalData';
import { LanguageConst } from '../data/text/LanguageConst';
import { Label, Node } from '../engine';
import { click, settle } from '../engine/headless';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { rooms } from '../kit/rooms';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { MapManager } from '../play/MapManager';
import { BaseView } from '../ui/BaseView';
import { open, part, startWindows, textsOn } from '../ui/headless';
import { LayerManager } from '../ui/LayerManager';
import { PopManager } from '../ui/pop/PopManager';
import { MapBgLayer } from '../world/map/MapBgLayer';
import { enterEvent, GREAT_EVENTS } from './greatEvents';
import { Territories } from './Territories';

/**
 * The cell by which the first test tells whether the way out of the camp is blocked.
 */
const GATE = [30, 55] as const;
// By our clock nothing is open then.
vi.useFakeTimers({ toFake: ['Date'], now: new Date().setHours(12, 0, 30), shouldAdvanceTime: true });

test('from the hall into the besieged city, through the gate when it opens, and home again', async () => {
  const sandbox = await startSandbox({ alive: false });
  enter(sandbox.url, 'sample');
  await until(me, step);
  const { world, accounts } = sandbox.game;
  const [role] = accounts.get('sample')!.roles;
  // Plays so many seconds in steps of 100 ms, the same for server and client: `pass(2)` makes 20
  // rounds.
  const pass = async (seconds: number) => {
    for (let i = 0; i < seconds * 10; i++) {
      world.step(100);
      step(0.1);
      // Once per played second the real network may catch up; otherwise the worlds would run ahead
      // of their messages.
      if (i % 10 === 0) await until(() => !NetClient.getInstance().pending);
    }
  };
  const map = () => GlobalData.playerData.curMapId;
  const isClosed = () => MapBgLayer.instance!.getLogicBlock(...GATE);
  const seen = () => textsOn(LayerManager.instance.BottomLayer).join(' ');

  const hall = await open('BayedatingDlg', { tab: '1' });
  const go = part(hall.node, 'btnGo');
  // The button must be hidden first, or its appearance after `hold` would prove nothing.
  expect(go.active).toBe(false);
  // Four minutes, which the waits below have to use up.
  hold(world, 'hd006', 240_000);
  await until(() => go.active, step);
  click(go);
  // 无 stands in the tracker as long as no guild holds the city.
  await until(() => map() === '6022' && seen().includes('内城归属 无'), step);
  expect(isClosed()).toBe(true);
  // The gate has to be shut before these 62 seconds and open after them.
  await pass(62);
  await until(() => !isClosed(), step);

  for (const actor of role!.map.actors.values()) if (actor instanceof Soldier) role!.map.remove(actor);
  // Set directly on the server's role, so the test does not depend on the walk there.
  Object.assign(role!, { x: 30, y: 24 });
  await pass(2);
  await until(() => seen().includes('内城归属 同心盟'), step);
  // 62 + 2 + 190 make 254 seconds, more than the 240 of the siege, so it is over and the player is
  // sent home.
  await pass(190);
  await until(() => map() === '1001' && !seen().includes('内城归属'), step);
  expect(textsOn(me()!.mHead!.node).join()).toContain('（青岳）');

  // Read anew each time and with `?.`, since the actor or its head may be missing between two
  // maps.
  const marks = () => me()?.mHead?.node.getChild('titleKillNode')?.active;
  hold(world, 'hd020', 240_000);
  // `enterEvent` asks the same question by default and would only show an error if called too
  // early.
  await until(() => rooms.activities.activeIsOpen('hd020'), step);
  enterEvent(GREAT_EVENTS.tower);
  await until(() => map() === '6071' && marks(), step);
  MapManager.getInstance().leaveMap(map());
  // Compared with `false` on purpose: a head that is not there yet gives `undefined` and must not
  // pass.
  await until(() => map() === '1001' && marks() === false, step);
  await sandbox.close();
});

describe('what trackers make of the news', () => {
  // Emits a reply as if it had come from the server.
  const tell = (id: number, news: object) => EventCenter.instance.emit(id, 0, news as never, null);
  // A message that leaves everything out: no time is running and no guild is named.
  const nothing = { time: 0, canUseTime: 0, joinTime: 0, map2CloseTime: 0, bangPaiName: '' };
  // Puts the named tracker into a new holder on the bottom layer and returns once it has settled.
  const follow = async (name: string) => {
    startWindows();
    const holder = new Node('holder');
    holder.parent = LayerManager.instance.BottomLayer;
    holder.addComponent(BaseView).showSubView(name, holder);
    await settle();
    return holder;
  };
  const read = (node: Node, name: string) => part(node, name).getComponent(Label)!.string;

  // The two sieges differ only in the last column: after a message without a guild the city keeps
  // its holder, while the league goes back to 无.
  test.each([
    ['GongshaTrack', MsgId.S2C_890, '凌霄阁'],
    ['KuaFuGongShaTrack', MsgId.S2C_1563, '无'],
  ])('%s: what a message leaves out goes on', async (name, message, holder) => {
    const node = await follow(name);
    tell(message, nothing);
    expect(read(node, 'timer_closetime')).toBe('已关闭');
    tell(message, { ...nothing, time: 90_000, map2CloseTime: 60_000, joinTime: 5000, bangPaiName: '凌霄阁' });
    step(10);
    // The empty message comes while the clocks run and must not reset them.
    tell(message, nothing);
    const texts = ['timer', 'timer_closetime', 'timer_staytime', 'txtGuild'].map((part) => read(node, part));
    // After ten seconds 90 s have become 80 and 60 s have become 50, while the stay counts upwards
    // from 5 s to 15.
    expect(texts).toEqual(['00:01:20', '00:00:50', '00分15秒', holder]);
  });

  test('guilds are reminded once that they have not signed up, and once that they have no league', async () => {
    await follow('KuaFuYuanZhengTrack');
    vi.spyOn(rooms.activities, 'activeIsOpen').mockReturnValue(true);
    const asked = vi.spyOn(PopManager, 'showPop').mockReturnValue();
    // Five messages, but only two questions: repeating a state asks nothing more, and the final 2
    // asks nothing at all.
    for (const intValue of [0, 0, 1, 1, 2]) tell(MsgId.S2C_1562, { intValue });
    const { txt_sbk_pop1, txt_sbk_pop2 } = LanguageConst;
    expect(asked.mock.calls.map(([text]) => text)).toEqual([txt_sbk_pop1, txt_sbk_pop2]);
    // Otherwise every activity would count as open in the tests that follow.
    vi.restoreAllMocks();
  });

  test('the war for flags: the next target, or that all are reached', async () => {
    const node = await follow('DuoqizhanTrack');
    const seen = () => textsOn(part(node, 'figures')).join(' ');
    // Given in rising order, so that the expected text also proves the sorting by points.
    const guilds = [
      { strValue: '甲', intValue: 10 },
      { strValue: '乙', intValue: 30 },
    ];
    tell(MsgId.S2C_2131, { time: 0, canUseTime: 0, gear: 100, jifen: 80, dataMsg: guilds });
    expect(seen()).toBe('1 乙 30 2 甲 10 我的积分达标:80/100');
    expect(part(node, 'btnReward').active).toBe(true);
    // A `gear` of 0 means that no target is left, whatever the points are.
    tell(MsgId.S2C_2131, { time: 0, canUseTime: 0, gear: 0, jifen: 80, dataMsg: [] });
    expect(seen()).toBe('还没有人上榜 您的个人达标奖励已领完');
    expect(part(node, 'btnReward').active).toBe(false);
  });
});

test('donors of the last period leave their places when a new one begins', async () => {
  startWindows();
  const { node } = await open('QingyuemenjuanxianDlg');
  const tell = (ranks: readonly object[]) => {
    const reply = { ranks, gold: 0, currGold: 0, total: 0, rank: 0 };
    EventCenter.instance.emit(MsgId.S2C_2231, 0, reply as never, null);
    return textsOn(part(node, 'list')).join(' ');
  };
  expect(tell([{ rank: 1, name: '甲', gold: 900 }])).toContain('甲');
  // The new day has to clear the old ranks, so that the empty reply after it does not bring 甲
  // back.
  EventCenter.instance.emit(EventType.DAY_UPDATE);
  await settle();
  expect(tell([])).not.toContain('甲');
});

test('the world map knows who holds an altar, and hides those that are not there yet', () => {
  sampleTables();
  GlobalData.startLogin();
  GlobalData.setPlayerValue(NET_ATT.net_guild_name, '同心盟');
  const altar = (strValue: string, strValue3: string) => ({ strValue, strValue2: '', strValue3 });
  // `midst` is the open flag of area 1, the one that `getBiqiShow` looks for.
  const learn = (midst: number) =>
    Territories.learn({
      time: 0,
      honorNum: 0,
      dataMsg: [{ intValue: 1, intValue2: midst, strValue: '', strValue2: '' }],
      jitanMsg: [altar('6081101', ''), altar('6081201', '同心盟'), altar('6081202', '凌霄阁')],
    });
  // `Territories` keeps its state in the module, so anything learnt earlier has to go first.
  Territories.forget();
  const ids = ['6081101', '6081201', '6081202', '6081203'];
  // Joins owner, colour and visibility in the order in which `getJitanOwner` lists them; another
  // order there breaks the texts below.
  const owners = () => ids.map((id) => Object.values(Territories.getJitanOwner(id)).join());
  // With nothing learnt, an altar is shown in red without an owner.
  expect([Territories.getBiqiShow(), owners()[0]]).toEqual([true, ',#FF0000,true']);
  learn(0);
  expect(Territories.getBiqiShow()).toBe(false);
  // An empty name makes the first altar white, and it is hidden because its area is closed. The
  // last one was not in the message at all, so it stays red and visible.
  expect(owners()).toEqual([',#FFF5E4,false', '同心盟,#005AFF,true', '凌霄阁,#FF0000,true', ',#FF0000,true']);
  learn(1);
  expect(owners()[0]).toBe(',#FFF5E4,true');
});
