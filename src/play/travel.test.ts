/*
 * Checks which way `travel` picks and when `askToLeave` lets go. Small tables written here stand
 * for the real ones, and requests are recorded instead of sent, so a test reads the chosen flight
 * from the request and the command from the call of `depart`. Each test begins on map 1001 with a
 * new login and a new `PlayerControl`.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { tables } from '../../tests/tables';
import { ConfigManager } from '../data/config/ConfigManager';
import { GlobalData } from '../data/player/GlobalData';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { PopManager } from '../ui/pop/PopManager';
import { PlayerControl } from './PlayerControl';
import { askToLeave, travel } from './travel';

const sent = vi.spyOn(NetClient, 'ask').mockReturnValue(undefined as never);
/**
 * Without a replacement the real `depart` still runs; the spy just notes its arguments.
 */
const onArrival = vi.spyOn(PlayerControl.prototype, 'depart');

beforeEach(() => {
  // Forgets the recorded calls but keeps the replaced answer. `onArrival` is not cleared, which is
  // why its last call is read below.
  sent.mockClear();
  PlayerControl.destroyInstance();
  GlobalData.startLogin();
  ConfigManager._dataMap = null;
  tables({
    MapData:
      'id | npcId | transferId | canFlyOut\nstring | string | string | number\n1001 | | t1001 | 1\n3001 | N7 | t3001 | 1\n9 | | | 0',
    NpcData: 'id | mapId | transferId\nstring | string | string\nN5 | 1001 | tN5\nN7 | 1001 | tN7',
  });
  GlobalData.playerData.curMapId = '1001';
});

// `n;N5` splits into `n` and `N5`, whose row gives tN5. With an empty cell the row of the map
// decides, and its guard comes before its own flight: 3001 gives tN7 and not t3001, while 1001 has
// no guard and gives t1001.
test.each([
  ['a flight', 't42', '3001', 't42', { cmd: 'autofight' }],
  ['somebody who leads there', 'n;N5', '3001', 'tN5', { cmd: 'npc', pars: 'N5', parsEx: '3001' }],
  ['cells that are lists', ['n', 'N5'], '', 'tN5', { cmd: 'npc', pars: 'N5', parsEx: null }],
  ['a map that somebody guards', '', '3001', 'tN7', { cmd: 'npc', pars: 'N7', parsEx: '3001' }],
  ['a map that is open', null, '1001', 't1001', { cmd: 'autofight' }],
])('the way may be %s', (_name, transfer, mapId, flight, command) => {
  expect(travel(transfer, mapId)).toBe(true);
  expect(sent.mock.calls.map(([id, values]) => [id, (values as { strValue: string }).strValue])).toEqual([
    [MsgId.C2S_187, flight],
  ]);
  expect(onArrival.mock.lastCall![0]).toEqual(command);
});

test('without a way, or where nobody may leave, nothing is asked', () => {
  expect(travel('', '9')).toBe(false);
  // Row 9 has 0 in `canFlyOut`, so even a named flight is refused from there.
  GlobalData.playerData.curMapId = '9';
  expect(travel('t42', '')).toBe(false);
  expect(sent).not.toHaveBeenCalled();
});

test('whoever has been taken to another map before he answers stays there', () => {
  const leave = vi.fn();
  const ask = vi.spyOn(PopManager, 'showPop').mockReturnValue();
  askToLeave(leave);
  // The second argument is what the window would call on consent; it is run by hand here, once on
  // another map and once back on 1001.
  const ok = ask.mock.calls[0]![1]!;
  GlobalData.playerData.curMapId = '3001';
  ok();
  expect(leave).not.toHaveBeenCalled();
  GlobalData.playerData.curMapId = '1001';
  ok();
  expect(leave).toHaveBeenCalledWith('1001');
});
