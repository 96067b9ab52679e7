/*
 * Gives actors orders in a headless world, lets time pass and checks which action they play, on
 * which cell they count as standing and where their node is. The cell and the node are compared
 * separately, because after a correction or a blow the cell changes at once while the node glides
 * after it. Delayed deaths hang on TimeManager, which the tests move on themselves. Lengths of
 * time are chosen just before or after the end of an action, so changing a speed or a glide time
 * shifts what is expected.
 */
import { beforeEach, expect, test } from 'vitest';
import { NET_ATT } from '../../data/attr/NetAtt';
import { ActionType, DIR, ThingType } from '../../data/const/ThingConst';
import { EventCenter } from '../../kit/EventCenter';
import { EventType } from '../../kit/EventType';
import { TimeManager } from '../../kit/TimeManager';
import { play, put, startWorld, told } from '../headless';
import { ThingUtils } from '../map/ThingUtils';
import type { ThingManager } from './ThingManager';

const { Stand, WALK, DIE, ATTACK } = ActionType;
const { DIR_RIGHT, DIR_DOWN } = DIR;
const { THING_USER, THING_MONSTER, THING_FOLLOWER } = ThingType;

let things: ThingManager;
beforeEach(() => {
  things = startWorld();
});

test('steps follow each other without a gap, whatever the frame rate', () => {
  const user = put(THING_USER, 1, 1);
  const from = user.node.x;
  for (const x of [2, 3, 4]) user.notifyWalk(DIR_RIGHT, x, 1);
  // 10 frames of 100 ms: 2 steps of 450 ms and 100 ms of the third.
  for (let i = 0; i < 10; i++) things.onFrame(0.1);
  // Frame 5 ends the first step with 50 ms to spare, which count for the second. If they were
  // lost, each step would take 5 whole frames and the actor would be at 140 instead of 155.
  expect(user.node.x).toBe(from + 140 + Math.floor(70 * (100 / 450)));
});

test('a skill waits for the end of the step, but replaces what a standing actor has to do', () => {
  const user = put(THING_USER, 1, 1);
  user.notifyWalk(DIR_RIGHT, 2, 1);
  // The direction is worked out now, from cell 1, 1 down to 1, 5, although the blow is struck from
  // 2, 1.
  user.notifyUseSkill(ATTACK, 1, 5, 300);
  expect(user.actionType).toBe(WALK);
  play(460);
  expect([user.actionType, user.dir]).toEqual([ATTACK, DIR_DOWN]);
  play(300);
  expect(user.actionType).toBe(Stand);
  // The target is the actor's own cell, which gives no direction, so it keeps the one it has.
  user.notifyUseSkill(ATTACK, 2, 1, 300);
  expect([user.actionType, user.dir]).toEqual([ATTACK, DIR_DOWN]);
});

test('steps that wait for their turn are neither taken after a stop nor lost by a blow', () => {
  const user = put(THING_USER, 1, 1);
  user.notifyWalk(DIR_RIGHT, 2, 1);
  user.notifyWalk(DIR_RIGHT, 3, 1);
  // The stop names the cell next to the node, so the actor glides there, and the queued step to
  // column 3 is dropped.
  user.notifyStopMove(2, 1);
  play(2000);
  expect([user.logicX, user.node.x]).toEqual([2, ThingUtils.logicPos2PixesPosX(2)]);
  user.notifyUseSkill(ATTACK, 2, 5, 300);
  user.notifyWalk(DIR_RIGHT, 3, 1);
  // The step to column 3 still waits behind the first blow. The second blow clears the queue but
  // takes over that step's cell, and the node glides there in 120 ms, well within the 200 played.
  user.notifyUseSkill(ATTACK, 3, 5, 300);
  play(200);
  expect([user.actionType, user.logicX, user.node.x]).toEqual([ATTACK, 3, ThingUtils.logicPos2PixesPosX(3)]);
});

test('a monster walks its path cell by cell, and strikes in the middle of a step', () => {
  const monster = put(THING_MONSTER, 5, 5);
  monster.addWalkPath(DIR_RIGHT, 2);
  monster.addWalkPath(DIR_DOWN, 2);
  monster.doWalk();
  play(3 * 480 + 20);
  expect([monster.logicX, monster.logicY, monster.actionType]).toEqual([7, 6, WALK]);
  // Now 320 of 480 ms into the fourth step: past its middle, so the cell is already 7, 7 while the
  // node is still short of it.
  play(300);
  monster.notifyUseSkill(ATTACK, 8, 7, 300);
  expect([monster.logicX, monster.logicY, monster.actionType]).toEqual([7, 7, ATTACK]);
  play(200);
  const { x, y } = monster.node;
  expect({ x, y }).toEqual(ThingUtils.logicPos2PixesPos(7, 7));
  play(2000);
  expect([monster.logicX, monster.logicY, monster.actionType]).toEqual([7, 7, Stand]);
});

test('a monster that is sent elsewhere in mid-step does not jump, and is pushed before it goes on', () => {
  const monster = put(THING_MONSTER, 5, 5);
  monster.addWalkPath(DIR_RIGHT, 3);
  monster.doWalk();
  play(200);
  // After 200 of 480 ms the node is 29 points on its way and still in cell 5, 5, so the stop must
  // not set it back to the middle.
  const { x } = monster.node;
  monster.cancleMoving();
  monster.notifyStopMove(5, 5);
  monster.addWalkPath(DIR_DOWN, 2);
  monster.doWalk();
  expect(monster.node.x).toBe(x);

  monster.notifyHitBack(Stand, 8, 5, 320);
  // Time for one step, the push and one more step: down to 5, 6, pushed to 8, 5, down to 8, 6.
  // With both steps before the push it would end at 8, 5.
  play(480 + 320 + 480);
  expect([monster.logicX, monster.logicY]).toEqual([8, 6]);

  monster.notifyHitBack(Stand, 12, 6, 320);
  play(100);
  monster.notifyUseSkill(ATTACK, 8, 6, 300);
  // Only 300 of the push's 320 ms have passed, so standing in the middle of column 12 shows that
  // the blow turned the rest into the short glide.
  play(200);
  expect([monster.logicX, monster.node.x]).toEqual([12, ThingUtils.logicPos2PixesPosX(12)]);
});

test('a killed monster falls after the delay and is gone; one that can rise waits hidden', () => {
  const [monster, phoenix] = [
    put(THING_MONSTER, 1, 1),
    put(THING_MONSTER, 2, 2, { [NET_ATT.net_can_relive]: true }),
  ];
  let removed = 0;
  EventCenter.instance.on(EventType.THING_REMOVE, () => removed++, monster);
  // This way is laid down but not begun. Rising must forget it, so the phoenix is still in column
  // 2 at the end.
  phoenix.addWalkPath(DIR_RIGHT, 5);
  for (const one of [monster, phoenix]) {
    one.notifyDead(0.15);
    // A second report of the death keeps the timer that runs already, so there is one fall and one
    // removal.
    one.notifyDead(0.15);
  }
  play(100);
  expect(monster.actionType).toBe(Stand);
  TimeManager.instance.onFrame(0.2);
  expect(monster.actionType).toBe(DIE);
  play(3000);
  expect([things.getThing(monster.id), removed]).toEqual([null, 1]);
  expect([things.getThing(phoenix.id), phoenix.node.active]).toEqual([phoenix, false]);
  phoenix.notifyRelive();
  play(2000);
  expect([phoenix.node.active, phoenix.actionType, phoenix.isDead()]).toEqual([true, Stand, false]);
  expect(phoenix.logicX).toBe(2);
});

test('the dead lie still until they are called back', () => {
  const user = put(THING_USER, 1, 1);
  user.notifyDead();
  TimeManager.instance.onFrame(0.1);
  play(3000);
  // The order is queued and its turn comes, but doAction keeps the dead in DIE, and without a step
  // type nothing moves.
  user.notifyWalk(DIR_RIGHT, 2, 1);
  play(3000);
  expect([user.actionType, user.logicX]).toEqual([DIE, 1]);
  user.notifyDead(0.1);
  // Rising clears the timer of the fall; otherwise the actor would drop 0.1 s later although it
  // lives.
  user.notifyRelive();
  TimeManager.instance.onFrame(0.2);
  expect(user.actionType).toBe(Stand);
});

test('a pet runs any way in one go; only the own one tells the server', () => {
  const pet = put(THING_FOLLOWER, 1, 1, { [NET_ATT.net_owner_id]: 'somebody', [NET_ATT.net_speed]: 5 });
  pet.notifyWalk(DIR_RIGHT, 11, 1);
  // 700 points: 7 times 450 ms at speed 5.
  play(620);
  // The run takes 3150 / 5 = 630 ms: at 620 it still runs, at 640 it has arrived.
  expect(pet.actionType).toBe(ActionType.RUN);
  play(20);
  expect([pet.actionType, pet.logicX]).toEqual([Stand, 11]);
  pet.notifyStopMove(3, 3);
  expect(told).toEqual([]);
  pet.isSelfPet = true;
  pet.notifyStopMove(3, 3);
  expect(told).toEqual([[218, DIR_RIGHT, 3, 3, 2]]);
});

test('the flying artifact comes along at once when its owner is suddenly elsewhere', () => {
  // There is no such direction.
  const user = put(THING_USER, 1, 1, { [NET_ATT.net_fabao_res]: 600_301, [NET_ATT.net_dir]: 9 });
  const fromOwner = () => [user.fabao!.node.x - user.node.x, user.fabao!.node.y - user.node.y];
  const beside = fromOwner();
  // 29 cells are more than the 2 that are glided, so the owner jumps. No frame passes before the
  // check: the artifact has to move within this call.
  user.recorrectPos(user.dir, 30, 30);
  expect(fromOwner()).toEqual(beside);
});

test('the plate stands above the head, and the ring of the chosen one shows friend or enemy', () => {
  const user = put(THING_USER, 1, 1);
  const { mHead } = user;
  expect([mHead!.node.x, mHead!.node.y]).toEqual([user.node.x, user.node.y + 80]);
  user.doMouseClick();
  expect(user.effectComps.get('selected')?.effectId).toBe(500043);
  // The ring is shown already, so a change of the relation has to exchange its effect.
  user.setAttValue(NET_ATT.net_pk_relation, 1);
  expect(user.effectComps.get('selected')?.effectId).toBe(500041);
  // Choosing somebody else takes the ring from the first.
  put(THING_USER, 2, 2).doMouseClick();
  expect(user.effectComps.get('selected')).toBe(null);
});
