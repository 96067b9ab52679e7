/*
 * Plays the casting rules through a headless world: a player, a fox beside him, and whatever else
 * a test puts on the map. The tests click, press or switch automatic fighting on, let time run in
 * small frames, and then compare the messages that would have gone to the server with what they
 * expect. The server itself is missing, so nothing loses life or is confirmed unless a test hands
 * over an answer. The player, the fox and the list of messages are shared variables, set up anew
 * before each test.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { tables } from '../../tests/tables';
import { NET_ATT } from '../data/attr/NetAtt';
import { Attack_Result, PK_RELATION } from '../data/const/combat';
import { ThingType } from '../data/const/ThingConst';
import { GlobalConfig } from '../data/player/GlobalConfig';
import { GlobalData } from '../data/player/GlobalData';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { TimeManager } from '../kit/TimeManager';
import { create } from '../net/message';
import { NetClient } from '../net/NetClient';
import { netFun } from '../net/netFun';
import { ReleaseSkillResp, Actor as Struck } from '../net/proto/messages';
import { PlayerControl } from '../play/PlayerControl';
import { play, put, putPlayer, startWorld } from '../world/headless';
import { BloodComp } from '../world/numbers/BloodComp';
import { ThingManager } from '../world/things/ThingManager';
import type { ThingMonster } from '../world/things/ThingMonster';
import type { ThingPlayer } from '../world/things/ThingPlayer';
import './register';
import { MsgId } from '../net/proto/MsgId';
import { SkillControl } from './SkillControl';
import { SkillManager } from './SkillManager';

// The area parameters `0;yx;2;1;2,0` read as shape yx, size 2, order by distance, at most 2 hits,
// nearest first. 10010 needs a target; 10020 also goes off without one. With a cooldown of 0 the
// usual attack is held back by the pause of 850 ms alone.
beforeAll(() =>
  tables({
    SkillData: `
      + lv        | number | 1
      + waitPCD   | number | 1
      + vocation  | number | 0
      + action    | numbers; | 10;300
      key      | id     | cd     | pCD    | targetRule | needTarget | distance | isEnterAutoAttack | mainAttrScope | mainAttrScopePars
      string   | string | number | number | number     | number     | number   | number            | string        | array;,
      10000001 | 10000  | 0      | 850    | 1          | 1          | 1        | 1                 | T3            |
      10010001 | 10010  | 5000   | 850    | 1          | 1          | 2        | 1                 | T2            | 0;yx;2;1;2,0
      10020001 | 10020  | 5000   | 850    | 4          | 0          | 2        | 1                 | T2            | 0;yx;2;1;2,0`,
    ItemData: `
      itemId | name
      string | string
      1      | 药`,
  }),
);

let player: ThingPlayer;
let fox: ThingMonster;
const sent: [number, any][] = [];
/**
 * A function, so that the player's data is looked up at each use and no test holds on to an object
 * from before `startWorld`.
 */
const data = () => GlobalData.playerData;
const enemy = { [NET_ATT.net_pk_relation]: PK_RELATION.ENEMY, [NET_ATT.net_hp]: 1000 };

/**
 * Clock, timers and world advance together; the first two take seconds, the world milliseconds. A
 * remainder costs a whole frame: 50 runs three frames, that is 60 ms.
 */
function pass(ms: number): void {
  for (let left = ms; left > 0; left -= 20) {
    SvrTimeUtils.onFrame(0.02);
    TimeManager.instance.onFrame(0.02);
    play(20);
  }
}

beforeEach(() => {
  startWorld();
  data().curMapId = '1';
  player = putPlayer(10, 10);
  data().id = player.id;
  fox = put(ThingType.THING_MONSTER, 11, 10, enemy);
  PlayerControl.getInstance().init();
  // Has to come before `SkillControl.init`, which looks among the known skills to fill the
  // automatic queue.
  SkillManager.initSkill([{ id: '10000' }, { id: '10010001' }, { id: '10020001' }] as never);
  SkillControl.init();
  // `init` leaves this time alone, and the last cast of the previous test could still hold back
  // the first one here.
  SkillControl.lastUseSkillTime = 0;
  // Emptied in place, because the spy and `casts` refer to this very array; what the setup itself
  // sent is dropped too.
  sent.length = 0;
  vi.spyOn(NetClient, 'sendMsg').mockImplementation((id, values) => void sent.push([id, values]));
});

const casts = () =>
  sent.filter(([id]) => id === MsgId.C2S_371).map(([, { skillId, targetList }]) => [skillId, targetList]);
/**
 * Calls the registered handler directly, as if the message had arrived. A refusal carries no cast,
 * hence the null.
 */
const answer = (code: number, cast: Partial<ReleaseSkillResp> | null) =>
  netFun.get(371)!(code, cast && create(ReleaseSkillResp, { id: player.id, ...cast } as never));

test('a click leads to the enemy and strikes until told otherwise', () => {
  fox.setLogicPos(16, 10);
  PlayerControl.getInstance().doThingClick(fox);
  expect(casts()).toEqual([]);
  pass(5000);
  // The usual attack reaches one cell, so he stops at 15 or 17.
  expect(Math.abs(player.logicX - 16)).toBe(1);
  expect(casts().length).toBeGreaterThan(2);
  expect(casts()[0]).toEqual(['10000001', [fox.id]]);
  PlayerControl.getInstance().stopMoveAndFight();
  const { length } = casts();
  pass(2000);
  expect(casts()).toHaveLength(length);
});

test('who fights by himself turns from whoever does not fall to others; whom he has chosen himself he fights on', () => {
  const wolf = put(ThingType.THING_MONSTER, 13, 10, enemy);
  data().isAutoFighting = true;
  pass(15_000);
  expect(data().targetId).toBe(fox.id);
  // Nobody reports a loss of life, so the fox seems unhurt: after 15 s he is still fought, after
  // 23 s he has been given up.
  pass(8000);
  expect(data().targetId).toBe(wolf.id);
  PlayerControl.getInstance().doThingClick(fox);
  pass(50_000);
  expect(data().targetId).toBe(fox.id);
});

test('a press strikes whom one can reach, not whom one has chosen far away', () => {
  const far = put(ThingType.THING_MONSTER, 17, 10, enemy);
  data().targetId = far.id;
  // Counts as being led: the press may strike what is near, but may not set out for what is far.
  GlobalConfig.rockTouched = true;
  SkillControl.manaulUseSkill();
  expect([casts(), data().targetId]).toEqual([[['10000001', [fox.id]]], fox.id]);
  // A friend whom one has chosen stays chosen.
  far.setAttValue(NET_ATT.net_pk_relation, PK_RELATION.FRIEND);
  // `#reachable` replaces only a chosen enemy. The friend stands seven cells away, the skill
  // reaches two, and so nothing is cast, though the fox is near.
  data().targetId = far.id;
  pass(900);
  SkillControl.manaulUseSkill(10010);
  GlobalConfig.rockTouched = false;
  expect([casts().length, data().targetId]).toEqual([1, far.id]);
});

test('whoever dies forgets whom he fought and where he went, but for his task', () => {
  const die = () => PlayerControl.getInstance().die('2001');
  PlayerControl.getInstance().doThingClick(fox);
  die();
  expect([data().targetId, data().attackTargetId, data().moveToNearAttack]).toEqual([null, null, 0]);
  const go = (cmd: string, pars: string) => {
    PlayerControl.startAutoMoveToMap('1', 20, 10, undefined, { cmd, pars });
    die();
    return data().isAutoMoving;
  };
  // Of these three trips only the one goes on whose command is `monster` and whose parameter
  // differs from the one given to `die`.
  expect([go('goto', ''), go('monster', '2001'), go('monster', '2002')]).toEqual([false, false, true]);
});

test('whoever strikes on his way has left it, and what he was sent for', () => {
  PlayerControl.startAutoMoveToMap('1', 20, 10, undefined, { cmd: 'npc' });
  SkillControl.manaulUseSkill();
  expect([casts().length, data().isAutoMoving, data().targetCmd]).toEqual([1, false, null]);
});

test('a press that comes a moment too early counts, and whoever is led goes on after the blow', () => {
  player.touchMoveByOffsetPos({ x: 50, y: 0 });
  pass(100);
  SkillControl.manaulUseSkill(10010);
  // Falls into the pause of 850 ms after the first cast and is remembered; it stays wanted for
  // 1000 ms, so its turn comes in time.
  SkillControl.manaulUseSkill(10020);
  expect(casts()).toHaveLength(1);
  pass(3000);
  expect(casts().map(([skill]) => skill)).toEqual(['10010001', '10020001']);
  expect([player.isMoving, data().attackTargetId]).toEqual([true, null]);
});

test('whoever goes on pressing the usual attack still casts the skill that he has pressed before', () => {
  SkillControl.manaulUseSkill();
  pass(300);
  // Remembered with about 550 ms of the pause left. The presses that follow try it first and do
  // not overwrite it, so it is cast once 850 ms are over. The rest of the loop is too short for a
  // third cast.
  SkillControl.manaulUseSkill(10010);
  for (let i = 0; i < 8; i++) {
    pass(100);
    SkillControl.manaulUseSkill();
  }
  expect(casts().map(([skill]) => skill)).toEqual(['10000001', '10010001']);
});

test('an enemy who makes peace is not struck again', () => {
  PlayerControl.getInstance().doThingClick(fox);
  pass(2000);
  const { length } = casts();
  expect(length).toBeGreaterThan(1);
  fox.setAttValue(NET_ATT.net_pk_relation, PK_RELATION.NEUTRAL);
  pass(2000);
  expect(casts()).toHaveLength(length);
});

test('a refused skill is ready again, and only that one', () => {
  const ready = (id: number) => SkillManager.getSkill(id)!.cdEndTime <= SvrTimeUtils.clientTime;
  PlayerControl.getInstance().doThingClick(fox, false);
  SkillControl.useSkill();
  // The strike has made the fox the target of continued attack; further strikes would queue up
  // among the casts that await an answer.
  data().attackTargetId = null;
  pass(900);
  SkillControl.manaulUseSkill(10010);
  expect(ready(10010)).toBe(false);
  answer(0, { skillId: 10000001 });
  // A refusal names no skill and falls on the oldest cast without an answer. The answer before it
  // has settled 10000001, which leaves 10010.
  answer(-1, null);
  expect(ready(10010)).toBe(true);
  // An answer that never comes leaves nothing locked.
  pass(900);
  SkillControl.manaulUseSkill(10010);
  pass(6000);
  expect(ready(10010)).toBe(true);
});

test('an area hits the chosen one first, then who is nearest', () => {
  const [far] = [12, 11].map((x) => put(ThingType.THING_MONSTER, x, 12, enemy));
  put(ThingType.THING_MONSTER, 10, 9, { ...enemy, [NET_ATT.net_dead]: true });
  PlayerControl.getInstance().doThingClick(far!, false);
  SkillControl.useSkill(10010);
  // Counted from the caster's cell, the fox is 1 away, the other one 3 and the chosen one 4. Three
  // are more than the two allowed, so they are sorted; then the chosen one moves to the front and
  // the list is cut. The dead one, also 1 away, does not count.
  expect(casts()).toEqual([['10010001', [far!.id, fox.id]]]);
});

test('whoever was spoken to is no target: the character strikes where he stands', () => {
  // An NPC that is chosen counts as no target. 10020 needs none, so its area lies around the
  // caster, where the fox stands.
  data().targetId = put(ThingType.THING_NPC, 20, 10).id;
  SkillControl.manaulUseSkill(10020);
  expect([casts(), data().moveToNearAttack]).toEqual([[['10020001', [fox.id]]], 0]);
});

test('a plant about which the server says nothing holds nobody up, and can be gathered later', () => {
  // The request goes out and its callback is never called.
  vi.spyOn(NetClient, 'sendMsgCallBack').mockReturnValue();
  const plant = put(ThingType.THING_COLLECT, 10, 10, { [NET_ATT.net_pk_relation]: PK_RELATION.COLLECT });
  data().isAutoFighting = true;
  PlayerControl.getInstance().doThingClick(plant);
  expect(plant.isDead()).toBe(true);
  pass(5500);
  expect([plant.isDead(), casts().length > 2]).toEqual([false, true]);
});

test('whoever waits for the word to gather a plant does not run after what lies around', () => {
  vi.spyOn(NetClient, 'sendMsgCallBack').mockReturnValue();
  // With the fox there he would have somebody to fight, and standing still would prove nothing.
  ThingManager.instance.removeThing(fox.id);
  const plant = put(ThingType.THING_COLLECT, 11, 10, {
    [NET_ATT.net_pk_relation]: PK_RELATION.COLLECT,
    [NET_ATT.net_collecttime]: 2000,
  });
  put(ThingType.THING_ITEM, 15, 10, { [NET_ATT.net_item_owner]: 1, [NET_ATT.net_template_id]: '1' });
  data().isAutoFighting = true;
  PlayerControl.getInstance().doThingClick(plant);
  pass(1000);
  expect(player.getLogicPos()).toEqual({ x: 10, y: 10 });
});

test('nobody can be reached behind walls: he is left alone, and the next one has his turn', () => {
  startWorld(['.......', '.......', '..###..', '..#.#..', '..###..']);
  data().curMapId = '1';
  player = putPlayer(3, 0);
  // Walled in on all sides, yet nearer to the player than the free one, so he is the first choice.
  put(ThingType.THING_MONSTER, 3, 3, enemy);
  const free = put(ThingType.THING_MONSTER, 6, 4, enemy);
  PlayerControl.getInstance().init();
  SkillManager.initSkill([{ id: '10000' }] as never);
  data().isAutoFighting = true;
  pass(4000);
  expect(casts().at(-1)).toEqual(['10000001', [free.id]]);
});

// Life starts at 1000. With a cut, the loss is divided: 300 left means 700 lost, 200 by the cut
// and 500 by the blow, which floats up later. If the cut explains the whole loss, no second number
// appears.
test.each<[string, Partial<Struck>, [font: string, text: string, delay: number][]]>([
  ['a blow', { curHp: 500 }, [['gongji', '-500', 100]]],
  ['a critical one', { curHp: 500, attackResult: Attack_Result.CRIT }, [['baoji', 'b-500', 100]]],
  ['healing', { curHp: 1200 }, [['xixue', '+200', 100]]],
  ['a miss', { curHp: -1, attackResult: Attack_Result.MISS }, [['attackword', 'w', 0]]],
  [
    'a cut beside the blow',
    { curHp: 300, qiege: 200 },
    [
      ['qiege', 'q-200', 100],
      ['gongji', '-500', 300],
    ],
  ],
  [
    'nothing but a cut',
    { curHp: 800, qiege: 200, attackResult: Attack_Result.LUCKY },
    [['qiege', 'q-200', 100]],
  ],
])('the numbers of %s', (_what, struck, expected) => {
  const floated = vi.spyOn(BloodComp, 'playBlood').mockReturnValue();
  const entry = create(Struck, {
    id: fox.id,
    status: 1,
    attackResult: Attack_Result.SUCCESS,
    neili: -1,
    ...struck,
  } as never);
  // Also when the client does not know the skill.
  answer(0, { skillId: 99, actors: [entry] });
  expect(floated.mock.calls.map(([, font, text, delay]) => [font.slice(7), text, delay])).toEqual(expected);
  // A `curHp` of -1 stands for no new life value, so there is nothing to compare.
  if (struck.curHp !== -1) expect(fox.getAttValue(NET_ATT.net_hp)).toBe(struck.curHp);
  // Otherwise the calls of this row would be counted in the next one.
  floated.mockRestore();
});
