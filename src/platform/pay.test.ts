/*
 * Orders one product on different platforms and reads the address that reaches the pay window or
 * the system browser. The helper pay sets the platform, calls doPay with a fake window opener and
 * returns the opener's first call, or undefined when no window opened. Names, order id and credit
 * carry extra query parts, so one left unencoded would show up as a second price.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { GlobalData } from '../data/player/GlobalData';
import { host } from '../engine';
import { rooms } from '../kit/rooms';
import { PlatformManager } from './PlatformManager';
import { page } from './page';

const fresh = { ...PlatformManager };
const product = { id: 2001, rmb: 6, name: '60钻石&money=1', desc: '' };

beforeEach(() => {
  Object.assign(PlatformManager, fresh, { accountId: 'acc', platformSvrId: '7', client: '0' });
  page.pf = { payUrl: 'https://portal.example/pay' };
  GlobalData.startLogin();
  Object.assign(GlobalData.playerData, { id: '10001', serverId: 's1', name: 's1.x&amount=1&$&money=1' });
});

/**
 * extra1 is percent-encoded JSON because the credit is decoded first and parsed second.
 */
function pay(pid: string, extra1 = encodeURIComponent('{"credit":"c&amount=1"}')) {
  Object.assign(PlatformManager, { pid, extra1 });
  const open = vi.fn();
  PlatformManager.doPay('order&money=1', 'si+gn', 2214, product, '123', open);
  return open.mock.calls[0] as [string, { url: string }] | undefined;
}

// A platform with a size but no query fails here, as no window opens for it.
test.each(Object.keys(PlatformManager.platPayDlgSize))(
  '%s gets the price once, whatever names say',
  (pid) => {
    const [window, { url }] = pay(pid)!;
    const { origin, searchParams } = new URL(url);
    expect([window, origin]).toEqual(['RechargeWebDlg', 'https://portal.example']);
    const keys = [...searchParams.keys()];
    expect(keys).toEqual([...new Set(keys)]);
    const price = ['money', 'amount', 'amt', 'price'].flatMap((key) => searchParams.get(key) ?? []);
    expect(price).toEqual(['6']);
    for (const name of ['role_name', 'name', 'game_role_name']) {
      if (searchParams.has(name) && pid !== 'huya') {
        expect(searchParams.get(name)).toBe(GlobalData.playerData.origanlName);
      }
    }
  },
);

test('portals with a program of their own get the page in the system browser', () => {
  const openUrl = vi.spyOn(host, 'openUrl').mockReturnValue(true);
  // The part before the @ is for the system browser, the part after it for our window.
  page.pf = { payUrl: 'https://box.example/pay@https://portal.example/pay' };
  expect(pay('liebao')![1].url).toMatch(/^https:\/\/portal\.example\/pay\?gkey=LBVKR&/);
  PlatformManager.client = '2';
  expect(pay('liebao')).toBeUndefined();
  expect(openUrl.mock.calls[0]![0]).toMatch(/^https:\/\/box\.example\/pay\?gkey=LBVKR&.*&rechargeStyle=kr$/);
});

test('whoever cannot pay is told so', () => {
  const told = vi.spyOn(rooms.messages, 'showPop');
  // Three refusals with a cause each: no portal data, an address that is not a web one, and credit
  // that cannot be parsed.
  page.pf = undefined;
  expect(pay('wan360')).toBeUndefined();
  page.pf = { payUrl: 'javascript:alert(1)//' };
  expect(pay('wan360')).toBeUndefined();
  page.pf = { payUrl: 'https://portal.example/pay' };
  expect(pay('huya', 'no json')).toBeUndefined();
  expect(told.mock.calls.map(([text]) => text)).toEqual(Array(3).fill('支付页面无法打开，请稍后再试'));
});
