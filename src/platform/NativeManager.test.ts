/*
 * Stands in for the app on both sides of `NativeManager`: `sent` collects what the game tells it,
 * and `hear` speaks for the app. `init` runs once for all tests, and `beforeEach` then resets the
 * platform, the login and the list.
 */
import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { NET_ATT } from '../data/attr/NetAtt';
import { GlobalData } from '../data/player/GlobalData';
import { host, input, KeyCode } from '../engine';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { NativeManager } from './NativeManager';
import { PlatformManager } from './PlatformManager';
import { page } from './page';

/**
 * A copy, because one test turns the platform into iOS and the original object is changed in
 * place.
 */
const nowhere = { ...host.platform };
const sent: [event: string, record: any][] = [];
let hear: (event: string, text: string) => void;
page.appHost = {
  // An order without a record has an empty text, which is kept as it is and not parsed.
  send: (event, text) => sent.push([event, text && JSON.parse(text)]),
  listen(hearer) {
    hear = hearer;
  },
};
NativeManager.init();
afterAll(() => {
  page.appHost = undefined;
});
beforeEach(() => {
  Object.assign(host.platform, nowhere);
  PlatformManager.isDebug = false;
  GlobalData.startLogin();
  // Also drops the `init` order that was sent while the file loaded.
  sent.length = 0;
});

test('before the world is entered the back key asks at once whether to leave', () => {
  // Only the release of the key counts, so down and up make one order.
  for (const down of [true, false]) input.press(KeyCode.PhoneBack, down);
  expect(sent).toEqual([['showExit', '']]);
});

test('the app hears of three milestones, with what a player of that job can do', () => {
  NativeManager.commitUserInfo('LevelChange');
  // Nobody is logged in yet, so even a reported milestone stays here.
  expect(sent).toEqual([]);

  const player = GlobalData.playerData;
  player.id = 'r1';
  player.netData.setValue(NET_ATT.net_guild_title, 1);
  player.netData.setValue(NET_ATT.maxMAttack, 70);
  // Job 1 picks the second attack of the pair, `maxMAttack`, hence a power of 70.
  vi.spyOn(player, 'job', 'get').mockReturnValue(1);
  NativeManager.commitUserInfo('LevelChange');
  // Has no number among the reported milestones, so one record is all that goes out.
  NativeManager.commitUserInfo('MainUIShow');
  const record = { roleId: 'r1', guildTitleName: '会长', jobName: '法师', power: 70, subType: '4' };
  expect(sent).toEqual([['commitUserInfo', expect.objectContaining(record)]]);

  Object.assign(host.platform, { system: 'ios' });
  PlatformManager.isDebug = true;
  // Here the same milestone is shown as an alert, but still not reported.
  NativeManager.commitUserInfo('MainUIShow');
  expect(sent[1]).toEqual(['alert', { msg: 'action  :MainUIShow', time: 2 }]);
});

test('what is paid for is named by its currency', () => {
  PlatformManager.serverId = '12';
  NativeManager.pay('', 'o1', { id: 1, gold: 60 }, 6, 60);
  NativeManager.pay('', 'o2', { id: 2, gold: 0 }, 6, 1, 'more');
  expect(sent.map(([, { goodsName1, extra }]) => [goodsName1, extra])).toEqual([
    ['钻石', 'o1,12'],
    ['元宝', 'more'],
  ]);
});

test('what the app says is taken as far as it can be read', () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const turned = vi.fn();
  EventCenter.instance.on(EventType.ORIENTATION_CHANGE, turned);
  hear('onStatusBarOrientation', '90');
  hear('onStatusBarOrientation', 'up');
  expect(turned.mock.calls).toEqual([[90]]);

  PlatformManager.accountId = 'before';
  // The first two cannot be parsed; the third can, but is no object.
  for (const text of ['', 'no json', 'null']) hear('onLogin', text);
  expect(PlatformManager.accountId).toBe('before');
  // The number 7 becomes a text, and the null channel an empty one.
  hear('onLogin', '{"account":7,"token":"t","channel":null,"isRealName":1}');
  expect({ ...PlatformManager }).toMatchObject({ accountId: '7', token: 't', channelUserId: '', isAdult: 1 });
});
