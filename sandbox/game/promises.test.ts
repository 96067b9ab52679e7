/** What texts and windows promise is kept. */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test, vi } from 'vitest';
import { MagicManager } from '#src/data/attr/MagicManager';
import { NET_ATT } from '#src/data/attr/NetAtt';
import { ATTACK_MODE } from '#src/data/const/combat';
import { ItemIndex } from '#src/data/const/items';
import { create } from '#src/net/message';
import { MsgId } from '#src/net/proto/MsgId';
import { SkillMsg } from '#src/net/proto/messages';
import { openTimeOf } from '../clock';
import type { Session } from '../game';
import { outfit } from '../outfit';
import { allTables, row, rows } from '../tables';
import { CARDS } from '../tables/GameTuJianData';
import { Role, World } from '../world';
import { hurt, strike } from '../world/blows';
import { Drop } from '../world/Drop';
import { did } from '../world/deeds';
import { Guild } from '../world/Guild';
import { Monster } from '../world/Monster';
import { type Gift, strengthenBy } from '../world/strength';
import { yields } from './gathering';
import { standing } from './guild';
import { presence } from './hangup';
import { answer, begin, buy } from './headless';
import { Helper } from './helpers';
import { isFitFor } from './maps';
import { botsOf } from './people';

const known = new Set(rows('ItemAttData').map(({ id }) => id));
/** Every attribute that some table gives, but for those that no player is shown. */
const promised = new Set(
  allTables()
    .filter(([name]) => name !== 'ItemAttData')
    .flatMap(([, text]) => text.match(/\b[a-zA-Z]+\b/g) ?? [])
    .filter((word) => known.has(word) && !MagicManager.noShowAttIds.includes(word)),
);

let hero: Role | null = null;
let gift: Gift = [[], []];
// Registered once for the file and asked whenever somebody is strengthened. The gift goes to the
// hero alone, so his opponent stays the same in all fights.
strengthenBy((role) => (role === hero ? [gift] : []));

/** What somebody of a job who has been given something deals, takes and learns. The world's dice fall alike each time. */
function fight(job: number, name?: string): unknown[] {
  // A new world for each fight, so that nothing is left over from the one before and two results
  // differ by the gift alone.
  const world = new World();
  const [one, other] = [job, 0].map((vocation, i) => {
    const role = new Role(`${i}`, vocation, 1);
    outfit(role, 100);
    world.enter(role, '1001', { x: 50 + i, y: 50 });
    return role;
  }) as [Role, Role];
  // Gives the other 500 more than his own defence of this kind, so that youMingDefense has
  // something to take off when the hero is struck.
  other.set(NET_ATT.youMingAttack, other.get(NET_ATT.youMingDefense) + 500);
  // Names that end in Rate are shares and get .3; others are amounts and get enough to be seen
  // beside the outfit.
  gift = name ? [[name], [name.endsWith('Rate') ? '.3' : '30000']] : [[], []];
  hero = one;
  // The gift and the hero must be set before this, as it is here that the gift is read.
  one.strengthen();
  const wounds = [
    [one, other],
    [other, one],
  ].map(([by, target]) => {
    let sum = 0;
    // A hundred blows, because some attributes work by luck and might not show in a single one.
    for (let i = 0; i < 100; i++) {
      target!.refill();
      strike(by!, target!);
      sum += target!.maxHp - target!.hp;
    }
    return sum;
  });
  // Life and inner power start from 1, so that what comes back within a second can be seen in the
  // result.
  one.hp = one.power = 1;
  world.step(1000);
  one.endure();
  const prey = new Monster(row('MonsterData', '2001')!, one);
  one.map.add(prey, one);
  const before = one.main.currExp;
  // He kills a monster at one stroke; the experience that this brings is the last number of the
  // result.
  hurt(prey, prey.hp, one);
  const { maxHp, power } = one;
  return [...wounds, maxHp, one.get(NET_ATT.net_maxmp), one.hp, power, one.main.currExp - before];
}
/**
 * The measure for the three jobs without a gift, taken once, before the tests run.
 */
const plain = [0, 1, 2].map((job) => fight(job));

test.each([...promised])('%s makes a difference to somebody', (name) => {
  // Both results are compared as text, number by number. One job for which anything differs is
  // enough.
  const changed = [0, 1, 2].filter((job) => `${fight(job, name)}` !== `${plain[job]}`);
  expect(changed).not.toEqual([]);
});

const HOURS = 3_600_000;
/** He fights for eight hours on a map of wolves, by what he has chosen. */
function away(role: Role, choices: Record<string, number> = {}) {
  // Splits the choices by their prefix: those with recyle_ go into huishous, all others into
  // other.
  const list = (isSale: boolean) =>
    Object.entries(choices).flatMap(([strValue, intValue]) =>
      strValue.startsWith('recyle_') === isSale ? { strValue, intValue } : [],
    );
  answer(role, MsgId.C2S_291, { map: '1003', other: list(false), huishous: list(true) });
  const now = Date.now();
  // He has eight hours to spend but is away for nine, so it is the allowance that ends the hunt,
  // not his return.
  role.set(NET_ATT.guajiTime, 8 * HOURS);
  presence(role, false);
  const clock = vi.spyOn(Date, 'now').mockReturnValue(now + 9 * HOURS);
  const { guajiTime = 0, deathNum = 0, shouyi = [] } = answer(role, MsgId.C2S_295);
  // Put back before anything else is read, so that later calls see the real time again.
  clock.mockRestore();
  const pieces = shouyi.filter(({ strValue }: { strValue: string }) => row('EquipsData', strValue));
  const gains = Object.fromEntries(shouyi.map((one: any) => [one.strValue, one.intValue]));
  return { hours: guajiTime / HOURS, left: role.get(NET_ATT.guajiTime) / HOURS, deathNum, pieces, gains };
}
const POTIONS = ['210001', '210002', '210003', '210007'];
/**
 * Gives one piece after another until just so many places are free. The piece must take a place of
 * its own; with one that is piled up the loop would not end.
 */
const fillBag = (role: Role, room: number, id = 'E1001') => {
  while (role.items.in(ItemIndex.packge).length < role.sizeOf(ItemIndex.packge) - room) role.give(id);
};

test('who fights on while he is away brings equipment home, and stops when his bag is full', () => {
  const { role } = begin();
  const all = away(role);
  expect(all).toMatchObject({ hours: 8, left: 0, deathNum: 0 });
  expect(all.pieces).not.toEqual([]);
  fillBag(role, 3);
  const some = away(role);
  expect(some.hours).toBeGreaterThan(0);
  // Hours not fought are kept: those used and those left make eight together.
  expect(some.hours + some.left).toBeCloseTo(8);
  expect(some.left).toBeGreaterThan(1);
});

test('with recycling he sells what he has marked and goes on; with decomposing there is nothing to carry', () => {
  const { role } = begin();
  // Marks the rows both by their id and by their type, so that no kind of recycling is left out.
  const marked = Object.fromEntries(
    rows('RecycleData').flatMap(({ id, recyleType }) => [
      [`recyle_${id}`, 1],
      [`recyle_${recyleType}`, 1],
    ]),
  );
  role.set(NET_ATT.attr_wangzhe_vip, 1);
  // Three free places would stop him early, as in the test before; eight full hours show that
  // selling makes room.
  fillBag(role, 3, 'E2041');
  const sold = away(role, { ...marked, IsAutoRecycle: 1 });
  expect([sold.hours, sold.gains['280001'] > 0]).toEqual([8, true]);
  // What he has sold he did not bring home.
  for (const { strValue: id, intValue } of sold.pieces)
    expect([id, intValue <= role.items.count(id)]).toEqual([id, true]);
  // Names all the types that can be decomposed, joined by commas in one text.
  answer(role, MsgId.C2S_693, {
    strValue: rows('AutoDecomposeData')
      .map(({ autoType }) => autoType)
      .join(),
  });
  const split = away(role, { IsAutoRecycle: 0 });
  // No pieces at all come home, but the material that they are split into does.
  expect([split.hours, split.pieces, split.gains['243003'] > 0]).toEqual([8, [], true]);
});

test('without potions he flees home, and without a stone he falls; what he does not pick up stays there', () => {
  const { role } = begin();
  // Takes away whole stocks, and asks first whether there is any.
  for (const id of [...POTIONS, '220501']) if (role.items.count(id)) role.take(id, role.items.count(id));
  const money = () => role.get(NET_ATT.attr_bind_money);
  const before = money();
  expect(away(role).deathNum).toBe(0);
  // Left to the usual choices he lives, but pays for it: his money has become less.
  expect(money()).toBeLessThan(before);
  expect(away(role, { AutoBuyDrug: 0 }).deathNum).toBe(0);
  // Potions are not bought and the flight home is switched off as well, so nothing keeps him from
  // falling again and again.
  expect(away(role, { AutoBuyDrug: 0, IsAutoFlyHC: 0 }).deathNum).toBeGreaterThan(9);
  // Sets the value of each class to 0, after which no piece of equipment is picked up.
  const classes = rows('PickData').map(({ classify }) => ({ type: classify, typevalue: 0, itemList: [] }));
  answer(role, MsgId.C2S_293, { itemList: classes });
  expect(away(role).pieces).toEqual([]);
});

test("what a guild's boss leaves belongs to all of the guild that has done most, and who fought gets a letter", () => {
  const { world, role } = begin();
  world.enter(role, '6251');
  const { map, main } = role;
  const house = new Guild('ours', '本帮');
  house.join(role);
  const boss = map.lairs.find(({ row }) => row.mainType === 2)!.boss;
  // He strikes it himself first; the stroke after that takes exactly the life that is left.
  strike(role, boss);
  hurt(boss, boss.hp, role);
  const drops = [...map.actors.values()].filter(
    (actor) => actor instanceof Drop && actor.from === boss,
  ) as Drop[];
  // A set of one shows two things: all drops have the guild as owner and not the player, and there
  // is at least one drop.
  expect(new Set(drops.map(({ owner }) => owner))).toEqual(new Set([main.bpId]));
  expect(answer(role, MsgId.C2S_404).list[0].title).toBe('guildBoss');
  expect(house.money).toBeGreaterThan(0);
  expect(house.diary[0]!.strValue).toBe('bangpai_127');
  // One of them is picked up by somebody else of his guild.
  const mate = new Role('丙', 0, 1);
  // Belongs to the guild by its id alone, and has dealt the boss no blow.
  mate.main.bpId = main.bpId;
  mate.session = { ...role.session!, role: mate } as Session;
  // Enters at the spot of the drop, so that distance cannot be the reason for a refusal.
  world.enter(mate, map.id, drops[0]);
  expect(answer(mate, MsgId.C2S_315, { list: [drops[0]!.id] })).toEqual({ list: [] });
});

// One test for each level of each such skill whose text promises more attack; the number is read
// from that text.
test.each(rows('SkillData').filter(({ id, desc }) => id.startsWith('14') && desc.includes('攻击提升')))(
  '$name of level $lv strengthens as it says',
  ({ key, desc }) => {
    const { world, role } = begin();
    // Put among his skills directly, since the key already stands for the wanted level.
    role.main.skills.push(create(SkillMsg, { id: key }));
    const [, before] = role.attack;
    answer(role, MsgId.C2S_371, { skillId: key, targetList: [] });
    const gained = 100 * (role.attack[1] / before - 1);
    // Of all shares together, of which he has some already.
    const had = 1 + role.get(NET_ATT.attr_AtkAdd) - Number(/攻击提升(\d+)%/.exec(desc)![1]) / 100;
    // Shares are added up before they multiply. If he has 10 percent and the skill adds 20, attack
    // goes from 1.1 to 1.3, which is 18.2 percent more; times 1.1 that is the promised 20.
    expect(gained * had).toBeCloseTo(Number(/攻击提升(\d+)%/.exec(desc)![1]), 0);
    // After 21 seconds the skill must be over, and the attack exactly what it was.
    world.step(21_000);
    role.endure();
    expect(role.attack[1]).toBe(before);
  },
);

test.each(rows('EquipSuitData').filter(({ weiDu, magic }) => [15, 24].includes(weiDu) && magic))(
  'who wears enough of $name has the life that its tooltip names, and loses it with one piece',
  ({ weiDu, equips, suitcount1, magic, magicPars }) => {
    // He needs no world: life comes from what he wears, and is worked out anew by strengthen.
    const role = new Role('甲', 1, 1);
    // Neither boots nor trigrams bring life themselves.
    for (const id of equips!.slice(-suitcount1)) role.wear(id);
    const lifeOf = () => {
      role.strengthen();
      return role.maxHp;
    };
    const whole = lifeOf();
    // He wore just as many pieces as the set asks for, so without one of them the set is no longer
    // complete.
    role.items.setCount(role.items.in(weiDu).at(-1)!, 0);
    expect(magic![0]).toBe('hpValue');
    // As the piece itself gives no life, the whole difference belongs to the set. That the first
    // attribute is life is checked above, otherwise the number would mean something else.
    expect(whole - lifeOf()).toBe(Number(magicPars![0]));
  },
);

test('the highest sponsors are at once VIP 8 and reborn fifteen times, as windows promise, and go on from there', () => {
  const { role } = begin();
  buy(role, 2218);
  expect([role.get(NET_ATT.net_vip), role.main.zslv]).toEqual([8, 15]);
  // More of each than ten steps use up, so that a failure is not due to missing material.
  for (const id of ['251405', '251406', '251407']) role.give(id, 200);
  // Ten steps in a row make one rebirth, from 15 to 16, and none of them may be refused.
  for (let star = 0; star < 10; star++) expect(answer(role, MsgId.C2S_651)).toBeNull();
  expect(role.main.zslv).toBe(16);
});

test('how many of an offer one may buy grows with the days of the server, as the shop says', () => {
  const { role } = begin();
  const left = () =>
    answer(role, MsgId.C2S_318).limitlist.find(({ itemId }: { itemId: string }) => itemId === 'S2_243001')
      .count;
  // The same offer on the same day: only the time since which the server has been open changes
  // between the two looks.
  expect(left()).toBe(50);
  // That server has been open for a month.
  role.opened = openTimeOf('901');
  expect(left()).toBe(100);
});

test('a book teaches its skill, and each further one the next level, up to the highest', () => {
  const { role } = begin();
  role.main.skills = [];
  role.give('270101', 6);
  const [book] = role.items.in(ItemIndex.packge).filter(({ id }) => id === '270101');
  // Reads the same pile again and again, by its place in the bag.
  const read = () =>
    answer(role, MsgId.C2S_302, { intValue: book!.currentIndexX, intValue2: book!.currentIndexY });
  // Five books bring five levels; the sixth is refused with a code.
  expect(Array.from({ length: 6 }, read)).toEqual([null, null, null, null, null, 68401]);
  // There is still one entry: a higher level takes the place of the lower one.
  expect(role.main.skills.map(({ id }) => id)).toEqual(['10040005']);
  // The refused book was not used up.
  expect(role.items.count('270101')).toBe(1);
});

// Three ways to die by the same player's hand: his own blow, harm without a blow, and harm that
// his helper does. In each the reward must find its way to him.
test.each<[how: string, kill: (role: Role, victim: Role) => void]>([
  [
    'a blow',
    (role, { id, x, y }) =>
      answer(role, MsgId.C2S_371, {
        skillId: role.main.skills[0]!.id,
        targetX: x,
        targetY: y,
        targetList: [id],
      }),
  ],
  ['what burns on', (role, victim) => hurt(victim, victim.hp, role)],
  ['his creature', (role, victim) => hurt(victim, victim.hp, new Helper(role))],
])('who takes berserk power from another player by %s gets what that one has paid', (_how, kill) => {
  const { world, role } = begin();
  const holder = new Role('乙', 0, 1);
  holder.session = { ...role.session!, role: holder } as Session;
  // The first enters, then the other one next to him, so that the blow can reach.
  world.enter(holder, '1003', role);
  world.enter(role, '1003', holder);
  outfit(holder, 80);
  holder.earn({ gold: 1000 });
  const purse = holder.get(NET_ATT.attr_gold);
  expect(answer(holder, MsgId.C2S_2251)).toBeNull();
  // Measured, not written down, so that the test holds when the price in the tables changes.
  const paid = purse - holder.get(NET_ATT.attr_gold);
  role.main.pkMode = ATTACK_MODE.ALL;
  // With 1 life left any of the three ways kills at once.
  holder.hp = 1;
  kill(role, holder);
  expect(holder.isDead).toBe(true);
  const [letter] = answer(role, MsgId.C2S_404).list;
  const before = [role.get(NET_ATT.attr_gold), role.get(NET_ATT.attr_bind_gold)];
  // The reward lies in the letter and is not his until he takes it out, hence the purse is read
  // before.
  answer(role, MsgId.C2S_403, { strValue: letter.id });
  // The gold comes as bound gold, and his free gold stays as it was.
  expect([role.get(NET_ATT.attr_gold), role.get(NET_ATT.attr_bind_gold)]).toEqual([
    before[0],
    before[1]! + paid,
  ]);
});

test('who leaves a guild waits for some hours before he asks for another one', () => {
  const { world, role } = begin();
  const guild = standing(world)[0]!;
  const ask = () => answer(role, MsgId.C2S_552, { strValue: guild.id, intValue: 0 });
  guild.join(role, 4);
  answer(role, MsgId.C2S_565);
  // The number is the code of a refusal; null below means that the same request went through.
  expect(ask()).toBe(338);
  // Moves the clock on by one hour, and it is put back at the end so that other tests are not an
  // hour ahead.
  const clock = vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 3_600_000);
  expect(ask()).toBeNull();
  clock.mockRestore();
});

test('who looks at people of the town reads how strong they are', () => {
  for (const { main } of botsOf(begin().world)) {
    const { maxAttack, maxPAttack, maxMAttack, maxDAttack, minPDefence, maxPDefence } = main.playerAttribute!;
    // The vocation is the place in this list: the attack that belongs to the job must be the
    // highest one. The name tells whom a failure is about.
    expect([maxPAttack, maxMAttack, maxDAttack][main.vocation], main.name).toBe(maxAttack);
    expect(minPDefence, main.name).toBeLessThanOrEqual(maxPDefence);
  }
});

test('people of the town keep their life when they grow stronger', () => {
  const [bot] = botsOf(new World());
  expect(bot!.hp).toBe(bot!.maxHp);
  // Strengthening works out the highest life again; the present life must follow it, or he would
  // stand there wounded.
  bot!.strengthen();
  expect(bot!.hp).toBe(bot!.maxHp);
});

test('at every level the hunt leads where one may go', () => {
  const { role } = begin();
  for (let lv = 10; lv <= 100; lv++) {
    role.main.lv = lv;
    // The request chooses a hunt for the level that was just set, so each round asks anew.
    const { resIds, docmd } = row('TaskData', answer(role, MsgId.C2S_235).id)!;
    expect(resIds).toContain(docmd![1]);
    // The level is compared too, so that a failure says at which one it happened. Each monster of
    // the task counts, not just the one he is led to.
    for (const prey of resIds!)
      expect([lv, isFitFor(role, row('MonsterData', prey)!.mapId)]).toEqual([lv, true]);
  }
});

test('the god of war blesses everybody once a day, however many battles there are', () => {
  const { role } = begin();
  // Calls what the gathering yields directly, without walking there or waiting.
  const pray = () => yields.get('6071101')!(role);
  const before = role.get(NET_ATT.attr_rongyubi);
  pray();
  expect(pray).toThrow();
  // Two prayers, but the blessing of 1000 once: the refused one has changed nothing.
  expect(role.get(NET_ATT.attr_rongyubi) - before).toBe(1000);
});

test('a rank of cards is complete without those that one may not see yet', () => {
  const { role } = begin();
  role.main.lv = 50;
  // Brings along more than a step needs and answers the level that the card has reached.
  const raise = ({ id, item }: (typeof CARDS)[number]) => {
    role.give(item, 9);
    return answer(role, MsgId.C2S_2200, { strValue: id }).intValue;
  };
  const seen = CARDS.filter(({ rank, conditions }) => rank === 6 && !conditions);
  // Raises the cards one after the other to level 3, but the last one to level 2, so that one step
  // is missing for the rank. The condition does the work and the loop needs no body.
  for (const card of seen) while (raise(card) < (card === seen.at(-1) ? 2 : 3));
  const [, before] = role.attack;
  // The last card itself helps to dodge.
  raise(seen.at(-1)!);
  // The card's own gain is not attack, so what attack has gained comes from the completed rank.
  expect(role.attack[1]).toBeGreaterThan(before);
});

test('a thousand monsters make a hunter', () => {
  const { role } = begin();
  const isHunter = () => role.main.chengHao.some(({ strValue }) => strValue === '1002');
  // Takes away the titles he has, so that the one found later was earned here.
  role.main.chengHao = [];
  // One short of a thousand, to show that the title does not come early.
  for (let i = 0; i < 999; i++) did(role, 'kill', '2001');
  expect(isHunter()).toBe(false);
  did(role, 'kill', '2001');
  expect(isHunter()).toBe(true);
});

/** Client and sandbox, but for their tests and for the tables themselves. */
const code = ['src', 'sandbox']
  .flatMap((folder) => {
    // Paths come relative to the folder, which is why it is put in front again before they are
    // read.
    const files = readdirSync(folder, { recursive: true }) as string[];
    return files.map((file) => join(folder, file));
  })
  .filter((file) => /\.tsx?$/.test(file) && !/\.test\.|config.rows|sandbox.tables/.test(file))
  .map((file) => readFileSync(file, 'utf8'))
  .join('\n');

test('somebody reads every column that says something', () => {
  // Some are counted through: `part${place}`. What ends in "Pars" belongs to the column before it.
  const isRead = (column: string) => {
    // The column part3 becomes a pattern that finds part3 as well as part${place}; magicPars is
    // looked for as magic.
    const name = column.replace(/Pars$/, '').replace(/\d+/g, '($&|\\$\\{[^}]*\\})');
    // The name must begin a word but need not end it, so a longer word that starts with it counts
    // as well.
    return new RegExp(`\\b${name}`).test(code);
  };
  const idle = allTables().flatMap(([table, text]) => {
    // The first line has the names and the second is skipped; the lines after it are the rows,
    // with cells parted by backticks.
    const [names, , ...lines] = text.split('\r\n').map((line) => line.split('`'));
    // A column that is empty in all rows says nothing and need not be read by anybody.
    const told = names!.filter((_, i) => lines.some((cells) => cells[i]));
    return told.filter((name) => !isRead(name)).map((name) => `${table}.${name}`);
  });
  // Compared with an empty list instead of a count, so that a failure names the table and the
  // column.
  expect(idle).toEqual([]);
});
