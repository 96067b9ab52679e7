/*
 * Checks the registry in a headless world: removal during a frame, clearing for a new map, the
 * sight of people, the searches by cell and the choice by touch. Each test starts its own world
 * with startWorld, puts things on cells and, where frames matter, lets time run with play.
 * Expected lists follow from the distances between those cells.
 */
import { expect, test } from 'vitest';
import { NET_ATT } from '../../data/attr/NetAtt';
import { DIR, ThingType } from '../../data/const/ThingConst';
import { GlobalConfig } from '../../data/player/GlobalConfig';
import { EventCenter } from '../../kit/EventCenter';
import { EventType } from '../../kit/EventType';
import { play, put, putPlayer, startWorld } from '../headless';
import type { ThingBase } from './ThingBase';

const { THING_NONE, THING_NPC, THING_USER, THING_MONSTER, THING_ITEM, THING_COLLECT } = ThingType;

test('what leaves while the actors are driven leaves once, after the round', () => {
  const things = startWorld();
  const [first, second] = [put(THING_USER, 1, 1), put(THING_USER, 2, 2)];
  const seen: string[] = [];
  EventCenter.instance.on(EventType.THING_REMOVE, (id: string) => seen.push(id), first);
  // Both calls fall within the round, so the id is queued twice. The second removal then finds
  // nothing in the map and emits no event, and until the round ends the thing can still be found.
  first.onFrame = () => {
    things.removeThing(second.id);
    things.removeThing(second.id);
    expect(things.getThing(second.id)).toBe(second);
  };
  play(20);
  expect(things.getThing(second.id)).toBe(null);
  expect(seen).toEqual([second.id]);
});

test('a new map keeps the own character, the same map also its people', () => {
  const things = startWorld();
  const player = putPlayer(1, 1);
  const npc = put(THING_NPC, 2, 2);
  put(THING_USER, 3, 3);
  things.removeAllThing(THING_NPC);
  expect(things.mThingArr).toEqual([player, npc]);
  // Without an argument the kind to keep is the own character's, so now the NPC goes as well.
  things.removeAllThing();
  expect(things.mThingArr).toEqual([player]);
  things.removeAllThings();
  expect(things.playerThing).toBe(null);
});

test('people of the place are there only near the player', () => {
  startWorld();
  const player = putPlayer(1, 1);
  // 20 cells from the player, and sight needs fewer than 20. One step to x = 2 makes it 19.
  const npc = put(THING_NPC, 21, 1);
  play(20);
  expect(npc.isAttached()).toBe(false);
  player.setLogicPos(2, 1);
  play(20);
  expect(npc.node.activeInTree).toBe(true);
  player.setLogicPos(1, 1);
  play(20);
  // Once attached it stays in its layer and is only switched off, hence the check of active here
  // and of isAttached above.
  expect(npc.node.active).toBe(false);
});

test('who stands where', () => {
  const things = startWorld();
  const at = (type: ThingType, x: number, y: number, dead = false) =>
    put(type, x, y, { [NET_ATT.net_dead]: dead });
  const named = {
    monster: at(THING_MONSTER, 10, 10),
    corpse: at(THING_MONSTER, 10, 10, true),
    fallen: at(THING_USER, 10, 10, true),
    right: at(THING_MONSTER, 12, 11),
    farRight: at(THING_MONSTER, 13, 10),
    diagonal: at(THING_MONSTER, 12, 12),
    up: at(THING_COLLECT, 10, 8),
    drop: at(THING_ITEM, 11, 10),
  };
  // Gives names in the order of the table above, so the drawing order is not tested here.
  const names = (found: readonly ThingBase[]) =>
    Object.entries(named)
      .filter(([, thing]) => found.includes(thing))
      .map(([name]) => name);
  const { DIR_RIGHT, DIR_DOWN_RIGHT, DIR_UP } = DIR;

  expect(names(things.getThingByType(THING_MONSTER))).toEqual(['monster', 'right', 'farRight', 'diagonal']);
  // Of the dead, only monsters are skipped in searches by cell, so the fallen user counts and the
  // corpse does not.
  expect(names(things.getThingAtPos(10, 10, THING_NONE))).toEqual(['monster', 'fallen']);
  expect(names(things.getThingAtPos(10, 10, THING_MONSTER, false))).toEqual(['monster', 'corpse']);
  // This search skips the dead of any kind, so the fallen user is missing too.
  expect(names(things.getAroundThings(THING_NONE, 10, 10, 0))).toEqual(['monster']);
  expect(names(things.getAroundThings(THING_NONE, 10, 10, 1))).toEqual(['monster', 'drop']);
  expect(names(things.getAroundThings(THING_MONSTER))).toHaveLength(4);
  // A cell counts if it lies at least as far ahead as aside: 2 and 1 for right, 2 and 2 for
  // diagonal, which is just on the edge. farRight is 3 ahead, beyond the range of 2.
  expect(names(things.getSectorThings(THING_MONSTER, 10, 10, 2, 0, DIR_RIGHT))).toEqual([
    'monster',
    'right',
    'diagonal',
  ]);
  expect(names(things.getSectorThings(THING_NONE, 10, 10, 2, 0, DIR_UP))).toEqual([
    'monster',
    'fallen',
    'up',
  ]);
  // Width 2 allows less than ceil(2 / 2) = 1 cell aside, so only the middle row. Width 3 below
  // allows less than 2, which lets in right but not diagonal.
  expect(names(things.getRectangeThings(THING_MONSTER, 10, 10, 3, 2, DIR_RIGHT))).toEqual([
    'monster',
    'farRight',
  ]);
  expect(names(things.getRectangeThings(THING_MONSTER, 10, 10, 3, 3, DIR_RIGHT))).toEqual([
    'monster',
    'right',
    'farRight',
  ]);
  expect(names(things.getRectangeThings(THING_MONSTER, 10, 10, 3, 1, DIR_DOWN_RIGHT))).toEqual([
    'monster',
    'diagonal',
  ]);
});

test('with Ctrl held, people of the place are chosen before what stands in front of them', () => {
  const things = startWorld();
  putPlayer(1, 1);
  const monster = put(THING_MONSTER, 2, 2);
  const npc = put(THING_NPC, 2, 2);
  // Both now answer to any point, so only the order of the search decides; the monster was put
  // first.
  for (const thing of [monster, npc]) thing.isTouched = () => true;
  expect(things.getTouchThing(0, 0)).toBe(monster);
  GlobalConfig.isCtrlDown = true;
  expect(things.getTouchThing(0, 0)).toBe(npc);
  // The flag is global and would otherwise carry over into later tests.
  GlobalConfig.isCtrlDown = false;
});
