/*
 * Checks when the recharge window is offered, by a coupon's timer and by the closing of another
 * window. The stub for LayerManager runs whenFree at once and counts the calls that would open
 * that window.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ITEM_ID } from '../data/const/items';
import { DialogName } from '../data/DialogName';
import { GlobalData } from '../data/player/GlobalData';
import { prefabSources } from '../engine';
import { startHeadless } from '../engine/headless';
import { ItemManager } from '../items/ItemManager';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { TimeManager } from '../kit/TimeManager';
import { LayerManager } from '../ui/LayerManager';
import { startOffers, stopOffers } from './offers';

const DAY = 86_400_000;
let offered = 0;

beforeEach(() => {
  startHeadless();
  GlobalData.startLogin();
  // The window comes with what it sells.
  prefabSources.set('prefab/guide/GuideRechargePopUI', async () => ({ default: () => null }) as never);
  offered = 0;
  vi.spyOn(LayerManager, 'instance', 'get').mockReturnValue({
    whenFree: (then: () => void) => then(),
    showDlg: (name: string) => {
      if (name === DialogName.GuideRechargePopDlg) offered++;
    },
  } as never);
});
afterEach(() => {
  stopOffers();
  vi.restoreAllMocks();
});

const openSince = (day: number) => {
  SvrTimeUtils.svrCurTime = Date.now();
  // Day 5 means that the server opened four days ago.
  SvrTimeUtils.svrOpenTime = SvrTimeUtils.svrCurTime - (day - 1) * DAY;
};
const pass = (seconds: number) => TimeManager.instance.onFrame(seconds);

// With 9000 seconds left the next reminder is at 8100, due after 900: not yet at 890, but at 910.
// With 200 left even the last reminder, at 300, has passed.
test.each([
  [9000, 890, 0],
  [9000, 910, 1],
  [200, 300, 0],
  [0, 9000, 0],
])('a coupon that has %i seconds left: after %i seconds it was offered %i times', (left, later, times) => {
  // Day 5 is past the first two days, so the offer at the start stays out of the count.
  openSince(5);
  const lastTime = left ? String(SvrTimeUtils.getSvrTime() + left * 1000) : '';
  const find = (id: string) => (id === ITEM_ID.FirstRecharge_YHJ ? { id, lastTime } : null);
  vi.spyOn(ItemManager, 'getItemInfoById').mockImplementation(find as never);
  startOffers();
  pass(later);
  pass(0.1);
  expect(offered).toBe(times);
});

test('in the first days the sponsors are spoken of at the start, but not again each time something was recycled', () => {
  openSince(1);
  startOffers();
  expect(offered).toBe(1);
  const recycle = () => EventCenter.instance.emit(EventType.CLOSE_DIALOG, DialogName.RecyleDlg);
  recycle();
  expect(offered).toBe(1);
  // This is more than the half hour between offers. The mocked clock then stands still, so the
  // second of the two calls finds no time gone by and offers nothing.
  vi.spyOn(SvrTimeUtils, 'clientTime', 'get').mockReturnValue(SvrTimeUtils.clientTime + 1_900_000);
  recycle();
  recycle();
  expect(offered).toBe(2);
});
