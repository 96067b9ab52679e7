/*
 * Checks three decisions of `AIManager` in a headless world: when to drink for mana, when to tell
 * of a flight home, and when to take a target. The tests set the player's values, then emit an
 * event or call the handler directly, and spies show what came of it. The manager is a singleton,
 * so each test ends by destroying it.
 */
import { expect, test, vi } from 'vitest';
import { tables } from '../../tests/tables';
import { NET_ATT } from '../data/attr/NetAtt';
import { ItemIndex } from '../data/const/items';
import { ThingType } from '../data/const/ThingConst';
import { GlobalData } from '../data/player/GlobalData';
import { ItemManager } from '../items/ItemManager';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { rooms } from '../kit/rooms';
import { create } from '../net/message';
import { NetClient } from '../net/NetClient';
import { ItemMsg } from '../net/proto/messages';
import { SetManager } from '../settings/SetManager';
import { UserConfigConst as keys } from '../settings/UserConfigConst';
import { put, putPlayer, startWorld } from '../world/headless';
import { AIManager } from './AIManager';

test('who is struck drinks what restores mana once little is left', () => {
  startWorld();
  const netData = putPlayer(10, 10).getData();
  tables({
    ItemData: `
      itemId | name | typeMain | typeTwo | needLv
      string | string | number | number | number
      1 | 金创药 | 21 | 2101 |
      2 | 凝神露 | 21 | 2102 |`,
  });
  const itemList = ['1', '2'].map((id, currentIndexY) =>
    create(ItemMsg, { id, realId: id, count: 5, currentIndexX: ItemIndex.packge, currentIndexY }),
  );
  ItemManager.getInstance().initItemInfo({ weidu: ItemIndex.packge, itemList });
  SetManager.setConfig(keys.autoUseMpDrug, 1);
  SetManager.setConfig(keys.useMpDrugVPT, 60);
  // No answer ever comes, so only the waiting time could allow another potion.
  const sent = vi.spyOn(NetClient, 'ask').mockReturnValue(undefined);
  // The blows below arrive as events, and `_init` is what subscribes to them.
  AIManager.getInstance()._init();
  // With a maximum of 100, the mana set below is also its percentage.
  for (const id of [NET_ATT.net_hp, NET_ATT.net_maxhp, NET_ATT.net_maxmp]) netData.setValue(id, 100);
  const struckWith = (mana: number) => {
    netData.setValue(NET_ATT.net_mp, mana);
    EventCenter.instance.emit(EventType.SELF_INJURY, -1);
    return sent.mock.calls.length;
  };
  // The second one waits for the answer.
  expect([struckWith(61), struckWith(60), struckWith(50)]).toEqual([0, 1, 1]);
  AIManager.destroyInstance();
});

test('who is taken home because he would die reads why he is there', () => {
  startWorld();
  const data = putPlayer(10, 10).getData();
  data.setValue(NET_ATT.net_maxhp, 100);
  GlobalData.playerData.isAutoFighting = true;
  // Only a departure that succeeds starts the pause and writes the message, hence `true`.
  vi.spyOn(AIManager, 'transfer2Home').mockReturnValue(true);
  const told = vi.spyOn(rooms.social, 'addChatMsg');
  const toldAt = (life: number) => {
    data.setValue(NET_ATT.net_hp, life);
    AIManager.getInstance().handleSelfInjury();
    return told.mock.calls.length;
  };
  // A life of 50 is not below the limit for flight, 9 is. At 8 the pause of 3000 ms after the
  // first flight holds back a second one.
  expect([toldAt(50), toldAt(9), toldAt(8)]).toEqual([0, 1, 1]);
  AIManager.destroyInstance();
});

test('who fights by himself turns to whom he sees coming, but not while he lies dead', () => {
  startWorld();
  const data = putPlayer(10, 10).getData();
  const fox = put(ThingType.THING_MONSTER, 15, 10);
  GlobalData.playerData.isAutoFighting = true;
  // The dead case has to come first: once a target is chosen, `addEnemy` returns early whatever
  // his state.
  const chosen = [true, false].map((isDead) => {
    data.setValue(NET_ATT.net_dead, isDead);
    AIManager.getInstance().addEnemy(fox.getData());
    return GlobalData.playerData.targetId;
  });
  expect(chosen).toEqual([null, fox.id]);
  AIManager.destroyInstance();
});
