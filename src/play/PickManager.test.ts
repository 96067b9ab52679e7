/*
 * Runs the picking up of drops, by the player and by his pet, in a headless world whose server is
 * a mocked NetClient.ask. Each test puts drops on the map, lets time run in small frames and then
 * compares the lists of ids that were requested. Every request lands in `asked`, in order, and
 * `answer` decides what comes back. The managers are static and shared, so each test starts by
 * releasing the pet and calling their init again.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { tables } from '../../tests/tables';
import { NET_ATT } from '../data/attr/NetAtt';
import { ItemIndex } from '../data/const/items';
import { ThingType } from '../data/const/ThingConst';
import { GlobalData } from '../data/player/GlobalData';
import { store } from '../items/store';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { TimeManager } from '../kit/TimeManager';
import { create } from '../net/message';
import { NetClient } from '../net/NetClient';
import { ItemMsg } from '../net/proto/messages';
import { MsgManager } from '../ui/messages/MsgManager';
import { play, put, putPlayer, startWorld } from '../world/headless';
import type { ThingFollower } from '../world/things/ThingFollower';
import type { ThingPlayer } from '../world/things/ThingPlayer';
import { PickManager } from './PickManager';
import { PickPetManager } from './PickPetManager';
import { PlayerControl } from './PlayerControl';
import './register';

beforeAll(() =>
  tables({
    ItemData: `
      itemId | name   | typeMain | type2
      string | string | number   | number
      1      | 药     | 21       |
      2      | 符     | 36       |
      3      | 元宝   | 28       | 2800`,
    GlobalParsData: `
      key     | value
      string  | string
      bagInit | 50`,
  }),
);

let player: ThingPlayer;
let asked: string[][];
/**
 * Answers inside the request itself: `then` takes a reply whose list names what was not handed
 * over, `refused` ends it without one. Calling neither is a server that stays silent.
 */
let answer: (list: string[], then: (reply: any) => void, refused: () => void) => void;

function pass(ms: number): void {
  for (let left = ms; left > 0; left -= 20) {
    SvrTimeUtils.onFrame(0.02);
    TimeManager.instance.onFrame(0.02);
    play(20);
  }
}

/**
 * Owner 1 is the player's own. With 0 onAddDropItem strikes the drop off both lists, and with -1
 * neither the pet nor the player fighting by himself fetches it, though the key does.
 */
const drop = (x: number, y: number, owner = 1, item = '1') =>
  put(ThingType.THING_ITEM, x, y, { [NET_ATT.net_item_owner]: owner, [NET_ATT.net_template_id]: item }).id;

function begin(rows?: readonly string[], x = 10, y = 10): void {
  startWorld(rows);
  GlobalData.playerData.curMapId = '1';
  player = putPlayer(x, y);
  GlobalData.playerData.id = player.id;
  PlayerControl.getInstance().init();
  PickManager.init();
  PickPetManager.init();
}

beforeEach(() => {
  // Must come before begin: if he still fights by himself, the release notes drops of the old
  // world in PickManager.list, and only the init in begin clears that.
  PickPetManager.removePickPet();
  begin();
  asked = [];
  answer = (_list, then) => then({ list: [] });
  vi.spyOn(NetClient, 'ask').mockImplementation((_id, values: any, then: any, refused: any) => {
    asked.push(values.list);
    answer(values.list, then, refused);
  });
});

test('the key fetches what lies nearest, and the higher one of two; nothing there is told', () => {
  const told = vi.spyOn(MsgManager, 'showErrorText').mockReturnValue();
  PickManager.doManualPickup();
  expect(told.mock.calls).toEqual([['没有需要拾取的物品']]);
  // From (10, 10) the first two are both 2 cells away, so the smaller y decides, and y 8 goes
  // before y 12.
  const [low, high, far] = [drop(10, 12), drop(10, 8, -1), drop(14, 10)];
  for (let i = 0; i < 3; i++) {
    PickManager.doManualPickup();
    // On the way to one it chooses no other.
    pass(100);
    PickManager.doManualPickup();
    pass(3000);
  }
  expect(asked).toEqual([[high], [low], [far]]);
});

test('a walk to a drop that was broken off does not lock the key', () => {
  const id = drop(20, 10);
  PickManager.doManualPickup();
  pass(500);
  // The key is refused only while there is a target and the player is moving by himself, so a
  // target left over from the broken walk does not matter.
  player.notifyStopMove();
  pass(500);
  PickManager.doManualPickup();
  pass(5000);
  expect(asked).toEqual([[id]]);
});

test('who plays by himself takes what is his, and leaves alone what he cannot reach', () => {
  begin(['.....', '.###.', '.#.#.', '.###.', '.....'], 0, 0);
  GlobalData.playerData.isAutoFighting = true;
  // The walled cell (2, 2) is nearer than (4, 4), so giving it up must not keep him from the other
  // one.
  const [walled, mine] = [drop(2, 2), drop(4, 4), drop(0, 4, 0), drop(4, 0, -1)];
  pass(5000);
  expect(asked).toEqual([[mine]]);
  expect(PickManager.isNeedPickItem(true)).toBe(false);
  pass(10_000);
  expect(asked.flat()).not.toContain(walled);
});

test('into a full bag goes only what needs no slot', () => {
  const told = vi.spyOn(MsgManager, 'showErrorText').mockReturnValue();
  GlobalData.playerData.isAutoFighting = true;
  store.bagCount = 50;
  drop(10, 11);
  // He has looked around before the money falls.
  pass(500);
  const coins = drop(14, 10, 1, '3');
  // One piece of item 2 already in the bag gives the next one a stack to join, so it needs no
  // slot.
  store.containers[ItemIndex.packge] = [create(ItemMsg, { id: '2', count: 1 })];
  const more = drop(16, 10, 1, '2');
  pass(5000);
  expect(asked).toEqual([[coins], [more]]);
  told.mockClear();
  PickManager.doManualPickup();
  expect(told.mock.calls).toEqual([['背包已满无法拾取']]);
  store.clear();
});

test("the pet gathers the player's drops and keeps by his side", () => {
  const pet: ThingFollower = put(ThingType.THING_FOLLOWER, 30, 30, {
    [NET_ATT.net_owner_id]: player.id,
    [NET_ATT.net_speed]: 5,
  });
  PickPetManager.addPickPet(pet.id);
  // The pet starts 20 cells away, and addPickPet follows with distance 0, which sets it beside the
  // player without a walk.
  const beside = PickPetManager.findFollowPos(player);
  pass(200);
  expect(pet.getLogicPos()).toEqual(beside);

  // What it leaves lying holds nobody up.
  drop(12, 12, -1);
  expect(PickManager.isNeedPickItem(true)).toBe(false);
  GlobalData.playerData.isAutoFighting = true;
  const [mine, , limited] = [drop(16, 10), drop(4, 10, -1), drop(10, 16, 1, '2')];
  pass(8000);
  expect(asked).toEqual([[mine], [limited]]);
  // It is not the player's business.
  expect(player.getLogicPos()).toEqual({ x: 10, y: 10 });
  // Its last drop lies 6 cells from the player: more than 3, so it does not stay there, and less
  // than 10, so it walks back.
  expect(pet.getLogicPos()).toEqual(beside);

  PickPetManager.removeMaxItem();
  drop(10, 16, 1, '2');
  pass(3000);
  expect(asked).toHaveLength(2);
});

test('a pet that takes several at once asks for ten, the one it is at last', () => {
  const pet = put(ThingType.THING_FOLLOWER, 10, 10, { [NET_ATT.net_owner_id]: player.id });
  PickPetManager.addPickPet(pet.id);
  // The init in begin has set this to false, so it is set by hand afterwards.
  PickPetManager.batPicks = true;
  const ids = Array.from({ length: 15 }, (_, i) => drop(20 + (i % 5), 20 + i));
  pass(6000);
  expect(asked[0]).toHaveLength(10);
  // The first drop is the nearest to the pet. Nine others from the list go before it, and the
  // remaining five are left for later requests.
  expect(asked[0]!.at(-1)).toBe(ids[0]);
  expect(asked.flat().sort()).toEqual([...ids].sort());
});

test('what was not handed over can be picked up again, by the player at once', () => {
  const id = drop(10, 10);
  answer = (list, then) => then({ list });
  const shown = vi.fn();
  EventCenter.instance.on(EventType.PLAY_ITEM_ANIMATION, shown);
  PickManager.doManualPickup();
  expect(shown.mock.calls).toEqual([[new Map([[id, null]])]]);
  EventCenter.instance.off(EventType.PLAY_ITEM_ANIMATION, shown);
  answer = () => {};
  // The only drop around has just been left alone, so the key falls back to the full list instead
  // of reporting that nothing is there.
  PickManager.doManualPickup();
  expect(asked).toEqual([[id], [id]]);
  // Nor does silence keep it away for ever.
  pass(6000);
  PickManager.doManualPickup();
  expect(asked).toHaveLength(3);
});
