/** Whoever has somebody in sight knows of him, whatever happens, what he would see if he came only now. */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { ask as askAs, leave, playSilently } from '../../sandbox/game/headless';
import { travel } from '../../sandbox/game/maps';
import type { Sandbox } from '../../sandbox/server';
import { rows } from '../../sandbox/tables';
import type { Role } from '../../sandbox/world';
import type { Actor } from '../../sandbox/world/Actor';
import { hurt, showCast } from '../../sandbox/world/blows';
import { Guild, guildOf, LEADER, VICE } from '../../sandbox/world/Guild';
import { Monster } from '../../sandbox/world/Monster';
import { play, see, step } from '../../tests/client';
import { until } from '../../tests/network';
import { quiet } from '../../tests/rough';
import { NET_ATT } from '../data/attr/NetAtt';
import { ItemIndex } from '../data/const/items';
import { GameUtils } from '../data/GameUtils';
import { GlobalData } from '../data/player/GlobalData';
import { Label, type Node } from '../engine';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';

/**
 * Shared by all tests of the file, as are both roles: what one case changes is still there for the
 * next.
 */
let sandbox: Sandbox;
/** Who looks, with a whole client, and whom he sees. */
let watcher: Role;
let other: Role;

// The watcher plays through a real client, while the other role is steered directly in the
// sandbox. He therefore has to be placed near the watcher before the first case.
beforeAll(async () => {
  ({ sandbox, role: watcher } = await play('lv90'));
  const { game } = sandbox;
  other = game.account('sample').roles[0]!;
  playSilently(other, game);
  beside();
});
afterAll(() => sandbox.close());

/**
 * Reads the watcher's place at the time of the call: if he stands at x 10, the other comes to x 12
 * in the same row.
 */
const beside = () => sandbox.game.world.enter(other, watcher.map.id, { x: watcher.x + 2, y: watcher.y });

/**
 * Goes down the tree depth first and drops a hidden node with all that hangs below it. The color
 * is part of the text, so a name that merely changes its color counts as a difference too.
 */
const texts = (node: Node | undefined): string[] =>
  (node?.children ?? []).flatMap((part) => {
    const label = part.active && part.getComponent(Label);
    return part.active ? [...(label ? [`${label.string} ${label.color}`] : []), ...texts(part)] : [];
  });

/**
 * `NET_ATT` turned round, from number to name, so that a failed comparison shows readable names.
 */
const names = new Map(Object.entries(NET_ATT).map(([name, id]) => [id as number, name]));
/** Fresh ones look anywhere, and count no buffs that have gone. */
const PASSING = /^(net_dir|disable_.*)$/;

/** What the watcher's client has of an actor. */
function look({ id }: Actor) {
  const thing = see(id)!;
  const data = [...thing.getData()].map(([key, value]) => [names.get(key)!, value] as const);
  // Empty values are left out: an attribute that has gone back to 0 is equal to one that was never
  // told.
  const known = Object.fromEntries(data.filter(([name, value]) => value && !PASSING.test(name)).sort());
  // Effects are sorted because the order in which they were added does not matter; buffs keep
  // their order, and it is compared.
  return {
    ...known,
    net_name: GameUtils.getRealName(String(known.net_name)),
    plate: texts(thing.mHead?.node),
    isShown: [thing.node, thing.body?.node, thing.mHead?.node].map((node) => node?.active),
    worn: [thing.body?.wingEffect?.effectId, thing.fabao?.effect.effectId],
    effects: [...thing.effectComps].map((effect) => effect.getName()).sort(),
    buffs: [...thing.buffData.values()].map(({ uuid, count }) => [uuid, count]),
  };
}

/** No time goes by in the world; whoever walks arrives, and all are dressed. */
async function settle(actors: readonly Actor[]): Promise<void> {
  sandbox.game.world.step(0);
  await quiet(watcher);
  step(4);
  // Somebody whom the client does not have yet counts as unseen, so this also waits for those who
  // were just taken away. `look` relies on it, as it takes for granted that the thing exists.
  await until(() => actors.every(({ id }) => see(id)?.isSeen), step);
}

/** Those whom he sees go out of his sight and come back: nothing about them is new to him. */
async function expectNoNews(...actors: readonly Actor[]): Promise<void> {
  await settle(actors);
  // Must be taken before anybody is forgotten: this is the state that grew from one message after
  // another.
  const kept = actors.map(look);
  // Both sides have to forget: the sandbox here, the client by the message below. If the sandbox
  // still had them in `seen`, it would not tell of them anew.
  for (const actor of actors) watcher.seen.delete(actor);
  watcher.session!.push(MsgId.S2C_194, { list: actors.map(({ id }) => id) });
  await settle(actors);
  // The right side is built from scratch. A difference means that some change was not told to a
  // client that was already looking.
  expect(kept).toEqual(actors.map(look));
}

/**
 * Speaks for the other role directly to the sandbox, whereas `request` goes through the watcher's
 * own client and must be awaited.
 */
const ask = (id: MsgId, request?: object) => askAs(other, id, request);
const request = async (id: number, values: object) => {
  NetClient.sendMsg(id, values as never);
  await quiet(watcher);
};
const { renhun } = ItemIndex;
const strike = (harm: number) =>
  showCast(watcher, { skillId: 10_000_001, actors: [hurt(other, harm, watcher)] });
/**
 * Changes the role without a request, so the telling of his items has to be done here as well.
 */
function wield(id: string): void {
  other.wear(id);
  other.tellItems();
  other.strengthen();
}
/** It may take some tries. */
function improve(): void {
  const weapon = other.worn(0);
  const { taregtEquip: targetId, needItems } = rows('EquipJinJieData').find(
    ({ needEquips }) => needEquips?.[0] === weapon,
  )!;
  // Each try is paid for beforehand, so missing material cannot hold it up. The loop ends when
  // place 0 holds something other than the weapon noted at the start.
  while (other.worn(0) === weapon) {
    other.earn([needItems!]);
    ask(MsgId.C2S_325, { targetId });
  }
}

// The order matters, since each case builds on those before: he must be dead to stand up again,
// must have left his guild to found another, and must lead a team before the watcher can join it.
test.each<[what: string, happens: () => unknown]>([
  ['comes', () => {}],
  [
    'puts his weapon down',
    () => ask(MsgId.C2S_304, { intValue: renhun, intValue2: 0, strValue: other.items.at(renhun, 0)!.realId }),
  ],
  ['holds a better one', () => wield('E4001')],
  ['has improved it', improve],
  ['is dressed up', () => ask(MsgId.C2S_861, { usedShiZhuangId: '3002', usedHuanWuId: '2001' })],
  ['bears another title', () => ask(MsgId.C2S_672, { strValue: '1002', intValue: 1, intValue2: 0 })],
  ...([664, 2199, 2244, 2324, 835] as MsgId[]).map(
    (id) => [`chooses an older look (${id})`, () => ask(id, { intValue: 1 })] as [string, () => void],
  ),
  ['has another name', () => ask(MsgId.C2S_14, { strValue: '无名' })],
  ['rises', () => ask(MsgId.C2S_12, { strValue: 'level;103' })],
  ['is protected', () => other.bear('45104', 20)],
  ['is struck', () => strike(1000)],
  ['dies', () => strike(1e12)],
  ['stands up elsewhere', () => ask(MsgId.C2S_387, { intValue: 1 })],
  ['comes over', beside],
  ['leaves his guild', () => guildOf(other)!.remove(other)],
  ['has founded another one', () => new Guild('g', '望月').join(other, LEADER)],
  ['is in one with the watcher', () => guildOf(other)!.join(watcher)],
  ['has another post', () => guildOf(other)!.promote(other, VICE)],
  ['leads a team', () => ask(MsgId.C2S_112)],
  [
    'has the watcher in it',
    () => {
      // Takes both sides, in this order: the leader names the watcher, then the watcher's client
      // names the leader.
      ask(MsgId.C2S_117, { strValue2: watcher.id });
      return request(MsgId.C2S_121, { chrId: other.id, type: 1 });
    },
  ],
  ['hands it over', () => ask(MsgId.C2S_114, { strValue2: watcher.id })],
  ['leaves it', () => ask(MsgId.C2S_119)],
  ...[1, 2, 3, 0].map(
    (mode) =>
      [`is seen in mode ${mode}`, () => request(MsgId.C2S_385, { intValue: mode })] as [
        string,
        () => unknown,
      ],
  ),
  ['logs out and in', () => leave(other)()],
])('whom one sees %s', async (_what, happens) => {
  await happens();
  // The pet is compared along with its owner, so he must have one in every case, even after his
  // death and a new login.
  await expectNoNews(other, other.pet!);
});

test('a hidden page, which is told much before its next frame, knows where everybody stands in a fight', async () => {
  const { world } = sandbox.game;
  const map = world.map('1003')!;
  const lair = [...map.actors.values()].find((actor) => actor instanceof Monster && !actor.isBoss)!;
  travel(watcher, map.id, lair);
  travel(other, map.id, lair);
  // The sandbox has moved the watcher at once; his client follows some frames later.
  await until(() => GlobalData.playerData.curMapId === map.id, step);
  for (let round = 0; round < 10; round++) {
    // A hundred steps of the world pass without a frame of the client, so their messages pile up
    // before `expectNoNews` lets it go on.
    for (let i = 0; i < 100; i++) {
      // Full life before each step keeps him from being worn down, so the fight lasts through all
      // ten rounds.
      other.hp = other.maxHp;
      world.step();
    }
    // Chosen anew each round, and copied, because `expectNoNews` removes actors from `seen` while
    // it runs.
    await expectNoNews(...[...watcher.seen].filter((actor) => actor instanceof Monster && !actor.isDead));
    // He runs on.
    map.add(other, map.near(lair, 4));
  }
});
