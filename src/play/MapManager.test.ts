/*
 * Plays the server to the map manager and checks what becomes of the actors. Messages go in
 * through the handlers registered under their ids, while other tests raise events or call the
 * manager directly. Results are read from three places: the attributes of the things, the events
 * gathered in `happened`, and the recorded calls of `NetClient.sendMsg`. These two records are
 * shared and grow until they are emptied, so a test that looks at a later step first reads or
 * clears what came before. World, tables, settings and manager are set up again before each test.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { tables } from '../../tests/tables';
import { NET_ATT } from '../data/attr/NetAtt';
import { type AttValue, NetData } from '../data/attr/NetData';
import { ConfigManager } from '../data/config/ConfigManager';
import { ATTACK_MODE, PK_RELATION } from '../data/const/combat';
import { GameUtils } from '../data/GameUtils';
import { GlobalConfig } from '../data/player/GlobalConfig';
import { GlobalData } from '../data/player/GlobalData';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { create, type MessageClass, type Plain } from '../net/message';
import { NetClient } from '../net/NetClient';
import { netFun } from '../net/netFun';
import { MsgId } from '../net/proto/MsgId';
import * as messages from '../net/proto/messages';
import { SetManager } from '../settings/SetManager';
import { UserConfigConst } from '../settings/UserConfigConst';
import { MsgManager } from '../ui/messages/MsgManager';
import { play, put, startWorld } from '../world/headless';
import { MainScene } from '../world/MainScene';
import { MapManager } from './MapManager';
import { PickPetManager } from './PickPetManager';
import { PlayerControl } from './PlayerControl';
import './register';
import { ThingType } from '../data/const/ThingConst';
import { MapBgLayer } from '../world/map/MapBgLayer';
import { ThingManager } from '../world/things/ThingManager';
import type { ThingPlayer } from '../world/things/ThingPlayer';

/**
 * Each table has a line of column names, a line of types and then its rows. Cells at the end of a
 * row may be left out, as for the fox. The rows are chosen to hit single rules: `rare` has a
 * profession, a quality above 3 and a text for the time left, `banner` has a second model, and map
 * 2 may be flown in but not out of.
 */
const maps = {
  MapData: `
    id     | resId  | shield   | canfly | canFlyOut | nohangup | transferId | pkmodes
    string | string | numbers; | number | number    | number   | string     | numbers;
    1      | 1      |          | 1      | 1         |          | t1         | 0;1;2;4
    2      | 2      | 1;2      | 1      | 0         | 1        | t2         | 0
    plain  | 3      | 0;2`,
  MapTransferData: `
    id     | mapId  | currX  | currY  | targetId | type
    string | string | number | number | string   | number
    a      | 1      | 5      | 5      | 2        | 0
    b      | 1      | 6      | 5      | 3        | 5
    c      | 1      | 7      | 5      |          | -1
    d      | 1      | 8      | 5      | 2        | 12`,
  NpcData: `
    id     | mapId  | initX  | initY  | dir    | resId  | name   | title  | npcShowRule | npcShowRulePar | transferId
    string | string | number | number | number | number | string | string | string      | string         | string
    smith  | 1      | 3      | 3      | 4      | 1      | 铁匠   |        |             |                | t1
    later  | 1      | 4      | 3      | 4      | 1      | 来客   |        | 1           | 7              | t1
    away   | 2      | 4      | 3      | 4      | 1      | 掌柜   |        |             |                | t2`,
  MapAreaEventsData: `
    id     | enterPro | enterPars | validEventPro | validEventPars | exitPro | exitPars | invalidEventPro | invalidEventPars
    string | string   | string    | string        | string         | string  | string   | string          | string
    1_3    | areasafe | e_safe    | track         | in             |         | left     | track           | out`,
  MonsterData: `
    id     | mainType | subType | resId  | profession | quality | lv     | name   | needMouse | leftTimeStr
    string | number   | number  | number | number     | number  | number | string | number    | string
    fox    | 1        | 0       | 4001   |            | 1       | 9      | 妖狐
    boss   | 1        | 0       | 4002   |            | 3       | 9      | 首领
    rare   | 1        | 0       | 4003   | 1          | 4       | 9      | 魔君   |           | 剩余{0}
    helper | 888      | 0       | 4004   |            | 1       | 9      | 灵兽
    cart   | 1        | 1040    | 4005   |            | 1       | 9      | 镖车`,
  CollectData: `
    id     | mainType | subType | resId  | resId2 | name   | chantTime
    string | number   | number  | number | number | string | array;
    herb   | 990      | 0       | 5001   |        | 灵草   | 3000;0
    banner | 990      | 99201   | 5002   | 5003   | 战旗   | 3000;0`,
  ItemData: `
    itemId | name   | quality | iconId
    string | string | number  | string
    210001 | 金疮药 | 1       | 7`,
  FashionData: `
    id     | type   | resgirl | resboy
    string | number | number  | number
    f1     | 1      | 21      | 22`,
  GlobalParsData: 'key | value\nstring | string\npkLv | 60',
};

let own: ThingPlayer;
let manager: MapManager;
/**
 * The listeners hold on to this very array, also as their target, so it is emptied in place and
 * never replaced.
 */
const happened: unknown[][] = [];
/**
 * Made once for the whole file; `beforeEach` resets it, so recorded calls do not run over into the
 * next test.
 */
const sent = vi.spyOn(NetClient, 'sendMsg');
const things = () => ThingManager.instance;
const data = () => GlobalData.playerData;
/** Since the last time; ids and names instead of records. */
const news = () =>
  happened
    .splice(0)
    .map(([type, what]) => [type, what instanceof NetData ? what.getString(NET_ATT.net_id) : what]);

/** A message of the server. */
function hear<T>(id: number, type: MessageClass<T>, values: Plain<T>): void {
  // Throws when no handler is registered under the id, so a missing registration fails the test at
  // once.
  netFun.get(id)!(0, create(type, values));
}
/**
 * The defaults stand before the spread, so a test names only what matters to it and can still
 * override each of them. A `moveSpeed` of 100 ends up as a speed of 1.
 */
const monsters = (...list: Plain<messages.MonsterMsg>[]) =>
  hear(MsgId.S2C_24, messages.AroundMonster, {
    monsterMsgList: list.map((monster) => ({ x: 9, y: 9, moveSpeed: 100, curHp: 5, maxHp: 5, ...monster })),
  });

/**
 * Only these types reach `news()`. An expected list therefore proves nothing about other events
 * until their type is added here.
 */
const listened = [
  EventType.ADD_ENEMY,
  EventType.REMOVE_ENEMY,
  EventType.THING_MONSTER_ADD,
  EventType.PK_RELATION_CHANGE,
  EventType.MAP_WILL_CHANGE,
  EventType.MAP_ENTER,
  EventType.AREA_CHANGE,
  EventType.ACTIVE_AREA_CHANGE,
  EventType.DROP_ITEM_ADDED,
];

beforeEach(() => {
  startWorld();
  ConfigManager._dataMap = null;
  tables(maps);
  SetManager.userConfig.clear();
  // The old manager goes before a new one is fetched, so the area and the passages of the last
  // test are forgotten.
  MapManager.destroyInstance();
  manager = MapManager.getInstance();
  data().id = 'me';
  data().curMapId = '1';
  // The player stands at (5, 5), and the distances in the tests below count from there.
  own = put(ThingType.THING_SELF, 5, 5, { [NET_ATT.net_id]: 'me', [NET_ATT.net_level]: 100 }) as ThingPlayer;
  // 100 lies above the `pkLv` of 60 in the tables, so the rule that protects beginners stays out
  // of the way unless a test lowers the level.
  for (const id of [NET_ATT.net_level, NET_ATT.net_hp]) data().netData.setValue(id, 100);
  MainScene.instance = null;
  GlobalConfig.IS_IN_GAME = true;
  // `happened` serves as the target of the listeners, so this takes off those of the test before.
  // Otherwise each event would be noted once more with every test.
  EventCenter.instance.targetOff(happened);
  for (const type of listened)
    EventCenter.instance.on(type, (...args) => happened.push([type, ...args]), happened);
  // What the last test left unread must not show up in the first `news()` of this one.
  happened.length = 0;
  sent.mockReset();
  // Questions go the way of plain messages, so `sent` records both kinds.
  vi.spyOn(NetClient, 'ask').mockImplementation((id, values) => NetClient.sendMsg(id, values));
});

// ---- friend and foe ----

const { FRIEND, ENEMY, NEUTRAL } = PK_RELATION;
const { net_level, net_group, net_guild_id, net_teamid, attr_kf_lm_id, net_serverid, net_pkvalue } = NET_ATT;
type Values = Partial<Record<number, AttValue>>;

// The columns are the attack mode, what is changed on the player, what is changed on the other
// one, and the expected relation. Level 60 equals `pkLv` and still counts as protected, on either
// side. The rows with groups show that formed sides outrank the mode: another side is hostile even
// in peace, and the own side is friendly even in the mode against all.
test.each<[string, number, Values, Values, PK_RELATION]>([
  ['beginners are left alone', ATTACK_MODE.ALL, {}, { [net_level]: 60 }, FRIEND],
  ['beginners leave alone', ATTACK_MODE.ALL, { [net_level]: 60 }, {}, FRIEND],
  ['the other side', ATTACK_MODE.PEACE, { [net_group]: 'a' }, { [net_group]: 'b' }, ENEMY],
  ['the own side', ATTACK_MODE.ALL, { [net_group]: 'a' }, { [net_group]: 'a' }, FRIEND],
  ['peace', ATTACK_MODE.PEACE, {}, {}, NEUTRAL],
  ['an offender', ATTACK_MODE.GOODBAD, {}, { [net_pkvalue]: 1 }, ENEMY],
  ['a stranger without a guild', ATTACK_MODE.FAMLIY, {}, {}, ENEMY],
  ['the own guild', ATTACK_MODE.SP_FAMILY, { [net_guild_id]: '7' }, { [net_guild_id]: '7' }, FRIEND],
  ['another team', ATTACK_MODE.TEAM, { [net_teamid]: '7' }, { [net_teamid]: '8' }, ENEMY],
  ['nobody has an alliance', ATTACK_MODE.LIANMENG, {}, {}, FRIEND],
  ['another alliance', ATTACK_MODE.LIANMENG, { [attr_kf_lm_id]: '1' }, {}, ENEMY],
  ['the own server', ATTACK_MODE.SERVER, { [net_serverid]: '3' }, { [net_serverid]: '3' }, FRIEND],
  ['a mode without a rule', ATTACK_MODE.SERVER_13, {}, {}, NEUTRAL],
])('players: %s', (_who, mode, mine, theirs, relation) => {
  data().attackMode = mode;
  // `Object.entries` turns the attribute ids into texts, so they are made numbers again.
  for (const [id, value] of Object.entries(mine)) data().netData.setValue<number>(Number(id), value!);
  // `theirs` is spread last so that the row about beginners can replace the level of 100.
  const other = put(ThingType.THING_USER, 6, 6, { [net_level]: 100, ...theirs });
  expect(manager.getPkRelation(other.getData())).toBe(relation);
});

// `whyNoFoe` takes the first of the map's modes in which the other one would be an enemy. Somebody
// without a guild is not sent to the guild mode, although a stranger counts as an enemy there, and
// so hears of the mode against all. An offender shows that the order matters: both modes would do,
// and the one listed earlier is named. Map 2 lists a single mode that does not help, and null
// means he can strike already.
test.each<[string, string, Values, Values, string | null]>([
  ['who has no guild', '1', {}, {}, '切换到“全体”模式才能攻击对方'],
  ['against another guild', '1', { [net_guild_id]: '7' }, {}, '切换到“帮会”模式才能攻击对方'],
  ['against an offender', '1', {}, { [net_pkvalue]: 1 }, '切换到“善恶”模式才能攻击对方'],
  ['where peace reigns', '2', {}, {}, '这里不能攻击对方'],
  ['against the other side', '1', { [net_group]: 'a' }, { [net_group]: 'b' }, null],
])('in peace he hears which mode lets him strike: %s', (_who, mapId, mine, theirs, refusal) => {
  data().curMapId = mapId;
  for (const [id, value] of Object.entries(mine)) data().netData.setValue<number>(Number(id), value!);
  const other = put(ThingType.THING_USER, 6, 6, { [net_level]: 100, ...theirs });
  expect(manager.whyNoFoe(other.getData())).toBe(refusal);
});

test('a new attack mode turns those around into enemies, and shows or hides them', () => {
  // Hides friends only, so the same player must appear as soon as he becomes an enemy.
  SetManager.userConfig.set(UserConfigConst.blockPKFriend, 1);
  const other = put(ThingType.THING_USER, 6, 6, {
    [net_level]: 100,
    [NET_ATT.net_pk_relation]: FRIEND,
    [NET_ATT.net_hide]: true,
  });
  data().attackMode = ATTACK_MODE.ALL;
  EventCenter.instance.emit(EventType.PKMODE_CHANGE, ATTACK_MODE.ALL);
  expect([NET_ATT.net_pk_relation, NET_ATT.net_hide].map((id) => other.getAttValue(id))).toEqual([
    ENEMY,
    false,
  ]);
  // No `ADD_ENEMY` here: for players `updateAroundPKRelation` updates quietly, and the one event
  // at the end speaks for all of them.
  expect(news()).toEqual([[EventType.PK_RELATION_CHANGE, undefined]]);
  const far = put(ThingType.THING_MONSTER, 20, 5, { [NET_ATT.net_pk_relation]: ENEMY });
  const near = put(ThingType.THING_MONSTER, 8, 5, { [NET_ATT.net_pk_relation]: ENEMY });
  // The closest of the three with a distance of 1, but passed over because it cannot be selected.
  // The others are 15 and 3 steps away.
  put(ThingType.THING_MONSTER, 5, 6, { [NET_ATT.net_pk_relation]: ENEMY, [NET_ATT.net_not_selected]: true });
  expect(manager.getNearEnemy()).toBe(near);
  manager.removeThing(near.id);
  // With `near` gone, the search among monsters finds the one 15 steps away. `THING_NONE` also
  // takes in the player at (6, 6), who is only 1 + 1 = 2 steps away.
  expect([manager.getNearEnemy(), manager.getNearEnemy(ThingType.THING_NONE)]).toEqual([far, other]);
});

// The altar starts as an enemy because the player's side is not known yet when it appears.
test('what belongs to his side is no enemy, also when he hears only later which side that is', () => {
  const altar = put(ThingType.THING_MONSTER, 8, 5, {
    [NET_ATT.net_pk_relation]: ENEMY,
    [NET_ATT.net_group]: 'g1',
  });
  data().netData.setValue(NET_ATT.net_group, 'g1');
  manager.updateAroundPKRelation();
  expect(manager.getNearEnemy()).toBeNull();
  // Unlike players, monsters of a group report the change one by one, and the general event
  // follows after them.
  expect(news()).toEqual([
    [EventType.REMOVE_ENEMY, altar.id],
    [EventType.PK_RELATION_CHANGE, undefined],
  ]);
});

test('who fights by himself strikes players only where the server has formed sides, and nobody in a safe area', () => {
  const rival = put(ThingType.THING_USER, 8, 5, { [NET_ATT.net_pk_relation]: ENEMY });
  // Set on the prototype, so the answer holds for whatever cell the rival stands on. True means
  // that players may strike each other there.
  const isArena = vi.spyOn(MapBgLayer.prototype, 'getAreaPk').mockReturnValue(true);
  // The rival is an enemy already, yet without a side of the player's own he does not count as an
  // opponent.
  data().netData.setValue(NET_ATT.net_group, '');
  expect(manager.getNearOpponent()).toBeNull();
  data().netData.setValue(NET_ATT.net_group, 'g1');
  expect(manager.getNearOpponent()).toBe(rival);
  isArena.mockReturnValue(false);
  expect(manager.getNearOpponent()).toBeNull();
});

// Rows for areas are found by map and area, so `1_3` belongs to area 3 of map 1. Area 4 has no
// row: going there only ends area 3.
test('areas: the server is told, events run, and the low bits of a cell say nothing', () => {
  const texts = vi.spyOn(MsgManager, 'showError').mockReturnValue();
  manager.mCurMapId = '1';
  const enter = (area: number, pk: boolean) =>
    EventCenter.instance.emit(EventType.LOGIC_STATE_CHANGE, area, pk);
  enter(3, false);
  // The same area again with another flag. It must change nothing, which is why a single set of
  // events is expected and `areaIsSafe` stays true.
  enter(3, true);
  expect(news()).toEqual([
    [EventType.ACTIVE_AREA_CHANGE, 'e_safe'],
    [EventType.ACTIVE_AREA_CHANGE, 'in'],
    [EventType.AREA_CHANGE, false],
  ]);
  expect(manager.areaIsSafe).toBe(true);
  enter(4, true);
  expect(news()).toEqual([
    [EventType.ACTIVE_AREA_CHANGE, 'out'],
    [EventType.AREA_CHANGE, true],
  ]);
  expect(manager.areaIsSafe).toBe(false);
  // Only entering shows a text. The row also has `left` for the exit, but names no kind of event
  // for it, so nothing comes of it.
  expect(texts.mock.calls).toEqual([['e_safe']]);
  // The server hears of each area once, although area 3 was reported twice.
  expect(sent.mock.calls.map(([id, body]) => [id, body])).toEqual([
    [MsgId.C2S_192, { intValue: 3, strValue: '1' }],
    [MsgId.C2S_192, { intValue: 4, strValue: '1' }],
  ]);
});

// ---- who comes and goes ----

test('monsters come with all that their actor needs to know; strangers and private ones do not', () => {
  const log = vi.spyOn(console, 'log').mockReturnValue();
  SetManager.userConfig.set(UserConfigConst.blockBoss, 1);
  SetManager.userConfig.set(UserConfigConst.monsterSimple, 1);
  // m5 is meant for another player and m6 has no row in the tables, so neither may become a thing.
  // m7 comes in the same message but is found in the table of things to collect.
  monsters(
    { id: 'm1', templateId: 'fox' },
    { id: 'm2', templateId: 'boss', group: 'wudi_g' },
    { id: 'm3', templateId: 'rare', lefttime: 500 },
    { id: 'm4', templateId: 'helper', targetId: 'me', targetName: 's1.小明' },
    { id: 'm5', templateId: 'fox', pars: ['other'] },
    { id: 'm6', templateId: 'nothing' },
    { id: 'm7', templateId: 'herb' },
  );
  log.mockRestore();
  // Gives null for an id without a thing, and otherwise the wanted attributes in the order asked.
  const seen = (...ids: NET_ATT[]) =>
    ['m1', 'm2', 'm3', 'm4', 'm5', 'm6', 'm7'].map((id) => {
      const thing = things().getThing(id);
      return thing && ids.map((att) => thing.getAttValue<number>(att));
    });
  // m2 has quality 3 and is hidden by `blockBoss`; its group makes it a friend. m3 has quality 4,
  // which that setting does not touch, and its profession keeps the model 4003 while those without
  // one get the simple 5000. m4 is a friend because the player owns it. The herb has no value for
  // hiding, as `collectRecord` writes none.
  expect(seen(NET_ATT.net_name, NET_ATT.net_cloth, NET_ATT.net_pk_relation, NET_ATT.net_hide)).toEqual([
    ['妖狐', 5000, ENEMY, false],
    ['首领', 5000, FRIEND, true],
    ['剩余{0}', 4003, ENEMY, false],
    ['灵兽(s1.小明)', 5000, FRIEND, false],
    null,
    null,
    ['灵草', 5001, PK_RELATION.COLLECT, null],
  ]);
  // `ADD_ENEMY` comes only for the two hostile ones. The last event repeats the ids of the whole
  // message, even m5 and m6, so whoever listens must expect ids without a thing.
  expect(news()).toEqual([
    [EventType.ADD_ENEMY, 'm1'],
    [EventType.ADD_ENEMY, 'm3'],
    [EventType.THING_MONSTER_ADD, ['m1', 'm2', 'm3', 'm4', 'm5', 'm6', 'm7']],
  ]);
});

test('a pet under the id of somebody else changes nobody', () => {
  monsters({ id: 'm1', templateId: 'fox' });
  const pet = { templateId: 1, playerId: 'me', x: 3, y: 3 };
  // The same pet is sent twice, once under the id the fox already has. That one must be dropped,
  // while `p1` becomes the player's own pet.
  hear(MsgId.S2C_28, messages.AroundPet, { petList: ['m1', 'p1'].map((id) => ({ ...pet, id })) });
  expect(PickPetManager.selfPickPet?.id).toBe('p1');
  const { THING_MONSTER, THING_FOLLOWER } = ThingType;
  const types = ['m1', 'p1'].map((id) => things().getThing(id)!.getAttValue(NET_ATT.net_type));
  expect(types).toEqual([THING_MONSTER, THING_FOLLOWER]);
  // The pet is kept by `PickPetManager` itself, so it is taken away here before the next test.
  PickPetManager.removePickPet();
});

test('a monster goes on where it was seen walking, and a banner changes its side', () => {
  data().netData.setValue(net_guild_id, '7');
  // The list holds the corners of the way and not each cell: from (9, 9) two cells across to (11,
  // 9), then one down to (11, 10).
  monsters(
    {
      id: 'm1',
      templateId: 'fox',
      list: [
        { x: 11, y: 9 },
        { x: 11, y: 10 },
      ],
    },
    { id: 'b', templateId: 'banner' },
  );
  // Long enough for the three cells, so the fox has arrived when its place is read.
  play(480 * 4);
  const fox = things().getThing('m1')!;
  expect([fox.logicX, fox.logicY]).toEqual([11, 10]);
  const banner = things().getThing('b')!;
  expect(banner.getAttValue(NET_ATT.net_cloth)).toBe(5002);
  // The id is known already, so the thing from before gets new values and `banner` stays the right
  // object to ask. With an owner its model goes from 5002 to 5003.
  monsters({ id: 'b', templateId: 'banner', targetId: '7', targetName: '九州盟' });
  expect([NET_ATT.net_cloth, NET_ATT.net_guild_name].map((id) => banner.getAttValue<number>(id))).toEqual([
    5003,
    '九州盟',
  ]);
});

// The third column is the `result` of the message, which decides whether owners are asked about at
// all. A drop without an owner gets -1 just like one of somebody else, so -1 alone does not mean
// that it is forbidden.
test.each([
  ['mine', 'me', 1, 1],
  ['my team', 't1', 1, 1],
  ["somebody else's", 'other', 1, -1],
  ['free', '', 1, -1],
  ['nobody asks', 'other', 0, 0],
])('a drop that is %s', (_whose, owner, result, flag) => {
  data().netData.setValue(net_teamid, 't1');
  hear(MsgId.S2C_301, messages.FellItemResp, {
    result,
    list: [{ uuId: 'd', itemId: '210001', owner, x: 6, y: 5 }],
  });
  const drop = things().getThingBase('d')!;
  expect(drop.getAttValue(NET_ATT.net_item_owner)).toBe(flag);
});

test('a drop that the player did not get can be asked for again when it is sent again', () => {
  const send = () =>
    hear(MsgId.S2C_25, messages.AroundItem, { itemList: [{ uuId: 'd', itemId: '210001', x: 6, y: 5 }] });
  send();
  // Sent again while it still lies there, the drop must not be announced a second time.
  send();
  expect(news()).toEqual([[EventType.DROP_ITEM_ADDED, 'd']]);
  // Marks the drop as gone while the thing itself is still there. The next message has to bring
  // this one back to life and announce it anew.
  things().getThingBase('d')!.setAttValue(NET_ATT.net_dead, true);
  send();
  expect(things().getThingBase('d')!.isDead()).toBe(false);
  expect(news()).toEqual([[EventType.DROP_ITEM_ADDED, 'd']]);
});

test('players come hidden when the settings say so; the invisible are no target', () => {
  data().attackMode = ATTACK_MODE.ALL;
  // Hides players whatever their relation, so this one comes hidden although he is an enemy.
  SetManager.userConfig.set(UserConfigConst.blockPlayer, 1);
  const player = { lv: 100, curX: 6, curY: 6, moveSpeed: 100, sex: 1 };
  hear(MsgId.S2C_23, messages.AroundPlayer, { playerList: [{ id: 'p', name: 's1.听涛', ...player }] });
  const thing = things().getThing('p')!;
  expect([NET_ATT.net_hide, NET_ATT.net_pk_relation].map((id) => thing.getAttValue(id))).toEqual([
    true,
    ENEMY,
  ]);
  // The message names no clothes, so a default body has to be filled in.
  expect(thing.getAttValue(NET_ATT.net_cloth)).toBeGreaterThan(0);
  expect(news()).toEqual([[EventType.ADD_ENEMY, 'p']]);
  // Goes through `setConfig` and not straight into `userConfig`, because players who are already
  // there have to appear at once.
  SetManager.setConfig(UserConfigConst.blockPlayer, 0);
  expect(thing.getAttValue(NET_ATT.net_hide)).toBe(false);
  // The message takes the player away, and since he was an enemy, those who keep a list of enemies
  // must hear of it too.
  hear(MsgId.S2C_189, messages.IdMsg, { strValue: 'p' });
  expect(things().getThing('p')).toBeNull();
  expect(news()).toEqual([[EventType.REMOVE_ENEMY, 'p']]);
});

const BODY = GameUtils.getDefaultModelRes(0);
// The columns are the shape, the setting that hides wings, the fashion, the map, and what shows as
// cloth, weapon, wing and mount. A fashion replaces only the cloth, 11 by 21, and the weapon stays
// 12. A shape replaces the cloth by 99 and clears the other three. On the map `plain` neither
// shape nor fashion gets through, and the default body is left.
test.each([
  ['what is worn', 0, 0, '', '1', [11, 12, 13, 15]],
  ['a fashion, also while wings are hidden', 0, 1, 'f1', '1', [21, 12, 0, 15]],
  ['another shape', 99, 0, 'f1', '1', [99, 0, 0, 0]],
  ['nothing of its own where the map wants it so', 99, 0, 'f1', 'plain', [BODY, 0, 0, 0]],
])('a player shows %s', (_what, shape, hidesWings, fashion, map, shown) => {
  const { net_cloth_res, net_weapon_res, net_wing_res, net_mount_up_res } = NET_ATT;
  // The attributes ending in `_res` say what is worn. `updateThingModel` works out from them what
  // is shown, so the two sets may differ.
  const worn = { [net_cloth_res]: 11, [net_weapon_res]: 12, [net_wing_res]: 13, [net_mount_up_res]: 15 };
  const user = put(ThingType.THING_USER, 6, 6, { ...worn, [NET_ATT.net_fashion_cloth]: fashion });
  SetManager.userConfig.set(UserConfigConst.shieldWing, hidesWings);
  data().curMapId = map;
  manager.updateThingModel(user.getData());
  // The model is not asked for again after this message, so its handler has to bring the look up
  // to date by itself.
  if (shape) hear(MsgId.S2C_20, messages.Str2Msg, { strValue: user.id, strValue2: String(shape) });
  const { net_cloth, net_weapon, net_wing, net_mount_up } = NET_ATT;
  expect([net_cloth, net_weapon, net_wing, net_mount_up].map((id) => user.getAttValue(id))).toEqual(shown);
});

// The exception to the row about hidden wings above: the setting is meant for others, and the
// player keeps his 13.
test('who hides wings still sees his own', () => {
  SetManager.userConfig.set(UserConfigConst.shieldWing, 1);
  own.getData().setValue(NET_ATT.net_wing_res, 13);
  manager.updateThingModel(own.getData());
  expect(own.getAttValue(NET_ATT.net_wing)).toBe(13);
});

test('who fights by himself follows a target that gets away, and fights on where he cannot', () => {
  // A dot can be walked on and a # cannot. The cell (3, 2) is closed in on all sides, while (4, 0)
  // lies at the end of the open top row.
  startWorld(['.....', '..###', '..#.#', '..###']);
  data().curMapId = '1';
  // The world was started anew, so the player has to be put into it again, now at (0, 0).
  own = put(ThingType.THING_SELF, 0, 0, { [NET_ATT.net_id]: 'me' }) as ThingPlayer;
  PlayerControl.getInstance().init();
  data().isAutoFighting = true;
  // The unreachable target comes first. Losing it must not end the automatic fighting, or the
  // second one would not be followed.
  for (const [x, y] of [
    [3, 2],
    [4, 0],
  ] as const) {
    const { id } = put(ThingType.THING_MONSTER, x, y, { [NET_ATT.net_pk_relation]: PK_RELATION.ENEMY });
    data().targetId = id;
    hear(MsgId.S2C_189, messages.IdMsg, { strValue: id });
    expect([data().isAutoFighting, data().targetId]).toEqual([true, null]);
  }
  play(3000);
  // He walked along the top row to where the second target was last seen.
  expect(own.logicX).toBe(4);
});

test("the dead are nobody's target; whoever revives stands where the server says", () => {
  monsters({ id: 'm1', templateId: 'fox', canRelive: 1 });
  // Three separate marks point at the monster or at walking up to it. Its death has to clear them
  // all, or the player would go on against a dead target.
  Object.assign(data(), { targetId: 'm1', attackTargetId: 'm1', moveToNearAttack: 1 });
  hear(MsgId.S2C_374, messages.IdMsg, { strValue: 'm1' });
  expect([data().targetId, data().attackTargetId, data().moveToNearAttack]).toEqual([null, null, 0]);
  const fox = things().getThing('m1')!;
  expect(fox.isDead()).toBe(true);
  // It died at (9, 9) and revives at (12, 13), so the place must come from the message and not
  // from where it fell.
  hear(MsgId.S2C_377, messages.ReliveResp, { id: 'm1', curHp: 9, maxHp: 9, x: 12, y: 13 });
  expect([fox.isDead(), fox.logicX, fox.logicY]).toEqual([false, 12, 13]);
});

// ---- maps ----

test('a new map: the scene first, then its people and passages; the same map again keeps them', () => {
  SvrTimeUtils.svrOpenTime = SvrTimeUtils.svrCurTime;
  // Writes into the same list as the events, which makes the order of scene and events visible.
  // `push` returns the new length, so the function returns true.
  const changeMap = vi.fn(() => happened.push(['scene', data().curMapId]) > 0);
  MainScene.instance = { changeMap } as unknown as MainScene;
  // Switched off so that the test can see the loaded map switch it on.
  GlobalConfig.IS_IN_GAME = false;
  manager.doEnterMap('1', 5, 5);
  expect(news()).toEqual([
    ['scene', '1'],
    [EventType.MAP_WILL_CHANGE, '1'],
  ]);
  expect(changeMap).toHaveBeenCalledWith('1', '1', 5, 5);
  // Raised by hand, because the scene here is only an object with `changeMap` and loads nothing.
  EventCenter.instance.emit(EventType.MAP_LOADED);
  expect(GlobalConfig.IS_IN_GAME).toBe(true);
  // `later` is held back by its show rule and `away` belongs to map 2.
  expect(['smith', 'later', 'away'].map((id) => things().getThing(id) !== null)).toEqual([
    true,
    false,
    false,
  ]);
  // All rows of map 1 count, also the one without a target and the one that is only drawn.
  expect(manager.transfers.size).toBe(4);

  const smith = things().getThing('smith');
  happened.length = 0;
  manager.doEnterMap('1', 6, 6);
  EventCenter.instance.emit(EventType.MAP_LOADED);
  // The first entry is the scene and is skipped. The list is read directly because `news()` keeps
  // only the first argument of an event, and here the second one matters too.
  expect(happened.slice(1)).toEqual([
    [EventType.MAP_WILL_CHANGE, '1', '1'],
    [EventType.MAP_ENTER, '1', '1'],
  ]);
  // The very same object, so the people were kept and not made again.
  expect(things().getThing('smith')).toBe(smith);
});

test('a map without a row in the table can be entered all the same', () => {
  const wrong = vi.spyOn(console, 'error').mockReturnValue();
  const changeMap = vi.fn();
  MainScene.instance = { changeMap } as unknown as MainScene;
  manager.doEnterMap('77', 5, 5);
  // No row can name a resource for the scene, so the id of the map is passed in both places.
  expect(changeMap).toHaveBeenCalledWith('77', '77', 5, 5);
  expect(wrong).toHaveBeenCalledOnce();
  // `canFly` answers with the reason for a refusal, and a map without a row refuses.
  expect(manager.canFly()).toBe('当前地图不允许传送');
});

// The number is the column on row 5 and picks one of the passages a to d from the table; nothing
// lies at 9. The result only says whether a passage is there, so the one that is merely drawn
// gives true without a message.
test.each([
  ['uses it', 5, [MsgId.C2S_193, { strValue: '1', strValue2: 'a' }], true],
  ['enters the map behind it', 6, [MsgId.C2S_190, { strValue: '3' }], true],
  ['leaves the map', 7, [MsgId.C2S_191, { strValue: '1' }], true],
  ['does nothing with one that is only drawn', 8, undefined, true],
  ['finds none', 9, undefined, false],
])('on the cell of a passage the player %s', (_what, x, message, isThere) => {
  manager.doEnterMap('1', 5, 5);
  // Messages from entering the map are dropped, so the first one recorded belongs to the passage.
  sent.mockClear();
  expect(manager.checkTransfer(x, 5)).toBe(isThere);
  // When nothing was sent there is no first call, which matches the undefined in the table.
  expect(sent.mock.calls[0]).toEqual(message);
});

test('flying follows the rules of the map', () => {
  const text = vi.spyOn(MsgManager, 'showErrorText').mockReturnValue();
  manager.doEnterMap('1', 5, 5);
  sent.mockClear();
  // The flight uses the `transferId` from the person's row, here t2.
  expect(manager.fly2Npc('away')).toBe(true);
  expect(sent.mock.calls).toEqual([[MsgId.C2S_187, { strValue: 't2', strValue2: '1' }]]);
  manager.doEnterMap('2', 5, 5);
  sent.mockClear();
  // Map 2 cannot be flown out of, so both calls fail. Only one text is expected for the two, as
  // the last argument asks for silence.
  expect([manager.flyByTransfer('t1'), manager.flyByTransfer('t1', null, false)]).toEqual([false, false]);
  // A dead player is refused for his state, with a text of its own and not the one about the map.
  own.getData().setValue(NET_ATT.net_dead, true);
  expect(manager.flyByTransfer2('t1')).toBe(false);
  expect(text.mock.calls).toEqual([['当前地图不允许传送'], ['当前状态不允许传送']]);
  expect(sent).not.toHaveBeenCalled();
});
