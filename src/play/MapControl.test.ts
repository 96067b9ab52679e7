/*
 * Plays map changes to `MapControl` and records the panels, greetings and gatherings that follow.
 * All tests share its one instance, so each calls `init`, which clears the subscriptions and state
 * left by the one before.
 */
import { expect, test, vi } from 'vitest';
import { tables } from '../../tests/tables';
import { NET_ATT } from '../data/attr/NetAtt';
import { ThingType } from '../data/const/ThingConst';
import { GlobalData } from '../data/player/GlobalData';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { MsgManager } from '../ui/messages/MsgManager';
import { put, putPlayer, startWorld } from '../world/headless';
import { fighting } from './fighting';
import { MapControl } from './MapControl';

const control = MapControl.instance;

test('the panel of an event stays as long as the maps have the same one', () => {
  tables({ MapData: 'id | trackId\nstring | string\n1 | ATrack\n2 | ATrack\n3 | BTrack\n4' });
  startWorld();
  vi.spyOn(MsgManager, 'closeTimeDown').mockImplementation(() => {});
  control.init();
  // A second login must replace the subscriptions of the first; doubled ones would repeat events
  // in the list below.
  control.init();
  const seen: string[] = [];
  EventCenter.instance.on(EventType.ADD_TRACK, (name: string) => seen.push(`+${name}`));
  EventCenter.instance.on(EventType.REMOVE_TRACK, (name: string) => seen.push(`-${name}`));
  for (const id of ['1', '2', '3', '4', '4']) {
    GlobalData.playerData.curMapId = id;
    EventCenter.instance.emit(EventType.MAP_ENTER, id, '');
  }
  // Map 2 adds the same panel again without removing it. Map 3 removes the old one before adding
  // its own, map 4 has none and only removes, and entering 4 again finds nothing left to remove.
  expect(seen).toEqual(['+ATrack', '+ATrack', '-ATrack', '+BTrack', '-BTrack']);
});

test('a map greets who enters it, the first one as soon as messages can be shown', () => {
  tables({
    MapData: `
      id     | enterWord
      string | string
      1      | 一
      2      | 二`,
  });
  const shown = vi.spyOn(MsgManager, 'showMsg');
  control.init();
  const enter = (id: string, last: string) => {
    GlobalData.playerData.curMapId = id;
    EventCenter.instance.emit(EventType.MAP_ENTER, id, last);
  };
  enter('1', '');
  // The greeting is kept, not lost: `CLIENT_INIT_OVER` brings it out below.
  expect(shown).not.toHaveBeenCalled();
  MsgManager.isInit = true;
  EventCenter.instance.emit(EventType.CLIENT_INIT_OVER);
  // Entering the same map again, with equal ids, must not repeat the greeting.
  enter('1', '1');
  enter('2', '1');
  // The flag belongs to the shared `MsgManager`, so it is put back for later tests.
  MsgManager.isInit = false;
  expect(shown.mock.calls.map(([text]) => text)).toEqual(['一', '二']);
});

test('things that take no time are gathered by stepping on them, once', () => {
  startWorld();
  const player = putPlayer(5, 5);
  const gathered = vi.spyOn(fighting, 'directDoCollect');
  const fruit = put(ThingType.THING_COLLECT, 6, 5);
  // This one lies on the same cell but takes 2000 ms, so stepping there must pass it over.
  put(ThingType.THING_COLLECT, 6, 5, { [NET_ATT.net_collecttime]: 2000 });
  const stepTo = (x: number) => {
    player.setLogicPos(x, 5);
    control.checkTouchCollect();
    // The second check on an unchanged cell must do nothing.
    control.checkTouchCollect();
  };
  control.init();
  stepTo(6);
  EventCenter.instance.emit(EventType.MAP_WILL_CHANGE, '1', '');
  // Opened between the two events, as `MAP_WILL_CHANGE` would switch it off again and `MAP_ENTER`
  // does not.
  control.openTouchCollect();
  EventCenter.instance.emit(EventType.MAP_ENTER, '1', '');
  stepTo(5);
  stepTo(6);
  EventCenter.instance.emit(EventType.MAP_WILL_CHANGE, '2', '1');
  stepTo(5);
  stepTo(6);
  // Of three steps onto cell 6 only the middle one counts: the first comes before opening, the
  // last after the next map change has closed it.
  expect(gathered.mock.calls).toEqual([[fruit.id]]);
});
