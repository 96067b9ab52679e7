/*
 * Drives BuffManager in a headless world that holds a player and one monster, and builds that
 * world again before every test. Messages shaped like the server's go in through updateBuff or
 * initBuff, and the tests read what these leave behind: counters, colours, the buff map and the
 * lent skills. The last test also starts the managers of skills and quick bar, which come after
 * the buffs at a login.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { tables } from '../../tests/tables';
import { NET_ATT } from '../data/attr/NetAtt';
import { ThingType } from '../data/const/ThingConst';
import { GlobalData } from '../data/player/GlobalData';
import { create } from '../net/message';
import { NetClient } from '../net/NetClient';
import { BufferMsg } from '../net/proto/messages';
import { put, putPlayer, startWorld } from '../world/headless';
import type { Thing } from '../world/things/Thing';
import type { ThingPlayer } from '../world/things/ThingPlayer';
import { BuffManager } from './BuffManager';
import { managers } from './register';
import { SkillControl } from './SkillControl';

// Entries of pars are looked up by BUFFTAG, so their position matters: the first forbids moving,
// the seventh is the colour.
beforeAll(() =>
  tables({
    BuffData: `
      id     | pars                  | showlv | skill
      string | numbers;              | number | numbers;
      stun   | 1;1;0;0;0;0;0;0;0;1   |        |
      root   | 1                     |        |
      green  | 0;0;0;0;0;0;255       | 2      |
      stone  | 0;0;0;0;0;0;2         | 5      |
      rage   | 0                     |        | 10000;10011`,
  }),
);

let fox: Thing;
let player: ThingPlayer;
beforeEach(() => {
  startWorld();
  player = putPlayer(5, 5);
  fox = put(ThingType.THING_MONSTER, 6, 5);
});

/**
 * A layer of 0 makes the message a removal, which needs only the uuid and no template.
 */
const buff = (uuid: string, templateId = '', layer = 1) => create(BufferMsg, { uuid, templateId, layer });
const tell = (thing: Thing, ...buffers: BufferMsg[]) => BuffManager.updateBuff({ bearId: thing.id, buffers });
const held = () => fox.getData().getNumber(NET_ATT.disable_move);

test('whoever is held by several buffs is free when the last one has gone', () => {
  tell(fox, buff('a', 'stun'), buff('b', 'root'));
  // The same template under the same uuid only renews the record: its count becomes 2, while
  // disable_move stays at one for each buff.
  tell(fox, buff('a', 'stun', 2));
  expect([held(), fox.buffData.get('a')!.count]).toEqual([2, 2]);
  tell(fox, buff('a', '', 0));
  expect(held()).toBe(1);
  // The second removal finds nothing under that uuid, so the counter stops at 0 and does not
  // become -1.
  tell(fox, buff('b', '', 0), buff('b', '', 0));
  expect(held()).toBe(0);
});

test.each([
  ['another buff comes under the same name', () => tell(fox, buff('a', 'green'))],
  ['the thing is told of anew', () => BuffManager.initBuff(fox.id, [buff('c', 'green')])],
  ['an unknown one takes its place', () => tell(fox, buff('a', 'nobody knows it'))],
])('nothing stays behind when %s', (_when, happens) => {
  tell(fox, buff('a', 'stun'));
  happens();
  // The size is 1 even for the unknown template: its buff is kept, though it has no effects to
  // apply.
  expect([held(), fox.getData().getNumber(NET_ATT.disable_skill), fox.buffData.size]).toEqual([0, 0, 1]);
});

test('the most important colour is seen', () => {
  const seen: string[] = [];
  fox.setColors = (colour) => seen.push(colour);
  tell(fox, buff('a', 'green'));
  tell(fox, buff('b', 'stone'));
  tell(fox, buff('b', '', 0));
  tell(fox, buff('a', '', 0));
  // Green is 255, padded to #0000ff. Stone has level 5 against 2 and wins, but colour 2 is shown
  // by a material, so the tint is empty until stone goes.
  expect(seen).toEqual(['#0000ff', '', '#0000ff', '']);
});

test('a buff lends the player a skill while it lasts', () => {
  player.getData().setValue(NET_ATT.net_id, player.id);
  tell(player, buff('a', 'rage'));
  expect(SkillControl.skill2Queue).toEqual([10011]);
  tell(player, buff('a', '', 0));
  expect(SkillControl.skill2Queue).toEqual([]);

  // The login tells of buffs first.
  vi.spyOn(NetClient, 'sendMsg').mockReturnValue();
  BuffManager.initBuff(player.id, [buff('a', 'rage')]);
  managers.SkillControl.start();
  managers.QuickBarManager.start();
  // The skill must be queued once, not twice, although it was lent both before and during the
  // start.
  expect(SkillControl.skill2Queue).toEqual([10011]);
  expect(GlobalData.playerData.quickBarList[0]).toMatchObject({ id: '10011', original: '10000' });
});
