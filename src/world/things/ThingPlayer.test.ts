/*
 * Drives the own character through a headless world and checks what it tells the server, which
 * arrivals it reports and where it ends up. `enter` builds a fresh world and player, `play` lets
 * milliseconds pass, and the messages sent gather in `told` while arrivals gather in `arrived`.
 * Both lists are in order of time, so the tests can compare whole walks, with a step lasting 450
 * ms whether it covers one cell or two.
 */
import { beforeEach, expect, test } from 'vitest';
import { NET_ATT } from '../../data/attr/NetAtt';
import { ActionType, AUTOMOVE_TYPE, DIR } from '../../data/const/ThingConst';
import { EventType } from '../../kit/EventType';
import { play, putPlayer, startWorld, told } from '../headless';
import type { ThingPlayer } from './ThingPlayer';

const { DIR_UP, DIR_UP_RIGHT, DIR_RIGHT, DIR_DOWN } = DIR;
/**
 * Ids of the messages for a step and for a halt; direction, cell and mode follow. A halt has mode
 * 2.
 */
const [STEP, STOP] = [184, 186];
const [WALK, RUN] = [0, 1];

let player: ThingPlayer;
let arrived: number[][];
/**
 * The listener sits on the player's node, so a new player needs a new one.
 */
function enter(x: number, y: number, rows?: string[]): void {
  startWorld(rows);
  player = putPlayer(x, y);
  arrived = [];
  player.node.on(EventType.AUTOMOVE_END, (...args: number[]) => arrived.push(args));
}
beforeEach(() => enter(10, 10));

test('two equal steps are one run of two cells in the time of one', () => {
  expect(player.startAutoMove2Pos(15, 10, AUTOMOVE_TYPE.move_to_pos)).toBe(true);
  expect(player.startAutoMove2Pos(15, 10, AUTOMOVE_TYPE.move_to_pos)).toBe(false);
  // Five cells are two runs and a walk, hence three steps; 20 ms before their end nothing may have
  // arrived.
  play(3 * 450 - 20);
  expect(arrived).toEqual([]);
  play(20);
  expect(told).toEqual([
    [STEP, DIR_RIGHT, 12, 10, RUN],
    [STEP, DIR_RIGHT, 14, 10, RUN],
    [STEP, DIR_RIGHT, 15, 10, WALK],
  ]);
  expect(arrived).toEqual([[15, 10, AUTOMOVE_TYPE.move_to_pos]]);
  expect(player.actionType).toBe(ActionType.Stand);
});

test('the last step of a way that leads up is a single one', () => {
  player.startAutoMove2Pos(10, 7, AUTOMOVE_TYPE.move_to_pos);
  play(2000);
  expect(told).toEqual([
    [STEP, DIR_UP, 10, 8, RUN],
    [STEP, DIR_UP, 10, 7, WALK],
  ]);
});

test('walks up to an NPC on a blocked cell, and onto no other blocked cell', () => {
  enter(1, 1, ['..........', '........#.', '..........']);
  expect(player.startAutoMove2Pos(8, 1, AUTOMOVE_TYPE.move_to_pos)).toBe(false);
  expect(player.startAutoMove2Pos(8, 1, AUTOMOVE_TYPE.move_to_npc)).toBe(true);
  play(4000);
  expect(arrived).toEqual([[8, 1, AUTOMOVE_TYPE.move_to_npc]]);
  // Squared distance: fewer than three cells away is near enough for an NPC, though the arrival
  // names the NPC's own cell.
  expect((player.logicX - 8) ** 2 + (player.logicY - 1) ** 2).toBeLessThan(9);
});

test('follows the pointer: walks when it is near, runs when it is far, goes around what is in the way', () => {
  player.touchMoveByPos({ x: player.node.x + 99, y: player.node.y });
  play(20);
  // Given in the middle of a step, this waits for its end. A length of 100 is just enough to run,
  // 99 was not.
  player.touchMoveByOffsetPos({ x: 0, y: -100 });
  play(460);
  expect(told).toEqual([
    [STEP, DIR_RIGHT, 11, 10, WALK],
    [STEP, DIR_DOWN, 11, 12, RUN],
  ]);
  // Let go during the run, it still finishes it, and the end counts as an arrival.
  player.touchMoveEnd();
  play(460);
  expect(arrived).toEqual([[11, 12, AUTOMOVE_TYPE.touch_to_pos]]);

  enter(0, 1, ['.....', '.#...', '.....']);
  player.touchMoveByPos({ x: player.node.x + 210, y: player.node.y });
  play(20);
  expect(told).toEqual([[STEP, DIR.DIR_UP_RIGHT, 1, 0, WALK]]);
});

test('who is steered against a shore comes to rest there', () => {
  enter(1, 3, [
    '..##########',
    '....########',
    '....########',
    '...#########',
    '...#########',
    '....########',
  ]);
  // The offset moves along with the player, so the goal is never reached; rest comes from refusing
  // to step back onto cells of its trail.
  player.touchMoveByOffsetPos({ x: 237, y: 37 });
  play(5000);
  const steps = told.length;
  play(5000);
  expect(told).toHaveLength(steps);
});

test.each([
  ['follows the pointer', () => player.touchMoveByOffsetPos({ x: 500, y: 0 })],
  ['walks by itself', () => player.startAutoMove2Pos(20, 10, AUTOMOVE_TYPE.move_to_pos)],
])('who is stunned stops where he is, and goes on when he can move again: who %s', (_what, go) => {
  go();
  // Just over half of a two-cell run from 10 to 12, so the halt falls on cell 11.
  play(240);
  player.setAttValue(NET_ATT.disable_move, 1);
  expect(told.at(-1)).toEqual([STOP, DIR_RIGHT, 11, 10, 2]);
  told.length = 0;
  expect(player.autoMoveOneStep(5, 5)).toBe(false);
  play(2000);
  expect(told).toEqual([]);
  player.setAttValue(NET_ATT.disable_move, 0);
  play(1000);
  expect(told[0]).toEqual([STEP, DIR_RIGHT, 13, 10, RUN]);
});

test.each([
  [
    'follows the pointer',
    () => player.touchMoveByOffsetPos({ x: 500, y: 0 }),
    [STEP, DIR_RIGHT, 12, 14, RUN],
  ],
  [
    'walks by itself',
    () => player.startAutoMove2Pos(20, 10, AUTOMOVE_TYPE.move_to_pos),
    [STEP, DIR_UP_RIGHT, 12, 12, RUN],
  ],
])('a push carries it away, and it goes on from there: who %s', (_what, go, next) => {
  // The push lasts 320 ms, so the order given during it may take effect at 340 but not at 300.
  player.notifyHitBack(ActionType.Stand, 10, 14, 320);
  go();
  play(300);
  expect(told).toEqual([]);
  play(40);
  expect(told).toEqual([next]);
});

test('a correction by the server is a short glide, and the walk goes on from there', () => {
  player.startAutoMove2Pos(20, 10, AUTOMOVE_TYPE.move_to_pos);
  play(460);
  const { x } = player.node;
  player.recorrectPos(0, 10, 10);
  expect(player.getLogicPos()).toEqual({ x: 10, y: 10 });
  // The logical cell jumps at once, while the picture has yet to glide there.
  expect(player.node.x).toBe(x);
  play(60);
  expect(player.node.x).toBeLessThan(x);
  expect(player.getLogicPos()).toEqual({ x: 10, y: 10 });
  play(5 * 450 + 80);
  expect(arrived).toEqual([[20, 10, AUTOMOVE_TYPE.move_to_pos]]);

  player.startAutoMove2Pos(10, 10, AUTOMOVE_TYPE.move_to_pos);
  player.recorrectPos(0, 10, 10);
  play(140);
  expect(arrived[1]).toEqual([10, 10, AUTOMOVE_TYPE.move_to_pos]);
});

test.each([1, 3, 5, 7])('a step in direction %i touches no cell beside its way', (dir) => {
  // The middle of the step is at 225 ms, where x and y must change together.
  for (const ms of [218, 222, 228, 232]) {
    enter(10, 10);
    player.doMoveActionByDir(dir, ActionType.WALK);
    const [, , x, y] = told[0]!;
    play(ms);
    player.notifyStopMove();
    expect(['10,10', `${x},${y}`]).toContain(`${player.logicX},${player.logicY}`);
  }
});

test('who is pushed and stunned in the middle of a step gets to that cell at once', () => {
  player.touchMoveByOffsetPos({ x: 500, y: 0 });
  play(200);
  player.notifyHitBack(ActionType.Stand, 8, 10, 320);
  player.setAttValue(NET_ATT.disable_move, 1);
  // Without the halt, the step's remaining 250 ms would come before the push's 320.
  play(340);
  expect(player.getLogicPos()).toEqual({ x: 8, y: 10 });
});
