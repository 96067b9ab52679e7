/** From an order that the game server has accepted to where the player pays it. */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { RowOf } from '../data/config/rows';
import { host } from '../engine';
import { edition } from '../platform/edition';
import { NativeManager } from '../platform/NativeManager';
import { PLATFORM } from '../platform/PLATFORM';
import { PlatformManager } from '../platform/PlatformManager';
import { LayerManager } from '../ui/LayerManager';
import { PopManager } from '../ui/pop/PopManager';
import { couponFor } from './coupons';

type RechargeRow = RowOf<'RechargeData'>;

/** The row of which the player says how many yuan. */
export const ANY_AMOUNT = 99900;

/** `product` is what the portal is told. */
export function handOver(
  text: string,
  product: RechargeRow | null,
  giftOrAmount: number | string | undefined,
): void {
  if (PlatformManager.isQQgame()) {
    payInHall(text);
    return;
  }
  if (PlatformManager.isQQzone()) {
    host.call('buyInQzone', text, () => host.alert('购买成功!'));
    return;
  }
  const whole = PlatformManager.pid === PLATFORM.swjoy;
  const [orderId = '', sign = '', third = ''] = whole ? [text] : text.split(',');
  if (!product) return;
  if (host.platform.system === 'ios' && PlatformManager.pid === PLATFORM.gowu) {
    const text = '暂时不支持该功能，若有问题可以点击右上角联系客服';
    PopManager.showPop(text, null, null, { btnNum: 1, okStr: '我知道了' });
  } else if (host.platform.native) {
    NativeManager.pay(text, orderId, product, product.rmb, product.money || product.gold || 1);
  } else PlatformManager.doPay(orderId, sign, giftOrAmount, product, third, LayerManager.showDlgById);
}

/** At the price that is paid: of an amount of the player's own, or with a coupon. The order keeps its row. */
export function asSold(row: RechargeRow, giftOrAmount: number | string | undefined): RechargeRow {
  if (row.id === ANY_AMOUNT) return { ...row, rmb: row.rmb * Number(giftOrAmount) };
  const twin =
    row.id1 && couponFor(row.id) && ConfigManager.getData(DataFileName.RechargeData, String(row.id1));
  return twin || row;
}

function payInHall(goodstokenurl: string): void {
  const order = {
    sandbox: 0,
    action: 'buy',
    appid: edition.hallAppId,
    goodstokenurl,
    openid: PlatformManager.accountId,
    openkey: PlatformManager.token,
  };
  const param = encodeURIComponent(JSON.stringify(order));
  host.call('sendCData', 'send', JSON.stringify({ cmd: 'pay', param }));
}

export function askForNewLogin(): void {
  PopManager.showTopPopupView(
    '您的大厅登录已断开，请退出后重新登录游戏再进行充值！',
    () => host.call('sendCData', 'close', 2),
    () => {},
    { okStr: '退出登录', cancelStr: '继续游戏' },
  );
}
