/*
 * Sends attribute updates through `PlayerAttrChangeManager` and compares the exact sequence of
 * what follows. Features, events and actors are replaced by recorders that append to one shared
 * list, so the order between an effect, a log line and an event can be checked as well. `update`
 * empties that list, sends one message and returns what it caused. Every test starts with a fresh
 * character called "me" whose actor and record share one store.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { EventCenter } from '../../kit/EventCenter';
import { EventType } from '../../kit/EventType';
import { fillRoom } from '../../kit/rooms';
import { SvrTimeUtils } from '../../kit/SvrTimeUtils';
import { create } from '../../net/message';
import { UpdatePlayerAttr } from '../../net/proto/messages';
import { PlatformManager } from '../../platform/PlatformManager';
import type { Actor } from '../attr/Actor';
import { NET_ATT } from '../attr/NetAtt';
import { NetData } from '../attr/NetData';
import { PK_RELATION } from '../const/combat';
import { ThingType } from '../const/ThingConst';
import { GlobalData } from './GlobalData';
import { PlayerAttrChangeManager } from './PlayerAttrChangeManager';

/** Everything that happened, in order: events by name, calls of the features by theirs. */
let happened: unknown[][] = [];
/**
 * Looks up `happened` only when it is called, so recorders made once go on writing into the newest
 * list.
 */
const call =
  (name: string) =>
  (...args: unknown[]) =>
    void happened.push([name, ...args]);

/**
 * With a store passed in, the actor shares it; otherwise it gets an empty one, where every
 * attribute reads as unset.
 */
function actorOf(id: string, data = new NetData()): Actor {
  return {
    id,
    getData: () => data,
    setAttValue: (att, value) => data.setValue<number>(att, value),
    updateAttValue: call('shown'),
    // Left unrecorded, as it follows every update and would end every expected list.
    updateAttData: () => {},
    // Keeps the name alone; further arguments would only clutter the comparison.
    addEffect: (name) => call('effect')(name),
    notifyRelive: call('revived'),
  };
}

const things = new Map<string, Actor>();
/**
 * The array serves also as the owner under which the listeners are registered and taken off.
 */
const listened = [
  EventType.ATTR_CHANGE,
  EventType.PLAY_MONEY_ANIMATION,
  EventType.NAME_CHANGE,
  EventType.OTHER_NAME_CHANGED,
  EventType.ROLE_ATTR_LEVEL_CHANGE,
  EventType.DAY_RECHARGE_CHANGE,
  EventType.MING_JIE_EXP_CHANGE,
  EventType.THING_RELIVE,
  EventType.THING_HP_CHANGE,
  EventType.ADD_ENEMY,
  EventType.REMOVE_ENEMY,
];
const own = () => GlobalData.playerData;

beforeEach(() => {
  // Has to come first: it replaces the record and clears the actor, so a store fetched earlier
  // would be the wrong one.
  GlobalData.startLogin();
  own().id = 'me';
  own().origanlName = 's3.Jo';
  own().serverId = '3';
  GlobalData.player = actorOf('me', own().netData);
  things.clear();
  happened = [];
  for (const type of listened) EventCenter.instance.on(type, call(type), listened);
  fillRoom('world', {
    getThing: (id) => things.get(id) ?? null,
    // Every thing on the map passes for a follower; whose pet it is must be told by its owner id.
    getThingByType: (kind) => (kind === ThingType.THING_FOLLOWER ? [...things.values()] : []),
    thingDie: call('die'),
  });
  fillRoom('control', { clearTarget: call('clearTarget') });
  fillRoom('systems', { triggerByLv: call('openByLevel') });
  fillRoom('items', { checkItemUseByType: call('offerItems') });
  vi.spyOn(PlatformManager, 'sendActionNode').mockImplementation(call('milestone'));
  // Markup is stripped, so that the expected texts hold words and placeholders only.
  fillRoom('messages', { addMsgLog: (text, value) => call('log')(text.replace(/<.*?>/g, ''), value) });
});
// Without this each event would be recorded once more with every further test.
afterEach(() => EventCenter.instance.targetOff(listened));

/**
 * An empty `id` means the player himself. Each call starts a new list, so results returned earlier
 * stay as they were.
 */
function update(id: string, ...list: [attribute: number, text: string][]): unknown[][] {
  happened = [];
  PlayerAttrChangeManager.setPlayerAttr(
    create(UpdatePlayerAttr, { id, list: list.map(([intValue, strValue]) => ({ intValue, strValue })) }),
  );
  return happened;
}
const changes = (...entries: [number, unknown, unknown][]) =>
  new Map(entries.map(([id, newValue, oldValue]) => [id, { newValue, oldValue }]));

// A gain of 600 `attr_money` sends coins flying and one of 400 does not, while for `attr_gold` 100
// is enough. Spending is logged as a positive amount: from 150 down to 0 gives 150.
test('money that comes and goes is told, and coins fly for much of it', () => {
  const { attr_money, attr_gold } = NET_ATT;
  update('', [attr_money, '1000'], [attr_gold, '50']);
  expect(update('me', [attr_money, '1600'])).toEqual([
    ['log', '获得：元宝%s', 600],
    [EventType.PLAY_MONEY_ANIMATION, attr_money, 600],
    [EventType.ATTR_CHANGE, changes([attr_money, 1600, 1000])],
  ]);
  expect(own().money).toBe(1600);
  expect(update('', [attr_money, '2000'])[1]![0]).toBe(EventType.ATTR_CHANGE);
  expect(update('', [attr_gold, '150'])).toContainEqual([EventType.PLAY_MONEY_ANIMATION, attr_gold, 100]);
  expect(update('', [attr_gold, '0'])[0]).toEqual(['log', '消耗钻石%s', 150]);
});

// The attribute holds 7 beforehand, so a 7 afterwards shows that the text was refused. "null"
// counts as an empty text, which is 0 where a number is wanted.
test.each([
  // attribute, text, stored
  [NET_ATT.net_speed, '250', 2.5],
  [NET_ATT.net_guild_id, '0012', '0012'],
  [NET_ATT.net_level, '0012', 12],
  [NET_ATT.attr_exp, 'null', 0],
  [NET_ATT.net_guild_id, 'null', ''],
  [NET_ATT.attr_exp, 'x', 7],
  [NET_ATT.attr_exp, 'Infinity', 7],
])('attribute %i sent as "%s" is kept as %j', (id: number, text, stored) => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  own().netData.setValue(id, 7);
  update('', [id, text]);
  expect(own().netData.getValue(id)).toBe(stored);
});

// The text "12" equals the stored number 12, an empty text equals an unset attribute, and ids
// below 1 are ignored. The event goes out nevertheless, with an empty map.
test('what does not change is not told, but that an update came is', () => {
  own().netData.setValue<number>(NET_ATT.net_fashion_cloth, 12);
  const none = [[EventType.ATTR_CHANGE, new Map()]];
  expect(update('', [NET_ATT.net_fashion_cloth, '12'], [NET_ATT.attr_exp, ''], [0, '5'], [-1, '5'])).toEqual(
    none,
  );
  expect(own().getNetValue(NET_ATT.net_fashion_cloth)).toBe(12);
});

test('changes are handed on in ascending order', () => {
  const [[, told]] = update(
    '',
    [NET_ATT.attr_BJ, '1'],
    [NET_ATT.attr_MaxAtk, '1'],
    [NET_ATT.attr_exp, '1'],
  ) as any;
  expect([...told.keys()]).toEqual([NET_ATT.attr_MaxAtk, NET_ATT.attr_BJ, NET_ATT.attr_exp]);
});

// A value of 0 must count as a change here, not as a missing one.
test('points that were spent to the last are gone', () => {
  own().netData.setValue(NET_ATT.mingjie_num, 500);
  expect(update('', [NET_ATT.mingjie_num, '0'])[0]).toEqual([EventType.MING_JIE_EXP_CHANGE]);
  expect(own().mingJieExp).toBe(0);
});

// Mind the order of arguments: `triggerByLv` gets the new level first, the event the old one.
test('a new level opens, offers, reports and is told before the attributes', () => {
  own().netData.setValue(NET_ATT.net_level, 58);
  SvrTimeUtils.svrCurTime = 77_000;
  expect(update('', [NET_ATT.net_level, '60']).map((entry) => entry.slice(0, 3))).toEqual([
    ['effect', 'levelup'],
    ['openByLevel', 60, 58],
    ['offerItems', 1],
    ['milestone', 'LevelChange'],
    [EventType.ROLE_ATTR_LEVEL_CHANGE, 58, 60],
    [EventType.ATTR_CHANGE, changes([NET_ATT.net_level, 60, 58])],
  ]);
  expect([own().level, own().roleLevelUpTime]).toEqual([60, 77_000]);
});

// The other actor was never dead, so "0" changes nothing in his store; he is revived all the same,
// because the death attribute always counts.
test('death and revival', () => {
  expect(update('', [NET_ATT.net_dead, '1'])[0]).toEqual(['die', 'me']);
  expect(own().getNetValue(NET_ATT.net_dead)).toBe(true);
  things.set('other', actorOf('other'));
  expect(update('other', [NET_ATT.net_dead, '0'], [NET_ATT.net_hp, '9'])).toEqual([
    ['revived'],
    [EventType.THING_RELIVE, 'other'],
    [EventType.THING_HP_CHANGE, 'other'],
  ]);
});

// The pet is renamed because its owner id is "me". A stranger's new name must leave the own record
// alone.
test('a new name reaches the record, the pets and the others', () => {
  things.set('pet', actorOf('pet'));
  things.get('pet')!.getData().setValue(NET_ATT.net_owner_id, 'me');
  things.set('other', actorOf('other'));
  expect(update('', [NET_ATT.net_name, 's3.Kay'])[0]).toEqual([EventType.NAME_CHANGE]);
  expect([own().preName, own().realName]).toEqual(['s3', 'Kay']);
  expect(things.get('pet')!.getData().getString(NET_ATT.net_name)).toBe('Kay的小老虎');
  expect(update('other', [NET_ATT.net_name, 's3.Li'])).toEqual([
    [EventType.OTHER_NAME_CHANGED, { id: 'other', newName: 'Li' }],
  ]);
  expect(own().realName).toBe('Kay');
});

// Two attributes that bear on the relation change in one message, yet it is worked out once.
// `ATTR_CHANGE` is missing because it is sent for the own player only.
test('whoever has killed somebody, or joined another team, may be another one to the player from then on', () => {
  fillRoom('world', { updatePkRelation: (data) => call('relation')(data) });
  const other = actorOf('other');
  things.set('other', other);
  expect(update('other', [NET_ATT.net_pkvalue, '5'], [NET_ATT.net_teamid, '3'])).toEqual([
    ['relation', other.getData()],
  ]);
});

test('an enemy who turns invisible is no target, until he is seen again', () => {
  const other = actorOf('other');
  other.getData().setValue(NET_ATT.net_pk_relation, PK_RELATION.ENEMY);
  things.set('other', other);
  own().targetId = 'other';
  expect(update('other', [NET_ATT.attr_yinshen, '1'])).toEqual([
    ['clearTarget'],
    [EventType.REMOVE_ENEMY, 'other'],
  ]);
  expect(update('other', [NET_ATT.attr_yinshen, '0'])).toEqual([[EventType.ADD_ENEMY, other.getData()]]);
});

// Going from 0 to 6 is the first recharge; from 6 to 12 only `ATTR_CHANGE` is left.
test('the first recharge of a day is told once', () => {
  expect(update('', [NET_ATT.attr_todayrecharge_rmb, '6'])[0]).toEqual([EventType.DAY_RECHARGE_CHANGE]);
  expect(update('', [NET_ATT.attr_todayrecharge_rmb, '12'])).toHaveLength(1);
});

// Not even the store may change: `money` still reads 0 after the dropped update.
test('updates for actors that are not there are dropped', () => {
  GlobalData.player = null;
  expect([update('', [NET_ATT.attr_money, '5']), update('gone', [NET_ATT.net_hp, '5'])]).toEqual([[], []]);
  expect(own().money).toBe(0);
});

// After each step the first reward is marked as done, which is 3. Falling to level 0 and rising to
// 3 must keep that mark and add just the third entry.
test('every VIP level that is reached offers its reward, and none is offered twice', () => {
  for (const [vip, states] of [
    ['2', [1, 1]],
    ['0', [3, 1]],
    ['3', [3, 1, 1]],
  ] as const) {
    update('', [NET_ATT.net_vip, vip]);
    expect(own().vipBuyStatus).toEqual(states);
    own().vipBuyStatus[0] = 3;
  }
});
