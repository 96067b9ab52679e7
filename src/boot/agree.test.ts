/** Whatever the player presses and whatever others do: his client knows what the server holds, without a login. */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { lookAtTheClock } from '../../sandbox/game/events';
import { ask, leave, playSilently } from '../../sandbox/game/headless';
import { send } from '../../sandbox/game/mail';
import { travel } from '../../sandbox/game/maps';
import type { Sandbox } from '../../sandbox/server';
import type { Role } from '../../sandbox/world';
import { ELDER, guildOf, MEMBER } from '../../sandbox/world/Guild';
import { handFor, windowOf } from '../../tests/hand';
import { comeBackAlone, known, play, quiet } from '../../tests/known';
import { luck } from '../../tests/rough';
import { NET_ATT } from '../data/attr/NetAtt';
import { ENTER_GAME_CONTAINERS } from '../data/const/items';
import { GlobalData } from '../data/player/GlobalData';
import { Button } from '../engine';
import { click, isReached, settle } from '../engine/headless';
import { ItemManager } from '../items/ItemManager';
import { MsgId } from '../net/proto/MsgId';
import type { ItemMsg } from '../net/proto/messages';
import { open, textsOn } from '../ui/headless';
import { LayerManager } from '../ui/LayerManager';

/**
 * Shared by all tests below, which play on with the same server and the same role. What one test
 * changes is still there in the next.
 */
let sandbox: Sandbox;
let role: Role;
/** Of his guild, a friend, and in his team. */
let mate: Role;
let stranger: Role;
const { until } = handFor(() => sandbox);

beforeAll(async () => {
  ({ sandbox, role } = await play('sample'));
  const { game } = sandbox;
  // Both stand on another map than the player's home. Only the first joins his guild, so the
  // second can apply to it.
  [mate, stranger] = ['lv81', 'lv82'].map((id) => {
    const one = game.account(id).roles[0]!;
    playSilently(one, game);
    game.world.enter(one, '1003');
    game.tellPresence(one, true);
    return one;
  }) as [Role, Role];
  guildOf(role)!.join(mate);
});
afterAll(() => sandbox.close());

/** All has arrived, also what comes some moments later. */
async function rest(seconds = 0): Promise<void> {
  // Each step is 100 ms of the world's time, so rest(4) makes 40 steps, and rest() makes none and
  // just waits for what is under way.
  for (let i = 0; i < 10 * seconds; i++) sandbox.game.world.step(100);
  lookAtTheClock();
  // A second round, because what arrives in the first can make the client ask for more.
  for (let i = 0; i < 2; i++) {
    await quiet(role);
    await settle();
  }
}

/**
 * One line of text per item, starting with its place, so a wrong place, count or binding shows up
 * as a plain difference between two lists.
 */
const dressed = (list: readonly ItemMsg[]) =>
  list.map((item) => [item.currentIndexY, item.id, item.count, item.strengthenLv, item.isBinded].join());

const { net_hp, net_mp, net_x, net_y, net_speed, attr_title_slot } = NET_ATT;
/** He recovers and walks; the last two are counted in another way. */
const PASSING: readonly NET_ATT[] = [net_hp, net_mp, net_x, net_y, net_speed, attr_title_slot];

/** What he owns, and what he is. */
function compare() {
  const { netData } = GlobalData.playerData;
  // The ids are those which the client holds; an attribute that it was never told is not compared.
  const ids = [...netData].map(([id]) => id as NET_ATT);
  // Number turns other text into NaN and an empty text into 0, so only attributes that are
  // non-zero numbers on the server remain.
  const told = ids.filter((id) => !PASSING.includes(id) && Number(role.text(id)));
  return {
    client: [
      ENTER_GAME_CONTAINERS.map((container) => dressed(ItemManager.getRealItems(container))),
      told.map((id) => [id, netData.getNumber(id)]),
    ],
    server: [
      ENTER_GAME_CONTAINERS.map((container) => dressed(role.items.in(container))),
      told.map((id) => [id, role.get(id)]),
    ],
  };
}

function closeWindows(): void {
  const { instance } = LayerManager;
  // The names are copied first, so that closing a window may change the list during the loop.
  // Windows on the bottom layer stay open.
  for (const name of [...instance.dlgList.keys()])
    if (windowOf(name)?.parent !== instance.BottomLayer) instance.closeDlg(name);
}

const HOME = '1001';

/**
 * Makes each call of live differ from the last: the first sends level 61 and the number 31, the
 * second 62 and 32. Repeated values would be no change that a window could show.
 */
let changes = 0;
/** What others can do about what he may just look at. */
function live(): void {
  const guild = guildOf(role)!;
  const name = `改名${++changes}`;
  mate.give('223001');
  ask(mate, MsgId.C2S_14, { strValue: name });
  ask(mate, MsgId.C2S_12, { strValue: `level;${60 + changes}` });
  guild.promote(mate, ELDER);
  ask(mate, MsgId.C2S_566, { intValue: 0, intValue2: 30 + changes });
  // An application left from an earlier call is removed first, so that the next one is new again.
  guild.applicants.delete(stranger);
  ask(stranger, MsgId.C2S_552, { strValue: guild.id, intValue: 0 });
  ask(stranger, MsgId.C2S_151, { strs: [role.id], id: 0 });
  // Leaving and joining as a plain member also undoes the promotion above, so the next call can
  // promote him again.
  guild.remove(mate);
  guild.join(mate, MEMBER);
  leave(mate)();
  send(role, 'welcome', [], { items: [['210001', 1]] });
  role.earn([['210001', 1]], {});
}

// The window stays open while the others act, and its texts are then compared with those of the
// same window opened afresh. A change that the open window missed appears only in the second.
// Texts with a digit before a colon, 秒 or 分 are left out, as they change by themselves.
test.each([
  ['GuildDlg', 0],
  ['GuildDlg', 1],
  ['GuildDlg', 2],
  ['GuildDlg', { tab: 5 }],
  ['GuildApplyListDlg', null],
  ['FriendDlg', null],
  ['FriendApplyDlg', null],
  ['TeamDlg', null],
  ['BagDlg', null],
])('what others do shows in the open window %s %s', async (name, params) => {
  // But for what the clock changes.
  const texts = () => textsOn(windowOf(name)!).filter((text) => !/\d[:秒分]/.test(text));
  await open(name, params);
  await rest();
  live();
  await rest(4);
  const kept = texts();
  LayerManager.instance.closeDlg(name);
  await open(name, params);
  await rest();
  expect(kept).toEqual(texts());
  closeWindows();
});

// What the client knows after four seconds of updates must equal what it knows after its
// connection was cut and made again.
test('what others do is known without a login', async () => {
  live();
  await rest(4);
  const kept = known();
  comeBackAlone();
  role.session!.kill();
  // First the old session must be gone; otherwise the next wait would be satisfied by it at once.
  await until(() => !role.session);
  await until(() => role.session);
  await rest(4);
  expect(kept).toEqual(known());
});

// Up to twelve buttons are pressed at random in each window, without regard to what they do.
// Afterwards the client's items and attributes must equal the server's.
test.each([
  ['BagDlg', null],
  ['StorageDlg', null],
  ['ZhuzaoDlg', null],
  ['ZhuzaoDlg', 2],
  ['ComposeDlg', null],
  ['ClothespressDlg', null],
  ['WaiGuanDlg', 1],
  ['YuanShenDlg', null],
  ['YuanShenDlg', 2],
  ['LunHuiDlg', null],
  ['ZhuanShengDlg', 2],
  ['TuJianDlg', null],
  ['XingXiuDlg', null],
  ['HBRecycleDlg', null],
  ['MijiDlg', 1],
  ['MailDlg', null],
  ['ShopDlg', null],
  ['GuildDlg', 4],
  ['VipDlg', null],
  ['ActivityDlg', null],
] as const)('whatever is pressed in %s %s', async (name, params) => {
  // The number depends only on the row: BagDlg with null gives 6 + 0 + 7 = 13, ZhuzaoDlg with 2
  // gives 9 + 200 + 7 = 216.
  const random = luck(name.length + 100 * Number(params) + 7);
  role.earn({ money: 1e7, bindMoney: 1e7, gold: 1e5, bindGold: 1e5 });
  // The last one may have led him away.
  if (role.map.id !== HOME) travel(role, HOME);
  // The server's role has moved already; the client has to follow before its windows are opened.
  await until(() => GlobalData.playerData.curMapId === HOME);
  await rest();
  closeWindows();
  await open(name, params);
  const pressed: string[] = [];
  for (let i = 0; i < 12; i++) {
    // The buttons are collected anew for each press, because the last one may have changed the
    // window or opened a CommonPop. Hidden ones, covered ones and those named close are passed
    // over.
    const buttons = [name, 'CommonPop']
      .flatMap((window) => windowOf(window)?.findBelow(Button) ?? [])
      .filter(({ node }) => node.activeInTree && !/close/i.test(node.name) && isReached(node));
    // With no button left, random still gets 1 instead of 0; the lookup then finds nothing, and
    // the loop ends.
    const button = buttons[random(buttons.length || 1)]?.node;
    if (!button) break;
    pressed.push(button.path);
    click(button);
    // Not as quickly as the second half of a double click.
    let frames = 0;
    // The condition counts its own calls: it is false for 0 to 20 and true on the 22nd call.
    await until(() => frames++ > 20);
    await quiet(role);
  }
  await rest();
  const { client, server } = compare();
  // The paths of the pressed buttons, in order, are the message of a failure, so the steps can be
  // repeated.
  expect(client, pressed.join('\n')).toEqual(server);
});
