/** What the portals answer: VIP levels, real names, reports, and the pages that the game opens there. */
import { createHash } from 'node:crypto';
import { edition } from '#src/platform/edition';
import { pay } from '../game/recharge';
import type { Routes } from '../http';

export default {
  'GET /gateway/swjoy/viplv.htm': ({ query }) => {
    const signed = `${query.get('guid')}|${query.get('time')}|${edition.vipSignKey}`;
    const valid = createHash('md5').update(signed).digest('hex') === query.get('sign');
    return valid ? { code: 0, vipLevel: 3 } : { code: 1 };
  },

  // Numbers with 18 signs are accepted; one that ends in 0 belongs to a player who may not play now.
  'POST /gateway/wan360/authsubmit.htm': ({ body }) => {
    const idCard = new URLSearchParams(body).get('idcard') ?? '';
    if (!/^\d{17}[\dXx]$/.test(idCard)) return { errno: 5, errmsg: '身份证号码有误' };
    return { errno: 0, errmsg: '', data: { status: idCard.endsWith('0') ? 2 : 1 } };
  },

  'GET /portal/paid': ({ query }) => ({ paid: pay(query.get('order') ?? undefined) }),
  'POST /api/v2/conversion': () => ({ code: 0 }),
  'GET /portal/*': ({ params }) => `平台页面：${params.rest}`,
} satisfies Routes;
