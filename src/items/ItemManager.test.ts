/*
 * Drives ItemManager with the messages a server would send and checks what is then stored,
 * announced, opened and requested. Before each test the manager is built anew, small tables are
 * loaded, and sending and dialogs are replaced by functions that only write into `sent` and
 * `opened`. `heard` listens to ITEM_CHANGE, so its calls show what views would be told. Tests
 * first set up containers with `fill`, then apply a `change`, and compare these records or the
 * store itself.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { tables } from '../../tests/tables';
import { NET_ATT } from '../data/attr/NetAtt';
import { ItemIndex } from '../data/const/items';
import { GlobalData } from '../data/player/GlobalData';
import { EventCenter } from '../kit/EventCenter';
import { EventType, type ItemChanges } from '../kit/EventType';
import { create, type Plain } from '../net/message';
import { MsgId } from '../net/proto/MsgId';
import { ItemChangeResp, ItemMsg } from '../net/proto/messages';
import { SocketManager } from '../net/SocketManager';
import { SetManager } from '../settings/SetManager';
import { UserConfigConst } from '../settings/UserConfigConst';
import { startWindows } from '../ui/headless';
import { LayerManager } from '../ui/LayerManager';
import { MsgManager } from '../ui/messages/MsgManager';
import { ItemManager } from './ItemManager';

const { packge: BAG, storage: STORE, renhun: WORN } = ItemIndex;
const heard = vi.fn<(changes?: ItemChanges, wearChanged?: boolean) => void>();
const sent: number[] = [];
let opened: string[];
const items = () => ItemManager.getInstance();
const change = (values: Plain<ItemChangeResp>) => items().itemChange(create(ItemChangeResp, values));
/**
 * The slot is part of `realId`, so two pieces of one id in different slots count as different
 * items. `more` is spread last and overrides the defaults.
 */
const item = (id: string, slot: number, more: Plain<ItemMsg> = {}) =>
  create(ItemMsg, {
    id,
    realId: `${id}-${slot}`,
    count: 1,
    currentIndexX: BAG,
    currentIndexY: slot,
    ...more,
  });
/**
 * Replaces the container whole, so what an earlier call put there is gone. Each item still lands
 * in its own `currentIndexX`, which is why worn pieces must name WORN themselves.
 */
const fill = (weidu: number, ...itemList: ItemMsg[]) => items().initItemInfo({ weidu, itemList });

beforeEach(() => {
  startWindows();
  // Containers and use counts lie in a store shared by the module, not in the instance, and would
  // carry over into the next test.
  ItemManager.destroyInstance();
  GlobalData.startLogin();
  // Level 30 passes the `minlevel` of 10 but stays below the 90 that W9 needs.
  GlobalData.playerData.netData.setValue(NET_ATT.net_level, 30);
  // `foreverTimes` of 102 and 103 makes the first number of a use count the one that matters. W1,
  // W2 and W3 rise in `itemLv`, so that job and level can be tested apart from worth.
  tables({
    GlobalParsData: 'id | value\nstring | string\nbagInit | 10\nstorageInit | 5',
    ItemData: `
      itemId | name | quality | typeMain | typeTwo | foreverTimes | canUse
      string | string | number | number | number | number | number
      101 | 药 | 1 | 30 | | |
      102 | 书 | 1 | 30 | | 3 |
      103 | 丹 | 1 | 22 | 2215 | 3 |
      104 | 还魂丹 | 1 | 22 | | | 0`,
    ItemUseData: `
      id | minlevel | master | limitCount
      string | number | number | number
      101 | 10 | 3 | 5
      102 | 10 | 3 |`,
    EquipsData: `
      itemId | name | quality | typeMain | itemLv | needLv | putSpace | otherIndex | needJob
      string | string | number | number | number | number | number | numbers; | number
      W1 | 木剑 | 0 | 0 | 1 | 1 | 0 | 15 |
      W2 | 铁剑 | 1 | 0 | 2 | 1 | 0 | 15 | 0
      W3 | 木杖 | 1 | 0 | 3 | 1 | 0 | 15 | 1
      W9 | 神剑 | 5 | 0 | 9 | 90 | 0 | 15 |`,
  });
  sent.length = 0;
  // `push` returns the new length, so the replacement reports true for each message, as if it had
  // been sent.
  SocketManager.instance.sendPbMsg = (id) => sent.push(id) > 0;
  opened = [];
  LayerManager.instance.showDlg = (...[name, params]: any[]) => void opened.push(`${name} ${params.id}`);
  // `heard` is its own target here, so that the listener of the test before can be removed and
  // listeners do not pile up.
  EventCenter.instance.targetOff(heard);
  EventCenter.instance.on(EventType.ITEM_CHANGE, heard, heard);
  // An empty container differs from one that has not come: itemChange skips deletions in the
  // latter.
  for (const container of [BAG, STORE, WORN]) fill(container);
  // Each fill emits ITEM_CHANGE itself, and those calls must not count in the tests.
  heard.mockClear();
});

test('after hundreds of changes in any order everything lies where the server says', () => {
  /** What the server has: "container,slot" and the item. */
  const truth = new Map<string, { id: string; realId: string; count: number }>();
  // A fixed seed gives the same 600 steps in each run, so a failure can be repeated.
  let seed = 7;
  // The product stays far below 2^53, so the arithmetic is exact. From 7 comes 337897, which is
  // odd, so the first container drawn is the bag.
  const random = (below: number) => (seed = (seed * 48271) % 2147483647) % below;
  const place = (): [number, number] => [random(2) ? BAG : STORE, random(5)];
  for (let i = 0; i < 600; i++) {
    const [from, to] = [place(), place()];
    const [here, there] = [truth.get(`${from}`), truth.get(`${to}`)];
    // Where the item lies now. Together with `target` an update is a move; alone it is a change of
    // count.
    const at = ([currentIndexX, currentIndexY]: number[]) => ({ currentIndexX, currentIndexY });
    const target = ([indexX, indexY]: number[]) => ({ indexX, indexY });
    if (!here) {
      // The step number makes `realId` unique. itemChange compares it to decide whether an old
      // slot may be emptied.
      const made = { id: random(2) ? '101' : 'W1', realId: `r${i}`, count: 1 + random(9) };
      truth.set(`${from}`, made);
      change({ addList: [{ ...made, ...at(from) }] });
    } else if (random(3) === 0) {
      truth.delete(`${from}`);
      change({ deleteList: [{ intValue: from[0], intValue2: from[1] }] });
    } else if (random(2)) {
      // `here` is the very object in the map, so this changes the truth too. The source is 0 or 5;
      // 5 drops the notices but must store just the same.
      here.count = 1 + random(9);
      change({ updateList: [{ ...here, ...at(from) }], source: random(2) * 5 });
    } else {
      // Deleting comes before setting, so that an item moved onto its own place survives.
      truth.delete(`${from}`);
      truth.set(`${to}`, here);
      if (there && there !== here) truth.set(`${from}`, there);
      // The other half of an exchange. When it is handled, the first item already lies in `to`,
      // and its different `realId` keeps it from being deleted there.
      const back = there && there !== here ? [{ ...there, ...at(to), ...target(from) }] : [];
      change({ updateList: [{ ...here, ...at(from), ...target(to) }, ...back] });
    }
  }
  const shown = [BAG, STORE].flatMap((container) => ItemManager.getRealItems(container));
  const line = (key: string, { id, realId, count }: { id: string; realId: string; count: number }) =>
    `${key} ${id} ${realId} ${count}`;
  // Both sides are sorted because the map keeps the order of insertion and the containers that of
  // their slots.
  expect(shown.map((it) => line(`${it.currentIndexX},${it.currentIndexY}`, it)).sort()).toEqual(
    [...truth].map(([key, it]) => line(key, it)).sort(),
  );
  expect(ItemManager.getBagCount()).toBe([...truth.keys()].filter((key) => key.startsWith('1,')).length);
});

// Changes are kept by item id and a later note replaces an earlier one: gone and come again ends
// as action 2 alone. The stack goes from 5 to 3, hence -2.
test.each([
  [
    'a stack that shrinks',
    { updateList: [item('101', 0, { count: 3 })] },
    { posX: BAG, action: 3, count: -2 },
  ],
  [
    'into the storage',
    { updateList: [item('101', 0, { indexX: STORE, indexY: 2 })] },
    { posX: BAG, action: 4 },
  ],
  ['gone', { deleteList: [{ intValue: BAG, intValue2: 0 }] }, { posX: BAG, action: 1 }],
  [
    'gone and come again',
    { deleteList: [{ intValue: BAG, intValue2: 0 }], addList: [item('101', 4)] },
    { posX: BAG, action: 2 },
  ],
])('others are told of %s', (_name, values, told) => {
  fill(BAG, item('101', 0, { count: 5 }));
  heard.mockClear();
  change(values);
  expect(heard.mock.calls).toEqual([[{ 101: { itemId: '101', count: undefined, ...told } }, false]]);
});

test('more of a pile is told only when it is known what was there before', () => {
  const told = vi.spyOn(MsgManager, 'showMsg').mockReturnValue(undefined as never);
  const pile = (count: number) =>
    change({ updateList: [item('101', 0, { count, currentIndexX: ItemIndex.xunBaoStoreIndex })] });
  // No fill brought this container, so the slot is empty before the first pile and the 26 cannot
  // be called new. The next update has 26 to compare with: 34 - 26 = 8.
  pile(26);
  expect(told).not.toHaveBeenCalled();
  pile(34);
  expect(told.mock.calls[0]![0]).toMatch(/\*8$/);
  told.mockRestore();
});

test('what was told already changes nothing', () => {
  // Source 4 makes itemChange return before it touches the store, so neither an event nor an item
  // may appear.
  change({ source: 4, addList: [item('101', 0)] });
  expect([heard.mock.calls.length, ItemManager.getBagCount()]).toEqual([0, 0]);
});

test.each([
  ['better equipment', [item('W2', 1)], ['NewItemDlg W2']],
  ['worse equipment', [item('W1', 1)], []],
  ['what is made for another job', [item('W3', 1)], []],
  ['what the player cannot wear yet', [item('W9', 1)], []],
  ['too small a stack', [item('101', 1, { count: 4 })], []],
  ['a stack that is enough', [item('101', 1, { count: 5 })], ['NewItemDlg 101']],
  ['what was used up for good', [item('102', 1)], []],
])('%s is offered rightly', (_name, addList, offers) => {
  // The worn W1 is the measure for new pieces: another W1 is merely equal and brings no offer.
  fill(WORN, item('W1', 0, { currentIndexX: WORN }));
  // 102 may be used 3 times for good, so an `intValue` of 3 means nothing is left.
  items().setItemUserInfo({ itemUseCount: [{ strValue: '102', intValue: 3, intValue2: 0 }] } as never);
  change({ addList });
  expect(opened).toEqual(offers);
});

test('experience pills are used as they come, as long as they do anything', () => {
  SetManager.setConfig(UserConfigConst.autoUseExp, 1);
  // With 2 of 3 uses spent the pill is used; with 3 spent it is not, so `sent` still holds the one
  // message after the second round. The number is also the slot, which keeps the pills apart.
  for (const intValue of [2, 3]) {
    items().setItemUserInfo({ itemUseCount: [{ strValue: '103', intValue, intValue2: 0 }] } as never);
    change({ addList: [item('103', intValue)] });
    expect(sent).toEqual([MsgId.C2S_302]);
  }
  SetManager.setConfig(UserConfigConst.autoUseExp, 0);
});

test('what cannot be used says so on the quick bar too, in place of asking the server', () => {
  // Only 104 has an explicit 0 under `canUse`; the other rows leave it empty.
  fill(BAG, item('104', 0));
  const told = vi.spyOn(MsgManager, 'showErrorText').mockReturnValue(undefined);
  ItemManager.try2UseItemById('104');
  expect([told.mock.calls, sent]).toEqual([[['该物品不能直接使用']], []]);
  told.mockRestore();
});

test('a reward that is still being shown is offered when its animation has ended', () => {
  // The id and count are held back before the item arrives, so the change stores it without an
  // offer. Releasing the same pair makes the offer.
  items().addDelayUseItem('101', 5);
  change({ addList: [item('101', 1, { count: 5 })] });
  expect(opened).toEqual([]);
  items().removeDelayUseItem('101', 5);
  expect(opened).toEqual(['NewItemDlg 101']);
});

test('with loot in bursts a full bag recycles once, until the server has answered', () => {
  tables({ RecycleData: 'id | recyleType\nstring | number\nW1 | 1' });
  SetManager.setConfig(UserConfigConst.autoRecycling, 1);
  for (const key of ['recyle_1', 'recyle_W1']) SetManager.setRuntimeConfig(key, 1);
  fill(WORN, item('W2', 0, { currentIndexX: WORN }));
  // Each piece changes the bag count, so itemChange asks for recycling eight times. No answer
  // comes in between, so one request must remain.
  for (let slot = 0; slot < 8; slot++) change({ addList: [item('W1', slot)] });
  expect(sent).toEqual([MsgId.C2S_681]);
  SetManager.setConfig(UserConfigConst.autoRecycling, 0);
});

test('only the very item that the player saw is destroyed', () => {
  const seen = item('101', 0);
  fill(BAG, seen);
  // W9 now lies in the slot where `seen` was, so a request by slot alone would destroy the wrong
  // item.
  fill(BAG, item('W9', 0));
  ItemManager.sendDelItem(seen);
  expect(sent).toEqual([]);
  ItemManager.sendDelItem(ItemManager.getItemInfo(0)!);
  expect(sent).toEqual([MsgId.C2S_313]);
});

test('what is no item prints as the server wrote it, and brings no link', () => {
  // No row has this id, so the text itself becomes the name and must not reach the view as a tag.
  expect(ItemManager.getItemRichName("<on click='a'>x</on>")).not.toContain('<');
});
