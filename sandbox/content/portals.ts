/** Heads of the portals' pages, and what stands in their windows. */
import { golden, group, lightOf, rays } from '../../resources/images/gilt';
import { inked, shape, tone } from '../../resources/images/pen';
import { drawn } from '../../resources/images/svg';
import { pile } from '../../resources/images/treasures';
import { inColours, inShades } from '../../scripts/make/bitmap';
import { rasterise } from '../../scripts/make/pictures';
import { BANNER, banner, type SceneName } from '../art/banners';
import type { Files } from '../content';
import { code } from './offers';

/**
 * Each key becomes a file name under images/bg/, so its capitals and underscores are part of the
 * path. Entries may share text and scene, as the ones for 微信关注 do; each is still drawn by itself.
 */
const heads: Readonly<Record<string, readonly [text: string, scene: SceneName]>> = {
  plat_swjoypub: ['专属豪礼', 'gifts'],
  plat_driving: ['盒子豪礼', 'gifts'],
  plat_yytequan: ['YY大厅', 'gifts'],
  plat_yytequannew: ['YY贵族', 'offers'],
  plat_liebao_pub: ['猎豹大厅', 'gifts'],
  plat_huyapub: ['虎牙大厅', 'gifts'],
  plathezi_bg1: ['盒子福利', 'gifts'],
  plathezi_bg2: ['每日充值', 'recharge'],
  plathezi_bg3: ['每日登录', 'levels'],
  plathezi_bg4: ['微信关注', 'exchange'],
  plataqy_wx_bg: ['微信关注', 'exchange'],
  plataqy_qq_bg: ['玩家Q群', 'feast'],
  platswjoy_wx_bg: ['微信关注', 'exchange'],
  plat_wx: ['微信关注', 'exchange'],
  platqd_phone: ['手机绑定', 'levels'],
  platswjoy_phone: ['手机绑定', 'levels'],
  eyss_bg0: ['手机绑定', 'levels'],
  eyss_bg1: ['大厅登录', 'gifts'],
  eyss_bg2: ['会员大厅', 'offers'],
  eyss_bg3: ['实名认证', 'levels'],
  plat_realname: ['实名认证', 'levels'],
  plat_wan360: ['大玩家', 'gifts'],
  plat_weiduan: ['微端豪礼', 'gifts'],
  plat45yx_bg: ['平台VIP', 'offers'],
  plat_huya_vipBg: ['虎牙会员', 'offers'],
  plat_liebao_vipBg: ['豹会员', 'offers'],
  plat_xunwan_bg: ['迅雷会员', 'offers'],
  plat_yy_supervipBg: ['超玩会员', 'offers'],
  plat_yy_vipBg: ['YY会员', 'offers'],
  plat_qq_1: ['新手礼包', 'gifts'],
  plat_qq_2: ['每日礼包', 'levels'],
  plat_qq_3: ['等级礼包', 'contest'],
  plat_qzonebg: ['空间礼包', 'gifts'],
  plat_qq_rights: ['玩咖特权', 'offers'],
  qzone_hzbg: ['黄钻特权', 'offers'],
};

/** Rights and titles by their names. */
const words = {
  qq_gift: '专属礼包',
  qq_month: '尊享大礼',
  qq_service: '专属客服',
  qq_recharge: '充值返利',
  xunwan_pic0: '白金会员',
  xunwan_pic1: '超级会员',
  xunwan_pic2: '年费白金',
  xunwan_pic3: '年费超级',
} as const;

/** Where players can follow a portal. */
const follow = { plat_liebao_wxbg: 11, plat_58wx: 12, plat_yy_wxbg: 13 } as const;

/**
 * The seed reaches nothing but the pattern of the code, so these pictures are otherwise alike.
 */
const sheet = (seed: number) => {
  // The ground fills 560 by 330, the size given again where the sheet is drawn; change both
  // together.
  const ground = shape('M0 0H560V330H0Z', tone('#2A6C8C', '#164A80', '#0E1A20'), 0);
  const light = rays(150, 160, 230, '#FFF3B0', 0.3) + lightOf(150, 150, 150, ['#FFF3B0', '#FFC53A'], 0.4);
  const words = golden('关注有礼', 150, 276, 46);
  // The order is the depth: the ground covers everything and must come first. The code is 170
  // wide, so from 335 it ends at 505, and its middle, 420, is where the words below it are placed.
  return `${ground}${light}${group(pile(6), 150, 216, 1.3)}${words}${group(code(seed), 335, 56)}${golden('扫码关注', 420, 264, 34)}`;
};

/**
 * Pairs of a path and a function that draws when called; nothing is drawn on loading, and nothing
 * is kept here afterwards. The first two groups share the folder images/bg/: a name in both would
 * quietly take the later entry. Banners go to inShades as they are, while sheets and words pass
 * through inked and then inColours.
 */
const files: [string, () => unknown][] = [
  ...Object.entries(heads).map(([name, [text, scene]]): [string, () => unknown] => [
    `images/bg/${name}.jpg`,
    () => inShades(rasterise(drawn(banner(text, scene), BANNER.width, BANNER.height))),
  ]),
  ...Object.entries(follow).map(([name, seed]): [string, () => unknown] => [
    `images/bg/${name}.jpg`,
    () => inColours(rasterise(drawn(inked(sheet(seed)), 560, 330))),
  ]),
  ...Object.entries(words).map(([name, text]): [string, () => unknown] => [
    `images/platimg/${name}.png`,
    () => inColours(rasterise(drawn(inked(golden(text, 85, 24, 36)), 170, 48))),
  ]),
];

/**
 * The pairs say only that their functions return something unknown, so the cast is needed, and the
 * compiler does not check here what a new entry returns.
 */
export default Object.fromEntries(files) as Files;
