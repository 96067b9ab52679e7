/*
 * Drives the control of the player's own character through a small world without a screen, with
 * time moved by hand. Each test gives an order or a click, lets `pass` run the clock, the timers
 * and the actors, and then looks at the position, the player data and `told`. `fighting`, the
 * rooms and the commands are shared objects whose functions the tests replace with their own.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { NET_ATT } from '../data/attr/NetAtt';
import { AUTO_STATE, PK_RELATION } from '../data/const/combat';
import { AUTOMOVE_TYPE } from '../data/const/things';
import { GlobalData } from '../data/player/GlobalData';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { fillRoom } from '../kit/rooms';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { TimeManager } from '../kit/TimeManager';
import { commands } from '../ui/CmdUtils';
import { play, put, putPlayer, startWorld, told } from '../world/headless';
import { ThingType } from '../world/ThingConst';
import type { ThingPlayer } from '../world/things/ThingPlayer';
import { fighting } from './fighting';
import { PlayerControl } from './PlayerControl';

/**
 * The functions as they were before any test; `beforeEach` puts them back, since some tests
 * exchange `useDefaultSkill`.
 */
const neutral = { ...fighting };
const arrived = vi.fn();
commands.set('arrived', arrived);

let player: ThingPlayer;
let control: PlayerControl;
const data = () => GlobalData.playerData;
const at = () => [player.logicX, player.logicY];
/**
 * The map is the current one unless another is named, so the way needs no change of map.
 */
const walkTo = (x: number, y: number, what: string, mapId = '1') =>
  PlayerControl.startAutoMoveToMap(mapId, x, y, AUTOMOVE_TYPE.default, { cmd: 'arrived', pars: what });

/** Actors and timers, as the frames of the game drive them. */
function pass(ms: number): void {
  // In slices of 20 ms, since one big step would skip what happens between two frames: 100 ms are
  // five rounds, 50 ms are three. The clock goes first, so that timers and actors of a round see
  // the new time.
  for (let left = ms; left > 0; left -= 20) {
    SvrTimeUtils.onFrame(0.02);
    TimeManager.instance.onFrame(0.02);
    play(20);
  }
}

// The old control goes before the new world comes, and `init` runs last, when map and player
// exist.
beforeEach(() => {
  Object.assign(fighting, neutral);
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
  expect(control.getAutoMoveCmd()).toEqual({ cmd: 'goto', pars: ['1', 14, 10] });
  walkTo(14, 10, 'second');
  pass(1000);
  expect(at()).toEqual([14, 10]);
  // The second order sends nothing more for the way, and only its command is carried out on
  // arrival.
  expect(told).toHaveLength(2);
  expect(arrived.mock.calls).toEqual([['second', undefined]]);
  expect([data().isAutoMoving, data().autoState]).toEqual([false, AUTO_STATE.autoMoveEnd]);
});

test('a character that is busy sets out when it has finished', () => {
  // The drag keeps the character busy, so the order is only remembered in `needAutoMove`; it sets
  // out after `touchMoveEnd`.
  player.touchMoveByOffsetPos({ x: 500, y: 0 });
  play(20);
  control.startAutoMove('1', 10, 13);
  expect(control.needAutoMove).toBe(true);
  player.touchMoveEnd();
  pass(3000);
  expect(control.needAutoMove).toBe(false);
  expect(at()).toEqual([10, 13]);
});

test('where no way leads it stands, and nothing says that it walks', () => {
  // The target 1, 1 is itself a wall. World and player are new here, so `init` has to run again.
  startWorld(['....', '.###', '.#.#', '.###']);
  player = putPlayer(0, 0);
  control.init();
  walkTo(1, 1, 'wall');
  expect([data().autoState, player.isMoving]).toEqual([AUTO_STATE.autoMoveEnd, false]);
});

test('a click on an NPC leads there and speaks to it', () => {
  const talk = vi.fn();
  fillRoom('tasks', { checkNpcTask: talk });
  const npc = put(ThingType.THING_NPC, 16, 10);
  control.doThingClick(npc);
  pass(3000);
  // Talking starts on arrival, and beside the NPC: the character never enters cell 16.
  expect(talk.mock.calls).toEqual([[npc.id, null]]);
  expect(player.logicX).toBeLessThan(16);
  // Whoever leaves is no target any more.
  EventCenter.instance.emit(EventType.NPC_LEAVE_VISUAL, npc.id);
  expect(data().targetId).toBeNull();
});

test('comes within reach of the target before the skill is cast, step by step', () => {
  const casts: number[][] = [];
  // `push` returns the new length, so this notes the cell and also reports a successful cast.
  fighting.useDefaultSkill = () => casts.push(at()) > 0;
  const monster = put(ThingType.THING_MONSTER, 18, 10, { [NET_ATT.net_pk_relation]: PK_RELATION.ENEMY });
  control.doThingClick(monster, false);
  // The monster stands at 18 and the reach is 3, so the cast comes from 15. Both values are
  // cleared afterwards, and no step beyond 15 was ever told.
  Object.assign(data(), { followTargetId: monster.id, moveToNearAttack: 3 });
  player.quickDoNextAction();
  pass(3000);
  expect(casts).toEqual([[15, 10]]);
  expect([data().followTargetId, data().moveToNearAttack]).toEqual([null, 0]);
  expect(told.every(([, , x]) => x! <= 15)).toBe(true);

  // A negative value leads away instead: from 15 one cell back to 14.
  data().moveToNearAttack = -1;
  pass(1000);
  expect(at()).toEqual([14, 10]);
});

test('an enemy that cannot be hit at once is attacked again and again, until another thing is chosen', () => {
  // False means that nothing was cast, so the attack is tried again, more than twice within 300
  // ms.
  const cast = vi.fn(() => false);
  fighting.useDefaultSkill = cast;
  const enemies = [12, 8].map((x) =>
    put(ThingType.THING_MONSTER, x, 10, { [NET_ATT.net_pk_relation]: PK_RELATION.ENEMY }),
  );
  control.doThingClick(enemies[0]!);
  pass(300);
  expect(cast.mock.calls.length).toBeGreaterThan(2);
  // With `false` the other enemy is only chosen, not attacked, and the old attack must end.
  control.doThingClick(enemies[1]!, false);
  expect([data().targetId, data().attackTargetId]).toEqual([enemies[1]!.id, null]);
});

test('after a minute of standing idle a beginner goes on with the main task', () => {
  const begin = vi.fn();
  fillRoom('tasks', { beginAutoMainTask: begin });
  data().netData.setValue(NET_ATT.net_level, 101);
  // The first round stands idle at level 101 and nothing begins; then the level is set to 100, and
  // the second round starts the task once. Each round lasts 70 seconds, safely over the minute.
  for (const times of [0, 1]) {
    pass(70_000);
    expect(begin).toHaveBeenCalledTimes(times);
    data().netData.setValue(NET_ATT.net_level, 100);
  }
});
