/*
 * Drives PlayerControl in a headless world: walks on one map and across several, clicks on things,
 * attacks, interruptions and long idling. A test gives an order, lets frames pass and then looks
 * at the player's cell, the automatic state in the player data, the requests sent and the commands
 * run on arrival. The command `arrived` is a mock, so its calls show whether and with what an
 * order was carried out. The control is made anew for each test, while the fighting hooks and the
 * player data are shared and set back or filled again beforehand.
 */
import { beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { tables } from '../../tests/tables';
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { AUTO_STATE, PK_RELATION } from '../data/const/combat';
import { ActionType, AUTOMOVE_TYPE, ThingType } from '../data/const/ThingConst';
import { GlobalConfig } from '../data/player/GlobalConfig';
import { GlobalData } from '../data/player/GlobalData';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { fillRoom } from '../kit/rooms';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { TimeManager } from '../kit/TimeManager';
import { MessageProto } from '../net/MessageProto';
import { decode } from '../net/message';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { SocketManager } from '../net/SocketManager';
import { CmdUtils, commands } from '../ui/CmdUtils';
import { MsgManager } from '../ui/messages/MsgManager';
import { play, put, putPlayer, startWorld, told } from '../world/headless';
import type { ThingPlayer } from '../world/things/ThingPlayer';
import { fighting } from './fighting';
import { MapManager } from './MapManager';
import { PlayerControl } from './PlayerControl';
import './register';

/**
 * A copy taken before any test runs. Tests replace hooks such as useDefaultSkill on the shared
 * object, and beforeEach puts these back.
 */
const neutral = { ...fighting };
const arrived = vi.fn();
commands.set('arrived', arrived);

let player: ThingPlayer;
let control: PlayerControl;
const data = () => GlobalData.playerData;
const at = () => [player.logicX, player.logicY];
const walkTo = (x: number, y: number, what: string, mapId = '1') =>
  PlayerControl.startAutoMoveToMap(mapId, x, y, AUTOMOVE_TYPE.default, { cmd: 'arrived', pars: what });

/** Actors and timers, as the frames of the game drive them. */
function pass(ms: number): void {
  // A rest below 20 ms still costs a whole frame, and 0 runs none at all, which the walk ended
  // before it began relies on.
  for (let left = ms; left > 0; left -= 20) {
    SvrTimeUtils.onFrame(0.02);
    TimeManager.instance.onFrame(0.02);
    play(20);
  }
}

beforeEach(() => {
  Object.assign(fighting, neutral, { checkCanAttack: (id: string | null) => id !== null });
  // Drops what the last test left in the control, such as a walk still waiting in needAutoMove.
  // The new one is initialised only after the player stands in the new world.
  PlayerControl.destroyInstance();
  startWorld();
  data().curMapId = '1';
  player = putPlayer(10, 10);
  control = PlayerControl.getInstance();
  control.init();
  arrived.mockClear();
});

test('walks to a cell and does there what it was sent for; a second order for the same cell only changes that', () => {
  walkTo(14, 10, 'first');
  pass(100);
  expect(data().isAutoMoving).toBe(true);
  // The command that would resume the walk names map and cell, not what is to be done there.
  expect(control.getAutoMoveCmd()).toEqual({ cmd: 'goto', pars: ['1', 14, 10] });
  walkTo(14, 10, 'second');
  pass(1000);
  expect(at()).toEqual([14, 10]);
  // The second order must not begin the walk anew, which would show here as further entries.
  expect(told).toHaveLength(2);
  expect(arrived.mock.calls).toEqual([['second', undefined]]);
  expect([data().isAutoMoving, data().autoState]).toEqual([false, AUTO_STATE.autoMoveEnd]);
});

test('a character that is busy sets out when it has finished', () => {
  player.touchMoveByOffsetPos({ x: 500, y: 0 });
  // Lets the steering begin a move, so that the order that follows meets a busy character and has
  // to wait.
  play(20);
  control.startAutoMove('1', 10, 13);
  expect(control.needAutoMove).toBe(true);
  player.touchMoveEnd();
  pass(3000);
  expect(control.needAutoMove).toBe(false);
  expect(at()).toEqual([10, 13]);
});

test.each([
  ['into a wall', 1],
  ['to a cell behind walls', 2],
])('where no way leads it stands, and nothing says that it walks: %s', (_where, cell) => {
  // Cell (1, 1) is itself a wall, while (2, 2) is free but closed in on all eight sides. No frame
  // passes before the check, so the state has to be right as soon as the order returns.
  startWorld(['....', '.###', '.#.#', '.###']);
  data().curMapId = '1';
  player = putPlayer(0, 0);
  control.init();
  walkTo(cell, cell, 'nothing');
  expect([player.isMoving, data().isAutoMoving, data().autoState]).toEqual([
    false,
    false,
    AUTO_STATE.autoMoveEnd,
  ]);
});

describe('on another map', () => {
  const requests: [number, any][] = [];

  // From map 1 to map 3 there are two ways: by 9 and 8 with three passages, or by 2 with two. The
  // passage to 9 at (12, 12) is the nearer one, so a choice by distance would show. No passage
  // leads to map 4, 5 or 6.
  beforeAll(() => {
    MessageProto.init();
    ConfigManager._dataMap = null;
    tables({
      MapTransferData: `
        id     | mapId  | currX | currY | targetId | type
        string | string | int   | int   | string   | int
        a      | 1      | 12    | 12    | 9        | 0
        b      | 9      | 12    | 12    | 8        | 0
        f      | 8      | 12    | 12    | 3        | 0
        c      | 1      | 14    | 10    | 2        | 5
        d      | 2      | 10    | 12    | 3        | 0
        e      | 3      | 1     | 1     | 1        | 0`,
      MapData: `
        id     | canFlyOut | canFlyIn | transferId
        string | int       | int      | string
        1      | 1         |          | t1
        2      | 0         |          | t2
        3
        4      |           |          | t4
        5      |           | 0        | t5`,
    });
  });
  beforeEach(() => {
    requests.length = 0;
    // Records each message as its id and decoded body instead of sending it. push returns the new
    // length, so the result is true, as for a message that went out.
    SocketManager.instance.sendPbMsg = (id, body) => {
      const type = MessageProto.reqProtoMap.get(id);
      return requests.push([id, type && body && decode(type, body, id)]) > 0;
    };
    GlobalConfig.IS_IN_GAME = true;
    enter('1', 10, 10);
  });

  // The event comes last because a walk that goes on begins on it, and it has to find the new map
  // and the new cell.
  function enter(mapId: string, x: number, y: number): void {
    MapManager.getInstance().doEnterMap(mapId, x, y);
    player.recorrectPos(0, x, y);
    EventCenter.instance.emit(EventType.MAP_LOADED);
  }

  test('walks from passage to passage by the fewest maps, and does there what it was sent for', () => {
    walkTo(8, 8, 'there', '3');
    pass(2000);
    expect(at()).toEqual([14, 10]);
    expect(requests).toMatchObject([[MsgId.C2S_190, { strValue: '2' }]]);
    enter('2', 10, 10);
    pass(2000);
    // The passage of type 5 asks with the id of the map it leads to, the one of type 0 with the
    // map it lies on and its own id.
    expect(requests).toMatchObject([
      [MsgId.C2S_190, {}],
      [MsgId.C2S_193, { strValue: '2', strValue2: 'd' }],
    ]);
    expect(arrived).not.toHaveBeenCalled();
    enter('3', 10, 10);
    pass(2000);
    expect(at()).toEqual([8, 8]);
    expect(arrived).toHaveBeenCalledOnce();
  });

  // The goal is the cell of passage `a` itself, so taking the passage fulfils the order and
  // nothing is left to do on map 9.
  test('is sent onto a passage and takes it: the walk is over', () => {
    PlayerControl.startAutoMoveToMap('1', 12, 12);
    pass(2000);
    enter('9', 10, 10);
    expect(requests).toMatchObject([[MsgId.C2S_193, { strValue2: 'a' }]]);
    expect([data().isAutoMoving, data().autoState]).toEqual([false, AUTO_STATE.autoMoveEnd]);
  });

  test('stands before a passage that is closed to him', () => {
    walkTo(8, 8, 'there', '3');
    pass(2000);
    // The refusal arrives as an event under the id of the request. The command has to go as well,
    // or it would be run at some later arrival.
    EventCenter.instance.emit(MsgId.C2S_190, 402, null, null);
    expect([data().isAutoMoving, data().autoState, data().targetCmd]).toEqual([
      false,
      AUTO_STATE.autoMoveEnd,
      null,
    ]);
  });

  test('flies where no passages lead, and walks on there', () => {
    // Map 1 may be flown out of, and map 4 has a transferId and an empty canFlyIn. Only a 0 there
    // closes a map, as for map 5.
    PlayerControl.startAutoMoveToMap('4', 8, 8);
    pass(1000);
    expect(requests).toMatchObject([[MsgId.C2S_187, { strValue: 't4', strValue2: '1' }]]);
    enter('4', 10, 10);
    pass(2000);
    expect(at()).toEqual([8, 8]);
  });

  // Fighting belongs to the map it was ordered for, so it is dropped on map 3. Any other command
  // is run wherever he lands, even though he never reached (18, 18).
  test.each([
    ['autofight', '1', true],
    ['autofight', '3', false],
    ['arrived', '3', true],
  ])('on the way to "%s" the server takes him to map %s', (cmd, mapId, goesOn) => {
    const run = vi.spyOn(CmdUtils, 'doCmdOption').mockReturnValue();
    control.startAutoMove('1', 18, 18, AUTOMOVE_TYPE.default, { cmd });
    pass(500);
    enter(mapId, 10, 10);
    expect(run.mock.calls.length > 0).toBe(goesOn);
    run.mockRestore();
  });

  test('goes on with what he does until the server takes him elsewhere, and there does what he came for', () => {
    const [yes, no] = [0, 402];
    const maps = MapManager.getInstance();
    const asks = vi.spyOn(NetClient, 'ask');
    /** The answer; a yes comes with the map. */
    const answer = (code: number, mapId = '1') => {
      // The spy lets the real request through, so its id and its refusal callback, the fourth
      // argument, can be taken from the last call.
      const [id, , , refused] = asks.mock.lastCall!;
      if (code === yes) enter(mapId, 10, 10);
      else (refused as (code: number) => void)(code);
      EventCenter.instance.emit(id, code, null, null);
    };
    control.startAutoFight();
    // Four ways to leave the map: entering, leaving, a flight and a walk that needs a flight. None
    // may end the fight before the server agrees.
    const journeys = [
      () => maps.enterMap('4', { cmd: 'arrived', pars: 'there' }),
      () => maps.leaveMap('1', { cmd: 'arrived', pars: 'there' }),
      () => maps.flyByTransfer('t4', { cmd: 'arrived', pars: 'there' }),
      () => PlayerControl.startAutoMoveToMap('4', 8, 8),
    ];
    for (const leave of journeys) {
      leave();
      expect(data().isAutoFighting).toBe(true);
      answer(no);
      expect(data().isAutoFighting).toBe(true);
    }
    // Pressed again before the answer it is the same journey, and the last press says what for.
    const before = asks.mock.calls.length;
    // Two presses may add only one request, and the yes has to run the command of the second
    // press.
    journeys[0]!();
    maps.enterMap('4', { cmd: 'arrived', pars: 'later' });
    answer(yes, '4');
    expect([asks.mock.calls.length - before, arrived.mock.lastCall]).toEqual([1, ['later', undefined]]);
    arrived.mockClear();
    // A no counts for what was asked, not for a later way.
    enter('1', 10, 10);
    expect(arrived).not.toHaveBeenCalled();
    control.startAutoFight();
    journeys[0]!();
    answer(yes, '4');
    expect([data().isAutoFighting, arrived.mock.calls]).toEqual([false, [['there', undefined]]]);
    asks.mockRestore();
  });

  // Map 5 has canFlyIn 0 and map 6 has no row. Map 2 has canFlyOut 0, and no chain of passages
  // leads from it to map 4.
  test.each([
    ['closed to flights', '1', '5'],
    ['unknown', '1', '6'],
    ['left on foot only', '2', '4'],
  ])('says so where there is no way: a map %s', (_why, from, to) => {
    const said = vi.spyOn(MsgManager, 'showErrorText').mockImplementation(() => {});
    enter(from, 10, 10);
    walkTo(8, 8, 'there', to);
    pass(1000);
    // A later change of map must not bring the refused order back to life: no request, no command,
    // and the message stays the only one.
    enter('3', 10, 10);
    expect(said.mock.calls).toEqual([['当前地图无法寻路']]);
    expect([requests, arrived.mock.calls, data().isAutoMoving]).toEqual([[], [], false]);
    said.mockRestore();
  });
});

test('a click on an NPC leads there and speaks to it', () => {
  const talk = vi.fn();
  fillRoom('tasks', { checkNpcTask: talk });
  const npc = put(ThingType.THING_NPC, 16, 10);
  control.doThingClick(npc);
  pass(3000);
  expect(talk.mock.calls).toEqual([[npc.id, null]]);
  // He stops before the cell of the NPC and speaks from there.
  expect(player.logicX).toBeLessThan(16);
  // Whoever leaves is no target any more.
  EventCenter.instance.emit(EventType.NPC_LEAVE_VISUAL, npc.id);
  expect(data().targetId).toBeNull();
});

test('comes within reach of the target before the skill is cast, step by step', () => {
  const casts: number[][] = [];
  // Returns true, as for a skill that was cast, and notes the cell from which it happened.
  fighting.useDefaultSkill = () => casts.push(at()) > 0;
  const monster = put(ThingType.THING_MONSTER, 18, 10, { [NET_ATT.net_pk_relation]: PK_RELATION.ENEMY });
  control.doThingClick(monster, false);
  // The distance in cells from which the skill reaches: with the monster at x 18 he has to stop at
  // 18 - 3 = 15.
  data().moveToNearAttack = 3;
  player.quickDoNextAction();
  pass(3000);
  expect(casts).toEqual([[15, 10]]);
  expect(data().moveToNearAttack).toBe(0);
  // No entry names a cell beyond 15, so he was never sent towards the monster's own cell and
  // halted on the way.
  expect(told.every(([, , x]) => x! <= 15)).toBe(true);

  // Here -1 brings him a single cell nearer, from 15 to 14, however much time is left.
  data().moveToNearAttack = -1;
  pass(1000);
  expect(at()).toEqual([14, 10]);
});

test('an enemy that cannot be hit at once is attacked again and again, until another thing is chosen', () => {
  // False means that the skill was not cast, so the control has to keep trying.
  const cast = vi.fn(() => false);
  fighting.useDefaultSkill = cast;
  const enemies = [12, 8].map((x) =>
    put(ThingType.THING_MONSTER, x, 10, { [NET_ATT.net_pk_relation]: PK_RELATION.ENEMY }),
  );
  control.doThingClick(enemies[0]!);
  pass(300);
  expect(cast.mock.calls.length).toBeGreaterThan(2);
  // With false the click only chooses the target, so the attack on the first enemy ends and none
  // begins on the second.
  control.doThingClick(enemies[1]!, false);
  expect([data().targetId, data().attackTargetId]).toEqual([enemies[1]!.id, null]);
});

const hit = () => player.notifyStopMove();
/**
 * Unlike `enter` this sends no MAP_LOADED: the player is moved within the same map, and the walk
 * has to end without that event.
 */
const beam = () => {
  MapManager.getInstance().doEnterMap('1', 20, 20);
  player.recorrectPos(0, 20, 20);
};
test.each([
  ['a blow', 100, hit],
  ['a jump to another place', 100, beam],
  ['a jump before it began', 0, beam],
])('a walk that is ended by %s is over, and nothing says that it goes on', (_what, ms, end) => {
  // Both places that hold the current map must say 1, so that the jump counts as one within the
  // map.
  data().curMapId = MapManager.getInstance().mCurMapId = '1';
  // A step is already running when the order comes, so the walk has to wait for it.
  player.doMoveActionByDir(0, ActionType.WALK);
  walkTo(15, 15, 'nothing');
  // With 100 this lets 550 ms pass, and the walk is under way. With 0 no frame runs, and the jump
  // comes while the order is still waiting.
  pass(ms && 450 + ms);
  end();
  pass(200);
  // Taken 200 ms after the end, so that a movement still running out does not count as going on.
  const place = at();
  pass(3000);
  expect([at(), data().isAutoMoving, data().autoState]).toEqual([place, false, AUTO_STATE.autoMoveEnd]);
});

describe('a click in the middle of something else is obeyed', () => {
  // The collect time decides where he stops: with 0 on the plant's own cell (16, 10), with 2000 on
  // a cell next to it.
  const herb = (time = 0) =>
    put(ThingType.THING_COLLECT, 16, 10, {
      [NET_ATT.net_pk_relation]: PK_RELATION.COLLECT,
      [NET_ATT.net_collecttime]: time,
    });

  test.each([
    ['is picked up while standing on it', 0, [16, 10]],
    ['takes time and is gathered from beside it', 2000, [15, 9]],
  ])('a plant that %s, after the character was steered', (_what, time, end) => {
    const plant = herb(time);
    player.touchMoveByOffsetPos({ x: 0, y: 500 });
    play(20);
    player.touchMoveEnd();
    control.doThingClick(plant);
    pass(4000);
    expect(at()).toEqual(end);
  });

  test('a plant, at once', () => {
    pass(100);
    control.doThingClick(herb());
    // No frame has passed since the click, so the walk must begin within the click itself.
    expect(player.isMoving).toBe(true);
  });

  // The beginnings are functions because these rows are built before beforeEach has made the
  // control and the world.
  test.each([
    ['walks elsewhere', () => control.startAutoMove('1', 10, 16)],
    ['is on the way to a plant', () => control.doThingClick(herb())],
  ])('an enemy, while the skill is not ready and the character %s', (_what, begin) => {
    const cast = vi.fn(() => false);
    fighting.useDefaultSkill = cast;
    begin();
    pass(300);
    control.doThingClick(
      put(ThingType.THING_MONSTER, 12, 12, { [NET_ATT.net_pk_relation]: PK_RELATION.ENEMY }),
    );
    pass(4000);
    // Only casts after 4 seconds count. Tries made right after the click would not prove that the
    // attack is still being repeated.
    cast.mockClear();
    pass(300);
    expect(cast).toHaveBeenCalled();
  });
});

test('after a minute of standing idle a beginner goes on with the main task, unless he is nearly dead', () => {
  const begin = vi.fn();
  fillRoom('tasks', { remind: begin });
  player.getData().setValue(NET_ATT.net_maxhp, 100);
  // The counts add up over the rows, so the one case that fires has to be the last. Level 100
  // still counts as a beginner and 101 does not, and 20 of 100 life is too little where 21 is
  // enough.
  for (const [level, life, times] of [
    [101, 100, 0],
    [100, 20, 0],
    [100, 21, 1],
  ] as const) {
    // The level is read from the player data, but life from the data of the character on the map,
    // so each is set in its own place.
    data().netData.setValue(NET_ATT.net_level, level);
    player.getData().setValue(NET_ATT.net_hp, life);
    pass(70_000);
    expect(begin).toHaveBeenCalledTimes(times);
  }
});
