/** On the sandbox, through real clicks on all pages: what they show and what the player has is what the server knows. */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import type { Sandbox } from '../../sandbox/server';
import { starPiece } from '../../sandbox/tables/EquipsData.forge';
import type { Role } from '../../sandbox/world';
import { strengthOf } from '../../sandbox/world/strength';
import { play, step } from '../../tests/client';
import { until } from '../../tests/network';
import { luck, quiet, roughen } from '../../tests/rough';
import { NET_ATT } from '../data/attr/NetAtt';
import { ItemIndex } from '../data/const/items';
import { GlobalData } from '../data/player/GlobalData';
import { Button, input, type Node } from '../engine';
import { click, step as pass } from '../engine/headless';
import { ItemManager } from '../items/ItemManager';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import type { GemInfoList, IdentifyResp, IdxIntListMsg, ItemMsg } from '../net/proto/messages';
import { open, part, textsOn } from '../ui/headless';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { SysOpenManager } from '../ui/opening/SysOpenManager';
import { RedPointId } from '../ui/reddots/RedPointId';
import { RedPointManager } from '../ui/reddots/RedPointManager';
import { rules } from '../ui/reddots/rules';

/**
 * All tests share this one world and run in order, so what one of them leaves behind is there for
 * the next.
 */
let sandbox: Sandbox;
let role: Role;
beforeAll(async () => {
  ({ sandbox, role } = await play('sample'));
});
afterAll(() => sandbox.close());

// biome-ignore format: a table
const PAGES: readonly (readonly [window: string, tab: number])[] = [
  ['ZhuzaoDlg', 0], ['ZhuzaoDlg', 1], ['ZhuzaoDlg', 2], ['ZhuzaoDlg', 2], ['ZhuzaoDlg', 3], ['LianHunDlg', 0],
  ['LunHuiDlg', 0], ['LunHuiDlg', 1], ['LunHuiDlg', 2], ['LunHuiDlg', 3], ['XingXiuDlg', 0], ['XingXiuDlg', 1],
];
/** Presses on each of them. */
const STAY = 16;
/**
 * The random presses note which of these have been answered, and the same list is handed to
 * roughen as the requests to disturb.
 */
const REQUESTS = [
  MsgId.C2S_682,
  MsgId.C2S_684,
  MsgId.C2S_685,
  MsgId.C2S_686,
  MsgId.C2S_687,
  MsgId.C2S_688,
  MsgId.C2S_689,
  MsgId.C2S_690,
  MsgId.C2S_691,
  MsgId.C2S_696,
  MsgId.C2S_2293,
  MsgId.C2S_2291,
  MsgId.C2S_2221,
  MsgId.C2S_2224,
  MsgId.C2S_2225,
];
/**
 * Given in large numbers before the random presses, so that lack of things does not stop them.
 */
const MATERIALS =
  '243003 243009 243004 243005 244001 244002 244003 244004 244005 244006 244007 244009 244010 261001 262001 263001 264001';
/**
 * Rules for other dots are skipped in the comparison.
 */
const DOTS =
  'qianghua baoshi cuilian shenzhuang lianhun_rh lianhun_xz lianhun_ym lianhun_xl lunHuiEquip lunHuijinglian lunHuifeisheng lunHuifumo xingxiushengxing'.split(
    ' ',
  );
const { packge, renhun, peishiEquip, xingxiuEquip, lunhuiEquipIndex, lunhuiPeiShiEquipIndex } = ItemIndex;
/**
 * Their contents are compared thing by thing on both sides.
 */
const CONTAINERS = [packge, renhun, peishiEquip, xingxiuEquip, lunhuiEquipIndex, lunhuiPeiShiEquipIndex];

/** Whoever has never raised anything may have a list of zeros, or none. */
const levels = (lists: readonly IdxIntListMsg[]) =>
  lists
    .map(({ weidu, lvs }) => `${weidu}: ${lvs.join(' ').replace(/( 0)+$/, '')}`)
    .filter((text) => !/: 0?$/.test(text))
    .sort();
/**
 * One text for each group of sockets; the order is kept, so a gem in the wrong socket shows up as
 * a difference.
 */
const gems = (lists: readonly GemInfoList[]) =>
  lists.flatMap(({ gemInfos }) =>
    gemInfos.map(({ gemInfo }) => gemInfo.map(({ isOpen, itemId }) => `${isOpen}${itemId}`).join(' ')),
  );
/**
 * Sorted, since the client keeps rolls in a map and the server in a list, and their order says
 * nothing.
 */
const rolls = (list: readonly IdentifyResp[]) => list.map(({ realId, index }) => `${realId} ${index}`).sort();
/**
 * Two things are equal here if slot, id, count and rolled attributes are; realId is left out.
 */
const thing = ({ id, count, currentIndexY, xxMagics }: ItemMsg) =>
  [currentIndexY, id, count, ...xxMagics.map(({ strValue, strValue2 }) => strValue + strValue2)].join(' ');

/** What the client believes, and what is true. */
function compare() {
  const player = GlobalData.playerData;
  const { growth, appearance, items } = role;
  // The ids come from the server's own reckoning, so an attribute that the client lacks is
  // compared too.
  const attributes = [
    ...strengthOf(role).attributes.keys(),
    NET_ATT.attr_money,
    NET_ATT.attr_gold,
    NET_ATT.xingneng_num,
  ];
  // The server's four lists below must stand in this same order, as they are compared by position.
  // Trailing zeros are cut by levels: 3 0 0 becomes 3, and a list of zeros drops out.
  const lists = ['strenList', 'cuilianList', 'juexingList', 'jinglianList'] as const;
  const client = {
    levels: lists.map((list) => levels(player[list])),
    gems: gems(player.baoshiList),
    stars: [...player.xingxiuData.values()].map(({ strValue, intValue }) => `${strValue} ${intValue}`),
    rolls: rolls([...player.xingxiuRolls.values()]),
    underworld: [player.mingJieStar, player.mingJieExp, player.mingJieCount],
    things: CONTAINERS.map((container) => ItemManager.getRealItems(container).map(thing).sort()),
    attributes: attributes.map((id) => `${id} ${player.getNetNumber(id)}`),
  };
  const { strengInfo, cuilianInfo, awakenInfo, refineInfo } = growth;
  const server = {
    levels: [strengInfo, cuilianInfo, awakenInfo, refineInfo].map(levels),
    gems: gems(growth.gemInfos),
    stars: growth.xingxiuInfo.map(({ strValue, intValue }) => `${strValue} ${intValue}`),
    rolls: rolls(growth.xingxiuRolls),
    underworld: [appearance.mingJieStar, role.get(NET_ATT.mingjie_num), appearance.mingJieCount],
    things: CONTAINERS.map((container) => items.in(container).map(thing).sort()),
    attributes: attributes.map((id) => `${id} ${role.get(id)}`),
  };
  return { client, server };
}

/**
 * Looked up at each call, so it can be polled until a question appears or has gone.
 */
const question = () => LayerManager.instance.getDialogByName('CommonPop')?.node;

// Follows one roll through three states: offered while its piece is worn, hidden and refused while
// another is worn, and offered again once the first piece is back.
test('what recasting has brought belongs to its piece, and nobody keeps what is worse without a question', async () => {
  const place = 4;
  const worn = () => role.items.at(xingxiuEquip, place)!;
  // Changes the server's side first and then tells the client, so both agree before the test goes
  // on.
  const wear = async (id: string) => {
    role.wear(id);
    role.tellItems();
    await quiet(role);
    pass(0.1);
  };
  await wear(starPiece(2, place));
  const lucky = worn();
  role.give(starPiece(1, place));
  // The last match is taken, as the bag may already hold a piece with the same id.
  const victim = role.items.in(packge).findLast(({ id }) => id === starPiece(1, place))!;
  // Fixes the outcome of the cast, so that index 8 can be expected below. It is restored after the
  // answer has come, since the world uses the same source for everything else.
  const luckless = vi.spyOn(sandbox.game.world, 'random').mockReturnValue(0);
  // The request goes out without the window, so its answer has to be put into the client's rolls
  // by hand.
  NetClient.ask(MsgId.C2S_2224, { strValue: victim.realId, intValue: place, intValue2: 0 }, (roll) =>
    GlobalData.playerData.xingxiuRolls.set(roll.realId, roll),
  );
  await quiet(role);
  luckless.mockRestore();
  const { node } = await open('XingXiuDlg', 1);
  click(part(node, `place${place}`));
  pass(0.6);
  const isOffered = () => part(node, 'btnKeep').activeInTree;
  expect([role.growth.xingxiuRolls[0]!.index, isOffered()]).toEqual([8, true]);

  // A better piece is worn there now.
  role.items.move(lucky, packge);
  await wear(starPiece(7, place));
  expect([isOffered(), part(node, 'btnCast').activeInTree]).toEqual([false, true]);
  // Stays 0 if the server accepts, so an answer without a refusal fails the check below.
  let refused = 0;
  NetClient.ask(
    MsgId.C2S_2225,
    { intValue: place },
    () => {},
    (code) => {
      refused = code;
    },
  );
  await quiet(role);
  expect([refused, worn().id]).toEqual([141, starPiece(7, place)]);

  // The first one still has what it has got.
  role.items.move(lucky, xingxiuEquip, place);
  // The move was made on the server alone; the client has to hear of it before the window can
  // offer the roll again.
  role.tellItems();
  await quiet(role);
  pass(0.6);
  expect(isOffered()).toBe(true);
  // Both sides get the same index, or they would disagree about the roll. With 1, keeping it puts
  // starPiece(1) in the place of starPiece(2), which has to raise the question.
  role.growth.xingxiuRolls[0]!.index = GlobalData.playerData.xingxiuRolls.get(lucky.realId)!.index = 1;
  for (const [button, id] of [
    ['btnCancel', starPiece(2, place)],
    ['btnOk', starPiece(1, place)],
  ] as const) {
    // Cancelling comes first, as it must leave both the worn piece and the offer untouched for the
    // second round, where accepting uses the roll up.
    click(part(node, 'btnKeep'));
    await until(question, step);
    pass(0.6);
    click(part(question()!, button));
    await until(() => !question(), step);
    await quiet(role);
    expect(worn().id).toBe(id);
  }
  expect(isOffered()).toBe(false);
  // Takes the better piece away again, so that the later tests do not meet it.
  role.take(starPiece(7, place));
});

// Works on place 5 with a roll that is paid for, then tries the ways in which it could be lost:
// closing early, picking up another piece, leaving the page and pressing twice.
test('a piece that was paid for outlives its window, is not lost to what is picked up, nor left without a question', async () => {
  let { node } = await open('XingXiuDlg', 1);
  const offers = () => ['price', 'btnCast', 'btnKeep', 'btnAgain'].filter((name) => part(node, name).active);
  // Nothing is worn there.
  click(part(node, 'place6'));
  expect(offers()).toEqual([]);
  click(part(node, 'place5'));
  expect(offers()).toEqual(['price', 'btnCast']);
  click(part(node, 'btnVictim'));
  const victims = await open('XingXiuSelectEquip', { place: 5 });
  // Nothing in the bag fits place 5 yet; putIn brings the first piece that does.
  expect(victims.node.findBelow(List)[0]!.numItems).toBe(0);
  // Worse than the worn one, so that nobody is asked to wear it.
  const xxMagics = role.items.at(xingxiuEquip, 5)!.xxMagics.map((magic) => ({ ...magic, strValue2: '1' }));
  // Gives a piece on the server, picks it in the chooser and puts it into the open recasting page,
  // which is ready for a cast afterwards.
  const putIn = async () => {
    role.give(starPiece(2, 5), 1, { xxMagics });
    await quiet(role);
    const choice = await open('XingXiuSelectEquip', { place: 5 });
    pass(0.5);
    choice.node.findBelow(List)[0]!.selectedId = 0;
    click(part(choice.node, 'btnPutIn'));
    pass(0.1);
  };
  await putIn();
  const before = role.items.at(xingxiuEquip, 5)!.id;
  // No roll is known while the request is under way, so closing asks nothing and the window is
  // gone at once.
  click(part(node, 'btnCast'));
  // Before the answer.
  click(part(node, 'btnClose'));
  expect(LayerManager.instance.isOpened('XingXiuDlg')).toBe(false);
  // The answer arrives while no window is there to take it; the reopened one must offer the roll
  // all the same.
  await quiet(role);
  node = (await open('XingXiuDlg', 1)).node;
  await until(() => part(node, 'btnKeep').activeInTree, step);
  // Picking up a piece for the same place must neither replace the worn one nor take away the
  // offer.
  role.give(starPiece(0, 5));
  await quiet(role);
  expect([part(node, 'btnKeep').activeInTree, role.items.at(xingxiuEquip, 5)!.id]).toEqual([true, before]);

  // The tab goes through mayShow and the button through onClickCloseBtn; both have to ask, and
  // cancelling has to keep the roll on offer.
  for (const way of ['Toggle1', 'btnClose']) {
    pass(0.6);
    click(part(node, way));
    await until(question, step);
    pass(0.6);
    click(part(question()!, 'btnCancel'));
    await until(() => !question(), step);
    expect(part(node, 'btnKeep').activeInTree).toBe(true);
  }
  pass(0.6);
  click(part(node, 'btnKeep'));
  // It may have become worse.
  await until(() => {
    if (question()) click(part(question()!, 'btnOk'));
    return !part(node, 'btnKeep').activeInTree;
  }, step);
  // After keeping, the client must hold the very attributes that the server has written, not those
  // from before the cast.
  expect(ItemManager.getItemInfo(5, xingxiuEquip)!.xxMagics).toEqual(
    role.items.at(xingxiuEquip, 5)!.xxMagics,
  );

  // Who presses twice, however slowly, keeps nothing that he has not seen.
  await putIn();
  // Switched off for the slow double press and on again before the last check, as this state is
  // shared by all tests.
  input.isHasty = false;
  click(part(node, 'btnCast'));
  await until(() => part(node, 'btnKeep').activeInTree, step);
  pass(0.5);
  // This second press comes half a second after the offer appeared and must do nothing.
  click(part(node, 'btnKeep'));
  input.isHasty = true;
  await quiet(role);
  expect(part(node, 'btnKeep').activeInTree).toBe(true);
});

// Presses random buttons on all pages while requests are disturbed, and every tenth round lets
// things settle and compares client with server.
test('two hundred presses on a rough line: window, bag, attributes and red dots are as the server knows them', async () => {
  // The same source drives the presses, the trouble on the line and the server's world.
  const random = luck(3);
  const done = new Set<number>();
  const replies = sandbox.game.replies as Record<number, (...request: unknown[]) => unknown>;
  for (const id of REQUESTS) {
    const answer = replies[id]!;
    replies[id] = (...request) => {
      // Noted after the answer is made, so a request whose handler throws does not count as done.
      const reply = answer(...request);
      done.add(id);
      return reply;
    };
  }
  const trouble = roughen(sandbox, REQUESTS, random);
  sandbox.game.world.random = random;
  for (const id of MATERIALS.split(' ')) role.give(id, 200);
  role.earn({ money: 5_000_000, gold: 50_000 });
  role.set(NET_ATT.mingjie_num, 50_000);
  role.set(NET_ATT.xingneng_num, 50_000);

  // Buttons that are switched off or hidden cannot be pressed by a player, so they are left out.
  const visible = (place: Node) =>
    place.findBelow(Button).flatMap(({ node, isOn }) => (isOn && node.activeInTree ? node : []));
  // The excluded words count as beginnings: btnKeep passes, while btnClose or any name starting
  // with btnAdd does not.
  const acts = /^btn(?!Close|Help|Add|Reduce|Max|Dragon|Exp)/;
  let window = (await open(PAGES[0]![0])).node;
  const popUp = () =>
    ['BaoshiPopDlg', 'XingXiuSelectEquip']
      .map((name) => LayerManager.instance.getDialogByName(name)?.node)
      .find((node) => node?.activeInTree);
  /** Gems and pieces that can be put in. */
  const chooseThing = (place: Node) => {
    // An empty list still gets a valid call, random(1), instead of random(0).
    for (const list of place.findBelow(List))
      if (/^(gems|list)$/.test(list.node.name) && list.node.activeInTree)
        list.selectedId = random(list.numItems || 1);
  };
  // Nearly everything is asked for by then; on a slow line it takes longer.
  for (let i = 1; i <= 200 || (done.size < 12 && i <= 400); i++) {
    // An open question is answered before anything else; of the three values of random(3), two
    // accept and one cancels.
    if (question()) click(part(question()!, random(3) ? 'btnOk' : 'btnCancel'));
    else if (i % STAY === 0) {
      // Round 16 opens entry 1 and round 176 entry 11; round 192 is back at entry 0, so 200 rounds
      // can pass through the whole table. A question that is open in such a round makes its page
      // drop out.
      const [name, tab] = PAGES[(i / STAY) % PAGES.length]!;
      window = (await open(name, { tab })).node;
    } else if (i % 7 === 0) role.give('261001', 1);
    // A pop-up takes the presses as long as it is open, as it lies over the window.
    const place = popUp() ?? window;
    chooseThing(place);
    // In a pop-up the buttons that act are always wanted; elsewhere one value in four turns to
    // places, sockets and types, which changes what the others act upon.
    const wanted = popUp() || random(4) ? acts : /^(place|socket|type)\d/;
    const choices = visible(place).filter(({ name }) => wanted.test(name));
    const choice = choices[random(choices.length || 1)];
    // Nothing behind a question may be pressed. With no fitting button, choice is undefined and
    // the round passes without a press.
    if (choice && !question()) click(choice);
    // A quick player does not wait; pages with a button that does are pressed again later.
    pass(random(2) ? 0.1 : 0.6);
    // Left out for one value in three, so that new presses meet requests still under way.
    if (random(3)) await quiet(role);
    if (i % 10) continue;
    // Without this wait, answers on their way would show up as differences.
    await quiet(role);
    pass(0.5);
    const { client, server } = compare();
    expect(client, `after press ${i}`).toEqual(server);
    // The event makes the window draw itself again. If its texts change by that, it had been
    // showing something outdated, although the data were right.
    const seen = textsOn(window);
    EventCenter.instance.emit(EventType.ITEM_CHANGE);
    pass(0.5);
    expect(textsOn(window), `the window after press ${i}`).toEqual(seen);
    for (const { dot, system, isOn } of rules) {
      if (!dot || !DOTS.includes(dot)) continue;
      // Worked out afresh from the rule and compared with the lamp as it stands, which finds dots
      // that were not updated after a change.
      const isLit = SysOpenManager.instance.isOpenById(system!) && isOn();
      expect(RedPointManager.getInstance().isLit(RedPointId[dot]), `${dot} after press ${i}`).toBe(isLit);
    }
  }
  // At least one request must have been refused and one lost, or the line was not rough and the
  // test has shown little.
  expect(Math.min(trouble.refused, trouble.lost)).toBeGreaterThan(0);
  // At least 10 of the 15 requests must have been answered; the loop goes on past 200 rounds, up
  // to 400, while fewer than 12 are.
  expect(done.size).toBeGreaterThan(9);
});
