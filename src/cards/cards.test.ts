/** On the sandbox, through real clicks: what the pages show and what the player keeps is what the server knows. */
import { afterAll, beforeAll, expect, test } from 'vitest';
import type { Sandbox } from '../../sandbox/server';
import { CARDS } from '../../sandbox/tables/GameTuJianData';
import type { Role } from '../../sandbox/world';
import { did } from '../../sandbox/world/deeds';
import { play, step } from '../../tests/client';
import { until } from '../../tests/network';
import { luck, quiet, roughen } from '../../tests/rough';
import { NET_ATT } from '../data/attr/NetAtt';
import { ItemIndex } from '../data/const/items';
import { GlobalData } from '../data/player/GlobalData';
import { Button, type Node } from '../engine';
import { click, step as pass } from '../engine/headless';
import { ItemManager } from '../items/ItemManager';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import type { ItemMsg } from '../net/proto/messages';
import { open, part, textsOn } from '../ui/headless';
import { ItemCell } from '../ui/ItemCell';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { RedPointId } from '../ui/reddots/RedPointId';
import { RedPointManager } from '../ui/reddots/RedPointManager';
import { TuJianManager as collection, isCardStuff } from './TuJianManager';

const ESSENCE = '265101';

let sandbox: Sandbox;
let role: Role;

// All tests share this one sandbox and role and run in order, so each starts from the bag and
// levels that the earlier ones left.
beforeAll(async () => {
  ({ sandbox, role } = await play('sample'));
});
afterAll(() => sandbox.close());

/**
 * The confirmation window, if one is open; it lies over everything else.
 */
const question = () => LayerManager.instance.getDialogByName('CommonPop')?.node;
/**
 * Waits for a text anywhere below the node. Labels are joined with blanks, so a text split over
 * two labels is not found unless it has the blank too.
 */
const seen = (node: Node, text: string) => until(() => textsOn(node).join(' ').includes(text), step);
const page = async (tab: number) => (await open('TuJianDlg', tab)).node;
/** The cell of an item in the list of that name. */
const cellOf = (root: Node, list: string, id: string) =>
  part(root, list)
    .findBelow(ItemCell)
    .find(({ dataSource }) => dataSource?.id === id)!.node;

const held = (id: string) => role.items.count(id);
const listOf = (root: Node, name: string) => part(root, name).getComponent(List)!;
/**
 * Asks the server's role, not the client, whether the skill is there.
 */
const isCapturer = () => role.main.skills.some(({ id }) => id === '15001001');

test('the collection begins with the skill that captures souls, which is paid for', async () => {
  // The skill is taken from the server's role by hand, so the client has to be told by a pushed
  // message before it closes the collection.
  role.main.skills = role.main.skills.filter(({ id }) => id !== '15001001');
  role.session!.push(MsgId.S2C_383, { id: 15_001_001, type: 1 });
  await until(() => !collection.isOpen, step);
  const window = await page(3);
  // Free and bound money are added up, since the price may come out of either; only the total must
  // fall by 20,000.
  const money = role.get(NET_ATT.attr_money) + role.get(NET_ATT.attr_bind_money);
  expect(part(window, 'tabs').active).toBe(false);
  click(part(window, 'btnLearn'));
  await until(() => part(window, 'tabs').active, step);
  expect(isCapturer()).toBe(true);
  expect(money - role.get(NET_ATT.attr_money) - role.get(NET_ATT.attr_bind_money)).toBe(20_000);
  await seen(window, '一品图鉴全套');
});

test('a card is activated for its own kind, and its rank sums up what all of them give', async () => {
  const window = await page(0);
  const gives = () => textsOn(part(window, 'sum')).join('');
  // The whole sum as one string, without the line breaks. After the activation life is 48 higher,
  // from 2256 to 2304, and magic appears with 100.
  expect(gives()).toBe('生命：2256攻击：66-110防御：42-63闪避：16');
  click(part(listOf(window, 'cards').getItemByListId(5)!, 'btnRise'));
  await until(() => LayerManager.instance.getDialogByName('TuJianShengJiDlg'), step);
  const dialog = LayerManager.instance.getDialogByName('TuJianShengJiDlg')!.node;
  // Two presses in a row must count once: the card ends at level 1.
  for (let i = 0; i < 2; i++) click(part(dialog, 'btnRise'));
  await seen(dialog, '1级');
  expect(held('351006')).toBe(0);
  expect(gives()).toBe('生命：2304攻击：66-110防御：42-63闪避：16魔法：100');
  LayerManager.instance.closeDlg('TuJianShengJiDlg');
});

test('souls are taken out, cards become others or essence; two presses do it once', async () => {
  let window = await page(1);
  const soul = listOf(window, 'souls').getItemByListId(0)!;
  for (let i = 0; i < 2; i++) click(part(soul, 'btnExtract'));
  // The extracted item reaching the server's bag proves that the request arrived; the text checked
  // next proves that the client heard the answer.
  await until(() => held('353003'), step);
  await seen(window, '9');

  window = await page(2);
  click(cellOf(window, 'bag', '351001'));
  pass(0.1);
  click(part(window, 'btnChoose'));
  pass(0.1);
  // Place 0 of the list is the random target, so place 2 is the second card by index.
  click(listOf(window, 'targets').getItemByListId(2)!);
  click(part(window, 'btnSettle'));
  pass(0.1);
  click(part(window, 'btnMax'));
  // Read just before submitting, so that the difference is due to this conversion alone. The
  // maximum was chosen, so the whole stack of 12 becomes 12 of the target.
  const before = held('351003');
  for (let i = 0; i < 2; i++) click(part(window, 'btnSubmit'));
  await until(() => held('351003') === before + 12, step);
  expect(held('351001')).toBe(0);

  window = await page(4);
  // Nothing of the conversion may still be under way when the amounts to compare with are read.
  await quiet(role);
  const essence = held(ESSENCE);
  click(cellOf(window, 'bag', '351002'));
  click(cellOf(window, 'bag', '353001'));
  pass(0.1);
  expect(textsOn(part(window, 'txtYield'))).toEqual(['30']);
  // A card that was not chosen; its count must be the same afterwards, while both chosen ones are
  // used up.
  const others = held('351003');
  for (let i = 0; i < 2; i++) click(part(window, 'btnSubmit'));
  await until(() => held(ESSENCE) === essence + 30, step);
  expect([held('351002'), held('353001'), held('351003')]).toEqual([0, 0, others]);
});

test('from midnight on results may be taken out again, and the dot says so', async () => {
  const isLit = () => RedPointManager.getInstance().isLit(RedPointId.tujian_lianhua);
  // Sets only the client's copy to 0, which puts the dot out. The new day makes the client ask for
  // the state again, and the answer must light it.
  collection.takeRefining({ ...GlobalData.playerData.tuJianZhuanHua!, count: 0 });
  await until(() => !isLit(), step);
  NetClient.sendMsg(MsgId.C2S_12, { strValue: 'day' });
  await until(isLit, step);
});

/**
 * Brings both sides into the same shape, so that a single toEqual shows every difference at once.
 * It covers cards, card items in the bag, four attributes and the refining state.
 */
function compare() {
  const attributes = [NET_ATT.net_maxhp, NET_ATT.attr_MaxAtk, NET_ATT.attr_MaxDef, NET_ATT.attr_gold];
  // Sorted, because the two sides need not keep their cards in the same order. The bag is not
  // sorted, so there the order of the stacks must agree as well.
  const cards = (list: Iterable<{ id: string; lv: number; slv: number }>) =>
    [...list].map(({ id, lv, slv }) => [id, lv, slv].join()).sort();
  const things = (items: readonly ItemMsg[]) =>
    items.filter(({ id }) => isCardStuff(id)).map(({ id, count }) => `${id} ${count}`);
  // Calls the server's own handler directly, so reading the state does not pass over the rough
  // line or alter the client.
  const { count, list } = sandbox.game.replies[MsgId.C2S_2206]!(null as never, role.session!)!;
  const refining = GlobalData.playerData.tuJianZhuanHua!;
  return {
    client: {
      cards: cards(GlobalData.playerData.tuJianData.values()),
      bag: things(ItemManager.getRealItems()),
      attributes: attributes.map((id) => GlobalData.playerData.getNetNumber(id)),
      souls: [
        refining.count,
        ...refining.list.map(({ strValue1, strValue4 }) => `${strValue1} ${strValue4}`),
      ],
    },
    server: {
      cards: cards(role.growth.tujianInfo),
      bag: things(role.items.in(ItemIndex.packge)),
      attributes: attributes.map((id) => role.get(id)),
      souls: [count, ...list!.map(({ strValue1, strValue4 }) => `${strValue1} ${strValue4}`)],
    },
  };
}

test('two hundred presses on a rough line: client and server agree', async () => {
  // One source of chance serves both the presses and the line's troubles; an added or removed draw
  // shifts everything after it.
  const random = luck(6);
  const trouble = roughen(
    sandbox,
    [MsgId.C2S_2200, MsgId.C2S_2201, MsgId.C2S_2202, MsgId.C2S_2203, MsgId.C2S_2204, MsgId.C2S_2205],
    random,
  );
  // Enough gold, cards and essence that many of the presses have something to spend.
  role.earn({ gold: 50_000 });
  for (const { item } of CARDS) role.give(item, 25);
  role.give(ESSENCE, 2000);
  let window = await page(0);
  for (let i = 1; i <= 200; i++) {
    // About one press in six moves to another of the five pages. The dialog is closed first, or it
    // would stay over the new page and take the presses.
    if (!random(6)) {
      LayerManager.instance.closeDlg('TuJianShengJiDlg');
      window = await page(random(5));
    }
    if (!random(12)) did(role, 'seize', '2101');
    const dialog = LayerManager.instance.getDialogByName('TuJianShengJiDlg');
    // Only the topmost window can be pressed: the question before the dialog, the dialog before
    // the page.
    const places = [question() ?? dialog?.node ?? window];
    const buttons = places
      .flatMap((place) => place.findBelow(Button))
      .filter(({ node, isOn }) => isOn && node.activeInTree && /^btn(?!Close)/.test(node.name));
    const rows = window.findBelow(ItemCell).filter(({ node, dataSource }) => dataSource && node.activeInTree);
    // Cells of the page can be pressed only when nothing lies over it, and then about half the
    // time.
    const isRow = !question() && !dialog && rows.length > 0 && random(2) === 0;
    const choices = isRow ? rows.map(({ node }) => node) : buttons.map(({ node }) => node);
    if (choices.length) click(choices[random(choices.length)]!);
    pass(0.6);
    // About one time in three the next press comes without waiting, so it may meet a request still
    // under way.
    if (random(3)) await quiet(role);
    // Both sides are compared after every tenth press, 20 times in all, and only once the traffic
    // has settled; in between they may rightly differ.
    if (i % 10) continue;
    await quiet(role);
    pass(0.5);
    const { client, server } = compare();
    expect(client, `after press ${i}`).toEqual(server);
    const dots = RedPointManager.getInstance();
    // The dots are redrawn by events, so comparing them with a fresh calculation reveals an event
    // that was not heard.
    expect(dots.isLit(RedPointId.tujian_shengji)).toBe(collection.hasReady('lv'));
    expect(dots.isLit(RedPointId.tujian_qianghua)).toBe(collection.hasReady('slv'));
    expect(dots.isLit(RedPointId.tujian_lianhua)).toBe(collection.hasResult());
  }
  // The smaller of the two must be above 0: a run without both a refused and a lost message would
  // say nothing about a rough line.
  expect(Math.min(trouble.refused, trouble.lost)).toBeGreaterThan(0);
});
