/** On the sandbox, through real clicks: what the pages show and what the player keeps is what the server knows. */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import type { Replies } from '../../sandbox/game';
import { lookAtTheClock } from '../../sandbox/game/events';
import { type Sandbox, startSandbox } from '../../sandbox/server';
import { row } from '../../sandbox/tables';
import type { Role } from '../../sandbox/world';
import { enter, me, step } from '../../tests/client';
import { until } from '../../tests/network';
import { comeBackAlone, luck, quiet, roughen } from '../../tests/rough';
import { NET_ATT } from '../data/attr/NetAtt';
import { ItemIndex } from '../data/const/items';
import { GlobalData } from '../data/player/GlobalData';
import { Button, Node } from '../engine';
import { click, step as pass, press, settle } from '../engine/headless';
import { ItemManager } from '../items/ItemManager';
import { ItemMenusDlg } from '../items/ItemMenusDlg';
import { MsgId } from '../net/proto/MsgId';
import type { ItemMsg } from '../net/proto/messages';
import { PlatformManager } from '../platform/PlatformManager';
import { BaseView } from '../ui/BaseView';
import { open, part, textsOn } from '../ui/headless';
import { LayerManager } from '../ui/LayerManager';
import { SysOpenManager } from '../ui/opening/SysOpenManager';
import { RedPointId } from '../ui/reddots/RedPointId';
import { RedPointManager } from '../ui/reddots/RedPointManager';
import type { LieMingGetDlgUI } from './LieMingGetDlgUI';
import { LieMingManager as fates } from './LieMingManager';
import { canOpen } from './opening';

const { liemingBagIndex: BAG, liemingEquipIndex: WORN, packge } = ItemIndex;

/**
 * The tests share one player and run in order: what an earlier one opens, raises or devours is
 * still so for the later ones.
 */
let sandbox: Sandbox;
let role: Role;
let page: Node;

beforeAll(async () => {
  sandbox = await startSandbox({ alive: false });
  enter(sandbox.url, 'sample');
  // The client must know both its player and the first hole before the page is built, since the
  // page is drawn from them.
  await until(() => me() && fates.getLieMingEquipDataByIndex(0), step);
  // This is the server's own role, not the client's copy, so tests can change it and read the
  // truth from it.
  role = sandbox.game.accounts.get('sample')!.roles[0]!;
  page = new Node('page');
  page.setSize(880, 640);
  page.parent = LayerManager.instance.CenterLayer;
  page.addComponent(BaseView).showSubView('LieMingLevelView', page);
  await settle();
});
afterAll(() => sandbox.close());

const question = () => LayerManager.instance.getDialogByName('CommonPop')?.node;
/**
 * The question comes some time after the click that raises it, so it is waited for before its
 * button is looked up.
 */
const answer = async (button: 'btnOk' | 'btnCancel') => {
  await until(question, step);
  pass(0.4);
  click(part(question()!, button));
};
const menu = () => ItemMenusDlg._instance!.node.getChild('layout')!;
/**
 * Read from the server: a hole that merely looks filled on the page does not pass.
 */
const worn = (hole: number) => role.items.at(WORN, hole);
const bag = () => role.items.in(BAG).map(({ id }) => id);

test('holes are filled, raised and opened; locked stars and better ones are never devoured', async () => {
  const hole = (i: number) => part(page, `hole${i}`);
  // Holes wait whether a second press follows.
  click(hole(3));
  pass(0.5);
  await until(() => textsOn(hole(3)).includes('3级'), step);
  expect(worn(3)?.id).toBe('MG503');

  click(hole(1));
  pass(0.5);
  click(part(page, 'btnRise'));
  await until(() => textsOn(hole(1)).includes('4级'), step);
  // The new level is checked on both sides, first the server's item, then the client's.
  expect([worn(1)?.strengthenLv, ItemManager.getItemInfo(1, WORN)?.strengthenLv]).toEqual([4, 4]);
  expect(textsOn(page).join()).toContain('命格经验：80/240');

  // The price may come out of either kind of gold, so the sum of both is compared: before, less
  // what is left of each, must be 300.
  const gold = role.get(NET_ATT.attr_gold) + role.get(NET_ATT.attr_bind_gold);
  click(hole(6));
  pass(0.5);
  await answer('btnOk');
  await until(() => fates.getLieMingEquipDataByIndex(6)?.status === 1, step);
  expect(gold - role.get(NET_ATT.attr_gold) - role.get(NET_ATT.attr_bind_gold)).toBe(300);

  // The better ones of two holes, and the locked one.
  click(part(page, 'btnDevour'));
  await answer('btnOk');
  // The first star to vanish ends this wait; the quiet after it lets the remaining messages arrive
  // before the bag is compared.
  await until(() => bag().length < 5, step);
  await quiet(role);
  expect(bag()).toEqual(['MG604', 'MG205', 'MG306', 'MG709']);
  // Just the last star was locked by the player. The zeros show that stars locked for the time of
  // the devouring are free again, on the server and on the client.
  expect(role.items.in(BAG).map(({ isBinded }) => isBinded)).toEqual([0, 0, 0, 1]);
  expect(ItemManager.getRealItems(BAG).map(({ isBinded }) => isBinded)).toEqual([0, 0, 0, 1]);
});

/** What the client believes, and what is true. */
function compare(dialog: LieMingGetDlgUI) {
  // Both sides become the same plain text, so a star that was moved, exchanged, raised or locked
  // on one side alone shows up as a difference.
  const starOf = ({ id, realId, currentIndexY, strengthenLv, isBinded }: ItemMsg) =>
    [currentIndexY, id, realId, strengthenLv, isBinded].join();
  const attributes = [NET_ATT.net_maxhp, NET_ATT.attr_MaxAtk, NET_ATT.attr_gold, NET_ATT.attr_lh_bag_page];
  // The handlers are called directly instead of over the line, so a rough line can neither lose
  // nor delay the server's view.
  const { exp, equipList } = sandbox.game.replies[MsgId.C2S_1832]!(null as never, role.session!)!;
  const { itemList, typeList } = sandbox.game.replies[MsgId.C2S_1825]!(null as never, role.session!)!;
  const { finds, tiers } = dialog.hunt;
  const client = {
    exp: fates.getLieMingExp(),
    holes: GlobalData.playerData.liemingEquipData.equipList.map(({ status, level, itemId }) =>
      [status, level, itemId].join(),
    ),
    bag: ItemManager.getRealItems(BAG).map(starOf),
    stones: ItemManager.getAllItemCountById('243001'),
    attributes: attributes.map((id) => GlobalData.playerData.getNetNumber(id)),
    finds: [...finds].map(([slot, { id }]) => `${slot} ${id}`).sort(),
    tiers: tiers.map(({ isLit }) => isLit),
  };
  const server = {
    exp: Number(exp),
    holes: equipList!.map((hole) => [hole.intValue, hole.intValue2, hole.strValue].join()),
    bag: role.items.in(BAG).map(starOf),
    stones: role.items.count('243001', packge),
    attributes: attributes.map((id) => role.get(id)),
    finds: itemList!.map(({ intValue, strValue }) => `${intValue} ${strValue}`).sort(),
    tiers: typeList!.map(({ intValue }) => intValue === 1),
  };
  return { client, server };
}

/** Stars that were devoured although they were locked or better than the worn one. */
function watchMeals(): string[] {
  // Returned while still empty and filled by later requests, so it must be read after the presses.
  const lost: string[] = [];
  const replies = sandbox.game.replies as { 1827: NonNullable<(typeof sandbox.game.replies)[1827]> };
  const devour = replies[MsgId.C2S_1827];
  // Stars can be devoured from the bag and from the finds of the hunt, so both are listed.
  const stars = () => [
    ...role.items
      .in(BAG)
      .map(({ realId: key, id, strengthenLv, isBinded }) => ({ key, id, strengthenLv, isBinded })),
    ...sandbox.game.replies[MsgId.C2S_1825]!(null as never, role.session!)!.itemList!.map(
      ({ intValue, strValue: id }) => {
        // A find is known by its slot alone; it counts as level 1 and not locked.
        return { key: `cell ${intValue}`, id: id!, strengthenLv: 1, isBinded: 0 };
      },
    ),
  ];
  // The real handler still does the work. A star listed before it and missing afterwards has been
  // devoured by this request.
  replies[MsgId.C2S_1827] = (request, session) => {
    const before = stars();
    const reply = devour(request, session);
    const left = new Set(stars().map(({ key }) => key));
    for (const { key, id, strengthenLv, isBinded } of before) {
      // Without a row the place is -1, which finds no hole, so such a star never counts as better.
      const { putSpace = -1, quality = 0 } = row('EquipsData', String(id)) ?? {};
      const hole = sandbox.game.replies[MsgId.C2S_1832]!(null as never, session)!.equipList![putSpace!];
      const rival = row('EquipsData', String(hole?.strValue ?? ''));
      // Quality weighs more than level: quality 5 at level 3 makes 5003 and beats quality 4 at
      // level 90 with 4090. A closed hole has no rival to beat, and an empty open one counts as
      // quality 0.
      const isBetter =
        hole?.intValue === 1 &&
        1000 * quality + strengthenLv > 1000 * (rival?.quality ?? 0) + Number(hole.intValue2);
      if (!left.has(key) && (isBinded || isBetter)) lost.push(`${id} ${strengthenLv} ${isBinded}`);
    }
    return reply;
  };
  return lost;
}

test('what can be done with a star stays on its tooltip while other things come', async () => {
  // Switched back at the end, since the later tests use the same manager.
  PlatformManager.isMobileGame = true;
  const tip = () => textsOn(LayerManager.instance.TipsLayer).join();
  click(part(page, 'hole1'));
  pass(0.5);
  await until(() => tip().includes('脱下'), step);
  // Any new item makes the client redraw; the tooltip has to outlive that.
  role.give('210001');
  await quiet(role);
  expect(tip()).toContain('脱下');
  // The corner lies outside the tooltip, so this press closes it.
  press({ x: 5, y: 5 });
  PlatformManager.isMobileGame = false;
});

test('a new life opens its holes', async () => {
  const isOpen = () => fates.getLieMingEquipDataByIndex(2)?.status === 1;
  // The role's own count of lives is kept first, because the loop sets it to 0 to see the hole
  // closed and then puts it back to see it open.
  const lives = role.main.zslv;
  for (const [life, opens] of [
    [0, false],
    [lives, true],
  ] as const) {
    role.set(NET_ATT.net_zslevel, life);
    lookAtTheClock();
    await until(() => isOpen() === opens, step);
  }
});

/** With it the answer to the next request of that kind is lost; its player comes back by himself. */
async function loseLine(id: 1826 | 1827): Promise<void> {
  comeBackAlone();
  // The first request of this kind kills the session instead of being answered; later ones reach
  // the real handler again.
  const answer = vi.spyOn(sandbox.game.replies as Required<Replies>, id);
  answer.mockImplementationOnce((_request, session) => session.kill());
  // First the session has to be gone. Waiting just for a session would succeed at once with the
  // old one.
  await until(() => !role.session, step);
  await until(() => role.session, step);
  await quiet(role);
  answer.mockRestore();
}

test('a lost line ends neither a hunt, nor leaves locked what was locked only while others are devoured', async () => {
  role.give('243001', 200);
  const { hunt } = await open<LieMingGetDlgUI>('LieMingGetDlg');
  hunt.startAutoLH();
  await loseLine(1826);
  // Noted after the return, so fewer stones later prove that the hunt went on by itself.
  const { stones } = hunt;
  await until(() => hunt.stones < stones, step);
  hunt.stop();
  await quiet(role);

  // Put straight into the server's bag, so the client has to be told before it can devour with
  // this star in view.
  role.items.add({ id: 'MG707', strengthenLv: 10 }, BAG);
  role.tellItems();
  await quiet(role);
  const locks = () => role.items.in(BAG).map(({ isBinded }) => isBinded);
  // Taken before the devouring: the lost answer must leave each lock as the player had it.
  const before = locks();
  fates.devourAll();
  await loseLine(1827);
  expect(locks()).toEqual(before);
});

test('two hundred presses on a rough line: client and server agree', async () => {
  // One source of chance drives both the presses and the trouble on the line.
  const random = luck(11);
  const paying = [
    MsgId.C2S_1826,
    MsgId.C2S_1827,
    MsgId.C2S_1828,
    MsgId.C2S_1829,
    MsgId.C2S_1830,
    MsgId.C2S_1831,
    MsgId.C2S_1833,
    MsgId.C2S_1834,
    MsgId.C2S_1835,
    MsgId.C2S_1836,
  ];
  const lost = watchMeals();
  const trouble = roughen(sandbox, paying, random);
  role.give('243001', 2000);
  role.earn({ gold: 50_000 });
  // Buttons that are switched off or hidden are left out, as a player could not press them either.
  const visible = (place: Node) =>
    place.findBelow(Button).flatMap(({ node, isOn }) => (isOn && node.activeInTree ? node : []));
  let dialog = await open<LieMingGetDlgUI>('LieMingGetDlg');
  for (let i = 1; i <= 200; i++) {
    // It would lie over the question.
    if (!question()) dialog = await open<LieMingGetDlgUI>('LieMingGetDlg');
    // A group is drawn first and then a place in it, so the many cells do not crowd out the few
    // buttons. Close buttons are left out.
    const groups = [/^hole/, /^star/, /^cell/, /^tier/, /^btn(?!Close)/, /^page/];
    const wanted = groups[random(groups.length)]!;
    const places = [...visible(page), ...visible(dialog.node)].filter(({ name }) => wanted.test(name));
    // While the menu of an item is open, presses go to its entries alone.
    const choices = menu().active ? visible(menu()) : places;
    if (question()) {
      // A warning that a better star would be devoured is declined each time, or the player's own
      // consent would count as a loss. Other questions are declined about one time in four.
      const isWarned = textsOn(question()!).join('').includes('是否仍要吞噬');
      click(part(question()!, isWarned || !random(4) ? 'btnCancel' : 'btnOk'));
    } else if (choices.length) click(choices[random(choices.length)]!);
    pass(0.5);
    // About every third press does not wait, so the next one comes while answers may still be
    // under way.
    if (random(3)) await quiet(role);
    // Compared after each tenth press, twenty times in all.
    if (i % 10) continue;
    // A running hunt would go on spending stones and changing finds during the comparison.
    dialog.hunt.stop();
    await quiet(role);
    pass(0.5);
    const { client, server } = compare(dialog);
    expect(client, `after press ${i}`).toEqual(server);
    const isThere = SysOpenManager.instance.isOpenById('so_mingge');
    // Worked out anew from the holes, so a red dot that missed a change is noticed; while the
    // system is closed it must be off.
    const hasNews = isThere && client.holes.some((_, hole) => fates.canRise(hole) || canOpen(hole));
    expect(RedPointManager.getInstance().isLit(RedPointId.mingge)).toBe(hasNews);
  }
  expect(lost).toEqual([]);
  // Both kinds of trouble must have happened at least once, otherwise the agreement would say
  // little about a rough line.
  expect(Math.min(trouble.refused, trouble.lost)).toBeGreaterThan(0);
});
